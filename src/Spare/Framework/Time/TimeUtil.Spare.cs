using System.Globalization;
using Coralby.Engine;

namespace Coralby.Game.Framework;

public static class TimeUtilExtensions
{
    extension(TimeUtil)
    {
        public static Routine WaitForEndOfFrame(Action? callback) => RoutineStarter.StartRoutine(WaitForEndOfFrameEnumerator(callback));

        public static IEnumerator<Wait> WaitForEndOfFrameEnumerator(Action? callback)
        {
            yield return Wait.EndOfFrame;
            callback?.Invoke();
        }

        /// <summary>Returns the time between two dates in seconds, ignoring the times of day.</summary>
        public static int DiffSeconds(DateTime a, DateTime b) => TimeUtil.DiffDaysByDistance(a, b) * TimeUtil.INTERVAL_DAY;

        /// <summary>Returns the last local midnight in Unix seconds.</summary>
        public static long GetTodayFirstUtcSec() => TimeUtil.DateTimeToSec(TimeUtil.Clock.Utc - TimeUtil.Clock.Local.TimeOfDay);

        public static string GetDateTimeStringForGTA(long seconds) => TimeUtil.GetDateTimeFullString(TimeUtil.SecToDateTime(seconds));

        public static string GetDateTimeStringForGTA(DateTime dateTime) => TimeUtil.GetDateTimeFullString(dateTime);

        public static string GetLocalDateTimeStringForGTA(long seconds) => GetLocalDateTimeStringForGTA(TimeUtil.SecToDateTime(seconds));

        public static string GetLocalDateTimeStringForGTA(DateTime dateTime) =>
            TimeUtil.GetDateTimeFullString(TimeUtil.GetLocalTimeFromUtc(dateTime));

        public static string GetUtcTimeString() => TimeUtil.Text(TimeUtil.Clock.Utc, "s");

        public static string GetTimeStringISO8601(DateTime dateTime) =>
            TimeUtil.Text(dateTime.Kind == DateTimeKind.Utc ? dateTime : TimeUtil.GetUtcTimeFromLocal(dateTime), TimeUtil.Iso8601Format);

        /// <summary>Returns "26:03:04", for example: days are counted as hours.</summary>
        public static string FormatTimeSpan(TimeSpan timeSpan) =>
            string.Create(CultureInfo.InvariantCulture, $"{timeSpan.Days * 24 + timeSpan.Hours:00}:{timeSpan.Minutes:00}:{timeSpan.Seconds:00}");

        /// <summary>Returns the offset from UTC in hours, such as "+8".</summary>
        public static string GetTimeZone() => Offset.Hours.ToString("+0;-0", CultureInfo.InvariantCulture);

        /// <summary>Returns the offset from UTC, such as "+0800".</summary>
        public static string GetTimezone() => (Offset < TimeSpan.Zero ? "-" : "+") + Offset.ToString("hhmm", CultureInfo.InvariantCulture);

        /// <summary>Returns the offset from UTC in hours, such as 5.75.</summary>
        public static float GetTimezoneFloat() => (float)Offset.TotalHours;
    }

    static TimeSpan Offset => TimeUtil.Clock.TimeZone.GetUtcOffset(TimeUtil.Clock.Utc);
}
