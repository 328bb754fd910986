namespace Coralby.Game.Events;

// The game doesn't use these members.
partial class StarRankCtrl
{
    public int GetOldStar() => saveData.oldStar;

    public TimeSpan GetStarRankLeftTime() => GetStarRankState() == StarRankState.eOpen ? saveData.activityEndTimePoint - Now : TimeSpan.Zero;

    public DateTime GetNextOpenTime() => saveData.activityEndTimePoint.AddSeconds(Pause);

    public TimeSpan GetStarRankOpenLeftTime() => GetStarRankState() == StarRankState.eEndNormal ? GetNextOpenTime() - Now : TimeSpan.Zero;

    /// <summary>Seconds until a new round may start at the earliest.</summary>
    public float GetNextOpenCheckEarliestSeconds()
    {
        var wait = GetStarRankOpenLeftTime() + TimeSpan.FromSeconds(1);
        var then = Now + wait;
        if (then > Now && IsOnGoodTimeToStartNew(then)) return (float)wait.TotalSeconds;
        var opens = then.Date.AddDays(then.Hour < StartHours.From ? 0 : 1).AddHours(StartHours.From);
        return (float)(opens - Now).TotalSeconds + 1;
    }

    public int GetRankListValidNum() => GetUserRankData().Count;
}
