namespace Coralby.Game.Events;

partial class DailyChallengeMonthData
{
    public int totalPassLevel => allDays.Sum(static day => day.FinishedLevelCount());

    /// <summary>Number of solved deals in the month, without the one whose crown has not been shown yet.</summary>
    public int displayTotalPassLevel => totalPassLevel - (needRefreshRewardDay == null ? 0 : 1);

    public int maxRewardNeededLevel => monthRewardDatas.Count == 0 ? 0 : monthRewardDatas.Max(static reward => reward.NeededFinishCount);
}
