/*
 * Paints the middle of the cards for the deck with people on its court cards. PaintPeople takes a
 * rank counted from 0 for the ace to 12 for the king and chooses between PaintAce, PaintPips and
 * PaintPortrait. The numeric value of the suit picks the tint and, with the rank, the person, so
 * the tables here depend on the order of PokerSuit. Everything is drawn in card units on the panel
 * that the other decks of this class share.
 */
using Coralby.Game.Solitaire;
using SkiaSharp;
using static Coralby.Game.Art.Palette;
using static Coralby.Game.Art.PersonArt;

namespace Coralby.Game.Art;

static partial class CardCentreArt
{
    /// <summary>The background colour of each suit: red, gold, green and blue.</summary>
    static readonly SKColor[] tints = [new(0xFFFFBFB4), new(0xFFFFDC92), new(0xFFA6E3CF), new(0xFFA9CBF2)];

    /// <summary>
    /// Three people for each suit, in the order jack, queen, king, with the suits in the order of
    /// PokerSuit.
    /// </summary>
    static readonly Person[] courtPeople =
    [
        new(FacialExpression.Cheerful, new(0xFFE8503F), Foam, Blond, TanSkin, Hairstyle.Short, HatPainters.Bandana, HeldItemPainters.Fish),
        new(FacialExpression.Gentle, new(0xFFF0655C), Gold, Chestnut, FairSkin, Hairstyle.Wavy, HatPainters.ShellCrown, HeldItemPainters.Shell),
        new(FacialExpression.Wise, new(0xFFC93036), Foam, Auburn, FairSkin, Hairstyle.Short, HatPainters.CoralCrown, HeldItemPainters.ShellStaff,
            Beard.Round),
        new(FacialExpression.Cheerful, new(0xFFF08A24), Foam, Auburn, FairSkin, Hairstyle.Curly, HatPainters.Tricorn, HeldItemPainters.Key),
        new(FacialExpression.Gentle, new(0xFFE98B1E), Foam, Blond, BrownSkin, Hairstyle.Long, HatPainters.SmallCrown, HeldItemPainters.Gem),
        new(FacialExpression.Wise, new(0xFFB8561B), Gold, Chestnut, BrownSkin, Hairstyle.Short, HatPainters.GemCrown, HeldItemPainters.Sceptre,
            Beard.Forked),
        new(FacialExpression.Cheerful, new(0xFF239B83), Sand, BlackHair, BrownSkin, Hairstyle.Curly, HatPainters.Goggles, HeldItemPainters.Starfish),
        new(FacialExpression.Gentle, new(0xFF1E9E8E), Gold, TealHair, FairSkin, Hairstyle.Buns, HatPainters.PearlHeadband, HeldItemPainters.GoldStar),
        new(FacialExpression.Wise, new(0xFF1B7F5C), Gold, new(0xFF4FAE52), TanSkin, Hairstyle.Short, HatPainters.KelpCrown, HeldItemPainters.Anchor,
            Beard.Kelp),
        new(FacialExpression.Cheerful, new(0xFF2D62B8), Foam, Chestnut, FairSkin, Hairstyle.Short, HatPainters.SailorHat, HeldItemPainters.Spyglass),
        new(FacialExpression.Gentle, new(0xFF5B49B5), Silver, BlackHair, FairSkin, Hairstyle.Long, HatPainters.Star, HeldItemPainters.Pearl),
        new(FacialExpression.Wise, new(0xFF24508F), Gold, WhiteHair, TanSkin, Hairstyle.Short, HatPainters.SpikedCrown, HeldItemPainters.Trident,
            Beard.Wavy),
    ];

    /// <summary>
    /// Paints pips on a pale tint for number cards, the suit in a ring of pearls for the ace, and people of the reef for court cards.
    /// </summary>
    public static void PaintPeople(SKCanvas c, PokerSuit suit, int rank)
    {
        // The suit is used as an index, so its values must run from 0 to 3 in the order of the
        // tints.
        var tint = tints[(int)suit];
        // Relies on both red suits coming before the black ones in PokerSuit.
        var suitColour = suit <= PokerSuit.Diamond ? Red : NearBlack;
        if (rank > 9)
        {
            // Suit value 2 with a queen, rank 11, gives 2 * 3 + 11 - 10 = 7, the second person of
            // the third suit. The portrait paints its own background, hence the early return.
            PaintPortrait(c, suit, courtPeople[(int)suit * 3 + rank - 10], tint, suitColour);
            return;
        }
        using (var fill = Ink.VerticalGradient(38, 129, Ink.Tone(tint, .86f), Ink.Tone(tint, .66f))) c.DrawPath(panel, fill);
        // Ranks count from 0, so rank 6 is the seven and needs 7 pips.
        if (rank == 0) PaintAce(c, suit, tint, suitColour);
        else PaintPips(c, suit, rank + 1, suitColour);
    }

