using Coralby.Game.Events;
using Coralby.Game.Player;
using static Coralby.Game.Tests.Games;

namespace Coralby.Game.Tests.Events;

public class ChallengeModelTests
{
    static WeeklyChallengeCtrl Week => Root.WeeklyChallengeCtrl;

    static DailyChallengeCtrl Days => Root.DailyChallengeCtrl;

    /// <summary>Wins the next deals of a day, Monday being 0. Returns the record of the last one.</summary>
    static DailyChallengeDayData Win(int day, int deals = 1)
    {
        DailyChallengeDayData record = null!;
        for (; deals > 0; deals--)
        {
            record = Week.GetDailyChallengeDayData(Week.GetDayData(day)!);
            Root.BeginLevel(new());
            Root.DailyChallengeProgressStart(record);
            Root.DailyChallengePassLevel(new(), new(), new(), record);
            Week.ClearLevelPassCacheData();
        }
        return record;
    }

    [Fact]
    public void A_won_deal_counts_at_once_and_its_medal_comes_when_the_page_of_the_week_opens()
    {
        using var play = Begin(wins: 5);
        var thursday = Week.GetDailyChallengeDayData(Week.GetDayData(3)!);
        Assert.Equal((DailyChallengeEnterLevel.LevelOne, Days.GetLevelSeed(1224, 0)), (thursday.enterLevel, Days.GetLevelSeed(thursday)));
        Assert.True(Days.CheckFirstEnter(thursday) && Week.CheckFirstEnter(3, 0));
        Root.DailyChallengeProgressStart(thursday);
        Assert.False(Days.CheckFirstEnter(thursday) || Week.CheckFirstEnter(3, 0));
        Root.DailyChallengePassLevel(new(), new(), new(), thursday);
        Assert.Equal((3, 0, Days.GetLevelSeed(1224, 0)),
            (Week.GetLevelPassCacheData().dayIndex, Week.GetLevelPassCacheData().levelIndex, Week.GetLevelPassCacheData().seed));
        Assert.Equal((0, 1, "2026_12_24_4_1_0_0_1"),
            (Week.GetDayData(3)!.finishedLevelCount, Week.GetTodayFinishedLevelCountForView(), Days.GetDayData(2026, 12, 24).ToSaveData()));

        play.Restart();
        play.Load();
        Week.ClearLevelPassCacheData();
        Assert.Equal((1, 1, 1),
            (Week.GetDayData(3)!.finishedLevelCount, Week.GetTodayFinishedLevelCountForView(), Days.GetDayData(2026, 12, 24).FinishedLevelCount()));
        Days.OnLevelPass(thursday);
        Assert.Equal(1, Days.GetDayData(2026, 12, 24).FinishedLevelCount());
    }

    [Fact]
    public void Solved_days_pay_coins_and_the_fish_once_a_week()
    {
        using var play = Begin(wins: 5);
        for (var day = 0; day < Week.SmallRewardCost; day++)
        {
            Assert.False(Week.CanClaimSmallReward());
            Win(day, 3);
        }
        var before = Coins;
        Assert.Equal((true, false, false), (Week.ClaimSmallReward(), Week.ClaimSmallReward(), Week.ClaimFinalFishReward()));
        Assert.Equal(before + 500, Coins);
        for (var day = Week.SmallRewardCost; day < Week.FinalRewardCost; day++) Win(day, 3);
        var fish = Week.GetFinalRewardFishId();
        Assert.Equal((true, false), (Week.ClaimFinalFishReward(), Week.ClaimFinalFishReward()));
        Assert.True(Root.AquariumController.IsHaveFish(fish));
        play.Restart();
        play.Load();
        Assert.False(Week.ClaimSmallReward() || Week.ClaimFinalFishReward());

        play.Days(7);
        Week.EnterWeeklyChallenge();
        for (var day = 0; day < Week.SmallRewardCost; day++) Win(day, 3);
        Assert.True(Week.ClaimSmallReward());
    }

