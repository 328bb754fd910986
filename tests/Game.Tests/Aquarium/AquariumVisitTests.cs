/*
 * Plays whole visits to the aquarium in the headless game, from home through the shop, the tour
 * and the tank list. Tests set up fish, coins and level directly through Logic and the
 * controllers' BD_ methods, then act as a player with taps and keys, or call GameViewController
 * where the way there doesn't matter. StartAtHome is the common beginning, and WaitForWindow
 * stands between steps because windows take time to open and ignore early input. Results are
 * checked both in the controllers and in the nodes on screen.
 */
using Coralby.Engine;
using Coralby.Game.Aquarium;
using Coralby.Game.Effects;
using Coralby.Game.Framework;
using Coralby.Game.Home;
using Coralby.Game.Player;
using Coralby.Game.Screens;
using Coralby.Game.Table;
using Coralby.Game.Tests.Start;
using static Coralby.Game.Tests.HeadlessGame;

namespace Coralby.Game.Tests.Aquarium;

public class AquariumVisitTests
{
    /// <summary>A fish that costs more diamonds than a new player has.</summary>
    const int DiamondFish = 40122;

    static AquariumController AquariumController => Logic.AquariumController;

    /// <summary>
    /// Follows one long visit in which the player taps twice wherever a second tap could buy,
    /// select or sell again.
    /// </summary>
    [Fact]
    public void An_impatient_player_buys_a_fish_takes_a_prize_and_moves_to_another_tank()
    {
        using var play = new TestPlay(static world => GameLauncher.Start(world, new()));
        play.GoToDeal();
        GuideCtrl.Instance.BD_FinishAllLessons();
        Logic.PlayerInfoCtrl.BD_GotoLevel_MainLevel(1);
        Logic.PlayerPropertyCtrl.AddItem(ItemConst.GoldID, 5000, ItemGotSourceType.init, isAddTemp: false);
        for (var id = 40001; id <= 40005; id++) AquariumController.UnlockAFish(id);
        // These eleven and the fish bought below make twelve, which completes the goals whose
        // prizes, 41002 and 42003, are claimed later.
        for (var i = 0; i < 11; i++) AquariumController.GetNewFish(40201 + i, FishGotSourceType.from_dailyreward);
        AquariumController.CleanFishCache(AquariumController.CurrentAquariumID, -1);
        GameViewController.Instance.ShowHomeUI();
        WaitForHome(play);

        // Two taps on the button, as quick as a finger can.
        var (coins, price) = (Coins, AquariumController.GetCurrentBoughtPrice(40002));
        play.Tap("NavigationUI/Navigation_shop");
        WaitForWindow<FishShopMainUI>(play);
        play.Tap(play.World.Root.FindAll<FishShopItemCellView>(activeOnly: true).Find(static cell => cell.Item.config.ID == 40002)!.Node);
        WaitForWindow<FishShopBuyUI>(play);
        var buy = play.Find("FishShopBuyUI/Panel/Button");
        // Remembered because the button may be gone after the first tap; the second one goes to
        // the same spot on the screen, whatever is there by then.
        var place = buy.WorldPosition;
        play.Tap(buy);
        play.Tap(place.X, place.Y);
        // Paid once and got one fish, in spite of two taps.
        Assert.Equal((coins - price, 1), (Coins, AquariumController.GetBoughtFromShopNum(40002)));
        play.Step(2);
        // The history counts a fish only when it leaves the cache, so this waits until the bought
        // fish has really landed in the tank.
        play.StepUntil(static () => AquariumController.GetHistoryMaxFishCount() == 12);
        play.Step(2);

        play.Tap("NavigationUI/Navigation_tour");
        WaitForWindow<OceanTourMainUI>(play);
        foreach (var prize in new[] { 41002, 42003 })
        {
            play.Tap(play.World.Root.FindAll<OceanTourItemCellView>(activeOnly: true).Find(cell => cell.Item.config!.RewardID == prize)!.claimBtn.Node);
            WaitForWindow<OceanTourClaimUI>(play);
            play.Tap("OceanTourClaimUI/Panel/Button");
            WaitForWindow<OceanTourMainUI>(play);
            play.Step(1.5);
        }
        play.Tap("NavigationUI/Navigation_home");
        WaitForHome(play);
        play.Step(2);

        play.Tap("NavigationUI/Navigation_aquarium");
        WaitForWindow<AquariumListMainUI>(play);
        play.Tap("AquariumListUI/0/Cell/FishList");
        WaitForWindow<AquariumListFishListUI>(play);
        // Double clicks.
        foreach (var glass in play.World.Root.FindAll<AquariumListFishItemCellView>(activeOnly: true).Take(2))
            for (var click = 0; click < 2; click++) play.Tap(glass.Node);
        var (before, fish) = (Coins, AquariumController.GetOwnedFishCount(41001, withCache: true));
        play.Tap("AquariumListFishListUI/Selected/Button");
        WaitForWindow<AquariumSellFishUI>(play);
        var sell = play.Find("AquariumSellFishConfirmUI/Bottom/Button");
        place = sell.WorldPosition;
        play.Tap(sell);
        play.Tap(place.X, place.Y);
        play.Step(1);
        WaitForWindow<AquariumListFishListUI>(play);
        Assert.Equal((before + AquariumController.GetFishConfig(40002)!.SellPrice + AquariumController.GetFishConfig(40201)!.SellPrice, fish - 2),
            (Coins, AquariumController.GetOwnedFishCount(41001, withCache: true)));

        play.Key(Key.Escape);
        play.StepUntil(() => play.TryFind("AquariumListFishListUI") == null);
        play.Tap(play.World.Root.FindAll<AquariumListItemCellView>(activeOnly: true)[1].switchBtn.Node);
        play.Step(.5);
        WaitForWindow<AquariumSwitchUI>(play);
        play.Step(2);
        play.Tap("AquariumSwitchUI/Arrived/Button");
        WaitForHome(play);
        Assert.Equal(41002, AquariumController.CurrentAquariumID);
    }

