using System.Globalization;
using Coralby.Game.Framework;

namespace Coralby.Game.Events;

/// <summary>Which of the day's deals the player has chosen to play.</summary>
public enum DailyChallengeEnterLevel { NotEnter, LevelOne, LevelTwo, LevelThree }

/// <summary>The solved deal whose crown the calendar has not shown yet.</summary>
public enum NeedRefreshLevelReward { NoNeedRefresh, NeedRefreshLevelOne, NeedRefreshLevelTwo, NeedRefreshLevelThree }

/// <summary>The three deals of a date and which of them are solved. Passed along with a deal from its start to its summary.</summary>
public sealed class DailyChallengeDayData
{
    const int SavedFieldCount = 8;

    /// <summary>Whether the deal is played for the weekly challenge, not for the calendar.</summary>
    public bool isWeeklyChallenge;

    public int Year, Month, Day;

    /// <summary>Sunday is 0.</summary>
    public int DayOfWeek;

    public bool isFinishFirstLevel, isFinishSecondLevel, isFinishThirdLevel;
    public NeedRefreshLevelReward needRefreshLevelReward;
    public int firstLevelSeed, secondLevelSeed, thirdLevelSeed;
    public DailyChallengeEnterLevel enterLevel;

    public DailyChallengeDayData() { }

    public DailyChallengeDayData(DateTime date) => (Year, Month, Day, DayOfWeek) = (date.Year, date.Month, date.Day, (int)date.DayOfWeek);

    public int Id => ToolDateTime.GetDayID(Year, Month, Day);

    public bool IsAllLevelFinish() => FinishedLevelCount() == 3;

    public int FinishedLevelCount() => (isFinishFirstLevel ? 1 : 0) + (isFinishSecondLevel ? 1 : 0) + (isFinishThirdLevel ? 1 : 0);

    /// <summary>Number of solved deals, without the one whose crown has not been shown yet.</summary>
    public int GetDisplayFinishedLevelCount() => Math.Max(0, FinishedLevelCount() - (needRefreshLevelReward > 0 ? 1 : 0));

    public bool HasSeed(int seed) => seed == firstLevelSeed || seed == secondLevelSeed || seed == thirdLevelSeed;

    /// <summary>Marks the selected deal as solved. Returns false if it was already solved or none is selected.</summary>
    public bool FinishEnteredLevel()
    {
        ref var isFinished = ref isFinishFirstLevel;
        if (enterLevel == DailyChallengeEnterLevel.LevelTwo) isFinished = ref isFinishSecondLevel;
        else if (enterLevel == DailyChallengeEnterLevel.LevelThree) isFinished = ref isFinishThirdLevel;
        if (enterLevel == DailyChallengeEnterLevel.NotEnter || isFinished) return false;
        isFinished = true;
        needRefreshLevelReward = (NeedRefreshLevelReward)enterLevel;
        enterLevel = DailyChallengeEnterLevel.NotEnter;
        return true;
    }

    /// <summary>Returns the day as text, for example "2024_5_12_0_1_1_0_2".</summary>
    public string ToSaveData() => string.Create(CultureInfo.InvariantCulture,
        $"{Year}_{Month}_{Day}_{DayOfWeek}_{ToDigit(isFinishFirstLevel)}_{ToDigit(isFinishSecondLevel)}_"
        + $"{ToDigit(isFinishThirdLevel)}_{(int)needRefreshLevelReward}");

    /// <summary>Reads the text of <see cref="ToSaveData"/>. Returns false, and changes nothing, if it can't be read.</summary>
    public bool ParseData(string text)
    {
        var parts = text.Split('_');
        var values = new int[SavedFieldCount];
        if (parts.Length < SavedFieldCount) return false;
        for (var i = 0; i < SavedFieldCount; i++)
            if (!int.TryParse(parts[i], NumberStyles.None, CultureInfo.InvariantCulture, out values[i])) return false;
        (Year, Month, Day, DayOfWeek) = (values[0], values[1], values[2], values[3]);
        (isFinishFirstLevel, isFinishSecondLevel, isFinishThirdLevel) = (values[4] == 1, values[5] == 1, values[6] == 1);
        needRefreshLevelReward = (NeedRefreshLevelReward)values[7];
        return true;
    }

    static int ToDigit(bool value) => value ? 1 : 0;
}
