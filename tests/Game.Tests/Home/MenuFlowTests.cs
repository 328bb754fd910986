/*
 * Plays the game headlessly through the windows around its home screen and checks what the player
 * then sees, owns and has paid. xUnit makes a new instance of the class for each test case, so
 * each case starts its own world in play and ends it in Dispose. Typically a test prepares a
 * profile with GoHome, waits until a window accepts input, taps on nodes by path or position, and
 * compares balances, choices or the top window. The waiting helpers matter for the order: a tap is
 * only meaningful once neither the window nor the world's input is locked. Amounts are read before
 * the taps that change them, because the expected values are built from them.
 */
using Coralby.Engine;
using Coralby.Game.Aquarium;
using Coralby.Game.Config;
using Coralby.Game.Effects;
using Coralby.Game.Framework;
using Coralby.Game.Home;
using Coralby.Game.Player;
using Coralby.Game.Screens;
using Coralby.Game.Solitaire;
using Coralby.Game.Tests.Services;
using Coralby.Soak;
using static Coralby.Game.Tests.HeadlessGame;

namespace Coralby.Game.Tests.Home;

/// <summary>Tests the windows around the home screen in the whole game, with an impatient player.</summary>
public sealed class MenuFlowTests : IDisposable
{
    readonly TestPlay play = new(static world => GameLauncher.Start(world, new()));
    /// <summary>
    /// Assigned in the constructor, because a field initializer can't refer to another instance
    /// field such as play.
    /// </summary>
    readonly ScriptedVideos videos;

    public MenuFlowTests() => videos = new(play);

    public void Dispose() => play.Dispose();

    /// <summary>
    /// Looked up again on each use, so a test that restarts the game doesn't keep the instance from
    /// before the restart.
    /// </summary>
    static GameViewController ViewController => GameViewController.Instance;

    /// <summary>
    /// A missing manager or a window that isn't open counts as not ready, since the pattern doesn't
    /// match null. The world's own input lock isn't part of this, so callers that want to tap check
    /// it as well.
    /// </summary>
    static bool IsWindowReady(GameViewConfigEnum view) =>
        KvUIMgr.Instance?.GetTargetUICtrl(view) is { ViewLifeState: ViewLifeState.Normal, CurrentButtonLockState: false };

    /// <summary>Opens the home screen after some won deals. Today's gift is taken already, unless the test is about it.</summary>
    void GoHome(int wins, bool offersGift = false, bool allowsLessons = false)
    {
        // The deal gets the game running before its controllers are used. Wins are then booked
        // directly, without playing, and the home screen opens last, so that it finds lessons,
        // wins and gift in the state the test asked for.
        play.GoToDeal();
        if (!allowsLessons) GuideCtrl.Instance.BD_FinishAllLessons();
        for (var i = 0; i < wins; i++) Logic.PlayerInfoCtrl.OnLevelPass(SolitaireMode.Main, isDraw3: false);
        if (!offersGift) Logic.dailyRewardCtrl.ClaimToday(byRvAds: true);
        ViewController.ShowHomeUI();
    }

    /// <summary>Taps on a button as soon as it can be touched, and once more if it still can.</summary>
    void TapTwice(string path)
    {
        // The condition stores the node it has found, so the taps go to exactly the node that
        // passed the check. While input is locked, the search isn't even tried.
        Node? node = null;
        play.StepUntil(() => !play.World.Input.IsLocked && (node = play.TryFind(path)) != null && AllowsTouches(node));
        play.Tap(node!);
        // The first tap may have locked the input, closed the window or blocked the button. In
        // those cases a player couldn't hit it again either, so the second tap is left out.
        if (!play.World.Input.IsLocked && node!.ActiveInTree && AllowsTouches(node)) play.Tap(node);
    }

    /// <summary>
    /// One blocking ancestor is enough to make a node untouchable, so the walk goes from the node
    /// itself up to the root, whose parent is null.
    /// </summary>
    static bool AllowsTouches(Node node)
    {
        for (var up = node; up != null; up = up.Parent)
            if (up.BlocksTouches) return false;
        return true;
    }

    /// <summary>
    /// Two locks have to be open: the window's own button lock and the input lock of the world.
    /// </summary>
    void WaitForWindow(GameViewConfigEnum view) => play.StepUntil(() => IsWindowReady(view) && !play.World.Input.IsLocked, timeout: 15);

    /// <summary>Waits until the home screen opens this window, and closes those that open before it.</summary>
    void WaitForNewsWindow(GameViewConfigEnum view) => play.StepUntil(() =>
    {
        // Once the wanted window is ready, this returns before the Escape below, even if input is
        // still locked. Otherwise the wait could close the very window it is waiting for.
        if (IsWindowReady(view)) return !play.World.Input.IsLocked;
        // Only a settled, unlocked window is closed, and the search goes on in a later step. The
        // home screen is spared because Escape there opens a message window instead of closing
        // something.
        if (KvUIMgr.Instance?.GetTopShowView() is { ViewLifeState: ViewLifeState.Normal, CurrentButtonLockState: false } and not HomeUI) play.Key(Key.Escape);
        return false;
    }, timeout: 40);

