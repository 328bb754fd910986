using Coralby.Engine;
using Coralby.Game.Art;

namespace Coralby.Game;

/// <summary>Windows and pages that can be looked at alone, with sample data.</summary>
public static class Previews
{
    static readonly SortedDictionary<string, Action<World>> Known = new(StringComparer.OrdinalIgnoreCase)
    {
        ["Art"] = ArtPreview.Open,
    };

    public static IEnumerable<string> Names => Known.Keys;

    public static bool Has(string name) => Known.ContainsKey(name);

    public static void Open(World world, string name) => Known[name](world);
}
