using Coralby.Engine;
using SkiaSharp;
using static Coralby.Game.Art.Palette;

namespace Coralby.Game.Art;

public static partial class WidgetArt
{
    public const float HeaderHeight = 90;

    /// <summary>A light panel with a coloured rim.</summary>
    public static Painting Panel(float width, float height, SKColor? rim = null, float cornerRadius = 38, float rimWidth = 12,
        float elevation = 14) =>
        new(width, height, c =>
    {
        var colour = rim ?? Sky;
        var body = Ink.Box(0, 0, width, height, cornerRadius);
        Ink.PaintShadow(c, body, elevation, elevation + 2, .45f);
        Ink.PaintShaded(c, body, colour, 3, .55f);
        var inner = cornerRadius - rimWidth * .7f;
        var face = Ink.Box(rimWidth, rimWidth, width - 2 * rimWidth, height - 2 * rimWidth, inner);
        Ink.PaintLine(c, face, Ink.Tone(colour, -.36f), 5);
        using (var fill = Ink.VerticalGradient(0, height, SKColors.White, Foam, new(0xFFC4E9F6))) c.DrawPath(face, fill);
        Ink.PaintLine(c, Ink.Box(rimWidth + 2.5f, rimWidth + 2.5f, width - 2 * rimWidth - 5, height - 2 * rimWidth - 5, inner - 2), SKColors.White,
            4);
    })
    { OuterMargins = new(48, 36, 48, 62), SliceMargins = Ink.UniformMargins(cornerRadius + 6) };

    /// <summary>The background of a window. Its rim is as high as <see cref="HeaderHeight"/> at the top, for the title.</summary>
    public static Painting Window(float width, float height, SKColor? rim = null) => new(width, height, c =>
    {
        var colour = rim ?? Sky;
        var body = Ink.Box(0, 0, width, height, 40);
        Ink.PaintShadow(c, body, 16, 18, .45f);
        Ink.PaintShaded(c, body, colour, 3, .6f, 1.1f);
        using (var gloss = Ink.VerticalGradient(0, 50, SKColors.White.A(.4f), SKColors.White.A(.06f))) c.DrawPath(Ink.Box(14, 9, width - 28, 36, 24), gloss);
        var face = Ink.Box(13, HeaderHeight, width - 26, height - HeaderHeight - 13, 28);
        Ink.PaintLine(c, face, Ink.Tone(colour, -.38f).A(.8f), 5);
        using var fill = Ink.VerticalGradient(HeaderHeight, height, SKColors.White, Foam, new(0xFFCDEDF8));
        c.DrawPath(face, fill);
    })
    { OuterMargins = new(54, 40, 54, 70), SliceMargins = new(46, HeaderHeight + 34, 46, 46) };

    /// <summary>A sunken field in a panel, for rows, tabs and lists.</summary>
    public static Painting SunkenPanel(float width, float height, float cornerRadius = 24, SKColor? colour = null) => new(width, height, c =>
    {
        var shape = Ink.Box(0, 0, width, height, cornerRadius);
        var ground = colour ?? new SKColor(0xFFAFDCEE);
        Ink.FillShape(c, shape.PlacedAt(0, 2), SKColors.White.A(.9f));
        Ink.FillShape(c, shape, ground);
        using var inside = c.ClipTo(shape);
        Ink.PaintLine(c, shape.PlacedAt(0, -1), Ink.Tone(ground, -.4f).A(.55f), 5, 2);
    })
    { OuterMargins = new(0, 0, 0, 3), SliceMargins = Ink.UniformMargins(cornerRadius + 2) };

    /// <summary>A round window with a view of the water.</summary>
    public static Painting Porthole(float size, SKColor topColour, SKColor bottomColour) => new(size, size, c =>
    {
        using var place = c.Transform(size / 2, size / 2, size / 220);
        Ink.PaintShaded(c, Ink.Oval(0, 0, 106), Sky, 3, .7f);
        using (var water = Ink.VerticalGradient(-96, 96, topColour, bottomColour)) c.DrawPath(Ink.Oval(0, 0, 94), water);
        Ink.PaintLine(c, Ink.Oval(0, 0, 95), Ink.Tone(Sky, -.35f).A(.6f), 3);
    })
    { OuterMargins = Ink.UniformMargins(4) };

