/*
 * Drives the fish shop and the aquarium in a headless game and checks that coins, diamonds and
 * fish come out as expected. Two tests tap through the shop window itself: one on purchases that
 * mustn't happen, one on a hint that must go away. The long test keeps its own account of what the
 * player owns. TradeAtRandom performs a deed and returns the expected result, which is then
 * compared with Possessions, read from the game. Now and then the game is restarted or killed, and
 * Enter has to run again before trading goes on.
 */
using Coralby.Engine;
using Coralby.Game.Aquarium;
using Coralby.Game.Framework;
using Coralby.Game.Player;
using Coralby.Game.Screens;
using Coralby.Game.Tests.Player;
using Coralby.Game.Tests.Start;
using static Coralby.Game.Tests.HeadlessGame;

namespace Coralby.Game.Tests.Aquarium;

public class FishTradeTests
{
    /// <summary>
    /// Looked up on each use rather than kept in a field, so a test that goes on after a restart
    /// doesn't hold on to an earlier instance.
    /// </summary>
    static GameViewController ViewController => GameViewController.Instance;

    static AquariumController AquariumController => Logic.AquariumController;

    /// <summary>What the player owns: coins, diamonds, and fish wherever they are.</summary>
    static (int Coins, int Diamonds, int Fish) Possessions => (Count(ItemConst.GoldID), Count(ItemConst.Diamond),
        AquariumController.GetAquariumDatas().SelectMany(row => row).Sum(tank =>
            AquariumController.GetOwnedFishCount(tank.config?.ID ?? 0, withCache: true))
        + AquariumController.GetFishDatas().Sum(fish => AquariumController.GetFishBagCount(fish.config.ID)));

    /// <summary>
    /// Temporary amounts are included, because TradeAtRandom hands out coins and diamonds in both
    /// ways and expects both to count.
    /// </summary>
    static int Count(int item) => Logic.PlayerPropertyCtrl.GetItemCount(item, isAddTemp: true);

    [Fact]
    public void No_fish_is_bought_by_a_slow_double_click_or_by_the_click_that_reactivates_the_game()
    {
        using var play = Preview.Open("FishShopUI");
        play.Step(1);
        var coins = Coins;
        // The window with the "Buy" button opens under the pointer.
        TapSamePlace();
        // Half a second is the pace of a slow double click: the second tap lands where "Buy" now
        // is, but mustn't buy.
        play.Step(0.5);
        TapSamePlace();
        play.Step(1);
        play.SetFocus(false);
        play.SetFocus(true);
        TapSamePlace();
        play.Step(0.5);
        Assert.Equal(coins, Coins);
        // This tap must buy. It proves that the button really is under the pointer, without which
        // the equality above would show nothing.
        TapSamePlace();
        Assert.True(Coins < coins);

        void TapSamePlace() => play.Tap(0, -290);
    }

    [Fact]
    public void The_hint_about_a_locked_fish_disappears_at_a_tap_on_another_one()
    {
        using var play = Preview.Open("FishShopUI");
        play.Step(1);
        // The tuple is evaluated from left to right, so the locked fish is tapped first and shows
        // the hint (1), and the tap on the unlocked one then has to hide it (0).
        Assert.Equal((1, 0), (GetTipAlphaAfterTap(FishState.eLocked), GetTipAlphaAfterTap(FishState.eUnlocked)));

        float GetTipAlphaAfterTap(FishState state)
        {
            play.Tap(play.World.Root.FindAll<FishShopItemCellView>(activeOnly: true).Find(cell => cell.Item.state == state)!.Node);
            play.Step(0.5);
            return GlobalRewardsTip.Instance!.Node.Get<AlphaGroup>()!.Alpha;
        }
    }

    [Fact]
    public void A_thousand_days_of_trade_and_crashes_neither_lose_nor_double_anything()
    {
        using var play = PlayerTests.Start();
        // The fixed seed makes a failure repeatable. An added, removed or reordered draw changes
        // everything that happens after it.
        var random = new Random(11);
        Enter();
        foreach (var fish in AquariumController.GetFishDatas().Where(fish => fish.config.Order is > 0 and < 100))
            AquariumController.UnlockAFish(fish.config.ID);
        // "now" is the expected state, and "before" holds the states that a crash may fall back
        // to.
        var (now, before) = (Possessions, new HashSet<(int, int, int)> { Possessions });
        for (var day = 0; day < 1000; day++)
        {
            for (var deeds = random.Next(1, 6); deeds > 0; deeds--)
            {
                now = TradeAtRandom(random, now);
                Assert.Equal(now, Possessions);
            }
            // Only the state at the end of a day is added, as no time passes between the deeds of
            // one day. After a purchase and a sale on the same day, a crash may bring back the
            // state before both or after both, but not the one in between.
            before.Add(now);
            play.Step(random.Next(3) * .4);
            if (random.Next(12) > 0) continue;
            if (random.Next(2) == 0)
            {
                play.Restart();
                Assert.Equal(now, Possessions);
            }
            else
            {
                play.Kill();
                // Some of the last actions may be lost, but each of them only as a whole.
                now = Possessions;
                Assert.Contains(now, before);
            }
            // Whatever was loaded is the new baseline, so a later crash can't fall back behind it.
            before = [now];
            Enter();
        }
        Assert.Null(Logic.OceanTourCtrl.GetCurrentGoal());
    }

