namespace Coralby.Game.Solitaire;

// Which moves the rules allow on the current table. Nothing here changes the table or allocates anything but the returned step.
partial class SolitaireController
{
    /// <summary>Returns how many cards a move between two piles carries; 0 if there is no such move.</summary>
    public int CalMoveCount(SolitairePos startPos, SolitairePos endPos)
    {
        if (startPos == endPos || Top(startPos) is not { } card) return 0;
        if (startPos == SolitairePos.Close) return endPos == SolitairePos.Open ? GetDrawCount() : 0;
        if (endPos == SolitairePos.Close) return startPos == SolitairePos.Open ? Piles[SolitairePos.Open].Count : 0;
        if (endPos == SolitairePos.Open) return 0;

        var onto = Top(endPos);
        if (SolitaireHelper.IsInFinal(endPos)) return SolitaireHelper.CanAppendToFinal(card, onto) ? 1 : 0;
        if (SolitaireHelper.IsInDesk(startPos)) return GetMovableRunLength(Piles[startPos], onto);
        return SolitaireHelper.CanAppendToDesk(card, onto) ? 1 : 0;
    }

    // The run to move starts with the deepest face-up card whose rank is lower than that of the card it goes onto.
    static int GetMovableRunLength(List<SolitaireCardData> pile, SolitaireCardData? destinationCard)
    {
        var first = pile.Count;
        while (first > 0 && pile[first - 1].visible && (destinationCard == null || pile[first - 1].num < destinationCard.num)) first--;
        return first < pile.Count && SolitaireHelper.CanAppendToDesk(pile[first], destinationCard) ? pile.Count - first : 0;
    }

    /// <summary>Returns the number of cards that the next draw from the stock turns up.</summary>
    public int GetDrawCount() => Math.Min(Piles.GetCloseList().Count, initParam.isDraw3 ? 3 : 1);

    public bool IsCardMoveAble(SolitaireCardData card, SolitairePos cardPos) =>
        card.visible && (cardPos != SolitairePos.Open || card.Equals(Piles[SolitairePos.Open][^1]));

    /// <summary>Returns the pile to which a tap moves the top cards of a pile. Tries the foundations first, then the columns from the left.</summary>
    public SolitairePos GetTapEnd(SolitairePos startPos, int cardCount)
    {
        if (startPos == SolitairePos.Close) return SolitairePos.None;
        var first = SolitaireHelper.IsInFinal(startPos) ? SolitairePos.Desk0 : SolitairePos.Final0;
        for (var pos = first; pos <= SolitairePos.Desk6; pos++)
            if (pos != startPos && CalMoveCount(startPos, pos) == cardCount)
                return pos;
        return SolitairePos.None;
    }

    /// <summary>Returns the move that a tap makes; an invalid step if it makes none.</summary>
    public SolitaireStep GenerateTapStep(SolitairePos startPos, int cardCount)
    {
        if (startPos == SolitairePos.Close)
            return Piles.GetCloseList().Count > 0 ? new(SolitairePos.Close, SolitairePos.Open, cardCount) : CreateRecycleStep();
        var end = GetTapEnd(startPos, cardCount);
        return end == SolitairePos.None ? new() : new(startPos, end, cardCount);
    }

    public bool CanMoveByDrag(SolitairePos startPos, SolitairePos endPos, int cardCount) => cardCount == CalMoveCount(startPos, endPos);

    public bool CanCardAppendToFinal(SolitaireCardData card) => FindFoundation(card) != SolitairePos.None;

    public bool CanCardAppendToDesk(SolitaireCardData card) => FindColumn(card) != SolitairePos.None;

    SolitairePos FindFoundation(SolitaireCardData card)
    {
        for (var pos = SolitairePos.Final0; pos <= SolitairePos.Final3; pos++)
            if (SolitaireHelper.CanAppendToFinal(card, Top(pos)))
                return pos;
        return SolitairePos.None;
    }

    SolitairePos FindColumn(SolitaireCardData card)
    {
        for (var pos = SolitairePos.Desk0; pos <= SolitairePos.Desk6; pos++)
            if (SolitaireHelper.CanAppendToDesk(card, Top(pos)))
                return pos;
        return SolitairePos.None;
    }

    SolitaireCardData? Top(SolitairePos pos) => Piles[pos] is { Count: > 0 } pile ? pile[^1] : null;

    SolitaireStep CreateDrawStep() => new(SolitairePos.Close, SolitairePos.Open, GetDrawCount());

    SolitaireStep CreateRecycleStep() => new(SolitairePos.Open, SolitairePos.Close, Piles[SolitairePos.Open].Count);
}
