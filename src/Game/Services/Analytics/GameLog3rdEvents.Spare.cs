namespace Coralby.Game.Services;

// Members that only previews or planned features need.
partial class GameLog3rdEvents
{
    /// <inheritdoc cref="GetLoginDaysEventName"/>
    public static string GetAdsInterstitialTotalTimesEventName(int count) => count is >= 2 and <= 5 ? FormattableString.Invariant($"AdWatchCount{count}") : "";
}
