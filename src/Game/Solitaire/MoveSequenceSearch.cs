using System.Numerics;

namespace Coralby.Game.Solitaire;

/// <summary>
/// Breadth-first search for a sequence of moves that turns up a hidden card. If there is none, the deal is lost. The waste may be turned over any
/// number of times. For speed, the rules are implemented a second time here, on bits: a change in <see cref="SolitaireHelper"/> or
/// <see cref="SolitaireController.CalMoveCount"/> must be made here, too.
/// </summary>
sealed class MoveSequenceSearch
{
    const int Columns = 7, Red = 0b0011, FirstKing = 48;

    /// <summary>How many layouts are searched at most to find out whether a deal is lost. Takes some 10 ms. One lost deal in thousands needs more.</summary>
    const int MaxLayouts = 20_000;

    /// <summary>How many layouts are searched at most for a hint, which may take longer.</summary>
    const int MaxLayoutsForHint = 100_000;

    readonly bool isDraw3;
    readonly int[] hiddenPerColumn = new int[Columns];

    /// <summary>Waste and stock together, in the order in which the cards are turned up.</summary>
    readonly int[] deck;

    /// <summary>All cards that aren't hidden, as bits.</summary>
    readonly ulong knownCards;

    readonly bool hasHiddenCards;
    readonly HashSet<ulong> seenLayouts = [];

    /// <summary>The layouts in the order in which they were found, each with the index of the layout from which it was reached.</summary>
    readonly List<(Layout Layout, int Before)> layouts = [];

    /// <summary>Index of the layout whose moves were tried last.</summary>
    int current = -1;
    bool isProgressFound;

    /// <summary>A layout as bits, four per rank. The face-up cards of a column descend in rank, so its lowest bit is the top card.</summary>
    struct Layout
    {
        public Piles Columns;
        public ulong Deck;

        /// <summary>How many cards of the deck lie in the waste.</summary>
        public int WasteCount;
    }

    [System.Runtime.CompilerServices.InlineArray(Columns)]
    struct Piles
    {
        ulong first;
    }

    public MoveSequenceSearch(SolitaireDeskData desk, bool isDraw3)
    {
        this.isDraw3 = isDraw3;
        var (stock, waste) = (desk.GetCloseList(), desk[SolitairePos.Open]);
        deck = [.. waste.Concat(Enumerable.Reverse(stock)).Select(GetCardIndex)];
        var layout = new Layout { Deck = deck.Aggregate(0ul, static (all, card) => all | 1ul << card), WasteCount = waste.Count };
        knownCards = layout.Deck;
        for (var column = 0; column < Columns; column++)
            foreach (var card in desk[SolitairePos.Desk0 + column])
                if (card.visible) layout.Columns[column] |= 1ul << GetCardIndex(card);
                else hiddenPerColumn[column]++;
        for (var column = 0; column < Columns; column++) knownCards |= layout.Columns[column];
        for (var final = SolitairePos.Final0; final <= SolitairePos.Final3; final++)
            foreach (var card in desk[final]) knownCards |= 1ul << GetCardIndex(card);
        hasHiddenCards = hiddenPerColumn.Any(static count => count > 0);
        isProgressFound = !hasHiddenCards && (!isDraw3 || deck.Length <= 1);
        Add(layout);
    }

    /// <summary>Whether any sequence of moves turns up a hidden card; null if that is still undecided after the given number of layouts.</summary>
    public bool? CanProgress(int maxLayouts = MaxLayouts)
    {
        while (!isProgressFound && layouts.Count < maxLayouts && current < layouts.Count - 1)
        {
            current++;
            TryMoves(layouts[current].Layout);
        }
        if (isProgressFound) return true;
        return current < layouts.Count - 1 ? null : false;
    }

    /// <summary>
    /// Returns the moves that lead to a new card, without the draws between them: the bottom card of each run, and where it goes. Final0 stands for
    /// any foundation. Empty if there is no such sequence or the search stayed undecided.
    /// </summary>
    public IEnumerable<(int CardId, SolitairePos End)> Find()
    {
        var moves = new Stack<(int, SolitairePos)>();
        if (CanProgress(MaxLayoutsForHint) != true) return moves;
        var (after, before) = layouts[^1];
        while (before >= 0)
        {
            moves.Push(Compare(layouts[before].Layout, after));
            (after, before) = layouts[before];
        }
        return moves;
    }

