using SkiaSharp;
using static Coralby.Game.Art.Ink;
using static Coralby.Game.Art.Sea.Shapes;

namespace Coralby.Game.Art.Sea;

/// <summary>Paints things in the sea. The further away they are, the more their colours fade into that of the water.</summary>
sealed class Brush(SKCanvas canvas, SKColor hazeColour = default)
{
    public SKCanvas Canvas => canvas;

    public SKColor HazeColour => hazeColour;

    /// <summary>Current haze: 0 = at the glass, 1 = lost in the water.</summary>
    public float HazeAmount { get; private set; }

    /// <summary>Strength of edges, gloss and shadows, which fade with the haze.</summary>
    public float ShadingStrength => 1 - HazeAmount * .8f;

    /// <summary>The current scale. Edge widths are divided by it, so that small and large corals have equal edges.</summary>
    public float Scale { get; private set; } = 1;

    public SKColor ThroughHaze(SKColor colour) => colour.SeenThrough(hazeColour, HazeAmount);

    /// <summary>Paints with the canvas translated, scaled and rotated. Nested calls have at least the haze of the outer one.</summary>
    public void PaintAt(float x, float y, float scale, Action paint, float rotation = 0, float hazeAmount = 0, bool isMirrored = false)
    {
        var (outerScale, outerHazeAmount) = (Scale, HazeAmount);
        (Scale, HazeAmount) = (Scale * scale, Math.Max(HazeAmount, hazeAmount));
        canvas.Save();
        canvas.Translate(x, y);
        canvas.Scale(isMirrored ? -scale : scale, scale);
        canvas.RotateDegrees(rotation);
        paint();
        canvas.Restore();
        (Scale, HazeAmount) = (outerScale, outerHazeAmount);
    }

    public void PaintInside(SKPath shape, Action paint)
    {
        canvas.Save();
        canvas.ClipPath(shape, SKClipOperation.Intersect, true);
        paint();
        canvas.Restore();
    }

    public void Fill(SKPath shape, SKColor colour) => FillShape(canvas, shape, colour);

    /// <summary>Fills a shape, and disposes the paint.</summary>
    public void Fill(SKPath shape, SKPaint paint)
    {
        using (paint) canvas.DrawPath(shape, paint);
    }

    /// <summary>Fills a rectangle, and disposes the paint.</summary>
    public void Fill(SKRect box, SKPaint paint)
    {
        using (paint) canvas.DrawRect(box, paint);
    }

    public void PaintDot(float x, float y, float radiusX, float radiusY, SKColor colour, float blur = 0)
    {
        using var paint = Ink.Fill(colour, blur);
        canvas.DrawOval(x, y, radiusX, radiusY, paint);
    }

    public void PaintDot(float x, float y, float radius, SKColor colour) => PaintDot(x, y, radius, radius, colour);

    public void PaintLine(SKPath path, SKColor colour, float width, float blur = 0) => Ink.PaintLine(canvas, path, colour, width, blur);

    /// <summary>Draws a line in the gradient of a paint. Disposes that paint.</summary>
    public void PaintLine(SKPath path, SKPaint gradientPaint, float width)
    {
        using var pen = Pen(SKColors.White, width);
        using (gradientPaint) pen.Shader = gradientPaint.Shader;
        canvas.DrawPath(path, pen);
    }

    public void PaintLine(float x0, float y0, float x1, float y1, SKColor colour, float width)
    {
        using var pen = Pen(colour, width);
        canvas.DrawLine(x0, y0, x1, y1, pen);
    }

    /// <summary>Adds a round light that brightens what is already painted.</summary>
    public void AddLight(float x, float y, float radius, SKColor colour, float opacity = .8f) =>
        Fill(Oval(x, y, radius), RadialGradient(x, y, radius, radius, [colour.A(opacity), colour.A(opacity * .35f), colour.A(0)],
            [0, .45f, 1]).WithAdditiveBlend());

    /// <summary>
    /// Paints a shape as a solid object, lit from above. It has a soft dark rim inside at the lower right, a light one at the upper left, and a thin
    /// edge of the same hue.
    /// </summary>
    public void PaintShaded(SKPath shape, SKColor colour, float softness = 15, float edgeWidth = 2.8f, float gloss = .55f)
    {
        var box = shape.TightBounds;
        colour = ThroughHaze(colour);
        Fill(shape, VerticalGradient(box.Top, box.Bottom, Mix(colour, colour.Lighten(.38f), ShadingStrength), colour,
            Mix(colour, colour.Darken(.30f), ShadingStrength)));
        PaintInside(shape, () =>
        {
            canvas.Translate(-softness * .35f, -softness * .55f);
            PaintLine(shape, colour.Darken(.55f).A(.62f * ShadingStrength), softness * 1.3f, softness * .42f);
            canvas.Translate(softness * .57f, softness * .91f);
            PaintLine(shape, SKColors.White.A(gloss * ShadingStrength), softness * .62f, softness * .20f);
        });
        if (edgeWidth > 0) PaintLine(shape, colour.Darken(.5f).A(.35f + .65f * ShadingStrength), edgeWidth / Scale);
    }

    /// <summary>Paints the shadow of a thing where it stands on the sand.</summary>
    public void PaintContactShadow(float width, float opacity = .35f)
    {
        if (HazeAmount <= .5f) PaintDot(0, 2, width, width * .13f, Mix(Palette.DeepBlue, hazeColour, .25f).A(opacity * (1 - HazeAmount * .7f)),
            width * .06f);
    }

    public void PaintBubble(float x, float y, float radius, float opacity = 1)
    {
        Fill(Oval(x, y, radius, radius),
            RadialGradient(x, y, radius, radius,
                [SKColors.White.A(.04f * opacity), SKColors.White.A(.10f * opacity), SKColors.White.A(.62f * opacity)], [0, .68f, 1]));
        PaintDot(x - radius * .34f, y - radius * .42f, radius * .26f, radius * .18f, SKColors.White.A(.95f * opacity));
        PaintDot(x + radius * .42f, y + radius * .42f, radius * .10f, SKColors.White.A(.7f * opacity));
    }
}
