using Coralby.Game.Config;
using Coralby.Game.Framework;
using Coralby.Game.Services;
using Coralby.Game.Solitaire;

namespace Coralby.Game.Player;

// The player's moves on their way to the rules.
partial class BasePlayCtrl
{
    PokerSuit lastCollectSuit;

    public SolitaireDeskData GetDeskData() => gameDataSnapshot.deskData;

    public SolitaireCardLocation? GetCardLocationByCardId(int cardId) => GetDeskData().GetCardLocation(cardId);

    public int GetDrawCount() => Rules.GetDrawCount();

    public bool IsCardMoveAble(SolitaireCardData card, SolitairePos cardPos) => Rules.IsCardMoveAble(card, cardPos);

    public SolitaireStep GenerateTapStep(SolitairePos startPos, int cardCount) => Rules.GenerateTapStep(startPos, cardCount);

    public bool CanMoveByDrag(SolitairePos startPos, SolitairePos endPos, int cardCount) => Rules.CanMoveByDrag(startPos, endPos, cardCount);

    public bool ExecuteMoveCardsByStep(SolitaireStep step, SolitaireMoveType moveType)
    {
        if (!Rules.ExecuteMoveCardsByStep(step, moveType)) return false;
        if (SolitaireHelper.IsInFinal(step.end)) lastCollectSuit = GetDeskData()[step.end][0].suit;
        GameLogController.FirstLevelLogMoveCards(step, moveType, GetMoveStepCount());
        return true;
    }

    public SolitaireStep GetQuickPlayForCollectStep(List<int> excludeCardIds) => Rules.GetQuickPlayForCollectStep(lastCollectSuit, excludeCardIds);

    public List<SolitaireStep> GetHintStepsWithHint() =>
        Rules.GetHintStepsOnUseHint(SolitaireArtConfigMgr.GetValueByKey<int>(SolitaireArtConfigEnum.Design_MaxHintSteps));

    public bool CanUndo() => Rules.CanUndo();

    public SolitaireStep Undo() => Rules.Undo() ?? throw new InvalidOperationException("There is nothing to undo.");

    /// <summary>Exchanges hidden cards until the deal can be won again.</summary>
    public bool ReShuffleLogic() => Rules.ReShuffleLogic();

    public SolitaireFreeStep MagicFreeCheatStep() => Rules.MagicFreeCheatStep();

    /// <summary>Books a magic stick after its move. The caller takes the payment.</summary>
    public void UseMagicStick(ItemUsedSourceType source)
    {
        GameLogController.ItemUse(ItemConst.MagicStick, 1, 0, source, source == ItemUsedSourceType.coin ? GetItemCost(ItemConst.MagicStick) : 0);
        AddUpItemForGameLog(GameLogPropDataEnum.MagicStick, 1);
        gameCtrl.PlayerInfoCtrl.OnUseBoostItem(ItemConst.MagicStick, 1);
    }

    /// <summary>How many of a booster the player has.</summary>
    public int GetItemCount(int itemId) => gameCtrl.PlayerPropertyCtrl.GetItemCount(itemId, isAddTemp: true);

    /// <summary>Coins for one booster.</summary>
    public int GetItemCost(int itemId) => gameCtrl.PlayerPropertyCtrl.GetItemCost(itemId);

    public bool CanAutoComplete() => sdkPlayCtrl?.CanAutoComplete() == true;

    public bool IsLevelFinished() => sdkPlayCtrl?.IsLevelFinished() == true;

    public bool IsOutOfMoves() => sdkPlayCtrl?.IsOutOfMoves() == true;

    /// <summary>The first suit that has no foundation yet.</summary>
    public PokerSuit GetSuitOfFinalNeed()
    {
        var suit = GetDeskData().GetUnstartedSuit();
        if (suit == PokerSuit.Count) Debugger.LogDError("Every suit has its foundation; no other one is needed.");
        return suit;
    }
}
