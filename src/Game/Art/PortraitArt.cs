/*
 * Pairs each background colour with a delegate that paints a person or an animal, and turns the
 * pairs into square paintings whose names carry their ids. People are drawn by PersonArt in its
 * card space, so CreateHumanPainter enlarges and moves that space until the head fills the square;
 * animals are drawn around the origin and just need to be placed. CreatePainting supplies the
 * background for both and runs the figure's delegate last, inside the same clip.
 */
using Coralby.Engine;
using SkiaSharp;
using static Coralby.Game.Art.Palette;
using static Coralby.Game.Art.PersonArt;

namespace Coralby.Game.Art;

/// <summary>The players' portraits: people of the reef, then some animals. Even ids of people are women, odd ones are men.</summary>
static class PortraitArt
{
    /// <summary>
    /// The id is this number plus the position in the table. The octopus at position 18, for
    /// example, becomes headportrait_31018.
    /// </summary>
    const int First = 31000;
    const float Size = 160;

    /// <summary>
    /// Add new portraits at the end: an entry put in between shifts the ids of those after it, and
    /// with them the rule of even and odd. The painters made here read tallHats, which is
    /// initialised later, so they must not run before the class is ready.
    /// </summary>
    static readonly (SKColor Background, Action<SKCanvas> Paint)[] portraits =
    [
        (Sky, CreateHumanPainter(new(FacialExpression.Gentle, Coral, Foam, Chestnut, FairSkin, Hairstyle.Buns, HatPainters.None))),
        (Leaf, CreateHumanPainter(new(FacialExpression.Cheerful, new(0xFF2D62B8), Foam, Chestnut, FairSkin, Hairstyle.Short, HatPainters.SailorHat))),
        (Pink, CreateHumanPainter(new(FacialExpression.Gentle, new(0xFFF0655C), Gold, Chestnut, TanSkin, Hairstyle.Wavy, HatPainters.ShellCrown))),
        (Gold, CreateHumanPainter(new(FacialExpression.Cheerful, new(0xFFE8503F), Foam, Blond, TanSkin, Hairstyle.Short, HatPainters.Bandana))),
        (Violet, CreateHumanPainter(new(FacialExpression.Gentle, new(0xFF1E9E8E), Gold, TealHair, FairSkin, Hairstyle.Buns,
            HatPainters.PearlHeadband))),
        (Lagoon, CreateHumanPainter(new(FacialExpression.Cheerful, new(0xFF239B83), Sand, BlackHair, BrownSkin, Hairstyle.Curly,
            HatPainters.Goggles))),
        (Coral, CreateHumanPainter(new(FacialExpression.Gentle, new(0xFFE98B1E), Foam, BlackHair, DeepBrownSkin, Hairstyle.Long,
            HatPainters.SmallCrown))),
        (Sky, CreateHumanPainter(new(FacialExpression.Wise, new(0xFF24508F), Gold, WhiteHair, TanSkin, Hairstyle.Short, HatPainters.SpikedCrown, null,
            Beard.Wavy))),
        (new(0xFF2A4F8F), CreateHumanPainter(new(FacialExpression.Gentle, new(0xFF5B49B5), Silver, BlackHair, FairSkin, Hairstyle.Long,
            HatPainters.Star))),
        (Amber, CreateHumanPainter(new(FacialExpression.Cheerful, new(0xFFF08A24), Foam, Auburn, FairSkin, Hairstyle.Curly, HatPainters.Tricorn))),
        (Leaf, CreateHumanPainter(new(FacialExpression.Gentle, Violet, Foam, Blond, FairSkin, Hairstyle.Wavy, HatPainters.None))),
        (Pink, CreateHumanPainter(new(FacialExpression.Wise, new(0xFFC93036), Foam, Auburn, FairSkin, Hairstyle.Short, HatPainters.CoralCrown, null,
            Beard.Round))),
        (Lagoon, CreateHumanPainter(new(FacialExpression.Gentle, Gold, Coral, Auburn, TanSkin, Hairstyle.Curly, HatPainters.Goggles))),
        (Violet, CreateHumanPainter(new(FacialExpression.Wise, new(0xFF1B7F5C), Gold, new(0xFF4FAE52), TanSkin, Hairstyle.Short,
            HatPainters.KelpCrown, null, Beard.Kelp))),
        (Gold, CreateHumanPainter(new(FacialExpression.Gentle, Sky, Foam, WhiteHair, FairSkin, Hairstyle.Buns, HatPainters.Bandana))),
        (Coral, CreateHumanPainter(new(FacialExpression.Wise, new(0xFFB8561B), Gold, Chestnut, BrownSkin, Hairstyle.Short, HatPainters.GemCrown, null,
            Beard.Forked))),
        (Sky, CreateHumanPainter(new(FacialExpression.Gentle, Pink, Foam, Pink, TanSkin, Hairstyle.Long, HatPainters.PearlHeadband))),
        (Lagoon, CreateHumanPainter(new(FacialExpression.Cheerful, Coral, Foam, BlackHair, TanSkin, Hairstyle.Short, HatPainters.None))),
        (Violet, CreateAnimalPainter(c => Creatures.PaintOctopus(c, new(0xFFFF8FA3)))),
        (Sky, CreateAnimalPainter(c => Creatures.PaintTurtle(c, Amber))),
        (new(0xFF2A4F8F), CreateAnimalPainter(c => Creatures.PaintJellyfish(c, new(0xFF9BE8FF)))),
        (Lagoon, CreateAnimalPainter(c => Creatures.PaintCrab(c, new(0xFFF2604A)))),
        (Pink, CreateAnimalPainter(c => Creatures.PaintSeahorse(c, Gold))),
        (Gold, CreateAnimalPainter(c => Creatures.PaintWhale(c, new(0xFF4A93E0)))),
        (Leaf, CreateAnimalPainter(c => Creatures.PaintStarfish(c, new(0xFFFF9A5C)))),
        (Coral, CreateAnimalPainter(c => Creatures.PaintDolphin(c, new(0xFF5FB4E8)))),
        (Sky, CreateAnimalPainter(c => Creatures.PaintPuffer(c, Gold))),
        (Amber, CreateAnimalPainter(c => Creatures.PaintSquid(c, Violet))),
        (Lagoon, CreateAnimalPainter(c => Icons.PaintFish(c, "Pip", 0, 0, 106))),
    ];

