/*
 * Paints a diving helmet, a barrel, a ship's wheel and a clump of mushrooms from simple shapes.
 * The methods don't call one another and keep no state: each takes a Brush and draws at fixed
 * coordinates, where x = 0 is the middle, y near 0 is the ground and negative y is up. Later
 * shapes cover earlier ones, so the order of the calls decides which part is in front.
 */
using SkiaSharp;
using static Coralby.Game.Art.Ink;
using static Coralby.Game.Art.Sea.Hues;
using static Coralby.Game.Art.Sea.Shapes;

namespace Coralby.Game.Art.Sea;

// Decorations of the Kelp Forest.
partial class Decor
{
    static void Helmet(Brush b)
    {
        const float y = -106;
        b.ContactShadow(92);
        b.Solid(Blob(-88, 2, -84, -26, -56, -46, 56, -46, 84, -26, 88, 2, 88, 2, -88, 2), Brass.Dark(.12f), 11);
        // The row of rivets is arched to follow the collar: the middle one is at y = -21.2, the
        // outermost ones (i = -3 and 3) at -14.
        for (var i = -3; i <= 3; i++) b.Dot(i * 24, -14 - (9 - i * i) * .8f, 4.6f, Hex("FFE9A8"));
        b.Solid(Oval(0, -108, 78), Brass, 20);
        foreach (var side in Sides)
        {
            b.Solid(Oval(side * 70, -108, 13, 25), Brass.Dark(.1f), 6);
            b.Dot(side * 71, -108, 6, 15, Hex("2E7E9A"));
        }
        b.Solid(Oval(0, y, 52), Brass.Light(.12f), 8);
        b.Fill(Oval(0, y, 39), Glow(0, -122, 62, 66, [Hex("BFF8FF"), Hex("4FC0E0"), Hex("12608F")]));
        // The fish comes after the glow of the window but before the rim and the white glint, so
        // it seems to be behind the glass.
        b.At(2, -100, .27f, () => new Fish(FishTable.Named("Pip")).Draw(b.Canvas, new(.1f, 1.1f, -.6f)));
        b.Line(Oval(0, y, 39), Brass.Dark(.5f), 3);
        b.Line(Curve(-26, -122, -14, -136, 6, -138), SKColors.White.A(.9f), 6);
        for (var i = 0; i < 8; i++)
        {
            // A radius of 45.5 is halfway between the glass (39) and the edge of the frame (52).
            // The offset of .39 is half a step.
            var (s, c) = MathF.SinCos(i * MathF.Tau / 8 + .39f);
            b.Dot(c * 45.5f, y + s * 45.5f, 3.6f, Bronze);
        }
        b.Solid(Box(-14, -202, 28, 22, 8), Brass, 6);
        b.Bubble(38, -200, 7);
        b.Bubble(48, -220, 10);
    }

    static void Barrel(Brush b)
    {
        b.ContactShadow(84);
        // The pipe comes first, so that the barrel and its lid hide its lower end.
        b.Solid(Box(26, -212, 20, 46, 5), Hex("9AA8B8"), 6);
        var staves = Blob(-56, 2, -56, 2, -76, -50, -76, -108, -56, -160, -56, -160, 56, -160, 56, -160, 76, -108, 76, -50, 56, 2, 56, 2);
        b.Solid(staves, Wood.Light(.08f), 18);
        b.Inside(staves, () =>
        {
            // The gaps widen from 22 at the ends to 30 in the middle, as the barrel bulges.
            for (var i = -2; i <= 2; i++) b.Line(Curve(i * 22, 4, i * 30, -80, i * 22, -162), Wood.Dark(.45f).A(.6f), 3);
        });
        foreach (var y in (int[])[-136, -26])
            b.Solid(Blob(-69, y - 9, -69, y - 9, 0, y - 3, 69, y - 9, 69, y - 9, 71, y + 9, 71, y + 9, 0, y + 15, -71, y + 9, -71, y + 9), Hex("8FA0B8"), 6);
        b.Solid(Blob(-74, -158, -40, -190, 0, -200, 40, -190, 74, -158, 74, -158, 0, -150, -74, -158), Hex("5FB86A"), 10);
        b.Solid(Blob(-24, 4, -24, 4, -26, -54, 0, -76, 26, -54, 24, 4, 24, 4), Hex("3FA8C8"), 8);
        b.Dot(14, -28, 4, Gold);
        b.AddLight(0, -104, 40, Hex("FFE07A"), .9f);
        b.Solid(Oval(0, -104, 18), Gold, 4);
        b.Dot(0, -104, 12.5f, Hex("FFF3B0"));
        b.Line(-12, -104, 12, -104, Wood.Dark(.2f), 3);
        b.Line(0, -116, 0, -92, Wood.Dark(.2f), 3);
        b.Bubble(50, -208, 6);
        b.Bubble(60, -223, 9);
    }

