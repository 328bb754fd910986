using Coralby.Engine;
using SkiaSharp;
using static Coralby.Game.Art.Ink;
using static Coralby.Game.Art.Sea.ColourExtensions;

namespace Coralby.Game.Art.Sea;

/// <summary>A picture to complete piece by piece, cut by code into 6 x 6 interlocking pieces.</summary>
sealed class Puzzle(int id, int tank, string prize, string items)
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
    readonly Lazy<SKPicture> scene = new(() => Record(tank, items));

    public int Id => id;

    /// <summary>The name of the fish that the player wins with the whole picture. It also plays the main part in it.</summary>
    public string Prize => prize;

    /// <summary>The number of the piece that shows the tail half of the <see cref="Prize"/>. The next piece shows its face.</summary>
    public int PrizePieceNumber
    {
        get
        {
            var fish = RowReader.Read(items).First(cells => cells[0].Split('+')[0] == $"fish:{prize}");
            var (x, y) = ((fish.GetNumber(1) - View.Left) / View.Width * Columns, (fish.GetNumber(2) - View.Top) / View.Height * Rows);
            return (int)y * Columns + (int)MathF.Round(x);
        }
    }

    public Painting WholePicture => new(Size, Size, canvas =>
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
        new Brush(canvas).PaintInside(outline, () =>
        {
            canvas.DrawPicture(scene.Value);
            // A cardboard edge: light from the top left.
            canvas.Translate(.9f, .9f);
            PaintLine(canvas, outline, SKColors.White.A(.45f), 2);
            canvas.Translate(-1.8f, -1.8f);
            PaintLine(canvas, outline, Palette.DeepBlue.A(.40f), 2);
        });
    });

    static SKPicture Record(int tank, string items)
    {
        using var recorder = new SKPictureRecorder();
        var canvas = recorder.BeginRecording(SKRect.Create(Size, Size), true);
        canvas.Scale(Size / View.Width);
        canvas.Translate(-View.Left, -View.Top);
        var sea = TankTable.All.First(row => row.Id == tank);
        sea.PaintBackground(canvas);
        var brush = new Brush(canvas, Hex(sea.Haze));
        foreach (var cells in RowReader.Read(items)) PaintItem(brush, cells);
        return recorder.EndRecording();
    }

    static void PaintItem(Brush brush, string[] cells)
    {
        var size = cells.GetNumber(3);
        var colour = cells[4] == "-" ? SKColors.White : Hex(cells[4]);
        brush.PaintAt(cells.GetNumber(1), cells.GetNumber(2), Math.Abs(size), () => Paint(brush, cells[0], colour), cells.GetNumber(5), isMirrored: size < 0);
    }

    static void Paint(Brush brush, string kind, SKColor colour)
    {
        if (kind.StartsWith("fish:"))
        {
            var words = kind[5..].Split('+');
            var row = FishTable.GetByName(words[0]);
            new Fish(words.Length > 1 ? row with { Extras = words[1] } : row).Draw(brush.Canvas, new(.1f + words[0].Length * .13f % 1));
        }
        else if (Props.PaintersByKind.TryGetValue(kind, out var prop)) prop(brush, colour);
        else Reef.PaintersByKind[kind](brush, colour, 12);
    }
}
