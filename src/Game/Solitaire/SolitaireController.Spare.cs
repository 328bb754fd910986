/*
 * Plays a random deal by its hints to see whether it comes out, and looks for moves that free a
 * face-down column card. CreateGeneralSolitaire deals onto this controller's own table, so it
 * replaces the deal in play. The cheat methods all search through FindCheatStep, each with its own
 * test. The rest answer short questions from the piles and counters.
 */
using Coralby.Game.Framework;

namespace Coralby.Game.Solitaire;

partial class SolitaireController
{
    /// <summary>Deals a random seed and plays it by following the hints. Leaves the cards as they lie at the end.</summary>
    public SolitaireInitResult CreateGeneralSolitaire()
    {
        var result = new SolitaireInitResult { hardLevel = initParam.hareLevel };
        var wasInfinite = initParam.isInfiniteFlip;
        // Must come before InitCards, which sets the number of turns of the waste by this flag;
        // with endless turns the loop might never end.
        initParam.isInfiniteFlip = false;
        try
        {
            var seed = random.Next(0, GetMaxRandomNum());
            InitCards(seed);
            while (!IsLevelFinished() && GetHintStep(SolitaireHintType.AnalyzeForRunTime) is var hint && hint.IsValid())
            {
                // A refused turn ends the run with isSuccess false and seed still 0.
                if (hint.IsOpenToCloseStep() && !TrySpendRecycle()) break;
                ExecuteStep(hint);
                if (!CanAutoComplete()) continue;
                result.seed = seed;
                result.isSuccess = true;
                break;
            }
            return result;
        }
        finally
        {
            // Init keeps the caller's object, so the flag is put back even after an exception.
            initParam.isInfiniteFlip = wasInfinite;
        }
    }

    public int GetMaxRandomNum() => SolitaireHelper.isAllWin(initParam.hareLevel) ? SolitaireConst.MaxSeedAllWin : SolitaireConst.MaxSeedRandom;

    /// <summary>Returns the first move of a face-down column card to a foundation, or if there is none, to a column.</summary>
    public SolitaireFreeStep MagicFreeCheatStepOld()
    {
        if (FindCheatStep(CanMoveToFinalCheat) is { } toFinal) return toFinal;
        if (FindCheatStep(CanMoveToDeskCheat) is { } toDesk) return toDesk;
        Debugger.LogDError("error In GetMagicCheatStep");
        return new();
    }

    public bool HaveCheatStep() => HaveToFinalCheatStep() || HaveToDeskCheatStep();

    public bool HaveToFinalCheatStep() => FindCheatStep(CanMoveToFinalCheat) != null;

    public bool HaveToDeskCheatStep() => FindCheatStep(CanMoveToDeskCheat) != null;

    SolitaireFreeStep? FindCheatStep(Func<SolitaireCardData, SolitaireCardLocation, SolitaireFreeStep, bool> canMove)
    {
        foreach (var card in GetHiddenColumnCards())
        {
            var step = new SolitaireFreeStep();
            if (canMove(card, Piles.GetCardLocation(card.GetId())!, step)) return step;
        }
        return null;
    }

    public bool ExecuteMoveStep(SolitaireStep step) => ExecuteAutoCompleteStep(step);

    /// <summary>
    /// For index 0 or one out of range this is the pile itself, so changing the list changes the
    /// table.
    /// </summary>
    public List<SolitaireCardData> GetCardList(SolitairePos pos, int startIndex) => Piles.GetCardListByRange(pos, startIndex);

    /// <summary>Always returns an empty string, because a deal in play isn't saved.</summary>
    public string GetSaveData() => "";

    public bool LoadFromRecord() => true;

    /// <summary>
    /// The waste may still hold cards.
    /// </summary>
    public bool IsFlipOut() => Data.leftFlipTimes <= 0 && Piles.GetCloseList().Count == 0;

    public bool IsNoHintPreConditionInVegas() => IsFlipOut();

    public bool IsNotHintPreConditionInClassic() => Data.gameOverTimes > 1;
}