    /// <summary>
    /// Looks at the tank at the first moment the home screen is ready, before waiting for the input
    /// to be unlocked. A fish must already be near the middle, not still on its way in from the
    /// edge.
    /// </summary>
    [Fact]
    public void A_returning_player_does_not_find_an_empty_tank()
    {
        using var play = StartAtHome(fish: 5);
        play.Restart();
        play.StepUntil(static () => KvUIMgr.Instance?.GetTopShowView() is HomeUI { ViewLifeState: ViewLifeState.Normal });
        Assert.Contains(play.World.Root.FindAll<FishBehaviour>(activeOnly: true), static fish => MathF.Abs(fish.Node.WorldPosition.X) < 300);
        WaitForHome(play);
    }

    [Fact]
    public void Coins_of_a_deal_still_arrive_when_the_player_opens_the_tank_list_and_keeps_the_same_tank()
    {
        using var play = new TestPlay(static world => GameLauncher.Start(world, new()));
        play.GoToDeal();
        GuideCtrl.Instance.BD_FinishAllLessons();
        // The coins are added as temporary ones. ShowHomeUI gets the same amount, so that they can
        // fly to the counter and become final there.
        Logic.PlayerPropertyCtrl.AddItem(ItemConst.GoldID, 100, ItemGotSourceType.main_level_pass_reward, isAddTemp: true);
        GameViewController.Instance.ShowHomeUI(new() { gold = 100 });
        play.StepUntil(static () => KvUIMgr.Instance!.GetTopShowView() is HomeUI { ViewLifeState: ViewLifeState.Normal });
        GameViewController.Instance.ShowAquariumListUI();
        play.Step(1);
        // Chooses the tank the player already has while the coins are still under way. Going back
        // this way must not lose them: the count without temporary coins has to catch up with
        // Coins.
        GameViewController.Instance.SwitchAquarium(AquariumController.GetAquariumDatas()[0][0]);
        play.StepUntil(static () => Logic.PlayerPropertyCtrl.GetItemCount(ItemConst.GoldID, isAddTemp: false) == Coins);
        play.Step(3);
    }

