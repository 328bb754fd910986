using System.Collections.Concurrent;
using System.Globalization;
using Coralby.Game.Player;

namespace Coralby.Soak;

/// <summary>Players who tap on Play sooner or later, side by side: all of them should meet and earn the same.</summary>
public static class HastyPlayers
{
    const int AtOnce = 4;

    static readonly double[] delays = [0, .2, .5, .8, 1, 2, 3, 4, 5, 6, 8];

    public static IReadOnlyList<Haste> All { get; } =
    [
        Haste.None, Haste.None with { Reads = 2 }, .. delays.Select(static delay => new Haste(delay)), new(2, 6),
        .. delays.Select(static delay => new Haste(delay, Reads: 2)), new(2, 6, Reads: 2),
    ];

    public static void Print(int days, int dealsPerDay)
    {
        Console.WriteLine($"{days} days of {dealsPerDay} deals; the numbers below the events are wins");
        Console.WriteLine("Play after             hunt  pig  cup rare  nets puzzle dice bingo pass | late  cups  coins  diamonds | break, longest, windows (more than 2)");
        var rows = new ConcurrentDictionary<int, string>();
        var printed = 0;
        Parallel.For(0, All.Count, new() { MaxDegreeOfParallelism = AtOnce }, index =>
        {
            rows[index] = Row(All[index], days, dealsPerDay);
            lock (rows)
                while (rows.TryRemove(printed, out var row))
                {
                    Console.WriteLine(row);
                    printed++;
                }
        });
    }

    /// <summary>Prints how many runs of each event players hear of in time, how long their prizes wait, and how long all that holds them up.</summary>
    public static void PrintHeard(int days)
    {
        (int Deals, bool Closes, Haste Haste)[] players = [.. new[] { 1, 2, 4, 10 }
            .SelectMany(static deals => new[] { false, true }.SelectMany(closes => new[] { Haste.None, new(3, Reads: 2), new(0) }.Select(haste => (deals, closes, haste))))];
        Parallel.ForEach(players, new() { MaxDegreeOfParallelism = AtOnce }, one =>
        {
            using var player = new HeldUp(one.Haste);
            var (breaks, missed) = (new List<HeldUp.Break>(), 0);
            foreach (var rest in player.Play(days, one.Deals, one.Closes))
            {
                breaks.Add(rest);
                if (rest.Deal > 2 && rest.Deal % one.Deals == 0 && GameCtrl.Instance!.dailyRewardCtrl.CanShowDailyReward) missed++;
            }
            Console.WriteLine(string.Create(CultureInfo.InvariantCulture,
                $"{one.Deals,2} a day{(one.Closes ? ", closes" : "        ")} {one.Haste,-18} {player.Heard} | prizes waited {player.Heard.LongestWithPrizes} visits, {missed} gifts missed; {breaks.Average(static rest => rest.Seconds):0.00} s, {breaks.Max(static rest => rest.Seconds):0.0} s, {breaks.Average(static rest => rest.Opened.Length):0.00} windows, {breaks.Max(static rest => rest.Opened.Length)}, {breaks.Count(static rest => rest.Opened.Length > 2)} over 2"));
        });
    }

    static string Row(Haste haste, int days, int dealsPerDay)
    {
        using var player = new HeldUp(haste);
        var breaks = player.Play(days, dealsPerDay).ToList();
        var met = player.Met;
        var firsts = string.Concat(new[] { "hunt", "pig", "cup", "rare fish", "nets", "puzzle", "dice", "bingo", "pass" }
            .Select(name => $"{met.FirstWith(name),5}"));
        return string.Create(CultureInfo.InvariantCulture,
            $"{haste,-22}{firsts}     | {met.Late.Count,4} {met.Cups,5} {met.Coins,6} {met.Diamonds,9} | {breaks.Average(static one => one.Seconds):0.0} s, {breaks.Max(static one => one.Seconds):0.0} s, {breaks.Max(static one => one.Opened.Length)} ({breaks.Count(static one => one.Opened.Length > 2)})  {string.Join(", ", met.Late.Take(3))}");
    }
}
