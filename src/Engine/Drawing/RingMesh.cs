/*
 * Draw lays a fixed grid of triangles over the ring that the wave currently occupies and gives
 * each corner a displaced position in the picture to sample. The index list is built once and
 * relies on the order in which Draw fills the two point arrays, which each call overwrites.
 */
using SkiaSharp;

namespace Coralby.Engine;

/// <summary>Draws the ring of a ripple by shifting that part of the picture outwards or inwards.</summary>
sealed class RingMesh
{
    const int StepsAround = 72, StepsAcross = 12;

    /// <summary>Smaller shifts are invisible.</summary>
    const float MinVisibleShiftPixels = .3f;

    /// <summary>
    /// The last direction repeats the first, so the ring closes without wrapping indices.
    /// </summary>
    static readonly SKPoint[] Directions = [.. Enumerable.Range(0, StepsAround + 1).Select(static i =>
        new SKPoint(MathF.Cos(MathF.Tau * i / StepsAround), MathF.Sin(MathF.Tau * i / StepsAround)))];
    /// <summary>
    /// The grid has 73 * 13 = 949 corners, which fits in a ushort.
    /// </summary>
    static readonly ushort[] Indices = MakeIndices();

    readonly SKPoint[] points = new SKPoint[(StepsAround + 1) * (StepsAcross + 1)],
        shiftedPoints = new SKPoint[(StepsAround + 1) * (StepsAcross + 1)];

    /// <param name="brush">Has the picture as its shader.</param>
    /// <param name="width">The picture's width, in pixels.</param>
    public void Draw(SKCanvas canvas, Ripple ripple, float width, float height, SKPaint brush)
    {
        var inner = Math.Max(0, ripple.Time - ripple.Duration) * ripple.Speed * height;
        var outer = ripple.Time * ripple.Speed * height;
        // The shift shrinks with distance, so the inner edge has the largest. With default values
        // and a height of 1000, drawing stops once inner passes about 501 pixels.
        if (outer <= inner || GetMaxShift(inner) < MinVisibleShiftPixels) return;
        // Start.Y points up, but canvas y points down.
        var middle = new SKPoint(ripple.Start.X * width, (1 - ripple.Start.Y) * height);
        for (int step = 0, i = 0; step <= StepsAcross; step++)
        {
            var distance = inner + (outer - inner) * step / StepsAcross;
            // The sine is zero at the outer edge, so the ring joins the still picture there. At
            // the inner edge that needs a Duration of whole Periods.
            var shift = GetMaxShift(distance) * MathF.Sin(MathF.Tau * (ripple.Time - distance / height / ripple.Speed) / ripple.Period);
            foreach (var way in Directions)
            {
                points[i] = new(middle.X + way.X * distance, middle.Y + way.Y * distance);
                shiftedPoints[i++] = new(middle.X + way.X * (distance + shift), middle.Y + way.Y * (distance + shift));
            }
        }
        canvas.DrawVertices(SKVertexMode.Triangles, points, shiftedPoints, null, Indices, brush);

        float GetMaxShift(float distance) => ripple.Strength * height * MathF.Exp(-ripple.Attenuation * distance / height);
    }

    static ushort[] MakeIndices()
    {
        var corners = new List<ushort>();
        for (var step = 0; step < StepsAcross; step++)
            for (var i = 0; i < StepsAround; i++)
            {
                // Both corners lie in the same direction, one row apart.
                var (near, far) = (step * (StepsAround + 1) + i, (step + 1) * (StepsAround + 1) + i);
                foreach (var corner in (ReadOnlySpan<int>)[near, near + 1, far, near + 1, far + 1, far]) corners.Add((ushort)corner);
            }
        return [.. corners];
    }
}
