/*
 * Paints the centre picture of a card in several styles, from a suit and a rank counted from 0 for
 * the ace to 12 for the king. In each style ranks above 9 are court cards with extra or different
 * art, and suits up to Diamond count as red. The methods move the origin near the middle of the
 * card and draw around it, from back to front, and the transform ends with the method. Only
 * PaintAnimals has a different picture for each number card; it takes its painter from
 * animalPainters by rank.
 */
using Coralby.Game.Solitaire;
using SkiaSharp;
using static Coralby.Game.Art.Palette;

namespace Coralby.Game.Art;

/// <summary>
/// Paints the middle of the cards, with one method for each deck. The middle lies below the rank in the corner; only hats reach higher.
/// </summary>
static partial class CardCentreArt
{
    /// <summary>
    /// Covers x 5 to 91 and y 38 to 129. One path serves all cards, so painters must not change or
    /// dispose of it.
    /// </summary>
    static readonly SKPath panel = Ink.Box(5, 38, 86, 91, 7);

    /// <summary>Paints one large suit with a face; court cards also wear hats. Easy to read in a small window.</summary>
    public static void PaintSmilingSuits(SKCanvas c, PokerSuit suit, int rank)
    {
        var isRed = suit <= PokerSuit.Diamond;
        var colour = suit switch { PokerSuit.Heart => new SKColor(0xFFF2453D), PokerSuit.Diamond => new(0xFFF9603A), PokerSuit.Club => new(0xFF1F82BE),
            _ => new(0xFF2F5FC4) };
        // Court cards are smaller and 7 units lower, which makes room for the hat. All later
        // positions are relative to this origin.
        using var place = rank > 9 ? c.Transform(48, 93, .64f) : c.Transform(48, 86, .8f);
        Ink.FillShape(c, Ink.Oval(0, 52, 34, 4), DeepBlue.A(.16f), 2);
        Ink.PaintShaded(c, Suits.GetPath(suit), colour, 2.6f, .7f);
        // The height of the eyes, fitted to the outline of each suit: high in a heart, low in a
        // spade. Cheeks, eyes and mouth are all placed from it.
        var y = suit switch { PokerSuit.Heart => -12, PokerSuit.Spade => 8, PokerSuit.Club => 2, _ => -2 };
        foreach (var side in Ink.BothSides)
        {
            // Painted before the wink is handled, so the winking side has a cheek too.
            Ink.FillShape(c, Ink.Oval(side * 20, y + 10, 4.6f, 2.8f), (isRed ? SKColors.White : Pink).A(.45f));
            // Only the right eye is replaced; skipping the rest of the pass leaves out the open
            // eye.
            if (rank == 10 && side > 0)
            {
                // The jack winks.
                Ink.PaintLine(c, $"M5,{y + 2} q6,-7 12,0", NearBlack, 3.2f);
                continue;
            }
            Ink.FillShape(c, Ink.Oval(side * 11, y, 6, 7.6f), SKColors.White);
            Ink.FillShape(c, Ink.Oval(side * 10.4f, y + 1, 3.6f, 4.8f), NearBlack);
            // The shift of -1.2 is not multiplied by side, so the glint is on the left in both
            // eyes, as if from one light.
            Ink.FillShape(c, Ink.Oval(side * 10.4f - 1.2f, y - 1, 1.4f), SKColors.White);
            // The queen's lashes, mirrored to the outer side of each eye.
            if (rank == 11) Ink.PaintLine(c, $"M{side * 15},{y - 5} l{side * 5},-4 M{side * 16.6f},{y - 1} l{side * 5.4f},-1.6", NearBlack, 2.2f);
        }
        // The queen gets closed pink lips, the others an open white smile.
        if (rank == 11) Ink.FillShape(c,
            Ink.ParsePath($"M-7,{y + 14} C-4,{y + 11} -2,{y + 12} 0,{y + 13.4f} "
                + $"C2,{y + 12} 4,{y + 11} 7,{y + 14} C4,{y + 20} -4,{y + 20} -7,{y + 14}Z"),
            new(0xFFFFD0DA));
        else Ink.FillShape(c, Ink.ParsePath($"M-7,{y + 11} Q0,{y + 14} 7,{y + 11} Q5,{y + 20} 0,{y + 20} Q-5,{y + 20} -7,{y + 11}Z"), SKColors.White);
        // Moves only the king's moustache, as the eyes and mouth are already painted. It overlaps
        // the top of the smile, so it must come after it.
        y += 2;
        if (rank == 12) Ink.PaintShaded(c,
            Ink.ParsePath($"M0,{y + 7} C-5,{y + 3} -14,{y + 5} -19,{y + 13} C-12,{y + 17} -4,{y + 16} 0,{y + 11} C4,{y + 16} 12,{y + 17} 19,{y + 13} C14,{y + 5} 5,{y + 3} 0,{y + 7}Z"), SKColors.White, 1.6f, .5f, .5f, Ink.Tone(colour, -.4f));
        if (rank <= 9) return;
        // Where the brim meets the shape. For a heart it is lowest, since its outline dips in the
        // middle.
        var top = suit switch { PokerSuit.Heart => -33, PokerSuit.Club => -44, _ => -38 };
        // Works inside the scale of .64 for court cards, so the hat ends up at .64 * 1.5 = .96 of
        // its own size.
        using var hat = c.Transform(0, top, 1.5f);
        // Hat painters draw in card coordinates around x 48; this brings their point (48, 58) to
        // the brim position.
        c.Translate(-48, -58);
        (rank switch { 10 => HatPainters.SailorHat, 11 => HatPainters.ShellCrown, _ => (Action<SKCanvas>)HatPainters.GemCrown })(c);
    }

