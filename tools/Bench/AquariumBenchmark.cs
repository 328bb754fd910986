/*
 * Opens a preview for each of three measurements, warms it up and enters its world, all in Open,
 * which then runs the given callback. The living tank and the scrolling shop leave the timing of
 * 600 frames to FrameBenchmark.Measure. The tank change times its own frames, because it looks for
 * the longest one.
 */
using System.Diagnostics;
using Coralby.Desktop;
using Coralby.Engine;
using Coralby.Game.Config;
using Coralby.Game.Effects;
using Coralby.Game.Framework;
using static SDL.SDL3;

namespace Coralby.Bench;

/// <summary>Measures frame times with living fish: in their tank, in the shop, and while the player moves to another tank.</summary>
static class AquariumBenchmark
{
    public static List<Measurement> Measure() => [.. MeasureTankFrames(), .. MeasureShopFrames(), MeasureTankChange()];

    static List<Measurement> MeasureTankFrames()
    {
        const int rippleFrames = 85;
        var frame = 0;
        return Open("Living tank", (world, window) => FrameBenchmark.Measure(world, window, "twelve fish, decorations, two ripples", 9, 600, () =>
        {
            // Acts on frames 0, 85, 170 and so on, eight times in 600 frames. The counter has
            // already advanced when x is computed, so the first positions are 201, 286 and 371.
            if (frame++ % rippleFrames != 0) return;
            world.Input.MovePointer(new(200 + frame % 300, 400));
            CommonBgRoot.CLickFishScene();
        }));
    }

    static List<Measurement> MeasureShopFrames()
    {
        var turn = 0f;
        return Open("FishShopUI", (world, window) =>
        {
            var list = world.First<ListView>()!;
            // Swings smoothly between 0 and 1, starting near 0; a full cycle takes about 314
            // frames.
            return FrameBenchmark.Measure(world, window, "the fish shop scrolls", 10, 600, () =>
                list.ScrollPosition = .5f - MathF.Cos(turn += .02f) / 2);
        });
    }

    static Measurement MeasureTankChange() => Open<Measurement>("AquariumListLockUI", static (world, window) =>
    {
        var tanks = ConfigManager.GetAquariumConfig();
        GameMain.Event.Broadcast(MessageEventName.AQUARIUM_SCENE_STATE_CHANGED, false);
        CommonBgRoot.Init();
        CommonBgRoot.Instance!.LoadFishScene(tanks[0]);
        FrameBenchmark.WarmUp(world, window);
        // The first tank has been warmed up, so the frames below show the change to the second.
        // This call itself is not timed.
        CommonBgRoot.Instance.LoadFishScene(tanks[1]);
        var longest = 0.0;
        for (var i = 0; i < 240; i++)
        {
            var watch = Stopwatch.StartNew();
            FrameBenchmark.Show(world, window);
            longest = Math.Max(longest, watch.Elapsed.TotalMilliseconds);
            // Waits for the rest of the frame as the game does, so that the painting threads get their time.
            SDL_Delay((uint)Math.Max(0, FrameBenchmark.FrameTime * 1000 - watch.Elapsed.TotalMilliseconds));
        }
        return new("Frame, longest while a tank changes", longest, "ms", 33);
    });

    /// <summary>
    /// The callback must finish measuring before it returns, since the window and the world are
    /// disposed right after it.
    /// </summary>
    static T Open<T>(string preview, Func<World, GameWindow, T> measure)
    {
        using var world = FrameBenchmark.Open(preview);
        using var window = new GameWindow(750, 1334) { World = world };
        // Without this, showing a frame could wait for the display, and that wait would count as
        // frame time.
        SDL_GL_SetSwapInterval(0);
        FrameBenchmark.WarmUp(world, window);
        using var here = world.Enter();
        return measure(world, window);
    }
}
