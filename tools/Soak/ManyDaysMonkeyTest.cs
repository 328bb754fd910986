/*
 * Soaks the game with random play over many simulated days until a budget of real time is spent.
 * Play runs one monkey per seed; a monkey's day alternates blocks of random inputs with deals that
 * are won or forced to be stuck, and ends with a jump of the game clock. These steps run through a
 * wrapper that reports an exception, restarts the game and goes on, so failures end the run only
 * as a sum in one TestFailure. The static window counts outlive the single monkeys and feed
 * OpenUnseenWindows, which therefore has to run after Play in the same process.
 */
using System.Collections.Concurrent;
using System.Diagnostics;
using System.Globalization;
using Coralby.Engine;
using Coralby.Game;
using Coralby.Game.Config;
using Coralby.Game.Framework;
using Coralby.Game.Screens;
using Coralby.Game.Table;

namespace Coralby.Soak;

/// <summary>
/// Plays at random like <see cref="GameMonkeyTest"/>, but for many days, and wins deals in between. Failures are printed, and the play goes on.
/// </summary>
public sealed class ManyDaysMonkeyTest : IDisposable
{
    const int InputsBetweenDeals = 150, MaxDeals = 8, DaysBetweenReports = 10, DaysPerSeed = 1000, SeedIncrement = 1000;

    /// <summary>How often each window was seen by any of these monkeys.</summary>
    static readonly ConcurrentDictionary<string, int> windowCounts = new();

    readonly int seed;
    /// <summary>
    /// Inputs, deals and nights all draw from this one generator, so an added or moved draw changes
    /// everything that follows for a given seed.
    /// </summary>
    readonly Random random;
    readonly TestPlay play;
    readonly Queue<string> recentActions = new();
    int inputCount, winCount, failureCount;

    ManyDaysMonkeyTest(int seed)
    {
        this.seed = seed;
        random = new(seed);
        play = new(static world => GameLauncher.Start(world, new()), seed: seed);
        // The game logs this when the test forces a deal to be stuck.
        play.ExpectError("although the stock has cards");
    }

    /// <summary>Plays for this many minutes of real time. After some years of game time, another monkey begins with an empty folder.</summary>
    public static void Play(int seed, int minutes)
    {
        var (watch, failures) = (Stopwatch.StartNew(), 0);
        // The time is checked between days, so a day once begun is played to its end. Seeds lie
        // 1000 apart: a start at 7 gives 7, 1007, 2007, which a start at 8 never meets.
        for (var next = seed; watch.Elapsed.TotalMinutes < minutes; next += SeedIncrement)
        {
            using var monkey = new ManyDaysMonkeyTest(next);
            for (var day = 1; day <= DaysPerSeed && watch.Elapsed.TotalMinutes < minutes; day++)
            {
                monkey.PlayDay();
                if (day % DaysBetweenReports == 0) monkey.PrintProgress(day, watch.Elapsed);
            }
            failures += monkey.failureCount;
        }
        if (failures > 0) throw new TestFailure($"Seed {seed}: {failures} failures");
    }

    /// <summary>Prints the windows that no monkey has seen, and opens their previews.</summary>
    public static void OpenUnseenWindows()
    {
        List<string> unseen;
        // This game only answers which names have a template; it is disposed before the previews
        // start games of their own.
        using (var play = new TestPlay(static world => GameLauncher.Start(world, new())))
            unseen = [.. Enum.GetNames<GameViewConfigEnum>().Where(name => play.World.Assets.HasTemplate(name) && !windowCounts.ContainsKey(name))];
        Console.WriteLine($"Never met: {string.Join(", ", unseen)}");
        // A preview belongs to the window named before its first space, so one window can have
        // several previews.
        foreach (var name in PreviewCatalogue.Names.Where(name => unseen.Contains(name.Split(' ')[0])))
        {
            using var play = new TestPlay(world => GameLauncher.Start(world, new() { PreviewName = name }));
            play.Step(3);
            Console.WriteLine($"{name} opens");
        }
    }

    public void Dispose()
    {
        // A TestFailure thrown here would leave the using in Play and end the whole run, so it is
        // only reported.
        try { play.Dispose(); }
        catch (TestFailure failure) { ReportError(failure); }
    }

