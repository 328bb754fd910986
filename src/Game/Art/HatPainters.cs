/*
 * Draws headgear directly in the figure's coordinates, where x = 48 is the middle of the head and
 * the bands of the crowns end a little below y = 60. Crowns with teeth get their metal from
 * PaintCrown and add jewels afterwards; the other hats build their shapes from paths of their own.
 * What is painted later covers what came before, so the order of the calls decides what lies in
 * front.
 */
using SkiaSharp;
using static Coralby.Game.Art.Palette;
using static Coralby.Game.Art.PersonArt;

namespace Coralby.Game.Art;

/// <summary>Hats of the people on court cards and portraits.</summary>
public static class HatPainters
{
    /// <summary>
    /// Has the same signature as the real hats, so a bare head can be drawn by calling its hat like
    /// any other.
    /// </summary>
    public static void None(SKCanvas c) { }

    public static void SpikedCrown(SKCanvas c)
    {
        PaintCrown(c, Gold, 5, 16, Sky);
        PaintBall(c, 48, 55.5f, 3, Sky);
    }

    public static void GemCrown(SKCanvas c)
    {
        PaintCrown(c, Gold, 3, 15, Red);
        foreach (var x in new[] { 39f, 57 }) PaintBall(c, x, 56, 2, Lagoon);
        Icons.PaintGem(c, Red, .12f, 48, 54);
    }

    public static void CoralCrown(SKCanvas c)
    {
        // The branches reach down to y = 56 while the band starts at 52, so the band has to follow
        // them to hide their cut ends.
        PaintPart(c, Ink.ThickLine("M48,56 L48,30 M48,44 L41,35 M48,40 L55,32 M35,56 L32,40 M33.5,48 L28,44 M61,56 L64,40 M62.5,48 L68,44", 4.6f), Coral);
        PaintPart(c, "M31,52 L65,52 L64,61 Q48,66 32,61Z", Gold, .8f, 2);
        foreach (var x in new[] { 39f, 48, 57 }) PaintBall(c, x, 58, 2.1f, Foam);
    }

    public static void KelpCrown(SKCanvas c)
    {
        // One leaf, rooted near its origin, is reused with its own place, turn and scale. At scale
        // 1.25 the middle leaf is 22 * 1.25 = 27.5 high and ends at y = 28.5.
        foreach (var (x, turn, scale) in new[] { (34f, -28f, .9f), (41, -12, 1.1f), (48, 0, 1.25f), (55, 12, 1.1f), (62, 28, .9f) })
            PaintPart(c, Ink.ParsePath("M0,2 C-7,-8 -4,-18 0,-22 C4,-18 7,-8 0,2Z").PlacedAt(x, 56, scale, turn), new(0xFF6CC85A));
        PaintPart(c, "M31,53 L65,53 L64,61 Q48,66 32,61Z", Gold, .8f, 2);
        PaintBall(c, 48, 58.5f, 2.6f, Coral);
    }

    public static void ShellCrown(SKCanvas c)
    {
        // A height of 3 keeps the teeth nearly flat, which leaves the front free for the shell
        // painted over them.
        PaintCrown(c, Gold, 5, 3, Foam, 32);
        using var place = c.Transform(48, 46, .29f);
        Creatures.PaintShell(c, Pink);
    }

    public static void Star(SKCanvas c)
    {
        PaintCrown(c, Silver, 5, 3, Foam, 32);
        using var place = c.Transform(48, 45, .24f);
        Creatures.PaintStarfish(c, Gold);
    }

    public static void PearlHeadband(SKCanvas c)
    {
        // Nine pearls lie on an arc in steps of .3 radians. The middle one sits at (48, 54), the
        // outer ones near x = 29.4 and 66.6 at y = 68.
        for (var i = -4; i <= 4; i++) PaintBall(c, 48 + 20 * MathF.Sin(i * .3f), 76 - 22 * MathF.Cos(i * .3f), i == 0 ? 4.6f : 3, i == 0 ? Coral
            : Foam);
    }

    public static void SmallCrown(SKCanvas c)
    {
        PaintCrown(c, Gold, 3, 15, Lagoon, 26);
        PaintBall(c, 48, 55, 3, Lagoon);
    }

