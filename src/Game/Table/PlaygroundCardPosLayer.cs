using System.Numerics;
using Coralby.Engine;
using Coralby.Game.Art;
using Coralby.Game.Config;
using Coralby.Game.Framework;
using Coralby.Game.Solitaire;
using static Coralby.Game.Config.SolitaireArtConfigEnum;

namespace Coralby.Game.Table;

/// <summary>Computes the positions of all cards, in the coordinate space that the piles share.</summary>
public sealed partial class PlaygroundCardPosLayer : Component, IEventObserver
{
    public const float CARD_INTERVAL_H_DESK = 106, CARD_INTERVAL_H_FINAL = 106;

    /// <summary>Horizontal and vertical distance from the top card of a pile within which a card can be dropped on it.</summary>
    public const float CARD_SIZE_H = 102, CARD_SIZE_V = 160;

    const int LongColumnLength = 18;

    static readonly Vector2
        rightHandPosClose = new(318, 476), rightHandPosOpen = new(212, 476), rightHandPosFinal0 = new(-318, 476),
        posDesk0 = new(-318, 308), posDealAfterMove = new(0, -380);

    float visibleCardIntervalVMax, visibleCardIntervalVMin, invisibleCardIntervalV, cardIntervalInOpenH;
    Vector2 posStock, posOpen, posFirstFoundation;
    bool isRightHanded = true;
    PlaygroundLayer playgroundLayer = null!;

    SolitaireDeskData Piles => playgroundLayer.PlayCtrl.GetDeskData();

    public void Init(PlaygroundLayer playground, bool tempIsRightHanded)
    {
        playgroundLayer = playground;
        isRightHanded = tempIsRightHanded;
        InitPosValue();
        UpdateHandDirectionPos();
    }

    public void InitPosValue()
    {
        visibleCardIntervalVMax = SolitaireArtConfigMgr.GetValueByKey<float>(Common_VisibleCardIntervalV_Max);
        visibleCardIntervalVMin = SolitaireArtConfigMgr.GetValueByKey<float>(Common_VisibleCardIntervalV_Min);
        cardIntervalInOpenH = SolitaireArtConfigMgr.GetValueByKey<float>(Common_OpenAreaIntervalH);
        invisibleCardIntervalV = SolitaireArtConfigMgr.GetValueByKey<bool>(Design_DebugLookThrough)
            ? visibleCardIntervalVMax
            : SolitaireArtConfigMgr.GetValueByKey<float>(Common_InvisibleCardIntervalV);
    }

    /// <summary>Places the stock, the waste and the foundations for a right-handed or a left-handed player. The columns stay.</summary>
    public void UpdateHandDirectionPos()
    {
        posStock = isRightHanded ? rightHandPosClose : rightHandPosClose with { X = -rightHandPosClose.X };
        // The waste fans out to the left for either hand.
        posOpen = isRightHanded ? rightHandPosOpen : rightHandPosOpen with { X = 2 * cardIntervalInOpenH - rightHandPosOpen.X };
        posFirstFoundation = isRightHanded ? rightHandPosFinal0 : rightHandPosFinal0 with { X = -3 * CARD_INTERVAL_H_FINAL - rightHandPosFinal0.X };
        PlaceSlots();
    }

    /// <summary>
    /// Returns the place of a card. The last parameter is the number of face-down cards for a column, and the index of the top card for the waste.
    /// </summary>
    public Vector2 GetCardPos(SolitairePos pos, int innerIndex, int invisibleCountInPos) => pos switch
    {
        SolitairePos.Close => posStock,
        SolitairePos.Open => posOpen - new Vector2(cardIntervalInOpenH * Math.Min(invisibleCountInPos - innerIndex, 2), 0),
        >= SolitairePos.Final0 and <= SolitairePos.Final3 => posFirstFoundation + new Vector2(CARD_INTERVAL_H_FINAL * (pos - SolitairePos.Final0), 0),
        >= SolitairePos.Desk0 and <= SolitairePos.Desk6 => GetColumnPos(pos, innerIndex, invisibleCountInPos),
        _ => GetDealPos(true),
    };

