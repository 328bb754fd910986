using System.Numerics;
using Coralby.Engine;
using Coralby.Game.Art;
using Coralby.Game.Common;
using Coralby.Game.Config;
using Coralby.Game.Solitaire;

namespace Coralby.Game.Table;

/// <summary>After a win the cards leave the foundations one by one and circle in a ring.</summary>
public sealed class PlaygroundWinAniLayer : Component, IFrame
{
    public const float TIME_OF_CIRCLE = 3, TIME_OF_STAY = 1, TIME_OF_FLY_TO_CIRCLE = 0.5f;

    /// <summary>Units of the table for one of a way, and the size of the cards on it.</summary>
    const float PathScale = 80, CardScale = 0.4f;

    const float Between = TIME_OF_CIRCLE / PokerConst.POKER_COUNT;

    /// <summary>Item ids of win animations begin after this one; the rest is the number of the way.</summary>
    const int FirstId = 50000;

    readonly List<GameCardItem> inCircleCards = [];
    PlaygroundLayer playgroundLayer = null!;
    float headTravelTime;
    int way;

    /// <summary>Set by the player's tap.</summary>
    public bool IsSkip { get; set; }

    public void Init(PlaygroundLayer playground)
    {
        playgroundLayer = playground;
        inCircleCards.Clear();
        IsSkip = false;
    }

    /// <summary>Takes the player's choice; 0 = none.</summary>
    public void SetWinAniIdBeforePlayWinAni(int winAniId) => way = winAniId > FirstId && winAniId - FirstId <= WinPaths.Count ? winAniId - FirstId : 0;

    public bool IsNeedWinAni() => way > 0;

    public IEnumerator<Wait> StartWinAnimation()
    {
        var flying = RefreshSortOrderBeforeAni();
        headTravelTime = 0;
        inCircleCards.Clear();
        SoundConfigManager.PlayLongAudio(SoundConfigEnum.au_GameEndAnimation);
        var start = World.Time;
        for (var i = 0; i < flying.Count && !IsSkip; i++)
        {
            var card = flying[i];
            card.Node.ScaleTo(CardScale, TIME_OF_FLY_TO_CIRCLE);
            card.Node.MoveTo(PlaceOnRing(0), TIME_OF_FLY_TO_CIRCLE).Ease(Ease.Linear).Then(() =>
            {
                if (!IsSkip) inCircleCards.Add(card);
            });
            var next = start + (i + 0.5f) * Between;
            while (World.Time <= next && !IsSkip) yield return Wait.Frame;
        }
        yield return Wait.Until(() => IsSkip, TIME_OF_STAY);
        SoundConfigManager.StopLongAudio(SoundConfigEnum.au_GameEndAnimation, withFade: false);
        inCircleCards.Clear();
    }

    void IFrame.Frame()
    {
        if (inCircleCards.Count == 0) return;
        headTravelTime += World.FrameTime;
        for (var i = 0; i < inCircleCards.Count; i++) inCircleCards[i].Node.Position = PlaceOnRing(headTravelTime - i * Between);
    }

    Vector2 PlaceOnRing(float travelTime) => WinPaths.At(way, travelTime / TIME_OF_CIRCLE) * PathScale;

    /// <summary>The cards in the order in which they leave, each foundation from its king down. The first lies above all others.</summary>
    List<GameCardItem> RefreshSortOrderBeforeAni()
    {
        var flying = new List<GameCardItem>();
        for (var pos = SolitairePos.Final0; pos <= SolitairePos.Final3; pos++)
        {
            var pile = playgroundLayer.GetCardItemsByPos(pos);
            pile.Reverse();
            flying.AddRange(pile);
        }
        var layer = playgroundLayer.CardPosLayer.GetCardTopParentLayer();
        for (var i = flying.Count - 1; i >= 0; i--) flying[i].Node.MoveTo(layer);
        return flying;
    }
}
