/*
 * Paints grass and kelp from leaves that PaintLeaf draws between a foot, a control point and a
 * tip. Both plants stand on y = 0, grow towards negative y and take their random numbers from the
 * seed. Kelp gets the places of its leaves, stem and small ovals from GetStemPoint, which keeps
 * them together however the stem sways.
 */
using SkiaSharp;
using static Coralby.Game.Art.Ink;
using static Coralby.Game.Art.Sea.ColourExtensions;
using static Coralby.Game.Art.Sea.Shapes;

namespace Coralby.Game.Art.Sea;

// Paints plants.
partial class Reef
{
    static void PaintLeaf(Brush brush, SKColor colour, SKPoint from, SKPoint controlPoint, SKPoint to, float width, float baseWidthFactor = .30f)
    {
        var (x, y) = (to.X - from.X, to.Y - from.Y);
        var length = MathF.Max(1, MathF.Sqrt(x * x + y * y));
        // At right angles to the line from foot to tip, and as long as the width: a leaf from (0,
        // 0) to (0, -100) with width 9 gets (9, 0). The minimum length of 1 avoids dividing by
        // zero when foot and tip coincide.
        var aside = new SKPoint(-y / length * width, x / length * width);
        using var path = new SKPathBuilder();
        path.MoveTo(from.X - aside.X * baseWidthFactor, from.Y - aside.Y * baseWidthFactor);
        path.QuadTo(controlPoint - aside, to);
        path.QuadTo(controlPoint.X + aside.X, controlPoint.Y + aside.Y, from.X + aside.X * baseWidthFactor, from.Y + aside.Y * baseWidthFactor);
        path.Close();
        using var leaf = path.Detach();

        // With a shading strength of 0 the leaf turns into one flat colour with a faint edge and
        // no line along its middle.
        var (seen, near) = (brush.ThroughHaze(colour), brush.ShadingStrength);
        brush.Fill(leaf, LinearGradient(from, to, seen.Darken(.25f * near), seen, seen.Lighten(.42f * near)));
        brush.PaintLine(leaf, seen.Darken(.45f).A(.25f + .6f * near), 2 / brush.Scale);
        brush.PaintLine(QuadraticCurve(from, controlPoint, new(Lerp(controlPoint.X, to.X, .8f), Lerp(controlPoint.Y, to.Y, .8f))),
            seen.Lighten(.55f).A(.5f * near), 1.8f / brush.Scale);
    }

    public static void PaintGrass(Brush brush, SKColor colour, int seed)
    {
        var random = new Random(seed);
        brush.PaintContactShadow(46);
        for (var i = 0; i < 11; i++)
        {
            var aside = random.Next(-1, 1);
            // Blades at the sides lose up to 35 percent of their height, which rounds the tuft.
            var height = random.Next(90, 200) * (1 - .35f * aside * aside);
            var bow = random.Next(-18, 18);
            PaintLeaf(brush, i % 3 == 0 ? colour.Darken(.16f) : colour, new(aside * 30, 6), new(aside * 34 + bow, -height * .55f),
                new(aside * 72 + bow * 2.2f, -height), 9);
        }
    }

    static void PaintKelp(Brush brush, SKColor colour, int seed)
    {
        const float height = 620, gap = 31;
        var random = new Random(seed);
        var (phase, sway) = (random.Next(0, 6), random.Next(12, 22));
        // The last factor lets the sway grow from 0 at the ground to its full size at y = 90, so
        // that the foot stays at x = 0.
        SKPoint GetStemPoint(float y) => new(MathF.Sin(y * .011f + phase) * sway * MathF.Min(1, y / 90), -y);

        // (620 - 34) / 31 is 18.9, cut to 18, so there are 19 leaves, the last at height 592.
        var leaves = (int)((height - 34) / gap) + 1;
        for (var i = 0; i < leaves; i++)
        {
            var y = 34 + i * gap;
            var side = i % 2 == 0 ? -1 : 1;
            var foot = GetStemPoint(y);
            var length = random.Next(76, 104) * (1 - y / 1500);
            var tip = new SKPoint(foot.X + side * length, foot.Y - random.Next(-6, 22));
            PaintLeaf(brush, i % 3 == 0 ? colour.Lighten(.10f) : colour, foot, new(foot.X + side * length * .52f, foot.Y - 34), tip, 14, .12f);
        }

        var stem = new List<CoralBranch>();
        // Each piece starts where the one before it ends, and the width falls from 8 to 4.4. The
        // stem follows the leaves to cover their feet.
        for (var y = 0f; y < height; y += 30) stem.Add(new(GetStemPoint(y), GetStemPoint(y + 15), GetStemPoint(y + 30), 8 - y * .006f, false));
        PaintBranches(brush, stem, colour.Darken(.18f), height);

        // Odd numbers are the leaves on the right, the side on which the ovals sit.
        for (var i = 1; i < leaves; i += 2)
        {
            var foot = GetStemPoint(34 + i * gap);
            brush.PaintShaded(Oval(foot.X + 9, foot.Y - 4, 8, 7), colour.Lighten(.28f), 5, 1.8f);
        }
    }
}
