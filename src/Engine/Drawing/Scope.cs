using System.Numerics;
using SkiaSharp;

namespace Coralby.Engine;

/// <summary>A component that changes how everything below its node is drawn, inner canvases and particles too.</summary>
public abstract class Scope : Component
{
    /// <summary>The scope around this one, as of the last walk through the tree.</summary>
    internal Scope? Outer;

    /// <summary>How it stood in the picture of that number, and whether that was another way than in the one before.</summary>
    internal (Scope?, int, Matrix3x2, SKRect) State;
    internal long LookedAt;
    internal bool IsOther;

    /// <summary>Whether what lies below it can be seen, and so touched, at a point.</summary>
    public virtual bool Shows(Vector2 worldPoint) => true;

    /// <summary>
    /// Gives the canvas for what lies below it. The given one is in the node's own space and saved: whatever is done to it
    /// here ends with the scope.
    /// </summary>
    internal abstract SKCanvas Begin(SKCanvas canvas, Renderer renderer);

    /// <summary>Finishes what was drawn since <see cref="Begin"/>. The canvas is the given one of then, in the node's own space.</summary>
    internal virtual void End(SKCanvas canvas, Renderer renderer) { }

    /// <summary>Whether all below it is drawn as if it weren't there.</summary>
    internal virtual bool IsPlain => false;

    internal bool IsAround(Scope? other)
    {
        for (; other != null; other = other.Outer)
            if (other == this) return true;
        return false;
    }
}
