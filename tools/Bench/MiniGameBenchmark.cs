/*
 * Shows each listed preview in a world and window of its own and yields its frame measurements.
 * Both are disposed before the next preview opens.
 */
using Coralby.Desktop;
using static SDL.SDL3;

namespace Coralby.Bench;

/// <summary>Measures the frame times of each mini-game's board.</summary>
static class MiniGameBenchmark
{
    static readonly string[] previewNames =
    [
        "MiniGamePuzzleUI", "MiniGameDiceUI", "MiniGameBingoUI", "MiniGameOceanPassUI", "MiniGameSaveFishUI", "MiniGamePigUI full", "BigEatSmallMainUI later",
        "EndlessRV_MainUI waiting", "TurnTableUI",
    ];

    public static IEnumerable<Measurement> Measure()
    {
        foreach (var preview in previewNames)
        {
            using var world = FrameBenchmark.Open(preview);
            using var window = new GameWindow(750, 1334) { World = world };
            // Without waiting for the display's refresh, a frame time shows the work alone.
            SDL_GL_SetSwapInterval(0);
            FrameBenchmark.WarmUp(world, window);
            // A limit of 20 becomes 16, while one of 10 stays.
            foreach (var measurement in FrameBenchmark.Measure(world, window, preview, 8, 300, static () => { }))
                yield return measurement with { Limit = Math.Min(measurement.Limit, 16) };
        }
    }
}
