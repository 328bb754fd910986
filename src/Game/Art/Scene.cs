using Coralby.Engine;
using SkiaSharp;
using static Coralby.Game.Art.Palette;

namespace Coralby.Game.Art;

/// <summary>The look of a card table's background: its colours, the landmark on the far ridges, and its garden.</summary>
/// <param name="WaterColours">The colours from the surface to the horizon, where the water is light again.</param>
/// <param name="SandColours">The colours of the far sand, the near sand and the shade at the foot, then that of the ripples.</param>
/// <param name="PaintGarden">Paints the garden, whose foot is then covered by a swell of sand.</param>
/// <param name="PaintForeground">Paints the things that lie on that swell.</param>
/// <param name="PaintSideGardens">Paints what a wider window shows at both sides of the garden.</param>
sealed record SeaSceneStyle(SKColor[] WaterColours, SKColor FarReef, SKColor NearReef, SKColor Mist, SKColor Light, SKColor[] SandColours,
    SKPath FarLandmark,
    Action<SKCanvas, SeaSceneStyle> PaintGarden, Action<SKCanvas, SeaSceneStyle> PaintForeground, Action<SKCanvas, SeaSceneStyle> PaintSideGardens);

/// <summary>
/// The sea behind the card table: light from above, pale reefs far away, a sand floor with a garden. All strong colour stays low
/// and at the sides; the middle is calm, because cards lie there.
/// </summary>
public static class Scene
{
    public const float Width = 750, Height = 1334;

    static readonly SeaSceneStyle[] seaStyles =
    [
        // a bright morning, and a chest that somebody left open
        new([new(0xFF7FE3EC), new(0xFF3CB8D8), new(0xFF2298C8), new(0xFF38B4D2), new(0xFF62CFDD)], new(0xFF2EA6CC), new(0xFF2191BB), new(0xFF5CCBDB),
            new(0xFFD8FBFF),
            [new(0xFFFBEBC0), new(0xFFEFD08D), new(0xFFB99F7C), new(0xFFC99E5C)], SeaGardenArt.FarCoral, PaintReef, PaintTreasure, PaintSideReefs),
        // an evening over a town that sank long ago
        new([new(0xFFFFD3A6), new(0xFFF4978F), new(0xFF9A6BC4), new(0xFF7E78D6), new(0xFFB79BE6)], new(0xFF8268C4), new(0xFF6B57B4), new(0xFFA48CE0),
            new(0xFFFFE9C4),
            [new(0xFFFBDDD6), new(0xFFE3B3C6), new(0xFF9C7FA8), new(0xFFB9809F)], SeaGardenArt.FarTemple,
            (c, _) => Sea.Tank.PaintItems(c, """
                column 44 66 .62 F6D9C8 0 1 -4
                column 706 62 .58 F6D9C8 0 2 5
                fan 112 52 .60 FF7FA6 0 7
                grass 20 66 .62 47B8B0 0 4
                tubes 172 50 .36 47C7D4 0 4
                fan 640 54 .56 FFA45E 0 3
                grass 736 66 .60 47B8B0 0 6
                anemone 586 56 .42 E87FD0 0 3
                """),
            (c, _) => Sea.Tank.PaintItems(c, """
                amphora 392 76 .58 FFFFFF 0 0 7
                star 262 72 .62 FFB04A 0 2
                shell 508 72 .50 FFF0D8 0 1
                """),
            (c, _) => Sea.Tank.PaintItems(c, """
                grass -92 60 .46 47B8B0 0 5
                anemone -150 58 .40 E87FD0 0 4
                arch -420 66 .50 F6D9C8 0 3
                fan -560 56 .62 FFA45E 0 5
                tubes -310 58 .34 47C7D4 0 6
                grass -515 62 .50 47B8B0 0 2
                column -905 66 .56 F6D9C8 0 5 3
                anemone -980 60 .46 FF7FA6 0 2
                fan -1190 58 .54 FF7FA6 0 8
                grass -850 62 .44 47B8B0 0 8
                tubes 838 54 .40 47C7D4 0 7
                fan 905 54 .44 FF7FA6 0 9
                column 1160 64 .66 F6D9C8 0 7 -3
                column 1245 66 .44 F6D9C8 0 4 6
                grass 1205 62 .54 47B8B0 0 3
                anemone 1085 58 .38 FFA45E 0 6
                fan 1520 56 .66 E87FD0 0 4
                tubes 1600 58 .42 FFA45E 0 2
                grass 1450 62 .46 47B8B0 0 7
                column 1870 66 .58 F6D9C8 0 9 -5
                """)),
    ];