    static (int CardId, SolitairePos End) Compare(in Layout before, in Layout after)
    {
        var moved = before.Deck & ~after.Deck;
        var end = SolitairePos.Final0;
        for (var column = 0; column < Columns; column++)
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

    void Add(in Layout layout)
    {
        // Columns without hidden cards are interchangeable, so the hash ignores their order.
        var hash = layout.Deck * 0x9E3779B97F4A7C15 + (isDraw3 ? (ulong)layout.WasteCount : 0);
        for (var column = 0; column < Columns; column++) hash += Mix(layout.Columns[column] + (hiddenPerColumn[column] > 0
            ? (ulong)(column + 1) << 56 : 0));
        if (seenLayouts.Add(hash)) layouts.Add((layout, current));
    }

    static ulong Mix(ulong value)
    {
        value = (value ^ value >> 30) * 0xBF58476D1CE4E5B9;
        value = (value ^ value >> 27) * 0x94D049BB133111EB;
        return value ^ value >> 31;
    }

    void TryMoves(in Layout layout)
    {
        var finals = knownCards & ~layout.Deck;
        for (var column = 0; column < Columns; column++) finals &= ~layout.Columns[column];

        if (CollectUnneededCard(layout, finals)) return;
        foreach (var card in GetFoundationTops(finals))
            if (IsNeeded(card, finals)) PlaceCard(layout, card, default, -1);
        if (isDraw3) TryDraw3(layout, finals);
        else
            for (var rest = layout.Deck; rest != 0 && !isProgressFound; rest &= rest - 1) PlayFromDeck(layout, BitOperations.TrailingZeroCount(rest), 0, finals);
        for (var start = 0; start < Columns && !isProgressFound; start++)
        {
            var cards = layout.Columns[start];
            if (cards == 0) continue;
            var top = BitOperations.TrailingZeroCount(cards);
            if (FitsFoundation(top, finals)) MoveRun(layout, start, 1ul << top, -1);
            for (var end = 0; end < Columns && !isProgressFound; end++)
            {
                if (end == start) continue;
                var onto = layout.Columns[end];
                // Only kings may go to an empty column, and that only helps if it uncovers a hidden card.
                if (onto == 0 && hiddenPerColumn[start] == 0) continue;
                var fitting = cards & (onto == 0 ? 0xFul << FirstKing : GetCardsFittingOn(BitOperations.TrailingZeroCount(onto)));
                if (fitting == 0) continue;
                var run = cards & GetCardsUpTo(BitOperations.TrailingZeroCount(fitting));
                // A part of the face-up cards can only move from one card to another of the same rank and colour, which changes nothing in itself.
                // It only helps if the card beneath can then go to its foundation.
                if (run != cards && !FitsFoundation(BitOperations.TrailingZeroCount(cards & ~run), finals)) continue;
                MoveRun(layout, start, run, end);
            }
        }
    }

    /// <summary>Moves a card that the columns don't need any more to its foundation. If it returns true, no other move has to be tried.</summary>
    bool CollectUnneededCard(in Layout layout, ulong foundationCards)
    {
        for (var column = 0; column < Columns; column++)
        {
            var cards = layout.Columns[column];
            if (cards == 0) continue;
            var top = BitOperations.TrailingZeroCount(cards);
            if (!FitsFoundation(top, foundationCards) || IsNeeded(top, foundationCards)) continue;
            MoveRun(layout, column, 1ul << top, -1);
            return true;
        }
        return false;
    }

    /// <summary>
    /// Whether a card on a column may still be needed there: a card that isn't on its foundation yet could go onto it, either directly or onto a card
    /// that is taken back from a foundation.
    /// </summary>
    static bool IsNeeded(int card, ulong foundationCards) => card >= 8 && ((GetCardsFittingOn(card) | 1ul << (card ^ 1) - 8) & ~foundationCards) != 0;

    static bool FitsFoundation(int card, ulong foundationCards) => card < 4 || (foundationCards >> (card - 4) & 1) != 0;

    /// <summary>The top cards of the foundations that could carry another card on a column: all but aces.</summary>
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
    void MoveRun(Layout layout, int start, ulong run, int end)
    {
        layout.Columns[start] &= ~run;
        if (end >= 0) layout.Columns[end] |= run;
        Add(layout);
        isProgressFound = layout.Columns[start] == 0 && hiddenPerColumn[start] > 0;
    }

    /// <summary>Adds a layout for each column that accepts a single card, which comes from the deck or, with wasteCount = -1, from a foundation.</summary>
    void PlaceCard(in Layout layout, int card, ulong deck, int wasteCount)
    {
        for (var end = 0; end < Columns; end++)
        {
            var onto = layout.Columns[end];
            var fits = onto == 0 ? card >= FirstKing : (GetCardsFittingOn(BitOperations.TrailingZeroCount(onto)) >> card & 1) != 0;
            if (!fits) continue;
            var next = layout;
            next.Columns[end] |= 1ul << card;
            if (wasteCount >= 0) (next.Deck, next.WasteCount) = (deck, wasteCount);
            Add(next);
            // One empty column is as good as another.
            if (onto == 0) break;
        }
    }

    void PlayFromDeck(in Layout layout, int card, int wasteCount, ulong foundationCards)
    {
        var rest = layout.Deck & ~(1ul << card);
        var before = seenLayouts.Count;
        if (FitsFoundation(card, foundationCards)) Add(layout with { Deck = rest, WasteCount = wasteCount });
        PlaceCard(layout, card, rest, wasteCount);
        // With no hidden cards left, every card that leaves the deck counts as progress.
        if (!hasHiddenCards && seenLayouts.Count > before) isProgressFound = true;
    }

    /// <summary>
    /// Tries the cards of the deck that can be reached if three are drawn at a time. In this round, these are the top of the waste and every third card
    /// after it. In the next round, they are every third card and the last one.
    /// </summary>
    void TryDraw3(in Layout layout, ulong foundationCards)
    {
        Span<int> left = stackalloc int[deck.Length];
        var count = 0;
        foreach (var card in deck)
            if ((layout.Deck >> card & 1) != 0) left[count++] = card;
        for (var i = 0; i < count && !isProgressFound; i++)
        {
            var turned = i + 1;
            var comesNow = turned >= layout.WasteCount && (turned - layout.WasteCount) % 3 == 0;
            var comesInNextRound = turned % 3 == 0 || turned == count;
            if (comesNow || comesInNextRound) PlayFromDeck(layout, left[i], i, foundationCards);
        }
    }
}
