/*
 * Lays out the art on large sheets. Each Create method works out the size of its sheet at once and
 * returns a Painting whose function draws the contents later, when the sheet is painted. The fish,
 * decoration and filtered grids take the column from the remainder of the index and the row from
 * its whole quotient, while tanks and swimming frames move the canvas on after each picture.
 * PaintWater and PaintCell supply the backgrounds.
 */
using Coralby.Engine;
using SkiaSharp;
using static Coralby.Game.Art.Ink;
using static Coralby.Game.Art.Sea.ColourExtensions;

namespace Coralby.Game.Art.Sea;

/// <summary>Contact sheets, one for each family of pictures, to compare them side by side.</summary>
public static class SeaArtContactSheets
{
    public static readonly Dictionary<string, Painting> All = new()
    {
        ["fish"] = CreateFishContactSheet(10),
        ["tanks"] = CreateTankContactSheet(),
        ["decorations"] = CreateDecorationContactSheet(),
        ["aquariums"] = CreateFilteredContactSheet(320, 6,
            name => name.StartsWith("aquariums_") || name.StartsWith("fishtank") || name.StartsWith("Select") || name.StartsWith("Album")),
        ["puzzles"] = CreatePuzzleContactSheet(),
        ["swim"] = CreateFishFrameContactSheet("Pip", "Wiggles", "Rocket", "Duchess", "Manta", "Prince", "Pompom"),
    };

    static Painting CreateFishContactSheet(int columnCount)
    {
        const float width = 180, height = 168;
        // Rounds up, so that a partly filled last row counts: 41 fish in 10 columns make (41 + 9)
        // / 10 = 5 rows. The 28 added to the size is a margin of 14 on both sides.
        var rows = (FishCatalogue.All.Length + columnCount - 1) / columnCount;
        return new(columnCount * width + 28, rows * height + 28, canvas =>
        {
            PaintWater(canvas, rows * height + 28);
            for (var i = 0; i < FishCatalogue.All.Length; i++)
            {
                var (x, y) = (14 + i % columnCount * width, 14 + i / columnCount * height);
                PaintCell(canvas, SKRect.Create(x + 5, y + 5, width - 10, height - 10), FishCatalogue.All[i].Name);
                // The box for the fish ends 130 below the top of the cell, which leaves the rest
                // to the name.
                FishIcon.PaintToFit(canvas, FishCatalogue.All[i], SKRect.Create(x + 14, y + 13, width - 28, 117), .74f);
            }
        });
    }

    // Each tank as it is, with its four decorations and some of its fish.
    static Painting CreateTankContactSheet()
    {
        const float gap = 20;
        // The width has room for four tanks and must grow with the catalogue.
        return new(4 * (Tank.Width + gap) + gap, Tank.Height + 2 * gap, canvas =>
        {
            canvas.Clear(Palette.DeepBlue);
            canvas.Translate(gap, gap);
            foreach (var tank in TankCatalogue.All)
            {
                using var frame = Box(0, 0, Tank.Width, Tank.Height, 28);
                new Brush(canvas).PaintInside(frame, () => PaintTankWithFish(canvas, tank));
                // Moves the origin on, so that each tank can be painted as if it stood at (0, 0).
                canvas.Translate(Tank.Width + gap, 0);
            }
        });
    }

    /// <summary>
    /// Paints from back to front: the fish swim before the decorations, and the light and the
    /// foreground lie over them.
    /// </summary>
    static void PaintTankWithFish(SKCanvas canvas, Tank tank)
    {
        tank.PaintBackground(canvas);
        tank.PaintDecorations(canvas);
        var brush = new Brush(canvas);
        for (var i = 0; i < 10; i++)
        {
            // Chooses by arithmetic instead of chance, so that the sheet stays the same and can be
            // compared. The remainder keeps the index within the catalogue.
            var fish = new Fish(FishCatalogue.All[(tank.Id * 17 + i * 9) % FishCatalogue.All.Length]);
            // Three columns, each 34 lower than the one before, with every other row moved 60 to
            // the right. Fish 4 lands at x = 150 + 225 + 60 = 435 and y = 230 + 165 + 34 = 429.
            var (x, y) = (150 + i % 3 * 225 + i / 3 % 2 * 60, 230 + i / 3 * 165 + i % 3 * 34);
            brush.PaintAt(x, y, .5f + i % 4 * .07f, () => fish.Draw(canvas, FishPose.Facing(i % 2 == 1, i * .13f)));
        }
        tank.PaintLightShafts(canvas, .26f);
        tank.PaintForeground(canvas);
        PaintText(canvas, tank.Name, Tank.Width / 2, 1290, 46, SKColors.White, outline: tank.WaterColours[3].Darken(.3f));
    }

