/*
 * Paints a starfish, a shell, a jellyfish and a round glow in fixed shapes, without random
 * numbers. The starfish and the shell lie on the ground with a contact shadow, while the jellyfish
 * has its arms hanging below y = 0 and begins with PaintGlimmer for the light around it.
 */
using SkiaSharp;
using static Coralby.Game.Art.Ink;
using static Coralby.Game.Art.Sea.Shapes;

namespace Coralby.Game.Art.Sea;

// Paints small sea animals, and lights that glow in the dark.
partial class Reef
{
    public static void PaintStarfish(Brush brush, SKColor colour, int seed)
    {
        brush.PaintContactShadow(34);
        var turn = seed * .2f;
        brush.PaintShaded(Blob(GetStarCorners(0, -12, 42, 19, 5, turn, .62f)), colour, 8);
        for (var i = 0; i < 5; i++)
        {
            // Uses the same turn as the outline, so that the dots move with the arms when the seed
            // changes.
            var (s, c) = MathF.SinCos(i * MathF.Tau / 5 - MathF.PI / 2 + turn);
            brush.PaintDot(c * 17, -13 + s * 10, 3.4f, 2.6f, brush.ThroughHaze(colour.Lighten(.7f)));
        }
    }

    public static void PaintShell(Brush brush, SKColor colour, int seed)
    {
        brush.PaintContactShadow(32);
        brush.PaintShaded(Blob(-10, 2, -40, -18, -34, -48, 0, -62, 34, -48, 40, -18, 10, 2, 0, 4), colour, 9);
        // The ribs fan out from one point, and the outer ones end lower to follow the rim: -54 in
        // the middle, -40 at the sides.
        for (var i = -2; i <= 2; i++) brush.PaintLine(0, -2, i * 15, -54 + Math.Abs(i) * 7, brush.ThroughHaze(colour.Darken(.35f)).A(.6f), 2.6f);
    }

    /// <summary>
    /// The additive blend brightens what is already on the canvas, so the glow must come after its
    /// background.
    /// </summary>
    static void PaintGlimmer(Brush brush, SKColor colour, int seed) =>
        brush.Fill(Oval(0, -60, 150), RadialGradient(0, -60, 150, 150, [colour.A(.55f), colour.A(.18f), colour.A(0)],
            [0, .45f, 1]).WithAdditiveBlend());

    public static void PaintJellyfish(Brush brush, SKColor colour, int seed)
    {
        PaintGlimmer(brush, colour, seed);
        var seen = brush.ThroughHaze(colour);
        for (var i = -2; i <= 2; i++)
        {
            var arm = Curve(i * 15, -40, i * 17 + 8, 0, i * 14 - 9, 40, i * 16 + 8, 84 - Math.Abs(i) * 14);
            // The arms fade out towards their ends. They come before the bell, which is painted
            // over their upper ends.
            brush.PaintLine(arm, VerticalGradient(-40, 90, seen.Lighten(.5f).A(.9f), seen.A(.05f)), i % 2 == 0 ? 7 : 4);
        }
        var bell = Blob(-52, -36, -50, -76, 0, -108, 50, -76, 52, -36, 36, -44, 18, -34, 0, -44, -18, -34, -36, -44);
        brush.Fill(bell, VerticalGradient(-108, -34, seen.Lighten(.75f).A(.95f), seen.A(.62f)));
        brush.PaintLine(bell, seen.Lighten(.6f), 2.4f);
        brush.PaintDot(-16, -84, 17, 8, SKColors.White.A(.75f));
    }
}
