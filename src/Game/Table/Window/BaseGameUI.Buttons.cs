/*
 * Wires the buttons around the cards and decides when they show. InitButtonState hides them,
 * connects the handlers and then refreshes the counts and the check for auto-completion;
 * ShowItemButtons and ShowGameUIItemsOnPassLevel later switch the bars. A shuffle goes through
 * playCtrl first and reaches the playground only if it is accepted there.
 */
using Coralby.Engine;
using Coralby.Game.Debug;
using Coralby.Game.Player;
using Coralby.Game.Solitaire;

namespace Coralby.Game.Table;

// Manages the buttons around the table, which appear and disappear with the cards.
partial class BaseGameUI
{
    /// <summary>Holds the button of the wand, for developers only. Players are offered the wand when no move is left.</summary>
    Node boosters = null!;
    GameItemButtonController btnMagicBar = null!;

    /// <summary>Whether the deal is over, so that nothing can be used any more.</summary>
    public bool IsBusyNow() => playCtrl.IsLevelFinished();

    void BuildBoosters(Node root)
    {
        boosters = root.Add("Boosters").Place((0.5f, 0), (-300, 260), (120, 120));
        btnMagicBar = GameItemButtonController.Build(boosters, Icon.MagicStick);
    }

    void InitButtonState()
    {
        ShowItemButtons(false);
        BottomBarItem.ShuffleBtn.InitWithReturnActoin(OnClickShuffle);
        // The wand shows only if this parent and its own node are both active: the parent follows
        // the developer setting, the node follows ShowItemButtons.
        boosters.Active = BackDoorCtrl.Instance.GetIsShowMagicStickInGame();
        btnMagicBar.Init(UseMagicItemInDebugMode);
        btnAutoCollect.Init(OnClickAutoCollect);
        BottomBarItem.InitEvent(OnClickHintItem, OnClickUndo);
        BottomBarItem.UpdateHandDirection(BaseUIData.isRightHanded);
        // Last, because it sets counts and cooldowns on the buttons prepared above.
        UpdateButtonState();
    }

    void UpdateButtonState()
    {
        CheckAutoComplete();
        UpdateItemCountAndCost();
    }

    void UpdateItemCountAndCost()
    {
        Update(BottomBarItem.ShuffleBtn, ItemConst.Shuffle, GamePlayConst.USE_ITEM_CD_SHUFFLE);
        Update(btnMagicBar, ItemConst.MagicStick, GamePlayConst.USE_ITEM_CD_UNDO);

        void Update(GameItemButtonController button, int itemId, float cooldown)
        {
            button.RefreshItemShowInfo(playCtrl.GetItemCount(itemId), playCtrl.GetItemCost(itemId));
            button.SetUseItemCD(itemId, cooldown, static _ => true);
        }
    }

    void ShowItemButtons(bool isShow)
    {
        btnMagicBar.Node.Active = isShow;
        BottomBarItem.ShowBottomBar(isShow);
        CheckAutoComplete();
    }

    void ShowGameUIItemsOnPassLevel(bool isShow, bool withAni)
    {
        BottomBarItem.ShowBottomBar(isShow);
        TopInfoItem.ShowTopBar(isShow, withAni);
        // Hidden whether the rest is shown or not.
        btnAutoCollect.Node.Active = false;
        // Only hiding touches these two. Showing doesn't bring the submarine back; its Init resets
        // the alpha.
        if (!isShow)
        {
            multiRvLayer.EnterNewState(MultiTimesRvInLevelState.Init);
            submarineLayer.FadeOut();
        }
        playground.ShowAllCards(isShow, withAni);
    }

    void SetBarButtonsEnabled(bool isEnable)
    {
        BottomBarItem.SetAllButtonEnable(isEnable);
        TopInfoItem.SetAllButtonEnable(isEnable);
    }

    /// <summary>Shuffles the hidden cards, for free.</summary>
    UseItemResult OnClickShuffle()
    {
        // ReShuffleLogic changes the cards, so the checks that can refuse come before it; an empty
        // result reports that nothing was used.
        if (GameLifeState != GameLevelLifeState.InGame || playCtrl.IsLevelFinished() || !playCtrl.ReShuffleLogic()) return new();
        // A running hint may show a move that the shuffle has removed.
        playground.StopHint();
        playground.UpdateCardsState(SolitaireMoveType.Shuffle, null);
        BaseUIData.RefreshTopBarUI?.Invoke();
        CheckUndoAvailable();
        CheckAutoComplete();
        return new() { isUseItemSuccess = true };
    }

    void UseMagicItemInDebugMode() => UseMagicStick(ItemUsedSourceType.unknown);
}
