namespace Coralby.Game.Services;

// The game doesn't use these members.
partial class GameLog3rdEvents
{
    /// <inheritdoc cref="GetLoginDaysEventName"/>
    public static string GetAdsInterstitialTotalTimesEventName(int count) => count is >= 2 and <= 5 ? FormattableString.Invariant($"AdWatchCount{count}") : "";
}
