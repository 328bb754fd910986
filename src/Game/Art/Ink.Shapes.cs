using SkiaSharp;

namespace Coralby.Game.Art;

public static partial class Ink
{
    /// <summary>Signs of the left and the right side, for painting mirrored pairs.</summary>
    public static readonly int[] BothSides = [-1, 1];

    /// <summary>
    /// Parses a shape from SVG path data. Numbers can be inserted as they are, since the whole program runs with the invariant culture.
    /// </summary>
    public static SKPath ParsePath(string pathData) => SKPath.ParseSvgPathData(pathData);

    /// <summary>A circle, or an ellipse when a second radius is given.</summary>
    public static SKPath Oval(float x, float y, float radiusX, float radiusY = 0)
    {
        using var path = new SKPathBuilder();
        if (radiusY <= 0) radiusY = radiusX;
        path.AddOval(new(x - radiusX, y - radiusY, x + radiusX, y + radiusY));
        return path.Detach();
    }

    public static SKPath Box(float x, float y, float width, float height, float cornerRadius = 0)
    {
        using var path = new SKPathBuilder();
        path.AddRoundRect(new SKRect(x, y, x + width, y + height), cornerRadius, cornerRadius);
        return path.Detach();
    }

    /// <summary>A star around the origin; <paramref name="innerRatio"/> is the inner radius as a fraction of the outer one.</summary>
    public static SKPath Star(float radius, int points = 5, float innerRatio = .52f, float cornerRadius = 0)
    {
        var corners = new SKPoint[points * 2];
        for (var i = 0; i < corners.Length; i++)
        {
            var angle = MathF.PI * i / points - MathF.PI / 2;
            var distance = i % 2 == 0 ? radius : radius * innerRatio;
            corners[i] = new(distance * MathF.Cos(angle), distance * MathF.Sin(angle));
        }
        using var path = new SKPathBuilder();
        path.AddPoly(corners, true);
        return cornerRadius > 0 ? path.Detach().Rounded(cornerRadius) : path.Detach();
    }

    /// <summary>The outline of a thick line with round ends, so that <see cref="PaintShaded"/> can paint it like any other shape.</summary>
    public static SKPath ThickLine(string pathData, float width)
    {
        using var pen = Pen(SKColors.Black, width);
        using var path = new SKPathBuilder();
        pen.GetFillPath(ParsePath(pathData), path);
        var outline = path.Detach();
        return outline.Simplify() ?? outline;
    }

    public static SKPath Join(params IEnumerable<SKPath> shapes) => shapes.Aggregate((a, b) => a.Op(b, SKPathOp.Union));

    public static SKPath Cut(this SKPath shape, params SKPath[] holes) => holes.Aggregate(shape, (a, b) => a.Op(b, SKPathOp.Difference));

    public static SKPath ClippedTo(this SKPath shape, SKPath other) => shape.Op(other, SKPathOp.Intersect);

    /// <summary>
    /// Returns a copy that is scaled, then turned, then moved. <paramref name="scaleY"/> is the scale of the height, if it differs. To mirror
    /// a shape, pass a negative <paramref name="scale"/> and a positive <paramref name="scaleY"/>; otherwise the shape is also upside down.
    /// </summary>
    public static SKPath PlacedAt(this SKPath shape, float x, float y, float scale = 1, float rotation = 0, float scaleY = 0)
    {
        var matrix = SKMatrix.CreateScale(scale, scaleY == 0 ? scale : scaleY)
            .PostConcat(SKMatrix.CreateRotationDegrees(rotation))
            .PostConcat(SKMatrix.CreateTranslation(x, y));
        var copy = new SKPath();
        shape.Transform(in matrix, copy);
        return copy;
    }

    public static SKPath Rounded(this SKPath shape, float radius)
    {
        using var corners = SKPathEffect.CreateCorner(radius);
        using var paint = new SKPaint { PathEffect = corners };
        using var path = new SKPathBuilder();
        paint.GetFillPath(shape, path);
        return path.Detach();
    }
}
