/*
 * Plays the home screen headlessly: its queue of windows, flying rewards, navigation tabs, event
 * buttons and lessons. A test prepares state through Logic or the controllers, opens the home
 * screen with ShowHomeUI, and then drives taps, keys and time through play. GoToHome brings the
 * game to a quiet home screen, while tests that examine the queue or the flights stop earlier with
 * StepUntil. Clock.Advance moves only the time of day, so a Step, a pause or a change of focus has
 * to follow before the game reacts.
 */
using System.Globalization;
using Coralby.Engine;
using Coralby.Game.Aquarium;
using Coralby.Game.Common;
using Coralby.Game.Config;
using Coralby.Game.Events;
using Coralby.Game.Framework;
using Coralby.Game.Home;
using Coralby.Game.MiniGames;
using Coralby.Game.Player;
using Coralby.Game.Screens;
using Coralby.Game.Solitaire;
using Coralby.Game.Table;
using static Coralby.Game.Tests.HeadlessGame;

namespace Coralby.Game.Tests.Home;

/// <summary>
/// xUnit creates an instance for each test case, so the constructor gives each its own game and
/// Dispose ends it.
/// </summary>
public sealed class HomeScreenTests : IDisposable
{
    readonly TestPlay play = new(static world => GameLauncher.Start(world, new()));

    /// <summary>
    /// The game has to be running before the lessons can be finished and the level set, so GoToDeal
    /// comes first. Without lessons in the way, the tests can tap windows freely. The player stands
    /// at level 1, and tests that need unlocked features raise it themselves.
    /// </summary>
    public HomeScreenTests()
    {
        play.GoToDeal();
        GuideCtrl.Instance.BD_FinishAllLessons();
        Logic.PlayerInfoCtrl.BD_GotoLevel_MainLevel(1);
    }

    public void Dispose() => play.Dispose();

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_won_fish_is_not_lost_if_the_player_leaves_during_its_announcement(bool isBingoPrize)
    {
        const int fish = 40206;
        var aquarium = Logic.AquariumController;
        GameViewController.Instance.ShowHomeUI();
        play.GoToHome(allowsLessons: false);
        aquarium.GetNewFish(fish, Game.Aquarium.FishGotSourceType.from_dailyreward);
        // The fish is already granted above. Both windows only announce it, and the player leaves
        // while one of them is still open.
        if (isBingoPrize) GameViewController.Instance.ShowMiniGameBingoRewardUI(new() { fishId = fish });
        else GameViewController.Instance.ShowWonFish(fish, "DailyReward_Btn_OK");
        play.Step(1);
        play.Pause();
        play.Clock.Advance(7 * 3600);
        play.Pause(false);
        play.Step(4);
        play.GoToHome(allowsLessons: false);
        // Single fails for no fish as well as for two, so the interrupted announcement may neither
        // lose the fish nor add it again.
        Assert.Single(play.World.First<AquariumUI>()!.Node.FindAll<FishBehaviour>(activeOnly: true));
        GameViewController.Instance.ShowAquariumListUI();
        Assert.True(aquarium.IsFishOwn(fish, aquarium.CurrentAquariumID));
    }

    [Fact]
    public void The_window_of_themes_opens_only_when_its_background_is_painted()
    {
        GameViewController.Instance.ShowHomeUI();
        play.GoToHome(allowsLessons: false);
        // A width for which the sea isn't painted yet.
        play.World.Screen.Resize(2000, 500);
        play.World.Renderer.PaintsOnWorkerThreads = true;
        GameViewController.Instance.ShowCollectionInGameUI();
        // Checked with no step after the call, while the worker threads still have the background
        // to paint. The window may reach its normal state only later.
        Assert.True(play.World.Renderer.IsBackgroundMissing);
        play.WaitUntil(static () => KvUIMgr.Instance!.GetTopShowView() is CollectionInGameUI { ViewLifeState: ViewLifeState.Normal });
    }

    [Fact]
    public void The_loading_picture_covers_the_home_screen_until_it_fades()
    {
        GameViewController.Instance.ShowHomeUI();
        play.GoToHome(allowsLessons: false);
        // The place is taken while the coin bar is still uncovered. The same pixel is then read
        // under the loading picture and again at the moment when the home screen becomes the top
        // view. Equal colours mean that the picture still hides the bar at that moment.
        var place = play.World.Screen.ToPixels(play.Find("HomeUI/Top/CoinBar").WorldPosition);
        GameViewController.Instance.ShowLoadingWindowUI();
        play.Step(1);
        var water = GetColour();
        play.StepUntil(static () => KvUIMgr.Instance!.GetTopShowView() is HomeUI);
        Assert.Equal(water, GetColour());

        SkiaSharp.SKColor GetColour()
        {
            using var picture = play.TakeScreenshot();
            return picture.GetPixel((int)place.X, (int)place.Y);
        }
    }

