using Coralby.Engine;

namespace Coralby.Game.Art;

/// <summary>Finds every picture of the game by its catalogue name. Each family of pictures has its own table; this class combines them.</summary>
public static partial class ArtCatalogue
{
    static readonly (Func<string, Painting?> Find, IEnumerable<string> Names)[] pictureSources =
    [
        (Sea.SeaArt.Find, Sea.SeaArt.Names),
        (CardArt.Find, CardArt.Names),
        (IconArt.Find, IconArt.Names),
    ];

    public static Painting? Find(string name)
    {
        foreach (var family in pictureSources)
            if (family.Find(name) is { } painting) return painting;
        return null;
    }
}
