/*
 * Plays the first minutes of a new player on the real screens: the first deal, the lessons that
 * lead to the fish shop, the first purchase and the way back to the cards. Most tests call Start,
 * then WinFirstDeal, and follow the lessons with WaitForLesson and GoToLesson, which have to be
 * called in this order. Variations interrupt this path by pauses, restarts, missing coins or a
 * declined purchase. The last two tests need no screens and check how lesson steps are saved.
 */
using System.Numerics;
using Coralby.Engine;
using Coralby.Game.Aquarium;
using Coralby.Game.Home;
using Coralby.Game.Player;
using Coralby.Game.Screens;
using Coralby.Game.Solitaire;
using Coralby.Game.Table;
using Coralby.Soak;
using static Coralby.Game.Tests.HeadlessGame;

namespace Coralby.Game.Tests.Home;

/// <summary>Tests what a new player sees, from the first start to the second deal.</summary>
public class FirstMinutesTests
{
    /// <summary>
    /// Read anew at each use, so that waiting conditions see the lesson change.
    /// </summary>
    static GuideEventType CurrentLesson => GuideCtrl.Instance.CurrentEventType;

    [Fact]
    public void A_new_player_is_led_from_the_first_win_to_the_first_fish_and_back_to_the_cards()
    {
        using var play = Start();
        WinFirstDeal(play);
        BuyFirstFish(play);
        Assert.Equal(550, Coins);
        // The fish reaches the aquarium some time after the purchase, so the test waits for the
        // count and not just for the screen.
        play.StepUntil(() => play.World.First<AquariumUI>() != null && Logic.AquariumController.GetTotalFishCount() == 1, timeout: 15);
        play.StepUntil(play.IsHomeScreenReady, timeout: 10);
        play.Tap("NavigationUI/Play");
        play.StepUntil(play.IsDealReady, timeout: 15);
        Assert.Equal(2, Logic.MainMaxLevel);
    }

    [Fact]
    public void A_new_player_who_plays_on_at_once_is_still_led_to_the_first_fish()
    {
        using var play = Start();
        WinFirstDeal(play);
        play.StepUntil(static () => World.Current.First<HomeUI>() is { ViewLifeState: ViewLifeState.Normal });
        play.Step(1);
        // Enter is pressed a second after the home screen appears, before the lesson has been
        // followed. It must not skip the way to the first fish, while the same key below starts
        // the next deal.
        play.Key(Key.Enter);
        BuyFirstFish(play);
        play.StepUntil(static () => Logic.AquariumController.GetTotalFishCount() == 1, timeout: 15);
        play.Key(Key.Enter);
        play.StepUntil(play.IsDealReady, timeout: 15);
    }

    [Fact]
    public void A_new_player_who_leaves_the_shop_for_a_night_finds_its_lessons_there()
    {
        using var play = Start();
        WinFirstDeal(play);
        WaitForLesson(play);
        GoToLesson(play, GuideEventType.EnterFishShopBuyUI);
        play.Pause();
        // The eight hours pass while the game is paused. Afterwards the player is expected on the
        // home screen, and the lessons have to lead from there into the shop again.
        play.Clock.Advance(8 * 3600);
        play.Pause(false);
        play.Step(5);
        play.StepUntil(play.IsHomeScreenReady);
        GoToLesson(play, GuideEventType.BuyFish);
        play.Tap("FishShopBuyUI/Panel/Panel/Button");
        play.StepUntil(static () => Logic.AquariumController.GetTotalFishCount() == 1, timeout: 15);
    }

