using SkiaSharp;

namespace Coralby.Engine;

/// <summary>
/// Code that paints a picture. <paramref name="Paint"/> draws it in design units, with y pointing down, from (0, 0) to the
/// given size. The canvas is already scaled to real pixels. Paint runs on a worker thread and must not touch anything shared.
/// </summary>
public sealed record Painting(float Width, float Height, Action<SKCanvas> Paint)
{
    /// <summary>Margins that keep their size when the picture is stretched: left, top, right, bottom. None = the whole picture stretches.</summary>
    public SKRect? SliceMargins { get; init; }

    /// <summary>
    /// How far shadows and glows may reach beyond the size: left, top, right, bottom.
    /// They lie outside the rectangle of the node that shows the picture.
    /// </summary>
    public SKRect OuterMargins { get; init; }

    /// <summary>
    /// Fraction of the full resolution at which the picture is painted. Less than
    /// 1 is enough for anything without sharp edges, such as water or a glow.
    /// </summary>
    public float ResolutionScale { get; init; } = 1;

    /// <summary>
    /// The most pixels per unit, however large the program window is. Sheets of animation frames would take too much memory otherwise.
    /// </summary>
    public float MaxPixelsPerUnit { get; init; } = float.PositiveInfinity;
}