    [Fact]
    public void A_new_level_is_shown_even_if_the_welcome_to_another_tank_is_closed_at_once()
    {
        using var play = new TestPlay(static world => GameLauncher.Start(world, new()));
        play.GoToDeal();
        GuideCtrl.Instance.BD_FinishAllLessons();
        // Opens the second tank as if its highlight had been shown, so that it can be chosen
        // below.
        AquariumController.OnAquarStressOver(41002);
        GameViewController.Instance.ShowHomeUI();
        play.GoToHome();
        GameViewController.Instance.ShowAquariumListUI();
        play.Step(1);
        // Enough experience for a new level, given while the tank list is open. The reward is
        // therefore still waiting when the welcome window is closed, and closing that with Escape
        // must not swallow it.
        Logic.PlayerInfoCtrl.AddExpOnLevelPass(Logic.PlayerInfoCtrl.GetExpCost(2));
        GameViewController.Instance.SwitchAquarium(AquariumController.GetAquariumDatas()[0][1]);
        WaitForWindow<AquariumSwitchUI>(play);
        play.Key(Key.Escape);
        WaitForWindow<PlayerLevelRewardUI>(play);
    }

    [Fact]
    public void A_new_tank_that_is_already_open_after_a_restart_is_not_locked_again()
    {
        // Seventeen fish reach both goals claimed below.
        using var play = StartAtHome(fish: 17);
        // The decoration opens its tank at the next start.
        foreach (var prize in new[] { 41002, 42011 })
            Assert.True(Logic.OceanTourCtrl.Claim(Logic.OceanTourCtrl.GetStateDataList().Find(goal => goal.config?.RewardID == prize)!));
        play.Restart();
        play.GoToHome();
        GameViewController.Instance.ShowAquariumListUI();
        play.StepUntil(() => play.TryFind("AquariumListUI/0/Cell") != null);
        var tank = play.World.Root.FindAll<AquariumListItemCellView>(activeOnly: true)[1];
        // Watches two seconds frame by frame, because a lock that appears briefly for its opening
        // animation would be gone again by the end.
        for (var frame = 0; frame < 120; frame++)
        {
            play.Step();
            Assert.False(tank.lockedLayer.Active);
        }
        Assert.False(AquariumController.IsNeedStress(41002));
    }

    /// <summary>
    /// Among children of one node, a higher index is drawn later and so in front.
    /// </summary>
    [Fact]
    public void The_confetti_for_a_won_tank_flies_in_front_of_its_water()
    {
        using var play = Preview.Open("OceanTourClaimUI tank");
        play.StepUntil(() => play.TryFind("OceanTourClaimUI/fx_Addlihua_fx") != null);
        Assert.True(play.Find("OceanTourClaimUI/fx_Addlihua_fx").Index > play.Find("OceanTourClaimUI/Water").Index);
    }