    static void Wheel(Brush b)
    {
        const float y = -118;
        b.ContactShadow(76);
        b.Solid(Poly(-42, 4, -16, -96, 16, -96, 42, 4), Wood.Dark(.18f), 10);
        // Each spoke is drawn upright from the hub and then turned, 45 degrees further each time.
        // Its handle reaches 105 from the hub, which is 118 above the ground.
        for (var i = 0; i < 8; i++)
            b.At(0, y, 1, () =>
            {
                b.Solid(Box(-6, -92, 12, 92, 6), Wood.Light(.1f), 5);
                b.Solid(Oval(0, -92, 9, 13), Wood.Light(.18f), 5);
            }, i * 45 + 10);
        // The rim covers the spokes between radius 48 and 70, so that just the handles stick out.
        b.Solid(Ring(0, y, 70, 70, 48, 48), Wood, 8);
        b.Line(Oval(0, y, 59), Gold, 4);
        b.Solid(Oval(0, y, 20), Gold, 7);
        b.Dot(0, y, 7, Bronze);
        b.Solid(Blob(-44, 4, -40, -18, -20, -26, 0, -16, 24, -26, 42, -16, 46, 4), Hex("6FBF5A"), 7);
        b.At(36, -4, .5f, () => Reef.Starfish(b, Hex("FF6F61"), 2));
    }

    static void Mushrooms(Brush b)
    {
        b.ContactShadow(88);
        Mushroom(-46, 84, 42, Hex("FF8A4A"));
        Mushroom(50, 66, 38, Hex("B87FF0"));
        Mushroom(4, 128, 60, Hex("FF5F7A"));
        Mushroom(-12, 30, 22, Hex("3FC8C0"));

        // The cap's measurements are multiples of w. Its underside hangs 16 below -high, where the
        // stem ends, and so hides the stem's top.
        void Mushroom(float x, float high, float w, SKColor cap)
        {
            b.Solid(Blob(x - w * .24f, 4, x - w * .16f, -high * .5f, x - w * .2f, -high, x + w * .2f, -high, x + w * .16f, -high * .5f, x + w * .26f, 4),
                Hex("FFF0D8"), 8);
            b.AddLight(x, -high, w * 1.5f, cap.Light(.3f), .5f);
            b.Solid(Blob(x - w, -high + 6, x - w * .86f, -high - w * .5f, x, -high - w * .95f, x + w * .86f, -high - w * .5f, x + w, -high + 6, x + w * .5f,
                -high + 14, x, -high + 16, x - w * .5f, -high + 14), cap, w * .22f);
            // Spots are given as fractions of w. For w = 60 and high = 128, the first one is 27
            // left of x at y = -150.8, 9 wide and 7.2 high in radius.
            foreach (var (right, up, size) in new[] { (-.45f, .38f, .15f), (.1f, .62f, .18f), (.52f, .26f, .13f), (-.05f, .22f, .10f) })
                b.Dot(x + right * w, -high - up * w, size * w, size * w * .8f, Hex("FFFBD8"));
        }
    }
}
