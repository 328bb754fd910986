using System.Numerics;
using Coralby.Game.Art;
using Coralby.Game.Framework;

namespace Coralby.Game.Table;

/// <summary>A closed way for cards: the place at each part of a lap, from 0 to 1 and on.</summary>
public sealed record WinAniPathInfo(int id, Func<float, Vector2> path);

/// <summary>The ways on which the cards of a won deal circle, by the ids of the win animations.</summary>
public sealed class WinAniPathCurve : HostSingleton<WinAniPathCurve>
{
    const int FirstId = 50001;

    readonly List<WinAniPathInfo> winAniPaths =
        [.. Enumerable.Range(1, WinPaths.Count).Select(way => new WinAniPathInfo(FirstId + way - 1, part => WinPaths.At(way, part)))];

    /// <summary>World units for one of a way.</summary>
    public float pathScale { get; } = 0.8f;

    /// <summary>The size of the cards on it.</summary>
    public float cardScale { get; } = 0.4f;

    public Func<float, Vector2>? GetWinAniPath(int pathId)
    {
        var found = winAniPaths.Find(info => info.id == pathId);
        if (found == null) Debugger.LogDError($"There is no win dance {pathId}.");
        return found?.path;
    }
}
