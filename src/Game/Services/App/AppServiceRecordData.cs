namespace Coralby.Game.Services;

/// <summary>What is known of this installation. Times are seconds since 1970; "local" ones count the wall clock as if it were UTC.</summary>
public sealed class AppServiceRecordData
{
    public int installVer, prevVer;

    /// <summary>0 = never started.</summary>
    public int ver;

    public long installUtcTime, lastPurchasedUtcTime, appLaunchtcTime, lastAppLaunchtcTime;
    public string userID = "", clientID = "", visitorId = "", countryName = "unknown";
    public int debugUser;
    public int openCount, todayOpenCount, localTodayOpenCount, launchCount;
    public long sessionBegUtcTime, sessionEndUtcTime;

    /// <summary>The first opening of the day; 0 = never.</summary>
    public long dlyOpenUtcTime, dlyOpenLocalTime;

    public long todayPlaySec, totalPlaySec;
    public float totalPurePlaySec;
    public long lastUpdateDialogShowTime;
    public string adjustAttributionInfo = "";
    public int alreadySendAdjustLogInfo;

    /// <summary>Days on which the game was opened.</summary>
    public int playday;
}
