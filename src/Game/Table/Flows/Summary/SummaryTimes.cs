namespace Coralby.Game.Table;

/// <summary>When what happens while the summary opens, in seconds from its first moment. What is heard there keeps to it, too.</summary>
public static class SummaryTimes
{
    public const int Stars = 3;

    /// <summary>The first reward appears, then one after the other; the first has run up to its full count after this long.</summary>
    public const float Rewards = .62f, BetweenRewards = .1f, CountsUp = .5f;

    /// <summary>All is there.</summary>
    public const float Whole = 1.1f;

    /// <summary>A star falls onto the page, with a burst. The largest comes last.</summary>
    public static float StarLands(int star) => .46f + (star switch { 1 => 0, 3 => 1, _ => 2 }) * .17f;
}
