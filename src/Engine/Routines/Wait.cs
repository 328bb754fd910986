namespace Coralby.Engine;

/// <summary>Something that takes time and ends: a routine, a tween, a clip.</summary>
public interface IWaitable
{
    bool HasEnded { get; }
}

/// <summary>
/// What a routine yields to wait. A wait for seconds or for a condition lasts at least until the next frame,
/// even with 0 seconds or a condition that is already true.
/// </summary>
public abstract class Wait
{
    /// <summary>Until the next frame.</summary>
    public static Wait Frame { get; } = new FrameWait(1);

    /// <summary>Until everything of this frame is laid out.</summary>
    public static Wait EndOfFrame { get; } = new EndOfFrameWait();

    public static Wait Frames(int count) => new FrameWait(count);

    /// <summary>Game seconds: they follow the time scale.</summary>
    public static Wait Seconds(float seconds) => new SecondsWait(seconds, isRealTime: false);

    public static Wait RealSeconds(float seconds) => new SecondsWait(seconds, isRealTime: true);

    /// <summary>Until a condition, checked each frame, is true, or a number of game seconds has passed.</summary>
    public static Wait Until(Func<bool> condition, float timeout = float.PositiveInfinity) => new ConditionWait(condition, timeout);

    /// <summary>Until another routine, tween or clip has ended, or a number of game seconds has passed.</summary>
    public static Wait For(IWaitable? waitable, float timeout = float.PositiveInfinity) => new CompletionWait(waitable, timeout);

    /// <summary>Runs other steps inside this routine and waits for them.</summary>
    public static Wait For(IEnumerator<Wait> steps) => new InnerRoutineWait(steps);

    /// <summary>The state of one wait in one routine.</summary>
    internal struct Start
    {
        public long FrameNumber;
        public double Time, RealTime;
        public Routine? InnerRoutine;
    }

    /// <summary>True when nothing is to be waited for.</summary>
    internal virtual bool Begin(Routine routine, ref Start start) => false;

    internal abstract bool IsOver(World world, in Start start);

    // Sums of frame times fall a little short of the round numbers that the game asks for.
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
