/*
 * Paints the parts of the tank's backdrop: lit water with its surface and moon, a school of fish,
 * shafts of light, sand with ripples and caustics, and a row of low plants. What lies in the
 * middle section draws from the Random that is handed in, while things at the sides get generators
 * seeded by their position. A wider area therefore takes no extra numbers from the shared
 * generator. The number and order of draws from it shape the picture: one draw more changes what
 * is painted later with the same generator. The area should reach equally far on both sides, as
 * several loops test only one edge.
 */
using SkiaSharp;
using static Coralby.Game.Art.Ink;
using static Coralby.Game.Art.Sea.ColourExtensions;
using static Coralby.Game.Art.Sea.Shapes;

namespace Coralby.Game.Art.Sea;

// Paints water, light and sand.
partial record Tank
{
    /// <summary>
    /// Returns the middle section, which is the same in all windows, and the sections on both sides that only wider windows show. Each section
    /// has its own random numbers, so that nothing moves when the window grows.
    /// </summary>
    IEnumerable<(float X, Random Random)> GetBackgroundSections(SKRect area, Random middleSectionRandom)
    {
        // The sections run outwards in pairs until they pass the right edge. With a Width of 750,
        // an area that ends at 950 gets sections at 0, -750 and 750; one that ends at 750 gets the
        // middle alone.
        yield return (0, middleSectionRandom);
        for (var i = 1; i * Width < area.Right; i++)
        {
            yield return (-i * Width, new(Id - i));
            yield return (i * Width, new(Id + i));
        }
    }

    void PaintWater(Brush brush, Random random, SKRect area)
    {
        var light = ParseHexColour(Light);
        brush.Fill(area, VerticalGradient(area.Top, FloorY + 30, WaterColours));
        // From here to the matching call at the end, heights count from the top of the area, for
        // the moon too.
        brush.Canvas.Translate(0, area.Top);
        brush.Fill(SKRect.Create(area.Left, 0, area.Width, 720),
            RadialGradient(SunX, -40, 620 - area.Left * .5f, 760, [light.A(.95f), light.A(.42f), light.A(0)], [0, .36f, 1]));
        // The surface, seen from below.
        foreach (var (x, own) in GetBackgroundSections(area, random))
            for (var i = 0; i < 46; i++)
            {
                // Squaring the random number crowds the glints near the surface: .5 gives 37.5,
                // not 75. As y stays below 150, the divisors 260 and 170 keep width and opacity
                // above zero.
                var y = 150 * MathF.Pow(own.NextSingle(), 2);
                brush.PaintDot(x + own.Next(-20, Width + 20), y, own.Next(40, 150) * (1 - y / 260), own.Next(2, 5) + (150 - y) * .035f,
                    SKColors.White.A((IsNight ? .10f : .26f) * (1 - y / 170)), 2);
            }
        if (IsNight) PaintMoon(brush, random, light);
        brush.Canvas.Translate(0, -area.Top);
    }

    void PaintMoon(Brush brush, Random random, SKColor lightColour)
    {
        const float y = 118;
        brush.Fill(Oval(SunX, y, 150), Ink.RadialGradient(SunX, y, 150, lightColour.A(.7f), lightColour.A(0)));
        brush.Fill(Oval(SunX, y, 58), VerticalGradient(60, 176, SKColors.White, ParseHexColour("DDE6FF")));
        foreach (var (right, down, size) in new[] { (-20f, -14f, 12f), (18, 12, 9), (10, -26, 6), (-14, 24, 7) })
            brush.PaintDot(SunX + right, y + down, size, ParseHexColour("B9C6F4").A(.6f));
        for (var i = 0; i < 5; i++) brush.PaintDot(SunX + random.Next(-20, 20), 186 + i * 17, 66 - i * 10, 4, lightColour.A(.5f - i * .08f), 2);
    }

    void PaintFishSchool(Brush brush, Random random)
    {
        var colour = Mix(WaterColours[^1], brush.HazeColour, .3f).A(.42f);
        using var fish = Blob(13, 0, 4, -5, -8, -1, -16, -6, -13, 0, -16, 6, -8, 1, 4, 5);
        // Thirteen fish in rows of five make two full rows and one of three; the random offsets
        // hide the grid.
        for (var i = 0; i < 13; i++)
            brush.PaintAt(250 + i % 5 * 45 + random.Next(-12, 12), 560 + i / 5 * 26 + random.Next(-9, 9), random.Next(.7f, 1.15f), () =>
                brush.Fill(fish, colour));
    }

    /// <summary>Paints beams of light from the surface. They brighten what they cross.</summary>
    /// <param name="extraSideWidth">Width of the additional water on each side of the middle section. The beams there are fewer and paler.</param>
    public void PaintLightShafts(SKCanvas canvas, float brightness = 1, float extraSideWidth = 0)
    {
        var random = new Random(Id);
        for (var i = 0; i < 7; i++) PaintLightShaft(canvas, random, (i - 3 + random.Next(0, .6f)) * .15f, 0, brightness);
        // Side beams begin only where there is room: an extra width of 0 gives none, and 400 gives
        // pairs at 320 and 560. Their seed comes from side and x, so a beam keeps its shape when
        // the window grows.
        for (var x = 320f; x < extraSideWidth + 200; x += 240)
            foreach (var side in BothSides)
            {
                var own = new Random(Id + side * (int)x);
                PaintLightShaft(canvas, own, side * (.5f + own.Next(0, .12f)), side * (x + own.Next(-60, 60)), brightness * .6f);
            }
    }

