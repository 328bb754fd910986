using Coralby.Engine;
using SkiaSharp;

namespace Coralby.Game.Screens;

/// <summary>
/// Darkens everything except the area of its node. It isn't a picture, because the hole follows things that change their size: each size would need
/// a picture of its own, as large as the window.
/// </summary>
sealed class GuideDimmingOverlay : Visual
{
    const float HalfSize = 6000;

    readonly SKRoundRect fullArea = new(new SKRect(-HalfSize, -HalfSize, HalfSize, HalfSize)), hole = new();

    public float CornerRadius { get; set => Set(ref field, value); }

    public override void Draw(in DrawingContext context)
    {
        hole.SetRect(Node.BoundsYDown, CornerRadius, CornerRadius);
        context.Canvas.DrawRoundRectDifference(fullArea, hole, context.GetBrush(Tint));
    }

    protected override void Destroyed()
    {
        fullArea.Dispose();
        hole.Dispose();
    }
}
