/*
 * Paints the centre of a playing card in the style with people. People takes a zero-based rank and
 * chooses the path: 0 goes to Ace, 1 to 9 to Pips, and 10 to 12 to Portrait, which fills the panel
 * itself. The suit's number selects both the tint and the group of three people, so the order of
 * the two arrays must match the order of the suits.
 */
using Coralby.Game.Solitaire;
using SkiaSharp;
using static Coralby.Game.Art.Palette;
using static Coralby.Game.Art.People;

namespace Coralby.Game.Art;

static partial class DeckCentres
{
    /// <summary>The background colour of each suit: red, gold, green and blue.</summary>
    static readonly SKColor[] tints = [new(0xFFFFBFB4), new(0xFFFFDC92), new(0xFFA6E3CF), new(0xFFA9CBF2)];

    /// <summary>
    /// The index is suit * 3 + rank - 10, so each suit has three entries in a row, for ranks 10, 11
    /// and 12. Suit 2 with rank 11 gives entry 7, the person with the buns and pearls.
    /// </summary>
    static readonly Person[] court =
    [
        new(Expression.Cheerful, new(0xFFE8503F), Foam, Blond, Tan, Hairstyle.Short, Hats.Bandana, Held.Fish),
        new(Expression.Gentle, new(0xFFF0655C), Gold, Chestnut, Fair, Hairstyle.Wavy, Hats.Shell, Held.Shell),
        new(Expression.Wise, new(0xFFC93036), Foam, Auburn, Fair, Hairstyle.Short, Hats.Corals, Held.ShellStaff, Beard.Round),
        new(Expression.Cheerful, new(0xFFF08A24), Foam, Auburn, Fair, Hairstyle.Curly, Hats.Tricorn, Held.Key),
        new(Expression.Gentle, new(0xFFE98B1E), Foam, Blond, Brown, Hairstyle.Long, Hats.Fins, Held.Gem),
        new(Expression.Wise, new(0xFFB8561B), Gold, Chestnut, Brown, Hairstyle.Short, Hats.Gems, Held.Sceptre, Beard.Fork),
        new(Expression.Cheerful, new(0xFF239B83), Sand, BlackHair, Brown, Hairstyle.Curly, Hats.Goggles, Held.Starfish),
        new(Expression.Gentle, new(0xFF1E9E8E), Gold, Teal, Fair, Hairstyle.Buns, Hats.Pearls, Held.GoldStar),
        new(Expression.Wise, new(0xFF1B7F5C), Gold, new(0xFF4FAE52), Tan, Hairstyle.Short, Hats.Kelp, Held.Anchor, Beard.Kelp),
        new(Expression.Cheerful, new(0xFF2D62B8), Foam, Chestnut, Fair, Hairstyle.Short, Hats.Sailor, Held.Spyglass),
        new(Expression.Gentle, new(0xFF5B49B5), Silver, BlackHair, Fair, Hairstyle.Long, Hats.Star, Held.Pearl),
        new(Expression.Wise, new(0xFF24508F), Gold, White, Tan, Hairstyle.Short, Hats.Spikes, Held.Trident, Beard.Waves),
    ];

    /// <summary>
    /// Number cards have pips on a pale tint, the ace has its suit in a ring of pearls, and the court cards show people of the reef.
    /// </summary>
    public static void People(SKCanvas c, PokerSuit suit, int rank)
    {
        var tint = tints[(int)suit];
        var ink = suit <= PokerSuit.Diamond ? Red : Card;
        if (rank > 9)
        {
            Portrait(c, suit, court[(int)suit * 3 + rank - 10], tint, ink);
            return;
        }
        using (var fill = Ink.Down(38, 129, Ink.Tone(tint, .86f), Ink.Tone(tint, .66f))) c.DrawPath(panel, fill);
        // Rank 1 has two pips and rank 9 has ten, hence the + 1.
        if (rank == 0) Ace(c, suit, tint, ink);
        else Pips(c, suit, rank + 1, ink);
    }

