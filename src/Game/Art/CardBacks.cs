/*
 * Draws ten designs for the back of a playing card, each a base colour with a pattern function and
 * an emblem function. Paint looks a design up by its number, lets the pattern cover the clipped
 * ground, then adds the outlines and a medallion, and draws the emblem last. Patterns work in card
 * units from the top left corner, while emblems are drawn around an origin moved to the middle.
 * Several patterns take their positions from GetStaggeredGrid; those with random positions use a
 * fixed seed, so a back looks the same each time.
 */
using SkiaSharp;
using static Coralby.Game.Art.Palette;

namespace Coralby.Game.Art;

/// <summary>Paints the card backs. All have the same frame, but their own colour, pattern and emblem.</summary>
static class CardBacks
{
    /// <summary>
    /// The order is the numbering: Paint reads entry number - 1, so moving an entry changes what an
    /// existing number shows.
    /// </summary>
    static readonly (SKColor Colour, Action<SKCanvas, SKColor> Pattern, Action<SKCanvas> Emblem)[] designs =
    [
        (Sky, PaintFishScales, c => Creatures.PaintFish(c, Coral, Gold, 0, 0, 1.1f)),
        (new(0xFF1C6FB5), PaintWaves, Creatures.PaintAnchor),
        (Coral, PaintStars, c => Creatures.PaintStarfish(c, Gold)),
        (Lagoon, PaintBubbles, c => Creatures.PaintTurtle(c, Amber)),
        (new(0xFF2FA77A), PaintKelp, c => Creatures.PaintShell(c, Pink)),
        (Violet, PaintNet, c => Creatures.PaintOctopus(c, new(0xFFFF8FA3))),
        (new(0xFF1D3F74), PaintNight, c => Creatures.PaintJellyfish(c, new(0xFF8FE9FF))),
        (new(0xFFE9629A), PaintCorals, c => Creatures.PaintSeahorse(c, Gold)),
        (new(0xFFF09A2A), PaintRays, c => Creatures.PaintCrab(c, new(0xFFF2503F))),
        (new(0xFF147C86), PaintCoins, c => Icons.PaintCrown(c)),
    ];

    /// <summary>Paints a back on a blank card. Backs are numbered from 1.</summary>
    public static void Paint(SKCanvas c, int number)
    {
        const float Width = CardPaintings.Width, Height = CardPaintings.Height, Corner = CardPaintings.CornerRadius;
        // Number 1 reads entry 0; a number outside 1 to 10 throws.
        var (colour, pattern, emblem) = designs[number - 1];
        // An inset of 5 leaves the edge of the blank card visible around a ground of 86 x 124.
        var ground = Ink.Box(5, 5, Width - 10, Height - 10, Corner - 3.5f);
        // Patterns draw past the edges of the ground and rely on this clip. It ends before the
        // outlines, which would otherwise lose their outer half.
        using (c.ClipTo(ground))
        {
            using (var fill = Ink.VerticalGradient(5, Height - 5, Ink.Tone(colour, .16f), colour, Ink.Tone(colour, -.16f))) c.DrawPath(ground, fill);
            pattern(c, colour);
            // The first two colours are transparent, so only the outer part darkens. The radius of
            // 80 reaches just past the corners of the ground, about 75 units from the middle.
            using var rim = Ink.RadialGradient(Width / 2, Height / 2, 80, SKColors.Transparent, SKColors.Transparent, Ink.Tone(colour, -.5f).A(.35f));
            c.DrawPath(ground, rim);
        }
        Ink.PaintLine(c, ground, Ink.Tone(colour, -.3f), 1.2f);
        Ink.PaintLine(c, Ink.Box(8, 8, Width - 16, Height - 16, Corner - 6), SKColors.White.A(.55f), 1.2f);

        // Moves the origin to the middle until the method ends, which also undoes the scale set
        // for the emblem.
        using var middle = c.Transform(Width / 2, Height / 2);
        Ink.PaintLine(c, Ink.Oval(0, 0, 26.5f), Ink.Tone(colour, -.4f), 4.4f);
        // The gold line of 2.4 on the dark one of 4.4 leaves 1 unit of dark on either side.
        Ink.PaintLine(c, Ink.Oval(0, 0, 26.5f), Ink.Tone(Gold, .25f), 2.4f);
        // The disc of 25 overlaps the dark ring, whose inner edge is at 24.3, so no pattern shows
        // between them.
        using (var light = Ink.RadialGradient(0, -8, 32, Ink.Tone(colour, .6f), Ink.Tone(colour, -.05f))) c.DrawPath(Ink.Oval(0, 0, 25), light);
        // At this scale an emblem may reach about 59 of its own units from the origin before it
        // touches the ring.
        c.Scale(.42f);
        emblem(c);
    }

