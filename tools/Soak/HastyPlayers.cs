using System.Collections.Concurrent;
using System.Globalization;
using Coralby.Game.Player;

namespace Coralby.Soak;

/// <summary>Compares players who tap on Play sooner or later. All of them should meet the same events and earn the same.</summary>
public static class HastyPlayers
{
    const int AtOnce = 4;

    static readonly double[] delays = [0, .2, .5, .8, 1, 2, 3, 4, 5, 6, 8];

    public static IReadOnlyList<Pace> All { get; } =
    [
        Pace.None, Pace.None with { Reads = 2 }, .. delays.Select(static delay => new Pace(delay)), new(2, 6),
        .. delays.Select(static delay => new Pace(delay, Reads: 2)), new(2, 6, Reads: 2),
    ];

    public static void Print(int days, int dealsPerDay)
    {
        Console.WriteLine($"{days} days of {dealsPerDay} deals; the numbers below the events are wins");
        Console.WriteLine("Play after             hunt  pig  cup rare  nets puzzle dice bingo pass | late  cups  coins  diamonds | break, longest, windows (more than 2)");
        PrintInOrder(All.Count, index => Row(All[index], days, dealsPerDay));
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
            .. from deals in new[] { 1, 2, 4, 10 } from evening in evenings from pace in new[] { Pace.None, new(3, Reads: 2), new(0) }
                select (deals, false, evening, pace),
        ];
        PrintInOrder(players.Length, index =>
        {
            var (deals, ofWeek, evening, pace) = players[index];
            using var player = new DelayRecorder(pace);
            var (breaks, missed) = (new List<DelayRecorder.Break>(), new HashSet<int>());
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
                + $"{player.Met.Coins,6} coins  {announcements} | prizes waited {announcements.LongestWithPrizes} visits, {missed.Count} gifts missed; "
                + $"{breaks.Average(static rest => rest.Seconds):0.00} s, {breaks.Max(static rest => rest.Seconds):0.0} s, "
                + $"{breaks.Average(static rest => rest.Opened.Length):0.00} windows, {breaks.Max(static rest => rest.Opened.Length)}, "
                + $"{breaks.Count(static rest => rest.Opened.Length > 2)} over 2");
        });
    }

    /// <summary>Computes the rows in parallel. Prints each as soon as those before it are printed.</summary>
    static void PrintInOrder(int count, Func<int, string> row)
    {
        var rows = new ConcurrentDictionary<int, string>();
        var printed = 0;
        Parallel.For(0, count, new() { MaxDegreeOfParallelism = AtOnce }, index =>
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
        var met = player.Met;
        var firsts = string.Concat(new[] { "hunt", "pig", "cup", "rare fish", "nets", "puzzle", "dice", "bingo", "pass" }
            .Select(name => $"{met.FirstWith(name),5}"));
        return string.Create(CultureInfo.InvariantCulture,
            $"{pace,-22}{firsts}     | {met.Late.Count,4} {met.Cups,5} {met.Coins,6} {met.Diamonds,9} | "
            + $"{breaks.Average(static one => one.Seconds):0.0} s, {breaks.Max(static one => one.Seconds):0.0} s, "
            + $"{breaks.Max(static one => one.Opened.Length)} ({breaks.Count(static one => one.Opened.Length > 2)})  "
            + $"{string.Join(", ", met.Late.Take(3))}");
    }
}