    [Theory]
    [InlineData("Pacific/Auckland")]
    [InlineData("America/Los_Angeles")]
    public void Every_Monday_by_the_players_own_clock_brings_a_new_board_and_the_next_fish(string zone)
    {
        using var play = Begin(wins: 5, at: "2026-12-23 15:30:00", zone: zone);
        var fish = Week.GetFinalRewardFishId();
        Win(2, 3);
        play.SetClock("2026-12-27 23:59:00");
        Week.EnterWeeklyChallenge();
        Assert.Equal((1, 1), (Week.CalculateActivityCycleId(), Week.GetFinishedDayCountInWeek()));
        play.SetClock("2026-12-28 00:00:01");
        Week.EnterWeeklyChallenge();
        Assert.Equal((2, 0, false), (Week.CalculateActivityCycleId(), Week.GetFinishedDayCountInWeek(), fish == Week.GetFinalRewardFishId()));

        var next = Week.GetFinalRewardFishId();
        play.SetClock("2027-01-25 09:00:00");
        Week.EnterWeeklyChallenge();
        Assert.Equal((6, false), (Week.CalculateActivityCycleId(), next == Week.GetFinalRewardFishId()));
    }

    [Fact]
    public void A_clock_that_was_ahead_stops_no_week_and_pays_none_twice()
    {
        using var play = Begin(wins: 5, at: "2028-05-01 12:00:00");
        for (var day = 0; day < 3; day++) Win(day, 3);
        Assert.True(Week.ClaimSmallReward());
        play.SetClock("2026-12-24 12:00:00");
        Week.EnterWeeklyChallenge();
        Assert.Equal((3, false), (Week.GetFinishedDayCountInWeek(), Week.ClaimSmallReward()));
        play.SetClock("2026-12-28 00:10:00");
        Week.EnterWeeklyChallenge();
        Assert.Equal(0, Week.GetFinishedDayCountInWeek());
        // A player who travels west is back on Sunday.
        Win(0, 3);
        play.SetClock("2026-12-27 20:00:00");
        Week.EnterWeeklyChallenge();
        play.SetClock("2026-12-28 08:00:00");
        Week.EnterWeeklyChallenge();
        Assert.Equal(1, Week.GetFinishedDayCountInWeek());
    }

    [Theory]
    [InlineData("2028-05-01 12:00:00")]
    [InlineData("2027-01-02 12:00:00")]
    [InlineData("2026-12-19 12:00:00")]
    [InlineData("2020-01-01 12:00:00")]
    public void A_wrong_clock_costs_nothing_of_the_week_and_pays_none_of_it_twice(string wrong)
    {
        using var play = Begin(wins: 5, at: "2026-12-17 12:00:00");
        for (var day = 0; day < 3; day++) Win(day, 3);
        Week.EnterWeeklyChallenge();
        play.SetClock("2026-12-24 12:00:00");
        Week.EnterWeeklyChallenge();
        var fish = Week.GetFinalRewardFishId();
        for (var day = 0; day < 3; day++) Win(day, 3);
        Win(3);
        foreach (var at in new[] { wrong, "2026-12-24 13:00:00", wrong, "2026-12-25 13:00:00" })
        {
            play.SetClock(at);
            play.Restart();
            play.Load();
        }
        Assert.Equal((3, 1, fish), (Week.GetFinishedDayCountInWeek(), Week.GetDayData(3)!.finishedLevelCount, Week.GetFinalRewardFishId()));
        Assert.True(Week.ClaimSmallReward());
    }

    [Fact]
    public void A_fish_that_was_won_with_the_weeks_last_deal_can_be_taken_when_the_player_next_sees_the_week()
    {
        using var play = Begin(wins: 5, at: "2026-12-27 23:55:00");
        for (var day = 3; day < 6; day++) Win(day, 3);
        Assert.True(Week.ClaimSmallReward());
        Win(6, 2);
        Assert.False(Week.HasGift);
        var last = Week.GetDailyChallengeDayData(Week.GetDayData(6)!);
        Root.DailyChallengeProgressStart(last);
        play.SetClock("2026-12-28 00:05:00");
        Root.DailyChallengePassLevel(new(), new(), new(), last);
        Assert.True(Week.HasGift && Week.IsEndUnseen);
        play.Days(1);
        play.Restart();
        play.Load();
        var fish = Week.GetFinalRewardFishId();
        Week.EnterWeeklyChallenge();
        Week.ClearLevelPassCacheData();
        Assert.Equal((4, fish, true), (Week.GetFinishedDayCountInWeek(), Week.GetFinalRewardFishId(), Week.ClaimFinalFishReward()));
        Week.EnterWeeklyChallenge();
        Assert.Equal((0, false), (Week.GetFinishedDayCountInWeek(), fish == Week.GetFinalRewardFishId()));
    }

