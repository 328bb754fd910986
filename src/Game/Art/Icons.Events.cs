using Coralby.Game.Art.Sea;
using SkiaSharp;
using static Coralby.Game.Art.Palette;

namespace Coralby.Game.Art;

// Icons of the aquarium and the events.
public static partial class Icons
{
    /// <summary>One of the aquarium's fish, with its middle at the given point, as large as fits into a square of the given size.</summary>
    public static void Fish(SKCanvas c, string name, float x, float y, float size, bool looksLeft = false) =>
        Fish(c, FishTable.Named(name), x, y, size, looksLeft);

    public static void Fish(SKCanvas c, FishRow fish, float x, float y, float size, bool looksLeft = false, float ink = 1)
    {
        using var place = new SKAutoCanvasRestore(c);
        c.Translate(x, y);
        if (looksLeft) c.Scale(-1, 1);
        FishIcon.Fit(c, fish, new(-size / 2, -size / 2, size / 2, size / 2), 4, ink);
    }

    static void Net(SKCanvas c) => Net(c, null);

    /// <summary>A hand net, with a fish in it if one is named.</summary>
    static void Net(SKCanvas c, string? fish)
    {
        using var place = c.Transform(2, -3, .94f);
        Ink.Body(c, Ink.Box(-5, 6, 10, 54, 5).At(-8, 4, 1, 40), Wood, 2.6f, .6f);
        var bag = Ink.P("M-22,-22 C-24,10 -2,32 22,26 C42,20 44,-6 36,-26Z");
        Ink.Flat(c, bag, Foam.A(.75f));
        if (fish != null) Fish(c, fish, 9, 3, 58, looksLeft: true);
        // The mesh is fainter in front of a fish; otherwise nobody could recognise it.
        var mesh = Palette.Sea.A(fish == null ? .55f : .24f);
        using (c.Inside(bag))
            for (var i = -6; i < 10; i++) Ink.Line(c, $"M{i * 11 - 30},-30 l50,66 M{i * 11 + 10},-30 l-50,66", mesh, 2);
        Ink.Line(c, bag, Ink.Tone(Palette.Sea, -.1f), 2.6f);
        Ink.Body(c, Ink.Oval(0, 0, 32, 13).Cut(Ink.Oval(0, 0, 25, 7.5f)).At(7, -24, 1, -4), Gold, 2.4f, .8f);
    }

    static void FishForCoins(SKCanvas c)
    {
        Fish(c, "Pip", -4, -8, 84);
        Coin(c, 28, 27, 20);
    }

    static void StoredFish(SKCanvas c)
    {
        Tank(c);
        Ball(c, 32, 32, 17, Leaf);
        Ink.Line(c, "M24,32 l6,6 l11,-13", SKColors.White, 5.5f);
    }

    static void Diamonds(SKCanvas c)
    {
        Gem(c, Violet, .62f, -22, -8);
        Gem(c, Lagoon, .58f, 24, -12);
        Gem(c, Sky, .86f, 2, 12);
    }

    /// <summary>The open chest among the coins that no longer fit in.</summary>
    static void Treasure(SKCanvas c)
    {
        using (c.Transform(0, -8, .92f)) Chest(c, true);
        foreach (var (x, y) in new[] { (-30f, 27f), (31, 28), (-12, 33), (14, 35) }) LyingCoin(c, x, y, 15);
        Coin(c, -35, 22, 14);
        Gem(c, Coral, .3f, 34, 20);
        Ink.Sparkle(c, 36, -34, 10);
        Ink.Sparkle(c, -38, -26, 8);
    }

    /// <summary>A small screen with a prohibition sign.</summary>
    static void NoVideo(SKCanvas c)
    {
        Ink.Body(c, Ink.Rod("M-18,-46 L-4,-30 L12,-46", 5), Silver, 2.2f, .5f);
        Ink.Body(c, Ink.Box(-46, -32, 82, 62, 14), Violet, 2.8f, .6f);
        Ink.Body(c, Ink.Box(-38, -24, 66, 46, 9), Ink.Tone(Violet, .62f), 1.6f, .5f);
        Ink.Body(c, Ink.P("M-15,-15 L13,-1 L-15,13Z").Soft(4), Ink.Tone(Violet, -.05f), 0, .3f);
        Ink.Flat(c, Ink.Oval(26, 22, 25), SKColors.White);
        Ink.Body(c, Ink.Join(Ink.Oval(0, 0, 23).Cut(Ink.Oval(0, 0, 14.5f)), Ink.Box(-18, -4, 36, 8).At(0, 0, 1, 45)).At(26, 22), Red, 2.2f, .6f);
    }

