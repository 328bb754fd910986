using Coralby.Game.Framework;

namespace Coralby.Game.Events;

// One week follows another, also for players whose clock goes wrong and is put right.
partial class WeeklyChallengeCtrl
{
    long Begins => saveData.installWeekMondayLocalTime + (long)(saveData.activityCycleId - 1) * TimeUtil.INTERVAL_WEEK;

    void CheckCycle()
    {
        // A flight across time zones moves the start of the week by a day at most.
        var isClockBack = Begins > TimeUtil.GetLocalDtSec() + (long)TimeUtil.INTERVAL_DAY;
        if (!isClockBack && !IsOver) return;
        ClearLevelPassCacheData();
        if (saveData.leftWeek?.monday == GetMonday())
        {
            TakeUpLeftWeek(saveData.leftWeek);
            return;
        }
        if (!isClockBack)
        {
            // Nobody loses what they have reached but not claimed.
            ClaimSmallReward(isShown: false);
            ClaimFinalFishReward(isShown: false);
        }
        saveData.leftWeek = new()
        {
            monday = Begins, dayProgress = saveData.dayProgressInWeek, rewardCycleIndex = saveData.rewardCycleIndex,
            hasClaimSmallReward = saveData.hasClaimSmallReward, hasClaimFinalReward = saveData.hasClaimFinalReward,
        };
        if (isClockBack) GoOnInPresentWeek();
        else StartNewCycle();
    }

    /// <summary>The clock was wrong for a while. What was reached meanwhile counts for the same week, and each reward is paid once.</summary>
    void TakeUpLeftWeek(WeeklyChallengeWeek left)
    {
        foreach (var (day, before) in saveData.dayProgressInWeek.Zip(left.dayProgress))
        {
            day.finishedLevelCount = Math.Max(day.finishedLevelCount, before.finishedLevelCount);
            day.hasPlayedRv |= before.hasPlayedRv;
        }
        saveData.rewardCycleIndex = left.rewardCycleIndex;
        saveData.hasClaimSmallReward |= left.hasClaimSmallReward;
        saveData.hasClaimFinalReward |= left.hasClaimFinalReward;
        saveData.leftWeek = null;
        GoOnInPresentWeek();
    }

    void GoOnInPresentWeek()
    {
        saveData.installWeekMondayLocalTime = GetMonday() - (saveData.activityCycleId - 1) * TimeUtil.INTERVAL_WEEK;
        IsNeedSave = true;
    }
}
