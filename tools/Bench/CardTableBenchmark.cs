using System.Diagnostics;
using System.Numerics;
using Coralby.Desktop;
using Coralby.Game;
using Coralby.Game.Framework;
using Coralby.Game.Solitaire;
using Coralby.Game.Table;
using static SDL.SDL3;

namespace Coralby.Bench;

/// <summary>Measures how soon the first card is dealt, and the frame times while a card is dragged, after a win, and in the summary.</summary>
static class CardTableBenchmark
{
    public static List<Measurement> Measure()
    {
        List<Measurement> measurements = [MeasureTimeToFirstCard(), .. MeasureCardDrag(750, 1334, ""),
            .. MeasureCardDrag(1920, 1080, ", 1920 x 1080")];
        if (GraphicsCard.MayExist) measurements.AddRange(MeasureCardDrag(1920, 1080, ", by the processor", usesOpenGL: false));
        return measurements;
    }

    /// <summary>Measures frame times while a card is dragged, and while the cards of a won deal dance.</summary>
    static List<Measurement> MeasureCardDrag(int width, int height, string nameSuffix, bool? usesOpenGL = null)
    {
        using var world = FrameBenchmark.Open("Table");
        using var window = new GameWindow(width, height, usesOpenGL) { World = world };
        SDL_GL_SetSwapInterval(0);
        FrameBenchmark.WarmUp(world, window);
        using var here = world.Enter();
        var (game, table) = (world.First<BaseGameUI>()!, world.First<PlaygroundLayer>()!);
        while (game.GameLifeState != GameLevelLifeState.InGame || world.Input.IsLocked) FrameBenchmark.Show(world, window);
        var top = table.GetCardItemsByPos(SolitairePos.Desk6)[^1];
        var grip = world.Screen.ToPixels(top.Node.WorldPosition);
        world.Input.MovePointer(grip);
        world.Input.PressPointer();
        var turn = 0f;
        var measurements = FrameBenchmark.Measure(world, window, $"a card is dragged{nameSuffix}", 10, 600, () =>
        {
            turn += 0.05f;
            world.Input.MovePointer(grip + new Vector2(MathF.Sin(turn) - 1, MathF.Sin(turn * 0.7f)) * 250);
        });
        world.Input.ReleasePointer();

        GameMain.Event.Broadcast(MessageEventName.BD_RAPID_PASS, true);
        game.OnClickAutoCollect();
        while (game.GameLifeState != GameLevelLifeState.WinAnimation) FrameBenchmark.Show(world, window);
        measurements.AddRange(FrameBenchmark.Measure(world, window, $"the cards of a won deal dance{nameSuffix}", 12, 230, static () => { }));
        return measurements;
    }

    /// <summary>
    /// Measures the summary of a won deal in a large window with software rendering. The pointer keeps moving, since the
    /// summary's rays turn only then.
    /// </summary>
    public static List<Measurement> MeasureDealSummary()
    {
        using var world = FrameBenchmark.Open("LevelSummaryUI");
        using var window = new GameWindow(1600, 1200, usesOpenGL: false) { World = world };
        FrameBenchmark.WarmUp(world, window);
        var turn = 0f;
        return FrameBenchmark.Measure(world, window, "the summary, 1600 x 1200", 16, 300, () =>
            world.Input.MovePointer(new(800 + 50 * MathF.Sin(turn += .05f), 100)));
    }

    /// <summary>Measures how soon a new player sees the first card. The whole game runs, at its own frame rate.</summary>
    static Measurement MeasureTimeToFirstCard()
    {
        var watch = Stopwatch.StartNew();
        using var world = BenchmarkWorlds.CreateWorld();
        world.Renderer.PaintsOnWorkerThreads = true;
        using var window = new GameWindow(750, 1334) { World = world };
        GameLauncher.Start(world, new());
        double last = 0;
        while (world.First<PlaygroundLayer>()?.Cards.Any(static card => card.MovingTypeInView == SolitaireMoveType.DealOnInit) != true)
        {
            var now = watch.Elapsed.TotalSeconds;
            if (now - last < FrameBenchmark.FrameTime)
            {
                Thread.Sleep(1);
                continue;
            }
            world.Step(now - last);
            last = now;
            window.Show();
        }
        return new("From the opening of the window to the first card dealt", watch.Elapsed.TotalSeconds, "s", 6.5);
    }
}
