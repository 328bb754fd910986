/*
 * Looks a name up in the sea, card and icon art, in that order, and returns the first painting
 * found, or null if no source has the name.
 */
using Coralby.Engine;

namespace Coralby.Game.Art;

/// <summary>Finds any picture of the game by its catalogue name.</summary>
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
        foreach (var source in pictureSources)
            if (source.Find(name) is { } painting) return painting;
        return null;
    }
}
