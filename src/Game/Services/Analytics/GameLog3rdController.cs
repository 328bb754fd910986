/*
 * Turns launches, logins, finished levels, used items and ads into named events for three
 * trackers: attribution, social and analytics. Apart from the AdsPaid methods, the events are held
 * back on a device on the white list. The other methods update counters and marks in saveData and
 * then send, either to single trackers, where names or parameters differ, or through
 * LogToAllServices and LogVideoEvent. Init has to come first, because it sets the client id for
 * the white list check and starts the analytics tracker's delay.
 */
using System.Globalization;
using Coralby.Game.Config;
using Coralby.Game.Debug;
using Coralby.Game.Framework;
using Coralby.Game.Player;

namespace Coralby.Game.Services;

/// <summary>Decides which milestones are reported to the external services, and under which names. Testers' devices are left out.</summary>
public sealed partial class GameLog3rdController : BaseRecordCtrl<GameLog3rdRecordData>
{
    string clientID = "";

    public override string SaveContentKey => SaveModleName.GAME_LOG_3RD_EVENT;

    static AdjustEventTracking AttributionTracker => AdjustEventTracking.Instance;
    static FirebaseEventTracking AnalyticsTracker => FirebaseEventTracking.Instance;
    static FacebookEventTracking SocialNetworkTracker => FacebookEventTracking.Instance;

    public void Init(string clientId, GameCtrl gameController)
    {
        Init(gameController);
        clientID = clientId;
        AnalyticsTracker.Init(gameController.AppService.GetVisitorId());
    }

    /// <summary>
    /// With IgnoreDeviceWhiteList on, the list is not consulted and a listed device reports like
    /// others.
    /// </summary>
    public bool IsInWhiteList() => !BackDoorCtrl.Instance.IgnoreDeviceWhiteList && WhiteListMgr.IsInGameLogWhiteList(clientID);

    public void OnAppInstall()
    {
        // A time above 0 is kept, so later calls don't move it. A listed device stays at 0 and
        // gets its time at the first call after it has left the list.
        if (IsInWhiteList() || saveData.appInstallTimeInSecs > 0) return;
        saveData.appInstallTimeInSecs = TimeUtil.GetUtcDtSec();
    }

    /// <param name="loginDayCount">Number of days on which the game was opened.</param>
    /// <param name="timesInToday">How often the game was opened today, including this time.</param>
    public void OnAppLaunch(int loginDayCount, int timesInToday)
    {
        // Stands before the white list check, so the attribution tracker receives the visitor id
        // on listed devices, too.
        AttributionTracker.InitDataAboutTA(gameCtrl.AppService.GetVisitorId(), "");
        if (IsInWhiteList()) return;
        // launchCount is raised only after this check. The first reported launch therefore sends
        // first_open and then session_start, later ones only session_start.
        if (saveData.launchCount <= 0) AnalyticsTracker.LogEvent(GameLog3rdEvents.APP_INSTALL);
        AnalyticsTracker.LogEvent(GameLog3rdEvents.APP_LAUNCH);
        saveData.launchCount++;
        // Bound to the first opening of the day, or further launches would repeat the milestone.
        // Day 7 gives Login_Day7; day 8 gives "" and no event.
        if (timesInToday == 1 && GameLog3rdEvents.GetLoginDaysEventName(loginDayCount) is { Length: > 0 } days)
        {
            AttributionTracker.LogEvent(days);
            AnalyticsTracker.LogEvent(days);
        }
        SocialNetworkTracker.LogEvent(GameLog3rdEvents.Login);
        AttributionTracker.LogEvent(GameLog3rdEvents.Login);
        // These two depend on the day count alone, so they go out at each launch on day 7 or day
        // 2.
        if (loginDayCount == 7) SocialNetworkTracker.LogEvent("fb_mobile_search");
        else if (loginDayCount == 2) SocialNetworkTracker.LogEvent("fb_mobile_rate");
        if (timesInToday == 1) LogToAllServices(GameLog3rdEvents.Login_DAY);
    }

