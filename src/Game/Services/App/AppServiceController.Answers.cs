using Coralby.Game.Config;

namespace Coralby.Game.Services;

// Members through which the rest of the game reads and writes the saved data.
partial class AppServiceController
{
    /// <summary>Version number of the running program.</summary>
    public int Version => FeatureConfigMgr.GetValueByKey<int>(
        GameBuildSettings.DistChannel == DistChannel.Apple ? FeatureConfigEnum.AppConfig_VersionCodeApple : FeatureConfigEnum.AppConfig_VersionCodeGoogle);

    /// <summary>The first version that the player used.</summary>
    public int InstallVersion => saveData.installVer;

    /// <summary>Whether this is the first start, or the first one after an update.</summary>
    public bool IsNewInstall { get; private set; }

    public bool InstallByUpdate { get; private set; }
    public int TodayOpenCount => saveData.todayOpenCount;

    /// <summary>Number of days on which the game was opened.</summary>
    public int PlayDay => saveData.playday;

    /// <summary>Session id from the game server; empty without a server.</summary>
    public string SessionId { get; set; } = "";

    /// <summary>Why the player last left the game: "rate" while the rating page is open.</summary>
    public string LastCloseTag { get; set; } = "";

    public string GetClientId() => saveData.clientID;

    public string GetVisitorId() => saveData.visitorId;

    public AppServiceRecordData GetAppServiceData() => saveData;

    /// <summary>Saves the time of the current launch as that of the previous one.</summary>
    public void UpdateLastLaunchTime() => saveData.lastAppLaunchtcTime = saveData.appLaunchtcTime;

    public void SetDebugUser(int isDebugUser) => saveData.debugUser = isDebugUser;
}