    [Fact]
    public void The_navigation_bar_slides_up_even_if_it_opens_after_the_home_screen()
    {
        GameViewController.Instance.ShowHomeUI();
        play.GoToHome(allowsLessons: false);
        // The bar is closed and shown again while the home screen stays open, which gives the late
        // order of opening that this test is about.
        GameViewController.Instance.CloseNavigationUIImmediately();
        play.Step(1);
        GameViewController.Instance.showUIController.Show(GameViewConfigEnum.NavigationUI, new NavigationUIData());
        var bar = play.Find("NavigationUI/Bar");
        // Read before the first step, so it holds the start of the slide. One second later the bar
        // must stand 240 units higher, give or take 1.
        var first = bar.WorldPosition.Y;
        play.Step(1);
        Assert.Equal(240, bar.WorldPosition.Y - first, 1f);
    }

    [Fact]
    public void The_prize_of_a_clash_is_still_paid_if_the_round_ends_while_its_window_is_open()
    {
        Win(12);
        GameViewController.Instance.ShowHomeUI();
        play.GoToHome(allowsLessons: false);
        var clash = Logic.FishClashCtrl;
        Assert.True(clash.IsEnabled());
        // One past the last column means that the clash is finished, which has to be set before
        // the reward window opens.
        clash.CurColumnId = clash.ColumnCount + 1;
        var (coins, reward) = (Coins, clash.GetConfig(0)!.reward);
        GameViewController.Instance.ShowFishClashReward();
        play.Step(2);
        play.SetFocus(false);
        // 25 hours are more than a day, so the round ends while the window waits without focus.
        // Afterwards the reward must have been paid exactly once and round 2 must have begun.
        play.Clock.Advance(25 * 3600);
        play.SetFocus(true);
        play.Step(1);
        play.Key(Key.Escape);
        play.GoToHome(allowsLessons: false);
        Assert.Equal((coins + reward, 2), (Coins, clash.CurRoundId));
    }

    [Fact]
    public void Pointing_at_a_tab_paints_its_page_and_changes_nothing_else()
    {
        Logic.PlayerInfoCtrl.BD_GotoLevel_MainLevel(20);
        // Gives the fish with the ids 40201 to 40211.
        for (var i = 0; i < 11; i++) Logic.AquariumController.GetNewFish(40201 + i, Game.Aquarium.FishGotSourceType.from_dailyreward);
        play.Restart();
        play.GoToHome();
        play.World.Renderer.PaintsOnWorkerThreads = true;
        // Taken after the home screen has settled, so its own changes don't count. The arrays are
        // compared element by element, and a single module that saves something else fails the
        // test.
        var saved = GetSavedContents();
        foreach (var tab in (string[])["aquarium", "challenge", "tour", "shop"])
        {
            // The pointer only moves and never presses. The picture awaited below must therefore
            // be painted because of the hovering, with the home screen still on top.
            play.World.Input.MovePointer(play.World.Screen.ToPixels(play.Find($"NavigationUI/Navigation_{tab}").WorldPosition));
            play.Step(.1);
        }
        Assert.Equal(saved, GetSavedContents());
        play.WaitUntil(static () => PictureLibrary.Get("tab 72").IsReady);
        Assert.IsType<HomeUI>(KvUIMgr.Instance!.GetTopShowView());

        static string[] GetSavedContents() => [.. SaveLoadMgr.Instance.Modules.Values.Select(static module => module.SaveContent)];
    }

    [Fact]
    public void Each_of_two_levels_reached_at_once_adds_its_own_coins_to_the_counter()
    {
        var (shown, profile) = (Coins, Logic.PlayerInfoCtrl);
        // The experience covers the costs of levels 2 and 3 together and skips the cache, so both
        // level windows are due as soon as the home screen opens.
        profile.AddExp(profile.GetExpCost(2) + profile.GetExpCost(3), addToCache: false);
        GameViewController.Instance.ShowHomeUI();
        foreach (var fish in new[] { 40001, 40002 })
        {
            // The window can exist before it takes input. Its button lock, the button itself and
            // the lock of the whole input all have to be ready, or the tap would be lost.
            play.StepUntil(() => play.World.First<PlayerLevelRewardUI>() is { CurrentButtonLockState: false } && play.TryFind("PlayerLevelRewardUI/Take") != null
                && !play.World.Input.IsLocked);
            Assert.Equal(shown, GetShownCoins<HomeUI>());
            play.Tap("PlayerLevelRewardUI/Take");
            play.Step(4);
            // The assignment inside the assertion carries the new total into the next pass. From
            // 100 coins with rewards of 10 and 20, the counter must show 110 and then 130, not 130
            // at once.
            Assert.Equal(shown += Logic.AquariumController.GetFishConfig(fish)!.UnlockCoinReward, GetShownCoins<HomeUI>());
        }
        play.Step(2);
    }

