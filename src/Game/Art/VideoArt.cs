using Coralby.Engine;
using Coralby.Game.Art.Sea;
using Coralby.Game.Solitaire;
using SkiaSharp;
using static Coralby.Game.Art.Palette;

namespace Coralby.Game.Art;

/// <summary>Pictures for videos: the film strip and its frame, cards in bubbles, and the countdown ring.</summary>
public static class VideoArt
{
    /// <summary>The size of one picture on the film strip.</summary>
    public const float Width = 610, Height = 980;

    public const float CountdownRingSize = 104;

    /// <summary>The strip of film with holes along its edges. The scene is shown in the middle.</summary>
    public static Painting FilmStrip(float height) => new(750, height, c =>
    {
        using (var film = Ink.VerticalGradient(0, height, new(0xFF123A66), new(0xFF0C2A50), new(0xFF0A2142))) c.DrawRect(0, 0, 750, height, film);
        Ink.PaintGlow(c, 375, height / 2, 700, new SKColor(0xFF3F8FD8).A(.5f));
        const float step = 67;
        var middle = height / 2;
        for (var i = -30; i <= 30; i++)
            foreach (var x in new[] { 15f, 695 })
            {
                var hole = Ink.Box(x, middle + i * step - 21, 40, 42, 11);
                Ink.FillShape(c, hole.PlacedAt(0, 2), SKColors.White.A(.16f));
                Ink.FillShape(c, hole, new(0xFF7FD6F2));
                using var inside = c.ClipTo(hole);
                Ink.PaintLine(c, hole.PlacedAt(0, -1), DeepBlue.A(.75f), 8, 3);
            }
        // The pictures above and below the one in the middle.
        foreach (var side in Ink.BothSides)
        {
            var other = Ink.Box(70, middle + side * (Height + 26) - Height / 2, Width, Height, 34);
            using (var water = Ink.VerticalGradient(other.Bounds.Top, other.Bounds.Bottom, new(0xFF3FB6DC), new(0xFF1E7FB4),
                new(0xFF2FA0D0))) c.DrawPath(other, water);
            Ink.FillShape(c, other, new SKColor(0xFF0C2A50).A(.45f));
        }
    });

    /// <summary>The frame around the shown picture.</summary>
    public static Painting PictureFrame => new(Width, Height, c =>
    {
        var frame = Ink.Box(0, 0, Width, Height, 34);
        Ink.PaintLine(c, frame.PlacedAt(0, 3), DeepBlue.A(.5f), 15, 4);
        Ink.PaintLine(c, frame, Ink.Tone(Gold, -.3f), 14);
        Ink.PaintLine(c, frame, Gold, 9);
        Ink.PaintLine(c, frame.PlacedAt(-1, -1.4f), SKColors.White.A(.65f), 2.4f);
    })
    { OuterMargins = Ink.UniformMargins(16) };

    /// <summary>A card that a fish has brought, in a bubble.</summary>
    public static Painting CardInBubble(PokerCardId card, float size) => AquariumArt.Bubble(size, Palette.Lagoon, c =>
    {
        using var place = c.Transform(size / 2, size / 2, size / 200, -7);
        c.Translate(-CardPaintings.Width / 2, -CardPaintings.Height / 2);
        CardPaintings.Face(card).Paint(c);
    });

    /// <summary>The ring along which the countdown runs.</summary>
    public static Painting CountdownRingBackground => new(CountdownRingSize, CountdownRingSize, c =>
    {
        var middle = CountdownRingSize / 2;
        Ink.PaintShadow(c, Ink.Oval(middle, middle, middle), 6, 5, .4f);
        Ink.FillShape(c, Ink.Oval(middle, middle, middle), new SKColor(0xFF0B3A66).A(.94f));
        Ink.PaintLine(c, Ink.Oval(middle, middle, middle - 10), new(0xFF1F6496), 12);
        Ink.PaintLine(c, Ink.Oval(middle, middle, middle - 1), SKColors.White.A(.35f), 2);
    })
    { OuterMargins = Ink.UniformMargins(12) };

    public static Painting CountdownRing => new(CountdownRingSize, CountdownRingSize, c =>
    {
        Ink.PaintLine(c, Ink.Oval(CountdownRingSize / 2, CountdownRingSize / 2, CountdownRingSize / 2 - 10), Ink.Tone(Amber, -.2f), 13);
        Ink.PaintLine(c, Ink.Oval(CountdownRingSize / 2, CountdownRingSize / 2, CountdownRingSize / 2 - 10), Gold, 9.5f);
    });
}
