using Coralby.Game.Config;
using Coralby.Game.Framework;
using Coralby.Game.Home;
using Coralby.Game.Screens;
using Coralby.Game.Solitaire;
using static Coralby.Game.Config.GameViewConfigEnum;

namespace Coralby.Game.Player;

// Events begin and end here. An event that ends pays what was not claimed.
// Events are updated when a deal ends, a day begins, the game starts, the player returns to the home screen, or a countdown there runs
// out. The home screen only shows news of them.
// There is one exception: the star cup also begins and ends when its windows open.
partial class GameCtrl
{
    /// <summary>When the next day of the events begins, in Unix seconds. MaxValue until the game has started.</summary>
    long nextEventDay = long.MaxValue;

    /// <summary>When events were last updated, in Unix seconds. An earlier time on the clock means that it was set back.</summary>
    long lastEventUpdate;

    /// <summary>Whether the last update left out an event because its window was open.</summary>
    bool hasSkippedOpenEvent;

    public NewsCtrl News { get; } = new();

    /// <summary>When the last deal began, in Unix seconds. The deal counts for all events that ran then.</summary>
    public long DealBeganAt { get; private set; }

    /// <summary>All events in their order, each with the window that shows it.</summary>
    (GameViewConfigEnum Window, IGameEvent Event)[] Events =>
    [
        (CollectMissionDesUI, collectMissionCtrl), (MiniGameSaveFishUI, MiniGameSaveFishCtrl), (MiniGamePuzzleUI, MiniGamePuzzleCtrl),
        (MiniGameOceanPassUI, MiniGameOceanPassCtrl), (MiniGameDiceUI, MiniGameDiceCtrl), (MiniGameBingoUI, MiniGameBingoCtrl),
        (MiniGamePigUI, MiniGamePigCtrl), (RankListUI, StarRankCtrl), (DiamondFishUnlockUI, AquariumController), (EndlessRV_MainUI, endlessRVCtrl),
        (BigEatSmallMainUI, FishClashCtrl), (MiniGameMergeGameUI, MiniGameMergeCtrl),
    ];

    /// <summary>Ends events whose time is over and begins those that are due. An event whose window is open is left until it is closed.</summary>
    public void UpdateEvents()
    {
        var events = Array.FindAll(Events, static one => !IsOpen(one.Window));
        hasSkippedOpenEvent = events.Length < Events.Length;
        // All ends come first, because the end of one event may make room for another.
        foreach (var (_, one) in events) TryRun($"end of {one.GetType().Name}", _ => one.TryEnd());
        foreach (var (_, one) in events) TryRun($"begin of {one.GetType().Name}", _ => one.TryBegin());
        lastEventUpdate = TimeUtil.GetUtcDtSec();
        // One second later, because pauses that last until the full hour are over only then.
        nextEventDay = lastEventUpdate + TimeUtil.GetSecondsToTomorrowVeryMorning() + 1;
        GameMain.Event.Broadcast(MessageEventName.UI_HOME_REFRESH_EVENT_BUTTONS);
    }

    /// <summary>Whether events were last updated before this end of one of them, so that the event has yet to be ended.</summary>
    /// <param name="end">Local time.</param>
    public bool IsEndPending(DateTime end) => end > TimeUtil.GetLocalTimeFromUtc(TimeUtil.SecToDateTime(lastEventUpdate));

    static bool IsOpen(GameViewConfigEnum window) => KvUIMgr.Instance?.GetTargetUICtrl(window) != null;

    /// <summary>Notifies all events. If one fails, the others are still notified.</summary>
    void NotifyEvents(string description, Action<IGameEvent> notify)
    {
        foreach (var (_, one) in Events) TryRun($"{description} for {one.GetType().Name}", _ => notify(one));
    }

    void StartEvents()
    {
        TimeUpdateMgr.Instance.AddUpdateToArray(UpdateEventsIfDue, UpdateFunType.second);
        UpdateEvents();
    }

    /// <summary>Called when the player returns to the home screen. Events whose time is over end now, not only after the next deal.</summary>
    public void OnReturnHome()
    {
        SetCurGameMode(SolitaireMode.None);
        if (nextEventDay < long.MaxValue) UpdateEvents();
    }

    /// <summary>Updates events when it is time, but never during a deal, which still counts for the events that ran when it began.</summary>
    void UpdateEventsIfDue()
    {
        var now = TimeUtil.GetUtcDtSec();
        var (hasNewDay, wasClockSetBack) = (now >= nextEventDay, now < lastEventUpdate);
        var isDue = hasNewDay || wasClockSetBack || hasSkippedOpenEvent && !Array.Exists(Events, static one => IsOpen(one.Window));
        if (CurGameMode == SolitaireMode.None && isDue) UpdateEvents();
    }

    void BeginEventDay()
    {
        NotifyEvents("new day", static one => one.OnNewDay());
        if (nextEventDay == long.MaxValue) return;
        nextEventDay = 0;
        UpdateEventsIfDue();
    }
}
