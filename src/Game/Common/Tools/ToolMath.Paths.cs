using System.Numerics;

namespace Coralby.Game.Common;

/// <summary>How a thing flies from one point to another.</summary>
public enum BeizerCurveType { DailyPuzzleGoal, ScoreRight, ScoreCenter, Bonus }

// Ways on which scores and rewards fly. Travel them with MoveAlong, which is even in speed.
partial class ToolMath
{
    const int MovePathPoints = 20;

    /// <summary>The points that draw the curve: it leaves the start sideways, as far as asked.</summary>
    public static Vector2[] GetBezierVector3(Vector2 startPos, Vector2 targetPos, float offsetLen, BeizerCurveType curveType)
    {
        var side = new Vector2(targetPos.X > startPos.X ? offsetLen : -offsetLen, targetPos.Y > startPos.Y ? -offsetLen : offsetLen);
        return curveType switch
        {
            BeizerCurveType.ScoreCenter => [startPos, startPos + new Vector2(side.X, offsetLen * GetRandom(0f, 1)), targetPos],
            BeizerCurveType.DailyPuzzleGoal => [startPos, startPos + side, targetPos],
            _ => [startPos, startPos + side, targetPos - side, targetPos],
        };
    }

    /// <summary>So many points of a curve. Too few of them, or no real curve, give the points that draw it.</summary>
    public static Vector2[] GetBezierPath(IReadOnlyList<Vector2>? PointsPositions, int createPointCount)
    {
        if (PointsPositions is not { Count: >= 3 } || createPointCount < 4) return [.. PointsPositions ?? []];
        var curve = new Bezier([.. PointsPositions]);
        return [.. Enumerable.Range(0, createPointCount).Select(i => curve.GetPoint(i / (createPointCount - 1f)))];
    }

    public static Vector2[] GetBezierMovePath(Vector2 startPos, Vector2 targetPos, float offsetLen, BeizerCurveType curveType) =>
        GetBezierPath(GetBezierVector3(startPos, targetPos, offsetLen, curveType), MovePathPoints);

    /// <summary>Rises beside the target, dips below it and swings in from the left.</summary>
    public static Vector2[] GetBezierMovePathNew(Vector2 startPos, Vector2 targetPos) => GetBezierPath(
        [startPos, new(startPos.X, targetPos.Y), targetPos + new Vector2(0, -300), targetPos + new Vector2(-225, -150), targetPos + new Vector2(-150, 75),
            targetPos],
        MovePathPoints);

    /// <summary>Places given as parts of the way from the start to the end, on each axis.</summary>
    public static Vector2[] GetPathByPercentage(Vector2 startPosition, Vector2 endPosition, IEnumerable<Vector2>? pointsPositions) =>
        [.. (pointsPositions ?? []).Select(part => startPosition + (endPosition - startPosition) * part)];

    public static Vector2[] GetBezierPathByPercentage(Vector2 startPosition, Vector2 endPosition, IEnumerable<Vector2>? pointsPositions,
        int createPointCount) =>
        GetBezierPath(GetPathByPercentage(startPosition, endPosition, pointsPositions), createPointCount);

    public static Bezier GetBezier(List<Vector2> PointsPositions) => new(PointsPositions);

    public static Bezier GetBezierByPercentage(Vector2 startPosition, Vector2 endPosition, IEnumerable<Vector2>? pointsPositions) =>
        new([.. GetPathByPercentage(startPosition, endPosition, pointsPositions)]);
}
