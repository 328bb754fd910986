using Coralby.Game.Config;
using Coralby.Game.Player;
using Coralby.Game.Solitaire;

namespace Coralby.Game.Table;

/// <summary>The deal that the table shows. It applies all rules: the table and its window never change a pile themselves.</summary>
public interface IPlayableLevel
{
    /// <summary>The rules of the deal. Not available before the first deal has started.</summary>
    IKlondikeSolitaire Rules { get; }

    SolitaireParam solitaireParam { get; }

    int currentLevelID { get; }

    /// <summary>Log of the deal, with used items and playing time.</summary>
    LevelDealGameLogData levelDealLogDataInBase { get; }

    /// <summary>Score and moves of the deal.</summary>
    SolitaireGameData gameDataSnapshot => Rules.GetGameData();

    LoadLevelResult StartLevel(int levelID, BaseGameUIData uiData);

    SolitaireDeskData GetDeskData() => gameDataSnapshot.deskData;

    SolitaireCardLocation? GetCardLocationByCardId(int cardId) => GetDeskData().GetCardLocation(cardId);

    int GetDrawCount() => Rules.GetDrawCount();

    bool IsCardMoveAble(SolitaireCardData card, SolitairePos cardPos) => Rules.IsCardMoveAble(card, cardPos);

    SolitaireStep GenerateTapStep(SolitairePos startPos, int cardCount) => Rules.GenerateTapStep(startPos, cardCount);

    bool CanMoveByDrag(SolitairePos startPos, SolitairePos endPos, int cardCount) => Rules.CanMoveByDrag(startPos, endPos, cardCount);

    bool ExecuteMoveCardsByStep(SolitaireStep step, SolitaireMoveType moveType);

    /// <summary>Returns the item with this id on a card; id 0 matches any item. Null if there is none.</summary>
    CardBonusData? GetBonusCardData(int cardId, int rewardItemId, bool onlyUncollectAccept);

    /// <summary>Collects the item that lies on a card. Each can be collected only once.</summary>
    CommonRewardItemData CollectCardBonus(int cardId, int rewardItemId);

    bool CanUndo() => Rules.CanUndo();

    SolitaireStep Undo() => Rules.Undo() ?? throw new InvalidOperationException("There is nothing to undo.");

    /// <summary>Returns the moves to show when the player asks for a hint, and counts the hint.</summary>
    List<SolitaireStep> GetHintStepsWithHint() =>
        Rules.GetHintStepsOnUseHint(SolitaireArtConfigMgr.GetValueByKey<int>(SolitaireArtConfigEnum.Design_MaxHintSteps));

    /// <summary>Returns the move that a hint would show, without counting it; null if there is none. For reminders.</summary>
    SolitaireStep? FindHint() => Rules.FindHintSteps().FirstOrDefault();

    SolitaireStep GetQuickPlayForCollectStep(List<int> excludeCardIds);

    /// <summary>Returns the first suit whose ace is on no foundation.</summary>
    PokerSuit GetSuitOfFinalNeed() => GetDeskData().GetUnstartedSuit();

    bool CanAutoComplete() => Rules.CanAutoComplete();

    bool IsLevelFinished() => Rules.IsLevelFinished();

    /// <summary>Whether the game knows no useful move any more.</summary>
    bool IsGameOverForGameStuck() => Rules.IsGameOverForGameStuck();

    /// <summary>Shuffles the hidden cards. If possible, the deal can be won afterwards. Always returns true.</summary>
    bool ReShuffleLogic() => Rules.ReShuffleLogic();

    /// <summary>Returns how many of a booster the player has.</summary>
    int GetItemCount(int itemId);

    /// <summary>Returns the price of one booster, in coins.</summary>
    int GetItemCost(int itemId);

    /// <summary>Returns the move that the magic wand would make; an invalid one if there is none.</summary>
    SolitaireFreeStep MagicFreeCheatStep() => Rules.MagicFreeCheatStep();

    /// <summary>Counts a use of the wand. The window that offers the wand takes the payment.</summary>
    void UseMagicStick(ItemUsedSourceType source);

    /// <summary>Adds to the playing time, which also lowers the score unless the cards are being collected automatically.</summary>
    void AddLevelDuration(float deltaTime, GameLevelLifeState state);

    float GetLevelDuration() => levelDealLogDataInBase.levelDuration;

    int GetLevelScore() => gameDataSnapshot.score;

    /// <summary>Returns the score of the deal, including the time bonus. The duration is in seconds.</summary>
    int GetLevelScoreTotal(int levelDuration) => GetLevelScore() + BasePlayCtrl.GetLevelExtraScoreByDuration(levelDuration);

    /// <summary>Returns the score needed for this number of stars.</summary>
    int GetStarScoreCost(int starCount);

    /// <summary>Adds to a counter in the log of the deal, such as the number of hints used, or how often no move was left.</summary>
    void AddUpItemForGameLog(GameLogPropDataEnum itemType, int count);

    /// <summary>Called when no move is left. Returns whether the table has changed since the last time that this happened in the deal.</summary>
    bool OnLevelStuck();

    /// <summary>Counts the won deal and pays its rewards. Later calls only return the same result.</summary>
    BaseCompleteData PassLevel(BaseGameUIData uiData);

    void ExitFromLevel();
}
