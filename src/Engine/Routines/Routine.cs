namespace Coralby.Engine;

/// <summary>The handle of a running routine.</summary>
public sealed class Routine : IWaitable, IOwnedActivity
{
    readonly World world;
    readonly IEnumerator<Wait> steps;
    readonly Component? owner;
    readonly string name;
    Routine? outerRoutine;
    Wait? wait;
    Wait.Start start;
    bool isExecuting;

    internal Routine(World world, IEnumerator<Wait> steps, Component? owner, string name)
    {
        this.world = world;
        this.steps = steps;
        this.owner = owner;
        this.name = name;
        owner?.OwnedActivities.Add(this);
    }

    public bool HasEnded { get; private set; }

    /// <summary>The exception that ended the routine. Null if it is running, is complete or was stopped.</summary>
    public Exception? Error { get; private set; }

    /// <summary>Ends the routine where it is. Only its using and finally blocks still run.</summary>
    public void Stop()
    {
        if (HasEnded) return;
        HasEnded = true;
        start.InnerRoutine?.Stop();
        if (!isExecuting) Finish();
    }

    void IOwnedActivity.HandleOwnerGone() => Stop();

    internal bool IsRunningSteps(IEnumerator<Wait> otherSteps) => steps == otherSteps;

    internal bool WaitsForEndOfFrame => wait is Wait.EndOfFrameWait;

    internal Routine RunInner(IEnumerator<Wait> inner) => world.Routines.Start(new Routine(world, inner, null, "") { outerRoutine = this });

    /// <summary>Continues the routine if its current wait is over. The first call starts it.</summary>
    internal void Continue()
    {
        if (HasEnded || isExecuting) return;
        isExecuting = true;
        try
        {
            if (wait != null && !wait.IsOver(world, start) && !HasEnded) return;
            while (!HasEnded)
            {
                start = default;
                if (!steps.MoveNext()) HasEnded = true;
                if (HasEnded) break;
                wait = steps.Current ?? Wait.Frame;
                start = new() { FrameNumber = world.FrameNumber, Time = world.Time, RealTime = world.RealTime };
                if (wait.Begin(this, ref start)) continue;
                if (!HasEnded) return;
                // The inner steps have stopped this routine before their first wait.
                start.InnerRoutine?.Stop();
            }
        }
        catch (Exception error)
        {
            Error = error;
            HasEnded = true;
            world.Log.Error($"Routine {Name}", error);
        }
        finally
        {
            isExecuting = false;
        }
        Finish();
    }

    void Finish()
    {
        owner?.OwnedActivities.Remove(this);
        try { steps.Dispose(); }
        catch (Exception error) { world.Log.Error($"End of routine {Name}", error); }
        // A routine that waits for this one goes on in the same frame.
        outerRoutine?.Continue();
    }

    /// <summary>The name for logs. It is only put together when needed, since finding a node's path takes time.</summary>
    internal string Name
    {
        get
        {
            if (name.Length > 0) return name;
            if (outerRoutine != null) return outerRoutine.Name;
            var type = steps.GetType().Name;
            return owner == null ? type : $"{type} of {owner}";
        }
    }
}
