/*
 * Paints the cave scene from back to front on one canvas: water, rays and glow come first, then
 * the hills, the optional cards, the sand with its plants, the bubbles and the frame. Each layer
 * covers what lies under it, so the order of the calls decides what stands in front. PaintCard
 * places one card within that order. The wand is a separate picture, requested from
 * AquariumArt.Bubble at each access.
 */
using Coralby.Engine;
using Coralby.Game.Art.Sea;
using Coralby.Game.Solitaire;
using SkiaSharp;

namespace Coralby.Game.Art;

/// <summary>Pictures for the window that offers the magic wand when no card can be moved.</summary>
public static class NoMovesArt
{
    public const float Width = 588, Height = 400;

    /// <summary>A violet cave with the cards that block each other.</summary>
    public static Painting Cave(bool withCards) => new(Width, Height, c =>
    {
        var frame = Ink.Box(0, 0, Width, Height, 26);
        using (c.ClipTo(frame))
        {
            using (var water = Ink.VerticalGradient(0, Height, new(0xFF8F7BF2), new(0xFF5E49CF), new(0xFF3C2C9C))) c.DrawPath(frame, water);
            var middle = Width / 2;
            // Twelve rays, turned by 30 degrees each, fill the whole circle around the point where
            // the glow is centred.
            for (var i = 0; i < 12; i++) Ink.FillShape(c, Ink.ParsePath("M0,0 L-24,-420 L24,-420Z").PlacedAt(middle, 178, 1, i * 30),
                new SKColor(0xFFD9CCFF).A(.13f), 3);
            Ink.PaintGlow(c, middle, 178, 300, new SKColor(0xFFE6DBFF).A(.85f));
            Tank.PaintItems(c, """
                hill -40 424 .9 4A38B4 .2 3
                hill 628 424 .9 4A38B4 .2 6
                """, new(0xFF5E49CF));
            if (withCards)
            {
                PaintCard(c, 84, 258, 1.24f, -13, PokerCardId.Spade_K);
                PaintCard(c, Width - 84, 258, 1.24f, 13, PokerCardId.Diamond_Q);
            }
            // Runs 10 units past the left, right and lower edges, where the clip cuts it, so no
            // side of the shape shows. Painted after the cards, it hides whatever of them reaches
            // below its upper edge.
            var sand = Ink.ParsePath($"M-10,352 C120,322 230,372 330,352 S520,330 {Width + 10},350 V{Height + 10} H-10Z");
            using (var fill = Ink.VerticalGradient(330, Height, new(0xFFCDBBFF), new(0xFF8E78E2))) c.DrawPath(sand, fill);
            Tank.PaintItems(c, """
                branch 38 396 .56 FF7FC0 0 5
                anemone 104 404 .34 FFB05F 0 3
                tubes 552 396 .50 5FC8FF 0 4
                star 486 384 .34 FFC05F 0 2
                """);
            foreach (var (x, y, radius) in new[] { (70f, 90f, 12f), (92, 52, 7), (516, 74, 14), (494, 118, 7), (540, 128, 5) })
                SeaGardenArt.PaintBubble(c, x, y, radius);
            Ink.PaintLine(c, frame.PlacedAt(0, -1), new SKColor(0xFF2A1C78).A(.55f), 8, 4);
        }
        // Painted after the clip has ended, because the clip would cut off the outer half of the
        // line. That half, 2 of 4 units, lies in the outer margin.
        Ink.PaintLine(c, frame, SKColors.White, 4);
    })
    { OuterMargins = Ink.UniformMargins(4) };

    /// <summary>A large magic wand in a bubble.</summary>
    public static Painting Wand => AquariumArt.Bubble(310, Palette.Lagoon, static c => Icons.Draw(c, Icon.MagicStick, 155, 160, 216));

    static void PaintCard(SKCanvas c, float x, float y, float scale, float rotation, PokerCardId card)
    {
        using var place = c.Transform(x, y, scale, rotation);
        // Moves the origin from the middle of the card to its corner, so that x and y name the
        // middle and the card turns around it.
        c.Translate(-CardPaintings.Width / 2, -CardPaintings.Height / 2);
        CardPaintings.Face(card).Paint(c);
        Ink.FillShape(c, Ink.Box(0, 0, CardPaintings.Width, CardPaintings.Height, CardPaintings.CornerRadius), new SKColor(0xFF5A44C8).A(.16f));
    }
}
