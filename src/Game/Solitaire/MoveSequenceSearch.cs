using System.Numerics;

namespace Coralby.Game.Solitaire;

/// <summary>
/// Breadth-first search for a sequence of moves that turns up a hidden card. If there is none, the deal is lost. The waste may be turned over any
/// number of times. For speed, the rules are implemented a second time here, on bits: a change in <see cref="SolitaireHelper"/> or
/// <see cref="SolitaireController.CalMoveCount"/> must be made here, too.
/// </summary>
sealed class MoveSequenceSearch
{
    const int ColumnCount = 7, Red = 0b0011, FirstKingIndex = 48;

    /// <summary>Maximum number of layouts searched to tell whether a deal is lost. Takes some 10 ms, and misses one lost deal in thousands.</summary>
    const int MaxSearchedLayouts = 20_000;

    /// <summary>Maximum number of layouts searched for a hint, which may take longer.</summary>
    const int MaxSearchedLayoutsForHint = 100_000;

    readonly bool isDraw3;
    readonly int[] hiddenCardsPerColumn = new int[ColumnCount];

    /// <summary>Waste and stock together, in the order in which the cards are turned up.</summary>
    readonly int[] deck;

    /// <summary>Bitmask of all cards that aren't hidden.</summary>
    readonly ulong knownCards;

    readonly bool hasHiddenCards;
    readonly HashSet<ulong> seenLayouts = [];

    /// <summary>The layouts in the order in which they were found, each with the index of the layout from which it was reached.</summary>
    readonly List<(CardLayout Layout, int Before)> foundLayouts = [];

    /// <summary>Index of the layout whose moves were tried last.</summary>
    int current = -1;
    bool isSequenceFound;

    /// <summary>A layout as bits, four per rank. The face-up cards of a column descend in rank, so its lowest bit is the top card.</summary>
    struct CardLayout
    {
        public ColumnBitmasks Columns;
        public ulong DeckBitmask;

        /// <summary>Number of cards of the deck that lie in the waste.</summary>
        public int WasteCount;
    }

    [System.Runtime.CompilerServices.InlineArray(ColumnCount)]
    struct ColumnBitmasks
    {
        ulong first;
    }

    public MoveSequenceSearch(SolitaireDeskData desk, bool isDraw3)
    {
        this.isDraw3 = isDraw3;
        var (stock, waste) = (desk.GetCloseList(), desk[SolitairePos.Open]);
        deck = [.. waste.Concat(Enumerable.Reverse(stock)).Select(GetCardIndex)];
        var layout = new CardLayout { DeckBitmask = deck.Aggregate(0ul, static (cardBits, card) => cardBits | 1ul << card),
            WasteCount = waste.Count };
        knownCards = layout.DeckBitmask;
        for (var column = 0; column < ColumnCount; column++)
            foreach (var card in desk[SolitairePos.Desk0 + column])
                if (card.visible) layout.Columns[column] |= 1ul << GetCardIndex(card);
                else hiddenCardsPerColumn[column]++;
        for (var column = 0; column < ColumnCount; column++) knownCards |= layout.Columns[column];
        for (var final = SolitairePos.Final0; final <= SolitairePos.Final3; final++)
            foreach (var card in desk[final]) knownCards |= 1ul << GetCardIndex(card);
        hasHiddenCards = hiddenCardsPerColumn.Any(static count => count > 0);
        isSequenceFound = !hasHiddenCards && (!isDraw3 || deck.Length <= 1);
        Add(layout);
    }

    /// <summary>Whether any sequence of moves turns up a hidden card; null if that is still undecided after the given number of layouts.</summary>
    public bool? CanProgress(int maxSearchedLayouts = MaxSearchedLayouts)
    {
        while (!isSequenceFound && foundLayouts.Count < maxSearchedLayouts && current < foundLayouts.Count - 1)
        {
            current++;
            TryMoves(foundLayouts[current].Layout);
        }
        if (isSequenceFound) return true;
        return current < foundLayouts.Count - 1 ? null : false;
    }

    /// <summary>
    /// Returns the moves that lead to a new card, without draws. Each has the bottom card of the moved run and its destination; Final0 stands for any
    /// foundation. Empty if there is no such sequence or the search stayed undecided.
    /// </summary>
    public IEnumerable<(int CardId, SolitairePos End)> Find()
    {
        var moves = new Stack<(int, SolitairePos)>();
        if (CanProgress(MaxSearchedLayoutsForHint) != true) return moves;
        var (after, before) = foundLayouts[^1];
        while (before >= 0)
        {
            moves.Push(Compare(foundLayouts[before].Layout, after));
            (after, before) = foundLayouts[before];
        }
        return moves;
    }

