using Coralby.Game.Config;
using Coralby.Game.Framework;
using Coralby.Game.Home;
using Coralby.Game.Screens;
using Coralby.Game.Solitaire;
using static Coralby.Game.Config.GameViewConfigEnum;

namespace Coralby.Game.Player;

// The one place where events begin, pay and end: when a deal ends, a day begins, the game starts
// or the player comes home. The home screen only tells of them.
partial class GameCtrl
{
    /// <summary>When the next day of the events begins, in Unix seconds. Never, before the game has started.</summary>
    long nextMorning = long.MaxValue;

    /// <summary>When events last had their turn, in Unix seconds. A clock that shows less was set back: what began then lies ahead of it.</summary>
    long lastTurn;

    /// <summary>One of them had none then, because the player had it open.</summary>
    bool isOneLeftOut;

    public NewsCtrl News { get; } = new();

    /// <summary>When the last deal began, in Unix seconds. It counts for what ran then.</summary>
    public long DealBeganAt { get; private set; }

    /// <summary>All events in their order, each with the window that shows it.</summary>
    (GameViewConfigEnum Window, IGameEvent Event)[] Events =>
    [
        (CollectMissionDesUI, collectMissionCtrl), (MiniGameSaveFishUI, MiniGameSaveFishCtrl), (MiniGamePuzzleUI, MiniGamePuzzleCtrl),
        (MiniGameOceanPassUI, MiniGameOceanPassCtrl), (MiniGameDiceUI, MiniGameDiceCtrl), (MiniGameBingoUI, MiniGameBingoCtrl),
        (MiniGamePigUI, MiniGamePigCtrl), (RankListUI, StarRankCtrl), (DiamondFishUnlockUI, AquariumController), (EndlessRV_MainUI, endlessRVCtrl),
        (BigEatSmallMainUI, FishClashCtrl), (MiniGameMergeGameUI, MiniGameMergeCtrl),
    ];

    /// <summary>Ends the events whose time is over and begins those that are due. What the player has open waits until it is closed.</summary>
    public void TurnEvents()
    {
        var events = Array.FindAll(Events, static one => !IsOpen(one.Window));
        isOneLeftOut = events.Length < Events.Length;
        // One that ends may make room for another.
        foreach (var (_, one) in events) TryStart($"end of {one.GetType().Name}", _ => one.TryEnd());
        foreach (var (_, one) in events) TryStart($"begin of {one.GetType().Name}", _ => one.TryBegin());
        lastTurn = TimeUtil.GetUtcDtSec();
        // A rest that ends with the hour is over one second later.
        nextMorning = lastTurn + TimeUtil.GetSecondsToTomorrowVeryMorning() + 1;
        GameMain.Event.Broadcast(MessageEventName.UI_HOME_REFRESH_EVENT_BUTTONS);
    }

    /// <summary>Whether what ends at this local time has yet to have its turn.</summary>
    public bool HasYetToEnd(DateTime end) => end > TimeUtil.GetLocalTimeFromUtc(TimeUtil.SecToDateTime(lastTurn));

    static bool IsOpen(GameViewConfigEnum window) => KvUIMgr.Instance?.GetTargetUICtrl(window) != null;

    /// <summary>An event that fails leaves the others as they are.</summary>
    void TellEvents(string what, Action<IGameEvent> tell)
    {
        foreach (var (_, one) in Events) TryStart($"{what} for {one.GetType().Name}", _ => tell(one));
    }

    void StartEvents()
    {
        TimeUpdateMgr.Instance.AddUpdateToArray(LookForMorning, UpdateFunType.second);
        TurnEvents();
    }

    /// <summary>What is over goes when the player comes home, not with the next deal.</summary>
    public void ComeHome()
    {
        SetCurGameMode(SolitaireMode.None);
        if (nextMorning < long.MaxValue) TurnEvents();
    }

    /// <summary>A deal that is being played still counts for what ran when it began.</summary>
    void LookForMorning()
    {
        var now = TimeUtil.GetUtcDtSec();
        var isDue = now >= nextMorning || now < lastTurn || isOneLeftOut && !Array.Exists(Events, static one => IsOpen(one.Window));
        if (CurGameMode == SolitaireMode.None && isDue) TurnEvents();
    }

    void BeginDayOfEvents()
    {
        TellEvents("new day", static one => one.OnNewDay());
        if (nextMorning == long.MaxValue) return;
        nextMorning = 0;
        LookForMorning();
    }
}
