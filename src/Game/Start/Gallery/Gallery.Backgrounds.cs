/*
 * Fills one page with the tank background and another with the counters, and adds buttons that act
 * on what is shown. A method builds its objects, sets their first values and then hands them to
 * the button handlers, which capture them as locals. No fields are shared, so a page starts afresh
 * each time it is built.
 */
using Coralby.Engine;
using Coralby.Game.Config;
using Coralby.Game.Effects;
using Coralby.Game.Screens;

namespace Coralby.Game;

partial class Gallery
{
    /// <summary>The tanks behind all windows: one fades over to the next, and they come closer for a deal.</summary>
    static void Backgrounds(Node page)
    {
        var background = CommonBgRoot.Build(page);
        var tanks = ConfigManager.GetAquariumConfig();
        background.Show(ConfigTables.Shipped.Rows<BackgroundSourceConfig>()[0]);
        var row = page.Row(16, 0, 540);
        for (var i = 0; i < tanks.Count; i++)
        {
            // A local of its own for each round. The handler would otherwise read i after the
            // loop, when it equals tanks.Count and is out of range.
            var tank = tanks[i];
            row.Button($"Tank {i + 1}", Role.Second, 160, 76).Init(() => background.LoadFishScene(tank));
        }
        row = page.Row(16, 0, 440);
        row.Button("Closer", Role.Main, 200, 76).Init(() => background.ScaleCommonBg(true));
        row.Button("Back", Role.Main, 200, 76).Init(() => background.ScaleCommonBg(false));
    }

    /// <summary>Counters in both widths, with what they do when something arrives.</summary>
    static void Counters(Node page)
    {
        var row = page.Row(24, 0, 480);
        var coins = row.CoinBar(width: 230);
        var diamonds = row.DiamondBar(width: 190);
        var panel = page.Panel(710, 360, 0, 180);
        var plain = panel.CoinBar(-150, 90, withPlus: false);
        var level = panel.ExpBar(130, 90, 260);
        var stars = panel.StarBar(0, -40, 300);
        coins.SetCount(1234567);
        diamonds.SetCount(340);
        plain.SetCount(85);
        level.progressBar.UpdateProgress(0.6f);
        level.progressBar.UpdateDisplayContent("Level 27");
        var collected = 3;
        // Reads collected anew at each call, so the chest follows the handler below without being
        // set again.
        stars.Chest = () => (collected, 10);
        stars.RefreshProgress(0);

        var buttons = page.Row(20, 0, -80);
        buttons.Button("Hit", Role.Main, 200, 80).Init(() =>
        {
            // Goes 4, 5 and so on to 10 and then back to 1, since 10 % 10 + 1 = 1. It changes
            // before the bars are hit, so Chest already answers with the new count.
            collected = collected % 10 + 1;
            foreach (var bar in new FlyItemBarBase[] { coins, diamonds, plain, level, stars }) bar.OnHit(1, 1, 1);
            coins.SetCount(1234567 + collected * 100);
        });
        buttons.Button("Hide", Role.Second, 200, 80).Init(() => coins.ShowCoinBar(false, true));
        buttons.Button("Show", Role.Second, 200, 80).Init(() => coins.ShowCoinBar(true, true));
    }
}
