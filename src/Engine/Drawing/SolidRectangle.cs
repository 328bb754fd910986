using SkiaSharp;

namespace Coralby.Engine;

/// <summary>A plain rectangle in the colour of its tint, optionally with round corners.</summary>
public sealed class SolidRectangle : Visual
{
    public SolidRectangle() => TakesTouch = true;

    public float Radius { get; set => Set(ref field, value); }

    public override SKRect? DrawnArea => Node.BoundsYDown;

    public override void Draw(in DrawingContext context)
    {
        var brush = context.Renderer.GetShapeBrush(Tint, context.Alpha);
        if (Radius > 0) context.Canvas.DrawRoundRect(Node.BoundsYDown, Radius, Radius, brush);
        else context.Canvas.DrawRect(Node.BoundsYDown, brush);
    }
}
