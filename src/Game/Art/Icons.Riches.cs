/*
 * Paints coins, gems, stars, chests, crowns, trophies and other rewards. PaintCoin, PaintFlatCoin,
 * PaintGem and PaintStar take a position and a size, so the larger pictures here reuse them: heaps
 * and the chest are filled with flat coins, and the piggy bank swallows an upright one. Those that
 * call Transform undo it when they return, which lets a caller go on in its own coordinates.
 * Everything is painted from back to front, and hidden ends are left for later shapes to cover.
 */
using SkiaSharp;
using static Coralby.Game.Art.Palette;

namespace Coralby.Game.Art;

public static partial class Icons
{
    /// <summary>
    /// One path shared by all coins. It is only read, through PlacedAt, and must not be changed in
    /// place. The eye is cut out as a hole, so the coin shows through it.
    /// </summary>
    static readonly SKPath fishOnCoin =
        Ink.Join(Ink.ParsePath("M-20,0 C-10,-15 10,-15 20,0 C10,15 -10,15 -20,0Z"),
            Ink.ParsePath("M13,0 L28,-12 C25,-4 25,4 28,12Z").Rounded(3)).Cut(Ink.Oval(-10, -3, 2.8f));

    public static void PaintCoin(SKCanvas c, float x, float y, float radius)
    {
        // The coin is designed for a radius of 46, its disc of 43 plus room for the edge. A radius
        // of 23 therefore gives a scale of 0.5, which also halves the edge and the gleam.
        using var place = c.Transform(x, y, radius / 46);
        // Two discs 7 units apart are joined into one outline, and the part that stays visible
        // below the gold face is the thickness of the coin.
        Ink.PaintShaded(c, Ink.Join(Ink.Oval(0, 5, 43), Ink.Oval(0, -2, 43)), Amber, 2.6f, 0);
        Ink.PaintShaded(c, Ink.Oval(0, -2, 43), Gold, 0, .85f);
        // The next three discs differ slightly in height. About 2.5 units of amber stay visible at
        // the top and 2 of the light tone at the bottom, so the middle looks sunken.
        Ink.FillShape(c, Ink.Oval(0, -2.6f, 33.5f), Amber);
        Ink.FillShape(c, Ink.Oval(0, -.6f, 33), Ink.Tone(Gold, .7f));
        using (var fill = Ink.VerticalGradient(-34, 32, new(0xFFFFB627), Gold, Ink.Tone(Gold, .34f))) c.DrawPath(Ink.Oval(0, -1.6f, 32), fill);
        // The light copy lies 2.4 units lower than the dark one, which leaves a bright lower edge
        // that makes the fish look pressed in.
        Ink.FillShape(c, fishOnCoin.PlacedAt(0, .4f, 1.08f), Ink.Tone(Gold, .75f));
        Ink.FillShape(c, fishOnCoin.PlacedAt(0, -2, 1.08f), Ink.Tone(Amber, -.06f));
        Ink.PaintLine(c, "M-33,-18 A38,38 0 0 1 -12,-37", SKColors.White.A(.9f), 4);
    }

    /// <summary>Paints a coin lying flat, seen from slightly above.</summary>
    public static void PaintFlatCoin(SKCanvas c, float x, float y, float radius)
    {
        // The ratios set how flat the view is: a radius of 12 gives a top 4.8 up and down from its
        // centre and a side 3.6 high.
        float depth = radius * .4f, height = radius * .3f;
        var top = Ink.Oval(x, y, radius, depth);
        // The side is the top, the same oval moved down and a box between them, joined so that no
        // inner edges show. Edge widths are fixed here and don't shrink with the radius, unlike in
        // PaintCoin.
        Ink.PaintShaded(c, Ink.Join(top, Ink.Box(x - radius, y, radius * 2, height), top.PlacedAt(0, height)), Ink.Tone(Amber, .06f), 1.8f, 0);
        Ink.PaintShaded(c, top, Ink.Tone(Gold, .12f), 0, .8f);
        Ink.PaintLine(c, Ink.Oval(x, y + .4f, radius * .66f, depth * .6f), Amber, 1.5f);
    }

