using Coralby.Game.Framework;

namespace Coralby.Game.Events;

public sealed class DailyChallengeSaveData
{
    /// <summary>Version of the program that last created or loaded this record.</summary>
    public int version;

    /// <summary>Day of installation. The calendar has no month before it.</summary>
    public CustomDayData registerTime = new();

    /// <summary>The earliest day that the calendar shows.</summary>
    public CustomDayData earliestTimeForView = new();

    /// <summary>Days with solved deals by day id, each in the format of <see cref="DailyChallengeDayData.ToSaveData"/>.</summary>
    public Dictionary<int, string> openedData = [];

    /// <summary>Claimed rewards by month id, each as the number of crowns that it needed.</summary>
    public Dictionary<int, List<int>> monthGetRewardLevelData = [];

    public List<int> enteredSeedsOfToday = [];

    /// <summary>Ticks of local time.</summary>
    public long lastEnterTimeStamp;

    /// <summary>Solved deals of the daily and the weekly challenge together.</summary>
    public int finishedLevelCount;
}

/// <summary>A date as stored in the calendar's saved data.</summary>
public sealed class CustomDayData
{
    public int Year, Month, Id, Day;

    public CustomDayData() { }

    public CustomDayData(int year, int month, int day)
    {
        Year = year;
        Month = month;
        Id = ToolDateTime.GetDayID(year, month, day);
        Day = day;
    }

    public CustomDayData(DateTime date) : this(date.Year, date.Month, date.Day) { }

    /// <summary>Returns the first day of this month, or of the month at the given offset. Negative offsets lead to earlier months.</summary>
    public CustomDayData GetFirstDayOfMonth(int monthOffset = 0) => new(new DateTime(Year, Month, 1).AddMonths(monthOffset));
}
