namespace Coralby.Game.Solitaire;

// What the game itself doesn't call.
partial class SolitaireDeskData
{
    /// <summary>The cards from an index to the top; the live pile when the index lies outside it or at its bottom.</summary>
    public List<SolitaireCardData> GetCardListByRange(SolitairePos pos, int startIndex)
    {
        var pile = this[pos];
        return startIndex <= 0 || startIndex >= pile.Count ? pile : pile.GetRange(startIndex, pile.Count - startIndex);
    }

    public List<SolitaireCardData> GetCardListByCountFromTop(SolitairePos pos, int countFromTop) =>
        GetCardListByRange(pos, this[pos].Count - countFromTop);

    public SolitaireCardData? GetCardData(int cardId) => GetCardLocation(cardId) is { } location ? GetCardData(location) : null;
}
