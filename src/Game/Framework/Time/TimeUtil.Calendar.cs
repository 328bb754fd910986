using System.Globalization;
using Coralby.Engine;

namespace Coralby.Game.Framework;

// Time stamps are Unix seconds in UTC, unless a summary says otherwise. Dates are compared as written, regardless of their time zones.
static partial class TimeUtil
{
    public const int INTERVAL_FIFTEEN_MINUTES = 900;
    public const int INTERVAL_HALF_HOUR = 1800;
    public const int INTERVAL_HOUR = 3600;
    public const int INTERVAL_HALF_DAY = 43200;
    public const int INTERVAL_DAY = 86400;
    public const int INTERVAL_WEEK = 604800;

    /// <summary>Start of the day for events: 4 o'clock, in seconds after midnight.</summary>
    const int EventDayStart = 4 * INTERVAL_HOUR;

    internal const string FullFormat = "yyyy-MM-dd HH:mm:ss", Iso8601Format = "yyyy-MM-ddTHH:mm:ss.fffZ";

    internal static Clock Clock => World.Current.Clock;

    /// <summary>Returns the current time in Unix milliseconds.</summary>
    public static long GetTimeStamp() => (Clock.Utc.Ticks - DateTime.UnixEpoch.Ticks) / TimeSpan.TicksPerMillisecond;

    /// <summary>Returns the current time in Unix seconds.</summary>
    public static long GetUtcDtSec() => DateTimeToSec(Clock.Utc);

    /// <summary>Returns the seconds from the epoch to the local time, as if that were UTC.</summary>
    public static long GetLocalDtSec() => DateTimeToSec(Clock.Local);

    public static long DateTimeToSec(DateTime dateTime) => (dateTime.Ticks - DateTime.UnixEpoch.Ticks) / TimeSpan.TicksPerSecond;

    /// <summary>Converts a time stamp. Values out of range, as in damaged saved data, give the first or last possible date.</summary>
    public static DateTime SecToDateTime(long seconds) =>
        new DateTime(DateTime.UnixEpoch.Ticks).AddSeconds(Math.Clamp(seconds, DateTimeToSec(DateTime.MinValue), DateTimeToSec(DateTime.MaxValue)));

    /// <inheritdoc cref="SecToDateTime"/>
    public static DateTime TicksToDateTime(long ticks) => new(Math.Clamp(ticks, DateTime.MinValue.Ticks, DateTime.MaxValue.Ticks));

    public static int DiffDaysByDistance(DateTime to, DateTime from) => (to.Date - from.Date).Days;

    /// <summary>Returns how many days have passed. If the clock was set back, that counts as one day, unless the day of the month is the same.</summary>
    public static int DiffDays(DateTime to, DateTime from)
    {
        var days = DiffDaysByDistance(to, from);
        if (days > 0) return days;
        return to.Day == from.Day ? 0 : 1;
    }

    /// <summary>Returns the seconds until the next 4 o'clock, local time. During the first second after 4 o'clock, returns 0.</summary>
    public static int GetSecondsToTomorrowVeryMorning()
    {
        var now = Clock.Local;
        var isPast = (int)now.TimeOfDay.TotalSeconds > EventDayStart;
        // Counted in UTC, because summer time may begin or end in between.
        return (int)(DateTimeToSec(GetUtcTimeFromLocal(now.Date.AddDays(isPast ? 1 : 0).AddSeconds(EventDayStart))) - GetUtcDtSec());
    }

    /// <summary>Returns 0 for Monday to 6 for Sunday.</summary>
    public static int GetDayIndexInWeek(int dayOfWeek) => dayOfWeek == 0 ? 6 : dayOfWeek - 1;

    public static DateTime GetLocalTimeFromUtc(DateTime dateTime) =>
        DateTime.SpecifyKind(TimeZoneInfo.ConvertTimeFromUtc(DateTime.SpecifyKind(dateTime, DateTimeKind.Utc), Clock.TimeZone),
            DateTimeKind.Unspecified);

    public static DateTime GetUtcTimeFromLocal(DateTime dateTime)
    {
        var local = DateTime.SpecifyKind(dateTime, DateTimeKind.Unspecified);
        // An hour that the clocks skip in spring counts as the one after it.
        return TimeZoneInfo.ConvertTimeToUtc(Clock.TimeZone.IsInvalidTime(local) ? local.AddHours(1) : local, Clock.TimeZone);
    }

    public static string GetDateStringYear_Month_Day(DateTime dateTime) => Text(dateTime, "yyyy-MM-dd");

    public static string GetDateTimeFullString(DateTime dateTime) => Text(dateTime, FullFormat);

    public static string GetUtcTimeStringISO8601() => Text(Clock.Utc, Iso8601Format);

    /// <summary>Returns the whole seconds of a monotonic clock.</summary>
    public static long GetElapsedRealtime() => Clock.ElapsedMilliseconds / 1000;

    internal static string Text(DateTime dateTime, string format) => dateTime.ToString(format, CultureInfo.InvariantCulture);
}
