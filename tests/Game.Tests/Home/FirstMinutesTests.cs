using System.Numerics;
using Coralby.Engine;
using Coralby.Game.Aquarium;
using Coralby.Game.Home;
using Coralby.Game.Player;
using Coralby.Game.Screens;
using Coralby.Game.Solitaire;
using Coralby.Game.Table;
using Coralby.Soak;
using static Coralby.Game.Tests.Games;

namespace Coralby.Game.Tests.Home;

/// <summary>What a new player sees, from the first start to the second deal.</summary>
public class FirstMinutesTests
{
    static GuideEventType Lesson => GuideCtrl.Instance.CurrentEventType;

    [Fact]
    public void The_rules_stay_for_players_who_tap_while_the_game_loads()
    {
        using var play = Start();
        play.StepUntil(static () => KvUIMgr.Instance?.GetTopShowView() is HelpContentUI { ViewLifeState: ViewLifeState.Normal });
        var start = play.Find("HelpContentUI/Bottom/Button").WorldPosition;
        for (var i = 0; i < 3; i++)
        {
            play.Tap(start.X, start.Y);
            play.Step(.2);
        }
        Assert.IsType<HelpContentUI>(KvUIMgr.Instance!.GetTopShowView());
        play.Step(.5);
        play.Tap(start.X, start.Y);
        play.StepUntil(play.IsDealt);
    }

    [Fact]
    public void A_new_player_is_led_from_the_first_win_to_the_first_fish_and_back_to_the_cards()
    {
        using var play = Start();
        WinFirstDeal(play);
        // Players who play more deals before they visit the shop find two fish there. The lesson about the second one waits for the next visit.
        Root.AquariumController.UnlockAFish(40002);
        BuyFirstFish(play);
        Assert.False(Root.OneOffEventCtrl.CheckEventTriggered(OneOffEventType.GuideBuy2ndFish));
        Assert.Equal(550, Coins);
        play.StepUntil(() => play.World.First<AquariumUI>() != null && Root.AquariumController.GetTotalFishCount() == 1, atMost: 15);
        play.StepUntil(play.IsHome, atMost: 10);
        play.Tap("NavigationUI/Play");
        play.StepUntil(play.IsDealt, atMost: 15);
        Assert.Equal(2, Root.MainMaxLevel);
    }

    [Fact]
    public void A_new_player_who_plays_on_at_once_is_led_to_the_first_fish_all_the_same()
    {
        using var play = Start();
        WinFirstDeal(play);
        play.StepUntil(static () => World.Current.First<HomeUI>() is { ViewLifeState: ViewLifeState.Normal });
        play.Step(1);
        play.Key(Key.Enter);
        BuyFirstFish(play);
        play.StepUntil(static () => Root.AquariumController.GetTotalFishCount() == 1, atMost: 15);
        play.Key(Key.Enter);
        play.StepUntil(play.IsDealt, atMost: 15);
    }

    [Fact]
    public void A_new_player_who_leaves_the_shop_for_a_night_is_led_there_again()
    {
        using var play = Start();
        WinFirstDeal(play);
        WaitForLesson(play);
        GoTo(play, GuideEventType.EnterFishShopBuyUI);
        play.Pause();
        play.Clock.Advance(8 * 3600);
        play.Pause(false);
        BuyFirstFish(play);
        play.StepUntil(static () => Root.AquariumController.GetTotalFishCount() == 1, atMost: 15);
    }

    /// <summary>The player has tapped on Play before the lesson begins. It comes again the next day, unless it had already led to the fish's price.</summary>
    [Theory]
    [InlineData(GuideEventType.EnterFishShop, false)]
    [InlineData(GuideEventType.EnterFishShop, true)]
    [InlineData(GuideEventType.EnterFishShopBuyUI, false)]
    [InlineData(GuideEventType.EnterFishShopBuyUI, true)]
    [InlineData(GuideEventType.BuyFish, false)]
    [InlineData(GuideEventType.BuyFish, true)]
    public void A_lesson_between_Play_and_the_deal_can_be_put_off(GuideEventType lesson, bool byKey)
    {
        using var play = Start();
        WinFirstDeal(play);
        WaitForLesson(play, isInHaste: true);
        GoTo(play, lesson);
        SayNotNow(play, byKey);
        play.StepUntil(() => play.World.First<BaseGameUI>() is { GameLifeState: GameLevelLifeState.InGame });
        GameViewController.Instance.ShowHomeUI();
        play.Step(5);
        Assert.Equal(GuideEventType.None, Lesson);
        play.Days(1);
        Assert.Equal(lesson != GuideEventType.BuyFish, GuideCtrl.Instance.GetEventTypeInHome(static _ => true) == GuideEventType.EnterFishShop);
    }

