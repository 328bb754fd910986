/*
 * Builds each picture as a Painting with a size, a paint delegate and margins for shadows and
 * edges that reach beyond that size. The penguin's two views share one frame, which paints the
 * shadow and feet before handing over to the front or back painter, and both of those use the same
 * body, flipper, eye and scarf. Floe and Island build ice in the same way, from a top outline and
 * lowered copies of it. Within each delegate the order of the calls decides what covers what.
 * Fixed pictures are static fields, while those that depend on an argument are made by methods.
 */
using Coralby.Engine;
using SkiaSharp;
using static Coralby.Game.Art.Palette;

namespace Coralby.Game.Art;

/// <summary>Pictures of the penguin that hops around its island, and of the island, the floes and the die.</summary>
public static class PenguinArt
{
    static readonly SKColor coatColour = new(0xFF35538F), snowColour = new(0xFFF6FCFF);

    /// <summary>The penguin from the front. It looks to the lower left.</summary>
    public static readonly Painting Front = CreatePainting(isFromBehind: false);

    /// <summary>The penguin from behind. It looks to the upper right, and shows half of its face.</summary>
    public static readonly Painting Back = CreatePainting(isFromBehind: true);

    /// <summary>
    /// Static fields get their values in the order of the text, and Front and Back come before body
    /// and flipper. The delegate may therefore read those two shapes only when it paints, not while
    /// the Painting is being constructed.
    /// </summary>
    static Painting CreatePainting(bool isFromBehind) => new(140, 150, c =>
    {
        using var place = c.Transform(70, 76, 1.36f);
        // The shadow ends at 76 + (47 + 9) * 1.36 = 152, below the height of 150, so it needs the
        // outer margin.
        Ink.FillShape(c, Ink.Oval(0, 47, 36, 9), Ink.Tone(Sky, -.45f).A(.35f), 3);
        // Shifts both feet 3 units towards the side the penguin looks to. For the sides -1 and 1
        // they are at -18 and 12 from the front, and at -12 and 18 from behind.
        foreach (var side in Ink.BothSides) Ink.PaintShaded(c, Ink.Oval(side * 15 - (isFromBehind ? -3 : 3), 45, 13, 7), Amber, 2.2f, .7f);
        if (isFromBehind) PaintBackView(c);
        else PaintFrontView(c);
    })
    { OuterMargins = Ink.UniformMargins(8) };

    /// <summary>
    /// The body serves both as a painted shape and as the clip for the white patches. The flipper
    /// is drawn for the right side, and a horizontal scale of -1 mirrors it to the left.
    /// </summary>
    static readonly SKPath body = Ink.ParsePath("M0,-49 C25,-49 32,-30 34,-8 C38,20 32,45 0,46 C-32,45 -38,20 -34,-8 C-32,-30 -25,-49 0,-49Z"),
        flipper = Ink.ParsePath("M26,-6 C42,0 52,16 49,30 C38,30 28,20 23,10Z");

    static void PaintFrontView(SKCanvas c)
    {
        // This flipper comes before the body, which hides its root. The other one is painted near
        // the end, over body and scarf, so that it seems nearer.
        Ink.PaintShaded(c, flipper.PlacedAt(0, 0, -1, 0, 1), coatColour, 2.4f, .5f);
        Ink.PaintShaded(c, body, coatColour, 2.8f, .6f);
        using (c.ClipTo(body))
        {
            // Two ovals around the eyes and one for the belly become a single patch, so no seams
            // show where they overlap. The belly oval ends at 22 + 28 = 50 while the body ends at
            // 46, so the clip is needed to keep the white off the feet.
            var white = Ink.Join(Ink.Oval(-15, -19, 15, 17), Ink.Oval(9, -19, 15, 17), Ink.Oval(-3, 22, 25, 28));
            Ink.PaintShaded(c, white, snowColour, 0, 0, .35f);
        }
        // The eyes at -16 and 9 have their middle at -3.5 and the beak has its own at -4. This
        // shift to the left turns the face; move these parts and the white patch together.
        PaintEye(c, -16);
        PaintEye(c, 9);
        Ink.FillShape(c, Ink.Oval(-24, -9, 5, 3.4f), Pink.A(.75f));
        Ink.FillShape(c, Ink.Oval(16, -9, 5, 3.4f), Pink.A(.75f));
        Ink.PaintShaded(c, Ink.ParsePath("M-13,-13 C-8,-17 1,-17 5,-13 C1,-4 -9,-3 -13,-13Z"), Amber, 2, .7f);
        PaintScarf(c);
        Ink.PaintShaded(c, Ink.ParsePath("M14,7 L27,4 L33,26 L20,31Z").Rounded(4), Coral, 2.2f, .5f);
        Ink.PaintLine(c, "M22,24 L30,21", SKColors.White.A(.8f), 3);
        Ink.PaintShaded(c, flipper.PlacedAt(2, 2, .92f), coatColour, 2.4f, .5f);
        Ink.PaintGleam(c, 12, -39, 8, 3.6f, 26, .55f);
    }

