/*
 * Checks the daily gifts and the shop's one-time packs against a running headless game. A test
 * begins a game, claims through the controllers under Root, moves the clock and looks at what is
 * offered next. A change of day goes mostly through RestartAfter, which shifts the clock before it
 * restarts and loads, so the new start already sees the new date. Two tests let midnight pass
 * without a restart instead.
 */
using Coralby.Engine;
using Coralby.Game.Config;
using Coralby.Game.Home;
using Coralby.Game.Player;
using static Coralby.Game.Tests.Games;

namespace Coralby.Game.Tests.Home;

public class GiftTests
{
    /// <summary>
    /// Root is read again at each use, so code after a restart doesn't keep a controller from
    /// before it.
    /// </summary>
    static DailyRewardCtrl Gifts => Root.dailyRewardCtrl;

    static int CountOf(int item) => Root.PlayerPropertyCtrl.GetItemCount(item, isAddTemp: true);

    /// <summary>Moves the clock by whole days, and starts the game again.</summary>
    static void RestartAfter(TestPlay play, int days)
    {
        play.Days(days);
        play.Restart();
        play.Load();
    }

    [Fact]
    public void After_missed_days_the_next_gift_of_the_round_is_offered_and_the_first_round_comes_once()
    {
        using var play = Begin(wins: 2);
        Assert.Equal((true, true), (Gifts.IsFirstDailyReward, Gifts.CanShowDailyRewardBtn));
        foreach (var day in new[] { 1, 2, 3 })
        {
            Assert.True(Gifts.DailyRewardIsToday(day));
            Gifts.ClaimToday(byRvAds: false);
            Assert.False(Gifts.CanShowDailyReward);
            // The third day skips this restart, so the gap that follows is exactly three days.
            if (day < 3) RestartAfter(play, 1);
        }
        RestartAfter(play, 3);
        Assert.True(Gifts.CanShowDailyReward);
        // Three days of absence cost nothing: gift 4 is claimable, not gift 6.
        Assert.Equal(Enumerable.Repeat(DailyRewardDayState.eFinished,
            3).Append(DailyRewardDayState.eClaimable).Concat(Enumerable.Repeat(DailyRewardDayState.eFuture, 3)),
            Enumerable.Range(1, 7).Select(Gifts.GetDayState));

        var rounds = ConfigManager.GetDailyRewardData().Max(static row => row.Round);
        var seen = new List<int>();
        // With 3 rounds this runs to day 35. Days 8, 15, 22 and 29 open a round and must give 2,
        // 3, 2, 3, so round 1 doesn't return.
        for (var day = 4; day <= 7 * (rounds + 2); day++)
        {
            if (day % 7 == 1) seen.Add(Gifts.todayConfig!.Round);
            Assert.Equal((day - 1) % 7 + 1, Gifts.todayConfig!.Days);
            Gifts.ClaimToday(byRvAds: false);
            RestartAfter(play, 1);
        }
        Assert.Equal(Enumerable.Range(2, rounds - 1).Append(2).Append(3), seen);
    }

