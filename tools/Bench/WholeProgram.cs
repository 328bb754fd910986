/*
 * Runs the program twice as a child process and measures it from outside. The first run takes a
 * picture and exits, so its time covers start, first frame and end. The second is left alone for
 * five seconds, watched for five more, and then killed.
 */
using System.Diagnostics;

namespace Coralby.Bench;

/// <summary>The program as players start it: how soon it shows something, and what it costs when nothing moves.</summary>
static class WholeProgram
{
    public static IEnumerable<Figure> Measure()
    {
        var picture = Path.Combine(Path.GetTempPath(), "coralby-bench.png");
        var watch = Stopwatch.StartNew();
        using (var first = Start("--shot", picture, "--after", "0")) first.WaitForExit();
        yield return new("From the start to the first frame, with its end", watch.Elapsed.TotalMilliseconds, "ms", 700);

        using var program = Start("--preview", "Gallery Buttons", "--window", "750x1334");
        Thread.Sleep(5000);
        program.Refresh();
        var (busy, from) = (program.TotalProcessorTime, Stopwatch.StartNew());
        Thread.Sleep(5000);
        // Refresh drops the cached readings. A processor time of 0.1 seconds over 5 seconds gives
        // 2 %.
        program.Refresh();
        yield return new("Still window, part of one core", (program.TotalProcessorTime - busy) / from.Elapsed * 100, "%", 3);
        yield return new("Resident memory", program.WorkingSet64 / 1e6, "MB", 250);
        program.Kill();
    }

    static Process Start(params string[] arguments) =>
        Process.Start(new ProcessStartInfo("dotnet", [Path.Combine(AppContext.BaseDirectory, "Coralby.dll"), .. arguments]) { RedirectStandardError = true })!;
}
