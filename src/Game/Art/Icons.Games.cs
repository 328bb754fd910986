/*
 * Paints the icons of games and tools, such as dice, a puzzle piece, a wheel, cards and a wand,
 * onto the canvas it is given. Each painter works in a box of -50 to 50 around (0, 0); Draw has
 * already moved and scaled the canvas, so the numbers here never depend on the final size. Shapes
 * are built as paths by joining, cutting and rounding, then painted from back to front, so the
 * order of the calls decides what covers what. The painters keep no state between calls.
 */
using SkiaSharp;
using static Coralby.Game.Art.Palette;

namespace Coralby.Game.Art;

public static partial class Icons
{
    static void PaintDice(SKCanvas c)
    {
        // The whole die goes first in a near white, so that the rounded gaps between the three
        // faces painted over it show as light edges.
        Ink.PaintShaded(c, Ink.ParsePath("M0,-44 L40,-23 L40,22 L0,45 L-40,22 L-40,-23Z").Rounded(9), new(0xFFF2F8FB), 2.8f, 0, .3f,
            Ink.Tone(Coral, -.45f));
        PaintSide("M0,-44 L40,-23 L0,-2 L-40,-23Z", Ink.Tone(Coral, .3f));
        PaintSide("M-40,-22 L-1,-1 L-1,45 L-40,22Z", Coral);
        PaintSide("M40,-22 L1,-1 L1,45 L40,22Z", Ink.Tone(Coral, -.16f));
        Ink.FillShape(c, Ink.Oval(0, -23, 8.5f, 4.8f), SKColors.White);
        // Three pips cross the left face and four fill the right one, which with the single pip on
        // top makes 1, 3 and 4. The sign of x picks the tilt: a pip at x = -29 turns by -20
        // degrees, one at x = 29 by 20.
        foreach (var (x, y) in new[] { (-29f, -5f), (-20, 11), (-11, 27), (11, 12), (29, 19), (11, 31), (29, 0) })
            Ink.FillShape(c, Ink.Oval(0, 0, 4.6f, 5.8f).PlacedAt(x, y, 1, x < 0 ? -20 : 20), SKColors.White);

        void PaintSide(string pathData, SKColor colour) => Ink.PaintShaded(c, Ink.ParsePath(pathData).Rounded(7), colour, 0, .5f, .7f);
    }

    static void PaintBingo(SKCanvas c)
    {
        Ink.PaintShaded(c, Ink.Oval(0, 0, 44), Violet, 2.8f, .5f);
        Ink.FillShape(c, Ink.Oval(2, 3, 26), Ink.Tone(Violet, -.3f));
        Ink.FillShape(c, Ink.Oval(2, 2, 25), SKColors.White);
        Ink.PaintText(c, "7", 2, 2, 40, Ink.Tone(Violet, -.4f));
        Ink.PaintGleam(c, -22, -27, 12, 6, -42);
    }

    static void PaintPuzzle(SKCanvas c)
    {
        // The body spans -34 to 24 across and -22 to 36 down. Each knob, above and to the right,
        // gets a small box as its neck, which overlaps the body so that the join is one outline.
        var whole = Ink.Join(Ink.Box(-34, -22, 58, 58, 6), Ink.Oval(-5, -31, 12.5f), Ink.Box(-11, -26, 12, 8), Ink.Oval(33, 7, 12.5f), Ink.Box(20, 1, 10, 12));
        // The sockets are cut on the two other sides. Their boxes run past the body's edge, to x =
        // -36 and y = 40, so that the cuts open outwards. Rounding comes last and so softens the
        // new corners too.
        var piece = whole.Cut(Ink.Oval(-25, 7, 12), Ink.Box(-36, 1, 10, 12), Ink.Oval(-5, 27, 12), Ink.Box(-11, 30, 12, 10)).Rounded(2.4f);
        Ink.PaintShaded(c, piece.PlacedAt(0, 0, 1.1f, -8), Leaf, 2.8f, .7f);
        Ink.PaintGleam(c, -27, -15, 6, 3.2f, -36);
    }

    /// <summary>Paints the wheel. Its three parts are also separate icons, so that the disc can turn alone.</summary>
    static void PaintWheel(SKCanvas c)
    {
        PaintWheelRim(c);
        PaintWheelDisc(c);
        PaintWheelPointer(c);
    }

    /// <summary>
    /// The rim, the disc and the hub all share the centre (0, 3), not (0, 0). Move one and the
    /// others must follow.
    /// </summary>
    static void PaintWheelRim(SKCanvas c)
    {
        Ink.PaintShaded(c, Ink.Oval(0, 3, 45), Gold, 2.6f, .85f);
        // Each stud starts straight above the centre and is turned by i * 45 + 22.5 degrees, which
        // puts it at the end of a dividing line of the disc.
        for (var i = 0; i < 8; i++) Ink.FillShape(c, Ink.Oval(0, -40.5f, 2.5f).PlacedAt(0, 3, 1, i * 45 + 22.5f), SKColors.White);
    }

    static void PaintWheelDisc(SKCanvas c)
    {
        SKColor[] fields = [Coral, Foam, Lagoon, Gold, Violet, Foam, Sky, Leaf];
        for (var i = 0; i < fields.Length; i++)
        {
            using var fill = Ink.Fill(fields[i]);
            // Skia counts angles clockwise from the right, so -90 is the top. Field 0 runs from
            // -112.5 to -67.5 and thus sits centred under the pointer. The step of 45 degrees fits
            // exactly eight fields.
            c.DrawArc(new(-36, -33, 36, 39), i * 45 - 112.5f, 45, true, fill);
        }
        // The lines come after all the fields, since a later field would otherwise cover half of
        // the line beside it.
        for (var i = 0; i < fields.Length; i++) Ink.PaintLine(c, Ink.ParsePath("M0,0 L0,-36").PlacedAt(0, 3, 1, i * 45 + 22.5f),
            SKColors.White.A(.8f), 1.4f);
        using var rim = Ink.RadialGradient(0, 3, 37, SKColors.Transparent, SKColors.Transparent, DeepBlue.A(.28f));
        c.DrawPath(Ink.Oval(0, 3, 36), rim);
    }

