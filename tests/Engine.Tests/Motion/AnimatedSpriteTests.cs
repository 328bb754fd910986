/*
 * Checks three kinds of motion: sprite clips played a given number of times, paths followed by
 * distance, and tweens advanced by hand. The sprite test counts frames against clip lengths at 60
 * frames a second. The path test needs no world, as MotionPath computes points directly. The tween
 * test steps the world only to show that a group ignores it.
 */
using System.Numerics;
using SkiaSharp;

namespace Coralby.Engine.Tests;

public class AnimatedSpriteTests
{
    static SpriteFrame[] MakeFrames(int count, int row) =>
        [.. Enumerable.Range(0, count).Select(i => new SpriteFrame(SKRect.Create(i * 10, row * 10, 10, 10), new(-5, -5, 5, 5)))];

    [Fact]
    public void Animations_repeat_as_often_as_asked_and_call_back_once()
    {
        using var fixture = new TestWorld();
        var sprite = fixture.World.Build(() =>
        {
            var made = fixture.World.Root.Add("Penguin").Attach<AnimatedSprite>();
            made.Node.Animator.Add(
                new AnimationClip("loop", 0.5f).SetFrames(MakeFrames(5, 0)).Loop(),
                new AnimationClip("tiao", 0.2f).SetFrames(MakeFrames(2, 1)).Event(0.1f, "jiasu"));
            return made;
        });
        var told = new List<string>();
        sprite.EventRaised += told.Add;
        // Zero rounds and an unknown clip both call back without playing, so code that waits for
        // the callback isn't left hanging.
        sprite.Play("tiao", 0, () => told.Add("none"));
        sprite.Play("swim", 1, () => told.Add("missing"));
        sprite.Play("tiao", 2, () =>
        {
            told.Add("twice");
            sprite.Play("loop", -1, () => told.Add("never"));
        });
        // Two rounds of 0.2 seconds take 24 frames. After 23, both events at 0.1 seconds have been
        // raised, but the callback is still due.
        fixture.Step(23);
        Assert.Equal(["none", "missing", "jiasu", "jiasu"], told);
        fixture.Step(120);
        // The clip started from the callback has a count of -1 and loops on, so its own callback
        // must not follow "twice".
        Assert.Equal("twice", told[^1]);
        Assert.Equal((0, 0.2f, "loop"), (sprite.GetClipSeconds("swim"), sprite.GetClipSeconds("tiao"), sprite.Node.Animator.CurrentClipName));

        sprite.IsFrozen = true;
        var progress = sprite.Node.Animator.Progress;
        fixture.Step(10);
        Assert.Equal(progress, sprite.Node.Animator.Progress);
    }

    [Fact]
    public void A_path_is_followed_at_a_constant_speed()
    {
        var way = new MotionPath([new(0, 0), new(40, 0), new(100, 0)]);
        Assert.Equal((0, 100), (way.GetPoint(0).X, way.GetPoint(1).X));
        // The middle point lies at 40, so a path that gave equal time to each section would return
        // 40 here. Measured by length it is 50.
        Assert.Equal(50, way.GetPoint(0.5f).X, 0.1);
        Assert.Equal(0, way.GetDirectionDegrees(0.3f), 0.01);

        var ring = new MotionPath([new(100, 0), new(0, 100), new(-100, 0), new(0, -100)], isClosed: true);
        // A closed path wraps around, so 1.25 rounds give the same point as 0.25.
        Assert.Equal(ring.GetPoint(0.25f), ring.GetPoint(1.25f));
        Assert.Equal(0, Vector2.Distance(new(-100, 0), ring.GetPoint(0.5f)), 0.5);
        Assert.Equal(90, ring.GetDirectionDegrees(0), 3.0);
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
        fixture.World.Animations.Advance(group, 0.5f);
        Assert.Equal((50, 0), (node.X, ended));
        // Only half a second was left. The surplus must not carry the node past 100 or call back
        // twice.
        fixture.World.Animations.Advance(group, 1);
        Assert.Equal((100, 1), (node.X, ended));
    }
}
