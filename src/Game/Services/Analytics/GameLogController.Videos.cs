/*
 * Reports the course of a video advertisement and the revenue of all ad formats. The reports run
 * inside ReportSafely, so they do nothing until Init has stored the State, and an exception is
 * logged instead of reaching the ad code. Data leaves by two ways: Event builds named parameters
 * for the game server, and thirdLogSDKController takes calls for the other services. The three
 * paid methods differ only in the format name and meet in ReportAdRevenue, which reports the
 * payment and then adds it to the game's own revenue count.
 */
using System.Globalization;
using Coralby.Game.Framework;
using static Coralby.Game.Services.GameLogEventParams;

namespace Coralby.Game.Services;

// Reports about videos and their revenue.
static partial class GameLogController
{
    /// <summary>
    /// Both reports share one lambda, so an exception in Event also skips the call to
    /// thirdLogSDKController. A request has RV_TYPE "0" and a close has "2".
    /// </summary>
    public static void AdsRvRequest(RVAdsSourceType source) => ReportSafely(state =>
    {
        Event(GameLogEvents.ADS_VIDEO, (Ads_Video.RV_TYPE, "0"), (Ads_Video.RV_WHAT, source.ToString()));
        state.thirdLogSDKController.AdsRVRequest(source);
    });

    public static void AdsRVImpression(RVAdsSourceType source, string unitId, string networkName) =>
        ReportSafely(state => state.thirdLogSDKController.AdsRVImpression(source));

    /// <summary>
    /// The spread adds the unit and network pairs, which makes four parameters. Their keys must
    /// differ, because Event calls ToDictionary, which throws on a duplicate, and the whole report
    /// would be lost.
    /// </summary>
    public static void AdsRVClose(RVAdsSourceType source, string unitId, string networkName) =>
        ReportSafely(_ => Event(GameLogEvents.ADS_VIDEO,
            [(Ads_Video.RV_TYPE, "2"), (Ads_Video.RV_WHAT, source.ToString()), .. GetAdUnitParameters(unitId, networkName)]));

    /// <summary>Called when a video was watched to its end.</summary>
    public static void AdsRVReward(RVAdsSourceType source, string unitId, string networkName) => ReportSafely(state =>
    {
        var rules = state.thirdLogSDKController;
        rules.AdsRVReward(source);
        // A second report for certain groups of places, after the general one that every source
        // gets. For example, game_stuck_bet leads to AdsRVReward and then LogRvUseMagic. A source
        // without a case gets only the general report.
        switch (source)
        {
            case RVAdsSourceType.daily_reward: rules.LogRVDailyReward(); break;
            case RVAdsSourceType.game_stuck_main or RVAdsSourceType.game_stuck_daily_challenge or RVAdsSourceType.game_stuck_bet: rules.LogRvUseMagic(); break;
            case RVAdsSourceType.main_level_pass_summary or RVAdsSourceType.daily_challenge_level_pass_summary or RVAdsSourceType.bet_level_pass_summary:
                rules.LogRVLevelPassReward();
                break;
            case RVAdsSourceType.home_free_coin: rules.LogRVHome(); break;
            case RVAdsSourceType.multi_inlevel_collectmission or RVAdsSourceType.multi_inlevel_diamond or RVAdsSourceType.multi_inlevel_puzzle:
                rules.LogRvMultiTimesInLevel();
                break;
            case RVAdsSourceType.lucky_wheel: rules.LogRvLuckWheel(); break;
        }
    });

    public static void AdsInterstitialPaid(string adapterName, AdInfo ad) => ReportAdRevenue("Interstitial", adapterName, ad);

    public static void AdsBannerPaid(string adapterName, AdInfo ad) => ReportAdRevenue("Banner", adapterName, ad);

    public static void AdsRvPaid(string adapterName, AdInfo ad) => ReportAdRevenue("Rewarded", adapterName, ad);

    /// <summary>
    /// The dictionary is built inside the lambda, so an error while reading the ad or the clock is
    /// caught too. Revenue has six decimals and a point in every culture: 0.0123 becomes
    /// "0.012300".
    /// </summary>
    public static void AdsPaidEvent(string adsType, string adapterName, AdInfo ad) =>
        ReportSafely(state => state.thirdLogSDKController.AdsPaidEvent(new()
    {
        ["AdFormat"] = adsType,
        ["AdNetWork"] = adapterName,
        ["AdImpressionRevenue"] = ad.Revenue.ToString("f6", CultureInfo.InvariantCulture),
        ["Currency"] = "USD",
        ["PrecisionType"] = ad.RevenuePrecision,
        ["Date"] = TimeUpdateMgr.Instance.GetRealCurUTCTime().ToString("yyyyMMdd", CultureInfo.InvariantCulture),
        ["CountryCode"] = "unknown",
    }));

    public static void AdsPaidEvent001(double revenueBeyond001) =>
        ReportSafely(state => state.thirdLogSDKController.AdsPaidEvent001(GetRevenueParameters(revenueBeyond001)));

    public static void AdsPaidEvent01(double revenueBeyond01) =>
        ReportSafely(state => state.thirdLogSDKController.AdsPaidEvent01(GetRevenueParameters(revenueBeyond01)));

    public static void AdsPaidNewPercentLevel(int percentLevelId, double stageValue) =>
        ReportSafely(state => state.thirdLogSDKController.AdsPaidEventNewPercentLevel(percentLevelId, GetRevenueParameters(stageValue)));

    static (string Key, string Value)[] GetAdUnitParameters(string unitId, string networkName) =>
        [(Ads_Video.RV_UNIT_ID, unitId), (Ads_Video.RV_CHANNEL, networkName)];

    /// <summary>
    /// The log line is written even before the State exists; the report and the count are not made
    /// then.
    /// </summary>
    static void ReportAdRevenue(string format, string adapterName, AdInfo ad)
    {
        Debugger.Log(LogTag.Ads, FormattableString.Invariant(
            $"HandleAdPaidEvent received with ad value :{ad.Revenue}, precision: {ad.RevenuePrecision}, currency:USD from ad network adapter{adapterName}"));
        AdsPaidEvent(format, adapterName, ad);
        // This has its own ReportSafely call, so the revenue is counted even if the report before
        // it has failed.
        ReportSafely(state => state.gameCtrl.AdsRevenueCtrl.AddRevenue(ad.Revenue));
    }

    /// <summary>
    /// Without a format the number keeps its full precision, unlike the six decimals of
    /// AdsPaidEvent. A very small amount gets an exponent: 0.00001 becomes "1E-05".
    /// </summary>
    static Dictionary<string, string> GetRevenueParameters(double dollars) => new()
    {
        [FirebaseEventTracking.ParameterValue] = dollars.ToString(CultureInfo.InvariantCulture),
        [FirebaseEventTracking.ParameterCurrency] = "USD",
    };
}
