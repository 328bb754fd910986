using Coralby.Engine;
using Coralby.Game.Config;
using Coralby.Game.Framework;

namespace Coralby.Game.Services;

// What the rest of the game reads of the record, and what it writes.
partial class AppServiceController
{
    /// <summary>The number of the running program.</summary>
    public int Version => FeatureConfigMgr.GetValueByKey<int>(
        GameBuildSettings.DistChannel == DistChannel.Apple ? FeatureConfigEnum.AppConfig_VersionCodeApple : FeatureConfigEnum.AppConfig_VersionCodeGoogle);

    /// <summary>The version that the player started with.</summary>
    public int InstallVersion => saveData.installVer;

    public int PreviousVersion => saveData.prevVer;

    /// <summary>The first start, or the first one after an update.</summary>
    public bool IsNewInstall { get; private set; }

    public bool InstallByUpdate { get; private set; }

    public int FristInstallTime => saveData.installUtcTime;
    public int AppOpenCount => saveData.openCount;
    public int TodayOpenCount => saveData.todayOpenCount;
    public int LocalTodayOpenCount => saveData.localTodayOpenCount;
    public int LastOpenTime => saveData.sessionBegUtcTime;
    public int AppLaunchCount => saveData.launchCount;

    /// <summary>Days on which the game was opened.</summary>
    public int PlayDay => saveData.playday;

    public int SessionPlaySeconds => TimeUtil.GetUtcDtSec() - saveData.sessionBegUtcTime;
    public int TotalPlaySeconds => saveData.totalPlaySec + (isAppPause ? 0 : SessionPlaySeconds);
    public int TodayPlaySeconds => saveData.todayPlaySec + (isAppPause ? 0 : SessionPlaySeconds);

    /// <summary>Seconds in which the game really ran.</summary>
    public int PureSessionPlaySeconds => (int)sessionPurePlaySeconds;

    /// <inheritdoc cref="PureSessionPlaySeconds"/>
    public int TotalPurePlaySec => (int)(saveData.totalPurePlaySec + purePlayToWrite);

    /// <summary>How long the player was away before this session.</summary>
    public int LastInactiveSeconds => saveData.sessionEndUtcTime == 0 ? 0 : saveData.sessionBegUtcTime - saveData.sessionEndUtcTime;

    /// <summary>The player comes back after a week or more.</summary>
    public bool IsUserReturn => saveData.sessionEndUtcTime > 0
        && TimeUtil.DiffDaysByDistance(World.Current.Clock.Utc, TimeUtil.SecToDateTime(saveData.sessionEndUtcTime)) > LongAbsence;

    public string SystemLanguage => World.Current.Device.Language;

    /// <summary>Given by the game's own service, when there is one.</summary>
    public string SessionId { get; set; } = "";

    /// <summary>Why the player left last: "rate" while the page for ratings is open.</summary>
    public string LastCloseTag { get; set; } = "";

    public int LastUpdateDialogShowTime { get => saveData.lastUpdateDialogShowTime; set => Enter(ref saveData.lastUpdateDialogShowTime, value); }

    public string GetClientId() => saveData.clientID;

    public string GetVisitorId() => saveData.visitorId;

    public AppServiceRecordData GetAppServiceData() => saveData;

    /// <summary>The launch before this one is over.</summary>
    public void UpdateLastLaunchTime() => Enter(ref saveData.lastAppLaunchtcTime, saveData.appLaunchtcTime);

    public void SetUserID(string id)
    {
        if (id == saveData.userID) return;
        if (saveData.userID != "") Debugger.LogDError("The service gave the player another id; it counts from now on.");
        Enter(ref saveData.userID, id);
    }

    public void SetCountryName(string country) => Enter(ref saveData.countryName, country);

    public void SetDebugUser(int isDebugUser) => Enter(ref saveData.debugUser, isDebugUser);

    void Enter<T>(ref T field, T value)
    {
        field = value;
        IsNeedSave = true;
    }
}