    static void PaintNight(SKCanvas c, SKColor colour)
    {
        // The seed fixes the sequence, so one more or one fewer random call moves all later stars.
        var random = new Random(8);
        // Each band starts 28 units lower than the last and runs to the bottom, so the translucent
        // layers add up downwards.
        for (var i = 0; i < 4; i++)
            Ink.FillShape(c, Ink.ParsePath($"M0,{40 + i * 28} C24,{24 + i * 28} 60,{60 + i * 28} 96,{36 + i * 28} V140 H0Z"),
                Ink.Tone(colour, i % 2 == 0 ? .12f : -.12f).A(.7f));
        for (var i = 0; i < 70; i++)
        {
            float x = random.Next(6, 90), y = random.Next(6, 128), size = random.NextSingle();
            // Every sixth star, 12 of the 70, is a sparkle.
            if (i % 6 == 0) Ink.PaintSparkle(c, x, y, 2 + size * 3, new(0xFFBDF4FF));
            else Ink.FillShape(c, Ink.Oval(x, y, .6f + size), Ink.Tone(colour, .75f));
        }
    }

    static void PaintCorals(SKCanvas c, SKColor colour)
    {
        foreach (var (x, y, isLight) in GetStaggeredGrid(4, 5, 30, 28, -4, 28))
        {
            // Dark corals stand upside down between the upright ones. The transform ends with each
            // pass, so places do not add up.
            using var place = c.Transform(x, y, .34f, isLight ? 0 : 180);
            // The shift of 28 comes before the turn and the scale, so it moves upright corals
            // about 9.5 units down and turned ones as far up.
            Ink.FillShape(c, SeaGardenArt.FarCoral.PlacedAt(0, 28), Ink.Tone(colour, isLight ? .36f : .22f));
        }
    }

    static void PaintRays(SKCanvas c, SKColor colour)
    {
        // Twelve rays, 30 degrees apart. A half height of 14.5 at length 110 makes each about 15
        // degrees wide, so the gaps are as wide as the rays.
        for (var i = 0; i < 24; i += 2)
            Ink.FillShape(c, Ink.ParsePath("M0,0 L110,-14.5 L110,14.5Z").PlacedAt(48, 67, 1, i * 15), Ink.Tone(colour, i % 4 == 0 ? .34f : .2f));
        // The smallest ring, at 34, clears the medallion, which ends at 28.7.
        for (var radius = 34; radius < 90; radius += 11) Ink.PaintLine(c, Ink.Oval(48, 67, radius), SKColors.White.A(.22f), 1.6f);
    }

    static void PaintCoins(SKCanvas c, SKColor colour)
    {
        foreach (var (x, y, isLight) in GetStaggeredGrid(6, 9, 19, 16, 0, 3))
        {
            // The diamond is 19 wide, the same as the grid step, so neighbours in a row touch at
            // their tips.
            Ink.FillShape(c, Ink.ParsePath("M0,-8 L9.5,0 L0,8 L-9.5,0Z").PlacedAt(x, y), Ink.Tone(colour, isLight ? .24f : .1f));
            Ink.FillShape(c, Ink.Oval(x, y, 2.2f), Ink.Tone(Gold, .1f));
        }
    }

    static void PaintFishScales(SKCanvas c, SKColor colour)
    {
        // Reversed, so the bottom row comes first and each row overlaps the one below it, as
        // scales do.
        foreach (var (x, y, _) in GetStaggeredGrid(7, 10, 16, 13, 0, 4).Reverse())
        {
            Ink.FillShape(c, Ink.Oval(x, y, 9.2f), Ink.Tone(colour, -.22f));
            using var fill = Ink.VerticalGradient(y - 4, y + 8.4f, Ink.Tone(colour, -.05f), Ink.Tone(colour, .32f));
            // The light disc is .8 smaller and .8 higher than the dark one: their tops meet, and a
            // dark crescent of 1.6 remains at the bottom.
            c.DrawPath(Ink.Oval(x, y - .8f, 8.4f), fill);
        }
    }

    static void PaintWaves(SKCanvas c, SKColor colour)
    {
        // Rows are painted downwards, so each covers the lower part of the circles above and
        // leaves only arches.
        foreach (var (x, y, _) in GetStaggeredGrid(5, 12, 28, 12, -8, 16))
            for (var ring = 0; ring < 4; ring++)
                Ink.FillShape(c, Ink.Oval(x, y, 15.4f - ring * 3.9f), ring % 2 == 0 ? Ink.Tone(colour, .46f - ring * .04f) : Ink.Tone(colour, -.04f));
    }

