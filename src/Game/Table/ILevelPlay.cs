using Coralby.Game.Config;
using Coralby.Game.Player;
using Coralby.Game.Solitaire;

namespace Coralby.Game.Table;

/// <summary>The deal as the table and its window play it. They ask here for every rule and never change a pile themselves.</summary>
public interface ILevelPlay
{
    /// <summary>The rules of the deal. Without a deal there is nothing to ask them.</summary>
    IKlondikeSolitaire Rules { get; }

    SolitaireParam solitaireParam { get; }

    int currentLevelID { get; }

    /// <summary>What the player used in the deal, and how long it was played.</summary>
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

    /// <summary>What lies on a card: a given item, or anything for 0.</summary>
    CardBonusData? GetBonusCardData(int cardId, int rewardItemId, bool onlyUncollectAccept);

    /// <summary>Takes what lies on a card, once.</summary>
    CommonRewardItemData CollectCardBonus(int cardId, int rewardItemId);

    bool CanUndo() => Rules.CanUndo();

    SolitaireStep Undo() => Rules.Undo() ?? throw new InvalidOperationException("There is nothing to undo.");

    /// <summary>The player asks for a hint, which is counted.</summary>
    List<SolitaireStep> GetHintStepsWithHint() =>
        Rules.GetHintStepsOnUseHint(SolitaireArtConfigMgr.GetValueByKey<int>(SolitaireArtConfigEnum.Design_MaxHintSteps));

    /// <summary>The move that a hint would show, for reminders.</summary>
    SolitaireStep? FindHint() => Rules.FindHintSteps(1).FirstOrDefault();

    SolitaireStep GetQuickPlayForCollectStep(List<int> excludeCardIds);

    /// <summary>The first suit whose ace lies on no foundation.</summary>
    PokerSuit GetSuitOfFinalNeed() => GetDeskData().GetUnstartedSuit();

    bool CanAutoComplete() => Rules.CanAutoComplete();

    bool IsLevelFinished() => Rules.IsLevelFinished();

    /// <summary>Whether the deal is lost without magic.</summary>
    bool IsOutOfMoves() => Rules.IsOutOfMoves();

    /// <summary>Lays hidden cards anew, so that the deal can be won again. False: it was not possible.</summary>
    bool ReShuffleLogic() => Rules.ReShuffleLogic();

    /// <summary>How many of a booster the player has.</summary>
    int GetItemCount(int itemId);

    /// <summary>Coins for one booster.</summary>
    int GetItemCost(int itemId);

    /// <summary>The move that the magic wand would make; an invalid one when there is none.</summary>
    SolitaireFreeStep MagicFreeCheatStep() => Rules.MagicFreeCheatStep();

    /// <summary>Counts a use of the wand. The payment is taken by the window that offers it.</summary>
    void UseMagicStick(ItemUsedSourceType source);

    /// <summary>Counts time of play, which costs score while the player is at work.</summary>
    void AddLevelDuration(float deltaTime, GameLevelLifeState state);

    float GetLevelDuration() => levelDealLogDataInBase.levelDuration;

    int GetLevelScore() => gameDataSnapshot.score;

    /// <summary>The score of the deal, including the bonus for its time in whole seconds.</summary>
    int GetLevelScoreTotal(int levelDuration) => GetLevelScore() + BasePlayCtrl.GetLevelExtraScoreByDuration(levelDuration);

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
