/*
 * Extends ToolDateTime with static helpers that split numeric day and month IDs, look up English
 * names and measure time. The name lookups share GetDayOrMonthName, which logs an error and
 * returns a fallback text for a bad index instead of throwing.
 */
using System.Globalization;
using Coralby.Engine;

namespace Coralby.Game.Framework;

public static class ToolDateTimeExtensions
{
    static readonly string[] weekdayNames = ["SUN", "MON", "TUES", "WED", "THUR", "FRI", "SAT"];
    static readonly string[] monthNames = ["JAN", "FEB", "MAR", "APR", "MAY", "JUN", "JUL", "AUG", "SEPT", "OCT", "NOV", "DEC"];

    extension(ToolDateTime)
    {
        // A day ID holds year, month and day as decimal digits: 20240315 gives 2024 here, 3 for
        // the month and 15 for the day.
        public static int GetYeatByDayID(int dayID) => dayID / 10000;

        public static int GetMonthByDayID(int dayID) => dayID / 100 % 100;

        public static int GetDayByDayID(int dayID) => dayID % 100;

        public static int GetMonthByMonthID(int monthID) => monthID % 100;

        /// <summary>Returns the time left until a local time; zero if it has passed.</summary>
        public static TimeSpan GetTimeSpanFromNow(DateTime endTime)
        {
            var now = World.Current.Clock.Local;
            // DateTime comparison ignores Kind, so a UTC end time would be off by the zone's
            // offset.
            return now < endTime ? endTime - now : TimeSpan.Zero;
        }

        /// <summary>Sunday is 0.</summary>
        public static string GetWeekDayShortName(int dayInWeek) => GetDayOrMonthName(weekdayNames, dayInWeek, nameof(GetWeekDayShortName));

        /// <summary>January is 1.</summary>
        public static string GetMonthShortName(int month) => GetDayOrMonthName(monthNames, month - 1, nameof(GetMonthShortName));

        // MonthNames has 13 entries, the last for calendars with a thirteenth month. Cutting it to
        // 12 makes month 13 an error.
        public static string GetMonthFullName(int month) =>
            GetDayOrMonthName(CultureInfo.InvariantCulture.DateTimeFormat.MonthNames[..12], month - 1, nameof(GetMonthFullName));

        // A bad month gives 0, but a year outside 1 to 9999 still throws.
        public static int GetMonthDaysCount(int year, int month) => month is < 1 or > 12 ? 0 : DateTime.DaysInMonth(year, month);
    }

    static string GetDayOrMonthName(string[] names, int index, string callerName)
    {
        if (index >= 0 && index < names.Length) return names[index];
        Debugger.LogDError($"{callerName}: there is no name {index}.");
        return "Unknow";
    }
}
