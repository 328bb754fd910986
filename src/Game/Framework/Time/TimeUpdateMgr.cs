using Coralby.Engine;

namespace Coralby.Game.Framework;

/// <summary>How often callbacks run. Here, "frame" means each fixed step (0.02 seconds of game time), not each drawn frame.</summary>
public enum UpdateFunType { frame, halfSecond, second, minute }

/// <summary>Runs callbacks after a delay or at regular intervals, but none while the game is paused.</summary>
public sealed partial class TimeUpdateMgr : HostSingleton<TimeUpdateMgr>, IFixedUpdate
{
    sealed class IntervalCallbacks(int milliseconds)
    {
        public Action? Callbacks;
        public long Last;

        /// <summary>Runs the callbacks if they are due. Uses a monotonic clock, since the device's clock may jump.</summary>
        public void Check(World world)
        {
            if (world.Clock.ElapsedMilliseconds - Last < milliseconds) return;
            Last = world.Clock.ElapsedMilliseconds;
            foreach (var call in Delegate.EnumerateInvocationList(Callbacks))
            {
                try { call(); }
                catch (Exception error) { world.Log.Error($"{call.Method.DeclaringType?.Name} failed on a tick", error); }
            }
        }
    }

    readonly IntervalCallbacks[] intervalCallbacks = [new(0), new(500), new(1000), new(60_000)];

    /// <summary>Whether a server has sent the time.</summary>
    public bool getNetTimeState;

    /// <summary>The server's time minus the device's.</summary>
    TimeSpan timeOffset;
    DateTime beginGameUtcTime;

    protected override void Created()
    {
        foreach (var interval in intervalCallbacks) interval.Last = World.Clock.ElapsedMilliseconds;
        SetBeginTime(GetRealCurUTCTime());
    }

    /// <summary>Runs an action once, after a delay in seconds of game time.</summary>
    public void AddWaitSecondToPlay(float second, Action? fun)
    {
        if (fun != null) TimeUtil.WaitForSeconds(second, fun, 1);
    }

    /// <summary>Runs an action once, after some frames; with 0 frames, before this method returns.</summary>
    public void AddWaitFrameToPlay(int frame, Action? fun)
    {
        if (fun != null) TimeUtil.WaitForFrames(frame, fun);
    }

    /// <summary>Adds a callback for one interval, and removes it from all others. Ignores static methods.</summary>
    public void AddUpdateToArray(Action? callback, UpdateFunType type)
    {
        if (callback?.Target == null) return;
        RemoveUpdateFromArray(callback);
        intervalCallbacks[(int)type].Callbacks += callback;
    }

    public void RemoveUpdateFromArray(Action fun)
    {
        foreach (var interval in intervalCallbacks) interval.Callbacks -= fun;
    }

    public void FixedUpdate()
    {
        CheckFrame();
        CheckHalfSecond();
        CheckSecond();
        CheckMinute();
    }

    public void CheckFrame() => intervalCallbacks[0].Check(World);

    public void CheckHalfSecond() => intervalCallbacks[1].Check(World);

    public void CheckSecond() => intervalCallbacks[2].Check(World);

    public void CheckMinute() => intervalCallbacks[3].Check(World);

    public DateTime GetRealCurUTCTime() => World.Clock.Utc;

    /// <summary>Synchronises with a server's time.</summary>
    public void SetBeginTime(DateTime nowUtcTime)
    {
        beginGameUtcTime = nowUtcTime.AddSeconds(-TimeUtil.GetElapsedRealtime());
        timeOffset = nowUtcTime - GetRealCurUTCTime();
    }
}
