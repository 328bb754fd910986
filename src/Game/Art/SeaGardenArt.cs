/*
 * Draws single kelp stalks, corals, rocks and bubbles straight onto a canvas, in whatever
 * coordinates the canvas has at that moment. Most shapes are described with their foot near the
 * origin and then moved, scaled or turned to the requested point, so their own numbers stay
 * independent of the place. The methods don't depend on each other and remember nothing between
 * calls; they share only the static paths. What overlaps what is decided by the order of the
 * drawing calls.
 */
using SkiaSharp;

namespace Coralby.Game.Art;

/// <summary>Paints plants and things on the sea floor. The given point is their foot.</summary>
public static class SeaGardenArt
{
    /// <summary>
    /// These must stay above FarCoral, since static fields are initialised in the order of the text
    /// and FarCoral takes over the very same path object as branch.
    /// </summary>
    static readonly SKPath
        leaf = Ink.ParsePath("M0,0 C2,-14 14,-24 26,-24 C26,-10 16,2 0,0Z"),
        branch = Ink.ThickLine("M0,4 L0,-40 M0,-14 C-18,-18 -26,-30 -26,-48 M-24,-34 C-36,-38 -42,-46 -42,-58 M0,-40 C-2,-56 -10,-62 -12,-78 M0,-34 C4,-54 14,-58 18,-76 M0,-18 C20,-20 30,-32 32,-54 M29,-38 C42,-40 48,-48 50,-60 M-25,-44 L-22,-62", 12);

    /// <summary>Outlines of a coral and an old temple in the distance.</summary>
    public static readonly SKPath
        FarCoral = branch,
        FarTemple = Ink.Join(Ink.Box(-46, -2, 92, 12, 2), Ink.Box(-42, -72, 84, 9, 1), Ink.ParsePath("M-48,-72 L-2,-98 L46,-72Z"),
            Ink.Box(-38, -70, 13, 72), Ink.Box(-6, -70, 13, 72), Ink.Box(25, -70, 13, 72));

    /// <summary>
    /// The sway is 0 at the foot and grows to at most 12 times bendFactor. Since x also shifts the
    /// wave, stalks at different places bend differently.
    /// </summary>
    public static void PaintKelp(SKCanvas c, float x, float y, float height, SKColor colour, float bendFactor = 1, float blur = 0)
    {
        // One pair of leaves for each full 26 of height: 130 gives 5 pairs, at 0, 26, 52, 78 and
        // 104 above the foot. Below 26 there are none.
        var count = (int)(height / 26);
        SKPoint GetStemPoint(float heightFraction) =>
            new(x + bendFactor * MathF.Sin(heightFraction * 5 + x) * 12 * heightFraction, y - heightFraction * height);

        using var stem = new SKPathBuilder();
        stem.AddPoly([.. Enumerable.Range(0, count).Select(i => GetStemPoint(i / (float)count))], false);
        Ink.PaintLine(c, stem.Detach(), Ink.Tone(colour, -.14f), 5, blur);
        for (var i = 0; i < count; i++)
        {
            var heightFraction = i / (float)count;
            // Leaves shrink from 1.25 at the foot towards .69 at the tip.
            var (foot, size) = (GetStemPoint(heightFraction), (1 - heightFraction * .45f) * 1.25f);
            // The negative scale mirrors the leaf. It sits 12 lower than its partner, so that the
            // pairs look staggered.
            Ink.FillShape(c, leaf.PlacedAt(foot.X, foot.Y + 12, -size, 0, size), Ink.Tone(colour, heightFraction * .25f - .08f), blur);
            Ink.FillShape(c, leaf.PlacedAt(foot.X, foot.Y, size), Ink.Tone(colour, heightFraction * .25f + .06f), blur);
        }
    }

    public static void PaintBranchCoral(SKCanvas c, float x, float y, float scale, SKColor colour)
    {
        Ink.PaintShaded(c, branch.PlacedAt(x, y, scale), colour, 2.4f, .45f);
        // The offsets are in the coordinates of the unscaled branch, so they are scaled here: at
        // scale .5, (-22, -34) becomes 11 left of and 17 above the foot.
        foreach (var (dx, dy) in new[] { (0f, -20f), (-22, -34), (27, -34), (-10, -64), (14, -62), (0, -40) })
            Ink.FillShape(c, Ink.Oval(x + dx * scale, y + dy * scale, 2 * scale), SKColors.White.A(.55f));
    }

    public static void PaintRock(SKCanvas c, float x, float y, float width, float height, SKColor colour)
    {
        var (w, h) = (width, height);
        // The outline reaches a tenth of the height below y, which sinks the rock into the ground,
        // and its top lies at about .96 of the height.
        var shape = $"M{-w / 2},{h * .1f} C{-w * .55f},{-h * .5f} {-w * .3f},{-h * .8f} {-w * .12f},{-h * .84f} C{w * .04f},{-h * 1.1f} {w * .3f},{-h * .9f} {w * .34f},{-h * .56f} C{w * .5f},{-h * .5f} {w * .54f},{-h * .1f} {w / 2},{h * .1f}Z";
        Ink.PaintShaded(c, Ink.ParsePath(shape).PlacedAt(x, y), colour, 2.4f, .4f, .8f);
    }

    public static void PaintTubeCoral(SKCanvas c, float x, float y, float scale, SKColor colour)
    {
        // The tall middle tube comes last, so it covers the side tubes where they meet.
        foreach (var (dx, height, width, turn) in new[] { (-20f, 50f, 18f, -10f), (20, 56, 19, 10), (0, 78, 22, 0) })
        {
            Ink.PaintShaded(c, Place(Ink.ParsePath($"M{-width * .36f},4 L{-width / 2},{-height} L{width / 2},{-height} L{width * .36f},4Z").Rounded(3)),
                colour, 2.4f, .3f);
            Ink.PaintShaded(c, Place(Ink.Oval(0, -height, width * .56f, width * .25f)), Ink.Tone(colour, .25f), 1.8f, .5f);
            Ink.FillShape(c, Place(Ink.Oval(0, -height, width * .34f, width * .13f)), Ink.Tone(colour, -.5f));

            // Tube, rim and opening go through the same placement, so they stay together when the
            // tube turns about its foot.
            SKPath Place(SKPath shape) => shape.PlacedAt(x + dx * scale, y, scale, turn);
        }
    }

    /// <summary>
    /// Here the point is the centre, not the foot.
    /// </summary>
    public static void PaintBubble(SKCanvas c, float x, float y, float radius)
    {
        Ink.FillShape(c, Ink.Oval(x, y, radius), SKColors.White.A(.14f));
        Ink.PaintLine(c, Ink.Oval(x, y, radius), SKColors.White.A(.55f), 1.8f);
        Ink.PaintGleam(c, x - radius * .35f, y - radius * .4f, radius * .28f, radius * .18f);
    }
}
