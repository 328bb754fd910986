/*
 * Finds previews by name and opens them in a world; GameLauncher comes here when the options name
 * a preview. The static constructor merges the subsystems' lists into the fixed entries before
 * anything is looked up. AdditionalPreviews stays apart and can be replaced while the program
 * runs, so Names, Has and Open look in both.
 */
using Coralby.Engine;
using Coralby.Game.Aquarium;
using Coralby.Game.Art;
using Coralby.Game.Art.Sea;
using Coralby.Game.Config;
using Coralby.Game.Events;
using Coralby.Game.Home;
using Coralby.Game.MiniGames;
using Coralby.Game.Screens;
using Coralby.Game.Services;
using Coralby.Game.Table;

namespace Coralby.Game;

/// <summary>Windows and pages that can be viewed on their own, with sample data. Each subsystem lists its own.</summary>
public static class PreviewCatalogue
{
    static readonly IReadOnlyDictionary<string, Action<World>>[] previewLists =
    [
        ScreenPreviews.All,
        HomePreviews.All,
        MenuPreviews.All,
        NoticePreviews.All,
        AquariumPreviews.All,
        EventPreviews.All,
        MiniGamePreviews.All,
        DealWindowPreviews.All,
        VideoWindowPreviews.All,
    ];

    static readonly SortedDictionary<string, Action<World>> PreviewsByName = new(StringComparer.OrdinalIgnoreCase)
    {
        ["Art"] = ArtPreview.Open,
        ["Aquarium1"] = world => TankPreview.Open(world, 41001),
        ["Aquarium2"] = world => TankPreview.Open(world, 41002),
        ["Aquarium3"] = world => TankPreview.Open(world, 41003),
        ["Aquarium4"] = world => TankPreview.Open(world, 41004),
        ["Table"] = TablePreview.Open,
        ["TableOverTank1"] = world => TankBehindCardsPreview.Open(world, 41001),
        ["TableOverTank2"] = world => TankBehindCardsPreview.Open(world, 41002),
        ["TableOverTank3"] = world => TankBehindCardsPreview.Open(world, 41003),
        ["TableOverTank4"] = world => TankBehindCardsPreview.Open(world, 41004),
    };

    static PreviewCatalogue()
    {
        // Add throws if the name is already there, even in other case, and the class can then not
        // be used at all. Names must therefore differ across the lists and the fixed entries.
        foreach (var (name, open) in previewLists.SelectMany(static list => list)) PreviewsByName.Add(name, open);
    }

    /// <summary>Previews of parts that the game itself never loads.</summary>
    public static IReadOnlyDictionary<string, Action<World>> AdditionalPreviews { get; set; } = new Dictionary<string, Action<World>>();

    /// <summary>
    /// The built-in names come first, sorted, and the additional ones follow without being sorted
    /// in. A name in both appears twice.
    /// </summary>
    public static IEnumerable<string> Names => PreviewsByName.Keys.Concat(AdditionalPreviews.Keys);

    /// <summary>The names of the previews that show a whole window.</summary>
    public static IEnumerable<string> WindowNames => Names.Where(static name => Enum.TryParse<GameViewConfigEnum>(name, out _));

    public static bool Has(string name) => PreviewsByName.ContainsKey(name) || AdditionalPreviews.ContainsKey(name);

    /// <summary>
    /// A built-in preview wins over an additional one of the same name. If neither has it, the
    /// indexer throws a KeyNotFoundException, so ask Has first.
    /// </summary>
    public static void Open(World world, string name) => (PreviewsByName.GetValueOrDefault(name) ?? AdditionalPreviews[name])(world);
}
