/*
 * Painters for aquarium and event icons, which draw around the origin within roughly 48 units to
 * each side and leave place and size to the canvas transform. PaintFish is the exception and takes
 * a point and a size, so that other pictures can put fish into their scenes. Many icons are put
 * together from simpler painters such as PaintCoin, PaintGem or PaintTank, which are called from
 * back to front. Local transforms and clips end with their using, so one part does not shift the
 * next.
 */
using Coralby.Game.Art.Sea;
using SkiaSharp;
using static Coralby.Game.Art.Palette;

namespace Coralby.Game.Art;

// Paints the icons of the aquarium and the events.
public static partial class Icons
{
    /// <summary>Paints one of the aquarium's fish, centred on the given point, as large as fits into a square of the given size.</summary>
    public static void PaintFish(SKCanvas c, string name, float x, float y, float size, bool facesLeft = false) =>
        PaintFish(c, FishCatalogue.GetByName(name), x, y, size, facesLeft);

    /// <summary>
    /// The design is fitted into a square around the origin, from -42 to 42 for a size of 84, after
    /// the canvas has been moved to the given point.
    /// </summary>
    public static void PaintFish(SKCanvas c, FishDesign fish, float x, float y, float size, bool facesLeft = false, float lineScale = 1)
    {
        using var place = new SKAutoCanvasRestore(c);
        c.Translate(x, y);
        // Mirroring after the move flips the fish about its own middle; done before, it would also
        // send x to the other side.
        if (facesLeft) c.Scale(-1, 1);
        FishIcon.PaintToFit(c, fish, new(-size / 2, -size / 2, size / 2, size / 2), 4, lineScale);
    }

    /// <summary>
    /// Null selects the overload with a fish name and leaves the net empty.
    /// </summary>
    static void PaintNet(SKCanvas c) => PaintNet(c, null);

    /// <summary>Paints a hand net, with a fish in it if one is named.</summary>
    static void PaintNet(SKCanvas c, string? fish)
    {
        using var place = c.Transform(2, -3, .94f);
        // The handle is painted first, so that bag and hoop cover its upper end.
        Ink.PaintShaded(c, Ink.Box(-5, 6, 10, 54, 5).PlacedAt(-8, 4, 1, 40), Wood, 2.6f, .6f);
        var bag = Ink.ParsePath("M-22,-22 C-24,10 -2,32 22,26 C42,20 44,-6 36,-26Z");
        Ink.FillShape(c, bag, Foam.A(.75f));
        if (fish != null) PaintFish(c, fish, 9, 3, 58, facesLeft: true);
        // The mesh is fainter in front of a fish; otherwise nobody could recognise it.
        var mesh = Palette.Sea.A(fish == null ? .55f : .24f);
        // The strands cross in both directions and run far beyond the bag, so the clip gives the
        // mesh its shape.
        using (c.ClipTo(bag))
            for (var i = -6; i < 10; i++) Ink.PaintLine(c, $"M{i * 11 - 30},-30 l50,66 M{i * 11 + 10},-30 l-50,66", mesh, 2);
        Ink.PaintLine(c, bag, Ink.Tone(Palette.Sea, -.1f), 2.6f);
        // Cutting a smaller oval out of a larger one leaves the hoop, which goes on last to cover
        // the upper edge of the bag.
        Ink.PaintShaded(c, Ink.Oval(0, 0, 32, 13).Cut(Ink.Oval(0, 0, 25, 7.5f)).PlacedAt(7, -24, 1, -4), Gold, 2.4f, .8f);
    }

    static void PaintFishAndCoin(SKCanvas c)
    {
        PaintFish(c, "Pip", -4, -8, 84);
        PaintCoin(c, 28, 27, 20);
    }

    static void PaintFishTankWithTick(SKCanvas c)
    {
        PaintTank(c);
        // The green badge lies over the lower right corner of the tank and serves as ground for
        // the white tick.
        PaintBall(c, 32, 32, 17, Leaf);
        Ink.PaintLine(c, "M24,32 l6,6 l11,-13", SKColors.White, 5.5f);
    }

    static void PaintDiamonds(SKCanvas c)
    {
        // The two smaller gems stand behind, and the largest is painted last in front of them.
        PaintGem(c, Violet, .62f, -22, -8);
        PaintGem(c, Lagoon, .58f, 24, -12);
        PaintGem(c, Sky, .86f, 2, 12);
    }

    /// <summary>Paints the open chest among the coins that no longer fit in.</summary>
    static void PaintTreasure(SKCanvas c)
    {
        // The chest is made smaller and moved up by 8, which frees the lower edge for the coins.
        using (c.Transform(0, -8, .92f)) PaintChest(c, true);
        foreach (var (x, y) in new[] { (-30f, 27f), (31, 28), (-12, 33), (14, 35) }) PaintFlatCoin(c, x, y, 15);
        PaintCoin(c, -35, 22, 14);
        PaintGem(c, Coral, .3f, 34, 20);
        Ink.PaintSparkle(c, 36, -34, 10);
        Ink.PaintSparkle(c, -38, -26, 8);
    }

