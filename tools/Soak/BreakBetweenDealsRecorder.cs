using System.Globalization;
using Coralby.Engine;
using Coralby.Game;
using Coralby.Game.Events;
using Coralby.Game.Home;
using Coralby.Game.Player;
using Coralby.Game.Screens;
using Coralby.Game.Table;

namespace Coralby.Soak;

/// <summary>How fast a player goes from one deal to the next.</summary>
/// <param name="MinDelayBeforePlay">Seconds between the opening of the home screen and the tap on Play, which waits until the button is free.
/// Infinite: the player waits for all news.</param>
/// <param name="MaxDelayBeforePlay">If it is above 0, the delay is a random one between MinDelayBeforePlay and this.</param>
/// <param name="ReadingTime">Seconds for which the player looks at each window.</param>
public readonly record struct PlayerPace(double MinDelayBeforePlay, double MaxDelayBeforePlay = 0, double ReadingTime = 0)
{
    public static readonly PlayerPace None = new(double.PositiveInfinity);

    public override string ToString() => string.Create(CultureInfo.InvariantCulture,
        $"{(double.IsInfinity(MinDelayBeforePlay) ? "sees all" : MaxDelayBeforePlay > 0 ? $"{MinDelayBeforePlay:0.#} to {MaxDelayBeforePlay:0.#} s" : $"{MinDelayBeforePlay:0.#} s")}"
        + $"{(ReadingTime > 0 ? $", reads {ReadingTime:0.#} s" : "")}");
}

/// <summary>The state in which the player leaves the game overnight.</summary>
public enum OvernightState
{
    StaysOpen,

    /// <summary>Closes the game at the start of the next deal, after another visit to the home screen.</summary>
    ClosesOnCards,

    /// <summary>Closes the game at the summary of the last deal, so that only the next start can announce its rewards.</summary>
    ClosesOnResults,
}

/// <summary>
/// Plays like somebody who only wants the next cards, and records the breaks between deals: the windows that open by themselves, and how
/// long it all takes. Also records the player's events and earnings.
/// </summary>
public sealed class BreakBetweenDealsRecorder : IDisposable
{
    const int FramesInHalfASecond = 30;

    readonly TestPlay play;
    readonly PlayerPace pace;
    readonly Random random = new(1);
    int wins;

    /// <summary>Number of frames for which the top window has accepted touches.</summary>
    int inputReadyFrameCount;
    UIWindowBase? lastTopWindow;

    /// <summary>
    /// Times at which the home screen and the top window were opened and at which Play first answered, and the delay between the home screen and the
    /// tap on Play. In seconds.
    /// </summary>
    double homeOpenedAt, windowOpenedAt, playReadyAt, delayBeforePlay;

    public BreakBetweenDealsRecorder(PlayerPace pace)
    {
        this.pace = pace;
        play = new(static world => GameLauncher.Start(world, new()));
    }

    /// <summary>The time between the last card of a deal and the first touch of the next.</summary>
    /// <param name="SecondsUntilPlay">From the opening of the home screen until the Play button first answers.</param>
    public readonly record struct DealBreak(int Day, int DealNumber, double Seconds, double SecondsUntilPlay, string[] OpenedWindows)
    {
        public override string ToString() =>
            string.Create(CultureInfo.InvariantCulture, $"{Day,3} {DealNumber,5} {Seconds,6:0.0} s {SecondsUntilPlay,6:0.0} s  {string.Join(", ", OpenedWindows)}");
    }

    public PlayerProgressTracker Progress { get; } = new();

    public AnnouncementTracker Announcements { get; } = new();

    static GuideEventType CurrentLesson => GuideCtrl.Instance.CurrentEventType;

    bool IsDealReady => play.World.First<BaseGameUI>() is { GameLifeState: GameLevelLifeState.InGame, IsTop: true } && !play.World.Input.IsLocked;

    double Now => play.World.RealTime;

    /// <summary>Wins this many deals on each day, from the first start on.</summary>
    /// <param name="overnightState">Unless the game stays open, the next morning's start is returned as a break with deal 0.</param>
    /// <param name="playsWeeklyChallenge">Whether up to three deals a day also count for the weekly challenge.</param>
    public IEnumerable<DealBreak> Play(int dayCount, int dealsPerDay, OvernightState overnightState = OvernightState.StaysOpen,
        bool playsWeeklyChallenge = false)
    {
        const int aDeal = 300, aDay = 24 * 3600;
        PlayUntilNextDeal([]);
        for (var day = 1; day <= dayCount; day++)
        {
            for (var deal = 1; deal <= dealsPerDay; deal++)
            {
                play.Clock.Advance(aDeal);
                Win();
                if (playsWeeklyChallenge) CountWinForWeeklyChallenge();
                if (deal < dealsPerDay || overnightState != OvernightState.ClosesOnResults) yield return MeasureBreak(day, wins);
            }
            if (overnightState == OvernightState.ClosesOnResults)
                play.StepUntil(() => play.World.First<LevelSummaryUI>() is { ViewLifeState: ViewLifeState.Normal, CurrentButtonLockState: false }, timeout: 30);
            if (overnightState != OvernightState.StaysOpen) play.World.Quit();
            play.Clock.Advance(aDay - dealsPerDay * aDeal);
            if (overnightState == OvernightState.StaysOpen) continue;
            play.Kill();
            yield return MeasureBreak(day + 1, 0);
        }
    }

    public void Dispose() => play.Dispose();

    DealBreak MeasureBreak(int day, int deal)
    {
        List<string> openedWindows = [];
        var begin = Now;
        PlayUntilNextDeal(openedWindows);
        Progress.Update(wins);
        Announcements.Update(openedWindows);
        return new(day, deal, Now - begin, Math.Min(playReadyAt, Now) - Math.Min(homeOpenedAt, Now), [.. openedWindows]);
    }

    /// <summary>Wins the deal, and waits until the last card lies on its pile.</summary>
    void Win()
    {
        var deal = GameCtrl.Instance!.GetMainLevelPlayCtrl();
        deal.solitaireParam.debugRapidPass = true;
        play.World.First<BaseGameUI>()!.OnClickAutoCollect();
        play.StepUntil(deal.IsLevelFinished, timeout: 60);
        wins++;
    }

    /// <summary>Makes the won deal also count as today's next deal of the weekly challenge.</summary>
    static void CountWinForWeeklyChallenge()
    {
        var week = GameCtrl.Instance!.WeeklyChallengeCtrl;
        if (!week.IsUnlocked()) return;
        week.EnterWeeklyChallenge();
        week.ClearLevelPassCacheData();
        var (day, solved) = (week.GetCurDayIndexInWeek(), week.GetTodayFinishedLevelCountForView());
        if (solved < WeeklyChallengeCtrl.LevelsPerDay)
            week.OnLevelPass(new() { dayIndex = day, levelIndex = solved, seed = week.GetLevelSeed(day, solved) });
    }

    /// <summary>Plays on until the next deal can be played, and adds the names of all windows and lessons that open on the way.</summary>
    void PlayUntilNextDeal(List<string> openedWindows)
    {
        var last = "";
        inputReadyFrameCount = 0;
        homeOpenedAt = playReadyAt = double.PositiveInfinity;
        // After a restart, the game's time begins at zero again.
        windowOpenedAt = double.NegativeInfinity;
        delayBeforePlay = pace.MaxDelayBeforePlay > 0
            ? pace.MinDelayBeforePlay + random.NextDouble() * (pace.MaxDelayBeforePlay - pace.MinDelayBeforePlay) : pace.MinDelayBeforePlay;
        play.StepUntil(() =>
        {
            if (IsDealReady) return true;
            RecordOpenedWindow();
            TapToContinue();
            return false;
        }, timeout: 180);

        void RecordOpenedWindow()
        {
            var now = GuideCtrl.Instance.IsGuidingNow ? $"lesson {CurrentLesson}"
                : KvUIMgr.Instance?.GetTopShowView() is { } top and not (HomeUI or BaseGameUI or LevelSummaryUI or LoadingWindowUI) ? top.GetViewId().ToString() : "";
            if (now == last) return;
            if (now.Length > 0 && !openedWindows.Contains(now)) openedWindows.Add(now);
            (last, inputReadyFrameCount, windowOpenedAt) = (now, 0, Now);
        }
    }

    void TapToContinue()
    {
        if (KvUIMgr.Instance?.GetTopShowView() is not { } top) return;
        var isReady = !play.World.Input.IsLocked && top == lastTopWindow && top.ViewLifeState == ViewLifeState.Normal;
        inputReadyFrameCount = isReady ? inputReadyFrameCount + 1 : 0;
        lastTopWindow = top;
        if (top is HomeUI { ViewLifeState: ViewLifeState.Normal }) homeOpenedAt = Math.Min(homeOpenedAt, Now);
        if (top is HomeUI { CurrentButtonLockState: false } && !play.World.Input.IsLocked && !GuideCtrl.Instance.IsGuidingNow)
            playReadyAt = Math.Min(playReadyAt, Now);
        var wantsToPlay = Now - homeOpenedAt >= delayBeforePlay;
        if (top is HomeUI && wantsToPlay && !GuideCtrl.Instance.IsGuidingNow) Tap("NavigationUI/Play");
        // Impatient players also tap to skip animations.
        if (wantsToPlay && top is not HomeUI && pace.ReadingTime == 0 && (play.World.Input.IsLocked || top.CurrentButtonLockState)) play.Tap(0, 0);
        if (play.World.Input.IsLocked || Now - windowOpenedAt < pace.ReadingTime && top is not LevelSummaryUI) return;
        if (GuideCtrl.Instance.IsGuidingNow)
        {
            // If a lesson leads to another window, finishes it together with the lesson in that window.
            if (play.TryFind("GuideUI/Words") == null) return;
            if (CurrentLesson == GuideEventType.EnterFishShop) GuideCtrl.Instance.SkipShopLessons();
            var atItsEnd = CurrentLesson switch
            {
                GuideEventType.EnterOceanTour => GuideEventType.ClickDecorationInOceanTour,
                GuideEventType.EnterOceanTourForSecondTime => GuideEventType.ClickAquariumInOceanTour,
                _ => GuideEventType.None,
            };
            GameViewController.Instance.FinishLesson(CurrentLesson);
            if (atItsEnd != GuideEventType.None)
            {
                GuideCtrl.Instance.StartGuideStep(GuideCtrl.Instance.GetFirstStepIDOfEventType(atItsEnd));
                GuideCtrl.Instance.FinishGuideStep();
            }
            // The home screen goes on when the player comes back from where the lesson has led.
            play.World.First<HomeUI>()?.ContinueWithOneByOne();
            return;
        }
        switch (top)
        {
            // Players keep tapping while the cards dance.
            case BaseGameUI { GameLifeState: GameLevelLifeState.WinAnimation }:
                play.Tap(0, 0);
                break;
            case LevelSummaryUI { CurrentButtonLockState: false }:
                Tap("LevelSummaryUI/Home");
                break;
            // The home screen doesn't report the end of its news until a new fish has been viewed. A second without anything new is enough, too.
            case HomeUI { CurrentButtonLockState: false } home when double.IsInfinity(delayBeforePlay)
                && (home.IsOneByOneProcessed || inputReadyFrameCount > 2 * FramesInHalfASecond):
                Tap("NavigationUI/Play");
                break;
            case not (BaseGameUI or HomeUI or LevelSummaryUI) when top is { ViewLifeState: ViewLifeState.Normal, CurrentButtonLockState: false }:
                play.Key(Key.Escape);
                // Some windows only close when their gift is taken.
                if (inputReadyFrameCount > FramesInHalfASecond && play.TryFind($"{top.Node.Name}/Bottom")?.Find<Button>(activeOnly: true) is { } take)
                    Tap(take.Node);
                break;
        }
    }

    void Tap(string path)
    {
        if (play.TryFind(path) is { } node) Tap(node);
    }

    void Tap(Node node)
    {
        play.World.Input.MovePointer(play.World.Screen.ToPixels(node.WorldPosition));
        play.World.Input.PressPointer();
        play.Step();
        play.World.Input.ReleasePointer();
    }
}
