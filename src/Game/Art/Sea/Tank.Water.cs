using SkiaSharp;
using static Coralby.Game.Art.Ink;
using static Coralby.Game.Art.Sea.ColourExtensions;
using static Coralby.Game.Art.Sea.Shapes;

namespace Coralby.Game.Art.Sea;

// Water, light and sand.
partial record Tank
{
    /// <summary>
    /// The middle is the same in all windows. Beside it, a wider window has sections of the same width. Each section has random numbers of its
    /// own, so that nothing moves when the window grows.
    /// </summary>
    IEnumerable<(float X, Random Random)> Sections(SKRect all, Random middleRandom)
    {
        yield return (0, middleRandom);
        for (var i = 1; i * Width < all.Right; i++)
        {
            yield return (-i * Width, new(Id - i));
            yield return (i * Width, new(Id + i));
        }
    }

    void PaintWater(Brush brush, Random random, SKRect all)
    {
        var light = Hex(Light);
        brush.Fill(all, VerticalGradient(all.Top, Floor + 30, WaterColours));
        brush.Canvas.Translate(0, all.Top);
        brush.Fill(SKRect.Create(all.Left, 0, all.Width, 720),
            RadialGradient(SunX, -40, 620 - all.Left * .5f, 760, [light.A(.95f), light.A(.42f), light.A(0)], [0, .36f, 1]));
        // The surface, seen from below.
        foreach (var (x, own) in Sections(all, random))
            for (var i = 0; i < 46; i++)
            {
                var y = 150 * MathF.Pow(own.NextSingle(), 2);
                brush.PaintDot(x + own.Next(-20, Width + 20), y, own.Next(40, 150) * (1 - y / 260), own.Next(2, 5) + (150 - y) * .035f,
                    SKColors.White.A((IsNight ? .10f : .26f) * (1 - y / 170)), 2);
            }
        if (IsNight) PaintMoon(brush, random, light);
        brush.Canvas.Translate(0, -all.Top);
    }

    void PaintMoon(Brush brush, Random random, SKColor light)
    {
        const float y = 118;
        brush.Fill(Oval(SunX, y, 150), Ink.RadialGradient(SunX, y, 150, light.A(.7f), light.A(0)));
        brush.Fill(Oval(SunX, y, 58), VerticalGradient(60, 176, SKColors.White, Hex("DDE6FF")));
        foreach (var (right, down, size) in new[] { (-20f, -14f, 12f), (18, 12, 9), (10, -26, 6), (-14, 24, 7) })
            brush.PaintDot(SunX + right, y + down, size, Hex("B9C6F4").A(.6f));
        for (var i = 0; i < 5; i++) brush.PaintDot(SunX + random.Next(-20, 20), 186 + i * 17, 66 - i * 10, 4, light.A(.5f - i * .08f), 2);
    }

    void PaintFishSchool(Brush brush, Random random)
    {
        var colour = Mix(WaterColours[^1], brush.Haze, .3f).A(.42f);
        using var fish = Blob(13, 0, 4, -5, -8, -1, -16, -6, -13, 0, -16, 6, -8, 1, 4, 5);
        for (var i = 0; i < 13; i++)
            brush.PaintAt(250 + i % 5 * 45 + random.Next(-12, 12), 560 + i / 5 * 26 + random.Next(-9, 9), random.Next(.7f, 1.15f), () =>
                brush.Fill(fish, colour));
    }

    /// <summary>Beams from the surface. They brighten what they cross.</summary>
    /// <param name="sideWidth">How far the water extends beyond the middle on both sides. The beams there are fewer and paler.</param>
    public void PaintLightShafts(SKCanvas canvas, float strength = 1, float sideWidth = 0)
    {
        var random = new Random(Id);
        for (var i = 0; i < 7; i++) PaintLightShaft(canvas, random, (i - 3 + random.Next(0, .6f)) * .15f, 0, strength);
        for (var x = 320f; x < sideWidth + 200; x += 240)
            foreach (var side in BothSides)
            {
                var own = new Random(Id + side * (int)x);
                PaintLightShaft(canvas, own, side * (.5f + own.Next(0, .12f)), side * (x + own.Next(-60, 60)), strength * .6f);
            }
    }

