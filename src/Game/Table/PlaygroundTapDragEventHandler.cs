using System.Numerics;
using Coralby.Engine;
using Coralby.Game.Screens;
using Coralby.Game.Solitaire;

namespace Coralby.Game.Table;

/// <summary>Handles taps on the cards, and drags from one pile to another.</summary>
public sealed class PlaygroundTapDragEventHandler(BaseGameUI gameUI, PlaygroundLayer playgroundLayer)
{
    /// <summary>Time in which a card that was caught in flight catches up with the pointer, in seconds.</summary>
    const float CatchUpTime = 0.06f;

    readonly List<GameCardItem> dragCards = [], pressedCards = [];
    readonly List<int> dragCardIds = [];

    /// <summary>Position of the pointer, offset of the card from it, and additional offset while a card caught in flight catches up.</summary>
    Vector2 pointerPosition, grabOffset, catchUpOffset;

    /// <summary>Position at which the pointer was pressed.</summary>
    Vector2 pressPoint;

    /// <summary>The card that a tap would play. Null once the pointer has moved too far for a tap.</summary>
    GameCardItem? tappedCard;

    SolitairePos dragStartPos;
    float shadowAlpha;

    /// <summary>If false, all touches are ignored.</summary>
    public bool IsActive { get; set; } = true;

    /// <summary>Whether the player is dragging cards.</summary>
    public bool IsDrag => dragCards.Count > 0;

    /// <summary>Sends the pointer events of a touch area to the handler of the card that lies there.</summary>
    public static void Bind(RectUITriggerArea area, Func<GameCardItem?> findCard)
    {
        area.PointDownEventHandler = Forward(static (handler, card, point) => handler.PointDownEventHandler(card, point));
        area.PointUpEventHandler = _ =>
        {
            if (findCard() is not { TapDragEventHandler: { } handler }) return;
            handler.Release();
            if (handler.IsListening) handler.PointUpEventHandler();
        };
        area.PointClickEventHandler = Forward(static (handler, card, _) => handler.PointClickEventHandler(card));
        area.DragBeginEventHandler = Forward(static (handler, card, point) => handler.DragBeginEventHandler(card, point));
        area.DragEventHandler = Forward(static (handler, _, point) => handler.DragEventHandler(point));
        // Runs even if the deal has stopped meanwhile: dragged cards must be put back in any state.
        area.DragEndEventHandler = pointer =>
        {
            if (findCard() is { TapDragEventHandler: { } handler }) handler.DragEndEventHandler(pointer.IsCancelled);
        };

        Action<Pointer> Forward(Action<PlaygroundTapDragEventHandler, GameCardItem, Vector2> handle) => pointer =>
        {
            if (findCard() is { TapDragEventHandler: { IsListening: true } handler } card)
                handle(handler, card, pointer.PositionIn(card.Node.Parent!));
        };
    }

    public bool CheckInDragList(GameCardItem card) => dragCards.Contains(card);

    /// <summary>Returns the ids of the cards that the game must not move by itself, since the player is dragging or pressing them.</summary>
    public List<int> GetDragCardIds()
    {
        dragCardIds.Clear();
        foreach (var card in dragCards) dragCardIds.Add(card.CardDataInView.GetId());
        // The press may be the beginning of a drag.
        foreach (var card in pressedCards) dragCardIds.Add(card.CardDataInView.GetId());
        return dragCardIds;
    }

    /// <summary>Returns the card at a place and all cards that lie on it.</summary>
    public List<GameCardItem> GetSelectCardsByLocation(SolitaireCardLocation location) =>
        playgroundLayer.GetTopCardsByPosAndCount(location.position, playgroundLayer.PlayCtrl.GetDeskData()[location.position].Count - location.index);

    public void PointDownEventHandler(GameCardItem card, Vector2 point)
    {
        playgroundLayer.PressCards();
        pressPoint = point;
        pressedCards.Clear();
        if (GetLocation(card) is { } location && playgroundLayer.PlayCtrl.IsCardMoveAble(card.CardDataInView, location.position))
            pressedCards.AddRange(GetSelectCardsByLocation(location));
    }

    public void PointUpEventHandler() => playgroundLayer.AutoRemindTapCard.StartAutoRemindCircle(true);

    public void PointClickEventHandler(GameCardItem card)
    {
        if (IsDrag || GetLocation(card) is not { } location) return;
        var isInDeal = SolitaireHelper.IsInDeal(location.position);
        if (!isInDeal && (!card.GetTriggerAreaEnable() || !card.CardDataInView.visible)) return;
        if (location.position == SolitairePos.Close)
        {
            gameUI.MoveCardsByTap(location.position, playgroundLayer.PlayCtrl.GetDrawCount(), SolitaireMoveType.DealCard);
            return;
        }
        var count = playgroundLayer.PlayCtrl.GetDeskData()[location.position].Count - location.index;
        if (location.position == SolitairePos.Open && count > 1) return;
        gameUI.MoveCardsByTap(location.position, count, SolitaireMoveType.Tap);
    }

