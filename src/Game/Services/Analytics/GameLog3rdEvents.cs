/*
 * Supplies the event names that GameLog3rdController sends: constants for fixed events, and
 * methods that build a name from a number. Those methods first test the number against a fixed set
 * and return "" outside it, which callers take as nothing to send. AdjustEventsRef finds tokens by
 * the exact text of a name, so a name looked up there needs a matching row in the settings.
 */
namespace Coralby.Game.Services;

/// <summary>Names of the events that report milestones to the external services.</summary>
public static partial class GameLog3rdEvents
{
    public const string APP_INSTALL = "first_open";
    public const string APP_LAUNCH = "session_start";
    public const string NEW_REGISTER = "NewRegister";
    public const string FIRST_LOADING_COMPLETE = "First_Loading_Complete";
    /// <summary>
    /// The constant speaks of a request but the text of a click. ADS_RV_CLICK is likewise what
    /// AdsRVRequest sends.
    /// </summary>
    public const string ADS_INTERSTITIAL_REQUEST = "Ad_Click_Count";
    public const string ADS_INTERSTITIAL_IMPRESSION = "Ad_Impression_Count";
    public const string ADS_RV_CLICK = "Rv_Click_Count";
    public const string ADS_RV_IMPRESSION = "Rv_Impression_Count";
    public const string ADS_RV_REWARD = "Rv_Rewards_Count";
    public const string NEW_MAXLEVEL_FINISHED = "User_Level";
    /// <summary>
    /// Sent at each reported launch, whereas Login_DAY goes out only at the first one of a day.
    /// </summary>
    public const string Login = "Login_Count";
    public const string Login_DAY = "Login_Day";
    /// <summary>
    /// AdsPaidEvent001 sends this together with ADS_REVENUE_001 and the same parameters.
    /// </summary>
    public const string ADS_IMPRESSION_REVENUE = "Ad_Impression_Revenue";
    public const string AD_REVENUE_ADJUST = "AdRevenue";
    public const string ADS_REVENUE_001 = "Total_Ads_Revenue_001";
    public const string ADS_REVENUE_01 = "Total_Ads_Revenue_01";
    public const string USE_COIN = "Coin_Expended";
    public const string USE_MAGIC = "Booster_Use_Magic";
    public const string RV_MAGIC = "Rv_Magic";
    public const string RV_PASS = "Rv_Pass";
    public const string RV_DAILY_REWARD = "Rv_DailyReward";
    public const string RV_HOME = "Rv_Home";
    public const string RV_LUCK_WHEEl = "Rv_LuckyWheel";
    /// <summary>
    /// The text shares no word with the constant, so search the event file for Rv_Pointer.
    /// </summary>
    public const string RV_MULTITIMES_INLEVEL = "Rv_Pointer";

    /// <summary>Returns the name of the event if the number is a milestone; otherwise "".</summary>
    public static string GetLoginDaysEventName(int loginDayCount) => loginDayCount is >= 2 and <= 7 or 14 or 30
        ? FormattableString.Invariant($"Login_Day{loginDayCount}") : "";

    /// <inheritdoc cref="GetLoginDaysEventName"/>
    public static string GetLevelAchievedEventName(int level) =>
        level is 1 or 3 or 10 or 20 or 50 or 100 or 200 ? FormattableString.Invariant($"Level_{level}_Achieved") : "";

    /// <inheritdoc cref="GetLoginDaysEventName"/>
    public static string GetAdsRvTotalTimesEventName(int count) => count is >= 2 and <= 5 ? FormattableString.Invariant($"RVWatchCount{count}") : "";
}