    void PaintLightShaft(SKCanvas canvas, Random random, float slope, float aside, float strength)
    {
        var light = Hex(Light);
        var (wide, length) = (random.Next(14, 38), random.Next(900, 1060));
        var x = SunX + aside + slope * 260;
        var foot = x + slope * length;
        using var beam = Polygon(x - wide, -30, x + wide, -30, foot + wide * 2.8f, length, foot - wide * 2.8f, length);
        using var paint = VerticalGradient(0, length, light.A((IsNight ? .26f : .34f) * strength), light.A(.16f * strength),
            light.A(0)).WithAdditiveBlend();
        paint.MaskFilter = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, 11);
        canvas.DrawPath(beam, paint);
    }

    // Two dunes at each side lead out of the middle; further out the floor is level.
    static SKPath SandFloor(SKRect all)
    {
        const float y = Floor;
        var (left, right) = (Math.Min(all.Left, -1000) - 10, Math.Max(all.Right, Width + 1000) + 10);
        return P($"M{left},{Height} L{left},{y + 4} L-1000,{y + 4} C-820,{y + 4} -700,{y - 24} -520,{y - 8} C-340,{y + 8} -110,{y + 22} 0,{y + 14} C180,{y - 34} 300,{y + 26} 470,{y - 2} C590,{y - 22} 680,{y + 6} 750,{y - 6} C900,{y - 32} 1010,{y + 18} 1200,{y + 6} C1390,{y - 6} 1560,{y + 4} 1750,{y + 4} L{right},{y + 4} L{right},{Height}Z");
    }

    void PaintSand(Brush brush, Random random, SKRect all)
    {
        var sand = SandColours;
        using var floor = SandFloor(all);
        brush.Fill(floor, VerticalGradient(Floor - 24, Height,
            [Mix(sand[0], brush.Haze, .62f), Mix(sand[0], brush.Haze, .18f), sand[0], sand[1], sand[2]], [0, .10f, .26f, .62f, 1]));
        brush.PaintInside(floor, () =>
        {
            PaintRipples(brush, sand[2], all);
            var light = Hex(Light);
            for (var i = 0; i < 5; i++)
                brush.PaintDot(SunX + (i - 2) * 150 + random.Next(-30, 30), Floor + 70 + i % 3 * 90, 130, 34, light.A(IsNight ? .16f : .34f), 18);
            PaintCaustics(brush, random, light.Lighten(.6f), IsNight ? .20f : .50f, all);
            foreach (var (from, own) in Sections(all, random))
                for (var i = 0; i < 46; i++)
                {
                    var near = own.Next(.05f, 1);
                    var size = (2 + 5 * near) * own.Next(.6f, 1.3f);
                    var (x, y) = (from + own.Next(0, Width), Floor + 20 + near * 400);
                    brush.PaintDot(x, y + size * .4f, size * 1.3f, size * .6f, sand[2].Darken(.3f).A(.4f));
                    brush.PaintDot(x, y, size * 1.2f, size * .75f, i % 4 == 0 ? sand[1].Darken(.25f) : sand[0].Lighten(.5f));
                }
        });
    }

    static void PaintRipples(Brush brush, SKColor shade, SKRect all)
    {
        const int count = 15;
        var (first, last) = ((int)MathF.Floor(all.Left / 75), (int)MathF.Ceiling(all.Right / 75));
        for (var i = 0; i < count; i++)
        {
            var near = i / (count - 1f);
            var (y, height) = (Floor + 26 + near * near * 440, 5 + near * 16);
            var points = new SKPoint[last - first + 1];
            for (var j = first; j <= last; j++)
                points[j - first] = new(j * 75, y + MathF.Sin(j * 1.1f + i * 2.1f) * height + MathF.Sin(j * 2.3f + i) * height * .4f);
            using var ripple = Smooth(points, false);
            brush.PaintLine(ripple, shade.A(.10f + .18f * near), 3 + near * 7, 1 + near * 2);
            brush.Canvas.Translate(0, 4 + near * 7);
            brush.PaintLine(ripple, SKColors.White.A(.12f + .14f * near), 2 + near * 4, 1 + near);
            brush.Canvas.Translate(0, -4 - near * 7);
        }
    }

    // The net of light that waves throw on the sand, squeezed towards the horizon.
    public static void PaintCaustics(Brush brush, Random random, SKColor light, float strength, SKRect all)
    {
        const int middle = 13, rows = 10;
        var more = (int)MathF.Ceiling(-all.Left / 70);
        var columns = middle + 2 * more;
        var knots = new SKPoint[columns + 1, rows + 1];
        for (var i = 0; i <= columns; i++)
        {
            var column = i - more;
            var own = column is >= 0 and <= middle ? random : new Random(column);
            for (var j = 0; j <= rows; j++)
            {
                var near = Math.Max(0, (j + own.Next(-.32f, .32f)) / rows);
                knots[i, j] = new((column + j % 2 * .5f + own.Next(-.30f, .30f) - 1) * 70 * (1 + near * .25f) - near * 60,
                    Floor - 8 + 400 * MathF.Pow(near, 1.7f));
            }
        }
        for (var j = 0; j < rows; j++)
            for (var i = 0; i < columns; i++)
            {
                var near = (j + .5f) / rows;
                using var mesh = Smooth(Shrink(knots[i, j], knots[i + 1, j], knots[i + 1, j + 1], knots[i, j + 1]), true);
                brush.PaintLine(mesh, light.A(strength * (1 - near * .75f)), 1.6f + 3.4f * near, .9f + near);
            }
    }

    static SKPoint[] Shrink(params SKPoint[] corners)
    {
        var (x, y) = (corners.Average(corner => corner.X), corners.Average(corner => corner.Y));
        return [.. corners.Select(corner => new SKPoint(Lerp(corner.X, x, .13f), Lerp(corner.Y, y, .13f)))];
    }

    // Paints the low plants where sand meets water. They are highest where the middle ends; at the sides of a wide
    // window they sink back into the haze.
    void PaintLowPlants(Brush brush, Random random, SKRect all)
    {
        const int count = 30;
        const float gap = 770f / (count - 1);
        var plants = LowPlants.Split(' ');
        for (var i = 0; i < count; i++) PaintPlant(i, random);
        for (var i = 1; i * gap < 30 - all.Left; i++)
        {
            PaintPlant(-i, new(Id - i));
            PaintPlant(count - 1 + i, new(Id + i));
        }

        void PaintPlant(int i, Random random)
        {
            var side = MathF.Abs(i * 2f / (count - 1) - 1);
            var number = i < 0 ? 3 * count + i : i;
            var (size, depth) = (.75f + .75f * side * side, .46f - .18f * side);
            if (side > 1)
            {
                // The plants form clumps with gaps between them; otherwise they would look like a string of beads.
                var clump = MathF.Sin(i * .41f) + .5f * MathF.Sin(i * 1.13f);
                if (clump < -.55f) return;
                (size, depth) = (.85f + .4f * clump, Math.Min(.52f, .24f + .1f * side));
            }
            var plant = plants[(number * 7 + number / 3) % plants.Length].Split(':');
            size *= random.Next(.16f, .26f) * (plant[0] == "rock" ? .8f : 1);
            Paint(brush, new(plant[0], i * gap - 10 + random.Next(-10, 10), Floor + 6 + random.Next(-3, 9), size, Hex(plant[1]), depth, number + 3, 0));
        }
    }
}
