using Coralby.Desktop;
using static SDL.SDL3;

namespace Coralby.Bench;

/// <summary>Measures the frames of each mini-game's board.</summary>
static class MiniGameBenchmark
{
    static readonly string[] previews =
    [
        "MiniGamePuzzleUI", "MiniGameDiceUI", "MiniGameBingoUI", "MiniGameOceanPassUI", "MiniGameSaveFishUI", "MiniGamePigUI full", "BigEatSmallMainUI later",
        "EndlessRV_MainUI waiting", "TurnTableUI",
    ];

    public static IEnumerable<Figure> Measure()
    {
        foreach (var preview in previews)
        {
            using var world = FrameBenchmark.Open(preview);
            using var window = new GameWindow(750, 1334) { World = world };
            SDL_GL_SetSwapInterval(0);
            FrameBenchmark.WarmUp(world, window);
            foreach (var figure in FrameBenchmark.Measure(world, window, preview, 8, 300, static () => { }))
                yield return figure with { Limit = Math.Min(figure.Limit, 16) };
        }
    }
}
