/*
 * Draws the aquarium's window pictures in code. Each method returns a Painting that holds a size
 * and a callback, and the shapes are drawn only when that callback gets a canvas. The pictures
 * that take a single size work on a square of 200 units with its centre at 0,0, scaled by size /
 * 200, while the others use the picture's own units. Later strokes cover earlier ones, so a shadow
 * comes before its body, and gleams come last. Net and both halves of FishBowl share one outline,
 * so they match only if they get equal sizes.
 */
using Coralby.Engine;
using SkiaSharp;

namespace Coralby.Game.Art.Sea;

/// <summary>Pictures for the aquarium's windows: bubbles, fish bowls and shelves, shells and medals.</summary>
public static class AquariumArt
{
    /// <summary>
    /// Shared by all calls of Net and FishBowl, so a painter must neither dispose nor change it.
    /// FishBowl repeats its top (-78) and bottom (84) as gradient ends; change them together.
    /// </summary>
    static readonly SKPath fishBowlOutline = Shapes.Blob(-62, -78, -62, -78, -94, -34, -96, 18, -62, 84, -62, 84, 62, 84, 62, 84, 96, 18, 94, -34, 62,
        -78, 62, -78);

    /// <summary>A tank seen through a window: the reef with its decorations, and some fish.</summary>
    public static Painting TankView(int id, float width, float height) => new(width, height, c =>
    {
        // The lookup runs with the callback, so an id that is not in the catalogue throws while
        // painting and not when TankView is called.
        var tank = TankCatalogue.All.First(tank => tank.Id == id);
        // The part of the tank shown is 510 wide and ends at 1120, and its top follows from the
        // picture's proportions, so nothing is stretched. A picture of 300 by 200 gives 510 * 200
        // / 300 = 340, so the top is 780.
        TankIcon.PaintView(c, tank, new(0, 0, width, height), new(120, 1120 - 510 * height / width, 630, 1120));
        // Shades the lower edge, where the tank's name is written.
        using var shade = Ink.VerticalGradient(height - 90, height - 12, tank.WaterColours[2].A(0), tank.WaterColours[2].A(.75f));
        c.DrawRect(0, height - 90, width, 90, shade);
    });

    /// <summary>A bubble with room for something. The reflections on the bubble are painted over what is inside.</summary>
    public static Painting Bubble(float size, SKColor colour, Action<SKCanvas>? paintInside = null) => new(size, size, c =>
    {
        // The reflections on a large bubble are no broader than on a small one.
        var thin = MathF.Sqrt(MathF.Min(1, 200 / size));
        using var round = Ink.Oval(0, 0, 97);
        using (c.Transform(size / 2, size / 2, size / 200))
        {
            // The gradient's centre lies 10 above that of the circle, which makes the rim denser
            // below: the top edge is at 87 / 112 = .78 of the radius, the lower edge at 107 / 112
            // = .96.
            using (var air = Shapes.RadialGradient(0, -10, 112, 112,
                [SKColors.White.A(.5f), SKColors.White.A(.34f), Ink.Tone(colour, .55f).A(.34f), Ink.Tone(colour, .45f).A(.9f)],
                [0, .5f, .78f, 1])) c.DrawPath(round, air);
            // The blurred rim and the light at the bottom (84 + 18 = 102) reach past the radius of
            // 97, and the clip cuts them off.
            using var edge = c.ClipTo(round);
            Ink.PaintLine(c, Ink.Oval(0, 0, 95), Ink.Tone(colour, .1f).A(.55f), 8, 3);
            Ink.FillShape(c, Ink.Oval(0, 84, 62, 18), SKColors.White.A(.42f), 8);
        }
        // Scale and clip have ended here, so the callback paints in picture units from 0 to size
        // and isn't held inside the bubble. It must restore any canvas state it changes, because
        // the reflections are placed on top of that state.
        paintInside?.Invoke(c);
        using var place = c.Transform(size / 2, size / 2, size / 200);
        // Width grows with the square root of the size above 200. At 800, thin is .5 and the scale
        // is 4, so this line is 8 wide instead of 16.
        Ink.PaintLine(c, Ink.Oval(0, 0, 96), SKColors.White.A(.95f), 4 * thin);
        Ink.PaintLine(c, "M-76,-22 C-70,-48 -52,-66 -28,-76", SKColors.White.A(.95f), 11 * thin);
        Ink.FillShape(c, Ink.Oval(-79, 3, 6 * thin), SKColors.White.A(.95f));
        Ink.PaintLine(c, "M77,28 C72,44 64,56 52,66", SKColors.White.A(.6f), 7 * thin);
    })
    { OuterMargins = Ink.UniformMargins(size * .1f) };

