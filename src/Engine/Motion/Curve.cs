namespace Coralby.Engine;

/// <summary>An easing defined by key points. Between two of them, the curve never goes beyond their values.</summary>
public sealed class Curve : Ease
{
    readonly float[] times, values, slopes;

    /// <param name="points">Key points, ordered by time.</param>
    public Curve(params ReadOnlySpan<(float Time, float Value)> points)
    {
        if (points.Length == 0) throw new ArgumentException("A curve needs a key point.");
        times = new float[points.Length];
        values = new float[points.Length];
        slopes = new float[points.Length];
        for (var i = 0; i < points.Length; i++) (times[i], values[i]) = points[i];
        for (var i = 1; i < points.Length; i++)
            if (times[i] <= times[i - 1])
                throw new ArgumentException($"The key points of a curve must follow each other in time: {times[i]} comes after {times[i - 1]}.");
        for (var i = 0; i < points.Length; i++) slopes[i] = GetSlope(i);
    }

    public override float Evaluate(float progress)
    {
        if (progress <= times[0]) return values[0];
        if (progress >= times[^1]) return values[^1];
        var i = 1;
        while (times[i] < progress) i++;
        var width = times[i] - times[i - 1];
        var t = (progress - times[i - 1]) / width;
        var rest = 1 - t;
        return values[i - 1] * (1 + 2 * t) * rest * rest + values[i] * t * t * (3 - 2 * t)
            + width * t * rest * (slopes[i - 1] * rest - slopes[i] * t);
    }

    // The slope at a key point: 0 where the curve turns, elsewhere the harmonic mean of both sides. This keeps the curve from overshooting.
    float GetSlope(int i)
    {
        if (times.Length == 1) return 0;
        if (i == 0) return GetSegmentSlope(1);
        if (i == times.Length - 1) return GetSegmentSlope(i);
        var (before, after) = (GetSegmentSlope(i), GetSegmentSlope(i + 1));
        return before * after <= 0 ? 0 : 2 * before * after / (before + after);
    }

    float GetSegmentSlope(int i) => (values[i] - values[i - 1]) / (times[i] - times[i - 1]);
}