    Vector2 GetColumnPos(SolitairePos pos, int innerIndex, int invisibleCountInPos)
    {
        var hiddenAbove = Math.Min(innerIndex, invisibleCountInPos);
        var openAbove = Math.Max(0, innerIndex - invisibleCountInPos);
        var x = posDesk0.X + CARD_INTERVAL_H_DESK * (pos - SolitairePos.Desk0);
        var y = posDesk0.Y - invisibleCardIntervalV * hiddenAbove - GetVisibleCardIntervalV(Piles[pos].Count, invisibleCountInPos) * openAbove;
        return new(x, y);
    }

    /// <summary>Returns the position of a card at this location.</summary>
    public Vector2 GetCardPos(SolitaireCardLocation location) =>
        GetCardPos(location.position, location.index, GetReferenceCardIndex(location.position));

    /// <summary>Returns the last argument of <see cref="GetCardPos(SolitairePos, int, int)"/> for the current state of a pile.</summary>
    public int GetReferenceCardIndex(SolitairePos pos) => pos == SolitairePos.Open ? Piles[pos].Count - 1 : CountInvisibleCards(pos);

    /// <summary>Returns the visible height of each open card in a column of this length. It is slightly larger for 19 cards, the maximum.</summary>
    public float GetVisibleCardIntervalV(int cardCountInPos) => cardCountInPos <= LongColumnLength
        ? visibleCardIntervalVMax
        : visibleCardIntervalVMax + (cardCountInPos - LongColumnLength) / 5f * (visibleCardIntervalVMax - visibleCardIntervalVMin);

    /// <summary>
    /// Returns the visible height of each open card in a column that begins with face-down cards. It is reduced if a run from king to ace would reach
    /// the buttons at the bottom.
    /// </summary>
    public float GetVisibleCardIntervalV(int cardCountInPos, int invisibleCountInPos)
    {
        var foot = TableScaler.ScreenToTable(World.Screen, new(0, GameUIBottomBar.Height - Screen.DesignHeight / 2)).Y;
        var room = posDesk0.Y - CardPaintings.Height / 2 - invisibleCardIntervalV * invisibleCountInPos - foot;
        return Math.Min(GetVisibleCardIntervalV(cardCountInPos), room / (PokerConst.POKER_COUNT_SAME_SUIT - 1));
    }

    /// <summary>Returns the position of the deck while it is dealt or, before that, its position just below the window.</summary>
    public Vector2 GetDealPos(bool isBeforeMove) => TableScaler.ScreenToTable(World.Screen,
        isBeforeMove ? new(0, Screen.DesignHeight / 2 - World.Screen.Size.Y - CardPaintings.Height * .7f) : posDealAfterMove);

    /// <summary>Position at which the magic wand appears.</summary>
    public Vector2 magicStickStartPos => GetDealPos(false);

    /// <summary>Returns whether a card at this position lies over the top card of a pile.</summary>
    public bool CheckRectInSidePosArea(SolitairePos pos, Vector2 cardPlace)
    {
        var offset = Vector2.Abs(cardPlace - GetCardPos(pos, Piles[pos].Count - 1, CountInvisibleCards(pos)));
        return offset.X < CARD_SIZE_H && offset.Y < CARD_SIZE_V;
    }

    /// <summary>Returns how well a card at this position covers the place that it would take on a pile; higher is better.</summary>
    public float GetRectInSidePosAreaScore(SolitairePos pos, Vector2 cardPlace)
    {
        var offset = Vector2.Abs(cardPlace - GetCardPos(pos, Piles[pos].Count, CountInvisibleCards(pos)));
        return CARD_SIZE_H + CARD_SIZE_V - offset.X - offset.Y;
    }

    public IReadOnlyList<string> ListEventInterests() => [MessageEventName.UI_GAME_PLAY_REFRESH_HAND_DIRECTION];

    public void HandleEvent(EventData e)
    {
        if (!e.TryGet(out bool isRight)) return;
        isRightHanded = isRight;
        UpdateHandDirectionPos();
        playgroundLayer.UpdateCardsState(SolitaireMoveType.HandDirection, null);
    }

    protected override void Started() => GameMain.Event.RegisterObserver(this);

    protected override void Destroyed() => GameMain.Event.RemoveObserver(this);

    int CountInvisibleCards(SolitairePos pos)
    {
        var count = 0;
        foreach (var card in Piles[pos])
            if (!card.visible) count++;
        return count;
    }
}
