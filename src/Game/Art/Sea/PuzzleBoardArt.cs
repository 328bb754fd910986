/*
 * Paints the ground for a puzzle in three layers, a pale gradient, a very faint picture and the
 * outlines of the pieces, and hands it to PictureLibrary under a key that holds the id.
 */
using Coralby.Engine;
using SkiaSharp;
using static Coralby.Game.Art.Ink;
using static Coralby.Game.Art.Sea.ColourExtensions;

namespace Coralby.Game.Art.Sea;

/// <summary>The board on which a puzzle is laid: the outlines of the pieces, and a faint version of the picture.</summary>
public static class PuzzleBoardArt
{
    const float Size = Puzzle.CellSize * Puzzle.ColumnCount;

    public static Picture GetPicture(int id) => PictureLibrary.GetOrAdd($"puzzle ground {id}", new(Size, Size, canvas =>
    {
        using (var foam = Ink.VerticalGradient(0, Size, ParseHexColour("EEF9FB"), ParseHexColour("DDF1F6"))) canvas.DrawRect(0, 0, Size, Size, foam);
        using (var pale = new SKPaint { Color = SKColors.White.A(.05f) })
        {
            canvas.SaveLayer(pale);
            PictureLibrary.Get($"puzzle_{id}").Paint(canvas);
            canvas.Restore();
        }
        for (var i = 0; i < Puzzle.ColumnCount * Puzzle.RowCount; i++)
        {
            // Counts row by row from 0, so i = 8 gives column 2, row 1, which is piece 9 in
            // Puzzle. The same id gives both the same cut, so pieces fit their outlines.
            using var cut = JigsawCut.CreatePieceOutline(id, i % Puzzle.ColumnCount, i / Puzzle.ColumnCount);
            canvas.Translate(0, 1.6f);
            PaintLine(canvas, cut, SKColors.White.A(.55f), 2);
            canvas.Translate(0, -1.6f);
            PaintLine(canvas, cut, ParseHexColour("3F9DB4").A(.36f), 2);
        }
    }));
}
