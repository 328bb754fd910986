/*
 * Draws the festive pictures for a won deal: the sea behind it, a star, a flag with its rod, and a
 * panel for a new record. Each method returns a painting of the wanted size, whose lambda draws
 * from back to front. Parts that reach beyond that size, such as the tip of the flag and the knobs
 * of the rod, need the outer margins, so change both together.
 */
using Coralby.Engine;
using Coralby.Game.Art.Sea;
using SkiaSharp;
using static Coralby.Game.Art.Palette;

namespace Coralby.Game.Art;

/// <summary>Pictures for the summary of a won deal.</summary>
public static class LevelSummaryArt
{
    static readonly Tank sea = new(21, "Feast")
    {
        WaterHexColours = "2F86E2 1B63C6 1D7FD4 4FBCE8", HazeHexColour = "3F9FE0", Light = "8FD8FF", SandHexColours = "FFF3CC F9E2A8 E9BE80",
            SunX = 375,
        LowPlantKindsAndColours = "branch:FF7A6A grass:5FCB5A brain:FFC04A tubes:C07FE8 rock:8F88C0 grass:4FC08A anemone:FF8FB8 fan:FF9A4A",
        FarItemTable = """
            hill 90 900 1.4 2472C4 .30 3
            hill 670 900 1.35 2472C4 .30 5
            """,
        MiddleDistanceItemTable = """
            rock 6 902 1.0 5F7FC8 .12 3
            rock 744 902 1.0 5F7FC8 .12 8
            branch 36 884 .95 FF6F61 .05 5
            tubes 716 890 .9 A77BE8 .05 7
            grass 100 908 .5 5FCB5A .03 3
            """,
        ForegroundItemTable = """
            anemone 40 1350 .8 FF7FC0 0 3
            star 150 1310 .46 FFB04A 0 2
            brain 640 1350 .5 FFC04A 0 5
            branch 716 1346 .8 FF8A5A 0 6
            shell 560 1306 .42 FFC0C8 0 1
            """,
    };

    /// <summary>The festive sea behind the summary, as large as the window.</summary>
    public static Painting Sea(float width = Tank.Width, float height = Tank.Height) => new(width, height, canvas =>
    {
        // The background is made 250 higher than the window from the same top edge, so its lowest
        // 250 lie below the picture.
        const float drop = 250;
        using (new SKAutoCanvasRestore(canvas)) sea.Background(width, height + drop).Paint(canvas);
        // Darkens the water above, so that the light behind the stars stands out.
        using (var deep = Ink.VerticalGradient(0, height * .78f, new(0xD0103A86), new(0xA01A55B0), new(0x001A55B0))) canvas.DrawPaint(deep);
        // The items keep their size and are centred, resting on the bottom edge. A window 200
        // wider than the tank moves them 100 to the right; a narrower one moves them left.
        canvas.Translate((width - Tank.Width) / 2, height - Tank.Height);
        Tank.PaintItems(canvas, sea.ForegroundItemTable, ColourExtensions.ParseHexColour(sea.HazeHexColour));
    });

    /// <summary>One of the three stars, larger and brighter than the star icon.</summary>
    public static Painting Star(float size) => new(size, size, c =>
    {
        // From here one unit is a hundredth of the size, so the numbers below, the shadow's too,
        // grow with the star.
        using var place = c.Transform(size / 2, size / 2, size / 100);
        using var shadow = Ink.BeginShadow(c, new(-70, -70, 70, 80), 5, 4, .4f);
        // A five-pointed star of radius 50 reaches 50 up but only about 40 down, so moving it down
        // by 3 brings it nearer to the middle.
        Ink.PaintShaded(c, Ink.Star(50, 5, .56f, 13).PlacedAt(0, 3), Gold, 2.4f, .95f);
        using (var fill = Ink.VerticalGradient(-34, 32, new(0xFFFFF3B0), Ink.Tone(Gold, .2f), new(0xFFFFB52E))) c.DrawPath(Ink.Star(36, 5, .56f,
            10).PlacedAt(0, 3.6f), fill);
        Ink.PaintGleam(c, -11, -17, 8, 4.4f, -50, .95f);
        Ink.FillShape(c, Ink.Oval(-19, -7, 2.2f), SKColors.White.A(.9f));
    })
    { OuterMargins = Ink.UniformMargins(size * .14f) };

    /// <summary>The flag below a new record, with room for a label.</summary>
    public static Painting Flag(float width, float height, SKColor colour) => new(width, height, c =>
    {
        // The tip hangs below the painting's own height: at a height of 60 the sides end at 56 and
        // the tip, before rounding, at 68.
        var cloth = Ink.ParsePath($"M0,0 H{width} V{height - 4} L{width / 2},{height + 8} L0,{height - 4}Z").Rounded(4);
        Ink.PaintShadow(c, cloth, 5, 4, .35f);
        Ink.PaintShaded(c, cloth, colour, 2.4f, 0);
        using var inside = c.ClipTo(cloth);
        using (var fold = Ink.VerticalGradient(0, 18, Ink.Tone(colour, -.5f).A(.7f), Ink.Tone(colour, -.5f).A(0))) c.DrawRect(0, 0, width, 18, fold);
        Ink.PaintLine(c, $"M7,0 V{height - 10} L{width / 2},{height + 1} L{width - 7},{height - 10} V0", Ink.Tone(colour, .55f).A(.75f), 2);
    })
    { OuterMargins = new(10, 4, 10, 22) };

    /// <summary>The rod from which the flag hangs.</summary>
    public static Painting FlagRod(float width) => new(width, 14, c =>
    {
        Ink.PaintShaded(c, Ink.Box(0, 1, width, 12, 6), Gold, 2, .9f);
        foreach (var x in new[] { 2f, width - 2 }) Ink.PaintShaded(c, Ink.Oval(x, 7, 9), Ink.Tone(Gold, .1f), 2, .9f);
    })
    { OuterMargins = Ink.UniformMargins(14) };

    /// <summary>
    /// The white copy, 2 lower, shows as a thin lip below, and the gold shape as a rim 4 wide
    /// around the pale filling. The inner radius is 26 - 4 = 22, which keeps the rim even in the
    /// corners.
    /// </summary>
    public static Painting NewRecordBackground(float width, float height) => new(width, height, c =>
    {
        var shape = Ink.Box(0, 0, width, height, 26);
        Ink.FillShape(c, shape.PlacedAt(0, 2), SKColors.White.A(.9f));
        Ink.FillShape(c, shape, Ink.Tone(Gold, -.1f));
        using var fill = Ink.VerticalGradient(0, height, new(0xFFFFF6C8), new(0xFFFFE28A));
        c.DrawPath(Ink.Box(4, 4, width - 8, height - 8, 22), fill);
    })
    { OuterMargins = new(0, 0, 0, 3), SliceMargins = Ink.UniformMargins(30) };
}