    /// <summary>Paints piles of flat coins from back to front, and in front of them one coin that stands upright.</summary>
    static void PaintCoinHeap(SKCanvas c, (float X, float Y, float Radius) frontCoin, params (float X, float Y, float Radius, int Count)[] piles)
    {
        // Piles are painted in the order given, so the caller must list the back ones first. Coins
        // go from the bottom up, each 0.36 of the radius higher, and shift left, middle, right in
        // turn: with a radius of 25 that is 9 up and -1.5, 0 or 1.5 sideways. A count of 0 paints
        // nothing.
        foreach (var (x, y, radius, count) in piles)
            for (var i = 0; i < count; i++) PaintFlatCoin(c, x + (i % 3 - 1) * radius * .06f, y - i * radius * .36f, radius);
        PaintCoin(c, frontCoin.X, frontCoin.Y, frontCoin.Radius);
    }

    public static void PaintGem(SKCanvas c, SKColor colour, float scale = 1, float x = 0, float y = 0)
    {
        using var place = c.Transform(x, y, scale);
        var all = Ink.ParsePath("M-24,-34 L24,-34 L44,-9 L0,40 L-44,-9Z").Rounded(7);
        Ink.PaintShaded(c, all, colour, 2.8f, 0, .4f);
        // The facets reach slightly beyond the stone, to x = 46 and y = 42, so that no gap opens
        // at the rounded outline; the clip cuts off the excess.
        using (c.ClipTo(all))
        {
            PaintFacet("M-24,-34 L-46,-9 L-19,-9Z", .35f);
            PaintFacet("M-24,-34 L0,-34 L-19,-9Z", .62f);
            PaintFacet("M0,-34 L-19,-9 L19,-9Z", .42f);
            PaintFacet("M0,-34 L24,-34 L19,-9Z", .2f);
            PaintFacet("M24,-34 L46,-9 L19,-9Z", -.06f);
            // Neighbouring facets share their corner points. Moving one corner means changing it
            // in each facet that touches it.
            PaintFacet("M-46,-9 L-19,-9 L0,42Z", .12f);
            PaintFacet("M-19,-9 L19,-9 L0,42Z", -.04f);
            PaintFacet("M46,-9 L19,-9 L0,42Z", -.26f);
            Ink.FillShape(c, Ink.ParsePath("M-22,-30 L-6,-30 L-20,-13 L-36,-13Z").Rounded(3), SKColors.White.A(.55f));
        }
        // Painted after the clip has ended, so that the sparkle may stick out over the edge of the
        // stone.
        Ink.PaintSparkle(c, 26, -25, 11);

        void PaintFacet(string pathData, float tone) => Ink.FillShape(c, Ink.ParsePath(pathData), Ink.Tone(colour, tone));
    }

    public static void PaintStar(SKCanvas c, SKColor colour, float scale = 1, float x = 0, float y = 0, float rotation = 0)
    {
        using var place = c.Transform(x, y, scale, rotation);
        Ink.PaintShaded(c, Ink.Star(49, 5, .56f, 13).PlacedAt(0, 3), colour, 3, .85f);
        using (var fill = Ink.VerticalGradient(-30, 30, Ink.Tone(colour, .5f), Ink.Tone(colour, .12f))) c.DrawPath(Ink.Star(31, 5, .56f,
            9).PlacedAt(0, 4), fill);
        Ink.PaintGleam(c, -10, -14, 7, 4, -50, .9f);
    }

