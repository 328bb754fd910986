using System.Globalization;

namespace Coralby.Game.Framework;

/// <summary>Converts dates to numbers (20261224, 202612), and remaining time to text.</summary>
public static partial class ToolDateTime
{
    public static int GetDayID(DateTime dateTime) => GetDayID(dateTime.Year, dateTime.Month, dateTime.Day);

    public static int GetDayID(int year, int month, int day) => GetMonthID(year, month) * 100 + day;

    public static int GetMonthID(int year, int month) => year * 100 + month;

    public static int GetMonthDayId(int month, int day) => month * 100 + day;

    /// <summary>Returns the day's id with the number of the level as an additional last digit.</summary>
    public static int GetDailyChallengeLevelId(int year, int month, int day, int levelIdInDay) => GetDayID(year, month, day) * 10 + levelIdInDay;

    /// <summary>Returns "59:59" or "01:02:03", for example. Whole days are not shown.</summary>
    public static string GetTimeCountDownString(TimeSpan timeSpan)
    {
        if (timeSpan < TimeSpan.Zero) return "00:00";
        return timeSpan.ToString(timeSpan.TotalSeconds >= 3600 ? @"hh\:mm\:ss" : @"mm\:ss", CultureInfo.InvariantCulture);
    }

    /// <summary>Returns "2d 5h" if a day or more is left, otherwise "05:59:59".</summary>
    public static string GetTimeCountDownStringWithDay(TimeSpan timeSpan)
    {
        if (timeSpan.TotalDays < 1) return GetTimeCountDownString(timeSpan);
        return timeSpan.Hours == 0 ? $"{timeSpan.Days}d" : $"{timeSpan.Days}d {timeSpan.Hours}h";
    }
}
