/*
 * Checks the life of tweens: stopping, finishing, rewinding, joining them in sequences, and the
 * easings that shape them. Most tests start tweens on nodes of a fresh TestWorld, step it at 60
 * frames a second and compare values and callback counts. Stop leaves a value where it is and
 * skips the callback, while Finish jumps to the end and runs it. Linear easing is set where a
 * value half way is checked.
 */
using System.Numerics;

namespace Coralby.Engine.Tests;

public class TweenTests
{
    [Fact]
    public void Stopped_nodes_stay_half_way_and_finished_ones_jump_to_the_end()
    {
        using var fixture = new TestWorld();
        var (stopped, finished) = (fixture.World.Root.Add("Stopped"), fixture.World.Root.Add("Finished"));
        var child = finished.Add("Child");
        var calls = new List<string>();
        stopped.MoveTo(new(100, 0), 1).Ease(Ease.Linear).Then(() => calls.Add("stopped"));
        finished.MoveTo(new(100, 0), 1).Then(() => calls.Add("finished"));
        child.MoveTo(new(100, 0), 1).Ease(Ease.Linear).Then(() => calls.Add("child"));
        fixture.Step(30);

        fixture.World.Animations.Stop(stopped);
        fixture.World.Animations.Finish(finished);
        // Finish runs the callback before it returns. It leaves the child's own tween alone, which
        // is still half way.
        Assert.Equal(["finished"], calls);
        Assert.Equal(new(100, 0), finished.Position);
        Assert.Equal(50, child.X, 0.01);
        // The child needs 30 more steps; "stopped" must not turn up even after its full second.
        fixture.Step(31);

        Assert.Equal(50, stopped.X, 0.01);
        Assert.Equal(["finished", "child"], calls);
    }

    [Fact]
    public void Developers_can_log_what_tweens_do()
    {
        using var fixture = new TestWorld();
        var lines = new List<string>();
        fixture.World.Log.Written += entry => lines.Add(entry.Text);
        var card = fixture.World.Root.Add("Card");
        foreach (var isLogged in new[] { false, true, false })
        {
            fixture.World.Animations.LogsTweens = isLogged;
            card.MoveTo(Vector2.One, .1f);
            card.ScaleTo(2, 5);
            // Ten steps end the move of 0.1 s but not the scaling of 5 s, which Stop then cuts
            // off. So the one logged round gives one "ends" and one "stops".
            fixture.Step(10);
            fixture.World.Animations.Stop(card);
        }
        // The fourth word of a line tells what happened. The rounds before and after the logged
        // one must add no lines.
        Assert.Equal(["begins", "begins", "ends", "stops"], lines.Select(static line => line.Split(' ')[3]));
    }

    [Fact]
    public void Tweens_end_without_a_callback_when_their_node_is_destroyed_or_pooled()
    {
        using var fixture = new TestWorld();
        var calls = 0;
        fixture.World.Assets.Add("Card", parent => parent.Add("Card").Attach<AlphaGroup>());
        Node? card = null;
        fixture.World.Pool.Take("Card", taken => card = taken.Node);
        var fade = card!.FadeTo(0, 0.1f).Then(() => calls++);
        var gone = fixture.World.Root.Add("Gone");
        var tween = gone.MoveTo(Vector2.One, 0.1f).Then(() => calls++);
        fixture.Step(3);
        // Three of six steps have passed, so the fade is half done. The pool must end it and also
        // bring the alpha back to 1.
        fixture.World.Pool.Return(card);
        gone.Destroy();
        fixture.Step(10);

        Assert.Equal((0, 1f, true, true), (calls, card!.Get<AlphaGroup>()!.Alpha, tween.HasEnded, fade.HasEnded));
    }

    [Fact]
    public void A_tween_and_an_equally_long_wait_end_in_the_same_frame()
    {
        using var fixture = new TestWorld();
        var node = fixture.World.Root.Add("Node");
        var (tweenEnd, waitEnd, instant) = (0L, 0L, 0L);
        IEnumerator<Wait> MoveAndWait()
        {
            node.MoveTo(new(1, 1), 0.22f).Then(() => tweenEnd = fixture.World.FrameNumber);
            // A tween of length 0 doesn't end inside ScaleTo, or Then would come too late. It ends
            // in the next frame, number 6, as the routine starts after five.
            node.ScaleTo(2, 0).Then(() => instant = fixture.World.FrameNumber);
            // 0.22 s are 13.2 frames. Tween and wait must both round this up in the same way, or
            // code that waits for a tween would go on a frame too early.
            yield return Wait.Seconds(0.22f);
            waitEnd = fixture.World.FrameNumber;
        }
        fixture.Step(5);
        fixture.World.Routines.Run(MoveAndWait());
        fixture.Step(20);

        Assert.Equal((waitEnd, 6), (tweenEnd, instant));
        Assert.Equal(new(2, 2), node.Scale);
    }

