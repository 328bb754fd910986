using Coralby.Engine;
using Coralby.Game.Player;

namespace Coralby.Game.Home;

/// <summary>The road to a reward for the player's level, and how far the player is.</summary>
public sealed record PlayerLevelRewardUIData
{
    /// <summary>Whether the player has just reached a level, which the window celebrates.</summary>
    public bool isAutoEnterAfterLevelUp { get; init; }

    /// <summary>The player's level, or the end of this road if the player is beyond it.</summary>
    public required int level { get; init; }

    /// <summary>The level at which the animation begins; equal to <see cref="level"/> if no new level was reached.</summary>
    public required int levelBefore { get; init; }

    /// <summary>The levels at which the road begins and ends.</summary>
    public required int mostLeftLevelId { get; init; }

    /// <inheritdoc cref="mostLeftLevelId"/>
    public required int targetLevel { get; init; }

    /// <summary>Whether the reward is a fish; otherwise it is a chest with coins.</summary>
    public required bool isFinalFishReward { get; init; }

    public required CommonRewardItemData rewardItemData { get; init; }

    public int bonusCoins { get; init; }

    /// <summary>How far the player is on the road, from 0 to 1.</summary>
    public required float progress { get; init; }

    /// <summary>How far the player was before the deal that brought the new level.</summary>
    public float progressBeforeDeal { get; init; }

    /// <summary>How many deals the player still has to win.</summary>
    public int moreDealsCount { get; init; }

    /// <summary>
    /// Shows how the reward, which has been paid already, arrives: a fish flies from the given node to the shop's tab, a chest opens in a window
    /// of its own.
    /// </summary>
    public Action<Node?> claim { get; init; } = static _ => { };

    /// <summary>The road to show next, if more than one reward was reached.</summary>
    public PlayerLevelRewardUIData? next { get; init; }

    public bool willGetRewardThisTime => level >= targetLevel;
}
