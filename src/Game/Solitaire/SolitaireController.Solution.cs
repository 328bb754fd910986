using Coralby.Game.Framework;

namespace Coralby.Game.Solitaire;

// The hint that the player asks for. Players who follow the hints make progress, or are told that the deal is lost.
partial class SolitaireController
{
    /// <summary>Maximum number of draws until the wanted card comes up: more than two rounds through the stock.</summary>
    const int MaxDraws = PokerConst.POKER_COUNT;

    /// <summary>The latest solution: the next move for each layout on its path. So it still works after the player has undone moves.</summary>
    readonly Dictionary<ulong, SolitaireStep> solution = [];

    /// <summary>Returns the hint that the player asked for, and counts it as used. The list has one step, or none if there is no hint.</summary>
    public List<SolitaireStep> GetHintStepsOnUseHint(int maxStepCount)
    {
        Data.hintTimes++;
        return FindHintSteps(maxStepCount);
    }

    /// <summary>Returns the same hint as <see cref="GetHintStepsOnUseHint"/>, but doesn't count it as used.</summary>
    public List<SolitaireStep> FindHintSteps(int maxStepCount)
    {
        if (GetSolutionStep() is { } known) return [known];
        var steps = GetHintStepsOriginal(SolitaireHintType.UseHintItem, maxStepCount);
        if (steps is [var best, ..] && !IsDrawStep(best) || CanDrawUsefulCard()) return steps;
        // The only hint, if any, is to draw, but drawing brings up nothing useful: search for a sequence of moves that turns up a card.
        UpdateSolution();
        return GetSolutionStep() is { } next ? [next] : steps;
    }

    static bool IsDrawStep(SolitaireStep step) => step.IsCloseToOpenStep() || step.IsOpenToCloseStep();

    SolitaireStep? GetSolutionStep() =>
        solution.TryGetValue(Piles.GetLayoutKey(), out var step) && step.count == CalMoveCount(step.start, step.end)
            ? new(step.start, step.end, step.count) : null;

    /// <summary>Whether a card that a hint would play comes up in this pass through the stock or in the next one.</summary>
    bool CanDrawUsefulCard()
    {
        var copy = Copy();
        for (var turns = 0; turns < 2;)
        {
            var steps = copy.GetHintStepsOriginal(SolitaireHintType.UseHintItem, 1);
            if (steps is not [var step, ..]) return false;
            if (!IsDrawStep(step)) return true;
            if (step.IsOpenToCloseStep()) turns++;
            copy.ExecuteStep(step);
        }
        return false;
    }

    void UpdateSolution()
    {
        solution.Clear();
        var copy = Copy();
        foreach (var (cardId, end) in new MoveSequenceSearch(Piles, initParam.isDraw3).Find())
        {
            for (var draws = 0; NeedsDraw(cardId); draws++)
            {
                if (draws > MaxDraws)
                {
                    Debugger.LogDError($"No draw brings up card {cardId}: the rules of {nameof(MoveSequenceSearch)} differ from those of the table.");
                    return;
                }
                AddStep(copy.Piles.GetCloseList().Count > 0 ? copy.CreateDrawStep() : copy.CreateRecycleStep());
            }
            var card = copy.Piles.GetCardLocation(cardId)!;
            var goal = SolitaireHelper.IsInFinal(end) ? copy.FindFoundation(copy.Piles.GetCardData(card)) : end;
            AddStep(new(card.position, goal, copy.Piles[card.position].Count - card.index));
        }

        bool NeedsDraw(int cardId) =>
            SolitaireHelper.IsInDeal(copy.Piles.GetCardLocation(cardId)!.position) && copy.Top(SolitairePos.Open)?.GetId() != cardId;

        void AddStep(SolitaireStep step)
        {
            solution[copy.Piles.GetLayoutKey()] = step;
            copy.ExecuteStep(step);
        }
    }

    /// <summary>A copy of this deal to try moves on.</summary>
    SolitaireController Copy() => new(random) { initParam = initParam,
        gameData = new() { leftFlipTimes = Data.leftFlipTimes, deskData = Piles.DeepClone() } };
}
