using System.Numerics;
using SkiaSharp;

namespace Coralby.Engine;

/// <summary>A component that changes how its node and everything below it is drawn, inner canvases and particles too.</summary>
public abstract class SubtreeDrawingScope : Component
{
    /// <summary>The scope around this one, as of the last walk through the tree.</summary>
    internal SubtreeDrawingScope? OuterScope;

    /// <summary>Its state in the frame with the number <see cref="LastChangeCheckFrame"/>, and whether that differs from the frame before.</summary>
    internal (SubtreeDrawingScope?, int, Matrix3x2, SKRect) LastChangeCheckState;
    internal long LastChangeCheckFrame;
    internal bool HasChanged;

    /// <summary>Whether anything on or below its node can be seen, and so touched, at a point.</summary>
    public virtual bool IsVisibleAt(Vector2 worldPoint) => true;

    /// <summary>
    /// Returns the canvas for everything on and below the node. The given canvas is in the node's own space, and is restored when the scope ends.
    /// </summary>
    internal abstract SKCanvas Begin(SKCanvas canvas, Renderer renderer);

    /// <summary>Finishes what was drawn since <see cref="Begin"/>. The canvas is the one that Begin was given, in the node's own space.</summary>
    internal virtual void End(SKCanvas canvas, Renderer renderer) { }

    /// <summary>Whether it has no effect at the moment.</summary>
    internal virtual bool HasNoEffect => false;

    internal bool Encloses(SubtreeDrawingScope? other)
    {
        for (; other != null; other = other.OuterScope)
            if (other == this) return true;
        return false;
    }
}
