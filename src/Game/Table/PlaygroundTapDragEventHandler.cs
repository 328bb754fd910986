using System.Numerics;
using Coralby.Engine;
using Coralby.Game.Screens;
using Coralby.Game.Solitaire;

namespace Coralby.Game.Table;

/// <summary>The hand of the player: what is pressed, what is carried, and where it is dropped.</summary>
public sealed class PlaygroundTapDragEventHandler(BaseGameUI gameUI, PlaygroundLayer playgroundLayer)
{
    /// <summary>A card that was caught in its flight glides under the finger in this time.</summary>
    const float CatchTime = 0.06f;

    readonly List<GameCardItem> dragCards = [], pressedCards = [];
    readonly List<int> dragCardIds = [];

    /// <summary>Where the pointer is, the way from there to the card's place, and how far from that place the card still is.</summary>
    Vector2 hand, grip, behind;

    /// <summary>Where the finger went down.</summary>
    Vector2 pressPoint;

    /// <summary>What a tap means, as long as the drag may still be one.</summary>
    GameCardItem? tapped;

    SolitairePos dragStartPos;
    float shadow;

    /// <summary>Switched off, all touches are dropped.</summary>
    public bool IsActive { get; set; } = true;

    /// <summary>Whether cards are in the hand.</summary>
    public bool IsDrag => dragCards.Count > 0;

    /// <summary>Has an area tell what the pointer does on the card that lies there.</summary>
    public static void Bind(RectUITriggerArea area, Func<GameCardItem?> find)
    {
        area.PointDownEventHandler = Tell(static (handler, card, point) => handler.PointDownEventHandler(card, point));
        area.PointUpEventHandler = _ =>
        {
            if (find() is not { TapDragEventHandler: { } handler }) return;
            handler.Release();
            if (handler.IsListening) handler.PointUpEventHandler();
        };
        area.PointClickEventHandler = Tell(static (handler, card, _) => handler.PointClickEventHandler(card));
        area.DragBeginEventHandler = Tell(static (handler, card, point) => handler.DragBeginEventHandler(card, point));
        area.DragEventHandler = Tell(static (handler, _, point) => handler.DragEventHandler(point));
        // Cards in the hand are laid back whatever state the level is in.
        area.DragEndEventHandler = pointer =>
        {
            if (find() is { TapDragEventHandler: { } handler }) handler.DragEndEventHandler(pointer.Cancelled);
        };

        Action<Pointer> Tell(Action<PlaygroundTapDragEventHandler, GameCardItem, Vector2> tell) => pointer =>
        {
            if (find() is { TapDragEventHandler: { IsListening: true } handler } card) tell(handler, card, pointer.In(card.Node.Parent!));
        };
    }

    public bool CheckInDragList(GameCardItem card) => dragCards.Contains(card);

    /// <summary>What the table must not take out of the player's hand.</summary>
    public List<int> GetDragCardIds()
    {
        dragCardIds.Clear();
        foreach (var card in dragCards) dragCardIds.Add(card.CardDataInView.GetId());
        // The finger may be about to carry them off.
        foreach (var card in pressedCards) dragCardIds.Add(card.CardDataInView.GetId());
        return dragCardIds;
    }

    /// <summary>A card with all that lie on it.</summary>
    public List<GameCardItem> GetSelectCardsByLocation(SolitaireCardLocation location) =>
        playgroundLayer.GetTopCardsByPosAndCount(location.position, playgroundLayer.PlayCtrl.GetDeskData()[location.position].Count - location.index);

    public void PointDownEventHandler(GameCardItem card, Vector2 point)
    {
        playgroundLayer.PressCards();
        pressPoint = point;
        if (LocationOf(card) is { } location && playgroundLayer.PlayCtrl.IsCardMoveAble(card.CardDataInView, location.position))
            Press(GetSelectCardsByLocation(location));
    }

    public void PointUpEventHandler() => playgroundLayer.AutoRemindTapCard.StartAutoRemindCircle(true);

    /// <summary>Cards give way under the finger, until it lets go of them or carries them off.</summary>
    public void Press(List<GameCardItem> cards)
    {
        Release();
        pressedCards.AddRange(cards);
        foreach (var card in pressedCards) card.GiveWay(true);
    }

    public void PointClickEventHandler(GameCardItem card)
    {
        if (IsDrag || LocationOf(card) is not { } location) return;
        var isInDeal = SolitaireHelper.IsInDeal(location.position);
        if (!isInDeal && (!card.GetTriggerAreaEnable() || !card.CardDataInView.visible)) return;
        if (location.position == SolitairePos.Close)
        {
            gameUI.MoveCardsByTap(location.position, playgroundLayer.PlayCtrl.GetDrawCount(), SolitaireMoveType.DealCard);
            return;
        }
        var count = playgroundLayer.PlayCtrl.GetDeskData()[location.position].Count - location.index;
        if (location.position == SolitairePos.Open && count > 1) return;
        // Nobody has read a card that is still turning over: a double click may send it home, but to no other column.
        if (!isInDeal && card.IsTurningOver && SolitaireHelper.IsInDesk(playgroundLayer.PlayCtrl.GenerateTapStep(location.position, count).end)) return;
        gameUI.MoveCardsByTap(location.position, count, SolitaireMoveType.Tap);
    }