    static void PaintBackView(SKCanvas c)
    {
        // The tail is painted before the body, which covers its upper part and leaves the tip
        // showing.
        Ink.PaintShaded(c, Ink.ParsePath("M-7,36 C-4,48 4,50 9,38Z"), Ink.Tone(coatColour, -.1f), 2.2f, .3f);
        Ink.PaintShaded(c, flipper.PlacedAt(0, 0, -1, 0, 1), coatColour, 2.4f, .5f);
        Ink.PaintShaded(c, flipper, coatColour, 2.4f, .5f);
        Ink.PaintShaded(c, body, coatColour, 2.8f, .6f);
        // One white patch is enough for the half of the face that shows. It reaches x = 46, well
        // past the side of the body, and the clip trims it to the outline.
        using (c.ClipTo(body)) Ink.PaintShaded(c, Ink.Oval(29, -19, 17, 18), snowColour, 0, 0, .35f);
        PaintEye(c, 20);
        Ink.FillShape(c, Ink.Oval(15, -8, 5, 3.4f), Pink.A(.75f));
        // Painted outside the clip, because the beak has to stick out past the side of the body.
        Ink.PaintShaded(c, Ink.ParsePath("M30,-17 L42,-13 L31,-8Z").Rounded(2), Amber, 2, .6f);
        PaintScarf(c);
        Ink.PaintShaded(c, Ink.ParsePath("M-22,7 L-9,10 L-12,34 L-25,30Z").Rounded(4), Coral, 2.2f, .5f);
        Ink.PaintLine(c, "M-23,25 L-14,28", SKColors.White.A(.8f), 3);
        Ink.PaintGleam(c, -12, -36, 10, 4.6f, -28, .5f);
    }

    static void PaintEye(SKCanvas c, float x)
    {
        Ink.FillShape(c, Ink.Oval(x, -20, 5.6f, 7.4f), NearBlack);
        Ink.FillShape(c, Ink.Oval(x - 1.6f, -23, 2.2f, 2.6f), SKColors.White);
        Ink.FillShape(c, Ink.Oval(x + 1.8f, -17, 1.1f), SKColors.White.A(.8f));
    }

    static void PaintScarf(SKCanvas c)
    {
        var band = Ink.ParsePath("M-34,-4 C-16,7 16,7 34,-4 L35,7 C16,18 -16,18 -35,7Z").Rounded(4);
        Ink.PaintShaded(c, band, Coral, 2.2f, .6f);
        // The stripes run from y = -6 to 20, longer than the band is high, and the clip cuts them
        // to its curved edges. It lasts until the method returns, so anything added below would be
        // cut to the band as well.
        using var inside = c.ClipTo(band);
        foreach (var x in new[] { -22f, -4, 14 }) Ink.PaintLine(c, $"M{x},-6 L{x + 3},20", SKColors.White.A(.7f), 4);
    }

