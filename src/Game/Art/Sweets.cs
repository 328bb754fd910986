/*
 * Draws the sweets as vector art, from a table of painters that is indexed by series and level. A
 * request creates a painting that sets up the origin and scale, draws the shadow and then runs the
 * one painter from the table. The painters work in a common space with the origin near the middle
 * and y pointing down, and build each sweet from back to front with the small helpers at the end
 * of the class. The grey version runs the same painting through a colour filter, so both have the
 * same outline. Apart from constant colours and the table, nothing is kept between calls.
 */
using Coralby.Engine;
using SkiaSharp;
using static Coralby.Game.Art.Palette;

namespace Coralby.Game.Art;

/// <summary>
/// Three series of sweets with ten levels each: candies, ices and cakes. All have the same size and stand on their shadow; higher levels look richer.
/// </summary>
public static class Sweets
{
    /// <summary>
    /// The side of the square picture. With the origin and scale set in CreatePainting, painters
    /// have about 51 to each side, 53 above and 48 below before they reach its edge.
    /// </summary>
    const float Size = 96;

    /// <summary>
    /// Only the colours that Palette doesn't supply to this class; names such as Pink, Gold and
    /// Leaf come from there.
    /// </summary>
    static readonly SKColor Cream = new(0xFFFFF6E6), Chocolate = new(0xFF8A4B2D), Dough = new(0xFFF0B871), Waffle = new(0xFFE9A552),
        Mint = new(0xFF7FE0C0);

