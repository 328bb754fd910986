using Coralby.Engine;

namespace Coralby.Game.Common;

/// <summary>Random numbers and choices, and small helpers for lists.</summary>
public static partial class ToolMath
{
    internal static RandomGenerator Random => World.Current.Random;

    /// <summary>Returns a random number from min up to, but not including, max.</summary>
    public static int GetRandom(int min, int max) => Random.Next(min, max);

    /// <summary>Picks a random index by weights in percent; -1 if they don't add up to 100.</summary>
    public static int GetRandomIndexByWeights(IReadOnlyList<int> weights)
    {
        if (weights.Any(static weight => weight is < 0 or > 100) || weights.Sum() != 100) return -1;
        var drawn = Random.Next(100);
        var index = 0;
        for (; drawn >= weights[index]; index++) drawn -= weights[index];
        return index;
    }

    /// <summary>Picks distinct random values from a list. Returns the list itself if it has no more than the requested number of items.</summary>
    public static List<T> GetRandomList<T>(List<T> originList, int selectCount) =>
        selectCount >= originList.Count ? originList : Random.Pick(originList.Distinct(), Math.Max(0, selectCount));

    /// <summary>Shuffles a list so that no item keeps its place.</summary>
    public static List<T> ShuffleArray<T>(List<T> list)
    {
        for (var i = 1; i < list.Count; i++)
        {
            var other = Random.Next(i);
            (list[i], list[other]) = (list[other], list[i]);
        }
        return list;
    }

    public static T? ListPop<T>(List<T>? items)
    {
        if (items is not { Count: > 0 }) return default;
        var last = items[^1];
        items.RemoveAt(items.Count - 1);
        return last;
    }
}
