using SkiaSharp;

namespace Coralby.Engine;

/// <summary>Frosted glass that blurs everything behind it. The blur is recomputed whenever it is drawn, so keep it small and short-lived.</summary>
public sealed class BackdropBlur : Visual
{
    SKImageFilter? blurFilter;
    float filterRadius;

    /// <summary>Standard deviation of the blur, in units. Colours spread about three times as far.</summary>
    public float BlurRadius { get; set => Set(ref field, value); } = 6;

    public override SKRect? DrawnArea => Node.BoundsYDown;

    public override void Draw(in DrawingContext context)
    {
        if (BlurRadius <= 0) return;
        if (blurFilter == null || filterRadius != BlurRadius)
        {
            blurFilter?.Dispose();
            blurFilter = SKImageFilter.CreateBlur(BlurRadius, BlurRadius, SKShaderTileMode.Clamp);
            filterRadius = BlurRadius;
        }
        context.Renderer.NeedsFullRedraw = true;
        var box = Node.BoundsYDown;
        var saved = context.Canvas.Save();
        context.Canvas.ClipRect(box);
        context.Canvas.SaveLayer(new SKCanvasSaveLayerRec { Bounds = box, Backdrop = blurFilter });
        context.Canvas.RestoreToCount(saved);
    }

    protected override void Destroyed()
    {
        blurFilter?.Dispose();
        blurFilter = null;
    }
}