    /// <summary>
    /// A lesson can be left in two ways: by its own button, which leads on to the gift, or by a tap
    /// on the mission it explains, which opens the description first. Both must end the lesson, and
    /// neither may lose the gift.
    /// </summary>
    [Theory]
    [InlineData("GuideUI/Button", GameViewConfigEnum.DailyRewardUI)]
    [InlineData("HomeUI/Mission", GameViewConfigEnum.CollectMissionDesUI)]
    public void The_first_mission_is_explained_before_the_daily_gift_opens(string tapped, GameViewConfigEnum nextWindow)
    {
        GoHome(wins: 3, offersGift: true, allowsLessons: true);
        // Lessons with a lower event number are started and finished one by one. The strict
        // comparison leaves the mission's own lesson undone, so the game can start it by itself.
        foreach (var row in ConfigManager.GetGuideData().Where(static row => row.EventType < (int)GuideEventType.ShowInfoAfterUnlockCollectMission))
        {
            GuideCtrl.Instance.StartGuideStep(row.ID);
            GuideCtrl.Instance.FinishGuideStep();
        }
        // The lesson isn't started by the test. The wait needs both the right event and a button
        // that can be touched, as the lesson may be current before its window takes taps.
        play.StepUntil(() => GuideCtrl.Instance.CurrentEventType == GuideEventType.ShowInfoAfterUnlockCollectMission
            && play.TryFind("GuideUI/Button") is { } button && AllowsTouches(button), timeout: 20);
        play.Step(1);
        // A single reward has no tip, and isn't part of the bar's button.
        play.Tap("HomeUI/Mission/Reward");
        // The tap on the reward must neither end the lesson nor count as a tap on the mission.
        Assert.True(GuideCtrl.Instance.IsGuidingNow);
        play.Tap(tapped);
        Assert.False(GuideCtrl.Instance.IsGuidingNow);
        Assert.Equal(nextWindow, KvUIMgr.Instance!.GetTopShowView()?.GetViewId());
        // If the description was opened, this wait closes it with Escape and the gift must still
        // follow. In the other case the gift is already on top.
        WaitForNewsWindow(GameViewConfigEnum.DailyRewardUI);
    }

    /// <summary>
    /// At a height of 1080, the widths give a wide window (1920 / 1080 is about 1.78), one slightly
    /// narrower than it is high (about 0.93) and a very slim one (about 0.46).
    /// </summary>
    [Theory]
    [InlineData(1920)]
    [InlineData(1000)]
    [InlineData(500)]
    public void Lessons_taps_and_flying_rewards_reach_the_buttons_at_the_edges_of_the_window(int width)
    {
        GoHome(wins: 3);
        play.Step(1);
        // The event begins while the home screen is already open, so the broadcast is needed to
        // make the screen refresh its event buttons.
        Logic.MiniGameBingoCtrl.StartNewMiniGameCycle();
        GameMain.Event.Broadcast(MessageEventName.UI_HOME_REFRESH_EVENT_BUTTONS);
        play.Step(8);
        // The window changes its size only after the buttons are in place, so they have to move to
        // the new edges.
        play.World.Screen.Resize(width, 1080);
        GameViewController.Instance.FlyCardBackOrFace(Logic.PlayerPropertyCtrl.GetCurrentUseCardBackId(), null, FlyItemType.Fly_CardBack, null);
        // Looks at what is really drawn: an image of the flying layer with some opacity, less than
        // 150 units from the button. Beyond the sides of the game's screen it counts only if its
        // layer covers the whole window.
        play.StepUntil(() => IsVisibleNear(KvUIMgr.Instance!.FlyItemLayer, GameViewController.GetCollectionPageTransform()!));

        var step = GuideCtrl.Instance.GetGuideStepData((int)GuideEventType.EnterMiniGameBingoUI)!;
        GuideCtrl.Instance.StartGuideStep(step.configData.ID);
        ViewController.showUIController.Show(GameViewConfigEnum.GuideUI, step);
        var bingo = GuideItemMgr.Instance.GetReOrderItem((int)GuideEventType.EnterMiniGameBingoUI)!.Node;
        // The hand has to be drawn at the event's button, not merely exist. The same rule as for
        // the flying reward applies, so a hand cut off at the side doesn't pass.
        play.StepUntil(() => !play.World.Input.IsLocked && IsVisibleNear(play.Find("GuideUI/GuideHandItem"), bingo));
        // World positions count from the middle, so half the window's width is its right edge. The
        // button may be up to 100 units away from it, for instance at 860 to 1060 if the width is
        // 1920.
        Assert.Equal(play.World.Screen.WindowSize.X / 2, bingo.WorldPosition.X, 100f);
        play.Tap(bingo);
        WaitForWindow(GameViewConfigEnum.MiniGameBingoUI);

        // What lies beside the game is only drawn if it covers the whole program window.
        bool IsVisibleNear(Node node, Node button) => play.World.DrawOrderBuilder.Build().Any(layer =>
            layer is { Visual: Image, Alpha: > 0 } && layer.Visual.Node.IsWithin(node)
            && System.Numerics.Vector2.Distance(layer.Visual.Node.WorldPosition, button.WorldPosition) < 150
            && (layer.CoversWindow || Math.Abs(layer.Visual.Node.WorldPosition.X) < play.World.Screen.Size.X / 2));
    }

    /// <summary>
    /// The same check runs for an ordinary window and for a lesson, which reach the screen by
    /// different calls.
    /// </summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Windows_and_lessons_cover_the_home_screen_even_across_three_monitors(bool isLesson)
    {
        GoHome(wins: 3);
        play.StepUntil(play.IsHomeScreenReady, timeout: 20);
        // Three monitors of 1920 side by side make 5760. The home screen is already laid out by
        // then, so its button moves far to the side.
        play.World.Screen.Resize(5760, 1080);
        var themes = GameViewController.GetCollectionPageTransform()!;
        // Shows that the button can be hit while nothing covers it. Without this, the opposite
        // result further down would prove nothing.
        Assert.True(IsTouched());
        if (isLesson)
        {
            var step = GuideCtrl.Instance.GetGuideStepData((int)GuideEventType.EnterFishShop)!;
            GuideCtrl.Instance.StartGuideStep(step.configData.ID);
            ViewController.showUIController.Show(GameViewConfigEnum.GuideUI, step);
        }
        else ViewController.ShowPersonalCenter();
        play.Step(1);
        Assert.False(IsTouched());

        // The button's position is converted to pixels on each call, and the topmost touchable
        // thing there must belong to the button or not. Finding nothing at all fails the test, so
        // a cover has to catch the touch and not just remove the button.
        bool IsTouched() => play.World.Input.FindTopmost(play.World.Screen.ToPixels(themes.WorldPosition))!.Node.IsWithin(themes);
    }

