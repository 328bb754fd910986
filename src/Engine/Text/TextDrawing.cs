/*
 * Holds a laid-out text as glyph blobs in absolute coordinates, so that drawing it again needs no
 * layout. TextLayout.CreateDrawing sets the measures, adds glyph runs through Add and fills the
 * lists of underlines, links and sprites directly. Finish then turns the collected builders into
 * blobs, and only after that does Draw have letters to show. Text keeps the result until its
 * bounds, content or language change, then disposes it.
 */
using SkiaSharp;

namespace Coralby.Engine;

/// <summary>A text that is laid out and placed, so that it can be drawn again quickly.</summary>
sealed class TextDrawing : IDisposable
{
    const float LargeTextSize = 70;

    /// <summary>
    /// One builder for each colour, where null stands for the tint. Finish builds and empties this
    /// list.
    /// </summary>
    readonly List<(SKColor? Colour, SKTextBlobBuilder Builder)> blobBuilders = [];
    readonly List<(SKColor? Colour, SKTextBlob Blob)> letterBlobs = [];
    SKShader? gradient;
    (SKColor Top, SKColor Bottom) gradientColours;

    public List<SKRect> Underlines { get; } = [];

    /// <summary>
    /// Boxes have y pointing down, so Text.GetLinkAt negates its y. A link of several pieces has
    /// several boxes with the same id.
    /// </summary>
    public List<(string Id, SKRect Box)> Links { get; } = [];

    public List<(Picture Picture, SKRect Box)> Sprites { get; } = [];

    /// <summary>Returns how many units to raise a letter, given its horizontal position as a fraction of the text's width.</summary>
    public Func<float, float>? BaselineCurve { get; init; }

    /// <summary>
    /// Left edge of the longest line. Together with Width it gives the fractions for BaselineCurve,
    /// so that all lines bend alike.
    /// </summary>
    public float Left { get; init; }

    public float Width { get; init; }

    public float Top { get; init; }

    /// <summary>The distance from one line to the next.</summary>
    public float LineHeight { get; init; }

    public SKRect LayoutBounds { get; private set; }

    /// <summary>The area that the text may cover, with outline and shadow.</summary>
    public SKRect DrawnArea { get; private set; }

    public void Add(SKColor? colour, SKTypeface face, float size, ushort[] glyphs, SKPoint[] glyphPositions)
    {
        // Without a match, Find returns a default tuple, whose Builder is null.
        var builder = blobBuilders.Find(item => item.Colour == colour).Builder;
        if (builder == null) blobBuilders.Add((colour, builder = new()));
        using var font = new SKFont(face, size) { Subpixel = true, LinearMetrics = true, Hinting = SKFontHinting.None, Edging = SKFontEdging.Antialias };
        if (BaselineCurve == null) builder.AddPositionedRun(glyphs, font, glyphPositions);
        else builder.AddRotationScaleRun(glyphs, font, RotateLetters(font.GetGlyphWidths(glyphs), glyphPositions));
    }

    // Rotates each letter around the middle of its baseline.
    SKRotationScaleMatrix[] RotateLetters(float[] widths, SKPoint[] glyphPositions)
    {
        var turned = new SKRotationScaleMatrix[glyphPositions.Length];
        for (var i = 0; i < glyphPositions.Length; i++)
        {
            var half = widths[i] / 2;
            var at = (glyphPositions[i].X + half - Left) / Width;
            var next = at + 0.001f;
            // The slope is taken over a thousandth of the width. With a width of 200 and a curve
            // that rises 0.02 over that step, it is 0.02 / 0.2, about 5.7 degrees. It is negated
            // because y points down.
            var angle = -MathF.Atan2(BaselineCurve!(next) - BaselineCurve(at), 0.001f * Width);
            var (sin, cos) = MathF.SinCos(angle);
            // The matrix turns around the glyph's origin, so the offset moves the origin until the
            // middle of the baseline lands at x + half, raised by the curve.
            turned[i] = new(cos, sin, glyphPositions[i].X + half - half * cos, glyphPositions[i].Y - BaselineCurve(at) - half * sin);
        }
        return turned;
    }

    /// <summary>
    /// Call this once, after the last glyph run and sprite: later ones would be missing from the
    /// blobs or from DrawnArea.
    /// </summary>
    public void Finish(SKRect box, float size)
    {
        LayoutBounds = box;
        var reach = SKRect.Empty;
        foreach (var (colour, builder) in blobBuilders)
        {
            if (builder.Build() is { } blob)
            {
                letterBlobs.Add((colour, blob));
                reach = Join(reach, blob.Bounds);
            }
            builder.Dispose();
        }
        blobBuilders.Clear();
        foreach (var (_, place) in Sprites) reach = Join(reach, place);
        reach.Inflate(size * 0.2f, size * 0.2f);
        DrawnArea = reach;
    }

