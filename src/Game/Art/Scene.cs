using Coralby.Engine;
using SkiaSharp;
using static Coralby.Game.Art.Palette;

namespace Coralby.Game.Art;

/// <summary>The colours of a table background.</summary>
/// <param name="Water">From the surface over the middle to the horizon, where it turns light again.</param>
/// <param name="Sand">Far, near, and the shade at the foot; then the line of a ripple.</param>
/// <param name="Corals">Branch, tubes, small branch, small tubes.</param>
public sealed record SeaColours(SKColor[] Water, SKColor FarReef, SKColor NearReef, SKColor Mist, SKColor Light, SKColor[] Sand, SKColor Kelp, SKColor Grass, SKColor Rock, SKColor[] Corals);

/// <summary>
/// The sea behind the table: light from above, pale reefs far away, a sand floor with a garden. All strong colour stays low
/// and at the sides; the middle is calm, because cards lie there.
/// </summary>
public static class Scene
{
    public const float Width = 750, Height = 1334;

    static readonly SeaColours[] all =
    [
        new([new(0xFF7FE3EC), new(0xFF3CB8D8), new(0xFF2298C8), new(0xFF38B4D2), new(0xFF62CFDD)], new(0xFF2EA6CC), new(0xFF2191BB), new(0xFF5CCBDB), new(0xFFD8FBFF),
            [new(0xFFFBEBC0), new(0xFFEFD08D), new(0xFFB99F7C), new(0xFFC99E5C)], new(0xFF2FAE7C), new(0xFF63C46A), new(0xFF8DB7C9), [Coral, new(0xFFA77BE8), new(0xFFFF9FBE), Gold]),
        new([new(0xFFFFD3A6), new(0xFFF4978F), new(0xFF9A6BC4), new(0xFF7E78D6), new(0xFFB79BE6)], new(0xFF8268C4), new(0xFF6B57B4), new(0xFFA48CE0), new(0xFFFFE9C4),
            [new(0xFFFBDDD6), new(0xFFE3B3C6), new(0xFF9C7FA8), new(0xFFB9809F)], new(0xFF2F9E9A), new(0xFF57C0A4), new(0xFF9C92CC), [new(0xFFFF8A5E), new(0xFF47C7D4), new(0xFFFFC46B), new(0xFFFF7FA6)]),
    ];

    /// <summary>A background at any size; the floor keeps its distance from the lower edge.</summary>
    public static Painting Background(int number, float width = Width, float height = Height) =>
        new(width, height, c =>
        {
            // The scene is drawn 750 units wide; wider windows enlarge it.
            c.Scale(width / Width);
            Paint(c, all[number - 1], height * Width / width);
        });

    static void Paint(SKCanvas c, SeaColours sea, float height)
    {
        var floor = height - 254;
        Ink.Coarse(c, new(0, 0, Width, height), .25f, far => Water(far, sea, height));
        Ink.Coarse(c, new(0, floor - 480, Width, height), .5f, far => Reefs(far, sea, height, floor));
        Sand(c, sea, height, floor);
        Plants(c, sea, floor);
        Treasure(c, sea, floor);
        foreach (var (x, y, radius) in new[] { (120f, -190f, 9f), (138, -226, 6), (112, -262, 4.5f), (642, -160, 8), (660, -200, 5.5f), (650, -236, 4) })
            Garden.Bubble(c, x, floor + y, radius);
    }

