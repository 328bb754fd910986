using Coralby.Game.Common;
using Coralby.Game.Config;
using Coralby.Game.Solitaire;

namespace Coralby.Game.Table;

// Shows moves on the table after the rules have made them.
partial class PlaygroundLayer
{
    /// <summary>State shared by the cards of one move. The first one to land triggers the effects for all.</summary>
    sealed class CardMoveState
    {
        public bool HasArrived { get; set; }
    }

    /// <summary>Makes the cards of a move fly to their new places, closes the gap that they leave, and turns cards over if necessary.</summary>
    public void UpdateCardsState(SolitaireMoveType moveType, SolitaireStep? moveStep)
    {
        if (moveType is SolitaireMoveType.HandDirection or SolitaireMoveType.Shuffle)
            UpdateCardsParentByPoses(SolitaireHelper.GetAllPosList());
        var movingCards = LiftMovedCards(moveType, moveStep);
        if (moveStep != null) TryCollectBonusRewards(moveType, moveStep, movingCards);
        UpdateCardsPos(movingCards, moveType, moveStep);
        if (moveStep != null) UpdateCardsPos(GetOthersCardsThanNeedAdjustPos(moveStep, movingCards), moveType, null);
        UpdateCardsVisibleState(moveType, moveType != SolitaireMoveType.AutoComplete);
    }

    /// <summary>Shows that cards were drawn from the stock, or that the waste was turned over.</summary>
    public void UpdateCardsStateByTapInDeal(SolitaireMoveType moveType, SolitaireStep moveStep)
    {
        var movingCards = LiftMovedCards(moveType, moveStep);
        UpdateCardsPos(GetCardItemsByPos(SolitairePos.Open).FindAll(card => !movingCards.Contains(card)), moveType, null);
        UpdateCardsPos(movingCards, moveType, moveStep);
        foreach (var card in movingCards) card.SetShowState(card.CardDataInView.visible, withAni: true, isInDealArea: true);
    }

    /// <summary>Lifts the cards of a move above all piles, and returns them.</summary>
    List<GameCardItem> LiftMovedCards(SolitaireMoveType moveType, SolitaireStep? moveStep)
    {
        var movingCards = GetCardItemsByStep(moveType, moveStep);
        PutCardsOnMovingLayer(moveType, movingCards);
        if (moveStep is not { end: SolitairePos.Close }) return movingCards;
        // Turning the waste over puts its top card at the bottom of the stock. During the flight, that card is still drawn above the others.
        for (var i = movingCards.Count - 1; i >= 0; i--) movingCards[i].Node.MoveToFront();
        return movingCards;
    }

    List<GameCardItem> GetOthersCardsThanNeedAdjustPos(SolitaireStep moveStep, List<GameCardItem> movingCards)
    {
        var others = GetCardItemsByPos(moveStep.start);
        if (moveStep.start != SolitairePos.Open && moveStep.end == SolitairePos.Open) others.AddRange(GetCardItemsByPos(SolitairePos.Open));
        others.RemoveAll(movingCards.Contains);
        return others;
    }

    void UpdateCardsPos(List<GameCardItem> cardsToMove, SolitaireMoveType moveType, SolitaireStep? moveStep)
    {
        var moveState = new CardMoveState();
        foreach (var card in cardsToMove)
        {
            if (TapDragEventHandler.CheckInDragList(card) || PlayCtrl.GetCardLocationByCardId(card.CardDataInView.GetId()) is not { } location) continue;
            var pos = location.position;
            var size = Piles[pos].Count;
            card.MoveToTargetPos(CardPosLayer.GetCardPos(location), location, moveType, hasFlown =>
            {
                // If cards are only rearranged, one that was already in its place doesn't count: another one may still be flying.
                if (moveState.HasArrived || moveStep == null && !hasFlown) return;
                moveState.HasArrived = true;
                if (moveStep != null) OnCardsMoveComplete(moveStep, size);
                else if (GameUI.GameLifeState == GameLevelLifeState.InGame) UpdateCardsParentByPos(pos, size);
            });
        }
    }

    void OnCardsMoveComplete(SolitaireStep moveStep, int targetPileSize)
    {
        if (GameUI.GameLifeState is GameLevelLifeState.InGame or GameLevelLifeState.AutoComplete)
            UpdateCardsParentByPos(moveStep.end, targetPileSize);
        var size = Piles[moveStep.end].Count;
        if (size == 0) return;
        if (SolitaireHelper.IsInFinal(moveStep.end))
        {
            OnHitFinalAreaSound();
            ShowFinalAreaEffect(moveStep.end);
        }
        ShowAddScoreEffect(new(moveStep.end, size - 1), SolitaireHelper.GetStepScore(moveStep));
    }

    /// <summary>Turns over every card whose visible side doesn't match the state of the game.</summary>
    void UpdateCardsVisibleState(SolitaireMoveType moveType, bool withAni)
    {
        foreach (var card in cards)
        {
            if (card.showStateInView == card.CardDataInView.visible) continue;
            if (PlayCtrl.GetCardLocationByCardId(card.CardDataInView.GetId()) is not { } location) continue;
            card.SetShowState(card.CardDataInView.visible, withAni, SolitaireHelper.IsInDeal(location.position), () =>
            {
                if (moveType is SolitaireMoveType.Tap or SolitaireMoveType.Drag || moveType == SolitaireMoveType.Undo
                    && SolitaireHelper.IsInDesk(location.position))
                    ShowAddScoreEffect(location, card.CardDataInView.visible ? SolitaireConst.SCORE_DESK_FLIP_OPEN : -SolitaireConst.SCORE_DESK_FLIP_OPEN);
            });
        }
    }

    /// <summary>Shakes cards that can't go anywhere.</summary>
    public void ShowInCorrectTip(List<GameCardItem> tappedCards)
    {
        foreach (var card in tappedCards) card.OnInCorrectMove();
        if (tappedCards.Count > 0) SoundConfigManager.PlayAudio(SoundConfigEnum.au_game_wrong);
    }
}
