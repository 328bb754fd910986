/*
 * Runs rewarded videos from the unlock check to the reward. Init reads the ad ids from the
 * settings and starts the ads through PlatformManager. ShowRewardVideoAd sends a request whose
 * callback leads to OnAdStatus, which translates each ADSStatus for the caller, updates the
 * counters in saveData and logs the event. LoadProfile also fills in missing UTC seconds from
 * saved dates.
 */
using Coralby.Game.Config;
using Coralby.Game.Debug;
using Coralby.Game.Framework;
using Coralby.Game.Player;
using static Coralby.Game.Config.FeatureConfigEnum;

namespace Coralby.Game.Services;

/// <summary>Decides where videos may be offered, shows them and reports their results. There are no other advertisements.</summary>
public sealed partial class AdsCtrl : BaseRecordCtrl<AdsSaveData>
{
    /// <summary>
    /// Set by LoadConfig and kept because each report in OnAdStatus names the ad unit.
    /// </summary>
    string rewardedAdId = "";

    public override string SaveContentKey => SaveModleName.ADS;

    static PlatformManager Platform => PlatformManager.Instance;

    public override void Init(GameCtrl gameController)
    {
        base.Init(gameController);
        // Comes after base.Init, because LoadConfig reads its settings through gameCtrl.
        LoadConfig();
    }

    // Each place that offers a video is unlocked by a number of won deals.
    public bool IsSummaryUIRVUnlock() => gameCtrl.AllFinishedLevelCount >= gameCtrl.GetValueByKey<int>(RVAds_LevelCompleteEnableDeal);
    /// <summary>
    /// The number itself is enough: with a setting of 5, the video is offered from the fifth won
    /// deal on.
    /// </summary>
    public bool IsHomeRVUnlock() => gameCtrl.AllFinishedLevelCount >= gameCtrl.GetValueByKey<int>(RVAds_HomeEnableDeal);

    /// <summary>Returns the coins for the video on the home screen.</summary>
    public int GetRewardVideoCoin() => gameCtrl.GetValueByKey<int>(RVAds_Reward);

    /// <summary>Whether a video can be shown at once. If not, starts to load one.</summary>
    public bool IsRewardVideoAvailable()
    {
        if (Platform.IsRewardAdReady()) return true;
        // Null keeps the load request stored earlier, if there is one. The result of this call
        // stays false even if the load ends quickly, so the caller has to ask again.
        Platform.LoadRewardAds(null);
        return false;
    }

    /// <summary>
    /// Shows a loaded video. If it is watched to its end, the callback gets <see cref="RewardVideoStatus.Successful"/>, the only status that earns
    /// the reward, and then <see cref="RewardVideoStatus.Close"/>.
    /// </summary>
    /// <param name="onDisplayResult">Receives whether anything could be shown.</param>
    public void ShowRewardVideoAd(RVAdsSourceType source, Action<RewardVideoStatus>? onStatus, Action<bool>? onDisplayResult = null)
    {
        // Set before the video starts, so that a loss of focus during it is already marked as
        // caused by a video.
        gameCtrl.SetFocusType(FocusLoseType.RvAds);
        // AdSdkManager keeps this request until the next one for rewarded videos, so the callback
        // can run many times, also for load results.
        Platform.PlayRewardAds(new()
        {
            userData = source,
            userCallback = (_, status, info) => OnAdStatus(source, status, info?.NetworkName ?? "", onStatus, onDisplayResult),
        });
    }

    /// <summary>Counts a request for a video.</summary>
    public void RequestRVAd()
    {
        // ShowRewardVideoAd doesn't count requests itself, so its caller must call this too.
        saveData.RVAdRequest++;
    }

    /// <summary>
    /// Counts earned rewards, not videos that were merely displayed.
    /// </summary>
    public int GetRVAdSuccessCount() => saveData.WatchRewardAdCount;