    /// <summary>
    /// The outer index is the series, the inner one the level, both 0-based here. The position
    /// alone decides the level, so a painter inserted in the middle moves all later ones up by a
    /// level. Within a painter, later calls cover earlier ones.
    /// </summary>
    static readonly Action<SKCanvas>[][] sweetPainters =
    [
        [
            static c => PaintBall(c, 0, 5, 34, Pink),
            static c =>
            {
                PaintBall(c, 0, 4, 35, Sky);
                // The oval repeats the ball's centre and radius, because it is the clip for the
                // stripe. If the ball changes, both bands must change with it, or they end short
                // of its edge or spill over it.
                PaintBand(c, Ink.Oval(0, 4, 35), "M-40,24 Q0,-14 40,18", 10);
                PaintBand(c, Ink.Oval(0, 4, 35), "M-40,40 Q0,4 40,36", 5);
            },
            static c =>
            {
                // The twisted ends of the wrapper come before the ball, which reaches to x 31 and
                // so hides their inner ends at 22.
                foreach (var side in Ink.BothSides)
                    Ink.PaintShaded(c, Ink.ParsePath($"M{side * 22},8 L{side * 46},-14 Q{side * 39},8 {side * 46},28Z").Rounded(4), Leaf);
                PaintBall(c, 0, 8, 31, Leaf);
                PaintBand(c, Ink.Oval(0, 8, 31), "M-16,-28 Q4,8 -16,44", 9);
                PaintBand(c, Ink.Oval(0, 8, 31), "M8,-28 Q28,8 8,44", 9);
            },
            static c =>
            {
                var heart = Ink.ParsePath("M0,40 C-56,4 -41,-38 -14,-32 Q-2,-29 0,-17 Q2,-29 14,-32 C41,-38 56,4 0,40Z");
                Ink.PaintShaded(c, heart, Red, 2.6f, .7f);
                Ink.PaintGleam(c, -18, -16, 9, 5);
            },
            static c =>
            {
                Ink.PaintShaded(c, Ink.Star(43, 5, .56f, 9).PlacedAt(0, 5), Gold, 2.6f, .7f);
                Ink.PaintGleam(c, -8, -14, 8, 4);
                PaintDots(c, White, (-12, 8), (12, 6), (0, 18));
            },
            static c =>
            {
                // The stick starts at 8 but the ball reaches down to 16, so the ball has to be
                // painted second to hide the stick's top.
                PaintStick(c, 0, 8);
                PaintBall(c, 0, -12, 28, Coral);
                PaintSwirl(c, 0, -12, 21);
            },
            static c =>
            {
                var cane = Ink.ThickLine("M-12,38 V-14 Q-12,-34 6,-34 Q24,-34 24,-14", 17);
                Ink.PaintShaded(c, cane, Cream, 2.6f, .4f);
                // The slanted stripes run past the cane on both sides and are trimmed by the clip.
                // The clip ends with this statement, so the bow below can stick out.
                using (c.ClipTo(cane)) for (var i = -3; i < 6; i++) Ink.PaintLine(c, $"M-30,{i * 17 + 8} L34,{i * 17 - 16}", Red, 7);
                PaintBow(c, -12, 12, Leaf);
            },
            static c =>
            {
                // Joined into one outline, so that the parts are shaded as a single body instead
                // of separate overlapping ovals.
                var bear = Ink.Join(Ink.Oval(0, 12, 22, 24), Ink.Oval(0, -16, 20), Ink.Oval(-15, -31, 8), Ink.Oval(15, -31, 8), Ink.Oval(-20, 8, 8, 12),
                    Ink.Oval(20, 8, 8, 12), Ink.Oval(-13, 34, 10), Ink.Oval(13, 34, 10));
                Ink.PaintShaded(c, bear, Violet, 2.6f, .75f);
                PaintDots(c, Ink.Tone(Violet, -.5f), (-7, -18), (7, -18), (0, -11));
                Ink.PaintGleam(c, -9, 4, 6, 10, 10, .6f);
            },
            static c =>
            {
                PaintStick(c, -9, 8);
                PaintStick(c, 9, 8);
                PaintBall(c, -15, -10, 22, Lagoon);
                PaintSwirl(c, -15, -10, 16);
                // The balls overlap between x -9 and 7; the right one is painted later and so
                // stands in front.
                PaintBall(c, 15, -14, 24, Pink);
                PaintSwirl(c, 15, -14, 18);
                PaintBow(c, 0, 16, Gold);
            },
            static c =>
            {
                // The last level of each series has a glow, painted first so that it stays behind
                // the sweet, and a crown. Its radius of 47 nearly fills the picture.
                Ink.PaintGlow(c, 0, 0, 47, Gold);
                Icons.PaintGem(c, Pink, .82f, 0, 6);
                PaintCrown(c, 0, -31);
                Ink.PaintSparkle(c, -34, 20, 10);
            },
        ],
        [
            static c =>
            {
                var cube = Ink.Box(-31, -23, 62, 62, 15);
                Ink.PaintShaded(c, cube, Sky, 2.6f, .8f);
                Ink.PaintLine(c, "M-17,25 Q-19,4 -15,-8", White.A(.5f), 5);
                Ink.PaintGleam(c, -12, -11, 11, 5);
            },
            static c =>
            {
                // The ice reaches down to 22, so it covers the top 6 units of the stick.
                PaintWoodenStick(c, 16);
                Ink.PaintShaded(c, Ink.Box(-24, -40, 48, 62, 20), Red, 2.6f, .7f);
                Ink.PaintLine(c, "M-9,-26 V9 M9,-26 V9", Ink.Tone(Red, -.25f).A(.6f), 6);
            },
            static c =>
            {
                // The cone's upper edge lies at 0 and the scoop reaches below it, so the cone must
                // come first for the ice to sit in it.
                PaintCone(c, 10);
                PaintScoop(c, 0, -12, 27, Pink);
            },
            static c =>
            {
                PaintWoodenStick(c, 18);
                var bar = Ink.Box(-25, -40, 50, 62, 20);
                Ink.PaintShaded(c, bar, Chocolate, 2.6f, .6f);
                // The wavy cream is wider than the bar and is cut to its shape, which gives it the
                // bar's round corners.
                using (c.ClipTo(bar)) Ink.FillShape(c, Ink.ParsePath("M-28,4 Q-14,13 0,4 T28,4 V30 H-28Z"), Cream);
                PaintDots(c, Gold, (-12, -24), (7, -16), (-8, -8), (10, -30), (15, -6));
            },
            static c =>
            {
                PaintCone(c, 14);
                PaintScoop(c, -12, -4, 17, Mint);
                PaintScoop(c, 12, -4, 17, Pink);
                PaintScoop(c, 0, -22, 18, Cream);
            },
            static c =>
            {
                PaintCone(c, 10);
                Ink.PaintShaded(c, Ink.Join(Ink.Oval(0, 2, 24, 11), Ink.Oval(0, -11, 18, 10), Ink.Oval(0, -23, 11, 8),
                    Ink.ParsePath("M-7,-26 Q0,-48 8,-27Z")), Cream, 2.6f, .5f);
                PaintDots(c, Red, (-12, 0), (6, -12), (14, 3), (-5, -20));
                PaintCherry(c, 4, -38);
            },
            static c =>
            {
                PaintBowl(c, Lagoon);
                PaintScoop(c, -13, 0, 16, Chocolate);
                PaintScoop(c, 13, 0, 16, Pink);
                PaintScoop(c, 0, -14, 17, Cream);
                PaintCherry(c, 0, -34);
            },
            static c =>
            {
                PaintGlass(c, Coral);
                PaintScoop(c, 0, -16, 20, Cream);
                PaintCherry(c, -8, -34);
                Ink.PaintShaded(c, Ink.ThickLine("M10,-24 L24,-44", 6), Sky, 2);
            },
            static c =>
            {
                PaintBowl(c, Violet);
                // The two wafers are painted between bowl and scoops, so that they seem to be
                // stuck in behind the ice.
                foreach (var side in Ink.BothSides)
                    Ink.PaintShaded(c, Ink.ParsePath($"M{side * 42},-2 Q{side * 26},-32 0,-20 L0,4Z").Rounded(5), Gold, 2.4f, .5f);
                PaintScoop(c, -14, -6, 15, Pink);
                PaintScoop(c, 14, -6, 15, Mint);
                PaintScoop(c, 0, -18, 16, Cream);
                PaintDrip(c, 0, -27, Chocolate);
                PaintCherry(c, 0, -38);
            },
            static c =>
            {
                Ink.PaintGlow(c, 0, 0, 47, Sky);
                PaintBowl(c, Gold);
                PaintScoop(c, -17, -2, 15, Pink);
                PaintScoop(c, 17, -2, 15, Mint);
                PaintScoop(c, 0, -6, 16, Sky);
                PaintScoop(c, -8, -20, 14, Cream);
                PaintScoop(c, 9, -21, 14, Violet);
                PaintCrown(c, 0, -36);
                Ink.PaintSparkle(c, 34, -22, 10);
            },
        ],
        [
            static c =>
            {
                Ink.PaintShaded(c, Ink.Oval(0, 5, 36, 34), Dough, 2.6f, .5f);
                foreach (var (x, y, size) in new[] { (-15f, -7f, 5f), (9, -14, 5.5f), (4, 9, 6), (-15, 17, 5.5f), (21, 4, 5), (13, 25, 4.5f), (-3, -3, 3.5f) })
                    Ink.PaintShaded(c, Ink.Oval(x, y, size), Chocolate, 0, .5f);
            },
            static c =>
            {
                var ring = Ink.Oval(0, 5, 37, 34);
                Ink.PaintShaded(c, ring, Dough, 2.6f, .5f);
                Ink.PaintShaded(c, Ink.Oval(0, 1, 32, 28), Pink, 0, .6f);
                // The hole is painted in dark dough, not cut out, so nothing behind the ring shows
                // through.
                Ink.PaintShaded(c, Ink.Oval(0, 4, 11, 8.5f), Ink.Tone(Dough, -.35f), 2);
                PaintDots(c, Cream, (-19, -10), (-4, -19), (17, -12), (23, 5), (-23, 6), (-12, 18), (10, 19));
                PaintDots(c, Gold, (6, -13), (-13, 0), (18, 14));
            },
            static c =>
            {
                // Lower shell, filling, upper shell: each overlaps the one before by 3 or 4 units,
                // so no gap opens between them.
                Ink.PaintShaded(c, Ink.Box(-35, 9, 70, 30, 14), Lagoon, 2.6f, .5f);
                Ink.PaintShaded(c, Ink.Box(-32, -4, 64, 16, 8), Cream, 2, .4f);
                Ink.PaintShaded(c, Ink.Box(-35, -32, 70, 32, 18), Lagoon, 2.6f, .7f);
                Ink.PaintGleam(c, -16, -23, 11, 4);
            },
            static c =>
            {
                PaintPaperCup(c, Sky);
                // The dough reaches down to 10, over the cup's edge at 4, and therefore has to
                // follow the cup.
                Ink.PaintShaded(c, Ink.Join(Ink.Oval(-15, -6, 17, 16), Ink.Oval(15, -6, 17, 16), Ink.Oval(0, -15, 20, 18)), Chocolate, 2.6f, .5f);
                PaintDots(c, Gold, (-12, -12), (4, -20), (15, -6));
            },
            static c =>
            {
                PaintPaperCup(c, Coral);
                PaintWhippedCream(c, Pink);
                PaintCherry(c, 0, -34);
            },
            static c =>
            {
                // Moves the whole slice, cherry included, until the painter ends. Its lower edge
                // at 24 comes to about 39, close to the middle of the shadow at 40.
                using var lower = c.Transform(0, 14, 1.06f);
                var slice = Ink.ParsePath("M-38,24 L36,24 L36,-8 L-38,8Z").Rounded(5);
                Ink.PaintShaded(c, slice, Dough, 2.6f, .4f);
                using (c.ClipTo(slice)) Ink.PaintLine(c, "M-44,20 L44,8", Red, 6);
                Ink.PaintShaded(c, Ink.ParsePath("M-39,8 L-2,-28 Q22,-28 37,-8Z").Rounded(6), Cream, 2.6f, .4f);
                PaintCherry(c, 8, -28);
            },
            static c =>
            {
                using var lower = c.Transform(0, 3);
                Ink.PaintShaded(c, Ink.Oval(0, 0, 36), Chocolate, 2.6f, .5f);
                Ink.PaintShaded(c, Ink.Oval(0, 0, 29), Dough, 0, .5f);
                PaintSwirl(c, 0, 0, 25, Cream);
                Ink.FillShape(c, Ink.Oval(0, 0, 5), Red);
            },
            static c =>
            {
                PaintTier(c, 0, 38, 36, Pink, Cream);
                PaintBerries(c, -13);
            },
            static c =>
            {
                // Tiers are painted from the bottom up. The upper one ends at 12.5, within the top
                // of the lower one, which spans about 3 to 25, so it seems to stand on it.
                PaintTier(c, 14, 36, 26, Sky, Cream);
                PaintTier(c, -16, 25, 26, Pink, Cream);
                PaintBerries(c, -27);
            },
            static c =>
            {
                Ink.PaintGlow(c, 0, 0, 47, Pink);
                PaintTier(c, 20, 38, 22, Violet, Cream);
                PaintTier(c, -2, 28, 22, Pink, Cream);
                PaintTier(c, -23, 18, 18, Gold, Cream);
                // The crown's foot comes to -26, just inside the top of the highest tier, whose
                // rear edge is at about -28.
                PaintCrown(c, 0, -35);
            },
        ],
    ];