    /// <summary>
    /// Unlike most tests here it leaves the lessons unfinished, since the lesson about the prize is
    /// what it checks. It opens the tour three times: left at once, left just before the lesson
    /// would begin, and finally stayed in.
    /// </summary>
    [Fact]
    public void A_player_who_opens_the_tour_before_being_invited_is_led_to_its_prize()
    {
        using var play = new TestPlay(static world => GameLauncher.Start(world, new()));
        play.GoToDeal();
        Logic.PlayerInfoCtrl.BD_GotoLevel_MainLevel(1);
        // Three fish complete the first goal, whose prize is 42001.
        for (var i = 0; i < 3; i++) AquariumController.GetNewFish(40201 + i, FishGotSourceType.from_dailyreward);
        GameViewController.Instance.ShowHomeUI();
        GameViewController.Instance.ClickShowOceanTourUI();
        // Leaves the tour again before it has shown what is new.
        play.StepUntil(static () => KvUIMgr.Instance!.GetTopShowView() is OceanTourMainUI { ViewLifeState: ViewLifeState.Normal });
        play.Key(Key.Escape);
        play.Step(.5);
        Assert.Equal((null, false),
            (play.TryFind("OceanTourMainUI"), GuideCtrl.Instance.CurrentEventType == GuideEventType.ClickDecorationInOceanTour));
        // The second time, the lesson would begin while the tour closes.
        GameViewController.Instance.ClickShowOceanTourUI();
        play.StepUntil(static () => KvUIMgr.Instance!.GetTopShowView() is OceanTourMainUI { ViewLifeState: ViewLifeState.Normal });
        play.Step(.4);
        play.Key(Key.Escape);
        // The condition runs again and again while the tour closes, so the lesson is caught even
        // if it begins for a moment only.
        play.StepUntil(() =>
        {
            Assert.NotEqual(GuideEventType.ClickDecorationInOceanTour, GuideCtrl.Instance.CurrentEventType);
            return play.TryFind("OceanTourMainUI") == null;
        });
        GameViewController.Instance.ClickShowOceanTourUI();
        play.StepUntil(() => GuideCtrl.Instance.CurrentEventType == GuideEventType.ClickDecorationInOceanTour && play.TryFind("GuideUI/Words") != null);
        // Asks the guide which item it points at. That must be a button, because the tap below
        // goes to its middle and has to claim the prize.
        var take = GuideItemMgr.Instance.GetReOrderItem((int)GuideEventType.ClickDecorationInOceanTour)!.GetItemTransform();
        Assert.NotNull(take.Get<NormalButtonTextController>());
        // The day's tip would cover the prize.
        Assert.False(GlobalRewardsTip.Instance!.isShowInView);
        play.Step(1);
        play.Tap(take);
        WaitForWindow<OceanTourClaimUI>(play);
        Assert.True(Logic.OceanTourCtrl.IsUnlocked(42001));
        // Escape leads home just like the tab does: the prize is visible there.
        play.Tap("OceanTourClaimUI/Panel/Button");
        WaitForWindow<OceanTourMainUI>(play);
        play.Key(Key.Escape);
        // The image is switched on once the decoration is shown in the tank at home.
        play.StepUntil(() => play.World.Root.FindAll<DecoretionBehaviour>().Exists(static prize => prize.Node.Get<Image>()!.IsOn));
    }

    [Fact]
    public void The_invitation_to_the_ocean_tour_appears_right_after_the_fish_that_unlocks_it()
    {
        using var play = new TestPlay(static world => GameLauncher.Start(world, new()));
        play.GoToDeal();
        Logic.PlayerInfoCtrl.BD_GotoLevel_MainLevel(1);
        // Two fish are one short of the first goal, so home must open without an invitation. The
        // third fish, 40203, makes up the difference.
        for (var i = 0; i < 2; i++) AquariumController.GetNewFish(40201 + i, FishGotSourceType.from_dailyreward);
        AquariumController.CleanFishCache(AquariumController.CurrentAquariumID, -1);
        GameViewController.Instance.ShowHomeUI();
        WaitForHome(play);
        play.Step(2);
        Assert.Equal(GuideEventType.None, GuideCtrl.Instance.CurrentEventType);
        AquariumController.GetNewFish(40203, FishGotSourceType.from_dailyreward);
        // Starts what the player sees after the daily reward; the fish itself was added to the
        // cache in the step before.
        GameViewController.Instance.ClaimFishByDailyReward(40203);
        // Input is locked while the fish's icon flies to the tour, so that the invitation can't cover a window opened meanwhile.
        play.StepUntil(static () => FlyItemMgr.Instance.FlyState == FlyState.BeFlying);
        Assert.True(play.World.Input.IsLocked);
        play.StepUntil(static () => GuideCtrl.Instance.CurrentEventType == GuideEventType.EnterOceanTour);
    }

