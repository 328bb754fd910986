using Coralby.Engine;
using SkiaSharp;
using static Coralby.Game.Art.Palette;
using static Coralby.Game.Art.People;

namespace Coralby.Game.Art;

/// <summary>The players' portraits: people of the reef, then some animals. Even ids of people are women, odd ones are men.</summary>
static class PortraitArt
{
    const int First = 31000;
    const float Size = 160;

    static readonly (SKColor Background, Action<SKCanvas> Paint)[] all =
    [
        (Sky, HumanPainter(new(Expression.Gentle, Coral, Foam, Chestnut, FairSkin, Hairstyle.Buns, Hats.None))),
        (Leaf, HumanPainter(new(Expression.Cheerful, new(0xFF2D62B8), Foam, Chestnut, FairSkin, Hairstyle.Short, Hats.Sailor))),
        (Pink, HumanPainter(new(Expression.Gentle, new(0xFFF0655C), Gold, Chestnut, TanSkin, Hairstyle.Wavy, Hats.Shell))),
        (Gold, HumanPainter(new(Expression.Cheerful, new(0xFFE8503F), Foam, Blond, TanSkin, Hairstyle.Short, Hats.Bandana))),
        (Violet, HumanPainter(new(Expression.Gentle, new(0xFF1E9E8E), Gold, TealHair, FairSkin, Hairstyle.Buns, Hats.Pearls))),
        (Lagoon, HumanPainter(new(Expression.Cheerful, new(0xFF239B83), Sand, BlackHair, BrownSkin, Hairstyle.Curly, Hats.Goggles))),
        (Coral, HumanPainter(new(Expression.Gentle, new(0xFFE98B1E), Foam, BlackHair, DeepBrownSkin, Hairstyle.Long, Hats.Fins))),
        (Sky, HumanPainter(new(Expression.Wise, new(0xFF24508F), Gold, WhiteHair, TanSkin, Hairstyle.Short, Hats.Spikes, null, Beard.Wavy))),
        (new(0xFF2A4F8F), HumanPainter(new(Expression.Gentle, new(0xFF5B49B5), Silver, BlackHair, FairSkin, Hairstyle.Long, Hats.Star))),
        (Amber, HumanPainter(new(Expression.Cheerful, new(0xFFF08A24), Foam, Auburn, FairSkin, Hairstyle.Curly, Hats.Tricorn))),
        (Leaf, HumanPainter(new(Expression.Gentle, Violet, Foam, Blond, FairSkin, Hairstyle.Wavy, Hats.None))),
        (Pink, HumanPainter(new(Expression.Wise, new(0xFFC93036), Foam, Auburn, FairSkin, Hairstyle.Short, Hats.Corals, null, Beard.Round))),
        (Lagoon, HumanPainter(new(Expression.Gentle, Gold, Coral, Auburn, TanSkin, Hairstyle.Curly, Hats.Goggles))),
        (Violet, HumanPainter(new(Expression.Wise, new(0xFF1B7F5C), Gold, new(0xFF4FAE52), TanSkin, Hairstyle.Short, Hats.Kelp, null, Beard.Kelp))),
        (Gold, HumanPainter(new(Expression.Gentle, Sky, Foam, WhiteHair, FairSkin, Hairstyle.Buns, Hats.Bandana))),
        (Coral, HumanPainter(new(Expression.Wise, new(0xFFB8561B), Gold, Chestnut, BrownSkin, Hairstyle.Short, Hats.Gems, null, Beard.Forked))),
        (Sky, HumanPainter(new(Expression.Gentle, Pink, Foam, Pink, TanSkin, Hairstyle.Long, Hats.Pearls))),
        (Lagoon, HumanPainter(new(Expression.Cheerful, Coral, Foam, BlackHair, TanSkin, Hairstyle.Short, Hats.None))),
        (Violet, AnimalPainter(c => Creatures.PaintOctopus(c, new(0xFFFF8FA3)))),
        (Sky, AnimalPainter(c => Creatures.PaintTurtle(c, Amber))),
        (new(0xFF2A4F8F), AnimalPainter(c => Creatures.PaintJellyfish(c, new(0xFF9BE8FF)))),
        (Lagoon, AnimalPainter(c => Creatures.PaintCrab(c, new(0xFFF2604A)))),
        (Pink, AnimalPainter(c => Creatures.PaintSeahorse(c, Gold))),
        (Gold, AnimalPainter(c => Creatures.PaintWhale(c, new(0xFF4A93E0)))),
        (Leaf, AnimalPainter(c => Creatures.PaintStarfish(c, new(0xFFFF9A5C)))),
        (Coral, AnimalPainter(c => Creatures.PaintDolphin(c, new(0xFF5FB4E8)))),
        (Sky, AnimalPainter(c => Creatures.PaintPuffer(c, Gold))),
        (Amber, AnimalPainter(c => Creatures.PaintSquid(c, Violet))),
        (Lagoon, AnimalPainter(c => Icons.PaintFish(c, "Pip", 0, 0, 106))),
    ];

    public static IEnumerable<(string, Painting)> NamedPortraits() =>
        all.Select((head, i) => ($"headportrait_{First + i}", Of(head.Background, head.Paint)));

    /// <summary>Portraits are square, so that each window can clip them to a circle or keep the corners.</summary>
    static Painting Of(SKColor background, Action<SKCanvas> paint) => new(Size, Size, c =>
    {
        using var corners = c.ClipTo(Ink.Box(0, 0, Size, Size, 26));
        using (var fill = Ink.VerticalGradient(0, Size, Ink.Tone(background, .55f), background)) c.DrawRect(0, 0, Size, Size, fill);
        foreach (var x in new[] { 20f, 84 }) Ink.FillShape(c, Ink.P($"M{x},-10 l26,0 l34,190 l-56,0Z"), SKColors.White.A(.16f));
        foreach (var (x, y, radius) in new[] { (20f, 40f, 5f), (32, 22, 3), (140, 54, 4), (130, 26, 6) })
            Ink.PaintLine(c, Ink.Oval(x, y, radius), SKColors.White.A(.8f), 2);
        paint(c);
    });

    // Shows the figure only from its hat to its collar, so that the face is as large as possible.
    static Action<SKCanvas> HumanPainter(Person person) => c =>
    {
        const float collar = 115;
        var top = highHats.Contains(person.Hat) ? 26 : 32;
        var scale = Size / (collar - top);
        using var place = c.Transform(Size / 2 - 48 * scale, -top * scale, scale);
        People.Draw(c, person);
    };

    static readonly Action<SKCanvas>[] highHats = [Hats.Spikes, Hats.Gems, Hats.Corals, Hats.Kelp, Hats.Fins, Hats.Tricorn];

    static Action<SKCanvas> AnimalPainter(Action<SKCanvas> creature) => c =>
    {
        using var place = c.Transform(Size / 2, Size / 2 + 4, 1.32f);
        creature(c);
    };
}
