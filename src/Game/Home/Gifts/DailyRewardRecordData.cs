using Coralby.Engine;

namespace Coralby.Game.Home;

/// <summary>
/// Which parts of today's reward the player has claimed. Watching the video first grants both parts at once. The values are saved as numbers.
/// </summary>
public enum DailyRewardClaimProgress { Init, NormalOnly, RvOnly, Both }

public enum DailyRewardDayState { eFinished, eClaimable, eFuture }

public sealed class DailyRewardRecordData
{
    public int version = 1;

    /// <summary>Date of the last check for a new day. All dates are local.</summary>
    public DateTime lastActiveDate = World.Current.Clock.Local;

    public DateTime maxRewardDate;

    /// <summary>DateTime.MinValue if nothing was claimed in this round.</summary>
    public DateTime lastRewardDate;

    public DailyRewardClaimProgress claimProgress;
    public int usedRound = 1, finishedRound;

    /// <summary>Date of day 1 of the current round. Missed days move it forward.</summary>
    public DateTime currentRoundStartDate = World.Current.Clock.Local;
}
