/*
 * Keeps the running routines of a world and moves them on. Start runs a routine at once up to its
 * first wait and lists it only if it has not ended by then; Step continues the listed ones whose
 * kind of wait fits the pass and then drops the ended ones. Timers supplies steps for delayed and
 * repeated actions.
 */
namespace Coralby.Engine;

/// <summary>All running routines of a world, the oldest first.</summary>
public sealed class Routines(World world)
{
    readonly List<Routine> runningRoutines = [];

    /// <summary>Runs a routine that no component owns. It runs synchronously up to its first wait.</summary>
    public Routine Run(IEnumerator<Wait> steps, string name = "") => Start(new Routine(world, steps, null, name));

    /// <summary>Stops the routine that runs these steps, if one does.</summary>
    public void Stop(IEnumerator<Wait> steps) => runningRoutines.Find(routine => routine.IsRunningSteps(steps))?.Stop();

    internal Routine Run(IEnumerator<Wait> steps, Component owner, string name)
    {
        var routine = new Routine(world, steps, owner, name);
        if (owner.Exists() && owner.Node.ActiveInTree) return Start(routine);
        world.Log.Warn($"Routine {routine.Name} was not started: its node is inactive or gone.");
        // Takes the routine off its owner's activities, where the constructor put it, and disposes
        // the steps without running them.
        routine.Stop();
        return routine;
    }

    internal Routine Start(Routine routine)
    {
        routine.Continue();
        if (!routine.HasEnded) runningRoutines.Add(routine);
        return routine;
    }

    internal void Step(bool isEndOfFrame = false)
    {
        // Routines started during this pass land behind this count; they have already run up to
        // their first wait.
        var count = runningRoutines.Count;
        for (var i = 0; i < count; i++)
        {
            var routine = runningRoutines[i];
            if (routine.WaitsForEndOfFrame == isEndOfFrame) routine.Continue();
        }
        runningRoutines.RemoveAll(static routine => routine.HasEnded);
    }
}

static class Timers
{
    public static IEnumerator<Wait> RunAfter(float seconds, Action action)
    {
        if (seconds > 0) yield return Wait.Seconds(seconds);
        action();
    }

    public static IEnumerator<Wait> RunAfterFrames(int frames, Action action)
    {
        if (frames > 0) yield return Wait.Frames(frames);
        action();
    }

    public static IEnumerator<Wait> RunEvery(float seconds, Action action)
    {
        while (true)
        {
            // Each wait counts from the frame it begins in, so with frames of 0.04 s, 0.1 s
            // becomes 0.12 s.
            yield return Wait.Seconds(seconds);
            action();
        }
    }
}