    /// <summary>A raised row on a panel, for rewards and list entries.</summary>
    public static Painting Row(float width, float height) => new(width, height, c =>
    {
        var ground = new SKColor(0xFFC2ECFA);
        var shape = Ink.Box(0, 0, width, height, 26);
        Ink.FillShape(c, shape.PlacedAt(0, 2), SKColors.White.A(.9f));
        Ink.FillShape(c, shape, Ink.Tone(ground, -.28f));
        using var fill = Ink.VerticalGradient(0, height, ground, Ink.Tone(ground, .45f));
        c.DrawPath(Ink.Box(3, 3, width - 6, height - 6, 23), fill);
    })
    { OuterMargins = new(0, 0, 0, 3), SliceMargins = Ink.UniformMargins(28) };

    /// <summary>Returns how far a ribbon and its text curve up in the middle.</summary>
    public static float GetRibbonCurveHeight(float height) => height * .12f;

    /// <summary>A curved ribbon for titles. The size is that of its band; the tails extend beyond both ends.</summary>
    public static Painting Ribbon(float width, float height, SKColor colour) => new(width, height, c =>
    {
        using var place = c.Transform(width / 2, height / 2);
        float half = width / 2, tail = height * .62f, sag = GetRibbonCurveHeight(height);
        var end = Ink.ParsePath($"M{half - 26},{-height * .2f} L{half + tail},{-height * .2f + 4} L{half + tail * .62f},{height * .32f} L{half + tail},{height * .8f} L{half - 26},{height * .74f}Z").Rounded(5);
        var fold = Ink.ParsePath($"M{half - 26},{height * .48f} L{half},{height * .46f} L{half - 26},{height * .74f}Z");
        foreach (var side in Ink.BothSides)
        {
            Ink.PaintShadow(c, end.PlacedAt(0, 0, side, 0, 1), 6, 6);
            Ink.PaintShaded(c, end.PlacedAt(0, 0, side, 0, 1), Ink.Tone(colour, -.14f), 3, .4f);
            Ink.FillShape(c, fold.PlacedAt(0, 0, side, 0, 1), Ink.Tone(colour, -.55f));
        }
        var band = Ink.ParsePath($"M{-half},{-height / 2 + sag} Q0,{-height / 2 - sag} {half},{-height / 2 + sag} L{half},{height / 2} Q0,{height / 2 - sag * 2} {-half},{height / 2}Z").Rounded(9);
        Ink.PaintShadow(c, band, 8, 7, .35f);
        Ink.PaintShaded(c, band, colour, 3, .7f);
        using var inside = c.ClipTo(band);
        Ink.PaintLine(c, $"M{-half},{-height / 2 + sag + 12} Q0,{-height / 2 - sag + 12} {half},{-height / 2 + sag + 12} M{-half},{height / 2 - 12} Q0,{height / 2 - sag * 2 - 12} {half},{height / 2 - 12}",
            Ink.Tone(colour, .55f).A(.8f), 2.6f);
    })
    { OuterMargins = new(height * .62f + 24, 20, height * .62f + 24, height * .3f + 30) };

    /// <summary>The bar at the foot of a screen: a wave that breaks on the sand above it.</summary>
    public static Painting Wave(float width, float height) => new(width, height, c =>
    {
        // The length of one wave: half the width for which the game was designed.
        const float Length = 375;
        var swells = string.Concat(Enumerable.Repeat("c60,-22 125,-22 187.5,-4 s127.5,26 187.5,4 ", (int)MathF.Ceiling(width / Length) + 2));
        // The bar begins and ends outside the picture, since its shadow is weaker at the ends.
        var bar = Ink.ParsePath($"M{-Length},12 {swells} V{height + 20} H{-Length}Z");
        Ink.PaintShadow(c, bar, -10, 9, .28f, new(0xFF7A5A2C));
        Ink.FillShape(c, bar.PlacedAt(0, -11), SKColors.White.A(.5f));
        Ink.FillShape(c, bar.PlacedAt(0, -6), SKColors.White);
        Ink.PaintShaded(c, bar, Palette.Sea, 0, .9f, 1.4f);
    })
    { OuterMargins = new(0, 48, 0, 0) };

    /// <summary>Darkens the screen behind a window.</summary>
    public static Painting DimmingOverlay(float width, float height) => new(width, height, c =>
    {
        using var fill = Ink.VerticalGradient(0, height, new SKColor(0xFF1267B0).A(.84f), new SKColor(0xFF083A74).A(.92f));
        c.DrawRect(0, 0, width, height, fill);
    })
    { ResolutionScale = .1f };
}