    /// <summary>
    /// Select is lazy, so each pass over the result creates new Painting objects; keep them if they
    /// are needed more than once.
    /// </summary>
    public static IEnumerable<(string, Painting)> GetNamedPortraits() =>
        portraits.Select((portrait, i) => ($"headportrait_{First + i}", CreatePainting(portrait.Background, portrait.Paint)));

    /// <summary>Portraits are square, so that each window can clip them to a circle or keep the corners.</summary>
    static Painting CreatePainting(SKColor background, Action<SKCanvas> paint) => new(Size, Size, c =>
    {
        // Stays in force for the whole delegate, so the light beams, which run from y = -10 to
        // 180, and the figure are cut to the rounded square too.
        using var corners = c.ClipTo(Ink.Box(0, 0, Size, Size, 26));
        using (var fill = Ink.VerticalGradient(0, Size, Ink.Tone(background, .55f), background)) c.DrawRect(0, 0, Size, Size, fill);
        foreach (var x in new[] { 20f, 84 }) Ink.FillShape(c, Ink.ParsePath($"M{x},-10 l26,0 l34,190 l-56,0Z"), SKColors.White.A(.16f));
        foreach (var (x, y, radius) in new[] { (20f, 40f, 5f), (32, 22, 3), (140, 54, 4), (130, 26, 6) })
            Ink.PaintLine(c, Ink.Oval(x, y, radius), SKColors.White.A(.8f), 2);
        paint(c);
    });

    // Shows the figure only from its hat to its collar, so that the face is as large as possible.
    static Action<SKCanvas> CreateHumanPainter(Person person) => c =>
    {
        const float collar = 115;
        // Tall hats start 6 units higher in card space, so they need a higher upper limit, which
        // makes the face a little smaller.
        var top = tallHats.Contains(person.Hat) ? 26 : 32;
        // Fits the height between top and collar to the square: 160 / (115 - 32) = 1.93 for most
        // hats and 160 / (115 - 26) = 1.80 for tall ones.
        var scale = Size / (collar - top);
        // Moves x = 48, the middle of the card, to the middle of the square, and top to its upper
        // edge. The collar then falls on the lower edge, and the chest below it is cut off.
        using var place = c.Transform(Size / 2 - 48 * scale, -top * scale, scale);
        PersonArt.Draw(c, person);
    };

    /// <summary>
    /// Contains compares delegates, which are equal if they refer to the same method and target. A
    /// lambda wrapped around one of these hats would not match and would get the lower limit.
    /// </summary>
    static readonly Action<SKCanvas>[] tallHats = [HatPainters.SpikedCrown, HatPainters.GemCrown, HatPainters.CoralCrown, HatPainters.KelpCrown,
        HatPainters.SmallCrown, HatPainters.Tricorn];

    static Action<SKCanvas> CreateAnimalPainter(Action<SKCanvas> paintCreature) => c =>
    {
        // Puts the creature's origin at (80, 84), 4 units below the middle of the square.
        using var place = c.Transform(Size / 2, Size / 2 + 4, 1.32f);
        paintCreature(c);
    };
}
