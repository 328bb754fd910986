namespace Coralby.Game.Services;

// What the game itself doesn't call.
partial class GameLog3rdEvents
{
    /// <inheritdoc cref="GetLoginDaysEventName"/>
    public static string GetAdsInterstitialTotalTimesEventName(int count) => count is >= 2 and <= 5 ? FormattableString.Invariant($"AdWatchCount{count}") : "";
}
