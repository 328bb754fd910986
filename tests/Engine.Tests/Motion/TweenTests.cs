using System.Numerics;

namespace Coralby.Engine.Tests;

public class TweenTests
{
    [Fact]
    public void Stop_leaves_things_half_way_and_finish_brings_them_to_the_end()
    {
        using var test = new TestWorld();
        var (stopped, finished) = (test.World.Root.Add("Stopped"), test.World.Root.Add("Finished"));
        var child = finished.Add("Child");
        var calls = new List<string>();
        stopped.MoveTo(new(100, 0), 1).Ease(Ease.Linear).Then(() => calls.Add("stopped"));
        finished.MoveTo(new(100, 0), 1).Then(() => calls.Add("finished"));
        child.MoveTo(new(100, 0), 1).Ease(Ease.Linear).Then(() => calls.Add("child"));
        test.Step(30);

        test.World.Motion.Stop(stopped);
        test.World.Motion.Finish(finished);
        Assert.Equal(["finished"], calls);
        Assert.Equal(new(100, 0), finished.Position);
        Assert.Equal(50, child.X, 0.01);
        test.Step(31);

        Assert.Equal(50, stopped.X, 0.01);
        Assert.Equal(["finished", "child"], calls);
    }

    [Fact]
    public void Tweens_end_silently_with_their_node_and_with_its_return_to_the_pool()
    {
        using var test = new TestWorld();
        var calls = 0;
        test.World.Assets.Add("Card", parent => parent.Add("Card").Attach<Group>());
        Node? card = null;
        test.World.Pool.Take("Card", taken => card = taken.Node);
        var fade = card!.FadeTo(0, 0.1f).Then(() => calls++);
        var gone = test.World.Root.Add("Gone");
        var tween = gone.MoveTo(Vector2.One, 0.1f).Then(() => calls++);
        test.Step(3);
        test.World.Pool.GiveBack(card);
        gone.Destroy();
        test.Step(10);

        Assert.Equal((0, 1f, true, true), (calls, card!.Get<Group>()!.Alpha, tween.HasEnded, fade.HasEnded));
    }

    [Fact]
    public void A_tween_ends_in_the_same_frame_as_a_wait_of_its_length_and_one_of_no_length_ends_too()
    {
        using var test = new TestWorld();
        var node = test.World.Root.Add("Node");
        var (tweenEnd, waitEnd, instant) = (0L, 0L, 0L);
        IEnumerator<Wait> Flow()
        {
            node.MoveTo(new(1, 1), 0.22f).Then(() => tweenEnd = test.World.FrameNumber);
            node.ScaleTo(2, 0).Then(() => instant = test.World.FrameNumber);
            yield return Wait.Seconds(0.22f);
            waitEnd = test.World.FrameNumber;
        }
        test.Step(5);
        test.World.Routines.Run(Flow());
        test.Step(20);

        Assert.Equal((waitEnd, 6), (tweenEnd, instant));
        Assert.Equal(new(2, 2), node.Scale);
    }

    [Fact]
    public void Tweens_stop_while_the_time_scale_is_0()
    {
        using var test = new TestWorld();
        var node = test.World.Root.Add("Node");
        node.MoveXTo(100, 1);
        node.Count(0, 10, 0.5f, n => node.Tag = n.ToString());
        test.World.TimeScale = 0;
        test.Step(100);
        Assert.Equal((0, "0"), (node.X, node.Tag));
        test.World.TimeScale = 2;
        test.Step(30);
        Assert.Equal((100, "10"), (node.X, node.Tag));
    }

    [Fact]
    public void The_callback_of_a_tween_may_stop_or_finish_it()
    {
        using var test = new TestWorld();
        var node = test.World.Root.Add("Node");
        var (stopped, finished) = (0, 0);
        Tween tween = null!;
        tween = node.Vary(0, 1, 0.1f, part => { if (part == 1) tween.Stop(); }).Then(() => stopped++);
        node.Vary(0, 1, 0.1f, part => { if (part > 0.5f) test.World.Motion.Finish(node); }).Then(() => finished++);
        test.Step(20);
        Assert.Equal((0, 1), (stopped, finished));
    }

    [Fact]
    public void After_its_end_a_tween_can_be_rewound_and_go_on()
    {
        using var test = new TestWorld();
        var node = test.World.Root.Add("Node");
        var tween = node.MoveXTo(100, 0.1f);
        test.Step(10);
        tween.Rewind();
        test.Step(10);
        Assert.Equal(0, node.X);
        tween.GoOn();
        test.Step(10);
        Assert.Equal(100, node.X);
    }

    [Fact]
    public void A_sequence_loses_no_time_between_its_items_and_can_run_again()
    {
        using var test = new TestWorld();
        var node = test.World.Root.Add("Node");
        var calls = 0;
        var steps = node.Sequence();
        for (var i = 0; i < 10; i++) steps.Add(node.MoveBy(new(10, 0), 0.025f).Ease(Ease.Linear)).Call(() => calls++);
        steps.AddPause(0.25f).Add(node.ScaleTo(3, 0.5f));
        test.Step(15);
        Assert.Equal((10, 100), (calls, MathF.Round(node.X, 3)));
        test.Step(45);
        Assert.Equal((true, 3), (steps.HasEnded, node.Scale.X));

        steps.Rewind();
        Assert.Equal((0, 1), (MathF.Round(node.X, 3), node.Scale.X));
        test.Step(10);
        Assert.Equal(10, calls);
        steps.Repeat(2);
        steps.Restart();
        test.Step(76);
        Assert.Equal((30, 100, 1), (calls, MathF.Round(node.X, 3), node.Scale.X));
        steps.Finish();
        Assert.Equal((30, 3), (calls, node.Scale.X));
    }

    [Theory]
    [InlineData("Linear", 0.25f)]
    [InlineData("InQuad", 0.0625f)]
    [InlineData("OutQuad", 0.4375f)]
    [InlineData("InOutSine", 0.14645f)]
    [InlineData("OutBack", 0.81741f)]
    [InlineData("InBounce", 0.02734f)]
    [InlineData("OutBounce", 0.47266f)]
    [InlineData("OutElastic", 0.91161f)]
    [InlineData("Flash", 0.75f)]
    [InlineData("OutFlash", 0.8125f)]
    public void Easings_run_as_their_names_say(string name, float quarter)
    {
        var ease = Ease.Find(name)!;
        Assert.Equal(0, ease.At(0), 0.0001);
        Assert.Equal(quarter, ease.At(0.25f), 0.0001);
        Assert.Equal(1, ease.At(1), 0.0001);
    }

    [Fact]
    public void Easings_are_found_by_their_exact_name_only_and_curves_may_overshoot()
    {
        Assert.Null(Ease.Find("outback"));
        Assert.Null(Ease.Find("Unset"));
        Assert.Equal(1.2f, new Curve((0, 0), (0.6f, 1.2f), (1, 1)).At(0.6f), 0.0001);
    }
}
