using System.Numerics;
using SkiaSharp;

namespace Coralby.Engine;

/// <summary>Where and how strongly a visual draws itself. The canvas is already in the node's own space, with y running down.</summary>
public readonly record struct Surface(SKCanvas Canvas, float Alpha, float PixelsPerUnit);

/// <summary>A component that can be seen, or at least touched.</summary>
public abstract class Visual : Component
{
    public SKColor Tint
    {
        get;
        set
        {
            if (field == value) return;
            field = value;
            Node?.World.MarkChanged();
        }
    } = SKColors.White;

    /// <summary>Whether it takes touches, whatever its alpha. One that has no handler swallows them.</summary>
    public bool Touch
    {
        get;
        set
        {
            if (field && !value) Node?.World.Input.Losing(this);
            field = value;
        }
    }

    /// <summary>Draws within <see cref="Node.PaintBounds"/>. Changes nothing.</summary>
    public abstract void Draw(in Surface surface);

    /// <summary>Whether a touch at this point of the world is a touch of this visual.</summary>
    public virtual bool IsHit(Vector2 worldPoint) => Node.Contains(worldPoint);
}
