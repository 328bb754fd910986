/*
 * Paints the ground for a puzzle in three layers, a gradient, the faint picture and the outlines
 * of the pieces, and hands it to Pictures under a key that holds the id.
 */
using Coralby.Engine;
using SkiaSharp;
using static Coralby.Game.Art.Ink;
using static Coralby.Game.Art.Sea.ColourExtensions;

namespace Coralby.Game.Art.Sea;

/// <summary>The board on which a puzzle is laid: the outlines of the pieces, and a faint version of the picture.</summary>
public static class PuzzleBoard
{
    const float Size = Puzzle.Cell * Puzzle.Columns;

    public static Picture Of(int id) => Pictures.Of($"puzzle ground {id}", new(Size, Size, canvas =>
    {
        using (var foam = Ink.VerticalGradient(0, Size, Hex("D8F6F8"), Hex("A9E2EA"))) canvas.DrawRect(0, 0, Size, Size, foam);
        using (var pale = new SKPaint { Color = SKColors.White.A(.20f) })
        {
            // The layer gathers the whole picture and blends it once at .20, so that shapes
            // overlapping within it do not show through one another.
            canvas.SaveLayer(pale);
            Pictures.Get($"puzzle_{id}").Paint(canvas);
            canvas.Restore();
        }
        for (var i = 0; i < Puzzle.Columns * Puzzle.Rows; i++)
        {
            using var cut = JigsawCut.Outline(id, i % Puzzle.Columns, i / Puzzle.Columns);
            canvas.Translate(0, 1.6f);
            PaintLine(canvas, cut, SKColors.White.A(.55f), 2);
            canvas.Translate(0, -1.6f);
            PaintLine(canvas, cut, Hex("3F9DB4").A(.36f), 2);
        }
    }));
}
