/*
 * Paints everyday things, such as a lock, clock, calendar, fish tank, house and shop. The painters
 * share no state, and each runs on a canvas that Draw has already scaled to the box of -50 to 50.
 * They build a picture from back to front: parts that stick out, such as feet, shackle or chimney,
 * come first, and the main body then hides their inner ends. Dials and grids are placed by loops
 * whose numbers must agree with the shapes under them.
 */
using SkiaSharp;
using static Coralby.Game.Art.Palette;

namespace Coralby.Game.Art;

public static partial class Icons
{
    static void PaintBulb(SKCanvas c)
    {
        // The glow fades to transparent Gold at radius 50 and lies behind everything else.
        using (var glow = Ink.RadialGradient(0, -10, 50, Gold.A(.65f), Gold.A(0))) c.DrawPath(Ink.Oval(0, -8, 50), glow);
        Ink.PaintShaded(c, Ink.Box(-13, 20, 26, 22, 7), Slate, 2.6f, .6f);
        Ink.PaintLine(c, "M-12,28 L12,27 M-12,35 L12,34", Ink.Tone(Slate, -.45f), 2.4f);
        // The glass reaches down to y = 23 and the socket starts at 20, so the glass must come
        // second to cover the joint.
        Ink.PaintShaded(c, Ink.ParsePath("M0,-45 C20,-45 33,-30 33,-13 C33,6 17,10 14,23 L-14,23 C-17,10 -33,6 -33,-13 C-33,-30 -20,-45 0,-45Z"),
            Ink.Tone(Gold, .12f), 2.8f, .9f);
        Ink.PaintLine(c, "M-6,22 L-10,0 L0,7 L10,0 L6,22", Ink.Tone(Amber, -.1f), 3.4f);
        Ink.PaintGleam(c, -15, -26, 10, 5.5f, -48, .95f);
    }

    static void PaintBrush(SKCanvas c)
    {
        // The brush is drawn upright and the canvas turned by 40 degrees until the method ends.
        using var place = c.Transform(0, 0, 1, 40);
        Ink.PaintShaded(c, Ink.ParsePath("M-6,-50 C-2,-54 2,-54 6,-50 L8,2 L-8,2Z").Rounded(3), Lagoon, 2.6f, .6f);
        Ink.PaintShaded(c, Ink.Box(-11, 0, 22, 14, 3), Silver, 2.4f, .8f);
        Ink.PaintShaded(c, Ink.ParsePath("M-11,14 L11,14 C18,28 8,38 2,51 C-6,42 -18,30 -11,14Z"), Coral, 2.6f, .7f);
    }

    static void PaintLock(SKCanvas c)
    {
        // Thickening the line into a path lets it be shaded and edged like any solid shape. Its
        // ends stop at y = -4, below the top of the body at -8, and so stay hidden.
        Ink.PaintShaded(c, Ink.ThickLine("M-18,-4 L-18,-18 C-18,-42 18,-42 18,-18 L18,-4", 11), Silver, 2.6f, .8f);
        Ink.PaintShaded(c, Ink.Box(-33, -8, 66, 52, 12), Gold, 2.8f, .8f);
        Ink.FillShape(c, Ink.Join(Ink.Oval(0, 13, 7.5f), Ink.ParsePath("M-3.5,14 L3.5,14 L6,29 L-6,29Z").Rounded(2)), Ink.Tone(Amber, -.6f));
    }

    static void PaintClock(SKCanvas c)
    {
        foreach (var side in Ink.BothSides)
        {
            Ink.PaintShaded(c, Ink.Oval(0, 0, 14, 9).PlacedAt(side * 25, -33, 1, side * 36), Gold, 2.4f, .8f);
            // The numbers go into the path text in the format of the current culture. They have to
            // stay whole, since a decimal comma would be read as a separator between two numbers.
            Ink.PaintShaded(c, Ink.ThickLine($"M{side * 24},34 L{side * 31},43", 8), Ink.Tone(Coral, -.2f), 2.2f, 0);
        }
        Ink.PaintShaded(c, Ink.Oval(0, 4, 40), Coral, 2.8f, .7f);
        Ink.FillShape(c, Ink.Oval(0, 4, 30), Ink.Tone(Coral, -.4f));
        // The face is 1 unit smaller than the dark disc and 1 lower. Both end at y = 34, so the
        // dark shows most at the top, by 2 units, like a shadow of the rim.
        using (var fill = Ink.VerticalGradient(-24, 34, new(0xFFDDEFF6), SKColors.White)) c.DrawPath(Ink.Oval(0, 5, 29), fill);
        // Marks and hands all refer to the centre of the face at (0, 5), not to that of the case
        // at (0, 4).
        for (var i = 0; i < 4; i++) Ink.FillShape(c, Ink.Oval(0, -18, 2.4f).PlacedAt(0, 5, 1, i * 90), Slate);
        Ink.PaintLine(c, "M0,5 L0,-12 M0,5 L13,12", DeepBlue, 5.5f);
        Ink.FillShape(c, Ink.Oval(0, 5, 4.5f), Coral);
    }

