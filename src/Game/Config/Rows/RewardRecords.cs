using Coralby.Game.Player;

namespace Coralby.Game.Config;

// Rows together with the rewards that are read from them.

/// <summary>What a day brings, and what the next; the last one has none.</summary>
public sealed record DailyReawardConfigData(DailyRewardConfig current, DailyRewardConfig? next);

/// <summary>A round of the star chest: what each box costs and holds, and what is paid in place of a fish that the player has.</summary>
public sealed record StarRewardConfigEasy(
    PlayerLevelRewardConfig config, List<int> starCostList, List<List<CommonRewardItemData>> rewardBoxes, List<CommonRewardItemData> noFishReward);

/// <summary>A mission with the rewards of each of its goals.</summary>
public sealed record CollectMissionConfigEasy(CollectMissionConfig config)
{
    /// <summary>The goals stand between commas.</summary>
    public List<List<CommonRewardItemData>> segmentRewardList { get; } = [.. config.SegmentRewardInfo.Split(',').Select(ItemHelper.ParseStringToRewardData)];
}

/// <summary>A box on the bet map.</summary>
public sealed record BetMapRewardConfigData(int levelPos)
{
    public List<CommonRewardItemData> items { get; } = [];
}
