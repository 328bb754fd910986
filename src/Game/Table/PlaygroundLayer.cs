using System.Numerics;
using Coralby.Engine;
using Coralby.Game.Framework;
using Coralby.Game.Solitaire;

namespace Coralby.Game.Table;

/// <summary>
/// The card table. It keeps a view for each card and no state of its own: piles, order and faces are always read from the rules,
/// so any pile can be laid out anew at any time.
/// </summary>
public sealed partial class PlaygroundLayer : Component, ILateUpdate
{
    /// <summary>Seconds in which the cards fade in or out.</summary>
    internal const float FadeTime = 0.26f;

    readonly List<GameCardItem> cards = [];

    public BaseGameUI GameUI { get; private set; } = null!;

    public IPlayableLevel PlayCtrl { get; private set; } = null!;

    public PlaygroundCardPosLayer CardPosLayer { get; private set; } = null!;

    public PlaygroundTapDragEventHandler TapDragEventHandler { get; private set; } = null!;

    /// <summary>Whether there is a view for each card of the deal.</summary>
    public bool HasAllCards => cards.Count == Piles.GetDeskData().Sum(static pile => pile.Count);

    SolitaireDeskData Piles => PlayCtrl.GetDeskData();

    /// <summary>Makes the table ready for a level.</summary>
    public void Init(IPlayableLevel playCtrl, BaseGameUI gameUI)
    {
        (GameUI, PlayCtrl) = (gameUI, playCtrl);
        InitBeforeDropDownCards();
        finalAreaComboData.isInAutoComplete = false;
        ClearEffects();
        BindEvents();
        CardPosLayer.Init(this, gameUI.BaseUIData.isRightHanded);
        CardPosLayer.FadeInSlots();
        CardHintLayer.Init(this, CardPosLayer);
        AutoRemindTapCard.Init(this);
        CardPosLayer.SlotPictures.InitRes(gameUI.BaseUIData.backgroundSourceConfig);
        WinAniLayer.InitOnEnterLevel(this);
        TapDragEventHandler = new(gameUI, this);
    }

    public GameCardItem? GetCardItemByID(int cardID)
    {
        if (cardID is >= SolitaireConst.CARD_ID_MIN and <= SolitaireConst.CARD_ID_MAX) return cards.Find(card => card.CardDataInView.GetId() == cardID);
        Debugger.LogDError($"There is no card {cardID}.");
        return null;
    }

    public GameCardItem? GetOpenTopCardItem() => GetTopCardItem(SolitairePos.Open);

    public GameCardItem? GetCloseTopCardItem() => GetTopCardItem(SolitairePos.Close);

    public List<GameCardItem> GetCardItemsByPos(SolitairePos pos) => GetTopCardsByPosAndCount(pos, Piles[pos].Count);

    /// <summary>Returns the top cards of a pile, from bottom to top.</summary>
    public List<GameCardItem> GetTopCardsByPosAndCount(SolitairePos pos, int count)
    {
        var pile = Piles[pos];
        var found = new List<GameCardItem>();
        for (var i = Math.Max(0, pile.Count - count); i < pile.Count; i++)
            if (GetCardItemByID(pile[i].GetId()) is { } card) found.Add(card);
        return found;
    }

    public GameCardItem? GetCardItemByLocation(SolitaireCardLocation? location) =>
        location == null ? null : GetCardItemByID(Piles.GetCardIdByLocation(location));

    /// <summary>Returns the cards of a move. The rules must have made the move already, because the cards are taken from its target pile.</summary>
    public List<GameCardItem> GetCardItemsByStep(SolitaireMoveType moveType, SolitaireStep? moveStep) => moveType switch
    {
        SolitaireMoveType.Shuffle => [.. cards],
        SolitaireMoveType.HandDirection =>
        [
            .. GetCardItemsByPos(SolitairePos.Final0), .. GetCardItemsByPos(SolitairePos.Final1), .. GetCardItemsByPos(SolitairePos.Final2),
            .. GetCardItemsByPos(SolitairePos.Final3), .. GetCardItemsByPos(SolitairePos.Open), .. GetCardItemsByPos(SolitairePos.Close),
        ],
        _ => moveStep == null ? [] : GetTopCardsByPosAndCount(moveStep.end, moveStep.count),
    };

