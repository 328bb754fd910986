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

    static AdjustEventTracking Attribution => AdjustEventTracking.Instance;
    static FirebaseEventTracking Analytics => FirebaseEventTracking.Instance;
    static FacebookEventTracking Social => FacebookEventTracking.Instance;

    public void Init(string clientId, GameCtrl gameController)
    {
        Init(gameController);
        clientID = clientId;
        Analytics.Init(gameController.AppService.GetVisitorId());
    }

    public bool IsInWhiteList() => !BackDoorCtrl.Instance.IgnoreDeviceWhiteList && WhiteListMgr.IsInGameLogWhiteList(clientID);

    public void OnAppInstall()
    {
        if (IsInWhiteList() || saveData.appInstallTimeInSecs > 0) return;
        saveData.appInstallTimeInSecs = TimeUtil.GetUtcDtSec();
    }

    /// <param name="loginDayCount">Days on which the game was opened.</param>
    /// <param name="timesInToday">How often the game was opened today, including this time.</param>
    public void OnAppLaunch(int loginDayCount, int timesInToday)
    {
        Attribution.InitDataAboutTA(gameCtrl.AppService.GetVisitorId(), "");
        if (IsInWhiteList()) return;
        if (saveData.launchCount <= 0) Analytics.LogEvent(GameLog3rdEvents.APP_INSTALL);
        Analytics.LogEvent(GameLog3rdEvents.APP_LAUNCH);
        saveData.launchCount++;
        if (timesInToday == 1 && GameLog3rdEvents.GetLoginDaysEventName(loginDayCount) is { Length: > 0 } days)
        {
            Attribution.LogEvent(days);
            Analytics.LogEvent(days);
        }
        Social.LogEvent(GameLog3rdEvents.Login);
        Attribution.LogEvent(GameLog3rdEvents.Login);
        if (loginDayCount == 7) Social.LogEvent("fb_mobile_search");
        else if (loginDayCount == 2) Social.LogEvent("fb_mobile_rate");
        if (timesInToday == 1) LogToAllServices(GameLog3rdEvents.Login_DAY);
    }

    public void OnFirstFinishedLoading()
    {
        if (IsInWhiteList()) return;
        Attribution.LogEvent(GameLog3rdEvents.FIRST_LOADING_COMPLETE);
        Social.LogEvent(GameLog3rdEvents.FIRST_LOADING_COMPLETE);
    }

    public void OnLogin(bool isSuccess, string userId)
    {
        if (!isSuccess || saveData.isUserRegistered || IsInWhiteList()) return;
        Attribution.LogEvent(GameLog3rdEvents.NEW_REGISTER);
        Social.LogEvent("fb_mobile_complete_registration");
        Analytics.LogEvent(GameLog3rdEvents.NEW_REGISTER);
        saveData.isUserRegistered = true;
    }

    public void OnLevelEnd(int level, LevelEndType endType)
    {
        if (endType != LevelEndType.success || IsInWhiteList()) return;
        if (GameLog3rdEvents.GetLevelAchievedEventName(level) is { Length: > 0 } achieved)
        {
            Attribution.LogEvent(achieved);
            Analytics.LogEvent(achieved);
        }
        Attribution.LogEvent(GameLog3rdEvents.NEW_MAXLEVEL_FINISHED, CreateParameters("level", level));
        Analytics.LogEvent(GameLog3rdEvents.NEW_MAXLEVEL_FINISHED);
        var milestone = level switch
        {
            1 => "fb_mobile_tutorial_completion",
            3 => "fb_mobile_achievement_unlocked",
            20 => "fb_mobile_add_to_wishlist",
            50 => "fb_mobile_level_achieved",
            _ => "",
        };
        if (milestone != "") Social.LogEvent(milestone);
        Social.LogEvent(GameLog3rdEvents.NEW_MAXLEVEL_FINISHED, CreateParameters("fb_level", level));
    }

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
        LogVideoEvent(GameLog3rdEvents.ADS_RV_CLICK, ++saveData.AdsRVClickCount);
    }

    public void AdsRVImpression(RVAdsSourceType source)
    {
        if (IsInWhiteList()) return;
        LogVideoEvent(GameLog3rdEvents.ADS_RV_IMPRESSION, ++saveData.AdsRVClickImpressionCount);
    }

    public void AdsRVReward(RVAdsSourceType source)
    {
        if (IsInWhiteList()) return;
        saveData.AdsRVClickRewardCount++;
        if (source == RVAdsSourceType.rv_ingame) saveData.AdsRVClickRewardCountInGame++;
        Attribution.LogEvent(GameLog3rdEvents.ADS_RV_REWARD);
        Social.LogEvent("fb_mobile_content_view", Count(saveData.AdsRVClickRewardCount));
        Analytics.LogEvent(GameLog3rdEvents.ADS_RV_REWARD);
        LogToAllServices(GameLog3rdEvents.GetAdsRvTotalTimesEventName(gameCtrl.AdsCtrl.GetRVAdSuccessCount()));
    }

    public void LogRvUseMagic() => LogUnlessWhitelisted(GameLog3rdEvents.RV_MAGIC);
    public void LogRVDailyReward() => LogUnlessWhitelisted(GameLog3rdEvents.RV_DAILY_REWARD);
    public void LogRVLevelPassReward() => LogUnlessWhitelisted(GameLog3rdEvents.RV_PASS);
    public void LogRVHome() => LogUnlessWhitelisted(GameLog3rdEvents.RV_HOME);
    public void LogRvLuckWheel() => LogUnlessWhitelisted(GameLog3rdEvents.RV_LUCK_WHEEl);
    public void LogRvMultiTimesInLevel() => LogUnlessWhitelisted(GameLog3rdEvents.RV_MULTITIMES_INLEVEL);

    public void AdsPaidEvent(Dictionary<string, string> parameters) => Attribution.LogEventForAdRevenue(GameLog3rdEvents.AD_REVENUE_ADJUST, parameters);

    public void AdsPaidEvent001(Dictionary<string, string> parameters)
    {
        Analytics.LogEvent(GameLog3rdEvents.ADS_REVENUE_001, parameters);
        Analytics.LogEvent(GameLog3rdEvents.ADS_IMPRESSION_REVENUE, parameters);
    }

    public void AdsPaidEvent01(Dictionary<string, string> parameters) => Analytics.LogEvent(GameLog3rdEvents.ADS_REVENUE_01, parameters);

    /// <param name="percentLevelId">1 to 5, for the top 10 to 50 percent of all players.</param>
    public void AdsPaidEventNewPercentLevel(int percentLevelId, Dictionary<string, string> parameters)
    {
        if (percentLevelId is < 1 or > 5) Debugger.LogDError($"There is no event for the revenue level {percentLevelId}.");
        else Analytics.LogEvent(FormattableString.Invariant($"AdLTV_OneDay_Top{percentLevelId}0Percent"), parameters);
    }

    void LogVideoEvent(string name, int count)
    {
        Attribution.LogEvent(name);
        Social.LogEvent(name, Count(count));
        Analytics.LogEvent(name, Count(count));
    }

    void LogUnlessWhitelisted(string name)
    {
        if (!IsInWhiteList()) LogToAllServices(name);
    }

    static void LogToAllServices(string name, Dictionary<string, string>? parameters = null)
    {
        if (name == "") return;
        Attribution.LogEvent(name, parameters);
        Social.LogEvent(name, parameters);
        Analytics.LogEvent(name, parameters);
    }

    static Dictionary<string, string> Count(int count) => CreateParameters("count", count);

    static Dictionary<string, string> CreateParameters(string key, int value) => new() { [key] = value.ToString(CultureInfo.InvariantCulture) };
}