    /// <summary>Does something that a player might do, and returns what they should own afterwards.</summary>
    static (int Coins, int Diamonds, int Fish) TradeAtRandom(Random random, (int Coins, int Diamonds, int Fish) possessions)
    {
        var shop = AquariumController.GetFishDatas();
        var item = shop[random.Next(shop.Count)];
        var tank = AquariumController.GetCurrentAquariumConfig()!;
        // ToList fixes the random choice. Without it, each later pass over the fish would draw
        // again and pick others.
        var fish = ViewController.GetFishList(tank).Where(_ => random.Next(4) == 0).Take(5).ToList();
        switch (random.Next(8))
        {
            case 0:
                Logic.PlayerPropertyCtrl.AddItem(ItemConst.GoldID, 900, ItemGotSourceType.wheel, isAddTemp: random.Next(2) == 0);
                Logic.PlayerPropertyCtrl.AddItem(ItemConst.Diamond, 30, ItemGotSourceType.wheel, isAddTemp: random.Next(2) == 0);
                return possessions with { Coins = possessions.Coins + 900, Diamonds = possessions.Diamonds + 30 };
            // The condition applies to all three numbers. If the fish is locked or its limit is
            // reached, the default case is taken and nothing may change.
            case 1 or 2 or 3 when item.state == FishState.eUnlocked && AquariumController.GetBoughtFromShopNum(item.config.ID) < item.config.MaxNum:
                // Read before the click, since the purchase itself can alter these values.
                var (price, stored, isRare) = (AquariumController.GetCurrentBoughtPrice(item.config.ID),
                    AquariumController.GetFishBagCount(item.config.ID), item.config.FishType == 2);
                if (!ViewController.OnBuyFishClick(item)) return possessions;
                // A fish in the bag is used up first and costs nothing: with 2 stored, 1 remains,
                // and the total stays the same because the fish only moves.
                if (stored > 0)
                {
                    Assert.Equal(stored - 1, AquariumController.GetFishBagCount(item.config.ID));
                    return possessions;
                }
                // Type 2 is paid for in diamonds, others in coins. At a price of 50, a rare fish
                // takes 50 diamonds and leaves the coins alone.
                return (possessions.Coins - (isRare ? 0 : price), possessions.Diamonds - (isRare ? price : 0), possessions.Fish + 1);
            case 4:
                ViewController.OnConfirmSellFish(fish, tank);
                // A second tap sells nothing more.
                ViewController.OnConfirmSellFish(fish.Where(row => !AquariumController.IsFishOwn(row.ID, tank.ID)).ToList(), tank);
                // An empty selection is possible too, and then both sums and the count are 0.
                return (possessions.Coins + GetTotalSellPrice(1), possessions.Diamonds + GetTotalSellPrice(2), possessions.Fish - fish.Count);
            case 5:
                AquariumController.MoveFishToBag(fish, tank);
                return possessions;
            case 6:
                AquariumController.GetNewFish(40201 + random.Next(44), FishGotSourceType.from_dailyreward);
                ViewController.ShowOceanTourUI();
                return possessions with { Fish = possessions.Fish + 1 };
            case 7:
                // Goals and tanks are copied with ToList before the loop acts on them. None of
                // this may change the coins, diamonds or fish.
                foreach (var goal in Logic.OceanTourCtrl.GetStateDataList().ToList()) Logic.OceanTourCtrl.Claim(goal);
                foreach (var wonTank in AquariumController.GetAquariumDatas().SelectMany(row => row).Where(wonTank => wonTank.config != null
                    && AquariumController.IsNeedStress(wonTank.config.ID)))
                    wonTank.onStressOver!(wonTank.config!.ID);
                var open = AquariumController.GetAquariumDatas().SelectMany(row =>
                    row).Where(other => other.state is AquariumState.eUnlocked or AquariumState.eCurrentSelected).ToList();
                ViewController.SwitchAquarium(open[random.Next(open.Count)]);
                return possessions;
            default: return possessions;
        }

        int GetTotalSellPrice(int fishType) => fish.Where(row => row.FishType == fishType).Sum(row => row.SellPrice);
    }

    /// <summary>
    /// Must follow each start, restart or kill before the next deed, with the controller set up
    /// before loading is declared finished.
    /// </summary>
    static void Enter()
    {
        ViewController.InitController(Logic);
        SaveLoadMgr.Instance.InitFinish();
    }
}
