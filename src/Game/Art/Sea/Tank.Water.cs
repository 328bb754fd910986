using SkiaSharp;
using static Coralby.Game.Art.Ink;
using static Coralby.Game.Art.Sea.Hues;
using static Coralby.Game.Art.Sea.Shapes;

namespace Coralby.Game.Art.Sea;

// Water, light and sand.
partial record Tank
{
    /// <param name="surface">Where the water ends above: at 0, or below that in a high window.</param>
    void PaintWater(Brush brush, Random chance, float surface)
    {
        var light = Hex(Light);
        var all = new SKRect(0, surface, Width, Height);
        brush.Fill(all, Down(surface, Floor + 30, WaterColours));
        brush.Canvas.Translate(0, surface);
        brush.Fill(all, Glow(SunX, -40, 620, 760, [light.A(.95f), light.A(.42f), light.A(0)], [0, .36f, 1]));
        // The surface, seen from below.
        for (var i = 0; i < 46; i++)
        {
            var y = 150 * MathF.Pow(chance.NextSingle(), 2);
            brush.Dot(chance.Next(-20, Width + 20), y, chance.Next(40, 150) * (1 - y / 260), chance.Next(2, 5) + (150 - y) * .035f, SKColors.White.A((IsNight ? .10f : .26f) * (1 - y / 170)), 2);
        }
        if (IsNight) PaintMoon(brush, chance, light);
        brush.Canvas.Translate(0, -surface);
    }

    void PaintMoon(Brush brush, Random chance, SKColor light)
    {
        const float y = 118;
        brush.Fill(Oval(SunX, y, 150), Ink.Glow(SunX, y, 150, light.A(.7f), light.A(0)));
        brush.Fill(Oval(SunX, y, 58), Down(60, 176, SKColors.White, Hex("DDE6FF")));
        foreach (var (right, down, size) in new[] { (-20f, -14f, 12f), (18, 12, 9), (10, -26, 6), (-14, 24, 7) }) brush.Dot(SunX + right, y + down, size, Hex("B9C6F4").A(.6f));
        for (var i = 0; i < 5; i++) brush.Dot(SunX + chance.Next(-20, 20), 186 + i * 17, 66 - i * 10, 4, light.A(.5f - i * .08f), 2);
    }

    void PaintSchool(Brush brush, Random chance)
    {
        var colour = Mix(WaterColours[^1], brush.Haze, .3f).A(.42f);
        using var fish = Blob(13, 0, 4, -5, -8, -1, -16, -6, -13, 0, -16, 6, -8, 1, 4, 5);
        for (var i = 0; i < 13; i++)
            brush.At(250 + i % 5 * 45 + chance.Next(-12, 12), 560 + i / 5 * 26 + chance.Next(-9, 9), chance.Next(.7f, 1.15f), () => brush.Fill(fish, colour));
    }

