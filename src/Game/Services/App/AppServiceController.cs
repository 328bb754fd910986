using Coralby.Engine;
using Coralby.Game.Config;
using Coralby.Game.Framework;
using Coralby.Game.Player;

namespace Coralby.Game.Services;

/// <summary>Records the versions, sessions, days played and play time of this installation, and detects when a new day begins.</summary>
public sealed partial class AppServiceController : BaseRecordCtrl<AppServiceRecordData>
{
    /// <summary>Seconds. A start after a shorter absence doesn't count as a new launch.</summary>
    const int MinAbsenceSeconds = 30;

    /// <summary>A player who stayed away for more calendar days than this counts as returning.</summary>
    const int LongAbsenceDays = 6;

    /// <summary>Seconds of play between two saves: at most this much is lost in a power failure.</summary>
    const float SaveInterval = 60;

    /// <summary>True while no session is open.</summary>
    bool isAppPause = true;

    /// <summary>Whether the game has loaded. Before that, the player's return doesn't start a session.</summary>
    bool hasGameLoaded;

    float sessionPurePlaySeconds, unrecordedPlaySeconds;
    long lastPlayTimeUpdate;

    public override string SaveContentKey => SaveModleName.AppService;

    public override void Init(GameCtrl gameController)
    {
        base.Init(gameController);
        if (GameBuildSettings.IsDebug) Debugger.SetLogEnable(GameBuildSettings.DebugLogTags.Split(','), true);
        var now = TimeUtil.GetUtcDtSec();
        if (saveData.installVer == 0) saveData.installVer = Version;
        // Read at each start, because the getter creates the id if it is missing. The storage recognises the saved game by this id.
        var installation = World.Current.Device.InstallId;
        if (saveData.clientID == "") saveData.clientID = installation;
        if (saveData.visitorId == "") saveData.visitorId = Guid.NewGuid().ToString();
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
        // An older version keeps the highest number, so that a return to the newer one doesn't count as an update.
        saveData.ver = Math.Max(saveData.ver, Version);
        saveData.appLaunchtcTime = now;
        TimeUpdateMgr.Instance.AddUpdateToArray(UpdatePlayTime, UpdateFunType.second);
        ApplicationMgr.Instance.ListenToPause(isPaused =>
        {
            ResetSessionPlayTime(isPaused);
            OnAppPauseOrResume(isPaused);
            ClearRatingCloseTag(isPaused);
        }, AppServiceHelper.FirstSortingOrder);
        AppServiceHelper.AddOnLocalDayChanged("app", OnLocalDayChanged, 0);
        AddLaunchCount();
    }

    /// <summary>Called when the game has loaded: starts the session.</summary>
    public void OnLoadingBarFinished()
    {
        hasGameLoaded = true;
        ResetSessionPlayTime(isPaused: false);
        OnAppPauseOrResume(isPaused: false);
        gameCtrl.PlayerInfoCtrl.OnLoadingBarFinished();
        gameCtrl.FinishLoadingBar();
        if (saveData.todayOpenCount <= 1) GameLogController.AppFirstLaunchToday();
    }

    public void FakeReboot()
    {
        saveData.appLaunchtcTime = TimeUtil.GetUtcDtSec();
        AddLaunchCount();
    }

    /// <summary>Returns the number of days played and the number of today's sessions, both including the next session.</summary>
    public (int Days, int TimesToday) GetNextSessionOpenCounts() =>
        IsDifferentDay(saveData.dlyOpenUtcTime, TimeUtil.GetUtcDtSec()) ? (saveData.playday + 1, 1) : (saveData.playday, saveData.todayOpenCount + 1);

    void OnAppPauseOrResume(bool isPaused)
    {
        if (!hasGameLoaded || isPaused && isAppPause) return;
        var now = TimeUtil.GetUtcDtSec();
        if (isPaused)
        {
            saveData.sessionEndUtcTime = now;
            // Never negative, even if the clock was set back.
            var seconds = Math.Max(0, now - saveData.sessionBegUtcTime);
            saveData.totalPlaySec += seconds;
            saveData.todayPlaySec += seconds;
            RecordPlayTime();
        }
        else
        {
            saveData.sessionBegUtcTime = now;
            AddOpenCount();
        }
        isAppPause = isPaused;
        Debugger.Log(LogTag.App, isPaused ? "application paused.." : "application open or resumed..");
    }

    void OnLocalDayChanged(int dayDifference)
    {
        // The player's return may have started the new day already.
        if (isAppPause || !IsDifferentDay(saveData.dlyOpenLocalTime, TimeUtil.GetLocalDtSec())) return;
        OnAppPauseOrResume(isPaused: true);
        OnAppPauseOrResume(isPaused: false);
    }

    void AddLaunchCount()
    {
        if (saveData.dlyOpenUtcTime > 0 && TimeUtil.GetUtcDtSec() - saveData.sessionEndUtcTime >= MinAbsenceSeconds) saveData.launchCount++;
    }

    void AddOpenCount()
    {
        if (IsDifferentDay(saveData.dlyOpenUtcTime, TimeUtil.GetUtcDtSec()))
        {
            saveData.dlyOpenUtcTime = TimeUtil.GetUtcDtSec();
            saveData.todayOpenCount = 1;
            saveData.playday++;
            saveData.todayPlaySec = 0;
        }
        else saveData.todayOpenCount++;

        if (IsDifferentDay(saveData.dlyOpenLocalTime, TimeUtil.GetLocalDtSec())) EnterNewLocalDay();
        else saveData.localTodayOpenCount++;
        saveData.openCount++;
    }

    void EnterNewLocalDay()
    {
        saveData.dlyOpenLocalTime = TimeUtil.GetLocalDtSec();
        saveData.localTodayOpenCount = 1;
        gameCtrl.EnterNewDay();
    }

    void ClearRatingCloseTag(bool isPaused)
    {
        if (!isPaused && LastCloseTag == "rate") LastCloseTag = "";
    }

    void ResetSessionPlayTime(bool isPaused)
    {
        if (!isPaused) (sessionPurePlaySeconds, lastPlayTimeUpdate) = (0, World.Current.Clock.ElapsedMilliseconds);
    }

    void UpdatePlayTime()
    {
        if (isAppPause) return;
        var now = World.Current.Clock.ElapsedMilliseconds;
        var seconds = (now - lastPlayTimeUpdate) / 1000f;
        lastPlayTimeUpdate = now;
        sessionPurePlaySeconds += seconds;
        unrecordedPlaySeconds += seconds;
        if (unrecordedPlaySeconds >= SaveInterval) RecordPlayTime();
    }

    void RecordPlayTime()
    {
        saveData.totalPurePlaySec += unrecordedPlaySeconds;
        unrecordedPlaySeconds = 0;
    }

    static bool IsDifferentDay(long earlierTimestamp, long currentTimestamp) => earlierTimestamp <= 0
        || TimeUtil.DiffDays(TimeUtil.SecToDateTime(currentTimestamp), TimeUtil.SecToDateTime(earlierTimestamp)) != 0;
}
