/*
 * Checks the rules of item hunts, daily missions, dives for a stake and the star chest on their
 * controllers, without opening windows. Each test starts a game with Begin, plays deals through
 * calls to the model and moves the clock to cross the hours at which events change. Hunts keep two
 * states: forView: true gives what the player has been shown, and forView: false what has really
 * been reached. Restart followed by Load shows what survives in the saved data.
 */
using Coralby.Game.Events;
using Coralby.Game.Player;
using Coralby.Game.Solitaire;
using Coralby.Game.Table;
using static Coralby.Game.Tests.HeadlessGame;

namespace Coralby.Game.Tests.Events;

public class MissionModelTests
{
    static CollectMissionCtrl CollectMission => Logic.collectMissionCtrl;

    static DailyMissionCtrl DailyMissions => Logic.dailyMisisonCtrl;

    /// <summary>Wins a deal in which the player picks up a number of items.</summary>
    static void Win(int itemCount)
    {
        // The deal must be marked for the hunt and begun before items are added, and the same
        // table must be passed when it is won.
        var table = new BaseGameUIData { withCollectMission = true };
        Logic.BeginLevel(table);
        CollectMission.AddItemCountInLevel(itemCount);
        Logic.MainLevelPassLevel(new(), table, new());
    }

    /// <summary>
    /// The second target is 4. The two wins bring 2 + first + 4 items, but the second win opens
    /// only one chest, leaving 6. A further win without items opens the next chest and leaves 2.
    /// The view still shows the 2 items of the first win, with the others waiting in the cache.
    /// </summary>
    [Fact]
    public void Found_items_open_one_chest_a_deal_and_the_rest_counts_for_the_next_chest()
    {
        using var play = Begin(wins: 3);
        Assert.True(CollectMission.TryStartMission());
        Assert.False(CollectMission.TryStartMission());
        var (first, second) = (CollectMission.GetCurrentTargetCollectCount(forView: false), 4);
        // An ordinary deal has to begin before the random number of items is asked for.
        Logic.BeginLevel(new());
        Assert.InRange(CollectMission.GetRandomItemCountInLevel(), 2, 4);
        Win(2);
        Win(first + second);
        // The home screen hasn't shown these items yet.
        Assert.Equal((2, first + second, first),
            (CollectMission.GetUnClaimItemCount(false, forView: true), CollectMission.GetItemCountOfCache(forView: true),
                CollectMission.GetCurrentTargetCollectCount(forView: true)));
        Assert.Equal((1, second + 2, true), (CollectMission.GetFinishedSegmentCount(forView: false),
            CollectMission.GetUnClaimItemCount(true, forView: false), CollectMission.HasRewardToShow()));
        Assert.Equal((ItemConst.GoldID, 80),
            (CollectMission.GetCurrentTargetReward(forView: true)[0].ID, CollectMission.GetCurrentTargetReward(forView: true)[0].Count));
        Win(0);
        Assert.Equal((2, 2), (CollectMission.GetFinishedSegmentCount(forView: false), CollectMission.GetUnClaimItemCount(true, forView: false)));
    }

    /// <summary>
    /// The two chests pay 80 and 100 coins, and each of the two wins brings 100 more, 380 in all.
    /// The chests are paid during Load, after which no state for the view is left.
    /// </summary>
    [Fact]
    public void Rewards_that_nobody_saw_are_paid_at_the_next_start()
    {
        using var play = Begin(wins: 3);
        CollectMission.TryStartMission();
        // At level 30, two wins aren't enough for the next level, whose reward would also be counted.
        GameCtrl.Instance!.PlayerInfoCtrl.BD_SetPlayerLevel(30);
        var before = Coins;
        Win(4);
        Win(4);
        play.Restart();
        play.Load();
        Assert.Equal(before + 80 + 100 + 2 * 100, Coins);
        Assert.False(CollectMission.IsSaveDataInViewAvailable());
    }

    /// <summary>
    /// The hours count from the start to the next end at 04:00 local time in Tokyo, for example
    /// 22:00 plus 6. One minute before that no new hunt may start, and at the full time it must.
    /// The missions then go from item to item + 1 and back to item.
    /// </summary>
    [Theory]
    [InlineData("2026-12-24 22:00:00", 6)]
    [InlineData("2026-12-24 02:00:00", 2)]
    // This hunt begins only after four o'clock, since the game takes a second to load.
    [InlineData("2026-12-24 03:59:59.5", 24)]
    public void A_hunt_ends_at_four_in_the_morning_and_the_next_one_is_for_a_different_item(string startTime, int hoursUntilEnd)
    {
        using var play = Begin(wins: 3, startTime: startTime, timeZone: "Asia/Tokyo");
        CollectMission.TryStartMission();
        var item = CollectMission.GetSaveData(forView: false).missionId;
        play.Clock.Advance(hoursUntilEnd * 3600 - 60);
        Assert.False(CollectMission.TryStartMission());
        play.Clock.Advance(60);
        Assert.True(CollectMission.TryStartMission());
        Assert.Equal(item + 1, CollectMission.GetSaveData(forView: false).missionId);
        play.Days(1);
        Assert.True(CollectMission.TryStartMission());
        Assert.Equal((item, 2), (CollectMission.GetSaveData(forView: false).missionId, CollectMission.GetFinishedMissionCount(forView: false)));
        // The clock had been a year ahead.
        play.Days(-365);
        // The stored times now lie far in the future. A win at the earlier date and a little more
        // than one day must be enough for a new hunt to start.
        Win(0);
        play.Days(1.1);
        Assert.True(CollectMission.TryStartMission());
    }

