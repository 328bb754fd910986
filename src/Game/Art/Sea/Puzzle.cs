using Coralby.Engine;
using SkiaSharp;
using static Coralby.Game.Art.Ink;
using static Coralby.Game.Art.Sea.ColourExtensions;

namespace Coralby.Game.Art.Sea;

/// <summary>A picture to complete piece by piece, cut by code into 6 x 6 interlocking pieces.</summary>
sealed class Puzzle(int id, int tankId, string prizeFishName, string items)
{
    public const int ColumnCount = 6, RowCount = 6;

    /// <summary>
    /// The size of a cell. A piece's picture extends beyond its cell by <see cref="PieceMargin"/> on each side, to make room for the tabs.
    /// </summary>
    public const float CellSize = 100, PieceMargin = 28;

    public const float PieceSize = CellSize + 2 * PieceMargin;

    const float Size = CellSize * ColumnCount;

    // The part of the tank that the picture shows.
    static readonly SKRect ViewArea = new(0, 340, 750, 1090);

    // Recorded once. A piece then draws only the part that it shows.
    readonly Lazy<SKPicture> scene = new(() => Record(tankId, items));

    public int Id => id;

    /// <summary>The name of the fish that the player wins for the complete picture. It is also the picture's main character.</summary>
    public string PrizeFishName => prizeFishName;

    /// <summary>The number of the piece that shows the tail half of the prize fish. The next piece shows its face.</summary>
    public int PrizePieceNumber
    {
        get
        {
            var fish = ItemTableReader.Read(items).First(cells => cells[0].Split('+')[0] == $"fish:{prizeFishName}");
            var (x, y) = ((fish.GetNumber(1) - ViewArea.Left) / ViewArea.Width * ColumnCount,
                (fish.GetNumber(2) - ViewArea.Top) / ViewArea.Height * RowCount);
            return (int)y * ColumnCount + (int)MathF.Round(x);
        }
    }

    public Painting WholePicture => new(Size, Size, canvas =>
    {
        canvas.ClipRect(SKRect.Create(Size, Size));
        canvas.DrawPicture(scene.Value);
    });

    /// <summary>Pieces are numbered from 1, row by row from the top left.</summary>
    public Painting Piece(int number) => new(PieceSize, PieceSize, canvas =>
    {
        var (column, row) = ((number - 1) % ColumnCount, (number - 1) / ColumnCount);
        canvas.Translate(PieceMargin - column * CellSize, PieceMargin - row * CellSize);
        using var outline = JigsawCut.CreatePieceOutline(id, column, row);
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

    static SKPicture Record(int tankId, string items)
    {
        using var recorder = new SKPictureRecorder();
        var canvas = recorder.BeginRecording(SKRect.Create(Size, Size), true);
        canvas.Scale(Size / ViewArea.Width);
        canvas.Translate(-ViewArea.Left, -ViewArea.Top);
        var sea = TankCatalogue.All.First(tank => tank.Id == tankId);
        sea.PaintBackground(canvas);
        var brush = new Brush(canvas, ParseHexColour(sea.HazeHexColour));
        foreach (var cells in ItemTableReader.Read(items)) PaintSceneItem(brush, cells);
        return recorder.EndRecording();
    }

    static void PaintSceneItem(Brush brush, string[] cells)
    {
        var size = cells.GetNumber(3);
        var colour = cells[4] == "-" ? SKColors.White : ParseHexColour(cells[4]);
        brush.PaintAt(cells.GetNumber(1), cells.GetNumber(2), Math.Abs(size), () => Paint(brush, cells[0], colour), cells.GetNumber(5), isMirrored: size < 0);
    }

    static void Paint(Brush brush, string kind, SKColor colour)
    {
        if (kind.StartsWith("fish:"))
        {
            var words = kind[5..].Split('+');
            var design = FishCatalogue.GetByName(words[0]);
            new Fish(words.Length > 1 ? design with { Accessories = words[1] } : design).Draw(brush.Canvas, new(.1f + words[0].Length * .13f % 1));
        }
        else if (PartyItemArt.PaintersByItemKind.TryGetValue(kind, out var paintItem)) paintItem(brush, colour);
        else Reef.PaintersByItemKind[kind](brush, colour, 12);
    }
}
