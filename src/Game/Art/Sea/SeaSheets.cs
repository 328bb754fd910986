/*
 * Builds contact sheets as paintings, kept by name in All: one sets the fish of FishTable in a
 * grid of labelled cells, the other stacks the frame sheets of a few named fish. The sizes are
 * worked out as All is filled, because a Painting takes them up front, while the drawing itself
 * waits in a callback. Both callbacks paint the water first, since it covers the whole canvas.
 */
using Coralby.Engine;
using SkiaSharp;
using static Coralby.Game.Art.Ink;
using static Coralby.Game.Art.Sea.Hues;

namespace Coralby.Game.Art.Sea;

/// <summary>Contact sheets: each family side by side, to judge it at a glance.</summary>
public static class SeaSheets
{
    static readonly SKColor Deep = Hex("0B3A5B");

    public static readonly Dictionary<string, Painting> All = new()
    {
        ["fish"] = FishSheet(10),
        ["swim"] = SwimSheet("Pip", "Wiggles", "Rocket", "Duchess", "Manta", "Prince", "Pompom"),
    };

    static Painting FishSheet(int columns)
    {
        const float width = 180, height = 168;
        // Rounds up, so that a last row with empty places still gets its height: 23 fish in 10
        // columns give (23 + 9) / 10 = 3 rows.
        var rows = (FishTable.All.Length + columns - 1) / columns;
        return new(columns * width + 28, rows * height + 28, canvas =>
        {
            Water(canvas, rows * height + 28);
            for (var i = 0; i < FishTable.All.Length; i++)
            {
                var (x, y) = (14 + i % columns * width, 14 + i / columns * height);
                Cell(canvas, SKRect.Create(x + 5, y + 5, width - 10, height - 10), FishTable.All[i].Name);
                FishIcon.Fit(canvas, FishTable.All[i], SKRect.Create(x + 14, y + 13, width - 28, 117), .74f);
            }
        });
    }

    // Every frame of some fish.
    static Painting SwimSheet(params string[] names)
    {
        var sheets = names.Select(name => FishFrames.Of(FishTable.Named(name).Id)!.Sheet).ToArray();
        return new(sheets.Max(sheet => sheet.Width), sheets.Sum(sheet => sheet.Height), canvas =>
        {
            Water(canvas, sheets.Sum(sheet => sheet.Height));
            foreach (var sheet in sheets)
            {
                sheet.Paint(canvas);
                // Each sheet paints from its own origin, so the canvas moves down by the height of
                // the one just painted.
                canvas.Translate(0, sheet.Height);
            }
        });
    }

    static void Water(SKCanvas canvas, float height)
    {
        using var water = Down(0, height, Hex("7FE3EC"), Hex("2EB4D0"), Hex("1478A6"));
        canvas.DrawPaint(water);
    }

    static void Cell(SKCanvas canvas, SKRect box, string name)
    {
        using var shape = Box(box.Left, box.Top, box.Width, box.Height, 22);
        Shadow(canvas, shape, 4, 0);
        using (var fill = Down(box.Top, box.Bottom, Hex("E4FDFF"), Hex("A8E9F5"), Hex("66CAE6"))) canvas.DrawPath(shape, fill);
        Line(canvas, shape, SKColors.White.A(.65f), 2.4f);
        Text(canvas, name, box.MidX, box.Bottom - 14, 17, Deep);
    }
}