    static void SevenDays(SKCanvas c)
    {
        Calendar(c);
        Ink.Flat(c, Ink.Box(-34, -8, 68, 44, 7), Foam);
        Ink.Text(c, "7", 0, 16, 44, SKColors.White, outline: Ink.Tone(Coral, -.4f), width: 7);
    }

    static void Backs(SKCanvas c) => Fan(c, i => Cards.Back(new[] { 4, 3, 1 }[i]));

    static void Decks(SKCanvas c) =>
        Fan(c, i => Cards.Face(new[] { Solitaire.PokerCardId.Club_K, Solitaire.PokerCardId.Diamond_Q, Solitaire.PokerCardId.Heart_A }[i],
        new[] { 3, 4, 1 }[i]));

    static void Fan(SKCanvas c, Func<int, Engine.Painting> card)
    {
        for (var i = 0; i < 3; i++)
        {
            using var place = c.Transform((i - 1) * 12, 34 + MathF.Abs(i - 1) * 4, .52f, (i - 1) * 17);
            c.Translate(-Cards.Width / 2, -Cards.Height);
            card(i).Paint(c);
        }
    }

    static void ExperienceGround(SKCanvas c, SKColor colour)
    {
        Ink.Body(c, Ink.Star(48, 8, .84f, 7), colour, 2.8f, .7f);
        Ink.Line(c, Ink.Star(37, 8, .84f, 5), Ink.Tone(colour, .55f), 3);
    }

    static void NoExperience(SKCanvas c)
    {
        ExperienceGround(c, Slate);
        using var place = c.Transform(0, 0, .52f);
        Lock(c);
    }

    static void Candy(SKCanvas c)
    {
        foreach (var side in Ink.Sides)
            Ink.Body(c, Ink.P("M18,0 L44,-20 C40,-8 48,-2 42,4 C48,10 38,14 44,22Z").Soft(3).At(0, 0, side, 0, 1), Pink, 2.4f, .6f);
        var body = Ink.Oval(0, 0, 26);
        Ink.Body(c, body, Coral, 2.8f, .7f);
        using (c.Inside(body))
            foreach (var x in new[] { -20f, -2, 16 }) Ink.Line(c, $"M{x},-30 C{x + 14},-8 {x - 6},10 {x + 8},30", SKColors.White.A(.75f), 6);
        Ink.Gleam(c, -10, -14, 7, 4);
    }

    static void Jar(SKCanvas c, int sweets)
    {
        var glass = Ink.P("M-24,-30 L24,-30 C42,-22 40,10 36,36 C34,44 -34,44 -36,36 C-40,10 -42,-22 -24,-30Z");
        Ink.Body(c, glass, new(0xFFD5F4FC), 2.8f, .8f, .5f, Ink.Tone(Palette.Sea, -.15f));
        SKColor[] colours = [Coral, Gold, Leaf, Violet, Sky, Pink];
        for (var i = 0; i < sweets; i++) Ball(c, -22 + i % 4 * 15 + i / 4 % 2 * 5, 30 - i / 4 * 13, 8.5f, colours[i * 5 % 6], 1.6f);
        Ink.Line(c, "M-31,-10 C-34,4 -33,16 -30,28", SKColors.White.A(.8f), 4);
        Ink.Body(c, Ink.Box(-29, -44, 58, 15, 6), Coral, 2.6f, .8f);
    }

    public static void Bubble(SKCanvas c) => Bubble(c, new(0xFFBDF4FF));

    static void Bubble(SKCanvas c, SKColor tint)
    {
        using (var fill = Ink.Glow(0, 0, 46, SKColors.White.A(.05f), tint.A(.2f), tint.A(.6f))) c.DrawPath(Ink.Oval(0, 0, 45), fill);
        Ink.Line(c, Ink.Oval(0, 0, 44), Ink.Mix(SKColors.White, tint, .4f).A(.85f), 3);
        Ink.Line(c, "M24,30 A38,38 0 0 0 37,8", SKColors.White.A(.7f), 4);
        Ink.Gleam(c, -18, -24, 12, 6.5f, -42, .95f);
        Ink.Gleam(c, -32, -6, 3.4f, 2.4f, -70, .9f);
    }

    static void MagicBubble(SKCanvas c)
    {
        Ink.Shine(c, 0, 0, 44, new SKColor(0xFFFFE9A8).A(.8f));
        using (c.Transform(1, 1, .62f)) Wand(c);
        Bubble(c);
    }

