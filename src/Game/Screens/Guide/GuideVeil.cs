using Coralby.Engine;
using SkiaSharp;

namespace Coralby.Game.Screens;

/// <summary>
/// Darkens everything except the area of its node. It isn't a picture, because the gap follows things that change their size: each size would need a
/// picture of its own, as large as the window.
/// </summary>
sealed class GuideVeil : Visual
{
    const float Far = 6000;

    readonly SKRoundRect everywhere = new(new SKRect(-Far, -Far, Far, Far)), gap = new();

    public float Corner { get; set => Set(ref field, value); }

    public override void Draw(in Surface surface)
    {
        gap.SetRect(Node.PaintBounds, Corner, Corner);
        surface.Canvas.DrawRoundRectDifference(everywhere, gap, surface.Brush(Tint));
    }

    protected override void Destroyed()
    {
        everywhere.Dispose();
        gap.Dispose();
    }
}
