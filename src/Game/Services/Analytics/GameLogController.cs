using System.Runtime.CompilerServices;
using Coralby.Engine;
using Coralby.Game.Config;
using Coralby.Game.Framework;
using Coralby.Game.Player;

namespace Coralby.Game.Services;

/// <summary>
/// Analytics of the whole game, with one method for each event. A report that fails is logged and never throws.
/// Before the game's logic has started, nothing is reported.
/// </summary>
public static partial class GameLogController
{
    sealed class State
    {
        public GameCtrl gameCtrl = null!;
        public GameLogImplement logImplement = null!;
        public GameLog3rdController thirdLogSDKController = null!;

        /// <summary>Whether the launch was reported to the analytics services. Until then, <see cref="ShowUI"/> broadcasts nothing.</summary>
        public bool isAppLaunchFinished;
    }

    static State? Current => World.HasCurrent ? World.Current.FindService<State>() : null;

    public static void Init(GameCtrl gameCtrl)
    {
        // Set first, because ShowUI must work even if the services fail to start.
        World.Current.SetService(new State { gameCtrl = gameCtrl, logImplement = new(gameCtrl), thirdLogSDKController = new() });
        ReportSafely(static state =>
        {
            state.thirdLogSDKController.Init(state.gameCtrl.AppService.GetClientId(), state.gameCtrl);
            GameLogicServerController.SetLogEventCommonSeg(state.logImplement);
        });
    }

    public static void AfterInit() => LogNewbieStep(NewbieStep.guide_first_init_log);

    /// <summary>Called when the program has started.</summary>
    public static void AppLaunch() => ReportLaunch(isRestart: false);

    /// <summary>Called when the running game restarts.</summary>
    public static void FakeReboot()
    {
        ReportSafely(static state => state.gameCtrl.AppService.FakeReboot());
        ReportLaunch(isRestart: true);
    }

    public static void LoginServer(bool isLoginSuccess) =>
        ReportSafely(state => state.thirdLogSDKController.OnLogin(isLoginSuccess, state.gameCtrl.AppService.GetAppServiceData().userID));

    public static void FinishedLoading() => ReportSafely(static state =>
    {
        if (state.gameCtrl.OneOffEventCtrl.TriggerOnce(OneOffEventType.FirstFinishedLoading)) state.thirdLogSDKController.OnFirstFinishedLoading();
    });

    /// <summary>Creates a new id for the items that are gained from now on. Items with the same id were gained together.</summary>
    public static void CreateRandomSourceId() => ReportSafely(static state => state.logImplement.CreateRandomSourceId());

    /// <summary>Broadcasts that a window has opened or closed. The home screen hides some red dots once their windows have been opened.</summary>
    public static void ShowUI(GameViewConfigEnum viewId, bool isShow) => ReportSafely(state =>
    {
        if (state.isAppLaunchFinished) GameMain.Event.Broadcast(isShow ? MessageEventName.UI_VIEW_ENTER : MessageEventName.UI_VIEW_EXIT, viewId);
    });

    static void ReportLaunch(bool isRestart)
    {
        ReportSafely(static state =>
        {
            var app = state.gameCtrl.AppService;
            state.logImplement.AppLastLaunchTime = app.GetAppServiceData().lastAppLaunchtcTime;
            app.UpdateLastLaunchTime();
        });
        LogNewbieStep(NewbieStep.guide_first_launch);
        LoginServer(isLoginSuccess: true);
        ReportSafely(state =>
        {
            // This opening is only counted when the loading bar is full, so the numbers are calculated in advance.
            var app = state.gameCtrl.AppService;
            var (days, times) = isRestart ? (app.PlayDay, app.TodayOpenCount) : app.GetNextSessionOpenCounts();
            state.thirdLogSDKController.OnAppInstall();
            state.thirdLogSDKController.OnAppLaunch(days, times);
        }, nameof(AppLaunch));
        ReportSafely(static state => state.isAppLaunchFinished = true);
    }

    static void ReportSafely(Action<State> report, [CallerMemberName] string name = "")
    {
        if (Current is not { } state) return;
        try { report(state); }
        catch (Exception error) { World.Current.Log.Error($"{name} could not be reported", error); }
    }

    static void Event(string name, params (string Key, string Value)[] parameters) =>
        GameLogicServerController.LogEvent(name, parameters.ToDictionary(static pair => pair.Key, static pair => pair.Value));
}
