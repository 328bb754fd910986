/*
 * Paints small sea creatures and an anchor from vector shapes, each method layering its calls from
 * back to front so that later shapes hide the joints of earlier ones. PaintFish takes its own
 * position, scale and rotation; the other painters draw in the canvas's current coordinates, and
 * the caller places them. The shell's outline is built once and shared, so code that uses it must
 * not change it.
 */
using SkiaSharp;
using static Coralby.Game.Art.Palette;

namespace Coralby.Game.Art;

/// <summary>Small sea creatures for cards, badges and icons, each in coordinates from -50 to 50.</summary>
public static partial class Creatures
{
    /// <summary>Paints a small round fish that looks left; with a negative scale it looks right.</summary>
    public static void PaintFish(SKCanvas c, SKColor colour, SKColor stripe, float x = 0, float y = 0, float scale = 1, float rotation = 0)
    {
        using var place = new SKAutoCanvasRestore(c);
        c.Translate(x, y);
        // Only the horizontal scale keeps its sign, so a negative scale mirrors the fish without
        // turning it upside down. The rotation comes after the scale and so acts inside the
        // mirrored space: with scale -1, a rotation of 30 shows as a turn of -30.
        c.Scale(scale, MathF.Abs(scale));
        c.RotateDegrees(rotation);
        Ink.PaintShaded(c, Ink.ParsePath("M22,0 C34,-20 46,-20 46,-14 C40,-4 40,4 46,14 C46,20 34,20 22,0Z"), stripe, 2.6f, .5f);
        Ink.PaintShaded(c, Ink.ParsePath("M-10,-20 C0,-38 20,-34 22,-14Z"), stripe, 2.6f, .5f);
        var body = Ink.ParsePath("M-40,2 C-36,-32 16,-34 32,0 C16,32 -34,32 -40,2Z");
        Ink.PaintShaded(c, body, colour, 2.8f, .7f);
        Ink.FillShape(c, Ink.ParsePath("M0,-40 C10,-10 10,10 0,40 L12,40 C22,10 22,-10 12,-40Z").ClippedTo(body), stripe.A(.85f));
        Ink.FillShape(c, Ink.Oval(-18, -6, 8.5f), SKColors.White);
        Ink.FillShape(c, Ink.Oval(-20, -5, 5.4f), NearBlack);
        Ink.FillShape(c, Ink.Oval(-22, -7.5f, 2), SKColors.White);
        Ink.PaintLine(c, "M-34,9 C-30,13 -26,12 -24,9", Ink.Tone(colour, -.5f), 2.6f);
        Ink.PaintShaded(c, Ink.ParsePath("M-4,6 C8,4 14,10 10,18 C2,18 -4,14 -4,6Z"), stripe, 1.8f, .4f);
    }

    /// <summary>The outline of a shell without its foot.</summary>
    public static readonly SKPath ShellOutline = Ink.Join(Enumerable.Range(-2, 5).Select(static i =>
        Ink.Join(Ink.Oval(0, -58, 11.5f), Ink.ParsePath("M-11.5,-58 L11.5,-58 L3,0 L-3,0Z")).PlacedAt(0, 32, 1, i * 25)));

    public static void PaintShell(SKCanvas c, SKColor colour)
    {
        using var place = c.Transform(0, 0, .86f);
        Ink.PaintShaded(c, Ink.ParsePath("M-20,24 L-14,42 L14,42 L20,24Z").Rounded(6), Ink.Tone(colour, -.1f), 2.6f, .5f);
        Ink.PaintShaded(c, ShellOutline, colour, 2.8f, .8f);
        // The dark grooves lie at -37.5, -12.5, 12.5 and 37.5 degrees, halfway between the five
        // ribs of ShellOutline, which fan out from the same point (0,32) in steps of 25.
        for (var i = -3; i < 4; i += 2) Ink.PaintLine(c, Ink.ParsePath("M0,-8 L0,-49").PlacedAt(0, 32, 1, i * 12.5f), Ink.Tone(colour, -.32f).A(.75f),
            3);
        // These highlights follow the ribs' own angles, from -50 to 50 degrees, moved 1.5 to the
        // left of their middle.
        for (var i = -2; i < 3; i++) Ink.PaintLine(c, Ink.ParsePath("M0,-30 L0,-56").PlacedAt(-1.5f, 32, 1, i * 25), SKColors.White.A(.35f), 4);
    }

