using Coralby.Engine;
using Coralby.Game.Framework;

namespace Coralby.Game.Services;

partial class AppServiceController
{
    public int PreviousVersion => saveData.prevVer;

    public long FristInstallTime => saveData.installUtcTime;
    public int AppOpenCount => saveData.openCount;
    public int LocalTodayOpenCount => saveData.localTodayOpenCount;
    public long LastOpenTime => saveData.sessionBegUtcTime;
    public int AppLaunchCount => saveData.launchCount;

    public long SessionPlaySeconds => TimeUtil.GetUtcDtSec() - saveData.sessionBegUtcTime;
    public long TotalPlaySeconds => saveData.totalPlaySec + (isAppPause ? 0 : SessionPlaySeconds);
    public long TodayPlaySeconds => saveData.todayPlaySec + (isAppPause ? 0 : SessionPlaySeconds);

    /// <summary>Seconds of play in this session, without pauses.</summary>
    public int PureSessionPlaySeconds => (int)sessionPurePlaySeconds;

    /// <summary>Seconds of play in all sessions, without pauses.</summary>
    public int TotalPurePlaySec => (int)(saveData.totalPurePlaySec + unrecordedPlaySeconds);

    /// <summary>Seconds between the last session and this one; 0 in the first.</summary>
    public long LastInactiveSeconds => saveData.sessionEndUtcTime == 0 ? 0 : saveData.sessionBegUtcTime - saveData.sessionEndUtcTime;

    /// <summary>Whether the player has come back after a week or more.</summary>
    public bool IsUserReturn => saveData.sessionEndUtcTime > 0
        && TimeUtil.DiffDaysByDistance(World.Current.Clock.Utc, TimeUtil.SecToDateTime(saveData.sessionEndUtcTime)) > LongAbsenceDays;

    public string SystemLanguage => World.Current.Device.Language;

    public long LastUpdateDialogShowTime { get => saveData.lastUpdateDialogShowTime; set => saveData.lastUpdateDialogShowTime = value; }

    /// <summary>How the player found the game, as reported by an external service.</summary>
    public string GetAdjustAttributioninfo() => saveData.adjustAttributionInfo;

    public void SetAdjustAttributioninfo(string info) => saveData.adjustAttributionInfo = info;

    /// <summary>1 once the information of <see cref="GetAdjustAttributioninfo"/> was reported, else 0.</summary>
    public int GetAlreadySendAdjustGTAInfo() => saveData.alreadySendAdjustLogInfo;

    /// <param name="sentFlag">1 = sent.</param>
    public void SetAlreadySendAdjustLogInfo(int sentFlag) => saveData.alreadySendAdjustLogInfo = sentFlag;

    public void SetUserID(string id)
    {
        if (id == saveData.userID) return;
        if (saveData.userID != "") Debugger.LogDError("The service gave the player another id; it counts from now on.");
        saveData.userID = id;
    }

    public void SetCountryName(string country) => saveData.countryName = country;
}