    /// <summary>Paints a small screen with a prohibition sign.</summary>
    static void PaintCrossedOutVideo(SKCanvas c)
    {
        // The aerial ends at y = -30, just inside the case that starts at -32 and is painted over
        // it.
        Ink.PaintShaded(c, Ink.ThickLine("M-18,-46 L-4,-30 L12,-46", 5), Silver, 2.2f, .5f);
        Ink.PaintShaded(c, Ink.Box(-46, -32, 82, 62, 14), Violet, 2.8f, .6f);
        Ink.PaintShaded(c, Ink.Box(-38, -24, 66, 46, 9), Ink.Tone(Violet, .62f), 1.6f, .5f);
        Ink.PaintShaded(c, Ink.ParsePath("M-15,-15 L13,-1 L-15,13Z").Rounded(4), Ink.Tone(Violet, -.05f), 0, .3f);
        // The white disc is 2 units larger than the sign and sets it off from the violet screen.
        Ink.FillShape(c, Ink.Oval(26, 22, 25), SKColors.White);
        // The bar reaches 18 units from the middle, between the inner radius of 14.5 and the outer
        // one of 23, so joining it with the ring leaves no gap.
        Ink.PaintShaded(c, Ink.Join(Ink.Oval(0, 0, 23).Cut(Ink.Oval(0, 0, 14.5f)), Ink.Box(-18, -4, 36, 8).PlacedAt(0, 0, 1, 45)).PlacedAt(26, 22),
            Red, 2.2f, .6f);
    }

    static void PaintSevenDayCalendar(SKCanvas c)
    {
        PaintCalendar(c);
        // Blanks out the sheet of the ordinary calendar to make room for the large 7.
        Ink.FillShape(c, Ink.Box(-34, -8, 68, 44, 7), Foam);
        Ink.PaintText(c, "7", 0, 16, 44, SKColors.White, outline: Ink.Tone(Coral, -.4f), outlineWidth: 7);
    }

    /// <summary>
    /// The numbers choose the designs of the backs, from the rear card to the front one.
    /// </summary>
    static void PaintCardBacks(SKCanvas c) => PaintCardFan(c, i => CardPaintings.Back(new[] { 4, 3, 1 }[i]));

    /// <summary>
    /// Both arrays need three entries, as PaintCardFan asks for the indexes 0 to 2.
    /// </summary>
    static void PaintDecks(SKCanvas c) =>
        PaintCardFan(c, i => CardPaintings.Face(new[] { Solitaire.PokerCardId.Club_K, Solitaire.PokerCardId.Diamond_Q,
            Solitaire.PokerCardId.Heart_A }[i], new[] { 3, 4, 1 }[i]));

    /// <summary>
    /// Paints three cards from left to right, with the last in front; the delegate supplies the
    /// picture for an index.
    /// </summary>
    static void PaintCardFan(SKCanvas c, Func<int, Engine.Painting> card)
    {
        for (var i = 0; i < 3; i++)
        {
            // With i - 1 as -1, 0 and 1, the cards stand at x = -12, 0 and 12 and turn by -17, 0
            // and 17 degrees. The outer ones sit 4 units lower, like cards in a hand.
            using var place = c.Transform((i - 1) * 12, 34 + MathF.Abs(i - 1) * 4, .52f, (i - 1) * 17);
            // Puts the middle of the card's lower edge on the origin, so that the cards fan out
            // around that point and not around a corner.
            c.Translate(-CardPaintings.Width / 2, -CardPaintings.Height);
            card(i).Paint(c);
        }
    }

    static void PaintExperienceBackground(SKCanvas c, SKColor colour)
    {
        Ink.PaintShaded(c, Ink.Star(48, 8, .84f, 7), colour, 2.8f, .7f);
        Ink.PaintLine(c, Ink.Star(37, 8, .84f, 5), Ink.Tone(colour, .55f), 3);
    }

    static void PaintLockedExperience(SKCanvas c)
    {
        PaintExperienceBackground(c, Slate);
        using var place = c.Transform(0, 0, .52f);
        PaintLock(c);
    }

