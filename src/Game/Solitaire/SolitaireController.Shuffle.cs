namespace Coralby.Game.Solitaire;

// The shuffle item: hidden cards change places until the deal can be won.
partial class SolitaireController
{
    const int MaxSimulatedRecycles = 5;

    /// <summary>Swaps hidden cards until the deal is won in a simulation, or the attempts run out. Always returns true.</summary>
    public bool ReShuffleLogic()
    {
        Data.gameOverTimes = 0;
        var columns = GetUnvisibleDeskPosList();
        // If no card can change places, earlier moves can still be undone.
        if (!columns.Exists(pos => Piles.GetCloseList().Count > 0 || CountVisibleCards(pos, true) == 1)) return true;
        var counts = GetUnvisibleDeskCardCountList();
        for (var left = GetMaxShuffleTimes(); left > 0; left--)
        {
            CloseToDeskExchange(columns, counts);
            DeskToDeskExchange(columns);
            if (CanBeWon()) break;
        }
        Data.ClearUndo();
        return true;
    }

    public int GetMaxShuffleTimes() =>
        initParam.isInfiniteFlip ? SolitaireConst.MAX_SHUFFLE_TIMES_INFINITE_FLIP : SolitaireConst.MAX_SHUFFLE_TIMES_LIMITED_FLIP;

    /// <summary>The columns with face-down cards.</summary>
    public List<SolitairePos> GetUnvisibleDeskPosList() =>
        SolitaireHelper.allPosList.FindAll(pos => SolitaireHelper.IsInDesk(pos) && CountVisibleCards(pos, false) > 0);

    /// <summary>Returns the number of face-down cards in each column of <see cref="GetUnvisibleDeskPosList"/>.</summary>
    public List<int> GetUnvisibleDeskCardCountList() => GetUnvisibleDeskPosList().ConvertAll(pos => CountVisibleCards(pos, false));

    public int CountVisibleCards(SolitairePos pos, bool isVisible)
    {
        var count = 0;
        foreach (var card in Piles[pos])
            if (card.visible == isVisible)
                count++;
        return count;
    }

    /// <summary>Swaps each card of the stock with a random face-down card of the columns.</summary>
    public void CloseToDeskExchange(List<SolitairePos> unvisibleDeskPosList, List<int> unvisibleDeskCountList)
    {
        if (unvisibleDeskPosList.Count == 0) return;
        var stock = Piles.GetCloseList();
        for (var i = 0; i < stock.Count; i++)
        {
            var picked = random.Next(0, unvisibleDeskPosList.Count);
            var column = Piles[unvisibleDeskPosList[picked]];
            var index = random.Next(0, unvisibleDeskCountList[picked]);
            (stock[i], column[index]) = (column[index], stock[i]);
        }
    }

    /// <summary>In each column with only one face-up card, swaps that card with a random one beneath it.</summary>
    public void DeskToDeskExchange(List<SolitairePos> unvisibleDeskPosList)
    {
        foreach (var pos in unvisibleDeskPosList)
        {
            if (CountVisibleCards(pos, true) != 1) continue;
            var column = Piles[pos];
            var index = random.Next(0, column.Count - 1);
            (column[index], column[^1]) = (column[^1], column[index]);
            column[index].visible = false;
            column[^1].visible = true;
        }
    }

    bool CanBeWon()
    {
        var copy = new SolitaireGameData { deskData = Piles.DeepClone(), leftFlipTimes = Data.leftFlipTimes, moveHistory = Data.moveHistory };
        return new SolitaireController(random) { initParam = initParam, gameData = copy }.CheckDeskDataSolvable(MaxSimulatedRecycles);
    }
}
