/*
 * Keeps one outline for each suit of cards and hands it out by the suit's enum value. Callers get
 * the shared path itself, so they must not change it.
 */
using Coralby.Game.Solitaire;
using SkiaSharp;

namespace Coralby.Game.Art;

/// <summary>The four suits as shapes in a box of -50 to 50.</summary>
public static class Suits
{
    public static readonly SKPath
        Heart = Ink.ParsePath("M0,46 C-12,31 -48,10 -48,-18 C-48,-36 -36,-46 -23,-46 C-11,-46 -3,-39 0,-29 C3,-39 11,-46 23,-46 C36,-46 48,-36 48,-18 C48,10 12,31 0,46Z"),
        Diamond = Ink.ParsePath("M0,-50 C9,-32 24,-13 41,0 C24,13 9,32 0,50 C-9,32 -24,13 -41,0 C-24,-13 -9,-32 0,-50Z"),
        Club = Ink.Join(Ink.Oval(0, -25, 22.5f), Ink.Oval(-26, 9, 22.5f), Ink.Oval(26, 9, 22.5f), Ink.Box(-10, -14, 20, 24),
            Ink.ParsePath("M-5,6 L5,6 C5,32 10,44 20,49 L-20,49 C-10,44 -5,32 -5,6Z")),
        Spade = Ink.ParsePath("M0,-49 C11,-31 47,-11 47,15 C47,30 36,38 24,38 C16,38 9,34 5,28 C6,38 11,45 20,49 L-20,49 C-11,45 -6,38 -5,28 C-9,34 -16,38 -24,38 C-36,38 -47,30 -47,15 C-47,-11 -11,-31 0,-49Z");

    /// <summary>
    /// Must follow the numeric order of PokerSuit, and stand below the paths, which are initialised
    /// first.
    /// </summary>
    static readonly SKPath[] shapes = [Heart, Diamond, Club, Spade];

    /// <summary>
    /// A value outside 0 to 3 throws.
    /// </summary>
    public static SKPath GetPath(PokerSuit suit) => shapes[(int)suit];
}
