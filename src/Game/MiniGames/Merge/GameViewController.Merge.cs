/*
 * Opens the merge board and hands it the controller of the game, together with callbacks for
 * whatever lies outside the board: other screens, flying coins and the start of a deal. The board
 * and the reward screen both get ShowMergeReward, so a reward looks the same wherever it was
 * claimed.
 */
using Coralby.Game.Common;
using Coralby.Game.Config;
using Coralby.Game.MiniGames;
using Coralby.Game.Player;
using Coralby.Game.Table;

namespace Coralby.Game.Screens;

// The sweets. No button leads there: only previews open them.
partial class GameViewController
{
    public void ShowMiniGameMergeGameUI() => showUIController.Show(GameViewConfigEnum.MiniGameMergeGameUI, new MiniGameMergeGameUIData
    {
        playCtrl = GetGameCtrl().MiniGameMergeCtrl,
        ShowRewardUI = () => showUIController.Show(GameViewConfigEnum.MiniGameMergeRewardUI,
            new MiniGameMergeRewardUIData(GetGameCtrl().MiniGameMergeCtrl, ShowMergeReward)),
        StartMainGame = () => PlayForMiniGame(GameViewConfigEnum.MiniGameMergeGameUI, GameStartType.MiniGameMerge),
        onClickHelp = () => showUIController.Show(GameViewConfigEnum.MiniGameMergeHelpUI),
        ShowClaimUIWithOpenChest = ShowMergeReward,
        FlyCoinAction = FlyCoins,
        ShowBoardIsFull = () => showUIController.Show(GameViewConfigEnum.MessageUI, new MessageDialogUIData
        {
            TitleInfo = TextConfigManager.GetText("MergeSweety_Page_Notice_title"),
            ContentInfo = TextConfigManager.GetText("MergeSweety_Page_Notice_tips"),
            ButtonInfo = [new(TextConfigManager.GetText("MergeSweety_Page_Notice_btn_OK"))],
        }),
    });

    void ShowMergeReward(CommonRewardItemData reward)
    {
        // ClaimMergeTimeReward splits rewards by the same item class when it pays: a fish goes to
        // the aquarium, anything else to the inventory. Keep both in step.
        if (ItemHelper.GetItemClass(reward.ID) == ItemClass.eFish) ShowWonFish(reward.ID, "Merge_title");
        else ShowClaimUI(ItemGotSourceType.minigame_merge, [reward]);
    }
}