    static (int CardId, SolitairePos End) Compare(in CardLayout before, in CardLayout after)
    {
        var moved = before.DeckBitmask & ~after.DeckBitmask;
        var end = SolitairePos.Final0;
        for (var column = 0; column < ColumnCount; column++)
        {
            moved |= before.Columns[column] & ~after.Columns[column];
            var came = after.Columns[column] & ~before.Columns[column];
            if (came == 0) continue;
            moved |= came;
            end = SolitairePos.Desk0 + column;
        }
        var card = 63 - BitOperations.LeadingZeroCount(moved);
        return (SolitaireHelper.GetCardId((PokerSuit)(card & 3), card >> 2), end);
    }

    // Four bits per rank. Hearts and diamonds are the first two suits, as the mask Red expects.
    static int GetCardIndex(SolitaireCardData card) => card.num * 4 + (int)card.suit;

    static ulong GetCardsUpTo(int card) => (2ul << card) - 1;

    /// <summary>The cards that may be put onto a card: the next lower rank in the other colour.</summary>
    static ulong GetCardsFittingOn(int card)
    {
        if (card < 4) return 0;
        var isRed = (1 << (card & 3) & Red) != 0;
        var suits = isRed ? ~(ulong)Red & 0xF : Red;
        return suits << (card - 4 & ~3);
    }

    void Add(in CardLayout layout)
    {
        // Columns without hidden cards are interchangeable, so the hash ignores their order.
        var hash = layout.DeckBitmask * 0x9E3779B97F4A7C15 + (isDraw3 ? (ulong)layout.WasteCount : 0);
        for (var column = 0; column < ColumnCount; column++) hash += MixBits(layout.Columns[column] + (hiddenCardsPerColumn[column] > 0
            ? (ulong)(column + 1) << 56 : 0));
        if (seenLayouts.Add(hash)) foundLayouts.Add((layout, current));
    }

    static ulong MixBits(ulong value)
    {
        value = (value ^ value >> 30) * 0xBF58476D1CE4E5B9;
        value = (value ^ value >> 27) * 0x94D049BB133111EB;
        return value ^ value >> 31;
    }

    void TryMoves(in CardLayout layout)
    {
        var finals = knownCards & ~layout.DeckBitmask;
        for (var column = 0; column < ColumnCount; column++) finals &= ~layout.Columns[column];

        if (TrySafeFoundationMove(layout, finals)) return;
        foreach (var card in GetFoundationTops(finals))
            if (IsNeededOnColumn(card, finals)) PlaceCard(layout, card, default, -1);
        if (isDraw3) TryDraw3(layout, finals);
        else
            for (var rest = layout.DeckBitmask; rest != 0 && !isSequenceFound; rest &= rest - 1) PlayFromDeck(layout,
                BitOperations.TrailingZeroCount(rest), 0, finals);
        for (var start = 0; start < ColumnCount && !isSequenceFound; start++)
        {
            var cards = layout.Columns[start];
            if (cards == 0) continue;
            var top = BitOperations.TrailingZeroCount(cards);
            if (FitsFoundation(top, finals)) MoveCardRun(layout, start, 1ul << top, -1);
            for (var end = 0; end < ColumnCount && !isSequenceFound; end++)
            {
                if (end == start) continue;
                var onto = layout.Columns[end];
                // Only kings may go to an empty column, and that only helps if it uncovers a hidden card.
                if (onto == 0 && hiddenCardsPerColumn[start] == 0) continue;
                var fitting = cards & (onto == 0 ? 0xFul << FirstKingIndex : GetCardsFittingOn(BitOperations.TrailingZeroCount(onto)));
                if (fitting == 0) continue;
                var runMask = cards & GetCardsUpTo(BitOperations.TrailingZeroCount(fitting));
                // A part of the face-up cards can only move to a card of the same rank and colour as the one beneath it.
                // That only helps if the card beneath can then go to its foundation.
                if (runMask != cards && !FitsFoundation(BitOperations.TrailingZeroCount(cards & ~runMask), finals)) continue;
                MoveCardRun(layout, start, runMask, end);
            }
        }
    }

