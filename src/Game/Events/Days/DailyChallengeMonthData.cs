using Coralby.Game.Player;

namespace Coralby.Game.Events;

/// <summary>Reward in coins for reaching a number of crowns in a month.</summary>
public sealed partial record DailyChallengeRewardData(int NeededFinishCount, int RewardCount, RewardClaimState claimState = RewardClaimState.None)
{
}

/// <summary>A month of the calendar. Each solved deal earns a crown.</summary>
public sealed partial class DailyChallengeMonthData
{
    public required int Year { get; init; }
    public required int Month { get; init; }

    /// <summary>All days of the month in order, including future ones.</summary>
    public required List<DailyChallengeDayData> allDays { get; init; }

    public required bool hasNextMonth { get; init; }
    public required bool hasPreviousMonth { get; init; }

    /// <summary>Day of the month of the first day that is still in the future.</summary>
    public required int unopendDay { get; init; }

    /// <summary>The day that is selected when the month opens.</summary>
    public required DailyChallengeDayData defaultChooseDay { get; init; }

    public required List<DailyChallengeRewardData> monthRewardDatas { get; init; }

    public int totalDayInMonth => allDays.Count;
    public int firstDayOfWeek => allDays[0].DayOfWeek;

    public DailyChallengeDayData? needRefreshRewardDay => allDays.FindLast(static day => day.needRefreshLevelReward > 0);
}