    [Fact]
    public void Players_who_find_two_fish_in_the_shop_are_led_to_one_after_the_other()
    {
        using var play = Start();
        WinFirstDeal(play);
        // Unlocked before the first purchase, so that two fish are on offer when the lessons
        // begin.
        Logic.AquariumController.UnlockAFish(40002);
        BuyFirstFish(play);
        // The lesson for the second fish must not start during the first purchase. It comes only
        // after the restart.
        Assert.False(Logic.OneOffEventCtrl.CheckEventTriggered(OneOffEventType.GuideBuy2ndFish));
        play.StepUntil(static () => Logic.AquariumController.GetTotalFishCount() == 1, timeout: 15);
        play.Restart();
        play.StepUntil(() => CurrentLesson == GuideEventType.EnterFishShopForSecondTime && IsLessonReady(play), timeout: 20);
        play.Tap("NavigationUI/Navigation_shop");
        play.StepUntil(static () => Logic.OneOffEventCtrl.CheckEventTriggered(OneOffEventType.GuideBuy2ndFish));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Players_are_led_to_the_first_fish_but_need_not_buy_it(bool hasCoins)
    {
        using var play = Start();
        WinFirstDeal(play);
        WaitForLesson(play);
        // Spends the whole balance. Coins includes prizes that haven't been shown yet, so these
        // have to be usable here as well.
        if (!hasCoins) Logic.PlayerPropertyCtrl.UseItem(ItemConst.GoldID, Coins, ItemUsedSourceType.coin, SpendCoinTargetType.WinAni, isCanUseTemp: true);
        var coins = Coins;
        GoToLesson(play, GuideEventType.EnterFishShopBuyUI);
        DeclineFirstFish(play);
        // Declining ends the lessons and costs nothing. The home button must then work, so the
        // player isn't trapped in the shop.
        Assert.Equal((GuideEventType.None, coins), (CurrentLesson, Coins));
        play.Tap("NavigationUI/Navigation_home");
        play.StepUntil(play.IsHomeScreenReady);
    }

    [Fact]
    public void A_list_stands_still_as_long_as_a_lesson_points_at_something_in_it()
    {
        using var play = Start();
        WinFirstDeal(play);
        WaitForLesson(play);
        GoToLesson(play, GuideEventType.EnterFishShopBuyUI);
        var fish = play.Find("FishShopUI/Cell");
        var place = fish.WorldPosition;
        // Both ways of scrolling, wheel and drag, are tried while the lesson points at the cell,
        // and neither may move it.
        play.TurnMouseWheel("FishShopUI/Cell", -1);
        play.Drag(fish, place + new Vector2(0, 200));
        play.Step(1);
        Assert.Equal(place, fish.WorldPosition);
        DeclineFirstFish(play);
        play.TurnMouseWheel("FishShopUI/Cell", -1);
        play.Step(1);
        // The same turn of the wheel now moves the list by 120, which shows that it was the lesson
        // that held it still.
        Assert.Equal(place.Y + 120, fish.WorldPosition.Y, 1f);
    }

    [Fact]
    public void No_lesson_points_at_a_fish_that_is_sold_out()
    {
        using var play = Start();
        WinFirstDeal(play);
        // Eight fish of this kind use up what the shop has of it, so the lesson would have nothing
        // left to sell.
        for (var i = 0; i < 8; i++) Logic.AquariumController.GetNewFish(40001, FishGotSourceType.from_fishshop);
        WaitForLesson(play);
        play.Tap("NavigationUI/Navigation_shop");
        play.Step(3);
        Assert.Equal(GuideEventType.None, CurrentLesson);
    }

    /// <summary>Closes or kills the program at random moments. Nothing may be lost, and nothing paid twice.</summary>
    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    public void Ten_restarts_during_the_first_deal_and_purchase_lose_nothing(int seed)
    {
        // The seed makes the moments repeatable, so a failing run can be played again.
        var random = new Random(seed);
        using var play = Start();
        for (var i = 0; i < 2; i++) Restart();
        // Stops as soon as the win is counted, without going home, so the following restarts also
        // fall into the time when rewards are paid.
        WinFirstDeal(play, home: false);
        for (var i = 0; i < 6; i++) Restart();
        // Buys only if there is no fish yet, counting one that is still in the cache, because a
        // second would spoil the final check.
        if (Logic.AquariumController.GetTotalFishCountIncludeCache() == 0) BuyFirstFish(play);
        for (var i = 0; i < 2; i++) Restart();
        play.GoToDeal();
        // The 550 coins are the same as after an undisturbed first purchase. Fewer would mean a
        // lost reward, more a reward paid twice.
        Assert.Equal((550, 1, 2, 2),
            (Coins, Logic.AquariumController.GetTotalFishCountIncludeCache(), Logic.PlayerInfoCtrl.GetPlayerLevel(), Logic.MainMaxLevel));

        void Restart()
        {
            // Runs for up to 8 seconds first, so the program ends at a different point each time.
            play.Step(random.NextDouble() * 8);
            if (random.Next(2) == 0) play.Restart();
            else play.Kill();
            // A restart may lead into a running deal or to the home screen, and either will do.
            play.StepUntil(() => play.World.First<BaseGameUI>() is { GameLifeState: GameLevelLifeState.InGame } || play.World.First<HomeUI>() != null,
                timeout: 30);
        }
    }

    /// <summary>
    /// Uses the launcher and not HeadlessGame.Begin, because lessons and taps need the screens.
    /// </summary>
    static TestPlay Start() => new(static world => GameLauncher.Start(world, new()));

    internal static void WinFirstDeal(TestPlay play, bool home = true)
    {
        play.GoToDeal();
        var player = new AutomaticDealPlayer(play, Logic.GetMainLevelPlayCtrl());
        // The steps are worked out from the seed of the deal on the table, so they fit exactly
        // these cards.
        foreach (var step in AutomaticDealPlayer.FindWinnableDeal(player.Level.solitaireParam.curSeed, isDraw3: false).Steps)
        {
            // The deal can be over before the steps are used up, and a further step would then
            // have no running deal to act on.
            if (player.Window.GameLifeState != GameLevelLifeState.InGame) break;
            player.PlayStep(step);
        }
        // The highest level rises to 2 when the win is counted. Only then may a caller restart or
        // go on to the results.
        play.StepUntil(static () => Logic.MainMaxLevel == 2, timeout: 20);
        if (!home) return;
        play.GoToResults();
        play.Tap("LevelSummaryUI/Home");
    }

    /// <summary>Follows the lessons from the home screen until the first fish is bought.</summary>
    internal static void BuyFirstFish(TestPlay play)
    {
        // Starts from the home screen. It returns right after the tap, so callers have to wait for
        // the fish themselves.
        WaitForLesson(play);
        GoToLesson(play, GuideEventType.BuyFish);
        play.Tap("FishShopBuyUI/Panel/Panel/Button");
    }

    /// <summary>Follows the lessons from the home screen up to the given one.</summary>
    static void GoToLesson(TestPlay play, GuideEventType lesson)
    {
        // WaitForLesson already ends at this lesson, so nothing is left to do. Each later lesson
        // is reached by tapping what the one before it asks for.
        if (lesson == GuideEventType.EnterFishShop) return;
        play.Tap("NavigationUI/Navigation_shop");
        play.StepUntil(() => CurrentLesson == GuideEventType.EnterFishShopBuyUI && IsLessonReady(play));
        if (lesson == GuideEventType.EnterFishShopBuyUI) return;
        play.Tap("FishShopUI/Cell");
        play.StepUntil(() => CurrentLesson == GuideEventType.BuyFish && IsLessonReady(play));
    }

    /// <summary>Looks at the first fish in the shop, but doesn't buy it.</summary>
    static void DeclineFirstFish(TestPlay play)
    {
        play.Tap("FishShopUI/Cell");
        play.Step(1);
        play.Tap("FishShopBuyUI/Link");
        play.Step(1);
    }

    /// <summary>
    /// The condition also acts: whenever the window for a new level is on top and ready, it is
    /// closed with Escape, as it would otherwise stand before the lesson. The wait ends when the
    /// first shop lesson can be tapped.
    /// </summary>
    static void WaitForLesson(TestPlay play) => play.StepUntil(() =>
    {
        if (KvUIMgr.Instance?.GetTopShowView() is PlayerLevelRewardUI { CurrentButtonLockState: false, ViewLifeState: ViewLifeState.Normal })
            play.Key(Key.Escape);
        return CurrentLesson == GuideEventType.EnterFishShop && IsLessonReady(play);
    }, timeout: 30);

    /// <summary>
    /// Seeing the words isn't enough. Input, the navigation bar and the top window must all be
    /// unlocked, or a tap could be ignored. A missing bar or window counts as not ready.
    /// </summary>
    static bool IsLessonReady(TestPlay play) => play.TryFind("GuideUI/Words") != null && !play.World.Input.IsLocked
        && play.World.First<NavigationUI>() is { CurrentButtonLockState: false } && KvUIMgr.Instance?.GetTopShowView() is { CurrentButtonLockState: false };

    [Fact]
    public void A_saved_lesson_step_that_no_longer_exists_causes_no_error()
    {
        using var play = HeadlessGame.Begin();
        // There is no assert, because the test is about errors: loading a save that has met the
        // unknown step 9999 must not cause one.
        GuideCtrl.Instance.StartGuideStep(9999);
        GuideCtrl.Instance.CancelGuide();
        play.Restart();
        play.Load();
        play.Step(2);
    }

    [Fact]
    public void A_lesson_whose_second_half_was_missed_is_saved_as_unfinished_and_shown_again()
    {
        using var play = HeadlessGame.Begin();
        var guide = GuideCtrl.Instance;
        // Finishes one step after the other until no lesson is running. The event must still count
        // as unfinished after the restart, so that it is shown again.
        guide.StartGuideStep(guide.GetFirstStepIDOfEventType(GuideEventType.EnterFishShop));
        while (guide.IsGuidingNow) guide.FinishGuideStep();
        play.Restart();
        play.Load();
        Assert.False(GuideCtrl.Instance.CheckFinishedByEventType(GuideEventType.EnterFishShop));
    }
}