    static void Water(SKCanvas c, SeaColours sea, float height)
    {
        using (var water = SKShader.CreateLinearGradient(new(0, 0), new(0, height), sea.Water, [0, .2f, .5f, .74f, .82f], SKShaderTileMode.Clamp))
        using (var fill = new SKPaint { Shader = water }) c.DrawPaint(fill);
        using (var glow = Ink.Glow(Width * .42f, -60, 620, SKColors.White.A(.75f), sea.Light.A(.25f), SKColors.White.A(0))) c.DrawRect(0, 0, Width, 640, glow);
        foreach (var (turn, wide, strength) in new[] { (30f, 5f, .2f), (17, 9, .26f), (3, 4, .16f), (-8, 8, .24f), (-22, 5, .2f), (-33, 7, .16f) })
        {
            using var shaft = Ink.Down(-20, height * .7f, SKColors.White.A(strength), SKColors.White.A(strength * .45f), SKColors.White.A(0));
            using var soft = shaft.MaskFilter = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, 14);
            c.DrawPath(Ink.P($"M0,0 L{-wide * 17},1400 L{wide * 17},1400Z").At(Width * .42f, -420, 1, turn), shaft);
        }
    }

    /// <summary>Two reefs, only a little deeper than the water, that fade into it at the foot.</summary>
    static void Reefs(SKCanvas c, SeaColours sea, float height, float floor)
    {
        Reef(c, sea.FarReef, sea.Mist, 0, 5, floor, height, [(70, 1.3f), (660, 1.5f)], [20, 730]);
        Reef(c, sea.NearReef, sea.Mist, 1, 2.5f, floor, height, [(150, 1.1f), (590, 1.2f)], [40, 700]);
        foreach (var (x, y, scale) in new[] { (250f, floor - 210, .34f), (292, floor - 232, .26f), (280, floor - 190, .22f), (480, floor - 150, .3f) })
            Ink.Flat(c, farFish.At(x, y, scale), Ink.Tone(sea.NearReef, -.08f).A(.6f), 1);
    }

    static void Reef(SKCanvas c, SKColor colour, SKColor mist, int row, float blur, float floor, float height, (float X, float Scale)[] corals, float[] kelp)
    {
        var y = floor - 90 + row * 52;
        var ridge = $"M-20,{y} C60,{y - 170 + row * 60} 120,{y - 130} 210,{y - 10} C270,{y + 60} 310,{y + 120} 390,{y + 130} C470,{y + 120} 520,{y - 20} 590,{y - 110 + row * 40} C680,{y - 190 + row * 50} 740,{y - 120} 790,{y - 60} L790,{height} L-20,{height}Z";
        using (var fill = Ink.Down(floor - 230 + row * 60, floor + 10 + row * 30, colour, colour, mist))
        using (fill.MaskFilter = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, blur)) c.DrawPath(Ink.P(ridge), fill);
        foreach (var (x, scale) in corals) Garden.FarBranch(c, x, y - 60 + row * 20, scale, colour, blur);
        foreach (var x in kelp) Garden.Kelp(c, x, y, 260 - row * 60, colour, 1, blur);
    }

    static readonly SKPath farFish = Ink.Join(Ink.P("M-40,0 C-30,-24 16,-24 32,0 C16,24 -30,24 -40,0Z"), Ink.P("M24,0 L50,-18 L46,0 L50,18Z").Soft(5));

    static void Sand(SKCanvas c, SeaColours sea, float height, float floor)
    {
        var sand = Ink.P($"M-10,{floor + 14} C120,{floor - 34} 240,{floor + 20} 380,{floor + 4} C520,{floor - 14} 640,{floor - 26} 760,{floor + 10} L760,{height} L-10,{height}Z");
        using (var fill = Ink.Down(floor - 20, floor + 170, sea.Sand[..3])) c.DrawPath(sand, fill);
        Ink.Line(c, sand, SKColors.White.A(.6f), 4);
        foreach (var (x, y, length) in new[] { (230f, 34f, 90f), (420, 26, 120), (330, 58, 110), (540, 48, 70) })
            Ink.Line(c, $"M{x},{floor + y} q{length / 4},-7 {length / 2},0 t{length / 2},0", sea.Sand[3].A(.45f), 3.4f);
    }

    static void Plants(SKCanvas c, SeaColours sea, float floor)
    {
        Garden.Kelp(c, 26, floor + 40, 220, sea.Kelp);
        Garden.Kelp(c, 74, floor + 30, 140, sea.Grass, -1);
        Garden.Kelp(c, 728, floor + 40, 250, sea.Kelp);
        Garden.Kelp(c, 690, floor + 30, 130, sea.Grass, -1);
        // Shadows where things touch the sand, or they float.
        foreach (var (x, y, radius) in new[] { (128f, 36f, 44f), (190, 46, 34), (262, 58, 24), (398, 58, 66), (506, 54, 24), (590, 46, 34), (648, 40, 54) })
            Ink.Flat(c, Ink.Oval(x, floor + y, radius, radius * .2f), Ink.Tone(sea.Sand[3], -.25f).A(.42f), 4);
        Garden.Branch(c, 122, floor + 34, 1.05f, sea.Corals[0]);
        Garden.Tubes(c, 644, floor + 36, 1.05f, sea.Corals[1]);
        Garden.Rock(c, 40, floor + 62, 130, 66, sea.Rock);
        Garden.Rock(c, 716, floor + 62, 120, 74, sea.Rock);
        Garden.Branch(c, 586, floor + 44, .6f, sea.Corals[2]);
        Garden.Tubes(c, 186, floor + 44, .56f, sea.Corals[3]);
        // A swell of sand over the feet of the garden, down to where the item bar begins.
        using var swell = Ink.Down(floor + 40, floor + 250, Ink.Mix(sea.Sand[0], sea.Sand[1], .4f), Ink.Tone(sea.Sand[1], -.05f), sea.Sand[2]);
        c.DrawPath(Ink.P($"M-10,{floor + 62} C30,{floor + 40} 70,{floor + 54} 110,{floor + 50} C170,{floor + 44} 230,{floor + 100} 375,{floor + 100} S590,{floor + 44} 650,{floor + 50} C690,{floor + 56} 720,{floor + 42} 760,{floor + 58} V{floor + 300} H-10Z"), swell);
    }

    static void Treasure(SKCanvas c, SeaColours sea, float floor)
    {
        Icons.Draw(c, "chest open", 392, floor + 16, 92, -7);
        using (var fill = Ink.Down(floor + 44, floor + 74, Ink.Mix(sea.Sand[0], sea.Sand[1], .45f), Ink.Mix(sea.Sand[0], sea.Sand[1], .75f), sea.Sand[1].A(0)))
            c.DrawPath(Ink.P($"M326,{floor + 76} C350,{floor + 42} 372,{floor + 50} 396,{floor + 46} C424,{floor + 42} 440,{floor + 50} 466,{floor + 76}Z"), fill);
        Icons.Lying(c, 338, floor + 62, 11);
        Icons.Lying(c, 452, floor + 66, 10);
        using (c.Put(262, floor + 40, .43f)) Creatures.Starfish(c, Coral);
        using (c.Put(506, floor + 36, .4f)) Creatures.Shell(c, Pink);
    }
}
