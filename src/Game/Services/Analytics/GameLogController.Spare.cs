/*
 * Reports the stages of an interstitial ad and supplies names and values for reports. Request,
 * impression, close and failure go through ReportInterstitialEvent with the results "0" to "3" in
 * that order; the first two also go to thirdLogSDKController, which counts them. The methods that
 * name modes, sources and ads only map an enum value to text and need no State. LogImplement and
 * GetVisitorID read Current and cope with null, so they can be used before Init. The methods with
 * empty bodies do nothing.
 */
using Coralby.Game.Config;
using Coralby.Game.Framework;
using Coralby.Game.Player;
using Coralby.Game.Solitaire;
using static Coralby.Game.Services.GameLogEventParams;

namespace Coralby.Game.Services;

partial class GameLogController
{
    /// <summary>
    /// A mode without a case of its own, such as None, is reported as "normal".
    /// </summary>
    public static string GetGameModeNameForLog(SolitaireMode mode) => mode switch
    {
        SolitaireMode.DailyChallenge => "challenge",
        SolitaireMode.Bet => "bet",
        _ => "normal",
    };

    /// <summary>
    /// Sources other than coin and ad, including unknown, are reported as "from_inventory".
    /// </summary>
    public static string GetItemSourceNameForLog(ItemUsedSourceType source) => source switch
    {
        ItemUsedSourceType.coin => "from_coin",
        ItemUsedSourceType.ad => "from_rv",
        _ => "from_inventory",
    };

    /// <summary>Returns the properties of the player that can be added to reports.</summary>
    public static Dictionary<string, int> GetCommonUserPropertyDict() => GameCtrl.Instance is not { collectMissionCtrl: var missions } ? [] : new()
    {
        ["user_mission_total"] = missions.GetFinishedMissionCount(forView: false),
        ["user_mission_step_total"] = missions.GetFinishedSegmentCount(forView: false),
    };

    /// <summary>
    /// Only stores the source in GameLogImplement and sends nothing; the next call replaces it.
    /// </summary>
    public static void SetInterstitialSource(InterstitialAdsSourceType source) =>
        ReportSafely(state => state.logImplement.InterstitialAdsSourceTypeValue = source);

    public static void AdsInterstitialRequest(InterstitialAdsSourceType source) => ReportSafely(state =>
    {
        // A request carries no unit or network, as neither is among the arguments at this stage.
        ReportInterstitialEvent("0");
        state.thirdLogSDKController.AdsInterstitialRequest();
    });

    public static void AdsInterstitialImpression(InterstitialAdsSourceType source, string unitId, string networkName) => ReportSafely(state =>
    {
        ReportInterstitialEvent("1", GetAdUnitParameters(unitId, networkName));
        // Triggered by the impression and not by the request, so a request that brings no ad
        // leaves this one-off event alone.
        state.gameCtrl.OneOffEventCtrl.TriggerOnce(OneOffEventType.InsertVideoShow);
        state.thirdLogSDKController.AdsInterstitialImpression();
    });

    /// <summary>
    /// Sends the result with the unit and network but leaves the saved counters as they are, since
    /// thirdLogSDKController is not called.
    /// </summary>
    public static void AdsInterstitialClose(InterstitialAdsSourceType source, string unitId, string networkName) =>
        ReportSafely(_ => ReportInterstitialEvent("2", GetAdUnitParameters(unitId, networkName)));

    /// <summary>
    /// Like the request, a failure has no unit or network to report. It isn't counted as an
    /// impression.
    /// </summary>
    public static void AdsInterstitialFail(InterstitialAdsSourceType source) => ReportSafely(_ => ReportInterstitialEvent("3"));

    /// <summary>
    /// The enum member's name is used as it stands: rv_ingame gives "rv_rv_ingame". Renaming a
    /// member changes the reported text.
    /// </summary>
    public static string GetRvAdsSourceNameForLog(RVAdsSourceType source) => $"rv_{source}";