    [Fact]
    public void The_diamond_counter_starts_without_new_diamonds_and_adds_them_one_by_one()
    {
        // The diamonds go straight into the lasting count, so Diamonds already includes them. The
        // reward passed to ShowHomeUI tells the screen how many it still has to fly in.
        Logic.PlayerPropertyCtrl.AddItem(ItemConst.Diamond, 5, ItemGotSourceType.main_level_pass_reward, isAddTemp: false);
        GameViewController.Instance.ShowHomeUI(new() { diamond = 5 });
        var shown = new List<string>();
        // The condition also works as a hook that runs while time passes. It notes the counter's
        // text while the bar is active and closes windows that would hold up the queue. It ends
        // only when the bar has been seen, has gone again and the screen is ready.
        play.StepUntil(() =>
        {
            if (play.World.First<HomeUI>()?.Node.Find<Game.Effects.FlyDiamondBar>(activeOnly: true) is { } bar) shown.Add(bar.itemCountText.Value);
            else if (shown.Count > 0 && play.IsHomeScreenReady()) return true;
            play.CloseTopWindow();
            return false;
        }, timeout: 20);
        // With 8 diamonds now, the texts must be 3, 4, 5, 6, 7 and 8. Distinct drops the repeats
        // from steps in which the counter stood still.
        Assert.Equal(Enumerable.Range(Diamonds - 5, 6).Select(static count => $"{count}"), shown.Distinct());
    }

    [Fact]
    public void Experience_arrives_with_a_single_sound()
    {
        Logic.PlayerInfoCtrl.AddExpOnLevelPass(10);
        GameViewController.Instance.ShowHomeUI(new() { exp = 10 });
        play.StepUntil(() => play.PlayedSounds.Contains("au_starChest_starDrop"));
        // Checked at the moment of the arrival sound, when a second sound from the progress bar
        // would have been played too.
        Assert.DoesNotContain("au_common_ProgressBar", play.PlayedSounds);
        play.GoToHome(allowsLessons: false);
    }

    /// <summary>
    /// Reads what the window displays, not what the player owns, so a test can follow a counter
    /// that lags behind. The thousands separator is accepted in the invariant culture, so "1,250"
    /// gives 1250. The window has to be open already.
    /// </summary>
    int GetShownCoins<T>() where T : UIWindowBase =>
        int.Parse(play.World.First<T>()!.Node.Find<Game.Effects.FlyCoinBar>()!.itemCountText.Value, NumberStyles.AllowThousands, CultureInfo.InvariantCulture);

    [Fact]
    public void Rewards_fly_in_once_and_a_hasty_player_loses_none_of_them()
    {
        var (coins, exp) = (Coins, Logic.PlayerInfoCtrl.GetPlayerExp(withCache: true));
        Logic.PlayerPropertyCtrl.AddItem(ItemConst.GoldID, 50, ItemGotSourceType.main_level_pass_reward, isAddTemp: true);
        Logic.PlayerInfoCtrl.AddExpOnLevelPass(10);
        GameViewController.Instance.ShowHomeUI(new() { gold = 50, exp = 10 });
        play.StepUntil(() => play.World.First<HomeUI>() is { ViewLifeState: ViewLifeState.Normal });
        // Opens and closes the settings while the home screen still shows its news.
        play.StepUntil(play.IsHomeScreenReady);
        play.Key(Key.Escape);
        play.Step(.5);
        play.Key(Key.Escape);
        play.StepUntil(play.IsHomeScreenReady);
        // Tap, Enter and Escape follow each other without a step, as from a player who presses
        // everything at once.
        play.Tap("NavigationUI/Play");
        play.Key(Key.Enter);
        play.Key(Key.Escape);
        play.StepUntil(play.IsDealReady, timeout: 15);
        Assert.Equal((coins + 50, exp + 10), (Coins, Logic.PlayerInfoCtrl.GetPlayerExp(withCache: true)));
        // Without the temporary part the count must be the same, so the 50 coins have moved into
        // the lasting balance and aren't merely pending.
        Assert.Equal(coins + 50, Logic.PlayerPropertyCtrl.GetItemCount(ItemConst.GoldID, isAddTemp: false));
        // One deal comes from the constructor and one from here, so Enter right after the tap must
        // not start a third.
        Assert.Equal(2, Logic.PlayerInfoCtrl.GetGamePlayedTimesByMode(SolitaireMode.Main));
    }

    [Theory]
    [InlineData(GameViewConfigEnum.WeeklyChallengeDetailsUI)]
    [InlineData(GameViewConfigEnum.MiniGamePigUI)]
    [InlineData(GameViewConfigEnum.CollectMissionDesUI)]
    [InlineData(GameViewConfigEnum.StarRankStartUI)]
    public void A_deal_starts_at_once_whichever_window_starts_it(GameViewConfigEnum window)
    {
        ComeHomeWithNewLevel();
        StartDealFromWindow(window);
        // The tap was the last act of StartDealFromWindow and no step follows it here, so the
        // table must be the top view at once. The cards may take up to 8 seconds more.
        Assert.IsType<MainGameUI>(KvUIMgr.Instance!.GetTopShowView());
        play.StepUntil(play.IsDealReady, timeout: 8);
    }

