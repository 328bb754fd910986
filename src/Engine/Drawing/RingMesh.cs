using SkiaSharp;

namespace Coralby.Engine;

/// <summary>Draws the ring of a ripple: the part of the picture below it, shifted outwards or inwards.</summary>
sealed class RingMesh
{
    const int Around = 72, Across = 12;

    /// <summary>Pixels; nobody sees the water move by less.</summary>
    const float LeastShift = .3f;

    static readonly SKPoint[] Ways = [.. Enumerable.Range(0, Around + 1).Select(static i => new SKPoint(MathF.Cos(MathF.Tau * i / Around), MathF.Sin(MathF.Tau * i / Around)))];
    static readonly ushort[] Corners = MakeCorners();

    readonly SKPoint[] places = new SKPoint[(Around + 1) * (Across + 1)], shifted = new SKPoint[(Around + 1) * (Across + 1)];

    /// <param name="brush">Has the picture as its shader.</param>
    /// <param name="width">The picture's width, in pixels.</param>
    public void Draw(SKCanvas canvas, Ripple ripple, float width, float height, SKPaint brush)
    {
        var inner = Math.Max(0, ripple.Time - ripple.Duration) * ripple.Speed * height;
        var outer = ripple.Time * ripple.Speed * height;
        if (outer <= inner || ShiftLimit(inner) < LeastShift) return;
        var middle = new SKPoint(ripple.Start.X * width, (1 - ripple.Start.Y) * height);
        for (int step = 0, i = 0; step <= Across; step++)
        {
            var far = inner + (outer - inner) * step / Across;
            var shift = ShiftLimit(far) * MathF.Sin(MathF.Tau * (ripple.Time - far / height / ripple.Speed) / ripple.Period);
            foreach (var way in Ways)
            {
                places[i] = new(middle.X + way.X * far, middle.Y + way.Y * far);
                shifted[i++] = new(middle.X + way.X * (far + shift), middle.Y + way.Y * (far + shift));
            }
        }
        canvas.DrawVertices(SKVertexMode.Triangles, places, shifted, null, Corners, brush);

        float ShiftLimit(float far) => ripple.Strength * height * MathF.Exp(-ripple.Attenuation * far / height);
    }

    static ushort[] MakeCorners()
    {
        var corners = new List<ushort>();
        for (var step = 0; step < Across; step++)
            for (var i = 0; i < Around; i++)
            {
                var (near, far) = (step * (Around + 1) + i, (step + 1) * (Around + 1) + i);
                foreach (var corner in (ReadOnlySpan<int>)[near, near + 1, far, near + 1, far + 1, far]) corners.Add((ushort)corner);
            }
        return [.. corners];
    }
}