    /// <summary>
    /// The lesson points at the button of an event whose time then runs out. The proof that nothing
    /// is stuck is a tap on Play that still leads to a deal.
    /// </summary>
    [Fact]
    public void The_home_screen_stays_usable_if_an_event_ends_while_a_lesson_points_at_it()
    {
        GoHome(wins: 3);
        play.Step(1);
        Logic.MiniGameBingoCtrl.StartNewMiniGameCycle();
        GameMain.Event.Broadcast(MessageEventName.UI_HOME_REFRESH_EVENT_BUTTONS);
        play.Step(8);
        var step = GuideCtrl.Instance.GetGuideStepData((int)GuideEventType.EnterMiniGameBingoUI)!;
        GuideCtrl.Instance.StartGuideStep(step.configData.ID);
        ViewController.showUIController.Show(GameViewConfigEnum.GuideUI, step);
        play.Step(1);
        // Ends the event while the lesson is open. The program then loses and regains its focus
        // before the test looks for the home screen again.
        Logic.MiniGameBingoCtrl.BD_ToEndTime();
        play.SetFocus(false);
        play.SetFocus(true);
        play.GoToHome(allowsLessons: false);
        play.Tap("NavigationUI/Play");
        play.StepUntil(play.IsDealReady, timeout: 15);
    }

    [Fact]
    public void The_daily_gift_opens_by_itself_and_pays_once()
    {
        GoHome(wins: 3, offersGift: true);
        WaitForNewsWindow(GameViewConfigEnum.DailyRewardUI);
        // Both values are taken before the first tap, as the balance changes with it.
        var (before, gift) = (Coins, Logic.dailyRewardCtrl.todayConfig!.Coins);
        TapTwice("DailyRewardUI/Take");
        TapTwice("DailyRewardUI/Done");
        play.Step(3);
        Assert.False(IsWindowReady(GameViewConfigEnum.DailyRewardUI));
        // Both buttons were tapped twice where possible, so an exact sum shows that the second
        // taps paid nothing. With 100 coins and a gift of 50, the result has to be 150, not 200.
        Assert.Equal(before + gift, Coins);

        // The next day's gift is a fish, which the player keeps even if they leave at once.
        play.Clock.Advance(24 * 3600);
        // The clock moved by 24 * 3600 = 86,400 seconds, one whole day, and the restart lets the
        // game meet the new day as a fresh start.
        play.Restart();
        WaitForNewsWindow(GameViewConfigEnum.DailyRewardUI);
        var fish = Logic.dailyRewardCtrl.todayConfig!.FishID;
        TapTwice("DailyRewardUI/Take");
        // There is no further step and no tap on Done between taking the gift and the restart, so
        // the fish must have been stored by the tap itself.
        play.Restart();
        play.GoToHome();
        // The count must be exactly one, and the gift may not be offered a second time on the same
        // day.
        Assert.Equal((1, false), (Logic.AquariumController.GetTotalFishCountByFishId(fish), Logic.dailyRewardCtrl.CanShowDailyReward));
    }

    /// <summary>On the home screen, the button that gives coins for a video has the same position as this window's button.</summary>
    [Fact]
    public void Rapid_taps_on_the_daily_gift_lead_home_and_start_no_video()
    {
        GoHome(wins: 10, offersGift: true);
        WaitForNewsWindow(GameViewConfigEnum.DailyRewardUI);
        // The position is kept, and not the node, because the taps have to go on at the same place
        // after the window is gone.
        var place = play.Find("DailyRewardUI/Take").WorldPosition;
        // Fifty taps at intervals of .12 span about 6 units of game time, enough to go on while
        // the gift closes and the home screen appears beneath the pointer.
        for (var taps = 0; taps < 50; taps++)
        {
            play.PointerDown(place);
            play.PointerUp();
            play.Step(.12);
        }
        Assert.Equal((false, 0), (IsWindowReady(GameViewConfigEnum.DailyRewardUI), videos.TimesShown));
    }

    /// <summary>
    /// The first day's gift was claimed by GoHome. The clock then jumps to one second past midnight
    /// and the window is opened at once, without a restart that would bring the controller up to
    /// date.
    /// </summary>
    [Fact]
    public void Right_after_midnight_the_next_gift_is_offered_and_not_the_previous_one_again()
    {
        GoHome(wins: 3);
        play.StepUntil(play.IsHomeScreenReady, timeout: 20);
        play.SetClock("2026-12-25 00:00:01");
        ViewController.ShowDailyRewardUI();
        WaitForWindow(GameViewConfigEnum.DailyRewardUI);
        TapTwice("DailyRewardUI/Take");
        // Row 1 is the second gift, as rows count from 0. If the first one were handed out again,
        // its fish would be missing here.
        Assert.Equal(1, Logic.AquariumController.GetTotalFishCountByFishId(ConfigManager.GetDailyRewardData()[1].FishID));
    }

    [Fact]
    public void A_gift_that_was_left_open_overnight_is_collected_with_one_tap()
    {
        GoHome(wins: 3);
        play.Clock.Advance(24 * 3600);
        play.Restart();
        WaitForNewsWindow(GameViewConfigEnum.DailyRewardUI);
        // Remembered while the window shows it, because a second day passes before the tap. The
        // player has to get the gift that was on display.
        var fish = Logic.dailyRewardCtrl.todayConfig!.FishID;
        // An ID of 0 would mean that this day brings no fish, and the final count would say
        // nothing.
        Assert.NotEqual(0, fish);
        play.Clock.Advance(24 * 3600);
        play.Step(10);
        // A single tap on purpose: a window that only refreshed itself on the first tap and paid
        // on the second would fail.
        play.Tap("DailyRewardUI/Take");
        play.Step(2);
        Assert.Equal(1, Logic.AquariumController.GetTotalFishCountByFishId(fish));
    }