    /// <summary>
    /// Opens the given window the way the game does, starting its event first where it needs one,
    /// and taps its deal button. The node carries the name of the enum value, as in
    /// "MiniGamePigUI/Page/Bottom/Button". The default branch opens the rank window, so a new value
    /// needs its own case, or the wait below looks for a window that nobody opened.
    /// </summary>
    void StartDealFromWindow(GameViewConfigEnum window)
    {
        var (game, button) = (GameViewController.Instance, "Body/Button");
        switch (window)
        {
            case GameViewConfigEnum.WeeklyChallengeDetailsUI:
                // The page of the week has to lie under the details, and today's data fills them.
                game.ShowWeeklyChallengeUI();
                play.Step(1);
                game.ShowWeeklyChallengeDetailsUI(Logic.WeeklyChallengeCtrl.GetDayData(Logic.WeeklyChallengeCtrl.GetCurDayIndexInWeek())!);
                button = "Deal1/Button";
                break;
            case GameViewConfigEnum.MiniGamePigUI:
                Logic.MiniGamePigCtrl.StartNewMiniGameCycle();
                game.ShowMiniGamePigUI();
                button = "Page/Bottom/Button";
                break;
            case GameViewConfigEnum.CollectMissionDesUI:
                Logic.collectMissionCtrl.TryStartMission();
                game.ShowCollectMissionDesUI();
                break;
            default:
                game.ShowRankListStartUI();
                break;
        }
        // A window that is still opening has the right id but not yet the normal state, so both
        // are checked.
        play.StepUntil(() => KvUIMgr.Instance!.GetTopShowView() is { ViewLifeState: ViewLifeState.Normal } top && top.GetViewId() == window);
        play.Step(1);
        play.Tap($"{window}/{button}");
    }

    /// <summary>
    /// Leaves the home screen open with its news still pending: at level 4 it adds the cost of
    /// level 5, so a new level is due. The gold is only announced to the screen and isn't credited
    /// here. Waiting stops at the normal state and not at IsHomeScreenReady, because the callers
    /// want the queue unfinished.
    /// </summary>
    void ComeHomeWithNewLevel()
    {
        Logic.PlayerInfoCtrl.BD_GotoLevel_MainLevel(20);
        var exp = Logic.PlayerInfoCtrl.GetExpCost(Logic.PlayerInfoCtrl.GetPlayerLevel() + 1);
        Logic.PlayerInfoCtrl.AddExpOnLevelPass(exp);
        GameViewController.Instance.ShowHomeUI(new() { gold = 50, exp = exp });
        play.StepUntil(() => play.World.First<HomeUI>() is { ViewLifeState: ViewLifeState.Normal });
    }

    [Fact]
    public void After_a_deal_one_window_follows_the_other_until_nothing_is_left()
    {
        ComeHomeWithNewLevel();
        var seen = new List<GameViewConfigEnum>();
        // Notes a window when it is first on top, closes it, and stops when the home screen has
        // worked through its queue. A window that comes back later isn't noted twice.
        play.StepUntil(() =>
        {
            if (KvUIMgr.Instance!.GetTopShowView()?.GetViewId() is { } window and not GameViewConfigEnum.HomeUI && !seen.Contains(window)) seen.Add(window);
            play.CloseTopWindow();
            return play.World.First<HomeUI>()!.IsOneByOneProcessed;
        }, timeout: 60);
        // The order matters as well as the set, so a change to the queue of the home screen has to
        // be reflected here.
        Assert.Equal("PlayerLevelRewardUI MiniGameSaveFishEnableUI MiniGamePuzzleEnableUI MiniGameOceanPassEnableUI StarRankStartUI DiamondFishUnlockUI "
            + "DailyRewardUI BigEatSmallEnableUI", string.Join(" ", seen));
        play.Step(3);
    }

    [Theory]
    [InlineData("NavigationUI/Play")]
    [InlineData("NavigationUI/Navigation_shop")]
    [InlineData("HomeUI/Profile")]
    public void No_button_answers_while_rewards_fly(string button)
    {
        var coins = Coins;
        Logic.PlayerPropertyCtrl.AddItem(ItemConst.GoldID, 50, ItemGotSourceType.main_level_pass_reward, isAddTemp: true);
        GameViewController.Instance.ShowHomeUI(new() { gold = 50 });
        play.StepUntil(() => play.World.First<HomeUI>() is { ViewLifeState: ViewLifeState.Normal });
        // The place is kept, so the taps go to the same spot whatever state the button is in. Five
        // rounds of .5 seconds cover 2.5 seconds of the flight.
        var place = play.Find(button).WorldPosition;
        for (var tap = 0; tap < 5; tap++)
        {
            play.Tap(place.X, place.Y);
            play.Key(Key.Enter);
            play.Key(Key.Escape);
            play.Step(.5);
        }
        // Neither another window nor a deal may have been started by the taps and keys.
        Assert.True(play.World.First<HomeUI>() is { IsTop: true, WillEnterLevel: false });
        play.StepUntil(play.IsHomeScreenReady);
        Assert.Equal(coins + 50, Logic.PlayerPropertyCtrl.GetItemCount(ItemConst.GoldID, isAddTemp: false));
    }

