/*
 * Simulates players of different pace and prints one line of figures for each. Both Print methods
 * build a list of players and hand PrintRows a function that computes the line for one index. That
 * function creates its own recorder, plays all the days and only then reads the totals, so rows
 * share no recorder and can run in parallel. PrintRows puts the finished lines back into list
 * order.
 */
using System.Collections.Concurrent;
using System.Globalization;
using Coralby.Game.Player;

namespace Coralby.Soak;

/// <summary>Compares players who tap on Play after different delays. All of them should meet the same events and earn the same.</summary>
public static class PlayerPaceComparison
{
    const int MaxParallelSimulations = 4;

    /// <summary>
    /// Has to stay above All: static initializers run in textual order, and All already reads this
    /// array while it is built.
    /// </summary>
    static readonly double[] delaysBeforePlay = [0, .2, .5, .8, 1, 2, 3, 4, 5, 6, 8];

    /// <summary>
    /// Gives 26 players: two that start from None, eleven fixed delays and the pair 2 and 6, then
    /// the delays and the pair once more with a reading time of 2.
    /// </summary>
    public static IReadOnlyList<PlayerPace> All { get; } =
    [
        PlayerPace.None, PlayerPace.None with { ReadingTime = 2 }, .. delaysBeforePlay.Select(static delay => new PlayerPace(delay)), new(2, 6),
        .. delaysBeforePlay.Select(static delay => new PlayerPace(delay, ReadingTime: 2)), new(2, 6, ReadingTime: 2),
    ];

    public static void Print(int dayCount, int dealsPerDay)
    {
        Console.WriteLine($"{dayCount} days of {dealsPerDay} deals; the numbers below the events are wins");
        // Fixed text that ComputeRow has to match: a column added, removed or moved there needs
        // the same change here.
        Console.WriteLine("Play after             hunt  pig  cup rare  nets puzzle dice bingo pass | late  cups  coins  diamonds | break, longest, until Play, windows (more than 2)");
        PrintRows(All.Count, index => ComputeRow(All[index], dayCount, dealsPerDay));
    }

    /// <summary>
    /// Prints for each kind of player the level that was announced, how many runs of each event were announced in time, and how long the
    /// breaks between deals were.
    /// </summary>
    public static void PrintAnnouncements(int dayCount)
    {
        // Each state gives 13 rows: one with the weekly challenge, and 4 deal counts times 3 paces
        // without it. Three states would make 39.
        var overnightStates = Enum.GetValues<OvernightState>();
        (int DealsPerDay, bool PlaysWeeklyChallenge, OvernightState OvernightState, PlayerPace Pace)[] players =
        [
            .. overnightStates.Select(static overnightState => (1, true, overnightState, PlayerPace.None)),
            .. from deals in new[] { 1, 2, 4, 10 } from overnightState in overnightStates
                from pace in new[] { PlayerPace.None, new(3, ReadingTime: 2), new(0) }
                select (deals, false, overnightState, pace),
        ];
        PrintRows(players.Length, index =>
        {
            var (deals, playsWeeklyChallenge, overnightState, pace) = players[index];
            using var player = new BreakBetweenDealsRecorder(pace);
            var (breaks, missed) = (new List<BreakBetweenDealsRecorder.DealBreak>(), new HashSet<int>());
            // The gift is checked after each break, so the breaks have to be taken one by one;
            // collecting them first would show only the final state. If the gift of day 5 is still
            // there after one break but gone after the next, 5 is added and removed again. The set
            // counts a day once, however many breaks it has.
            foreach (var dealBreak in player.Play(dayCount, deals, overnightState, playsWeeklyChallenge))
            {
                breaks.Add(dealBreak);
                // A gift is only missed if it is still there at the last visit of the day.
                if (GameCtrl.Instance!.dailyRewardCtrl.CanShowDailyReward) missed.Add(dealBreak.Day);
                else missed.Remove(dealBreak.Day);
            }
            var (announcements, (level, pendingLevels)) = (player.Announcements, player.Announcements.LevelProgress);
            // Average and Max throw on an empty list, so the days and deals must give at least one
            // break.
            return string.Create(CultureInfo.InvariantCulture,
                $"{deals,2} {(playsWeeklyChallenge ? "of the week" : "a day"),-11} {overnightState,-15} {pace,-18} "
                + $"level {level,2} ({pendingLevels} to tell), "
                + $"{player.Progress.Coins,6} coins  {announcements} | "
                + $"{missed.Count} gifts missed; "
                + $"{breaks.Average(static dealBreak => dealBreak.Seconds):0.00} s, {breaks.Max(static dealBreak => dealBreak.Seconds):0.0} s, "
                + $"{breaks.Average(static dealBreak => dealBreak.OpenedWindows.Length):0.00} windows, "
                + $"{breaks.Max(static dealBreak => dealBreak.OpenedWindows.Length)}, "
                + $"{breaks.Count(static dealBreak => dealBreak.OpenedWindows.Length > 2)} over 2");
        });
    }

    /// <summary>Computes the rows in parallel. Prints each as soon as those before it are printed.</summary>
    static void PrintRows(int count, Func<int, string> computeRow)
    {
        // Holds only the lines that are finished but still wait for an earlier one.
        var rows = new ConcurrentDictionary<int, string>();
        var printed = 0;
        Parallel.For(0, count, new() { MaxDegreeOfParallelism = MaxParallelSimulations }, index =>
        {
            // Stored before the lock is taken, so whoever fills the gap finds all lines that wait
            // behind it. If rows 1 and 2 finish first, they print nothing; row 0 then prints 0, 1
            // and 2.
            rows[index] = computeRow(index);
            lock (rows)
                while (rows.TryRemove(printed, out var next))
                {
                    Console.WriteLine(next);
                    // Changed only under the lock, which also keeps two threads from printing out
                    // of order.
                    printed++;
                }
        });
    }

    static string ComputeRow(PlayerPace pace, int dayCount, int dealsPerDay)
    {
        using var player = new BreakBetweenDealsRecorder(pace);
        // ToList plays all the days to the end; the progress read below would otherwise lack what
        // comes later.
        var breaks = player.Play(dayCount, dealsPerDay).ToList();
        var progress = player.Progress;
        // These names are lookup keys for the progress and stand in the order of the header's
        // columns.
        var firsts = string.Concat(new[] { "hunt", "pig", "cup", "rare fish", "nets", "puzzle", "dice", "bingo", "pass" }
            .Select(name => $"{progress.GetWinCountAtEventStart(name),5}"));
        // The number in parentheses counts the breaks with more than two windows. Late starts are
        // counted in full, but only the first three are listed at the end.
        return string.Create(CultureInfo.InvariantCulture,
            $"{pace,-22}{firsts}     | {progress.LateEventStarts.Count,4} {progress.StarCupCount,5} {progress.Coins,6} {progress.Diamonds,9} | "
            + $"{breaks.Average(static dealBreak => dealBreak.Seconds):0.0} s, {breaks.Max(static dealBreak => dealBreak.Seconds):0.0} s, "
            + $"{breaks.Average(static dealBreak => dealBreak.SecondsUntilPlay):0.0} s, "
            + $"{breaks.Average(static dealBreak => dealBreak.OpenedWindows.Length):0.0}, {breaks.Max(static dealBreak => dealBreak.OpenedWindows.Length)} "
            + $"({breaks.Count(static dealBreak => dealBreak.OpenedWindows.Length > 2)})  "
            + $"{string.Join(", ", progress.LateEventStarts.Take(3))}");
    }
}
