using SkiaSharp;

namespace Coralby.Engine;

/// <summary>A text that is laid out and placed: drawing it again costs next to nothing.</summary>
sealed class TextDrawing : IDisposable
{
    const float LargeTextSize = 70;

    readonly List<(SKColor? Colour, SKTextBlobBuilder Builder)> blobBuilders = [];
    readonly List<(SKColor? Colour, SKTextBlob Blob)> letterBlobs = [];
    SKShader? gradient;
    (SKColor Top, SKColor Foot) gradientColours;

    public List<SKRect> Underlines { get; } = [];

    public List<(string Id, SKRect Box)> Links { get; } = [];

    public List<(Picture Picture, SKRect Box)> Sprites { get; } = [];

    /// <summary>Returns how far letters are raised above their line, depending on their place in the text's width, 0 to 1.</summary>
    public Func<float, float>? Bend { get; init; }

    public float Left { get; init; }

    public float Width { get; init; }

    public float Top { get; init; }

    /// <summary>The distance from one line to the next.</summary>
    public float LineDistance { get; init; }

    public SKRect Box { get; private set; }

    /// <summary>The area that the text covers.</summary>
    public SKRect DrawnArea { get; private set; }

    public void Add(SKColor? colour, SKTypeface face, float size, ushort[] glyphs, SKPoint[] places)
    {
        var builder = blobBuilders.Find(item => item.Colour == colour).Builder;
        if (builder == null) blobBuilders.Add((colour, builder = new()));
        using var font = new SKFont(face, size) { Subpixel = true, LinearMetrics = true, Hinting = SKFontHinting.None, Edging = SKFontEdging.Antialias };
        if (Bend == null) builder.AddPositionedRun(glyphs, font, places);
        else builder.AddRotationScaleRun(glyphs, font, RotateLetters(font.GetGlyphWidths(glyphs), places));
    }

    // Each letter turns around the middle of its foot.
    SKRotationScaleMatrix[] RotateLetters(float[] widths, SKPoint[] places)
    {
        var turned = new SKRotationScaleMatrix[places.Length];
        for (var i = 0; i < places.Length; i++)
        {
            var half = widths[i] / 2;
            var at = (places[i].X + half - Left) / Width;
            var next = at + 0.001f;
            var angle = -MathF.Atan2(Bend!(next) - Bend(at), 0.001f * Width);
            var (sin, cos) = MathF.SinCos(angle);
            turned[i] = new(cos, sin, places[i].X + half - half * cos, places[i].Y - Bend(at) - half * sin);
        }
        return turned;
    }

    public void Finish(SKRect box, float size)
    {
        Box = box;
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

    public void Draw(in Surface surface, SKColor tint, TextStyle style, float size)
    {
        var (canvas, renderer) = (surface.Canvas, surface.Renderer);
        if (style.Outline != null && GetTotalAlpha(surface, tint) is > 0 and < 1 and var fade)
        {
            // The text fades as a whole, or the outline would shine through the letters.
            canvas.SaveLayer(DrawnArea, renderer.GetShapeBrush(SKColors.White, fade));
            Draw(surface with { Alpha = 1 }, tint.WithAlpha(255), style, size);
            canvas.Restore();
            return;
        }
        if (style.Shadow is { } shadow)
        {
            // Where letters touch, their shadows overlap. In large text that is visible, so all shadows are drawn as one.
            var isOne = shadow.Alpha < 255 && size >= LargeTextSize;
            if (isOne) canvas.SaveLayer(DrawnArea, renderer.GetShapeBrush(SKColors.White, shadow.Alpha / 255f));
            if (isOne) shadow = shadow.WithAlpha(255);
            var pen = style.Outline == null
                ? renderer.GetShapeBrush(shadow, GetTotalAlpha(surface, tint))
                : renderer.GetPen(shadow, GetTotalAlpha(surface, tint), style.OutlineWidth * size);
            using var blur = style.ShadowBlur > 0 ? SKMaskFilter.CreateBlur(SKBlurStyle.Normal, style.ShadowBlur * size / 3) : null;
            pen.MaskFilter = blur;
            foreach (var (_, blob) in letterBlobs) canvas.DrawText(blob, style.ShadowOffsetX * size, style.ShadowOffsetY * size, pen);
            pen.MaskFilter = null;
            if (isOne) canvas.Restore();
        }
        if (style.Outline is { } outline)
        {
            var pen = renderer.GetPen(outline, GetTotalAlpha(surface, tint), style.OutlineWidth * size);
            foreach (var (_, blob) in letterBlobs) canvas.DrawText(blob, 0, 0, pen);
        }
        foreach (var (colour, blob) in letterBlobs)
        {
            var brush = colour is { } own ? renderer.GetShapeBrush(own, GetTotalAlpha(surface, tint)) : renderer.GetShapeBrush(tint, surface.Alpha);
            if (colour == null && Bend == null && style.BottomColour is { } foot) brush.Shader = GetGradient(tint, foot, size);
            canvas.DrawText(blob, 0, 0, brush);
            brush.Shader = null;
        }
        foreach (var line in Underlines) canvas.DrawRect(line, renderer.GetShapeBrush(tint, surface.Alpha));
        foreach (var (picture, box) in Sprites) surface.Draw(picture, box, SKColors.White.WithAlpha(tint.Alpha));
    }

    public void Dispose()
    {
        foreach (var (_, blob) in letterBlobs) blob.Dispose();
        gradient?.Dispose();
    }

    static float GetTotalAlpha(in Surface surface, SKColor tint) => surface.Alpha * tint.Alpha / 255;

    // Returns the gradient of the letters, which is the same for every line. It is opaque: the paint's alpha fades the text.
    SKShader GetGradient(SKColor top, SKColor foot, float size)
    {
        top = top.WithAlpha(255);
        if (gradient != null && gradientColours == (top, foot)) return gradient;
        gradient?.Dispose();
        gradientColours = (top, foot);
        var middle = LineDistance / 2;
        var halfCapital = TextLayout.HalfCapitalHeight * size;
        return gradient = SKShader.CreateLinearGradient(new(0, Top), new(0, Top + LineDistance), [top, top, foot, foot],
            [0, middle / LineDistance, Math.Min(1, (middle + halfCapital) / LineDistance), 1], SKShaderTileMode.Repeat);
    }

    static SKRect Join(SKRect a, SKRect b) => a.IsEmpty ? b : SKRect.Union(a, b);
}
