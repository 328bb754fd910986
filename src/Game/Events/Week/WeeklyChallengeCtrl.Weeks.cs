using Coralby.Game.Framework;

namespace Coralby.Game.Events;

// Handles the change from one week to the next, also for players whose clock was wrong and is set right.
partial class WeeklyChallengeCtrl
{
    long WeekStartTimestamp => saveData.installWeekMondayLocalTime + (saveData.activityCycleId - 1L) * TimeUtil.INTERVAL_WEEK;

    void UpdateWeek()
    {
        // A flight across time zones moves the start of the week by a day at most.
        var isClockBack = WeekStartTimestamp > TimeUtil.GetLocalDtSec() + TimeUtil.INTERVAL_DAY;
        if (!isClockBack && !IsOver) return;
        ClearLevelPassCacheData();
        if (saveData.leftWeek is { } left && left.monday == GetCurrentMondayTimestamp())
        {
            var wasProgressMovedHere = left.dayProgress.Count == 0;
            saveData.leftWeek = wasProgressMovedHere ? null : CreateWeekBackup();
            if (!wasProgressMovedHere) RestoreWeek(left);
            MoveToCurrentWeek();
        }
        else if (isClockBack)
        {
            // No progress is saved for the week that the clock shows now. The current progress and its claimed rewards move to that week.
            saveData.leftWeek = new() { monday = WeekStartTimestamp };
            MoveToCurrentWeek();
        }
        else
        {
            saveData.leftWeek = CreateWeekBackup();
            StartNewCycle();
        }
    }

    WeeklyChallengeWeek CreateWeekBackup() => new()
    {
        monday = WeekStartTimestamp, dayProgress = saveData.dayProgressInWeek, rewardCycleIndex = saveData.rewardCycleIndex,
        hasClaimSmallReward = saveData.hasClaimSmallReward, hasClaimFinalReward = saveData.hasClaimFinalReward,
    };

    void RestoreWeek(WeeklyChallengeWeek week)
    {
        saveData.dayProgressInWeek = week.dayProgress;
        saveData.rewardCycleIndex = week.rewardCycleIndex;
        saveData.hasClaimSmallReward = week.hasClaimSmallReward;
        saveData.hasClaimFinalReward = week.hasClaimFinalReward;
    }

    void MoveToCurrentWeek()
    {
        saveData.installWeekMondayLocalTime = GetCurrentMondayTimestamp() - (saveData.activityCycleId - 1L) * TimeUtil.INTERVAL_WEEK;
    }
}