    [Fact]
    public void Tweens_stop_while_the_time_scale_is_0()
    {
        using var fixture = new TestWorld();
        var node = fixture.World.Root.Add("Node");
        node.MoveXTo(100, 1);
        node.Count(0, 10, 0.5f, n => node.Tag = n.ToString());
        fixture.World.TimeScale = 0;
        fixture.Step(100);
        // The counter has already reported its first value, 0, though no scaled time has passed.
        Assert.Equal((0, "0"), (node.X, node.Tag));
        fixture.World.TimeScale = 2;
        // Thirty steps are 0.5 s, doubled by the time scale to the full second the move needs.
        fixture.Step(30);
        Assert.Equal((100, "10"), (node.X, node.Tag));
    }

    [Fact]
    public void The_callback_of_a_tween_may_stop_or_finish_it()
    {
        using var fixture = new TestWorld();
        var node = fixture.World.Root.Add("Node");
        var (stopped, finished) = (0, 0);
        // Assigned first because the lambda below captures it. The lambda reads it only at
        // progress 1, when the real tween is in place.
        Tween tween = null!;
        tween = node.TweenValue(0, 1, 0.1f, progress => { if (progress == 1) tween.Stop(); }).Then(() => stopped++);
        // Finish sets progress to 1, which calls this lambda again while it is still running. The
        // callback must run only once all the same.
        node.TweenValue(0, 1, 0.1f, progress => { if (progress > 0.5f) fixture.World.Animations.Finish(node); }).Then(() => finished++);
        fixture.Step(20);
        Assert.Equal((0, 1), (stopped, finished));
    }

    [Fact]
    public void A_finished_tween_can_be_rewound_and_played_again()
    {
        using var fixture = new TestWorld();
        var node = fixture.World.Root.Add("Node");
        var tween = node.MoveXTo(100, 0.1f);
        fixture.Step(10);
        tween.Rewind();
        // Rewind also pauses: without Resume the node stays at its start.
        fixture.Step(10);
        Assert.Equal(0, node.X);
        tween.Resume();
        fixture.Step(10);
        Assert.Equal(100, node.X);
    }

    [Fact]
    public void A_sequence_loses_no_time_between_its_items_and_can_run_again()
    {
        using var fixture = new TestWorld();
        var node = fixture.World.Root.Add("Node");
        var calls = 0;
        var steps = node.Sequence();
        // Each move lasts 1.5 frames. Ten take 15 frames if the rest of a frame goes to the next
        // item, but 20 if each item waited for a new frame.
        for (var i = 0; i < 10; i++) steps.Add(node.MoveBy(new(10, 0), 0.025f).Ease(Ease.Linear)).AddCallback(() => calls++);
        steps.AddPause(0.25f).Add(node.ScaleTo(3, 0.5f));
        fixture.Step(15);
        Assert.Equal((10, 100), (calls, MathF.Round(node.X, 3)));
        // The pause of 0.25 s and the scaling of 0.5 s take these 45 steps, so one whole pass
        // lasts 60.
        fixture.Step(45);
        Assert.Equal((true, 3), (steps.HasEnded, node.Scale.X));

        steps.Rewind();
        Assert.Equal((0, 1), (MathF.Round(node.X, 3), node.Scale.X));
        fixture.Step(10);
        Assert.Equal(10, calls);
        steps.Repeat(2);
        steps.Restart();
        // One pass of 60 steps, then 16 of the second: its ten moves are done and the pause has
        // begun. The calls are 10 + 10 + 10, and x is 100, not 200, because the second pass starts
        // from 0 again.
        fixture.Step(76);
        Assert.Equal((30, 100, 1), (calls, MathF.Round(node.X, 3), node.Scale.X));
        steps.Finish();
        Assert.Equal((30, 3), (calls, node.Scale.X));
    }

    /// <summary>
    /// A quarter tells the curves apart better than the middle, where Linear and InOutSine are both
    /// 0.5. InQuad gives 0.25² = 0.0625 and OutQuad 1 - 0.75² = 0.4375.
    /// </summary>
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
    public void Easings_behave_as_their_names_say(string name, float valueAtQuarter)
    {
        var ease = Ease.Find(name)!;
        Assert.Equal(0, ease.Evaluate(0), 0.0001);
        Assert.Equal(valueAtQuarter, ease.Evaluate(0.25f), 0.0001);
        Assert.Equal(1, ease.Evaluate(1), 0.0001);
    }

    [Fact]
    public void Easings_are_found_by_their_exact_name_only_and_curves_may_overshoot()
    {
        Assert.Null(Ease.Find("outback"));
        Assert.Null(Ease.Find("Unset"));
        // A key above 1 is kept and not cut off.
        Assert.Equal(1.2f, new Curve((0, 0), (0.6f, 1.2f), (1, 1)).Evaluate(0.6f), 0.0001);
    }
}