    /// <summary>Paints thin glowing lines on dark paper, like lights in the deep.</summary>
    public static void PaintGlowingOutlines(SKCanvas c, PokerSuit suit, int rank)
    {
        var colour = suit <= PokerSuit.Diamond ? new SKColor(0xFFFF7F8E) : new(0xFF6FE9FF);
        using var place = c.Transform(48, 86);
        Ink.PaintGlow(c, 0, 0, 42, colour.A(.3f));
        // The ace and number cards of a suit share one picture; the rank is not used further.
        if (rank <= 9)
        {
            var shape = Suits.GetPath(suit).PlacedAt(0, 0, .62f);
            // The wide blurred line comes first. The dark fill then dims its inner half, so the
            // glow is strongest outside, and the thin bright line goes on top.
            Ink.PaintLine(c, shape, colour.A(.7f), 5, 3);
            Ink.FillShape(c, shape, Ink.Tone(colour, -.62f).A(.75f));
            Ink.PaintLine(c, shape, Ink.Tone(colour, .35f), 2.2f);
            Ink.PaintLine(c, Suits.GetPath(suit).PlacedAt(0, 0, .44f), colour.A(.55f), 1.3f);
            return;
        }
        // This smaller scale ends after the animal, so the suit and the crown below are placed
        // from the middle of the card at full size.
        using (c.Transform(0, -3, .72f))
            (rank switch { 10 => Creatures.PaintJellyfish, 11 => Creatures.PaintSeahorse, _ => (Action<SKCanvas, SKColor>)Creatures.PaintWhale })(c, colour);
        // Court animals differ by rank but not by suit, so this small mark tells suits of the same
        // colour apart.
        Ink.FillShape(c, Suits.GetPath(suit).PlacedAt(30, 33, .17f), Ink.Tone(colour, .4f));
        if (rank == 12) Icons.Draw(c, Icon.Crown, -8, -31, 24, -8, 0);
    }

    /// <summary>Paints a treasure map: the suits are wax seals, and the court cards show what is found on the way.</summary>
    public static void PaintTreasure(SKCanvas c, PokerSuit suit, int rank)
    {
        var colour = suit <= PokerSuit.Diamond ? new SKColor(0xFFB5322A) : new(0xFF3C4A57);
        using var place = c.Transform(48, 86);
        if (rank <= 9)
        {
            Ink.PaintShaded(c, Ink.Star(38, 14, .9f, 8), colour, 2, .5f);
            // A dark ring with a light one 1 unit lower looks like a groove pressed into the wax.
            Ink.PaintLine(c, Ink.Oval(0, 0, 27), Ink.Tone(colour, -.3f), 3);
            Ink.PaintLine(c, Ink.Oval(0, 1, 27), Ink.Tone(colour, .3f), 1.4f);
            // The lighter copy lies 1.4 lower and is mostly covered by the pale suit, leaving a
            // thin edge below it.
            Ink.FillShape(c, Suits.GetPath(suit).PlacedAt(0, 1.4f, .36f), Ink.Tone(colour, .35f));
            Ink.FillShape(c, Suits.GetPath(suit).PlacedAt(0, 0, .36f), new(0xFFFFEFC9));
            return;
        }
        Icons.Draw(c, rank switch { 10 => Icon.Compass, 11 => Icon.OpenChest, _ => Icon.Crown }, 0, -4, 72, 0, .3f);
        // The icon is the same in all suits, so a small seal carries the suit and its colour.
        Ink.PaintShaded(c, Ink.Oval(28, 31, 10.5f), colour, 1.6f, .5f);
        Ink.FillShape(c, Suits.GetPath(suit).PlacedAt(28, 31, .12f), new(0xFFFFEFC9));
    }

