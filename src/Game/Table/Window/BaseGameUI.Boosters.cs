/*
 * Builds and wires a row with a shuffle button and a magic stick button. BuildBoosters creates the
 * row hidden, InitBoosters then connects the actions and cooldowns, and UpdateItemCountAndCost
 * shows the counts and costs that playCtrl reports. The shuffle itself is decided by playCtrl and
 * then shown by the playground.
 */
using Coralby.Engine;
using Coralby.Game.Player;
using Coralby.Game.Solitaire;

namespace Coralby.Game.Table;

// Boosters beside the table. They are for developers: players get the wand when no move is left.
partial class BaseGameUI
{
    const float USE_ITEM_CD_SHUFFLE = 2, USE_ITEM_CD_UNDO = 0.2f;

    Node boosters = null!;
    GameItemButtonController btnShuffle = null!, btnMagicBar = null!;

    void BuildBoosters(Node root)
    {
        boosters = root.Add("Boosters").Place((0.5f, 0), (0, 260), (Screen.DesignWidth, 120));
        btnMagicBar = GameItemButtonController.Build(boosters, "magic stick", -300, 0);
        btnShuffle = GameItemButtonController.Build(boosters, "shuffle", 300, 0);
        boosters.Active = false;
    }

    void InitBoosters()
    {
        // This variant takes an action that returns whether the item was used, since a shuffle can
        // be refused.
        btnShuffle.InitWithReturnActoin(OnClickShuffle);
        btnShuffle.SetUseItemCD(ItemConst.Shuffle, USE_ITEM_CD_SHUFFLE, static _ => true);
        btnMagicBar.Init(UseMagicStick);
        btnMagicBar.SetUseItemCD(ItemConst.MagicStick, USE_ITEM_CD_UNDO, static _ => true);
        UpdateItemCountAndCost();
    }

    void UpdateItemCountAndCost()
    {
        btnShuffle.RefreshItemShowInfo(playCtrl.GetItemCount(ItemConst.Shuffle), playCtrl.GetItemCost(ItemConst.Shuffle));
        btnMagicBar.RefreshItemShowInfo(playCtrl.GetItemCount(ItemConst.MagicStick), playCtrl.GetItemCost(ItemConst.MagicStick));
    }

    /// <summary>Lays hidden cards anew. It takes no booster from the player.</summary>
    UseItemResult OnClickShuffle()
    {
        // ReShuffleLogic comes last because it changes the cards, and must not run outside play or
        // after the end.
        if (GameLifeState != GameLevelLifeState.InGame || playCtrl.IsLevelFinished() || !playCtrl.ReShuffleLogic()) return new();
        playground.UpdateCardsState(SolitaireMoveType.Shuffle, null);
        CheckAutoComplete();
        return new() { isUseItemSuccess = true };
    }
}
