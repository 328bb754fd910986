using System.Collections.Concurrent;
using System.Globalization;
using Coralby.Game.Player;

namespace Coralby.Soak;

/// <summary>Compares players who tap on Play sooner or later. All of them should meet the same events and earn the same.</summary>
public static class PaceComparison
{
    const int MaxParallelRows = 4;

    static readonly double[] playDelays = [0, .2, .5, .8, 1, 2, 3, 4, 5, 6, 8];

    public static IReadOnlyList<Pace> All { get; } =
    [
        Pace.None, Pace.None with { ReadingTime = 2 }, .. playDelays.Select(static delay => new Pace(delay)), new(2, 6),
        .. playDelays.Select(static delay => new Pace(delay, ReadingTime: 2)), new(2, 6, ReadingTime: 2),
    ];

    public static void Print(int days, int dealsPerDay)
    {
        Console.WriteLine($"{days} days of {dealsPerDay} deals; the numbers below the events are wins");
        Console.WriteLine("Play after             hunt  pig  cup rare  nets puzzle dice bingo pass | late  cups  coins  diamonds | break, longest, windows (more than 2)");
        PrintRows(All.Count, index => Row(All[index], days, dealsPerDay));
    }

    /// <summary>
    /// Prints for each kind of player the level that the home screen has announced, how many runs of each event it has announced in time,
    /// how long prizes have waited, and how long all that keeps the player from the next deal.
    /// </summary>
    public static void PrintAnnouncements(int days)
    {
        var evenings = Enum.GetValues<Evening>();
        (int Deals, bool OfWeek, Evening Evening, Pace Pace)[] players =
        [
            .. evenings.Select(static evening => (1, true, evening, Pace.None)),
            .. from deals in new[] { 1, 2, 4, 10 } from evening in evenings from pace in new[] { Pace.None, new(3, ReadingTime: 2), new(0) }
                select (deals, false, evening, pace),
        ];
        PrintRows(players.Length, index =>
        {
            var (deals, ofWeek, evening, pace) = players[index];
            using var player = new DelayRecorder(pace);
            var (breaks, missed) = (new List<DelayRecorder.DealBreak>(), new HashSet<int>());
            foreach (var rest in player.Play(days, deals, evening, ofWeek))
            {
                breaks.Add(rest);
                // A gift is only missed if it is still there at the last visit of the day.
                if (GameCtrl.Instance!.dailyRewardCtrl.CanShowDailyReward) missed.Add(rest.Day);
                else missed.Remove(rest.Day);
            }
            var (announcements, (level, waiting)) = (player.Announcements, player.Announcements.Levels);
            return string.Create(CultureInfo.InvariantCulture,
                $"{deals,2} {(ofWeek ? "of the week" : "a day"),-11} {evening,-15} {pace,-18} level {level,2} ({waiting} to tell), "
                + $"{player.Encounters.Coins,6} coins  {announcements} | prizes waited {announcements.MaxVisitsWithPrizes} visits, {missed.Count} gifts missed; "
                + $"{breaks.Average(static rest => rest.Seconds):0.00} s, {breaks.Max(static rest => rest.Seconds):0.0} s, "
                + $"{breaks.Average(static rest => rest.OpenedWindows.Length):0.00} windows, {breaks.Max(static rest => rest.OpenedWindows.Length)}, "
                + $"{breaks.Count(static rest => rest.OpenedWindows.Length > 2)} over 2");
        });
    }

    /// <summary>Computes the rows in parallel. Prints each as soon as those before it are printed.</summary>
    static void PrintRows(int count, Func<int, string> row)
    {
        var rows = new ConcurrentDictionary<int, string>();
        var printed = 0;
        Parallel.For(0, count, new() { MaxDegreeOfParallelism = MaxParallelRows }, index =>
        {
            rows[index] = row(index);
            lock (rows)
                while (rows.TryRemove(printed, out var next))
                {
                    Console.WriteLine(next);
                    printed++;
                }
        });
    }

    static string Row(Pace pace, int days, int dealsPerDay)
    {
        using var player = new DelayRecorder(pace);
        var breaks = player.Play(days, dealsPerDay).ToList();
        var met = player.Encounters;
        var firsts = string.Concat(new[] { "hunt", "pig", "cup", "rare fish", "nets", "puzzle", "dice", "bingo", "pass" }
            .Select(name => $"{met.GetFirstWinWith(name),5}"));
        return string.Create(CultureInfo.InvariantCulture,
            $"{pace,-22}{firsts}     | {met.LateEvents.Count,4} {met.CupCount,5} {met.Coins,6} {met.Diamonds,9} | "
            + $"{breaks.Average(static one => one.Seconds):0.0} s, {breaks.Max(static one => one.Seconds):0.0} s, "
            + $"{breaks.Max(static one => one.OpenedWindows.Length)} ({breaks.Count(static one => one.OpenedWindows.Length > 2)})  "
            + $"{string.Join(", ", met.LateEvents.Take(3))}");
    }
}
