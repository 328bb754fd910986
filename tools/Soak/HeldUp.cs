using System.Globalization;
using Coralby.Engine;
using Coralby.Game;
using Coralby.Game.Events;
using Coralby.Game.Home;
using Coralby.Game.Player;
using Coralby.Game.Screens;
using Coralby.Game.Table;

namespace Coralby.Soak;

/// <summary>How a player gets from one deal to the next.</summary>
/// <param name="PlayAfter">Taps on Play so many seconds after the home screen stands, or as soon as it is free then. Infinite: hears all news out.</param>
/// <param name="AtMost">Each time at random between the two.</param>
/// <param name="Reads">Looks at each window for so many seconds.</param>
public readonly record struct Haste(double PlayAfter, double AtMost = 0, double Reads = 0)
{
    public static readonly Haste None = new(double.PositiveInfinity);

    public override string ToString() => string.Create(CultureInfo.InvariantCulture,
        $"{(double.IsInfinity(PlayAfter) ? "hears all" : AtMost > 0 ? $"{PlayAfter:0.#} to {AtMost:0.#} s" : $"{PlayAfter:0.#} s")}{(Reads > 0 ? $", reads {Reads:0.#} s" : "")}");
}

/// <summary>Where the player leaves the game for the night.</summary>
public enum Evening
{
    StaysOpen,

    /// <summary>On the cards of the next deal, after another visit to the home screen.</summary>
    ClosesOnCards,

    /// <summary>On the results of the last deal: only a start can tell what it has brought.</summary>
    ClosesOnResults,
}

/// <summary>
/// How the game holds up a player who only wants the next cards: what opens by itself after each deal, and how long it all takes; and what they meet
/// and earn meanwhile.
/// </summary>
public sealed class HeldUp : IDisposable
{
    const int HalfASecond = 30;

    readonly TestPlay play;
    readonly Haste haste;
    readonly Random random = new(1);
    int wins;

    /// <summary>For how many frames touches have been free in the top window.</summary>
    int quiet;
    UIWindowBase? seen;

    /// <summary>Since when the home screen stands and the top window is open; when the hand goes to Play.</summary>
    double homeSince, windowSince, playAt;

    public HeldUp(Haste haste)
    {
        this.haste = haste;
        play = new(static world => Entry.Start(world, new()));
    }

    /// <summary>From the last card of a deal to the first touch of the next.</summary>
    public readonly record struct Break(int Day, int Deal, double Seconds, string[] Opened)
    {
        public override string ToString() =>
            string.Create(CultureInfo.InvariantCulture, $"{Day,3} {Deal,5} {Seconds,6:0.0} s  {string.Join(", ", Opened)}");
    }

    /// <summary>What this player has met so far.</summary>
    public Encounters Met { get; } = new();

    public Heard Heard { get; } = new();

    static GuideEventType Lesson => GuideCtrl.Instance.CurrentEventType;

    bool IsDealt => play.World.First<BaseGameUI>() is { GameLifeState: GameLevelLifeState.InGame, IsTop: true } && !play.World.Input.IsLocked;

    double Now => play.World.RealTime;

    /// <summary>Wins so many deals on each day, from the first start on.</summary>
    /// <param name="evening">What a start in the morning tells is a break with deal 0.</param>
    /// <param name="ofWeek">Up to three deals a day are those of the week.</param>
    public IEnumerable<Break> Play(int days, int dealsPerDay, Evening evening = Evening.StaysOpen, bool ofWeek = false)
    {
        const int aDeal = 300, aDay = 24 * 3600;
        GoOn([]);
        for (var day = 1; day <= days; day++)
        {
            for (var deal = 1; deal <= dealsPerDay; deal++)
            {
                play.Clock.Advance(aDeal);
                Win();
                if (ofWeek) CountForWeek();
                if (deal < dealsPerDay || evening != Evening.ClosesOnResults) yield return Rest(day, wins);
            }
            if (evening == Evening.ClosesOnResults)
                play.StepUntil(() => play.World.First<LevelSummaryUI>() is { ViewLifeState: ViewLifeState.Normal, CurrentButtonLockState: false }, atMost: 30);
            if (evening != Evening.StaysOpen) play.World.Quit();
            play.Clock.Advance(aDay - dealsPerDay * aDeal);
            if (evening == Evening.StaysOpen) continue;
            play.Kill();
            yield return Rest(day + 1, 0);
        }
    }

    public void Dispose() => play.Dispose();

    Break Rest(int day, int deal)
    {
        List<string> opened = [];
        var begin = Now;
        GoOn(opened);
        Met.Look(wins);
        Heard.Look(opened);
        return new(day, deal, Now - begin, [.. opened]);
    }

    /// <summary>Until the last card lies on its pile.</summary>
    void Win()
    {
        var deal = GameCtrl.Instance!.GetMainLevelPlayCtrl();
        deal.solitaireParam.debugRapidPass = true;
        play.World.First<BaseGameUI>()!.OnClickAutoCollect();
        play.StepUntil(deal.IsLevelFinished, atMost: 60);
        wins++;
    }

    /// <summary>The won deal also brings the medal of today's next deal of the week.</summary>
    static void CountForWeek()
    {
        var week = GameCtrl.Instance!.WeeklyChallengeCtrl;
        if (!week.IsUnlocked()) return;
        week.EnterWeeklyChallenge();
        week.ClearLevelPassCacheData();
        var (day, solved) = (week.GetCurDayIndexInWeek(), week.GetTodayFinishedLevelCountForView());
        if (solved < WeeklyChallengeCtrl.LevelsInDay) week.OnLevelPass(new() { dayIndex = day, levelIndex = solved, seed = week.GetLevelSeed(day, solved) });
    }

    void GoOn(List<string> opened)
    {
        var last = "";
        quiet = 0;
        homeSince = double.PositiveInfinity;
        playAt = haste.AtMost > 0 ? haste.PlayAfter + random.NextDouble() * (haste.AtMost - haste.PlayAfter) : haste.PlayAfter;
        play.StepUntil(() =>
        {
            if (IsDealt) return true;
            Note();
            TapOn();
            return false;
        }, atMost: 180);

        void Note()
        {
            var now = GuideCtrl.Instance.IsGuidingNow ? $"lesson {Lesson}"
                : KvUIMgr.Instance?.GetTopShowView() is { } top and not (HomeUI or BaseGameUI or LevelSummaryUI or LoadingWindowUI) ? top.GetViewId().ToString() : "";
            if (now == last) return;
            if (now.Length > 0 && !opened.Contains(now)) opened.Add(now);
            (last, quiet, windowSince) = (now, 0, Now);
        }
    }

    void TapOn()
    {
        if (KvUIMgr.Instance?.GetTopShowView() is not { } top) return;
        quiet = play.World.Input.IsLocked || top != seen ? 0 : quiet + 1;
        seen = top;
        if (top is HomeUI { ViewLifeState: ViewLifeState.Normal }) homeSince = Math.Min(homeSince, Now);
        var wantsToPlay = Now - homeSince >= playAt;
        if (top is HomeUI && wantsToPlay && !GuideCtrl.Instance.IsGuidingNow) Tap("NavigationUI/Play");
        // An impatient hand hurries shows, too.
        if (wantsToPlay && top is not HomeUI && haste.Reads == 0 && (play.World.Input.IsLocked || top.CurrentButtonLockState)) play.Tap(0, 0);
        if (play.World.Input.IsLocked || Now - windowSince < haste.Reads && top is not LevelSummaryUI) return;
        if (GuideCtrl.Instance.IsGuidingNow)
        {
            // Words that lead somewhere are followed once and for all.
            if (play.TryFind("GuideUI/Words") == null) return;
            if (Lesson == GuideEventType.EnterFishShop) GuideCtrl.Instance.SkipShop();
            var atItsEnd = Lesson switch
            {
                GuideEventType.EnterOceanTour => GuideEventType.ClickDecorationInOceanTour,
                GuideEventType.EnterOceanTourForSecondTime => GuideEventType.ClickAquariumInOceanTour,
                _ => GuideEventType.None,
            };
            GameViewController.Instance.FinishLesson(Lesson);
            if (atItsEnd == GuideEventType.None) return;
            GuideCtrl.Instance.StartGuideStep(GuideCtrl.Instance.GetFirstStepIDOfEventType(atItsEnd));
            GuideCtrl.Instance.FinishGuideStep();
            return;
        }
        switch (top)
        {
            // The hand taps on while the cards dance.
            case BaseGameUI { GameLifeState: GameLevelLifeState.WinAnimation }:
                play.Tap(0, 0);
                break;
            case LevelSummaryUI { CurrentButtonLockState: false }:
                Tap("LevelSummaryUI/Home");
                break;
            // The news also ends while a new fish has still to be looked at.
            case HomeUI { CurrentButtonLockState: false } home when double.IsInfinity(playAt) && (home.IsOneByOneProcessed || quiet > 2 * HalfASecond):
                Tap("NavigationUI/Play");
                break;
            case not (BaseGameUI or HomeUI or LevelSummaryUI) when top is { ViewLifeState: ViewLifeState.Normal, CurrentButtonLockState: false }:
                play.Key(Key.Escape);
                // Some gifts have to be taken.
                if (quiet > HalfASecond && play.TryFind($"{top.Node.Name}/Bottom")?.Below<Button>(activeOnly: true) is { } take) Tap(take.Node);
                break;
        }
    }

    void Tap(string path)
    {
        if (play.TryFind(path) is { } node) Tap(node);
    }

    void Tap(Node node)
    {
        play.World.Input.PointerMoved(play.World.Screen.ToPixels(node.WorldPosition));
        play.World.Input.PointerDown();
        play.Step();
        play.World.Input.PointerUp();
    }
}
