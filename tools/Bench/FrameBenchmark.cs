using System.Diagnostics;
using Coralby.Desktop;
using Coralby.Engine;
using Coralby.Game;
using static SDL.SDL3;

namespace Coralby.Bench;

static class BenchmarkWorlds
{
    static readonly string temporaryFolder = Directory.CreateTempSubdirectory("coralby-bench-").FullName;
    static int count;

    /// <summary>Returns an unused path for saved files. <see cref="DeleteFolders"/> deletes everything at these paths.</summary>
    public static string GetUnusedPath() => Path.Combine(temporaryFolder, $"{count++}");

    public static void DeleteFolders() => Directory.Delete(temporaryFolder, recursive: true);

    public static World CreateWorld() => new(new()
    {
        DataFolder = GetUnusedPath(),
        Seed = 1,
        Log = static entry => { if (entry.Level == LogLevel.Error) Console.Error.WriteLine(entry); },
    });
}

/// <summary>Measures frame times in the real program window, which draws as fast as possible.</summary>
static class FrameBenchmark
{
    public const double FrameTime = 1 / 60.0;

    public static List<Measurement> MeasureCrowdedScene()
    {
        using var world = Open("Gallery Crowd");
        using var window = new GameWindow(750, 1334) { World = world };
        SDL_GL_SetSwapInterval(0);
        WarmUp(world, window);
        return Measure(world, window, "52 cards, 40 sprites, 12 fish, 30 texts", 10, 600, static () => { });
    }

    /// <summary>Measures how long <paramref name="count"/> frames take. <paramref name="prepareFrame"/> is called before each of them.</summary>
    public static List<Measurement> Measure(World world, GameWindow window, string sceneDescription, double maxMedianMilliseconds, int count,
        Action prepareFrame)
    {
        var times = new double[count];
        for (var i = 0; i < times.Length; i++)
        {
            prepareFrame();
            var watch = Stopwatch.StartNew();
            Show(world, window);
            times[i] = watch.Elapsed.TotalMilliseconds;
        }
        Array.Sort(times);
        return [new($"Frame, median: {sceneDescription}", times[times.Length / 2], "ms", maxMedianMilliseconds),
            new("Frame, 99th of a hundred", times[times.Length * 99 / 100], "ms", 25)];
    }

    public static void Show(World world, GameWindow window)
    {
        world.Step(FrameTime);
        window.Show();
    }

    public static Measurement MeasureStillSceneMemory()
    {
        using var world = Open("Gallery Buttons");
        using var window = new GameWindow(750, 1334) { World = world };
        WarmUp(world, window);
        const int count = 600;
        var before = GC.GetAllocatedBytesForCurrentThread();
        for (var i = 0; i < count; i++) Show(world, window);
        return new("Allocated in a frame of a still scene", (GC.GetAllocatedBytesForCurrentThread() - before) / (double)count, "bytes", 1);
    }

    public static World Open(string preview)
    {
        var world = BenchmarkWorlds.CreateWorld();
        world.Renderer.PaintsOnWorkerThreads = true;
        GameLauncher.Start(world, new() { PreviewName = preview });
        return world;
    }

    // Shows frames for four seconds. By then, all pictures are painted and moved to the graphics card, and the code is compiled.
    public static void WarmUp(World world, GameWindow window)
    {
        for (var watch = Stopwatch.StartNew(); watch.Elapsed.TotalSeconds < 4;) Show(world, window);
    }
}
