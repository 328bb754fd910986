using System.Numerics;
using SkiaSharp;

namespace Coralby.Engine;

/// <summary>A component that can be seen, or at least touched.</summary>
public abstract class Visual : Component
{
    SKColor firstTint = SKColors.White;

    public SKColor Tint { get; set => Set(ref field, value); } = SKColors.White;

    /// <summary>The tint's alpha, 0 to 1.</summary>
    public float Alpha
    {
        get => Tint.Alpha / 255f;
        set => Tint = Tint.WithAlpha((byte)MathF.Round(Math.Clamp(value, 0, 1) * 255));
    }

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

    /// <summary>Whether it also covers the sides of a window that is wider than the game, where its node reaches that far.</summary>
    public bool CoversWindow { get; set => Set(ref field, value); }

    /// <summary>Draws itself around <see cref="Node.PaintBounds"/>. Changes nothing in the world.</summary>
    public abstract void Draw(in Surface surface);

    /// <summary>All that it may cover, in the space in which it draws; it is left out when none of that is in the picture. Null: unknown.</summary>
    public virtual SKRect? Reach => null;

    /// <summary>Whether a touch at this point of the world is a touch of this visual.</summary>
    public virtual bool IsHit(Vector2 worldPoint) => Node.Contains(worldPoint);

    public override void Reset() => Tint = firstTint;

    private protected override void Remember() => firstTint = Tint;

    /// <summary>Has the picture drawn anew.</summary>
    protected void Changed() => Node?.World.MarkChanged();

    protected void Set<T>(ref T field, T value) => this.Put(ref field, value);
}
