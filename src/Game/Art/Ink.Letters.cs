using Coralby.Engine;
using SkiaSharp;

namespace Coralby.Game.Art;

public static partial class Ink
{
    public static SKFont Font(float size, FontWeight weight) =>
        new(Fonts.GetTypeface(weight), size) { Subpixel = true, Edging = SKFontEdging.Antialias };

    public static float MeasureTextWidth(string text, float size)
    {
        using var font = Font(size, FontWeight.Black);
        return font.MeasureText(text);
    }

    /// <summary>
    /// Paints letters into a picture, with their capitals centred on y. Letters with an outline also get a drop shadow, as in titles.
    /// <paramref name="letterBottomColour"/> is the colour at the foot of the letters, if it differs.
    /// </summary>
    public static void PaintText(SKCanvas c, string text, float x, float y, float size, SKColor colour,
        SKColor? outline = null, float outlineWidth = 0, FontWeight weight = FontWeight.Black, SKColor? letterBottomColour = null)
    {
        using var font = Font(size, weight);
        y += size * .355f;
        if (outline is { } line)
        {
            if (outlineWidth == 0) outlineWidth = size * .17f;
            using var drop = Pen(line.A(.45f), outlineWidth, size * .03f);
            c.DrawText(text, x, y + size * .085f, SKTextAlign.Center, font, drop);
            using var pen = Pen(line, outlineWidth);
            c.DrawText(text, x, y, SKTextAlign.Center, font, pen);
        }
        using var face = letterBottomColour is { } foot ? VerticalGradient(y - size * .72f, y, colour, colour, foot) : Fill(colour);
        c.DrawText(text, x, y, SKTextAlign.Center, font, face);
    }
}
