using System.Diagnostics;

namespace Coralby.Bench;

/// <summary>Measures the program as players start it: the time to the first frame, and processor time and memory while nothing moves.</summary>
static class StartUpBenchmark
{
    public static IEnumerable<Measurement> Measure()
    {
        // The first start only fills the system's file cache.
        var starts = Enumerable.Range(0, 8).Select(static _ => MeasureStartTime()).Skip(1).Order().ToArray();
        yield return new("From the start to the first frame, with its end", starts[starts.Length / 2], "ms", 800);

        using var program = Start("--preview", "Gallery Buttons", "--window", "750x1334");
        Thread.Sleep(5000);
        program.Refresh();
        var (busy, from) = (program.TotalProcessorTime, Stopwatch.StartNew());
        Thread.Sleep(5000);
        program.Refresh();
        yield return new("Still window, part of one core", (program.TotalProcessorTime - busy) / from.Elapsed * 100, "%", 3);
        yield return new("Resident memory", program.WorkingSet64 / 1e6, "MB", 250);
        program.Kill();
    }

    static double MeasureStartTime()
    {
        var watch = Stopwatch.StartNew();
        using var program = Start("--shot", BenchmarkWorlds.GetUnusedPath() + ".png", "--after", "0");
        program.WaitForExit();
        return watch.Elapsed.TotalMilliseconds;
    }

    static Process Start(params string[] arguments) =>
        Process.Start(new ProcessStartInfo("dotnet",
            [Path.Combine(AppContext.BaseDirectory, "Coralby.dll"), "--data", BenchmarkWorlds.GetUnusedPath(),
                .. arguments]) { RedirectStandardError = true })!;
}
