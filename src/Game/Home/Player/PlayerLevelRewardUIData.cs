using Coralby.Engine;
using Coralby.Game.Player;

namespace Coralby.Game.Home;

/// <summary>The player's progress from one level reward to the next.</summary>
public sealed record PlayerLevelRewardUIData
{
    /// <summary>Whether the window celebrates a level that the player has just reached.</summary>
    public bool isAutoEnterAfterLevelUp { get; init; }

    /// <summary>The player's level, but at most <see cref="targetLevel"/>.</summary>
    public required int level { get; init; }

    /// <summary>The level at which the animation begins; equal to <see cref="level"/> if no new level was reached.</summary>
    public required int levelBefore { get; init; }

    /// <summary>The levels at which the progress towards the reward begins and ends.</summary>
    public required int mostLeftLevelId { get; init; }

    /// <inheritdoc cref="mostLeftLevelId"/>
    public required int targetLevel { get; init; }

    /// <summary>Whether the reward is a fish; otherwise it is a chest with coins.</summary>
    public required bool isFinalFishReward { get; init; }

    public required CommonRewardItemData rewardItemData { get; init; }

    public int bonusCoins { get; init; }

    /// <summary>
    /// The player's progress, from 0 at <see cref="mostLeftLevelId"/> to 1 at <see cref="targetLevel"/>. Above 1 if the player has more experience.
    /// </summary>
    public required float progress { get; init; }

    /// <summary>The player's progress before the deal that brought the new level, from 0 to 1.</summary>
    public float progressBeforeDeal { get; init; }

    /// <summary>Number of wins still needed for the next reward.</summary>
    public int moreDealsCount { get; init; }

    /// <summary>
    /// Shows the arrival of the reward, which was paid already: a fish flies from the given node to the shop's tab, a chest opens in its own window.
    /// </summary>
    public Action<Node?> claim { get; init; } = static _ => { };

    /// <summary>The data to show next if the player's level is beyond this reward; otherwise null.</summary>
    public PlayerLevelRewardUIData? next { get; init; }

    public bool willGetRewardThisTime => level >= targetLevel;
}