    static void PaintCalendar(SKCanvas c)
    {
        var page = Ink.Box(-37, -32, 74, 74, 11);
        Ink.PaintShaded(c, page, Foam, 2.8f, .6f, .7f, Ink.Tone(Palette.Sea, -.2f));
        // The header is the page itself cut off at y = -10, so it keeps the page's rounded upper
        // corners.
        Ink.PaintShaded(c, page.ClippedTo(Ink.Box(-40, -34, 80, 24)), Coral, 0, .7f);
        foreach (var x in new[] { -19f, 19f }) Ink.PaintShaded(c, Ink.Box(x - 4, -43, 8, 20, 4), Silver, 2.2f, .8f);
        // Column is day % 3 and row is day / 3 in whole numbers. Day 4 lands at x = -7, y = 11,
        // the middle cell, and the star painted next covers it.
        for (var day = 0; day < 9; day++) Ink.FillShape(c, Ink.Box(-28 + day % 3 * 21, -3 + day / 3 * 14, 14, 10, 3), Sky.A(.4f));
        PaintStar(c, Gold, .36f, 0, 15);
    }

    static void PaintMissions(SKCanvas c)
    {
        Ink.PaintShaded(c, Ink.Box(-35, -38, 70, 84, 10), Wood, 2.8f, .6f);
        Ink.PaintShaded(c, Ink.Box(-27, -28, 54, 67, 4), SKColors.White, 0, 0, .5f);
        Ink.PaintShaded(c, Ink.Box(-17, -47, 34, 17, 7), Silver, 2.4f, .9f);
        for (var i = 0; i < 3; i++)
        {
            // The rows lie at -13, 6 and 25. As these go into path text, they too must stay whole
            // numbers.
            float y = -13 + i * 19;
            Ink.PaintLine(c, $"M2,{y} l16,0", Slate.A(.8f), 5);
            // The first two rows are ticked and the last keeps an empty box.
            if (i < 2) Ink.PaintLine(c, $"M-20,{y - 1} l5,6 l10,-12", Leaf, 5.5f);
            else Ink.PaintLine(c, Ink.Box(-20, y - 6, 12, 12, 3), Slate, 3);
        }
    }

    static void PaintTank(SKCanvas c)
    {
        var bowl = Ink.ParsePath("M-26,-36 L26,-36 C56,-16 50,40 22,42 L-22,42 C-50,40 -56,-16 -26,-36Z").Rounded(3);
        Ink.PaintShaded(c, bowl, new(0xFFD5F4FC), 2.8f, .8f, .5f, Ink.Tone(Palette.Sea, -.15f));
        // The water is the bowl shrunk to 0.9, which leaves a rim of glass, and cut along a wavy
        // surface near y = -17.
        var water = bowl.PlacedAt(0, 1, .9f).ClippedTo(Ink.ParsePath("M-60,-17 C-30,-24 -20,-10 0,-16 C20,-22 40,-10 60,-17 L60,60 L-60,60Z"));
        Ink.PaintShaded(c, water, Sky, 0, .6f, 1.2f);
        // Cutting the sand out of the water, not out of the bowl, keeps it inside the glass
        // without a second outline.
        Ink.FillShape(c, water.ClippedTo(Ink.ParsePath("M-60,30 C-20,22 20,32 60,26 L60,60 L-60,60Z")), Sand);
        Ink.PaintLine(c, "M24,30 C20,20 28,14 24,4 M30,30 C32,22 30,18 33,12", Leaf, 4.5f);
        Creatures.PaintFish(c, Coral, Ink.Tone(Gold, .1f), -5, 7, .52f);
        Ink.FillShape(c, Ink.Oval(-32, -6, 2.6f), SKColors.White.A(.8f));
        // The rim covers the upper edge of the bowl at y = -36, so it comes after the contents.
        Ink.PaintShaded(c, Ink.Box(-31, -42, 62, 9, 4.5f), Foam, 2.4f, .9f, 1, Ink.Tone(Palette.Sea, -.15f));
        Ink.PaintLine(c, "M-36,-10 C-40,2 -39,14 -34,24", SKColors.White.A(.75f), 4);
    }

    static void PaintBell(SKCanvas c)
    {
        // The clapper goes first, as the bell, which ends at y = 27, has to hide its upper half.
        PaintBall(c, 0, 32, 10, Amber, 2.6f);
        Ink.PaintShaded(c, Ink.Oval(0, -37, 8), Amber, 2.6f, .6f);
        Ink.PaintShaded(c, Ink.ParsePath("M0,-38 C22,-38 27,-20 28,0 C29,14 36,18 38,27 L-38,27 C-36,18 -29,14 -28,0 C-27,-20 -22,-38 0,-38Z").Rounded(5),
            Gold, 2.8f, .85f);
        Ink.PaintLine(c, "M-29,16 C-10,20 10,20 29,16", Ink.Tone(Amber, -.1f), 4);
        Ink.PaintGleam(c, -13, -16, 5, 13, 14, .8f);
    }

