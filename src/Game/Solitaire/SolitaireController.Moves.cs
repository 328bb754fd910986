namespace Coralby.Game.Solitaire;

// Playing moves and taking them back.
partial class SolitaireController
{
    /// <summary>Whether <see cref="SolitaireGameData.gameOverTimes"/> is counted, which takes a search. Players' deals don't need it.</summary>
    public bool TracksUselessRecycles { get; init; } = true;

    /// <summary>Plays a move of the player or an automatic one. Returns false and changes nothing if the rules forbid it.</summary>
    public bool ExecuteMoveCardsByStep(SolitaireStep step, SolitaireMoveType moveType) =>
        !(step.IsOpenToCloseStep() && moveType == SolitaireMoveType.Drag) && ExecuteAutoCompleteStep(step);

    public bool ExecuteAutoCompleteStep(SolitaireStep step)
    {
        var isFree = step is SolitaireFreeStep;
        if (!step.IsValid()) return false;
        if (!isFree && step.count != CalMoveCount(step.start, step.end)) return false;
        var isRecycle = step.IsOpenToCloseStep();
        if (isRecycle && !TrySpendRecycle()) return false;

        var startIndex = Piles[step.start].Count - step.count;
        var endIndex = Piles[step.end].Count;
        // Still set if this step was played and taken back before.
        step.visibleChange = false;
        ExecuteStep(step);

        if (isRecycle && TracksUselessRecycles && IsGameOver()) Data.gameOverTimes++;
        if (isRecycle && initParam.limitedUndo) Data.ClearUndo();
        Data.moveHistory.Push(step);
        if (isFree) Data.ClearUndo();
        if (SolitaireHelper.IsStepCount(step, startIndex, endIndex)) Data.move++;
        return true;
    }

    bool TrySpendRecycle()
    {
        if (Data.leftFlipTimes <= 0) return false;
        Data.leftFlipTimes--;
        return true;
    }

    /// <summary>Moves the cards without checking the rules. Returns the change of the score.</summary>
    public int ExecuteStep(SolitaireStep step)
    {
        var start = Piles[step.start];
        var end = Piles[step.end];
        var scoreChange = 0;
        var freeStep = step as SolitaireFreeStep;
        var freeCard = freeStep == null ? null : TakeMagicCard(freeStep, start, ref scoreChange);

        if (step.visibleChange && end.Count > 0 && SolitaireHelper.IsInDesk(step.end))
        {
            end[^1].visible = false;
            step.visibleChange = false;
            scoreChange -= SolitaireConst.SCORE_DESK_FLIP_OPEN;
        }

        if (freeCard != null) end.Insert(freeStep!.endIndex, freeCard);
        else if (step.IsCloseToOpenStep()) TurnOverCards(start, end, step.count, visible: true);
        else if (step.IsOpenToCloseStep()) TurnOverCards(start, end, step.count, visible: false);
        else MoveCardRun(start, end, step.count);

        if (start.Count > 0 && SolitaireHelper.IsInDesk(step.start) && !start[^1].visible)
        {
            start[^1].visible = true;
            step.visibleChange = true;
            scoreChange += SolitaireConst.SCORE_DESK_FLIP_OPEN;
        }

        scoreChange += SolitaireHelper.GetStepScore(step);
        Data.score = Math.Max(SolitaireConst.MIN_SCORE_FOR_TIME, Data.score + scoreChange);
        Data.scoreWithoutTimeLoss = Math.Max(SolitaireConst.MIN_SCORE_FOR_TIME, Data.scoreWithoutTimeLoss + scoreChange);
        return scoreChange;
    }

    /// <summary>Plays a move without changing the score.</summary>
    public bool ExecuteStepExceptScore(SolitaireStep step)
    {
        var (score, scoreWithoutTimeLoss) = (Data.score, Data.scoreWithoutTimeLoss);
        ExecuteStep(step);
        (Data.score, Data.scoreWithoutTimeLoss) = (score, scoreWithoutTimeLoss);
        return true;
    }

    static SolitaireCardData TakeMagicCard(SolitaireFreeStep step, List<SolitaireCardData> start, ref int scoreChange)
    {
        var card = start[step.startIndex];
        if (!card.visible && SolitaireHelper.IsInDesk(step.start)) scoreChange += SolitaireConst.SCORE_DESK_FLIP_OPEN;
        card.visible = true;
        start.RemoveAt(step.startIndex);
        return card;
    }

    // Drawing and recycling move one card at a time, so the order is reversed.
    static void TurnOverCards(List<SolitaireCardData> start, List<SolitaireCardData> end, int count, bool visible)
    {
        for (; count > 0; count--)
        {
            var card = start[^1];
            start.RemoveAt(start.Count - 1);
            card.visible = visible;
            end.Add(card);
        }
    }

    static void MoveCardRun(List<SolitaireCardData> start, List<SolitaireCardData> end, int count)
    {
        var first = start.Count - count;
        for (var i = first; i < start.Count; i++) end.Add(start[i]);
        start.RemoveRange(first, count);
    }

    public bool CanUndo() => Data.moveHistory.Count > 0;

    /// <summary>Takes back the latest move. Returns the step that undid it, or null if there was no move.</summary>
    public SolitaireStep? Undo()
    {
        if (!Data.moveHistory.TryPop(out var last)) return null;
        Data.undoTimes++;
        if (last.IsOpenToCloseStep())
        {
            Data.leftFlipTimes++;
            Data.gameOverTimes = Math.Max(0, Data.gameOverTimes - 1);
        }
        // If the undone move was counted, so is the undo.
        if (SolitaireHelper.IsStepCount(last, Piles[last.start].Count, Piles[last.end].Count - last.count)) Data.move++;
        var back = last.Invert();
        ExecuteStep(back);
        if (initParam.limitedUndo) Data.ClearUndo();
        return back;
    }

    /// <summary>Subtracts the cost of ten seconds of play. If the score is too low for that, sets it to 0 and returns false.</summary>
    public bool ReduceScoreByLossTime()
    {
        Data.score -= SolitaireConst.SCORE_REDUCE_PER_10_SECOND;
        if (Data.score >= 0) return true;
        Data.score = 0;
        return false;
    }

    public bool IsLevelFinished() => Piles.GetCollectCount() == PokerConst.POKER_COUNT;
}
