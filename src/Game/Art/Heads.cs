/*
 * Builds the square portraits and hands them out under numbered names. Named walks the table of
 * grounds and figures, and Of wraps a figure in a painting that draws the ground, light and
 * bubbles before it. Human and Animal return delegates that fit a figure into the square, so
 * nothing is drawn, and no scale is worked out, until a painting is painted.
 */
using Coralby.Engine;
using SkiaSharp;
using static Coralby.Game.Art.Palette;
using static Coralby.Game.Art.People;

namespace Coralby.Game.Art;

/// <summary>The players' portraits: people of the reef, then some animals. Even ids of people are women, odd ones are men.</summary>
static class Heads
{
    const int First = 31000;
    const float Size = 160;

    /// <summary>
    /// The position in this table decides the id, so an entry put in the middle renames the
    /// portraits after it. The 18 people take 31000 to 31017 and the 11 animals 31018 to 31028.
    /// People must stay in turns of woman and man to keep the rule of even and odd ids.
    /// </summary>
    static readonly (SKColor Ground, Action<SKCanvas> Paint)[] all =
    [
        (Sky, Human(new(Expression.Gentle, Coral, Foam, Chestnut, Fair, Hairstyle.Buns, Hats.None))),
        (Leaf, Human(new(Expression.Cheerful, new(0xFF2D62B8), Foam, Chestnut, Fair, Hairstyle.Short, Hats.Sailor))),
        (Pink, Human(new(Expression.Gentle, new(0xFFF0655C), Gold, Chestnut, Tan, Hairstyle.Wavy, Hats.Shell))),
        (Gold, Human(new(Expression.Cheerful, new(0xFFE8503F), Foam, Blond, Tan, Hairstyle.Short, Hats.Bandana))),
        (Violet, Human(new(Expression.Gentle, new(0xFF1E9E8E), Gold, Teal, Fair, Hairstyle.Buns, Hats.Pearls))),
        (Lagoon, Human(new(Expression.Cheerful, new(0xFF239B83), Sand, BlackHair, Brown, Hairstyle.Curly, Hats.Goggles))),
        (Coral, Human(new(Expression.Gentle, new(0xFFE98B1E), Foam, BlackHair, DeepBrown, Hairstyle.Long, Hats.Fins))),
        (Sky, Human(new(Expression.Wise, new(0xFF24508F), Gold, White, Tan, Hairstyle.Short, Hats.Spikes, null, Beard.Waves))),
        (new(0xFF2A4F8F), Human(new(Expression.Gentle, new(0xFF5B49B5), Silver, BlackHair, Fair, Hairstyle.Long, Hats.Star))),
        (Amber, Human(new(Expression.Cheerful, new(0xFFF08A24), Foam, Auburn, Fair, Hairstyle.Curly, Hats.Tricorn))),
        (Leaf, Human(new(Expression.Gentle, Violet, Foam, Blond, Fair, Hairstyle.Wavy, Hats.None))),
        (Pink, Human(new(Expression.Wise, new(0xFFC93036), Foam, Auburn, Fair, Hairstyle.Short, Hats.Corals, null, Beard.Round))),
        (Lagoon, Human(new(Expression.Gentle, Gold, Coral, Auburn, Tan, Hairstyle.Curly, Hats.Goggles))),
        (Violet, Human(new(Expression.Wise, new(0xFF1B7F5C), Gold, new(0xFF4FAE52), Tan, Hairstyle.Short, Hats.Kelp, null, Beard.Kelp))),
        (Gold, Human(new(Expression.Gentle, Sky, Foam, White, Fair, Hairstyle.Buns, Hats.Bandana))),
        (Coral, Human(new(Expression.Wise, new(0xFFB8561B), Gold, Chestnut, Brown, Hairstyle.Short, Hats.Gems, null, Beard.Fork))),
        (Sky, Human(new(Expression.Gentle, Pink, Foam, Pink, Tan, Hairstyle.Long, Hats.Pearls))),
        (Lagoon, Human(new(Expression.Cheerful, Coral, Foam, BlackHair, Tan, Hairstyle.Short, Hats.None))),
        (Violet, Animal(c => Creatures.Octopus(c, new(0xFFFF8FA3)))),
        (Sky, Animal(c => Creatures.Turtle(c, Amber))),
        (new(0xFF2A4F8F), Animal(c => Creatures.Jellyfish(c, new(0xFF9BE8FF)))),
        (Lagoon, Animal(c => Creatures.Crab(c, new(0xFFF2604A)))),
        (Pink, Animal(c => Creatures.Seahorse(c, Gold))),
        (Gold, Animal(c => Creatures.Whale(c, new(0xFF4A93E0)))),
        (Leaf, Animal(c => Creatures.Starfish(c, new(0xFFFF9A5C)))),
        (Coral, Animal(c => Creatures.Dolphin(c, new(0xFF5FB4E8)))),
        (Sky, Animal(c => Creatures.Puffer(c, Gold))),
        (Amber, Animal(c => Creatures.Squid(c, Violet))),
        (Lagoon, Animal(c => Icons.Fish(c, "Pip", 0, 0, 106))),
    ];

