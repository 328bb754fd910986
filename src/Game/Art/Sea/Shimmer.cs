using System.Numerics;
using Coralby.Engine;
using SkiaSharp;

namespace Coralby.Game.Art.Sea;

/// <summary>
/// Light that drifts to and fro and changes its strength. Not drawn with software rendering, where it would cost more than all the fish.
/// </summary>
sealed class Shimmer : Visual
{
    public required Picture Picture { get; set => Set(ref field, value); }

    /// <summary>How far the light drifts to each side, in units.</summary>
    public Vector2 DriftAmplitude { get; init; }

    /// <summary>How often per second the light drifts to and fro.</summary>
    public float Frequency { get; init; }

    public override void Draw(in DrawingContext context)
    {
        if (context.Canvas is { Context: null } and not SKNoDrawCanvas) return;
        var (sway, breath) = MathF.SinCos((float)(World.Time * Frequency % 1) * MathF.Tau);
        var target = Node.BoundsYDown;
        target.Offset(DriftAmplitude.X * sway, DriftAmplitude.Y * sway);
        (context with { Alpha = context.Alpha * (.8f + .2f * breath) }).Draw(Picture, target, Tint);
    }
}