    /// <summary>A floe of ice, seen diagonally from above. The seed changes its shape a little.</summary>
    public static Painting Floe(int seed, float width = 112, float height = 76, float thickness = 15) => new(width, height, c =>
    {
        // Created inside the delegate, so each paint starts again from the seed and gets the same
        // outline. The order of the NextSingle calls is part of the shape: another call between
        // them would change the floe for every seed.
        var random = new Random(seed);
        var points = new SKPoint[9];
        for (var i = 0; i < points.Length; i++)
        {
            // The nine points are 40 degrees apart and each moves forward by less than 10, so they
            // stay in order and the outline can't cross itself. Point 2, for example, lies between
            // 80 and 90 degrees.
            var (sine, cosine) = MathF.SinCos((i + .25f * random.NextSingle()) * MathF.Tau / points.Length);
            // At least .93 and below 1, so the points stay within the width and height of the
            // picture.
            var reach = .93f + .07f * random.NextSingle();
            points[i] = new(width / 2 + cosine * width / 2 * reach, height / 2 + sine * height / 2 * reach);
        }
        using var outline = new SKPathBuilder();
        outline.AddPoly(points, true);
        var top = outline.Detach().Rounded(width * .13f);
        // Joins the top with copies of it, 7.5 and 15 units lower at the default thickness, into
        // the side of the ice. The top is painted over it later, which leaves the lower rim
        // visible.
        var foot = Ink.Join(top, top.PlacedAt(0, thickness * .5f), top.PlacedAt(0, thickness));
        // At the default thickness the shadow lies 8.25 below a foot that is itself 15 deep, so it
        // reaches 23.25 below the top before blurring. The bottom margin grows with the thickness
        // to hold this, and is 40 here.
        Ink.FillShape(c, foot.PlacedAt(0, thickness * .55f), Ink.Tone(Sky, -.42f).A(.34f), 5);
        Ink.PaintLine(c, top.PlacedAt(0, thickness + 1), SKColors.White.A(.7f), 5);
        Ink.PaintShaded(c, foot, new(0xFF7CC6F0), 2, .3f, 1, Ink.Tone(Sky, -.3f));
        using (var fill = Ink.VerticalGradient(0, height, SKColors.White, new(0xFFF1FBFF), new(0xFFCDEBFA))) c.DrawPath(top, fill);
        using var inside = c.ClipTo(top);
        Ink.PaintLine(c, top.PlacedAt(0, -1.5f), new SKColor(0xFF9AD3F2).A(.8f), 4, 1.5f);
        Ink.PaintLine(c, top.PlacedAt(0, 2), SKColors.White, 3);
    })
    { OuterMargins = new(8, 8, 8, thickness * 2 + 10) };

    /// <summary>The floe in the middle, where the penguin lives. The die rolls in front of the house.</summary>
    public static readonly Painting Island = new(360, 330, c =>
    {
        var top = Ink.ParsePath("M20,214 C8,160 66,124 120,112 C150,92 214,92 244,112 C300,122 354,160 340,214 C330,270 250,300 180,300 C108,300 32,272 20,214Z");
        var foot = Ink.Join(top, top.PlacedAt(0, 12), top.PlacedAt(0, 25));
        // The shadow reaches 300 + 25 + 14 = 339, below the height of 330, which is why the bottom
        // margin is much larger than the others.
        Ink.FillShape(c, foot.PlacedAt(0, 14), Ink.Tone(Sky, -.42f).A(.34f), 7);
        Ink.PaintLine(c, top.PlacedAt(0, 26), SKColors.White.A(.7f), 6);
        Ink.PaintShaded(c, foot, new(0xFF7CC6F0), 2.2f, .3f, 1, Ink.Tone(Sky, -.3f));
        using (var fill = Ink.VerticalGradient(100, 300, SKColors.White, new(0xFFF1FBFF), new(0xFFCDEBFA))) c.DrawPath(top, fill);
        using (c.ClipTo(top)) Ink.PaintLine(c, top.PlacedAt(0, 2), SKColors.White, 4);
        // The trees come before the igloo, which covers them where they meet. The small third tree
        // stands lower than the second and overlaps it, so it must follow it to appear in front.
        foreach (var (x, y, size) in new[] { (92f, 150f, .82f), (268, 146, 1f), (300, 172, .66f) }) PaintFirTree(c, x, y, size);
        PaintIgloo(c);
    })
    { OuterMargins = new(8, 8, 8, 48) };

