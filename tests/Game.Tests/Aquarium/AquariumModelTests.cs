using Coralby.Game.Aquarium;
using Coralby.Game.Framework;
using Coralby.Game.Player;
using Coralby.Game.Tests.Player;
using static Coralby.Game.Tests.HeadlessGame;

namespace Coralby.Game.Tests.Aquarium;

public class AquariumModelTests
{
    const int Tank = AquariumController.DEFAULT_AQUARIUM_ID, SecondTank = AquariumController.DEFAULT_GUIDE_AQUARIUM_ID;

    static AquariumController Sea => Root.AquariumController;

    static OceanTourCtrl Tour => Root.OceanTourCtrl;

    [Fact]
    public void A_restart_puts_a_waiting_fish_into_its_tank_and_counts_it_once()
    {
        using var play = PlayerTests.Start();
        Sea.GetNewFish(40001, FishGotSourceType.from_fishshop);
        Assert.Equal((0, 1), (Sea.GetHistoryMaxFishCount(), Sea.GetTotalFishCountIncludeCache()));
        for (var start = 0; start < 3; start++)
        {
            play.Restart();
            Assert.Equal((1, 1, 1, 1),
                (Sea.GetOwnedFishCount(Tank, withCache: false), Sea.GetHistoryMaxFishCount(), Sea.GetBoughtFromShopNum(40001), Tour.GetCurFishNum()));
        }
    }

    [Fact]
    public void A_full_tank_accepts_no_fish_and_no_tank_accepts_too_many_of_a_kind()
    {
        using var play = PlayerTests.Start();
        var (most, all) = (Sea.GetFishConfig(40001)!.MaxNum, Sea.GetCurrentAquariumConfig()!.MaxFishNum);
        for (var i = 0; i < most; i++) Sea.GetNewFish(40001, FishGotSourceType.from_dailyreward);
        Assert.Equal((false, true, true), (Sea.CanAddFishInAquarium(40001), Sea.CanAddFishInAquarium(40002), Sea.CanAddFishInAquarium(40001, SecondTank)));
        while (Sea.GetOwnedFishCount(Tank, withCache: true) < all) Sea.GetNewFish(40003, FishGotSourceType.from_dailyreward);
        Assert.False(Sea.CanAddFishInAquarium(40002));
    }

    [Fact]
    public void The_tab_of_the_shop_has_a_red_dot_only_while_there_is_something_to_buy()
    {
        using var play = PlayerTests.Start();
        if (!Sea.IsFishUnlocked(40001)) Sea.UnlockAFish(40001);
        Root.PlayerPropertyCtrl.AddItem(ItemConst.GoldID, 100_000, ItemGotSourceType.init, isAddTemp: false);
        Assert.True(Sea.IsFishShopNavigationBarShowRedPoint());
        foreach (var fish in Sea.GetFishDatas().Where(static fish => fish.state == FishState.eUnlocked))
            for (var i = 0; i < fish.config.MaxNum; i++) Sea.GetNewFish(fish.config.ID, FishGotSourceType.from_fishshop);
        Assert.False(Sea.IsFishShopNavigationBarShowRedPoint());
    }

    [Fact]
    public void Only_fish_in_the_tank_can_be_sold_or_stored_and_each_stored_one_returns_once()
    {
        using var play = PlayerTests.Start();
        Sea.SetOwnedFish(Tank, [40003, 40007, 40003, 40007]);
        var tank = Sea.GetCurrentAquariumConfig()!;
        var (third, seventh) = (Sea.GetFishConfig(40003)!, Sea.GetFishConfig(40007)!);
        Assert.Equal(2, Sea.RemoveFish([third, third, third], tank).Count);
        Sea.MoveFishToBag([seventh, seventh, seventh], tank);
        play.Restart();
        Assert.Equal((0, 2), (Sea.GetOwnedFishCount(Tank, withCache: true), Sea.GetFishBagCount(40007)));
        for (var i = 0; i < 3; i++) Sea.PlaceFish(40007, Tank);
        Assert.Equal((2, 0), (Sea.GetOwnedFishCount(Tank, withCache: true), Sea.GetFishBagCount(40007)));
    }