    /// <summary>
    /// A popup over home doesn't count as hiding the tank, so the fish must not wait as it does
    /// behind a full page.
    /// </summary>
    [Fact]
    public void A_bought_fish_falls_into_the_tank_at_once_even_behind_a_popup()
    {
        const int fish = 40206;
        using var play = StartAtHome(fish: 3);
        play.Tap("HomeUI/Top/Button");
        WaitForWindow<SettingUI>(play);
        AquariumController.GetNewFish(fish, FishGotSourceType.from_fishshop);
        GameMain.Event.Broadcast(MessageEventName.FISH_GOT_NEW, fish);
        // The short timeout is the point of the test: the fish has to be visible within one
        // second. After that the model must list it as well.
        play.StepUntil(() => play.World.Root.FindAll<FishBehaviour>(activeOnly: true).Exists(static swimmer => swimmer.GetID() == fish), timeout: 1);
        play.StepUntil(static () => AquariumController.GetAllOwnedFishes(AquariumController.CurrentAquariumID).Contains(fish));
    }

    [Fact]
    public void A_fish_sold_while_it_is_still_falling_does_not_come_back()
    {
        // The tank holds 40201 to 40205, so any 40206 seen later can only be the fish that was
        // sold.
        using var play = StartAtHome(fish: 5);
        AquariumController.GetNewFish(40206, FishGotSourceType.from_dailyreward);
        GameViewController.Instance.ClaimFishByDailyReward(40206);
        // Half a second is too short for the fall to end; the sale then meets a fish that is on
        // screen but not yet settled in the tank.
        play.Step(.5);
        play.Tap("NavigationUI/Navigation_aquarium");
        WaitForWindow<AquariumListMainUI>(play);
        GameViewController.Instance.OnConfirmSellFish([AquariumController.GetFishConfig(40206)!], AquariumController.GetCurrentAquariumConfig()!);
        play.Tap("NavigationUI/Navigation_home");
        for (var frame = 0; frame < 300; frame++)
        {
            play.Step();
            Assert.DoesNotContain(play.World.Root.FindAll<FishBehaviour>(activeOnly: true), static fish => fish.GetID() == 40206);
        }
        // Six fish were received and the first two goals took 3 + 2 of them. A sold fish still
        // counts for the tour.
        Assert.Equal(6 - 5, Logic.OceanTourCtrl.GetCurFishNum());
    }

    /// <summary>
    /// Both ways out of the tank share one expectation: the swimming fish disappears within a
    /// second, without a new visit to home. 40201 is there just once, so no second one can hide a
    /// failure.
    /// </summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_fish_that_is_sold_or_packed_leaves_its_tank_at_once(bool isSold)
    {
        const int fish = 40201;
        using var play = StartAtHome(fish: 3);
        Assert.Contains(FindSwimmingFish(), static swimmer => swimmer.GetID() == fish);
        if (isSold)
            GameViewController.Instance.OnConfirmSellFish([AquariumController.GetFishConfig(fish)!], AquariumController.GetCurrentAquariumConfig()!);
        else GameViewController.Instance.OnMoveFishToBag([AquariumController.GetFishConfig(fish)!], AquariumController.GetCurrentAquariumConfig()!);
        play.Step(1);
        Assert.DoesNotContain(FindSwimmingFish(), static swimmer => swimmer.GetID() == fish);
        play.Step(3);

        List<FishBehaviour> FindSwimmingFish() => play.World.Root.FindAll<FishBehaviour>(activeOnly: true);
    }

