using Coralby.Game.Config;
using Coralby.Game.Services;

namespace Coralby.Game.Screens;

// Videos that the player watches for a reward.
partial class GameViewController
{
    /// <summary>The frame after which a video can be asked for again: until it shows, a second tap of an impatient hand asks for nothing.</summary>
    long videoAskedUntil;

    /// <summary>
    /// Shows a video, or waits for one with the player. Pay at <see cref="RewardVideoStatus.Successful"/> and nowhere else:
    /// it comes once, when the player sees the game again. Any other result changes nothing.
    /// </summary>
    /// <param name="displayed">Called with whether anything could be shown.</param>
    public void ShowRewardVideoAd(RVAdsSourceType source, Action<RewardVideoStatus>? finished, Action<bool>? displayed = null)
    {
        const int untilShown = 2;
        if (World.FrameNumber < videoAskedUntil) return;
        videoAskedUntil = World.FrameNumber + untilShown;
        if (GetGameCtrl().IsRewardVideoAvailable()) GetGameCtrl().ShowRewardVideoAd(source, finished, displayed);
        else ShowRewardAdLoading(source, finished, displayed);
        GameLogController.AdsRvRequest(source);
        GetGameCtrl().RequestRVAd();
    }

    public void ShowRewardAdLoading(RVAdsSourceType source, Action<RewardVideoStatus>? finished, Action<bool>? displayed) =>
        showUIController.Show(GameViewConfigEnum.RvLoadingUI, new RvLoadingUIData
        {
            WaitType = WaitType.WAIT_LoadRewardAd,
            MAX_WAIT_TIME = GetGameCtrl().GetValueByKey<int>(FeatureConfigEnum.RVAds_LoadingWaitTime),
            HasContent = false,
            Content = "RV_loading",
            RVAdSourceType = source,
            RewardAdCallback = finished,
            ReadyState = displayed,
            PlayRewardAdAction = GetGameCtrl().ShowRewardVideoAd,
            OverTimeAction = ShowRVFail,
        });

    /// <summary>Tells the player that no video came.</summary>
    public void ShowRVFail() => CommonTipMgr.Instance?.ShowTipByKey(CommonTipType.Normal, "RV_failed_des");
}
