using Coralby.Game.Solitaire;

namespace Coralby.SeedGrader;

/// <summary>The result of one play of a deal. The counts leave out the last move, after which the game could collect all cards.</summary>
public readonly record struct DealOutcome(bool IsWon, int StepCount, int StockDrawCount);

/// <summary>
/// Plays deals exactly as SolitaireController's analysis does, but on a few bytes in place of card objects. That makes it fast enough to
/// grade thousands of seeds by hundreds of plays each. It repeats the rules, so it has to be changed together with them.
/// </summary>
public sealed class DealSimulator(bool isDraw3)
{
    // A card has its rank in the upper bits and its suit in the lowest two. The higher bit of the suit is the colour.
    const int ColumnCount = 7, MaxColumnSize = 20, InitialStockSize = 24, ColourMask = 2;
    const ulong KingsMask = 0b1111UL << (12 * 4);

    enum MoveBenefit : byte { None, UncoversCard, EmptiesColumn, FreesCardForFoundation }

    readonly record struct Move(SolitairePos Start, SolitairePos End, int Count);

    readonly byte[] shuffledCards = new byte[PokerConst.POKER_COUNT];
    readonly byte[] cards = new byte[ColumnCount * MaxColumnSize];
    readonly int[] count = new int[ColumnCount];
    readonly int[] hiddenPerColumn = new int[ColumnCount];
    readonly int[] collectedPerSuit = new int[4];
    readonly SolitairePos[] foundations = new SolitairePos[4];
    readonly MoveBenefit[] columnBenefits = new MoveBenefit[ColumnCount];
    readonly Move[] usefulMoves = new Move[ColumnCount];
    readonly Move[] moves = new Move[2];
    int moveCount;

    // Stock and waste, in the order in which they are dealt. The first "wasteCount" cards are the waste.
    readonly byte[] deck = new byte[InitialStockSize];
    int cardsInDeck, wasteCount, hiddenCardCount, startedFoundationCount, recyclesLeft, stepCount, dealStepCount;
    List<SolitaireStep>? madeMoves;

    public void Shuffle(int seed)
    {
        for (var i = 0; i < shuffledCards.Length; i++) shuffledCards[i] = (byte)(i % 13 << 2 | i / 13);
        ToolConsistentRandom.Seed = seed;
        ToolConsistentRandom.ArrayShuffle(shuffledCards);
    }

    /// <summary>Plays the deal with the best moves, or chooses at random between the two best.</summary>
    /// <param name="randomSeed">Null for the best moves; otherwise the seed of the random choices.</param>
    /// <param name="madeMoves">The moves that are made are added to this list.</param>
    public DealOutcome Play(ulong? randomSeed = null, List<SolitaireStep>? madeMoves = null)
    {
        this.madeMoves = madeMoves;
        DealShuffledCards();
        var random = randomSeed ?? 0;
        while (!CanAutoCollect())
        {
            FindMoves(randomSeed == null ? 1 : 2);
            if (moveCount == 0)
            {
                if (!DealUntilPlayable()) return default;
                continue;
            }
            var picked = 0;
            if (moveCount > 1)
            {
                random = random * 6364136223846793005 + 1442695040888963407;
                picked = (int)(random >> 63);
            }
            MakeMove(moves[picked]);
            stepCount++;
        }
        // The last step isn't counted. If it dealt cards from the stock, "dealStepCount" has left it out already.
        return new(true, stepCount - 1, dealStepCount);
    }

    void DealShuffledCards()
    {
        var next = shuffledCards.Length;
        for (var column = 0; column < ColumnCount; column++)
        {
            for (var i = 0; i <= column; i++) cards[column * MaxColumnSize + i] = shuffledCards[--next];
            count[column] = column + 1;
            hiddenPerColumn[column] = column;
        }
        for (var i = 0; i < InitialStockSize; i++) deck[i] = shuffledCards[--next];
        Array.Clear(collectedPerSuit);
        cardsInDeck = InitialStockSize;
        hiddenCardCount = 21;
        wasteCount = startedFoundationCount = stepCount = dealStepCount = 0;
        recyclesLeft = isDraw3 ? SolitaireConst.FLIY_TIMES_FINITE_DRAW3 : SolitaireConst.FLIY_TIMES_FINITE_DRAW1;
    }

    bool CanAutoCollect() => hiddenCardCount == 0 && (!isDraw3 || (wasteCount == cardsInDeck && cardsInDeck <= 1));

    // Deals from the stock until a card can be played. The columns don't change meanwhile, so if no card of the whole stock fits, the deal is stuck.
    bool DealUntilPlayable()
    {
        var playable = 0UL;
        for (var suit = 0; suit < 4; suit++) playable |= 1UL << (collectedPerSuit[suit] << 2 | suit);
        for (var column = 0; column < ColumnCount; column++) playable |= FindFittingCards(column);

        for (var wasTurned = false; ;)
        {
            if (wasteCount < cardsInDeck)
            {
                var dealt = Math.Min(isDraw3 ? 3 : 1, cardsInDeck - wasteCount);
                wasteCount += dealt;
                madeMoves?.Add(new(SolitairePos.Close, SolitairePos.Open, dealt));
                stepCount++;
                if (CanAutoCollect()) return true;
                dealStepCount++;
                if ((playable >> deck[wasteCount - 1] & 1) != 0) return true;
                continue;
            }
            if (wasTurned || cardsInDeck == 0 || recyclesLeft == 0) return false;
            madeMoves?.Add(new(SolitairePos.Open, SolitairePos.Close, cardsInDeck));
            stepCount++;
            recyclesLeft--;
            wasteCount = 0;
            wasTurned = true;
        }
    }

