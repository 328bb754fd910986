using Coralby.Game.Config;
using Coralby.Game.Player;

namespace Coralby.Game.Events;

public sealed class StarChestRecordData
{
    /// <summary>Version of the program that last loaded this record.</summary>
    public int version;

    /// <summary>All stars ever won.</summary>
    public int totalClaimStar;

    /// <summary>Stars towards the current reward: those that the player has seen, and new ones still to be shown. The total is their sum.</summary>
    public int unClaimedStarCount, unClaimedStarCountCache;

    /// <summary>Number of the cycle, from 1.</summary>
    public int rewardCycleId = 1;

    public int rewardSegmentIndex;
}

/// <summary>Cost and rewards of a cycle.</summary>
public sealed class StarRewardConfigEasy(PlayerLevelRewardConfig rewardConfig)
{
    public PlayerLevelRewardConfig config { get; } = rewardConfig;
    public List<List<CommonRewardItemData>> rewardBoxes { get; } = [.. rewardConfig.Reward.Select(ItemHelper.ToItems)];
}