    static void PaintWheelPointer(SKCanvas c)
    {
        PaintBall(c, 0, 3, 11, Gold, 2.2f);
        // The tip reaches down to about y = -24, past the top of the disc at -33, so the pointer
        // must be painted after the disc.
        Ink.PaintShaded(c, Ink.ParsePath("M-12,-50 L12,-50 L0,-24Z").Rounded(5), Coral, 2.4f, .6f);
    }

    static void PaintKey(SKCanvas c)
    {
        // The key is laid out lying flat and the canvas is turned by -42 degrees until the method
        // ends, which keeps the coordinates below simple.
        using var place = c.Transform(0, 0, 1, -42);
        var shape = Ink.Join(Ink.Oval(-26, 0, 22), Ink.Box(-10, -6, 58, 12, 5), Ink.Box(24, 0, 9, 20, 3), Ink.Box(38, 0, 9, 16, 3)).Cut(Ink.Oval(-28, 0, 9));
        Ink.PaintShaded(c, shape, Gold, 2.8f, .85f);
        Ink.PaintLine(c, Ink.Oval(-28, 0, 9.5f), Ink.Tone(Gold, -.48f), 2);
    }

    static void PaintScissors(SKCanvas c)
    {
        // Side is used as a sign that mirrors position and turn. The blades get different shades
        // so that they stay distinct where they cross, and the ball painted after the loop covers
        // the crossing.
        foreach (var side in Ink.BothSides)
        {
            Ink.PaintShaded(c, Ink.ParsePath("M-5,8 L5,8 L4,-34 C3,-48 -6,-46 -6,-34Z").Rounded(4).PlacedAt(side * -2, 2, 1, side * 24),
                Ink.Tone(Silver, side < 0 ? -.05f : .2f), 2.4f, .9f);
            Ink.PaintShaded(c, Ink.Oval(0, 0, 15, 17).Cut(Ink.Oval(0, 1, 7, 9)).PlacedAt(side * 18, 27, 1, side * -28), Coral, 2.6f, .6f);
        }
        PaintBall(c, 0, 6, 5, Gold, 2);
    }

    static void PaintParchmentScroll(SKCanvas c)
    {
        var colour = Sand;
        Ink.PaintShaded(c, Ink.Box(-28, -34, 56, 70, 3), colour, 2.6f, .6f, .6f);
        Ink.PaintLine(c, "M-18,-16 h36 M-18,-5 h30 M-18,6 h36", Ink.Tone(colour, -.45f).A(.7f), 4);
        // The rolls cover the top and bottom ends of the sheet, so they have to follow it.
        foreach (var y in new[] { -43f, 27f })
        {
            Ink.PaintShaded(c, Ink.Box(-37, y, 74, 16, 8), Ink.Tone(colour, -.05f), 2.6f, .8f);
            Ink.FillShape(c, Ink.Oval(-30, y + 8, 3, 4), Ink.Tone(colour, -.4f));
            Ink.FillShape(c, Ink.Oval(30, y + 8, 3, 4), Ink.Tone(colour, -.4f));
        }
        Ink.PaintShaded(c, Ink.ParsePath("M6,24 L2,44 L10,39 L18,44 L14,24Z"), Ink.Tone(Coral, -.15f), 1.8f, 0);
        PaintBall(c, 10, 20, 10, Coral, 2);
    }

    static void PaintTwoCards(SKCanvas c)
    {
        var card = Ink.Box(-21, -33, 42, 62, 7);
        Ink.PaintShaded(c, card.PlacedAt(-17, 6, 1, -20), Sky, 2.6f, .6f, 1, Ink.Tone(Palette.Sea, -.3f));
        // This box lies 6 units inside the card on all sides (42 - 12 = 30, 62 - 12 = 50) and
        // needs the same placement as the card to stay parallel to it.
        Ink.PaintLine(c, Ink.Box(-15, -27, 30, 50, 4).PlacedAt(-17, 6, 1, -20), SKColors.White.A(.75f), 2.4f);
        Ink.PaintShaded(c, card.PlacedAt(13, 4, 1, 11), Ivory, 2.6f, 0, .4f, Ink.Tone(Palette.Sea, -.2f));
        Ink.FillShape(c, Suits.Spade.PlacedAt(13, 2, .29f, 11), NearBlack);
    }

    static void PaintWand(SKCanvas c)
    {
        Ink.PaintShaded(c, Ink.Box(-6, -14, 12, 62, 5).PlacedAt(-4, 4, 1, 42), Violet, 2.6f, .6f);
        // Shares the placement of the rod and covers its last 12 units, from 36 to 48, before both
        // are turned.
        Ink.PaintShaded(c, Ink.Box(-6, 36, 12, 12, 4).PlacedAt(-4, 4, 1, 42), Gold, 2, .8f);
        PaintStar(c, Gold, .6f, 14, -15, 14);
        Ink.PaintSparkle(c, -20, -28, 11);
        Ink.PaintSparkle(c, 38, 18, 9);
        Ink.PaintSparkle(c, -36, -6, 6, Ink.Tone(Gold, .5f));
    }
}
