using System.Diagnostics;
using Coralby.Desktop;
using Coralby.Engine;
using Coralby.Game.Art.Sea;
using Coralby.Game.Config;
using Coralby.Game.Effects;

namespace Coralby.Bench;

/// <summary>
/// Measures the processor time that the idle game takes without a graphics card. Runs the steps and frames of several seconds, without the
/// waits between them.
/// </summary>
static class IdleBenchmark
{
    const double PaintingSeconds = 2, SettlingSeconds = 12, MeasuredSeconds = 10;

    /// <summary>
    /// The previews that are measured by default: the table, the home screen, a lesson, two windows in which nothing moves, and two that celebrate a
    /// result of the star cup.
    /// </summary>
    public static readonly string[] DefaultPreviewNames = ["TableOverTank1", "HomeUI", "Lesson", "GamePauseUI", "HelpContentUI", "StarRankRewardUI",
        "RankListUI climb"];

    static readonly string[] motionlessPreviewNames = ["GamePauseUI", "HelpContentUI"];

    public static IEnumerable<Measurement> Measure(IEnumerable<string> previewNames)
    {
        foreach (var preview in previewNames)
        {
            using var world = FrameBenchmark.Open(preview);
            AddTank(world);
            using var window = new GameWindow(708, 1260, usesOpenGL: false) { World = world };
            Play(world, window, PaintingSeconds);
            // Pictures are painted on other threads, which need real time.
            Thread.Sleep(500);
            Play(world, window, SettlingSeconds);
            var before = Process.GetCurrentProcess().TotalProcessorTime;
            Play(world, window, MeasuredSeconds);
            yield return new($"At rest, part of one core: {preview}",
                (Process.GetCurrentProcess().TotalProcessorTime - before).TotalSeconds / MeasuredSeconds * 100, "%",
                motionlessPreviewNames.Contains(preview) ? 5 : 15);
        }
    }

    /// <summary>Adds an animated tank behind the window, as in the game.</summary>
    static void AddTank(World world)
    {
        using var here = world.Enter();
        if (CommonBgRoot.Instance != null || world.First<TankFader>() != null || ConfigManager.GetAquariumConfig() is not { Count: > 0 } tanks)
            return;
        CommonBgRoot.Init();
        CommonBgRoot.Instance!.LoadFishScene(tanks[0]);
    }

    static void Play(World world, GameWindow window, double seconds)
    {
        for (var end = world.RealTime + seconds; world.RealTime < end;)
        {
            world.Step(1.0 / world.NeededFrameRate);
            window.Show();
        }
    }
}
