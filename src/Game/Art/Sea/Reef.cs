using SkiaSharp;
using static Coralby.Game.Art.Ink;
using static Coralby.Game.Art.Sea.Shapes;

namespace Coralby.Game.Art.Sea;

/// <summary>Everything that grows or stands in a tank. Each is painted upwards from (0, 0) on the ground. Most are about 200 units high.</summary>
static partial class Reef
{
    public static readonly Dictionary<string, Action<Brush, SKColor, int>> PaintersByKind = new()
    {
        ["branch"] = PaintBranchCoral, ["fan"] = PaintFanCoral, ["anemone"] = PaintAnemone, ["tubes"] = PaintTubeCoral, ["brain"] = PaintBrainCoral,
            ["table"] = PaintTableCoral,
        ["grass"] = PaintGrass, ["kelp"] = PaintKelp,
        ["rock"] = PaintRock, ["hill"] = PaintHill, ["column"] = PaintColumn, ["arch"] = PaintArch,
        ["star"] = PaintStarfish, ["shell"] = PaintShell, ["jelly"] = PaintJellyfish, ["glow"] = PaintGlimmer,
        ["amphora"] = (brush, _, _) => Decor.PaintAmphora(brush),
    };

    /// <summary>A piece of a coral: a curved rod with round ends, and perhaps a light tip.</summary>
    readonly record struct Rod(SKPoint From, SKPoint Control, SKPoint To, float Width, bool HasTip);

    // Paints all edges before the bodies, so that a whole tree of rods looks like one piece. Each body covers the light on those behind it.
    static void PaintRods(Brush brush, List<Rod> rods, SKColor colour, float height, SKColor? tips = null)
    {
        colour = brush.ThroughHaze(colour);
        var (near, edge) = (brush.ShadingStrength, 2.8f / brush.Scale);
        var paths = rods.ConvertAll(rod => QuadraticCurve(rod.From, rod.Control, rod.To));

        using var outline = Pen(Mix(colour, colour.Darken(.5f), .35f + .65f * near), 1);
        using var body = Stroke(VerticalGradient(-height, 0, colour.Lighten(.28f * near), colour, colour.Darken(.36f * near)));
        using var light = Stroke(VerticalGradient(-height, 0, colour.Lighten(.20f + .22f * near), colour.Lighten(.10f * near)));
        var tip = (tips is { } own ? brush.ThroughHaze(own) : colour.Lighten(.6f)).A(.85f * near);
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
            if (rod.HasTip) brush.PaintDot(rod.To.X, rod.To.Y - rod.Width * .04f, rod.Width * .43f, tip);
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