    static void PaintChest(SKCanvas c, bool open)
    {
        var box = Ink.Box(-41, -4, 82, 42, 7);
        // The raised lid and the treasure come before the box, whose front then hides everything
        // below its upper edge, such as the lower parts of the coins.
        if (open)
        {
            // The lid is painted in a dark wood tone, then a smaller and much darker shape inside
            // it gives the hollow that the glow lies on.
            Ink.PaintShaded(c, Ink.ParsePath("M-38,-4 L-42,-32 C-42,-46 42,-46 42,-32 L38,-4Z").Rounded(5), Ink.Tone(Wood, -.3f), 2.6f, .3f);
            Ink.FillShape(c, Ink.ParsePath("M-34,-4 L-37,-28 C-36,-38 36,-38 37,-28 L34,-4Z").Rounded(4), Ink.Tone(Wood, -.62f));
            using (var glow = Ink.RadialGradient(0, -8, 40, Gold.A(.95f), Gold.A(0))) c.DrawPath(Ink.Oval(0, -10, 36, 26), glow);
            foreach (var (x, y) in new[] { (-22f, -10f), (21, -11), (0, -15), (-11, -5), (12, -5), (-29, -2), (29, -2) }) PaintFlatCoin(c, x, y, 12);
            PaintGem(c, Coral, .2f, -4, -23);
            PaintGem(c, Sky, .17f, 22, -20);
        }
        Ink.PaintShaded(c, box, Wood, 2.6f, .5f);
        Ink.PaintLine(c, "M-40,17 L40,17", Ink.Tone(Wood, -.4f).A(.7f), 2);
        foreach (var x in new[] { -33f, 21f }) Ink.PaintShaded(c, Ink.Box(x, -4, 12, 42, 2), Gold, 1.4f, .6f);
        // The closed lid must follow the box because it overlaps the top of it.
        if (!open)
        {
            var lid = Ink.ParsePath("M-43,0 L-43,-12 C-43,-44 43,-44 43,-12 L43,0Z").Rounded(5);
            Ink.PaintShaded(c, lid, Ink.Tone(Wood, .06f), 2.6f, .6f);
            Ink.PaintLine(c, "M-42,-17 C-20,-20 20,-20 42,-17", Ink.Tone(Wood, -.4f).A(.6f), 2);
            // The straps are plain boxes cut to the lid's curve, at the same x as those on the
            // box, so that they run on without a step.
            foreach (var x in new[] { -33f, 21f }) Ink.PaintShaded(c, Ink.Box(x, -44, 12, 44, 2).ClippedTo(lid), Gold, 1.4f, .6f);
        }
        // This band hides the seam between box and contents or lid, so it is painted in both
        // states.
        Ink.PaintShaded(c, Ink.Box(-44, -6, 88, 9, 4), Gold, 1.8f, .8f);
        Ink.PaintShaded(c, Ink.ParsePath("M-11,-8 L11,-8 L11,8 C11,16 -11,16 -11,8Z").Rounded(4), Gold, 2, .8f);
        Ink.FillShape(c, Ink.Join(Ink.Oval(0, 0, 3.4f), Ink.Box(-1.6f, 0, 3.2f, 8, 1.4f)), Ink.Tone(Amber, -.6f));
    }

    static void PaintPiggyBank(SKCanvas c)
    {
        var colour = Pink;
        const string tail = "M39,4 C49,2 48,-8 42,-6 C37,-4 42,4 49,0";
        // The same curve is painted twice, dark at 6.5 and pink at 3, which leaves a dark edge of
        // 1.75 on either side.
        Ink.PaintLine(c, tail, Ink.Tone(colour, -.4f), 6.5f);
        Ink.PaintLine(c, tail, colour, 3);
        foreach (var x in new[] { -22f, 12f }) Ink.PaintShaded(c, Ink.Box(x, 20, 15, 22, 5), Ink.Tone(colour, -.12f), 2.4f, 0);
        Ink.PaintShaded(c, Ink.Oval(2, 6, 40, 30), colour, 2.6f, .6f);
        Ink.PaintShaded(c, Ink.ParsePath("M-28,-12 L-26,-34 L-8,-20Z").Rounded(6), Ink.Tone(colour, -.06f), 2.2f, .5f);
        Ink.PaintShaded(c, Ink.Oval(-35, 8, 11, 13), Ink.Tone(colour, -.1f), 2.2f, .6f);
        foreach (var y in new[] { 3f, 12f }) Ink.FillShape(c, Ink.Oval(-37, y, 2.4f, 3), Ink.Tone(colour, -.55f));
        Ink.FillShape(c, Ink.Oval(-16, -3, 4, 5), NearBlack);
        Ink.FillShape(c, Ink.Oval(-17.2f, -5, 1.6f), SKColors.White);
        Ink.FillShape(c, Ink.Oval(-12, 11, 6, 4), Coral.A(.45f));
        // The clip keeps only what lies above y = -18. The coin reaches from about -42 to -8, so
        // its lower part vanishes into the slot, and the line painted next covers the cut.
        using (c.ClipTo(Ink.Box(-50, -60, 100, 42))) PaintCoin(c, 13, -25, 17);
        Ink.PaintLine(c, "M-1,-18 C8,-20 19,-20 28,-17", Ink.Tone(colour, -.5f), 4);
    }

