using Coralby.Engine;
using Coralby.Game.Aquarium;
using Coralby.Game.Config;

namespace Coralby.Game.Home;

/// <summary>The gifts of a round, and the callbacks for the daily gifts window.</summary>
public sealed record DailyRewardUIData
{
    /// <summary>The days of the current round.</summary>
    public required Func<IReadOnlyList<DailyRewardConfig>> getConfigList { get; init; }

    public required Func<DailyRewardClaimProgress> dailyRewardClaimState { get; init; }
    public required Func<int, DailyRewardDayState> getState { get; init; }
    public required Func<int, bool> isToday { get; init; }

    /// <summary>Claims today's gift. True plays a video first, which doubles the gift.</summary>
    public required Action<bool> recieveDailyReward { get; init; }

    /// <summary>Makes coins or diamonds fly to their counter. Arguments: the node where they start, how many, and a callback.</summary>
    public required Action<Node?, int, Action?> onFlyCoin { get; init; }

    /// <inheritdoc cref="onFlyCoin"/>
    public required Action<Node?, int, Action?> onFlyDiamond { get; init; }

    public required Action<DailyRewardFishUIData> showFishUI { get; init; }
    public required Action<int> claimFishReward { get; init; }
    public Func<int, bool> hasFish { get; init; } = static _ => false;
    public Func<bool> isFirstDailyReward { get; init; } = static () => false;

    /// <summary>Called when midnight has passed.</summary>
    public Action onCorssDay { get; init; } = static () => { };

    /// <summary>Called when the player claims today's gift but the window finds none.</summary>
    public Action repairDailyRewardData { get; init; } = static () => { };

    // For a button that opens the gifts.
    public Func<bool> canShowDailyReward { get; init; } = static () => false;
    public Func<bool> canShowDailyRewardBtn { get; init; } = static () => false;
    public Func<string?> getDay7FishIcon { get; init; } = static () => null;
}
