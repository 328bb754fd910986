using Coralby.Game.Common;
using Coralby.Game.Config;
using Coralby.Game.Framework;
using Coralby.Game.Services;

namespace Coralby.Game.Screens;

public static class SpareGameViewController
{
    extension(GameViewController presenter)
    {
        /// <summary>Explains what a player who knows nothing of fish does with their coins.</summary>
        public void ShowFishCycleDesUI() => presenter.ShowCommonSystemFlowUI(new(
            [AAConst.GetUIAddress("ui_course_1"), AAConst.GetUIAddress("ui_common_coin_4"), AAConst.GetUIAddress("ui_course_2")],
            ["FishCycleDes_NewDeal", "FishCycleDes_GetCoin", "FishCycleDes_BuyFish"]));

        /// <summary>Tells that no video came, and goes on when the player has read it.</summary>
        public void ShowRVFail(Action okCallback) => presenter.showUIController.Show(GameViewConfigEnum.RvLoadFailUI, new RvLoadFailUIData(okCallback));

        /// <summary>Tells what the solved deals of a month are for.</summary>
        public void ShowDailyChallengeMonthTip() => presenter.showUIController.Show(GameViewConfigEnum.MessageUI, new MessageDialogUIData
        {
            TitleInfo = TextConfigManager.GetText("Message_DailyChallengeMonthTip_Title"),
            ContentInfo = TextConfigManager.GetText("Message_DailyChallengeMonthTip_Content"),
            ButtonInfo = [new(TextConfigManager.GetText("Message_OK_Button"))],
        });
    }
}
