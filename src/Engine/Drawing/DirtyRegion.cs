using SkiaSharp;

namespace Coralby.Engine;

/// <summary>The parts of the program window that have to be redrawn, found in a grid of small squares.</summary>
public sealed class DirtyRegion
{
    internal const int SquareSize = 32;

    /// <summary>A place in the drawing order that nothing hides.</summary>
    internal const int TopmostPlace = int.MaxValue;

    /// <summary>Pixels by which soft edges and rounding may reach beyond a box.</summary>
    const float Margin = 2;

    readonly List<SKRectI> rectangles = [];
    bool[] squares = [];
    int[] hiddenBelowPlace = [];
    int width, height, columns, rows;

    /// <summary>Whether the program window still has its last frame, so that only these parts are drawn.</summary>
    public bool CanDrawOverLastFrame { get; set; }

    /// <summary>Whether everything has to be redrawn.</summary>
    public bool IsWholeWindow { get; private set; }

    /// <summary>Whether something depends on what is drawn around it, so that no part can be drawn alone.</summary>
    public bool NeedsFullRedraw { get; internal set; }

    /// <summary>Whether the next frame is so far away that one core can draw this one. Several cores need more processor time in total.</summary>
    public bool CanUseOneCore { get; internal set; }

    /// <summary>The size of the whole program window, in pixels.</summary>
    public long Size => (long)width * height;

    /// <summary>How many pixels the parts have together.</summary>
    public long Area { get; private set; }

    /// <summary>The parts, as rectangles that don't overlap.</summary>
    public IReadOnlyList<SKRectI> Rectangles => rectangles;

    internal void Begin(int width, int height)
    {
        (this.width, this.height) = (width, height);
        IsWholeWindow = false;
        Area = 0;
        (columns, rows) = ((width + SquareSize - 1) / SquareSize, (height + SquareSize - 1) / SquareSize);
        if (squares.Length != columns * rows)
        {
            squares = new bool[columns * rows];
            hiddenBelowPlace = new int[columns * rows];
        }
        Array.Clear(squares);
        Array.Clear(hiddenBelowPlace);
        rectangles.Clear();
    }

    internal void AddWholeWindow() => IsWholeWindow = true;

    /// <summary>Notes that everything below a place in the drawing order is hidden in a square.</summary>
    internal void Hide(int column, int row, int place)
    {
        ref var highest = ref hiddenBelowPlace[row * columns + column];
        highest = Math.Max(highest, place);
    }

    /// <param name="place">The place of the changed visual in the drawing order.</param>
    internal void Add(SKRect box, int place)
    {
        if (IsWholeWindow || box.IsEmpty) return;
        var (left, top, right, bottom) = GetSquares(box);
        for (var row = top; row <= bottom; row++)
            for (var i = row * columns + left; i <= row * columns + right; i++) squares[i] |= hiddenBelowPlace[i] <= place;
    }

    /// <summary>Whether something at a place in the drawing order has to be drawn within its box.</summary>
    internal bool Touches(SKRect box, int place)
    {
        if (box.IsEmpty) return false;
        var (left, top, right, bottom) = GetSquares(box);
        for (var row = top; row <= bottom; row++)
            for (var i = row * columns + left; i <= row * columns + right; i++)
                if (squares[i] && hiddenBelowPlace[i] <= place) return true;
        return false;
    }

    internal bool Touches(int column, int row, int place) => squares[row * columns + column] && hiddenBelowPlace[row * columns + column] <= place;

    /// <summary>Finds the parts. Called once all changes have been added.</summary>
    internal void End()
    {
        if (IsWholeWindow) Array.Fill(squares, true);
        ToRectangles(squares, columns, width, height, rectangles);
        foreach (var part in rectangles) Area += (long)part.Width * part.Height;
    }

    /// <summary>Covers squares with few rectangles that don't overlap.</summary>
    /// <param name="columns">The number of squares in a row. The squares are stored row by row.</param>
    /// <param name="width">The full width, in pixels.</param>
    /// <param name="height">The full height, in pixels.</param>
    internal static void ToRectangles(bool[] squares, int columns, int width, int height, List<SKRectI> parts)
    {
        for (var row = 0; row < squares.Length / columns; row++)
            for (var column = 0; column < columns; column++)
            {
                if (!squares[row * columns + column]) continue;
                var end = column;
                while (end < columns && squares[row * columns + end]) end++;
                AddOrExtend(parts, new(column * SquareSize, row * SquareSize, Math.Min(end * SquareSize, width), Math.Min((row + 1) * SquareSize, height)));
                column = end;
            }
    }

    /// <summary>Enlarges a box to whole squares, but not beyond the program window.</summary>
    internal SKRectI AlignToSquares(SKRect box)
    {
        var (left, top, right, bottom) = GetSquares(box);
        return new(left * SquareSize, top * SquareSize, Math.Min((right + 1) * SquareSize, width), Math.Min((bottom + 1) * SquareSize, height));
    }

    /// <summary>Adds a part, or lengthens the one directly above it if that is as wide.</summary>
    static void AddOrExtend(List<SKRectI> parts, SKRectI part)
    {
        for (var i = parts.Count - 1; i >= 0 && parts[i].Bottom >= part.Top; i--)
        {
            var above = parts[i];
            if (above.Bottom != part.Top || above.Left != part.Left || above.Right != part.Right) continue;
            parts[i] = above with { Bottom = part.Bottom };
            return;
        }
        parts.Add(part);
    }

    (int Left, int Top, int Right, int Bottom) GetSquares(SKRect box)
    {
        var left = Math.Clamp((box.Left - Margin) / SquareSize, 0, columns);
        var top = Math.Clamp((box.Top - Margin) / SquareSize, 0, rows);
        var right = Math.Clamp(MathF.Floor((box.Right + Margin) / SquareSize), -1, columns - 1);
        var bottom = Math.Clamp(MathF.Floor((box.Bottom + Margin) / SquareSize), -1, rows - 1);
        return ((int)left, (int)top, (int)right, (int)bottom);
    }
}