    /// <summary>
    /// The sequence is evaluated lazily, so going through it again creates new paintings.
    /// </summary>
    public static IEnumerable<(string, Painting)> Named() => all.Select((head, i) => ($"headportrait_{First + i}", Of(head.Ground, head.Paint)));

    /// <summary>Portraits are square, so that each window can clip them to a circle or keep the corners.</summary>
    static Painting Of(SKColor ground, Action<SKCanvas> paint) => new(Size, Size, c =>
    {
        // The clip lasts until the painter ends, so the figure is cut at the rounded corners as
        // well as the ground.
        using var corners = c.Inside(Ink.Box(0, 0, Size, Size, 26));
        using (var fill = Ink.Down(0, Size, Ink.Tone(ground, .55f), ground)) c.DrawRect(0, 0, Size, Size, fill);
        // The shafts of light widen from 26 to 56 and run from y = -10 to 180, past both edges, so
        // their ends stay out of sight.
        foreach (var x in new[] { 20f, 84 }) Ink.Flat(c, Ink.P($"M{x},-10 l26,0 l34,190 l-56,0Z"), SKColors.White.A(.16f));
        foreach (var (x, y, radius) in new[] { (20f, 40f, 5f), (32, 22, 3), (140, 54, 4), (130, 26, 6) })
            Ink.Line(c, Ink.Oval(x, y, radius), SKColors.White.A(.8f), 2);
        paint(c);
    });

    // Shows the figure only from its hat to its collar, so that the face is as large as possible.
    static Action<SKCanvas> Human(Person person) => c =>
    {
        const float collar = 115;
        // Tall hats start the visible part 6 units higher, which makes the face slightly smaller
        // but keeps the hat in the picture.
        var top = highHats.Contains(person.Hat) ? 26 : 32;
        // The stretch from top to collar fills the height: 160 / (115 - 32) is about 1.93, or 160
        // / 89, about 1.80, under a high hat.
        var scale = Size / (collar - top);
        // Moves x = 48 of the figure to the middle of the picture and its top line to y = 0.
        using var place = c.Transform(Size / 2 - 48 * scale, -top * scale, scale);
        People.Draw(c, person);
    };

    /// <summary>
    /// This field is initialised after the table above, whose entries call Human. That works
    /// because Human reads it inside the returned delegate; reading it before that would meet null.
    /// Hats are compared as delegates, so an entry must refer to the same method or instance as the
    /// person's hat.
    /// </summary>
    static readonly Action<SKCanvas>[] highHats = [Hats.Spikes, Hats.Gems, Hats.Corals, Hats.Kelp, Hats.Fins, Hats.Tricorn];

    static Action<SKCanvas> Animal(Action<SKCanvas> creature) => c =>
    {
        // Creatures are drawn around the origin, which lands 4 units below the middle. The fish of
        // size 106 becomes about 140 wide, within the 160 of the square.
        using var place = c.Transform(Size / 2, Size / 2 + 4, 1.32f);
        creature(c);
    };
}
