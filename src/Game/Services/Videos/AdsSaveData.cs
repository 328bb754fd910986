namespace Coralby.Game.Services;

/// <summary>Counts the videos that the player asked for and watched.</summary>
public sealed class AdsSaveData
{
    public int Version;

    // Only read: older versions stored these times as dates.
    public DateTime firstWatchInterAdTime, firstWatchRVAdTime;

    /// <summary>Seconds since 1970; 0 = never.</summary>
    public long firstWatchInterAdUtcTime, firstWatchRVAdUtcTime;

    /// <summary>Not used: until this time, in seconds since 1970, older versions offered no further video on the home screen.</summary>
    public long nextHomeVideoTime;

    /// <summary>Number of videos that were watched to their end.</summary>
    public int WatchRewardAdCount;

    public int WatchInterstitialAdCount, InterAdRequest, RVAdRequest, RVAdFail;
}
