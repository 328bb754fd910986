/*
 * Paints corals from a colour and a seed, standing on y = 0 and growing towards negative y. Branch
 * and fan coral collect their pieces through the recursive Grow, the anemone lists its arms
 * itself, and PaintBranches then draws these lists; the other corals build closed shapes for
 * PaintShaded. Random numbers come from the seed, so an added or moved random call changes what is
 * drawn after it. PaintBranches and PaintShaded take the plain colour, while dots and lines are
 * given one that already went through ThroughHaze.
 */
using SkiaSharp;
using static Coralby.Game.Art.Ink;
using static Coralby.Game.Art.Sea.ColourExtensions;
using static Coralby.Game.Art.Sea.Shapes;

namespace Coralby.Game.Art.Sea;

// Paints corals.
partial class Reef
{
    /// <summary>How a coral branches: number of divisions, angle and width factor of the branches, and the chance of a third branch.</summary>
    readonly record struct CoralBranching(int Times, float SpreadAngle, float WidthFactor, float ThreeBranchChance);

    /// <summary>
    /// Adds one branch, then calls itself for those at its end with Times one lower, until Times is
    /// 0. Parents so come before their children in the list and are painted beneath them. With
    /// Times 3, one trunk gives 1 + 2 + 4 + 8 = 15 to 1 + 3 + 9 + 27 = 40 branches.
    /// </summary>
    static void Grow(List<CoralBranch> branches, SKPoint from, float angle, float length, float width, CoralBranching branching, Random random)
    {
        angle += random.Next(-.16f, .16f);
        var (s, c) = MathF.SinCos(angle);
        var to = new SKPoint(from.X + c * length, from.Y + s * length);
        branches.Add(new(from, new((from.X + to.X) / 2 + random.Next(-.1f, .1f) * length, (from.Y + to.Y) / 2), to, width, branching.Times == 0));
        if (branching.Times == 0) return;
        var count = random.NextSingle() < branching.ThreeBranchChance ? 3 : 2;
        for (var i = 0; i < count; i++)
        {
            // Spreads the children evenly: two get -1 and 1, three get -1, 0 and 1. The count is
            // at least 2, so this never divides by zero.
            var aside = i / (count - 1f) * 2 - 1;
            // Turns a tenth of the way back to straight up, which is -π/2 because y grows
            // downwards, so that outer branches do not bend away too far.
            var next = Lerp(angle + aside * branching.SpreadAngle + random.Next(-.1f, .1f), -MathF.PI / 2, .10f);
            Grow(branches, to, next, length * random.Next(.72f, .9f), width * branching.WidthFactor, branching with { Times = branching.Times - 1 },
                random);
        }
    }

    public static void PaintBranchCoral(Brush brush, SKColor colour, int seed)
    {
        var random = new Random(seed);
        var branches = new List<CoralBranch>();
        // The outer trunks lean .42, about 24 degrees, to either side. All three share one list,
        // so that PaintBranches outlines them as one coral.
        for (var i = -1; i <= 1; i++) Grow(branches, new(i * 13, 4), -MathF.PI / 2 + i * .42f, 52, 25, new(3, .50f, .80f, .22f), random);
        brush.PaintContactShadow(60);
        PaintBranches(brush, branches, colour, 200);
    }

    static void PaintFanCoral(Brush brush, SKColor colour, int seed)
    {
        var branches = new List<CoralBranch>();
        Grow(branches, new(0, 4), -MathF.PI / 2, 46, 13, new(5, .46f, .74f, .42f), new(seed));
        brush.PaintContactShadow(40);
        PaintBranches(brush, branches, colour, 220);
    }

    public static void PaintAnemone(Brush brush, SKColor colour, int seed)
    {
        var random = new Random(seed);
        brush.PaintContactShadow(80);
        SKColor[] rows = [colour.Darken(.2f), colour, colour.Lighten(.12f)];
        // Goes from the far row to the near one, with 11, 9 and 7 arms of basic height 128, 102
        // and 76. Each row has its own PaintBranches call, so that its edges show against the row
        // behind.
        for (var row = 0; row < 3; row++)
        {
            var arms = new List<CoralBranch>();
            var count = 11 - row * 2;
            for (var i = 0; i < count; i++)
            {
                var aside = i / (count - 1f) * 2 - 1;
                var height = (128 - row * 26) * (1 - .28f * aside * aside) * random.Next(.88f, 1.1f);
                var sway = random.Next(-12, 12);
                arms.Add(new(new(aside * 46, -34), new(aside * 66 + sway, -height * .6f), new(aside * 92 + sway * 2, -height), 15, true));
            }
            PaintBranches(brush, arms, rows[row], 130, colour.Lighten(.72f));
        }
        // Comes last to cover the lower ends of the arms, which start at y = -34.
        brush.PaintShaded(Blob(-56, -44, -62, -20, -50, 4, 0, 10, 50, 4, 62, -20, 56, -44, 0, -34), colour.Darken(.16f), 12);
    }

