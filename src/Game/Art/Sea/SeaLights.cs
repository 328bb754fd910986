using Coralby.Engine;
using SkiaSharp;
using static Coralby.Game.Art.Ink;
using static Coralby.Game.Art.Sea.Shapes;

namespace Coralby.Game.Art.Sea;

/// <summary>
/// Moving things in the water besides fish: bubbles, specks, sparks and the net of light on the sand. All but the foam are white, so that they
/// can be tinted.
/// </summary>
static class SeaLights
{
    /// <summary>Three bubbles side by side.</summary>
    public static Painting Bubbles => new(144, 48, canvas =>
    {
        var brush = new Brush(canvas);
        brush.PaintBubble(24, 24, 21);
        brush.PaintBubble(72, 24, 19, .8f);
        brush.PaintBubble(120, 24, 20, .9f);
        brush.PaintLine(Curve(106, 20, 110, 12, 118, 9), SKColors.White.A(.9f), 3);
    });

    /// <summary>A cluster of air bubbles. Its rim makes it visible even in very pale water.</summary>
    public static Painting Foam => new(68, 68, canvas =>
    {
        var puffs = new[] { (24f, 28f, 17f), (44, 24, 14), (46, 44, 16), (26, 46, 13) };
        foreach (var (x, y, size) in puffs) FillCircle(canvas, x, y, size + 3.5f, new(0xFF4FB4E6));
        foreach (var (x, y, size) in puffs) FillCircle(canvas, x, y, size, new(0xFFE4F8FF));
        foreach (var (x, y, size) in puffs) FillCircle(canvas, x - size * .22f, y - size * .26f, size * .6f, SKColors.White);

        static void FillCircle(SKCanvas canvas, float x, float y, float size, SKColor colour)
        {
            using var paint = Ink.Fill(colour);
            canvas.DrawCircle(x, y, size, paint);
        }
    });

    public static Painting Speck => new(16, 16, canvas => PaintGlow(canvas, 8, 8, 7.5f, SKColors.White));

    public static Painting Glint => new(40, 40, canvas =>
    {
        PaintGlow(canvas, 20, 20, 17, SKColors.White.A(.5f));
        PaintSparkle(canvas, 20, 20, 19);
    });

    /// <summary>The net of light on the sand, narrow towards the horizon. Two of them that drift in opposite directions look like waves.</summary>
    public static Painting Caustics(float width = Tank.Width) => new(width, 420, canvas =>
    {
        var extraSideWidth = (width - Tank.Width) / 2;
        canvas.Translate(extraSideWidth, 8 - Tank.FloorY);
        Tank.PaintCaustics(new(canvas), new(5), SKColors.White, .8f, new(-extraSideWidth, 0, Tank.Width + extraSideWidth, 0));
        // Fades out the far end, where rocks stand.
        using var far = VerticalGradient(Tank.FloorY - 8, Tank.FloorY + 110, SKColors.White.A(0), SKColors.White);
        far.BlendMode = SKBlendMode.DstIn;
        canvas.DrawPaint(far);
    })
    { ResolutionScale = .5f };
}
