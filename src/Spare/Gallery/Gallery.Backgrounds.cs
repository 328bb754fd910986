/*
 * Builds a gallery page where one button per configured tank swaps the scene of a shared
 * background, and two more scale it.
 */
using Coralby.Engine;
using Coralby.Game.Config;
using Coralby.Game.Effects;
using Coralby.Game.Screens;

namespace Coralby.Game;

partial class Gallery
{
    /// <summary>Shows the tanks as backgrounds. They fade into one another, and can be enlarged as during a deal.</summary>
    static void BuildBackgroundsPage(Node page)
    {
        var background = CommonBgRoot.Build(page);
        var tanks = ConfigManager.GetAquariumConfig();
        background.Show(ConfigTables.Shipped.GetRows<BackgroundSourceConfig>()[0]);
        var row = page.Row(16, 0, 540);
        for (var i = 0; i < tanks.Count; i++)
        {
            // Declared inside the loop so that each handler keeps its own tank; tanks[i] in the
            // handler would read i after the loop, out of range.
            var tank = tanks[i];
            row.Button($"Tank {i + 1}", ColourRole.Secondary, 160, 76).Init(() => background.LoadFishScene(tank));
        }
        row = page.Row(16, 0, 440);
        row.Button("Closer", ColourRole.Main, 200, 76).Init(() => background.ScaleCommonBg(true));
        row.Button("Back", ColourRole.Main, 200, 76).Init(() => background.ScaleCommonBg(false));
    }
}
