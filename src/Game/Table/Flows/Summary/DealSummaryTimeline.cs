namespace Coralby.Game.Table;

/// <summary>
/// When things happen as the summary opens, in seconds. Except for <see cref="SeaFadeInTime"/>, times count from the moment when the page appears. The sounds
/// use them, too.
/// </summary>
public static class DealSummaryTimeline
{
    public const int StarCount = 3;

    /// <summary>How long the painted sea fades in over the table before the page appears. A new record is celebrated in between.</summary>
    public const float SeaFadeInTime = .2f;

    /// <summary>Three stars fall onto the page, each with a burst. The largest comes last.</summary>
    public const float FirstStarDelay = .46f, StarInterval = .17f;

    /// <summary>When the first reward appears, the time from one to the next, and how long the first one counts up.</summary>
    public const float FirstRewardDelay = .62f, RewardInterval = .1f, RewardCountUpTime = .5f;

    /// <summary>The length of the whole animation.</summary>
    public const float TotalTime = 1.1f;

    public static float GetStarLandingTime(int star) => FirstStarDelay + (star switch { 1 => 0, 3 => 1, _ => 2 }) * StarInterval;
}