    /// <summary>A background of any size. The floor stays at the same distance from the lower edge, and continues to both sides.</summary>
    public static Painting Background(int number, float height = Height, float width = Width) =>
        new(width, height, c => Paint(c, seaStyles[number - 1], height, (width - Width) / 2));

    /// <summary>
    /// Returns the height at which a sea is painted for a window of this height. It grows in steps, and the surplus lies outside the
    /// window. So a window that is being resized doesn't need a new picture in each frame.
    /// </summary>
    public static float GetPaintedHeight(float window)
    {
        const float step = 60;
        return Height + MathF.Ceiling(Math.Max(0, window - Height) / step) * step;
    }

    /// <summary>The background as a picture, painted once for each size.</summary>
    public static Picture GetPicture(int number, float height, float width = Width)
    {
        var name = $"ui_background_0{number}";
        return (width, height) == (Width, Height) ? PictureLibrary.Get(name)
            : PictureLibrary.GetOrAdd($"{name} {width} {height}", Background(number, height, width));
    }

    /// <param name="extraSideWidth">How far the background extends beyond the middle on both sides.</param>
    static void Paint(SKCanvas c, SeaSceneStyle style, float height, float extraSideWidth)
    {
        var floorY = height - 254;
        c.Translate(extraSideWidth, 0);
        Ink.PaintCoarsely(c, new(-extraSideWidth, 0, Width + extraSideWidth, height), .25f, coarseCanvas =>
            PaintWater(coarseCanvas, style, height, extraSideWidth));
        Ink.PaintCoarsely(c, new(-extraSideWidth, floorY - 480, Width + extraSideWidth, height), .5f, coarseCanvas =>
            PaintReefs(coarseCanvas, style, height, floorY, extraSideWidth));
        PaintSand(c, style, height, floorY, extraSideWidth);
        c.Translate(0, floorY);
        if (extraSideWidth > 0) style.PaintSideGardens(c, style);
        style.PaintGarden(c, style);
        PaintSwell(c, style, extraSideWidth);
        style.PaintForeground(c, style);
        foreach (var (x, y, radius) in new[] { (120f, -190f, 9f), (138, -226, 6), (112, -262, 4.5f), (642, -160, 8), (660, -200, 5.5f), (650, -236, 4) })
            SeaGardenArt.PaintBubble(c, x, y, radius);
    }

    /// <summary>
    /// Returns path data that continues a line beyond the middle part of the background: from its right edge for side 1, or up to its left edge for
    /// side -1. The line runs in waves of uneven width and height, and its outer end lies outside the window.
    /// </summary>
    /// <param name="y">The y of the line at that edge.</param>
    /// <param name="troughY">The y of the deepest troughs, with y running down.</param>
    /// <param name="crestY">The y of the highest crests.</param>
    static string CreateWavePathData(int sideSign, float y, float troughY, float crestY, float extraSideWidth, int seed)
    {
        var random = new Random(seed);
        var edge = sideSign > 0 ? Width : 0;
        var knots = new List<SKPoint> { new(edge, y) };
        for (var i = 0; knots[^1].X * sideSign < edge + extraSideWidth + 40; i++)
        {
            var x = knots[^1].X + sideSign * (170 + 190 * random.NextSingle());
            var isTrough = i % 2 == 0;
            knots.Add(new(x, isTrough ? troughY - 24 * random.NextSingle() : crestY + (troughY - crestY) * .5f * random.NextSingle()));
        }
        if (sideSign < 0) knots.Reverse();
        var line = $"L{knots[0].X},{knots[0].Y}";
        for (var i = 1; i < knots.Count; i++)
        {
            var middle = (knots[i - 1].X + knots[i].X) / 2;
            line += $" C{middle},{knots[i - 1].Y} {middle},{knots[i].Y} {knots[i].X},{knots[i].Y}";
        }
        return line;
    }