    /// <summary>Beams from the surface. They brighten what they cross.</summary>
    public void PaintShafts(SKCanvas canvas, float strength = 1)
    {
        var chance = new Random(Id);
        var light = Hex(Light);
        for (var i = 0; i < 7; i++)
        {
            var slope = (i - 3 + chance.Next(0, .6f)) * .15f;
            var (wide, length) = (chance.Next(14, 38), chance.Next(900, 1060));
            var x = SunX + slope * 260;
            var foot = x + slope * length;
            using var beam = Poly(x - wide, -30, x + wide, -30, foot + wide * 2.8f, length, foot - wide * 2.8f, length);
            using var paint = Down(0, length, light.A((IsNight ? .26f : .34f) * strength), light.A(.16f * strength), light.A(0)).Added();
            paint.MaskFilter = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, 11);
            canvas.DrawPath(beam, paint);
        }
    }

    void PaintSand(Brush brush, Random chance)
    {
        var sand = SandColours;
        using var floor = P($"M0,{Height} L0,{Floor + 14} C180,{Floor - 34} 300,{Floor + 26} 470,{Floor - 2} C590,{Floor - 22} 680,{Floor + 6} {Width},{Floor - 6} L{Width},{Height}Z");
        brush.Fill(floor, Down(Floor - 24, Height, [Mix(sand[0], brush.Haze, .62f), Mix(sand[0], brush.Haze, .18f), sand[0], sand[1], sand[2]], [0, .10f, .26f, .62f, 1]));
        brush.Inside(floor, () =>
        {
            PaintRipples(brush, sand[2]);
            var light = Hex(Light);
            for (var i = 0; i < 5; i++) brush.Dot(SunX + (i - 2) * 150 + chance.Next(-30, 30), Floor + 70 + i % 3 * 90, 130, 34, light.A(IsNight ? .16f : .34f), 18);
            PaintCaustics(brush, chance, light.Light(.6f), IsNight ? .20f : .50f);
            for (var i = 0; i < 46; i++)
            {
                var near = chance.Next(.05f, 1);
                var size = (2 + 5 * near) * chance.Next(.6f, 1.3f);
                var (x, y) = (chance.Next(0, Width), Floor + 20 + near * 400);
                brush.Dot(x, y + size * .4f, size * 1.3f, size * .6f, sand[2].Dark(.3f).A(.4f));
                brush.Dot(x, y, size * 1.2f, size * .75f, i % 4 == 0 ? sand[1].Dark(.25f) : sand[0].Light(.5f));
            }
        });
    }

    static void PaintRipples(Brush brush, SKColor shade)
    {
        const int count = 15;
        for (var i = 0; i < count; i++)
        {
            var near = i / (count - 1f);
            var (y, height) = (Floor + 26 + near * near * 440, 5 + near * 16);
            var points = new SKPoint[11];
            for (var j = 0; j < points.Length; j++) points[j] = new(j * 75, y + MathF.Sin(j * 1.1f + i * 2.1f) * height + MathF.Sin(j * 2.3f + i) * height * .4f);
            using var ripple = Smooth(points, false);
            brush.Line(ripple, shade.A(.10f + .18f * near), 3 + near * 7, 1 + near * 2);
            brush.Canvas.Translate(0, 4 + near * 7);
            brush.Line(ripple, SKColors.White.A(.12f + .14f * near), 2 + near * 4, 1 + near);
            brush.Canvas.Translate(0, -4 - near * 7);
        }
    }

    // The net of light that waves throw on the sand, squeezed towards the horizon.
    public static void PaintCaustics(Brush brush, Random chance, SKColor light, float strength)
    {
        const int columns = 13, rows = 10;
        var knots = new SKPoint[columns + 1, rows + 1];
        for (var i = 0; i <= columns; i++)
            for (var j = 0; j <= rows; j++)
            {
                var near = Math.Max(0, (j + chance.Next(-.32f, .32f)) / rows);
                knots[i, j] = new((i + j % 2 * .5f + chance.Next(-.30f, .30f) - 1) * 70 * (1 + near * .25f) - near * 60, Floor - 8 + 400 * MathF.Pow(near, 1.7f));
            }
        for (var j = 0; j < rows; j++)
            for (var i = 0; i < columns; i++)
            {
                var near = (j + .5f) / rows;
                using var mesh = Smooth(Shrunk(knots[i, j], knots[i + 1, j], knots[i + 1, j + 1], knots[i, j + 1]), true);
                brush.Line(mesh, light.A(strength * (1 - near * .75f)), 1.6f + 3.4f * near, .9f + near);
            }
    }

    static SKPoint[] Shrunk(params SKPoint[] corners)
    {
        var (x, y) = (corners.Average(corner => corner.X), corners.Average(corner => corner.Y));
        return [.. corners.Select(corner => new SKPoint(Lerp(corner.X, x, .13f), Lerp(corner.Y, y, .13f)))];
    }

    void PaintHedge(Brush brush, Random chance)
    {
        const int count = 30;
        var plants = Hedge.Split(' ');
        for (var i = 0; i < count; i++)
        {
            var along = i / (count - 1f);
            var side = MathF.Abs(along * 2 - 1);
            var plant = plants[(i * 7 + i / 3) % plants.Length].Split(':');
            var size = chance.Next(.16f, .26f) * (.75f + .75f * side * side) * (plant[0] == "rock" ? .8f : 1);
            Put(brush, new(plant[0], along * 770 - 10 + chance.Next(-10, 10), Floor + 6 + chance.Next(-3, 9), size, Hex(plant[1]), .46f - .18f * side, i + 3, 0));
        }
    }
}