    protected override bool LoadProfile(string recordContent)
    {
        if (!base.LoadProfile(recordContent)) return false;
        // Runs only after the base class has loaded the record, because it reads and changes
        // saveData.
        ConvertIfMissing(ref saveData.firstWatchInterAdUtcTime, saveData.firstWatchInterAdTime);
        ConvertIfMissing(ref saveData.firstWatchRVAdUtcTime, saveData.firstWatchRVAdTime);
        return true;

        static void ConvertIfMissing(ref long seconds, DateTime date)
        {
            // 0 seconds means not set, and DateTime.MinValue means no date was saved. A value
            // already in seconds is never overwritten, so loading again changes nothing.
            if (seconds == 0 && date != DateTime.MinValue) seconds = TimeUtil.DateTimeToSec(date);
        }
    }

    void LoadConfig()
    {
        // The test ids need all three: a debug build, no developer switch to the release ids, and
        // the Google channel. Otherwise the release ids apply.
        var isTest = GameBuildSettings.IsDebug && !BackDoorCtrl.Instance.IsUseReleaseAdsKeyInDebug && GameBuildSettings.DistChannel == DistChannel.Google;
        rewardedAdId = GetSetting(AdMobSDK_RewardID_Google, AdMobSDK_RewardTestID_Google);
        Platform.InitAds(new()
        {
            adsType = Platform.GetADSType(),
            SDK_KEY = GetSetting(AdMobSDK_Key_Google, AdMobSDK_TestKey_Google),
            SDK_REWARD_ID = rewardedAdId,
            SDK_INTERSTITIAL_ID = GetSetting(AdMobSDK_InterstitialID_Google, AdMobSDK_InterstitialTestID_Google),
            SDK_BANNER_ID = GetSetting(AdMobSDK_BannerID_Google, AdMobSDK_BannerTestID_Google),
        });

        // Takes one setting of each pair, so test and release ids are never mixed.
        string GetSetting(FeatureConfigEnum key, FeatureConfigEnum testKey) => gameCtrl.GetValueByKey<string>(isTest ? testKey : key);
    }

    void OnAdStatus(RVAdsSourceType source, ADSStatus status, string network, Action<RewardVideoStatus>? onStatus, Action<bool>? onDisplayResult)
    {
        Debugger.Log(LogTag.Ads, $"ShowRewardVideoAd states: {status}");
        switch (status)
        {
            // Load results reach this callback too, but say nothing about a showing, so the caller
            // isn't told.
            case ADSStatus.eADS_LoadFailure or ADSStatus.eADS_LoadSuccess: break;
            case ADSStatus.eADS_InitFailure or ADSStatus.eADS_GetRewardFailure:
                onStatus?.Invoke(RewardVideoStatus.Failed);
                break;
            // The caller hears first that nothing was shown, then that the video failed. Only this
            // case raises RVAdFail; the failures above don't.
            case ADSStatus.eADS_PlayFailure:
                onDisplayResult?.Invoke(false);
                onStatus?.Invoke(RewardVideoStatus.Failed);
                saveData.RVAdFail++;
                break;
            // Being displayed earns nothing yet, so onStatus isn't called here.
            case ADSStatus.eADS_PlaySuccess:
                onDisplayResult?.Invoke(true);
                GameLogController.AdsRVImpression(source, rewardedAdId, network);
                break;
            case ADSStatus.eADS_TapAd:
                GameLogController.AdsRVTap(source, rewardedAdId, network);
                break;
            // Close arrives with or without a reward, so it must not be taken as a sign of
            // success.
            case ADSStatus.eADS_CloseAd:
                GameLogController.AdsRVClose(source, rewardedAdId, network);
                onStatus?.Invoke(RewardVideoStatus.Close);
                break;
            case ADSStatus.eADS_GetRewardSuccess:
                // The caller is told before the counter rises: during the callback for the first
                // reward, GetRVAdSuccessCount still returns 0.
                onStatus?.Invoke(RewardVideoStatus.Successful);
                // Must stay before the increment, because a count of 0 is what marks the first
                // reward.
                if (saveData.WatchRewardAdCount == 0) saveData.firstWatchRVAdUtcTime = TimeUtil.GetUtcDtSec();
                saveData.WatchRewardAdCount++;
                GameLogController.AdsRVReward(source, rewardedAdId, network);
                break;
            case ADSStatus.eADS_Abandon:
                onStatus?.Invoke(RewardVideoStatus.Cancel);
                break;
            // Any status without a case of its own still reaches the caller, as Other, and changes
            // no counter.
            default:
                onStatus?.Invoke(RewardVideoStatus.Other);
                break;
        }
    }
}
