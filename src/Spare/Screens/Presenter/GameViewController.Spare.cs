using Coralby.Game.Common;
using Coralby.Game.Config;
using Coralby.Game.Framework;
using Coralby.Game.Player;
using Coralby.Game.Services;

namespace Coralby.Game.Screens;

public static class GameViewControllerExtensions
{
    extension(GameViewController viewController)
    {
        /// <summary>Explains to new players that deals bring coins, and coins buy fish.</summary>
        public void ShowFishCycleDesUI() => viewController.ShowCommonSystemFlowUI(new(
            [AAConst.GetUIAddress("ui_course_1"), AAConst.GetUIAddress("ui_common_coin_4"), AAConst.GetUIAddress("ui_course_2")],
            ["FishCycleDes_NewDeal", "FishCycleDes_GetCoin", "FishCycleDes_BuyFish"]));

        /// <summary>Updates the settings window, if it is open.</summary>
        public static void RefreshSettingUI() => GameMain.Event.Broadcast(MessageEventName.UI_SETTING_REFRESH);

        /// <summary>Shows rewards that were granted before, in a chest that opens.</summary>
        /// <param name="claim">Called when the player claims the rewards. Has to close the window.</param>
        public void ShowClaimWithOpenChestUI(ItemGotSourceType source, List<CommonRewardItemData> rewards, int chestId, Action claim) =>
            viewController.showUIController.Show(GameViewConfigEnum.ClaimWithOpenChestUI, new ClaimUIData
        {
            withOpenChestAni = true, chestTemplateName = FormattableString.Invariant($"Effect_StarRewardChest_{chestId}"),
            ClaimSourceType = source, RewardItems = rewards, ClaimClickCallBack = claim, FlyCoinAction = viewController.FlyCoins,
            FlyDiamondAction = viewController.FlyDiamond, FlyCardBackOrFaceAction = viewController.FlyCardBackOrFace,
        });

        /// <summary>Shows the given message, such as the question whether to leave a deal.</summary>
        public void MessageMiniMergeConfirmUI(MessageDialogUIData data) =>
            viewController.showUIController.Show(GameViewConfigEnum.MessageMiniMergeConfirmUI, data);

        /// <summary>Returns the source under which a video's reward is counted.</summary>
        public static ItemGotSourceType GetItemGotType(RVAdsSourceType source) =>
            source == RVAdsSourceType.rv_ingame ? ItemGotSourceType.game_rv : ItemGotSourceType.exitshop_rv;

        /// <summary>Tells the player that no video could be loaded. Calls back when they have confirmed it.</summary>
        public void ShowRVFail(Action okCallback) =>
            viewController.showUIController.Show(GameViewConfigEnum.RvLoadFailUI, new RvLoadFailUIData(okCallback));

        /// <summary>Explains what the solved deals of a month are for.</summary>
        public void ShowDailyChallengeMonthTip() => viewController.ShowMessageUIWithSingleOption(
            TextConfigManager.GetText("Message_DailyChallengeMonthTip_Title"), TextConfigManager.GetText("Message_DailyChallengeMonthTip_Content"),
            TextConfigManager.GetText("Message_OK_Button"), withCloseBtn: true, okAction: null);

        public void ShowMessageUIWithSingleOption(string title, string content, string button, bool withCloseBtn, Action? okAction) =>
            viewController.ShowMessage(title, content, withCloseBtn, new ButtonBaseInfo(button, okAction));

        public void ShowMessageUIWithTwoOptions(string title, string content, string leftButtonText, string rightButtonText, bool withCloseBtn,
            Action? leftAction, Action? rightAction) =>
            viewController.ShowMessage(title, content, withCloseBtn, new(leftButtonText, leftAction), new(rightButtonText, rightAction));

        void ShowMessage(string title, string content, bool withCloseBtn, params List<ButtonBaseInfo> buttons) =>
            viewController.showUIController.Show(GameViewConfigEnum.MessageUI,
                new MessageDialogUIData { TitleInfo = title, ContentInfo = content, OwnCloseButton = withCloseBtn, ButtonInfo = buttons });

        /// <summary>Shows a wait window that blocks the game until <see cref="CloseWaitUI"/>.</summary>
        public void ShowCommonMask(string content = "") => viewController.showUIController.Show(GameViewConfigEnum.WaitDialogUI,
            new WaitDialogUIData { WaitUIType = WaitUIType.Wait, IsHasCloseBtn = false, Content = content });

        public void CloseWaitUI() => viewController.showUIController.Close(GameViewConfigEnum.WaitDialogUI);

        /// <summary>Returns the data of a wait window that loads a video and passes the result to the callback.</summary>
        public WaitDialogUIData GetWaitUIForPlayRV(Action<HiRewardVideoStatus> callback, RVAdsSourceType source) => new()
        {
            RvCallBack = callback, ViewType = source, CanPlayRV = viewController.GetGameCtrl().IsRewardVideoAvailable,
            PlayRVAction = (onStatus, placement) => viewController.ShowRewardVideoAd(placement, onStatus),
        };

        /// <summary>Shows a wait window for an interstitial ad. There never is one, so the callback always receives NotReady.</summary>
        public void ShowInterstitialAdLoading(InterstitialAdsSourceType source, Action<InterstitialStatus>? onFinished,
            Action<bool>? onDisplayResult = null) =>
            viewController.showUIController.Show(GameViewConfigEnum.RvLoadingUI, new RvLoadingUIData
            {
                WaitType = WaitType.WAIT_LoadInterstitialAd, HasContent = false, Content = "RV_loading", InterAdSourceType = source,
                InterAdCallback = onFinished, ReadyState = onDisplayResult, PlayInterstitialAdAction = viewController.ShowInterstitialAds,
                OverTimeAction = viewController.ShowRVFail,
            });

        /// <summary>Formats values as a URL query: "name=Marina&amp;level=3".</summary>
        public static string ArrayToUrlValuePair(IReadOnlyDictionary<string, string> values) =>
            string.Join('&', values.Select(static pair => $"{Uri.EscapeDataString(pair.Key)}={Uri.EscapeDataString(pair.Value)}"));
    }
}