    [Fact]
    public void A_video_watched_to_its_end_doubles_the_daily_gift()
    {
        GoHome(wins: 3);
        // The second day brings a fish, the third one diamonds.
        play.Clock.Advance(24 * 3600);
        // No restart happens for the second day, so the controller is told of it directly. Its
        // gift is claimed here to make the third day's the next one.
        Logic.dailyRewardCtrl.OnEnterNewLocalDay();
        Logic.dailyRewardCtrl.ClaimToday(byRvAds: true);
        play.Clock.Advance(24 * 3600);
        play.Restart();
        // The field of the same name was set up before the restart. This local one hides it and
        // scripts the videos from here on.
        var videos = new ScriptedVideos(play);
        videos.ScriptEarlyExit();
        WaitForNewsWindow(GameViewConfigEnum.DailyRewardUI);
        var (before, gift) = (Diamonds, Logic.dailyRewardCtrl.todayConfig!.Diamond);
        TapTwice("DailyRewardUI/TakeTwice");
        play.Step(1);
        // The video was left early, so nothing may be paid, and the gift must still be there for
        // the second attempt.
        Assert.Equal(before, Diamonds);
        videos.EventSequence = [Game.Services.AdEvent.Displayed, Game.Services.AdEvent.RewardReceived, Game.Services.AdEvent.Hidden];
        TapTwice("DailyRewardUI/TakeTwice");
        TapTwice("DailyRewardUI/Done");
        play.Step(3);
        // The gift is paid double in total: with 20 diamonds and a gift of 5, the result is 30.
        // The second half of the pair rules out a gift of 0, with which the sum would hold even if
        // nothing were paid.
        Assert.Equal((before + 2 * gift, true), (Diamonds, gift > 0));
    }

    [Fact]
    public void A_chosen_language_is_used_at_once_and_after_a_restart()
    {
        GoHome(wins: 1);
        play.StepUntil(play.IsHomeScreenReady, timeout: 20);
        ViewController.ShowSettingUI();
        WaitForWindow(GameViewConfigEnum.SettingUI);
        play.Tap("SettingUI/language");
        WaitForWindow(GameViewConfigEnum.LocalizationSelectUI);
        play.Tap("LocalizationSelectUI/fr");
        play.StepUntil(play.IsHomeScreenReady);
        // "Jouer" is French for "Play". It has to be there as soon as the home screen is ready
        // again, before any restart.
        Assert.Contains("Jouer", GetPlayButtonTexts());
        play.Restart();
        play.GoToHome(allowsLessons: false);
        Assert.Contains("Jouer", GetPlayButtonTexts());

        // Searches for the button on each call, so that the texts after the restart come from the
        // new home screen and not from nodes of the old one.
        IEnumerable<string> GetPlayButtonTexts() => play.Find("NavigationUI/Play").FindAll<Text>(activeOnly: true).Select(static text => text.Value);
    }

    [Fact]
    public void Percentages_are_written_alike_in_all_languages()
    {
        GoHome(wins: 1);
        play.StepUntil(play.IsHomeScreenReady, timeout: 20);
        Logic.PlayerSettingCtrl.LocalizationType = Game.Common.LocalizationType.fr;
        ViewController.ShowPersonalCenter();
        WaitForWindow(GameViewConfigEnum.PersonalCenterUI);
        // French usually puts a space before the percent sign, which formatting by culture would
        // add. The exact comparison accepts only the form without it.
        Assert.Contains(play.Find("PersonalCenterUI").FindAll<Text>(activeOnly: true), static text => text.Value == "100%");
    }

    [Fact]
    public void The_open_settings_window_shows_changes_made_elsewhere()
    {
        GoHome(wins: 1);
        play.StepUntil(play.IsHomeScreenReady, timeout: 20);
        ViewController.ShowSettingUI();
        WaitForWindow(GameViewConfigEnum.SettingUI);
        var settings = Logic.PlayerSettingCtrl;
        // Fetched before the setting changes, so the refresh has to update the toggle that is
        // already on display.
        var seen = play.Find("SettingUI/Timer/Toggle").Get<Toggle>()!;
        settings.IsShowTimer = !settings.IsShowTimer;
        GameViewController.RefreshSettingUI();
        Assert.Equal(settings.IsShowTimer, seen.Value);
    }

    [Fact]
    public void Two_levels_reached_at_once_both_show_their_fish_and_pay_their_coins()
    {
        play.GoToDeal();
        var coins = Logic.AquariumController.GetFishConfig(40001)!.UnlockCoinReward + Logic.AquariumController.GetFishConfig(40002)!.UnlockCoinReward;
        // The cost of level 2 plus that of level 3 lifts a new player from level 1 straight to 3.
        // This happens before the home screen opens, as that is where the level windows appear.
        Logic.PlayerInfoCtrl.AddExpOnLevelPass(Logic.PlayerInfoCtrl.GetExpCost(2) + Logic.PlayerInfoCtrl.GetExpCost(3));
        GoHome(wins: 1);
        var before = Coins;
        WaitForNewsWindow(GameViewConfigEnum.PlayerLevelRewardUI);
        play.StepUntil(() => play.TryFind("PlayerLevelRewardUI/Take") != null);
        Assert.NotNull(play.TryFind("PlayerLevelRewardUI/Fish 40001"));
        // The first level's window is left with Escape instead of its button. Its coins are part
        // of the expected sum, so leaving this way must pay them too.
        play.Key(Key.Escape);
        play.StepUntil(() => play.TryFind("PlayerLevelRewardUI/Take") != null && IsWindowReady(GameViewConfigEnum.PlayerLevelRewardUI));
        Assert.NotNull(play.TryFind("PlayerLevelRewardUI/Fish 40002"));
        TapTwice("PlayerLevelRewardUI/Take");
        // Waits until the window's controller is gone, and not just until one level has been dealt
        // with, so that a third window would be noticed.
        play.StepUntil(() => KvUIMgr.Instance!.GetTargetUICtrl(GameViewConfigEnum.PlayerLevelRewardUI) == null && !play.World.Input.IsLocked);
        Assert.Equal((3, before + coins), (Logic.PlayerInfoCtrl.GetPlayerLevel(), Coins));
    }