    [Fact]
    public void Selling_the_last_fish_of_a_tank_closes_its_list_and_pays()
    {
        using var play = StartAtHome(fish: 12);
        var tank = AquariumController.GetCurrentAquariumConfig()!;
        // Packs all fish but the first, so that selling this one empties the tank.
        AquariumController.MoveFishToBag([.. AquariumController.GetAllOwnedFishes(tank.ID).Skip(1).Select(static id => AquariumController.GetFishConfig(id)!)], tank);
        var before = Coins;
        GameViewController.Instance.ShowAquariumListUI();
        WaitForWindow<AquariumListMainUI>(play);
        play.Tap("AquariumListUI/0/Cell/FishList");
        WaitForWindow<AquariumListFishListUI>(play);
        play.Tap(play.World.Root.FindAll<AquariumListFishItemCellView>(activeOnly: true)[0].Node);
        play.Tap("AquariumListFishListUI/Selected/Button");
        WaitForWindow<AquariumSellFishUI>(play);
        play.Step(.5);
        play.Tap("AquariumSellFishConfirmUI/Bottom/Button");
        // With no fish left, the sale must lead past the fish list back to the list of tanks.
        WaitForWindow<AquariumListMainUI>(play);
        // This page has no counter to which the coins could fly.
        play.StepUntil(() => play.World.Root.FindAll<FlyAddItem>(activeOnly: true).Count > 0);
        play.Step(3);
        Assert.Equal((true, 0), (Coins > before, AquariumController.GetOwnedFishCount(tank.ID, withCache: true)));
    }

    /// <summary>
    /// With isShopEmpty, the packs are granted beforehand, so the shop has to open even when they
    /// are already taken. The copy is needed because granting can change the list being read.
    /// </summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_player_who_lacks_diamonds_for_a_fish_is_led_to_the_shop_and_can_go_back(bool isShopEmpty)
    {
        using var play = StartAtHome(fish: 5);
        if (isShopEmpty)
            foreach (var pack in Logic.ShopCtrl.GetAllShopItemData().ToArray()) Logic.ShopCtrl.Grant(pack);
        TryToBuyFishWithoutDiamonds(play);
        WaitForWindow<ShopUI>(play);
        play.Step(1);
        Assert.Equal(0, AquariumController.GetBoughtFromShopNum(DiamondFish));
        // Escape goes back one window at a time: from the shop to the fish that was wanted, then
        // home.
        play.Key(Key.Escape);
        WaitForWindow<FishShopBuyUI>(play);
        play.Step(1);
        play.Key(Key.Escape);
        WaitForHome(play);
    }

    /// <summary>
    /// The flight begins a moment after packing. A deal started in between must cancel it, and the
    /// input that the flight locks has to be free again in both cases.
    /// </summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Packed_fish_fly_to_the_shop_unless_the_player_has_started_a_deal(bool hasStartedDeal)
    {
        using var play = StartAtHome(fish: 3);
        GameViewController.Instance.OnMoveFishToBag([AquariumController.GetFishConfig(40201)!], AquariumController.GetCurrentAquariumConfig()!);
        play.Step(.25);
        if (hasStartedDeal) play.Tap("NavigationUI/Play");
        play.Step(.5);
        Assert.Equal(!hasStartedDeal, play.World.Root.FindAll<FlyItemBase>(activeOnly: true).Count > 0);
        play.Step(3);
        play.AssertInputUnlocked();
    }

    /// <summary>
    /// The third fish completes the first goal, so the tab of the tour has to announce a prize.
    /// </summary>
    [Fact]
    public void A_bubble_above_a_tab_announces_the_prize_when_a_new_fish_completes_a_goal()
    {
        using var play = StartAtHome(fish: 2);
        AquariumController.GetNewFish(40206, FishGotSourceType.from_dailyreward);
        GameViewController.Instance.ClaimFishByDailyReward(40206);
        play.StepUntil(static () => GameViewController.Instance.GetNavigationUI()!.CheckIsCommonBubbleTipShow(NavigationBtnType.OceanTour));
    }

