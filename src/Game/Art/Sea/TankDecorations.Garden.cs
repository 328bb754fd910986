/*
 * Builds a treasure chest, an open clam with a pearl, a sand castle and a small submarine out of
 * vector shapes. Each painter works around its foot at (0, 0) with negative y upwards, so the
 * caller must move and scale the brush first. Parts go from back to front, and later ones hide the
 * feet and joins of earlier ones, so the order of the calls is part of the picture. The table All
 * hands these methods on as Action<Brush>, and they keep nothing between calls.
 */
using SkiaSharp;
using static Coralby.Game.Art.Ink;
using static Coralby.Game.Art.Sea.ColourExtensions;
using static Coralby.Game.Art.Sea.Shapes;

namespace Coralby.Game.Art.Sea;

// Paints the decorations of the Coral Garden.
partial class TankDecorations
{
    /// <summary>
    /// The lid and its dark inside come first, then the heap of gold, and the front of the box
    /// after that. The front starts at y = -82 and hides the bottom of the heap; painted earlier,
    /// it would leave the treasure standing in front of the chest.
    /// </summary>
    public static void PaintChest(Brush b)
    {
        b.PaintContactShadow(104);
        b.PaintShaded(Blob(-84, -80, -90, -120, -76, -166, -76, -166, 0, -182, 76, -166, 76, -166, 90, -120, 84, -80), Wood.Darken(.12f), 14);
        b.Fill(Blob(-70, -82, -74, -118, -62, -148, 0, -160, 62, -148, 74, -118, 70, -82),
            VerticalGradient(-160, -80, ParseHexColour("5A2A1E"), ParseHexColour("8A4A22")));
        b.AddLight(0, -100, 110, ParseHexColour("FFF2C8"), .9f);

        b.PaintShaded(Blob(-72, -78, -58, -104, -30, -116, 4, -124, 36, -112, 60, -102, 72, -78), Gold, 9);
        foreach (var (x, y, radius) in new[] { (-50f, -92f, 13f), (-24, -108, 14), (12, -116, 13), (42, -104, 14), (-4, -96, 14), (58, -88, 12),
            (26, -90, 13) }) PaintCoin(b, x, y, radius);
        PaintGem(b, -36, -118, 11, ParseHexColour("FF4A6A"));
        PaintGem(b, 30, -122, 12, ParseHexColour("3FB8FF"));
        PaintGem(b, 2, -104, 9, ParseHexColour("5FE08A"));

        b.PaintShaded(Box(-88, -82, 176, 84, 13), Wood, 13);
        foreach (var y in (int[])[-54, -27])
        {
            b.PaintLine(-82, y, 82, y, Wood.Darken(.45f).A(.7f), 3);
            b.PaintLine(-82, y + 3, 82, y + 3, Wood.Lighten(.4f).A(.5f), 1.6f);
        }
        foreach (var x in (int[])[-70, 48])
        {
            b.PaintShaded(Box(x, -86, 22, 90, 6), Gold, 6);
            b.PaintDot(x + 11, -72, 3.4f, Bronze);
            b.PaintDot(x + 11, -12, 3.4f, Bronze);
        }
        b.PaintShaded(Box(-18, -78, 36, 42, 9), Gold, 7);
        b.PaintDot(0, -60, 6, ParseHexColour("6A3A12"));
        b.Fill(Box(-2.6f, -60, 5.2f, 14, 2), ParseHexColour("6A3A12"));
        PaintSpark(b, -56, -128, 13);
        PaintSpark(b, 66, -120, 9);
    }

    public static void PaintClam(Brush b)
    {
        var shell = ParseHexColour("C99BFF");
        b.PaintContactShadow(100);
        b.PaintShaded(ShellShape(-52, 98, 128), shell, 14);
        b.Fill(ShellShape(-54, 80, 106), VerticalGradient(-160, -40, ParseHexColour("FFD0E4"), ParseHexColour("FF8FBC"), ParseHexColour("C84F98")));
        // The squared term lowers the outer ribs to follow the round edge: i = 0 ends at (0,
        // -146), i = 3 at (69, -92).
        for (var i = -3; i <= 3; i++) b.PaintLine(i * 6, -50, i * 23, -146 + i * i * 6, ParseHexColour("E86FA8").A(.6f), 3.4f);
        b.PaintDot(0, -44, 84, 20, ParseHexColour("FF9CC4"));

        b.AddLight(0, -72, 70, SKColors.White);
        b.Fill(Oval(0, -70, 31), RadialGradient(-9, -82, 46, 46,
            [SKColors.White, ParseHexColour("FFF2F8"), ParseHexColour("DCC8F0"), ParseHexColour("A890D0")], [0, .35f, .75f, 1]));
        b.PaintLine(Oval(0, -70, 31), ParseHexColour("9A7FC0"), 2.4f);
        b.PaintDot(-11, -84, 9, 6, SKColors.White);

        var lip = new List<float>();
        // Eleven points run from x = -98 to 98 and switch between y = -58 and -40. Both ends have
        // an even i, so the zigzag is symmetrical. It is painted after the pearl, which therefore
        // seems to lie in the shell.
        for (var i = 0; i <= 10; i++) lip.AddRange([-98 + i * 19.6f, i % 2 == 0 ? -58 : -40]);
        b.PaintShaded(Blob([.. lip, 86, -14, 44, 6, -44, 6, -86, -14]), shell, 12);
        // Each groove starts in a dip of the lip: i = 2 gives x = 39.2, which is lip point 7 at y
        // = -40.
        for (var i = -4; i <= 4; i += 2) b.PaintLine(i * 19.6f, -42, i * 11, -2, shell.Darken(.4f).A(.55f), 3);
        PaintSpark(b, 40, -104, 12);

        // Follows the upper half of an ellipse in 13 points, 15 degrees apart, moved out and in by
        // 5% in turn for a scalloped edge. Sines from π to 2π are zero or negative, so the arc
        // rises above footY, and two points 20 below it close the shape.
        static SKPath ShellShape(float footY, float halfWidth, float height)
        {
            var points = new List<float>();
            for (var i = 0; i <= 12; i++)
            {
                var (s, c) = MathF.SinCos(MathF.PI + i * MathF.PI / 12);
                var wave = i % 2 == 0 ? 1.05f : .95f;
                points.AddRange([c * halfWidth * wave, footY + s * height * wave]);
            }
            return Blob([.. points, halfWidth * .5f, footY + 20, -halfWidth * .5f, footY + 20]);
        }
    }