    public void DragBeginEventHandler(GameCardItem card, Vector2 point)
    {
        tappedCard = card;
        if (GetLocation(card) is not { } location || !playgroundLayer.PlayCtrl.IsCardMoveAble(card.CardDataInView, location.position)) return;
        pointerPosition = point;
        grabOffset = card.TargetPosition - point;
        catchUpOffset = card.Node.Position - card.TargetPosition;
        dragStartPos = location.position;
        pressedCards.Clear();
        dragCards.AddRange(GetSelectCardsByLocation(location));
        foreach (var carried in dragCards) carried.StopFlight();
        shadowAlpha = 0;
        ReorderDragCards();
    }

    public void DragEventHandler(Vector2 point)
    {
        if (Vector2.Distance(point, pressPoint) > Input.TapTolerance) tappedCard = null;
        if (!IsDrag) return;
        pointerPosition = point;
        PlaceDraggedCards();
    }

    /// <summary>Drops the cards. If the drag was cancelled, they go back.</summary>
    public void DragEndEventHandler(bool isCancelled)
    {
        var tap = isCancelled || !IsListening ? null : tappedCard;
        tappedCard = null;
        if (!IsDrag)
        {
            if (tap != null) PointClickEventHandler(tap);
            return;
        }
        // Other cards may have landed on the dragged ones meanwhile.
        var count = playgroundLayer.PlayCtrl.GetDeskData()[dragStartPos].Count - GetLocation(dragCards[0])!.index;
        // A card that was caught in flight may not have caught up with the pointer yet.
        var place = dragCards[0].Node.Position - catchUpOffset;
        dragCards[0].ShowLiftShadow(0);
        dragCards.Clear();
        if (tap != null)
        {
            PointClickEventHandler(tap);
            if (GetLocation(tap)?.position != dragStartPos) return;
        }
        gameUI.TryMoveCardsByDrag(dragStartPos, isCancelled || tap != null ? SolitairePos.None : GetDragEndPos(dragStartPos, place, count), count);
    }

    /// <summary>Returns the pile that the cards cover best, among the others that accept them; None if they cover none.</summary>
    public SolitairePos GetDragEndPos(SolitairePos startPos, Vector2 place, int count)
    {
        var layer = playgroundLayer.CardPosLayer;
        var best = SolitairePos.None;
        var bestScore = 0f;
        for (var pos = SolitairePos.Final0; pos <= SolitairePos.Desk6; pos++)
        {
            if (pos == startPos || !layer.CheckRectInSidePosArea(pos, place) || !playgroundLayer.PlayCtrl.CanMoveByDrag(startPos, pos, count)) continue;
            var score = layer.GetRectInSidePosAreaScore(pos, place);
            if (score > bestScore) (best, bestScore) = (pos, score);
        }
        return best;
    }

    /// <summary>Moves the dragged cards above all flying ones.</summary>
    public void ReorderDragCards()
    {
        var layer = playgroundLayer.CardPosLayer.GetCardDragParentLayer();
        foreach (var card in dragCards) card.Node.SetParent(layer);
    }

    /// <summary>Fades in the shadow of dragged cards and lets them catch up with the pointer. Called per frame, even if the pointer rests.</summary>
    public void UpdateDrag(float seconds)
    {
        if (!IsDrag) return;
        shadowAlpha = Math.Min(1, shadowAlpha + seconds / 0.1f);
        dragCards[0].ShowLiftShadow(shadowAlpha, dragCards[0].Node.Position.Y - dragCards[^1].Node.Position.Y);
        if (catchUpOffset == Vector2.Zero) return;
        catchUpOffset *= MathF.Exp(-seconds / CatchUpTime * 2);
        if (catchUpOffset.Length() < 0.5f) catchUpOffset = Vector2.Zero;
        PlaceDraggedCards();
    }

    void PlaceDraggedCards()
    {
        var layer = playgroundLayer.CardPosLayer;
        var pile = playgroundLayer.PlayCtrl.GetDeskData()[dragStartPos];
        var visibleOffsetInV = layer.GetVisibleCardIntervalV(pile.Count, layer.GetReferenceCardIndex(dragStartPos));
        var place = pointerPosition + grabOffset + catchUpOffset;
        for (var i = 0; i < dragCards.Count; i++) dragCards[i].Node.Position = place - new Vector2(0, visibleOffsetInV * i);
    }

    public void Release() => pressedCards.Clear();

    bool IsListening => IsActive && gameUI.GameLifeState == GameLevelLifeState.InGame;

    SolitaireCardLocation? GetLocation(GameCardItem card) => playgroundLayer.PlayCtrl.GetCardLocationByCardId(card.CardDataInView.GetId());
}
