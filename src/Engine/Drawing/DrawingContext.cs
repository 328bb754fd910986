using SkiaSharp;

namespace Coralby.Engine;

/// <summary>
/// Canvas and settings for drawing a visual. The canvas is already in the node's own space, with
/// y pointing down. A visual may leave the canvas' matrix changed, but must undo a clip.
/// </summary>
public readonly record struct DrawingContext(SKCanvas Canvas, float Alpha, float PixelsPerUnit)
{
    internal Renderer Renderer { get; init; } = null!;

    /// <summary>Transforms the node's own space to the program window's pixels.</summary>
    internal SKMatrix Matrix { get; init; }

    /// <summary>Whether the node has not moved for a moment.</summary>
    internal bool IsAtRest { get; init; }

    bool IsUpright => Matrix is { SkewX: 0, SkewY: 0, ScaleX: > 0, ScaleY: > 0 };

    // Scale at which the node and its ancestors show a picture at rest. The picture is painted at this scale, which keeps it sharp.
    float Enlargement => IsAtRest && IsUpright ? Math.Max(Matrix.ScaleX, Matrix.ScaleY) / PixelsPerUnit : 1;

    /// <summary>A shared brush with the tint and the context's alpha. Valid until the next call.</summary>
    public SKPaint GetBrush(SKColor tint) => Renderer.GetBrush(tint, Alpha);

    /// <summary>Returns a picture's pixels, or null while they are being painted. An enlarged picture is painted at a higher resolution.</summary>
    public SKImage? GetImage(Picture picture, float enlargement = 1) => Renderer.GetImage(picture, enlargement);

    /// <summary>
    /// Draws a picture into a rectangle, or only its part <paramref name="sourceArea"/>, which is in the
    /// picture's own units. Returns false if the picture has no pixels yet.
    /// </summary>
    public bool Draw(Picture picture, SKRect target, SKColor tint, SKRect? sourceArea = null)
    {
        var shown = sourceArea ?? new SKRect(0, 0, picture.Size.X, picture.Size.Y);
        if (shown.Width <= 0 || shown.Height <= 0) return true;
        // A whole picture at rest is painted again at its exact size. Sheets of frames are too large for that.
        var enlarged = Math.Max(target.Width / shown.Width, target.Height / shown.Height) * (sourceArea == null ? Enlargement : 1);
        if (Renderer.GetImage(picture, enlarged, IsAtRest && sourceArea == null) is not { } image) return false;
        var brush = GetBrush(tint);
        var outerMargins = picture.OuterMargins;
        if (sourceArea == null)
        {
            var (x, y) = (target.Width / shown.Width, target.Height / shown.Height);
            target = new(target.Left - outerMargins.Left * x, target.Top - outerMargins.Top * y, target.Right + outerMargins.Right * x,
                target.Bottom + outerMargins.Bottom * y);
            if (!DrawPixelAligned(image, target, brush) && !DrawRotated(image, new(0, 0, image.Width, image.Height), target, brush))
                Canvas.DrawImage(image, target, Renderer.GetSampling(image.Width, target.Width), brush);
            return true;
        }
        var scale = image.Width / (picture.Size.X + outerMargins.Left + outerMargins.Right);
        shown.Offset(outerMargins.Left, outerMargins.Top);
        var source = new SKRect(shown.Left * scale, shown.Top * scale, shown.Right * scale, shown.Bottom * scale);
        if (!DrawRotated(image, source, target, brush))
            Canvas.DrawImage(image, source, target, Renderer.GetSampling(source.Width, target.Width), brush);
        return true;
    }

    /// <summary>
    /// Draws a rotated picture with <see cref="SoftwareImageTransform"/>. Returns false if the drawing library has to draw it.
    /// </summary>
    bool DrawRotated(SKImage image, SKRect source, SKRect target, SKPaint brush)
    {
        if (Matrix is { SkewX: 0, SkewY: 0 } || !UsesSoftwareRendering
            || Renderer.GetSampling(source.Width, target.Width).Mipmap != SKMipmapMode.None)
            return false;
        var (x, y) = (target.Width / source.Width, target.Height / source.Height);
        var transform = SKMatrix.Concat(Matrix, new(x, 0, target.Left - source.Left * x, 0, y, target.Top - source.Top * y, 0, 0, 1));
        if (Renderer.GetRotatedImage(image, source, transform) is not { } turned) return false;
        DrawPlacedImage(turned, brush);
        return true;
    }

    /// <summary>
    /// Draws an image over a mesh of triangles, whose points are in the node's own space. Returns false if the drawing library has to do it.
    /// </summary>
    internal bool DrawBentImage(SKImage image, ReadOnlySpan<SKPoint> points, ReadOnlySpan<SKPoint> texturePoints, ReadOnlySpan<ushort> indices, SKPaint brush)
    {
        if (!UsesSoftwareRendering) return false;
        Span<SKPoint> placed = stackalloc SKPoint[points.Length];
        for (var i = 0; i < placed.Length; i++) placed[i] = Matrix.MapPoint(points[i]);
        if (SoftwareImageTransform.Bend(image, placed, texturePoints, indices, Renderer.Window) is not { } bent) return false;
        DrawPlacedImage(bent, brush);
        bent.Image.Dispose();
        return true;
    }

    bool UsesSoftwareRendering => Canvas.Context == null && Canvas is not SKNoDrawCanvas && !Renderer.IsDryRun;

    void DrawPlacedImage(in SoftwareImageTransform.PlacedImage placedImage, SKPaint brush)
    {
        Canvas.ResetMatrix();
        Canvas.DrawImage(placedImage.Image, placedImage.Left, placedImage.Top, new SKSamplingOptions(SKFilterMode.Nearest), brush);
        Canvas.SetMatrix(Matrix);
    }

    // An unscaled picture at rest is aligned with the window's pixels, which keeps it sharp.
    bool DrawPixelAligned(SKImage image, SKRect target, SKPaint brush)
    {
        if (!IsAtRest || !IsUpright) return false;
        if (Math.Abs(target.Width * Matrix.ScaleX - image.Width) >= 1 || Math.Abs(target.Height * Matrix.ScaleY - image.Height) >= 1) return false;
        var corner = Matrix.MapPoint(target.Left, target.Top);
        Canvas.ResetMatrix();
        Canvas.DrawImage(image, MathF.Round(corner.X), MathF.Round(corner.Y), new SKSamplingOptions(SKFilterMode.Nearest), brush);
        Canvas.SetMatrix(Matrix);
        return true;
    }

    /// <summary>Draws a picture stretched to a rectangle, except for its margins, which keep their size.</summary>
    public bool DrawSliced(Picture picture, SKRect margins, SKRect target, SKColor tint)
    {
        if (Renderer.GetImage(picture, Enlargement, IsAtRest) is not { } image) return false;
        var outerMargins = picture.OuterMargins;
        target = new(target.Left - outerMargins.Left, target.Top - outerMargins.Top, target.Right + outerMargins.Right,
            target.Bottom + outerMargins.Bottom);
        var scale = image.Width / (picture.Size.X + outerMargins.Left + outerMargins.Right);
        var left = Math.Clamp((int)MathF.Round((outerMargins.Left + margins.Left) * scale), 0, image.Width - 1);
        var top = Math.Clamp((int)MathF.Round((outerMargins.Top + margins.Top) * scale), 0, image.Height - 1);
        var right = Math.Clamp(image.Width - (int)MathF.Round((outerMargins.Right + margins.Right) * scale), left + 1, image.Width);
        var bottom = Math.Clamp(image.Height - (int)MathF.Round((outerMargins.Bottom + margins.Bottom) * scale), top + 1, image.Height);
        var middle = new SKRectI(left, top, right, bottom);
        // The library draws the margins at one pixel per unit, so units are made as small as pixels here.
        var isExact = IsAtRest && IsUpright && Math.Abs(Matrix.ScaleX / scale - 1) < 0.02f && Math.Abs(Matrix.ScaleY / scale - 1) < 0.02f;
        if (isExact)
        {
            Canvas.ResetMatrix();
            var place = Matrix.MapRect(target);
            target = new(MathF.Round(place.Left), MathF.Round(place.Top), MathF.Round(place.Right), MathF.Round(place.Bottom));
        }
        else
        {
            Canvas.Scale(1 / scale);
            target = new(target.Left * scale, target.Top * scale, target.Right * scale, target.Bottom * scale);
        }
        Canvas.DrawImageNinePatch(image, middle, target, SKFilterMode.Linear, GetBrush(tint));
        Canvas.SetMatrix(Matrix);
        return true;
    }
}
