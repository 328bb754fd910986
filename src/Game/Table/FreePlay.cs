/*
 * Implements the table's view of a deal by passing moves, hints and checks on to a rules
 * controller, and by answering the player's side with fixed values: no boosters, no card bonuses,
 * no payments. StartLevel has to run first, because it seeds the rules and generates the cards
 * that the other methods read. The rules own the piles and the score; this class itself keeps the
 * parameters, the log and the suit last collected.
 */
using Coralby.Game.Player;
using Coralby.Game.Solitaire;

namespace Coralby.Game.Table;

/// <summary>A deal straight on the rules, without a player behind it: for previews and tests.</summary>
public sealed class FreePlay(SolitaireController rules) : ILevelPlay
{
    /// <summary>
    /// Holds the enum's default until a first card reaches a foundation. It is handed to the rules
    /// when they look for the next card to collect.
    /// </summary>
    PokerSuit lastCollectSuit;

    /// <summary>Takes the level's number as the seed of its deal.</summary>
    public FreePlay(bool isDraw3 = false) : this(new SolitaireController(new(1))) => solitaireParam.isDraw3 = isDraw3;

    public SolitaireParam solitaireParam { get; } = new();

    public LevelDealGameLogData levelDealLogDataInBase { get; } = new();

    public int currentLevelID => solitaireParam.curSeed;

    /// <summary>Lays the cards otherwise than they were dealt.</summary>
    public Action<SolitaireDeskData>? Arrange { get; init; }

    public SolitaireGameData gameDataSnapshot => rules.GetGameData();

    /// <summary>
    /// The seed must be set before Init receives the parameters, and Arrange can only run once
    /// there are cards to rearrange. Level 7 is dealt with seed 7, and currentLevelID then returns
    /// 7.
    /// </summary>
    public LoadLevelResult StartLevel(int levelID, BaseGameUIData uiData)
    {
        levelDealLogDataInBase.Clean();
        solitaireParam.curSeed = levelID;
        rules.Init(solitaireParam);
        rules.GenerateSolitaire();
        Arrange?.Invoke(GetDeskData());
        return LoadLevelResult.Design;
    }

    public SolitaireDeskData GetDeskData() => gameDataSnapshot.deskData;

    public SolitaireCardLocation? GetCardLocationByCardId(int cardId) => GetDeskData().GetCardLocation(cardId);

    public int GetDrawCount() => rules.GetDrawCount();

    public bool IsCardMoveAble(SolitaireCardData card, SolitairePos cardPos) => rules.IsCardMoveAble(card, cardPos);

    public SolitaireStep GenerateTapStep(SolitairePos startPos, int cardCount) => rules.GenerateTapStep(startPos, cardCount);

    public bool CanMoveByDrag(SolitairePos startPos, SolitairePos endPos, int cardCount) => rules.CanMoveByDrag(startPos, endPos, cardCount);

    public bool ExecuteMoveCardsByStep(SolitaireStep step, SolitaireMoveType moveType)
    {
        if (!rules.ExecuteMoveCardsByStep(step, moveType)) return false;
        // The pile is read after the move, so it holds at least the card just moved and index 0
        // exists. A refused move has already returned and leaves the suit as it was.
        if (SolitaireHelper.IsInFinal(step.end)) lastCollectSuit = GetDeskData()[step.end][0].suit;
        return true;
    }

    public CardBonusData? GetBonusCardData(int cardId, int rewardItemId, bool onlyUncollectAccept) => null;

    /// <summary>
    /// GetBonusCardData returns null for every card, so a caller that checks it first never gets
    /// here.
    /// </summary>
    public CommonRewardItemData CollectCardBonus(int cardId, int rewardItemId) => throw new InvalidOperationException("Nothing lies on these cards.");

    public bool CanUndo() => rules.CanUndo();

    /// <summary>
    /// Call only when CanUndo is true: the result of the rules is passed on without a null check.
    /// </summary>
    public SolitaireStep Undo() => rules.Undo()!;

    /// <summary>
    /// Asks for one step, whatever number of hint steps is configured for the interface's default.
    /// </summary>
    public List<SolitaireStep> GetHintStepsWithHint() => rules.GetHintStepsOnUseHint(1);

    public SolitaireStep GetQuickPlayForCollectStep(List<int> excludeCardIds) => rules.GetQuickPlayForCollectStep(lastCollectSuit, excludeCardIds);

    public PokerSuit GetSuitOfFinalNeed() => GetDeskData().GetUnstartedSuit();

    public bool CanAutoComplete() => rules.CanAutoComplete();

    public bool IsLevelFinished() => rules.IsLevelFinished();

    public bool IsOutOfMoves() => rules.IsOutOfMoves();

    /// <summary>
    /// Adds to the log only; the state is ignored and the score stays untouched.
    /// </summary>
    public void AddLevelDuration(float deltaTime, GameLevelLifeState state) => levelDealLogDataInBase.levelDuration += deltaTime;

    public float GetLevelDuration() => levelDealLogDataInBase.levelDuration;

    public int GetLevelScore() => gameDataSnapshot.score;

    public int GetLevelScoreTotal(int levelDuration) => GetLevelScore() + BasePlayCtrl.GetLevelExtraScoreByDuration(levelDuration);

    /// <summary>
    /// Rises evenly: one star costs 6000 points, three cost 18000.
    /// </summary>
    public int GetStarScoreCost(int starCount) => 6000 * starCount;

    public void AddUpItemForGameLog(GameLogPropDataEnum itemType, int count) { }

    /// <summary>
    /// Reports the table as changed at every call, without comparing it to an earlier state.
    /// </summary>
    public bool OnLevelStuck() => true;

    /// <summary>
    /// Each call builds a new result from the current score and moves, and pays nothing.
    /// </summary>
    public BaseCompleteData PassLevel(BaseGameUIData uiData) =>
        new MainCompleteUIData { curLevelSummary = { score = GetLevelScore(), moves = gameDataSnapshot.move } };

    public bool ReShuffleLogic() => rules.ReShuffleLogic();

    public int GetItemCount(int itemId) => 0;

    public int GetItemCost(int itemId) => 0;

    public SolitaireFreeStep MagicFreeCheatStep() => rules.MagicFreeCheatStep();

    public void UseMagicStick(ItemUsedSourceType source) { }

    public void ExitFromLevel() { }
}
