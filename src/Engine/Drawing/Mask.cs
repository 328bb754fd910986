using System.Numerics;
using SkiaSharp;

namespace Coralby.Engine;

/// <summary>Clips its node and all descendants to the node's rectangle, or to the shape of a picture in it.</summary>
public sealed class Mask : SubtreeDrawingScope
{
    static readonly SKPaint MaskPaint = new() { BlendMode = SKBlendMode.DstIn };

    /// <summary>Radius of the corners.</summary>
    public float Radius { get; set => this.SetField(ref field, value); }

    /// <summary>Hides everything where this picture is transparent. Null: only the rectangle clips.</summary>
    public Picture? Picture { get; set => this.SetField(ref field, value); }

    public override bool IsVisibleAt(Vector2 worldPoint) => Node.Contains(worldPoint);

    internal override SKCanvas Begin(SKCanvas canvas, Renderer renderer)
    {
        if (HasPicture)
        {
            canvas.SaveLayer(Node.BoundsYDown, null);
            canvas.Save();
        }
        if (Radius <= 0) canvas.ClipRect(Node.BoundsYDown, SKClipOperation.Intersect, antialias: true);
        else
        {
            using var box = new SKRoundRect(Node.BoundsYDown, Radius);
            canvas.ClipRoundRect(box, SKClipOperation.Intersect, antialias: true);
        }
        return canvas;
    }

    internal override void End(SKCanvas canvas, Renderer renderer)
    {
        if (!HasPicture) return;
        // The clip is removed first, or its smooth border would leave pixels that are only partly erased. The picture gets
        // a layer of its own, so that everything outside of it is erased, too. While it is being painted, nothing is visible.
        canvas.Restore();
        canvas.SaveLayer(MaskPaint);
        if (renderer.GetImage(Picture!, 1) is { } image) canvas.DrawImage(image, Node.BoundsYDown, new SKSamplingOptions(SKFilterMode.Linear));
        canvas.Restore();
    }

    bool HasPicture => Picture is { IsMissing: false, Error: null };
}
