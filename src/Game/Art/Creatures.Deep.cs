/*
 * Paints sea animals on a canvas as stacks of vector shapes, with y growing downwards. Within a
 * method the calls run from back to front: parts that the body should overlap come before it,
 * markings and the face after it, so moving a call changes what is hidden. The jellyfish, puffer
 * and squid get their face from PaintFace, which places two eyes with PaintEye, while the animals
 * in profile call PaintEye once. No method keeps state between calls.
 */
using SkiaSharp;
using static Coralby.Game.Art.Palette;

namespace Coralby.Game.Art;

public static partial class Creatures
{
    public static void PaintJellyfish(SKCanvas c, SKColor colour)
    {
        // The t command mirrors the first bend's control point, so the lower half of a tentacle
        // swings the other way. With x = -22 and sway -5 it passes (-22,24) and ends at (-20,42).
        // The bell is painted later and covers the upper ends.
        foreach (var (x, sway) in new[] { (-22f, -5f), (-8, 4), (8, -4), (22, 5) })
            Ink.PaintShaded(c, Ink.ThickLine($"M{x},4 q{sway},10 0,20 t{-sway * .4f},18", 6), Ink.Tone(colour, -.1f), 2.2f, .3f);
        Ink.PaintShaded(c, Ink.ParsePath("M-36,4 C-38,-54 38,-54 36,4 C30,12 24,2 18,6 C12,12 6,2 0,6 C-6,12 -12,2 -18,6 C-24,12 -30,2 -36,4Z"),
            colour, 2.8f, .8f);
        PaintFace(c, -14, 11, .95f);
        Ink.PaintGleam(c, -15, -31, 9, 4.5f, -36);
    }

    public static void PaintSeahorse(SKCanvas c, SKColor colour)
    {
        var dark = Ink.Tone(colour, -.16f);
        Ink.PaintShaded(c, Ink.ParsePath("M14,-8 C30,-14 34,4 22,14 C16,12 12,4 14,-8Z"), Ink.Tone(colour, .3f), 2.4f, .5f);
        foreach (var (x, y, turn) in new[] { (4f, -42f, -8f), (14, -36, 30), (19, -26, 62) })
            Ink.PaintShaded(c, Ink.ParsePath("M-5,4 L0,-9 L5,4Z").Rounded(2).PlacedAt(x, y, 1, turn), dark, 2, .4f);
        Ink.PaintShaded(c, Ink.ThickLine("M8,28 C8,44 -14,46 -13,35 C-12,29 -4,30 -5,35", 8), colour, 2.6f, .5f);
        Ink.PaintShaded(c, Ink.ParsePath("M-4,-42 C16,-44 22,-26 15,-14 C26,2 18,22 12,36 C4,36 0,30 2,22 C-8,14 -8,-2 0,-12 C-6,-14 -10,-16 -12,-18 L-30,-15 C-36,-15 -36,-25 -30,-25 L-15,-28 C-14,-36 -10,-41 -4,-42Z"), colour, 2.8f, .7f);
        // Start and width both depend on y, so the ridges narrow with the belly: at y = 0 the line
        // runs from x = -2 to 12, at y = 18 from 0.7 to 11.1.
        foreach (var y in new[] { 0f, 9, 18 }) Ink.PaintLine(c, $"M{-2 + y * .15f},{y} q7,4 {14 - y * .2f},0", Ink.Tone(colour, -.3f).A(.7f), 2.4f);
        PaintEye(c, -1, -28, 5);
        Ink.FillShape(c, Ink.Oval(4, -18, 4, 2.6f), Coral.A(.5f));
    }

