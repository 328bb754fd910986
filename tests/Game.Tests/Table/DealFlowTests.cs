/*
 * Drives the game through a TestPlay, by taps, keys and simulated time, to check how deals begin,
 * get interrupted, are won, get stuck and are given up. Most tests call Start, which returns with
 * a second-level deal on the table; those about failed loading launch the game themselves, and one
 * shows a single window without the game. WaitForDeal and Open let the game settle between
 * actions, and MakeDealStuck forces the window for a lost deal. Results come from the static Logic
 * controllers, whose state changes with each deal, so values to compare are captured before the
 * action under test.
 */
using Coralby.Engine;
using Coralby.Game.Config;
using Coralby.Game.Home;
using Coralby.Game.MiniGames;
using Coralby.Game.Player;
using Coralby.Game.Screens;
using Coralby.Game.Solitaire;
using Coralby.Game.Sounds;
using Coralby.Game.Table;
using Coralby.Game.Tests.Services;
using Coralby.Soak;
using static Coralby.Game.Tests.HeadlessGame;

namespace Coralby.Game.Tests.Table;

/// <summary>Tests the ways into and out of a deal in the whole game.</summary>
public class DealFlowTests
{
    /// <summary>
    /// Reads the seed of the current deal on each call, so a test has to store it before leaving
    /// that deal.
    /// </summary>
    static int Seed => Logic.GetMainLevelPlayCtrl().solitaireParam.curSeed;

    /// <summary>Starts at the second level, since the first one can only be left by winning it.</summary>
    static TestPlay Start(bool withVideos = false)
    {
        var play = new TestPlay(static world => GameLauncher.Start(world, new()));
        _ = new ScriptedVideos(play) { IsReady = withVideos };
        play.GoToDeal();
        // The level is marked as passed without being played, and the new deal is requested
        // afterwards so that it belongs to the second level. This also leaves the profile with two
        // deals begun and one won.
        Logic.PlayerInfoCtrl.OnLevelPass(SolitaireMode.Main, isDraw3: false);
        GameViewController.Instance.StartMainGame(GameStartType.Home, isReplaySameLevel: false);
        WaitForDeal(play);
        return play;
    }

    /// <summary>
    /// Brings the game to a playable deal from wherever it is, then checks that it stays there.
    /// Tests also use it to prove that repeated taps started nothing further.
    /// </summary>
    static void WaitForDeal(TestPlay play)
    {
        play.GoToDeal();
        // If a second deal had been requested, it would begin now.
        play.Step(1);
        Assert.Equal(GameLevelLifeState.InGame, play.World.First<BaseGameUI>()!.GameLifeState);
    }

    /// <summary>
    /// Returns only when the window has reached its Normal state, so that the next tap does not hit
    /// one that is still opening. The window may not exist at first, hence the null-tolerant
    /// lookup.
    /// </summary>
    static void Open(TestPlay play, string button, string window)
    {
        play.Tap(button);
        play.StepUntil(() => play.TryFind(window)?.Get<UIWindowBase>() is { ViewLifeState: ViewLifeState.Normal });
    }

    [Fact]
    public void A_reminder_does_not_count_as_a_used_hint()
    {
        using var play = Start();
        var deal = Logic.GetMainLevelPlayCtrl();
        play.Tap("StockArea");
        // Together with the 9 seconds below, the player is idle for 20 seconds. The count must
        // still be 0 then, and only the tap on Hint raises it to 1.
        play.Step(11);
        // No moves are highlighted until the player asks for a hint.
        Assert.Empty(play.World.Root.FindAll<CommonPokerCardItemForMoveHint>(activeOnly: true));
        play.Step(9);
        Assert.Equal(0, deal.gameDataSnapshot.hintTimes);
        play.Tap("Hint");
        Assert.Equal(1, deal.gameDataSnapshot.hintTimes);
    }

