/*
 * Checks how a world's pool hands out nodes, takes them back and answers requests that fail. Each
 * test builds its own TestWorld, registers a factory under a name in Assets and then calls
 * Pool.Take with that name, either with a callback or for the returned node. After a node is
 * destroyed, the world makes a step before anything is asserted. Card reveals whether a component
 * was reset, Hint whether the setup done at its creation survives reuse.
 */
using System.Runtime.CompilerServices;

namespace Coralby.Engine.Tests.Assets;

public class NodePoolTests
{
    sealed class Card : Component
    {
        public int Value;
        public override void Reset() => Value = 0;
    }

    [Fact]
    public void Pooled_instances_are_reset_and_the_last_returned_is_taken_first()
    {
        using var fixture = new TestWorld();
        var world = fixture.World;
        world.Assets.Add("Card", parent => parent.Add("Card").Attach<Card>());
        Node? first = null, second = null, third = null;
        world.Pool.Take("Card", taken => first = taken.Node);
        world.Pool.Take("Card", taken => second = taken.Node);
        first!.SetParent(world.Root);
        first.Get<Card>()!.Value = 7;
        world.Pool.Return(second);
        // Returned after the second node, so this one must be handed out next. The repeated return
        // below must be harmless.
        world.Pool.Return(first);
        world.Pool.Return(first);
        Assert.False(first.Active);
        world.Pool.Take("Card", taken => third = taken.Node);
        Assert.Same(first, third);
        Assert.True(third!.ActiveInTree);
        Assert.Equal(0, third.Get<Card>()!.Value);
        // This node lies in the pool when it is destroyed, so the pool must not hand it out
        // afterwards.
        second!.Destroy();
        fixture.Step();
        world.Pool.Take("Card", taken => Assert.NotSame(second, taken.Node));
    }

    [Fact]
    public void An_instance_returned_to_the_pool_twice_is_stored_only_once()
    {
        using var fixture = new TestWorld();
        var pool = fixture.World.Pool;
        fixture.World.Assets.Add("Card", parent => parent.Add("Card").Animator.Add(new AnimationClip("Leave", 1)));
        var card = pool.Take("Card")!;
        // The callback returns the card once more, so a return that ends the running clip could
        // store the card a second time. Two takes in a row would then give the same node.
        card.Animator.Play("Leave", _ => pool.Return(card));
        pool.Return(card);
        Assert.NotSame(pool.Take("Card"), pool.Take("Card"));
    }

    [Fact]
    public void An_instance_that_is_destroyed_while_it_is_in_use_frees_its_memory()
    {
        using var fixture = new TestWorld();
        var instance = TakeAndDestroy(fixture);
        GC.Collect();
        Assert.False(instance.IsAlive);
    }

    // A method of its own, so that no register still refers to the node.
    [MethodImpl(MethodImplOptions.NoInlining)]
    static WeakReference TakeAndDestroy(TestWorld fixture)
    {
        fixture.World.Assets.Add("Card", parent => parent.Add("Card").Attach<Card>());
        var node = fixture.World.Pool.Take("Card")!;
        node.Destroy();
        fixture.Step();
        return new(node);
    }

    sealed class Hint : Component
    {
        public required Image Arrow { get; init; }
        /// <summary>
        /// Sets a value on another component. With a null Arrow this would throw, which the "Bad"
        /// factory below relies on.
        /// </summary>
        protected override void Created() => Arrow.Alpha = 0;
    }

    [Fact]
    public void A_reused_instance_keeps_what_its_components_set_up_when_they_were_created()
    {
        using var fixture = new TestWorld();
        var pool = fixture.World.Pool;
        Image arrow = null!;
        fixture.World.Assets.Add("Hint", parent =>
        {
            arrow = parent.Add("Arrow").Attach<Image>();
            return arrow.Node.Attach(new Hint { Arrow = arrow });
        });
        pool.Return(pool.Take("Hint"));
        pool.Take("Hint");
        // Hint has no Reset that would hide the arrow again, so the alpha of 0 has to survive the
        // return to the pool.
        Assert.Equal(0, arrow.Alpha);
    }

    [Fact]
    public void Every_request_is_answered_once_even_if_it_fails_or_takes_long()
    {
        using var fixture = new TestWorld { ExpectErrors = true };
        var world = fixture.World;
        world.Assets.Add("Bad", parent =>
        {
            parent.Add("Half").Attach(new Hint { Arrow = null! });
            throw new InvalidOperationException();
        });
        var answers = new List<bool>();
        world.Pool.Take("Bad", taken => answers.Add(taken.Failed));
        world.Pool.Take("None", taken => answers.Add(taken.Failed));
        Assert.Equal([true, true], answers);
        // The factory had already added "Half" when it threw, so the pool must have removed it.
        Assert.Empty(world.Pool.Root.Children);
        world.Assets.CallbackDelayFrames = 3;
        world.Pool.Take("None", taken => answers.Add(taken.Failed));
        // With a delay of 3 frames, the answer is still due after 2 steps and has arrived after 4.
        fixture.Step(2);
        Assert.Equal(2, answers.Count);
        fixture.Step(2);
        Assert.Equal(3, answers.Count);
        // Each failed request logs one error. The incomplete instance causes no further ones.
        Assert.Equal(3, fixture.Errors.Count);
    }
}
