using System.Runtime.InteropServices;

namespace Coralby.Engine;

/// <summary>The wall clock and the monotonic clock, from one source. Read it at each use: days change while the game runs.</summary>
public class Clock
{
    static readonly long Beginning = Running();
    TimeSpan shift;
    (DateTime Utc, long Milliseconds)? held;

    /// <summary>The machine's own unless another is given.</summary>
    public TimeZoneInfo Zone { get => field ?? TimeZoneInfo.Local; set; }

    /// <summary>The player may have travelled: the machine is asked anew where it is.</summary>
    internal static void FindZone() => TimeZoneInfo.ClearCachedData();

    public DateTime Utc => held?.Utc ?? UtcNow;

    /// <summary>Local time, as the player's wall shows it.</summary>
    public DateTime Local => DateTime.SpecifyKind(TimeZoneInfo.ConvertTimeFromUtc(Utc, Zone), DateTimeKind.Unspecified);

    public DateTime Today => Local.Date;

    /// <summary>Never goes back, whatever happens to the wall clock, and runs on while the machine sleeps.</summary>
    public long Milliseconds => held?.Milliseconds ?? MillisecondsNow;

    protected virtual DateTime UtcNow => DateTime.UtcNow + shift;

    protected virtual long MillisecondsNow => Running() - Beginning;

    /// <summary>Lets the wall clock run on from another moment.</summary>
    public virtual void StartAt(DateTime utc) => shift = utc - DateTime.UtcNow;

    /// <summary>Runs an action as if it were still an earlier moment: for news that came late.</summary>
    public void At(DateTime utc, long milliseconds, Action action)
    {
        held = (utc, milliseconds);
        try { action(); }
        finally { held = null; }
    }

    // The usual count stands still in the machine's sleep on Linux and on macOS.
    static long Running()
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

/// <summary>A clock that stands until it is moved.</summary>
public sealed class HandClock(DateTime utc) : Clock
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
