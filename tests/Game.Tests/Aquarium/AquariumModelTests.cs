/*
 * Checks the aquarium and tour rules on the controllers alone, without a scene. A test begins with
 * PlayerTests.Start(), changes state through Logic.AquariumController, and reads it back there or
 * from Logic.OceanTourCtrl. New fish wait in a cache: GetNewFish puts them there, and
 * CleanFishCache or a restart moves them into the tank, after which Tour.OnBuyNewFish lets the
 * tour look at the new count. Restart shows what survives saving and loading, while Kill starts
 * again from the files as they lie on disk.
 */
using Coralby.Game.Aquarium;
using Coralby.Game.Framework;
using Coralby.Game.Player;
using Coralby.Game.Tests.Player;
using static Coralby.Game.Tests.HeadlessGame;

namespace Coralby.Game.Tests.Aquarium;

public class AquariumModelTests
{
    const int TankId = AquariumController.DEFAULT_AQUARIUM_ID, SecondTankId = AquariumController.DEFAULT_GUIDE_AQUARIUM_ID;

    /// <summary>
    /// Looked up at each use and not kept in a field, so the tests talk to whichever controller
    /// Logic holds after a restart.
    /// </summary>
    static AquariumController AquariumController => Logic.AquariumController;

    static OceanTourCtrl Tour => Logic.OceanTourCtrl;

    /// <summary>
    /// While the fish waits, the history count is still 0 and the total with cache is 1. The first
    /// restart makes the move; the two after it prove that loading the same save again adds nothing
    /// to the tank, the history, the shop count or the tour.
    /// </summary>
    [Fact]
    public void A_restart_puts_a_waiting_fish_into_its_tank_and_counts_it_once()
    {
        using var play = PlayerTests.Start();
        AquariumController.GetNewFish(40001, FishGotSourceType.from_fishshop);
        Assert.Equal((0, 1), (AquariumController.GetHistoryMaxFishCount(), AquariumController.GetTotalFishCountIncludeCache()));
        for (var start = 0; start < 3; start++)
        {
            play.Restart();
            Assert.Equal((1, 1, 1, 1),
                (AquariumController.GetOwnedFishCount(TankId, withCache: false), AquariumController.GetHistoryMaxFishCount(),
                    AquariumController.GetBoughtFromShopNum(40001), Tour.GetCurFishNum()));
        }
    }

    [Fact]
    public void A_full_tank_accepts_no_fish_and_no_tank_accepts_too_many_of_a_kind()
    {
        using var play = PlayerTests.Start();
        // Two separate limits: MaxNum is per kind, MaxFishNum is for the whole tank.
        var (most, all) = (AquariumController.GetFishConfig(40001)!.MaxNum, AquariumController.GetCurrentAquariumConfig()!.MaxFishNum);
        for (var i = 0; i < most; i++) AquariumController.GetNewFish(40001, FishGotSourceType.from_dailyreward);
        // The limit per kind belongs to one tank: with 40001 used up here, another kind still
        // fits, and so does 40001 in the second tank.
        Assert.Equal((false, true, true),
            (AquariumController.CanAddFishInAquarium(40001), AquariumController.CanAddFishInAquarium(40002),
                AquariumController.CanAddFishInAquarium(40001, SecondTankId)));
        // Ends only because GetNewFish adds fish without applying the limits itself; callers have
        // to ask CanAddFishInAquarium first.
        while (AquariumController.GetOwnedFishCount(TankId, withCache: true) < all)
            AquariumController.GetNewFish(40003, FishGotSourceType.from_dailyreward);
        // No 40002 has been added, so this refusal can come only from the tank's total.
        Assert.False(AquariumController.CanAddFishInAquarium(40002));
    }

    [Fact]
    public void The_tab_of_the_shop_has_a_red_dot_only_while_there_is_something_to_buy()
    {
        using var play = PlayerTests.Start();
        if (!AquariumController.IsFishUnlocked(40001)) AquariumController.UnlockAFish(40001);
        Logic.PlayerPropertyCtrl.AddItem(ItemConst.GoldID, 100_000, ItemGotSourceType.init, isAddTemp: false);
        Assert.True(AquariumController.IsFishShopNavigationBarShowRedPoint());
        // Brings each unlocked kind up to its MaxNum, which leaves the shop nothing to offer and
        // must put the dot out.
        foreach (var fish in AquariumController.GetFishDatas().Where(static fish => fish.state == FishState.eUnlocked))
            for (var i = 0; i < fish.config.MaxNum; i++) AquariumController.GetNewFish(fish.config.ID, FishGotSourceType.from_fishshop);
        Assert.False(AquariumController.IsFishShopNavigationBarShowRedPoint());
    }

