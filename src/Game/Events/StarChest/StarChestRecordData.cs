using Coralby.Game.Config;
using Coralby.Game.Player;

namespace Coralby.Game.Events;

public sealed class StarChestRecordData
{
    /// <summary>Of the program that restored it last.</summary>
    public int version;

    /// <summary>All stars ever won.</summary>
    public int totalClaimStar;

    /// <summary>Towards the present reward, and of these the ones that have still to be shown.</summary>
    public int unClaimedStarCount, unClaimedStarCountCache;

    /// <summary>From 1.</summary>
    public int rewardCycleId = 1;

    public int rewardSegmentIndex;
}

/// <summary>What a cycle costs and brings.</summary>
public sealed class StarRewardConfigEasy(PlayerLevelRewardConfig row)
{
    public PlayerLevelRewardConfig config { get; } = row;
    public List<List<CommonRewardItemData>> rewardBoxes { get; } = [.. row.Reward.Select(ItemHelper.ToItems)];
}