    [Fact]
    public void A_level_that_was_reached_before_the_game_was_closed_is_granted_at_the_next_start()
    {
        var level = Logic.PlayerInfoCtrl.GetPlayerLevel();
        // The game closes before the home screen could grant the level, so only the saved
        // experience can bring it at the next start.
        Logic.PlayerInfoCtrl.AddExpOnLevelPass(Logic.PlayerInfoCtrl.GetExpCost(level + 1));
        play.Restart();
        play.StepUntil(static () => KvUIMgr.Instance?.GetTopShowView() is HomeUI, timeout: 20);
        var bar = play.World.First<HomeUI>()!.FlyExpBar.progressBar;
        Assert.Equal((level + 1, $"Level {level + 1}"), (Logic.PlayerInfoCtrl.GetPlayerLevel(), bar.contentText!.PlainText));
    }

    [Fact]
    public void After_a_weekly_deal_the_experience_bar_starts_from_its_last_shown_value()
    {
        Logic.PlayerInfoCtrl.AddExpOnLevelPass(1);
        play.Restart();
        play.StepUntil(static () => KvUIMgr.Instance?.GetTopShowView() is HomeUI, timeout: 20);
        // Includes the first point of experience, which the home screen has just shown. After the
        // second point the value without the cache must equal this, so only the second point may
        // still be waiting there.
        var shown = Logic.PlayerInfoCtrl.CalculatePlayerLevelProgress(withExpCache: true);
        Logic.PlayerInfoCtrl.OnLevelStart(SolitaireMode.DailyChallenge, isDraw3: false);
        Logic.PlayerInfoCtrl.AddExpOnLevelPass(1);
        // The experience bar starts with this value, before the new experience flies in.
        Assert.Equal(shown, Logic.PlayerInfoCtrl.CalculatePlayerLevelProgress(withExpCache: false));
    }

    [Theory]
    [InlineData(GameViewConfigEnum.MiniGamePigUI)]
    [InlineData(GameViewConfigEnum.MiniGamePuzzleUI)]
    [InlineData(null)]
    public void The_home_screen_drops_an_event_that_ends_during_a_pause_or_while_its_window_is_open(GameViewConfigEnum? window)
    {
        Logic.PlayerInfoCtrl.BD_GotoLevel_MainLevel(20);
        // Without a window the pig event is used, and it ends during a pause instead.
        var (pig, puzzle, isPuzzle) = (Logic.MiniGamePigCtrl, Logic.MiniGamePuzzleCtrl, window == GameViewConfigEnum.MiniGamePuzzleUI);
        IMiniGameImplement game = isPuzzle ? puzzle : pig;
        game.StartNewMiniGameCycle();
        // Stops 60 seconds before the end, so that the second advance below lands exactly on it.
        play.Clock.Advance((game.GetActivityFinishLocalTime() - play.Clock.Local).TotalSeconds - 60);
        // Lets the game notice the new day before the event ends.
        play.Pause();
        play.Pause(false);
        GameViewController.Instance.ShowHomeUI();
        play.GoToHome();
        if (window == null) play.Pause();
        else
        {
            if (isPuzzle) GameViewController.Instance.ShowMiniGamePuzzleUI();
            else GameViewController.Instance.ShowMiniGamePigUI();
            play.Step(2);
        }
        play.Clock.Advance(60);
        if (window is not { } open) play.Pause(false);
        else
        {
            play.Step(2);
            // An open window keeps its event alive past the end. Only after it closes may the home
            // screen drop the event.
            Assert.True(IsEventRunning());
            KvUIMgr.Instance!.Close(KvUIMgr.Instance.GetTargetUICtrl(open)!);
        }
        play.GoToHome();
        Assert.False(IsEventRunning());

        bool IsEventRunning() => isPuzzle ? puzzle.CheckInActivity(activeRequired: false) : pig.CheckInActivity(activeRequired: false);
    }

    [Fact]
    public void A_daily_gift_that_waits_for_a_flying_fish_opens_only_when_it_can_be_taken()
    {
        Logic.PlayerInfoCtrl.BD_GotoLevel_MainLevel(20);
        GameViewController.Instance.ShowHomeUI();
        play.GoToHome();
        play.Days(1);
        // The clock alone doesn't make the gift due within this test, so the new day is announced
        // by hand.
        Logic.dailyRewardCtrl.OnEnterNewLocalDay();
        // The fish continues the queue when it arrives.
        GameViewController.Instance.FlyFish(null, NavigationBtnType.OceanTour, 0, static () => GameViewController.Instance.TryShowDailyReward());
        // True although the fish is still in the air: the request counts as handled, and the
        // window comes later. Once it can be found, the input must already be unlocked.
        Assert.True(GameViewController.Instance.TryShowDailyReward());
        play.StepUntil(() => play.TryFind("DailyRewardUI") != null);
        Assert.False(play.World.Input.IsLocked);
    }