    static void Ace(SKCanvas c, PokerSuit suit, SKColor tint, SKColor ink)
    {
        Ink.Shine(c, 48, 84, 40, SKColors.White);
        for (var i = 0; i < 20; i++)
        {
            // Twenty steps of 18 degrees close the ring. Each fifth pearl is larger, which puts
            // the large ones at the right, bottom, left and top; i = 5 lands at (48,121).
            var angle = i * MathF.PI / 10;
            Ink.Flat(c, Ink.Oval(48 + 37 * MathF.Cos(angle), 84 + 37 * MathF.Sin(angle), i % 5 == 0 ? 3 : 1.7f), Ink.Tone(tint, -.12f));
        }
        Ink.Body(c, Suits.Of(suit).At(48, 84, .52f), suit <= PokerSuit.Diamond ? ink : Ink.Tone(ink, .08f), 0, .35f, .8f);
    }

    /// <summary>The positions of the pips, by the number of pips on the card, as fractions of the area that they take up.</summary>
    static readonly (float X, float Y)[][] pips =
    [
        [], [],
        [(.5f, .04f), (.5f, .96f)],
        [(.5f, .04f), (.5f, .5f), (.5f, .96f)],
        [.. Rows(2)],
        [.. Rows(2), (.5f, .5f)],
        [.. Rows(3)],
        [.. Rows(3), (.5f, .25f)],
        [.. Rows(3), (.5f, .25f), (.5f, .75f)],
        [.. Rows(4), (.5f, .5f)],
        [.. Rows(4), (.5f, 1 / 6f), (.5f, 5 / 6f)],
    ];

    /// <summary>
    /// Gives the left and right pip of each row, from top to bottom. The first division is between
    /// integers and finds the row, the second makes it a fraction: Rows(4) has rows at 0, 1/3, 2/3
    /// and 1. The count must be at least 2, as 1 would divide zero by zero.
    /// </summary>
    static IEnumerable<(float, float)> Rows(int count) => Enumerable.Range(0, count * 2).Select(i => (i % 2f, i / 2 / (count - 1f)));

    static void Pips(SKCanvas c, PokerSuit suit, int count, SKColor ink)
    {
        var size = count < 4 ? .25f : count < 9 ? .21f : .185f;
        // The fractions map to x from 25 to 71 and y from 51.5 to 115.5, so (.5,.5) is at
        // (48,83.5).
        foreach (var (x, y) in pips[count]) Ink.Flat(c, Suits.Of(suit).At(25 + x * 46, 51.5f + y * 64, size), ink);
    }

    /// <summary>
    /// Paints a court card: light from above, a few bubbles, waves behind the shoulders. The figure may reach above the panel, but not below it.
    /// </summary>
    static void Portrait(SKCanvas c, PokerSuit suit, Person person, SKColor tint, SKColor ink)
    {
        using (c.Inside(panel))
        {
            using (var fill = Ink.Down(38, 129, Ink.Tone(tint, .55f), tint)) c.DrawPath(panel, fill);
            foreach (var x in new[] { 8f, 36, 68 }) Ink.Flat(c, Ink.P($"M{x},30 l12,0 l18,104 l-26,0Z"), SKColors.White.A(.2f));
            Ink.Flat(c, Ink.P("M0,104 q8,-8 16,0 t16,0 t16,0 t16,0 t16,0 t16,0 V134 H0Z"), Ink.Tone(tint, -.1f).A(.75f));
            foreach (var (x, y, radius) in new[] { (12f, 60f, 2.6f), (17, 50, 1.7f), (11, 80, 1.8f) })
                Ink.Line(c, Ink.Oval(x, y, radius), SKColors.White.A(.95f), 1);
        }
        // This second clip adds a box above the panel, up to y = 0, so hats can rise out of it. It
        // is set before the transform and therefore measured in card coordinates.
        using var inside = c.Inside(Ink.Join(panel, Ink.Box(5, 0, 86, 100)));
        // The point (48,129) stays where it is, as 4.8 + .9 * 48 = 48 and 12.9 + .9 * 129 = 129,
        // so the figure shrinks towards the middle of its lower edge.
        using var place = c.Transform(4.8f, 12.9f, .9f);
        // The with expression makes a copy, so the shared entry in court never receives a suit's
        // medal.
        Draw(c, person with { Medal = medal => Ink.Flat(medal, Suits.Of(suit).At(48, 120, .118f), ink) });
    }
}
