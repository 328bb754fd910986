namespace Coralby.Engine;

/// <summary>The wall clock and the monotonic clock, from one source. Read it at each use: days change while the game runs.</summary>
public class Clock
{
    static readonly long Beginning = System.Diagnostics.Stopwatch.GetTimestamp();
    TimeSpan shift;

    public TimeZoneInfo Zone { get; init; } = TimeZoneInfo.Local;

    public virtual DateTime Utc => DateTime.UtcNow + shift;

    /// <summary>Local time, as the player's wall shows it.</summary>
    public DateTime Local => DateTime.SpecifyKind(TimeZoneInfo.ConvertTimeFromUtc(Utc, Zone), DateTimeKind.Unspecified);

    public DateTime Today => Local.Date;

    /// <summary>Never goes back, whatever happens to the wall clock.</summary>
    public virtual long Milliseconds => (long)System.Diagnostics.Stopwatch.GetElapsedTime(Beginning).TotalMilliseconds;

    /// <summary>Lets the wall clock run on from another moment.</summary>
    public virtual void StartAt(DateTime utc) => shift = utc - DateTime.UtcNow;
}

/// <summary>A clock that stands until it is moved.</summary>
public sealed class HandClock(DateTime utc) : Clock
{
    DateTime now = DateTime.SpecifyKind(utc, DateTimeKind.Utc);
    double running;

    public override DateTime Utc => now;

    public override long Milliseconds => (long)running;

    public void Advance(double seconds)
    {
        now = now.AddSeconds(seconds);
        running += seconds * 1000;
    }

    public override void StartAt(DateTime utc) => now = DateTime.SpecifyKind(utc, DateTimeKind.Utc);
}
