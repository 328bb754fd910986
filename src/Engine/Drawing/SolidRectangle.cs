using SkiaSharp;

namespace Coralby.Engine;

/// <summary>A plain rectangle in the colour of its tint, with round corners if wanted.</summary>
public sealed class SolidRectangle : Visual
{
    public SolidRectangle() => TakesTouch = true;

    public float Radius { get; set => Set(ref field, value); }

    public override SKRect? DrawnArea => Node.PaintBounds;

    public override void Draw(in Surface surface)
    {
        var brush = surface.Renderer.GetShapeBrush(Tint, surface.Alpha);
        if (Radius > 0) surface.Canvas.DrawRoundRect(Node.PaintBounds, Radius, Radius, brush);
        else surface.Canvas.DrawRect(Node.PaintBounds, brush);
    }
}
