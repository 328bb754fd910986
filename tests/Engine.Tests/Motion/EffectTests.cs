using System.Numerics;
using SkiaSharp;

namespace Coralby.Engine.Tests;

public class EffectTests
{
    static readonly Particles Sparks = new() { Picture = "test_spark", Burst = 10, Life = (0.5f, 0.5f), Length = 0.1f };

    static EffectTests() => Pictures.Of("test_spark", new(8, 8, static canvas => canvas.Clear(SKColors.White)));

    [Theory]
    [InlineData(1)]
    [InlineData(10)]
    [InlineData(300)]
    public void Every_arrival_of_a_stream_is_reported_once_and_in_time(int count)
    {
        using var test = new TestWorld();
        var effect = test.World.Root.Add("Stream").Attach(new Effect(Sparks) { PlaysWhenShown = false });
        var arrived = new List<int>();
        var flight = effect.Fly(Vector2.Zero, new(300, 400), count, arrived.Add);
        test.Step(3);
        Assert.Empty(arrived);
        test.Step(177);

        Assert.Equal(Enumerable.Range(1, count), arrived);
        Assert.True(flight.HasEnded && effect.HasEnded);
    }

    [Fact]
    public void An_interrupted_stream_still_reports_what_was_on_its_way()
    {
        using var test = new TestWorld();
        var effect = test.World.Root.Add("Stream").Attach(new Effect(Sparks));
        var arrived = new List<int>();
        effect.Fly(Vector2.Zero, Vector2.One, 10, arrived.Add);
        effect.Fly(Vector2.Zero, Vector2.One, 2, arrived.Add);
        test.Step(55);
        Assert.InRange(arrived.Count, 3, 9);
        effect.Node.Active = false;
        effect.Node.Active = true;
        test.Step(180);
        Assert.Equal([1, 1, 2, 2, 3, 4, 5, 6, 7, 8, 9, 10], arrived.Order());
    }

    [Fact]
    public void Effects_pause_go_on_and_return_to_the_pool_as_new()
    {
        using var test = new TestWorld();
        var world = test.World;
        world.Assets.Add("Effect_Test", parent =>
        {
            var root = parent.Add("Effect_Test");
            root.Add("Inner").Attach(new Effect(Sparks));
            return root.Attach(new Effect(Sparks));
        });
        var window = world.Root.Add("Window");
        window.Add("Content");
        Node? shown = null;
        window.ShowEffect("Effect_Test", 1, node => shown = node);
        var inner = shown!.Find<Effect>()!;
        test.Step(2);
        Assert.Equal((0, 10), (shown.Index, inner.Count));

        window.Parked = true;
        test.Step(20);
        window.Parked = false;
        shown.Effects.Pause();
        shown.Effects.SetAlpha(0);
        test.Step(20);
        Assert.Equal(10, inner.Count);
        shown.Effects.GoOn();
        test.Step(10);
        Assert.Equal(10, inner.Count);
        test.Step(10);

        Assert.Equal((1, 0, 1f), (world.Pool.IdleCount("Effect_Test"), inner.Count, inner.Alpha));
        world.Pool.GiveBack(shown);
        window.ShowEffect("Effect_Test");
        test.Step(60);
        Assert.True(shown.ActiveInTree && inner.HasEnded);
    }

    [Fact]
    public void Hidden_effects_do_not_play_and_cause_no_redrawing()
    {
        using var test = new TestWorld();
        var hidden = test.World.Root.Add("Hidden");
        hidden.Active = false;
        var effect = hidden.Attach(new Effect(Sparks with { Loops = true }));
        test.World.Root.Effects.Restart();
        test.Draw().Dispose();
        test.Step(5);
        Assert.True(effect.HasEnded && !test.World.NeedsRedraw);
        hidden.Active = true;
        Assert.False(effect.HasEnded);
    }

    [Fact]
    public void Effects_and_puppets_return_to_the_pool_as_they_were_built()
    {
        using var test = new TestWorld();
        var pool = test.World.Pool;
        Effect effect = null!;
        Puppet puppet = null!;
        test.World.Assets.Add("Fish", parent =>
        {
            puppet = parent.Add("Fish").Attach(new Puppet { Tint = SKColors.Gold, Speed = 2 });
            effect = puppet.Node.Add("Tail").Attach(new Effect(Sparks) { Tint = SKColors.Red });
            return puppet;
        });
        var fish = pool.Take("Fish");
        (puppet.Tint, puppet.Speed, effect.Tint) = (SKColors.White, 1, SKColors.White);
        pool.GiveBack(fish);
        Assert.Equal((SKColors.Gold, 2, SKColors.Red), (puppet.Tint, puppet.Speed, effect.Tint));
    }
}