    [Fact]
    public void Only_fish_in_the_tank_can_be_sold_or_stored_and_each_stored_one_returns_once()
    {
        using var play = PlayerTests.Start();
        AquariumController.SetOwnedFish(TankId, [40003, 40007, 40003, 40007]);
        var tank = AquariumController.GetCurrentAquariumConfig()!;
        var (third, seventh) = (AquariumController.GetFishConfig(40003)!, AquariumController.GetFishConfig(40007)!);
        // Three are requested but two are in the tank, so two are removed. The returned list tells
        // how many really went, which matters to whoever pays for them.
        Assert.Equal(2, AquariumController.RemoveFish([third, third, third], tank).Count);
        AquariumController.MoveFishToBag([seventh, seventh, seventh], tank);
        play.Restart();
        Assert.Equal((0, 2), (AquariumController.GetOwnedFishCount(TankId, withCache: true), AquariumController.GetFishBagCount(40007)));
        // The bag holds two, so the third call must change nothing; otherwise a fish would appear
        // from nowhere.
        for (var i = 0; i < 3; i++) AquariumController.PlaceFish(40007, TankId);
        Assert.Equal((2, 0), (AquariumController.GetOwnedFishCount(TankId, withCache: true), AquariumController.GetFishBagCount(40007)));
    }

    /// <summary>
    /// fishCount is how many fish leave the cache together. With 10 the tour is told once and has
    /// to pass three goals in one go; with 1 it is told ten times. Both must end alike: 10 - 3 - 2
    /// - 3 leaves 2 fish towards goal 4.
    /// </summary>
    [Theory]
    [InlineData(10)]
    [InlineData(1)]
    public void The_tour_counts_every_fish_however_many_arrive_at_once(int fishCount)
    {
        using var play = PlayerTests.Start();
        for (var fish = 1; fish <= 10; fish++)
        {
            AquariumController.GetNewFish(40201, FishGotSourceType.from_dailyreward);
            if (fish % fishCount != 0) continue;
            AquariumController.CleanFishCache(TankId, -1);
            Tour.OnBuyNewFish();
        }
        // The first goals take 3, 2 and 3 fish.
        Assert.Equal((4, 2, 1f), (Tour.GetCurrentGoal()!.config!.ID, Tour.GetCurFishNum(), Tour.GetCurrentGoalProgress()));
        var first = Tour.GetStateDataList()[0];
        // The second claim of the same goal is refused, so a prize can't be collected twice.
        Assert.Equal((true, false), (Tour.Claim(first), Tour.Claim(first)));
        Assert.Equal([42001], AquariumController.GetAllUnlockDecoID().Where(id => id != TankId));
        // Goal 4 has been begun but not reached, so it can't be claimed yet.
        Assert.False(Tour.Claim(Tour.GetCurrentGoal()!));
        play.Restart();
        // A claimed decoration is unlocked after the restart, yet claiming alone doesn't let the
        // tank show it.
        Assert.Equal((true, true, false), (Tour.IsUnlocked(42001), Tour.IsClaimable(42002), Logic.IsDecoCanShow(TankId, 42001)));
    }

    [Fact]
    public void The_last_goal_of_the_tour_stays_until_the_player_has_seen_that_it_was_reached()
    {
        using var play = PlayerTests.Start();
        // The list has one more entry behind the last real goal, hence ^2. UnlockFishNum is used
        // as a total from the very first fish, not as the share of this goal.
        var last = Tour.GetStateDataList()[^2].config!;
        for (var fish = 1; fish <= last.UnlockFishNum; fish++)
        {
            AquariumController.GetNewFish(40201, FishGotSourceType.from_dailyreward);
            AquariumController.CleanFishCache(TankId, -1);
            Tour.OnBuyNewFish();
        }
        play.Restart();
        // Told once more without a new fish: the finished goal must still be reported as the old
        // one after the restart. BackupState marks it as seen, and -1 then means that there is
        // nothing to show.
        Tour.OnBuyNewFish();
        Assert.Equal((null, last.ID), (Tour.GetCurrentGoal(), Tour.GetLastUnlockContextInfo().oldGoalID));
        Tour.BackupState();
        Assert.Equal(-1, Tour.GetLastUnlockContextInfo().oldGoalID);
    }

