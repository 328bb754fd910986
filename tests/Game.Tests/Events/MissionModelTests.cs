using Coralby.Game.Events;
using Coralby.Game.Player;
using Coralby.Game.Solitaire;
using Coralby.Game.Table;
using static Coralby.Game.Tests.HeadlessGame;

namespace Coralby.Game.Tests.Events;

public class MissionModelTests
{
    static CollectMissionCtrl Hunt => Root.collectMissionCtrl;

    static DailyMissionCtrl Goals => Root.dailyMisisonCtrl;

    /// <summary>Wins a deal in which the player picks up a number of items.</summary>
    static void Win(int found)
    {
        var table = new BaseGameUIData { withCollectMission = true };
        Root.BeginLevel(table);
        Hunt.AddItemCountInLevel(found);
        Root.MainLevelPassLevel(new(), table, new());
    }

    [Fact]
    public void Found_items_open_every_chest_that_they_fill_and_the_rest_counts_for_the_next_chest()
    {
        using var play = Begin(wins: 3);
        Assert.True(Hunt.TryStartMission());
        Assert.False(Hunt.TryStartMission());
        var (first, second) = (Hunt.GetCurrentTargetCollectCount(forView: false), 4);
        Root.BeginLevel(new());
        Assert.InRange(Hunt.GetRandomItemCountInLevel(), 2, 4);
        Win(2);
        Win(first + second);
        // The home screen hasn't shown it yet.
        Assert.Equal((2, first + second, first),
            (Hunt.GetUnClaimItemCount(false, forView: true), Hunt.GetItemCountOfCache(forView: true), Hunt.GetCurrentTargetCollectCount(forView: true)));
        Assert.Equal((2, 2, true), (Hunt.GetFinishedSegmentCount(forView: false), Hunt.GetUnClaimItemCount(true, forView: false), Hunt.HasRewardToShow()));
        Assert.Equal((ItemConst.GoldID, 80), (Hunt.GetCurrentTargetReward(forView: true)[0].ID, Hunt.GetCurrentTargetReward(forView: true)[0].Count));
        Assert.Equal(80 + 100, Root.News.TakePrizes().Find(static prize => prize.ID == ItemConst.GoldID)!.Count);
    }

    [Fact]
    public void Rewards_that_nobody_saw_are_paid_at_the_next_start()
    {
        using var play = Begin(wins: 3);
        Hunt.TryStartMission();
        // At level 30, two wins bring no new level, which would pay as well.
        GameCtrl.Instance!.PlayerInfoCtrl.BD_SetPlayerLevel(30);
        var before = Coins;
        Win(4);
        Win(4);
        play.Restart();
        play.Load();
        Assert.Equal(before + 80 + 100 + 2 * 100, Coins);
        Assert.False(Hunt.IsSaveDataInViewAvailable());
    }

    [Theory]
    [InlineData("2026-12-24 22:00:00", 6)]
    [InlineData("2026-12-24 02:00:00", 2)]
    // The game takes a second to load.
    [InlineData("2026-12-24 03:59:59.5", 24)]
    public void A_hunt_ends_at_four_in_the_morning_and_the_next_one_is_for_a_different_item(string startTime, int hours)
    {
        using var play = Begin(wins: 3, startTime: startTime, zone: "Asia/Tokyo");
        Hunt.TryStartMission();
        var item = Hunt.GetSaveData(forView: false).missionId;
        play.Clock.Advance(hours * 3600 - 60);
        Assert.False(Hunt.TryStartMission());
        play.Clock.Advance(60);
        Assert.True(Hunt.TryStartMission());
        Assert.Equal(item + 1, Hunt.GetSaveData(forView: false).missionId);
        play.Days(1);
        Assert.True(Hunt.TryStartMission());
        Assert.Equal((item, 2), (Hunt.GetSaveData(forView: false).missionId, Hunt.GetFinishedMissionCount(forView: false)));
        // The clock had been a year ahead.
        play.Days(-365);
        Assert.True(Hunt.TryStartMission());
    }

