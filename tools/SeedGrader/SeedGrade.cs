using System.Diagnostics;

namespace Coralby.SeedGrader;

/// <summary>The difficulty of a deal, measured by playing it many times.</summary>
/// <param name="PassRate">How many of 100 plays with random choices were won.</param>
/// <param name="Steps">How many steps the play with the best moves took, without the last one; 0 if it got stuck.</param>
/// <param name="Deals">How many of these steps dealt cards from the stock.</param>
public sealed record SeedGrade(int Seed, bool IsDraw3, int PassRate, int Steps, int Deals)
{
    /// <summary>Grades a range of seeds in both draw modes on all cores. The same range and number of plays give the same grades.</summary>
    public static List<SeedGrade> GradeSeeds(int first, int lastSeed, int playsPerDeal, Action<string> report)
    {
        var count = lastSeed - first + 1;
        var grades = new SeedGrade[count * 2];
        var done = 0;
        var watch = Stopwatch.StartNew();
        using var timer = new Timer(_ => report($"{done:N0} of {count:N0} seeds"), null, 1000, 1000);
        Parallel.For(0, count, () => (Draw1: new DealSimulator(false), Draw3: new DealSimulator(true)), (i, _, simulators) =>
        {
            grades[i * 2] = Grade(simulators.Draw1, first + i, false, playsPerDeal);
            grades[i * 2 + 1] = Grade(simulators.Draw3, first + i, true, playsPerDeal);
            Interlocked.Increment(ref done);
            return simulators;
        }, _ => { });
        var seconds = watch.Elapsed.TotalSeconds;
        report($"{count:N0} seeds in {seconds:0.0} s: {count / seconds:N0} seeds and "
            + $"{grades.Length * (playsPerDeal + 1L) / seconds:N0} plays a second");
        return [.. grades];
    }

    static SeedGrade Grade(DealSimulator simulator, int seed, bool isDraw3, int playsPerDeal)
    {
        simulator.Shuffle(seed);
        var best = simulator.Play();
        var won = 0;
        for (var playIndex = 0; playIndex < playsPerDeal; playIndex++)
            if (simulator.Play(GetPlaySeed(seed, playIndex)).IsWon)
                won++;
        return new(seed, isDraw3, won * 100 / playsPerDeal, best.StepCount, best.StockDrawCount);
    }

    /// <summary>Returns the seed for the random choices of one play, the same each time.</summary>
    public static ulong GetPlaySeed(int seed, int playIndex) => ((ulong)(uint)seed << 32 | (uint)playIndex) * 0x9E3779B97F4A7C15;
}
