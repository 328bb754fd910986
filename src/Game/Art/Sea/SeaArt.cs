using Coralby.Engine;

namespace Coralby.Game.Art.Sea;

/// <summary>The pictures of everything that lives and stands in the sea, by their catalogue names.</summary>
public static class SeaArt
{
    static readonly Dictionary<string, Func<Painting>> Paintings = new(All());

    public static IEnumerable<string> Names => Paintings.Keys;

    public static Painting? Find(string name) => Paintings.TryGetValue(name, out var painting) ? painting() : null;

    static IEnumerable<KeyValuePair<string, Func<Painting>>> All()
    {
        foreach (var fish in FishTable.All)
        {
            yield return new($"fish_icon_{fish.Id}", () => FishIcon.Of(fish));
            yield return new($"fish_skeleton_move_{fish.Id}", () => FishFrames.Of(fish.Id)!.SpriteSheet);
            yield return new($"fish_soft_{fish.Id}", () => FishFrames.Of(fish.Id)!.BlurredSheet);
        }
        foreach (var (id, _, paint) in Decor.All)
        {
            yield return new($"deco_icon_{id}", () => Decor.Icon(paint));
            yield return new($"deco_{id}", () => Decor.Figure(paint));
        }
        foreach (var tank in TankTable.All)
        {
            var number = tank.Id % 10;
            yield return new($"scene_{tank.Id}_Bg", () => tank.Background() with { SliceMargins = Tank.SliceMargins });
            yield return new($"scene_{tank.Id}_Calm", () => tank.CalmView());
            yield return new($"scene_{tank.Id}_CalmReef", () => tank.CalmReef());
            yield return new($"scene_{tank.Id}_Front", () => new(Tank.Width, Tank.Height - Tank.ForegroundTop, canvas =>
            {
                canvas.Translate(0, -Tank.ForegroundTop);
                tank.PaintForeground(canvas);
            }));
            yield return new($"scene_{tank.Id}_Light", () => tank.LightBeams());
            yield return new($"aquariums_bg_{tank.Id}", () => TankIcon.BlurredTank(tank));
            yield return new($"AlbumBowlUI_Level{number}", () => TankIcon.Bowl(tank));
            yield return new($"SelectAquariumItem_Bg{number}", () => TankIcon.Card(tank));
            yield return new($"SelectAquariumItem_Level{number}", () => TankIcon.Number(tank));
        }
        foreach (var tank in TankTable.All.Concat(TankTable.ComingSoon))
        {
            yield return new($"aquariums_icon_{tank.Id}", () => TankIcon.Bubble(tank));
            yield return new($"fishtank_icon_{tank.Id}", () => TankIcon.Aquarium(tank));
        }
        foreach (var puzzle in PuzzleTable.All)
        {
            yield return new($"puzzle_{puzzle.Id}", () => puzzle.WholePicture);
            yield return new($"ui_puzzle_simple_icon_{puzzle.Id % 10 + 40700}", () => FishIcon.ShadowOf(FishTable.GetByName(puzzle.Prize)));
            for (var i = 1; i <= Puzzle.Columns * Puzzle.Rows; i++)
            {
                var number = i;
                yield return new($"puzzle_{puzzle.Id}_{number}", () => puzzle.Piece(number));
            }
        }
        yield return new("sea_bubbles", () => SeaLights.Bubbles);
        yield return new("sea_foam", () => SeaLights.Foam);
        yield return new("sea_speck", () => SeaLights.Speck);
        yield return new("sea_glint", () => SeaLights.Glint);
        yield return new("sea_caustics", () => SeaLights.Caustics());
        yield return new("fishtank_icon_comingsoon", TankIcon.ComingSoon);
        yield return new("fishtank_icon_comingsoon_wenhao", TankIcon.QuestionMark);
    }
}