    public void Draw(in DrawingContext context, SKColor tint, TextStyle style, float size)
    {
        var (canvas, renderer) = (context.Canvas, context.Renderer);
        // The nested call has a total alpha of 1, so it skips this branch and the recursion ends
        // after one step.
        if (style.OutlineColour != null && GetTotalAlpha(context, tint) is > 0 and < 1 and var fade)
        {
            // The text fades as a whole, or the outline would shine through the letters.
            canvas.SaveLayer(DrawnArea, renderer.GetShapeBrush(SKColors.White, fade));
            Draw(context with { Alpha = 1 }, tint.WithAlpha(255), style, size);
            canvas.Restore();
            return;
        }
        if (style.Shadow is { } shadow)
        {
            // Where letters touch, their shadows overlap. In large text that is visible, so all shadows are drawn as one.
            var isOne = shadow.Alpha < 255 && size >= LargeTextSize;
            if (isOne) canvas.SaveLayer(DrawnArea, renderer.GetShapeBrush(SKColors.White, shadow.Alpha / 255f));
            if (isOne) shadow = shadow.WithAlpha(255);
            var pen = style.OutlineColour == null
                ? renderer.GetShapeBrush(shadow, GetTotalAlpha(context, tint))
                : renderer.GetPen(shadow, GetTotalAlpha(context, tint), style.OutlineWidth * size);
            using var blur = style.ShadowBlur > 0 ? SKMaskFilter.CreateBlur(SKBlurStyle.Normal, style.ShadowBlur * size / 3) : null;
            pen.MaskFilter = blur;
            foreach (var (_, blob) in letterBlobs) canvas.DrawText(blob, style.ShadowOffsetX * size, style.ShadowOffsetY * size, pen);
            // The blur is disposed at the end of this block, so the pen must not keep it.
            pen.MaskFilter = null;
            if (isOne) canvas.Restore();
        }
        if (style.OutlineColour is { } outline)
        {
            var pen = renderer.GetPen(outline, GetTotalAlpha(context, tint), style.OutlineWidth * size);
            foreach (var (_, blob) in letterBlobs) canvas.DrawText(blob, 0, 0, pen);
        }
        foreach (var (colour, blob) in letterBlobs)
        {
            // The tint carries its own alpha, but a run's own colour needs the tint's alpha
            // multiplied in to fade along.
            var brush = colour is { } own ? renderer.GetShapeBrush(own, GetTotalAlpha(context, tint)) : renderer.GetShapeBrush(tint, context.Alpha);
            if (colour == null && BaselineCurve == null && style.GradientBottomColour is { } bottomColour)
                brush.Shader = GetGradient(tint, bottomColour, size);
            canvas.DrawText(blob, 0, 0, brush);
            brush.Shader = null;
        }
        foreach (var line in Underlines) canvas.DrawRect(line, renderer.GetShapeBrush(tint, context.Alpha));
        foreach (var (picture, box) in Sprites) context.Draw(picture, box, SKColors.White.WithAlpha(tint.Alpha));
    }

    public void Dispose()
    {
        foreach (var (_, blob) in letterBlobs) blob.Dispose();
        gradient?.Dispose();
    }

    static float GetTotalAlpha(in DrawingContext context, SKColor tint) => context.Alpha * tint.Alpha / 255;

    // Returns the gradient of the letters, which is the same for every line. It is opaque: the paint's alpha fades the text.
    SKShader GetGradient(SKColor topColour, SKColor bottomColour, float size)
    {
        topColour = topColour.WithAlpha(255);
        if (gradient != null && gradientColours == (topColour, bottomColour)) return gradient;
        gradient?.Dispose();
        gradientColours = (topColour, bottomColour);
        var middle = LineHeight / 2;
        var halfCapital = TextLayout.HalfCapitalHeight * size;
        // The top colour lasts to the middle of the capitals, and the bottom colour is reached at
        // the baseline. At size 100 and line height 120 these stops are 0.5 and 95.5 / 120, about
        // 0.8. Min keeps the stop within 1 when lines are tight, and Repeat starts again on each
        // line.
        return gradient = SKShader.CreateLinearGradient(new(0, Top), new(0, Top + LineHeight), [topColour, topColour, bottomColour, bottomColour],
            [0, middle / LineHeight, Math.Min(1, (middle + halfCapital) / LineHeight), 1], SKShaderTileMode.Repeat);
    }

    /// <summary>
    /// An empty first area is dropped, or the union would stretch to the origin.
    /// </summary>
    static SKRect Join(SKRect a, SKRect b) => a.IsEmpty ? b : SKRect.Union(a, b);
}
