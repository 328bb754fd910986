/*
 * Runs a deal directly on the given solitaire rules and answers the questions about items, bonuses
 * and costs without any saved state. StartLevel has to come first, because it sets the seed and
 * generates the cards that the moves work on. Moves go through ExecuteMoveCardsByStep, which also
 * remembers the last collected suit for GetQuickPlayForCollectStep.
 */
using Coralby.Game.Player;
using Coralby.Game.Solitaire;

namespace Coralby.Game.Table;

/// <summary>Plays a deal without saved player data, for previews and tests.</summary>
public sealed class StandaloneDeal(SolitaireController rules) : IPlayableLevel
{
    PokerSuit lastCollectSuit;

    /// <summary>Creates deals whose seed is the number of the level.</summary>
    public StandaloneDeal(bool isDraw3 = false) : this(new SolitaireController(new(1))) => solitaireParam.isDraw3 = isDraw3;

    public IKlondikeSolitaire Rules => rules;

    public SolitaireParam solitaireParam { get; } = new();

    public LevelDealGameLogData levelDealLogDataInBase { get; } = new();

    public int currentLevelID => solitaireParam.curSeed;

    /// <summary>Rearranges the cards after they were dealt.</summary>
    public Action<SolitaireDeskData>? Arrange { get; init; }

    public LoadLevelResult StartLevel(int levelID, BaseGameUIData uiData)
    {
        levelDealLogDataInBase.Clean();
        // The seed has to be in solitaireParam before Init receives it, and Arrange runs last
        // because it changes the generated cards.
        solitaireParam.curSeed = levelID;
        rules.Init(solitaireParam);
        rules.GenerateSolitaire();
        Arrange?.Invoke(rules.GetGameData().deskData);
        return LoadLevelResult.Design;
    }

    public bool ExecuteMoveCardsByStep(SolitaireStep step, SolitaireMoveType moveType)
    {
        if (!rules.ExecuteMoveCardsByStep(step, moveType)) return false;
        // Read after the move: the pile then holds at least the card just moved, so index 0
        // exists. A rejected move leaves the suit as it was.
        if (SolitaireHelper.IsInFinal(step.end)) lastCollectSuit = rules.GetGameData().deskData[step.end][0].suit;
        return true;
    }

    public CardBonusData? GetBonusCardData(int cardId, int rewardItemId, bool onlyUncollectAccept) => null;

    /// <summary>
    /// GetBonusCardData finds no bonus on any card, so a call here is a caller's mistake.
    /// </summary>
    public CommonRewardItemData CollectCardBonus(int cardId, int rewardItemId) => throw new InvalidOperationException("Nothing lies on these cards.");

    public SolitaireStep GetQuickPlayForCollectStep(List<int> excludeCardIds) => rules.GetQuickPlayForCollectStep(lastCollectSuit, excludeCardIds);

    public void AddLevelDuration(float deltaTime, GameLevelLifeState state) => levelDealLogDataInBase.levelDuration += deltaTime;

    /// <summary>
    /// Linear: one star costs 6000, three cost 18000.
    /// </summary>
    public int GetStarScoreCost(int starCount) => 6000 * starCount;

    public void AddUpItemForGameLog(GameLogPropDataEnum itemType, int count) { }

    public bool OnLevelStuck() => true;

    public BaseCompleteData PassLevel(BaseGameUIData uiData) =>
        new MainCompleteUIData { curLevelSummary = { score = rules.GetGameData().score, moves = rules.GetGameData().move } };

    public int GetItemCount(int itemId) => 0;

    public int GetItemCost(int itemId) => 0;

    public void UseMagicStick(ItemUsedSourceType source) { }

    public void ExitFromLevel() { }
}
