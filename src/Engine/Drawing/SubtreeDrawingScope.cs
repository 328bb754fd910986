using System.Numerics;
using SkiaSharp;

namespace Coralby.Engine;

/// <summary>Changes how its node and all descendants are drawn, including inner canvases and particles.</summary>
public abstract class SubtreeDrawingScope : Component
{
    /// <summary>The enclosing scope, as of the last traversal of the tree.</summary>
    internal SubtreeDrawingScope? OuterScope;

    /// <summary>Result of the last change check: state, frame number, and whether the state had changed since the frame before.</summary>
    internal (SubtreeDrawingScope?, int, Matrix3x2, SKRect) LastChangeCheckState;
    internal long LastChangeCheckFrame;
    internal bool HasChanged;

    /// <summary>Whether the node's contents can be seen, and therefore touched, at a point of the world.</summary>
    public virtual bool IsVisibleAt(Vector2 worldPoint) => true;

    /// <summary>
    /// Returns the canvas for the node and its descendants. The given canvas is in the node's own space, and is restored when the scope ends.
    /// </summary>
    internal abstract SKCanvas Begin(SKCanvas canvas, Renderer renderer);

    /// <summary>Finishes what was drawn since <see cref="Begin"/>. The canvas is the one that Begin was given, in the node's own space.</summary>
    internal virtual void End(SKCanvas canvas, Renderer renderer) { }

    /// <summary>Whether the scope has no effect at the moment.</summary>
    internal virtual bool HasNoEffect => false;

    internal bool Encloses(SubtreeDrawingScope? other)
    {
        for (; other != null; other = other.OuterScope)
            if (other == this) return true;
        return false;
    }
}
