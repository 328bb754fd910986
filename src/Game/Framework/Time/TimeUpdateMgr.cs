using Coralby.Engine;

namespace Coralby.Game.Framework;

/// <summary>How often a tick list runs.</summary>
public enum UpdateFunType { frame, halfSecond, second, minute }

/// <summary>Delayed calls, and calls at every half second, second or minute.</summary>
public sealed class TimeUpdateMgr : HostSingleton<TimeUpdateMgr>, IFixedStep
{
    static readonly TimeSpan[] intervals = [TimeSpan.Zero, TimeSpan.FromSeconds(0.5), TimeSpan.FromSeconds(1), TimeSpan.FromMinutes(1)];

    readonly Action?[] lists = new Action?[intervals.Length];
    readonly DateTime[] lastTimes = new DateTime[intervals.Length];

    /// <summary>Set when a server has told the time.</summary>
    public bool getNetTimeState;

    /// <summary>From the device's clock to a server's.</summary>
    TimeSpan timeOffset;
    DateTime beginGameUtcTime;

    protected override void Created() => Array.Fill(lastTimes, GetRealCurUTCTime());

    /// <summary>Calls once after so many seconds of game time.</summary>
    public void AddWaitSecondToPlay(float second, Action? fun)
    {
        if (fun != null) TimeUtil.WaitForSeconds(second, fun, 1);
    }

    /// <summary>Calls once after so many frames; 0 calls inside this call.</summary>
    public void AddWaitFrameToPlay(int frame, Action? fun)
    {
        if (fun != null) TimeUtil.WaitForFrames(frame, fun);
    }

    /// <summary>A callback is in one list at most. Static functions are not taken.</summary>
    public void AddUpdateToArray(Action? fuc, UpdateFunType type)
    {
        if (fuc?.Target == null) return;
        RemoveUpdateFromArray(fuc);
        lists[(int)type] += fuc;
    }

    public void RemoveUpdateFromArray(Action fun)
    {
        for (var i = 0; i < lists.Length; i++) lists[i] -= fun;
    }

    public void RemoveUpdateFromArray(Action fun, UpdateFunType type) => lists[(int)type] -= fun;

    public void FixedStep()
    {
        var now = GetRealCurUTCTime();
        for (var i = 0; i < lists.Length; i++)
        {
            if (now - lastTimes[i] < intervals[i]) continue;
            lastTimes[i] = now;
            lists[i]?.Invoke();
        }
    }

    public DateTime GetRealCurUTCTime() => World.Clock.Utc;

    public DateTime GetRealCurTime() => World.Clock.Local;

    public DateTime GetCurUTCTime() => GetRealCurUTCTime() + timeOffset;

    public DateTime GetCurTime() => GetRealCurTime() + timeOffset;

    /// <summary>Takes over a server's time.</summary>
    public void SetBeginTime(DateTime nowUtcTime)
    {
        beginGameUtcTime = nowUtcTime.AddSeconds(-TimeUtil.GetElapsedRealtime());
        timeOffset = nowUtcTime - GetRealCurUTCTime();
    }

    /// <summary>Corrects the server's time after the player has moved the device's clock.</summary>
    public void SetTimeOffset() => timeOffset = beginGameUtcTime.AddSeconds(TimeUtil.GetElapsedRealtime()) - GetRealCurUTCTime();
}
