using System.Numerics;
using Coralby.Engine;

namespace Coralby.Game.Screens;

/// <summary>Fits its node to the canvas, which grows in height with the window.</summary>
public abstract class CanvasFitter : Component
{
    /// <summary>Ratio of the canvas height to the design height, at least 1.</summary>
    protected float HeightToDesignRatio => Math.Max(1, World.Screen.Size.Y * Screen.DesignWidth / (World.Screen.Size.X * Screen.DesignHeight));

    protected override void Enabled()
    {
        World.Screen.Resized += SetScale;
        SetScale();
    }

    protected override void Disabled() => World.Screen.Resized -= SetScale;

    protected abstract void SetScale();
}

/// <summary>Scales its node with the canvas.</summary>
public sealed class ScreenAdaptObject : CanvasFitter
{
    protected override void SetScale() => Node.Scale = new(HeightToDesignRatio);
}

/// <summary>Anchors a small node to its current place in the parent, so that it moves and scales with the parent.</summary>
public sealed class ScreenAdaptLittleImage : Component
{
    public void SetAnchors()
    {
        if (Node.Parent is not { } parent) return;
        // The size of a particle effect is the area in which its particles appear.
        if (Node.Get<Effect>()?.Settings is { } particles) Node.Size = particles.SpawnArea;
        var (low, high) = parent.Bounds;
        var corners = Node.GetWorldCorners();
        var size = high - low;
        Node.AnchorMin = GetAnchor(parent.PointFromWorld(corners[0]));
        Node.AnchorMax = GetAnchor(parent.PointFromWorld(corners[2]));
        Node.Position = Node.SizeBeyondAnchors = Vector2.Zero;

        Vector2 GetAnchor(Vector2 point) => new(size.X == 0 ? 0.5f : (point.X - low.X) / size.X, size.Y == 0 ? 0.5f : (point.Y - low.Y) / size.Y);
    }
}
