namespace Coralby.Game.Solitaire;

// Chooses the move to suggest. Whole deals are also played automatically, by taking one suggestion after another.
partial class SolitaireController
{
    /// <summary>Returns the move to play for the given purpose; an invalid step if there is none.</summary>
    public SolitaireStep GetHintStep(SolitaireHintType hintType) => PickHint(GetHintSteps(hintType), hintType);

    List<SolitaireStep> GetHintSteps(SolitaireHintType hintType) => hintType switch
    {
        SolitaireHintType.UseHintItem or SolitaireHintType.CheckGameStuck
            or SolitaireHintType.AnalyzeForRunTime or SolitaireHintType.AnalyzeForEditor_Oringal =>
                GetHintStepsOriginal(hintType, SolitaireConst.HINT_MAX_COUNT),
        _ => GetHintStepsNew(hintType),
    };

    SolitaireStep PickHint(List<SolitaireStep> steps, SolitaireHintType hintType) => steps.Count switch
    {
        0 => new(),
        1 => steps[0],
        _ => hintType switch
        {
            SolitaireHintType.AnalyzeForEditor_WithRandom => steps[random.Next(0, 2)],
            SolitaireHintType.AnalyzeForEditor_WithWildRandom or SolitaireHintType.AnalyzeForEditor_WithEasyStuck => steps[random.Next(0, steps.Count)],
            _ => steps[0],
        },
    };

    /// <summary>Returns the hint that the player asked for, and counts it as used. The list has one step, or none if there is no hint.</summary>
    /// <param name="maxStepCount">Has no effect.</param>
    public List<SolitaireStep> GetHintStepsOnUseHint(int maxStepCount)
    {
        Data.hintTimes++;
        return FindHintSteps();
    }

    /// <summary>Returns the same hint as <see cref="GetHintStepsOnUseHint"/>, but doesn't count it as used.</summary>
    public List<SolitaireStep> FindHintSteps() => GetHintSteps(SolitaireHintType.UseHintItem);

    /// <summary>All moves worth playing, the best first; for <see cref="SolitaireHintType.UseHintItem"/> only the best.</summary>
    /// <param name="maxStepCount">Has no effect.</param>
    public List<SolitaireStep> GetHintStepsOriginal(SolitaireHintType hintType, int maxStepCount)
    {
        var steps = new List<SolitaireStep>();
        AddStepFromWasteToFoundation(steps);
        AddStepsFromColumnsToFoundations(steps);
        AddStepsFromWasteToColumns(steps, includesAllColumns: true);
        AddStepsBetweenColumns(steps, MoveBenefit.UncoversCard);
        AddStepsBetweenColumns(steps, MoveBenefit.EmptiesColumn);
        AddStepsBetweenColumns(steps, MoveBenefit.FreesCardForFoundation);
        if (hintType is SolitaireHintType.UseHintItem or SolitaireHintType.CheckGameStuck) AddStepsFromFoundationsToColumns(steps);
        AvoidUndoingLastMove(steps);

        if (hintType == SolitaireHintType.UseHintItem && steps.Count > 1) steps.RemoveRange(1, steps.Count - 1);
        if (steps.Count == 0) AddDrawOrRecycleStep(steps);
        return steps;
    }

    void AddStepFromWasteToFoundation(List<SolitaireStep> steps)
    {
        if (Top(SolitairePos.Open) is { } card && FindFoundation(card) is var final and not SolitairePos.None)
            steps.Add(new(SolitairePos.Open, final, 1));
    }

    void AddStepsFromColumnsToFoundations(List<SolitaireStep> steps)
    {
        for (var pos = SolitairePos.Desk0; pos <= SolitairePos.Desk6; pos++)
            if (Top(pos) is { } card && FindFoundation(card) is var final and not SolitairePos.None)
                steps.Add(new(pos, final, 1));
    }

    void AddStepsFromWasteToColumns(List<SolitaireStep> steps, bool includesAllColumns)
    {
        if (Top(SolitairePos.Open) is not { } card) return;
        for (var pos = SolitairePos.Desk0; pos <= SolitairePos.Desk6; pos++)
        {
            if (!SolitaireHelper.CanAppendToDesk(card, Top(pos))) continue;
            steps.Add(new(SolitairePos.Open, pos, 1));
            if (!includesAllColumns) return;
        }
    }

    /// <summary>Benefit of a move between columns.</summary>
    enum MoveBenefit { None, UncoversCard, EmptiesColumn, FreesCardForFoundation }