    [Theory]
    [InlineData("Replay")]
    [InlineData("NewDeal")]
    [InlineData("Home")]
    public void Each_button_that_leaves_the_pause_menu_acts_only_once_however_often_it_is_tapped(string buttonName)
    {
        using var play = Start();
        var (seed, deals) = (Seed, Logic.PlayerInfoCtrl.GetGamePlayedTimesByMode(SolitaireMode.Main));
        Open(play, "Menu", "GamePauseUI");
        var button = play.Find($"GamePauseUI/{buttonName}");
        play.Tap(button);
        // The pointer is still on the button, so this is a second click in the same frame
        // sequence; the two Escapes then try to close the menu by another way.
        play.World.Input.PressPointer();
        play.World.Input.ReleasePointer();
        play.Key(Key.Escape);
        play.Key(Key.Escape);
        WaitForDeal(play);
        // All three buttons must end in exactly one more deal. Replay and Home keep the seed, as
        // going home and playing on deals the same cards, while NewDeal changes it and alone
        // counts as a skip.
        Assert.Equal((buttonName != "NewDeal", deals + 1), (seed == Seed, Logic.PlayerInfoCtrl.GetGamePlayedTimesByMode(SolitaireMode.Main)));
        Assert.Equal(buttonName == "NewDeal" ? 1 : 0, Logic.PlayerInfoCtrl.GetMainLevelDraw1SkipTimes());
    }

    /// <summary>Creating the window, the table in it or its cards fails.</summary>
    [Theory]
    [InlineData("MainGameUI")]
    [InlineData("Playground")]
    [InlineData("GameCardItem")]
    public void A_deal_that_cannot_start_leads_back_to_the_home_screen(string missingAssetName)
    {
        using var play = new TestPlay(static world => GameLauncher.Start(world, new()));
        play.MakeLoadingFail(missingAssetName);
        // Announced before the failure happens, as the logged error is part of the expected
        // behaviour here.
        play.ExpectError("could not be made");
        // For a new player, the first deal begins by itself. The next two are started on the home screen.
        for (var i = 0; i < 2; i++)
        {
            play.GoToHome(allowsLessons: false);
            play.Tap("NavigationUI/Play");
            play.Step(4);
        }
        // Reaching the home screen once more proves that the last failure did not leave the game
        // stuck between screens.
        play.GoToHome(allowsLessons: false);
    }

    [Fact]
    public void The_home_screen_returns_if_a_deal_started_from_a_mini_game_cannot_open()
    {
        using var play = new TestPlay(static world => GameLauncher.Start(world, new()));
        play.MakeLoadingFail("MainGameUI");
        play.ExpectError("could not be made");
        play.GoToHome(allowsLessons: false);
        Logic.MiniGamePigCtrl.StartNewMiniGameCycle();
        GameViewController.Instance.ShowMiniGamePigUI();
        play.Step(2);
        // This button starts a deal from the mini game's window, which is not the home screen's
        // own path, yet the failure must end on a ready home screen.
        play.Tap("MiniGamePigUI/Page/Bottom/Button");
        play.StepUntil(play.IsHomeScreenReady);
    }

    [Fact]
    public void A_deal_that_could_not_start_leads_back_to_the_home_screen()
    {
        using var play = new TestPlay(static world => GameLauncher.Start(world, new()));
        play.MakeLoadingFail("MainGameUI");
        play.ExpectError("could not be made");
        play.GoToHome(allowsLessons: false);
        play.Tap("NavigationUI/Play");
        // The flag is set by the tap itself. Checking it first makes the wait below meaningful,
        // since the home screen must also clear it once the deal has failed.
        Assert.True(play.World.First<HomeUI>()!.WillEnterLevel);
        play.StepUntil(() => play.IsHomeScreenReady() && !play.World.First<HomeUI>()!.WillEnterLevel);
    }

    [Fact]
    public void A_new_deal_can_be_played_soon()
    {
        using var play = Start();
        Open(play, "Menu", "GamePauseUI");
        play.Tap("GamePauseUI/Home");
        play.GoToHome(allowsLessons: false);
        play.Tap("NavigationUI/Play");
        play.StepUntil(() => play.World.First<BaseGameUI>() is { GameLifeState: GameLevelLifeState.DealCardsToDesk });
        // The limit of 3 seconds runs from the start of dealing, not from the tap on Play, so
        // loading time is not part of it.
        play.StepUntil(play.IsDealReady, timeout: 3);
        new AutomaticDealPlayer(play, Logic.GetMainLevelPlayCtrl()).Check();
    }

