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

var figures = new List<Figure>();
if (args is [])
{
    figures.AddRange(ProgramBenchmark.Measure());
    SparePreviews.Register();
    figures.AddRange(FrameBenchmark.MeasureCrowdedScene());
    figures.Add(FrameBenchmark.MeasureStillSceneMemory());
    figures.Add(StepBenchmark.Measure(nodes: 500));
}
if (args is [] or ["table"]) figures.AddRange(TableBenchmark.Measure());
if (args is [] or ["summary"]) figures.AddRange(TableBenchmark.MeasureSummaryFrames());
if (args is [] or ["sea"]) figures.AddRange(AquariumBenchmark.Measure());
if (args is [] or ["boards"]) figures.AddRange(MiniGameBenchmark.Measure());
if (args is [] or ["home"]) figures.AddRange(HomeBenchmark.Measure());
if (args is []) figures.AddRange(IdleBenchmark.Measure(IdleBenchmark.DefaultPreviews));
if (args is ["rest", .. var previews])
    figures.AddRange(IdleBenchmark.Measure(previews is [] ? IdleBenchmark.DefaultPreviews : previews is ["all"] ? Previews.Names : previews));
if (args is [] or ["memory"]) figures.AddRange(LongPlayBenchmark.Measure());
SDL_Quit();
BenchmarkWorlds.DeleteFolders();

foreach (var figure in figures)
    Console.WriteLine($"{(figure.IsMet ? "ok  " : "MISS")}  {figure.Name,-52} {figure.Value,9:0.##} {figure.Unit,-8} "
        + $"({(figure.HasLowerLimit ? "at least" : "at most")} {figure.Limit:0.##})");
return figures.TrueForAll(static figure => figure.IsMet) ? 0 : 1;

namespace Coralby.Bench
{
    /// <summary>A measured number and its limit.</summary>
    sealed record Figure(string Name, double Value, string Unit, double Limit, bool HasLowerLimit = false)
    {
        public bool IsMet => HasLowerLimit ? Value >= Limit : Value <= Limit;
    }

    static class StepBenchmark
    {
        /// <summary>Measures the steps of a world with moving nodes, without a window.</summary>
        public static Figure Measure(int nodes)
        {
            using var world = BenchmarkWorlds.CreateWorld();
            using var here = world.Enter();
            for (var i = 0; i < nodes; i++)
            {
                var node = world.Root.Add("Node").Place(i % 25 * 25 - 300, i / 25 * 40 - 400, 20, 20);
                node.Attach<Image>();
                node.MoveBy(new(100, 0), 1).Repeat(backAndForth: true);
            }
            for (var i = 0; i < 500; i++) world.Step(1 / 60.0);
            const int count = 5000;
            var watch = Stopwatch.StartNew();
            for (var i = 0; i < count; i++) world.Step(1 / 60.0);
            return new($"Steps in a second, {nodes} moving nodes, no window", count / watch.Elapsed.TotalSeconds, "", 2000, HasLowerLimit: true);
        }
    }
}
