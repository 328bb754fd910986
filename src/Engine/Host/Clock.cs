using System.Runtime.InteropServices;

namespace Coralby.Engine;

/// <summary>The wall clock and the monotonic clock. Read it at each use, since the date may change while the game runs.</summary>
public class Clock
{
    static readonly long StartMilliseconds = GetMonotonicMilliseconds();
    TimeSpan offset;
    (DateTime Utc, long Milliseconds)? timeOverride;

    /// <summary>The time zone: the machine's own unless another is set.</summary>
    public TimeZoneInfo TimeZone { get => field ?? TimeZoneInfo.Local; set; }

    /// <summary>Reads the machine's time zone again, since the player may have travelled.</summary>
    internal static void RefreshTimeZone() => TimeZoneInfo.ClearCachedData();

    public DateTime Utc => timeOverride?.Utc ?? UtcNow;

    /// <summary>The local time in <see cref="TimeZone"/>.</summary>
    public DateTime Local => DateTime.SpecifyKind(TimeZoneInfo.ConvertTimeFromUtc(Utc, TimeZone), DateTimeKind.Unspecified);

    public DateTime Today => Local.Date;

    /// <summary>Monotonic time since the start. Changes of the wall clock don't affect it, and it goes on while the machine sleeps.</summary>
    public long ElapsedMilliseconds => timeOverride?.Milliseconds ?? MillisecondsNow;

    protected virtual DateTime UtcNow => DateTime.UtcNow + offset;

    protected virtual long MillisecondsNow => GetMonotonicMilliseconds() - StartMilliseconds;

    /// <summary>Sets the wall clock, which then continues from that time.</summary>
    public virtual void StartAt(DateTime utc) => offset = utc - DateTime.UtcNow;

    /// <summary>Runs an action while the clock shows an earlier moment, for an event that could not be handled when it happened.</summary>
    public void RunAsIfAt(DateTime utc, long milliseconds, Action action)
    {
        timeOverride = (utc, milliseconds);
        try { action(); }
        finally { timeOverride = null; }
    }

    // Stopwatch stops while the machine sleeps on Linux and macOS, so another clock is read there.
    static long GetMonotonicMilliseconds()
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
    double elapsedMilliseconds;

    protected override DateTime UtcNow => now;

    protected override long MillisecondsNow => (long)elapsedMilliseconds;

    public void Advance(double seconds)
    {
        now = now.AddSeconds(seconds);
        elapsedMilliseconds += seconds * 1000;
    }

    public override void StartAt(DateTime utc) => now = DateTime.SpecifyKind(utc, DateTimeKind.Utc);
}