    static SKColor White => SKColors.White;

    /// <summary>Returns a sweet by its series and level, both 1-based.</summary>
    public static Painting CreatePainting(int lineId, int level) => new(Size, Size, c =>
    {
        // Puts the origin at (48, 50) and holds for both the shadow and the sweet. Painters must
        // therefore let their sweet end near y 40, where the shadow lies.
        using var place = c.Transform(Size / 2, Size / 2 + 2, .94f);
        Ink.FillShape(c, Ink.Oval(0, 40, 32, 6), DeepBlue.A(.26f), 3);
        // Series 2 and level 3 give sweetPainters[1][2], the cone with a pink scoop. Numbers
        // outside the table throw only when the picture is painted, not when the painting is
        // created.
        sweetPainters[lineId - 1][level - 1](c);
    })
    { OuterMargins = Ink.UniformMargins(6) };

    /// <summary>The grey shape of a sweet that the player hasn't had yet.</summary>
    public static Painting Unknown(int lineId, int level) => new(Size, Size, c =>
    {
        // SrcIn keeps the opacity of what was drawn and replaces its colour with Slate, so soft
        // edges and the shadow stay soft.
        using var shade = new SKPaint { ColorFilter = SKColorFilter.CreateBlendMode(Slate, SKBlendMode.SrcIn) };
        // The layer collects the complete sweet, and the filter is applied once, when Restore
        // merges it into the canvas. The margins equal those of the coloured sweet, so the two
        // pictures match in size.
        c.SaveLayer(shade);
        CreatePainting(lineId, level).Paint(c);
        c.Restore();
    })
    { OuterMargins = Ink.UniformMargins(6) };

