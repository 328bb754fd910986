using System.Globalization;
using Coralby.Engine;
using Coralby.Game.Common;

namespace Coralby.Game.Framework;

/// <summary>Days and months as numbers (20261224, 202612), and how much time is left as text.</summary>
public static class ToolDateTime
{
    static readonly string[] weekDays = ["SUN", "MON", "TUES", "WED", "THUR", "FRI", "SAT"];
    static readonly string[] months = ["JAN", "FEB", "MAR", "APR", "MAY", "JUN", "JUL", "AUG", "SEPT", "OCT", "NOV", "DEC"];

    public static int GetDayID(DateTime dt) => GetDayID(dt.Year, dt.Month, dt.Day);

    public static int GetDayID(int year, int month, int day) => GetMonthID(year, month) * 100 + day;

    public static int GetMonthID(DateTime dt) => GetMonthID(dt.Year, dt.Month);

    public static int GetMonthID(int year, int month) => year * 100 + month;

    public static int GetMonthDayId(int month, int day) => month * 100 + day;

    /// <summary>The day with the level in the day as a last digit.</summary>
    public static int GetDailyChallengeLevelId(int year, int month, int day, int levelIdInDay) => GetDayID(year, month, day) * 10 + levelIdInDay;

    public static int GetYeatByDayID(int dayID) => dayID / 10000;

    public static int GetMonthByDayID(int dayID) => dayID / 100 % 100;

    public static int GetDayByDayID(int dayID) => dayID % 100;

    public static int GetMonthByMonthID(int monthID) => monthID % 100;

    /// <summary>Until a local time; zero when it has passed.</summary>
    public static TimeSpan GetTimeSpanFromNow(DateTime endTime)
    {
        var now = World.Current.Clock.Local;
        return now < endTime ? endTime - now : TimeSpan.Zero;
    }

    /// <summary>"59:59" or "01:02:03". Whole days are not shown.</summary>
    public static string GetTimeCountDownString(TimeSpan ts)
    {
        if (ts < TimeSpan.Zero) return "00:00";
        return ts.ToString(ts.TotalSeconds >= 3600 ? @"hh\:mm\:ss" : @"mm\:ss", CultureInfo.InvariantCulture);
    }

    /// <summary>"2d 5h" from a day on, in the player's language.</summary>
    public static string GetTimeCountDownStringWithDay(TimeSpan ts)
    {
        if (ts.TotalDays < 1) return GetTimeCountDownString(ts);
        return ts.Hours == 0 ? TextConfigManager.GetText("CountDown_days", ts.Days) : TextConfigManager.GetText("CountDown_days_hours", ts.Days, ts.Hours);
    }

    /// <summary>Sunday is 0.</summary>
    public static string GetWeekDayShortName(int dayInWeek) => NameAt(weekDays, dayInWeek, nameof(GetWeekDayShortName));

    /// <summary>January is 1.</summary>
    public static string GetMonthShortName(int month) => NameAt(months, month - 1, nameof(GetMonthShortName));

    public static string GetMonthFullName(int month) =>
        NameAt(CultureInfo.InvariantCulture.DateTimeFormat.MonthNames[..12], month - 1, nameof(GetMonthFullName));

    public static int GetMonthDaysCount(int year, int month) => month is < 1 or > 12 ? 0 : DateTime.DaysInMonth(year, month);

    static string NameAt(string[] names, int index, string operation)
    {
        if (index >= 0 && index < names.Length) return names[index];
        Debugger.LogDError("error in " + operation);
        return "Unknow";
    }
}
