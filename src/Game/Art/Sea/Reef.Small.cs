using SkiaSharp;
using static Coralby.Game.Art.Ink;
using static Coralby.Game.Art.Sea.Shapes;

namespace Coralby.Game.Art.Sea;

// Small things, and what shines in the dark.
partial class Reef
{
    public static void Starfish(Brush brush, SKColor colour, int seed)
    {
        brush.ContactShadow(34);
        var turn = seed * .2f;
        brush.Solid(Blob(StarCorners(0, -12, 42, 19, 5, turn, .62f)), colour, 8);
        for (var i = 0; i < 5; i++)
        {
            var (s, c) = MathF.SinCos(i * MathF.Tau / 5 - MathF.PI / 2 + turn);
            brush.Dot(c * 17, -13 + s * 10, 3.4f, 2.6f, brush.ThroughHaze(colour.Light(.7f)));
        }
    }

    public static void Shell(Brush brush, SKColor colour, int seed)
    {
        brush.ContactShadow(32);
        brush.Solid(Blob(-10, 2, -40, -18, -34, -48, 0, -62, 34, -48, 40, -18, 10, 2, 0, 4), colour, 9);
        for (var i = -2; i <= 2; i++) brush.Line(0, -2, i * 15, -54 + Math.Abs(i) * 7, brush.ThroughHaze(colour.Dark(.35f)).A(.6f), 2.6f);
    }

    static void Glimmer(Brush brush, SKColor colour, int seed) =>
        brush.Fill(Oval(0, -60, 150), Glow(0, -60, 150, 150, [colour.A(.55f), colour.A(.18f), colour.A(0)], [0, .45f, 1]).WithAdditiveBlend());

    public static void Jelly(Brush brush, SKColor colour, int seed)
    {
        Glimmer(brush, colour, seed);
        var seen = brush.ThroughHaze(colour);
        for (var i = -2; i <= 2; i++)
        {
            var arm = Curve(i * 15, -40, i * 17 + 8, 0, i * 14 - 9, 40, i * 16 + 8, 84 - Math.Abs(i) * 14);
            brush.Line(arm, Down(-40, 90, seen.Light(.5f).A(.9f), seen.A(.05f)), i % 2 == 0 ? 7 : 4);
        }
        var bell = Blob(-52, -36, -50, -76, 0, -108, 50, -76, 52, -36, 36, -44, 18, -34, 0, -44, -18, -34, -36, -44);
        brush.Fill(bell, Down(-108, -34, seen.Light(.75f).A(.95f), seen.A(.62f)));
        brush.Line(bell, seen.Light(.6f), 2.4f);
        brush.Dot(-16, -84, 17, 8, SKColors.White.A(.75f));
    }
}