    MoveBenefit GetMoveBenefit(SolitairePos start, SolitairePos end, int count)
    {
        var pile = Piles[start];
        if (count == 0) return MoveBenefit.None;
        if (count == pile.Count) return Piles[end].Count > 0 ? MoveBenefit.EmptiesColumn : MoveBenefit.None;
        var below = pile[pile.Count - count - 1];
        if (!below.visible) return MoveBenefit.UncoversCard;
        return CanCardAppendToFinal(below) ? MoveBenefit.FreesCardForFoundation : MoveBenefit.None;
    }

    void AddStepsBetweenColumns(List<SolitaireStep> steps, MoveBenefit wantedBenefit)
    {
        for (var start = SolitairePos.Desk0; start <= SolitairePos.Desk6; start++)
            for (var end = SolitairePos.Desk0; end <= SolitairePos.Desk6; end++)
                if (CalMoveCount(start, end) is > 0 and var count && GetMoveBenefit(start, end, count) == wantedBenefit)
                    steps.Add(new(start, end, count));
    }

    // Taking a card back from a foundation helps if a run can then go onto it and thereby uncovers a hidden card or empties a column.
    void AddStepsFromFoundationsToColumns(List<SolitaireStep> steps)
    {
        for (var final = SolitairePos.Final0; final <= SolitairePos.Final3; final++)
            for (var desk = SolitairePos.Desk0; desk <= SolitairePos.Desk6; desk++)
            {
                if (CalMoveCount(final, desk) == 0) continue;
                MoveCardRun(Piles[final], Piles[desk], 1);
                var helps = HasUsefulMoveTo(desk);
                MoveCardRun(Piles[desk], Piles[final], 1);
                if (helps) steps.Add(new(final, desk, 1));
            }
    }

    bool HasUsefulMoveTo(SolitairePos end)
    {
        for (var start = SolitairePos.Desk0; start <= SolitairePos.Desk6; start++)
            if (GetMoveBenefit(start, end, CalMoveCount(start, end)) is MoveBenefit.UncoversCard or MoveBenefit.EmptiesColumn)
                return true;
        return false;
    }

    void AvoidUndoingLastMove(List<SolitaireStep> steps)
    {
        if (steps.Count < 2 || !Data.moveHistory.TryPeek(out var last) || !steps[0].IsInvert(last)) return;
        steps.Add(steps[0]);
        steps.RemoveAt(0);
    }

    void AddDrawOrRecycleStep(List<SolitaireStep> steps)
    {
        if (Piles.GetCloseList().Count > 0) steps.Add(CreateDrawStep());
        else if (Piles[SolitairePos.Open].Count > 0 && Data.leftFlipTimes > 0) steps.Add(CreateRecycleStep());
    }

    /// <summary>Returns a safe automatic move to a foundation, preferably of the suit collected last; an invalid step if there is none.</summary>
    public SolitaireStep GetQuickPlayForCollectStep(PokerSuit lastCollectSuit, List<int>? excludeCardIds) =>
        FindSafeFoundationStep(lastCollectSuit, excludeCardIds) ?? FindSafeFoundationStep(null, excludeCardIds) ?? new();

    SolitaireStep? FindSafeFoundationStep(PokerSuit? suit, List<int>? excludeCardIds)
    {
        for (var pos = SolitairePos.Open; pos <= SolitairePos.Desk6; pos++)
        {
            if (SolitaireHelper.IsInFinal(pos) || Top(pos) is not { } card) continue;
            if (suit != null && card.suit != suit) continue;
            if (excludeCardIds?.Contains(card.GetId()) == true) continue;
            if (CheckCardForQuickPlay(card, pos, out var final)) return new(pos, final, 1);
        }
        return null;
    }

    /// <summary>Whether the card can be collected safely: it fits a foundation, and no card still in play could need it on a column.</summary>
    public bool CheckCardForQuickPlay(SolitaireCardData cardData, SolitairePos startPos, out SolitairePos endPos)
    {
        for (endPos = SolitairePos.Final0; endPos <= SolitairePos.Final3; endPos++)
            if (CalMoveCount(startPos, endPos) == 1 && (cardData.num < 2 || CountFoundationsNearRankOf(cardData) == 2))
                return true;
        endPos = SolitairePos.None;
        return false;
    }

    // Counts the foundations of the other colour whose top card is at most two ranks lower than this card.
    int CountFoundationsNearRankOf(SolitaireCardData card)
    {
        var count = 0;
        for (var pos = SolitairePos.Final0; pos <= SolitairePos.Final3; pos++)
            if (Top(pos) is { } top && Piles[pos][0].GetColor() != card.GetColor() && top.num >= card.num - 2)
                count++;
        return count;
    }
}
