using SkiaSharp;
using static Coralby.Game.Art.Ink;
using static Coralby.Game.Art.Sea.Hues;
using static Coralby.Game.Art.Sea.Shapes;

namespace Coralby.Game.Art.Sea;

// Plants.
partial class Reef
{
    static void Leaf(Brush brush, SKColor colour, SKPoint from, SKPoint over, SKPoint to, float width, float foot = .30f)
    {
        var (x, y) = (to.X - from.X, to.Y - from.Y);
        var length = MathF.Max(1, MathF.Sqrt(x * x + y * y));
        var aside = new SKPoint(-y / length * width, x / length * width);
        using var path = new SKPathBuilder();
        path.MoveTo(from.X - aside.X * foot, from.Y - aside.Y * foot);
        path.QuadTo(over - aside, to);
        path.QuadTo(over.X + aside.X, over.Y + aside.Y, from.X + aside.X * foot, from.Y + aside.Y * foot);
        path.Close();
        using var leaf = path.Detach();

        var (seen, near) = (brush.ThroughHaze(colour), brush.ShadingStrength);
        brush.Fill(leaf, Along(from, to, seen.Dark(.25f * near), seen, seen.Light(.42f * near)));
        brush.Line(leaf, seen.Dark(.45f).A(.25f + .6f * near), 2 / brush.Scale);
        brush.Line(Quad(from, over, new(Lerp(over.X, to.X, .8f), Lerp(over.Y, to.Y, .8f))), seen.Light(.55f).A(.5f * near), 1.8f / brush.Scale);
    }

    public static void Grass(Brush brush, SKColor colour, int seed)
    {
        var chance = new Random(seed);
        brush.ContactShadow(46);
        for (var i = 0; i < 11; i++)
        {
            var aside = chance.Next(-1, 1);
            var height = chance.Next(90, 200) * (1 - .35f * aside * aside);
            var bow = chance.Next(-18, 18);
            Leaf(brush, i % 3 == 0 ? colour.Dark(.16f) : colour, new(aside * 30, 6), new(aside * 34 + bow, -height * .55f),
                new(aside * 72 + bow * 2.2f, -height), 9);
        }
    }

    static void Kelp(Brush brush, SKColor colour, int seed)
    {
        const float height = 620, gap = 31;
        var chance = new Random(seed);
        var (phase, sway) = (chance.Next(0, 6), chance.Next(12, 22));
        SKPoint Stem(float y) => new(MathF.Sin(y * .011f + phase) * sway * MathF.Min(1, y / 90), -y);

        var leaves = (int)((height - 34) / gap) + 1;
        for (var i = 0; i < leaves; i++)
        {
            var y = 34 + i * gap;
            var side = i % 2 == 0 ? -1 : 1;
            var foot = Stem(y);
            var length = chance.Next(76, 104) * (1 - y / 1500);
            var tip = new SKPoint(foot.X + side * length, foot.Y - chance.Next(-6, 22));
            Leaf(brush, i % 3 == 0 ? colour.Light(.10f) : colour, foot, new(foot.X + side * length * .52f, foot.Y - 34), tip, 14, .12f);
        }

        var stem = new List<Rod>();
        for (var y = 0f; y < height; y += 30) stem.Add(new(Stem(y), Stem(y + 15), Stem(y + 30), 8 - y * .006f, false));
        Rods(brush, stem, colour.Dark(.18f), height);

        for (var i = 1; i < leaves; i += 2)
        {
            var foot = Stem(34 + i * gap);
            brush.Solid(Oval(foot.X + 9, foot.Y - 4, 8, 7), colour.Light(.28f), 5, 1.8f);
        }
    }
}