    /// <summary>
    /// Each finished mission gives 50 points, and a second claim is refused. The points survive a
    /// restart. One hour after 23:00 the day has changed, so one more win starts from nothing: 0
    /// points, 1 deal and 3 stars.
    /// </summary>
    [Fact]
    public void Wins_complete_daily_missions_which_pay_once_and_change_at_midnight()
    {
        using var play = Begin(wins: 3, startTime: "2026-12-24 23:00:00");
        Assert.Equal(2, DailyMissions.GetDailyMissions().Count);
        // Named with its class because the Win of this class, which takes a number of items, hides
        // the imported one.
        HeadlessGame.Win(10);
        var done = DailyMissions.GetClaimableMissions();
        Assert.NotEmpty(done);
        foreach (var mission in done) Assert.Equal((true, false), (DailyMissions.ClaimMissinPoint(mission), DailyMissions.ClaimMissinPoint(mission)));
        DailyMissions.CleanTotalProgressCache(DailyMissions.GetDailyRewardCache(-1));
        Assert.Equal((50 * done.Count, true, false),
            (DailyMissions.GetDailyMissionPoint(), DailyMissions.ClaimProgressReward(0), DailyMissions.ClaimProgressReward(0)));
        play.Restart();
        play.Load();
        Assert.Equal(50 * done.Count, DailyMissions.GetDailyMissionPoint());
        play.Clock.Advance(3600);
        HeadlessGame.Win();
        Assert.Equal((0, 1, 3),
            (DailyMissions.GetDailyMissionPoint(), DailyMissions.GetDailyRewardCache(DailyMissionCtrl.MISSION_ID_MAIN_LEVEL),
                DailyMissions.GetDailyRewardCache(DailyMissionCtrl.MISSION_ID_COLLECT_STAR)));
    }

    [Fact]
    public void Deals_for_a_stake_grow_harder_and_each_box_of_the_map_opens_once()
    {
        using var play = Begin(startTime: "2026-12-24 23:00:00");
        var bet = Logic.betProgressCtrl;
        Assert.Equal(BetEventState.Disabled, bet.CheckEventState());
        bet.EnterNewEventState(BetEventState.InProgress);
        // The dive lasts 50 hours, that is 180,000 seconds.
        Assert.Equal(2 * 3600 + 2 * 24 * 3600, bet.SaveData.eventEndTime - bet.SaveData.eventStartTime);
        Assert.Equal([2, 5, 1], Enumerable.Range(0, 3).Select(_ => bet.SetNextBetTimes()));
        // One win and two losses make the next deal hard and count as too hard for the player. One
        // win isn't enough for the box at 5, so its claim fails here.
        foreach (var isWon in new[] { true, false, false })
        {
            bet.StartLevel(new());
            if (isWon) bet.PassLevel(new());
            else bet.QuitLevel(new());
        }
        Assert.Equal((SolitaireHardLevel.Hard, true, false), (bet.GetHardLevelForNewDeal(), bet.CheckTooHardForPlayer(), bet.ClaimMapReward(5)));
        // Eleven more wins make twelve, enough for the box, which pays 100 coins once. Fourteen
        // deals have been played by then, but newestLevels holds only 11 of them.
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

    /// <summary>
    /// Only the save of version 107 in cycle 3 is changed, from 1 star to 4. Other cycles and
    /// version 108 keep the 1 star that the text contains.
    /// </summary>
    [Theory]
    [InlineData(107, 3, 4)]
    [InlineData(107, 1, 1)]
    [InlineData(107, 23, 1)]
    [InlineData(108, 3, 1)]
    public void A_star_chest_partly_paid_in_an_older_version_needs_only_one_more_star(int version, int rewardCycleId, int stars)
    {
        using var play = Begin();
        Logic.AppService.GetAppServiceData().installVer = 100;
        // With two dollar signs, single braces belong to the JSON text and only double braces
        // insert a value.
        Assert.True(Logic.StarChestCtrl.RecoverSaveData(
            $$"""{"version":{{version}},"unClaimedStarCount":1,"rewardCycleId":{{rewardCycleId}},"rewardSegmentIndex":2}"""));
        Assert.Equal(stars, Logic.StarChestCtrl.GetUnClaimStarCount(includeCache: true));
    }
}