    public static void PaintStarfish(SKCanvas c, SKColor colour)
    {
        Ink.PaintShaded(c, Ink.Star(49, 5, .46f, 20).PlacedAt(0, 3, 1, 8), colour, 3.4f, .7f);
        // The dots repeat the star's centre (0,3) and its lean of 8 degrees, with 72 degrees from
        // arm to arm; if one changes, the other must too, or the dots leave the arms. They shrink
        // outwards, from a radius of 2.88 at reach 13 to 2.2 at 30.
        for (var arm = 0; arm < 5; arm++)
            foreach (var reach in new[] { 13f, 22, 30 })
                Ink.FillShape(c, Ink.Oval(0, -reach, 3.4f - reach * .04f).PlacedAt(0, 3, 1, 8 + arm * 72), SKColors.White.A(.8f));
        foreach (var x in new[] { -7f, 7f }) Ink.FillShape(c, Ink.Oval(x, 0, 3.4f, 4.6f), NearBlack);
        Ink.PaintLine(c, "M-5,9 C-3,13 3,13 5,9", NearBlack, 2.4f);
    }

    public static void PaintTurtle(SKCanvas c, SKColor shell)
    {
        var skin = new SKColor(0xFF8FD96A);
        var flipper = Ink.ParsePath("M-8,8 C-14,-10 -4,-24 4,-24 C12,-20 12,-4 8,8Z");
        foreach (var (x, y, turn, size) in new[] { (-27f, -20f, -50f, 1f), (27, -20, 50, 1), (-23, 25, -125, .7f), (23, 25, 125, .7f) })
            Ink.PaintShaded(c, flipper.PlacedAt(x, y, size, turn), skin, 2.6f, .5f);
        Ink.PaintShaded(c, Ink.Oval(0, -38, 13, 14), skin, 2.6f, .5f);
        foreach (var x in new[] { -6f, 6 }) Ink.FillShape(c, Ink.Oval(x, -41, 2.8f, 3.8f), NearBlack);
        var back = Ink.Oval(0, 4, 29, 33);
        Ink.PaintShaded(c, back, shell, 3, .6f);
        // The seams run past the shell, for example to y = 40 where it ends at 37, so that the
        // clip ends them exactly at its edge. The clip is lifted again before the gleam.
        using (c.ClipTo(back))
            Ink.PaintLine(c, "M0,-16 L14,-7 L14,12 L0,21 L-14,12 L-14,-7Z M0,-16 L0,-32 M14,-7 L30,-16 M14,12 L30,22 M0,21 L0,40 M-14,12 L-30,22 M-14,-7 L-30,-16",
                Ink.Tone(shell, -.42f), 3.4f);
        Ink.PaintGleam(c, -10, -16, 9, 4.5f, -30, .6f);
    }

    public static void PaintOctopus(SKCanvas c, SKColor colour)
    {
        // Three arms form one path, so a single call shades them as one shape; mirroring it gives
        // six. The head comes later and covers their roots.
        var arms = Ink.Join(Ink.ThickLine("M8,14 C14,40 34,42 40,26", 11), Ink.ThickLine("M4,14 C4,36 12,44 20,42", 11),
            Ink.ThickLine("M14,8 C28,24 42,16 40,2", 10));
        foreach (var side in Ink.BothSides) Ink.PaintShaded(c, arms.PlacedAt(0, 0, side, 0, 1), Ink.Tone(colour, -.06f), 2.8f, .4f);
        Ink.PaintShaded(c, Ink.ParsePath("M0,-42 C26,-42 34,-22 26,-2 C22,10 22,18 14,22 L-14,22 C-22,18 -22,10 -26,-2 C-34,-22 -26,-42 0,-42Z"),
            colour, 2.8f, .7f);
        foreach (var x in new[] { -10f, 10 })
        {
            Ink.FillShape(c, Ink.Oval(x, -4, 5, 6.4f), NearBlack);
            Ink.FillShape(c, Ink.Oval(x - 1.4f, -6.4f, 1.9f), SKColors.White);
            Ink.FillShape(c, Ink.Oval(x * 1.75f, 5, 4.4f, 3), Coral.A(.6f));
        }
        Ink.PaintLine(c, "M-5,6 C-3,10 3,10 5,6", NearBlack, 2.4f);
        Ink.PaintGleam(c, -12, -28, 8, 4.5f, -34);
    }

    public static void PaintAnchor(SKCanvas c)
    {
        var ring = Ink.Oval(0, -31, 11).Cut(Ink.Oval(0, -31, 4.5f));
        var fluke = Ink.ParsePath("M46,16 L34,-4 L22,16Z").Rounded(3);
        // The parts overlap so that they join without gaps: the shaft starts at y = -22, inside
        // the ring, whose lower edge is at -20. Being one path, the anchor gets its shading and
        // outline in one call.
        Ink.PaintShaded(c, Ink.Join(ring, Ink.Box(-5, -22, 10, 62, 3), Ink.Box(-20, -14, 40, 9, 4), Ink.ThickLine("M-34,10 C-30,46 30,46 34,10", 10),
            fluke, fluke.PlacedAt(0, 0, -1, 0, 1)), Gold, 3.4f, .8f);
    }
}
