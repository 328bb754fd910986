using Coralby.Game.Services;
using Coralby.Game.Solitaire;

namespace Coralby.Game.Player;

// Passes the player's moves on to the rules.
partial class BasePlayCtrl
{
    PokerSuit lastCollectSuit;

    public SolitaireDeskData GetDeskData() => gameDataSnapshot.deskData;

    public bool ExecuteMoveCardsByStep(SolitaireStep step, SolitaireMoveType moveType)
    {
        if (!Rules.ExecuteMoveCardsByStep(step, moveType)) return false;
        if (SolitaireHelper.IsInFinal(step.end)) lastCollectSuit = GetDeskData()[step.end][0].suit;
        GameLogController.FirstLevelLogMoveCards(step, moveType, GetMoveStepCount());
        return true;
    }

    /// <summary>Undoes the last move. Undoing a counted move counts as another move, so it is reported like one.</summary>
    public SolitaireStep Undo()
    {
        var back = Rules.Undo() ?? throw new InvalidOperationException("There is nothing to undo.");
        GameLogController.FirstLevelLogMoveCards(back, SolitaireMoveType.Undo, GetMoveStepCount());
        return back;
    }

    public SolitaireStep GetQuickPlayForCollectStep(List<int> excludeCardIds) => Rules.GetQuickPlayForCollectStep(lastCollectSuit, excludeCardIds);

    /// <summary>Counts and reports the use of a magic wand, before its move. The window that offers the wand takes the payment.</summary>
    public void UseMagicStick(ItemUsedSourceType source)
    {
        GameLogController.ItemUse(ItemConst.MagicStick, 1, 0, source, source == ItemUsedSourceType.coin ? GetItemCost(ItemConst.MagicStick) : 0);
        AddUpItemForGameLog(GameLogPropDataEnum.MagicStick, 1);
        gameCtrl.PlayerInfoCtrl.OnUseBoostItem(ItemConst.MagicStick, 1);
    }

    /// <summary>Returns how many boosters of this kind the player has.</summary>
    public int GetItemCount(int itemId) => gameCtrl.PlayerPropertyCtrl.GetItemCount(itemId, isAddTemp: true);

    /// <summary>Returns the price of one booster, in coins.</summary>
    public int GetItemCost(int itemId) => gameCtrl.PlayerPropertyCtrl.GetItemCost(itemId);

    public bool IsLevelFinished() => sdkPlayCtrl?.IsLevelFinished() == true;
}
