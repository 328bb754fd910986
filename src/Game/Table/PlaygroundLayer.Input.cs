using Coralby.Game.Common;
using Coralby.Game.Config;
using Coralby.Game.Solitaire;

namespace Coralby.Game.Table;

// Handles touches on the stock and on the waste.
partial class PlaygroundLayer
{
    /// <summary>Whether cards can be moved, but the player isn't touching anything and no hint is being shown.</summary>
    public bool IsWaitingForPlayer =>
        GameUI is { IsTop: true, GameLifeState: GameLevelLifeState.InGame } && !IsNormalHinting() && !CardHintLayer.IsDoingNormalResetingHint
            && !World.Input.IsPressed;

    /// <summary>Ends the hint. Called when a finger goes down on a card.</summary>
    public void PressCards() => StopHint();

    void BindEvents()
    {
        CardPosLayer.closeResetTriggerArea.PointClickEventHandler = _ => OnClickDealCloseArea();
        PlaygroundTapDragEventHandler.Bind(CardPosLayer.openTopTriggerArea, GetOpenTopCardItem);
        CardPosLayer.openTopTriggerArea.PointUpEventHandler = _ => OpenTopPointUpEventHandler();
    }

    /// <summary>Called when a finger leaves the waste, even if no card lies there.</summary>
    void OpenTopPointUpEventHandler()
    {
        TapDragEventHandler.Release();
        if (GameUI.GameLifeState == GameLevelLifeState.InGame) GameUI.StartIdleReminders();
    }

    void OnClickDealCloseArea()
    {
        if (GameUI.GameLifeState != GameLevelLifeState.InGame) return;
        StopHint();
        GameUI.StartIdleReminders();
        if (GetCloseTopCardItem() is { } top)
        {
            SoundConfigManager.PlayAudio(SoundConfigEnum.au_game_flip);
            TapDragEventHandler.PointClickEventHandler(top);
        }
        else if (Piles[SolitairePos.Open].Count is > 0 and var count)
        {
            SoundConfigManager.PlayAudio(SoundConfigEnum.au_game_flip);
            GameUI.OnClickDealReset(new(SolitairePos.Open, SolitairePos.Close, count));
        }
    }
}