    /// <summary>An open shell with room for a prize.</summary>
    public static Painting Shell(float size, SKColor colour) => new(size, size, c =>
    {
        using var place = c.Transform(size / 2, size / 2, size / 200);
        // Seven lobes that fan out from the hinge.
        const int count = 7;
        var lobes = Enumerable.Range(0, count).Select(i =>
        {
            // Angles run from -1.2 to 1.2 radians in steps of .4. The middle lobe, i = 3, gets
            // angle 0 and lies at 0,-62.
            var angle = (i - (count - 1) / 2f) * .4f;
            return Ink.Oval(MathF.Sin(angle) * 76, 62 - MathF.Cos(angle) * 124, 24);
        });
        var fan = Ink.Join([Shapes.Polygon(0, 88, -90, 20, -66, -50, 0, -66, 66, -50, 90, 20), .. lobes]).Rounded(8);
        var foot = Ink.Join(Ink.Box(-46, 66, 92, 28, 12), Ink.Oval(0, 78, 26)).Rounded(6);
        Ink.PaintShadow(c, fan, 8, 7, .28f, Ink.Tone(colour, -.45f));
        // Goes before the fan, which hides its upper part. The foot reaches down to 104, the fan's
        // lowest point only to 88.
        Ink.PaintShaded(c, foot, Ink.Tone(colour, -.1f), 3.4f, .6f);
        Ink.PaintShaded(c, fan, colour, 3.6f, .8f);
        using var inside = c.ClipTo(fan);
        for (var i = 0; i < count - 1; i++)
        {
            // Half a step off the lobes, so each groove runs between two of them: i = 0 gives -1,
            // between the lobes at -1.2 and -.8. The outer ends overshoot the shell and are
            // clipped.
            var angle = (i - (count - 2) / 2f) * .4f;
            Ink.PaintLine(c, $"M{MathF.Sin(angle) * 22},{74 - MathF.Cos(angle) * 20} L{MathF.Sin(angle) * 92},{62 - MathF.Cos(angle) * 128}",
                Ink.Tone(colour, -.22f).A(.55f), 4.4f);
        }
        Ink.PaintGlow(c, 0, -6, 74, SKColors.White.A(.85f));
    })
    { OuterMargins = Ink.UniformMargins(size * .12f) };

    /// <summary>A rosette on two ribbons, for the number of a rank.</summary>
    public static Painting Rosette(float size, SKColor colour) => new(size, size, c =>
    {
        using var place = c.Transform(size / 2, size / 2, size / 200);
        foreach (var side in Ink.BothSides)
        {
            // The opposite signs of position and rotation make the lower ends of the ribbons
            // spread outwards.
            using (c.Transform(side * 34, 44, 1, side * -16))
            {
                var tail = Ink.ParsePath("M-24,0 H24 V62 L0,46 L-24,62 Z");
                Ink.PaintShadow(c, tail, 4, 4, .3f);
                Ink.PaintShaded(c, tail, Palette.Coral, 3, .6f);
            }
        }
        // Painted after the ribbons to cover their upper ends, which start at 44.
        var edge = Ink.Star(86, 16, .9f, 5).PlacedAt(0, -10);
        Ink.PaintShadow(c, edge, 6, 6, .34f);
        Ink.PaintShaded(c, edge, colour, 3.4f, .8f);
        Ink.PaintShaded(c, Ink.Oval(0, -10, 62), Ink.Tone(colour, .12f), 2.6f, .5f);
        Ink.PaintLine(c, Ink.Oval(0, -10, 54), SKColors.White.A(.55f), 2.4f);
        Ink.PaintGleam(c, -30, -48, 15, 7);
    })
    { OuterMargins = Ink.UniformMargins(size * .08f) };

    /// <summary>A medal of any metal, with a star.</summary>
    public static Painting Medal(float size, SKColor metal) => new(size, size, c =>
    {
        using var place = c.Transform(size / 2, size / 2, size / 200);
        foreach (var side in Ink.BothSides)
        {
            // The lower end crosses the middle, from -16 to 20 on one side and mirrored on the
            // other, so the bands overlap in a V. The disc then hides these ends.
            var band = Ink.ParsePath($"M{side * 2},-98 H{side * 46} L{side * 20},-14 H{side * -16} Z");
            Ink.PaintShaded(c, band, Palette.Sky, 3, .6f);
        }
        var disc = Ink.Star(74, 18, .93f, 4).PlacedAt(0, 26);
        Ink.PaintShadow(c, disc, 6, 5, .32f);
        Ink.PaintShaded(c, disc, metal, 3.6f, .8f);
        Ink.PaintShaded(c, Ink.Oval(0, 26, 53), Ink.Tone(metal, -.1f), 2.4f, .5f);
        Ink.PaintShaded(c, Ink.Star(38, cornerRadius: 6).PlacedAt(0, 28), Ink.Tone(metal, .4f), 2.4f, .8f);
        Ink.PaintGleam(c, -34, -18, 13, 6);
    })
    { OuterMargins = Ink.UniformMargins(size * .08f) };

