/*
 * Tests the gifts of the day by claiming them while the clock moves forward, backward or across
 * midnight. Most tests start with two wins, claim through DailyGifts, and then let the game notice
 * the new date, either by a restart or by calling OnEnterNewLocalDay. The gifts run in rounds of
 * seven days that advance with the claims and not with the calendar. The last test covers shop
 * packs that can be had only once.
 */
using Coralby.Engine;
using Coralby.Game.Config;
using Coralby.Game.Home;
using Coralby.Game.Player;
using Coralby.Game.Screens;
using Coralby.Game.Tests.Start;
using static Coralby.Game.Tests.HeadlessGame;

namespace Coralby.Game.Tests.Home;

public class DailyGiftTests
{
    /// <summary>
    /// Looks the controller up at each use, so that a test doesn't go on with one from before a
    /// restart.
    /// </summary>
    static DailyRewardCtrl DailyGifts => Logic.dailyRewardCtrl;

    /// <summary>
    /// Includes prizes that haven't been shown yet, so a gift counts as soon as it is claimed.
    /// </summary>
    static int GetItemCount(int item) => Logic.PlayerPropertyCtrl.GetItemCount(item, isAddTemp: true);

    /// <summary>Moves the clock by whole days, and starts the game again.</summary>
    static void RestartAfter(TestPlay play, int days)
    {
        // The clock has to move before the restart, so that the game loads with the new date.
        play.Days(days);
        play.Restart();
        play.Load();
    }

    [Fact]
    public void The_tip_about_a_later_fish_survives_a_double_click_and_closes_at_the_next_tap()
    {
        using var play = Preview.Open("DailyRewardUI");
        play.Step(2);
        var fish = play.World.Root.FindAll<BoxItemController>(activeOnly: true).Find(static box => box.data!.Days == 7)!.Node;
        // No time passes between these two taps, so they act as a double click. The second must
        // not close the tip that the first one opened.
        play.Tap(fish);
        play.Tap(fish);
        play.Step(1);
        Assert.True(GlobalRewardsTip.Instance!.isShowInView);
        play.Tap(fish);
        play.Step(1);
        Assert.False(GlobalRewardsTip.Instance.isShowInView);
    }

    [Fact]
    public void A_player_who_misses_days_still_gets_every_gift_and_the_first_round_comes_only_once()
    {
        using var play = Begin(wins: 2);
        Assert.Equal((true, false), (DailyGifts.IsFirstDailyReward, DailyGifts.CanShowDailyRewardBtn));
        foreach (var day in new[] { 1, 2, 3 })
        {
            Assert.True(DailyGifts.DailyRewardIsToday(day));
            DailyGifts.ClaimToday(byRvAds: false);
            Assert.Equal((false, true), (DailyGifts.CanShowDailyReward, DailyGifts.CanShowDailyRewardBtn));
            // There is no restart after the third claim, so the jump below starts on the day of
            // that claim and really skips days.
            if (day < 3) RestartAfter(play, 1);
        }
        RestartAfter(play, 3);
        Assert.True(DailyGifts.CanShowDailyReward);
        // Three days later only the fourth gift is claimable. The days that were missed neither
        // use up gifts nor start the round again.
        Assert.Equal(Enumerable.Repeat(DailyRewardDayState.eFinished,
            3).Append(DailyRewardDayState.eClaimable).Concat(Enumerable.Repeat(DailyRewardDayState.eFuture, 3)),
            Enumerable.Range(1, 7).Select(DailyGifts.GetDayState));

        var rounds = ConfigManager.GetDailyRewardData().Max(static row => row.Round);
        var seen = new List<int>();
        // Here day counts gifts, not dates, and three are already claimed. The loop runs two weeks
        // beyond the configured rounds to see what follows the last one.
        for (var day = 4; day <= 7 * (rounds + 2); day++)
        {
            if (day % 7 == 1) seen.Add(DailyGifts.todayConfig!.Round);
            // Maps the count to a place in the week: gift 7 is day 7, gift 8 is day 1 again.
            Assert.Equal((day - 1) % 7 + 1, DailyGifts.todayConfig!.Days);
            DailyGifts.ClaimToday(byRvAds: false);
            RestartAfter(play, 1);
        }
        // With three rounds, for example, the weeks starting at gifts 8, 15, 22 and 29 show rounds
        // 2, 3, 2 and 3. Round 1 doesn't come back.
        Assert.Equal(Enumerable.Range(2, rounds - 1).Append(2).Append(3), seen);
    }

