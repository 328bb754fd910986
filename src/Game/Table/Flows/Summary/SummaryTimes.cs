namespace Coralby.Game.Table;

/// <summary>The timetable of the summary's opening, in seconds from its start. The sounds keep to it, too.</summary>
public static class SummaryTimes
{
    public const int Stars = 3;

    /// <summary>How long the sea rises over the table before the page appears. Only a new record comes in between.</summary>
    public const float SeaRises = .2f;

    /// <summary>Three stars fall onto the page, each with a burst. The largest comes last.</summary>
    public const float FirstStar = .46f, BetweenStars = .17f;

    /// <summary>When the first reward appears, the time from one to the next, and how long the first one counts up.</summary>
    public const float Rewards = .62f, BetweenRewards = .1f, CountsUp = .5f;

    /// <summary>The length of the whole animation.</summary>
    public const float Whole = 1.1f;

    public static float StarLands(int star) => FirstStar + (star switch { 1 => 0, 3 => 1, _ => 2 }) * BetweenStars;
}