    [Fact]
    public void A_fish_of_the_week_that_was_left_lying_can_be_taken_once_more_a_month_later()
    {
        using var play = Begin(wins: 5, at: "2026-12-27 20:00:00");
        for (var day = 3; day < 7; day++) Win(day, 3);
        Week.EnterWeeklyChallenge();
        Week.ClearLevelPassCacheData();
        var fish = Week.GetFinalRewardFishId();
        play.Days(30);
        play.Restart();
        play.Load();
        Assert.True(Week.IsEndUnseen);
        Week.EnterWeeklyChallenge();
        Assert.Equal((fish, true), (Week.GetFinalRewardFishId(), Week.CanClaimFinalFishReward()));
        Week.EnterWeeklyChallenge();
        Assert.Equal((0, false), (Week.GetFinishedDayCountInWeek(), Week.CanClaimFinalFishReward()));
    }

    [Fact]
    public void The_third_deal_of_a_day_turns_three_cards_whatever_the_player_has_chosen()
    {
        using var play = Begin(wins: 5);
        foreach (var isDraw3 in new[] { false, true })
        {
            Root.PlayerSettingCtrl.IsDraw3 = isDraw3;
            for (var deal = 0; deal < 3; deal++)
            {
                var day = Days.GetDayData(2027, 2, 28);
                day.enterLevel = (DailyChallengeEnterLevel)(deal + 1);
                var table = new DailyChallengeGameUIData { DailyChallengeCtrl = Root.GetDailyChallengePlayCtrl(), dailyLevelData = day };
                table.DailyChallengeCtrl.StartLevel(table.levelID, table);
                var dealt = table.DailyChallengeCtrl.solitaireParam;
                Assert.Equal((deal == 2, Days.GetLevelSeed(228, deal), 202702280 + deal + 1),
                    (dealt.isDraw3, dealt.curSeed, table.DailyChallengeCtrl.currentLevelID));
            }
        }
    }

    [Fact]
    public void One_damaged_day_costs_no_other_and_a_clock_that_was_ahead_costs_none()
    {
        using var play = Begin();
        var saved = """{"version":200,"registerTime":{"Year":2026,"Month":3,"Id":20260315,"Day":15},"openedData":{"20261201":"2026_12_1_2_1_1_1_0","20261202":"2026_12_x","20261203":"2026_12_3_4_1_0_0_1","20261031":"2026_10_31_6_1_1_1_0"}}""";
        play.Expect("2026_12_x");
        play.Days(100);
        Assert.True(Days.RecoverSaveData(saved));
        play.Days(-100);
        Assert.True(Days.RecoverSaveData(Days.SaveContent));
        var december = Days.GetMonthData(2026, 12);
        Assert.Equal((4, 3, 25, true, false),
            (december.totalPassLevel, december.displayTotalPassLevel, december.unopendDay, december.hasPreviousMonth, december.hasNextMonth));
        var november = Days.GetPerMonthData(december);
        Assert.Equal((11, 30, false, true, 30),
            (november.Month, november.defaultChooseDay.Day, november.hasPreviousMonth, november.hasNextMonth, november.totalDayInMonth));
        Days.RefreshAndSaveMonthGetRewardData(2026, 12, december.monthRewardDatas[0]);
        Assert.True(Days.RecoverSaveData(Days.SaveContent));
        Assert.Equal([RewardClaimState.Claimed, RewardClaimState.Lock, RewardClaimState.Lock],
            Days.GetMonthData(2026, 12).monthRewardDatas.Select(static reward => reward.claimState));
    }

    [Fact]
    public void What_a_new_player_claimed_in_the_calendar_stays_claimed()
    {
        using var play = Begin();
        Days.RefreshAndSaveMonthGetRewardData(2026, 12, Days.GetMonthData(2026, 12).monthRewardDatas[0]);
        Assert.True(Days.RecoverSaveData(Days.SaveContent));
        Assert.Equal(RewardClaimState.Claimed, Days.GetMonthData(2026, 12).monthRewardDatas[0].claimState);
    }
}