    public void SetAllCardsTriggerAreaEnable(bool isEnable, bool withTwoDealAreaTrigger)
    {
        foreach (var card in cards) card.SetTriggerAreaEnable(isEnable);
        if (withTwoDealAreaTrigger) SetStockAndWasteEnabled(isEnable);
    }

    /// <summary>
    /// Stops the reminders and disables the stock and the waste. Called when the deal ends, or when the remaining cards are collected automatically.
    /// </summary>
    public void OnLevelAutoComplete()
    {
        AutoRemindTapCard.StopAutoRemindCircle();
        SetStockAndWasteEnabled(false);
    }

    public void OnLevelPass() => OnLevelAutoComplete();

    /// <summary>Shows the cards at once: the last deal may still be fading out.</summary>
    void InitBeforeDropDownCards() => ShowAllCards(true, false);

    public void ShowAllCards(bool isShow, bool withAni)
    {
        World.Animations.Stop(allContentCG.Node);
        if (withAni) allContentCG.FadeTo(isShow ? 1 : 0, FadeTime);
        else allContentCG.Alpha = isShow ? 1 : 0;
    }

    public void RemoveAllCards()
    {
        foreach (var card in cards)
            if (card.Exists()) card.RemoveSelfFromPlayGround();
        cards.Clear();
    }

    /// <summary>Makes the bottom cards of a pile children of the pile's node, in their order. A count of 0 means all.</summary>
    public void UpdateCardsParentByPos(SolitairePos pos, int count)
    {
        var pile = Piles[pos];
        if (count <= 0 || count > pile.Count) count = pile.Count;
        var parent = CardPosLayer.GetCardParentLayer(pos);
        for (var i = 0; i < count; i++)
        {
            if (GetCardItemByID(pile[i].GetId()) is not { } card || TapDragEventHandler.CheckInDragList(card)) continue;
            if (card.Node.Parent != parent) card.Node.SetParent(parent);
            if (i >= parent.Children.Count || parent.Children[i] != card.Node) card.Node.Index = i;
        }
    }

    public void UpdateCardsParentByPoses(IEnumerable<SolitairePos> positions)
    {
        foreach (var pos in positions) UpdateCardsParentByPos(pos, 0);
    }

    /// <summary>Lifts cards above all piles for their flight. If others are already flying, sorts all of them in the order of the piles.</summary>
    public void PutCardsOnMovingLayer(SolitaireMoveType moveType, List<GameCardItem> movingCards)
    {
        if (moveType is SolitaireMoveType.HandDirection or SolitaireMoveType.Shuffle) return;
        var layer = CardPosLayer.GetCardMovingParentLayer();
        var hadCards = layer.Children.Count > 0;
        foreach (var card in movingCards)
            if (card.Node.Parent != layer) card.Node.SetParent(layer);
        if (!hadCards || layer.Children.Count < 2) return;
        var index = 0;
        foreach (var pile in Piles.GetDeskData())
            foreach (var card in pile)
                if (GetCardItemByID(card.GetId()) is { } view && view.Node.Parent == layer) view.Node.Index = index++;
    }

    public void ShowHintSteps(List<SolitaireStep> steps) => CardHintLayer.ShowHintSteps(steps);

    public void StopHint() => CardHintLayer.StopHint();

    /// <summary>Whether a hint that the player asked for is being shown.</summary>
    public bool IsNormalHinting() => CardHintLayer.IsHinting;