    /// <summary>
    /// No saved mark is checked here; the caller has to make sure that this is the first loading.
    /// </summary>
    public void OnFirstFinishedLoading()
    {
        if (IsInWhiteList()) return;
        AttributionTracker.LogEvent(GameLog3rdEvents.FIRST_LOADING_COMPLETE);
        SocialNetworkTracker.LogEvent(GameLog3rdEvents.FIRST_LOADING_COMPLETE);
    }

    public void OnLogin(bool isSuccess, string userId)
    {
        // The mark is set only after the events were sent for a successful login. A failed login,
        // or one on a listed device, leaves it unset, so a later login can still report the
        // registration.
        if (!isSuccess || saveData.isUserRegistered || IsInWhiteList()) return;
        AttributionTracker.LogEvent(GameLog3rdEvents.NEW_REGISTER);
        SocialNetworkTracker.LogEvent("fb_mobile_complete_registration");
        AnalyticsTracker.LogEvent(GameLog3rdEvents.NEW_REGISTER);
        saveData.isUserRegistered = true;
    }

    /// <summary>
    /// Reports won deals only. Level 20 sends Level_20_Achieved to attribution and analytics,
    /// User_Level to all three trackers, and fb_mobile_add_to_wishlist to the social one. Level 21
    /// sends only User_Level. The number travels as "level" for attribution and as "fb_level" for
    /// social, while analytics gets none.
    /// </summary>
    public void OnLevelEnd(int level, LevelEndType endType)
    {
        if (endType != LevelEndType.success || IsInWhiteList()) return;
        if (GameLog3rdEvents.GetLevelAchievedEventName(level) is { Length: > 0 } achieved)
        {
            AttributionTracker.LogEvent(achieved);
            AnalyticsTracker.LogEvent(achieved);
        }
        AttributionTracker.LogEvent(GameLog3rdEvents.NEW_MAXLEVEL_FINISHED, CreateParameters("level", level));
        AnalyticsTracker.LogEvent(GameLog3rdEvents.NEW_MAXLEVEL_FINISHED);
        var milestone = level switch
        {
            1 => "fb_mobile_tutorial_completion",
            3 => "fb_mobile_achievement_unlocked",
            20 => "fb_mobile_add_to_wishlist",
            50 => "fb_mobile_level_achieved",
            _ => "",
        };
        if (milestone != "") SocialNetworkTracker.LogEvent(milestone);
        SocialNetworkTracker.LogEvent(GameLog3rdEvents.NEW_MAXLEVEL_FINISHED, CreateParameters("fb_level", level));
    }

    /// <summary>
    /// Reports the magic stick and gold; other items change nothing. The saved total grows, but the
    /// event carries this use alone: 3 used after 5 saves 8 and sends "3".
    /// </summary>
    public void OnUseItem(int itemId, int count, ItemUsedSourceType useType)
    {
        if (IsInWhiteList()) return;
        if (itemId == ItemConst.MagicStick)
        {
            saveData.UseMagicCount += count;
            LogToAllServices(GameLog3rdEvents.USE_MAGIC, Count(count));
        }
        else if (itemId == ItemConst.GoldID)
        {
            saveData.UseCoinCount += count;
            LogToAllServices(GameLog3rdEvents.USE_COIN, Count(count));
        }
    }

    public void AdsRVRequest(RVAdsSourceType source)
    {
        if (IsInWhiteList()) return;
        // Raised before it is sent, so the first request reports 1.
        LogVideoEvent(GameLog3rdEvents.ADS_RV_CLICK, ++saveData.AdsRVClickCount);
    }

    public void AdsRVImpression(RVAdsSourceType source)
    {
        if (IsInWhiteList()) return;
        LogVideoEvent(GameLog3rdEvents.ADS_RV_IMPRESSION, ++saveData.AdsRVClickImpressionCount);
    }