    [Fact]
    public void A_daily_gift_is_paid_once_and_a_second_time_for_a_video()
    {
        using var play = Begin(wins: 2);
        var (before, coins) = (Coins, DailyGifts.todayConfig!.Coins);
        // The free claim and the claim for a video each pay the full amount once. Repeating either
        // returns an empty result, so the total is twice the configured coins.
        Assert.Equal(coins, DailyGifts.ClaimToday(byRvAds: false)[ItemConst.GoldID].Count);
        Assert.Empty(DailyGifts.ClaimToday(byRvAds: false));
        Assert.Equal(coins, DailyGifts.ClaimToday(byRvAds: true)[ItemConst.GoldID].Count);
        Assert.Empty(DailyGifts.ClaimToday(byRvAds: true));
        Assert.Equal(before + 2 * coins, Coins);

        RestartAfter(play, 2);
        DailyGifts.ClaimToday(byRvAds: false);
        RestartAfter(play, 1);
        var (diamonds, today) = (GetItemCount(ItemConst.Diamond), DailyGifts.todayConfig!.Diamond);
        // This is day 3, and nothing has been claimed on it yet. A video watched first pays the
        // free gift as well, so the single claim brings the double amount.
        Assert.Equal(2 * today, DailyGifts.ClaimToday(byRvAds: true)[ItemConst.Diamond].Count);
        Assert.Equal(diamonds + 2 * today, GetItemCount(ItemConst.Diamond));
    }

    [Theory]
    [InlineData(-2)]
    [InlineData(-400)]
    public void A_clock_that_is_behind_for_a_moment_gives_no_gift_and_changes_nothing(int days)
    {
        using var play = Begin(wins: 2);
        DailyGifts.ClaimToday(byRvAds: false);
        RestartAfter(play, 1);
        DailyGifts.ClaimToday(byRvAds: true);
        // Two days back is already before the first claim. Neither the wrong date nor the return
        // to the right one may offer a gift, and the next real day goes on with day 3.
        RestartAfter(play, days);
        Assert.Equal((false, 0), (DailyGifts.CanShowDailyReward, DailyGifts.ClaimToday(byRvAds: true).Count));
        RestartAfter(play, -days);
        Assert.Equal((false, 0), (DailyGifts.CanShowDailyReward, DailyGifts.ClaimToday(byRvAds: true).Count));
        RestartAfter(play, 1);
        Assert.Equal((true, 3), (DailyGifts.CanShowDailyReward, DailyGifts.todayConfig!.Days));
    }

    [Fact]
    public void A_tap_on_the_gift_while_the_clock_is_behind_does_not_cost_the_fish_of_day_seven()
    {
        using var play = Begin(wins: 2);
        // Six claims on six days lead to the seventh, whose gift holds a fish.
        for (var day = 1; day < 7; day++)
        {
            DailyGifts.ClaimToday(byRvAds: false);
            RestartAfter(play, 1);
        }
        var fish = DailyGifts.todayConfig!.FishID;
        // The clock moves without a restart, so the controller meets a date on which the gift of
        // day six has already been claimed.
        play.Days(-1);
        DailyGifts.FixSaveWhenTodayItemIsNull();
        play.Days(1);
        Assert.Equal((true, fish), (DailyGifts.CanShowDailyReward, DailyGifts.GetTodayFishRewardId()));
    }

    [Theory]
    [InlineData(400, false)]
    [InlineData(400, true)]
    [InlineData(30, true)]
    public void After_a_clock_that_was_far_ahead_is_set_right_the_gifts_go_on_the_day_after_a_win(int daysAhead, bool isClaimedOnWrongDay)
    {
        using var play = Begin(wins: 2);
        DailyGifts.ClaimToday(byRvAds: false);
        RestartAfter(play, 1);
        DailyGifts.ClaimToday(byRvAds: false);
        RestartAfter(play, daysAhead);
        if (isClaimedOnWrongDay) DailyGifts.ClaimToday(byRvAds: false);
        RestartAfter(play, -daysAhead);
        // The win happens on the corrected date. It brings no gift on the same day, but from the
        // next day on the gifts must continue.
        Win();
        Assert.False(DailyGifts.CanShowDailyReward);
        // A gift claimed on the wrong date is used up, so the series continues with day 4.
        // Otherwise day 3 is still to come.
        for (var day = isClaimedOnWrongDay ? 4 : 3; day <= 5; day++)
        {
            // Midnight passes while the game is open.
            play.Days(1);
            // Advancing the clock doesn't run the game, so the test has to report the new day
            // itself.
            DailyGifts.OnEnterNewLocalDay();
            Assert.Equal((true, day), (DailyGifts.CanShowDailyReward, DailyGifts.todayConfig!.Days));
            DailyGifts.ClaimToday(byRvAds: false);
        }
    }

