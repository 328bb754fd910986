/*
 * Checks that effects report their flying particles, pause, stay idle while hidden and return to
 * the pool with their first settings. The tests share one set of particle settings and a small
 * white picture, and each steps its own TestWorld at 60 frames a second. Fly passes each arriving
 * particle's number to a callback, so a list of these numbers shows lost, doubled or misordered
 * reports.
 */
using System.Numerics;
using SkiaSharp;

namespace Coralby.Engine.Tests;

public class EffectTests
{
    /// <summary>
    /// Both ends of Lifetime are 0.5, so a particle lives exactly 30 steps and the counts below
    /// don't depend on chance.
    /// </summary>
    static readonly ParticleSettings Sparks = new() { PictureName = "test_spark", ParticlesPerBurst = 10, Lifetime = (0.5f, 0.5f), Duration = 0.1f };

    /// <summary>
    /// Runs before the first test, so the picture named in Sparks is there when an effect needs it.
    /// </summary>
    static EffectTests() => PictureLibrary.GetOrAdd("test_spark", new(8, 8, static canvas => canvas.Clear(SKColors.White)));

    [Theory]
    [InlineData(1)]
    [InlineData(10)]
    [InlineData(300)]
    public void Every_arriving_particle_is_reported_once_and_in_time(int count)
    {
        using var fixture = new TestWorld();
        var effect = fixture.World.Root.Add("Stream").Attach(new Effect(Sparks) { PlaysWhenShown = false });
        var arrived = new List<int>();
        var flight = effect.Fly(Vector2.Zero, new(300, 400), count, arrived.Add);
        fixture.Step(3);
        Assert.Empty(arrived);
        fixture.Step(177);

        // Numbers start at 1 and must come in order. The 180 steps allow 3 s, whatever the count.
        Assert.Equal(Enumerable.Range(1, count), arrived);
        Assert.True(flight.HasEnded && effect.HasEnded);
    }

    [Fact]
    public void Particles_still_in_flight_are_reported_when_their_effect_is_interrupted()
    {
        using var fixture = new TestWorld();
        var effect = fixture.World.Root.Add("Stream").Attach(new Effect(Sparks));
        var arrived = new List<int>();
        effect.Fly(Vector2.Zero, Vector2.One, 10, arrived.Add);
        effect.Fly(Vector2.Zero, Vector2.One, 2, arrived.Add);
        fixture.Step(55);
        // Some of the 12 particles must have arrived and some must still be flying, or the
        // interruption below would prove nothing.
        Assert.InRange(arrived.Count, 3, 9);
        effect.Node.Active = false;
        effect.Node.Active = true;
        fixture.Step(180);
        // The numbers 1 and 2 appear twice because both flights count from 1. Showing the node
        // again must not report a particle a second time.
        Assert.Equal([1, 1, 2, 2, 3, 4, 5, 6, 7, 8, 9, 10], arrived.Order());
    }

    [Fact]
    public void Effects_can_be_paused_and_resumed_and_are_reset_in_the_pool()
    {
        using var fixture = new TestWorld();
        var world = fixture.World;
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
        fixture.Step(2);
        Assert.Equal((0, 10), (shown.Index, inner.Count));

        window.Invisible = true;
        fixture.Step(20);
        window.Invisible = false;
        shown.Effects.Pause();
        shown.Effects.SetAlpha(0);
        fixture.Step(20);
        Assert.Equal(10, inner.Count);
        shown.Effects.Resume();
        fixture.Step(10);
        // The particles have aged 2 + 10 steps. Had the 20 invisible or the 20 paused steps
        // counted, they would be past their 30.
        Assert.Equal(10, inner.Count);
        fixture.Step(10);

        // The node was still out after 52 steps and is idle after 62, which fits the 1 second
        // given to ShowEffect. The alpha of 0 has been undone as well.
        Assert.Equal((1, 0, 1f), (world.Pool.CountIdleNodes("Effect_Test"), inner.Count, inner.Alpha));
        // The node is already idle. Returning it twice must not keep the next ShowEffect from
        // using it.
        world.Pool.Return(shown);
        window.ShowEffect("Effect_Test");
        fixture.Step(60);
        Assert.True(shown.ActiveInTree && inner.HasEnded);
    }

    [Fact]
    public void Hidden_effects_do_not_play_and_cause_no_redrawing()
    {
        using var fixture = new TestWorld();
        var hidden = fixture.World.Root.Add("Hidden");
        hidden.Active = false;
        var effect = hidden.Attach(new Effect(Sparks with { Loops = true }));
        fixture.World.Root.Effects.Restart();
        // Drawing first clears the request to redraw, so a later one could only come from the
        // steps.
        fixture.Draw().Dispose();
        fixture.Step(5);
        Assert.True(effect.HasEnded && !fixture.World.NeedsRedraw);
        hidden.Active = true;
        Assert.False(effect.HasEnded);
    }

    [Fact]
    public void Effects_and_animated_sprites_are_reset_when_they_return_to_the_pool()
    {
        using var fixture = new TestWorld();
        var pool = fixture.World.Pool;
        Effect effect = null!;
        AnimatedSprite sprite = null!;
        fixture.World.Assets.Add("Fish", parent =>
        {
            sprite = parent.Add("Fish").Attach(new AnimatedSprite { Tint = SKColors.Gold, Speed = 2 });
            effect = sprite.Node.Add("Tail").Attach(new Effect(Sparks) { Tint = SKColors.Red });
            return sprite;
        });
        var fish = pool.Take("Fish");
        (sprite.Tint, sprite.Speed, effect.Tint) = (SKColors.White, 1, SKColors.White);
        pool.Return(fish);
        // The pool restores what the asset's builder had set, not the values given while the fish
        // was in use.
        Assert.Equal((SKColors.Gold, 2, SKColors.Red), (sprite.Tint, sprite.Speed, effect.Tint));
    }
}
