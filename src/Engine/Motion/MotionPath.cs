using System.Numerics;

namespace Coralby.Engine;

/// <summary>A smooth path through points, travelled evenly: half of the time is half of its length.</summary>
public sealed class MotionPath
{
    const int SamplesPerSegment = 10;

    readonly Vector2[] places;
    readonly float[] distances;

    /// <summary>A closed path leads from its last point back to the first.</summary>
    public MotionPath(ReadOnlySpan<Vector2> points, bool isClosed = false)
    {
        if (points.Length == 0) throw new ArgumentException("A path needs a point.");
        var segments = isClosed ? points.Length : points.Length - 1;
        places = new Vector2[segments * SamplesPerSegment + 1];
        distances = new float[places.Length];
        places[0] = points[0];
        for (var i = 1; i < places.Length; i++)
        {
            var (segment, step) = Math.DivRem(i - 1, SamplesPerSegment);
            places[i] = Between(points, segment, (step + 1f) / SamplesPerSegment, isClosed);
            distances[i] = distances[i - 1] + Vector2.Distance(places[i - 1], places[i]);
        }
        IsClosed = isClosed;
    }

    public bool IsClosed { get; }

    public float Length => distances[^1];

    /// <summary>Returns the point after a fraction of the path. A closed path wraps around.</summary>
    public Vector2 At(float part)
    {
        var (index, beyond) = Find(part);
        return Vector2.Lerp(places[index], places[Math.Min(index + 1, places.Length - 1)], beyond);
    }

    /// <summary>Returns the direction of the path after a fraction of it, in degrees, counter-clockwise from the right.</summary>
    public float DirectionAt(float part)
    {
        var (index, beyond) = Find(part);
        // Half-way between neighbouring pieces, so that a node on the path turns without jerks.
        var near = beyond < 0.5f ? index - 1 : index + 1;
        if (IsClosed) near = (near + places.Length - 1) % (places.Length - 1);
        var own = GetSegmentDirection(index);
        var line = Vector2.Lerp(own, GetSegmentDirection(near), MathF.Abs(beyond - 0.5f));
        return MathF.Atan2(line.Y, line.X) * 180 / MathF.PI;
    }

    Vector2 GetSegmentDirection(int index)
    {
        index = Math.Clamp(index, 0, Math.Max(0, places.Length - 2));
        var line = places[Math.Min(index + 1, places.Length - 1)] - places[index];
        return line == Vector2.Zero ? line : Vector2.Normalize(line);
    }

    (int Index, float Beyond) Find(float part)
    {
        if (places.Length == 1) return (0, 0);
        part = IsClosed ? part - MathF.Floor(part) : Math.Clamp(part, 0, 1);
        var length = part * Length;
        var index = Array.BinarySearch(distances, length);
        if (index < 0) index = ~index - 1;
        index = Math.Clamp(index, 0, places.Length - 2);
        var piece = distances[index + 1] - distances[index];
        return (index, piece <= 0 ? 0 : (length - distances[index]) / piece);
    }

    // Catmull-Rom; an open path continues straight beyond its ends.
    static Vector2 Between(ReadOnlySpan<Vector2> points, int segment, float t, bool isClosed)
    {
        var count = points.Length;
        var (b, c) = (points[segment], points[(segment + 1) % count]);
        var a = segment > 0 || isClosed ? points[(segment + count - 1) % count] : 2 * b - c;
        var d = segment + 2 < count || isClosed ? points[(segment + 2) % count] : 2 * c - b;
        return 0.5f * (2 * b + (c - a) * t + (2 * a - 5 * b + 4 * c - d) * t * t + (3 * b - a - 3 * c + d) * t * t * t);
    }
}
