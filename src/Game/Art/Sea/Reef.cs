using SkiaSharp;
using static Coralby.Game.Art.Ink;
using static Coralby.Game.Art.Sea.Shapes;

namespace Coralby.Game.Art.Sea;

/// <summary>Everything that grows or stands in a tank. Each is painted upwards from (0, 0) on the ground. Most are about 200 units high.</summary>
static partial class Reef
{
    public static readonly Dictionary<string, Action<Brush, SKColor, int>> Kinds = new()
    {
        ["branch"] = Branch, ["fan"] = Fan, ["anemone"] = Anemone, ["tubes"] = Tubes, ["brain"] = Brain, ["table"] = Table,
        ["grass"] = Grass, ["kelp"] = Kelp,
        ["rock"] = Rock, ["hill"] = Hill, ["column"] = Column, ["arch"] = Arch,
        ["star"] = Starfish, ["shell"] = Shell, ["jelly"] = Jelly, ["glow"] = Glimmer,
        ["amphora"] = (brush, _, _) => Decor.Amphora(brush),
    };

    /// <summary>A piece of a coral: a curved rod with round ends, and perhaps a light tip.</summary>
    readonly record struct Rod(SKPoint From, SKPoint Over, SKPoint To, float Width, bool HasTip);

    // Paints all edges before the bodies, so that a whole tree of rods looks like one piece. Each body covers the light on those behind it.
    static void Rods(Brush brush, List<Rod> rods, SKColor colour, float height, SKColor? tips = null)
    {
        colour = brush.ThroughHaze(colour);
        var (near, edge) = (brush.ShadingStrength, 2.8f / brush.Scale);
        var paths = rods.ConvertAll(rod => Quad(rod.From, rod.Over, rod.To));

        using var outline = Pen(Mix(colour, colour.Dark(.5f), .35f + .65f * near), 1);
        using var body = Stroke(Down(-height, 0, colour.Light(.28f * near), colour, colour.Dark(.36f * near)));
        using var light = Stroke(Down(-height, 0, colour.Light(.20f + .22f * near), colour.Light(.10f * near)));
        var tip = (tips is { } own ? brush.ThroughHaze(own) : colour.Light(.6f)).A(.85f * near);
        for (var i = 0; i < rods.Count; i++) Draw(i, outline, rods[i].Width + 2 * edge);
        for (var i = 0; i < rods.Count; i++)
        {
            var width = rods[i].Width;
            Draw(i, body, width);
            brush.Canvas.Translate(-.24f * width, -.12f * width);
            Draw(i, light, width * .15f);
            brush.Canvas.Translate(.24f * width, .12f * width);
        }
        foreach (var rod in rods)
            if (rod.HasTip) brush.Dot(rod.To.X, rod.To.Y - rod.Width * .04f, rod.Width * .43f, tip);
        paths.ForEach(path => path.Dispose());

        void Draw(int rod, SKPaint pen, float width)
        {
            pen.StrokeWidth = width;
            brush.Canvas.DrawPath(paths[rod], pen);
        }

        static SKPaint Stroke(SKPaint paint)
        {
            (paint.Style, paint.StrokeCap, paint.StrokeJoin) = (SKPaintStyle.Stroke, SKStrokeCap.Round, SKStrokeJoin.Round);
            return paint;
        }
    }
}
