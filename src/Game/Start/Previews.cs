/*
 * Maps names to previews, ignoring case, and opens them in a world. The static constructor adds
 * the lists of other classes and the gallery's pages to the fixed entries, and throws if a name
 * occurs twice.
 */
using Coralby.Engine;
using Coralby.Game.Art;
using Coralby.Game.Art.Sea;
using Coralby.Game.Home;
using Coralby.Game.Screens;
using Coralby.Game.Table;

namespace Coralby.Game;

/// <summary>Windows and pages that can be looked at alone, with sample data.</summary>
public static class Previews
{
    static readonly SortedDictionary<string, Action<World>> Known = new(StringComparer.OrdinalIgnoreCase)
    {
        ["Art"] = ArtPreview.Open,
        ["Gallery"] = Gallery.At(),
        ["Aquarium1"] = world => TankPreview.Open(world, 41001),
        ["Aquarium2"] = world => TankPreview.Open(world, 41002),
        ["Aquarium3"] = world => TankPreview.Open(world, 41003),
        ["Aquarium4"] = world => TankPreview.Open(world, 41004),
        ["Table"] = TablePreview.Open,
    };

    static Previews()
    {
        foreach (var (name, open) in ScreenPreviews.All.Concat(HomePreviews.All).Concat(DealPreviews.All)) Known.Add(name, open);
        // At only makes the delegate; the gallery is built when the preview opens. Its page Popup
        // is listed as Gallery Popup.
        foreach (var page in Gallery.Names) Known.Add($"Gallery {page}", Gallery.At(page));
    }

    public static IEnumerable<string> Names => Known.Keys;

    public static bool Has(string name) => Known.ContainsKey(name);

    /// <summary>
    /// Throws a KeyNotFoundException for an unknown name; Has tells beforehand.
    /// </summary>
    public static void Open(World world, string name) => Known[name](world);
}
