using Coralby.Game.Config;
using Coralby.Game.Framework;
using Coralby.Game.Home;
using Coralby.Game.Screens;
using Coralby.Game.Solitaire;
using static Coralby.Game.Config.GameViewConfigEnum;

namespace Coralby.Game.Player;

// Events begin and end here. An event that ends pays the rewards that were not claimed.
// Events are updated when a deal ends, a day begins, the game starts, the player returns to the home screen, or a countdown there runs
// out. The home screen only shows news of them.
// There is one exception: the star cup also begins and ends when its windows open.
partial class GameCtrl
{
    /// <summary>When events are next updated for a new day, in Unix seconds. MaxValue until the game has started.</summary>
    long nextDayStartUnixTime = long.MaxValue;

    /// <summary>When events were last updated, in Unix seconds. An earlier time on the clock means that it was set back.</summary>
    long gameEventsUpdateUnixTime;

    /// <summary>Whether the last update left out an event because its window was open.</summary>
    bool isEventUpdatePending;

    public NewsCtrl News { get; } = new();

    /// <summary>All events in their update order, each with the window that shows it.</summary>
    (GameViewConfigEnum Window, IGameEvent Event)[] Events =>
    [
        (CollectMissionDesUI, collectMissionCtrl), (MiniGameSaveFishUI, MiniGameSaveFishCtrl), (MiniGamePuzzleUI, MiniGamePuzzleCtrl),
        (MiniGameOceanPassUI, MiniGameOceanPassCtrl), (MiniGameDiceUI, MiniGameDiceCtrl), (MiniGameBingoUI, MiniGameBingoCtrl),
        (MiniGamePigUI, MiniGamePigCtrl), (RankListUI, StarRankCtrl), (DiamondFishUnlockUI, AquariumController), (EndlessRV_MainUI, endlessRVCtrl),
        (BigEatSmallMainUI, FishClashCtrl), (MiniGameMergeGameUI, MiniGameMergeCtrl),
    ];

    /// <summary>Ends events that are over and begins those that are due. An event whose window is open is left until it is closed.</summary>
    public void UpdateEvents()
    {
        var events = Array.FindAll(Events, static gameEvent => !IsWindowOpen(gameEvent.Window));
        isEventUpdatePending = events.Length < Events.Length;
        // All ends come first, because the end of one event may make room for another.
        foreach (var (_, gameEvent) in events) RunAndLogErrors($"end of {gameEvent.GetType().Name}", _ => gameEvent.EndIfDue());
        foreach (var (_, gameEvent) in events) RunAndLogErrors($"begin of {gameEvent.GetType().Name}", _ => gameEvent.BeginIfDue());
        gameEventsUpdateUnixTime = TimeUtil.GetUtcDtSec();
        // The extra second makes sure that a pause between events that ends exactly then is over.
        nextDayStartUnixTime = gameEventsUpdateUnixTime + TimeUtil.GetSecondsToTomorrowVeryMorning() + 1;
        GameMain.Event.Broadcast(MessageEventName.UI_HOME_REFRESH_EVENT_BUTTONS);
    }

    /// <summary>Whether <see cref="UpdateEvents"/> has yet to end an event with this end time.</summary>
    /// <param name="end">Local time.</param>
    public bool IsEventEndPending(DateTime end) => end > TimeUtil.GetLocalTimeFromUtc(TimeUtil.SecToDateTime(gameEventsUpdateUnixTime));

    static bool IsWindowOpen(GameViewConfigEnum window) => KvUIMgr.Instance?.GetTargetUICtrl(window) != null;

    /// <summary>Runs the action for each event, even if it fails for another one.</summary>
    void RunForEachGameEvent(string description, Action<IGameEvent> action)
    {
        foreach (var (_, gameEvent) in Events) RunAndLogErrors($"{description} for {gameEvent.GetType().Name}", _ => action(gameEvent));
    }

    void StartGameEvents()
    {
        TimeUpdateMgr.Instance.AddUpdateToArray(UpdateEventsIfDue, UpdateFunType.second);
        UpdateEvents();
    }

    /// <summary>Called when the player returns to the home screen. Events whose time is over end now, not only after the next deal.</summary>
    public void OnReturnHome()
    {
        SetCurGameMode(SolitaireMode.None);
        if (nextDayStartUnixTime < long.MaxValue) UpdateEvents();
    }

    /// <summary>Updates events if they are due, but never during a deal.</summary>
    void UpdateEventsIfDue()
    {
        var now = TimeUtil.GetUtcDtSec();
        var (hasNewDay, wasClockSetBack) = (now >= nextDayStartUnixTime, now < gameEventsUpdateUnixTime);
        var isDue = hasNewDay || wasClockSetBack || isEventUpdatePending
            && !Array.Exists(Events, static gameEvent => IsWindowOpen(gameEvent.Window));
        if (CurGameMode == SolitaireMode.None && isDue) UpdateEvents();
    }

    void BeginNewDayForEvents()
    {
        RunForEachGameEvent("new day", static gameEvent => gameEvent.OnNewDay());
        if (nextDayStartUnixTime == long.MaxValue) return;
        nextDayStartUnixTime = 0;
        UpdateEventsIfDue();
    }
}
