/*
 * Tests the weekly board and the calendar of daily deals without any screen: counting won deals,
 * paying rewards, changing weeks and restoring saved data. A deal is started and passed through
 * the game logic, which updates both the weekly and the daily controller. Tests move the clock,
 * restart and load, or call EnterWeeklyChallenge, and then check what has survived. A change of
 * week is noticed on entering the challenge or on loading, not by setting the clock alone.
 */
using Coralby.Game.Events;
using Coralby.Game.Player;
using static Coralby.Game.Tests.HeadlessGame;

namespace Coralby.Game.Tests.Events;

public class ChallengeModelTests
{
    /// <summary>
    /// Both controllers are looked up through Logic on each access, so after a restart and load the
    /// tests see the current ones.
    /// </summary>
    static WeeklyChallengeCtrl WeeklyChallenge => Logic.WeeklyChallengeCtrl;

    static DailyChallengeCtrl Days => Logic.DailyChallengeCtrl;

    /// <summary>Wins the next deals of a day, Monday being 0. Returns the record of the last one.</summary>
    static DailyChallengeDayData Win(int day, int dealCount = 1)
    {
        // Stays null if dealCount is 0, so callers must ask for at least one deal.
        DailyChallengeDayData record = null!;
        for (; dealCount > 0; dealCount--)
        {
            // Fetched again for each deal, so that the record stands at the next deal of the day.
            record = WeeklyChallenge.GetDailyChallengeDayData(WeeklyChallenge.GetDayData(day)!);
            Logic.BeginLevel(new());
            Logic.DailyChallengeProgressStart(record);
            Logic.DailyChallengePassLevel(new(), new(), new(), record);
            // A won deal is held back from the day's finished count while it is in this cache.
            // Without clearing it, the wins made here wouldn't complete a day.
            WeeklyChallenge.ClearLevelPassCacheData();
        }
        return record;
    }

    [Fact]
    public void A_won_deal_counts_at_once_and_its_medal_appears_with_the_weekly_page_or_the_next_start()
    {
        using var play = Begin(wins: 5);
        var thursday = WeeklyChallenge.GetDailyChallengeDayData(WeeklyChallenge.GetDayData(3)!);
        // The first argument is month * 100 + day, so 1224 is 24 December, and the second is the
        // deal's index from 0.
        Assert.Equal((DailyChallengeEnterLevel.LevelOne, Days.GetLevelSeed(1224, 0)), (thursday.enterLevel, Days.GetLevelSeed(thursday)));
        Assert.True(Days.CheckFirstEnter(thursday) && WeeklyChallenge.CheckFirstEnter(3, 0));
        Logic.DailyChallengeProgressStart(thursday);
        Assert.False(Days.CheckFirstEnter(thursday) || WeeklyChallenge.CheckFirstEnter(3, 0));
        Logic.DailyChallengePassLevel(new(), new(), new(), thursday);
        Assert.Equal((3, 0, Days.GetLevelSeed(1224, 0)),
            (WeeklyChallenge.GetLevelPassCacheData().dayIndex, WeeklyChallenge.GetLevelPassCacheData().levelIndex,
                WeeklyChallenge.GetLevelPassCacheData().seed));
        // The weekly page still counts 0 because the win waits in the cache for its medal, while
        // the count for today's view is already 1.
        Assert.Equal((0, 1, "2026_12_24_4_1_0_0_1"),
            (WeeklyChallenge.GetDayData(3)!.finishedLevelCount, WeeklyChallenge.GetTodayFinishedLevelCountForView(),
                Days.GetDayData(2026, 12, 24).ToSaveData()));

        // The cache was never cleared, so it is the restart that moves the win into the finished
        // count.
        play.Restart();
        play.Load();
        Assert.Equal((1, 1, 1),
            (WeeklyChallenge.GetDayData(3)!.finishedLevelCount, WeeklyChallenge.GetTodayFinishedLevelCountForView(),
                Days.GetDayData(2026, 12, 24).FinishedLevelCount()));
        // Passing the same deal again, even with a record from before the restart, must not count
        // twice.
        Days.OnLevelPass(thursday);
        Assert.Equal(1, Days.GetDayData(2026, 12, 24).FinishedLevelCount());
    }

