/*
 * Moves travel through this contract as SolitaireStep values: the hint, tap and collect methods
 * return them, and ExecuteMoveCardsByStep takes one. Only Init receives a SolitaireParam; the
 * methods that create a deal take no arguments and rely on what the object already holds. Analysis
 * has its own interface, which gets the seed with the call.
 */
namespace Coralby.Game.Solitaire;

/// <summary>A deal as seen by the controllers that play it.</summary>
public interface IKlondikeSolitaire
{
    void Init(SolitaireParam solitaireParam);
    SolitaireInitResult GenerateSolitaire();
    SolitaireInitResult CreateGeneralSolitaire();
    SolitaireGameData GetGameData();
    int GetDrawCount();
    bool ReduceScoreByLossTime();
    List<SolitaireStep> GetHintStepsOnUseHint(int maxStepCount);
    List<SolitaireStep> FindHintSteps();
    SolitaireStep GetQuickPlayForCollectStep(PokerSuit lastCollectSuit, List<int>? excludeCardIds);
    SolitaireStep GenerateTapStep(SolitairePos startPos, int cardCount);
    bool CanMoveByDrag(SolitairePos startPos, SolitairePos endPos, int cardCount);
    bool IsCardMoveAble(SolitaireCardData card, SolitairePos cardPos);
    bool ExecuteMoveCardsByStep(SolitaireStep step, SolitaireMoveType moveType);
    bool ReShuffleLogic();
    SolitaireFreeStep MagicFreeCheatStep();
    bool CanUndo();
    /// <summary>
    /// The result may be null, so callers have to check it before using the step.
    /// </summary>
    SolitaireStep? Undo();
    bool CanAutoComplete();

    bool IsGameOverForGameStuck();
    bool IsLevelFinished();
    string GetSaveData();
    /// <summary>
    /// Takes no text, unlike what GetSaveData returns, so the implementation has to get hold of the
    /// record itself.
    /// </summary>
    bool LoadFromRecord();
}

/// <summary>A deal as seen by tools that analyse it.</summary>
public interface IKlondikeSolitaireEditor
{
    void Init(SolitaireParam solitaireParam);
    SolitaireInitResultForEditor AnalyzeSeedForEditor(int seed, SolitaireHintType hintType);
}
