using Coralby.Engine;
using SkiaSharp;
using static Coralby.Game.Art.Ink;
using static Coralby.Game.Art.Sea.Hues;

namespace Coralby.Game.Art.Sea;

/// <summary>A picture to complete piece by piece, cut by code into 6 x 6 interlocking pieces.</summary>
sealed class Puzzle(int id, int tank, string prize, string things)
{
    public const int Columns = 6, Rows = 6;

    /// <summary>
    /// The size of a cell, and how far a piece's picture extends beyond it for the tabs. So all pieces have the same size,
    /// and each is centred on its cell.
    /// </summary>
    public const float Cell = 100, Reach = 28;

    public const float PieceSize = Cell + 2 * Reach;

    const float Size = Cell * Columns;

    // The part of the tank that the picture shows.
    static readonly SKRect View = new(0, 340, 750, 1090);

    // Recorded once. A piece then draws only the part that it shows.
    readonly Lazy<SKPicture> scene = new(() => Record(tank, things));

    public int Id => id;

    /// <summary>The name of the fish that the player wins with the whole picture. It also plays the main part in it.</summary>
    public string Prize => prize;

    /// <summary>The number of the piece that shows the tail half of the <see cref="Prize"/>. The next piece shows its face.</summary>
    public int PrizePiece
    {
        get
        {
            var fish = RowReader.Read(things).First(cells => cells[0].Split('+')[0] == $"fish:{prize}");
            var (x, y) = ((fish.Number(1) - View.Left) / View.Width * Columns, (fish.Number(2) - View.Top) / View.Height * Rows);
            return (int)y * Columns + (int)MathF.Round(x);
        }
    }

    public Painting Whole => new(Size, Size, canvas =>
    {
        canvas.ClipRect(SKRect.Create(Size, Size));
        canvas.DrawPicture(scene.Value);
    });

    /// <summary>Pieces are counted from 1, row by row from the top left.</summary>
    public Painting Piece(int number) => new(PieceSize, PieceSize, canvas =>
    {
        var (column, row) = ((number - 1) % Columns, (number - 1) / Columns);
        canvas.Translate(Reach - column * Cell, Reach - row * Cell);
        using var outline = JigsawCut.Outline(id, column, row);
        new Brush(canvas).Inside(outline, () =>
        {
            canvas.DrawPicture(scene.Value);
            // A cardboard edge: light from the top left.
            canvas.Translate(.9f, .9f);
            Line(canvas, outline, SKColors.White.A(.45f), 2);
            canvas.Translate(-1.8f, -1.8f);
            Line(canvas, outline, Palette.Deep.A(.40f), 2);
        });
    });

    static SKPicture Record(int tank, string things)
    {
        using var recorder = new SKPictureRecorder();
        var canvas = recorder.BeginRecording(SKRect.Create(Size, Size), true);
        canvas.Scale(Size / View.Width);
        canvas.Translate(-View.Left, -View.Top);
        var sea = TankTable.All.First(row => row.Id == tank);
        sea.PaintBehind(canvas);
        var brush = new Brush(canvas, Hex(sea.Haze));
        foreach (var cells in RowReader.Read(things)) PaintThing(brush, cells);
        return recorder.EndRecording();
    }

    static void PaintThing(Brush brush, string[] cells)
    {
        var size = cells.Number(3);
        var colour = cells[4] == "-" ? SKColors.White : Hex(cells[4]);
        brush.At(cells.Number(1), cells.Number(2), Math.Abs(size), () => Paint(brush, cells[0], colour), cells.Number(5), isMirrored: size < 0);
    }

    static void Paint(Brush brush, string kind, SKColor colour)
    {
        if (kind.StartsWith("fish:"))
        {
            var words = kind[5..].Split('+');
            var row = FishTable.Named(words[0]);
            new Fish(words.Length > 1 ? row with { Extras = words[1] } : row).Draw(brush.Canvas, new(.1f + words[0].Length * .13f % 1));
        }
        else if (Props.Kinds.TryGetValue(kind, out var prop)) prop(brush, colour);
        else Reef.Kinds[kind](brush, colour, 12);
    }
}
