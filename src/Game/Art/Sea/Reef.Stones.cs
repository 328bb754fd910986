/*
 * Paints rocks, far hills, columns and arches, standing on y = 0 with their tops at negative y.
 * Solid parts go to PaintShaded in the plain colour, and marks on a surface are drawn within
 * PaintInside, so that they may run past the edge and be cut there. Rock and hill take their
 * irregular shapes from a seeded Random, whose calls must keep their order for a seed to give the
 * same picture. An arch is built from two calls of PaintColumn and depends on the height of that
 * column.
 */
using SkiaSharp;
using static Coralby.Game.Art.Ink;
using static Coralby.Game.Art.Sea.ColourExtensions;
using static Coralby.Game.Art.Sea.Shapes;

namespace Coralby.Game.Art.Sea;

// Paints rocks and ruins.
partial class Reef
{
    static readonly SKColor Moss = ParseHexColour("6FBF6A");
    static readonly SKColor[] RockCrustColours = ParseHexColours("FF8FA8 FFC85A 7FDCA0");

    public static void PaintRock(Brush brush, SKColor colour, int seed)
    {
        var random = new Random(seed);
        brush.PaintContactShadow(118, .42f);
        var outline = new List<SKPoint>();
        for (var i = 0; i <= 9; i++)
        {
            // Goes from the left over the top to the right, since the sine is negative between π
            // and 2π and y grows downwards. The random reach makes the outline uneven, and the two
            // points added after the loop close the foot.
            var (s, c) = MathF.SinCos(MathF.PI + i * MathF.PI / 9);
            var reach = random.Next(.86f, 1.12f);
            outline.Add(new(c * 118 * reach, s * 132 * reach + 4));
        }
        outline.AddRange([new(70, 14), new(-70, 14)]);
        var stone = Smooth([.. outline], true);
        brush.PaintShaded(stone, colour, 26, gloss: .4f);

        var seen = brush.ThroughHaze(colour);
        brush.PaintInside(stone, () =>
        {
            for (var i = 0; i < 7; i++)
            {
                var (x, y, size) = (random.Next(-90, 80), random.Next(-105, -12), random.Next(10, 26));
                var face = Blob(x - size, y, x - size * .3f, y - size * .5f, x + size, y - size * .2f, x + size * .6f, y + size * .45f, x - size * .4f,
                    y + size * .5f);
                brush.Fill(face, (i % 2 == 0 ? seen.Lighten(.4f) : seen.Darken(.35f)).A(.28f));
            }
        });
        for (var i = 0; i < 9; i++)
        {
            // Runs from 1.12π to 1.88π, which keeps the nine tufts on the upper side of the stone
            // and away from its foot.
            var (s, c) = MathF.SinCos(MathF.PI * (1.12f + .76f * i / 8));
            var reach = random.Next(.55f, .92f);
            // Three ovals, 11 apart with the middle one 6 higher, make a tuft. The seed chooses
            // the first colour and must not be negative, because the remainder serves as an index.
            for (var k = 0; k < 3; k++)
                brush.PaintShaded(Oval(c * 112 * reach + k * 11 - 10, s * 122 * reach + (k == 1 ? -6 : 0), 9, 7.5f), RockCrustColours[(i + seed) % 3],
                    6, 1.8f, .7f);
        }
    }

    /// <summary>Paints a far ridge: bumps and small growth in one flat colour that melts into the haze at its foot.</summary>
    static void PaintHill(Brush brush, SKColor colour, int seed)
    {
        var random = new Random(seed);
        // The cosine gives one broad hump, 185 high in the middle, and the sine adds small bumps.
        // The maximum with 0 matters beyond about ±1.05, where the cosine turns negative and the
        // power would be NaN.
        float GetRidgeHeight(float relativeX) =>
            -185 * MathF.Pow(Math.Max(0, MathF.Cos(relativeX * 1.5f)), .75f) - 10 * MathF.Sin(relativeX * 9 + seed);

        using var path = new SKPathBuilder();
        var ridge = new List<SKPoint> { new(-340, 60) };
        for (var i = 0; i <= 16; i++) ridge.Add(new((i / 8f - 1) * 310, GetRidgeHeight(i / 8f - 1) + random.Next(-9, 9)));
        ridge.Add(new(340, 60));
        // Ridge and growth go into one path, so that a single fill gives them the same colours
        // without seams.
        Smooth(path, [.. ridge], true);
        for (var i = 0; i < 26; i++)
        {
            var relativeX = random.Next(-.92f, .92f);
            // Sets the foot 10 below the ridge line, because the ridge itself may lie up to 9
            // lower at random and the growth would then hover.
            AddCoralSilhouette(path, i % 4, relativeX * 310, GetRidgeHeight(relativeX) + 10, random.Next(9, 24));
        }
        var seen = brush.ThroughHaze(colour);
        brush.Fill(path.Detach(), VerticalGradient(-225, 20, seen.Lighten(.16f), seen, Mix(seen, brush.HazeColour, .8f)));
    }