    static void PaintCompass(SKCanvas c)
    {
        Ink.PaintShaded(c, Ink.Oval(0, -40, 8).Cut(Ink.Oval(0, -41, 3.5f)), Amber, 2.4f, .6f);
        Ink.PaintShaded(c, Ink.Oval(0, 4, 40), Gold, 2.8f, .8f);
        Ink.FillShape(c, Ink.Oval(0, 4, 31), Ink.Tone(Amber, -.35f));
        using (var fill = Ink.VerticalGradient(-24, 34, new(0xFFFFF6DC), new(0xFFF7E2B0))) c.DrawPath(Ink.Oval(0, 5, 29), fill);
        // Even steps, at every 90 degrees, get the larger mark and the ones between them the
        // smaller.
        for (var i = 0; i < 8; i++) Ink.FillShape(c, Ink.Oval(0, -20, i % 2 == 0 ? 2.4f : 1.4f).PlacedAt(0, 5, 1, i * 45), Bronze);
        // The two turns differ by 180 degrees, so the halves form one straight needle. Their bases
        // meet at (0, 5), where the ball covers the joint.
        foreach (var (turn, colour) in new[] { (35, Red), (215, Palette.Sea) })
            Ink.PaintShaded(c, Ink.ParsePath("M-7,0 L0,-24 L7,0Z").PlacedAt(0, 5, 1, turn), colour, 1.2f, .5f);
        PaintBall(c, 0, 5, 4, Gold, 1.4f);
    }

    static void PaintMail(SKCanvas c)
    {
        Ink.PaintShaded(c, Ink.Box(-43, -28, 86, 60, 10), SKColors.White, 2.8f, 0, .9f, Ink.Tone(Palette.Sea, -.15f));
        Ink.PaintLine(c, "M-38,28 L-10,4 M38,28 L10,4", Ink.Tone(Sky, .45f), 4);
        // The flap covers the upper ends of the two fold lines, and the heart then sits on its
        // tip.
        Ink.PaintShaded(c, Ink.ParsePath("M-42,-26 L42,-26 L6,8 C2,12 -2,12 -6,8Z").Rounded(5), Ink.Tone(Foam, -.04f), 2.2f, .8f, 1,
            Ink.Tone(Sky, -.1f));
        Ink.PaintShaded(c, Suits.Heart.PlacedAt(0, 4, .26f), Coral, 2, .5f);
    }

    static void PaintCheckMark(SKCanvas c) => Ink.PaintShaded(c, Ink.ThickLine("M-30,4 L-9,25 L31,-24", 19), Leaf, 3, .8f);

    static void PaintHouse(SKCanvas c)
    {
        Ink.PaintShaded(c, Ink.Box(16, -38, 12, 24, 3), Ink.Tone(Coral, -.2f), 2.4f, .4f);
        Ink.PaintShaded(c, Ink.ParsePath("M-30,42 L-30,-10 L0,-34 L30,-10 L30,42Z").Rounded(6), Sand, 2.8f, .5f, .7f);
        Ink.PaintShaded(c, Ink.ParsePath("M-11,42 L-11,20 C-11,4 11,4 11,20 L11,42Z"), Sky, 2.4f, .6f);
        Ink.FillShape(c, Ink.Oval(6, 28, 2.2f), Gold);
        // The roof is one thick line over the top of the walls. It also hides the foot of the
        // chimney, which was painted first.
        Ink.PaintShaded(c, Ink.ThickLine("M-38,-4 L0,-34 L38,-4", 14), Coral, 2.8f, .8f);
        Ink.PaintShaded(c, Ink.Oval(0, -8, 5.4f), Sky, 2, .6f);
    }

    /// <summary>Paints a stall with a striped awning.</summary>
    static void PaintShop(SKCanvas c)
    {
        Ink.PaintShaded(c, Ink.Box(-36, -14, 72, 56, 6), Sand, 2.8f, .4f, .7f);
        Ink.PaintShaded(c, Ink.Box(-28, 2, 30, 22, 4), Sky, 2.2f, .7f);
        Ink.PaintLine(c, "M-24,20 L-12,6", SKColors.White.A(.7f), 4);
        Ink.PaintShaded(c, Ink.Box(10, 2, 18, 40, 4), Wood, 2.2f, .5f);
        Ink.FillShape(c, Ink.Oval(14.5f, 24, 2), Gold);
        for (var i = 0; i < 5; i++)
        {
            // Five stripes of 16.8 fill exactly -42 to 42. The half width, 8.4, is also the radius
            // of the round end below each stripe; a different count needs both numbers changed.
            var x = -42 + i * 16.8f;
            // Even stripes are Coral, so both outer ones match. The edge colour is given outright
            // because the pale stripes would otherwise not share the edge of the coral ones.
            Ink.PaintShaded(c, Ink.Join(Ink.Box(x, -40, 16.8f, 28), Ink.Oval(x + 8.4f, -12, 8.4f)), i % 2 == 0 ? Coral : Foam, 2.2f, .5f, .7f,
                Ink.Tone(Coral, -.42f));
        }
        // The bar covers the upper ends of the stripes at y = -40 and so comes last.
        Ink.PaintShaded(c, Ink.Box(-44, -44, 88, 9, 4.5f), Ink.Tone(Coral, .1f), 2.2f, .8f);
    }
}