    static void PaintGift(SKCanvas c)
    {
        var loop = Ink.ParsePath("M0,-22 C8,-46 36,-50 34,-32 C32,-22 14,-20 0,-22Z")
            .Cut(Ink.ParsePath("M9,-26 C14,-36 26,-40 27,-32 C26,-27 18,-26 9,-26Z"));
        // Side becomes the horizontal scale and the last argument keeps the height at 1, so one
        // loop is mirrored to the other side without being turned upside down.
        foreach (var side in Ink.BothSides) Ink.PaintShaded(c, loop.PlacedAt(0, 0, side, 0, 1), Gold, 2.4f, .7f);
        Ink.PaintShaded(c, Ink.Box(-34, -4, 68, 48, 8), Coral, 2.8f, .4f);
        Ink.PaintShaded(c, Ink.Box(-8, -4, 16, 48), Gold, 1.4f, .3f);
        Ink.PaintShaded(c, Ink.Box(-40, -22, 80, 20, 6), Ink.Tone(Coral, .08f), 2.8f, .7f);
        Ink.PaintShaded(c, Ink.Box(-9, -22, 18, 20), Ink.Tone(Gold, .1f), 1.4f, .7f);
        // The knot hides the point near (0, -22) where both loops meet.
        PaintBall(c, 0, -24, 7, Gold, 2);
    }

    public static void PaintCrown(SKCanvas c) => PaintCrown(c, Gold);

    public static void PaintCrown(SKCanvas c, SKColor metal)
    {
        // Each of the three balls below sits 3 units above a point of this outline, so points and
        // balls have to move together.
        Ink.PaintShaded(c, Ink.ParsePath("M-36,30 L-43,-16 L-20,4 L0,-32 L20,4 L43,-16 L36,30 C14,36 -14,36 -36,30Z").Rounded(6), metal, 2.8f, .8f);
        PaintBall(c, -43, -19, 6.5f, Lagoon, 2);
        PaintBall(c, 0, -35, 7.5f, Coral, 2);
        PaintBall(c, 43, -19, 6.5f, Lagoon, 2);
        Ink.PaintShaded(c, Ink.ParsePath("M-36,20 C-14,27 14,27 36,20 L34,34 C14,40 -14,40 -34,34Z").Rounded(3), Ink.Tone(metal, -.08f), 1.6f, .8f);
        PaintBall(c, 0, 9, 7, Coral, 1.6f);
        PaintBall(c, -21, 12, 4.5f, Sky, 1.4f);
        PaintBall(c, 21, 12, 4.5f, Sky, 1.4f);
    }

    /// <summary>
    /// The rank picks metal and emblem. Ranks of 1 and less are gold, 2 is silver, anything higher
    /// bronze. Only a rank above 0 shows its number: 0 gives a gold cup with a star, 1 a gold cup
    /// with "1", and 5 would give a bronze one with "5".
    /// </summary>
    static void PaintTrophy(SKCanvas c, int rank)
    {
        var colour = rank switch { <= 1 => Gold, 2 => Silver, _ => Bronze };
        // The handles end behind the cup, which is painted later and hides their open ends.
        Ink.PaintShaded(c, Ink.ThickLine("M-24,-32 C-50,-36 -48,-4 -18,-4 M24,-32 C50,-36 48,-4 18,-4", 8), Ink.Tone(colour, -.08f), 2.4f, .6f);
        Ink.PaintShaded(c, Ink.Join(Ink.Box(-6, 4, 12, 24), Ink.ParsePath("M-18,30 C-10,20 10,20 18,30Z")), Ink.Tone(colour, -.12f), 2.4f, .5f);
        Ink.PaintShaded(c, Ink.Box(-26, 27, 52, 18, 6), Sky, 2.4f, .6f);
        Ink.PaintShaded(c, Ink.ParsePath("M-29,-44 L29,-44 C30,-10 20,12 0,14 C-20,12 -30,-10 -29,-44Z").Rounded(5), colour, 2.8f, .85f);
        Ink.FillShape(c, Ink.ParsePath("M-21,-36 L-13,-36 C-13,-18 -10,-8 -5,2 C-16,-4 -21,-16 -21,-36Z").Rounded(3), SKColors.White.A(.6f));
        if (rank > 0) Ink.PaintText(c, rank.ToString(), 1, -18, 34, SKColors.White, outline: Ink.Tone(colour, -.5f), outlineWidth: 7);
        else Ink.PaintShaded(c, Ink.Star(16, 5, .54f, 4).PlacedAt(1, -17), new(0xFFFFF6D0), 2.4f, .6f, edgeColour: Ink.Tone(colour, -.4f));
    }

    static void PaintExperience(SKCanvas c)
    {
        PaintExperienceBackground(c, Violet);
        Ink.PaintText(c, "XP", 0, 0, 37, SKColors.White, outline: Ink.Tone(Violet, -.5f), outlineWidth: 7, letterBottomColour: Ink.Tone(Gold, .4f));
    }
}
