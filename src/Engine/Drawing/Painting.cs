using SkiaSharp;

namespace Coralby.Engine;

/// <summary>
/// A picture as a piece of code. <paramref name="Paint"/> draws it in design units, y down, from (0, 0) to the given size;
/// the canvas is already scaled to the window's real pixels. It runs on a worker thread and touches nothing shared.
/// </summary>
public sealed record Painting(float Width, float Height, Action<SKCanvas> Paint)
{
    /// <summary>Margins that keep their size when the picture is stretched: left, top, right, bottom. None = the whole picture stretches.</summary>
    public SKRect? Slices { get; init; }

    /// <summary>
    /// How far it may paint beyond its size, for shadows and glows: left, top, right, bottom. A node that shows the picture
    /// is as large as the thing itself, and the rest lies around it.
    /// </summary>
    public SKRect Bleed { get; init; }

    /// <summary>Pictures that need no sharp edges (water, glow, blur) may be painted at a part of the full size.</summary>
    public float Detail { get; init; } = 1;

    /// <summary>No more pixels for a unit than this, however large the window is. Films would take too much memory.</summary>
    public float Finest { get; init; } = float.PositiveInfinity;
}