    [Fact]
    public void The_window_of_a_new_level_shows_its_close_button_only_when_taps_work()
    {
        play.GoToDeal();
        Logic.PlayerInfoCtrl.AddExpOnLevelPass(Logic.PlayerInfoCtrl.GetExpCost(2));
        GoHome(wins: 1);
        Node? button = null;
        // The wait ends in the first step in which the button exists, and the check follows
        // without another step. Making touchability part of the wait would hide a button that
        // appears too early.
        play.StepUntil(() => (button = play.TryFind("PlayerLevelRewardUI/Close")) != null, timeout: 20);
        Assert.True(AllowsTouches(button!));
    }

    /// <summary>Each level's window refers to the next one. Tens of thousands of them must not crash the game.</summary>
    [Fact]
    public void A_player_with_an_impossible_amount_of_experience_still_reaches_the_home_screen()
    {
        play.GoToDeal();
        // Adds the largest int in one go, which is worth more than 10,000 levels, as the last
        // check confirms.
        Logic.PlayerInfoCtrl.AddExp(int.MaxValue, addToCache: false);
        GoHome(wins: 1);
        WaitForNewsWindow(GameViewConfigEnum.PlayerLevelRewardUI);
        Assert.InRange(Logic.PlayerInfoCtrl.GetPlayerLevel(), 10_000, int.MaxValue);
    }

    [Fact]
    public void Two_quick_taps_take_a_pack_from_the_shop_only_once()
    {
        GoHome(wins: 1);
        play.StepUntil(play.IsHomeScreenReady, timeout: 20);
        ViewController.ShowShopUI();
        WaitForWindow(GameViewConfigEnum.ShopUI);
        var before = Coins;
        // Kept from before the purchase, because the list changes with it. Index 0 belongs to the
        // same pack as the 0 in the button's path.
        var pack = Logic.ShopCtrl.GetAllShopItemData()[0];
        TapTwice("ShopUI/0/Take");
        WaitForWindow(GameViewConfigEnum.ClaimUI);
        // Only the pack's gold is compared. If the second tap took the pack again, its gold would
        // be counted twice.
        Assert.Equal(before + pack.items.Find(static item => item.ID == ItemConst.GoldID)!.Count, Coins);
        play.Key(Key.Escape);
        WaitForWindow(GameViewConfigEnum.ShopUI);
        Assert.DoesNotContain(pack, Logic.ShopCtrl.GetAllShopItemData());
    }

    [Fact]
    public void No_pack_is_missing_if_the_window_is_resized_while_the_shop_opens()
    {
        GoHome(wins: 1);
        play.StepUntil(play.IsHomeScreenReady, timeout: 20);
        play.World.Screen.Resize(500, 1200);
        ViewController.ShowShopUI();
        // Waits just for the list to exist, not for the window to be ready, so that the changes of
        // size fall into the time when the packs appear.
        play.StepUntil(() => play.TryFind("ShopUI/Scroll") != null);
        // The low window has room for few packs, the high one for more. Packs that come into view
        // only with the second size must appear as well.
        foreach (var height in new[] { 250, 1200 })
        {
            play.World.Screen.Resize(500, height);
            play.Step(.1);
        }
        play.Step(1);
        // A shelf has to be active and at its full width. A scale that stopped anywhere between 0
        // and 1 counts as missing.
        Assert.All(play.World.Root.FindAll<ShopUIItemBase>(activeOnly: true), static pack => Assert.True(pack.Node.Find("Shelf") is { Active: true, Scale.X: 1 }));
    }

    [Fact]
    public void A_second_video_gives_more_free_coins_and_the_next_one_is_offered_soon()
    {
        GoHome(wins: 5);
        play.StepUntil(play.IsHomeScreenReady, timeout: 20);
        // The value for two videos is the total and not an addition. If one video gives 100 and
        // the double reward is 250, the second video adds 150.
        var (before, once, twice) = (Coins, Logic.GetRewardVideoCoin(), Logic.GetValueByKey<int>(FeatureConfigEnum.RVAds_Double_Reward));
        play.Step(6);
        play.Tap("HomeUI/Free coins");
        WaitForWindow(GameViewConfigEnum.FreeCoinsUI);
        Assert.Equal(before + once, Coins);
        videos.ScriptEarlyExit();
        TapTwice("FreeCoinsUI/More");
        WaitForWindow(GameViewConfigEnum.FreeCoinsUI);
        // Leaving the second video early must neither pay more nor take back the coins of the
        // first.
        Assert.Equal(before + once, Coins);
        videos.EventSequence = [Game.Services.AdEvent.Displayed, Game.Services.AdEvent.RewardReceived, Game.Services.AdEvent.Hidden];
        TapTwice("FreeCoinsUI/More");
        play.StepUntil(() => KvUIMgr.Instance!.GetTargetUICtrl(GameViewConfigEnum.FreeCoinsUI) == null);
        play.Step(6);
        Assert.Equal(before + twice, Coins);
        Assert.NotNull(play.TryFind("HomeUI/Free coins"));
    }

