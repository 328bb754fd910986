/*
 * Maps the names of pictures to functions that create them. All runs once to fill the dictionary:
 * it walks through the catalogues of fish, decorations, tanks and puzzles and then adds some
 * single pictures. Its entries hold only functions, so a picture is not created until Find is
 * called with its name, and Find calls the function anew each time.
 */
using Coralby.Engine;

namespace Coralby.Game.Art.Sea;

/// <summary>The pictures of everything that lives and stands in the sea, by their catalogue names.</summary>
public static class SeaArt
{
    /// <summary>
    /// The constructor throws if a name occurs twice, and the class could then not be used, so the
    /// names built in All must differ.
    /// </summary>
    static readonly Dictionary<string, Func<Painting>> Paintings = new(All());

    public static IEnumerable<string> Names => Paintings.Keys;

    /// <summary>
    /// Gives null for an unknown name. Upper and lower case count as different.
    /// </summary>
    public static Painting? Find(string name) => Paintings.TryGetValue(name, out var painting) ? painting() : null;

    static IEnumerable<KeyValuePair<string, Func<Painting>>> All()
    {
        foreach (var fish in FishCatalogue.All)
        {
            yield return new($"fish_icon_{fish.Id}", () => FishIcon.CreatePainting(fish));
            yield return new($"fish_skeleton_move_{fish.Id}", () => FishAnimationFrames.FindById(fish.Id)!.SpriteSheet);
            yield return new($"fish_soft_{fish.Id}", () => FishAnimationFrames.FindById(fish.Id)!.BlurredSheet);
        }
        foreach (var (id, _, paint) in TankDecorations.All)
        {
            yield return new($"deco_icon_{id}", () => TankDecorations.CreateIconPainting(paint));
            yield return new($"deco_{id}", () => TankDecorations.CreateLargePainting(paint));
        }
        foreach (var tank in TankCatalogue.All)
        {
            // Three names below carry only the last digit of the Id, so two tanks in this
            // catalogue must not share it.
            var number = tank.Id % 10;
            yield return new($"scene_{tank.Id}_Bg", () => tank.Background() with { SliceMargins = Tank.SliceMargins });
            yield return new($"scene_{tank.Id}_Calm", () => tank.BackgroundBehindCards());
            yield return new($"scene_{tank.Id}_CalmReef", () => tank.ReefBehindCards());
            // Holds only the strip from ForegroundTopY down. The foreground is painted in the
            // coordinates of the whole tank, so the canvas is moved up first.
            yield return new($"scene_{tank.Id}_Front", () => new(Tank.Width, Tank.Height - Tank.ForegroundTopY, canvas =>
            {
                canvas.Translate(0, -Tank.ForegroundTopY);
                tank.PaintForeground(canvas);
            }));
            yield return new($"scene_{tank.Id}_Light", () => tank.LightBeams());
            yield return new($"aquariums_bg_{tank.Id}", () => TankIcon.BlurredTank(tank));
            yield return new($"AlbumBowlUI_Level{number}", () => TankIcon.TankInBowl(tank));
            yield return new($"SelectAquariumItem_Bg{number}", () => TankIcon.TankOnCard(tank));
            yield return new($"SelectAquariumItem_Level{number}", () => TankIcon.NumberedShell(tank));
        }
        foreach (var tank in TankCatalogue.All.Concat(TankCatalogue.UpcomingTanks))
        {
            yield return new($"aquariums_icon_{tank.Id}", () => TankIcon.TankInBubble(tank));
            yield return new($"fishtank_icon_{tank.Id}", () => TankIcon.Aquarium(tank));
        }
        foreach (var puzzle in PuzzleCatalogue.All)
        {
            yield return new($"puzzle_{puzzle.Id}", () => puzzle.WholePicture);
            // Puzzle 25001 gives 1 + 40700 = 40701, so the last digits of the puzzles must differ
            // too.
            yield return new($"ui_puzzle_simple_icon_{puzzle.Id % 10 + 40700}", () =>
                FishIcon.CreateSilhouettePainting(FishCatalogue.GetByName(puzzle.PrizeFishName)));
            for (var i = 1; i <= Puzzle.ColumnCount * Puzzle.RowCount; i++)
            {
                // Needs its own copy, because the function runs later and a for loop shares one i
                // between its turns; without it, every name would ask for the number after the
                // last piece.
                var number = i;
                yield return new($"puzzle_{puzzle.Id}_{number}", () => puzzle.Piece(number));
            }
        }
        yield return new("sea_bubbles", () => SeaLights.Bubbles);
        yield return new("sea_foam", () => SeaLights.Foam);
        yield return new("sea_speck", () => SeaLights.Speck);
        yield return new("sea_glint", () => SeaLights.Glint);
        yield return new("sea_caustics", () => SeaLights.Caustics());
        yield return new("fishtank_icon_comingsoon", TankIcon.UpcomingTank);
        yield return new("fishtank_icon_comingsoon_wenhao", TankIcon.QuestionMark);
    }
}
