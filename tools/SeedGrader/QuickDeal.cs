using Coralby.Game.Solitaire;

namespace Coralby.SeedGrader;

/// <summary>The result of one play of a deal. The counts leave out the last move, after which the deal could collect itself.</summary>
public readonly record struct Outcome(bool IsWon, int Steps, int Deals);

/// <summary>
/// Plays deals exactly as the rules engine's analysis does, but on a few bytes in place of card objects. That makes it fast enough to
/// grade thousands of seeds by hundreds of plays each. It repeats the rules, so it has to be changed together with them.
/// </summary>
public sealed class QuickDeal(bool isDraw3)
{
    // A card has its rank in the upper bits and its suit in the lowest two. The higher bit of the suit is the colour.
    const int Columns = 7, ColumnSize = 20, DeckSize = 24, Colour = 2;
    const ulong Kings = 0b1111UL << (12 * 4);

    enum Use : byte { None, Uncovers, WholeColumn, FreesForFinal }

    readonly record struct Move(SolitairePos Start, SolitairePos End, int Count);

    readonly byte[] laid = new byte[PokerConst.POKER_COUNT];
    readonly byte[] cards = new byte[Columns * ColumnSize];
    readonly int[] count = new int[Columns];
    readonly int[] hidden = new int[Columns];
    readonly int[] collected = new int[4];
    readonly SolitairePos[] finals = new SolitairePos[4];
    readonly Use[] uses = new Use[Columns];
    readonly Move[] useful = new Move[Columns];
    readonly Move[] moves = new Move[2];
    int found;

    // Stock and waste, in the order in which they are dealt. The first "turned" cards are the waste.
    readonly byte[] deck = new byte[DeckSize];
    int deckCount, turned, hiddenCount, startedFinals, leftRecycles, steps, deals;
    List<SolitaireStep>? record;

    public void Lay(int seed)
    {
        for (var i = 0; i < laid.Length; i++) laid[i] = (byte)(i % 13 << 2 | i / 13);
        ToolConsistentRandom.Seed = seed;
        ToolConsistentRandom.ArrayShuffle(laid);
    }

    /// <summary>Plays the deal with the best moves, or chooses at random between the two best.</summary>
    /// <param name="chance">Null for the best moves; otherwise the seed of the random choices.</param>
    /// <param name="record">The moves that are made are added to this list.</param>
    public Outcome Play(ulong? chance = null, List<SolitaireStep>? record = null)
    {
        this.record = record;
        PutLaidCards();
        var random = chance ?? 0;
        while (!CanCollectItself())
        {
            FindMoves(chance == null ? 1 : 2);
            if (found == 0)
            {
                if (!DealUntilPlayable()) return default;
                continue;
            }
            var picked = 0;
            if (found > 1)
            {
                random = random * 6364136223846793005 + 1442695040888963407;
                picked = (int)(random >> 63);
            }
            Make(moves[picked]);
            steps++;
        }
        // The last step isn't counted. If it dealt cards from the stock, "deals" has left it out already.
        return new(true, steps - 1, deals);
    }

    void PutLaidCards()
    {
        var next = laid.Length;
        for (var column = 0; column < Columns; column++)
        {
            for (var i = 0; i <= column; i++) cards[column * ColumnSize + i] = laid[--next];
            count[column] = column + 1;
            hidden[column] = column;
        }
        for (var i = 0; i < DeckSize; i++) deck[i] = laid[--next];
        Array.Clear(collected);
        deckCount = DeckSize;
        hiddenCount = 21;
        turned = startedFinals = steps = deals = 0;
        leftRecycles = isDraw3 ? SolitaireConst.FLIY_TIMES_FINITE_DRAW3 : SolitaireConst.FLIY_TIMES_FINITE_DRAW1;
    }

    bool CanCollectItself() => hiddenCount == 0 && (!isDraw3 || (turned == deckCount && deckCount <= 1));

    // The columns don't change meanwhile, so if no card of the whole stock fits, the deal is stuck.
    bool DealUntilPlayable()
    {
        var playable = 0UL;
        for (var suit = 0; suit < 4; suit++) playable |= 1UL << (collected[suit] << 2 | suit);
        for (var column = 0; column < Columns; column++) playable |= TakenBy(column);

        for (var wasTurned = false; ;)
        {
            if (turned < deckCount)
            {
                var dealt = Math.Min(isDraw3 ? 3 : 1, deckCount - turned);
                turned += dealt;
                record?.Add(new(SolitairePos.Close, SolitairePos.Open, dealt));
                steps++;
                if (CanCollectItself()) return true;
                deals++;
                if ((playable >> deck[turned - 1] & 1) != 0) return true;
                continue;
            }
            if (wasTurned || deckCount == 0 || leftRecycles == 0) return false;
            record?.Add(new(SolitairePos.Open, SolitairePos.Close, deckCount));
            steps++;
            leftRecycles--;
            turned = 0;
            wasTurned = true;
        }
    }

