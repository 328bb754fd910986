using Coralby.Game.Solitaire;

namespace Coralby.Game.Home;

/// <summary>The cards of a deck in the order in which the collection shows them.</summary>
public static class KnapsackUIConst
{
    const int AceAndCourtCardCount = 16;

    static readonly PokerSuit[] suits = [PokerSuit.Heart, PokerSuit.Spade, PokerSuit.Diamond, PokerSuit.Club];

    /// <summary>The aces, then from the kings down to the twos.</summary>
    public static IReadOnlyList<PokerCardId> CARDDECKDETAIL_SHOW_LIST { get; } =
    [
        .. Enumerable.Range(0, PokerConst.POKER_COUNT_SAME_SUIT).SelectMany(static displayIndex =>
            suits.Select(suit => GetCardId(suit, displayIndex))),
    ];

    /// <summary>The aces and court cards, which are drawn first.</summary>
    public static IReadOnlyList<PokerCardId> DRAWCARD_PRIORITY_CARD_LIST { get; } = [.. CARDDECKDETAIL_SHOW_LIST.Take(AceAndCourtCardCount)];

    /// <summary>The other cards, which are drawn after the aces and court cards.</summary>
    public static IReadOnlyList<PokerCardId> DRAWCARD_NONPRIORITY_CARD_LIST { get; } = [.. CARDDECKDETAIL_SHOW_LIST.Skip(AceAndCourtCardCount)];

    static PokerCardId GetCardId(PokerSuit suit, int displayIndex)
    {
        const int ranks = PokerConst.POKER_COUNT_SAME_SUIT;
        var rank = (ranks - displayIndex) % ranks;
        return (PokerCardId)((int)suit * ranks + rank + 1);
    }
}