    [Fact]
    public void A_prize_claimed_while_the_fish_that_earned_it_is_still_falling_is_not_offered_again()
    {
        using var play = StartAtHome(fish: 2);
        AquariumController.GetNewFish(40206, FishGotSourceType.from_dailyreward);
        GameViewController.Instance.ClaimFishByDailyReward(40206);
        play.Step(.5);
        GameViewController.Instance.ClickShowOceanTourUI();
        // The tour counts the falling fish already: 3 of 3 gives 1 and the claim succeeds.
        // Afterwards the next goal stands at 0, so the fish's landing must not bring the old prize
        // back.
        Assert.Equal((1f, true), (Logic.OceanTourCtrl.GetCurrentGoalProgress(),
            Logic.OceanTourCtrl.Claim(Logic.OceanTourCtrl.GetStateDataList()[0])));
        Assert.Equal(0, Logic.OceanTourCtrl.GetCurrentGoalProgress());
    }

    [Fact]
    public void If_the_player_leaves_the_shop_at_once_the_rare_fish_are_explained_at_the_next_visit()
    {
        using var play = StartAtHome(fish: 5);
        Logic.PlayerInfoCtrl.BD_GotoLevel_MainLevel(12);
        AquariumController.SetDiamondFishEnabled(true);
        // The first visit is too short for the explanation to open and must not mark it as seen;
        // the second, of two seconds, has to show it.
        foreach (var stays in new[] { .3, 2 })
        {
            GameViewController.Instance.ShowFishShopUI(FishShopState.diamondFish);
            play.StepUntil(static () => KvUIMgr.Instance!.GetTopShowView() is FishShopMainUI { ViewLifeState: ViewLifeState.Normal });
            play.Step(stays);
            Assert.Equal(stays > 1, play.TryFind("CommonSystemFlowUI") != null);
            GameViewController.Instance.ShowAquariumListUI();
            play.Step(1);
        }
    }

    [Fact]
    public void Fish_packed_to_make_room_in_the_tank_are_in_the_shop_when_the_player_returns()
    {
        using var play = StartAtHome(fish: 5);
        AquariumController.UnlockAFish(40001);
        while (AquariumController.CanAddFishInAquarium(40001)) AquariumController.GetNewFish(40201, FishGotSourceType.from_dailyreward);
        GameViewController.Instance.ClickShowFishShopUI();
        WaitForWindow<FishShopMainUI>(play);
        play.Tap(play.World.Root.FindAll<FishShopItemCellView>(activeOnly: true).Find(static cell => cell.Item.config.ID == 40001)!.Node);
        WaitForWindow<FishShopBuyUI>(play);
        play.Step(.5);
        play.Tap("FishShopBuyUI/Panel/Button");
        // In a full tank the buy button leads to a message instead of a sale, and its single
        // button brings the player home to make room.
        WaitForWindow<MessageDialogUIController>(play);
        play.Step(.5);
        play.Tap("MessageUI/Single");
        WaitForHome(play);
        play.Step(.5);
        play.Tap("NavigationUI/Navigation_aquarium");
        WaitForWindow<AquariumListMainUI>(play);
        play.Tap("AquariumListUI/0/Cell/FishList");
        WaitForWindow<AquariumListFishListUI>(play);
        play.Tap(play.World.Root.FindAll<AquariumListFishItemCellView>(activeOnly: true)[0].Node);
        // Two buttons belong to the selection: the first sells, the second packs.
        play.Tap(play.Find("AquariumListFishListUI/Selected").FindAll<NormalButtonTextController>(activeOnly: true)[1].Node);
        WaitForWindow<AquariumMoveFishConfirmUI>(play);
        play.Step(.5);
        play.Tap("AquariumMoveFishConfirmUI/Bottom/Button");
        // Packing ends at home, not in the tank list, because the fish flies from there to the
        // shop tab.
        WaitForHome(play);
        play.Step(3);
        play.Tap("NavigationUI/Navigation_shop");
        WaitForWindow<FishShopMainUI>(play);
        // The shop has to show the packed fish as stored, ready to be placed again.
        Assert.Contains(play.World.Root.FindAll<FishShopItemCellView>(activeOnly: true), static cell => cell.Item is { config.ID: 40201, storedNum: 1 });
    }

