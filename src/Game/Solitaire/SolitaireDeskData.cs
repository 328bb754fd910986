using Coralby.Game.Framework;

namespace Coralby.Game.Solitaire;

/// <summary>The card table: thirteen piles, each from its bottom card to its top card.</summary>
public sealed partial class SolitaireDeskData
{
    public List<List<SolitaireCardData>> deskData = [];

    public SolitaireDeskData() => Clear();

    public void Clear()
    {
        deskData.Clear();
        for (var pile = 0; pile < (int)SolitairePos.Count; pile++) deskData.Add([]);
    }

    public List<List<SolitaireCardData>> GetDeskData() => deskData;

    public List<SolitaireCardData> GetCloseList() => this[SolitairePos.Close];

    /// <summary>The pile itself, not a copy.</summary>
    public List<SolitaireCardData> this[SolitairePos pos] => deskData[(int)pos];

    /// <summary>The pile itself for <see cref="SolitaireVisible.All"/>, otherwise a new list of its face-up or face-down cards.</summary>
    public List<SolitaireCardData> GetCardList(SolitairePos pos, SolitaireVisible visibleType) => visibleType switch
    {
        SolitaireVisible.All => this[pos],
        SolitaireVisible.Visible => this[pos].FindAll(card => card.visible),
        SolitaireVisible.Invisible => this[pos].FindAll(card => !card.visible),
        _ => [],
    };

    public SolitaireCardLocation? GetCardLocation(int cardId)
    {
        for (var pile = 0; pile < deskData.Count; pile++)
            for (var index = 0; index < deskData[pile].Count; index++)
                if (deskData[pile][index].GetId() == cardId)
                    return new((SolitairePos)pile, index);
        return null;
    }

    public SolitaireCardData GetCardData(SolitaireCardLocation cardLocation) => this[cardLocation.position][cardLocation.index];

    /// <summary>The id of the card at a location; 0 if the pile isn't that high.</summary>
    public int GetCardIdByLocation(SolitaireCardLocation location)
    {
        if (location.index < this[location.position].Count) return GetCardData(location).GetId();
        Debugger.LogDError($"The pile {location.position} has no card {location.index}.");
        return 0;
    }

    /// <summary>Returns the number of cards on the foundations.</summary>
    public int GetCollectCount()
    {
        var count = 0;
        for (var pos = SolitairePos.Final0; pos <= SolitairePos.Final3; pos++) count += this[pos].Count;
        return count;
    }

    /// <summary>Returns the first suit that isn't on a foundation yet, or <see cref="PokerSuit.Count"/> if all suits are.</summary>
    public PokerSuit GetUnstartedSuit()
    {
        var foundations = deskData[(int)SolitairePos.Final0..(int)SolitairePos.Desk0];
        var suit = PokerSuit.Heart;
        while (suit < PokerSuit.Count && foundations.Exists(pile => pile.Count > 0 && pile[0].suit == suit)) suit++;
        return suit;
    }

    public SolitaireDeskData DeepClone()
    {
        var copy = new SolitaireDeskData();
        for (var pile = 0; pile < deskData.Count; pile++)
            foreach (var card in deskData[pile])
                copy.deskData[pile].Add(card.Clone());
        return copy;
    }

    /// <summary>Puts a shuffled deck into the stock.</summary>
    public void FillAndShuffle(int seed)
    {
        ToolConsistentRandom.Seed = seed;
        var stock = GetCloseList();
        for (var suit = PokerSuit.Heart; suit < PokerSuit.Count; suit++)
            for (var num = PokerConst.POKER_NUM_BEGIN; num <= PokerConst.POKER_NUM_END; num++)
                stock.Add(new(suit, num));
        ToolConsistentRandom.ArrayShuffle(stock);
    }

    /// <summary>Puts a fixed layout into the stock, ready to be dealt.</summary>
    /// <param name="cardArray">The cards of the columns from left to right, then those of the stock; each pile from its bottom card.</param>
    public void FillWithCardArray(IReadOnlyList<string> cardArray)
    {
        var stock = GetCloseList();
        for (var i = DealtCardCount; i < cardArray.Count; i++) stock.Add(SolitaireHelper.ParseCard(cardArray[i]));
        for (var i = DealtCardCount - 1; i >= 0; i--) stock.Add(SolitaireHelper.ParseCard(cardArray[i]));
    }

    /// <summary>Deals the seven columns from the stock.</summary>
    public void PutInitCardsToDes()
    {
        var stock = GetCloseList();
        for (var pos = SolitairePos.Desk0; pos <= SolitairePos.Desk6; pos++)
        {
            for (var left = pos - SolitairePos.Desk0; left >= 0; left--)
            {
                this[pos].Add(stock[^1]);
                stock.RemoveAt(stock.Count - 1);
            }
            this[pos][^1].visible = true;
        }
    }

    const int DealtCardCount = 28;
}