    static Painting CreateDecorationContactSheet()
    {
        const float width = 320, height = 330;
        return new(4 * width, 4 * height, canvas =>
        {
            for (var i = 0; i < TankDecorations.All.Length; i++)
            {
                // Decorations belong to tanks in groups of four by their order: numbers 4 to 7 get
                // the colours of the second tank. A new order in either catalogue changes the
                // pairs, and the sheet has room for 16.
                var tank = TankCatalogue.All[i / 4];
                var (x, y) = (i % 4 * width, i / 4 * height);
                var box = SKRect.Create(x, y, width, height);
                using (var water = VerticalGradient(box.Top, box.Bottom, tank.WaterColours)) canvas.DrawRect(box, water);
                using (var sand = Fill(tank.SandColours[1])) canvas.DrawRect(x, box.Bottom - 70, width, 70, sand);
                var brush = new Brush(canvas);
                // The ground point lies 48 above the lower edge, 22 below the top of the sand, so
                // that the decoration stands in the sand and not on its border.
                brush.PaintAt(x + width / 2, box.Bottom - 48, 1, () => TankDecorations.All[i].Paint(brush));
                PaintText(canvas, TankDecorations.All[i].Name, box.MidX, box.Bottom - 20, 24, SKColors.White,
                    outline: tank.WaterColours[3].Darken(.5f));
            }
        });
    }

    // Shows each jigsaw picture as a whole, and below it its pieces, slightly apart.
    static Painting CreatePuzzleContactSheet()
    {
        const float size = 620, gap = 14;
        return new(PuzzleCatalogue.All.Length * (size + 80), 2 * size + 100, canvas =>
        {
            PaintWater(canvas, 2 * size + 100);
            var brush = new Brush(canvas);
            for (var i = 0; i < PuzzleCatalogue.All.Length; i++)
            {
                var puzzle = PuzzleCatalogue.All[i];
                brush.PaintAt(20 + i * (size + 80), 20, 1, () => puzzle.WholePicture.Paint(canvas));
                for (var number = 1; number <= Puzzle.ColumnCount * Puzzle.RowCount; number++)
                {
                    // Piece numbers start at 1 and run row by row, so 1 is taken off before
                    // dividing.
                    var (column, row) = ((number - 1) % Puzzle.ColumnCount, (number - 1) / Puzzle.ColumnCount);
                    // The function uses the loop variable itself, which works only as long as
                    // PaintAt calls it before returning.
                    brush.PaintAt(i * (size + 80) + column * (Puzzle.CellSize + gap), size + 10 + row * (Puzzle.CellSize + gap - 4), 1,
                        () => puzzle.Piece(number).Paint(canvas));
                }
            }
        });
    }

    // All pictures whose names pass the test.
    static Painting CreateFilteredContactSheet(float cell, int columnCount, Func<string, bool> isWanted)
    {
        // The names are chosen when the sheet is created, because its height depends on their
        // number; the pictures are looked up on painting.
        var names = SeaArt.Names.Where(isWanted).ToArray();
        var height = (names.Length + columnCount - 1) / columnCount * cell;
        return new(columnCount * cell, height, canvas =>
        {
            PaintWater(canvas, height);
            for (var i = 0; i < names.Length; i++)
            {
                var painting = SeaArt.Find(names[i])!;
                // Shrinks large pictures to leave 10 on each side, but never enlarges small ones.
                // In a cell of 320, a picture of 600 by 400 gets 300 / 600 = .5 and is then
                // centred, 10 from the left and 60 from the top.
                var scale = Math.Min(1, (cell - 20) / Math.Max(painting.Width, painting.Height));
                var brush = new Brush(canvas);
                brush.PaintAt(i % columnCount * cell + (cell - painting.Width * scale) / 2,
                    i / columnCount * cell + (cell - painting.Height * scale) / 2, scale, () =>
                {
                    // Keeps a picture that paints beyond its own size from spilling into the next
                    // cells.
                    canvas.ClipRect(SKRect.Create(painting.Width, painting.Height));
                    painting.Paint(canvas);
                });
                PaintText(canvas, names[i], (i % columnCount + .5f) * cell, (i / columnCount + 1) * cell - 10, 15, Palette.DeepBlue);
            }
        });
    }

    // Every animation frame of the named fish.
    static Painting CreateFishFrameContactSheet(params string[] names)
    {
        // Fetches the sheets at once, because the widest one and the sum of their heights give the
        // size. At least one name is needed, since Max throws on an empty list.
        var sheets = names.Select(name => FishAnimationFrames.FindById(FishCatalogue.GetByName(name).Id)!.SpriteSheet).ToArray();
        return new(sheets.Max(sheet => sheet.Width), sheets.Sum(sheet => sheet.Height), canvas =>
        {
            PaintWater(canvas, sheets.Sum(sheet => sheet.Height));
            foreach (var sheet in sheets)
            {
                sheet.Paint(canvas);
                canvas.Translate(0, sheet.Height);
            }
        });
    }

    static void PaintWater(SKCanvas canvas, float height)
    {
        // The height only sets how far the gradient reaches; DrawPaint fills the whole clip.
        using var water = VerticalGradient(0, height, ParseHexColour("7FE3EC"), ParseHexColour("2EB4D0"), ParseHexColour("1478A6"));
        canvas.DrawPaint(water);
    }

    static void PaintCell(SKCanvas canvas, SKRect box, string name)
    {
        using var shape = Box(box.Left, box.Top, box.Width, box.Height, 22);
        // The shadow comes first, so that the cell covers all but its edge.
        PaintShadow(canvas, shape, 4, 0);
        using (var fill = VerticalGradient(box.Top, box.Bottom, ParseHexColour("E4FDFF"), ParseHexColour("A8E9F5"),
            ParseHexColour("66CAE6"))) canvas.DrawPath(shape, fill);
        PaintLine(canvas, shape, SKColors.White.A(.65f), 2.4f);
        PaintText(canvas, name, box.MidX, box.Bottom - 14, 17, Palette.DeepBlue);
    }
}
