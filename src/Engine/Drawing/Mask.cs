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

    /// <summary>How far outside of the rectangle the cut lies, to the left and right, above and below. Touches end with the rectangle all the same.</summary>
    public Vector2 Beyond { get; set => this.Put(ref field, value); }

    public override bool Shows(Vector2 worldPoint) => Node.Contains(worldPoint);

    internal override SKCanvas Begin(SKCanvas canvas, Renderer renderer)
    {
        if (HasPicture)
        {
            canvas.SaveLayer(Node.PaintBounds, null);
            canvas.Save();
        }
        if (Radius <= 0) canvas.ClipRect(SKRect.Inflate(Node.PaintBounds, Beyond.X, Beyond.Y), SKClipOperation.Intersect, antialias: true);
        else
        {
            using var box = new SKRoundRect(Node.PaintBounds, Radius);
            canvas.ClipRoundRect(box, SKClipOperation.Intersect, antialias: true);
        }
        return canvas;
    }

    internal override void End(SKCanvas canvas, Renderer renderer)
    {
        if (!HasPicture) return;
        // Without the rectangle, which cuts its border pixels only in part; and as a layer of its own, so that what lies beside
        // the picture goes too. While that is being painted, nothing shows.
        canvas.Restore();
        canvas.SaveLayer(Cut);
        if (renderer.Pixels(Picture!, 1) is { } image) canvas.DrawImage(image, Node.PaintBounds, new SKSamplingOptions(SKFilterMode.Linear));
        canvas.Restore();
    }

    bool HasPicture => Picture is { IsMissing: false, Error: null };
}
