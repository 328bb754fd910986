/*
 * Checks that a world's pool reuses returned nodes, lets go of destroyed ones and answers each
 * request. A test registers a factory by name in its own TestWorld, takes nodes through Pool.Take
 * and hands them back through Pool.GiveBack. The callback form of Take also reports failure, while
 * the other form returns the node itself. Card and Hint are small components whose state tells
 * what the pool did to a node between two uses.
 */
using System.Runtime.CompilerServices;

namespace Coralby.Engine.Tests.Assets;

public class PoolTests
{
    sealed class Card : Component
    {
        public int Value;
        /// <summary>
        /// Undoes the 7 that the first test writes, so a value of 0 after the second take proves
        /// that the pool called this.
        /// </summary>
        public override void Reset() => Value = 0;
    }

    [Fact]
    public void Instances_come_back_new_and_the_last_one_first()
    {
        using var test = new TestWorld();
        var world = test.World;
        world.Assets.Add("Card", parent => parent.Add("Card").Attach<Card>());
        Node? first = null, second = null, third = null;
        world.Pool.Take("Card", taken => first = taken.Node);
        world.Pool.Take("Card", taken => second = taken.Node);
        first!.MoveTo(world.Root);
        first.Get<Card>()!.Value = 7;
        // The order matters: the first node goes back last, so a pool that works like a stack
        // hands it out before the second.
        world.Pool.GiveBack(second);
        world.Pool.GiveBack(first);
        world.Pool.GiveBack(first);
        Assert.False(first.Active);
        world.Pool.Take("Card", taken => third = taken.Node);
        Assert.Same(first, third);
        Assert.True(third!.ActiveInTree);
        Assert.Equal(0, third.Get<Card>()!.Value);
        // Destroyed while the pool holds it. The next take has to skip it and give another node.
        second!.Destroy();
        test.Step();
        world.Pool.Take("Card", taken => Assert.NotSame(second, taken.Node));
    }

    [Fact]
    public void An_instance_that_the_end_of_its_clip_returns_again_is_in_the_pool_only_once()
    {
        using var test = new TestWorld();
        var pool = test.World.Pool;
        test.World.Assets.Add("Card", parent => parent.Add("Card").Clips.Add(new Clip("Leave", 1)));
        var card = pool.Take("Card")!;
        card.Clips.Play("Leave", _ => pool.GiveBack(card));
        // The clip is still playing here, and its callback gives back the same card. If both
        // returns counted, the two takes below would yield one node twice.
        pool.GiveBack(card);
        Assert.NotSame(pool.Take("Card"), pool.Take("Card"));
    }

    [Fact]
    public void An_instance_that_is_destroyed_while_it_is_in_use_frees_its_memory()
    {
        using var test = new TestWorld();
        // Only a weak reference comes back, so the node survives the collection only if the world
        // or its pool still holds it.
        var instance = TakeAndDestroy(test);
        GC.Collect();
        Assert.False(instance.IsAlive);
    }

    // A method of its own, so that no register still refers to the node.
    [MethodImpl(MethodImplOptions.NoInlining)]
    static WeakReference TakeAndDestroy(TestWorld test)
    {
        test.World.Assets.Add("Card", parent => parent.Add("Card").Attach<Card>());
        var node = test.World.Pool.Take("Card")!;
        node.Destroy();
        test.Step();
        return new(node);
    }

    sealed class Hint : Component
    {
        public required Image Arrow { get; init; }
        protected override void Created() => Arrow.Alpha = 0;
    }

    [Fact]
    public void A_reused_instance_keeps_what_one_component_set_up_on_another_when_it_was_created()
    {
        using var test = new TestWorld();
        var pool = test.World.Pool;
        Image arrow = null!;
        test.World.Assets.Add("Hint", parent =>
        {
            arrow = parent.Add("Arrow").Attach<Image>();
            return arrow.Node.Attach(new Hint { Arrow = arrow });
        });
        // The first take creates the hint, which hides the arrow. Resetting the node for its
        // second use must not make the arrow visible again.
        pool.GiveBack(pool.Take("Hint"));
        pool.Take("Hint");
        Assert.Equal(0, arrow.Alpha);
    }

    [Fact]
    public void Every_request_is_answered_once_also_when_it_fails_or_is_late()
    {
        using var test = new TestWorld { ExpectErrors = true };
        var world = test.World;
        world.Assets.Add("Bad", parent =>
        {
            // Leaves a half-built child whose Created would fail on the null Arrow, before the
            // factory itself throws.
            parent.Add("Half").Attach(new Hint { Arrow = null! });
            throw new InvalidOperationException();
        });
        var answers = new List<bool>();
        world.Pool.Take("Bad", taken => answers.Add(taken.Failed));
        world.Pool.Take("None", taken => answers.Add(taken.Failed));
        Assert.Equal([true, true], answers);
        Assert.Empty(world.Pool.Root.Children);
        world.Assets.Delay = 3;
        world.Pool.Take("None", taken => answers.Add(taken.Failed));
        // Two steps are fewer than the delay of 3 frames, so no third answer may exist yet. Two
        // more steps pass it.
        test.Step(2);
        Assert.Equal(2, answers.Count);
        test.Step(2);
        Assert.Equal(3, answers.Count);
        // One error for each request: what the half-built instance could not do isn't logged.
        Assert.Equal(3, test.Errors.Count);
    }
}