    [Fact]
    public void A_players_name_is_shown_as_it_was_typed_and_cannot_be_invisible()
    {
        GoHome(wins: 1);
        play.StepUntil(play.IsHomeScreenReady, timeout: 20);
        ViewController.ShowSettingUI();
        WaitForWindow(GameViewConfigEnum.SettingUI);
        ViewController.ShowEditPlayerInfoUI();
        WaitForWindow(GameViewConfigEnum.EditPlayerInfoUI);
        var profile = Logic.PlayerInfoCtrl.GetAllPlayInfo();
        var face = profile.PlayerProfilePictureId;
        play.Tap(play.Find("EditPlayerInfoUI").FindAll<ProfileIconCellView>(activeOnly: true)[3].Node);
        play.Tap("EditPlayerInfoUI/Input");
        // Empties the field before typing. Backspaces beyond the beginning of the name do no harm
        // to the test.
        for (var i = 0; i < 20; i++) play.Key(Key.Backspace);
        // Invisible characters: a zero-width space, a filler, a right-to-left override and a variation selector.
        play.Type("\u200B\u3164\u202E\uFE0F");
        play.Key(Key.Enter);
        play.Step(1);
        // A name made only of invisible characters is refused, which shows in the window staying
        // open after Enter.
        Assert.True(IsWindowReady(GameViewConfigEnum.EditPlayerInfoUI));
        play.Tap("EditPlayerInfoUI/Input");
        play.Key(Key.Backspace);
        // The space after the tag, the direction override and the line break have to disappear,
        // while the tags stay as plain characters: what remains is "<b>ab</b>".
        play.Type("<b> \u202Ea\nb</b>");
        play.Key(Key.Enter);
        play.StepUntil(() => KvUIMgr.Instance!.GetTopShowView() is SettingUI);
        Assert.Equal(("<b>ab</b>", false), (Logic.PlayerInfoCtrl.GetPlayerDisplayNickName(), profile.PlayerProfilePictureId == face));
        Assert.Contains(play.Find("SettingUI/User").FindAll<Text>(), static text => text.Value == "<b>ab</b>");
    }

    [Fact]
    public void The_pig_opens_by_itself_after_one_deal_but_not_after_the_next()
    {
        GoHome(wins: 3);
        play.StepUntil(play.IsHomeScreenReady, timeout: 20);
        Logic.MiniGamePigCtrl.StartNewMiniGameCycle();
        ReturnHomeWithCoins();
        WaitForNewsWindow(GameViewConfigEnum.MiniGamePigUI);
        play.Step(3);
        play.Key(Key.Escape);
        play.StepUntil(play.IsHomeScreenReady);
        ReturnHomeWithCoins();
        // That a window stays away can only be seen after giving it time to open.
        play.Step(6);
        Assert.Null(play.TryFind("MiniGamePigUI"));

        // Stands for a finished deal: the pig's controller is told of its start and its success,
        // and no cards are played.
        void ReturnHomeWithCoins()
        {
            Logic.MiniGamePigCtrl.OnLevelStart();
            Logic.MiniGamePigCtrl.OnLevelPass();
            // The home screen is closed at once and shown again, so that it goes through its
            // opening, where windows such as the pig's come up by themselves.
            KvUIMgr.Instance!.CloseImmediately(GameViewConfigEnum.HomeUI);
            ViewController.ShowHomeUI(new());
        }
    }

    [Fact]
    public void Drawing_three_cards_at_a_time_can_be_chosen_on_the_home_screen()
    {
        GoHome(wins: 3);
        play.StepUntil(play.IsHomeScreenReady, timeout: 20);
        ViewController.ShowSettingUI();
        WaitForWindow(GameViewConfigEnum.SettingUI);
        play.Tap("SettingUI/Draw3/Toggle");
        play.Key(Key.Escape);
        play.GoToDeal();
        // Read from the deal that starts after the change. GoHome had already been through a deal
        // with the earlier setting.
        Assert.True(Logic.GetMainLevelPlayCtrl().solitaireParam.isDraw3);
    }

    [Fact]
    public void A_chosen_background_is_applied_when_the_window_of_themes_closes()
    {
        GoHome(wins: 1);
        play.StepUntil(play.IsHomeScreenReady, timeout: 20);
        Logic.PlayerInfoCtrl.BD_SetPlayerLevel(8);
        ViewController.ShowCollectionUI();
        WaitForWindow(GameViewConfigEnum.CollectionUI);
        play.Tap("CollectionUI/Tab3");
        play.Step(1);
        play.Tap(play.World.First<CollectionUI>()!.Node.FindAll<CollectionBackgroundItem>()[1].Node);
        // The tap only marks the background. The one in use stays 10001 until the window closes,
        // and is 10002 afterwards.
        Assert.Equal(10001, Logic.PlayerPropertyCtrl.GetCurBackgroundId());
        play.Key(Key.Escape);
        play.Step(1);
        Assert.Equal(10002, Logic.PlayerPropertyCtrl.GetCurBackgroundId());
    }

    [Fact]
    public void The_tank_is_visible_in_every_frame_while_a_page_closes()
    {
        GoHome(wins: 1);
        play.StepUntil(play.IsHomeScreenReady, timeout: 20);
        var tank = play.World.First<AquariumUI>()!.Node;
        foreach (var open in new Action[] { ViewController.ShowShopUI, ViewController.ShowCollectionInGameUI, ViewController.ShowFishShopUI })
        {
            open();
            play.Step(1);
            using (play.TakeScreenshot()) play.Step(.1);
            // While the page covers everything, the tank must have no active image. This makes
            // sure that closing the page really has something to bring back.
            Assert.Null(tank.Find<Image>(activeOnly: true));
            play.Key(Key.Escape);
            // The step comes after the check, so the first look is right after Escape, before any
            // frame has passed. In each of the 30 frames, either the background is still hidden or
            // the tank has an active image.
            for (var frame = 0; frame < 30; frame++, play.Step()) Assert.True(FullScreenCover.IsBackgroundHidden
                || tank.Find<Image>(activeOnly: true) != null);
            // Each page has to start from a usable home screen, or the next round would test
            // something else.
            Assert.True(play.IsHomeScreenReady());
        }
    }

    [Fact]
    public void The_tank_does_not_flash_up_while_one_page_replaces_another()
    {
        GoHome(wins: 1);
        play.StepUntil(play.IsHomeScreenReady, timeout: 20);
        ViewController.ShowFishShopUI();
        play.Step(1);
        // Slows down loading, so that a gap between the old page and the new one would last long
        // enough to be noticed.
        play.DelayLoading(2);
        ViewController.ShowAquariumListUI();
        for (var frame = 0; frame < 30; frame++, play.Step())
        {
            play.TakeScreenshot().Dispose();
            Assert.True(FullScreenCover.IsBackgroundHidden);
        }
    }