    void PlayDay()
    {
        // The countdown includes 0, so even a draw of 0 gives one block of 150 inputs and one
        // deal.
        for (var deals = random.Next(MaxDeals + 1); deals >= 0; deals--)
        {
            for (var i = 0; i < InputsBetweenDeals; i++) RunAndReportErrors(MakeRandomInput);
            RunAndReportErrors(Win);
        }
        RunAndReportErrors(SkipNight);
    }

    void MakeRandomInput()
    {
        // Counted before the input is made, so that a report names the input that failed.
        inputCount++;
        recentActions.Enqueue(GameMonkeyTest.MakeRandomInput(play, random));
        if (recentActions.Count > 20) recentActions.Dequeue();
        // The input may have quit the game, which must run again before its top window is looked
        // at.
        if (play.World.HasQuit) play.Restart();
        if (KvUIMgr.Instance?.GetTopShowView() is { } top) windowCounts.AddOrUpdate(top.Node.Name, 1, static (_, times) => times + 1);
        if (inputCount % 100 == 0) GameMonkeyTest.Check(play);
    }

    void Win()
    {
        const int dealsToStuckOne = 8;
        // One deal in eight on average gets stuck instead of won. It returns early and does not
        // count as a win.
        if (random.Next(dealsToStuckOne) == 0)
        {
            ScreenNavigator.GoToDeal(play);
            GameMain.Event.Broadcast(MessageEventName.BD_RAPID_GAME_STUCK, true);
            for (var taps = 0; taps < 10 && play.TryFind("StockArea") is { } stock; taps++)
            {
                GameMonkeyTest.TapNode(play, stock);
                play.Step(0.5);
            }
            return;
        }
        ScreenNavigator.Win(play);
        // Without a BaseGameUI the comparison gives null, which counts as having left the table.
        play.StepUntil(() => !play.World.First<BaseGameUI>()?.IsTop ?? true, timeout: 60);
        winCount++;
    }

    void SkipNight()
    {
        // Gives 10 to 29 hours, so a round of PlayDay is not always one date: from 08:00, 10 hours
        // end on the same day, while from 20:00, 29 hours end at 01:00 two dates later.
        var hours = random.Next(10, 30);
        recentActions.Enqueue($"{hours} hours");
        switch (random.Next(4))
        {
            case 0:
                // The game stays open over midnight.
                play.Clock.Advance(hours * 3600);
                // The clock has only jumped; the running game needs these steps to react to the
                // new time before the check.
                play.Step(15);
                break;
            case 1:
                play.Pause();
                play.Clock.Advance(hours * 3600);
                play.Pause(false);
                break;
            case 2:
                play.Clock.Advance(hours * 3600);
                play.Restart();
                break;
            default:
                play.Clock.Advance(hours * 3600);
                play.Kill();
                break;
        }
        GameMonkeyTest.Check(play);
    }

    void RunAndReportErrors(Action action)
    {
        try { action(); }
        catch (Exception error)
        {
            // Reported before the restart, so that the screenshot and the clock still show the
            // state of the failure. A restart that fails as well counts as a second failure.
            ReportError(error);
            // Continues with the game as it was saved.
            try { play.Restart(); }
            catch (Exception again) { ReportError(again); }
        }
    }

    void ReportError(Exception error)
    {
        failureCount++;
        play.TakeScreenshot($"seed {seed} input {inputCount}.png");
        Console.WriteLine($"Seed {seed}, input {inputCount}, {play.Clock.Local:yyyy-MM-dd HH:mm}: {error}\nLast: {string.Join(", ", recentActions)}\n");
    }

    /// <summary>
    /// Wins, inputs and failures are those of this monkey, windows those of all so far. The forced
    /// collection leaves out garbage, so managed memory that grows from report to report is still
    /// referenced.
    /// </summary>
    void PrintProgress(int day, TimeSpan time) => Console.WriteLine(string.Create(CultureInfo.InvariantCulture,
        $"seed {seed}, {time:hh\\:mm\\:ss}: {day} days, {winCount} wins, {inputCount} inputs, {failureCount} failures, {windowCounts.Count} windows, "
        + $"{GC.GetTotalMemory(forceFullCollection: true) / 1_000_000} MB, process {Environment.WorkingSet / 1_000_000} MB"));
}