    /// <summary>
    /// Groups the places where an ad can appear under fewer names, so several sources can't be told
    /// apart in the result.
    /// </summary>
    public static string GetInterstitialAdsSourceNameForLog(InterstitialAdsSourceType source)
    {
        switch (source)
        {
            case InterstitialAdsSourceType.AppResume: return "inv_resume";
            case InterstitialAdsSourceType.BackToHomeFromLevel: return "inv_levelquit";
            // Entering a main level from home or from a game, a daily challenge and a bet level
            // share one name.
            case InterstitialAdsSourceType.EnterMainLevelFromHome or InterstitialAdsSourceType.EnterMainLevelFromGame
                or InterstitialAdsSourceType.EnterDailyChallenge or InterstitialAdsSourceType.EnterBetLevel: return "inv_levelstart";
            case InterstitialAdsSourceType.MainLevelComplete or InterstitialAdsSourceType.DailyChallengeComplete or InterstitialAdsSourceType.BetLevelComplete:
                return "inv_levelpass";
            case InterstitialAdsSourceType.LuckyWheelComplete: return "inv_wheel";
            // A source without a case logs an error and still returns a string, so callers need no
            // null check.
            default:
                Debugger.LogDError("The place of an advertisement has no name in the reports.");
                return "";
        }
    }

    /// <summary>
    /// The two fixed fields come first, then the extra ones. A request sends just "0" and
    /// "level_pass"; an impression sends "1", "level_pass" and the fields from GetAdUnitParameters.
    /// "level_pass" is the same whatever the source of the ad.
    /// </summary>
    static void ReportInterstitialEvent(string result, params (string Key, string Value)[] extraFields) =>
        Event(GameLogEvents.ADS_AD, [(Ads_Ad.AD_REULT, result), (Ads_Ad.AD_WHAT, "level_pass"), .. extraFields]);

    /// <summary>Source of the data in reports; null before <see cref="Init"/>.</summary>
    public static GameLogImplement? LogImplement => Current?.logImplement;

    /// <summary>
    /// Returns "" while Current is null, so a caller has to be ready for an empty id before Init.
    /// </summary>
    public static string GetVisitorID() => Current?.gameCtrl.AppService.GetVisitorId() ?? "";

    // No service receives these reports.
    public static void OpenByNotify(string notifyId, string notifySource, string isResume) { }
    public static void AppLaunchSetOnce() { }
    public static void OnAppPause(bool isPaused) { }
    public static void OnAppFocus(bool isFocus) { }
    public static void OnAppResumeNormal() { }
    public static void FirstLevelLogShowOthersUI(GameViewConfigEnum viewId, bool isShow) { }
    public static void FirstLevelLogOthersOperation(string operation) { }
    /// <summary>
    /// The parameter has the base type Enum, so the caller's value is boxed even though the body is
    /// empty.
    /// </summary>
    public static void BetModeEvent(Enum eventType) { }
    public static void GTAStartTutorial() { }
    public static void GTACompleteTutorial() { }
    public static void BeginDailyAdjust() { }
    public static void SendNotificationTipShow() { }
    public static void SendNotificationTipClose(bool sureClick) { }
    public static void GDPRInfo() { }
    public static void SettingsBtn(string buttonName, int state) { }
    public static void Redeem(string result, Dictionary<string, int> items) { }
    public static void ThemeUnlock(int themeId) { }
    public static void ThemeSelect(int id) { }
    public static void ShowUpgradeView() { }
    public static void CloseUpgradeView() { }
    public static void LaterShowUpgradeView() { }
    public static void UpdateApplication() { }
    /// <summary>
    /// Gained items send nothing through this method, whereas gained currency is reported by
    /// CurrencyAdd.
    /// </summary>
    public static void ItemAdd(int itemID, int count, ItemGotSourceType source) { }
    public static void ItemUseTarget(int itemID, string target) { }
    public static void LogDailyMissionBoxReward(int index) { }
    /// <summary>
    /// A tap sends nothing and has no result code, unlike the request, impression, close and
    /// failure of an interstitial ad.
    /// </summary>
    public static void AdsInterstitialTap(string unitId, string networkName) { }
    public static void MiniMergeActivityStart() { }
    public static void MiniMergeActivityEnd() { }
    public static void MiniMergeGuide(GuideEventType guide) { }
    public static void MiniGameDiceEvent(int claimedRewardCount) { }
}
