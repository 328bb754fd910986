using System.Numerics;

namespace Coralby.Engine;

/// <summary>A smooth path through points, on which equal steps of progress cover equal distances.</summary>
public sealed class MotionPath
{
    const int SamplesPerSegment = 10;

    readonly Vector2[] samplePoints;
    readonly float[] distancesFromStart;

    /// <summary>A closed path leads from its last point back to the first.</summary>
    public MotionPath(ReadOnlySpan<Vector2> points, bool isClosed = false)
    {
        if (points.Length == 0) throw new ArgumentException("A path needs a point.");
        var segments = isClosed ? points.Length : points.Length - 1;
        samplePoints = new Vector2[segments * SamplesPerSegment + 1];
        distancesFromStart = new float[samplePoints.Length];
        samplePoints[0] = points[0];
        for (var i = 1; i < samplePoints.Length; i++)
        {
            var (segment, step) = Math.DivRem(i - 1, SamplesPerSegment);
            samplePoints[i] = Interpolate(points, segment, (step + 1f) / SamplesPerSegment, isClosed);
            distancesFromStart[i] = distancesFromStart[i - 1] + Vector2.Distance(samplePoints[i - 1], samplePoints[i]);
        }
        IsClosed = isClosed;
    }

    public bool IsClosed { get; }

    public float Length => distancesFromStart[^1];

    /// <summary>Returns the point after a fraction of the path. A closed path wraps around.</summary>
    public Vector2 GetPoint(float pathFraction)
    {
        var (index, segmentFraction) = Find(pathFraction);
        return Vector2.Lerp(samplePoints[index], samplePoints[Math.Min(index + 1, samplePoints.Length - 1)], segmentFraction);
    }

    /// <summary>Returns the direction of the path at a fraction of its length, in degrees, counter-clockwise from the right.</summary>
    public float GetDirectionDegrees(float pathFraction)
    {
        var (index, segmentFraction) = Find(pathFraction);
        // Half-way between neighbouring pieces, so that a node on the path turns without jerks.
        var near = segmentFraction < 0.5f ? index - 1 : index + 1;
        if (IsClosed) near = (near + samplePoints.Length - 1) % (samplePoints.Length - 1);
        var own = GetSegmentDirection(index);
        var line = Vector2.Lerp(own, GetSegmentDirection(near), MathF.Abs(segmentFraction - 0.5f));
        return MathF.Atan2(line.Y, line.X) * 180 / MathF.PI;
    }

    Vector2 GetSegmentDirection(int index)
    {
        index = Math.Clamp(index, 0, Math.Max(0, samplePoints.Length - 2));
        var line = samplePoints[Math.Min(index + 1, samplePoints.Length - 1)] - samplePoints[index];
        return line == Vector2.Zero ? line : Vector2.Normalize(line);
    }

    (int Index, float SegmentFraction) Find(float pathFraction)
    {
        if (samplePoints.Length == 1) return (0, 0);
        pathFraction = IsClosed ? pathFraction - MathF.Floor(pathFraction) : Math.Clamp(pathFraction, 0, 1);
        var length = pathFraction * Length;
        var index = Array.BinarySearch(distancesFromStart, length);
        if (index < 0) index = ~index - 1;
        index = Math.Clamp(index, 0, samplePoints.Length - 2);
        var piece = distancesFromStart[index + 1] - distancesFromStart[index];
        return (index, piece <= 0 ? 0 : (length - distancesFromStart[index]) / piece);
    }

    // Catmull-Rom; an open path continues straight beyond its ends.
    static Vector2 Interpolate(ReadOnlySpan<Vector2> points, int segment, float t, bool isClosed)
    {
        var count = points.Length;
        var (b, c) = (points[segment], points[(segment + 1) % count]);
        var a = segment > 0 || isClosed ? points[(segment + count - 1) % count] : 2 * b - c;
        var d = segment + 2 < count || isClosed ? points[(segment + 2) % count] : 2 * c - b;
        return 0.5f * (2 * b + (c - a) * t + (2 * a - 5 * b + 4 * c - d) * t * t + (3 * b - a - 3 * c + d) * t * t * t);
    }
}