    public static void PaintCrab(SKCanvas c, SKColor colour)
    {
        var dark = Ink.Tone(colour, -.1f);
        // The shapes are given for the right side; a side of -1 as horizontal scale flips them to
        // the left, while the last argument keeps them upright.
        foreach (var side in Ink.BothSides)
        {
            Ink.PaintShaded(c, Ink.ThickLine("M22,18 L37,24 L39,34 M18,24 L29,33 L29,42", 6).PlacedAt(0, 0, side, 0, 1), dark, 2.2f, .2f);
            Ink.PaintShaded(c, Ink.ThickLine("M26,4 L36,-8", 8).PlacedAt(0, 0, side, 0, 1), dark, 2.4f, .3f);
            // The wedge's wide end at y = -44 lies beyond the oval's top at -38, so the cut opens
            // the claw instead of leaving a bridge across it.
            var claw = Ink.Oval(36, -23, 13, 15).Cut(Ink.ParsePath("M36,-22 L28,-44 L44,-44Z"));
            Ink.PaintShaded(c, claw.PlacedAt(0, 0, side, 0, 1), colour, 2.6f, .7f);
            Ink.PaintShaded(c, Ink.ThickLine("M9,-8 L10,-20", 5).PlacedAt(0, 0, side, 0, 1), dark, 2, .2f);
        }
        Ink.PaintShaded(c, Ink.ParsePath("M0,-10 C26,-12 36,2 32,14 C28,30 -28,30 -32,14 C-36,2 -26,-12 0,-10Z"), colour, 2.8f, .7f);
        foreach (var x in new[] { -10f, 10 })
        {
            Ink.FillShape(c, Ink.Oval(x, -23, 7.5f), Ink.Tone(colour, -.45f));
            Ink.FillShape(c, Ink.Oval(x, -23, 6), SKColors.White);
            Ink.FillShape(c, Ink.Oval(x * .9f, -22, 3.6f), NearBlack);
            Ink.FillShape(c, Ink.Oval(x * .9f - 1.2f, -23.4f, 1.3f), SKColors.White);
            Ink.FillShape(c, Ink.Oval(x * 2, 8, 4.4f, 3), Ink.Tone(colour, -.25f).A(.6f));
        }
        Ink.PaintLine(c, "M-7,8 C-4,14 4,14 7,8", Ink.Tone(colour, -.55f), 2.8f);
    }

    public static void PaintPuffer(SKCanvas c, SKColor colour)
    {
        // The spikes go once round the body: .449 radians and 25.7 degrees are the same step, 1/14
        // of a turn, so each spike points outwards from where it stands. 36, 34 and the centre's y
        // of 2 repeat the body oval below, so a new count or oval means changing all of these. For
        // i = 7 the spike is near (0,36), pointing down.
        for (var i = 0; i < 14; i++)
            Ink.PaintShaded(c, Ink.ParsePath("M-5,0 L0,-11 L5,0Z").Rounded(1.5f).PlacedAt(36 * MathF.Sin(i * .449f), 2 - 34 * MathF.Cos(i * .449f), 1,
                i * 25.7f), Ink.Tone(colour, -.12f), 2, .3f);
        foreach (var side in Ink.BothSides)
            Ink.PaintShaded(c, Ink.ParsePath("M33,0 C46,-10 50,2 44,12 C38,12 34,8 33,0Z").PlacedAt(0, 0, side, 0, 1), Ink.Tone(colour, -.2f), 2.4f,
                .5f);
        var body = Ink.Oval(0, 2, 36, 34);
        Ink.PaintShaded(c, body, colour, 2.8f, .7f);
        Ink.FillShape(c, Ink.Oval(0, 32, 30, 22).ClippedTo(body), SKColors.White.A(.75f));
        foreach (var (x, y) in new[] { (-18f, -20f), (0, -25), (18, -20), (-9, -16), (9, -16) })
            Ink.FillShape(c, Ink.Oval(x, y, 2.6f), Ink.Tone(colour, -.3f).A(.7f));
        PaintFace(c, 1, 13, 1.15f);
    }