    static void PaintTubeCoral(Brush brush, SKColor colour, int seed)
    {
        var random = new Random(seed);
        brush.PaintContactShadow(74);
        foreach (var (x, tall, wide) in new[] { (-34f, 150f, 21f), (30, 186, 24), (-2, 118, 25), (58, 104, 20), (-62, 86, 19), (24, 70, 19) })
        {
            var height = tall * random.Next(.85f, 1.12f);
            // Tilts each tube away from the middle: the one at x = -62 has its top 18.6 further
            // left.
            var lean = x * .30f;
            brush.PaintShaded(Blob(x - wide * .7f, 4, x - wide * .78f + lean * .4f, -height * .5f, x - wide + lean, -height, x - wide + lean, -height,
                x + lean, -height - 7,
                x + wide + lean, -height, x + wide + lean, -height, x + wide * .78f + lean * .4f, -height * .5f, x + wide * .7f, 4, x, 10), colour, 14);
            brush.PaintDot(x + lean, -height, wide, wide * .40f, brush.ThroughHaze(colour.Lighten(.45f)));
            brush.PaintDot(x + lean, -height + 1, wide * .70f, wide * .25f, brush.ThroughHaze(colour.Darken(.62f)));
            brush.PaintLine(Oval(x + lean, -height, wide, wide * .40f), brush.ThroughHaze(colour.Darken(.45f)), 2.2f / brush.Scale);
        }
    }

    static void PaintBrainCoral(Brush brush, SKColor colour, int seed)
    {
        brush.PaintContactShadow(96);
        var dome = Blob(-96, 0, -100, -44, -66, -92, 0, -112, 66, -92, 100, -44, 96, 0, 96, 0, 0, 10, -96, 0);
        brush.PaintShaded(dome, colour, 22);
        var seen = brush.ThroughHaze(colour);
        brush.PaintInside(dome, () =>
        {
            const int steps = 26;
            for (var row = 0; row < 9; row++)
            {
                var points = new SKPoint[steps + 1];
                for (var i = 0; i <= steps; i++)
                {
                    var aside = i / (float)steps * 2 - 1;
                    // An arch, flatter in each row, with a wave that the seed shifts. The factor
                    // .86 keeps the root's argument at .14 or more. The ends at x = ±104 lie
                    // beyond the dome, where PaintInside cuts them off.
                    points[i] = new(aside * 104, -(114 - row * 14) * MathF.Sqrt(1 - aside * aside * .86f) + MathF.Sin(i * 1.55f + row * 1.9f + seed) * 6.5f);
                }
                using var groove = Smooth(points, false);
                brush.PaintLine(groove, seen.Darken(.42f).A(.62f), 5);
                // Draws the groove again slightly lower as its lit edge. The shift must be undone
                // afterwards, or it would add up from row to row.
                brush.Canvas.Translate(0, 3.6f);
                brush.PaintLine(groove, seen.Lighten(.65f).A(.55f), 2.4f);
                brush.Canvas.Translate(0, -3.6f);
            }
        });
    }

    static void PaintTableCoral(Brush brush, SKColor colour, int seed)
    {
        var random = new Random(seed);
        brush.PaintContactShadow(50);
        brush.PaintShaded(Blob(-16, 4, -12, -60, -26, -140, 26, -140, 12, -60, 18, 4), colour.Darken(.25f), 10);
        foreach (var (x, y, wide) in new[] { (-44f, -78f, 62f), (48, -104, 66), (-6, -146, 96) })
        {
            var rim = new SKPoint[18];
            for (var i = 0; i < rim.Length; i++)
            {
                var (s, c) = MathF.SinCos(i * MathF.Tau / rim.Length);
                // Long and short points take turns to make a scalloped rim. Their number must stay
                // even, or two long ones would meet where the rim closes.
                var reach = wide * (i % 2 == 0 ? 1.03f : .95f);
                rim[i] = new(x + c * reach, y + s * reach * .24f + (s > 0 ? 6 : 0));
            }
            brush.PaintShaded(Smooth(rim, true), colour, 9);
            for (var i = 0; i < 9; i++)
            {
                var (s, c) = MathF.SinCos(random.Next(0, 6.28f));
                var reach = wide * random.Next(.1f, .75f);
                brush.PaintDot(x + c * reach, y - 3 + s * reach * .18f, 5, 2.6f, brush.ThroughHaze(colour.Lighten(.7f)).A(.8f));
            }
        }
    }
}
