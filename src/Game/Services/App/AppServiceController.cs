using Coralby.Engine;
using Coralby.Game.Config;
using Coralby.Game.Framework;
using Coralby.Game.Player;

namespace Coralby.Game.Services;

/// <summary>Records versions, openings, days and time of play of this installation, and notices when a new day begins.</summary>
public sealed partial class AppServiceController : BaseRecordCtrl<AppServiceRecordData>
{
    /// <summary>Seconds: a player who comes back sooner has not left.</summary>
    const int ShortestAbsence = 30;

    /// <summary>Calendar days without the game after which a player counts as come back.</summary>
    const int LongAbsence = 6;

    /// <summary>Seconds of play that a power failure may cost.</summary>
    const float PlayWrittenDown = 60;

    /// <summary>No session is open.</summary>
    bool isAppPause = true;

    /// <summary>From then on a return opens a session.</summary>
    bool hasLoaded;

    float sessionPurePlaySeconds, purePlayToWrite;
    long lastTick;

    public override string SaveContentKey => SaveModleName.AppService;

    public override void Init(GameCtrl gameController)
    {
        base.Init(gameController);
        if (GameBuildSettings.IsDebug) Debugger.SetLogEnable(GameBuildSettings.DebugLogTags.Split(','), true);
        var now = TimeUtil.GetUtcDtSec();
        if (saveData.installVer == 0) saveData.installVer = Version;
        // Asked for at each start: by it the store knows the saved game, also one that has lost its preferences.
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
        // An older program leaves the newest number there: the way back to that is no update.
        saveData.ver = Math.Max(saveData.ver, Version);
        saveData.appLaunchtcTime = now;
        TimeUpdateMgr.Instance.AddUpdateToArray(CountPlay, UpdateFunType.second);
        ApplicationMgr.Instance.HearsPause(isPause =>
        {
            StartCountingPlay(isPause);
            OnAppPauseOrResume(isPause);
            ForgetRating(isPause);
        }, AppServiceHelper.FirstOrder);
        AppServiceHelper.AddOnLocalDayChanged("app", OnLocalDayChanged, 0);
        AddLaunchCount();
    }

    /// <summary>The game stands before the player: the session begins.</summary>
    public void OnLoadingBarFinished()
    {
        hasLoaded = true;
        StartCountingPlay(isPause: false);
        OnAppPauseOrResume(isPause: false);
        gameCtrl.PlayerInfoCtrl.OnLoadingBarFinished();
        gameCtrl.FinishLoadingBar();
        if (saveData.todayOpenCount <= 1) GameLogController.AppFirstLaunchToday();
    }

    public void FakeReboot()
    {
        saveData.appLaunchtcTime = TimeUtil.GetUtcDtSec();
        AddLaunchCount();
    }

    /// <summary>The days of play and the openings of today as they will be when the next session begins.</summary>
    public (int Days, int TimesToday) ComingOpen() =>
        IsOtherDay(saveData.dlyOpenUtcTime, TimeUtil.GetUtcDtSec()) ? (saveData.playday + 1, 1) : (saveData.playday, saveData.todayOpenCount + 1);

    void OnAppPauseOrResume(bool isPause)
    {
        if (!hasLoaded || isPause && isAppPause) return;
        var now = TimeUtil.GetUtcDtSec();
        if (isPause)
        {
            saveData.sessionEndUtcTime = now;
            // A clock that was set back takes no time away.
            var seconds = Math.Max(0, now - saveData.sessionBegUtcTime);
            saveData.totalPlaySec += seconds;
            saveData.todayPlaySec += seconds;
            WriteDownPlay();
        }
        else
        {
            saveData.sessionBegUtcTime = now;
            AddOpenCount();
        }
        isAppPause = isPause;
        Debugger.Log(LogTag.App, isPause ? "application paused.." : "application open or resumed..");
    }

    void OnLocalDayChanged(int days)
    {
        // A return has begun the day already.
        if (isAppPause || !IsOtherDay(saveData.dlyOpenLocalTime, TimeUtil.GetLocalDtSec())) return;
        OnAppPauseOrResume(isPause: true);
        OnAppPauseOrResume(isPause: false);
    }

    void AddLaunchCount()
    {
        if (saveData.dlyOpenUtcTime > 0 && TimeUtil.GetUtcDtSec() - saveData.sessionEndUtcTime >= ShortestAbsence) saveData.launchCount++;
    }

    void AddOpenCount()
    {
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
        saveData.dlyOpenLocalTime = TimeUtil.GetLocalDtSec();
        saveData.localTodayOpenCount = 1;
        gameCtrl.EnterNewDay();
    }

    void ForgetRating(bool isPause)
    {
        if (!isPause && LastCloseTag == "rate") LastCloseTag = "";
    }

    void StartCountingPlay(bool isPause)
    {
        if (!isPause) (sessionPurePlaySeconds, lastTick) = (0, World.Current.Clock.Milliseconds);
    }

    void CountPlay()
    {
        if (isAppPause) return;
        var now = World.Current.Clock.Milliseconds;
        var seconds = (now - lastTick) / 1000f;
        lastTick = now;
        sessionPurePlaySeconds += seconds;
        purePlayToWrite += seconds;
        if (purePlayToWrite >= PlayWrittenDown) WriteDownPlay();
    }

    void WriteDownPlay()
    {
        saveData.totalPurePlaySec += purePlayToWrite;
        purePlayToWrite = 0;
    }

    static bool IsOtherDay(long last, long now) => last <= 0 || TimeUtil.DiffDays(TimeUtil.SecToDateTime(now), TimeUtil.SecToDateTime(last)) != 0;
}