    /// <summary>A fish in a net. Step 1: the net is whole; 2: it is cut open; 3: the fish is free.</summary>
    static void CaughtFish(SKCanvas c, int step)
    {
        if (step == 3)
        {
            for (var i = 0; i < 10; i++) Ink.Flat(c, Ink.P("M-5,-30 L0,-50 L5,-30Z").Soft(2).At(0, 0, 1, i * 36), Gold.A(.9f));
            Ink.Shine(c, 0, 0, 40, SKColors.White.A(.8f));
            Fish(c, "Pip", 0, 0, 84);
            return;
        }
        var net = Ink.P("M-6,-34 C-14,-22 -44,-14 -45,10 C-46,36 -20,46 0,46 C20,46 46,36 45,10 C44,-14 14,-22 6,-34Z");
        var rest = step == 1 ? net : net.Cut(Ink.P("M14,-50 L8,-20 L20,-12 L12,2 L26,8 L20,22 L60,34 L60,-50Z"));
        Ink.Flat(c, rest, Foam.A(.35f));
        Fish(c, "Pip", 0, 9, 74);
        using (c.Inside(rest))
            foreach (var (colour, width) in new[] { (Ink.Tone(Wood, -.3f), 3.2f), (Sand, 1.7f) })
                for (var i = -3; i < 4; i++)
                    foreach (var side in Ink.Sides)
                        Ink.Line(c, $"M{i * 6},-36 C{i * 24 - side * 14},-8 {i * 26 + side * 4},18 {i * 20 + side * 24},50", colour, width);
        Ink.Line(c, rest, Ink.Tone(Wood, -.3f), 6.4f);
        Ink.Line(c, rest, Sand, 3.6f);
        Ink.Body(c, Ink.Rod("M0,-38 C-4,-50 10,-50 6,-40", 4.5f), Sand, 2, .4f, 1, Ink.Tone(Wood, -.3f));
        Ink.Body(c, Ink.Box(-11, -39, 22, 9, 4.5f), Coral, 2.2f, .7f);
        if (step == 2) using (c.Transform(33, -20, .56f, 40)) Scissors(c);
    }

    static void BigAndSmall(SKCanvas c)
    {
        Fish(c, ClashArt.Shark, 6, -8, 88, looksLeft: true);
        Fish(c, "Pip", -28, 30, 40, looksLeft: true);
    }

    static void Hourglass(SKCanvas c)
    {
        var glass = Ink.P("M-24,-36 L24,-36 C26,-14 8,-8 6,0 C8,8 26,14 24,36 L-24,36 C-26,14 -8,8 -6,0 C-8,-8 -26,-14 -24,-36Z");
        Ink.Body(c, glass, new(0xFFD5F4FC), 2.6f, .7f, .5f, Ink.Tone(Palette.Sea, -.15f));
        Ink.Flat(c, Ink.Join(Ink.P("M-26,36 C-22,18 -8,16 0,12 C8,16 22,18 26,36Z"), Ink.Box(-1.5f, -10, 3,
            26), Ink.P("M-14,-16 L14,-16 L0,-4Z")).Within(glass.At(0, 0, .9f)), Amber);
        foreach (var y in new[] { -46f, 34 }) Ink.Body(c, Ink.Box(-33, y, 66, 12, 5), Gold, 2.4f, .8f);
        Ink.Line(c, "M-16,-28 C-16,-20 -12,-14 -8,-11", SKColors.White.A(.9f), 4);
    }

    static void Pointer(SKCanvas c) => Ink.Body(c, Ink.Join(Ink.Box(-40, -11, 46, 22, 6), Ink.P("M0,-32 L42,0 L0,32Z").Soft(6)), Leaf, 3, .8f);

    static void PlusOne(SKCanvas c) => Ink.Text(c, "+1", 0, 0, 74, SKColors.White, outline: Ink.Tone(Leaf, -.45f), width: 13, low: Ink.Tone(Leaf, .6f));

    static void Medal(SKCanvas c, int rank)
    {
        var metal = rank switch { 1 => Gold, 2 => Silver, _ => Bronze };
        foreach (var side in Ink.Sides)
            Ink.Body(c, Ink.P("M4,-48 L26,-48 L12,-6 L-6,-10Z").At(0, 0, side, 0, 1), side < 0 ? Sky : Ink.Tone(Sky, -.1f), 2.4f, .4f);
        Ink.Body(c, Ink.Star(34, 12, .9f, 4).At(0, 14), metal, 2.8f, .8f);
        Ink.Line(c, Ink.Oval(0, 14, 24), Ink.Tone(metal, -.25f), 2.6f);
        Ink.Text(c, $"{rank}", 0, 14, 36, SKColors.White, outline: Ink.Tone(metal, -.5f), width: 6);
    }
}