    static void PaintWater(SKCanvas c, SeaSceneStyle style, float height, float extraSideWidth)
    {
        using (var water = SKShader.CreateLinearGradient(new(0, 0), new(0, height), style.WaterColours, [0, .2f, .5f, .74f, .82f],
            SKShaderTileMode.Clamp))
        using (var fill = new SKPaint { Shader = water }) c.DrawPaint(fill);
        using (var glow = Ink.RadialGradient(Width * .42f, -60, 620, SKColors.White.A(.75f), style.Light.A(.25f), SKColors.White.A(0)))
            c.DrawRect(-extraSideWidth, 0, Width + 2 * extraSideWidth, 640, glow);
        foreach (var (turn, wide, strength) in new[] { (55f, 8f, .12f), (43, 6, .16f), (30, 5, .2f), (17, 9, .26f), (3, 4, .16f), (-8, 8, .24f), (-22, 5, .2f),
            (-33, 7, .16f), (-45, 8, .14f), (-56, 6, .12f) })
        {
            using var shaft = Ink.VerticalGradient(-20, height * .7f, SKColors.White.A(strength), SKColors.White.A(strength * .45f), SKColors.White.A(0));
            using var soft = shaft.MaskFilter = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, 14);
            c.DrawPath(Ink.ParsePath($"M0,0 L{-wide * 29},2400 L{wide * 29},2400Z").PlacedAt(Width * .42f, -420, 1, turn), shaft);
        }
    }

    /// <summary>Paints two reefs that are only a little darker than the water and fade out towards the bottom.</summary>
    static void PaintReefs(SKCanvas c, SeaSceneStyle style, float height, float floorY, float extraSideWidth)
    {
        PaintRidge(c, style, style.FarReef, 0, 5, floorY, height, extraSideWidth,
            [(70, 1.3f), (660, 1.5f), (-390, 1.1f), (-1010, 1.4f), (1170, 1.3f), (1640, 1)], [20, 730, -440, 1120]);
        PaintRidge(c, style, style.NearReef, 1, 2.5f, floorY, height, extraSideWidth,
            [(150, 1.1f), (590, 1.2f), (-250, .8f), (-760, 1.2f), (1010, .9f), (1480, 1.2f)], [40, 700, -800, 1520]);
        foreach (var (x, y, scale) in new[] { (250f, floorY - 210, .34f), (292, floorY - 232, .26f), (280, floorY - 190, .22f),
            (480, floorY - 150, .3f) })
            Ink.FillShape(c, farFish.PlacedAt(x, y, scale), Ink.Tone(style.NearReef, -.08f).A(.6f), 1);
    }

    static void PaintRidge(SKCanvas c, SeaSceneStyle style, SKColor colour, int row, float blur, float floorY, float height, float extraSideWidth,
        (float X, float Scale)[] landmarks, float[] kelpPositions)
    {
        var y = floorY - 90 + row * 52;
        var (troughY, crestY, top) = (y + 130, y + 80, y - 90 + row * 25);
        var ridge = $"M{-extraSideWidth - 600},{height} {CreateWavePathData(-1, y - 20, troughY, crestY, extraSideWidth, 11 + row)} C60,{y - 170 + row * 60} 120,{y - 130} 210,{y - 10} C270,{y + 60} 310,{y + 120} 390,{y + 130} C470,{y + 120} 520,{y - 20} 590,{y - 110 + row * 40} C680,{y - 190 + row * 50} 720,{y - 130} 750,{y - 90} {CreateWavePathData(1, y - 90, troughY, crestY, extraSideWidth, 21 + row)} L{Width + extraSideWidth + 600},{height}Z";
        // Each landmark outside the middle part gets a hill to stand on.
        if (extraSideWidth > 0)
            foreach (var (x, scale) in landmarks.Where(static landmark => landmark.X is < 0 or > Width))
                ridge += $" M{x - 330 * scale},{height} V{troughY} C{x - 150 * scale},{troughY} {x - 130 * scale},{top} {x},{top} S{x + 170 * scale},{troughY} {x + 330 * scale},{troughY} V{height}Z";
        using (var fill = Ink.VerticalGradient(floorY - 230 + row * 60, floorY + 10 + row * 30, colour, colour, style.Mist))
        using (fill.MaskFilter = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, blur)) c.DrawPath(Ink.ParsePath(ridge), fill);
        foreach (var (x, scale) in landmarks) Ink.FillShape(c, style.FarLandmark.PlacedAt(x, y - 60 + row * 20, scale), colour, blur);
        foreach (var x in kelpPositions) SeaGardenArt.PaintKelp(c, x, y, 260 - row * 60, colour, 1, blur);
    }

    static readonly SKPath farFish = Ink.Join(Ink.ParsePath("M-40,0 C-30,-24 16,-24 32,0 C16,24 -30,24 -40,0Z"),
        Ink.ParsePath("M24,0 L50,-18 L46,0 L50,18Z").Rounded(5));

    static void PaintSand(SKCanvas c, SeaSceneStyle style, float height, float floorY, float extraSideWidth)
    {
        var sand = Ink.ParsePath($"M{-extraSideWidth - 600},{height} {CreateWavePathData(-1, floorY + 8, floorY + 14, floorY - 14, extraSideWidth, 31)} C120,{floorY - 34} 240,{floorY + 20} 380,{floorY + 4} C520,{floorY - 14} 640,{floorY - 26} 750,{floorY + 6} {CreateWavePathData(1, floorY + 6, floorY + 14, floorY - 14, extraSideWidth, 41)} L{Width + extraSideWidth + 600},{height}Z");
        using (var fill = Ink.VerticalGradient(floorY - 20, floorY + 170, style.SandColours[..3])) c.DrawPath(sand, fill);
        Ink.PaintLine(c, sand, SKColors.White.A(.6f), 4);
        foreach (var (x, y, length) in new[] { (230f, 34f, 90f), (420, 26, 120), (330, 58, 110), (540, 48, 70), (-190, 38, 110), (-700, 30, 90), (-760, 52, 120),
            (960, 34, 120), (1340, 40, 100), (1700, 30, 90) })
            Ink.PaintLine(c, $"M{x},{floorY + y} q{length / 4},-7 {length / 2},0 t{length / 2},0", style.SandColours[3].A(.45f), 3.4f);
    }

    // Paints a swell of sand that covers the feet of the garden and everything below them.
    static void PaintSwell(SKCanvas c, SeaSceneStyle style, float extraSideWidth)
    {
        using var swell = Ink.VerticalGradient(40, 250, Ink.Mix(style.SandColours[0], style.SandColours[1], .4f),
            Ink.Tone(style.SandColours[1], -.05f), style.SandColours[2]);
        c.DrawPath(Ink.ParsePath($"M{-extraSideWidth - 600},300 {CreateWavePathData(-1, 58, 84, 50, extraSideWidth, 51)} C30,42 70,54 110,50 C170,44 230,100 375,100 S590,44 650,50 C690,56 720,44 750,54 {CreateWavePathData(1, 54, 84, 50, extraSideWidth, 61)} L{Width + extraSideWidth + 600},300Z"), swell);
    }

    static void PaintReef(SKCanvas c, SeaSceneStyle style)
    {
        SKColor kelp = new(0xFF2FAE7C), grass = new(0xFF63C46A), rock = new(0xFF8DB7C9);
        SeaGardenArt.PaintKelp(c, 26, 40, 220, kelp);
        SeaGardenArt.PaintKelp(c, 74, 30, 140, grass, -1);
        SeaGardenArt.PaintKelp(c, 728, 40, 250, kelp);
        SeaGardenArt.PaintKelp(c, 690, 30, 130, grass, -1);
        PaintContactShadows(c, style, (128, 36, 44), (190, 46, 34), (590, 46, 34), (648, 40, 54));
        SeaGardenArt.PaintBranchCoral(c, 122, 34, 1.05f, Coral);
        SeaGardenArt.PaintTubeCoral(c, 644, 36, 1.05f, new(0xFFA77BE8));
        SeaGardenArt.PaintRock(c, 40, 62, 130, 66, rock);
        SeaGardenArt.PaintRock(c, 716, 62, 120, 74, rock);
        SeaGardenArt.PaintBranchCoral(c, 586, 44, .6f, new(0xFFFF9FBE));
        SeaGardenArt.PaintTubeCoral(c, 186, 44, .56f, Gold);
    }

    static void PaintSideReefs(SKCanvas c, SeaSceneStyle style)
    {
        SKColor kelp = new(0xFF2FAE7C), grass = new(0xFF63C46A), rock = new(0xFF8DB7C9), lilac = new(0xFFA77BE8), rose = new(0xFFFF9FBE);
        SeaGardenArt.PaintKelp(c, -520, 44, 190, kelp, -1);
        SeaGardenArt.PaintKelp(c, -476, 40, 120, grass);
        SeaGardenArt.PaintKelp(c, 1196, 44, 230, kelp);
        SeaGardenArt.PaintKelp(c, 1620, 44, 150, grass, -1);
        PaintContactShadows(c, style, (-140, 50, 34), (-580, 50, 50), (-930, 50, 44), (860, 48, 30), (1130, 50, 50), (1560, 50, 44));
        SeaGardenArt.PaintTubeCoral(c, -140, 50, .62f, rose);
        SeaGardenArt.PaintRock(c, -500, 66, 150, 62, rock);
        SeaGardenArt.PaintBranchCoral(c, -590, 52, .95f, lilac);
        SeaGardenArt.PaintBranchCoral(c, -930, 52, .8f, Gold);
        SeaGardenArt.PaintTubeCoral(c, -1000, 52, .9f, Coral);
        SeaGardenArt.PaintBranchCoral(c, 862, 48, .55f, Gold);
        SeaGardenArt.PaintTubeCoral(c, 1128, 50, .9f, Coral);
        SeaGardenArt.PaintRock(c, 1206, 64, 120, 56, rock);
        SeaGardenArt.PaintBranchCoral(c, 1560, 52, 1, rose);
        SeaGardenArt.PaintTubeCoral(c, 1650, 52, .6f, lilac);
        SeaGardenArt.PaintRock(c, 1850, 64, 140, 70, rock);
    }

    /// <summary>Paints shadows where things touch the sand. Without them, the things would seem to float.</summary>
    static void PaintContactShadows(SKCanvas c, SeaSceneStyle style, params ReadOnlySpan<(float X, float Y, float Radius)> shadows)
    {
        foreach (var (x, y, radius) in shadows)
            Ink.FillShape(c, Ink.Oval(x, y, radius, radius * .2f), Ink.Tone(style.SandColours[3], -.25f).A(.42f), 4);
    }

    static void PaintTreasure(SKCanvas c, SeaSceneStyle style)
    {
        PaintContactShadows(c, style, (262, 58, 24), (398, 58, 66), (506, 54, 24));
        Icons.Draw(c, Icon.OpenChest, 392, 16, 92, -7);
        using (var fill = Ink.VerticalGradient(44, 74, Ink.Mix(style.SandColours[0], style.SandColours[1], .45f),
            Ink.Mix(style.SandColours[0], style.SandColours[1], .75f), style.SandColours[1].A(0)))
            c.DrawPath(Ink.ParsePath("M326,76 C350,42 372,50 396,46 C424,42 440,50 466,76Z"), fill);
        Icons.PaintFlatCoin(c, 338, 62, 11);
        Icons.PaintFlatCoin(c, 452, 66, 10);
        using (c.Transform(262, 40, .43f)) Creatures.PaintStarfish(c, Coral);
        using (c.Transform(506, 36, .4f)) Creatures.PaintShell(c, Pink);
    }
}