    static void PaintCandy(SKCanvas c)
    {
        // The side is used as horizontal scale, so one path gives both ends of the wrapper. They
        // begin at 18, inside the sweet's radius of 26, and the body covers the joint.
        foreach (var side in Ink.BothSides)
            Ink.PaintShaded(c, Ink.ParsePath("M18,0 L44,-20 C40,-8 48,-2 42,4 C48,10 38,14 44,22Z").Rounded(3).PlacedAt(0, 0, side, 0, 1), Pink, 2.4f,
                .6f);
        var body = Ink.Oval(0, 0, 26);
        Ink.PaintShaded(c, body, Coral, 2.8f, .7f);
        using (c.ClipTo(body))
            foreach (var x in new[] { -20f, -2, 16 }) Ink.PaintLine(c, $"M{x},-30 C{x + 14},-8 {x - 6},10 {x + 8},30", SKColors.White.A(.75f), 6);
        Ink.PaintGleam(c, -10, -14, 7, 4);
    }

    /// <summary>
    /// An amount of 0 gives an empty jar. The sweets are not clipped to the glass, so the count has
    /// to suit it: 20 fill five rows, and a sixth would lie behind the lid.
    /// </summary>
    static void PaintJar(SKCanvas c, int sweetCount)
    {
        var glass = Ink.ParsePath("M-24,-30 L24,-30 C42,-22 40,10 36,36 C34,44 -34,44 -36,36 C-40,10 -42,-22 -24,-30Z");
        Ink.PaintShaded(c, glass, new(0xFFD5F4FC), 2.8f, .8f, .5f, Ink.Tone(Palette.Sea, -.15f));
        SKColor[] colours = [Coral, Gold, Leaf, Violet, Sky, Pink];
        // Rows hold four sweets, rise by 13, and every second one is shifted by 5. Sweet 5 is at x
        // = -22 + 15 + 5 = -2, y = 17. Stepping through the colours by 5 out of 6 uses each colour
        // once before any returns.
        for (var i = 0; i < sweetCount; i++) PaintBall(c, -22 + i % 4 * 15 + i / 4 % 2 * 5, 30 - i / 4 * 13, 8.5f, colours[i * 5 % 6], 1.6f);
        Ink.PaintLine(c, "M-31,-10 C-34,4 -33,16 -30,28", SKColors.White.A(.8f), 4);
        Ink.PaintShaded(c, Ink.Box(-29, -44, 58, 15, 6), Coral, 2.6f, .8f);
    }

    public static void PaintBubble(SKCanvas c) => PaintBubble(c, new(0xFFBDF4FF));

    static void PaintBubble(SKCanvas c, SKColor tint)
    {
        // The tint grows from almost clear in the middle to 60 % at the rim, so whatever was
        // painted before remains visible through the bubble.
        using (var fill = Ink.RadialGradient(0, 0, 46, SKColors.White.A(.05f), tint.A(.2f), tint.A(.6f))) c.DrawPath(Ink.Oval(0, 0, 45), fill);
        Ink.PaintLine(c, Ink.Oval(0, 0, 44), Ink.Mix(SKColors.White, tint, .4f).A(.85f), 3);
        Ink.PaintLine(c, "M24,30 A38,38 0 0 0 37,8", SKColors.White.A(.7f), 4);
        Ink.PaintGleam(c, -18, -24, 12, 6.5f, -42, .95f);
        Ink.PaintGleam(c, -32, -6, 3.4f, 2.4f, -70, .9f);
    }

    static void PaintMagicBubble(SKCanvas c)
    {
        Ink.PaintGlow(c, 0, 0, 44, new SKColor(0xFFFFE9A8).A(.8f));
        // The wand is painted before the bubble and therefore appears to be inside it.
        using (c.Transform(1, 1, .62f)) PaintWand(c);
        PaintBubble(c);
    }

    /// <summary>Paints a fish in a net. Step 1: the net is whole; 2: it is cut open; 3: the fish is free.</summary>
    static void PaintCaughtFish(SKCanvas c, int step)
    {
        if (step == 3)
        {
            // Ten rays, 36 degrees apart, make the full circle.
            for (var i = 0; i < 10; i++) Ink.FillShape(c, Ink.ParsePath("M-5,-30 L0,-50 L5,-30Z").Rounded(2).PlacedAt(0, 0, 1, i * 36), Gold.A(.9f));
            Ink.PaintGlow(c, 0, 0, 40, SKColors.White.A(.8f));
            PaintFish(c, "Pip", 0, 0, 84);
            return;
        }
        var net = Ink.ParsePath("M-6,-34 C-14,-22 -44,-14 -45,10 C-46,36 -20,46 0,46 C20,46 46,36 45,10 C44,-14 14,-22 6,-34Z");
        // Step 2 takes a jagged piece out of the upper right side. Filling, clip and edge below
        // all use this remaining shape, so the strands stop at the cut as well.
        var rest = step == 1 ? net : net.Cut(Ink.ParsePath("M14,-50 L8,-20 L20,-12 L12,2 L26,8 L20,22 L60,34 L60,-50Z"));
        Ink.FillShape(c, rest, Foam.A(.35f));
        PaintFish(c, "Pip", 0, 9, 74);
        // The colour is the outer loop on purpose: the wide dark strands are finished before the
        // narrow light ones, so no dark border crosses a light strand.
        using (c.ClipTo(rest))
            foreach (var (colour, width) in new[] { (Ink.Tone(Wood, -.3f), 3.2f), (Sand, 1.7f) })
                for (var i = -3; i < 4; i++)
                    foreach (var side in Ink.BothSides)
                        Ink.PaintLine(c, $"M{i * 6},-36 C{i * 24 - side * 14},-8 {i * 26 + side * 4},18 {i * 20 + side * 24},50", colour, width);
        Ink.PaintLine(c, rest, Ink.Tone(Wood, -.3f), 6.4f);
        Ink.PaintLine(c, rest, Sand, 3.6f);
        // The loop and the tie hide the place at the top where the strands run together.
        Ink.PaintShaded(c, Ink.ThickLine("M0,-38 C-4,-50 10,-50 6,-40", 4.5f), Sand, 2, .4f, 1, Ink.Tone(Wood, -.3f));
        Ink.PaintShaded(c, Ink.Box(-11, -39, 22, 9, 4.5f), Coral, 2.2f, .7f);
        // The scissors lie on the gap that was cut above, and are painted over the net.
        if (step == 2) using (c.Transform(33, -20, .56f, 40)) PaintScissors(c);
    }

