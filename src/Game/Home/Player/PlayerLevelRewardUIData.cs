using Coralby.Engine;
using Coralby.Game.Player;

namespace Coralby.Game.Home;

/// <summary>The road to a reward for the player's level, and how far the player is.</summary>
public sealed record PlayerLevelRewardUIData
{
    /// <summary>The player has just reached a level, and sees it.</summary>
    public bool isAutoEnterAfterLevelUp { get; init; }

    /// <summary>The level up to which this road is shown.</summary>
    public required int level { get; init; }

    /// <summary>The level before; the same when none was reached.</summary>
    public required int levelBefore { get; init; }

    /// <summary>Where the road begins and ends.</summary>
    public required int mostLeftLevelId { get; init; }

    /// <inheritdoc cref="mostLeftLevelId"/>
    public required int targetLevel { get; init; }

    /// <summary>A fish waits at its end; otherwise a chest with coins.</summary>
    public required bool isFinalFishReward { get; init; }

    public required CommonRewardItemData rewardItemData { get; init; }

    /// <summary>0 to 1 on the road.</summary>
    public required float progress { get; init; }

    /// <summary>Won deals until the reward.</summary>
    public int moreDealsCount { get; init; }

    /// <summary>Lets the reward go to where the player finds it again. It is theirs already.</summary>
    public Action<Node?> claim { get; init; } = static _ => { };

    /// <summary>Another reward was reached at the same time.</summary>
    public PlayerLevelRewardUIData? next { get; init; }

    public bool willGetRewardThisTime => level >= targetLevel;
}
