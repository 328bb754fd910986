using SkiaSharp;

namespace Coralby.Engine;

/// <summary>The parts of the program window that have to be redrawn, found in a grid of small square tiles.</summary>
public sealed class DirtyRegion
{
    internal const int TileSize = 32;

    /// <summary>A z-index is a place in the drawing order. Nothing hides this one.</summary>
    internal const int TopmostZIndex = int.MaxValue;

    /// <summary>Pixels by which soft edges and rounding may reach beyond a box.</summary>
    const float Margin = 2;

    readonly List<SKRectI> rectangles = [];
    bool[] dirtyTiles = [];
    int[] lowestVisibleZIndices = [];
    int width, height, columns, rows;

    /// <summary>Whether the program window still shows the last frame, so that only the dirty parts have to be drawn.</summary>
    public bool CanDrawOverLastFrame { get; set; }

    /// <summary>Whether everything has to be redrawn.</summary>
    public bool IsWholeWindow { get; private set; }

    /// <summary>Whether the frame can't be drawn in parts, because something in it, such as frosted glass, depends on what surrounds it.</summary>
    public bool NeedsFullRedraw { get; internal set; }

    /// <summary>Whether a single core can draw this frame in time. Several cores would need more processor time in total.</summary>
    public bool IsOneCoreEnough { get; internal set; }

    /// <summary>In pixels.</summary>
    public long WindowArea => (long)width * height;

    /// <summary>Total area of <see cref="Rectangles"/>, in pixels.</summary>
    public long Area { get; private set; }

    /// <summary>The dirty parts, as rectangles that don't overlap.</summary>
    public IReadOnlyList<SKRectI> Rectangles => rectangles;

    internal void Begin(int width, int height)
    {
        (this.width, this.height) = (width, height);
        IsWholeWindow = false;
        Area = 0;
        (columns, rows) = ((width + TileSize - 1) / TileSize, (height + TileSize - 1) / TileSize);
        if (dirtyTiles.Length != columns * rows)
        {
            dirtyTiles = new bool[columns * rows];
            lowestVisibleZIndices = new int[columns * rows];
        }
        Array.Clear(dirtyTiles);
        Array.Clear(lowestVisibleZIndices);
        rectangles.Clear();
    }

    internal void AddWholeWindow() => IsWholeWindow = true;

    /// <summary>Marks everything below a z-index as hidden in a tile.</summary>
    internal void Hide(int column, int row, int zIndex)
    {
        ref var highest = ref lowestVisibleZIndices[row * columns + column];
        highest = Math.Max(highest, zIndex);
    }

    /// <param name="zIndex">The z-index of the changed visual.</param>
    internal void Add(SKRect box, int zIndex)
    {
        if (IsWholeWindow || box.IsEmpty) return;
        var (left, top, right, bottom) = GetTileRange(box);
        for (var row = top; row <= bottom; row++)
            for (var i = row * columns + left; i <= row * columns + right; i++) dirtyTiles[i] |= lowestVisibleZIndices[i] <= zIndex;
    }

    /// <summary>Whether a visual with this box and z-index has to be redrawn.</summary>
    internal bool MustRedraw(SKRect box, int zIndex)
    {
        if (box.IsEmpty) return false;
        var (left, top, right, bottom) = GetTileRange(box);
        for (var row = top; row <= bottom; row++)
            for (var i = row * columns + left; i <= row * columns + right; i++)
                if (dirtyTiles[i] && lowestVisibleZIndices[i] <= zIndex) return true;
        return false;
    }

    internal bool MustRedraw(int column, int row, int zIndex) => dirtyTiles[row * columns + column]
        && lowestVisibleZIndices[row * columns + column] <= zIndex;

    /// <summary>Computes the rectangles. Called once all changes have been added.</summary>
    internal void End()
    {
        if (IsWholeWindow) Array.Fill(dirtyTiles, true);
        MergeIntoRectangles(dirtyTiles, columns, width, height, rectangles);
        foreach (var rectangle in rectangles) Area += (long)rectangle.Width * rectangle.Height;
    }

    /// <summary>Merges the marked tiles into a few rectangles that don't overlap.</summary>
    /// <param name="columns">The number of tiles in a row. The tiles are stored row by row.</param>
    /// <param name="width">The full width, in pixels.</param>
    /// <param name="height">The full height, in pixels.</param>
    internal static void MergeIntoRectangles(bool[] tilesToMerge, int columns, int width, int height, List<SKRectI> rectangles)
    {
        for (var row = 0; row < tilesToMerge.Length / columns; row++)
            for (var column = 0; column < columns; column++)
            {
                if (!tilesToMerge[row * columns + column]) continue;
                var end = column;
                while (end < columns && tilesToMerge[row * columns + end]) end++;
                AddOrExtend(rectangles, new(column * TileSize, row * TileSize, Math.Min(end * TileSize, width),
                    Math.Min((row + 1) * TileSize, height)));
                column = end;
            }
    }

    /// <summary>Enlarges a box to whole tiles, but not beyond the program window.</summary>
    internal SKRectI AlignToGrid(SKRect box)
    {
        var (left, top, right, bottom) = GetTileRange(box);
        return new(left * TileSize, top * TileSize, Math.Min((right + 1) * TileSize, width), Math.Min((bottom + 1) * TileSize, height));
    }

    /// <summary>Adds a rectangle, or lengthens the one directly above it if that is as wide.</summary>
    static void AddOrExtend(List<SKRectI> rectangles, SKRectI rectangle)
    {
        for (var i = rectangles.Count - 1; i >= 0 && rectangles[i].Bottom >= rectangle.Top; i--)
        {
            var above = rectangles[i];
            if (above.Bottom != rectangle.Top || above.Left != rectangle.Left || above.Right != rectangle.Right) continue;
            rectangles[i] = above with { Bottom = rectangle.Bottom };
            return;
        }
        rectangles.Add(rectangle);
    }

    (int Left, int Top, int Right, int Bottom) GetTileRange(SKRect box)
    {
        var left = Math.Clamp((box.Left - Margin) / TileSize, 0, columns);
        var top = Math.Clamp((box.Top - Margin) / TileSize, 0, rows);
        var right = Math.Clamp(MathF.Floor((box.Right + Margin) / TileSize), -1, columns - 1);
        var bottom = Math.Clamp(MathF.Floor((box.Bottom + Margin) / TileSize), -1, rows - 1);
        return ((int)left, (int)top, (int)right, (int)bottom);
    }
}
