/*
 * Checks when routines run, wait, end and clean up. A routine is an iterator of Wait values: Run
 * carries it to its first wait at once, and each Step of the TestWorld, 1/60 s long, resumes it
 * when that wait is over. Routines run through a component end when its node is hidden, those run
 * through World.Routines have no node. The iterators write into captured variables, which the
 * tests read between steps.
 */
namespace Coralby.Engine.Tests.Routines;

public class RoutineTests
{
    /// <summary>
    /// Adds nothing to Component; the tests need only a host for routines and input locks.
    /// </summary>
    sealed class EmptyComponent : Component;

    [Fact]
    public void A_routine_begins_at_once_and_a_wait_ends_in_the_frame_that_reaches_its_time()
    {
        using var fixture = new TestWorld();
        var x = 0;
        IEnumerator<Wait> Steps()
        {
            x = 1;
            yield return Wait.Seconds(0.5f);
            x = 2;
            yield return Wait.Frame;
            x = 3;
        }
        var routine = fixture.World.Routines.Run(Steps());
        Assert.Equal(1, x);
        // 0.5 s are 30 steps, so after 29 the wait must still hold.
        fixture.Step(29);
        Assert.Equal(1, x);
        fixture.Step();
        Assert.Equal(2, x);
        fixture.Step();
        Assert.Equal(3, x);
        Assert.True(routine.HasEnded);
    }

    [Fact]
    public void A_routine_ends_with_its_node_and_cleans_up()
    {
        using var fixture = new TestWorld();
        var component = fixture.World.Root.Add("Host").Attach<EmptyComponent>();
        var log = new List<string>();
        IEnumerator<Wait> NestedRoutine()
        {
            try { yield return Wait.Seconds(1); }
            finally { log.Add("inner clean"); }
        }
        IEnumerator<Wait> Steps()
        {
            try
            {
                yield return Wait.For(NestedRoutine());
                log.Add("never");
            }
            finally { log.Add("clean"); }
        }
        component.Run(Steps());
        fixture.Step();
        component.Node.Active = false;
        // Hiding the node disposes both iterators before the setter returns, the nested one first,
        // so an inner finally block can still rely on what the outer one holds.
        Assert.Equal(["inner clean", "clean"], log);
        component.Node.Active = true;
        // Showing the node again must not resume the routine; two more seconds would be enough for
        // it to log "never".
        fixture.Step(120);
        Assert.Equal(2, log.Count);
    }

    [Fact]
    public void A_routine_that_hides_its_own_node_ends_at_once_and_cleans_up()
    {
        using var fixture = new TestWorld();
        var component = fixture.World.Root.Add("Host").Attach<EmptyComponent>();
        var log = new List<string>();
        IEnumerator<Wait> HideOwnNode()
        {
            // The node is hidden while this iterator is still running inside Run. It gets as far
            // as its next yield and is then dropped, so "never" is not logged.
            component.Node.Active = false;
            yield return Wait.Frame;
            log.Add("never");
        }
        IEnumerator<Wait> Steps()
        {
            try { yield return Wait.For(HideOwnNode()); }
            finally { log.Add("clean"); }
        }
        component.Run(Steps());
        // No step has been made: the cleaning up is done by the time Run returns.
        Assert.Equal(["clean"], log);

        IEnumerator<Wait> HideWhileWaiting()
        {
            // The assignment inside the condition is meant: it hides the node and yields false, so
            // the wait itself is never fulfilled and only the hiding can end the routine.
            try { yield return Wait.Until(() => component.Node.Active = false); }
            finally { log.Add("clean, too"); }
        }
        component.Node.Active = true;
        component.Run(HideWhileWaiting());
        fixture.Step(5);
        Assert.Equal(["clean", "clean, too"], log);
    }

    [Fact]
    public void Nested_routines_lose_no_frame()
    {
        using var fixture = new TestWorld();
        var log = new List<long>();
        IEnumerator<Wait> NestedRoutine(int depth)
        {
            // The innermost routine logs frame 1. Its caller goes on in that same frame and waits
            // for the next, so four levels log 1 to 4; a frame lost at each return would leave
            // gaps.
            if (depth > 0) yield return Wait.For(NestedRoutine(depth - 1));
            yield return Wait.Frame;
            log.Add(fixture.World.FrameNumber);
        }
        fixture.World.Routines.Run(NestedRoutine(3));
        fixture.Step(4);
        Assert.Equal([1, 2, 3, 4], log);
    }

    [Fact]
    public void A_disabled_component_loses_its_input_locks_but_keeps_its_routines()
    {
        using var fixture = new TestWorld();
        var component = fixture.World.Root.Add("Host").Attach<EmptyComponent>();
        var calls = 0;
        component.RunAfter(0.1f, () => calls++);
        fixture.World.Input.Lock(component);
        // Switching off the component releases its lock but, unlike hiding the node, lets its
        // routines go on: the call due after six steps still comes.
        component.IsOn = false;
        fixture.Step(10);
        Assert.Equal(1, calls);
        Assert.False(fixture.World.Input.IsLocked);
    }

    [Fact]
    public void A_time_scale_of_0_stops_scaled_waits_but_not_those_in_real_time()
    {
        using var fixture = new TestWorld();
        var component = fixture.World.Root.Add("Host").Attach<EmptyComponent>();
        var calls = 0;
        component.RunAfter(0.1f, () => calls++);
        IEnumerator<Wait> WaitRealTime()
        {
            yield return Wait.RealSeconds(0.1f);
            // Adds 10 where the scaled wait adds 1, so the sum tells which of the two has ended.
            calls += 10;
        }
        component.Run(WaitRealTime());
        fixture.World.TimeScale = 0;
        fixture.Step(60);
        Assert.Equal(10, calls);
        fixture.World.TimeScale = 1;
        fixture.Step(10);
        Assert.Equal(11, calls);
    }

    [Fact]
    public void An_error_ends_only_its_own_routine_and_can_be_read_afterwards()
    {
        using var fixture = new TestWorld { ExpectErrors = true };
        IEnumerator<Wait> FailingRoutine()
        {
            yield return Wait.Frame;
            throw new InvalidOperationException("no");
        }
        var went = false;
        IEnumerator<Wait> OuterRoutine()
        {
            var bad = fixture.World.Routines.Run(FailingRoutine());
            // The waiting routine is resumed although the other one failed. The exception is not
            // passed on to it but kept in Error.
            yield return Wait.For(bad);
            went = bad.Error != null;
        }
        fixture.World.Routines.Run(OuterRoutine());
        fixture.Step(3);
        Assert.True(went);
    }

    [Fact]
    public void A_routine_that_retries_after_errors_tries_only_once_a_frame()
    {
        using var fixture = new TestWorld { ExpectErrors = true };
        var tries = 0;
        IEnumerator<Wait> FailingRoutine()
        {
            // The condition holds on each call, so the routine throws before its first wait. The
            // yield below is what makes the method an iterator.
            if (++tries > 0) throw new InvalidOperationException("no");
            yield break;
        }
        IEnumerator<Wait> OuterRoutine()
        {
            while (tries < 1000) yield return Wait.For(FailingRoutine());
        }
        fixture.World.Routines.Run(OuterRoutine());
        fixture.Step(3);
        // One try comes from Run and at most one from each of the three steps. If a failed wait
        // resumed its caller at once, the loop would reach 1000 within a single frame.
        Assert.InRange(tries, 2, 4);
    }
}
