namespace Coralby.Game.Table;

/// <summary>
/// Times of the animations and sounds while the summary opens, in seconds. Except for <see cref="SeaFadeInTime"/>, they count from when the page
/// appears.
/// </summary>
public static class DealSummaryTimeline
{
    public const int StarCount = 3;

    /// <summary>Delay before a new record is celebrated and the results appear, while the painted sea fades in.</summary>
    public const float SeaFadeInTime = .1f;

    /// <summary>Landing time of the first star, and interval between the stars. The largest of the three comes last.</summary>
    public const float FirstStarDelay = .46f, StarInterval = .17f;

    /// <summary>Delay before the first reward, interval between the rewards, and time for which the first one counts up.</summary>
    public const float FirstRewardDelay = .62f, RewardInterval = .1f, RewardCountUpTime = .5f;

    /// <summary>Duration of the whole opening animation, in seconds.</summary>
    public const float TotalTime = 1.1f;

    public static float GetStarLandingTime(int star) => FirstStarDelay + (star switch { 1 => 0, 3 => 1, _ => 2 }) * StarInterval;
}
