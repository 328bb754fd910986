/*
 * Paints an amphora, a statue, a gate and a trident as layered shapes on a Brush, from back to
 * front, with the ground near y = 0 and negative y upwards. The four methods are independent of
 * one another and share no changing state. Statue also reads OldKing, the row from which it builds
 * its fish. Ends of handles, shafts and rings are hidden by shapes painted after them, so the
 * order of the calls matters.
 */
using SkiaSharp;
using static Coralby.Game.Art.Ink;
using static Coralby.Game.Art.Sea.Hues;
using static Coralby.Game.Art.Sea.Shapes;

namespace Coralby.Game.Art.Sea;

// Decorations of the Sunken Ruins.
partial class Decor
{
    /// <summary>
    /// Written out here rather than looked up by name in FishTable. Statue makes a new Fish from it
    /// whenever it paints.
    /// </summary>
    static readonly FishRow OldKing =
        new(0, "Old King", "round", .95f, .95f, "fan", "spiky soft 1", "scales", "D8C8A4 EADCBC FFF6DE C8B48A B8A47A D8C49A 6FB0A0", "sleepy smile 1",
        "crown");

    public static void Amphora(Brush b)
    {
        var clay = Hex("E8793E");
        b.ContactShadow(80);
        // The handles come before the belly, which hides both their ends. The lighter line is 5
        // narrower than the dark one, which leaves an edge of 2.5 on either side.
        foreach (var side in Sides)
        {
            var handle = Curve(side * 18, -172, side * 58, -176, side * 62, -138, side * 44, -116);
            b.Line(handle, clay.Dark(.5f), 16);
            b.Line(handle, clay.Dark(.08f), 11);
        }
        var belly = Blob(-20, -186, -17, -160, -30, -138, -62, -100, -58, -52, -30, -10, -26, 2, -26, 2, 26, 2, 26, 2, 30, -10, 58, -52, 62, -100, 30, -138,
            17, -160, 20, -186);
        b.Solid(belly, clay, 18);
        // The bands are 160 wide but the belly is at most 124, so they must be painted inside its
        // outline.
        b.Inside(belly, () =>
        {
            b.Fill(Box(-80, -112, 160, 46), Hex("4A2A4A").A(.88f));
            b.Fill(Box(-80, -118, 160, 4), Hex("FFE9B8"));
            b.Fill(Box(-80, -64, 160, 4), Hex("FFE9B8"));
            // Seven curls, from x = -72 to 72.
            for (var x = -72; x < 96; x += 24) b.Line(Curve(x - 12, -78, x - 4, -98, x + 8, -96, x + 6, -84, x, -86), Hex("FFD08A"), 4);
        });
        b.Solid(Box(-30, -200, 60, 18, 8), clay.Light(.1f), 6);
        Coin(b, -66, -4, 15);
        Coin(b, -46, 4, 15);
        Coin(b, 62, -2, 16);
        Gem(b, 42, -2, 11, Hex("4FC8FF"));
        Spark(b, 66, -20, 10);
    }

    static void Statue(Brush b)
    {
        b.ContactShadow(84);
        b.Solid(Box(-76, -26, 152, 30, 8), Stone, 9);
        b.Solid(Box(-58, -62, 116, 40, 8), Stone, 10);
        b.Solid(Oval(0, -42, 15, 13), Gold, 5);
        b.Solid(Blob(-52, -60, -40, -88, -16, -82, 0, -98, 18, -84, 42, -88, 52, -60), Hex("BFE0D0"), 9);
        // The fish is painted over the waves at its foot, and the weed after it.
        b.At(4, -138, .66f, () => new Fish(OldKing).Draw(b.Canvas, new(.6f)), -38);
        b.Solid(Blob(30, -62, 44, -74, 62, -64, 70, -44, 60, -30, 54, -46, 44, -34, 38, -50), Hex("7FC86A"), 6, 2);
    }

    static void Gate(Brush b)
    {
        const float y = -108;
        b.ContactShadow(96);
        b.AddLight(0, y, 130, Hex("5FF0E8"), .7f);
        b.Fill(Oval(0, y, 62, 66), Glow(0, y, 62, 66, [SKColors.White, Hex("9FFFF0"), Hex("2EC8D8"), Hex("1478B0")], [0, .3f, .7f, 1]));
        for (var i = 0; i < 3; i++)
        {
            // Twelve points as x, y pairs. The radius grows from 8 to 54.2, which stays within the
            // opening, and the three arms start about a third of a turn apart.
            var swirl = new float[24];
            for (var j = 0; j < 12; j++)
            {
                var (s, c) = MathF.SinCos(i * 2.1f + j * .32f);
                (swirl[2 * j], swirl[2 * j + 1]) = (c * (8 + j * 4.2f), y + s * (8 + j * 4.2f));
            }
            b.Line(Curve(swirl), SKColors.White.A(.6f), 4);
        }
        // The opening of the ring is 2 smaller than the glow on each side, so the stone covers the
        // edge of the glow.
        b.Solid(Ring(0, y, 92, 98, 60, 64), Stone, 12);
        for (var i = 0; i < 10; i++)
        {
            // The joints between the stones stop 2 short of the ring's inner and outer edges.
            var (s, c) = MathF.SinCos(i * MathF.Tau / 10 + .3f);
            b.Line(c * 62, y + s * 66, c * 90, y + s * 96, Stone.Dark(.4f).A(.55f), 3);
            (s, c) = MathF.SinCos(i * MathF.Tau / 10 + .61f);
            // Half a step (.31) after a joint, so each gem is in the middle of a stone.
            Gem(b, c * 76, y + s * 82, 7, Hex("3FE8D8"));
        }
        b.Solid(Blob(-84, 4, -80, -26, -48, -34, 0, -18, 48, -34, 80, -26, 84, 4), Stone.Dark(.08f), 10);
    }

    public static void Trident(Brush b)
    {
        // The whole trident is tilted as one. The rock is painted afterwards and outside this
        // block, so it stays level and in front of the shaft's foot.
        b.At(6, -20, 1, () =>
        {
            b.AddLight(0, -150, 80, Hex("FFF8DC"));
            b.Solid(Box(-7, -150, 14, 160, 6), Gold, 5);
            b.Solid(Blob(-50, -196, -50, -196, -38, -172, -36, -146, -12, -134, 12, -134, 36, -146, 38, -172, 50, -196, 50, -196, 58, -160, 48, -128, 14,
                -112, -14, -112, -48, -128, -58, -160), Gold, 7);
            b.Solid(Poly(0, -222, 14, -186, 7, -186, 7, -130, -7, -130, -7, -186, -14, -186), Gold, 6);
            Gem(b, 0, -122, 13, Hex("FF4A6A"));
        }, 10);
        b.At(0, 0, .72f, () => Reef.Rock(b, Hex("A898B8"), 4));
        Spark(b, 44, -200, 14);
        Spark(b, -34, -160, 9);
    }
}
