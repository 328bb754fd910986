namespace Coralby.Game.Solitaire;

/// <summary>The random source of the deals: a seed gives the same numbers on every machine.</summary>
public static class ToolConsistentRandom
{
    // One seed per thread, so that deals shuffled in parallel don't disturb each other.
    [ThreadStatic] static int seed;

    public static int Seed
    {
        get => seed;
        set => seed = value;
    }

    /// <summary>Returns the next number, at least 0 and less than 1.</summary>
    public static double Random()
    {
        var value = Math.Sin(seed) * 10000.0;
        seed = unchecked(seed + 1);
        return value - Math.Floor(value);
    }

    public static void ArrayShuffle<T>(IList<T> items)
    {
        for (var count = items.Count; count > 0; count--)
        {
            var picked = (int)(Random() * count);
            (items[count - 1], items[picked]) = (items[picked], items[count - 1]);
        }
    }
}