    [Fact]
    public void The_window_of_a_new_fish_does_not_open_above_a_new_deal()
    {
        using var play = StartAtHome(fish: 5);
        // The flight, the window and the new deal are requested without a step in between, so the
        // window is still pending when home closes. It has to be dropped and must not turn up two
        // seconds into the deal.
        GameViewController.Instance.FlyFish(null, NavigationBtnType.OceanTour, 0, null);
        GameViewController.Instance.ShowFishUnlockClaimUI(40105);
        GameViewController.Instance.StartMainGameFromHome();
        play.StepUntil(play.IsDealReady);
        play.Step(2);
        Assert.Null(play.TryFind("FishUnlockClaimUI"));
    }

    [Fact]
    public void Escape_closes_the_window_of_an_unlocked_fish_as_its_button_does()
    {
        using var play = StartAtHome(fish: 5);
        GameViewController.Instance.ShowFishUnlockClaimUI(40105);
        play.StepUntil(() => play.TryFind("FishUnlockClaimUI") != null);
        // Lets the window finish opening, so that Escape meets it in its normal state.
        play.Step(2);
        play.Key(Key.Escape);
        play.Step(2);
        Assert.Null(play.TryFind("FishUnlockClaimUI"));
    }

    /// <summary>
    /// Starts a game at home with the given number of fish, numbered from 40201 upwards, so each is
    /// of a different kind. The order matters: the fish leave the cache first, then the tour counts
    /// them, then the tank is rebuilt with them, and home is shown last. The final two seconds let
    /// fish swim in and anything that home opens by itself settle.
    /// </summary>
    static TestPlay StartAtHome(int fish)
    {
        var play = new TestPlay(static world => GameLauncher.Start(world, new()));
        play.GoToDeal();
        GuideCtrl.Instance.BD_FinishAllLessons();
        Logic.PlayerInfoCtrl.BD_GotoLevel_MainLevel(1);
        for (var i = 0; i < fish; i++) AquariumController.GetNewFish(40201 + i, FishGotSourceType.from_dailyreward);
        AquariumController.CleanFishCache(AquariumController.CurrentAquariumID, -1);
        Logic.OceanTourCtrl.OnBuyNewFish();
        GameMain.Event.Broadcast(MessageEventName.AQUARIUM_RESTART, AquariumController.CurrentAquariumID);
        GameViewController.Instance.ShowHomeUI();
        WaitForHome(play);
        play.Step(2);
        return play;
    }

    /// <summary>
    /// Opens the buy window directly from the fish's shop entry and presses buy. The fish is
    /// unlocked first, so diamonds are the only thing missing; what opens next is for the caller to
    /// check.
    /// </summary>
    static void TryToBuyFishWithoutDiamonds(TestPlay play)
    {
        AquariumController.UnlockAFish(DiamondFish);
        GameViewController.Instance.ClickFish(AquariumController.GetFishShopItemData(DiamondFish)!);
        WaitForWindow<FishShopBuyUI>(play);
        play.Step(.5);
        play.Tap("FishShopBuyUI/Panel/Button");
    }

    static void WaitForHome(TestPlay play) => WaitForWindow<HomeUI>(play);

    /// <summary>
    /// Steps until a window of type T is on top, has finished opening and accepts input. Both locks
    /// count: the window's own buttons and the input of the whole world, which animations can hold.
    /// A tap made sooner would be lost. If another window stays on top, the wait doesn't succeed,
    /// so a call also checks where the player has ended up.
    /// </summary>
    static void WaitForWindow<T>(TestPlay play) where T : UIWindowBase =>
        play.StepUntil(() =>
            KvUIMgr.Instance!.GetTopShowView() is T { ViewLifeState: ViewLifeState.Normal, CurrentButtonLockState: false } && !play.World.Input.IsLocked);
}