    /// <summary>
    /// The point (x, y) is the foot of the tree, and the parts grow upwards from it with negative
    /// y.
    /// </summary>
    static void PaintFirTree(SKCanvas c, float x, float y, float size)
    {
        using var place = c.Transform(x, y, size);
        Ink.FillShape(c, Ink.Oval(0, 2, 26, 7), Ink.Tone(Sky, -.3f).A(.28f), 2);
        Ink.PaintShaded(c, Ink.Box(-5, -12, 10, 14, 3), Wood, 2, .4f);
        for (var i = 0; i < 3; i++)
        {
            // Gives half widths of 27, 21 and 15, and lower edges at -10, -30 and -50. Each tier
            // is 36 high but starts 20 above the last, so it covers the top 16 units of the tier
            // below.
            var (half, foot) = (27 - i * 6f, -10 - i * 20f);
            Ink.PaintShaded(c, Ink.ParsePath($"M{-half},{foot} L0,{foot - 36} L{half},{foot} Q0,{foot + 9} {-half},{foot}Z").Rounded(4),
                new(0xFF3FA88F), 2.2f, .3f);
            // The snow starts 17 units above the lower edge, where the straight sides of the tier
            // have narrowed to (36 - 17) / 36 = .53 of their half width. The factor .52 keeps the
            // snow just inside them; change the two together.
            Ink.FillShape(c, Ink.ParsePath($"M{-half * .52f},{foot - 17} L0,{foot - 35} L{half * .52f},{foot - 17} Q{half * .2f},{foot - 11} 0,{foot - 17} Q{-half * .24f},{foot - 10} {-half * .52f},{foot - 17}Z").Rounded(3), SKColors.White);
        }
    }

    static void PaintIgloo(SKCanvas c)
    {
        using var place = c.Transform(178, 152);
        Ink.FillShape(c, Ink.Oval(0, 2, 76, 13), Ink.Tone(Sky, -.3f).A(.28f), 3);
        var dome = Ink.ParsePath("M-66,0 C-68,-62 -34,-88 0,-88 C34,-88 68,-62 66,0 Q0,10 -66,0Z");
        Ink.PaintShaded(c, dome, new(0xFFDDF3FD), 2.6f, .9f, 1, Ink.Tone(Sky, -.3f));
        // The joints between the blocks are drawn wider than the dome, out to x = -70 and 70, and
        // the clip ends them at its curve.
        using (c.ClipTo(dome))
            Ink.PaintLine(c, "M-70,-24 Q0,-14 70,-24 M-64,-50 Q0,-42 64,-50 M-42,-74 Q0,-68 42,-74 M-34,2 V-20 M34,2 V-20 M-50,-22 V-46 M-16,-20 V-44 M18,-20 V-44 M50,-24 V-48 M-30,-46 V-70 M4,-46 V-70 M34,-48 V-72", new(0xFF9FD4EE), 2.6f);
        // The entrance is painted after the joints so that it hides those behind it; the dark
        // opening and the warm light then go on top.
        Ink.PaintShaded(c, Ink.ParsePath("M-27,6 C-29,-34 -16,-46 0,-46 C16,-46 29,-34 27,6Z"), new(0xFFEAF8FF), 2.4f, .8f, 1, Ink.Tone(Sky, -.3f));
        Ink.FillShape(c, Ink.ParsePath("M-17,6 C-18,-26 -10,-35 0,-35 C10,-35 18,-26 17,6Z"), new(0xFF2F6FA8));
        Ink.PaintGlow(c, 0, -4, 17, new SKColor(0xFFFFD98A).A(.8f));
        Ink.PaintLine(c, "M40,-76 V-116", Wood, 4);
        Ink.PaintShaded(c, Ink.ParsePath("M42,-116 L72,-108 L42,-97Z").Rounded(3), Coral, 2, .6f);
    }

    /// <summary>A warm light on the snow of a floe that has a reward.</summary>
    public static readonly Painting RewardGlow = new(84, 54, static c =>
    {
        Ink.FillShape(c, Ink.Oval(42, 27, 38, 23), Gold.A(.34f), 3);
        Ink.PaintLine(c, Ink.Oval(42, 27, 36, 21.5f), Gold.A(.9f), 2.6f);
    })
    { OuterMargins = Ink.UniformMargins(6) };

