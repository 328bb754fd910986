using System.Numerics;
using Coralby.Game.Art;
using Coralby.Game.Framework;

namespace Coralby.Game.Table;

/// <summary>A closed path for cards. The function returns the position after a fraction of a lap; from 1 on, the next lap follows.</summary>
public sealed record WinAniPathInfo(int id, Func<float, Vector2> path);

/// <summary>The paths on which the cards of a won deal circle, by the ids of the win animations.</summary>
public sealed class WinAniPathCurve : HostSingleton<WinAniPathCurve>
{
    const int FirstPathId = 50001;

    readonly List<WinAniPathInfo> winAniPaths =
        [.. Enumerable.Range(1, WinAnimationPaths.Count).Select(number =>
            new WinAniPathInfo(FirstPathId + number - 1, lapFraction => WinAnimationPaths.GetPoint(number, lapFraction)))];

    /// <summary>World units per unit of a path.</summary>
    public float pathScale { get; } = 0.8f;

    /// <summary>The scale of the cards on a path.</summary>
    public float cardScale { get; } = 0.4f;

    public Func<float, Vector2>? GetWinAniPath(int pathId)
    {
        var found = winAniPaths.Find(info => info.id == pathId);
        if (found == null) Debugger.LogDError($"There is no win dance {pathId}.");
        return found?.path;
    }
}