    static void PaintBall(SKCanvas c, float x, float y, float radius, SKColor colour)
    {
        Ink.PaintShaded(c, Ink.Oval(x, y, radius), colour, 2.6f, .7f);
        // The gleam is offset in proportion to the radius, towards the upper left, as on scoops
        // and cherries, so that the light seems to come from one side.
        Ink.PaintGleam(c, x - radius * .42f, y - radius * .48f, radius * .28f, radius * .15f);
    }

    /// <summary>
    /// The path data is in the painter's coordinates, not relative to the sweet. Lines may run
    /// beyond the sweet, since the clip cuts them; it ends with the method.
    /// </summary>
    static void PaintBand(SKCanvas c, SKPath sweet, string pathData, float width)
    {
        using var inside = c.ClipTo(sweet);
        Ink.PaintLine(c, pathData, White.A(.85f), width);
    }

    static void PaintDots(SKCanvas c, SKColor colour, params ReadOnlySpan<(float X, float Y)> dotCentres)
    {
        foreach (var (x, y) in dotCentres) Ink.FillShape(c, Ink.Oval(x, y, 3.4f), colour);
    }

    /// <summary>
    /// The spiral is drawn for a radius of 20 and scaled, line width included: a radius of 16 turns
    /// the width of 5 into 4. Without a colour it is nearly opaque white.
    /// </summary>
    static void PaintSwirl(SKCanvas c, float x, float y, float radius, SKColor? colour = null)
    {
        using var place = c.Transform(x, y, radius / 20);
        Ink.PaintLine(c, "M0,0 Q6,-6 8,1 Q8,10 -2,10 Q-13,8 -12,-4 Q-9,-17 5,-16 Q19,-13 18,3", colour ?? White.A(.9f), 5);
    }

