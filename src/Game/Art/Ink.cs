using SkiaSharp;

namespace Coralby.Game.Art;

/// <summary>
/// Colours, paints and light for all pictures of the game. Shapes are in Ink.Shapes.cs, letters in Ink.Letters.cs.
/// </summary>
public static partial class Ink
{
    /// <summary>
    /// Returns a lighter (above 0) or darker (below 0) colour. The hue shifts a little, so that shadows don't look dirty: yellow turns to orange,
    /// green to teal, blue to indigo. Reds and near-whites are also less saturated when darkened; otherwise their edges would be too strong.
    /// </summary>
    public static SKColor Tone(SKColor colour, float brightnessChange)
    {
        colour.ToHsl(out var hue, out var strength, out var light);
        var amount = MathF.Abs(brightnessChange);
        var turn = hue is > 25 and < 70 ? -22 : hue is >= 70 and < 170 ? 24 : hue is >= 170 and < 260 ? 14 : -10;
        if (brightnessChange < 0)
        {
            if (light > 88) strength *= .6f;
            hue += turn * amount;
            light *= 1 - amount;
            strength = Math.Min(100, strength * (hue is < 22 or > 335 ? 1 - .42f * amount : 1 + .1f * amount));
        }
        else
        {
            hue -= turn * .35f * amount;
            light += (100 - light) * amount;
        }
        return SKColor.FromHsl((hue + 360) % 360, strength, light, colour.Alpha);
    }

    /// <summary>The colour of the thin edge around a shaded shape. For gold it is lighter, since a darker one would look brown.</summary>
    public static SKColor GetEdgeColour(SKColor colour)
    {
        colour.ToHsl(out var hue, out _, out _);
        return Tone(colour, hue is > 33 and < 60 ? -.36f : -.45f);
    }

    /// <summary>The same colour with an opacity of 0 to 1.</summary>
    public static SKColor A(this SKColor colour, float opacity) => colour.WithAlpha((byte)(opacity * 255));

    public static SKColor Mix(SKColor a, SKColor b, float shareOfB)
    {
        return new(MixChannel(a.Red, b.Red), MixChannel(a.Green, b.Green), MixChannel(a.Blue, b.Blue), MixChannel(a.Alpha, b.Alpha));

        byte MixChannel(byte from, byte to) => (byte)(from + (to - from) * shareOfB);
    }

    /// <summary>Moves, scales and turns everything that is drawn until the returned value is disposed.</summary>
    public static SKAutoCanvasRestore Transform(this SKCanvas c, float x, float y, float scale = 1, float rotation = 0)
    {
        var before = new SKAutoCanvasRestore(c);
        c.Translate(x, y);
        c.Scale(scale);
        c.RotateDegrees(rotation);
        return before;
    }

    public static SKRect UniformMargins(float margin) => new(margin, margin, margin, margin);

    /// <summary>Clips everything that is drawn to a shape until the returned value is disposed.</summary>
    public static SKAutoCanvasRestore ClipTo(this SKCanvas c, SKPath shape)
    {
        var before = new SKAutoCanvasRestore(c);
        c.ClipPath(shape, SKClipOperation.Intersect, true);
        return before;
    }

    /// <summary>
    /// Paints at a fraction of the size and enlarges the result. Suitable for blurred things: it takes a tenth of the time,
    /// and nobody sees a difference.
    /// </summary>
    public static void PaintCoarsely(SKCanvas c, SKRect area, float resolutionScale, Action<SKCanvas> paint)
    {
        var scale = resolutionScale * MathF.Abs(c.TotalMatrix.ScaleX);
        var (width, height) = (Math.Max(1, (int)(area.Width * scale)), Math.Max(1, (int)(area.Height * scale)));
        // With only 8 bits per colour, enlarged skies and seas would show bands.
        using var small = SKSurface.Create(new SKImageInfo(width, height, SKColorType.RgbaF16));
        small.Canvas.Scale(width / area.Width, height / area.Height);
        small.Canvas.Translate(-area.Left, -area.Top);
        paint(small.Canvas);
        using var image = small.Snapshot();
        using var fine = new SKPaint { IsDither = true };
        c.DrawImage(image, area, new SKSamplingOptions(SKFilterMode.Linear), fine);
    }

    // These methods create paints, which the caller must dispose.

    public static SKPaint Fill(SKColor colour, float blur = 0) => new()
    {
        Color = colour,
        IsAntialias = true,
        MaskFilter = blur > 0 ? SKMaskFilter.CreateBlur(SKBlurStyle.Normal, blur) : null,
    };

    public static SKPaint Pen(SKColor colour, float width, float blur = 0)
    {
        var pen = Fill(colour, blur);
        pen.Style = SKPaintStyle.Stroke;
        pen.StrokeWidth = width;
        pen.StrokeCap = SKStrokeCap.Round;
        pen.StrokeJoin = SKStrokeJoin.Round;
        return pen;
    }

