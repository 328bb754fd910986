namespace Coralby.Game.Events;

/// <summary>Saved data of the weekly challenge. Times are Unix seconds; "local" ones treat the player's local time as if it were UTC.</summary>
public sealed class WeeklyChallengeSaveData
{
    /// <summary>Version of the program that last loaded this record.</summary>
    public int version;

    /// <summary>When the game was first loaded; 0 = never.</summary>
    public long installUtcTime;

    /// <summary>The Monday from which weeks are counted.</summary>
    public long installWeekMondayLocalTime;

    /// <summary>When the player last opened the weekly challenge, in local time.</summary>
    public long lasterEnterWeeklyChallengeTime;

    /// <summary>Monday to Sunday; none before the first week.</summary>
    public List<WeeklyChallengeDayData> dayProgressInWeek = [];

    /// <summary>A won deal whose medal the player has not seen yet.</summary>
    public WeeklyChallengeDayLevelData levelPassDataInCache = new();

    public List<int> enteredSeedsOfToday = [];

    /// <summary>Number of the current week, from 1.</summary>
    public int activityCycleId;

    /// <summary>Index of this week's fish in the config.</summary>
    public int rewardCycleIndex;

    public bool hasClaimSmallReward, hasClaimFinalReward;

    /// <summary>Totals over all weeks.</summary>
    public int smallRewardClaimTimes, finalRewardClaimTimes, finishedLevelCount;
}

/// <summary>A day of the week and how many of its three deals are solved. They are always played in order.</summary>
public sealed class WeeklyChallengeDayData
{
    /// <summary>Monday is 0.</summary>
    public int dayIndexInWeek;

    public int finishedLevelCount;

    /// <summary>Whether this missed day was unlocked by a video.</summary>
    public bool hasPlayedRv;

    public bool HasFinishedAllLevel() => finishedLevelCount >= WeeklyChallengeCtrl.LevelsPerDay;
}

/// <summary>A deal of the weekly challenge.</summary>
public sealed class WeeklyChallengeDayLevelData
{
    /// <summary>Monday is 0.</summary>
    public int dayIndex;

    /// <summary>Index of the deal in its day, from 0.</summary>
    public int levelIndex;

    /// <summary>0 = no deal.</summary>
    public int seed;

    public bool IsAvailable() => seed > 0;
}