    /// <summary>
    /// Here x is the middle and y the upper end; a stick from 8 ends at 42.
    /// </summary>
    static void PaintStick(SKCanvas c, float x, float y) => Ink.PaintShaded(c, Ink.Box(x - 3.5f, y, 7, 34, 3), Cream, 2, .3f);

    static void PaintWoodenStick(SKCanvas c, float y) => Ink.PaintShaded(c, Ink.Box(-4.5f, y, 9, 24, 4), Waffle, 2, .3f);

    static void PaintBow(SKCanvas c, float x, float y, SKColor colour)
    {
        foreach (var side in Ink.BothSides)
            Ink.PaintShaded(c, Ink.ParsePath($"M{x},{y} L{x + side * 18},{y - 11} Q{x + side * 14},{y} {x + side * 18},{y + 11}Z")
                .Rounded(4), colour, 2.2f, .5f);
        // The knot comes last, to cover the point where both loops meet.
        Ink.PaintShaded(c, Ink.Oval(x, y, 5), Ink.Tone(colour, .2f), 2, .5f);
    }

    /// <summary>
    /// The crown's foot is 9 below y and its middle tip 13 above, so y has to be 9 above the place
    /// where it should rest.
    /// </summary>
    static void PaintCrown(SKCanvas c, float x, float y)
    {
        Ink.PaintShaded(c, Ink.ParsePath($"M{x - 15},{y + 9} L{x - 19},{y - 8} L{x - 8},{y - 1} L{x},{y - 13} L{x + 8},{y - 1} L{x + 19},{y - 8} L{x + 15},{y + 9}Z")
            .Rounded(2.5f), Gold, 2.2f, .6f);
        Ink.FillShape(c, Ink.Oval(x, y + 3, 3), Red);
    }

