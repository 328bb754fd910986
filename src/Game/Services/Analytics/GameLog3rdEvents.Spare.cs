namespace Coralby.Game.Services;

partial class GameLog3rdEvents
{
    /// <inheritdoc cref="GetLoginDaysEventName"/>
    public static string GetAdsInterstitialTotalTimesEventName(int count) => count is >= 2 and <= 5 ? FormattableString.Invariant($"AdWatchCount{count}") : "";
}
