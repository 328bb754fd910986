namespace Coralby.Engine;

/// <summary>Something that takes time and ends: a routine, a tween, a clip.</summary>
public interface IWaitable
{
    bool HasEnded { get; }
}

/// <summary>
/// An object that a routine yields to wait for something. A wait for seconds or for a condition lasts
/// at least until the next frame, even with 0 seconds or a condition that is already true.
/// </summary>
public abstract class Wait
{
    /// <summary>Waits until the next frame.</summary>
    public static Wait Frame { get; } = new FrameWait(1);

    /// <summary>Waits until everything in this frame is laid out.</summary>
    public static Wait EndOfFrame { get; } = new EndOfFrameWait();

    public static Wait Frames(int count) => new FrameWait(count);

    /// <summary>Waits for a number of seconds in game time, which is scaled by <see cref="World.TimeScale"/>.</summary>
    public static Wait Seconds(float seconds) => new SecondsWait(seconds, isRealTime: false);

    public static Wait RealSeconds(float seconds) => new SecondsWait(seconds, isRealTime: true);

    /// <summary>Waits until a condition, checked in each frame, is true, or a number of game seconds has passed.</summary>
    public static Wait Until(Func<bool> condition, float timeout = float.PositiveInfinity) => new ConditionWait(condition, timeout);

    /// <summary>Waits until another routine, tween or clip has ended, or a number of game seconds has passed.</summary>
    public static Wait For(IWaitable? waitable, float timeout = float.PositiveInfinity) => new CompletionWait(waitable, timeout);

    /// <summary>Runs other steps inside this routine and waits for them.</summary>
    public static Wait For(IEnumerator<Wait> steps) => new InnerRoutineWait(steps);

    /// <summary>When a wait began, and the inner routine that it waits for, if any.</summary>
    internal struct Start
    {
        public long FrameNumber;
        public double Time, RealTime;
        public Routine? InnerRoutine;
    }

    /// <summary>Returns true if there is nothing to wait for.</summary>
    internal virtual bool Begin(Routine routine, ref Start start) => false;

    internal abstract bool IsOver(World world, in Start start);

    // Summed frame times can be slightly shorter than the requested duration.
    const double Tolerance = 1e-5;

    sealed class FrameWait(int count) : Wait
    {
        internal override bool Begin(Routine routine, ref Start start) => count <= 0;

        internal override bool IsOver(World world, in Start start) => world.FrameNumber >= start.FrameNumber + count;
    }

    internal sealed class EndOfFrameWait : Wait
    {
        internal override bool IsOver(World world, in Start start) => world.IsEndOfFrame;
    }

    sealed class SecondsWait(float seconds, bool isRealTime) : Wait
    {
        internal override bool IsOver(World world, in Start start) =>
            world.FrameNumber > start.FrameNumber && (isRealTime ? world.RealTime - start.RealTime : world.Time - start.Time) >= seconds - Tolerance;
    }

    sealed class ConditionWait(Func<bool> condition, float timeout) : Wait
    {
        internal override bool IsOver(World world, in Start start) =>
            world.FrameNumber > start.FrameNumber && (condition() || world.Time - start.Time >= timeout - Tolerance);
    }

    sealed class CompletionWait(IWaitable? waitable, float timeout) : Wait
    {
        internal override bool Begin(Routine routine, ref Start start) => waitable == null || waitable.HasEnded;

        internal override bool IsOver(World world, in Start start) => waitable!.HasEnded || world.Time - start.Time >= timeout - Tolerance;
    }

    sealed class InnerRoutineWait(IEnumerator<Wait> steps) : Wait
    {
        internal override bool Begin(Routine routine, ref Start start)
        {
            start.InnerRoutine = routine.RunInner(steps);
            // After an error, the outer routine goes on in the next frame at the earliest: one that tries again in a loop would hang the game.
            return start.InnerRoutine is { HasEnded: true, Error: null };
        }

        internal override bool IsOver(World world, in Start start) => start.InnerRoutine!.HasEnded;
    }
}