    static void PaintAce(SKCanvas c, PokerSuit suit, SKColor tint, SKColor suitColour)
    {
        Ink.PaintGlow(c, 48, 84, 40, SKColors.White);
        // Twenty pearls, 18 degrees apart. Every fifth is larger, which puts the large ones at the
        // right, bottom, left and top.
        for (var i = 0; i < 20; i++)
        {
            var angle = i * MathF.PI / 10;
            Ink.FillShape(c, Ink.Oval(48 + 37 * MathF.Cos(angle), 84 + 37 * MathF.Sin(angle), i % 5 == 0 ? 3 : 1.7f), Ink.Tone(tint, -.12f));
        }
        Ink.PaintShaded(c, Suits.GetPath(suit).PlacedAt(48, 84, .52f), suit <= PokerSuit.Diamond ? suitColour : Ink.Tone(suitColour, .08f), 0, .35f,
            .8f);
    }

    /// <summary>The positions of the pips, by the number of pips on the card, as fractions of the area that they take up.</summary>
    static readonly (float X, float Y)[][] pipPositions =
    [
        [], [],
        [(.5f, .04f), (.5f, .96f)],
        [(.5f, .04f), (.5f, .5f), (.5f, .96f)],
        [.. GetTwoPipColumns(2)],
        [.. GetTwoPipColumns(2), (.5f, .5f)],
        [.. GetTwoPipColumns(3)],
        [.. GetTwoPipColumns(3), (.5f, .25f)],
        [.. GetTwoPipColumns(3), (.5f, .25f), (.5f, .75f)],
        [.. GetTwoPipColumns(4), (.5f, .5f)],
        [.. GetTwoPipColumns(4), (.5f, 1 / 6f), (.5f, 5 / 6f)],
    ];

    /// <summary>
    /// The remainder gives the column, 0 or 1, and the whole division i / 2 gives the row, which is
    /// then divided by the last row. A count of 3 gives heights 0, .5 and 1. The count must be at
    /// least 2, or the last row is 0 and the division has no usable result.
    /// </summary>
    static IEnumerable<(float, float)> GetTwoPipColumns(int count) => Enumerable.Range(0, count * 2).Select(i => (i % 2f, i / 2 / (count - 1f)));

    /// <summary>
    /// The count must be 2 to 10; the entries for 0 and 1 are empty and would paint nothing.
    /// </summary>
    static void PaintPips(SKCanvas c, PokerSuit suit, int count, SKColor suitColour)
    {
        // Four rows are only 64 / 3, about 21 units, apart and three rows 32, so cards with 9 or
        // 10 pips need the smallest size.
        var size = count < 4 ? .25f : count < 9 ? .21f : .185f;
        // Fractions 0 to 1 become x 25 to 71 and y 51.5 to 115.5, so (.5, .5) lands on (48, 83.5),
        // the middle of the panel.
        foreach (var (x, y) in pipPositions[count]) Ink.FillShape(c, Suits.GetPath(suit).PlacedAt(25 + x * 46, 51.5f + y * 64, size), suitColour);
    }

    /// <summary>
    /// Paints a court card: light from above, a few bubbles, waves behind the shoulders. The figure may reach above the panel, but not below it.
    /// </summary>
    static void PaintPortrait(SKCanvas c, PokerSuit suit, Person person, SKColor tint, SKColor suitColour)
    {
        // The background keeps to the panel; this clip must end before the wider one for the
        // figure starts.
        using (c.ClipTo(panel))
        {
            using (var fill = Ink.VerticalGradient(38, 129, Ink.Tone(tint, .55f), tint)) c.DrawPath(panel, fill);
            // Each beam widens from 12 units at the top to 26 at the bottom and leans to the
            // right.
            foreach (var x in new[] { 8f, 36, 68 }) Ink.FillShape(c, Ink.ParsePath($"M{x},30 l12,0 l18,104 l-26,0Z"), SKColors.White.A(.2f));
            Ink.FillShape(c, Ink.ParsePath("M0,104 q8,-8 16,0 t16,0 t16,0 t16,0 t16,0 t16,0 V134 H0Z"), Ink.Tone(tint, -.1f).A(.75f));
            foreach (var (x, y, radius) in new[] { (12f, 60f, 2.6f), (17, 50, 1.7f), (11, 80, 1.8f) })
                Ink.PaintLine(c, Ink.Oval(x, y, radius), SKColors.White.A(.95f), 1);
        }
        // The box opens the space above the panel for hats. It stops at 100, so the lower round
        // corners of the panel still cut the figure.
        using var inside = c.ClipTo(Ink.Join(panel, Ink.Box(5, 0, 86, 100)));
        // Shrinks the figure to .9 around (48, 129), the middle of the panel's bottom edge: 4.8 is
        // a tenth of 48 and 12.9 a tenth of 129. Change the three numbers together, or the figure
        // leaves its place.
        using var place = c.Transform(4.8f, 12.9f, .9f);
        // The copy made by "with" gets the medal, so the shared entry in courtPeople stays as it
        // is.
        Draw(c, person with { Medal = medal => Ink.FillShape(medal, Suits.GetPath(suit).PlacedAt(48, 120, .118f), suitColour) });
    }
}