    public void DragBeginEventHandler(GameCardItem card, Vector2 point)
    {
        tapped = card;
        if (LocationOf(card) is not { } location || !playgroundLayer.PlayCtrl.IsCardMoveAble(card.CardDataInView, location.position)) return;
        (hand, grip, behind) = (point, card.Place - point, card.Node.Position - card.Place);
        dragStartPos = location.position;
        pressedCards.Clear();
        dragCards.AddRange(GetSelectCardsByLocation(location));
        foreach (var carried in dragCards)
        {
            carried.BreakOff();
            carried.Node.Scale = Vector2.One;
        }
        shadow = 0;
        ReorderDragCards();
    }

    public void DragEventHandler(Vector2 point)
    {
        if (Vector2.Distance(point, pressPoint) > Input.TapReach) tapped = null;
        if (!IsDrag) return;
        hand = point;
        PlaceDragCards();
    }

    /// <summary>Drops the cards. A drag that was taken away from the player puts them back.</summary>
    public void DragEndEventHandler(bool isCancelled)
    {
        var tap = isCancelled || !IsListening ? null : tapped;
        tapped = null;
        if (!IsDrag)
        {
            if (tap != null) PointClickEventHandler(tap);
            return;
        }
        // Other cards may have been collected onto them meanwhile.
        var count = playgroundLayer.PlayCtrl.GetDeskData()[dragStartPos].Count - LocationOf(dragCards[0])!.index;
        var place = dragCards[0].Node.Position;
        dragCards[0].ShowLift(0);
        dragCards.Clear();
        if (tap != null)
        {
            PointClickEventHandler(tap);
            if (LocationOf(tap)?.position != dragStartPos) return;
        }
        gameUI.TryMoveCardsByDrag(dragStartPos, isCancelled || tap != null ? SolitairePos.None : GetDragEndPos(dragStartPos, place, count), count);
    }

    /// <summary>The pile that takes the cards and that they cover best; none if that is the place from which they were taken.</summary>
    public SolitairePos GetDragEndPos(SolitairePos startPos, Vector2 place, int count)
    {
        var layer = playgroundLayer.CardPosLayer;
        var home = layer.GetCardPos(new(startPos, playgroundLayer.PlayCtrl.GetDeskData()[startPos].Count - count));
        var (best, bestScore) = (SolitairePos.None, Math.Max(0, PlaygroundCardPosLayer.GetScore(home, home, place)));
        for (var pos = SolitairePos.Final0; pos <= SolitairePos.Desk6; pos++)
        {
            if (pos == startPos || !layer.CheckRectInSidePosArea(pos, place) || !playgroundLayer.PlayCtrl.CanMoveByDrag(startPos, pos, count)) continue;
            var score = layer.GetRectInSidePosAreaScore(pos, place);
            if (score > bestScore) (best, bestScore) = (pos, score);
        }
        return best;
    }

    /// <summary>What is in the hand lies above everything that flies.</summary>
    public void ReorderDragCards()
    {
        var layer = playgroundLayer.CardPosLayer.GetCardDragParentLayer();
        foreach (var card in dragCards) card.Node.MoveTo(layer);
    }

    /// <summary>Once each frame, also while the pointer rests.</summary>
    public void Follow(float seconds)
    {
        if (!IsDrag) return;
        shadow = Math.Min(1, shadow + seconds / 0.1f);
        dragCards[0].ShowLift(shadow, dragCards[0].Node.Position.Y - dragCards[^1].Node.Position.Y);
        if (behind == Vector2.Zero) return;
        behind *= MathF.Exp(-seconds / CatchTime * 2);
        if (behind.Length() < 0.5f) behind = Vector2.Zero;
        PlaceDragCards();
    }

    void PlaceDragCards()
    {
        var (layer, pile) = (playgroundLayer.CardPosLayer, playgroundLayer.PlayCtrl.GetDeskData()[dragStartPos]);
        var visibleOffsetInV = layer.GetVisibleCardIntervalV(pile.Count, layer.GetSpread(dragStartPos));
        var place = hand + grip + behind;
        for (var i = 0; i < dragCards.Count; i++) dragCards[i].Node.Position = place - new Vector2(0, visibleOffsetInV * i);
    }

    /// <summary>The finger has let go.</summary>
    public void Release()
    {
        foreach (var card in pressedCards) card.GiveWay(false);
        pressedCards.Clear();
    }

    bool IsListening => IsActive && gameUI.GameLifeState == GameLevelLifeState.InGame;

    SolitaireCardLocation? LocationOf(GameCardItem card) => playgroundLayer.PlayCtrl.GetCardLocationByCardId(card.CardDataInView.GetId());
}