    static void PaintCastle(Brush b)
    {
        var sand = ParseHexColour("F8CF86");
        b.PaintContactShadow(106);
        b.PaintLine(0, -168, 0, -212, ParseHexColour("8A5A2E"), 4);
        b.PaintShaded(Blob(1, -212, 1, -212, 20, -208, 36, -202, 36, -202, 18, -192, 1, -188, 1, -188), ParseHexColour("FF5F6A"), 5, 2);
        // The side towers overlap the edges of the middle one, and the wall follows to hide the
        // feet of all three. The windows must come after the wall, because the left one reaches
        // down to y = -56 while the wall starts at -64.
        PaintTower(0, 36, 152);
        PaintTower(-62, 30, 98);
        PaintTower(62, 30, 112);
        b.PaintShaded(Box(-64, -64, 128, 66, 6), sand, 10);
        for (var i = -2; i <= 2; i++) b.PaintShaded(Box(i * 24 - 8, -78, 16, 20, 4), sand, 5, 2);
        b.Fill(Blob(-19, 2, -19, 2, -20, -34, 0, -52, 20, -34, 19, 2, 19, 2),
            VerticalGradient(-52, 0, ParseHexColour("7A3E2E"), ParseHexColour("B0683A")));
        b.PaintLine(Curve(-21, 2, -21, -34, 0, -54, 21, -34, 21, 2), ParseHexColour("FFF0C0"), 5);
        foreach (var (x, y) in new[] { (0, -112), (-62, -68), (62, -78) }) b.Fill(Box(x - 7, y - 12, 14, 24, 7), ParseHexColour("9A552E"));
        b.PaintAt(-74, 6, .5f, () => Reef.PaintShell(b, ParseHexColour("FF8FB0"), 1));
        b.PaintAt(74, 8, .62f, () => Reef.PaintStarfish(b, ParseHexColour("FF7A4A"), 1));

        void PaintTower(float x, float halfWidth, float height)
        {
            b.PaintShaded(Polygon(x - halfWidth, 2, x - halfWidth * .86f, -height, x + halfWidth * .86f, -height, x + halfWidth, 2), sand, 12);
            // The merlons are centred at -.68, 0 and .68 of halfWidth and are .52 of it wide,
            // which leaves gaps of .16. They reach 8 below the tower's top, so they join it
            // without a gap.
            for (var i = -1; i <= 1; i++) b.PaintShaded(Box(x + (i * .68f - .26f) * halfWidth, -height - 17, halfWidth * .52f, 25, 4), sand, 6);
        }
    }

    static void PaintSubmarine(Brush b)
    {
        var hull = ParseHexColour("FF6F5A");
        b.PaintContactShadow(92);
        foreach (var x in (int[])[-40, 40]) b.PaintShaded(Polygon(x - 9, -40, x - 15, 2, x + 15, 2, x + 9, -40), Brass, 6);
        b.PaintShaded(Blob(-86, -84, -86, -84, -116, -122, -118, -84, -116, -44, -86, -84), Brass, 8);
        b.PaintLine(Curve(16, -140, 16, -184, 40, -184), Brass.Darken(.5f), 16);
        b.PaintLine(Curve(16, -140, 16, -180, 40, -184), Brass, 11);
        b.PaintShaded(Oval(42, -184, 7, 10), ParseHexColour("9FF0FF"), 3);
        b.PaintShaded(Box(-32, -156, 66, 46, 17), hull.Darken(.08f), 9);
        // The hull covers the tops of the legs and the foot of the turret, so it has to follow
        // them.
        b.PaintShaded(Blob(-94, -82, -70, -118, -10, -134, 54, -126, 94, -96, 98, -76, 84, -46, 36, -28, -30, -28, -76, -50), hull, 18);
        b.PaintLine(Curve(-90, -70, -40, -58, 30, -56, 92, -68), ParseHexColour("FFE9C8"), 8);
        foreach (var (x, y, radius) in new[] { (56f, -88f, 24f), (2, -92, 19), (-44, -90, 15) })
        {
            b.PaintShaded(Oval(x, y, radius), Brass, 6);
            b.Fill(Oval(x, y, radius * .68f),
                Ink.RadialGradient(x, y - radius * .2f, radius, ParseHexColour("E8FFFF"), ParseHexColour("6FDCF4"), ParseHexColour("1E7EB8")));
            b.PaintDot(x - radius * .2f, y - radius * .3f, radius * .25f, radius * .16f, SKColors.White);
        }
    }
}