    /// <summary>Moves a card to its foundation if no column needs it any more. If it returns true, no other move has to be tried.</summary>
    bool TrySafeFoundationMove(in CardLayout layout, ulong foundationCards)
    {
        for (var column = 0; column < ColumnCount; column++)
        {
            var cards = layout.Columns[column];
            if (cards == 0) continue;
            var top = BitOperations.TrailingZeroCount(cards);
            if (!FitsFoundation(top, foundationCards) || IsNeededOnColumn(top, foundationCards)) continue;
            MoveCardRun(layout, column, 1ul << top, -1);
            return true;
        }
        return false;
    }

    /// <summary>
    /// Whether a card may still be needed on a column, to hold a lower card that isn't on its foundation yet. There may be another card between
    /// the two.
    /// </summary>
    static bool IsNeededOnColumn(int card, ulong foundationCards) => card >= 8
        && ((GetCardsFittingOn(card) | 1ul << (card ^ 1) - 8) & ~foundationCards) != 0;

    static bool FitsFoundation(int card, ulong foundationCards) => card < 4 || (foundationCards >> (card - 4) & 1) != 0;

    /// <summary>Returns the top cards of the foundations, except for aces: no card can be put onto an ace in a column.</summary>
    static IEnumerable<int> GetFoundationTops(ulong foundationCards)
    {
        const ulong firstSuit = 0x1111111111111;
        for (var suit = 0; suit < 4; suit++)
        {
            var top = 63 - BitOperations.LeadingZeroCount(foundationCards & firstSuit << suit);
            if (top > 3) yield return top;
        }
    }

    /// <summary>Moves a run from a column to another or, with -1, to a foundation.</summary>
    void MoveCardRun(CardLayout layout, int start, ulong runMask, int end)
    {
        layout.Columns[start] &= ~runMask;
        if (end >= 0) layout.Columns[end] |= runMask;
        Add(layout);
        isSequenceFound = layout.Columns[start] == 0 && hiddenCardsPerColumn[start] > 0;
    }

    /// <summary>Adds a layout for each column that accepts the card. The card comes from the deck or, if wasteCount is -1, from a foundation.</summary>
    void PlaceCard(in CardLayout layout, int card, ulong deck, int wasteCount)
    {
        for (var end = 0; end < ColumnCount; end++)
        {
            var onto = layout.Columns[end];
            var fits = onto == 0 ? card >= FirstKingIndex : (GetCardsFittingOn(BitOperations.TrailingZeroCount(onto)) >> card & 1) != 0;
            if (!fits) continue;
            var next = layout;
            next.Columns[end] |= 1ul << card;
            if (wasteCount >= 0) (next.DeckBitmask, next.WasteCount) = (deck, wasteCount);
            Add(next);
            // One empty column is as good as another.
            if (onto == 0) break;
        }
    }

    void PlayFromDeck(in CardLayout layout, int card, int wasteCount, ulong foundationCards)
    {
        var rest = layout.DeckBitmask & ~(1ul << card);
        var before = seenLayouts.Count;
        if (FitsFoundation(card, foundationCards)) Add(layout with { DeckBitmask = rest, WasteCount = wasteCount });
        PlaceCard(layout, card, rest, wasteCount);
        // With no hidden cards left, every card that leaves the deck counts as progress.
        if (!hasHiddenCards && seenLayouts.Count > before) isSequenceFound = true;
    }

    /// <summary>
    /// Tries the cards of the deck that can be reached if three are drawn at a time. Before the waste is turned over, these are its top card and every
    /// third card after it; afterwards, every third card of the deck and the last one.
    /// </summary>
    void TryDraw3(in CardLayout layout, ulong foundationCards)
    {
        Span<int> left = stackalloc int[deck.Length];
        var count = 0;
        foreach (var card in deck)
            if ((layout.DeckBitmask >> card & 1) != 0) left[count++] = card;
        for (var i = 0; i < count && !isSequenceFound; i++)
        {
            var turned = i + 1;
            var comesNow = turned >= layout.WasteCount && (turned - layout.WasteCount) % 3 == 0;
            var comesInNextRound = turned % 3 == 0 || turned == count;
            if (comesNow || comesInNextRound) PlayFromDeck(layout, left[i], i, foundationCards);
        }
    }
}
