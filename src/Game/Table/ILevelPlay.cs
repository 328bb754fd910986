using Coralby.Game.Player;
using Coralby.Game.Solitaire;

namespace Coralby.Game.Table;

/// <summary>The deal as the table and its window play it. They ask here for every rule and never change a pile themselves.</summary>
public interface ILevelPlay
{
    SolitaireParam solitaireParam { get; }

    int currentLevelID { get; }

    /// <summary>What the player used in the deal, and how long it was played.</summary>
    LevelDealGameLogData levelDealLogDataInBase { get; }

    /// <summary>Score and moves of the deal.</summary>
    SolitaireGameData gameDataSnapshot { get; }

    LoadLevelResult StartLevel(int levelID, BaseGameUIData uiData);

    SolitaireDeskData GetDeskData();

    SolitaireCardLocation? GetCardLocationByCardId(int cardId);

    int GetDrawCount();

    bool IsCardMoveAble(SolitaireCardData card, SolitairePos cardPos);

    SolitaireStep GenerateTapStep(SolitairePos startPos, int cardCount);

    bool CanMoveByDrag(SolitairePos startPos, SolitairePos endPos, int cardCount);

    bool ExecuteMoveCardsByStep(SolitaireStep step, SolitaireMoveType moveType);

    /// <summary>What lies on a card: a given item, or anything for 0.</summary>
    CardBonusData? GetBonusCardData(int cardId, int rewardItemId, bool onlyUncollectAccept);

    /// <summary>Takes what lies on a card, once.</summary>
    CommonRewardItemData CollectCardBonus(int cardId, int rewardItemId);

    bool CanUndo();

    SolitaireStep Undo();

    List<SolitaireStep> GetHintStepsWithHint();

    SolitaireStep GetQuickPlayForCollectStep(List<int> excludeCardIds);

    /// <summary>The first suit whose ace lies on no foundation.</summary>
    PokerSuit GetSuitOfFinalNeed();

    bool CanAutoComplete();

    bool IsLevelFinished();

    /// <summary>Whether the deal is lost without magic.</summary>
    bool IsOutOfMoves();

    /// <summary>Lays hidden cards anew, so that the deal can be won again. False: it was not possible.</summary>
    bool ReShuffleLogic();

    /// <summary>How many of a booster the player has.</summary>
    int GetItemCount(int itemId);

    /// <summary>Coins for one booster.</summary>
    int GetItemCost(int itemId);

    /// <summary>The move that the magic wand would make; an invalid one when there is none.</summary>
    SolitaireFreeStep MagicFreeCheatStep();

    /// <summary>Counts a use of the wand. The payment is taken by the window that offers it.</summary>
    void UseMagicStick(ItemUsedSourceType source);

    /// <summary>Counts time of play, which costs score while the player is at work.</summary>
    void AddLevelDuration(float deltaTime, GameLevelLifeState state);

    float GetLevelDuration();

    int GetLevelScore();

    /// <summary>The score of the deal, including the bonus for its time in whole seconds.</summary>
    int GetLevelScoreTotal(int levelDuration);

    /// <summary>The score needed for this number of stars.</summary>
    int GetStarScoreCost(int starCount);

    /// <summary>Counts what the player uses, and how often no move is left.</summary>
    void AddUpItemForGameLog(GameLogPropDataEnum itemType, int count);

    /// <summary>No move is left on this table. Answers whether it looks other than the last time.</summary>
    bool OnLevelStuck();

    /// <summary>Counts and pays the won deal, once however often it is asked for.</summary>
    BaseCompleteData PassLevel(BaseGameUIData uiData);

    void ExitFromLevel();
}
