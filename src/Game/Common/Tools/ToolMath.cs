using Coralby.Engine;

namespace Coralby.Game.Common;

/// <summary>Chance, colours of tables, and small sums.</summary>
public static partial class ToolMath
{
    internal static Chance Chance => World.Current.Chance;

    /// <summary>From the lower number up to, but not including, the higher one.</summary>
    public static int GetRandom(int min, int max) => Chance.Next(min, max);

    /// <summary>Draws a place by weights in percent; -1 when they don't sum up to 100.</summary>
    public static int GetRandomIndexByWeights(IReadOnlyList<int> weights)
    {
        if (weights.Any(static weight => weight is < 0 or > 100) || weights.Sum() != 100) return -1;
        var drawn = Chance.Next(100);
        var index = 0;
        for (; drawn >= weights[index]; index++) drawn -= weights[index];
        return index;
    }

    /// <summary>Different values of a list in any order, as many as there are; the list itself when all of it is wanted.</summary>
    public static List<T> GetRandomList<T>(List<T> originList, int selectCount) =>
        selectCount >= originList.Count ? originList : Chance.Pick(originList.Distinct(), Math.Max(0, selectCount));

    /// <summary>Mixes a list so that no item stays in its place.</summary>
    public static List<T> ShuffleArray<T>(List<T> list)
    {
        for (var i = 1; i < list.Count; i++)
        {
            var other = Chance.Next(i);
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
