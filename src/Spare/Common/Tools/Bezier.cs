using System.Numerics;

namespace Coralby.Game.Common;

/// <summary>A line segment between two points.</summary>
public readonly record struct BezierLine(Vector2 StartPoint, Vector2 EndPoint)
{
    /// <param name="t">0 is the start, 1 the end.</param>
    public Vector2 GetPoint(float t) => Vector2.Lerp(StartPoint, EndPoint, Math.Clamp(t, 0, 1));

    public bool isMe(Vector2 point) => point == StartPoint || point == EndPoint;
}

/// <summary>
/// A Bézier curve from the first to the last point of a list; the others are control points. Changes to the curve also change the caller's list.
/// </summary>
public sealed class Bezier
{
    const string TooFewPointsMessage = "A curve keeps two points; none can be taken away.";

    List<Vector2> m_Points = [];
    List<BezierLine> createdLine = [];

    public Bezier(List<Vector2> points)
    {
        if (points.Count < 2) throw new ArgumentException("A curve needs two points.", nameof(points));
        CreateLine(points);
    }

    public void CreateLine(List<Vector2> points)
    {
        m_Points = points;
        createdLine = [.. points.Zip(points.Skip(1), static (start, end) => new BezierLine(start, end))];
    }

    public void AddPoint(Vector2 point)
    {
        m_Points.Add(point);
        CreateLine(m_Points);
    }

    /// <summary>Inserts a point before the one at this index.</summary>
    public void AddPointAt(int index, Vector2 point)
    {
        if (index < 0 || index >= m_Points.Count) throw new ArgumentOutOfRangeException(nameof(index), "There is no such point.");
        m_Points.Insert(index, point);
        CreateLine(m_Points);
    }

    /// <summary>Removes the points at this position, but keeps at least two points. Of several in a row, every second one stays.</summary>
    public void RemovePoint(Vector2 point)
    {
        if (m_Points.Count < 3) throw new InvalidOperationException(TooFewPointsMessage);
        for (var i = 0; i < m_Points.Count && m_Points.Count > 2; i++)
            if (m_Points[i] == point) m_Points.RemoveAt(i);
        CreateLine(m_Points);
    }

    public void RemovePointAt(int index)
    {
        if (m_Points.Count < 3) throw new InvalidOperationException(TooFewPointsMessage);
        m_Points.RemoveAt(index);
        CreateLine(m_Points);
    }

    public void UpdatePoint(int ListIndex, Vector2 point)
    {
        if (ListIndex < 0) throw new ArgumentException("The first point has the number 0.", nameof(ListIndex));
        if (ListIndex >= m_Points.Count) throw new ArgumentException("There is no such point.", nameof(ListIndex));
        m_Points[ListIndex] = point;
        CreateLine(m_Points);
    }

    /// <param name="t">0 is the first point, 1 the last.</param>
    public Vector2 GetPoint(float t)
    {
        var lines = createdLine;
        while (lines.Count > 1) lines = CaculateResoultLine(lines, t);
        return lines[0].GetPoint(t);
    }

    /// <summary>Reduces the lines by one: each new line joins the points at t of two neighbouring lines.</summary>
    public static List<BezierLine> CaculateResoultLine(List<BezierLine> lines, float t) =>
        [.. lines.Zip(lines.Skip(1), (line, next) => new BezierLine(line.GetPoint(t), next.GetPoint(t)))];
}

public static class BezierTool
{
    /// <inheritdoc cref="ToolMathExtensions.GetBezierPath"/>
    public static Vector2[] GetBezierPath(IReadOnlyList<Vector2>? PointsPositions, int createPointCount) =>
        ToolMath.GetBezierPath(PointsPositions, createPointCount);
}
