/*
 * Keeps the counters and timestamps of this installation in its save record. Init fills in missing
 * ids, compares the stored version with the running one and registers the one-second tick and the
 * pause callback. OnLoadingBarFinished opens the first session; after that, OnAppPauseOrResume
 * closes and opens sessions, and isAppPause tells the tick whether to count. When the local date
 * changes during play, the tick closes the session and opens another, so that the new day is
 * counted.
 */
using Coralby.Engine;
using Coralby.Game.Config;
using Coralby.Game.Framework;
using Coralby.Game.Player;

namespace Coralby.Game.Services;

/// <summary>Keeps the books of this installation: versions, openings, days and time of play. It notices when a new day begins.</summary>
public sealed class AppServiceController : BaseRecordCtrl<AppServiceRecordData>
{
    /// <summary>Whoever comes back sooner has not left.</summary>
    const int ShortestAbsence = 30;

    /// <summary>
    /// True until the first session opens, so a pause during loading adds no play time and the tick
    /// counts nothing.
    /// </summary>
    bool isAppPause = true;

    public override string SaveContentKey => SaveModleName.AppService;

    /// <summary>The number of the running program.</summary>
    public int Version => FeatureConfigMgr.GetValueByKey<int>(
        GameBuildSettings.DistChannel == DistChannel.Apple ? FeatureConfigEnum.AppConfig_VersionCodeApple : FeatureConfigEnum.AppConfig_VersionCodeGoogle);

    /// <summary>The version that the player started with.</summary>
    public int InstallVersion => saveData.installVer;

    public int PreviousVersion => saveData.prevVer;

    /// <summary>The first start, or the first one after an update.</summary>
    public bool IsNewInstall { get; private set; }

    public bool InstallByUpdate { get; private set; }

    public int TodayOpenCount => saveData.todayOpenCount;
    public int LocalTodayOpenCount => saveData.localTodayOpenCount;
    public int AppOpenCount => saveData.openCount;
    public int AppLaunchCount => saveData.launchCount;
    public int PlayDay => saveData.playday;
    public int TotalPurePlaySec => (int)saveData.totalPurePlaySec;

    public string GetClientId() => saveData.clientID;

    public string GetVisitorId() => saveData.visitorId;

    /// <summary>
    /// Hands out the live record, not a copy; changing a field through it doesn't set IsNeedSave.
    /// </summary>
    public AppServiceRecordData GetAppServiceData() => saveData;

    public override void Init(GameCtrl gameController)
    {
        base.Init(gameController);
        var now = TimeUtil.GetUtcDtSec();
        if (saveData.installVer == 0) saveData.installVer = Version;
        if (saveData.clientID == "") saveData.clientID = World.Current.Device.InstallId;
        if (saveData.visitorId == "") saveData.visitorId = Guid.NewGuid().ToString();
        // Must run before ver is raised below. Stored 12 and running 15 gives prevVer 12 and sets
        // both flags; stored 15 and running 12 sets neither.
        if (saveData.ver == 0)
        {
            saveData.installUtcTime = saveData.lastAppLaunchtcTime = now;
            IsNewInstall = true;
        }
        else if (saveData.ver < Version)
        {
            saveData.prevVer = saveData.ver;
            IsNewInstall = InstallByUpdate = true;
        }
        // An older program leaves the newest number there: the way back to that is no update.
        saveData.ver = Math.Max(saveData.ver, Version);
        saveData.appLaunchtcTime = now;
        TimeUpdateMgr.Instance.AddUpdateToArray(EachSecond, UpdateFunType.second);
        ApplicationMgr.Instance.RegisterApplicationPause(OnAppPauseOrResume);
        AddLaunchCount();
        IsNeedSave = true;
    }

    /// <summary>The game stands before the player: his session begins.</summary>
    public void OnLoadingBarFinished()
    {
        OnAppPauseOrResume(isPause: false);
        gameCtrl.PlayerInfoCtrl.OnLoadingBarFinished();
    }

    public void FakeReboot()
    {
        saveData.appLaunchtcTime = TimeUtil.GetUtcDtSec();
        AddLaunchCount();
        IsNeedSave = true;
    }

    /// <summary>
    /// A repeated pause adds no time, because the session is already closed. A session begun at
    /// 1000 and paused at 1300 adds 300 to both sums.
    /// </summary>
    void OnAppPauseOrResume(bool isPause)
    {
        var now = TimeUtil.GetUtcDtSec();
        if (!isPause)
        {
            saveData.sessionBegUtcTime = now;
            AddOpenCount();
        }
        else if (!isAppPause)
        {
            saveData.sessionEndUtcTime = now;
            // A clock that was set back takes no time away.
            var seconds = Math.Max(0, now - saveData.sessionBegUtcTime);
            saveData.totalPlaySec += seconds;
            saveData.todayPlaySec += seconds;
        }
        isAppPause = isPause;
        IsNeedSave = true;
    }

    /// <summary>
    /// Compares now with the end of the last closed session: after an end at 1000, a start at 1029
    /// isn't counted, one at 1030 is. Before the first session has ever opened, nothing is counted.
    /// </summary>
    void AddLaunchCount()
    {
        if (saveData.dlyOpenUtcTime > 0 && TimeUtil.GetUtcDtSec() - saveData.sessionEndUtcTime >= ShortestAbsence) saveData.launchCount++;
    }

    void AddOpenCount()
    {
        // The UTC day and the local day are judged separately. At UTC+2, a first session at 21:00
        // UTC and a second at 22:30 UTC make todayOpenCount 2 but localTodayOpenCount 1.
        if (IsOtherDay(saveData.dlyOpenUtcTime, TimeUtil.GetUtcDtSec()))
        {
            saveData.dlyOpenUtcTime = TimeUtil.GetUtcDtSec();
            saveData.todayOpenCount = 1;
            saveData.playday++;
            saveData.todayPlaySec = 0;
        }
        else saveData.todayOpenCount++;

        if (IsOtherDay(saveData.dlyOpenLocalTime, TimeUtil.GetLocalDtSec())) EnterNewLocalDay();
        else saveData.localTodayOpenCount++;
        saveData.openCount++;
    }

    void EnterNewLocalDay()
    {
        // Stored before EnterNewDay is called, so that code run from there already finds the new
        // day in the record.
        saveData.dlyOpenLocalTime = TimeUtil.GetLocalDtSec();
        saveData.localTodayOpenCount = 1;
        gameCtrl.EnterNewDay();
    }

    void EachSecond()
    {
        if (isAppPause) return;
        saveData.totalPurePlaySec++;
        if (!IsOtherDay(saveData.dlyOpenLocalTime, TimeUtil.GetLocalDtSec())) return;
        // The pause must come first: it books the elapsed seconds before AddOpenCount can reset
        // todayPlaySec.
        OnAppPauseOrResume(isPause: true);
        OnAppPauseOrResume(isPause: false);
    }

    /// <summary>
    /// A timestamp of 0 means that no day is recorded yet, which counts as another day.
    /// </summary>
    static bool IsOtherDay(int last, int now) => last <= 0 || TimeUtil.DiffDays(TimeUtil.SecToDateTime(now), TimeUtil.SecToDateTime(last)) != 0;
}
