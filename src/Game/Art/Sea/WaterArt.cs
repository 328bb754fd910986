using Coralby.Engine;
using SkiaSharp;
using static Coralby.Game.Art.Sea.ColourExtensions;

namespace Coralby.Game.Art.Sea;

/// <summary>
/// The colours of the water behind a window. Each palette has its own mood, so that players recognise at a glance where they are.
/// </summary>
/// <param name="Colours">From the surface to the ground.</param>
/// <param name="WindowHeaderColour">The colour of the band at the top.</param>
/// <param name="ReefColours">The colours of plants and corals.</param>
public sealed record WaterPalette(string Name, SKColor[] Colours, SKColor WindowHeaderColour, SKColor[] ReefColours, SKColor SandColour)
{
    /// <summary>Sunny and clear, for the fish shop.</summary>
    public static readonly WaterPalette Lagoon = new("lagoon", ParseHexColours("B9F6EC 62DCE4 27AEDA 1583C4"), ParseHexColour("1C8FD0"),
        ParseHexColours("FF7F8E F7A34B 9A6FE0"), ParseHexColour("FBE3A8"));

    /// <summary>Clear blue, for the tanks.</summary>
    public static readonly WaterPalette Glass = new("glass", ParseHexColours("BFE9FF 6FB8F6 3F7FE0 2B55B4"), ParseHexColour("3568D0"),
        ParseHexColours("7F9CFF 5FD0E0 C08BFF"), ParseHexColour("C9D4FF"));

    /// <summary>Bright at the surface and dark below, for the ocean tour and the pearl dive.</summary>
    public static readonly WaterPalette Deep = new("deep", ParseHexColours("A6F2E0 35C4C8 1189A8 0D5A86"), ParseHexColour("0F8C9C"),
        ParseHexColours("FF9A5C 35D0B0 FFD05A"), ParseHexColour("F8E7B0"));

    /// <summary>Sunset over the reef, for the daily and the weekly challenge.</summary>
    public static readonly WaterPalette Evening = new("evening", ParseHexColours("FFE9B0 FFB48C E57FA6 8A5CC4"), ParseHexColour("E0657F"),
        ParseHexColours("C04F9A 8A55D0 FF8A5C"), ParseHexColour("FFD3A6"));

    /// <summary>A starry night, for the star cup.</summary>
    public static readonly WaterPalette Night = new("night", ParseHexColours("8C7BF2 5A4BD0 3A2F9E 251E6E"), ParseHexColour("5B3FC0"),
        ParseHexColours("7F6FF0 B05FE0 4FA0F0"), ParseHexColour("A79BEA"));
}

/// <summary>Paints the water behind windows, and small views of it.</summary>
public static class WaterArt
{
    /// <summary>The water behind a whole window.</summary>
    public static Picture PageBackground(WaterPalette water) => PictureLibrary.GetOrAdd($"open water {water.Name}", Open(water, 1334));

