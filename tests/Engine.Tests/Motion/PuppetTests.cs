/*
 * Checks frame animations played through a Puppet, motion along a path, and tweens that code
 * advances by hand. The puppet plays clips of its own node, so its tests read the state and
 * progress from there; the path needs no world at all.
 */
using System.Numerics;
using SkiaSharp;

namespace Coralby.Engine.Tests;

public class PuppetTests
{
    /// <summary>
    /// Cuts 10 by 10 tiles from one row of a sheet and centres each on the node.
    /// </summary>
    static SpriteFrame[] MakeFrames(int count, int row) =>
        [.. Enumerable.Range(0, count).Select(i => new SpriteFrame(SKRect.Create(i * 10, row * 10, 10, 10), new(-5, -5, 5, 5)))];

    [Fact]
    public void Animations_repeat_as_often_as_asked_and_call_back_once()
    {
        using var fixture = new TestWorld();
        var puppet = fixture.World.Build(() =>
        {
            var made = fixture.World.Root.Add("Penguin").Attach<Puppet>();
            made.Node.Clips.Add(
                new Clip("loop", 0.5f).Frames(MakeFrames(5, 0)).Loop(),
                new Clip("tiao", 0.2f).Frames(MakeFrames(2, 1)).Event(0.1f, "jiasu"));
            return made;
        });
        var told = new List<string>();
        puppet.EventRaised += told.Add;
        // Zero repeats and an unknown name play nothing, yet both still call back, here before the
        // first event of the third call.
        puppet.Play("tiao", 0, () => told.Add("none"));
        puppet.Play("swim", 1, () => told.Add("missing"));
        puppet.Play("tiao", 2, () =>
        {
            told.Add("twice");
            puppet.Play("loop", -1, () => told.Add("never"));
        });
        // Two rounds of 0.2 s take 24 steps. After 23 both events, at steps 6 and 18, have been
        // raised but the callback has not run.
        fixture.Step(23);
        Assert.Equal(["none", "missing", "jiasu", "jiasu"], told);
        fixture.Step(120);
        Assert.Equal("twice", told[^1]);
        Assert.Equal((0, 0.2f, "loop"), (puppet.Length("swim"), puppet.Length("tiao"), puppet.Node.Clips.State));

        puppet.Frozen = true;
        var part = puppet.Node.Clips.Progress;
        fixture.Step(10);
        Assert.Equal(part, puppet.Node.Clips.Progress);
    }

    [Fact]
    public void A_path_is_followed_at_a_constant_speed()
    {
        var way = new MotionPath([new(0, 0), new(40, 0), new(100, 0)]);
        Assert.Equal((0, 100), (way.At(0).X, way.At(1).X));
        // Half the length is 50, although the middle point lies at 40: progress counts distance,
        // not points.
        Assert.Equal(50, way.At(0.5f).X, 0.1);
        Assert.Equal(0, way.DirectionAt(0.3f), 0.01);

        var ring = new MotionPath([new(100, 0), new(0, 100), new(-100, 0), new(0, -100)], isClosed: true);
        Assert.Equal(ring.At(0.25f), ring.At(1.25f));
        Assert.Equal(0, Vector2.Distance(new(-100, 0), ring.At(0.5f)), 0.5);
        // The path is curved: a straight line from the first point to the second would head at 135
        // degrees, not 90.
        Assert.Equal(90, ring.DirectionAt(0), 3.0);
    }

    [Fact]
    public void Tweens_in_a_group_move_only_when_code_advances_the_group()
    {
        using var fixture = new TestWorld();
        var node = fixture.World.Root.Add("Fish");
        var group = new TweenGroup();
        var ended = 0;
        node.MoveXTo(100, 1).Ease(Ease.Linear).SetGroup(group).Then(() => ended++);
        fixture.Step(100);
        fixture.World.Motion.Advance(group, 0.5f);
        Assert.Equal((50, 0), (node.X, ended));
        // This adds up to 1.5 s for a tween of 1 s. The value stops at 100 and the callback runs
        // once.
        fixture.World.Motion.Advance(group, 1);
        Assert.Equal((100, 1), (node.X, ended));
    }
}
