namespace Coralby.Game.Services;

/// <summary>Data about this installation. Times are Unix seconds; "local" ones treat local time as if it were UTC.</summary>
public sealed class AppServiceRecordData
{
    public int installVer, prevVer;

    /// <summary>Highest version that was started; 0 = never started.</summary>
    public int ver;

    public long installUtcTime, lastPurchasedUtcTime, appLaunchtcTime, lastAppLaunchtcTime;
    public string userID = "", clientID = "", visitorId = "", countryName = "unknown";
    public int debugUser;
    public int openCount, todayOpenCount, localTodayOpenCount, launchCount;
    public long sessionBegUtcTime, sessionEndUtcTime;

    /// <summary>Start of the day's first session, in Unix seconds; 0 = never.</summary>
    public long dlyOpenUtcTime, dlyOpenLocalTime;

    public long todayPlaySec, totalPlaySec;
    public float totalPurePlaySec;
    public long lastUpdateDialogShowTime;
    public string adjustAttributionInfo = "";
    public int alreadySendAdjustLogInfo;

    /// <summary>Number of days on which the game was opened.</summary>
    public int playday;
}