    /// <summary>Open water with light from above.</summary>
    public static Painting Open(WaterPalette water, float height) => new(750, height, c =>
    {
        using (var fill = Shapes.VerticalGradient(0, height, water.Colours, [0, .24f, .62f, 1])) c.DrawRect(0, 0, 750, height, fill);
        Ink.PaintGlow(c, 375, -40, 620, SKColors.White.A(.55f));
        // Shafts of light that fan out from the sun.
        foreach (var (turn, width, strength) in new[] { (-34f, 70f, .16f), (-21, 120, .2f), (-7, 60, .14f), (5, 130, .22f), (19, 70, .15f), (33, 110, .18f) })
        {
            using var shaft = Shapes.Polygon(-width * .22f, -60, width * .22f, -60, width, height * .9f, -width, height * .9f);
            using var light = Shapes.VerticalGradient(0, height * .86f,
                [SKColors.White.A(strength), SKColors.White.A(strength * .5f), SKColors.White.A(0)], [0, .4f, 1]);
            light.MaskFilter = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, 12);
            using (c.Transform(375, -120, 1, -turn)) c.DrawPath(shaft, light);
        }
    })
    { ResolutionScale = .35f };

    /// <summary>The garden at the foot of a window. It is repeated to fill the width.</summary>
    public static Painting SeaFloorGarden(WaterPalette water, float width, float height) => new(width, height, c =>
    {
        const float Length = 750;
        var hazeColour = water.Colours[2];
        using var soft = SKImageFilter.CreateBlur(2.4f, 2.4f);
        using var far = new SKPaint { ImageFilter = soft, Color = SKColors.White.A(.8f) };
        var count = (int)MathF.Ceiling(width / Length);
        for (var i = 0; i < count; i++)
        {
            using var place = c.Transform((width - count * Length) / 2 + i * Length, 0);
            var brush = new Brush(c, hazeColour);
            var foot = height - 96;
            c.SaveLayer(far);
            Add("branch", 20, foot + 8, 1.35f, 0, .66f, 3);
            Add("tubes", 118, foot + 14, .9f, 1, .7f, 5);
            Add("fan", 742, foot + 12, 1.3f, 2, .64f, 4);
            Add("branch", 640, foot + 18, .95f, 0, .72f, 8);
            Add("grass", 232, foot + 22, .7f, 1, .72f, 2);
            Add("grass", 540, foot + 24, .66f, 1, .74f, 7);
            c.Restore();
            using (var sand = Ink.ParsePath($"M-2,{foot + 16} C120,{foot - 6} 240,{foot + 6} 375,{foot + 14} S640,{foot - 8} 752,{foot + 16} V{height + 4} H-2Z"))
            using (var fill = Ink.VerticalGradient(foot, height, Ink.Mix(water.SandColour, hazeColour, .16f), water.SandColour)) c.DrawPath(sand,
                fill);
            Add("anemone", 70, foot + 62, .52f, 2, .24f, 6);
            // This coral stands so low that a navigation bar hides it completely. If only its tip showed, it would look like dirt.
            Add("branch", 700, foot + 70, .44f, 0, .2f, 2);
            Add("star", 214, foot + 52, .34f, 2, .2f, 1);

            void Add(string kind, float x, float y, float size, int colourIndex, float hazeAmount, int seed) =>
                brush.PaintAt(x, y, size, () => Reef.PaintersByItemKind[kind](brush, water.ReefColours[colourIndex], seed), hazeAmount: hazeAmount);
        }
    })
    { ResolutionScale = .8f };

    /// <summary>A small view of the water, with its garden.</summary>
    public static Painting View(WaterPalette water, float width, float height) => new(width, height, c =>
    {
        using (c.Transform(width / 2, 0, .82f))
        {
            c.Translate(-375, 0);
            Open(water, height / .82f + 40).Paint(c);
        }
        var garden = SeaFloorGarden(water, 750, 470);
        using (c.Transform(width / 2, height + 14, .82f))
        {
            c.Translate(-375, -470);
            garden.Paint(c);
        }
    });

    /// <summary>The water's surface, seen from below, as the header of a window.</summary>
    public static Painting Surface(float width, float height, SKColor colour) => new(width, height, c =>
    {
        const float Length = 375;
        var swells = string.Concat(Enumerable.Repeat("c-60,15 -125,15 -187.5,3 s-127.5,-18 -187.5,-3 ", (int)MathF.Ceiling(width / Length)));
        using var band = Ink.ParsePath($"M0,-60 H{width} V{height - 8} {swells} V-60Z");
        Ink.PaintShadow(c, band, 12, 9, .3f, Ink.Tone(colour, -.4f));
        Ink.FillShape(c, band.PlacedAt(0, 11), SKColors.White.A(.45f));
        Ink.FillShape(c, band.PlacedAt(0, 5), SKColors.White);
        using (var fill = Ink.VerticalGradient(-10, height, Ink.Tone(colour, -.16f), colour, Ink.Tone(colour, .24f))) c.DrawPath(band, fill);
        using var inside = c.ClipTo(band);
        Ink.PaintLine(c, band.PlacedAt(0, -10), SKColors.White.A(.2f), 4);
    })
    { OuterMargins = new(0, 60, 0, 44) };

    /// <summary>Water that grows dark towards an edge of the window.</summary>
    public static Painting Shadow(WaterPalette water, bool isAtTop) => new(750, 210, c =>
    {
        var dark = water.Colours[isAtTop ? 1 : 3];
        // At the top, the shadow begins below the window's header, so it fades out at that end, too.
        using var fill = isAtTop ? Shapes.VerticalGradient(0, 210, [dark.A(0), dark, dark.A(.9f), dark.A(0)], [0, .13f, .45f, 1])
            : Ink.VerticalGradient(0, 210, dark.A(0), dark.A(.9f), dark);
        c.DrawRect(0, 0, 750, 210, fill);
    })
    { ResolutionScale = .3f };
}