    static void PaintStars(SKCanvas c, SKColor colour)
    {
        foreach (var (x, y, isLight) in GetStaggeredGrid(6, 8, 20, 17, -2, 9))
        {
            Ink.FillShape(c, Ink.Star(8.4f, 5, .5f, 3.4f).PlacedAt(x, y, 1, isLight ? 0 : 30), Ink.Tone(colour, isLight ? .4f : .24f));
            // Half a step to the right of the star, midway to its neighbour.
            Ink.FillShape(c, Ink.Oval(x + 10, y, 1.4f), Ink.Tone(colour, -.18f));
        }
    }

    /// <summary>Paints large bubbles first, then smaller ones where they fit.</summary>
    static void PaintBubbles(SKCanvas c, SKColor colour)
    {
        var random = new Random(5);
        var all = new List<(float X, float Y, float Radius)>();
        for (var i = 0; i < 900; i++)
        {
            // The radius falls from 9 to 6 at try 200 and to 3 at try 450. Small bubbles first
            // would take the room of the large ones.
            float x = random.Next(4, 92), y = random.Next(4, 130), radius = i < 200 ? 9 : i < 450 ? 6 : 3;
            // Keeps a gap of more than 1.2 between edges: two bubbles of radius 9 need centres
            // over 19.2 apart. Tries that do not fit are dropped, so the number of bubbles is not
            // fixed.
            if (all.All(other => SKPoint.Distance(new(other.X, other.Y), new(x, y)) > other.Radius + radius + 1.2f)) all.Add((x, y, radius));
        }
        foreach (var (x, y, radius) in all)
        {
            Ink.FillShape(c, Ink.Oval(x, y, radius), Ink.Tone(colour, .3f).A(.6f));
            // Drawn half a unit inside, so the outline of width 1 does not eat into the gap.
            Ink.PaintLine(c, Ink.Oval(x, y, radius - .5f), Ink.Tone(colour, .7f).A(.85f), 1);
            Ink.PaintGleam(c, x - radius * .35f, y - radius * .4f, radius * .25f, radius * .16f);
        }
    }

    static void PaintKelp(SKCanvas c, SKColor colour)
    {
        var leaf = Ink.ParsePath("M0,0 C1,-8 8,-12 13,-10 C13,-4 8,2 0,0Z");
        for (var stem = 0; stem < 5; stem++)
        {
            // Odd stems start 7 lower, half the leaf step of 14, so neighbouring stems do not line
            // up.
            var (x, top) = (8 + stem * 20, stem % 2 * 7);
            Ink.PaintLine(c, $"M{x},-4 V140", Ink.Tone(colour, .2f), 2.2f);
            for (var y = top; y < 154; y += 14)
            {
                // The negative width scale mirrors the leaf to the left, and the separate .8 keeps
                // its height upright.
                Ink.FillShape(c, leaf.PlacedAt(x, y, -.8f, 0, .8f), Ink.Tone(colour, .24f));
                Ink.FillShape(c, leaf.PlacedAt(x, y + 7, .8f), Ink.Tone(colour, .4f));
            }
        }
    }

    static void PaintNet(SKCanvas c, SKColor colour)
    {
        // Both lines of a pair pass through (x, 67). Pairs 17 apart therefore cross in rows 8.5
        // apart, which is the grid used for the knots.
        for (var x = -88; x <= 184; x += 17) Ink.PaintLine(c, $"M{x - 70},-3 l140,140 M{x + 70},-3 l-140,140", Ink.Tone(colour, .36f).A(.9f), 2);
        // The knots lie on the crossings only while these numbers agree with the lines: row 10 is
        // at -18 + 10 * 8.5 = 67, and its first x, -20, is -88 + 4 * 17.
        foreach (var (x, y, _) in GetStaggeredGrid(8, 19, 17, 8.5f, -20, -18)) Ink.FillShape(c, Ink.Oval(x, y, 2.5f), Ink.Tone(colour, .62f));
    }

    /// <summary>Returns positions in rows; every second row is shifted by half a step. Light and dark positions alternate.</summary>
    static IEnumerable<(float X, float Y, bool IsLight)> GetStaggeredGrid(int columnCount, int rowCount, float stepX, float stepY, float left,
        float top) =>
        from row in Enumerable.Range(0, rowCount)
        from column in Enumerable.Range(0, columnCount)
        select (left + (column + row % 2 * .5f) * stepX, top + row * stepY, (column + row) % 2 == 0);
}