    [Fact]
    public void Completing_days_pays_coins_and_a_fish_once_a_week()
    {
        using var play = Begin(wins: 5);
        for (var day = 0; day < WeeklyChallenge.SmallRewardCost; day++)
        {
            // Checked before each day, so the reward can't be claimed even one day short of its
            // cost.
            Assert.False(WeeklyChallenge.CanClaimSmallReward());
            Win(day, 3);
        }
        var before = Coins;
        // Tuple elements are evaluated from left to right: the first claim pays, the second is
        // refused, and the fish still needs more days.
        Assert.Equal((true, false, false),
            (WeeklyChallenge.ClaimSmallReward(), WeeklyChallenge.ClaimSmallReward(), WeeklyChallenge.ClaimFinalFishReward()));
        Assert.Equal(before + 500, Coins);
        for (var day = WeeklyChallenge.SmallRewardCost; day < WeeklyChallenge.FinalRewardCost; day++) Win(day, 3);
        var fish = WeeklyChallenge.GetFinalRewardFishId();
        Assert.Equal((true, false), (WeeklyChallenge.ClaimFinalFishReward(), WeeklyChallenge.ClaimFinalFishReward()));
        Assert.True(Logic.AquariumController.IsHaveFish(fish));
        play.Restart();
        play.Load();
        Assert.False(WeeklyChallenge.ClaimSmallReward() || WeeklyChallenge.ClaimFinalFishReward());

        // Seven days later it is the next week, in which the small reward can be earned again.
        play.Days(7);
        WeeklyChallenge.EnterWeeklyChallenge();
        for (var day = 0; day < WeeklyChallenge.SmallRewardCost; day++) Win(day, 3);
        Assert.True(WeeklyChallenge.ClaimSmallReward());
    }

    /// <summary>
    /// One zone is ahead of UTC and the other behind it, yet the same clock times must give the
    /// same change of week in both.
    /// </summary>
    [Theory]
    [InlineData("Pacific/Auckland")]
    [InlineData("America/Los_Angeles")]
    public void Every_Monday_by_the_players_own_clock_brings_a_new_board_and_the_next_fish(string timeZone)
    {
        using var play = Begin(wins: 5, startTime: "2026-12-23 15:30:00", timeZone: timeZone);
        var fish = WeeklyChallenge.GetFinalRewardFishId();
        Win(2, 3);
        play.SetClock("2026-12-27 23:59:00");
        WeeklyChallenge.EnterWeeklyChallenge();
        // One minute before Monday the board of the first cycle is still there, with its one
        // finished day.
        Assert.Equal((1, 1), (WeeklyChallenge.CalculateActivityCycleId(), WeeklyChallenge.GetFinishedDayCountInWeek()));
        play.SetClock("2026-12-28 00:00:01");
        WeeklyChallenge.EnterWeeklyChallenge();
        Assert.Equal((2, 0, false), (WeeklyChallenge.CalculateActivityCycleId(), WeeklyChallenge.GetFinishedDayCountInWeek(),
            fish == WeeklyChallenge.GetFinalRewardFishId()));

        var next = WeeklyChallenge.GetFinalRewardFishId();
        play.SetClock("2027-01-25 09:00:00");
        WeeklyChallenge.EnterWeeklyChallenge();
        // 25 January is four weeks after 28 December, so the cycle is 2 + 4 = 6 even though the
        // weeks between were never entered.
        Assert.Equal((6, false), (WeeklyChallenge.CalculateActivityCycleId(), next == WeeklyChallenge.GetFinalRewardFishId()));
    }

