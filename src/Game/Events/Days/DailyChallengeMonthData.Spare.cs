namespace Coralby.Game.Events;

// What the game itself doesn't call.
partial class DailyChallengeMonthData
{
    public int totalPassLevel => allDays.Sum(static day => day.FinishedLevelCount());

    /// <summary>Without the crown that is still to be shown.</summary>
    public int displayTotalPassLevel => totalPassLevel - (needRefreshRewardDay == null ? 0 : 1);

    public int maxRewardNeededLevel => monthRewardDatas.Count == 0 ? 0 : monthRewardDatas.Max(static reward => reward.NeededFinishCount);
}
