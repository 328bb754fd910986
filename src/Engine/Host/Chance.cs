namespace Coralby.Engine;

/// <summary>The world's random numbers. With a seed, they are the same in every run.</summary>
public sealed class Chance(int? seed = null)
{
    readonly Random random = seed is { } value ? new Random(value) : new Random();

    /// <summary>A whole number from low up to, but not including, high.</summary>
    public int Next(int low, int high) => high <= low ? low : random.Next(low, high);

    public int Next(int high) => Next(0, high);

    /// <summary>Returns a number from 0 up to, but not including, 1.</summary>
    public float NextFloat() => random.NextSingle();

    public float Next(float low, float high) => low + (high - low) * random.NextSingle();

    public T Pick<T>(IReadOnlyList<T> from) => from[random.Next(from.Count)];

    /// <summary>Returns items from different places of the list, at most as many as it has.</summary>
    public List<T> Pick<T>(IEnumerable<T> from, int count)
    {
        var rest = from.ToArray();
        random.Shuffle(rest);
        return [.. rest.Take(count)];
    }
}