    [Fact]
    public void A_won_key_and_puzzle_piece_fly_to_their_buttons_once()
    {
        Logic.PlayerInfoCtrl.BD_GotoLevel_MainLevel(20);
        // Takes the gift beforehand, so its window doesn't open. The events have to be updated
        // before the key and the piece are added to them.
        Logic.dailyRewardCtrl.ClaimToday(byRvAds: true);
        Logic.UpdateEvents();
        Logic.MiniGameOceanPassCtrl.BD_AddTempKey(1);
        Logic.MiniGamePuzzleCtrl.BD_AddFragment(1, toCache: true);
        // The first pass reports a reward and must show two flying items. The second opens the
        // screen without one and must show none, as both have already arrived.
        foreach (var (reward, finds) in new (LevelRewardFromGame?, int)[] { (new(), 2), (null, 0) })
        {
            GameViewController.Instance.ShowHomeUI(reward);
            var most = 0;
            for (var i = 0; i < 120; i++)
            {
                play.Step();
                // Keeps the highest number seen at one moment in 120 steps, counting active
                // pictures whose grandparent is a flying item. A picture without two ancestors
                // would throw here.
                most = Math.Max(most, play.World.First<HomeUI>()!.Node.FindAll<Image>(activeOnly: true).Count(static picture => picture.Node.Parent!.Parent!.Name == "Flying item"));
            }
            Assert.Equal(finds, most);
            play.GoToHome(allowsLessons: false);
        }
    }

    [Fact]
    public void The_button_of_the_treasure_disappears_when_its_time_is_over()
    {
        const string button = "HomeUI/Free";
        // Range(2, 4) gives the levels 2, 3, 4 and 5, whose costs together lift the player far
        // enough for the treasure to open.
        Logic.PlayerInfoCtrl.AddExp(Enumerable.Range(2, 4).Sum(Logic.PlayerInfoCtrl.GetExpCost), addToCache: false);
        Logic.PlayerInfoCtrl.ProcessExpForLevelUp(isOnlyCheckLevelUp: false);
        Assert.Equal(1, Logic.endlessRVCtrl.IsOpenActive());
        play.Clock.Advance((Logic.endlessRVCtrl.GetActivityFinishLocalTime() - play.Clock.Local).TotalSeconds - 60);
        GameViewController.Instance.ShowHomeUI();
        play.GoToHome(allowsLessons: false);
        Assert.NotNull(play.TryFind(button));
        play.Clock.Advance(60);
        play.Step(2);
        // The screen isn't reopened, so it has to remove the button by itself within two seconds.
        Assert.Equal((true, null), (play.IsHomeScreenReady(), play.TryFind(button)));
    }

    [Fact]
    public void Rapid_taps_that_continue_after_a_window_has_closed_start_no_deal()
    {
        GameViewController.Instance.ShowHomeUI();
        play.GoToHome(allowsLessons: false);
        // Taken before the profile covers the button, because the later taps aim at this spot and
        // not at a node.
        var button = play.Find("NavigationUI/Play").WorldPosition;
        play.Tap("HomeUI/Profile");
        play.StepUntil(static () => KvUIMgr.Instance!.GetTopShowView() is PersonalCenterUI { CurrentButtonLockState: false });
        play.Tap(button.X, button.Y);
        play.Key(Key.Escape);
        play.StepUntil(play.IsHomeScreenReady);
        // This tap comes as soon as the screen is ready and must be ignored, while the one .4
        // seconds later must count. A longer pause against stray taps would fail the test.
        play.Tap(button.X, button.Y);
        Assert.False(play.World.First<HomeUI>()!.WillEnterLevel);
        play.Step(.4);
        play.Tap(button.X, button.Y);
        Assert.True(play.World.First<HomeUI>()!.WillEnterLevel);
    }

    [Theory]
    [InlineData("Navigation_tour")]
    [InlineData("Navigation_challenge")]
    [InlineData("Navigation_shop")]
    public void The_home_tab_leads_home_even_right_after_a_tap_on_another_tab(string tab)
    {
        GameViewController.Instance.ShowHomeUI();
        play.GoToHome(allowsLessons: false);
        play.Tap($"NavigationUI/{tab}");
        // Only a twentieth of a second, so the home tab is tapped while the other page is still on
        // its way.
        play.Step(.05);
        play.Tap("NavigationUI/Navigation_home");
        play.Step(1);
        Assert.True(play.IsHomeScreenReady());
        play.Tap("NavigationUI/Play");
        play.StepUntil(play.IsDealReady, timeout: 8);
    }

    [Fact]
    public void A_double_click_on_the_home_tab_leads_home()
    {
        GameViewController.Instance.ShowHomeUI();
        play.GoToHome(allowsLessons: false);
        play.Tap("NavigationUI/Navigation_shop");
        play.Step(1);
        var tab = play.Find("NavigationUI/Navigation_home").WorldPosition;
        // The first tap leads home, and the second belongs to the double click and must do nothing
        // more. The third, on a settled home screen, starts a deal.
        foreach (var starts in new[] { false, false, true })
        {
            play.Tap(tab.X, tab.Y);
            Assert.Equal(starts, play.World.First<HomeUI>() is { WillEnterLevel: true });
            play.Step(.4);
        }
        play.StepUntil(play.IsDealReady);
    }

