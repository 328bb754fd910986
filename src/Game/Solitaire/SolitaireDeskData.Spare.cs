namespace Coralby.Game.Solitaire;

partial class SolitaireDeskData
{
    /// <summary>A copy of the cards from an index to the top; the pile itself if the index is 0 or out of range.</summary>
    public List<SolitaireCardData> GetCardListByRange(SolitairePos pos, int startIndex)
    {
        var pile = this[pos];
        return startIndex <= 0 || startIndex >= pile.Count ? pile : pile.GetRange(startIndex, pile.Count - startIndex);
    }

    public List<SolitaireCardData> GetCardListByCountFromTop(SolitairePos pos, int countFromTop) =>
        GetCardListByRange(pos, this[pos].Count - countFromTop);

    public SolitaireCardData? GetCardData(int cardId) => GetCardLocation(cardId) is { } location ? GetCardData(location) : null;
}