    [Fact]
    public void A_gift_offered_by_a_clock_that_was_far_ahead_cannot_be_claimed_after_a_win_and_comes_the_next_day()
    {
        using var play = Begin(wins: 2);
        DailyGifts.ClaimToday(byRvAds: false);
        play.Days(30);
        // Makes the controller offer the second gift on the wrong date. After the clock is set
        // right and a deal is won, that offer must be withdrawn but not lost: it returns as day 2
        // on the next day.
        DailyGifts.OnEnterNewLocalDay();
        play.Days(-30);
        Win();
        Assert.Equal((false, 0), (DailyGifts.CanShowDailyRewardBtn, DailyGifts.ClaimToday(byRvAds: true).Count));
        play.Days(1);
        DailyGifts.OnEnterNewLocalDay();
        Assert.Equal((true, 2), (DailyGifts.CanShowDailyReward, DailyGifts.todayConfig!.Days));
    }

    [Fact]
    public void A_deal_won_while_the_clock_is_weeks_behind_brings_no_second_gift_on_the_same_day()
    {
        using var play = Begin(wins: 2);
        DailyGifts.ClaimToday(byRvAds: true);
        play.Days(-10);
        // Winning ten days before the last claim must not make the game forget that claim once the
        // date is right again.
        Win();
        play.Days(10);
        DailyGifts.OnEnterNewLocalDay();
        Assert.Equal((false, 0), (DailyGifts.CanShowDailyReward, DailyGifts.ClaimToday(byRvAds: true).Count));
        play.Days(1);
        DailyGifts.OnEnterNewLocalDay();
        Assert.Equal((true, 2), (DailyGifts.CanShowDailyReward, DailyGifts.todayConfig!.Days));
    }

    [Fact]
    public void A_gift_claimed_just_after_midnight_leaves_the_gift_of_the_next_day_untouched()
    {
        using var play = Begin(wins: 2);
        DailyGifts.ClaimToday(byRvAds: false);
        // The game isn't told about the new day, so the claim has to notice the date itself. It
        // takes the second gift, and the third stays in the future although a calendar day was
        // skipped.
        play.SetClock("2026-12-26 00:00:01");
        DailyGifts.ClaimToday(byRvAds: true);
        Assert.Equal([DailyRewardDayState.eFinished, DailyRewardDayState.eFinished, DailyRewardDayState.eFuture],
            Enumerable.Range(1, 3).Select(DailyGifts.GetDayState));
    }

    [Fact]
    public void The_next_gift_is_offered_when_midnight_passes_during_the_game()
    {
        using var play = Begin(wins: 2, startTime: "2026-12-24 23:59:00");
        DailyGifts.ClaimToday(byRvAds: true);
        Assert.False(DailyGifts.CanShowDailyReward);
        // Ninety seconds from 23:59:00 end at 00:00:30. The game runs this time, so it finds the
        // new day without help from the test.
        play.Step(90);
        Assert.Equal((true, 2), (DailyGifts.CanShowDailyReward, DailyGifts.todayConfig!.Days));
    }

    [Fact]
    public void A_pack_that_is_offered_only_once_cannot_be_taken_twice()
    {
        using var play = Begin();
        var shop = Logic.ShopCtrl;
        var offered = shop.GetAllShopItemData();
        // Compares the list with a sorted copy of itself: the shop must already return its
        // products in the order of NormalShowIndex.
        Assert.Equal(offered.Select(static product => product.NormalShowIndex).Order(), offered.Select(static product => product.NormalShowIndex));
        Assert.DoesNotContain(shop.GetMiniGameIAPPigItem(), offered);
        // A pack whose first item is coins is chosen so that the balance shows whether it was
        // paid.
        var pack = offered.First(static product => product.IsOnce && product.items[0].ID == ItemConst.GoldID);
        var before = Coins;
        Assert.True(shop.Grant(pack));
        Assert.False(shop.Grant(pack));
        Assert.Equal(before + pack.items[0].Count, Coins);
        // After the restart the pack must be missing from the shop and the coins unchanged, so
        // both have to be in the saved data.
        play.Restart();
        play.Load();
        Assert.DoesNotContain(pack.productId, Logic.ShopCtrl.GetAllShopItemData().Select(static product => product.productId));
        Assert.Equal(before + pack.items[0].Count, Coins);
    }
}