    [Fact]
    public void The_summary_opens_as_soon_as_the_cards_have_faded_out()
    {
        using var play = Start();
        Logic.GetMainLevelPlayCtrl().solitaireParam.debugRapidPass = true;
        var table = play.World.First<BaseGameUI>()!;
        table.OnClickAutoCollect();
        play.StepUntil(() => table.GameLifeState == GameLevelLifeState.LevelSummary, timeout: 30);
        // The summary's content has to exist .35 seconds after the table enters LevelSummary; a
        // longer step would hide a delay.
        play.Step(.35);
        Assert.NotNull(play.TryFind("LevelSummaryUI/Sea"));
    }

    [Fact]
    public void A_gift_that_opens_above_a_new_deal_can_be_taken()
    {
        using var play = Start();
        var viewController = GameViewController.Instance;
        // The deal is only requested here and the gift follows without any step between, so the
        // window opens while the deal is still starting.
        viewController.StartMainGame(GameStartType.Home, isReplaySameLevel: false);
        viewController.ShowPigClaimUI(ItemGotSourceType.piggy, [new(ItemConst.GoldID, 40)],
            () => viewController.showUIController.Close(GameViewConfigEnum.MiniGamePigRewardUI));
        play.StepUntil(() => play.TryFind("MiniGamePigRewardUI")?.Get<UIWindowBase>() is { ViewLifeState: ViewLifeState.Normal });
        play.Step(3);
        // Taking the gift runs the callback that closes the window. If the tap were not accepted,
        // the window would stay above the deal.
        play.Tap(play.Find("MiniGamePigRewardUI").FindAll<NormalButtonTextController>()[0].Node);
        WaitForDeal(play);
    }

    [Fact]
    public void No_reward_window_opens_above_a_deal_that_begins_while_the_piggy_bank_breaks()
    {
        using var play = Start();
        var isShown = false;
        // The callback is what would lead on to the reward, so a flag in it is enough to tell
        // whether the window still calls back after the deal has begun.
        KvUIMgr.Instance!.Show(GameViewConfigEnum.MiniGamePigBreakUI, new MiniGamePigBreakUIData(40, () => isShown = true));
        play.StepUntil(() => play.TryFind("MiniGamePigBreakUI")?.Get<UIWindowBase>() is { ViewLifeState: ViewLifeState.Normal });
        // Escape and the new deal follow each other without a step, so the request arrives while
        // the window is still busy closing.
        play.Key(Key.Escape);
        GameViewController.Instance.StartMainGame(GameStartType.Home, isReplaySameLevel: false);
        WaitForDeal(play);
        Assert.False(isShown);
    }

    [Fact]
    public void Switching_to_three_cards_at_a_time_takes_effect_only_with_a_new_deal()
    {
        using var play = Start();
        var seed = Seed;
        // The order matters, as both rounds compare with the seed of the first deal. Continue must
        // leave the setting, the deal and the seed as they were; NewDeal then turns on both draw
        // modes and brings another seed.
        foreach (var answer in new[] { "Continue", "NewDeal" })
        {
            Open(play, "Setting", "SettingUI");
            Open(play, "SettingUI/Draw3/Toggle", "SettingDrawModeConfirmUI");
            play.Tap($"SettingDrawModeConfirmUI/{answer}");
            WaitForDeal(play);
            Assert.Equal(answer == "NewDeal", Logic.PlayerSettingCtrl.IsDraw3);
            Assert.Equal(answer == "NewDeal", Logic.GetMainLevelPlayCtrl().solitaireParam.isDraw3);
            Assert.Equal(answer == "Continue", seed == Seed);
        }
    }