    [Fact]
    public void A_day_pays_once_by_itself_and_once_more_for_a_video()
    {
        using var play = Begin(wins: 2);
        var (before, coins) = (Coins, Gifts.todayConfig!.Coins);
        Assert.Equal(coins, Gifts.ClaimToday(byRvAds: false)[ItemConst.GoldID].Count);
        Assert.Empty(Gifts.ClaimToday(byRvAds: false));
        Assert.Equal(coins, Gifts.ClaimToday(byRvAds: true)[ItemConst.GoldID].Count);
        Assert.Empty(Gifts.ClaimToday(byRvAds: true));
        Assert.Equal(before + 2 * coins, Coins);

        RestartAfter(play, 2);
        Gifts.ClaimToday(byRvAds: false);
        RestartAfter(play, 1);
        var (diamonds, today) = (CountOf(ItemConst.Diamond), Gifts.todayConfig!.Diamond);
        // A first claim by video pays the free part and the extra part together, hence twice the
        // amount.
        Assert.Equal(2 * today, Gifts.ClaimToday(byRvAds: true)[ItemConst.Diamond].Count);
        Assert.Equal(diamonds + 2 * today, CountOf(ItemConst.Diamond));

        // A clock that was set back gives nothing twice.
        play.Days(-2);
        play.Restart();
        play.Load();
        Assert.Equal((false, 0), (Gifts.CanShowDailyReward, Gifts.ClaimToday(byRvAds: false).Count));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void After_a_start_with_the_clock_ahead_the_round_goes_on_with_its_next_gift(bool isClaimedThere)
    {
        using var play = Begin(wins: 2);
        Gifts.ClaimToday(byRvAds: false);
        RestartAfter(play, 1);
        Gifts.ClaimToday(byRvAds: false);
        // The jumps of 400 and -399 days leave the clock one day after the second claim. Gift 3 is
        // then due, or gift 4 if gift 3 was taken in the future.
        RestartAfter(play, 400);
        if (isClaimedThere) Gifts.ClaimToday(byRvAds: false);
        RestartAfter(play, -399);
        Assert.Equal((true, isClaimedThere ? 4 : 3), (Gifts.CanShowDailyReward, Gifts.todayConfig!.Days));
        Gifts.ClaimToday(byRvAds: false);
        RestartAfter(play, 1);
        Assert.Equal((true, isClaimedThere ? 5 : 4), (Gifts.CanShowDailyReward, Gifts.todayConfig!.Days));
    }

    [Fact]
    public void A_gift_that_is_paid_after_midnight_takes_nothing_from_the_next_days()
    {
        using var play = Begin(wins: 2);
        Gifts.ClaimToday(byRvAds: false);
        play.SetClock("2026-12-26 00:00:01");
        Gifts.ClaimToday(byRvAds: true);
        // The late claim must leave gift 2 finished, and gift 3 must not become claimable early.
        Assert.Equal([DailyRewardDayState.eFinished, DailyRewardDayState.eFinished, DailyRewardDayState.eFuture], Enumerable.Range(1, 3).Select(Gifts.GetDayState));
    }

    [Fact]
    public void The_next_gift_is_offered_when_midnight_passes_during_the_game()
    {
        using var play = Begin(wins: 2, at: "2026-12-24 23:59:00");
        Gifts.ClaimToday(byRvAds: true);
        Assert.False(Gifts.CanShowDailyReward);
        // 90 seconds from 23:59:00 end at 00:00:30. No restart follows, so the running game has to
        // notice the new day.
        play.Step(90);
        Assert.Equal((true, 2), (Gifts.CanShowDailyReward, Gifts.todayConfig!.Days));
    }

    [Fact]
    public void A_pack_that_comes_once_is_taken_once()
    {
        using var play = Begin();
        var shop = Root.ShopCtrl;
        var offered = shop.GetAllShopItemData();
        Assert.Equal(offered.Select(static product => product.NormalShowIndex).Order(), offered.Select(static product => product.NormalShowIndex));
        Assert.DoesNotContain(shop.GetMiniGameIAPPigItem(), offered);
        // The first item has to be gold, because the test measures the grant by the coin balance.
        var pack = offered.First(static product => product.IsOnce && product.items[0].ID == ItemConst.GoldID);
        var before = Coins;
        Assert.True(shop.Grant(pack));
        Assert.False(shop.Grant(pack));
        Assert.Equal(before + pack.items[0].Count, Coins);
        play.Restart();
        play.Load();
        // The list comes from the restarted game, so packs are compared by id and not as objects.
        Assert.DoesNotContain(pack.productId, Root.ShopCtrl.GetAllShopItemData().Select(static product => product.productId));
        Assert.Equal(before + pack.items[0].Count, Coins);
    }
}
