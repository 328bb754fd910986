/*
 * Lets rewards fly from a start point to the counter or bag that they belong to. A tap on a button
 * calls the flight manager with the start, the target and, for the counters, a callback made by
 * Hit. That callback runs as items arrive, passes the hit to the bar and raises the value once.
 * The running totals are locals that the handlers share.
 */
using Coralby.Engine;
using Coralby.Game.Config;
using Coralby.Game.Common;
using Coralby.Game.Effects;
using Coralby.Game.Player;
using Coralby.Game.Screens;

namespace Coralby.Game;

partial class Gallery
{
    /// <summary>Rewards fly up to their counters, or where they belong.</summary>
    static void Flights(Node page)
    {
        var coins = page.CoinBar(-130, 560);
        var diamonds = page.DiamondBar(70, 560);
        var experience = page.ExpBar(260, 560);
        var bag = page.Icon("gift", 110, -300, 540).Node;
        coins.SetCount(1250);
        diamonds.SetCount(40);
        experience.progressBar.UpdateProgress(0.4f);
        var start = page.Box(10, 10, 0, 120, "Start");
        // The same numbers that the counters show above. The handlers add to these and not to the
        // counters, so both must start alike.
        var (coinCount, diamondCount) = (1250, 40);

        var grid = page.Panel(710, 560, 0, -330).Grid(3, 16);
        // The sum is raised inside the callback, so the counter changes on arrival and not at the
        // tap. Both coin buttons add to one total: 1250 becomes 1370 here, and 1730 after the next
        // button.
        Add("Coins", () => fly.FlyCoins(start, coins.TargetIconPoint, Hit(coins, () => coins.SetCount(coinCount += 120)), 0, 10, 120, 0));
        Add("Coins x3", () => fly.FlyCoins(start, coins.TargetIconPoint, Hit(coins, () => coins.SetCount(coinCount += 360)), 0, 10, 360, 3));
        Add("Diamonds", () => fly.FlyDiamond(start, diamonds.TargetIconPoint, Hit(diamonds, () => diamonds.SetCount(diamondCount += 8)), 0, 8, 8));
        // Sets a fixed 0.8, so the bar moves from 0.4 at the first arrival and later flights leave
        // it there.
        Add("Experience", () => fly.FlyExp(start, experience.TargetIconPoint, Hit(experience, () => experience.progressBar.UpdateProgress(0.8f, withAnim: true)), 0, 10, 45));
        Add("Stars", () => fly.FlyStars(start, bag, null, 0, 5));
        Add("Mission points", () => fly.FlyMissionPoints(start, bag, null, 10));
        Add("Card back", () => fly.FlyCardBackOrFace("ui_card_back_3", start, bag, null, 1));
        Add("Crown", () => fly.FlyCrown(start, bag, "ui_dailychallenge_level3_icon", null, 1));
        Add("Fish", () => fly.FlyFish(start, bag, 40003, null, 0, FlyItemType.Fly_Fish, 0));
        Add("Shells", () => fly.FlyCollectMissionItems(start, bag, null, 0, 1, 6, FlyItemType.Fly_CollectMissionItem, "ui_item_icon_collect_mission_24001"));
        Add("Tank", () => fly.FlyTankImg(start.WorldPosition, bag, "fish tank", null));
        Add("Reward", () => fly.FlyAddItem(start.WorldPosition, new CommonRewardItemData(ItemConst.GoldID, 250), null, 0));

        void Add(string name, Action action) => grid.Button(name, Role.Second, 210, 84).Init(action);
    }

    /// <summary>
    /// Looked up at each use, so a handler takes the instance that exists at the tap.
    /// </summary>
    static FlyItemMgr fly => FlyItemMgr.Instance;

    /// <summary>
    /// Makes the callback for one flight. For calls with cur from 1 to 10, the bar is hit ten
    /// times, while the sound and first run only at cur 1.
    /// </summary>
    static Action<int, int> Hit(FlyItemBarBase bar, Action first) => (cur, total) =>
    {
        if (cur == 1) SoundConfigManager.PlayAudio(SoundConfigEnum.au_common_coinCollect);
        bar.OnHit(cur, total, total);
        if (cur == 1) first();
    };
}