    [Fact]
    public void Play_tapped_while_the_first_hunt_is_announced_leads_to_the_cards()
    {
        using var play = Start();
        play.ToDeal();
        var profile = Root.PlayerInfoCtrl;
        profile.BD_GotoLevel_MainLevel(6);
        profile.AddExp(profile.GetExpCost(2), addToCache: false);
        profile.ProcessExpForLevelUp(isOnlyCheckLevelUp: false);
        Root.dailyRewardCtrl.ClaimToday(byRvAds: true);
        Root.UpdateEvents();
        GameViewController.Instance.ShowHomeUI();
        play.StepUntil(static () => Root.OneOffEventCtrl.CheckEventTriggered(OneOffEventType.CollectMissionShowBarInHome), atMost: 20);
        play.StepUntil(play.IsHome);
        play.Tap("NavigationUI/Play");
        WaitForLesson(play);
        SayNotNow(play, byKey: false);
        play.StepUntil(play.IsDealt, atMost: 8);
    }

    [Fact]
    public void A_deal_of_the_week_begins_once_the_lesson_before_it_is_put_off()
    {
        using var play = Start();
        WinFirstDeal(play);
        play.StepUntil(static () => KvUIMgr.Instance?.GetTopShowView() is HomeUI { ViewLifeState: ViewLifeState.Normal });
        var week = Root.WeeklyChallengeCtrl;
        GameViewController.Instance.StartDailyChallenge(week.GetDailyChallengeDayData(week.GetDayData(week.GetCurDayIndexInWeek())!));
        WaitForLesson(play);
        SayNotNow(play, byKey: false);
        play.StepUntil(play.IsDealt, atMost: 8);
        Assert.Equal(SolitaireMode.DailyChallenge, Root.CurGameMode);
    }