    ulong FindFittingCards(int column)
    {
        if (count[column] == 0) return KingsMask;
        var top = Top(column);
        return top < 4 ? 0 : 0b11UL << ((top & ~3) - 4 + (~top & ColourMask));
    }

    int Top(int column) => cards[column * MaxColumnSize + count[column] - 1];

    bool FitsFoundation(int card) => collectedPerSuit[card & 3] == card >> 2;

    // Finds the same moves in the same order as SolitaireController's analysis, up to the limit.
    void FindMoves(int moveLimit)
    {
        moveCount = 0;
        for (var column = 0; column < ColumnCount; column++)
            if (count[column] > 0 && FitsFoundation(Top(column)) && Add(new(SolitairePos.Desk0 + column, SolitairePos.Final0, 1), moveLimit))
                return;
        var waste = wasteCount > 0 ? deck[wasteCount - 1] : -1;
        if (waste >= 0 && FitsFoundation(waste) && Add(new(SolitairePos.Open, SolitairePos.Final0, 1), moveLimit)) return;

        for (var column = 0; column < ColumnCount; column++) columnBenefits[column] = FindUsefulMove(column);
        if (AddUsefulMove(MoveBenefit.UncoversCard, moveLimit) || AddUsefulMove(MoveBenefit.EmptiesColumn, moveLimit)) return;
        if (waste >= 0)
            for (var column = 0; column < ColumnCount; column++)
                if ((FindFittingCards(column) >> waste & 1) != 0)
                {
                    if (Add(new(SolitairePos.Open, SolitairePos.Desk0 + column, 1), moveLimit)) return;
                    break;
                }
        AddUsefulMove(MoveBenefit.FreesCardForFoundation, moveLimit);
    }

    bool Add(Move move, int moveLimit)
    {
        moves[moveCount++] = move;
        return moveCount == moveLimit;
    }

    bool AddUsefulMove(MoveBenefit benefit, int moveLimit)
    {
        for (var column = 0; column < ColumnCount; column++)
            if (columnBenefits[column] == benefit && Add(usefulMoves[column], moveLimit))
                return true;
        return false;
    }

    // Finds the column's first useful move to another column.
    MoveBenefit FindUsefulMove(int start)
    {
        if (count[start] == 0) return MoveBenefit.None;
        var pile = cards.AsSpan(start * MaxColumnSize, count[start]);
        var first = hiddenPerColumn[start];
        for (var end = 0; end < ColumnCount; end++)
        {
            if (end == start) continue;
            if (count[end] == 0)
            {
                if (first == 0 || pile[first] >> 2 != 12) continue;
                usefulMoves[start] = new(SolitairePos.Desk0 + start, SolitairePos.Desk0 + end, pile.Length - first);
                return MoveBenefit.UncoversCard;
            }
            var onto = Top(end);
            // The ranks of a run go down one by one, so the position of the fitting card follows from its rank.
            var index = first + (pile[first] >> 2) - (onto >> 2) + 1;
            if (index < first || index >= pile.Length || ((pile[index] ^ onto) & ColourMask) == 0) continue;
            if (index > first && !FitsFoundation(pile[index - 1])) continue;
            usefulMoves[start] = new(SolitairePos.Desk0 + start, SolitairePos.Desk0 + end, pile.Length - index);
            return index > first ? MoveBenefit.FreesCardForFoundation : first > 0 ? MoveBenefit.UncoversCard : MoveBenefit.EmptiesColumn;
        }
        return MoveBenefit.None;
    }

    void MakeMove(Move move)
    {
        var card = move.Start == SolitairePos.Open ? TakeFromDeck() : 0;
        if (move.End == SolitairePos.Final0)
        {
            if (move.Start != SolitairePos.Open) card = Top(move.Start - SolitairePos.Desk0);
            if (card < 4) foundations[card] = SolitairePos.Final0 + startedFoundationCount++;
            collectedPerSuit[card & 3]++;
            move = move with { End = foundations[card & 3] };
        }
        else
        {
            var end = move.End - SolitairePos.Desk0;
            var target = cards.AsSpan(end * MaxColumnSize + count[end]);
            if (move.Start == SolitairePos.Open) target[0] = (byte)card;
            else cards.AsSpan((move.Start - SolitairePos.Desk0) * MaxColumnSize + count[move.Start - SolitairePos.Desk0] - move.Count,
                move.Count).CopyTo(target);
            count[end] += move.Count;
        }
        if (move.Start != SolitairePos.Open) TakeFromColumn(move.Start - SolitairePos.Desk0, move.Count);
        madeMoves?.Add(new(move.Start, move.End, move.Count));
    }

    int TakeFromDeck()
    {
        var card = deck[--wasteCount];
        Array.Copy(deck, wasteCount + 1, deck, wasteCount, --cardsInDeck - wasteCount);
        return card;
    }

    void TakeFromColumn(int column, int cardCount)
    {
        count[column] -= cardCount;
        if (count[column] == 0 || count[column] > hiddenPerColumn[column]) return;
        hiddenPerColumn[column]--;
        hiddenCardCount--;
    }
}