    [Theory]
    [InlineData(1), InlineData(-1)]
    public void Starting_the_game_on_a_wrong_date_keeps_the_progress_of_the_hunt_and_pays_nothing_twice(int days)
    {
        using var play = Begin(wins: 3);
        Hunt.TryStartMission();
        var today = Hunt.GetSaveData(forView: false).missionId;
        Win(3);
        RestartAfter(days);
        Assert.NotEqual(today, Hunt.GetSaveData(forView: false).missionId);
        var paid = Hunt.GetFinishedSegmentCount(forView: false);
        Win(5);
        RestartAfter(-days);
        Assert.Equal((today, 3), (Hunt.GetSaveData(forView: false).missionId, Hunt.GetUnClaimItemCount(true, forView: false)));
        // What was paid on the wrong day isn't paid again when that day comes.
        RestartAfter(days);
        Assert.Equal((1, paid + 1), (Hunt.GetSaveData(forView: false).segmentIndex, Hunt.GetFinishedSegmentCount(forView: false)));

        void RestartAfter(int days)
        {
            play.Days(days);
            play.Restart();
            play.Load();
        }
    }

    [Fact]
    public void Daily_goals_count_wins_pay_once_and_change_at_midnight()
    {
        using var play = Begin(wins: 3, startTime: "2026-12-24 23:00:00");
        Assert.Equal(2, Goals.GetDailyMissions().Count);
        HeadlessGame.Win(10);
        var done = Goals.GetClaimableMissions();
        Assert.NotEmpty(done);
        foreach (var mission in done) Assert.Equal((true, false), (Goals.ClaimMissinPoint(mission), Goals.ClaimMissinPoint(mission)));
        Goals.CleanTotalProgressCache(Goals.GetDailyRewardCache(-1));
        Assert.Equal((50 * done.Count, true, false), (Goals.GetDailyMissionPoint(), Goals.ClaimProgressReward(0), Goals.ClaimProgressReward(0)));
        play.Restart();
        play.Load();
        Assert.Equal(50 * done.Count, Goals.GetDailyMissionPoint());
        play.Clock.Advance(3600);
        HeadlessGame.Win();
        Assert.Equal((0, 1, 3),
            (Goals.GetDailyMissionPoint(), Goals.GetDailyRewardCache(DailyMissionCtrl.MISSION_ID_MAIN_LEVEL),
                Goals.GetDailyRewardCache(DailyMissionCtrl.MISSION_ID_COLLECT_STAR)));
    }

    [Fact]
    public void Deals_for_a_stake_grow_harder_and_each_box_of_the_map_opens_once()
    {
        using var play = Begin(startTime: "2026-12-24 23:00:00");
        var bet = Root.betProgressCtrl;
        Assert.Equal(BetEventState.Disabled, bet.CheckEventState());
        bet.EnterNewEventState(BetEventState.InProgress);
        Assert.Equal(2 * 3600 + 2 * 24 * 3600, bet.SaveData.eventEndTime - bet.SaveData.eventStartTime);
        Assert.Equal([2, 5, 1], Enumerable.Range(0, 3).Select(_ => bet.SetNextBetTimes()));
        foreach (var isWon in new[] { true, false, false })
        {
            bet.StartLevel(new());
            if (isWon) bet.PassLevel(new());
            else bet.QuitLevel(new());
        }
        Assert.Equal((SolitaireHardLevel.Hard, true, false), (bet.GetHardLevelForNewDeal(), bet.CheckTooHardForPlayer(), bet.ClaimMapReward(5)));
        for (var deal = 0; deal < 11; deal++)
        {
            bet.StartLevel(new());
            bet.PassLevel(new());
        }
        var before = Coins;
        Assert.Equal((true, false, 11), (bet.ClaimMapReward(5), bet.ClaimMapReward(5), bet.SaveData.newestLevels.Count));
        Assert.Equal(before + 100, Coins);
        Assert.Contains(bet.CalculateRvRewardInLevelComplete(), new[] { 100, 200 });
    }

    [Theory]
    [InlineData(107, 3, 4)]
    [InlineData(107, 1, 1)]
    [InlineData(107, 23, 1)]
    [InlineData(108, 3, 1)]
    public void Partly_paid_star_chests_of_an_older_version_start_over_with_one_star_missing(int version, int cycle, int stars)
    {
        using var play = Begin();
        Root.AppService.GetAppServiceData().installVer = 100;
        Assert.True(Root.StarChestCtrl.RecoverSaveData(
            $$"""{"version":{{version}},"unClaimedStarCount":1,"rewardCycleId":{{cycle}},"rewardSegmentIndex":2}"""));
        Assert.Equal(stars, Root.StarChestCtrl.GetUnClaimStarCount(includeCache: true));
    }
}
