using Coralby.Engine;
using SkiaSharp;

namespace Coralby.Game.Screens;

/// <summary>
/// Darkens everything except the area of its node. It isn't a picture, because the gap follows things that change their size: each size would need a
/// picture of its own, as large as the window.
/// </summary>
sealed class GuideVeil : Visual
{
    const float HalfSize = 6000;

    readonly SKRoundRect fullArea = new(new SKRect(-HalfSize, -HalfSize, HalfSize, HalfSize)), gap = new();

    public float CornerRadius { get; set => Set(ref field, value); }

    public override void Draw(in Surface surface)
    {
        gap.SetRect(Node.PaintBounds, CornerRadius, CornerRadius);
        surface.Canvas.DrawRoundRectDifference(fullArea, gap, surface.GetBrush(Tint));
    }

    protected override void Destroyed()
    {
        fullArea.Dispose();
        gap.Dispose();
    }
}