    [Fact]
    public void A_new_deck_can_be_chosen_before_its_lock_has_opened()
    {
        GoHome(wins: 1);
        play.StepUntil(play.IsHomeScreenReady, timeout: 20);
        var inventory = Logic.PlayerPropertyCtrl;
        var deck = ConfigManager.GetCardDeckConfigData()[1].Id;
        // A deck and a card back are won together, so the page has more than one lock to open and
        // the deck can be tapped in the meantime.
        foreach (var won in new[] { deck, ConfigManager.GetCardBackSourceConfigData()[1].Id })
            inventory.AddItem(won, 1, ItemGotSourceType.init, isAddTemp: false);
        ViewController.ShowCollectionInGameUI();
        // Doesn't use WaitForWindow, which would also wait for the buttons and the input to be
        // unlocked. The tap has to come while the locks are still opening.
        play.StepUntil(static () => KvUIMgr.Instance!.GetTopShowView() is CollectionInGameUI { ViewLifeState: ViewLifeState.Normal });
        play.Step(.1);
        // The cells of decks follow the order of the owned decks, so the deck's index in that list
        // is also that of its cell.
        play.Tap(play.Find("CollectionInGameUI").FindAll<ThemeCell>()[inventory.GetAllOwnCardDeckDatas().FindIndex(row => row.CardDeckId == deck)].Node);
        // The second value shows that the opening really was unfinished when the choice took
        // effect. After the wait below, it must be false.
        Assert.Equal((deck, true), (inventory.GetCurrentUseCardDeckId(), inventory.CheckUnCompleteAniFaceOrFace()));
        WaitForWindow(GameViewConfigEnum.CollectionInGameUI);
        Assert.False(inventory.CheckUnCompleteAniFaceOrFace());
    }

    [Fact]
    public void The_locks_of_a_new_deck_and_a_new_card_back_are_heard_as_they_open()
    {
        GoHome(wins: 1);
        play.StepUntil(play.IsHomeScreenReady, timeout: 20);
        foreach (var won in new[] { ConfigManager.GetCardDeckConfigData()[1].Id, ConfigManager.GetCardBackSourceConfigData()[1].Id })
            Logic.PlayerPropertyCtrl.AddItem(won, 1, ItemGotSourceType.init, isAddTemp: false);
        ViewController.ShowCollectionInGameUI();
        WaitForWindow(GameViewConfigEnum.CollectionInGameUI);
        // Counts since the start of the game: one sound for each of the two items, so neither may
        // be silent or heard twice.
        Assert.Equal(2, play.PlayedSounds.Count(static name => name == nameof(SoundConfigEnum.au_common_unlock)));
    }

