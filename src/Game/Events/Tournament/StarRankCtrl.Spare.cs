/*
 * Computes the waiting times of the star cup from the saved end of the round, the configured pause
 * and the start hours.
 */
namespace Coralby.Game.Events;

partial class StarRankCtrl
{
    public int GetOldStar() => saveData.oldStar;

    public TimeSpan GetStarRankLeftTime() => GetStarRankState() == StarRankState.eOpen ? saveData.activityEndTimePoint - Now : TimeSpan.Zero;

    public DateTime GetNextOpenTime() => saveData.activityEndTimePoint.AddSeconds(Pause);

    public TimeSpan GetStarRankOpenLeftTime() => GetStarRankState() == StarRankState.eEndNormal ? GetNextOpenTime() - Now : TimeSpan.Zero;

    /// <summary>Returns the seconds until the earliest time at which a new round can start.</summary>
    public float GetNextOpenCheckEarliestSeconds()
    {
        var wait = GetStarRankOpenLeftTime() + TimeSpan.FromSeconds(1);
        var then = Now + wait;
        if (then > Now && IsOnGoodTimeToStartNew(then)) return (float)wait.TotalSeconds;
        // With the default hours 8 to 20, a pause that ends at 21:30 gives 8:00 the next day, and
        // one that ends at 6:00 gives 8:00 the same day.
        var opens = then.Date.AddDays(then.Hour < StartHours.From ? 0 : 1).AddHours(StartHours.From);
        return (float)(opens - Now).TotalSeconds + 1;
    }

    public int GetRankListValidNum() => GetUserRankData().Count;
}