    ulong TakenBy(int column)
    {
        if (count[column] == 0) return Kings;
        var top = Top(column);
        return top < 4 ? 0 : 0b11UL << ((top & ~3) - 4 + (~top & Colour));
    }

    int Top(int column) => cards[column * ColumnSize + count[column] - 1];

    bool FitsFinal(int card) => collected[card & 3] == card >> 2;

    // Finds the same moves in the same order as the engine's analysis, at most as many as are wanted.
    void FindMoves(int wanted)
    {
        found = 0;
        for (var column = 0; column < Columns; column++)
            if (count[column] > 0 && FitsFinal(Top(column)) && Add(new(SolitairePos.Desk0 + column, SolitairePos.Final0, 1), wanted))
                return;
        var waste = turned > 0 ? deck[turned - 1] : -1;
        if (waste >= 0 && FitsFinal(waste) && Add(new(SolitairePos.Open, SolitairePos.Final0, 1), wanted)) return;

        for (var column = 0; column < Columns; column++) uses[column] = FindUse(column);
        if (AddUseful(Use.Uncovers, wanted) || AddUseful(Use.WholeColumn, wanted)) return;
        if (waste >= 0)
            for (var column = 0; column < Columns; column++)
                if ((TakenBy(column) >> waste & 1) != 0)
                {
                    if (Add(new(SolitairePos.Open, SolitairePos.Desk0 + column, 1), wanted)) return;
                    break;
                }
        AddUseful(Use.FreesForFinal, wanted);
    }

    bool Add(Move move, int wanted)
    {
        moves[found++] = move;
        return found == wanted;
    }

    bool AddUseful(Use use, int wanted)
    {
        for (var column = 0; column < Columns; column++)
            if (uses[column] == use && Add(useful[column], wanted))
                return true;
        return false;
    }

    // Finds the column's first useful move to another column.
    Use FindUse(int start)
    {
        if (count[start] == 0) return Use.None;
        var pile = cards.AsSpan(start * ColumnSize, count[start]);
        var first = hidden[start];
        for (var end = 0; end < Columns; end++)
        {
            if (end == start) continue;
            if (count[end] == 0)
            {
                if (first == 0 || pile[first] >> 2 != 12) continue;
                useful[start] = new(SolitairePos.Desk0 + start, SolitairePos.Desk0 + end, pile.Length - first);
                return Use.Uncovers;
            }
            var onto = Top(end);
            // The ranks of a run go down one by one, so the position of the fitting card follows from its rank.
            var index = first + (pile[first] >> 2) - (onto >> 2) + 1;
            if (index < first || index >= pile.Length || ((pile[index] ^ onto) & Colour) == 0) continue;
            if (index > first && !FitsFinal(pile[index - 1])) continue;
            useful[start] = new(SolitairePos.Desk0 + start, SolitairePos.Desk0 + end, pile.Length - index);
            return index > first ? Use.FreesForFinal : first > 0 ? Use.Uncovers : Use.WholeColumn;
        }
        return Use.None;
    }

    void Make(Move move)
    {
        var card = move.Start == SolitairePos.Open ? TakeFromDeck() : 0;
        if (move.End == SolitairePos.Final0)
        {
            if (move.Start != SolitairePos.Open) card = Top(move.Start - SolitairePos.Desk0);
            if (card < 4) finals[card] = SolitairePos.Final0 + startedFinals++;
            collected[card & 3]++;
            move = move with { End = finals[card & 3] };
        }
        else
        {
            var end = move.End - SolitairePos.Desk0;
            var target = cards.AsSpan(end * ColumnSize + count[end]);
            if (move.Start == SolitairePos.Open) target[0] = (byte)card;
            else cards.AsSpan((move.Start - SolitairePos.Desk0) * ColumnSize + count[move.Start - SolitairePos.Desk0] - move.Count, move.Count).CopyTo(target);
            count[end] += move.Count;
        }
        if (move.Start != SolitairePos.Open) TakeFromColumn(move.Start - SolitairePos.Desk0, move.Count);
        record?.Add(new(move.Start, move.End, move.Count));
    }

    int TakeFromDeck()
    {
        var card = deck[--turned];
        Array.Copy(deck, turned + 1, deck, turned, --deckCount - turned);
        return card;
    }

    void TakeFromColumn(int column, int taken)
    {
        count[column] -= taken;
        if (count[column] == 0 || count[column] > hidden[column]) return;
        hidden[column]--;
        hiddenCount--;
    }
}
