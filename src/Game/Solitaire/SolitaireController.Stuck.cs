namespace Coralby.Game.Solitaire;

// Checks whether the remaining cards can be collected automatically, and whether the deal can be won or continued.
partial class SolitaireController
{
    const int MovesBeforeDebugLoss = 5;

    /// <summary>Whether the deal is as good as won, so that the remaining cards may be collected automatically.</summary>
    public bool CanAutoComplete()
    {
        if (initParam.debugRapidPass) return true;
        for (var pos = SolitairePos.Desk0; pos <= SolitairePos.Desk6; pos++)
            // Face-down cards lie at the bottom, so checking the bottom card is enough.
            if (Piles[pos] is { Count: > 0 } pile && !pile[0].visible)
                return false;
        return !initParam.isDraw3 || (Piles.GetCloseList().Count == 0 && Piles[SolitairePos.Open].Count <= 1);
    }

    /// <summary>Plays the deal by always taking the first hint, with a limited number of turns of the waste. Returns whether it is won.</summary>
    public bool CheckDeskDataSolvable(int leftFlip)
    {
        while (!IsLevelFinished() && GetHintStep(SolitaireHintType.AnalyzeForRunTime) is var step && step.IsValid())
        {
            if (step.IsOpenToCloseStep())
            {
                if (leftFlip <= 0) break;
                leftFlip--;
            }
            ExecuteStepExceptScore(step);
        }
        return IsLevelFinished();
    }

    /// <summary>Whether neither columns nor stock offer a useful move.</summary>
    public bool IsGameOver()
    {
        if (IsLevelFinished()) return false;
        var hint = GetHintStep(SolitaireHintType.AnalyzeForRunTime);
        if (!hint.IsValid()) return true;
        if (!hint.IsCloseToOpenStep()) return false;
        var stock = Piles.GetCloseList();
        for (var i = 0; i < stock.Count; i++)
            if (IsReachableInStock(i, stock.Count) && FitsColumnOrStartedFoundation(stock[i]))
                return false;
        return true;
    }

    /// <summary>Whether there is no hint but to turn the waste over, and that brings up no card that fits.</summary>
    public bool IsGameOverForGameStuck()
    {
        if (IsLevelFinished()) return false;
        if (initParam.debugRapidStuck && Data.move > MovesBeforeDebugLoss) return true;
        var hint = GetHintStep(SolitaireHintType.CheckGameStuck);
        if (!hint.IsValid()) return true;
        if (!hint.IsOpenToCloseStep()) return false;
        var waste = Piles[SolitairePos.Open];
        for (var i = 0; i < waste.Count; i++)
            if (IsReachableInWaste(i, waste.Count) && FitsAnywhere(waste[i]))
                return false;
        return true;
    }

    // The next round through the stock brings up every card of the waste, or in draw three every third one and the last.
    bool IsReachableInWaste(int index, int count) => !initParam.isDraw3 || index % 3 == 2 || index == count - 1;

    bool IsReachableInStock(int index, int count) => IsReachableInWaste(count - 1 - index, count);

    bool FitsColumnOrStartedFoundation(SolitaireCardData card)
    {
        for (var pos = SolitairePos.Final0; pos <= SolitairePos.Final3; pos++)
            if (Top(pos) is { } top && SolitaireHelper.CanAppendToFinal(card, top))
                return true;
        return CanCardAppendToDesk(card);
    }

    /// <summary>Whether any reachable card of the stock or the waste fits on a column or a foundation, including aces on empty foundations.</summary>
    public bool CheckIsAnyCardAvailableInDealArea()
    {
        var stock = Piles.GetCloseList();
        var waste = Piles[SolitairePos.Open];
        if (waste.Count > 0 && FitsAnywhere(waste[^1])) return true;
        for (var i = 0; i < stock.Count; i++)
            if (IsReachableInStock(i, stock.Count) && FitsAnywhere(stock[i]))
                return true;
        // The order of the stock after the waste has been turned over: its present cards, then those of the waste from the top down.
        var total = stock.Count + waste.Count;
        for (var i = 0; i < total; i++)
            if (IsReachableInStock(i, total) && FitsAnywhere(i < stock.Count ? stock[i] : waste[total - 1 - i]))
                return true;
        return false;
    }

    bool FitsAnywhere(SolitaireCardData card) => CanCardAppendToFinal(card) || CanCardAppendToDesk(card);
}
