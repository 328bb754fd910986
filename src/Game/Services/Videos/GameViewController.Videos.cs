using Coralby.Game.Config;
using Coralby.Game.Services;

namespace Coralby.Game.Screens;

// Shows videos that the player watches for a reward.
partial class GameViewController
{
    /// <summary>Frame from which a video can be requested again. Second taps before it are ignored: the first video may not be visible yet.</summary>
    long videoBlockedUntilFrame;

    /// <summary>
    /// Shows a video, or a window that waits for one. Pay the reward only at <see cref="RewardVideoStatus.Successful"/>: the callback gets it
    /// once, when the game is visible again. Any other result must change nothing.
    /// </summary>
    /// <param name="onDisplayResult">Receives whether anything could be shown.</param>
    public void ShowRewardVideoAd(RVAdsSourceType source, Action<RewardVideoStatus>? onStatus, Action<bool>? onDisplayResult = null)
    {
        const int untilShown = 2;
        if (World.FrameNumber < videoBlockedUntilFrame) return;
        videoBlockedUntilFrame = World.FrameNumber + untilShown;
        if (GetGameCtrl().IsRewardVideoAvailable()) GetGameCtrl().ShowRewardVideoAd(source, onStatus, onDisplayResult);
        else ShowRewardAdLoading(source, onStatus, onDisplayResult);
        GameLogController.AdsRvRequest(source);
        GetGameCtrl().RequestRVAd();
    }

    public void ShowRewardAdLoading(RVAdsSourceType source, Action<RewardVideoStatus>? onStatus, Action<bool>? onDisplayResult) =>
        showUIController.Show(GameViewConfigEnum.RvLoadingUI, new RvLoadingUIData
        {
            WaitType = WaitType.WAIT_LoadRewardAd,
            MAX_WAIT_TIME = GetGameCtrl().GetValueByKey<int>(FeatureConfigEnum.RVAds_LoadingWaitTime),
            HasContent = false,
            Content = "RV_loading",
            RVAdSourceType = source,
            RewardAdCallback = onStatus,
            ReadyState = onDisplayResult,
            PlayRewardAdAction = GetGameCtrl().ShowRewardVideoAd,
            OverTimeAction = ShowRVFail,
        });

    /// <summary>Shows a tip that no video is available.</summary>
    public void ShowRVFail() => CommonTipMgr.Instance?.ShowTipByKey(CommonTipType.Normal, "RV_failed_des");
}