    /// <summary>Creates a ghost of a card above all others, for a hint.</summary>
    public void CreateOneMoveHintCard(SolitaireCardData cardData, Action<CommonPokerCardItemForMoveHint> then) =>
        World.Pool.Take<CommonPokerCardItemForMoveHint>(GamePlayConst.TEMPLATE_MOVE_HINT_CARD, ghost =>
        {
            if (ghost == null) return;
            var (data, id) = (GameUI.BaseUIData, cardData.GetId());
            ghost.Node.SetParent(CardPosLayer.GetCardTopParentLayer(), PlacementToKeep.None);
            ghost.Init(data.GetCardDeckByCardIDAction?.Invoke(id), data.cardBackConfig, (PokerCardId)id, data.isCardFontBoldFaced, cardData.visible,
                PlayCtrl.GetBonusCardData(id, 0, true));
            then(ghost);
        });

    protected override void Enabled() => World.Screen.Resized += FitColumns;

    protected override void Disabled() => World.Screen.Resized -= FitColumns;

    /// <summary>Moves the cards to their new places after the window was resized, which changes the spacing within the columns.</summary>
    void FitColumns()
    {
        if (GameUI?.GameLifeState != GameLevelLifeState.InGame) return;
        var misplaced = cards.FindAll(card =>
            PlayCtrl.GetCardLocationByCardId(card.CardDataInView.GetId()) is { } location
            && card.TargetPosition != CardPosLayer.GetCardPos(location));
        UpdateCardsPos(misplaced, SolitaireMoveType.HandDirection, null);
    }

    void ILateUpdate.LateUpdate()
    {
        if (cards.Count == 0) return;
        TapDragEventHandler.UpdateDrag(World.FrameTime);
        foreach (var card in cards)
            if (!TapDragEventHandler.CheckInDragList(card)) card.UpdateTouchAreaAndShadow();
        HideCoveredCards();
    }

    // Completely covered cards aren't drawn: this saves time, and their shadows must not add up. In a column, only the visible parts are drawn.
    void HideCoveredCards()
    {
        foreach (var parent in cardParents)
        {
            visibleCardPlaces.Clear();
            GameCardItem? coveringCard = null;
            for (var i = parent.Children.Count - 1; i >= 0; i--)
            {
                if (parent.Children[i].Get<GameCardItem>() is not { } card) continue;
                var place = card.Node.Position;
                var isCovered = false;
                // A card that is turning over only hides others that are turning, too.
                foreach (var (visiblePlace, isTurning) in visibleCardPlaces)
                    if (Vector2.DistanceSquared(visiblePlace, place) < 0.01f && (!isTurning || card.IsTurningOver)) isCovered = true;
                card.IsCovered = isCovered;
                card.VisibleHeight = GetVisibleHeight(card, coveringCard);
                if (isCovered) continue;
                if (card.Node.Scale == Vector2.One) visibleCardPlaces.Add((place, card.IsTurningOver));
                coveringCard = card;
            }
        }
    }

    /// <summary>Returns the visible height of a card above the next one of its column; infinite if none covers it.</summary>
    static float GetVisibleHeight(GameCardItem card, GameCardItem? coveringCard)
    {
        if (coveringCard is not { IsAtRest: true } || !card.IsAtRest) return float.PositiveInfinity;
        var offset = card.Node.Position - coveringCard.Node.Position;
        return Math.Abs(offset.X) < 0.1f && offset.Y > 0 ? offset.Y + Art.CardPaintings.CornerRadius : float.PositiveInfinity;
    }

    GameCardItem? GetTopCardItem(SolitairePos pos) => Piles[pos] is { Count: > 0 } pile ? GetCardItemByID(pile[^1].GetId()) : null;

    void SetStockAndWasteEnabled(bool isEnable)
    {
        CardPosLayer.closeResetTriggerArea.isTriggerEnable = isEnable;
        CardPosLayer.openTopTriggerArea.isTriggerEnable = isEnable;
    }
}
