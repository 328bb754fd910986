/*
 * Counts interstitial requests and impressions in the saved record and reports them to the
 * trackers, unless the device is on the white list.
 */
namespace Coralby.Game.Services;

partial class GameLog3rdController
{
    public void AdsInterstitialRequest()
    {
        if (IsInWhiteList()) return;
        LogToAllServices(GameLog3rdEvents.ADS_INTERSTITIAL_REQUEST, Count(++saveData.AdsInterstitialRequestCount));
    }

    public void AdsInterstitialImpression()
    {
        if (IsInWhiteList()) return;
        saveData.AdsInterstitialImpressionCount++;
        AttributionTracker.LogEvent(GameLog3rdEvents.ADS_INTERSTITIAL_IMPRESSION);
        SocialNetworkTracker.LogEvent(GameLog3rdEvents.ADS_INTERSTITIAL_IMPRESSION, Count(saveData.AdsInterstitialImpressionCount));
        AnalyticsTracker.LogEvent(GameLog3rdEvents.ADS_INTERSTITIAL_IMPRESSION);
        // The total comes from AdsCtrl, not from the saved counter. Outside 2 to 5 the name is ""
        // and LogToAllServices sends nothing.
        LogToAllServices(GameLog3rdEvents.GetAdsInterstitialTotalTimesEventName(gameCtrl.AdsCtrl.GetInterAdSuccessCount()));
    }
}