    [Fact]
    public void After_a_tap_on_the_locked_calendar_the_home_tab_brings_the_play_button_back()
    {
        GameViewController.Instance.ShowHomeUI();
        play.GoToHome(allowsLessons: false);
        // At level 1 the calendar is still locked, unlike in the test of midnight below, which
        // goes to level 5 first.
        play.Tap("NavigationUI/Navigation_challenge");
        play.Step(1);
        play.Tap("NavigationUI/Navigation_home");
        play.Step(1);
        play.Tap("NavigationUI/Play");
        play.StepUntil(play.IsDealReady, timeout: 8);
    }

    [Fact]
    public void When_midnight_passes_the_open_page_of_the_week_and_its_tab_show_the_new_day()
    {
        Logic.PlayerInfoCtrl.BD_GotoLevel_MainLevel(5);
        GameViewController.Instance.ShowHomeUI();
        play.GoToHome(allowsLessons: false);
        play.Tap("NavigationUI/Navigation_challenge");
        // Five seconds before midnight, so the 20 seconds below run well into Friday while the
        // page stays open.
        play.SetClock("2026-12-24 23:59:55");
        play.Step(20);
        Assert.Contains("Fri", play.Find("NavigationUI/Navigation_challenge").FindAll<Text>(activeOnly: true).Select(static text => text.Value));
        // The names of the days serve as keys, so two items with the same name would throw.
        // Yesterday must now offer its video and the new day its play button.
        var days = play.Find("WeeklyChallengeUI/Days").FindAll<WeeklyChallengeDayItem>().ToDictionary(static day => day.DayStateViews[0].Name.Value);
        Assert.Equal((true, true), (days["Thursday"].videoIcon.Active, days["Friday"].playIcon.Active));
    }

    [Fact]
    public void All_templates_that_are_preloaded_exist()
    {
        var preloader = new PreloadCtrl();
        preloader.Init(HeadlessGame.Logic);
        // Only entries of type Node are looked up as templates. The missing names are joined into
        // one text, so a failure lists them all.
        var missing = new[] { PreloadType.InLoading, PreloadType.InGame, PreloadType.Home }.SelectMany(type => preloader.Preload(type)!.PreloadList)
            .Where(item => item.ObjectType == typeof(Node) && !play.World.Assets.HasTemplate(item.Name)).Select(item => item.Name);
        Assert.Equal("", string.Join(", ", missing));
    }

    [Fact]
    public void Tapping_the_bubble_above_a_tab_opens_what_it_shows()
    {
        GameViewController.Instance.ShowHomeUI();
        play.GoToHome(allowsLessons: false);
        Logic.AquariumController.UnlockAFish(40002);
        // The change of coins makes the tab check what can be bought, which lights its red point.
        // The unlock message then replaces the point with the bubble, with no step between the
        // message and the check.
        GameMain.Event.Broadcast(MessageEventName.COIN_COUNT_CHANGED);
        var redPoint = play.World.First<NavigationUI>()!.Node.Find("Bar/Point2")!.Find<RedPointItem>()!.redPointLayer;
        Assert.True(redPoint.Active);
        GameMain.Event.Broadcast(MessageEventName.FISH_UNLOCK, 40002);
        Assert.False(redPoint.Active);
        play.Step(.1);
        play.Tap("NavigationUI/Bubble");
        play.StepUntil(static () => KvUIMgr.Instance!.GetTopShowView() is { } top && top.GetViewId() == GameViewConfigEnum.FishShopUI);
    }

    [Fact]
    public void The_bubble_above_a_tab_keeps_its_size_when_a_finger_slides_off_it()
    {
        GameViewController.Instance.ShowHomeUI();
        play.GoToHome(allowsLessons: false);
        GameMain.Event.Broadcast(MessageEventName.FISH_UNLOCK, 40002);
        play.Tap("NavigationUI/Navigation_aquarium");
        play.Step(1);
        var bubble = play.Find("NavigationUI/Bubble");
        // Taken before the press, since a pressed button may change its scale. The finger is
        // lifted elsewhere, and the bubble must still return to this size.
        var size = bubble.Scale;
        play.PointerDown(bubble);
        play.MovePointerTo(default);
        play.PointerUp();
        play.Step(1);
        Assert.Equal(size, bubble.Scale);
    }

    [Fact]
    public void The_tip_that_points_to_the_collection_appears_once()
    {
        GameViewController.Instance.ShowHomeUI();
        play.GoToHome(allowsLessons: false);
        for (var time = 0; time < 2; time++)
        {
            GameMain.Event.Broadcast(MessageEventName.UI_BACKGROUNDUNLOCK_FLYBACKGROUND_FINISH);
            play.Step(1);
            var tip = play.World.First<CommonTipArrowUI>()?.Node;
            // A tip that doesn't exist compares as false, so the second pass accepts both a
            // missing and a hidden one. The five seconds at the end let the first tip go away.
            Assert.Equal(time == 0, tip?.ActiveInTree == true);
            // The tip must stand 60 to 260 units below its target: for a target at 500, between
            // 240 and 440.
            if (time == 0) Assert.InRange(GameViewController.GetCollectionPageTransform()!.WorldPosition.Y - tip!.WorldPosition.Y, 60, 260);
            play.Step(5);
        }
    }