    void PaintLightShaft(SKCanvas canvas, Random random, float slope, float offsetX, float brightness)
    {
        var light = ParseHexColour(Light);
        var (wide, length) = (random.Next(14, 38), random.Next(900, 1060));
        // Shifting the top by the slope as well makes the beams fan out as if from a point high
        // above the water. With slope .3 and length 1000, a beam without offset starts 78 right of
        // SunX and ends 378 right of it.
        var x = SunX + offsetX + slope * 260;
        var foot = x + slope * length;
        using var beam = Polygon(x - wide, -30, x + wide, -30, foot + wide * 2.8f, length, foot - wide * 2.8f, length);
        using var paint = VerticalGradient(0, length, light.A((IsNight ? .26f : .34f) * brightness), light.A(.16f * brightness),
            light.A(0)).WithAdditiveBlend();
        paint.MaskFilter = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, 11);
        canvas.DrawPath(beam, paint);
    }

    // Beyond the middle part, two more dunes follow on each side; further out, the floor is level.
    static SKPath CreateSandFloorPath(SKRect area)
    {
        const float y = FloorY;
        // The ends lie at least 10 beyond the outermost dunes, so that the outline can't double
        // back over them in a narrow window, and they move further out with a wider area.
        var (left, right) = (Math.Min(area.Left, -1000) - 10, Math.Max(area.Right, Width + 1000) + 10);
        return ParsePath($"M{left},{Height} L{left},{y + 4} L-1000,{y + 4} C-820,{y + 4} -700,{y - 24} -520,{y - 8} C-340,{y + 8} -110,{y + 22} 0,{y + 14} C180,{y - 34} 300,{y + 26} 470,{y - 2} C590,{y - 22} 680,{y + 6} 750,{y - 6} C900,{y - 32} 1010,{y + 18} 1200,{y + 6} C1390,{y - 6} 1560,{y + 4} 1750,{y + 4} L{right},{y + 4} L{right},{Height}Z");
    }

    void PaintSand(Brush brush, Random random, SKRect area)
    {
        var sand = SandColours;
        using var floor = CreateSandFloorPath(area);
        brush.Fill(floor, VerticalGradient(FloorY - 24, Height,
            [Mix(sand[0], brush.HazeColour, .62f), Mix(sand[0], brush.HazeColour, .18f), sand[0], sand[1], sand[2]], [0, .10f, .26f, .62f, 1]));
        brush.PaintInside(floor, () =>
        {
            PaintRipples(brush, sand[2], area);
            var light = ParseHexColour(Light);
            for (var i = 0; i < 5; i++)
                brush.PaintDot(SunX + (i - 2) * 150 + random.Next(-30, 30), FloorY + 70 + i % 3 * 90, 130, 34, light.A(IsNight ? .16f : .34f), 18);
            // Takes its numbers for the middle columns from the shared generator, so it has to
            // stay between the light patches and the grains for these to keep their places.
            PaintCaustics(brush, random, light.Lighten(.6f), IsNight ? .20f : .50f, area);
            foreach (var (from, own) in GetBackgroundSections(area, random))
                for (var i = 0; i < 46; i++)
                {
                    var near = own.Next(.05f, 1);
                    var size = (2 + 5 * near) * own.Next(.6f, 1.3f);
                    var (x, y) = (from + own.Next(0, Width), FloorY + 20 + near * 400);
                    brush.PaintDot(x, y + size * .4f, size * 1.3f, size * .6f, sand[2].Darken(.3f).A(.4f));
                    brush.PaintDot(x, y, size * 1.2f, size * .75f, i % 4 == 0 ? sand[1].Darken(.25f) : sand[0].Lighten(.5f));
                }
        });
    }

    static void PaintRipples(Brush brush, SKColor shade, SKRect area)
    {
        const int count = 15;
        // Points sit at multiples of 75 counted from x = 0, not from the edge of the area, so a
        // wider area lengthens the ripples without shifting them.
        var (first, last) = ((int)MathF.Floor(area.Left / 75), (int)MathF.Ceiling(area.Right / 75));
        for (var i = 0; i < count; i++)
        {
            var near = i / (count - 1f);
            // The square packs the ripples closely near the horizon: they start 26 below FloorY,
            // the middle one lies at 136 and the last at 466.
            var (y, height) = (FloorY + 26 + near * near * 440, 5 + near * 16);
            var points = new SKPoint[last - first + 1];
            for (var j = first; j <= last; j++)
                points[j - first] = new(j * 75, y + MathF.Sin(j * 1.1f + i * 2.1f) * height + MathF.Sin(j * 2.3f + i) * height * .4f);
            using var ripple = Smooth(points, false);
            brush.PaintLine(ripple, shade.A(.10f + .18f * near), 3 + near * 7, 1 + near * 2);
            // The pale line goes just below the dark one, which gives the ripple relief; the
            // canvas moves back afterwards, so that the shifts don't add up.
            brush.Canvas.Translate(0, 4 + near * 7);
            brush.PaintLine(ripple, SKColors.White.A(.12f + .14f * near), 2 + near * 4, 1 + near);
            brush.Canvas.Translate(0, -4 - near * 7);
        }
    }

    // The net of light that waves throw on the sand, squeezed towards the horizon.
    public static void PaintCaustics(Brush brush, Random random, SKColor lightColour, float opacity, SKRect area)
    {
        const int middle = 13, rows = 10;
        // Columns added on each side, 70 units apiece: a left edge at -200 gives 3, and so 19
        // columns in all.
        var more = (int)MathF.Ceiling(-area.Left / 70);
        var columns = middle + 2 * more;
        var knots = new SKPoint[columns + 1, rows + 1];
        for (var i = 0; i <= columns; i++)
        {
            var column = i - more;
            // Knots 0 to 13 use the shared generator in any width. Those further out are seeded by
            // their column number alone, so they are alike in all tanks.
            var own = column is >= 0 and <= middle ? random : new Random(column);
            for (var j = 0; j <= rows; j++)
            {
                // The first row can be jittered below zero, and MathF.Pow of a negative number
                // with the exponent 1.7 is NaN, hence the limit.
                var near = Math.Max(0, (j + own.Next(-.32f, .32f)) / rows);
                knots[i, j] = new((column + j % 2 * .5f + own.Next(-.30f, .30f) - 1) * 70 * (1 + near * .25f) - near * 60,
                    FloorY - 8 + 400 * MathF.Pow(near, 1.7f));
            }
        }
        for (var j = 0; j < rows; j++)
            for (var i = 0; i < columns; i++)
            {
                var near = (j + .5f) / rows;
                // Neighbouring cells share their knots; shrinking each one leaves a gap, so that
                // their rounded outlines read as separate loops of a net.
                using var mesh = Smooth(ShrinkTowardsCentre(knots[i, j], knots[i + 1, j], knots[i + 1, j + 1], knots[i, j + 1]), true);
                brush.PaintLine(mesh, lightColour.A(opacity * (1 - near * .75f)), 1.6f + 3.4f * near, .9f + near);
            }
    }

    static SKPoint[] ShrinkTowardsCentre(params SKPoint[] corners)
    {
        // Moves each corner 13% of the way to the average of all: an x of 0 with the average at 50
        // becomes 6.5.
        var (x, y) = (corners.Average(corner => corner.X), corners.Average(corner => corner.Y));
        return [.. corners.Select(corner => new SKPoint(Lerp(corner.X, x, .13f), Lerp(corner.Y, y, .13f)))];
    }

    // Paints the low plants where sand meets water. They are highest at the edges of the middle part; further out they sink
    // back into the haze.
    void PaintLowPlants(Brush brush, Random random, SKRect area)
    {
        const int count = 30;
        const float gap = 770f / (count - 1);
        var plants = LowPlantKindsAndColours.Split(' ');
        for (var i = 0; i < count; i++) PaintPlant(i, random);
        // Goes on until about 30 units past the edge, so that plants there are cut off by it
        // instead of ending short of it.
        for (var i = 1; i * gap < 30 - area.Left; i++)
        {
            PaintPlant(-i, new(Id - i));
            PaintPlant(count - 1 + i, new(Id + i));
        }

        void PaintPlant(int i, Random random)
        {
            // Is near 0 in the middle, 1 at the first and last of the 30 plants, and above 1
            // beyond them.
            var side = MathF.Abs(i * 2f / (count - 1) - 1);
            // The remainder of a negative number is negative in C#, which would give a negative
            // index below. Adding 90 prevents that: -1 becomes 89.
            var number = i < 0 ? 3 * count + i % (3 * count) : i;
            var (size, hazeAmount) = (.75f + .75f * side * side, .46f - .18f * side);
            if (side > 1)
            {
                // The plants form clumps with gaps between them; otherwise they would look like a string of beads.
                var clump = MathF.Sin(i * .41f) + .5f * MathF.Sin(i * 1.13f);
                // Plant -1 has a clump of about -.85 and is left out, while plant 30 has about .04
                // and is painted. Leaving early disturbs no other plant, since each one out here
                // has its own generator.
                if (clump < -.55f) return;
                (size, hazeAmount) = (.85f + .4f * clump, Math.Min(.52f, .24f + .1f * side));
            }
            var plant = plants[(number * 7 + number / 3) % plants.Length].Split(':');
            size *= random.Next(.16f, .26f) * (plant[0] == "rock" ? .8f : 1);
            Paint(brush, new(plant[0], i * gap - 10 + random.Next(-10, 10), FloorY + 6 + random.Next(-3, 9), size, ParseHexColour(plant[1]),
                hazeAmount, number + 3, 0));
        }
    }
}