    /// <summary>Paints an animal for each rank, in warm colours for red suits and cool ones for black suits.</summary>
    public static void PaintAnimals(SKCanvas c, PokerSuit suit, int rank)
    {
        var isRed = suit <= PokerSuit.Diamond;
        var (ground, colour, second) = isRed ? (new SKColor(0xFFFFD9C2), new SKColor(0xFFFF6B57), Gold) : (new(0xFFBFE6F5), new(0xFF3C8FE0), new(0xFF8FE6E0));
        using (var fill = Ink.VerticalGradient(38, 129, Ink.Tone(ground, .6f), ground)) c.DrawPath(panel, fill);
        // The water runs over the full card width and down to 134, so it needs the clip to stay
        // within the panel.
        using (c.ClipTo(panel)) Ink.FillShape(c, Ink.ParsePath("M0,112 q12,-8 24,0 t24,0 t24,0 t24,0 V134 H0Z"), Ink.Tone(ground, -.1f));
        foreach (var (x, y, radius) in new[] { (15f, 50f, 2.6f), (81, 56, 2.2f), (84, 47, 1.5f) })
            Ink.PaintLine(c, Ink.Oval(x, y, radius), SKColors.White, 1.1f);
        using var place = c.Transform(48, 84, .76f);
        // Painters may move or scale the canvas freely, since the transform above is undone when
        // the method ends.
        animalPainters[rank](c, colour, second);
    }

    /// <summary>
    /// One painter for each rank, in order from ace to king, so there must be 13. Only the fish and
    /// the angelfish use the second colour. The jack's extra scale of .86 also applies to his hat,
    /// because it is set before PaintHat runs.
    /// </summary>
    static readonly Action<SKCanvas, SKColor, SKColor>[] animalPainters =
    [
        (c, colour, _) => Creatures.PaintOyster(c, colour), (c, colour, _) => Creatures.PaintCrab(c, colour), (c, colour, _) =>
            Creatures.PaintJellyfish(c, colour),
        (c, colour, second) => Creatures.PaintFish(c, colour, second), (c, colour, _) => Creatures.PaintStarfish(c, colour),
        (c, colour, _) => Creatures.PaintDolphin(c, colour),
        (c, colour, _) => Creatures.PaintSeahorse(c, colour), (c, colour, _) => Creatures.PaintOctopus(c, colour), (c, colour, _) =>
        Creatures.PaintPuffer(c, colour), (c, colour, _) => Creatures.PaintSquid(c, colour),
        (c, colour, _) => { c.Translate(0, 10); c.Scale(.86f); Creatures.PaintTurtle(c, colour); PaintHat(c, HatPainters.SailorHat, 0, -50); },
        (c, colour, second) => { Creatures.PaintAngelfish(c, colour, second); PaintHat(c, HatPainters.ShellCrown, -12, -27); },
        (c, colour, _) => { Creatures.PaintWhale(c, colour); PaintHat(c, HatPainters.GemCrown, -8, -28); },
    ];

    /// <summary>Paints a hat whose brim is at this point.</summary>
    static void PaintHat(SKCanvas c, Action<SKCanvas> hat, float x, float y)
    {
        // Relative to the current canvas, so the hat follows the place and scale of the animal.
        using var place = c.Transform(x, y, .95f);
        // Brings the hat's own point (48, 60) to the origin, which is now the brim position.
        c.Translate(-48, -60);
        hat(c);
    }
}
