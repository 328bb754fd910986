/*
 * Answers questions from the saved ad counters and dates, and from the settings. Reaching the
 * number in RVAds_MagicEnableDeal is enough to unlock that video, while the daily reward's video
 * needs no won deals.
 */
using static Coralby.Game.Config.FeatureConfigEnum;

namespace Coralby.Game.Services;

partial class AdsCtrl
{
    public bool IsMagicRVUnlock() => gameCtrl.AllFinishedLevelCount >= gameCtrl.GetValueByKey<int>(RVAds_MagicEnableDeal);
    public bool IsDailyRewardRVUnlock() => true;
    public int GetRequestRVAdCount() => saveData.RVAdRequest;
    public int GetRVAdFailCount() => saveData.RVAdFail;
    public DateTime GetFirstWatchRVAdTime() => saveData.firstWatchRVAdTime;
    public int GetInterAdSuccessCount() => saveData.WatchInterstitialAdCount;
    public int GetInterAdRequestCount() => saveData.InterAdRequest;
    public DateTime GetFirstWatchInterAdTime() => saveData.firstWatchInterAdTime;
}
