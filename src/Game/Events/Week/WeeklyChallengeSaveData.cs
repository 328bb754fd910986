namespace Coralby.Game.Events;

/// <summary>Times are seconds since 1970; "local" ones count what the player's clock shows as if it were UTC.</summary>
public sealed class WeeklyChallengeSaveData
{
    /// <summary>Of the program that restored it last.</summary>
    public int version;

    /// <summary>0 = the game has never been loaded.</summary>
    public long installUtcTime;

    /// <summary>From this Monday on weeks are counted.</summary>
    public long installWeekMondayLocalTime;

    public long lasterEnterWeeklyChallengeTime;

    /// <summary>Monday to Sunday; none before the first week.</summary>
    public List<WeeklyChallengeDayData> dayProgressInWeek = [];

    /// <summary>A won deal whose medal the player has not seen yet.</summary>
    public WeeklyChallengeDayLevelData levelPassDataInCache = new();

    /// <summary>Deals were won since the player last saw the week.</summary>
    public bool hasUnseenWins;

    public List<int> enteredSeedsOfToday = [];

    /// <summary>The week of the present days; the first is 1.</summary>
    public int activityCycleId;

    /// <summary>Which fish of the list waits this week.</summary>
    public int rewardCycleIndex;

    public bool hasClaimSmallReward, hasClaimFinalReward;

    /// <summary>Of all weeks.</summary>
    public int smallRewardClaimTimes, finalRewardClaimTimes, finishedLevelCount;

    /// <summary>The week that the clock has left. It goes on when the clock comes back to it.</summary>
    public WeeklyChallengeWeek? leftWeek;
}

/// <summary>A week that is not the present one.</summary>
public sealed class WeeklyChallengeWeek
{
    public long monday;

    /// <summary>None: the present week was taken along from there.</summary>
    public List<WeeklyChallengeDayData> dayProgress = [];
    public int rewardCycleIndex;
    public bool hasClaimSmallReward, hasClaimFinalReward, hasUnseenWins;
}

/// <summary>A day of the week and how many of its three deals are solved, always in their order.</summary>
public sealed class WeeklyChallengeDayData
{
    /// <summary>Monday is 0.</summary>
    public int dayIndexInWeek;

    public int finishedLevelCount;

    /// <summary>A video has opened the missed day.</summary>
    public bool hasPlayedRv;

    public bool HasFinishedAllLevel() => finishedLevelCount >= WeeklyChallengeCtrl.LevelsInDay;
}

/// <summary>A deal of the week.</summary>
public sealed class WeeklyChallengeDayLevelData
{
    /// <summary>Monday is 0.</summary>
    public int dayIndex;

    /// <summary>From 0.</summary>
    public int levelIndex;

    /// <summary>0 = no deal.</summary>
    public int seed;

    public bool IsAvailable() => seed > 0;
}
