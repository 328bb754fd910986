using SkiaSharp;

namespace Coralby.Engine;

/// <summary>Cuts all below its node to the node's rectangle, inner canvases and particles too.</summary>
public sealed class Mask : Component
{
    /// <summary>Radius of the corners.</summary>
    public float Radius { get; set; }

    /// <summary>The mask around this one, as of the last walk through the tree.</summary>
    internal Mask? Outer;

    internal void Clip(SKCanvas canvas, SKMatrix window)
    {
        Outer?.Clip(canvas, window);
        canvas.SetMatrix(SKMatrix.Concat(window, Renderer.ToPaint(Node.ToWorld)));
        if (Radius > 0)
        {
            using var box = new SKRoundRect(Node.PaintBounds, Radius);
            canvas.ClipRoundRect(box, SKClipOperation.Intersect, antialias: true);
        }
        else canvas.ClipRect(Node.PaintBounds, SKClipOperation.Intersect, antialias: true);
    }
}