    /// <summary>A board on which fish bowls stand.</summary>
    public static Painting Shelf(float width, float height) => new(width, height, c =>
    {
        var board = Ink.Box(0, 0, width, height, 10);
        Ink.PaintShadow(c, board, 12, 9, .34f);
        Ink.PaintShaded(c, board, Ink.Tone(Palette.Wood, .16f), 3, .8f);
        using var inside = c.ClipTo(board);
        // The bend's sign alternates by row (-4, 4, -4), and each "t" mirrors the previous curve,
        // so four quarters span the board. Rows lie at 10, 19 and 28 whatever the height; the clip
        // trims them on a low board.
        for (var i = 0; i < 3; i++)
            Ink.PaintLine(c, $"M0,{10 + i * 9} q{width / 8},{i % 2 * 8 - 4} {width / 4},0 t{width / 4},0 t{width / 4},0 t{width / 4},0",
                Ink.Tone(Palette.Wood, -.2f).A(.4f), 2.2f);
    })
    { OuterMargins = Ink.UniformMargins(24) };

    /// <summary>The net that lies over a selected fish bowl.</summary>
    public static Painting Net(float size) => new(size, size, c =>
    {
        using var place = c.Transform(size / 2, size / 2, size / 200);
        Ink.PaintLine(c, fishBowlOutline, Palette.Gold.A(.55f), 22, 8);
        using (c.ClipTo(fishBowlOutline))
        {
            // Each pair of diagonals crosses at x = i * 50, so the mesh spans -200 to 200. The
            // outline's points need at most 96 + 84 = 180, so no corner stays empty.
            for (var i = -4; i <= 4; i++)
            {
                var mesh = $"M{i * 50 - 100},-100 L{i * 50 + 100},100 M{i * 50 + 100},-100 L{i * 50 - 100},100";
                Ink.PaintLine(c, mesh, Ink.Tone(Palette.Wood, -.1f).A(.4f), 5);
                Ink.PaintLine(c, mesh, Palette.Ivory.A(.85f), 2.4f);
            }
        }
        // Drawn outside the clip to keep its full width. The darker line shows 2 units on each
        // side of the gold one.
        Ink.PaintLine(c, fishBowlOutline, Ink.Tone(Palette.Gold, -.3f), 11);
        Ink.PaintLine(c, fishBowlOutline, Palette.Gold, 7);
    })
    { OuterMargins = Ink.UniformMargins(size * .12f) };

    /// <summary>A raised field of any colour, for rows of a list and days of a calendar.</summary>
    public static Painting RaisedPanel(SKColor colour) => new(100, 110, c =>
    {
        // The corner radius of 28 must stay below the slice margin of 36, so that the corners lie
        // wholly within the margins.
        var shape = Ink.Box(0, 0, 100, 110, 28);
        Ink.PaintShadow(c, shape, 6, 6, .3f);
        Ink.PaintShaded(c, shape, colour, 3, .7f);
        // Inset by 4 with a radius smaller by 4, which keeps the gap even around the corners.
        Ink.PaintLine(c, Ink.Box(4, 4, 92, 102, 24), SKColors.White.A(.6f), 2.4f);
    })
    { SliceMargins = Ink.UniformMargins(36), OuterMargins = Ink.UniformMargins(22) };

    /// <summary>A bowl for one fish, as two pictures: one behind the fish and one in front of it.</summary>
    public static Painting FishBowl(float size, bool isFront) => new(size, size, c =>
    {
        using var place = c.Transform(size / 2, size / 2, size / 200);
        if (!isFront)
        {
            Ink.PaintShadow(c, Ink.Oval(0, 88, 78, 9), 2, 5, .5f);
            using (var air = Ink.VerticalGradient(-78, 84, SKColors.White.A(.5f), SKColors.White.A(.3f))) c.DrawPath(fishBowlOutline, air);
            using (c.ClipTo(fishBowlOutline))
            {
                // Deliberately larger than the bowl and trimmed by the clip. It starts at -50, so
                // only the air painted before shows above the surface.
                using (var water = Ink.VerticalGradient(-50, 84, new(0xFFC9F7FB), new(0xFF6FD6EA), new(0xFF3FB2DC))) c.DrawRect(-100, -50, 200, 140, water);
                Ink.FillShape(c, Ink.Oval(0, -50, 88, 9), SKColors.White.A(.75f));
                // Only the upper part of this oval, from 66 to the bowl's bottom at 84, remains as
                // a mound of sand.
                Ink.FillShape(c, Ink.Oval(0, 88, 84, 22), new(0xFFF7DFA2));
            }
            return;
        }
        Ink.PaintLine(c, fishBowlOutline, new SKColor(0xFF2E8FC0).A(.8f), 7);
        Ink.PaintLine(c, fishBowlOutline, Palette.Foam, 4);
        Ink.PaintLine(c, "M-80,24 C-82,-14 -74,-40 -58,-60", SKColors.White.A(.9f), 8);
        Ink.PaintShaded(c, Ink.Box(-70, -92, 140, 16, 8), new SKColor(0xFFA9ECF8), 2.6f, .8f);
    })
    { OuterMargins = Ink.UniformMargins(size * .1f) };

    /// <summary>A fish at rest, in any size.</summary>
    public static Painting Fish(FishDesign fish, float width, float height) =>
        new(width, height, c => FishIcon.PaintToFit(c, fish, new(8, 8, width - 8, height - 8), 9)) { OuterMargins = Ink.UniformMargins(10) };
}
