using Coralby.Game.Framework;

namespace Coralby.Game.Events;

public sealed class DailyChallengeSaveData
{
    /// <summary>Of the program that made or restored it last.</summary>
    public int version;

    /// <summary>Where the calendar begins.</summary>
    public CustomDayData registerTime = new();

    /// <summary>The first day of the first month that can be seen.</summary>
    public CustomDayData earliestTimeForView = new();

    /// <summary>The days on which something was solved, by day id.</summary>
    public Dictionary<int, string> openedData = [];

    /// <summary>The needed crowns of each reward that was claimed, by month id.</summary>
    public Dictionary<int, List<int>> monthGetRewardLevelData = [];

    public List<int> enteredSeedsOfToday = [];

    /// <summary>Ticks of local time.</summary>
    public long lastEnterTimeStamp;

    /// <summary>Of the week and of the calendar.</summary>
    public int finishedLevelCount;
}

/// <summary>A date as the calendar writes it.</summary>
public sealed class CustomDayData
{
    public int Year, Month, Id, Day;

    public CustomDayData() { }

    public CustomDayData(int year, int month, int day) => (Year, Month, Id, Day) = (year, month, ToolDateTime.GetDayID(year, month, day), day);

    public CustomDayData(DateTime date) : this(date.Year, date.Month, date.Day) { }

    /// <summary>The first day of its month, or of one before or after it.</summary>
    public CustomDayData FirstOfMonth(int monthsLater = 0) => new(new DateTime(Year, Month, 1).AddMonths(monthsLater));
}
