/*
 * Plays the sounds and shows the effects for cards that reach a foundation, for changes of score
 * and for a won deal. Score numbers and foundation lights go through Show, which requests a
 * template for a limited time and sets it up in a callback once its node exists. The notes and the
 * score numbers each keep a counter that starts over after a pause, measured in milliseconds on
 * World.Clock.
 */
using System.Numerics;
using Coralby.Engine;
using Coralby.Game.Common;
using Coralby.Game.Config;
using Coralby.Game.Effects;
using Coralby.Game.Screens;
using Coralby.Game.Solitaire;
using static Coralby.Game.Config.SolitaireArtConfigEnum;

namespace Coralby.Game.Table;

/// <summary>Counts the cards that reach the foundations in quick succession. They play the notes of a scale.</summary>
sealed class FinalAreaComboData
{
    /// <summary>
    /// The duration is in seconds; the count is the number of successive sounds that start at
    /// au_game_Collect1.
    /// </summary>
    public const int COMBO_DURATION_TIME = 10, MAX_SOUND_COUNT = 15;

    public int comboCount;

    /// <summary>On the monotonic clock, in milliseconds.</summary>
    public long lastHitTime;

    /// <summary>Whether the long sound of the automatic collection has begun. Single notes are silent then.</summary>
    public bool isInAutoComplete;
}

// Shows effects and plays sounds when cards land.
partial class PlaygroundLayer
{
    const float ScoreEffectTime = 1, FoundationEffectTime = 1.7f;
    const int EffectSortOrder = 100, SortOrderResetDelay = 5;

    readonly FinalAreaComboData finalAreaComboData = new();
    long lastAddScoreTime;
    int scoreOrderIndex;

    public void OnHitFinalAreaSound()
    {
        var combo = finalAreaComboData;
        var now = World.Clock.ElapsedMilliseconds;
        if (now - combo.lastHitTime > FinalAreaComboData.COMBO_DURATION_TIME * 1000) combo.comboCount = 0;
        combo.lastHitTime = now;
        // Uses the count before this card: cards 1 to 15 give notes 0 to 14, and card 16 gives 0
        // again while comboCount is 16.
        var note = combo.comboCount++ % FinalAreaComboData.MAX_SOUND_COUNT;
        switch (GameUI.GameLifeState)
        {
            // Must come before the case that starts the long sound, or that would start again
            // every 15 cards. Silent cards have still been counted above.
            case GameLevelLifeState.AutoComplete when combo.isInAutoComplete:
            case GameLevelLifeState.BreakRecordOrFirstWinTodayAni or GameLevelLifeState.WinAnimation:
                return;
            // Waits for the scale to end: if the collection begins after 20 cards in a row, cards
            // 21 to 30 still play notes and card 31 starts the long sound.
            case GameLevelLifeState.AutoComplete when combo.comboCount > FinalAreaComboData.MAX_SOUND_COUNT && note == 0:
                combo.isInAutoComplete = true;
                SoundConfigManager.PlayLongAudio(SoundConfigEnum.au_game_autoCollect);
                return;
            default:
                SoundConfigManager.PlayAudio(SoundConfigEnum.au_game_Collect1 + note);
                return;
        }
    }

    void ShowAddScoreEffect(SolitaireCardLocation location, int deltaScore)
    {
        if (deltaScore == 0) return;
        var now = World.Clock.ElapsedMilliseconds;
        if (now - lastAddScoreTime > SortOrderResetDelay * 1000) scoreOrderIndex = 0;
        lastAddScoreTime = now;
        // Newer numbers lie over older ones; the first after a pause of more than 5 seconds gets 1
        // again.
        var order = ++scoreOrderIndex;
        var place = CardPosLayer.GetCardPos(location) + new Vector2(0, SolitaireArtConfigMgr.GetValueByKey<float>(Common_ScoreEffectOffsetV));
        Show(GamePlayConst.TEMPLATE_IN_EFFECT_ADD_SCORE, place, ScoreEffectTime, node =>
        {
            if (node.Get<AddScoreEffect>() is not { } score) return;
            score.SetSortOrder(GameUI.GetBaseCanvas() + EffectSortOrder + order);
            score.ShowAddScore(deltaScore);
        });
    }

    /// <summary>Removes the effects of the last deal from the table.</summary>
    void ClearEffects()
    {
        // Walks a copy, so the loop holds even if deactivating a node changes the children.
        foreach (var effect in cardEffectLayer.Children.ToArray()) effect.Active = false;
    }

    void ShowFinalAreaEffect(SolitairePos finalPos)
    {
        var effect = GameEffectMgr.Instance.GetHitFinalAreaEffect();
        if (effect.Length == 0) return;
        Show(effect, CardPosLayer.GetCardPos(finalPos, 0, 0), FoundationEffectTime, node =>
            GameEffectMgr.Instance.SetLayer(node, GameUI.GetBaseCanvas() + EffectSortOrder));
    }

    /// <summary>Celebrates a won deal: light over all foundations, and confetti from below.</summary>
    public void ShowConfetti()
    {
        for (var pos = SolitairePos.Final0; pos <= SolitairePos.Final3; pos++)
            Show("Effect_table_light", CardPosLayer.GetCardPos(pos, 0, 0), FoundationEffectTime, static _ => { });
        cardEffectLayer.ShowConfetti("Effect_table_feast", TableScaler.ScreenToTable(World.Screen, new(0, -Screen.DesignHeight / 2)).Y);
    }

    void Show(string template, Vector2 place, float seconds, Action<Node> then) => cardEffectLayer.ShowEffect(template, seconds, node =>
    {
        // Without a node the effect is dropped and the setup is skipped.
        if (node == null) return;
        node.Position = place;
        then(node);
    });
}
