/*
 * Checks the arguments, starts SDL's video, runs the chosen benchmarks one after the other and
 * compares their results with their limits. No result is printed until all have finished, because
 * the list is filled first. With the name of LongPlayBenchmark and a folder, the process plays
 * instead: LongPlayBenchmark.Measure starts it that way and reads its output. The exit code is 0
 * if all limits hold, 1 if one is missed, and 2 for wrong arguments or no display.
 */
using System.Diagnostics;
using System.Globalization;
using Coralby.Bench;
using Coralby.Engine;
using Coralby.Game;
using static SDL.SDL3;

const string Help = """
    Measures the speed and memory of the game, and compares them with its limits. Needs a display.
    Run it in Release, with nothing else running.

      Bench                  measures everything, which takes some minutes
      Bench PART             only table, summary, sea, boards, home or memory
      Bench rest [NAME ...]  only the processor time of untouched windows: a few, those named, or "all"
    """;

if (args is not ([] or ["table" or "summary" or "sea" or "boards" or "home" or "memory"] or ["rest", ..] or [LongPlayBenchmark.Name, _]))
{
    Console.Error.WriteLine(Help);
    return 2;
}

// Keeps the decimal point in the results the same on every system.
CultureInfo.CurrentCulture = CultureInfo.InvariantCulture;
if (!SDL_Init(SDL.SDL_InitFlags.SDL_INIT_VIDEO))
{
    Console.Error.WriteLine($"No display was found: {SDL_GetError()}");
    return 2;
}

if (args is [LongPlayBenchmark.Name, var folder])
{
    LongPlayBenchmark.Play(folder);
    return 0;
}

var measurements = new List<Measurement>();
if (args is [])
{
    measurements.AddRange(StartUpBenchmark.Measure());
    PreviewsOfUnusedCode.Register();
    measurements.AddRange(FrameBenchmark.MeasureCrowdedScene());
    measurements.Add(FrameBenchmark.MeasureStillSceneMemory());
    measurements.Add(WorldStepBenchmark.Measure(nodeCount: 500));
}
if (args is [] or ["table"]) measurements.AddRange(CardTableBenchmark.Measure());
if (args is [] or ["summary"]) measurements.AddRange(CardTableBenchmark.MeasureDealSummary());
if (args is [] or ["sea"]) measurements.AddRange(AquariumBenchmark.Measure());
if (args is [] or ["boards"]) measurements.AddRange(MiniGameBenchmark.Measure());
if (args is [] or ["home"]) measurements.AddRange(HomeBenchmark.Measure());
if (args is []) measurements.AddRange(IdleBenchmark.Measure(IdleBenchmark.DefaultPreviewNames));
if (args is ["rest", .. var previews])
    measurements.AddRange(IdleBenchmark.Measure(previews is [] ? IdleBenchmark.DefaultPreviewNames : previews is ["all"] ? PreviewCatalogue.Names
        : previews));
if (args is [] or ["memory"]) measurements.AddRange(LongPlayBenchmark.Measure());
// Must follow the last AddRange. The benchmarks written as iterators do their work only while
// AddRange reads them, and need SDL and their folders until then.
SDL_Quit();
BenchmarkWorlds.DeleteFolders();

foreach (var measurement in measurements)
    Console.WriteLine($"{(measurement.IsWithinLimit ? "ok  " : "MISS")}  {measurement.Name,-52} {measurement.Value,9:0.##} {measurement.Unit,-8} "
        + $"({(measurement.IsLowerLimit ? "at least" : "at most")} {measurement.Limit:0.##})");
return measurements.TrueForAll(static measurement => measurement.IsWithinLimit) ? 0 : 1;

namespace Coralby.Bench
{
    /// <summary>A measured number and its limit.</summary>
    sealed record Measurement(string Name, double Value, string Unit, double Limit, bool IsLowerLimit = false)
    {
        /// <summary>
        /// A value equal to its limit passes in both directions.
        /// </summary>
        public bool IsWithinLimit => IsLowerLimit ? Value >= Limit : Value <= Limit;
    }

    static class WorldStepBenchmark
    {
        /// <summary>Measures how many steps a second a world with moving nodes can take, without a window.</summary>
        public static Measurement Measure(int nodeCount)
        {
            using var world = BenchmarkWorlds.CreateWorld();
            using var here = world.Enter();
            for (var i = 0; i < nodeCount; i++)
            {
                // Places 25 nodes in a row: node 26 lands at x -275 and y -360, and 500 nodes fill
                // 20 rows.
                var node = world.Root.Add("Node").Place(i % 25 * 25 - 300, i / 25 * 40 - 400, 20, 20);
                node.Attach<Image>();
                // The endless repeat keeps the nodes moving through both loops, so that later
                // steps aren't cheaper than early ones.
                node.MoveBy(new(100, 0), 1).Repeat(backAndForth: true);
            }
            // These steps aren't timed, so that compiling the code on first use weighs less on the
            // result.
            for (var i = 0; i < 500; i++) world.Step(1 / 60.0);
            const int count = 5000;
            var watch = Stopwatch.StartNew();
            for (var i = 0; i < count; i++) world.Step(1 / 60.0);
            // 5000 steps in 2.5 seconds give 2000, which just passes.
            return new($"Steps in a second, {nodeCount} moving nodes, no window", count / watch.Elapsed.TotalSeconds, "", 2000, IsLowerLimit: true);
        }
    }
}
