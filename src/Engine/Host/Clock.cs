using System.Runtime.InteropServices;

namespace Coralby.Engine;

/// <summary>The wall clock and the monotonic clock. Read it at each use, since the date may change while the game runs.</summary>
public class Clock
{
    static readonly long Beginning = MonotonicMilliseconds();
    TimeSpan shift;
    (DateTime Utc, long Milliseconds)? held;

    /// <summary>The time zone: the machine's own unless another is set.</summary>
    public TimeZoneInfo Zone { get => field ?? TimeZoneInfo.Local; set; }

    /// <summary>Reads the machine's time zone again, since the player may have travelled.</summary>
    internal static void RefreshZone() => TimeZoneInfo.ClearCachedData();

    public DateTime Utc => held?.Utc ?? UtcNow;

    /// <summary>The local time in <see cref="Zone"/>.</summary>
    public DateTime Local => DateTime.SpecifyKind(TimeZoneInfo.ConvertTimeFromUtc(Utc, Zone), DateTimeKind.Unspecified);

    public DateTime Today => Local.Date;

    /// <summary>Never goes back, whatever happens to the wall clock, and runs on while the machine sleeps.</summary>
    public long Milliseconds => held?.Milliseconds ?? MillisecondsNow;

    protected virtual DateTime UtcNow => DateTime.UtcNow + shift;

    protected virtual long MillisecondsNow => MonotonicMilliseconds() - Beginning;

    /// <summary>Sets the wall clock, which runs on from there.</summary>
    public virtual void StartAt(DateTime utc) => shift = utc - DateTime.UtcNow;

    /// <summary>Runs an action while the clock shows an earlier moment, for an event that could not be handled when it happened.</summary>
    public void At(DateTime utc, long milliseconds, Action action)
    {
        held = (utc, milliseconds);
        try { action(); }
        finally { held = null; }
    }

    // Stopwatch stops while the machine sleeps on Linux and macOS, so another clock is read there.
    static long MonotonicMilliseconds()
    {
        const int bootTime = 7, monotonicOfMac = 6;
        var clock = OperatingSystem.IsLinux() ? bootTime : OperatingSystem.IsMacOS() ? monotonicOfMac : 0;
        return clock > 0 && GetTime(clock, out var time) == 0
            ? time.Seconds * 1000 + time.Nanoseconds / 1_000_000
            : (long)System.Diagnostics.Stopwatch.GetElapsedTime(0).TotalMilliseconds;
    }

    [DllImport("libc", EntryPoint = "clock_gettime")]
    static extern int GetTime(int clock, out Timespec time);

    struct Timespec
    {
        public nint Seconds, Nanoseconds;
    }
}

/// <summary>A clock that only moves when code advances it.</summary>
public sealed class ManualClock(DateTime utc) : Clock
{
    DateTime now = DateTime.SpecifyKind(utc, DateTimeKind.Utc);
    double running;

    protected override DateTime UtcNow => now;

    protected override long MillisecondsNow => (long)running;

    public void Advance(double seconds)
    {
        now = now.AddSeconds(seconds);
        running += seconds * 1000;
    }

    public override void StartAt(DateTime utc) => now = DateTime.SpecifyKind(utc, DateTimeKind.Utc);
}