    [Fact]
    public void After_the_clock_was_ahead_new_weeks_still_begin_and_no_week_pays_twice()
    {
        using var play = Begin(wins: 5, startTime: "2028-05-01 12:00:00");
        WeeklyChallenge.EnterWeeklyChallenge();
        for (var day = 0; day < 3; day++) Win(day, 3);
        Assert.True(WeeklyChallenge.ClaimSmallReward());
        play.SetClock("2026-12-24 12:00:00");
        WeeklyChallenge.EnterWeeklyChallenge();
        // Going back in time keeps the board and its claimed state. A fresh board here would let
        // the player collect the reward twice.
        Assert.Equal((3, false), (WeeklyChallenge.GetFinishedDayCountInWeek(), WeeklyChallenge.ClaimSmallReward()));
        play.SetClock("2026-12-28 00:10:00");
        WeeklyChallenge.EnterWeeklyChallenge();
        Assert.Equal(0, WeeklyChallenge.GetFinishedDayCountInWeek());
        // For a player who travels west, it is Sunday again.
        Win(0, 3);
        play.SetClock("2026-12-27 20:00:00");
        WeeklyChallenge.EnterWeeklyChallenge();
        play.SetClock("2026-12-28 08:00:00");
        WeeklyChallenge.EnterWeeklyChallenge();
        // The Monday board with its one finished day survives the trip back to Sunday, so the
        // second arrival of the same Monday doesn't clear it.
        Assert.Equal(1, WeeklyChallenge.GetFinishedDayCountInWeek());
    }

    [Theory]
    [InlineData("2026-12-19 12:00:00")]
    [InlineData("2020-01-01 12:00:00")]
    public void A_start_with_a_clock_that_is_behind_costs_no_progress_of_the_week(string wrongTime)
    {
        using var play = Begin(wins: 5, startTime: "2026-12-17 12:00:00");
        for (var day = 0; day < 3; day++) Win(day, 3);
        WeeklyChallenge.EnterWeeklyChallenge();
        // A real change of week: the three days won before it don't count towards the new board.
        play.SetClock("2026-12-24 12:00:00");
        WeeklyChallenge.EnterWeeklyChallenge();
        var fish = WeeklyChallenge.GetFinalRewardFishId();
        for (var day = 0; day < 3; day++) Win(day, 3);
        Win(3);
        foreach (var at in new[] { wrongTime, "2026-12-24 13:00:00", wrongTime, "2026-12-25 13:00:00" })
        {
            // The clock is set before the restart, so the loading itself already happens at the
            // wrong time. One wrong time lies in the week before, the other years before the first
            // win.
            play.SetClock(at);
            play.Restart();
            play.Load();
            WeeklyChallenge.EnterWeeklyChallenge();
        }
        Assert.Equal((3, 1, fish), (WeeklyChallenge.GetFinishedDayCountInWeek(), WeeklyChallenge.GetDayData(3)!.finishedLevelCount,
            WeeklyChallenge.GetFinalRewardFishId()));
        Assert.True(WeeklyChallenge.ClaimSmallReward());
    }

    [Fact]
    public void Rewards_of_the_week_that_nobody_has_taken_are_gone_on_Monday()
    {
        using var play = Begin(wins: 5, startTime: "2026-12-27 23:55:00");
        // Days 3 to 6 are Thursday to Sunday, four complete days, enough for both rewards.
        for (var day = 3; day < 7; day++) Win(day, 3);
        Assert.True(WeeklyChallenge.CanClaimSmallReward() && WeeklyChallenge.CanClaimFinalFishReward());
        play.SetClock("2026-12-28 00:05:00");
        play.Restart();
        play.Load();
        // Loading alone has changed the week here, without a call of EnterWeeklyChallenge.
        Assert.Equal((0, false, false), (WeeklyChallenge.GetFinishedDayCountInWeek(), WeeklyChallenge.CanClaimSmallReward(),
            WeeklyChallenge.CanClaimFinalFishReward()));
    }

