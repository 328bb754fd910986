/*
 * Measures the home screen at rest, then presses the fish shop and ocean tour tabs in turn and
 * times the frames until each page is ready. All of it happens in one world and window, so the
 * second tab is pressed after the first page has been opened.
 */
using System.Diagnostics;
using Coralby.Desktop;
using Coralby.Game.Config;
using Coralby.Game.Home;
using Coralby.Game.Screens;
using static SDL.SDL3;

namespace Coralby.Bench;

/// <summary>Measures the frame times of the home screen over a tank with fish, and the longest frame while each of its tabs opens.</summary>
static class HomeBenchmark
{
    public static List<Measurement> Measure()
    {
        using var world = FrameBenchmark.Open("HomeUI");
        using var window = new GameWindow(750, 1334) { World = world };
        SDL_GL_SetSwapInterval(0);
        FrameBenchmark.WarmUp(world, window);
        using var here = world.Enter();
        var measurements = FrameBenchmark.Measure(world, window, "home with twelve fish", 8, 600, static () => { });
        foreach (var (tab, page) in new[] { (NavigationBtnType.FishShop, GameViewConfigEnum.FishShopUI),
            (NavigationBtnType.OceanTour, GameViewConfigEnum.OceanTourMainUI) })
        {
            // The button has a world position, but the pointer is moved in pixels.
            var button = world.First<NavigationUI>()!.GetFlyTargetPoint(tab);
            world.Input.MovePointer(world.Screen.ToPixels(button.WorldPosition));
            world.Input.PressPointer();
            world.Input.ReleasePointer();
            var (watch, longest) = (Stopwatch.StartNew(), 0.0);
            // Ends when the page reaches its normal state, or after five real seconds, so that a
            // page that doesn't get there can't hang the benchmark.
            while (KvUIMgr.Instance!.GetTargetUICtrl(page) is not { ViewLifeState: ViewLifeState.Normal } && watch.Elapsed.TotalSeconds < 5)
            {
                // The watch runs on across frames, so each frame's time is a difference: from 100
                // to 112 ms makes 12.
                var frame = watch.Elapsed.TotalMilliseconds;
                FrameBenchmark.Show(world, window);
                longest = Math.Max(longest, watch.Elapsed.TotalMilliseconds - frame);
            }
            measurements.Add(new($"Longest frame while {page} opens for the first time", longest, "ms", 50));
        }
        return measurements;
    }
}