    /// <summary>
    /// The rim lies 10 above topY, while the tip stays at about 41; a larger topY makes a shorter
    /// cone, not a lower one.
    /// </summary>
    static void PaintCone(SKCanvas c, float topY)
    {
        var cone = Ink.ParsePath($"M-20,{topY - 10} L20,{topY - 10} L2,40 Q0,43 -2,40Z").Rounded(3);
        Ink.PaintShaded(c, cone, Waffle, 2.4f, .4f);
        using var inside = c.ClipTo(cone);
        // Two sets of parallel lines cross to form the waffle, and the clip trims them. They begin
        // at y -10, so topY must be at least 0 for the pattern to reach the rim.
        for (var i = -3; i < 5; i++) Ink.PaintLine(c, $"M{i * 12 - 30},-10 l40,60 M{i * 12 + 20},-10 l-40,60", Ink.Tone(Waffle, -.25f).A(.6f), 2);
    }

    static void PaintScoop(SKCanvas c, float x, float y, float radius, SKColor colour)
    {
        // Five small ovals form the ruffled lower edge. For a radius of 20 their centres are 8.8
        // apart, and the edge extends to 23.6 on both sides, a little wider than the scoop.
        var rim = Enumerable.Range(-2, 5).Select(i => Ink.Oval(x + i * radius * .44f, y + radius * .62f, radius * .3f));
        Ink.PaintShaded(c, Ink.Join(rim.Append(Ink.Oval(x, y, radius))), colour, 2.4f, .6f);
        Ink.PaintGleam(c, x - radius * .4f, y - radius * .45f, radius * .26f, radius * .14f);
    }

    static void PaintCherry(SKCanvas c, float x, float y)
    {
        // The stem starts at the cherry's centre, so the fruit is painted over its lower end.
        Ink.PaintLine(c, $"M{x},{y} q3,-8 10,-9", Ink.Tone(Leaf, -.3f), 2.6f);
        Ink.PaintShaded(c, Ink.Oval(x, y, 7.5f), Red, 2, .7f);
        Ink.PaintGleam(c, x - 2.5f, y - 3, 2.4f, 1.4f);
    }

    static void PaintBowl(SKCanvas c, SKColor colour)
    {
        // Stem and foot come first, because the bowl's underside covers the top of the stem. The
        // position is fixed, with the rim at y 4; callers arrange their scoops around it.
        Ink.PaintShaded(c, Ink.Join(Ink.Box(-4, 26, 8, 12), Ink.Oval(0, 39, 18, 4.5f)), colour, 2.2f, .5f);
        Ink.PaintShaded(c, Ink.ParsePath("M-35,4 H35 Q32,30 0,30 Q-32,30 -35,4Z").Rounded(3), colour, 2.6f, .7f);
    }

    static void PaintGlass(SKCanvas c, SKColor colour)
    {
        var glass = Ink.ParsePath("M-22,-12 H22 L15,40 H-15Z").Rounded(5);
        Ink.PaintShaded(c, glass, colour, 2.6f, .6f);
        using var inside = c.ClipTo(glass);
        // The light layer at the top is a plain box wider than the glass, and the clip fits it to
        // the slanting sides.
        Ink.FillShape(c, Ink.Box(-30, -14, 60, 14), Ink.Tone(colour, .5f));
        Ink.PaintLine(c, "M-12,2 L-9,32", White.A(.6f), 5);
    }

