namespace Coralby.Game.Table;

/// <summary>When what happens while the summary opens, in seconds from its first moment. What is heard there keeps to it, too.</summary>
public static class SummaryTimes
{
    public const int Stars = 3;

    /// <summary>The sea rises over the table before the page comes. Only a new record comes between them.</summary>
    public const float SeaRises = .2f;

    /// <summary>Three stars fall onto the page, each with a burst. The largest comes last.</summary>
    public const float FirstStar = .46f, BetweenStars = .17f;

    /// <summary>The first reward appears, then one after the other; the first has run up to its full count after this long.</summary>
    public const float Rewards = .62f, BetweenRewards = .1f, CountsUp = .5f;

    /// <summary>All is there.</summary>
    public const float Whole = 1.1f;

    public static float StarLands(int star) => FirstStar + (star switch { 1 => 0, 3 => 1, _ => 2 }) * BetweenStars;
}