    [Theory]
    [InlineData(10)]
    [InlineData(1)]
    public void The_tour_counts_every_fish_however_many_arrive_at_once(int atOnce)
    {
        using var play = PlayerTests.Start();
        for (var fish = 1; fish <= 10; fish++)
        {
            Sea.GetNewFish(40201, FishGotSourceType.from_dailyreward);
            if (fish % atOnce != 0) continue;
            Sea.CleanFishCache(Tank, -1);
            Tour.OnBuyNewFish();
        }
        // The first goals take 3, 2 and 3 fish.
        Assert.Equal((4, 2, 1f), (Tour.GetCurrentGoal()!.config!.ID, Tour.GetCurFishNum(), Tour.GetCurrentGoalProgress()));
        var first = Tour.GetStateDataList()[0];
        Assert.Equal((true, false), (Tour.Claim(first), Tour.Claim(first)));
        Assert.Equal([42001], Sea.GetAllUnlockDecoID().Where(id => id != Tank));
        Assert.False(Tour.Claim(Tour.GetCurrentGoal()!));
        play.Restart();
        Assert.Equal((true, true, false), (Tour.IsUnlocked(42001), Tour.IsClaimable(42002), Root.IsDecoCanShow(Tank, 42001)));
    }

    [Fact]
    public void The_last_goal_of_the_tour_stays_until_the_player_has_seen_that_it_was_reached()
    {
        using var play = PlayerTests.Start();
        var last = Tour.GetStateDataList()[^2].config!;
        for (var fish = 1; fish <= last.UnlockFishNum; fish++)
        {
            Sea.GetNewFish(40201, FishGotSourceType.from_dailyreward);
            Sea.CleanFishCache(Tank, -1);
            Tour.OnBuyNewFish();
        }
        play.Restart();
        Tour.OnBuyNewFish();
        Assert.Equal((null, last.ID), (Tour.GetCurrentGoal(), Tour.GetLastUnlockContextInfo().oldGoalID));
        Tour.BackupState();
        Assert.Equal(-1, Tour.GetLastUnlockContextInfo().oldGoalID);
    }

    [Fact]
    public void A_won_tank_opens_only_after_it_was_highlighted_but_its_fish_are_in_the_shop_at_once()
    {
        using var play = PlayerTests.Start();
        var tanks = Sea.GetAquariumDatas().SelectMany(row => row).ToList();
        Assert.Equal([2, 2, 1], Sea.GetAquariumDatas().Select(row => row.Count));
        Win(SecondTank);
        Assert.Equal((AquariumState.eLocked, true, true), (tanks[1].state, Sea.IsNeedStress(SecondTank), Sea.IsFishUnlocked(40105)));
        Win(41003);
        Assert.Equal((AquariumState.eUnlocked, AquariumState.eLocked, true), (tanks[1].state, tanks[2].state, Sea.IsNeedStress(41003)));
        Sea.SwitchAquarium(SecondTank);
        play.Restart();
        Assert.Equal((SecondTank, false, true), (Sea.CurrentAquariumID, Sea.IsNewAqua(SecondTank), Sea.IsNewAqua(41003)));

        static void Win(int tank) => Sea.AddCacheFromOceanTour(Tour.GetStateDataList().Find(goal => goal.config?.RewardID == tank)!);
    }

    [Fact]
    public void Counts_missing_from_an_older_save_are_calculated_when_it_is_loaded()
    {
        using var play = PlayerTests.Start();
        SaveLoadMgr.Instance.WriteToDiskWithFileName(SaveModleName.AQUARIUM,
            """{"ownedSceneFishesList":[{"aquariumID":41001,"fishes":[40003,40003,40201],"newFishCache":[40001,40002]}],"currentAquariumID":49999,"needStressNewUnlockedFish":40003}""");
        play.Kill();
        Assert.Equal((5, Tank, true), (Sea.GetHistoryMaxFishCount(), Sea.CurrentAquariumID, Sea.IsNeedStressFish(40003)));
        Assert.Equal((2, 1, 0), (Sea.GetBoughtFromShopNum(40003), Sea.GetBoughtFromShopNum(40001), Sea.GetBoughtFromShopNum(40201)));
        Assert.Equal((3, true), (Tour.GetCurrentGoal()!.config!.ID, Tour.IsClaimable(42002)));
    }

    [Fact]
    public void A_player_whose_saved_aquarium_is_lost_keeps_the_prizes_of_the_tour()
    {
        using var play = PlayerTests.Start();
        for (var i = 0; i < 13; i++) Sea.GetNewFish(40201 + i, FishGotSourceType.from_dailyreward);
        Sea.CleanFishCache(Tank, -1);
        Tour.OnBuyNewFish();
        foreach (var goal in Tour.GetStateDataList().ToList()) Tour.Claim(goal);
        play.Restart();
        foreach (var file in Directory.GetFiles(play.DataFolder, SaveModleName.AQUARIUM + "*")) File.Delete(file);
        play.Kill();
        Assert.Equal((true, 1, 5), (Sea.IsNeedStress(SecondTank), Tour.GetCurFishNum(), Tour.GetCurrentGoal()!.config!.ID));
        play.Restart();
        Assert.Equal([41002, 42001, 42002, 42003], Sea.GetAllUnlockDecoID().Where(static id => id != Tank).Order());
    }
}
