using Coralby.Engine;

namespace Coralby.Game.Art.Sea;

/// <summary>The pictures of everything that lives and stands in the sea, by their catalogue names.</summary>
public static class SeaArt
{
    static readonly Dictionary<string, Func<Painting>> Book = new(All());

    public static IEnumerable<string> Names => Book.Keys;

    public static Painting? Find(string name) => Book.TryGetValue(name, out var painting) ? painting() : null;

    static IEnumerable<KeyValuePair<string, Func<Painting>>> All()
    {
        foreach (var fish in FishTable.All)
        {
            yield return new($"fish_icon_{fish.Id}", () => FishIcon.Of(fish));
            yield return new($"fish_skeleton_move_{fish.Id}", () => FishFrames.Of(fish.Id)!.Sheet);
        }
        foreach (var tank in TankTable.All)
        {
            yield return new($"scene_{tank.Id}_Bg", () => new(Tank.Width, Tank.Height, tank.PaintBehind));
            yield return new($"scene_{tank.Id}_Front", () => new(Tank.Width, Tank.Height, tank.PaintFront));
        }
    }
}
