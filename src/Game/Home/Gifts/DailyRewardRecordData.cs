using Coralby.Engine;

namespace Coralby.Game.Home;

/// <summary>How much of today's reward the player has claimed. Watching the video first pays both parts at once. The numbers are saved.</summary>
public enum DailyRewardClaimProgress { Init, NormalOnly, RvOnly, Both }

public enum DailyRewardDayState { eFinished, eClaimable, eFuture }

public sealed class DailyRewardRecordData
{
    public int version = 1;

    /// <summary>When the day was last checked. All dates are local.</summary>
    public DateTime lastActiveDate = World.Current.Clock.Local;

    public DateTime maxRewardDate;

    /// <summary>The minimum date if nothing was claimed in this round.</summary>
    public DateTime lastRewardDate;

    public DailyRewardClaimProgress claimProgress;
    public int usedRound = 1, finishedRound;

    /// <summary>The date of day 1. It is moved forward over missed days.</summary>
    public DateTime currentRoundStartDate = World.Current.Clock.Local;
}