    [Fact]
    public void Each_event_button_of_the_home_screen_clicks_once()
    {
        GoHome(wins: 8);
        ScreenNavigator.GoToHome(play);
        foreach (var button in play.Find("HomeUI").FindAll<EventButtonWithRedPointController>(activeOnly: true))
        {
            var before = CountClicks();
            play.Tap(button.Node);
            play.Step(1);
            // The message names the window that the button opened, as the loop goes through many
            // buttons and the test's name alone wouldn't tell which one failed.
            Assert.True(CountClicks() == before + 1, $"{KvUIMgr.Instance!.GetTopShowView()}: {CountClicks() - before} clicks");
            ScreenNavigator.GoToHome(play);
        }

        // Counts all clicks since the start, including those of the navigation between rounds.
        // That is why the caller compares with the count just before its tap.
        int CountClicks() => play.PlayedSounds.Count(static name => name == nameof(SoundConfigEnum.au_common_click));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Right_after_the_home_tab_a_tap_on_Play_starts_a_deal_but_a_double_click_on_the_tab_does_not(bool movesToPlay)
    {
        GoHome(wins: 1);
        ScreenNavigator.GoToHome(play);
        play.Tap("NavigationUI/Navigation_shop");
        WaitForWindow(GameViewConfigEnum.FishShopUI);
        play.Step(1);
        // Kept as a position, because the second tap of a double click lands in the same place
        // whatever has appeared there since.
        var place = play.Find("NavigationUI/Navigation_home").WorldPosition;
        play.Tap(place.X, place.Y);
        play.Step(.4);
        // Read after the home tab was tapped, so it is the place of Play as the page changes.
        // Otherwise the pointer stays where it was.
        if (movesToPlay) place = play.Find("NavigationUI/Play").WorldPosition;
        play.Tap(place.X, place.Y);
        play.Step(5);
        Assert.Equal(movesToPlay, play.TryFind("MainGameUI") != null);
    }

    [Fact]
    public void A_look_at_the_dances_changes_nothing_on_the_page_of_the_cards()
    {
        GoHome(wins: 1);
        play.StepUntil(play.IsHomeScreenReady, timeout: 20);
        ViewController.ShowCollectionInGameUI();
        WaitForWindow(GameViewConfigEnum.CollectionInGameUI);
        play.Tap("CollectionInGameUI/Tab2");
        play.Step(1);
        play.Tap("CollectionInGameUI/Tab1");
        // Checked without a step after the tap, so the stage must show a card's face again at
        // once.
        Assert.NotNull(play.TryFind("CollectionInGameUI/Stage/Face"));
    }

    [Fact]
    public void A_card_dance_is_bought_only_by_a_tap_on_its_price_and_only_once_by_quick_taps()
    {
        GoHome(wins: 1);
        play.StepUntil(play.IsHomeScreenReady, timeout: 20);
        var dance = ConfigManager.GetCardAniConfigData()[1];
        // Tops up to exactly twice the price: with 120 coins and a price of 500, it adds 880 to
        // make 1,000. A second purchase would therefore be affordable and would show.
        Logic.PlayerPropertyCtrl.AddItem(ItemConst.GoldID, 2 * dance.Cost - Coins, ItemGotSourceType.init, isAddTemp: false);
        ViewController.ShowCollectionInGameUI();
        WaitForWindow(GameViewConfigEnum.CollectionInGameUI);
        play.Tap("CollectionInGameUI/Pages/Tab2");
        play.Step(1);
        var cell = play.World.First<CollectionInGameUI>()!.Node.FindAll<CollectionCardAniItem>(activeOnly: true)[1].Node;
        play.Tap(cell);
        play.Step(1);
        // A tap beside the price may select or show the dance, but must cost nothing.
        Assert.Equal(2 * dance.Cost, Coins);
        // Taken before the purchase, since both taps need the same place even if the price
        // disappears after the first.
        var place = cell.Find("Price")!.WorldPosition;
        play.Tap(place.X, place.Y);
        play.Tap(place.X, place.Y);
        // One price is left of the two, and the dance is chosen as soon as it is bought.
        Assert.Equal((dance.Cost, true), (Coins, Logic.PlayerPropertyCtrl.GetAllChooseAnis().Contains(dance.Id)));

        // A double click on a dance changes the choice once.
        play.Step(1);
        place = cell.WorldPosition;
        play.Tap(place.X, place.Y);
        play.Tap(place.X, place.Y);
        // The purchase had chosen the dance, so one change removes it. If both taps counted, it
        // would be chosen again.
        Assert.DoesNotContain(dance.Id, Logic.PlayerPropertyCtrl.GetAllChooseAnis());
    }

    [Fact]
    public void A_tap_on_a_theme_changes_the_cards_and_a_locked_one_stays_locked()
    {
        GoHome(wins: 1);
        play.StepUntil(play.IsHomeScreenReady, timeout: 20);
        Logic.PlayerPropertyCtrl.AddItem(11002, 1, ItemGotSourceType.init, isAddTemp: false);
        ViewController.ShowCollectionUI();
        WaitForWindow(GameViewConfigEnum.CollectionUI);
        play.Tap("CollectionUI/Tab2");
        play.Step(1);
        // The card backs that the player owns come first.
        foreach (var back in new[] { 1, 2 })
        {
            play.Tap(play.World.First<CollectionUI>()!.Node.FindAll<ThemeCell>(activeOnly: true)[back].Node);
            Assert.Equal(11002, Logic.PlayerPropertyCtrl.GetCurrentUseCardBackId());
        }
    }

    [Fact]
    public void The_next_tap_ends_the_last_tip()
    {
        GoHome(wins: 1);
        play.StepUntil(play.IsHomeScreenReady, timeout: 20);
        ViewController.ShowSettingUI();
        WaitForWindow(GameViewConfigEnum.SettingUI);
        Assert.Equal(1, TapAndCountTips(play.Find("SettingUI/Timer/Toggle")));
        Assert.Equal(1, TapAndCountTips(play.Find("SettingUI/Notifications/Toggle")));

        play.Step(2);
        ViewController.ShowCollectionInGameUI();
        WaitForWindow(GameViewConfigEnum.CollectionInGameUI);
        var themes = play.World.First<CollectionInGameUI>()!.Node.FindAll<ThemeCell>(activeOnly: true);
        var (lockedDeck, lockedBack) = (themes[1], themes[Logic.PlayerPropertyCtrl.GetAllOwnCardDeckDatas().Count + 2]);
        Assert.Equal(1, TapAndCountTips(lockedDeck.Node));
        Assert.Equal(1, TapAndCountTips(lockedBack.Node));
        // This tab gives no tip of its own, so 0 shows that the tap itself ended the last one and
        // that it wasn't merely replaced.
        Assert.Equal(0, TapAndCountTips(play.Find("CollectionInGameUI/Pages/Tab2")));

        // Counts all tips in the world shortly after the tap, including older ones. A result of 1
        // thus means that the new tip is there and the previous one is gone.
        int TapAndCountTips(Node node)
        {
            play.Tap(node);
            play.Step(.4);
            return play.World.Root.FindAll<CommonTipUI>(activeOnly: true).Count;
        }
    }

    [Fact]
    public void The_map_leads_to_the_next_deal()
    {
        GoHome(wins: 12);
        play.GoToHome();
        Logic.MainProgressCtrl.SetMaxLevelToTargetValue(Logic.MainMaxFinishedLevelId);
        ViewController.ShowChapterUI();
        WaitForWindow(GameViewConfigEnum.ChapterUI);
        var next = $"ChapterUI/Level {Logic.MainMaxLevel}";
        play.Tap("ChapterUI/Bar");
        play.Step(1);
        // The tap on the bar folds the levels away, so the next level can only be found after its
        // chapter is opened again.
        Assert.Null(play.TryFind(next));
        // Index 1 is the second chapter in the list, the one in which the next level is expected
        // after 12 wins.
        play.Tap(play.World.First<ChapterUI>()!.Node.FindAll<ChapterItem>(activeOnly: true)[1].Node.Find("Bar/Cell")!);
        play.Step(1);
        TapTwice(next);
        play.StepUntil(play.IsDealReady, timeout: 20);
    }

    [Fact]
    public void A_player_without_coins_gets_some_for_a_video_that_was_seen_to_its_end()
    {
        GoHome(wins: 1);
        play.StepUntil(play.IsHomeScreenReady, timeout: 20);
        var before = Coins;
        ViewController.ShowNotEnoughCoinDialog();
        WaitForWindow(GameViewConfigEnum.NotEnoughCoinsUI);
        videos.ScriptEarlyExit();
        TapTwice("NotEnoughCoinsUI/Watch");
        WaitForWindow(GameViewConfigEnum.NotEnoughCoinsUI);
        // The video was left early: the window is ready for another try and the balance hasn't
        // changed.
        Assert.Equal(before, Coins);
        videos.EventSequence = [Game.Services.AdEvent.Displayed, Game.Services.AdEvent.RewardReceived, Game.Services.AdEvent.Hidden];
        TapTwice("NotEnoughCoinsUI/Watch");
        // A video seen to its end also closes the window, and the reward must have been paid by
        // then, as no step follows before the comparison.
        play.StepUntil(() => KvUIMgr.Instance!.GetTargetUICtrl(GameViewConfigEnum.NotEnoughCoinsUI) == null);
        Assert.Equal(before + Logic.GetValueByKey<int>(FeatureConfigEnum.RVAds_Reward), Coins);
    }
}
