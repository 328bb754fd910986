using SkiaSharp;

namespace Coralby.Game.Art.Sea;

/// <summary>Outlines and fills for painting the sea.</summary>
static class Shapes
{
    /// <summary>Adds a smooth line through all points (Catmull-Rom). A point given twice makes a corner.</summary>
    public static void Smooth(SKPathBuilder to, ReadOnlySpan<SKPoint> points, bool isClosed)
    {
        var count = points.Length;
        if (count < 2) return;
        to.MoveTo(points[0]);
        for (int i = 0, end = isClosed ? count : count - 1; i < end; i++)
        {
            var before = points[isClosed ? (i + count - 1) % count : Math.Max(0, i - 1)];
            var from = points[i];
            var next = points[(i + 1) % count];
            var after = points[isClosed ? (i + 2) % count : Math.Min(count - 1, i + 2)];
            if (from == next) continue;
            to.CubicTo(from.X + (next.X - before.X) / 6, from.Y + (next.Y - before.Y) / 6, next.X - (after.X - from.X) / 6, next.Y - (after.Y - from.Y) / 6,
                next.X, next.Y);
        }
        if (isClosed) to.Close();
    }

    public static SKPath Smooth(ReadOnlySpan<SKPoint> points, bool isClosed)
    {
        using var path = new SKPathBuilder();
        Smooth(path, points, isClosed);
        return path.Detach();
    }

    /// <summary>A closed smooth outline through the points x, y, x, y ...</summary>
    public static SKPath Blob(params float[] xy) => Smooth(ToPoints(xy), true);

    /// <summary>An open smooth line through the points x, y, x, y ...</summary>
    public static SKPath Curve(params float[] xy) => Smooth(ToPoints(xy), false);

    public static SKPath Polygon(params float[] xy)
    {
        using var path = new SKPathBuilder();
        path.AddPoly(ToPoints(xy), true);
        return path.Detach();
    }

    public static SKPath Ring(float x, float y, float radiusX, float radiusY, float innerRadiusX, float innerRadiusY)
    {
        using var path = new SKPathBuilder { FillType = SKPathFillType.EvenOdd };
        path.AddOval(EllipseBounds(x, y, radiusX, radiusY));
        path.AddOval(EllipseBounds(x, y, innerRadiusX, innerRadiusY));
        return path.Detach();
    }

    public static SKPath QuadraticCurve(SKPoint from, SKPoint controlPoint, SKPoint to)
    {
        using var path = new SKPathBuilder();
        path.MoveTo(from);
        path.QuadTo(controlPoint, to);
        return path.Detach();
    }

    /// <summary>Returns a star's corners as x, y, x, y ..., the top one first.</summary>
    public static float[] GetStarCorners(float x, float y, float outerRadius, float innerRadius, int tipCount = 5, float rotation = 0,
        float scaleY = 1)
    {
        var xy = new float[tipCount * 4];
        for (var i = 0; i < tipCount * 2; i++)
        {
            var angle = i * MathF.PI / tipCount - MathF.PI / 2 + rotation;
            var reach = i % 2 == 0 ? outerRadius : innerRadius;
            xy[2 * i] = x + MathF.Cos(angle) * reach;
            xy[2 * i + 1] = y + MathF.Sin(angle) * reach * scaleY;
        }
        return xy;
    }

    public static SKRect EllipseBounds(float x, float y, float radiusX, float radiusY) => new(x - radiusX, y - radiusY, x + radiusX, y + radiusY);

    // These methods create fills, which the caller must dispose.

    public static SKPaint VerticalGradient(float top, float bottom, SKColor[] colours, float[] stops) =>
        CreateShaderPaint(SKShader.CreateLinearGradient(new(0, top), new(0, bottom), colours, stops, SKShaderTileMode.Clamp));

    public static SKPaint HorizontalGradient(float left, float right, params SKColor[] colours) =>
        LinearGradient(new(left, 0), new(right, 0), colours);

    public static SKPaint LinearGradient(SKPoint from, SKPoint to, params SKColor[] colours) =>
        CreateShaderPaint(SKShader.CreateLinearGradient(from, to, colours, null, SKShaderTileMode.Clamp));

    /// <summary>A gradient from the middle of an ellipse to its rim.</summary>
    public static SKPaint RadialGradient(float x, float y, float radiusX, float radiusY, SKColor[] colours, float[]? stops = null) =>
        CreateShaderPaint(SKShader.CreateRadialGradient(default, 1, colours, stops, SKShaderTileMode.Clamp,
            SKMatrix.CreateScale(radiusX, radiusY).PostConcat(SKMatrix.CreateTranslation(x, y))));

    /// <summary>Makes a paint brighten what it covers, at most to white.</summary>
    public static SKPaint WithAdditiveBlend(this SKPaint paint)
    {
        paint.BlendMode = SKBlendMode.Screen;
        return paint;
    }

    static SKPaint CreateShaderPaint(SKShader shader)
    {
        using (shader) return new() { IsAntialias = true, IsDither = true, Shader = shader };
    }

    static SKPoint[] ToPoints(float[] xy)
    {
        var points = new SKPoint[xy.Length / 2];
        for (var i = 0; i < points.Length; i++) points[i] = new(xy[2 * i], xy[2 * i + 1]);
        return points;
    }
}
