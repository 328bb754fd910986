/*
 * Holds the look of each deck as a fixed table of colours and painting functions. A caller gets a
 * style through GetByNumber, then reads its colours and calls its delegates with a canvas;
 * PaintPattern is null for plain paper, so it needs a check first. The two patterns here are
 * painted straight onto the card's coordinates.
 */
using Coralby.Game.Solitaire;
using SkiaSharp;
using static Coralby.Game.Art.Palette;

namespace Coralby.Game.Art;

/// <summary>The look of a deck's faces: ink colours, paper colours from top to bottom, paper pattern, and picture in the centre of a card.</summary>
public sealed record DeckStyle(SKColor Red, SKColor Black, SKColor[] PaperColours, Action<SKCanvas>? PaintPattern, Action<SKCanvas, PokerSuit, int> PaintCentre)
{
    /// <summary>
    /// The position is the deck number minus one, so reordering entries changes existing decks;
    /// numbers outside 1 to 5 throw.
    /// </summary>
    static readonly DeckStyle[] styles =
    [
        new(Palette.Red, NearBlack, [SKColors.White, Ivory, new(0xFFF7EFDD)], null, CardCentreArt.PaintPeople),
        new(new(0xFFE8362F), new(0xFF1F4FA8), [SKColors.White, SKColors.White, new(0xFFE6F6FC)], null, CardCentreArt.PaintSmilingSuits),
        new(new(0xFFFF8C98), new(0xFFA5F1FF), [new(0xFF1B3F6E), new(0xFF153359), new(0xFF0E2443)], PaintPlanktonPattern,
            CardCentreArt.PaintGlowingOutlines),
        new(new(0xFFA92B24), new(0xFF38342E), [new(0xFFFBEBC4), new(0xFFF3DBA6), new(0xFFE4C384)], PaintTreasureMapPattern,
            CardCentreArt.PaintTreasure),
        new(new(0xFFDE3626), new(0xFF124A84), [new(0xFFCFF5EC), new(0xFFBFEFE5), new(0xFFA5E2D6)], null, CardCentreArt.PaintAnimals),
    ];

    /// <summary>Returns the look of the deck with this 1-based number.</summary>
    public static DeckStyle GetByNumber(int number) => styles[number - 1];

    /// <summary>
    /// The comparison relies on PokerSuit listing the red suits first, up to Diamond.
    /// </summary>
    public SKColor GetColour(PokerSuit suit) => suit <= PokerSuit.Diamond ? Red : Black;

    static void PaintPlanktonPattern(SKCanvas c)
    {
        // The fixed seed repeats the same specks at each painting. An added or moved call to
        // random would shift the ones after it.
        var random = new Random(3);
        for (var i = 0; i < 26; i++)
            Ink.FillShape(c, Ink.Oval(random.Next(7, 89), random.Next(42, 127), .5f + random.NextSingle() * 1.1f),
                new SKColor(0xFF8FE9FF).A(.15f + random.NextSingle() * .4f));
    }

    static void PaintTreasureMapPattern(SKCanvas c)
    {
        var line = new SKColor(0xFFB98A4C);
        Ink.PaintLine(c, Ink.Box(5, 39, 86, 90, 6), line.A(.55f), 1.4f);
        Ink.PaintLine(c, "M6,60 C18,54 20,44 32,41 M90,106 C78,110 76,122 64,128 M6,112 C16,112 22,120 24,128", line.A(.5f), 1.4f);
        foreach (var (x, y) in new[] { (14f, 104f), (12, 94), (14, 84), (19, 75), (82, 62), (84, 72), (82, 82) })
            Ink.FillShape(c, Ink.Oval(x, y, 1.3f), new SKColor(0xFFB5322A).A(.55f));
    }
}
