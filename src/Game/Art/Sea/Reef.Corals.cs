using SkiaSharp;
using static Coralby.Game.Art.Ink;
using static Coralby.Game.Art.Sea.Hues;
using static Coralby.Game.Art.Sea.Shapes;

namespace Coralby.Game.Art.Sea;

// Corals.
partial class Reef
{
    /// <summary>How a coral divides: how often, how far branches turn aside, how much thinner they get, and the chance of three instead of two.</summary>
    readonly record struct Growth(int Times, float Spread, float Thinner, float Threes);

    static void Grow(List<Rod> rods, SKPoint from, float angle, float length, float width, Growth growth, Random chance)
    {
        angle += chance.Next(-.16f, .16f);
        var (s, c) = MathF.SinCos(angle);
        var to = new SKPoint(from.X + c * length, from.Y + s * length);
        rods.Add(new(from, new((from.X + to.X) / 2 + chance.Next(-.1f, .1f) * length, (from.Y + to.Y) / 2), to, width, growth.Times == 0));
        if (growth.Times == 0) return;
        var count = chance.NextSingle() < growth.Threes ? 3 : 2;
        for (var i = 0; i < count; i++)
        {
            var aside = i / (count - 1f) * 2 - 1;
            var next = Lerp(angle + aside * growth.Spread + chance.Next(-.1f, .1f), -MathF.PI / 2, .10f);
            Grow(rods, to, next, length * chance.Next(.72f, .9f), width * growth.Thinner, growth with { Times = growth.Times - 1 }, chance);
        }
    }

    public static void Branch(Brush brush, SKColor colour, int seed)
    {
        var chance = new Random(seed);
        var rods = new List<Rod>();
        for (var i = -1; i <= 1; i++) Grow(rods, new(i * 13, 4), -MathF.PI / 2 + i * .42f, 52, 25, new(3, .50f, .80f, .22f), chance);
        brush.ContactShadow(60);
        Rods(brush, rods, colour, 200);
    }

    static void Fan(Brush brush, SKColor colour, int seed)
    {
        var rods = new List<Rod>();
        Grow(rods, new(0, 4), -MathF.PI / 2, 46, 13, new(5, .46f, .74f, .42f), new(seed));
        brush.ContactShadow(40);
        Rods(brush, rods, colour, 220);
    }

    public static void Anemone(Brush brush, SKColor colour, int seed)
    {
        var chance = new Random(seed);
        brush.ContactShadow(80);
        SKColor[] rows = [colour.Dark(.2f), colour, colour.Light(.12f)];
        for (var row = 0; row < 3; row++)
        {
            var arms = new List<Rod>();
            var count = 11 - row * 2;
            for (var i = 0; i < count; i++)
            {
                var aside = i / (count - 1f) * 2 - 1;
                var height = (128 - row * 26) * (1 - .28f * aside * aside) * chance.Next(.88f, 1.1f);
                var sway = chance.Next(-12, 12);
                arms.Add(new(new(aside * 46, -34), new(aside * 66 + sway, -height * .6f), new(aside * 92 + sway * 2, -height), 15, true));
            }
            Rods(brush, arms, rows[row], 130, colour.Light(.72f));
        }
        brush.Solid(Blob(-56, -44, -62, -20, -50, 4, 0, 10, 50, 4, 62, -20, 56, -44, 0, -34), colour.Dark(.16f), 12);
    }

    static void Tubes(Brush brush, SKColor colour, int seed)
    {
        var chance = new Random(seed);
        brush.ContactShadow(74);
        foreach (var (x, tall, wide) in new[] { (-34f, 150f, 21f), (30, 186, 24), (-2, 118, 25), (58, 104, 20), (-62, 86, 19), (24, 70, 19) })
        {
            var height = tall * chance.Next(.85f, 1.12f);
            var lean = x * .30f;
            brush.Solid(Blob(x - wide * .7f, 4, x - wide * .78f + lean * .4f, -height * .5f, x - wide + lean, -height, x - wide + lean, -height, x + lean,
                -height - 7,
                x + wide + lean, -height, x + wide + lean, -height, x + wide * .78f + lean * .4f, -height * .5f, x + wide * .7f, 4, x, 10), colour, 14);
            brush.Dot(x + lean, -height, wide, wide * .40f, brush.ThroughHaze(colour.Light(.45f)));
            brush.Dot(x + lean, -height + 1, wide * .70f, wide * .25f, brush.ThroughHaze(colour.Dark(.62f)));
            brush.Line(Oval(x + lean, -height, wide, wide * .40f), brush.ThroughHaze(colour.Dark(.45f)), 2.2f / brush.Scale);
        }
    }

    static void Brain(Brush brush, SKColor colour, int seed)
    {
        brush.ContactShadow(96);
        var dome = Blob(-96, 0, -100, -44, -66, -92, 0, -112, 66, -92, 100, -44, 96, 0, 96, 0, 0, 10, -96, 0);
        brush.Solid(dome, colour, 22);
        var seen = brush.ThroughHaze(colour);
        brush.Inside(dome, () =>
        {
            const int steps = 26;
            for (var row = 0; row < 9; row++)
            {
                var points = new SKPoint[steps + 1];
                for (var i = 0; i <= steps; i++)
                {
                    var aside = i / (float)steps * 2 - 1;
                    points[i] = new(aside * 104, -(114 - row * 14) * MathF.Sqrt(1 - aside * aside * .86f) + MathF.Sin(i * 1.55f + row * 1.9f + seed) * 6.5f);
                }
                using var groove = Smooth(points, false);
                brush.Line(groove, seen.Dark(.42f).A(.62f), 5);
                brush.Canvas.Translate(0, 3.6f);
                brush.Line(groove, seen.Light(.65f).A(.55f), 2.4f);
                brush.Canvas.Translate(0, -3.6f);
            }
        });
    }

    static void Table(Brush brush, SKColor colour, int seed)
    {
        var chance = new Random(seed);
        brush.ContactShadow(50);
        brush.Solid(Blob(-16, 4, -12, -60, -26, -140, 26, -140, 12, -60, 18, 4), colour.Dark(.25f), 10);
        foreach (var (x, y, wide) in new[] { (-44f, -78f, 62f), (48, -104, 66), (-6, -146, 96) })
        {
            var rim = new SKPoint[18];
            for (var i = 0; i < rim.Length; i++)
            {
                var (s, c) = MathF.SinCos(i * MathF.Tau / rim.Length);
                var reach = wide * (i % 2 == 0 ? 1.03f : .95f);
                rim[i] = new(x + c * reach, y + s * reach * .24f + (s > 0 ? 6 : 0));
            }
            brush.Solid(Smooth(rim, true), colour, 9);
            for (var i = 0; i < 9; i++)
            {
                var (s, c) = MathF.SinCos(chance.Next(0, 6.28f));
                var reach = wide * chance.Next(.1f, .75f);
                brush.Dot(x + c * reach, y - 3 + s * reach * .18f, 5, 2.6f, brush.ThroughHaze(colour.Light(.7f)).A(.8f));
            }
        }
    }
}
