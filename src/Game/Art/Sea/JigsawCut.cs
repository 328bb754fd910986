using SkiaSharp;
using static Coralby.Game.Art.Sea.Shapes;

namespace Coralby.Game.Art.Sea;

/// <summary>Cuts a picture into interlocking pieces. Neighbours share one line, so they fit without a gap.</summary>
static class JigsawCut
{
    // Half of a cut along one side of a cell: shoulder, neck and head of the tab. X runs along that side from 0 to 1, y away from
    // it. The other half is mirrored.
    static readonly SKPoint[] HalfTabPoints = [new(.22f, .035f), new(.40f, .055f), new(.43f, -.02f), new(.385f, -.10f), new(.36f, -.165f),
        new(.42f, -.235f)];

    public static SKPath CreatePieceOutline(int puzzleId, int column, int row)
    {
        const float cellSize = Puzzle.CellSize;
        SKPoint topLeft = new(column * cellSize, row * cellSize), topRight = new(topLeft.X + cellSize, topLeft.Y);
        SKPoint bottomLeft = new(topLeft.X, topLeft.Y + cellSize), bottomRight = new(topRight.X, bottomLeft.Y);
        var points = new List<SKPoint>();
        AddCut(points, topLeft, topRight, row == 0 ? 0 : GetTabPlacement(puzzleId, column, row, 0), false);
        AddCut(points, topRight, bottomRight, column == Puzzle.ColumnCount - 1 ? 0 : GetTabPlacement(puzzleId, column + 1, row, 1), false);
        AddCut(points, bottomLeft, bottomRight, row == Puzzle.RowCount - 1 ? 0 : GetTabPlacement(puzzleId, column, row + 1, 0), true);
        AddCut(points, topLeft, bottomLeft, column == 0 ? 0 : GetTabPlacement(puzzleId, column, row, 1), true);
        return Smooth([.. points], true);
    }

    // The sign tells to which side a tab points, the absolute value how far it is shifted along its edge.
    static float GetTabPlacement(int puzzleId, int column, int row, int direction)
    {
        var mix = (uint)(puzzleId * 73856093 ^ column * 19349663 ^ row * 83492791 ^ direction * 49979687);
        mix = (mix ^ mix >> 13) * 1274126177;
        return ((mix >> 9 & 1) == 0 ? 1 : -1) * (1 + (mix >> 12 & 7) / 100f);
    }

    // Neighbouring pieces build their common cut from the same end, and one of them reverses it. Corners are doubled to keep them sharp.
    static void AddCut(List<SKPoint> to, SKPoint from, SKPoint end, float tabPlacement, bool isBackwards)
    {
        var cut = new List<SKPoint> { from, from };
        if (tabPlacement != 0)
        {
            var moved = (Math.Abs(tabPlacement) - 1.035f) * 1.2f;
            foreach (var point in HalfTabPoints) cut.Add(Place(point.X + moved, point.Y));
            cut.Add(Place(.5f + moved, -.262f));
            foreach (var point in HalfTabPoints.Reverse()) cut.Add(Place(1 - point.X + moved, point.Y));
        }
        cut.Add(end);
        cut.Add(end);
        if (isBackwards) cut.Reverse();
        // The next cut begins with the same corner.
        to.AddRange(cut[..^2]);

        SKPoint Place(float alongEdge, float acrossEdge)
        {
            var (x, y) = (end.X - from.X, end.Y - from.Y);
            acrossEdge *= MathF.Sign(tabPlacement);
            return new(from.X + x * alongEdge - y * acrossEdge, from.Y + y * alongEdge + x * acrossEdge);
        }
    }
}