    /// <summary>Marks the beginning of the way around the island.</summary>
    public static readonly Painting Arrow =
        new(60, 60, static c => Ink.PaintShaded(c, Ink.ParsePath("M30,4 L54,32 L40,32 L40,54 L20,54 L20,32 L6,32Z").Rounded(5), Leaf, 2.6f,
            .7f)) { OuterMargins = Ink.UniformMargins(6) };

    /// <summary>A wave that runs out from a floe.</summary>
    public static readonly Painting Ripple =
        new(130, 90, static c => Ink.PaintLine(c, Ink.Oval(65, 45, 62, 42), SKColors.White.A(.9f), 5, 1.5f)) { OuterMargins = Ink.UniformMargins(8) };

    /// <summary>A die that shows the given number.</summary>
    public static Painting Die(int face) => new(190, 190, c =>
    {
        using var place = c.Transform(95, 96, 1.72f, -7);
        // The outline of the whole die lies under its three faces. Their rounded corners leave
        // gaps, which show this darker coral instead of the background.
        var whole = Ink.ParsePath("M-42,-30 L-18,-50 L50,-44 L50,22 L30,46 L-42,42Z").Rounded(12);
        Ink.FillShape(c, whole.PlacedAt(3, 13), Ink.Tone(Sky, -.5f).A(.35f), 6);
        Ink.PaintShaded(c, whole, Ink.Tone(Coral, -.2f), 2.6f, 0, .4f);
        Ink.PaintShaded(c, Ink.ParsePath("M-40,-29 L-18,-48 L48,-43 L30,-25Z").Rounded(7), Ink.Tone(Coral, .34f), 0, .5f, .6f);
        Ink.PaintShaded(c, Ink.ParsePath("M31,-23 L49,-40 L49,20 L31,43Z").Rounded(6), Ink.Tone(Coral, -.18f), 0, .25f, .8f);
        Ink.PaintShaded(c, Ink.Box(-42, -27, 74, 71, 13), Coral, 0, .8f, .8f);
        // The face must be from 1 to 6. Other numbers fall outside the table and throw when the
        // delegate paints.
        foreach (var (x, y) in pipPositions[face - 1])
        {
            // The point (-5, 8.5) is the middle of the front face: -42 + 74 / 2 and -27 + 71 / 2.
            // With a step of 21, the pip (1, -1) lands at (16, -12.5). The white oval is smaller
            // and 1 unit lower than the dark one, so a dark rim shows above it and the pip looks
            // hollow.
            Ink.FillShape(c, Ink.Oval(-5 + x * 21, 8.5f + y * 21, 8.4f), Ink.Tone(Coral, -.34f).A(.6f));
            Ink.FillShape(c, Ink.Oval(-5 + x * 21, 9.5f + y * 21, 7.8f), SKColors.White);
        }
        foreach (var (x, y) in new[] { (-8f, -37f), (18, -35) }) Ink.FillShape(c, Ink.Oval(x, y, 6, 3), SKColors.White.A(.95f));
        foreach (var (x, y) in new[] { (40f, -18f), (40, 4), (40, 25) }) Ink.FillShape(c, Ink.Oval(x, y, 3, 5.4f), SKColors.White.A(.85f));
        Ink.PaintGleam(c, -29, -16, 8, 4, -40, .7f);
    })
    { OuterMargins = Ink.UniformMargins(26) };

    /// <summary>
    /// Entry n holds the n + 1 pips of one face, as steps from its middle in columns and rows of
    /// -1, 0 and 1, with y running down.
    /// </summary>
    static readonly (int X, int Y)[][] pipPositions =
    [
        [(0, 0)], [(-1, -1), (1, 1)], [(-1, -1), (0, 0), (1, 1)], [(-1, -1), (1, -1), (-1, 1), (1, 1)],
        [(-1, -1), (1, -1), (0, 0), (-1, 1), (1, 1)], [(-1, -1), (1, -1), (-1, 0), (1, 0), (-1, 1), (1, 1)],
    ];
}