    public static void PaintWhale(SKCanvas c, SKColor colour)
    {
        Ink.PaintLine(c, "M-8,-30 C-8,-42 -18,-44 -22,-38 M-8,-30 C-8,-42 2,-44 6,-38", new SKColor(0xFFBDF0FF), 5);
        Ink.PaintShaded(c, Ink.ParsePath("M24,2 C34,-4 32,-16 22,-24 C32,-28 38,-24 40,-18 C44,-24 50,-24 52,-18 C50,-6 46,8 34,18Z"), colour, 2.6f,
            .5f);
        var body = Ink.ParsePath("M-46,4 C-46,-22 -26,-30 -6,-28 C16,-26 24,-10 36,-2 C38,18 16,34 -10,34 C-34,34 -46,22 -46,4Z");
        Ink.PaintShaded(c, body, colour, 2.8f, .7f);
        // This shape runs down to y = 40, past the body's lowest point at 34, and the clip gives
        // it the body's own edge. Mouth, grooves and flipper follow because this nearly opaque
        // fill would cover them.
        Ink.FillShape(c, Ink.ParsePath("M-50,12 C-30,22 0,22 34,8 L30,40 L-50,40Z").ClippedTo(body), new SKColor(0xFFEAF8FF).A(.92f));
        Ink.PaintLine(c, "M-26,24 q8,4 12,9 M-14,23 q8,4 11,9 M-2,21 q7,4 9,9", Ink.Tone(colour, .3f), 2.4f);
        Ink.PaintLine(c, "M-45,11 C-38,16 -30,16 -25,12", Ink.Tone(colour, -.55f), 2.6f);
        PaintEye(c, -20, 3, 5);
        Ink.FillShape(c, Ink.Oval(-12, 11, 5, 3), Coral.A(.5f));
        Ink.PaintShaded(c, Ink.ParsePath("M2,16 C12,14 18,24 14,34 C6,32 0,26 2,16Z"), Ink.Tone(colour, -.08f), 2.2f, .4f);
    }

    public static void PaintDolphin(SKCanvas c, SKColor colour)
    {
        Ink.PaintShaded(c, Ink.ParsePath("M2,-24 C8,-42 20,-44 26,-40 C22,-34 22,-26 22,-18Z"), Ink.Tone(colour, -.08f), 2.6f, .5f);
        Ink.PaintShaded(c, Ink.ParsePath("M34,18 C44,14 50,20 49,30 C44,28 42,30 40,30 C40,36 36,44 28,44 C26,36 28,28 34,18Z"),
            Ink.Tone(colour, -.08f), 2.6f, .5f);
        var body = Ink.ParsePath("M-48,2 C-42,-2 -38,-4 -34,-6 C-26,-26 6,-32 24,-16 C38,-4 42,14 38,28 C30,16 18,14 4,16 C-12,18 -26,14 -32,8 C-38,8 -46,8 -48,2Z");
        Ink.PaintShaded(c, body, colour, 2.8f, .75f);
        Ink.FillShape(c, Ink.ParsePath("M-50,4 C-30,4 -10,4 10,8 C26,10 34,18 40,30 L0,30 L-50,14Z").ClippedTo(body), new SKColor(0xFFF0FAFF).A(.9f));
        Ink.PaintShaded(c, Ink.ParsePath("M-8,10 C2,12 6,22 2,32 C-8,28 -14,20 -8,10Z"), Ink.Tone(colour, -.1f), 2.2f, .4f);
        Ink.PaintLine(c, "M-45,3 C-38,5 -34,4 -29,1", Ink.Tone(colour, -.5f), 2.4f);
        PaintEye(c, -22, -7, 4.6f);
        Ink.PaintGleam(c, -6, -20, 10, 3.6f, -10, .6f);
    }

    public static void PaintSquid(SKCanvas c, SKColor colour)
    {
        foreach (var side in Ink.BothSides)
        {
            Ink.PaintShaded(c, Ink.ThickLine("M12,16 C16,34 30,34 33,24", 7).PlacedAt(0, 0, side, 0, 1), Ink.Tone(colour, -.08f), 2.4f, .4f);
            Ink.PaintShaded(c, Ink.ThickLine("M5,18 C6,32 12,40 18,42", 7).PlacedAt(0, 0, side, 0, 1), Ink.Tone(colour, -.08f), 2.4f, .4f);
            Ink.PaintShaded(c, Ink.ParsePath("M6,-40 C26,-36 34,-20 32,-12 C22,-12 14,-16 8,-22Z").PlacedAt(0, 0, side, 0, 1), Ink.Tone(colour, .16f),
                2.4f, .5f);
        }
        // The middle arm lies on the mirror axis, so it is painted once, outside the loop.
        Ink.PaintShaded(c, Ink.ThickLine("M0,18 L0,42", 7), Ink.Tone(colour, -.08f), 2.4f, .4f);
        Ink.PaintShaded(c, Ink.ParsePath("M0,-48 C10,-40 18,-18 18,2 C20,14 14,22 0,22 C-14,22 -20,14 -18,2 C-18,-18 -10,-40 0,-48Z"), colour, 2.8f,
            .7f);
        PaintFace(c, 2, 8, .95f);
    }