    public static void SailorHat(SKCanvas c)
    {
        PaintPart(c, "M30,56 C26,40 36,36 48,36 C60,36 70,40 66,56Z", SKColors.White, .9f, 3);
        PaintPart(c, "M29,52 C38,57 58,57 67,52 L67,60 C58,65 38,65 29,60Z", new(0xFF2D62B8), .5f, 2);
        Ink.FillShape(c, Ink.Oval(48, 58.4f, 2.4f), Gold);
    }

    public static void Bandana(SKCanvas c)
    {
        // The knot comes first so that the cloth overlaps its inner end.
        PaintPart(c, "M66,58 L80,54 L76,62 L81,68 L66,64Z", Red, .4f, 2);
        PaintPart(c, "M28,64 C25,38 71,38 68,64 C58,57 38,57 28,64Z", Red, .6f);
        foreach (var (x, y) in new[] { (38f, 52f), (48, 47), (58, 52), (48, 55) }) Ink.FillShape(c, Ink.Oval(x, y, 1.8f), SKColors.White);
    }

    public static void Goggles(SKCanvas c)
    {
        PaintPart(c, "M28,66 C30,58 66,58 68,66 L68,71 C60,65 36,65 28,71Z", NearBlack, .2f, 1);
        PaintPart(c, Ink.Box(33, 51, 30, 15, 6), Gold, .8f);
        Ink.PaintShaded(c, Ink.Box(36, 54, 24, 9, 4), Sky, .6f, .7f, 1.4f);
        Ink.PaintLine(c, "M41,61 L45,56", SKColors.White.A(.8f), 1.6f);
    }

    public static void Tricorn(SKCanvas c)
    {
        // The hat is painted over the lower end of the feather.
        PaintPart(c, Ink.ParsePath("M0,0 C-8,-6 -6,-20 6,-24 C10,-16 8,-4 0,0Z").PlacedAt(60, 50, 1, 26), Foam);
        PaintPart(c, "M24,58 C26,46 34,50 38,38 C44,34 52,34 58,38 C62,50 70,46 72,58 C60,52 36,52 24,58Z", new(0xFF7A4630));
        Ink.PaintLine(c, "M26,56 C36,51 60,51 70,56", Gold, 2);
        Ink.FillShape(c, Ink.Star(4.4f, 5, .5f, 1).PlacedAt(48, 46), Gold);
    }

    /// <summary>Paints a band with points that end in balls of the given colour.</summary>
    static void PaintCrown(SKCanvas c, SKColor colour, int points, float height, SKColor ballColour, float width = 29)
    {
        // The tips overhang the band by 2 on both sides, hence the extra 4. Five points on a width
        // of 29 stand 33 / 4 = 8.25 apart. At least two points are needed, because the step
        // divides by points - 1.
        float left = 48 - width / 2, right = 48 + width / 2, step = (width + 4) / (points - 1);
        // Tips get lower towards the sides. With 5 points and height 16 the middle tip is at y =
        // 30 and the outer ones at 46 - 16 * .36 = 40.24.
        var tips = Enumerable.Range(0, points)
            .Select(i => new SKPoint(left - 2 + step * i, 46 - height * (1 - 1.6f * MathF.Abs(i - (points - 1) / 2f) / points))).ToArray();
        // A tooth is a valley at y = 51, half a step before the tip, and then the tip itself. The
        // first tip is skipped because the outline already starts with it.
        var teeth = string.Join(" ", tips.Select(tip => $"L{tip.X - step / 2},51 L{tip.X},{tip.Y}").Skip(1));
        PaintPart(c, $"M{left},60 L{tips[0].X},{tips[0].Y} {teeth} L{right},60 Q48,65 {left},60Z", colour, .8f, 1.5f);
        foreach (var tip in tips) PaintBall(c, tip.X, tip.Y, 2.6f, ballColour);
        Ink.PaintLine(c, $"M{left + 1},58.6 Q48,63 {right - 1},58.6", Ink.Tone(colour, -.3f), 1.2f);
    }
}