    static void PaintBigAndSmallFish(SKCanvas c)
    {
        // The shark comes first, so the small fish at the lower left is in front of it; both look
        // to the left.
        PaintFish(c, ClashArt.Shark, 6, -8, 88, facesLeft: true);
        PaintFish(c, "Pip", -28, 30, 40, facesLeft: true);
    }

    static void PaintHourglass(SKCanvas c)
    {
        var glass = Ink.ParsePath("M-24,-36 L24,-36 C26,-14 8,-8 6,0 C8,8 26,14 24,36 L-24,36 C-26,14 -8,8 -6,0 C-8,-8 -26,-14 -24,-36Z");
        Ink.PaintShaded(c, glass, new(0xFFD5F4FC), 2.6f, .7f, .5f, Ink.Tone(Palette.Sea, -.15f));
        // The lower heap, the falling stream and the rest at the top become one shape. Clipping it
        // to the glass at 90 % of its size leaves a thin gap between sand and wall.
        Ink.FillShape(c, Ink.Join(Ink.ParsePath("M-26,36 C-22,18 -8,16 0,12 C8,16 22,18 26,36Z"), Ink.Box(-1.5f, -10, 3,
            26), Ink.ParsePath("M-14,-16 L14,-16 L0,-4Z")).ClippedTo(glass.PlacedAt(0, 0, .9f)), Amber);
        // The plates cover y = -46 to -34 and 34 to 46, and so hide the ends of the glass at -36
        // and 36.
        foreach (var y in new[] { -46f, 34 }) Ink.PaintShaded(c, Ink.Box(-33, y, 66, 12, 5), Gold, 2.4f, .8f);
        Ink.PaintLine(c, "M-16,-28 C-16,-20 -12,-14 -8,-11", SKColors.White.A(.9f), 4);
    }

    static void PaintPointer(SKCanvas c) =>
        Ink.PaintShaded(c, Ink.Join(Ink.Box(-40, -11, 46, 22, 6), Ink.ParsePath("M0,-32 L42,0 L0,32Z").Rounded(6)), Leaf, 3, .8f);

    static void PaintPlusOne(SKCanvas c) =>
        Ink.PaintText(c, "+1", 0, 0, 74, SKColors.White, outline: Ink.Tone(Leaf, -.45f), outlineWidth: 13, letterBottomColour: Ink.Tone(Leaf, .6f));

    static void PaintMedal(SKCanvas c, int rank)
    {
        // Ranks other than 1 and 2 come out as bronze, while the number below is printed as given.
        var metal = rank switch { 1 => Gold, 2 => Silver, _ => Bronze };
        // The ribbon is mirrored like the candy's wrapper, with one half a little darker, and its
        // lower ends disappear behind the medal.
        foreach (var side in Ink.BothSides)
            Ink.PaintShaded(c, Ink.ParsePath("M4,-48 L26,-48 L12,-6 L-6,-10Z").PlacedAt(0, 0, side, 0, 1), side < 0 ? Sky : Ink.Tone(Sky, -.1f), 2.4f,
                .4f);
        Ink.PaintShaded(c, Ink.Star(34, 12, .9f, 4).PlacedAt(0, 14), metal, 2.8f, .8f);
        Ink.PaintLine(c, Ink.Oval(0, 14, 24), Ink.Tone(metal, -.25f), 2.6f);
        Ink.PaintText(c, $"{rank}", 0, 14, 36, SKColors.White, outline: Ink.Tone(metal, -.5f), outlineWidth: 6);
    }
}
