using System.Numerics;
using SkiaSharp;

namespace Coralby.Engine;

/// <summary>Cuts all below its node to the node's rectangle, or to the shape of a picture in it.</summary>
public sealed class Mask : Scope
{
    static readonly SKPaint Cut = new() { BlendMode = SKBlendMode.DstIn };

    /// <summary>Radius of the corners.</summary>
    public float Radius { get; set => this.Put(ref field, value); }

    /// <summary>Only where this picture is solid something shows.</summary>
    public Picture? Picture { get; set => this.Put(ref field, value); }

    public override bool Shows(Vector2 worldPoint) => Node.Contains(worldPoint);

    internal override SKCanvas Begin(SKCanvas canvas, Renderer renderer)
    {
        if (Picture != null) canvas.SaveLayer(Node.PaintBounds, null);
        if (Radius <= 0) canvas.ClipRect(Node.PaintBounds, SKClipOperation.Intersect, antialias: true);
        else
        {
            using var box = new SKRoundRect(Node.PaintBounds, Radius);
            canvas.ClipRoundRect(box, SKClipOperation.Intersect, antialias: true);
        }
        return canvas;
    }

    internal override void End(SKCanvas canvas, Renderer renderer)
    {
        if (Picture != null && renderer.Pixels(Picture, 1) is { } image)
            canvas.DrawImage(image, Node.PaintBounds, new SKSamplingOptions(SKFilterMode.Linear), Cut);
    }
}
