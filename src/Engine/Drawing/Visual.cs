using System.Numerics;
using SkiaSharp;

namespace Coralby.Engine;

/// <summary>A component that can be seen, or at least touched.</summary>
public abstract class Visual : Component
{
    internal static readonly SKRect UnlimitedBox = new(-1e6f, -1e6f, 1e6f, 1e6f);

    SKColor initialTint = SKColors.White;
    DrawnVisualState lastDrawnState;

    public SKColor Tint { get; set => Set(ref field, value); } = SKColors.White;

    /// <summary>The tint's alpha, 0 to 1.</summary>
    public float Alpha
    {
        get => Tint.Alpha / 255f;
        set => Tint = Tint.WithAlpha((byte)MathF.Round(Math.Clamp(value, 0, 1) * 255));
    }

    /// <summary>Whether the visual takes touches, whatever its alpha. Touches that nothing handles are swallowed.</summary>
    public bool TakesTouch
    {
        get;
        set
        {
            if (field && !value) Node?.World.Input.CancelPressOn(this);
            field = value;
        }
    }

    /// <summary>Whether the visual also covers the sides of a program window that is wider than the game, if its node reaches that far.</summary>
    public bool CoversWindow { get; set => Set(ref field, value); }

    /// <summary>Draws the visual in its node's own space, with y pointing down. Must not change anything in the world.</summary>
    public abstract void Draw(in DrawingContext context);

    /// <summary>
    /// The area that the visual may cover, in the node's own space with y pointing down.
    /// The visual isn't drawn while this area is off-screen. Null: unknown.
    /// </summary>
    public virtual SKRect? DrawnArea => null;

    /// <summary>Whether a touch at this point of the world hits the visual.</summary>
    public virtual bool IsHit(Vector2 worldPoint) => Node.Contains(worldPoint);

    public override void Reset() => Tint = initialTint;

    private protected override void SaveInitialValues() => initialTint = Tint;

    internal ref DrawnVisualState LastDrawnState => ref lastDrawnState;

    /// <summary>The areas found by the latest call of <see cref="GetPixelBounds"/>, in pixels, if the visual has many small parts. Otherwise null.</summary>
    internal virtual IReadOnlyList<SKRect>? PartPixelBounds => null;

    /// <summary>The area that the visual covers now, in pixels.</summary>
    internal virtual SKRect GetPixelBounds(in SKMatrix matrix) => DrawnArea is { } reach ? matrix.MapRect(reach) : UnlimitedBox;

    /// <summary>Marks the visual as changed, so that it is redrawn.</summary>
    protected internal void MarkChanged()
    {
        Version++;
        Node?.World.MarkChanged();
    }

    protected void Set<T>(ref T field, T value) => this.SetField(ref field, value);
}
