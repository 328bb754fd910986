/*
 * Builds two pages about reward counters: one sends rewards flying from a start point, the other
 * lays out the counters and makes them react without a flight. A button calls the fly manager with
 * a start, a target and, for rewards that have a counter here, an arrival handler. That handler
 * makes the bar react and changes the shown amount. The amounts live in local variables that the
 * closures share, so they last as long as the page's handlers do.
 */
using Coralby.Engine;
using Coralby.Game.Common;
using Coralby.Game.Config;
using Coralby.Game.Effects;
using Coralby.Game.Player;
using Coralby.Game.Screens;

namespace Coralby.Game;

partial class Gallery
{
    /// <summary>Shows how rewards fly to their counters, or to where they are kept.</summary>
    static void BuildFlyingRewardsPage(Node page)
    {
        var coins = page.CoinBar(-130, 560);
        var diamonds = page.DiamondBar(70, 560);
        var experience = page.ExpBar(260, 560);
        var bag = page.Icon(Icon.Gift, 110, -300, 540).Node;
        coins.SetCount(1250);
        diamonds.SetCount(40);
        experience.progressBar.UpdateProgress(0.4f);
        var start = page.Box(10, 10, 0, 120, "Start");
        // The running totals start at the amounts shown above. The handlers add to them and pass
        // the new total to the bar, so both places must agree.
        var (coinCount, diamondCount) = (1250, 40);

        var grid = page.Panel(710, 500, 0, -350).Grid(3, 26);
        // The 120 stands here twice, once for the counter and once for the flight; change them
        // together.
        Add("Coins", () => flyManager.FlyCoins(start, coins.TargetIconPoint, CreateArrivalHandler(coins, () => coins.SetCount(coinCount += 120)), 0, 10, 120, 0));
        Add("Coins x3", () => flyManager.FlyCoins(start, coins.TargetIconPoint, CreateArrivalHandler(coins, () => coins.SetCount(coinCount += 360)), 0, 10, 360, 3));
        Add("Diamonds", () => flyManager.FlyDiamond(start, diamonds.TargetIconPoint,
            CreateArrivalHandler(diamonds, () => diamonds.SetCount(diamondCount += 8)), 0, 8, 8));
        Add("Experience", () =>
            flyManager.FlyExp(start, experience.TargetIconPoint,
                CreateArrivalHandler(experience, () => experience.progressBar.UpdateProgress(0.8f, withAnim: true)), 0, 10, 45));
        // The bag is a plain icon without an amount, so this flight and those below pass null
        // instead of an arrival handler.
        Add("Stars", () => flyManager.FlyStars(start, bag, null, 0, 5));
        Add("Mission points", () => flyManager.FlyMissionPoints(start, bag, null, 10));
        Add("Card back", () => flyManager.FlyCardBackOrFace("ui_card_back_3", start, bag, null, 1));
        Add("Crown", () => flyManager.FlyCrown(start, bag, "ui_dailychallenge_level3_icon", null, 1));
        Add("Fish", () => flyManager.FlyFish(start, bag, 40003, null, 0, FlyItemType.Fly_Fish, 0));
        Add("Shells", () => flyManager.FlyCollectMissionItems(start, bag, null, 0, 1, 6, FlyItemType.Fly_CollectMissionItem,
            "ui_item_icon_collect_mission_24001"));
        Add("Tank", () => flyManager.FlyTankImg(start.WorldPosition, bag, "fishtank_icon_41001", null));
        Add("Reward", () => flyManager.FlyAddItem(start.WorldPosition, new CommonRewardItemData(ItemConst.GoldID, 250), null, 0));

        void Add(string name, Action action) => grid.Button(name, ColourRole.Secondary, 196, 84).Init(action);
    }

    /// <summary>
    /// Looks the instance up at each use instead of keeping it in a static field.
    /// </summary>
    static FlyItemMgr flyManager => FlyItemMgr.Instance;

    /// <summary>
    /// Wraps the change of a counter for use as a flight's arrival callback. With ten icons,
    /// arrivals 1 to 10 each make the bar react, but the sound and the new amount come only with
    /// the first, so the total rises once per flight.
    /// </summary>
    static Action<int, int> CreateArrivalHandler(FlyItemBarBase bar, Action first) => (cur, iconCount) =>
    {
        if (cur == 1) SoundConfigManager.PlayAudio(SoundConfigEnum.au_common_coinCollect);
        bar.OnHit(cur, iconCount, iconCount);
        if (cur == 1) first();
    };

    /// <summary>Shows counters of all widths, and how they react when something arrives.</summary>
    static void BuildCountersPage(Node page)
    {
        var column = AddSampleColumn(page, 40);
        var row = AddSampleBox(column, "What one can buy more of", 60).Row(30);
        var (coins, diamonds) = (row.CoinBar(width: 250), row.DiamondBar(width: 200));
        row = AddSampleBox(column, "What one only has", 60).Row(30);
        var (plain, few) = (row.CoinBar(withPlusButton: false), row.DiamondBar(withPlusButton: false));
        var (level, stars) =
            (AddSampleBox(column, "The way to the next level", 90).ExpBar(0, 0, 420),
                AddSampleBox(column, "The way to the next chest", 90).StarBar(0, 0, 420));
        coins.SetCount(1234567);
        diamonds.SetCount(340);
        plain.SetCount(85);
        few.SetCount(7);
        level.progressBar.UpdateProgress(.6f);
        level.progressBar.contentText!.SetText("Common_level", 27);
        var collected = 3;
        // A delegate, so the bar reads the current value of collected whenever it asks, not the 3
        // of this moment.
        stars.Chest = () => (collected, 10);
        stars.RefreshProgress(0);

        var buttons = AddSampleBox(column, "Something arrives", 92).Row(24);
        buttons.Button("Hit", ColourRole.Main, 190).Init(() =>
        {
            // Goes round from 1 to 10: 3 becomes 4, and 10 becomes 1. The stars' progress and the
            // coin amount below both follow from it.
            collected = collected % 10 + 1;
            // Calls the same reaction as an arrival handler would, as the first and only icon of a
            // flight.
            foreach (var bar in new FlyItemBarBase[] { coins, diamonds, plain, few, level, stars }) bar.OnHit(1, 1, 1);
            // Counts from the fixed base, so a collected of 4 shows 1234967 and the amount drops
            // again when collected returns to 1.
            coins.SetCount(1234567 + collected * 100);
        });
        buttons.Button("Hide", ColourRole.Secondary, 190).Init(() => coins.ShowCoinBar(false, true));
        buttons.Button("Show", ColourRole.Secondary, 190).Init(() => coins.ShowCoinBar(true, true));
    }
}