    /// <summary>
    /// An arch on top, and three drips below that reach about 8, 9 and 7 under y from right to
    /// left, uneven so that the sauce looks runny.
    /// </summary>
    static void PaintDrip(SKCanvas c, float x, float y, SKColor colour) =>
        Ink.PaintShaded(c, Ink.ParsePath($"M{x - 14},{y + 4} Q{x},{y - 14} {x + 14},{y + 4} "
            + $"Q{x + 9},{y + 12} {x + 4},{y + 4} Q{x - 2},{y + 14} {x - 7},{y + 4} Q{x - 11},{y + 10} {x - 14},{y + 4}Z"), colour, 2, .5f);

    static void PaintPaperCup(SKCanvas c, SKColor colour)
    {
        var paper = Ink.ParsePath("M-28,4 H28 L20,38 H-20Z").Rounded(4);
        Ink.PaintShaded(c, paper, colour, 2.6f, .4f);
        using var inside = c.ClipTo(paper);
        // The folds converge like the cup: the outermost goes from x 27 at the top to 19.5 at the
        // bottom, while the side goes from 28 to 20.
        for (var i = -3; i <= 3; i++) Ink.PaintLine(c, $"M{i * 9},0 L{i * 6.5f},42", Ink.Tone(colour, -.25f).A(.6f), 2.4f);
    }

    static void PaintWhippedCream(SKCanvas c, SKColor colour)
    {
        // Three ovals, each narrower than the one below, in a fixed place that suits the paper
        // cup; the lowest covers the cup's edge.
        Ink.PaintShaded(c, Ink.Join(Ink.Oval(0, 4, 31, 12), Ink.Oval(0, -9, 23, 11), Ink.Oval(0, -21, 14, 9)), colour, 2.6f, .6f);
        Ink.PaintLine(c, "M-22,6 Q0,14 24,2 M-16,-8 Q0,-1 17,-11", Ink.Tone(colour, -.2f).A(.55f), 3);
        PaintDots(c, White, (-14, 0), (12, -4), (2, -15), (18, 7));
    }

    /// <summary>Paints a round layer of cake with icing down its side.</summary>
    static void PaintTier(SKCanvas c, float y, float radius, float height, SKColor colour, SKColor icingColour)
    {
        // The given y is the centre of the top surface, whose flat oval makes the cake look as if
        // seen slightly from above.
        var top = Ink.Oval(0, y, radius, radius * .3f);
        // The side is shorter than the height by a fifth of the radius, and the lower oval adds
        // three tenths. With y 0, radius 38 and height 36, the centre of the base is at 28.4 and
        // the front edge at 39.8.
        Ink.PaintShaded(c, Ink.Join(top, Ink.Box(-radius, y, 2 * radius, height - radius * .2f), top.PlacedAt(0, height - radius * .2f)), colour,
            2.6f, .5f);
        // Even numbers give the long drips, at the middle and the outer ends, and odd ones the
        // short drips between. The outer drips end at .98 of the radius, so they stay on the cake.
        var drips = Enumerable.Range(-2, 5)
            .Select(i => Ink.Box(i * radius * .42f - radius * .14f, y, radius * .28f, height * (i % 2 == 0 ? .62f : .4f), radius * .14f));
        // The top surface joins the drips into one piece of icing and hides their upper ends.
        Ink.PaintShaded(c, Ink.Join(drips.Append(top)), icingColour, 2, .3f);
    }

    static void PaintBerries(SKCanvas c, float y)
    {
        // The outer cherries sit 3 lower than the middle one, which follows the curve of the round
        // top: for y -13, the centres are at -6, -9 and -6.
        for (var i = -1; i <= 1; i++) PaintCherry(c, i * 15, y + 4 + Math.Abs(i) * 3);
    }
}
