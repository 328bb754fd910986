namespace Coralby.Game.Config;

/// <summary>A thing to collect on the cards, with rewards on the way.</summary>
public sealed record CollectMissionConfig(
    int ID, int Duration, string ItemIcon, string Title, string Description, IReadOnlyList<int> CountInLevelInfo,
    IReadOnlyList<int> SegmentCostInfo, string SegmentRewardInfo);

/// <summary>A task of the day.</summary>
public sealed record DailyMissionConfig(int MissionID, string MissionDesc, int MissionPointNum, int MissionTarget, int MissionTargetNum);

/// <summary>What one day of a daily-reward round pays.</summary>
public sealed record DailyRewardConfig(int ID, int Days, int Round, int Coins, int FishID, int Diamond);

/// <summary>What a day brings, and what the next; the last one has none.</summary>
public sealed record DailyReawardConfigData(DailyRewardConfig current, DailyRewardConfig? next);

/// <summary>A field of the lucky wheel.</summary>
public sealed record LuckyWheelConfig(int Reward_ID, int Reward_ItemID, string Reward_ItemUI, int Reward_ItemNum, int Reward_Times);

/// <summary>An opponent of the star tournament: the least and the most seconds that a win takes.</summary>
public sealed record StarRankAIConfig(int ID, string WinTimeRange);