    /// <summary>
    /// Only the social tracker gets the saved total; the other two get the bare event.
    /// </summary>
    public void AdsRVReward(RVAdsSourceType source)
    {
        if (IsInWhiteList()) return;
        saveData.AdsRVClickRewardCount++;
        if (source == RVAdsSourceType.rv_ingame) saveData.AdsRVClickRewardCountInGame++;
        AttributionTracker.LogEvent(GameLog3rdEvents.ADS_RV_REWARD);
        SocialNetworkTracker.LogEvent("fb_mobile_content_view", Count(saveData.AdsRVClickRewardCount));
        AnalyticsTracker.LogEvent(GameLog3rdEvents.ADS_RV_REWARD);
        // Uses the count kept by AdsCtrl, not the saved reward counter. A count of 3 sends
        // RVWatchCount3; for 1 or 6 the name is "" and nothing is sent.
        LogToAllServices(GameLog3rdEvents.GetAdsRvTotalTimesEventName(gameCtrl.AdsCtrl.GetRVAdSuccessCount()));
    }

    public void LogRvUseMagic() => LogVideoEvent(GameLog3rdEvents.RV_MAGIC);
    public void LogRVDailyReward() => LogVideoEvent(GameLog3rdEvents.RV_DAILY_REWARD);
    public void LogRVLevelPassReward() => LogVideoEvent(GameLog3rdEvents.RV_PASS);
    public void LogRVHome() => LogVideoEvent(GameLog3rdEvents.RV_HOME);
    public void LogRvLuckWheel() => LogVideoEvent(GameLog3rdEvents.RV_LUCK_WHEEl);
    public void LogRvMultiTimesInLevel() => LogVideoEvent(GameLog3rdEvents.RV_MULTITIMES_INLEVEL);

    public void AdsPaidEvent(Dictionary<string, string> parameters) =>
        AttributionTracker.LogEventForAdRevenue(GameLog3rdEvents.AD_REVENUE_ADJUST, parameters);

    /// <summary>
    /// Sends the same parameters under two names. If they contain "value", its text must be a
    /// number in invariant format, because the analytics tracker parses it.
    /// </summary>
    public void AdsPaidEvent001(Dictionary<string, string> parameters)
    {
        AnalyticsTracker.LogEvent(GameLog3rdEvents.ADS_REVENUE_001, parameters);
        AnalyticsTracker.LogEvent(GameLog3rdEvents.ADS_IMPRESSION_REVENUE, parameters);
    }

    public void AdsPaidEvent01(Dictionary<string, string> parameters) => AnalyticsTracker.LogEvent(GameLog3rdEvents.ADS_REVENUE_01, parameters);

    /// <param name="percentLevelId">1 to 5, for the top 10 to 50 percent of all players.</param>
    public void AdsPaidEventNewPercentLevel(int percentLevelId, Dictionary<string, string> parameters)
    {
        // The 0 after the placeholder turns the level into a percentage: 3 gives
        // AdLTV_OneDay_Top30Percent. Other levels log an error and send nothing.
        if (percentLevelId is < 1 or > 5) Debugger.LogDError($"There is no event for the revenue level {percentLevelId}.");
        else AnalyticsTracker.LogEvent(FormattableString.Invariant($"AdLTV_OneDay_Top{percentLevelId}0Percent"), parameters);
    }

    /// <summary>
    /// Callers have checked the white list and raised the counter before this, whereas the overload
    /// without a count checks the list itself. The attribution tracker gets no count.
    /// </summary>
    void LogVideoEvent(string name, int count)
    {
        AttributionTracker.LogEvent(name);
        SocialNetworkTracker.LogEvent(name, Count(count));
        AnalyticsTracker.LogEvent(name, Count(count));
    }

    void LogVideoEvent(string name)
    {
        if (!IsInWhiteList()) LogToAllServices(name);
    }

    static void LogToAllServices(string name, Dictionary<string, string>? parameters = null)
    {
        // The methods that build milestone names return "" for a number that is no milestone;
        // dropping it here spares callers the check.
        if (name == "") return;
        AttributionTracker.LogEvent(name, parameters);
        SocialNetworkTracker.LogEvent(name, parameters);
        AnalyticsTracker.LogEvent(name, parameters);
    }

    /// <summary>
    /// The key must stay "count", since the analytics tracker turns the text under that key back
    /// into a number.
    /// </summary>
    static Dictionary<string, string> Count(int count) => CreateParameters("count", count);

    static Dictionary<string, string> CreateParameters(string key, int value) => new() { [key] = value.ToString(CultureInfo.InvariantCulture) };
}