    [Fact]
    public void A_tab_opens_at_once_and_the_bar_returns_when_its_page_closes()
    {
        GameViewController.Instance.ShowHomeUI();
        play.StepUntil(play.IsHomeScreenReady, timeout: 15);
        // The shop comes twice with another page in between, so the second visit meets what the
        // first has left behind.
        foreach (var (tab, page) in new[] { ("Navigation_shop", GameViewConfigEnum.FishShopUI), ("Navigation_tour", GameViewConfigEnum.OceanTourLockUI),
            ("Navigation_shop", GameViewConfigEnum.FishShopUI) })
        {
            play.Tap($"NavigationUI/{tab}");
            play.StepUntil(() => KvUIMgr.Instance!.GetTargetUICtrl(page) is { ViewLifeState: ViewLifeState.Normal }, timeout: .3);
            play.Step(.5);
        }
        Assert.Null(play.TryFind("NavigationUI/Play"));
        play.Key(Key.Escape);
        play.StepUntil(() => play.TryFind("NavigationUI/Play") != null && play.IsHomeScreenReady());
        // One Escape has to lead home, and no earlier copy of the shop may remain underneath.
        Assert.Null(KvUIMgr.Instance!.GetTargetUICtrl(GameViewConfigEnum.FishShopUI));
    }

    [Fact]
    public void The_button_in_the_announcement_of_the_first_puzzle_starts_its_lesson()
    {
        // A second game is needed, because the constructor has already finished the lessons in the
        // first.
        using var fresh = new TestPlay(static world => GameLauncher.Start(world, new()));
        fresh.GoToDeal();
        // Finishes the other lessons, so that the one for the puzzle window is the only one left
        // to start.
        foreach (var row in ConfigManager.GetGuideData().Where(static row => row.EventType != (int)GuideEventType.EnterMiniGamePuzzleUI))
        {
            GuideCtrl.Instance.StartGuideStep(row.ID);
            GuideCtrl.Instance.FinishGuideStep();
        }
        for (var i = 0; i < 10; i++) Logic.PlayerInfoCtrl.OnLevelPass(SolitaireMode.Main, isDraw3: false);
        Logic.MiniGameSaveFishCtrl.StartNewMiniGameCycle();
        // Claims the daily gift, which would otherwise open instead of the lesson after the announcement.
        Logic.dailyRewardCtrl.ClaimToday(byRvAds: true);
        GameViewController.Instance.ShowHomeUI();
        // The puzzle's announcement is an object of the class MiniGameDiceEnableUI, though its
        // node is called MiniGamePuzzleEnableUI.
        fresh.StepUntil(static () => KvUIMgr.Instance!.GetTopShowView() is Game.MiniGames.MiniGameDiceEnableUI { CurrentButtonLockState: false }, timeout: 20);
        fresh.Tap("MiniGamePuzzleEnableUI/Button");
        fresh.StepUntil(static () => GuideCtrl.Instance.CurrentEventType == GuideEventType.EnterMiniGamePuzzleUI, timeout: 2);
    }

    [Fact]
    public void A_lesson_about_an_event_that_is_over_does_not_block_the_next_lesson()
    {
        using var fresh = new TestPlay(static world => GameLauncher.Start(world, new()));
        fresh.GoToDeal();
        // The lessons of two event types stay open. Only the dice event is started below, so the
        // other lesson has no running event and must be passed over.
        foreach (var row in ConfigManager.GetGuideData().Where(static row => row.EventType is not (61 or 62)))
        {
            GuideCtrl.Instance.StartGuideStep(row.ID);
            GuideCtrl.Instance.FinishGuideStep();
        }
        // Marks both announcements as shown, so that their windows don't come before the lesson.
        Logic.OneOffEventCtrl.TriggerOnce(OneOffEventType.MiniGamePuzzleShowEnableUI);
        Logic.OneOffEventCtrl.TriggerOnce(OneOffEventType.MiniGameDiceShowEnableUI);
        Logic.MiniGameDiceCtrl.StartNewMiniGameCycle();
        GameViewController.Instance.ShowHomeUI();
        fresh.StepUntil(static () => GuideCtrl.Instance.CurrentEventType == GuideEventType.EnterMiniGameDiceUI, timeout: 15);

        // When the dice event is over as well, the home screen continues with what is left.
        fresh.Step(1);
        fresh.SetFocus(false);
        // Goes exactly to the end of the event while the game is out of focus. The return of focus
        // must then free the queue from the lesson that is under way.
        fresh.Clock.Advance((Logic.MiniGameDiceCtrl.GetActivityFinishLocalTime() - fresh.Clock.Local).TotalSeconds);
        fresh.SetFocus(true);
        fresh.StepUntil(() => fresh.World.First<HomeUI>()!.IsOneByOneProcessed);
    }
}
