/*
 * Times how long one frame takes when a large window opens, once with the window pool cleared
 * before each opening and once with it left alone. Both runs share one TestPlay, so the second
 * starts with whatever the first left in the pool. Each run prints its first, median and worst
 * cost.
 */
using System.Diagnostics;
using System.Globalization;
using Coralby.Engine;
using Coralby.Game.Config;
using Coralby.Game.Screens;

namespace Coralby.Soak;

/// <summary>Measures the duration of the frame in which a window opens.</summary>
public static class WindowBenchmark
{
    const int NodeCount = 150, Times = 60;

    /// <summary>Measures windows that are built each time, then windows that are taken from the pool.</summary>
    public static void Print()
    {
        using var play = new TestPlay(WindowMonkeyTest.Start);
        play.World.Assets.Add(nameof(GameViewConfigEnum.MessageUI), BigWindow.Build);
        play.Step(1);
        Measure(play, "built", isPooled: false);
        Measure(play, "from the pool", isPooled: true);
    }

    static void Measure(TestPlay play, string name, bool isPooled)
    {
        var costs = new List<double>();
        for (var i = 0; i < Times; i++)
        {
            // Emptying the pool before the clock starts keeps a window closed in the previous
            // round from being reused.
            if (!isPooled) play.World.Pool.Clear();
            play.Step();
            // The timed span holds only Show and one step; opening fully and closing stay outside
            // it.
            var start = Stopwatch.GetTimestamp();
            KvUIMgr.Instance!.Show(GameViewConfigEnum.MessageUI);
            play.Step();
            costs.Add(Stopwatch.GetElapsedTime(start).TotalMilliseconds);
            play.Step(1);
            KvUIMgr.Instance.Close(GameViewConfigEnum.MessageUI);
            play.Step(1);
        }
        // Must be read before the sort, which loses the round order.
        var first = costs[0];
        costs.Sort();
        Console.WriteLine(string.Create(CultureInfo.InvariantCulture,
            $"window of {NodeCount} nodes, {name}: first {first:0.00} ms, median {costs[Times / 2]:0.00} ms, worst {costs[^1]:0.00} ms of one frame"));
    }

    sealed class BigWindow : UIWindowBase
    {
        public static BigWindow Build(Node parent)
        {
            var root = parent.Add("Big").Fill();
            var window = root.Attach<BigWindow>();
            var panel = root.Add("Panel").Place(0, 0, 600, 900);
            // 150 / 3 gives 50 cells of three nodes each: cell, icon and text. Root and panel come
            // on top.
            for (var i = 0; i < NodeCount / 3; i++)
            {
                // Five cells per row: cell 7 lands at x 200, y 80.
                var cell = panel.Add("Cell").Place(i % 5 * 100, i / 5 * 80, 90, 70);
                cell.Attach<SolidRectangle>();
                cell.Attach<Button>();
                cell.Add("Icon").Fill().Attach<Image>();
                cell.Add("Text").Fill().Attach<Text>().Value = $"Cell {i}";
            }
            return window;
        }
    }
}