    /// <summary>
    /// Adds the contours of one of four shapes: two balls, three fingers, a disc on a stem or five
    /// blades. It fills nothing; the caller does that for the whole path.
    /// </summary>
    static void AddCoralSilhouette(SKPathBuilder path, int kind, float x, float y, float size)
    {
        switch (kind)
        {
            case 0:
                path.AddCircle(x, y, size);
                path.AddCircle(x + size, y + 3, size * .7f);
                break;
            case 1:
                // The middle finger is the tallest: with size 20 it rises 38 above y, the outer
                // ones 26.
                for (var k = -1; k <= 1; k++)
                    path.AddRoundRect(new SKRect(x + (k * .7f - .26f) * size, y - size * (1.9f - Math.Abs(k) * .6f), x + (k * .7f + .26f) * size, y + 12),
                        size * .26f, size * .26f);
                break;
            case 2:
                path.AddOval(EllipseBounds(x, y - size, size * 1.5f, size * .3f));
                path.AddRect(new(x - 4, y - size, x + 4, y + 10));
                break;
            default:
                // Each blade leaves from x - 4 and returns to x + 4. Outer blades lean further and
                // end lower: with size 20 the tips are 40, 35 and 30 above y.
                for (var k = -2; k <= 2; k++)
                {
                    path.MoveTo(x - 4, y + 10);
                    path.QuadTo(x + k * 5, y - size, x + k * 11, y - size * 2 + Math.Abs(k) * 5);
                    path.QuadTo(x + k * 5 + 5, y - size, x + 4, y + 10);
                    path.Close();
                }
                break;
        }
    }

    /// <summary>Paints a column with its capital, or a broken stump if the seed is even.</summary>
    static void PaintColumn(Brush brush, SKColor colour, int seed)
    {
        var isBroken = seed % 2 == 0;
        var height = isBroken ? 210f : 330;
        brush.PaintContactShadow(74);
        brush.PaintShaded(Box(-62, -24, 124, 30, 8), colour, 9);
        brush.PaintShaded(Box(-52, -44, 104, 24, 9), colour, 8);
        var shaft = isBroken
            ? Polygon(-40, -42, -37, -height, -20, -height - 18, -4, -height + 2, 14, -height - 30, 37, -height - 8, 40, -42)
            : Polygon(-40, -42, -34, -height, 34, -height, 40, -42);
        brush.PaintShaded(shaft, colour, 16);
        var seen = brush.ThroughHaze(colour);
        brush.PaintInside(shaft, () =>
        {
            // The lines draw closer towards the top, from 15 to 13 apart, as the shaft narrows.
            // They run 30 past its height to reach the highest point of a broken edge, and
            // PaintInside cuts the rest.
            for (var i = -2; i <= 2; i++)
            {
                brush.PaintLine(i * 15, -40, i * 13, -height - 30, seen.Darken(.38f).A(.5f), 4.4f);
                brush.PaintLine(i * 15 + 4, -40, i * 13 + 4, -height - 30, seen.Lighten(.6f).A(.45f), 2);
            }
        });
        if (!isBroken)
        {
            brush.PaintShaded(Box(-46, -height - 18, 92, 22, 8), colour, 8);
            brush.PaintShaded(Box(-60, -height - 42, 120, 27, 7), colour, 9);
            foreach (var side in BothSides)
            {
                brush.PaintShaded(Oval(side * 50, -height - 10, 15), colour, 7);
                brush.PaintDot(side * 50, -height - 10, 5, seen.Darken(.35f));
            }
        }
        // Fractions of the height keep the moss on the shaft for a stump as well as for a whole
        // column.
        foreach (var (x, y) in new[] { (-30f, -height * .5f), (24, -height * .25f) })
            brush.PaintShaded(Blob(x - 17, y, x - 4, y - 9, x + 15, y - 3, x + 11, y + 14, x + 3, y + 8, x - 4, y + 20, x - 11, y + 8), Moss, 6,
                1.6f);
    }

    static void PaintArch(Brush brush, SKColor colour, int seed)
    {
        // Seed 1 is odd, so both columns are whole whatever the arch's own seed. Their tops lie at
        // -330 - 42 = -372, where the curved part below begins, so a new column height needs a new
        // path here.
        brush.PaintAt(-130, 0, 1, () => PaintColumn(brush, colour, 1));
        brush.PaintAt(130, 0, 1, () => PaintColumn(brush, colour, 1));
        brush.PaintShaded(ParsePath("M-196,-372 L-196,-420 Q0,-590 196,-420 L196,-372 L84,-372 Q0,-452 -84,-372Z"), colour, 18);
        var seen = brush.ThroughHaze(colour);
        // Draws the joints between the stones; a * a lowers them along the curve. At a = 0 the
        // line goes from -412 to -500, at a = .9 from about -388 to -450.
        foreach (var a in (float[])[-.9f, -.45f, 0, .45f, .9f])
            brush.PaintLine(a * 92, -412 + a * a * 30, a * 150, -500 + a * a * 62, seen.Darken(.4f).A(.55f), 3.4f);
        // Follows the joints to cover most of the middle one.
        brush.PaintShaded(Blob(-36, -506, -30, -548, 0, -562, 30, -548, 36, -506, 24, -440, 0, -432, -24, -440), colour.Lighten(.12f), 10);
        brush.PaintShaded(Blob(-150, -446, -120, -474, -70, -494, -64, -470, -76, -444, -88, -462, -104, -430, -118, -452, -138, -420), Moss, 8, 2);
    }
}
