namespace Coralby.Game.Config;

/// <summary>A mission to collect something from the cards, with a reward at each goal.</summary>
public sealed record CollectMissionConfig(
    int ID, int Duration, string ItemIcon, string Title, string Description, IReadOnlyList<int> CountInLevelInfo,
    IReadOnlyList<int> SegmentCostInfo, IReadOnlyList<IReadOnlyList<ItemReward>> SegmentRewardInfo) : IValidatableRow
{
    public IEnumerable<(string Column, string Text)> FindErrors()
    {
        if (CountInLevelInfo is not [var least, var most] || least > most)
            yield return (nameof(CountInLevelInfo), "two numbers are needed, the least and the most in a deal.");
        if (SegmentRewardInfo.Count != SegmentCostInfo.Count) yield return (nameof(SegmentRewardInfo), "each goal needs its reward.");
    }
}

/// <summary>A task of the day.</summary>
public sealed record DailyMissionConfig(int MissionID, string MissionDesc, int MissionPointNum, int MissionTarget, int MissionTargetNum);

/// <summary>The reward for one day of a daily-reward round.</summary>
public sealed record DailyRewardConfig(int ID, int Days, int Round, int Coins, int FishID, int Diamond);

/// <summary>The rewards of a day and of the next one; next is null on the last day.</summary>
public sealed record DailyReawardConfigData(DailyRewardConfig current, DailyRewardConfig? next);

/// <summary>A field of the lucky wheel.</summary>
public sealed record LuckyWheelConfig(int Reward_ID, int Reward_ItemID, string Reward_ItemUI, int Reward_ItemNum, int Reward_Times);

/// <summary>An opponent of the star tournament, with the shortest and longest time for a win, in seconds.</summary>
public sealed record StarRankAIConfig(int ID, IReadOnlyList<int> WinTimeRange) : IValidatableRow
{
    public IEnumerable<(string Column, string Text)> FindErrors()
    {
        if (WinTimeRange is not [> 0 and var least, var most] || most <= least) yield return (nameof(WinTimeRange), "two rising times are needed.");
    }
}