    [Fact]
    public void The_card_table_reuses_its_card_objects_after_the_loading_screen()
    {
        using var play = Start();
        var cards = FindCards();
        GameViewController.Instance.ShowLoadingWindowUI();
        WaitForDeal(play);
        // Compared as sets, so the cards may lie in any order after reloading, but no card object
        // may be added or replaced.
        Assert.Equal(cards, FindCards());

        HashSet<GameCardItem> FindCards() => [.. play.World.First<PlaygroundLayer>()!.Cards];
    }

    [Theory]
    [InlineData(59, true)]
    [InlineData(21_000, true)]
    [InlineData(21_600, false)]
    public void A_player_who_comes_back_in_time_finds_the_table_untouched(int secondsAway, bool isDealKept)
    {
        using var play = Start();
        Open(play, "Menu", "GamePauseUI");
        play.Tap("GamePauseUI/Home");
        WaitForDeal(play);
        var level = Logic.GetMainLevelPlayCtrl();
        play.Tap("StockArea");
        play.Step(1);
        // Captured after one draw, so a deal that was merely dealt again from the same seed would
        // differ in its cards.
        var (seed, cards, time) = (Seed, SolitaireHelper.GetDeskDataSaveContent(level.GetDeskData()), level.levelDealLogDataInBase.levelDuration);
        play.Pause();
        // The clock moves while the game is paused, so the absence must not be added to the deal's
        // duration.
        play.Clock.Advance(secondsAway);
        play.Pause(false);
        play.Step(1);
        if (isDealKept)
        {
            WaitForDeal(play);
            Assert.Equal((seed, cards, time), (Seed, SolitaireHelper.GetDeskDataSaveContent(level.GetDeskData()), level.levelDealLogDataInBase.levelDuration));
            play.Tap("StockArea");
            // One step was made before the pause and one after it; a total of 2 shows that the
            // move history was kept too.
            Assert.Equal(2, level.GetMoveStepCount());
        }
        else
        {
            // After too long an absence the game goes to the home screen by itself, and the next
            // deal starts with no moves.
            play.StepUntil(() => play.World.First<HomeUI>() is { IsTop: true }, timeout: 30);
            WaitForDeal(play);
            Assert.Equal(0, level.GetMoveStepCount());
        }
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Leaving_the_game_during_auto_collect_still_wins_the_deal(bool resumesGame)
    {
        using var play = Start();
        var (level, coins) = (Logic.GetMainLevelPlayCtrl(), Coins);
        level.solitaireParam.debugRapidPass = true;
        play.World.First<BaseGameUI>()!.OnClickAutoCollect();
        play.Step(0.5);
        // Makes sure that the interruption really falls into auto-collect; had the deal ended
        // already, the test would prove nothing.
        Assert.False(level.IsLevelFinished());
        if (resumesGame)
        {
            play.Pause();
            play.Pause(false);
            play.StepUntil(() => play.World.First<LevelSummaryUI>() is { ViewLifeState: ViewLifeState.Normal }, timeout: 20);
        }
        else play.Restart();
        // After a restart the game controller may not exist yet, so its absence counts as not
        // ready.
        play.StepUntil(static () => GameCtrl.Instance?.MainMaxLevel > 1);
        // The reward must arrive exactly once, whether the summary was shown or the deal was
        // completed by the restarted game.
        Assert.Equal(coins + FeatureConfigMgr.GetValueByKey<int>(FeatureConfigEnum.CommonLevel_RewardGold), Coins);
    }

    [Theory]
    [InlineData(false, 0.1)]
    [InlineData(true, 0.1)]
    [InlineData(true, 0.6)]
    [InlineData(true, 1.2)]
    public void Rewards_that_are_still_flying_are_kept_if_the_program_is_killed(bool isOnWayHome, double seconds)
    {
        using var play = Start();
        var level = Logic.GetMainLevelPlayCtrl();
        var before = GetPossessions();
        level.solitaireParam.debugRapidPass = true;
        play.World.First<BaseGameUI>()!.OnClickAutoCollect();
        play.StepUntil(level.IsLevelFinished, timeout: 20);
        if (isOnWayHome)
        {
            play.StepUntil(() => play.World.First<LevelSummaryUI>() is { CurrentButtonLockState: false, ViewLifeState: ViewLifeState.Normal }, timeout: 20);
            play.Key(Key.Escape);
            play.StepUntil(() => play.World.First<HomeUI>() is { IsTop: true });
        }
        // The delay picks a moment in which rewards are still moving: shortly after the win, or at
        // 0.1, 0.6 and 1.2 seconds after the home screen has come to the top.
        play.Step(seconds);
        var after = GetPossessions();
        // Checked before the kill, because equal values afterwards would say little if nothing had
        // been gained. Experience only has to differ.
        Assert.True(after.Coins > before.Coins && after.Stars > before.Stars && after.Experience != before.Experience);
        play.Kill();
        play.StepUntil(static () => GameCtrl.Instance?.MainMaxLevel > 1);
        Assert.Equal(after, GetPossessions());

        // Includes amounts still held as temporary or cached, so rewards count as owned before
        // their animation ends. The same reading after the restart must give the same totals.
        static (int Coins, int Stars, int Experience) GetPossessions() => (Logic.PlayerPropertyCtrl.GetItemCount(ItemConst.GoldID, isAddTemp: true),
            Logic.PlayerPropertyCtrl.GetItemCount(ItemConst.Star, isAddTemp: true), Logic.PlayerInfoCtrl.GetPlayerExp(withCache: true));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_video_after_a_won_deal_multiplies_its_coins_and_leads_home(bool isWeeklyDeal)
    {
        using var play = Start(withVideos: true);
        // The third won deal is the first with an offer.
        Logic.PlayerInfoCtrl.OnLevelPass(SolitaireMode.Main, isDraw3: false);
        if (isWeeklyDeal)
        {
            var week = Logic.WeeklyChallengeCtrl;
            // Replaces the main deal with the one for the current day of the week, which runs in
            // another game mode.
            GameViewController.Instance.StartDailyChallenge(week.GetDailyChallengeDayData(week.GetDayData(week.GetCurDayIndexInWeek())!));
            WaitForDeal(play);
        }
        // The controller is looked up by the current mode, as the weekly deal is not run by the
        // main level controller.
        Logic.GetCurPlayCtrl(Logic.CurGameMode)!.solitaireParam.debugRapidPass = true;
        play.World.First<BaseGameUI>()!.OnClickAutoCollect();
        play.GoToResults();
        var record = play.World.First<LevelSummaryUI>()!.baseCompleteUIData;
        // Coins are read after the win has been paid, so they already contain the simple reward.
        var (before, gold) = (Coins, record.addGoldCount);
        play.Tap("Roll/Video");
        play.StepUntil(static () => KvUIMgr.Instance!.GetTopShowView() is HomeUI, timeout: 20);
        Assert.True(record.rewardTimesByRv > 1);
        // Only the extra share is added: with 100 coins won and a multiplier of 3, the video
        // brings 200 more.
        Assert.Equal(before + gold * (record.rewardTimesByRv - 1), Coins);
        play.GoToHome(allowsLessons: false);
    }

    [Fact]
    public void The_profile_counts_a_deal_as_lost_only_if_it_was_given_up()
    {
        using var play = Start();
        Open(play, "Menu", "GamePauseUI");
        play.Tap("GamePauseUI/NewDeal");
        WaitForDeal(play);
        // Three deals have begun, two in Start and one by NewDeal, and one is won. Skipping a deal
        // leaves the third number at 0 until a failure is reported.
        Assert.Equal("3 1 0", GetProfileText());
        Logic.OnLevelFailed(SolitaireMode.Main, isDraw3: false);
        Assert.Equal("3 1 1", GetProfileText());

        // Opens the profile, joins the first text of its first three visible cells, and closes it
        // again so that it can be called repeatedly.
        string GetProfileText()
        {
            GameViewController.Instance.ShowPersonalCenter();
            play.StepUntil(() => play.TryFind("PersonalCenterUI")?.Get<UIWindowBase>() is { ViewLifeState: ViewLifeState.Normal });
            var numbers = string.Join(' ', play.Find("PersonalCenterUI").FindAll<PersonalItemCellView>(activeOnly: true).Take(3)
                .Select(static cell => cell.Node.FindAll<Text>()[0].Value));
            play.Key(Key.Escape);
            play.Step(1);
            return numbers;
        }
    }

    [Fact]
    public void Changed_options_apply_at_once_to_the_table_below()
    {
        using var play = Start();
        Open(play, "Setting", "SettingUI");
        // Each option is tapped once, so it flips its default: sound, right hand and timer go off,
        // and automatic hints go on.
        foreach (var option in new[] { "Sound", "Hand", "Timer", "AutoHint", "QuickPlay" }) play.Tap($"SettingUI/{option}/Toggle");
        var settings = Logic.PlayerSettingCtrl;
        Assert.True(play.World.Sounds.IsMuted && settings is { IsRightHanded: false, IsShowTimer: false, IsAutoHintEnable: true });
        var data = play.World.First<BaseGameUI>()!.BaseUIData;
        // The table keeps its own copy of these options, so the settings alone would not show that
        // the table below was told.
        Assert.Equal((settings.IsRightHanded, settings.IsShowTimer, settings.IsAutoHintEnable, settings.IsQuickPlayForCollect),
            (data.isRightHanded, data.isShowTimer, data.isAutoHintEnabled, data.isQuickPlayForCollect));
        play.Key(Key.Escape);
        WaitForDeal(play);
        // With the left-handed layout the stock lies left of the centre, at a negative X.
        Assert.True(play.World.First<PlaygroundLayer>()!.CardPosLayer.GetCardPos(new(SolitairePos.Close, 0)).X < 0);
    }

    [Fact]
    public void Undo_does_nothing_until_there_is_a_move_to_take_back()
    {
        using var play = Start();
        // This list is the live stock, so its count follows the moves: 24 after dealing, 23 after
        // a draw, and 24 again after Undo. An Undo without a move must not be counted.
        var stock = Logic.GetMainLevelPlayCtrl().GetDeskData().GetCloseList();
        play.Tap("Undo");
        Assert.Equal(0, CountUndos());
        play.Tap("StockArea");
        play.Step(.5);
        Assert.Equal(23, stock.Count);
        play.Tap("Undo");
        Assert.Equal((24, 1), (stock.Count, CountUndos()));

        static int CountUndos() => Logic.GetMainLevelPlayCtrl().gameDataSnapshot.undoTimes;
    }

    [Fact]
    public void A_won_card_back_is_announced_and_can_be_chosen_at_the_table()
    {
        const int won = 11002;
        using var play = Start();
        var inventory = Logic.PlayerPropertyCtrl;
        inventory.AddItem(won, 1, ItemGotSourceType.init, isAddTemp: false);
        play.Step(1);
        Assert.NotNull(play.TryFind("Collection/Badge/Layer"));
        Open(play, "Collection", "CollectionInGameUI");
        // The collection's buttons stay locked for a while after it has opened, and a cell tapped
        // in that time would not react.
        play.StepUntil(static () => KvUIMgr.Instance!.GetTopShowView() is { CurrentButtonLockState: false });
        var picture = inventory.GetCardBackResByID(won);
        // The cell is found by its picture, since its place in the list may change.
        play.Tap(play.Find("CollectionInGameUI").FindAll<ThemeCell>().First(cell => cell.Picture.PictureName == picture).Node);
        play.Key(Key.Escape);
        WaitForDeal(play);
        // The choice must reach all card objects already on the table, without a new deal.
        Assert.All(play.World.First<PlaygroundLayer>()!.Cards, card => Assert.Contains(card.Node.FindAll<Image>(), image => image.PictureName == picture));
    }

    /// <summary>Makes the game believe that no move is left.</summary>
    static void MakeDealStuck(TestPlay play)
    {
        var deal = Logic.GetMainLevelPlayCtrl();
        // The flag only takes effect when a move is checked, so the tap on the stock below is what
        // opens the stuck window.
        deal.solitaireParam.debugRapidStuck = true;
        deal.gameDataSnapshot.move = 6;
        play.Tap("StockArea");
        play.StepUntil(() => play.TryFind("GameStuckUI")?.Get<UIWindowBase>() is { ViewLifeState: ViewLifeState.Normal });
        // Cleared as soon as the window is open; otherwise the first move after using the wand
        // would declare the deal lost again.
        deal.solitaireParam.debugRapidStuck = false;
    }

    [Fact]
    public void The_magic_wand_costs_coins_only_once_and_only_if_it_finds_a_card()
    {
        using var play = Start();
        // The developers' option declares a deal lost although the stock still has cards.
        play.ExpectError("although the stock has cards");
        var coins = Coins;
        MakeDealStuck(play);
        var button = play.Find("GameStuckUI/Coins");
        play.Tap(button);
        // A second click on the same spot right after the first must neither charge another 100
        // coins nor use a second wand.
        play.World.Input.PressPointer();
        play.World.Input.ReleasePointer();
        WaitForDeal(play);
        Assert.Equal((coins - 100, 1), (Coins, Logic.GetMainLevelPlayCtrl().levelDealLogDataInBase.magicStickCount));

        MakeDealStuck(play);
        play.ExpectError("The magic wand finds no card");
        play.ExpectError("deskData");
        play.ExpectError("moveHistory");
        var desk = Logic.GetMainLevelPlayCtrl().GetDeskData();
        // Leaves only visible cards numbered 12 or higher, so the wand has nothing to fetch. The
        // coins must then stay and the window must remain open.
        foreach (var pos in SolitaireHelper.GetAllPosList()) desk[pos].RemoveAll(static card => !card.visible || card.num < 12);
        play.Tap("GameStuckUI/Coins");
        play.Step(1);
        Assert.Equal((coins - 100, true), (Coins, play.TryFind("GameStuckUI") != null));
    }

    [Fact]
    public void A_player_who_lacks_coins_for_the_magic_wand_can_get_some_in_the_shop_and_go_on()
    {
        using var play = Start();
        play.ExpectError("although the stock has cards");
        // Adding the negative balance brings the player to exactly 0 coins.
        Logic.PlayerPropertyCtrl.AddItem(ItemConst.GoldID, -Coins, ItemGotSourceType.init, isAddTemp: false);
        MakeDealStuck(play);
        // Without enough coins the same button opens the shop instead of using the wand.
        Open(play, "GameStuckUI/Coins", "ShopUI");
        Logic.PlayerPropertyCtrl.AddItem(ItemConst.GoldID, 100, ItemGotSourceType.iap, isAddTemp: false);
        play.Key(Key.Escape);
        play.StepUntil(() => play.TryFind("ShopUI") == null);
        play.Step(.5);
        // The second tap takes the 100 coins just added, which leaves 0 and one used wand.
        play.Tap("GameStuckUI/Coins");
        WaitForDeal(play);
        Assert.Equal((0, 1), (Coins, Logic.GetMainLevelPlayCtrl().levelDealLogDataInBase.magicStickCount));
    }

    [Fact]
    public void In_a_dive_the_price_of_the_magic_wand_is_multiplied_by_the_stake()
    {
        using var play = Start();
        Logic.betProgressCtrl.SaveData.betTimes = 3;
        Logic.SetCurGameMode(SolitaireMode.Bet);
        // Shown directly without a stuck deal, as only the price matters. The mode and the stake
        // must be set before, since the window reads them when it opens.
        GameViewController.Instance.ShowGameStuck(new(), new(), static _ => { });
        play.Step(1);
        // The price is the last text on the button: 100 coins times a stake of 3.
        Assert.Equal("300", play.Find("GameStuckUI/Coins").FindAll<Text>()[^1].Value);
    }

    [Fact]
    public void A_won_wand_is_used_before_the_player_has_to_pay_for_one()
    {
        using var play = Start(withVideos: true);
        play.ExpectError("although the stock has cards");
        // The wand is added as a temporary item, so this also shows that a prize not yet settled
        // can be used.
        Logic.PlayerPropertyCtrl.AddItem(ItemConst.MagicStick, 1, ItemGotSourceType.init, isAddTemp: true);
        var coins = Coins;
        MakeDealStuck(play);
        play.Tap("GameStuckUI/Free");
        WaitForDeal(play);
        Assert.Equal((coins, 0, 1), (Coins, Logic.PlayerPropertyCtrl.GetItemCount(ItemConst.MagicStick, isAddTemp: true),
            Logic.GetMainLevelPlayCtrl().levelDealLogDataInBase.magicStickCount));

        MakeDealStuck(play);
        // With the won wand gone, the free button disappears and a video is offered in its place.
        Assert.Equal((null, true), (play.TryFind("GameStuckUI/Free"), play.TryFind("GameStuckUI/Video") != null));
    }

    [Fact]
    public void Rapid_taps_do_not_give_up_a_deal_before_the_player_has_seen_what_is_lost()
    {
        var gaveUp = 0;
        using var play = new TestPlay(PreviewStage.CreatePreview(GameViewConfigEnum.GameStuckUI,
            () => new GameStuckUIData { willLoseItemDatas = [new(ItemConst.Diamond)], giveUpAction = () => gaveUp++ }));
        // No game is launched here, so the sounds the window may play have to be provided by hand.
        play.World.Sounds.Library = SoundCatalogue.Library;
        play.StepUntil(() => play.World.First<GameStuckUI>() is { CurrentButtonLockState: false });
        // The lower edge of the stock, where the player may still be drawing cards.
        play.Tap(350, 380);
        // A slow double click, and then rapid tapping.
        foreach (var pause in new[] { .5, .2, .2, .2, .4 })
        {
            TapPositionOf("Link");
            play.Step(pause);
        }
        Assert.Equal((0, 1), (gaveUp, play.Find("GameStuckUI/Lost").Get<AlphaGroup>()!.Alpha));
        TapPositionOf("Link");
        Assert.Equal(1, gaveUp);

        // Taps at the position of a button, even if something covers it.
        void TapPositionOf(string button)
        {
            // Presses at a position instead of looking for a free button, because the test needs
            // the taps to land even where a cover is in the way.
            play.PointerDown(play.Find($"GameStuckUI/{button}").WorldPosition);
            play.PointerUp();
        }
    }

    [Fact]
    public void A_watched_video_lets_the_player_use_the_magic_wand_once()
    {
        using var play = Start(withVideos: true);
        play.ExpectError("although the stock has cards");
        MakeDealStuck(play);
        play.Tap("GameStuckUI/Video");
        WaitForDeal(play);
        // The video pays for the wand, so the balance still shows 500 coins although one wand was
        // used.
        Assert.Equal((500, 1),
            (Logic.PlayerPropertyCtrl.GetItemCount(ItemConst.GoldID, isAddTemp: true),
                Logic.GetMainLevelPlayCtrl().levelDealLogDataInBase.magicStickCount));
    }

    [Theory]
    [InlineData("NewDeal")]
    [InlineData("Close")]
    public void A_player_who_gives_up_has_lost_and_can_deal_again_or_go_home(string buttonName)
    {
        using var play = Start();
        // Holds the win streak, which is 1 from the level passed in Start and must fall to 0 on
        // giving up.
        var failed = Logic.PlayerInfoCtrl.GetCurWinStreak();
        Assert.Equal(1, failed);
        MakeDealStuck(play);
        play.Tap("GameStuckUI/Link");
        play.StepUntil(() => play.TryFind("GamePauseUI")?.Get<UIWindowBase>() is { ViewLifeState: ViewLifeState.Normal });
        // After a loss the pause menu has no Home button, so the way home leads through Close.
        Assert.Equal((0, true, null), (Logic.PlayerInfoCtrl.GetCurWinStreak(), Logic.PlayerInfoCtrl.IsGameStuckJustNow(),
            play.TryFind("GamePauseUI/Home")));
        play.Tap($"GamePauseUI/{buttonName}");
        if (buttonName == "NewDeal") WaitForDeal(play);
        else play.GoToHome(allowsLessons: false);
    }
}