    [Fact]
    public void A_won_tank_opens_only_after_it_was_highlighted_but_its_fish_can_be_bought_at_once()
    {
        using var play = PlayerTests.Start();
        // Taken once before the wins; the states below are read from these same objects, so the
        // controller has to keep them up to date.
        var tanks = AquariumController.GetAquariumDatas().SelectMany(row => row).ToList();
        Assert.Equal([2, 2, 1], AquariumController.GetAquariumDatas().Select(row => row.Count));
        Win(SecondTankId);
        Assert.Equal((AquariumState.eLocked, true, true),
            (tanks[1].state, AquariumController.IsNeedStress(SecondTankId), AquariumController.IsFishUnlocked(40105)));
        // One tank at a time waits for its highlight: winning the next one opens the tank that was
        // waiting and takes its place.
        Win(41003);
        Assert.Equal((AquariumState.eUnlocked, AquariumState.eLocked, true),
            (tanks[1].state, tanks[2].state, AquariumController.IsNeedStress(41003)));
        AquariumController.SwitchAquarium(SecondTankId);
        play.Restart();
        Assert.Equal((SecondTankId, false, true),
            (AquariumController.CurrentAquariumID, AquariumController.IsNewAqua(SecondTankId), AquariumController.IsNewAqua(41003)));

        // Hands the prize over without Claim, so no fish are needed to reach the goal.
        static void Win(int tank) => AquariumController.AddCacheFromOceanTour(Tour.GetStateDataList().Find(goal => goal.config?.RewardID == tank)!);
    }

    [Fact]
    public void Counts_missing_from_an_older_save_are_calculated_when_it_is_loaded()
    {
        using var play = PlayerTests.Start();
        // Three fish in the tank and two in the cache give a history of 5. The unknown tank 49999
        // must fall back to the default one. Of the kinds checked, 40003 counts as bought twice
        // and 40001 once, but 40201 not at all. Five fish also complete the first two goals (3 +
        // 2), so goal 3 is current.
        SaveLoadMgr.Instance.WriteToDiskWithFileName(SaveModleName.AQUARIUM,
            """{"ownedSceneFishesList":[{"aquariumID":41001,"fishes":[40003,40003,40201],"newFishCache":[40001,40002]}],"currentAquariumID":49999,"needStressNewUnlockedFish":40003}""");
        // Kill and not Restart, which would replace the file just written with the state of the
        // running game.
        play.Kill();
        Assert.Equal((5, TankId, true),
            (AquariumController.GetHistoryMaxFishCount(), AquariumController.CurrentAquariumID, AquariumController.IsNeedStressFish(40003)));
        Assert.Equal((2, 1, 0), (AquariumController.GetBoughtFromShopNum(40003), AquariumController.GetBoughtFromShopNum(40001),
            AquariumController.GetBoughtFromShopNum(40201)));
        Assert.Equal((3, true), (Tour.GetCurrentGoal()!.config!.ID, Tour.IsClaimable(42002)));
    }

    [Fact]
    public void A_player_whose_saved_aquarium_is_lost_keeps_the_prizes_of_the_tour()
    {
        using var play = PlayerTests.Start();
        // Thirteen fish reach four goals and leave one over, which is the 1 expected below.
        for (var i = 0; i < 13; i++) AquariumController.GetNewFish(40201 + i, FishGotSourceType.from_dailyreward);
        AquariumController.CleanFishCache(TankId, -1);
        Tour.OnBuyNewFish();
        // Goals not reached yet simply refuse the claim. The copy keeps the loop independent of
        // changes that claiming makes to the list.
        foreach (var goal in Tour.GetStateDataList().ToList()) Tour.Claim(goal);
        // Saves everything first, so that the aquarium's files are the only thing missing
        // afterwards. The prizes then have to be restored from what the tour saved.
        play.Restart();
        foreach (var file in Directory.GetFiles(play.DataFolder, SaveModleName.AQUARIUM + "*")) File.Delete(file);
        play.Kill();
        Assert.Equal((true, 1, 5), (AquariumController.IsNeedStress(SecondTankId), Tour.GetCurFishNum(), Tour.GetCurrentGoal()!.config!.ID));
        play.Restart();
        Assert.Equal([41002, 42001, 42002, 42003], AquariumController.GetAllUnlockDecoID().Where(static id => id != TankId).Order());
    }
}