    public static SKPaint VerticalGradient(float top, float bottom, params SKColor[] colours) => new()
    {
        IsAntialias = true,
        IsDither = true,
        Shader = SKShader.CreateLinearGradient(new(0, top), new(0, bottom), colours, null, SKShaderTileMode.Clamp),
    };

    public static SKPaint RadialGradient(float x, float y, float radius, params SKColor[] colours) => new()
    {
        IsAntialias = true,
        Shader = SKShader.CreateRadialGradient(new(x, y), radius, colours, null, SKShaderTileMode.Clamp),
    };

    // Shading: all things are lit in the same way.

    /// <summary>
    /// Paints a shape as a solid object: a darker edge of the same hue, a fill from light to dark, a shaded lower rim and a crisp lit upper
    /// rim. The width of the rims depends on that of the edge.
    /// </summary>
    /// <param name="edgeWidth">The width of the edge. 0 = no edge.</param>
    /// <param name="highlightOpacity">The opacity of the lit rim, 0 to 1.</param>
    /// <param name="shadingStrength">How strong the shading is. 0 = one flat colour, 1 = as usual.</param>
    public static void PaintShaded(SKCanvas c, SKPath shape, SKColor colour, float edgeWidth = 2.4f, float highlightOpacity = .6f,
        float shadingStrength = 1, SKColor? edgeColour = null)
    {
        var bounds = shape.Bounds;
        if (edgeWidth > 0) PaintLine(c, shape, edgeColour ?? GetEdgeColour(colour), edgeWidth * 2);
        using (var fill = VerticalGradient(bounds.Top, bounds.Bottom, Tone(colour, .3f * shadingStrength), colour,
            Tone(colour, -.14f * shadingStrength))) c.DrawPath(shape, fill);
        var rim = Math.Max(edgeWidth, 1.2f);
        using var around = Box(bounds.Left - 40, bounds.Top - 40, bounds.Width + 80, bounds.Height + 80);
        using var inside = c.ClipTo(shape);
        FillShape(c, around.Cut(shape.PlacedAt(-rim * .5f, -rim * 1.9f)), Tone(colour, -.34f).A(.55f * shadingStrength), rim * .7f);
        if (highlightOpacity > 0) FillShape(c, around.Cut(shape.PlacedAt(rim * .35f, rim * 1.05f)), SKColors.White.A(highlightOpacity), rim * .18f);
    }

    public static void PaintShadow(SKCanvas c, SKPath shape, float offsetY, float blur, float opacity = .3f, SKColor? colour = null) =>
        FillShape(c, shape.PlacedAt(0, offsetY), (colour ?? Palette.DeepBlue).A(opacity), blur);

    /// <summary>
    /// Puts one soft shadow under everything that is drawn until the returned value is disposed. The drawing must lie within the area.
    /// </summary>
    public static SKAutoCanvasRestore BeginShadow(SKCanvas c, SKRect area, float offsetY, float blur, float opacity)
    {
        var before = new SKAutoCanvasRestore(c, false);
        using var filter = SKImageFilter.CreateDropShadow(0, offsetY, blur, blur, Palette.DeepBlue.A(opacity));
        using var paint = new SKPaint { ImageFilter = filter };
        c.SaveLayer(area, paint);
        return before;
    }

    public static void FillShape(SKCanvas c, SKPath shape, SKColor colour, float blur = 0)
    {
        using var fill = Fill(colour, blur);
        c.DrawPath(shape, fill);
    }

    public static void PaintLine(SKCanvas c, SKPath shape, SKColor colour, float width, float blur = 0)
    {
        using var pen = Pen(colour, width, blur);
        c.DrawPath(shape, pen);
    }

    public static void PaintLine(SKCanvas c, string pathData, SKColor colour, float width, float blur = 0) =>
        PaintLine(c, ParsePath(pathData), colour, width, blur);

    /// <summary>Paints a soft round light that fades from the given colour to nothing.</summary>
    public static void PaintGlow(SKCanvas c, float x, float y, float radius, SKColor colour)
    {
        using var glow = RadialGradient(x, y, radius, colour, colour.A(0));
        c.DrawCircle(x, y, radius, glow);
    }

    /// <summary>Paints an oval reflection of light, for large round things.</summary>
    public static void PaintGleam(SKCanvas c, float x, float y, float radiusX, float radiusY, float rotation = -28, float opacity = .85f) =>
        FillShape(c, Oval(0, 0, radiusX, radiusY).PlacedAt(x, y, 1, rotation), SKColors.White.A(opacity));

    public static void PaintSparkle(SKCanvas c, float x, float y, float radius, SKColor? colour = null) =>
        FillShape(c, sparkle.PlacedAt(x, y, radius), colour ?? SKColors.White);

    static readonly SKPath sparkle = ParsePath("M0,-1 C.12,-.2 .2,-.12 1,0 C.2,.12 .12,.2 0,1 C-.12,.2 -.2,.12 -1,0 C-.2,-.12 -.12,-.2 0,-1Z");
}
