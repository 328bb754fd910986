namespace Coralby.Game.Solitaire;

// Searching for deals that can be won, and grading them.
partial class SolitaireController
{
    /// <summary>Safety limit, far above what a deal needs: hints for players can move a card off its foundation and back for ever.</summary>
    const int MaxStepsPerDeal = 5000;

    /// <summary>Plays the deal of a seed by following the hints, until it is won or they lead no further.</summary>
    public SolitaireInitResultForEditor AnalyzeSeedForEditor(int seed, SolitaireHintType hintType)
    {
        var result = new SolitaireInitResultForEditor { seed = seed, isDraw3 = initParam.isDraw3 };
        InitCards(seed);
        if (hintType == SolitaireHintType.AnalyzeForEditor_WithEasyStuck) Data.leftFlipTimes = GetInitFlipTimesByHintArithmeticType(hintType);

        var stepCount = 0;
        var dealStepCount = 0;
        var hadChoice = false;
        while (!IsLevelFinished() && result.historySteps.Count < MaxStepsPerDeal)
        {
            var hints = GetHintSteps(hintType);
            var hint = PickHint(hints, hintType);
            if (!hint.IsValid()) break;
            result.historySteps.Add(hint);
            hadChoice |= hints.Exists(step => !step.IsCloseToOpenStep() && !step.IsOpenToCloseStep());
            if (hint.IsOpenToCloseStep())
            {
                // After a whole round through the stock without a playable card, every further round is the same.
                if (!hadChoice || !TrySpendRecycle()) break;
                hadChoice = false;
            }
            ExecuteStep(hint);
            if (CanAutoComplete())
            {
                if (seed < 0 || (seed == 0 && GetHardLevelByStepCount(stepCount) != initParam.hareLevel)) break;
                result.isSolvable = true;
                result.stepCount = stepCount;
                result.dealStepCount = dealStepCount;
                break;
            }
            stepCount++;
            if (hint.IsCloseToOpenStep()) dealStepCount++;
        }
        return result;
    }

    public int GetInitFlipTimesByHintArithmeticType(SolitaireHintType hintType)
    {
        if (initParam.isInfiniteFlip || hintType != SolitaireHintType.AnalyzeForEditor_WithEasyStuck) return GetInitFlipTimes();
        return initParam.isDraw3 ? SolitaireConst.FLIY_TIMES_FINITE_EASY_STUCK_DRAW3 : SolitaireConst.FLIY_TIMES_FINITE_EASY_STUCK_DRAW1;
    }

    public SolitaireHardLevel GetHardLevelByStepCount(int stepCount) => stepCount switch
    {
        <= SolitaireConst.EASY_POKER_MAX_STEP_COUNT => SolitaireHardLevel.Easy,
        <= SolitaireConst.NORMAL_POKER_MAX_STEP_COUNT => SolitaireHardLevel.Medium,
        _ => SolitaireHardLevel.Hard,
    };

    /// <summary>The moves that an analysis chooses from, the best first.</summary>
    public List<SolitaireStep> GetHintStepsNew(SolitaireHintType hintType)
    {
        var steps = new List<SolitaireStep>();
        if (hintType == SolitaireHintType.AnalyzeForEditor_WithEasyStuck)
        {
            AddStepFromWasteToFoundation(steps);
            AddStepsFromWasteToColumns(steps, includesAllColumns: false);
            if (steps.Count > 0) return steps;
            if (CheckIsAnyCardAvailableInDealArea())
            {
                steps.Add(Piles.GetCloseList().Count > 0 ? CreateDrawStep() : CreateRecycleStep());
                return steps;
            }
            AddStepsFromColumnsToFoundations(steps);
            AddOneStepPerColumn(steps, MoveBenefit.UncoversCard);
            AddOneStepPerColumn(steps, MoveBenefit.EmptiesColumn);
            AddOneStepPerColumn(steps, MoveBenefit.FreesCardForFoundation);
            return steps;
        }

        AddStepsFromColumnsToFoundations(steps);
        AddStepFromWasteToFoundation(steps);
        AddOneStepPerColumn(steps, MoveBenefit.UncoversCard);
        AddOneStepPerColumn(steps, MoveBenefit.EmptiesColumn);
        AddStepsFromWasteToColumns(steps, includesAllColumns: false);
        AddOneStepPerColumn(steps, MoveBenefit.FreesCardForFoundation);
        AvoidUndoingLastMove(steps);
        if (steps.Count == 0 || hintType == SolitaireHintType.AnalyzeForEditor_WithWildRandom) AddDrawOrRecycleStep(steps);
        return steps;
    }

    // Adds at most one move for each column: its first useful one, if that has the wanted benefit.
    void AddOneStepPerColumn(List<SolitaireStep> steps, MoveBenefit wantedBenefit)
    {
        for (var start = SolitairePos.Desk0; start <= SolitairePos.Desk6; start++)
            for (var end = SolitairePos.Desk0; end <= SolitairePos.Desk6; end++)
            {
                var count = CalMoveCount(start, end);
                var benefit = GetMoveBenefit(start, end, count);
                if (benefit == MoveBenefit.None) continue;
                if (benefit == wantedBenefit) steps.Add(new(start, end, count));
                break;
            }
    }
}