    [Theory]
    [InlineData(GuideEventType.EnterFishShop, false)]
    [InlineData(GuideEventType.EnterFishShopBuyUI, false)]
    [InlineData(GuideEventType.BuyFish, false)]
    [InlineData(GuideEventType.BuyFish, true)]
    public void Players_who_put_off_the_first_purchase_can_look_around_without_a_lesson(GuideEventType lesson, bool byKey)
    {
        using var play = Start();
        WinFirstDeal(play);
        WaitForLesson(play);
        GoTo(play, lesson);
        SayNotNow(play, byKey);
        play.Step(1);
        if (lesson == GuideEventType.EnterFishShop) play.Tap("NavigationUI/Navigation_shop");
        play.Step(1);
        play.Tap("FishShopUI/Cell");
        play.Step(1);
        Assert.Equal((GuideEventType.None, 650), (Lesson, Coins));
        play.Tap("FishShopBuyUI/Link");
        play.Step(1);
        play.Tap("NavigationUI/Navigation_home");
        play.StepUntil(play.IsHome);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void The_second_fish_is_announced_on_another_day_unless_the_player_has_found_it(bool hasFoundIt)
    {
        using var play = Start();
        WinFirstDeal(play);
        BuyFirstFish(play);
        play.StepUntil(static () => Root.AquariumController.GetTotalFishCount() == 1, atMost: 15);
        play.ToHome();
        Root.AquariumController.UnlockAFish(40002);
        if (hasFoundIt) play.Tap("NavigationUI/Navigation_shop");
        play.Step(2);
        Assert.Equal(GuideEventType.None, GuideCtrl.Instance.GetEventTypeInHome(static _ => true));
        play.Days(1);
        Assert.Equal(hasFoundIt ? GuideEventType.None : GuideEventType.EnterFishShopForSecondTime, GuideCtrl.Instance.GetEventTypeInHome(static _ => true));
        if (hasFoundIt) return;
        play.Restart();
        play.StepUntil(() => Lesson == GuideEventType.EnterFishShopForSecondTime && IsShown(play));
        SayNotNow(play, byKey: false);
        play.StepUntil(play.IsHome);
        play.Restart();
        play.ToHome();
        Assert.Equal(GuideEventType.None, GuideCtrl.Instance.GetEventTypeInHome(static _ => true));
    }

    [Fact]
    public void A_list_stands_still_as_long_as_a_lesson_points_at_something_in_it()
    {
        using var play = Start();
        WinFirstDeal(play);
        WaitForLesson(play);
        GoTo(play, GuideEventType.EnterFishShopBuyUI);
        var fish = play.Find("FishShopUI/Cell");
        var place = fish.WorldPosition;
        play.Wheel("FishShopUI/Cell", -1);
        play.Drag(fish, place + new Vector2(0, 200));
        play.Step(1);
        Assert.Equal(place, fish.WorldPosition);
        SayNotNow(play, byKey: true);
        play.Step(1);
        play.Wheel("FishShopUI/Cell", -1);
        play.Step(1);
        Assert.Equal(place.Y + 120, fish.WorldPosition.Y, 1f);
    }

    [Fact]
    public void Nobody_without_coins_is_led_to_the_shop()
    {
        using var play = Start();
        WinFirstDeal(play, home: false);
        Root.AquariumController.UnlockAFish(40001);
        var coins = Coins;
        Root.PlayerPropertyCtrl.UseItem(ItemConst.GoldID, coins, ItemUsedSourceType.coin, SpendCoinTargetType.WinAni, isCanUseTemp: true);
        Assert.Equal((GuideEventType.None, GuideEventType.None),
            (GuideCtrl.Instance.GetEventTypeInHome(static _ => true), GuideCtrl.Instance.GetEventTypeInFishShop()));
        Root.PlayerPropertyCtrl.AddItem(ItemConst.GoldID, coins, ItemGotSourceType.init, isAddTemp: false);
        Assert.Equal(GuideEventType.EnterFishShop, GuideCtrl.Instance.GetEventTypeInHome(static _ => true));
    }

    [Fact]
    public void After_three_days_of_Not_now_the_lesson_about_the_shop_does_not_come_again()
    {
        using var play = Start();
        WinFirstDeal(play, home: false);
        Root.AquariumController.UnlockAFish(40001);
        for (var day = 1; day <= 4; day++)
        {
            Assert.Equal(day <= 3, GuideCtrl.Instance.GetEventTypeInHome(static _ => true) == GuideEventType.EnterFishShop);
            if (day <= 3) GuideCtrl.Instance.PutOffShopLesson();
            play.Days(1);
            play.Restart();
            play.Step(4);
        }
    }

    [Fact]
    public void No_lesson_points_at_a_fish_that_is_sold_out()
    {
        using var play = Start();
        WinFirstDeal(play);
        for (var i = 0; i < 8; i++) Root.AquariumController.GetNewFish(40001, FishGotSourceType.from_fishshop);
        WaitForLesson(play);
        play.Tap("NavigationUI/Navigation_shop");
        play.Step(3);
        Assert.Equal(GuideEventType.None, Lesson);
    }

    /// <summary>Closes or kills the program at random moments. Nothing may be lost, and nothing paid twice.</summary>
    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    public void Ten_restarts_on_the_way_change_nothing_in_the_end(int seed)
    {
        var chance = new Random(seed);
        using var play = Start();
        for (var i = 0; i < 2; i++) Restart();
        WinFirstDeal(play, home: false);
        for (var i = 0; i < 6; i++) Restart();
        if (Root.AquariumController.GetTotalFishCountIncludeCache() == 0) BuyFirstFish(play);
        for (var i = 0; i < 2; i++) Restart();
        play.ToDeal();
        Assert.Equal((550, 1, 2, 2),
            (Coins, Root.AquariumController.GetTotalFishCountIncludeCache(), Root.PlayerInfoCtrl.GetPlayerLevel(), Root.MainMaxLevel));

        void Restart()
        {
            play.Step(chance.NextDouble() * 8);
            if (chance.Next(2) == 0) play.Restart();
            else play.Kill();
            play.StepUntil(() => play.World.First<BaseGameUI>() is { GameLifeState: GameLevelLifeState.InGame } || play.World.First<HomeUI>() != null,
                atMost: 30);
        }
    }

    static TestPlay Start() => new(static world => Entry.Start(world, new()));

    internal static void WinFirstDeal(TestPlay play, bool home = true)
    {
        play.ToDeal();
        var player = new DealPlayer(play, Root.GetMainLevelPlayCtrl());
        foreach (var step in DealPlayer.FindDeal(player.Level.solitaireParam.curSeed, isDraw3: false).Steps)
        {
            if (player.Window.GameLifeState != GameLevelLifeState.InGame) break;
            player.Make(step);
        }
        play.StepUntil(static () => Root.MainMaxLevel == 2, atMost: 20);
        if (!home) return;
        play.ToResults();
        play.Tap("LevelSummaryUI/Home");
    }

    /// <summary>Follows the lessons from the home screen until the first fish is bought.</summary>
    internal static void BuyFirstFish(TestPlay play)
    {
        WaitForLesson(play);
        GoTo(play, GuideEventType.BuyFish);
        play.Tap("FishShopBuyUI/Panel/Panel/Button");
    }

    /// <summary>Follows the lessons from the home screen up to the given one.</summary>
    static void GoTo(TestPlay play, GuideEventType lesson)
    {
        if (lesson == GuideEventType.EnterFishShop) return;
        play.Tap("NavigationUI/Navigation_shop");
        play.StepUntil(() => Lesson == GuideEventType.EnterFishShopBuyUI && IsShown(play));
        if (lesson == GuideEventType.EnterFishShopBuyUI) return;
        play.Tap("FishShopUI/Cell");
        play.StepUntil(() => Lesson == GuideEventType.BuyFish && IsShown(play));
    }

    static void SayNotNow(TestPlay play, bool byKey)
    {
        if (byKey) play.Key(Key.Escape);
        else play.Tap(Lesson == GuideEventType.BuyFish ? "FishShopBuyUI/Link" : "GuideUI/Words/Link");
    }

    static void WaitForLesson(TestPlay play, bool isInHaste = false) => play.StepUntil(() =>
    {
        if (isInHaste && Lesson == GuideEventType.None && KvUIMgr.Instance?.GetTopShowView() is HomeUI) play.Key(Key.Enter);
        if (KvUIMgr.Instance?.GetTopShowView() is PlayerLevelRewardUI { CurrentButtonLockState: false, ViewLifeState: ViewLifeState.Normal })
            play.Key(Key.Escape);
        return Lesson == GuideEventType.EnterFishShop && IsShown(play);
    }, atMost: 30);

    static bool IsShown(TestPlay play) =>
        play.TryFind("GuideUI/Words") != null && !play.World.Input.IsLocked && play.World.First<NavigationUI>() is { CurrentButtonLockState: false };

    [Fact]
    public void A_recorded_step_that_the_table_lacks_is_no_error()
    {
        using var play = Games.Begin();
        GuideCtrl.Instance.StartGuideStep(9999);
        GuideCtrl.Instance.CancelGuide();
        play.Restart();
        play.Load();
        play.Step(2);
    }

    [Fact]
    public void A_lesson_whose_second_half_was_missed_comes_again_and_its_record_says_so()
    {
        using var play = Games.Begin();
        var guide = GuideCtrl.Instance;
        guide.StartGuideStep(guide.GetFirstStepIDOfEventType(GuideEventType.EnterFishShop));
        while (guide.IsGuidingNow) guide.FinishGuideStep();
        play.Restart();
        // Fails if the record has changed without being marked as changed.
        play.Load();
        Assert.False(GuideCtrl.Instance.CheckFinishedByEventType(GuideEventType.EnterFishShop));
    }
}
