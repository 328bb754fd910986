namespace Coralby.Game.Solitaire;

// Whether a deal can be collected, won or played on.
partial class SolitaireController
{
    const int MovesBeforeRapidStuck = 5;

    /// <summary>Whether nothing can go wrong any more, so that the rest may be collected by itself.</summary>
    public bool CanAutoComplete()
    {
        if (initParam.debugRapidPass) return true;
        for (var pos = SolitairePos.Desk0; pos <= SolitairePos.Desk6; pos++)
            // Face-down cards lie at the bottom.
            if (Desk[pos] is { Count: > 0 } pile && !pile[0].visible)
                return false;
        return !initParam.isDraw3 || (Desk.GetCloseList().Count == 0 && Desk[SolitairePos.Open].Count <= 1);
    }

    /// <summary>Plays on with the first hints. Changes the table.</summary>
    public bool CheckDeskDataSolvable(int leftFlip)
    {
        while (!IsLevelFinished() && GetHintStep(SolitaireHintType.AnalyzeForRunTime) is var step && step.IsValid())
        {
            if (step.IsOpenToCloseStep() && leftFlip-- <= 0) break;
            ExecuteStepExceptScore(step);
        }
        return IsLevelFinished();
    }

    /// <summary>Whether neither the columns nor the stock hold a useful move. Whether the deal is lost, <see cref="IsOutOfMoves"/> says.</summary>
    public bool IsGameOver()
    {
        if (IsLevelFinished()) return false;
        var hint = GetHintStep(SolitaireHintType.AnalyzeForRunTime);
        if (!hint.IsValid()) return true;
        if (!hint.IsCloseToOpenStep()) return false;
        var stock = Desk.GetCloseList();
        for (var i = 0; i < stock.Count; i++)
            if (IsReachedInStock(i, stock.Count) && FitsStartedFinalOrDesk(stock[i]))
                return false;
        return true;
    }

    /// <summary>Whether surely no order of moves turns up another card, so that the deal is lost without magic.</summary>
    public bool IsOutOfMoves()
    {
        if (IsLevelFinished()) return false;
        return initParam.debugRapidStuck && Data.move > MovesBeforeRapidStuck || new WayOut(Desk, initParam.isDraw3).Exists() == false;
    }

    // The next round brings up every card of the waste, or in draw three every third one and the last.
    bool IsReachedInWaste(int index, int count) => !initParam.isDraw3 || index % 3 == 2 || index == count - 1;

    bool IsReachedInStock(int index, int count) => IsReachedInWaste(count - 1 - index, count);

    bool FitsStartedFinalOrDesk(SolitaireCardData card)
    {
        for (var pos = SolitairePos.Final0; pos <= SolitairePos.Final3; pos++)
            if (Top(pos) is { } top && SolitaireHelper.CanAppendToFinal(card, top))
                return true;
        return CanCardAppendToDesk(card);
    }

    /// <summary>Whether a card of the stock or the waste that the player can reach fits somewhere, aces on empty foundations included.</summary>
    public bool CheckIsAnyCardAvailableInDealArea()
    {
        var stock = Desk.GetCloseList();
        var waste = Desk[SolitairePos.Open];
        if (waste.Count > 0 && FitsAnywhere(waste[^1])) return true;
        for (var i = 0; i < stock.Count; i++)
            if (IsReachedInStock(i, stock.Count) && FitsAnywhere(stock[i]))
                return true;
        // The stock as it lies after the waste is turned over: what is in it now, then the waste from its top.
        var total = stock.Count + waste.Count;
        for (var i = 0; i < total; i++)
            if (IsReachedInStock(i, total) && FitsAnywhere(i < stock.Count ? stock[i] : waste[total - 1 - i]))
                return true;
        return false;
    }

    bool FitsAnywhere(SolitaireCardData card) => CanCardAppendToFinal(card) || CanCardAppendToDesk(card);
}