    [Fact]
    public void The_third_deal_of_a_day_turns_three_cards_whatever_the_player_has_chosen()
    {
        using var play = Begin(wins: 5);
        foreach (var isDraw3 in new[] { false, true })
        {
            Logic.PlayerSettingCtrl.IsDraw3 = isDraw3;
            for (var deal = 0; deal < 3; deal++)
            {
                var day = Days.GetDayData(2027, 2, 28);
                day.enterLevel = (DailyChallengeEnterLevel)(deal + 1);
                var table = new DailyChallengeGameUIData { DailyChallengeCtrl = Logic.GetDailyChallengePlayCtrl(), dailyLevelData = day };
                table.DailyChallengeCtrl.StartLevel(table.levelID, table);
                var dealt = table.DailyChallengeCtrl.solitaireParam;
                // Only the deal with index 2 turns three cards, and the first two turn one even if
                // the player has chosen three. The level ID is the date followed by the deal's
                // number, so the third deal of 28 February 2027 is 202702283.
                Assert.Equal((deal == 2, Days.GetLevelSeed(228, deal), 202702280 + deal + 1),
                    (dealt.isDraw3, dealt.curSeed, table.DailyChallengeCtrl.currentLevelID));
            }
        }
    }

    [Fact]
    public void Neither_damaged_data_of_one_day_nor_a_wrong_clock_affects_the_other_days()
    {
        using var play = Begin();
        var saved = """{"version":200,"registerTime":{"Year":2026,"Month":3,"Id":20260315,"Day":15},"openedData":{"20261201":"2026_12_1_2_1_1_1_0","20261202":"2026_12_x","20261203":"2026_12_3_4_1_0_0_1","20261031":"2026_10_31_6_1_1_1_0"}}""";
        // Recovery still returns true: the damaged entry is reported and left out, and the other
        // days are kept.
        play.ExpectError("2026_12_x");
        // The data is loaded and saved again with the clock 100 days ahead, then loaded with the
        // right clock, so a loss in either direction would show in the totals below.
        play.Days(100);
        Assert.True(Days.RecoverSaveData(saved));
        play.Days(-100);
        Assert.True(Days.RecoverSaveData(Days.SaveContent));
        var december = Days.GetMonthData(2026, 12);
        // The entry of 3 December ends like the one in the first test whose medal hadn't appeared
        // yet, which is why four deals are passed but only three displayed.
        Assert.Equal((4, 3, 25, true, false),
            (december.totalPassLevel, december.displayTotalPassLevel, december.unopendDay, december.hasPreviousMonth, december.hasNextMonth));
        var november = Days.GetPerMonthData(december);
        Assert.Equal((11, 30, false, true, 30),
            (november.Month, november.defaultChooseDay.Day, november.hasPreviousMonth, november.hasNextMonth, november.totalDayInMonth));
        Days.RefreshAndSaveMonthGetRewardData(2026, 12, december.monthRewardDatas[0]);
        // Saved and loaded once more, so the claim is read from the stored text and not from
        // memory.
        Assert.True(Days.RecoverSaveData(Days.SaveContent));
        Assert.Equal([RewardClaimState.Claimed, RewardClaimState.Lock, RewardClaimState.Lock],
            Days.GetMonthData(2026, 12).monthRewardDatas.Select(static reward => reward.claimState));
    }

    [Fact]
    public void Calendar_rewards_that_a_new_player_has_claimed_stay_claimed()
    {
        using var play = Begin();
        // No deal is won in this test first, so the claim has to be saved even without one.
        Days.RefreshAndSaveMonthGetRewardData(2026, 12, Days.GetMonthData(2026, 12).monthRewardDatas[0]);
        Assert.True(Days.RecoverSaveData(Days.SaveContent));
        Assert.Equal(RewardClaimState.Claimed, Days.GetMonthData(2026, 12).monthRewardDatas[0].claimState);
    }
}
