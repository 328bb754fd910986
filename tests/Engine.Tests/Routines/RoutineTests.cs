namespace Coralby.Engine.Tests.Routines;

public class RoutineTests
{
    sealed class Host : Component;

    [Fact]
    public void A_routine_begins_at_once_and_a_wait_ends_in_the_frame_that_reaches_its_time()
    {
        using var test = new TestWorld();
        var x = 0;
        IEnumerator<Wait> Steps()
        {
            x = 1;
            yield return Wait.Seconds(0.5f);
            x = 2;
            yield return Wait.Frame;
            x = 3;
        }
        var routine = test.World.Routines.Run(Steps());
        Assert.Equal(1, x);
        test.Step(29);
        Assert.Equal(1, x);
        test.Step();
        Assert.Equal(2, x);
        test.Step();
        Assert.Equal(3, x);
        Assert.True(routine.HasEnded);
    }

    [Fact]
    public void A_routine_ends_with_its_node_and_cleans_up()
    {
        using var test = new TestWorld();
        var host = test.World.Root.Add("Host").Attach<Host>();
        var log = new List<string>();
        IEnumerator<Wait> Inner()
        {
            try { yield return Wait.Seconds(1); }
            finally { log.Add("inner clean"); }
        }
        IEnumerator<Wait> Steps()
        {
            try
            {
                yield return Wait.For(Inner());
                log.Add("never");
            }
            finally { log.Add("clean"); }
        }
        host.Run(Steps());
        test.Step();
        host.Node.Active = false;
        Assert.Equal(["inner clean", "clean"], log);
        host.Node.Active = true;
        test.Step(120);
        Assert.Equal(2, log.Count);
    }

    [Fact]
    public void A_routine_that_hides_its_own_node_ends_there_and_cleans_up()
    {
        using var test = new TestWorld();
        var host = test.World.Root.Add("Host").Attach<Host>();
        var log = new List<string>();
        IEnumerator<Wait> Inner()
        {
            host.Node.Active = false;
            yield return Wait.Frame;
            log.Add("never");
        }
        IEnumerator<Wait> Steps()
        {
            try { yield return Wait.For(Inner()); }
            finally { log.Add("clean"); }
        }
        host.Run(Steps());
        Assert.Equal(["clean"], log);

        IEnumerator<Wait> Waiting()
        {
            try { yield return Wait.Until(() => host.Node.Active = false); }
            finally { log.Add("clean, too"); }
        }
        host.Node.Active = true;
        host.Run(Waiting());
        test.Step(5);
        Assert.Equal(["clean", "clean, too"], log);
    }

    [Fact]
    public void Steps_within_steps_lose_no_frame()
    {
        using var test = new TestWorld();
        var log = new List<long>();
        IEnumerator<Wait> Inner(int depth)
        {
            if (depth > 0) yield return Wait.For(Inner(depth - 1));
            yield return Wait.Frame;
            log.Add(test.World.FrameNumber);
        }
        test.World.Routines.Run(Inner(3));
        test.Step(4);
        Assert.Equal([1, 2, 3, 4], log);
    }

    [Fact]
    public void A_component_that_is_switched_off_loses_its_locks_but_not_its_routines()
    {
        using var test = new TestWorld();
        var host = test.World.Root.Add("Host").Attach<Host>();
        var calls = 0;
        host.After(0.1f, () => calls++);
        test.World.Input.Lock(host);
        host.IsOn = false;
        test.Step(10);
        Assert.Equal(1, calls);
        Assert.False(test.World.Input.IsLocked);
    }

    [Fact]
    public void Time_scale_0_holds_scaled_waits_only()
    {
        using var test = new TestWorld();
        var host = test.World.Root.Add("Host").Attach<Host>();
        var calls = 0;
        host.After(0.1f, () => calls++);
        IEnumerator<Wait> Real()
        {
            yield return Wait.RealSeconds(0.1f);
            calls += 10;
        }
        host.Run(Real());
        test.World.TimeScale = 0;
        test.Step(60);
        Assert.Equal(10, calls);
        test.World.TimeScale = 1;
        test.Step(10);
        Assert.Equal(11, calls);
    }

    [Fact]
    public void An_error_ends_only_its_own_routine_and_can_be_read_afterwards()
    {
        using var test = new TestWorld { ExpectErrors = true };
        IEnumerator<Wait> Bad()
        {
            yield return Wait.Frame;
            throw new InvalidOperationException("no");
        }
        var went = false;
        IEnumerator<Wait> Outer()
        {
            var bad = test.World.Routines.Run(Bad());
            yield return Wait.For(bad);
            went = bad.Error != null;
        }
        test.World.Routines.Run(Outer());
        test.Step(3);
        Assert.True(went);
    }

    [Fact]
    public void A_routine_that_retries_after_errors_tries_only_once_a_frame()
    {
        using var test = new TestWorld { ExpectErrors = true };
        var tries = 0;
        IEnumerator<Wait> Bad()
        {
            if (++tries > 0) throw new InvalidOperationException("no");
            yield break;
        }
        IEnumerator<Wait> Outer()
        {
            while (tries < 1000) yield return Wait.For(Bad());
        }
        test.World.Routines.Run(Outer());
        test.Step(3);
        Assert.InRange(tries, 2, 4);
    }
}
