using SkiaSharp;
using static Coralby.Game.Art.Ink;
using static Coralby.Game.Art.Sea.Shapes;

namespace Coralby.Game.Art.Sea;

/// <summary>Paints everything that grows or stands in a tank, upwards from (0, 0) on the ground. Most things are about 200 units high.</summary>
static partial class Reef
{
    public static readonly Dictionary<string, Action<Brush, SKColor, int>> PaintersByItemKind = new()
    {
        ["branch"] = PaintBranchCoral, ["fan"] = PaintFanCoral, ["anemone"] = PaintAnemone, ["tubes"] = PaintTubeCoral, ["brain"] = PaintBrainCoral,
            ["table"] = PaintTableCoral,
        ["grass"] = PaintGrass, ["kelp"] = PaintKelp,
        ["rock"] = PaintRock, ["hill"] = PaintHill, ["column"] = PaintColumn, ["arch"] = PaintArch,
        ["star"] = PaintStarfish, ["shell"] = PaintShell, ["jelly"] = PaintJellyfish, ["glow"] = PaintGlimmer,
        ["amphora"] = (brush, _, _) => TankDecorations.PaintAmphora(brush),
    };

    /// <summary>A piece of a coral: a curved line with round ends, and perhaps a pale tip.</summary>
    readonly record struct CoralBranch(SKPoint From, SKPoint ControlPoint, SKPoint To, float Width, bool HasPaleTip);

    // Paints all edges before the bodies, so that a whole tree of branches looks like one piece. Each body covers the highlights of those behind it.
    static void PaintBranches(Brush brush, List<CoralBranch> branches, SKColor colour, float height, SKColor? tipColour = null)
    {
        colour = brush.ThroughHaze(colour);
        var (near, edge) = (brush.ShadingStrength, 2.8f / brush.Scale);
        var paths = branches.ConvertAll(branch => QuadraticCurve(branch.From, branch.ControlPoint, branch.To));

        using var outline = Pen(Mix(colour, colour.Darken(.5f), .35f + .65f * near), 1);
        using var body = AsStroke(VerticalGradient(-height, 0, colour.Lighten(.28f * near), colour, colour.Darken(.36f * near)));
        using var light = AsStroke(VerticalGradient(-height, 0, colour.Lighten(.20f + .22f * near), colour.Lighten(.10f * near)));
        var tip = (tipColour is { } own ? brush.ThroughHaze(own) : colour.Lighten(.6f)).A(.85f * near);
        for (var i = 0; i < branches.Count; i++) DrawBranch(i, outline, branches[i].Width + 2 * edge);
        for (var i = 0; i < branches.Count; i++)
        {
            var width = branches[i].Width;
            DrawBranch(i, body, width);
            brush.Canvas.Translate(-.24f * width, -.12f * width);
            DrawBranch(i, light, width * .15f);
            brush.Canvas.Translate(.24f * width, .12f * width);
        }
        foreach (var branch in branches)
            if (branch.HasPaleTip) brush.PaintDot(branch.To.X, branch.To.Y - branch.Width * .04f, branch.Width * .43f, tip);
        paths.ForEach(path => path.Dispose());

        void DrawBranch(int branchIndex, SKPaint pen, float width)
        {
            pen.StrokeWidth = width;
            brush.Canvas.DrawPath(paths[branchIndex], pen);
        }

        static SKPaint AsStroke(SKPaint paint)
        {
            (paint.Style, paint.StrokeCap, paint.StrokeJoin) = (SKPaintStyle.Stroke, SKStrokeCap.Round, SKStrokeJoin.Round);
            return paint;
        }
    }
}
