namespace Coralby.Engine;

/// <summary>The world's random numbers. With a seed, they are the same in every run.</summary>
public sealed class RandomGenerator(int? seed = null)
{
    readonly Random random = seed is { } value ? new Random(value) : new Random();

    /// <summary>Returns a whole number from min up to, but not including, max.</summary>
    public int Next(int min, int max) => max <= min ? min : random.Next(min, max);

    public int Next(int max) => Next(0, max);

    /// <summary>Returns a number from 0 up to, but not including, 1.</summary>
    public float NextFloat() => random.NextSingle();

    public float Next(float min, float max) => min + (max - min) * random.NextSingle();

    public T Pick<T>(IReadOnlyList<T> from) => from[random.Next(from.Count)];

    /// <summary>Returns up to <paramref name="count"/> random items from different positions of the list.</summary>
    public List<T> Pick<T>(IEnumerable<T> from, int count)
    {
        var rest = from.ToArray();
        random.Shuffle(rest);
        return [.. rest.Take(count)];
    }
}
