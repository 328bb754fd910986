/*
 * Plays the win animation as a coroutine that sends one card after another to the start of a path,
 * while Update moves the cards that have arrived. Both share inCircleCards: a card joins it when
 * its flight ends, and its index there sets its distance from the head.
 * SetWinAniIdBeforePlayWinAni must have chosen a path before StartWinAnimation runs, which
 * IsNeedWinAni tells.
 */
using System.Numerics;
using Coralby.Engine;
using Coralby.Game.Common;
using Coralby.Game.Config;
using Coralby.Game.Solitaire;

namespace Coralby.Game.Table;

/// <summary>After a win, the cards leave the foundations one by one and circle in a ring.</summary>
public sealed class PlaygroundWinAniLayer : Component, IUpdate
{
    public const float TIME_OF_CIRCLE = 3, TIME_OF_STAY = 1, TIME_OF_FLY_TO_CIRCLE = 0.5f;

    /// <summary>
    /// Dividing one turn by the number of cards spreads a full deck evenly over the whole ring.
    /// </summary>
    const float CardInterval = TIME_OF_CIRCLE / PokerConst.POKER_COUNT, PixelsPerUnit = 100;

    readonly List<GameCardItem> inCircleCards = [];
    PlaygroundLayer playgroundLayer = null!;
    Func<float, Vector2>? winAniPath;
    float headTravelTime, winPathScale = 1, winPathCardScale = 1;

    /// <summary>Whether the player has tapped to skip the animation.</summary>
    public bool IsSkip => playgroundLayer.GameUI.TapToSkipItem.SkipWinAni;

    public void InitOnEnterLevel(PlaygroundLayer playground)
    {
        playgroundLayer = playground;
        InitWinLayerBeforeWinAni();
    }

    public void InitWinLayerBeforeWinAni()
    {
        headTravelTime = 0;
        inCircleCards.Clear();
    }

    /// <summary>Sets the animation that the player has chosen; 0 = none.</summary>
    public void SetWinAniIdBeforePlayWinAni(int winAniId)
    {
        var curves = WinAniPathCurve.Instance;
        winAniPath = winAniId > 0 ? curves.GetWinAniPath(winAniId) : null;
        (winPathScale, winPathCardScale) = (curves.pathScale * PixelsPerUnit, curves.cardScale);
    }

    public bool IsNeedWinAni() => winAniPath != null;

    public IEnumerator<Wait> StartWinAnimation()
    {
        var flying = RefreshSortOrderBeforeAni();
        InitWinLayerBeforeWinAni();
        SoundConfigManager.PlayLongAudio(SoundConfigEnum.au_GameEndAnimation);
        try
        {
            var start = World.Time;
            for (var i = 0; i < flying.Count && !IsSkip; i++)
            {
                SendToCardRing(flying[i]);
                // Deadlines count from the common start, so late frames don't add up: card 0 waits
                // until 0.5 intervals, card 1 until 1.5.
                var next = start + (i + 0.5f) * CardInterval;
                while (World.Time <= next && !IsSkip) yield return Wait.Frame;
            }
            yield return Wait.Until(() => IsSkip, TIME_OF_STAY);
        }
        finally { EndWinAni(); }
    }

    /// <summary>
    /// Runs from the finally block, so a skip or an early disposal of the coroutine also stops the
    /// sound. Emptying the list makes Update leave the cards where they are.
    /// </summary>
    void EndWinAni()
    {
        SoundConfigManager.StopLongAudio(SoundConfigEnum.au_GameEndAnimation, withFade: false);
        inCircleCards.Clear();
    }

    void IUpdate.Update()
    {
        if (inCircleCards.Count == 0) return;
        headTravelTime += World.FrameTime;
        // Each card trails the one before it by one interval; card 2 is where the head was two
        // intervals ago.
        for (var i = 0; i < inCircleCards.Count; i++) inCircleCards[i].Node.Position = GetLocalPosInPathByTime(headTravelTime - i * CardInterval);
    }

    void SendToCardRing(GameCardItem card)
    {
        card.Node.ScaleTo(winPathCardScale, TIME_OF_FLY_TO_CIRCLE);
        card.Node.MoveTo(GetLocalPosInPathByTime(0), TIME_OF_FLY_TO_CIRCLE).Ease(Ease.Linear).Then(() =>
        {
            // A card that lands after a skip must stay out, or Update would start moving it again.
            if (!IsSkip) inCircleCards.Add(card);
        });
    }

    /// <summary>
    /// The path takes turns, not seconds: 1.5 s of a 3 s circle gives 0.5. Fails if no path was
    /// chosen.
    /// </summary>
    Vector2 GetLocalPosInPathByTime(float travelTime) =>
        TableScaler.ScreenToTable(World.Screen, default) + winAniPath!(travelTime / TIME_OF_CIRCLE) * winPathScale;

    /// <summary>Returns the cards in the order in which they leave, each foundation from its king down. The first lies above all others.</summary>
    List<GameCardItem> RefreshSortOrderBeforeAni()
    {
        var flying = new List<GameCardItem>();
        for (var pos = SolitairePos.Final0; pos <= SolitairePos.Final3; pos++)
        {
            var pile = playgroundLayer.GetCardItemsByPos(pos);
            // The list is a new one from bottom to top, so reversing it puts the king first
            // without changing the pile in the rules.
            pile.Reverse();
            flying.AddRange(pile);
        }
        var layer = playgroundLayer.CardPosLayer.GetCardTopParentLayer();
        // Attached from last to first, so that the first card to leave ends up on top.
        for (var i = flying.Count - 1; i >= 0; i--) flying[i].Node.SetParent(layer);
        return flying;
    }
}