    public static void PaintOyster(SKCanvas c, SKColor colour)
    {
        // The shift by -6 ends with this statement, so the lower half and the pearl keep the
        // caller's coordinates. The pearl comes last, in front of both halves.
        using (c.Transform(0, -6, 1)) PaintShell(c, colour);
        Ink.PaintShaded(c, Ink.ParsePath("M-40,16 C-30,46 30,46 40,16 C24,24 -24,24 -40,16Z").Rounded(4), Ink.Tone(colour, -.12f), 2.8f, .6f);
        Icons.PaintBall(c, 0, 12, 15, new(0xFFF4FAFF), 2.6f);
    }

    public static void PaintAngelfish(SKCanvas c, SKColor colour, SKColor stripe)
    {
        Ink.PaintShaded(c, Ink.ParsePath("M24,0 C36,-16 46,-18 48,-12 C42,-4 42,4 48,12 C46,18 36,16 24,0Z"), stripe, 2.6f, .5f);
        Ink.PaintShaded(c, Ink.ParsePath("M-12,-22 C-2,-46 22,-50 36,-46 C26,-36 24,-24 22,-12Z"), stripe, 2.6f, .5f);
        Ink.PaintShaded(c, Ink.ParsePath("M-12,22 C-2,46 22,50 36,46 C26,36 24,24 22,12Z"), stripe, 2.6f, .5f);
        var body = Ink.ParsePath("M-42,2 C-30,-28 6,-38 28,0 C6,38 -30,32 -42,2Z");
        Ink.PaintShaded(c, body, colour, 2.8f, .7f);
        // A band is 8 wide and bows to the right: for x = -12 it crosses y = 0 from -6.75 to 1.25.
        // Without the clip it would run on over the fins.
        foreach (var x in new[] { -12f, 6 })
            Ink.FillShape(c, Ink.ParsePath($"M{x},-44 C{x + 7},-12 {x + 7},12 {x},44 L{x + 8},44 C{x + 15},12 {x + 15},-12 {x + 8},-44Z").ClippedTo(body), stripe.A(.9f));
        PaintEye(c, -23, -4, 5.6f);
        Ink.PaintLine(c, "M-38,8 C-35,11 -31,11 -29,9", Ink.Tone(colour, -.55f), 2.6f);
    }

    /// <summary>Paints two eyes and a smile, centred at x = 0.</summary>
    static void PaintFace(SKCanvas c, float y, float eyeOffset, float size)
    {
        // The size scales the parts and their vertical distances, but not eyeOffset. With
        // eyeOffset 11 and size .95 the eyes are at x = -11 and 11, and the cheeks at 1.6 times
        // that, -17.6 and 17.6.
        foreach (var side in Ink.BothSides)
        {
            PaintEye(c, side * eyeOffset, y, 4.6f * size);
            Ink.FillShape(c, Ink.Oval(side * eyeOffset * 1.6f, y + 8 * size, 4.2f * size, 2.8f * size), Coral.A(.5f));
        }
        Ink.PaintLine(c, $"M{-4.5f * size},{y + 7 * size} q{4.5f * size},{5 * size} {9 * size},0", NearBlack, 2.5f);
    }

    /// <summary>
    /// The glint moves up and left by fractions of the radius and is not mirrored, so both eyes of
    /// a pair seem lit from the same side. A radius of 5 puts it 1.4 left and 2.25 up.
    /// </summary>
    static void PaintEye(SKCanvas c, float x, float y, float radius)
    {
        Ink.FillShape(c, Ink.Oval(x, y, radius, radius * 1.25f), NearBlack);
        Ink.FillShape(c, Ink.Oval(x - radius * .28f, y - radius * .45f, radius * .38f), SKColors.White);
    }
}
