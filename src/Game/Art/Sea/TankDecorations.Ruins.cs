/*
 * Draws an amphora, a fish statue, a glowing gate and a trident stuck in a rock, each around a
 * foot at (0, 0). Depth comes from the order of painting: handles, gate and shaft go before the
 * shapes that hide their ends. PaintStatue differs from the others in that it draws a whole Fish,
 * made from the design in FishKing.
 */
using SkiaSharp;
using static Coralby.Game.Art.Ink;
using static Coralby.Game.Art.Sea.ColourExtensions;
using static Coralby.Game.Art.Sea.Shapes;

namespace Coralby.Game.Art.Sea;

// Paints the decorations of the Sunken Ruins.
partial class TankDecorations
{
    /// <summary>
    /// The statue is an ordinary fish in sandy colours, so it needs no painting code of its own.
    /// </summary>
    static readonly FishDesign FishKing =
        new(0, "Old King", "round", .95f, .95f, "fan", "spiky soft 1", "scales", "D8C8A4 EADCBC FFF6DE C8B48A B8A47A D8C49A 6FB0A0", "sleepy smile 1",
            "crown");

    public static void PaintAmphora(Brush b)
    {
        var clay = ParseHexColour("E8793E");
        b.PaintContactShadow(80);
        foreach (var side in BothSides)
        {
            var handle = Curve(side * 18, -172, side * 58, -176, side * 62, -138, side * 44, -116);
            b.PaintLine(handle, clay.Darken(.5f), 16);
            b.PaintLine(handle, clay.Darken(.08f), 11);
        }
        var belly = Blob(-20, -186, -17, -160, -30, -138, -62, -100, -58, -52, -30, -10, -26, 2, -26, 2, 26, 2, 26, 2, 30, -10, 58, -52, 62, -100, 30, -138,
            17, -160, 20, -186);
        b.PaintShaded(belly, clay, 18);
        // Clipping to the vase lets the boxes be wider than the belly, which reaches about 62 to
        // each side. Gaps of 2 between the band and its stripes let the clay show. The loop makes
        // seven waves, from x = -72 to 72, so the pattern runs right up to both edges.
        b.PaintInside(belly, () =>
        {
            b.Fill(Box(-80, -112, 160, 46), ParseHexColour("4A2A4A").A(.88f));
            b.Fill(Box(-80, -118, 160, 4), ParseHexColour("FFE9B8"));
            b.Fill(Box(-80, -64, 160, 4), ParseHexColour("FFE9B8"));
            for (var x = -72; x < 96; x += 24)
                b.PaintLine(Curve(x - 12, -78, x - 4, -98, x + 8, -96, x + 6, -84, x, -86), ParseHexColour("FFD08A"), 4);
        });
        b.PaintShaded(Box(-30, -200, 60, 18, 8), clay.Lighten(.1f), 6);
        PaintCoin(b, -66, -4, 15);
        PaintCoin(b, -46, 4, 15);
        PaintCoin(b, 62, -2, 16);
        PaintGem(b, 42, -2, 11, ParseHexColour("4FC8FF"));
        PaintSpark(b, 66, -20, 10);
    }

    static void PaintStatue(Brush b)
    {
        b.PaintContactShadow(84);
        b.PaintShaded(Box(-76, -26, 152, 30, 8), Stone, 9);
        b.PaintShaded(Box(-58, -62, 116, 40, 8), Stone, 10);
        b.PaintShaded(Oval(0, -42, 15, 13), Gold, 5);
        b.PaintShaded(Blob(-52, -60, -40, -88, -16, -82, 0, -98, 18, -84, 42, -88, 52, -60), ParseHexColour("BFE0D0"), 9);
        // The fish draws on the canvas itself and takes its place, size and tilt from the
        // transform that PaintAt sets there.
        b.PaintAt(4, -138, .66f, () => new Fish(FishKing).Draw(b.Canvas, new(.6f)), -38);
        b.PaintShaded(Blob(30, -62, 44, -74, 62, -64, 70, -44, 60, -30, 54, -46, 44, -34, 38, -50), ParseHexColour("7FC86A"), 6, 2);
    }

    static void PaintGate(Brush b)
    {
        const float y = -108;
        b.PaintContactShadow(96);
        b.AddLight(0, y, 130, ParseHexColour("5FF0E8"), .7f);
        b.Fill(Oval(0, y, 62, 66), RadialGradient(0, y, 62, 66,
            [SKColors.White, ParseHexColour("9FFFF0"), ParseHexColour("2EC8D8"), ParseHexColour("1478B0")], [0, .3f, .7f, 1]));
        for (var i = 0; i < 3; i++)
        {
            // Twelve points for each arm: the radius grows from 8 to 54.2, which stays inside the
            // ring's opening of 60 by 64, while the angle turns by 3.52 radians, a little over
            // half a circle. Steps of 2.1 put the three arms about a third of a circle apart.
            var swirl = new float[24];
            for (var j = 0; j < 12; j++)
            {
                var (s, c) = MathF.SinCos(i * 2.1f + j * .32f);
                (swirl[2 * j], swirl[2 * j + 1]) = (c * (8 + j * 4.2f), y + s * (8 + j * 4.2f));
            }
            b.PaintLine(Curve(swirl), SKColors.White.A(.6f), 4);
        }
        b.PaintShaded(Ring(0, y, 92, 98, 60, 64), Stone, 12);
        // The joints are 36 degrees apart, and each gem follows its joint by .31 radians, about
        // half a step, so it sits in the middle of a stone.
        for (var i = 0; i < 10; i++)
        {
            var (s, c) = MathF.SinCos(i * MathF.Tau / 10 + .3f);
            b.PaintLine(c * 62, y + s * 66, c * 90, y + s * 96, Stone.Darken(.4f).A(.55f), 3);
            (s, c) = MathF.SinCos(i * MathF.Tau / 10 + .61f);
            PaintGem(b, c * 76, y + s * 82, 7, ParseHexColour("3FE8D8"));
        }
        b.PaintShaded(Blob(-84, 4, -80, -26, -48, -34, 0, -18, 48, -34, 80, -26, 84, 4), Stone.Darken(.08f), 10);
    }

    public static void PaintTrident(Brush b)
    {
        // Shaft, prongs and gem share one tilted space and stay aligned. The rock comes later to
        // hide the shaft's lower end. The sparks lie outside the tilt, so they don't follow when
        // the trident is moved.
        b.PaintAt(6, -20, 1, () =>
        {
            b.AddLight(0, -150, 80, ParseHexColour("FFF8DC"));
            b.PaintShaded(Box(-7, -150, 14, 160, 6), Gold, 5);
            b.PaintShaded(Blob(-50, -196, -50, -196, -38, -172, -36, -146, -12, -134, 12, -134, 36, -146, 38, -172, 50, -196, 50, -196, 58, -160, 48,
                -128, 14, -112, -14, -112, -48, -128, -58, -160), Gold, 7);
            b.PaintShaded(Polygon(0, -222, 14, -186, 7, -186, 7, -130, -7, -130, -7, -186, -14, -186), Gold, 6);
            PaintGem(b, 0, -122, 13, ParseHexColour("FF4A6A"));
        }, 10);
        b.PaintAt(0, 0, .72f, () => Reef.PaintRock(b, ParseHexColour("A898B8"), 4));
        PaintSpark(b, 44, -200, 14);
        PaintSpark(b, -34, -160, 9);
    }
}
