using Coralby.Game.Config;

namespace Coralby.Game.Services;

// Members through which the rest of the game reads and writes the record.
partial class AppServiceController
{
    /// <summary>Version number of the running program.</summary>
    public int Version => FeatureConfigMgr.GetValueByKey<int>(
        GameBuildSettings.DistChannel == DistChannel.Apple ? FeatureConfigEnum.AppConfig_VersionCodeApple : FeatureConfigEnum.AppConfig_VersionCodeGoogle);

    /// <summary>The version that the player started with.</summary>
    public int InstallVersion => saveData.installVer;

    /// <summary>Whether this is the first start, or the first one after an update.</summary>
    public bool IsNewInstall { get; private set; }

    public bool InstallByUpdate { get; private set; }
    public int TodayOpenCount => saveData.todayOpenCount;

    /// <summary>Days on which the game was opened.</summary>
    public int PlayDay => saveData.playday;

    /// <summary>Id from the game's own service; empty without a service.</summary>
    public string SessionId { get; set; } = "";

    /// <summary>Why the player left last: "rate" while the page for ratings is open.</summary>
    public string LastCloseTag { get; set; } = "";

    public string GetClientId() => saveData.clientID;

    public string GetVisitorId() => saveData.visitorId;

    public AppServiceRecordData GetAppServiceData() => saveData;

    /// <summary>Saves the time of the current launch as that of the previous one.</summary>
    public void UpdateLastLaunchTime() => saveData.lastAppLaunchtcTime = saveData.appLaunchtcTime;

    public void SetDebugUser(int isDebugUser) => saveData.debugUser = isDebugUser;
}
