/*
 * Plays the mini-game windows headlessly and checks both what is on screen and what the player
 * owns afterwards. A test opens a prepared board with Preview.Open, lets simulated time pass with
 * Step or StepUntil, sends taps and Escape, and then reads the top window from KvUIMgr and the
 * game state from Logic. Several tests change that state through the controllers first and then
 * open or reopen a window, so that it starts from the new values. Order matters: input can be
 * locked during animations, so a test waits for the lock to lift before a tap that must count, and
 * acts earlier only to imitate an impatient player.
 */
using Coralby.Engine;
using Coralby.Game.Aquarium;
using Coralby.Game.Art;
using Coralby.Game.Common;
using Coralby.Game.Config;
using Coralby.Game.MiniGames;
using Coralby.Game.Player;
using Coralby.Game.Screens;
using Coralby.Game.Tests.Services;
using Coralby.Game.Tests.Start;
using static Coralby.Game.Tests.HeadlessGame;

namespace Coralby.Game.Tests.MiniGames;

/// <summary>Tests the boards of the mini-games with an impatient player.</summary>
public class MiniGamePlayTests
{
    /// <summary>Used in place of a button's name. The test then taps no button, but opens the board with keys that unlock the next gift.</summary>
    const string UnlockGiftAction = "new keys";

    /// <summary>
    /// Each row names a board, the button to tap and the number of seconds to cover. With an empty
    /// button nothing is tapped, so that row only tests leaving a board while it plays what it
    /// begins by itself.
    /// </summary>
    [Theory]
    [InlineData("MiniGamePuzzleUI", "", 5)]
    [InlineData("MiniGamePuzzleUI complete", "", 5)]
    [InlineData("MiniGameDiceUI", "Bottom/Button", 12)]
    [InlineData("MiniGameBingoUI", "Bottom/Button", 3)]
    [InlineData("MiniGameOceanPassUI", "Take", 2)]
    [InlineData("MiniGameMergeGameUI", "jar", 2)]
    [InlineData("MiniGameOceanPassUI", UnlockGiftAction, 6)]
    public void Players_get_the_same_prizes_no_matter_when_they_leave_a_board(string board, string button, int seconds)
    {
        (int, int)? expected = null;
        // The upper bound is included: 5 seconds give the moments 0 to 50, so the board is left
        // after 0.0, 0.1 and so on up to 5.0 s, in 51 separate plays.
        for (var moment = 0; moment <= seconds * 10; moment++)
        {
            // Each moment gets its own play, disposed at the end of the turn. The totals can only
            // be compared because no turn builds on the prizes of the one before.
            using var play = Preview.Open(board);
            if (button == UnlockGiftAction)
            {
                // The keys arrive while the window is open. Closing and reopening it makes the new
                // window start with keys to spend, and the time until Escape is counted from that
                // reopening.
                play.Step(1.2);
                Logic.MiniGameOceanPassCtrl.BD_AddTempKey(2);
                play.Tap("Close");
                play.Step(1);
                GameViewController.Instance.ShowMiniGameOceanPassUI();
            }
            else if (button.Length > 0)
            {
                // The button's position is read only once, so the board gets time to appear before
                // it is looked up.
                play.Step(1.2);
                // An impatient hand taps twice.
                var place = play.Find(button).PointToWorld(default);
                // Both taps go to a point and not to the button's node. The second one therefore
                // hits whatever is at that place by then, just like a real finger.
                play.Tap(place.X, place.Y);
                play.Tap(place.X, place.Y);
            }
            play.Step(moment * .1);
            play.Key(Key.Escape);
            // Leaving may set off further animations, so wait until neither the input nor the top
            // window is locked. The negated pattern also accepts null, which covers the case that
            // Escape has closed the last window.
            play.StepUntil(() => !play.World.Input.IsLocked && KvUIMgr.Instance!.GetTopShowView() is not { CurrentButtonLockState: true }, timeout: 15);
            play.Step(1);
            play.AssertInputUnlocked();
            // An animation cut short by Escape must not leave the game running at a changed speed.
            Assert.Equal(1, play.World.TimeScale);
            var riches = ReopenAndCountCoinsAndDiamonds(play, board);
            // The departure after 0.0 s sets the standard, and each later one is compared with it.
            // If many moments fail at once, the first may be the odd one.
            expected ??= riches;
            Assert.True(expected == riches, $"Who leaves after {moment * .1:0.0} s has {riches} instead of {expected}");
        }
    }

    /// <summary>Opens the board again and claims the rewards that wait there. Returns the player's coins and diamonds.</summary>
    static (int, int) ReopenAndCountCoinsAndDiamonds(TestPlay play, string board)
    {
        var viewController = GameViewController.Instance;
        // Only the part before the space names the window: "MiniGamePuzzleUI complete" becomes
        // "MiniGamePuzzleUI". Any name without a case of its own opens the merge game, so a new
        // board in the test data needs a case here.
        Action open = board.Split(' ')[0] switch
        {
            "MiniGamePuzzleUI" => viewController.ShowMiniGamePuzzleUI,
            "MiniGameDiceUI" => viewController.ShowMiniGameDiceUI,
            "MiniGameBingoUI" => viewController.ShowMiniGameBingoUI,
            "MiniGameOceanPassUI" => viewController.ShowMiniGameOceanPassUI,
            _ => viewController.ShowMiniGameMergeGameUI,
        };
        // Escape may have closed only a window above the board, or nothing at all. Then a window
        // is still on top and the board is not opened a second time.
        if (KvUIMgr.Instance!.GetTopShowView() == null) open();
        // Counts checks, half a second apart, that find no reward to claim. Six in a row end the
        // loop. After a claim idle is set to 0 and the loop raises it to 1, so five more quiet
        // checks are enough then.
        for (var idle = 0; idle < 6; idle++)
        {
            play.Step(.5);
            play.StepUntil(() => !play.World.Input.IsLocked);
            // A reward window that is still locked counts as a quiet check too, so it must unlock
            // before idle reaches 6.
            if (KvUIMgr.Instance.GetTopShowView() is not { CurrentButtonLockState: false } top || top.Node.Name is not ("ClaimUI" or "MiniGameBingo_RewardUI")) continue;
            play.Tap(top.Node.FindAll<NormalButtonController>(activeOnly: true)[0].Node);
            idle = 0;
        }
        play.StepUntil(() => !play.World.Input.IsLocked);
        return (Coins, Diamonds);
    }

    [Fact]
    public void The_home_screen_announces_a_mini_game_once_and_shows_what_the_last_deal_won()
    {
        using var play = Preview.Open("HomeUI with news");
        // Deals with the daily reward, the star rank, the fish clash and the endless offer
        // beforehand, because the loop below waits for exactly three announcements in a fixed
        // order and closes nothing else.
        Logic.dailyRewardCtrl.ClaimToday(byRvAds: true);
        Logic.StarRankCtrl.SetStartHintPopState();
        Logic.FishClashCtrl.IsNeedShowGuide = false;
        Logic.endlessRVCtrl.OnWindowOpened();
        foreach (var announced in new[] { "MiniGameSaveFishEnableUI", "MiniGamePuzzleEnableUI", "MiniGameOceanPassEnableUI" })
        {
            // The button has to lie within the top window, and that window must be unlocked.
            // Finding it somewhere in the tree is not enough, since Escape would then go to
            // another window.
            play.StepUntil(() => play.TryFind($"{announced}/Button") is { } button
                && KvUIMgr.Instance!.GetTopShowView() is { CurrentButtonLockState: false } top && button.IsWithin(top.Node));
            play.Key(Key.Escape);
        }
        play.Step(2);
        // Both pieces go to the cache. The last assertion still wants them there, so the ocean
        // pass has to come up before anything takes the pieces out of the cache.
        Logic.MiniGamePuzzleCtrl.BD_AddFragment(2, toCache: true);
        Logic.MiniGameOceanPassCtrl.BD_AddTempKey(1);
        ReopenHomeScreen();
        // The home screen opens the ocean pass by itself, since the key is enough for the first gift.
        play.StepUntil(() => KvUIMgr.Instance!.GetTopShowView() is MiniGameOceanPassUI, timeout: 15);
        Assert.Equal(2, Logic.MiniGamePuzzleCtrl.GetFragmentCountOnlyCache());

        static void ReopenHomeScreen()
        {
            // Closes all other news windows.
            GameViewController.Instance.ShowHomeUI();
            // After the first call only the home screen is left. Closing it as well makes the
            // second call open it anew, which is when it looks for news.
            KvUIMgr.Instance!.CloseImmediately(GameViewConfigEnum.HomeUI);
            GameViewController.Instance.ShowHomeUI();
        }
    }

    /// <summary>
    /// The first claim window is the moment to look: one box has been claimed, the others have not,
    /// and the whole picture must already be fully opaque.
    /// </summary>
    [Fact]
    public void A_puzzle_is_complete_with_its_last_piece_even_if_boxes_are_still_closed()
    {
        using var play = Preview.Open("MiniGamePuzzleUI complete");
        play.StepUntil(static () => KvUIMgr.Instance!.GetTopShowView() is ClaimUI);
        Assert.Equal((1, 1), (play.Find("Whole").Get<AlphaGroup>()!.Alpha, Logic.MiniGamePuzzleCtrl.GetRewardClaimedCount()));
    }

    /// <summary>
    /// The first pass also explains its rules in a window above the ladder, the second does not. In
    /// both cases the key that is there from the start must stay unused until the window is opened
    /// again.
    /// </summary>
    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    public void A_new_ocean_pass_first_shows_its_ladder_and_its_first_key_opens_a_gift_the_next_time(int passNumber)
    {
        // The dice board lies underneath as a landmark: the loop below presses Escape until it is
        // on top again, whether one or two windows have to be closed.
        using var play = Preview.Open("MiniGameDiceUI");
        var pass = Logic.MiniGameOceanPassCtrl;
        for (var i = 0; i < passNumber; i++) pass.StartNewMiniGameCycle();
        pass.BD_AddTempKey(1);
        GameViewController.Instance.ShowMiniGameOceanPassUI();
        play.StepUntil(() => !pass.NeedPlayNewPassAnim && !play.World.Input.IsLocked);
        play.Step(1);
        Assert.Equal(passNumber == 1, KvUIMgr.Instance!.GetTopShowView() is CommonSystemFlowUI);
        while (KvUIMgr.Instance.GetTopShowView() is not MiniGameDiceUI)
        {
            play.Key(Key.Escape);
            play.Step(1);
        }
        // One key pays for the first gift, yet the index is still 0 after the first visit. The
        // second visit raises it to 1 without a tap.
        Assert.Equal(0, pass.CurPassRewardIndex);
        GameViewController.Instance.ShowMiniGameOceanPassUI();
        play.StepUntil(() => pass.CurPassRewardIndex == 1);
        play.StepUntil(() => !play.World.Input.IsLocked);
        play.Tap("Take");
    }

    [Fact]
    public void An_ocean_pass_that_is_over_no_longer_promises_its_fish()
    {
        using var play = Preview.Open("MiniGameOceanPassUI");
        var pass = Logic.MiniGameOceanPassCtrl;
        var promise = TextConfigManager.GetText("ocean_pass_page_unlock_tips_final");
        play.Step(3);
        // Proves that the promise is visible while the pass runs. Without this check, its absence
        // later on would prove nothing.
        Assert.Contains(promise, ListTexts());
        play.Tap("Close");
        play.Step(1);
        // Advances by the time left until the end plus 3600 seconds, so the clock stands one hour
        // after the end, whatever the length of the pass.
        play.Clock.Advance((pass.GetActivityFinishLocalTime() - play.Clock.Local).TotalSeconds + 3600);
        Assert.True(pass.ShowOceanPassBtn());
        GameViewController.Instance.ShowMiniGameOceanPassUI();
        play.Step(3);
        Assert.IsType<MiniGameOceanPassUI>(KvUIMgr.Instance!.GetTopShowView());
        Assert.DoesNotContain(promise, ListTexts());

        IEnumerable<string> ListTexts() => play.World.Root.FindAll<Text>(activeOnly: true).Select(static text => text.Value);
    }

    [Fact]
    public void Two_boxes_of_the_first_puzzle_open_one_after_the_other_once_its_rules_are_read()
    {
        using var play = Preview.Open("MiniGameDiceUI");
        var puzzle = Logic.MiniGamePuzzleCtrl;
        puzzle.StartNewMiniGameCycle();
        // Twelve pieces are placed and twelve are cached, 24 of 36 in all. That is enough for two
        // boxes but not for the third.
        puzzle.BD_AddFragment(12, toCache: false);
        puzzle.BD_AddFragment(12, toCache: true);
        // Setting this one-off event to false makes the window begin with its rules. No box may be
        // claimed while they are on top, hence the count of 0 below.
        Logic.OneOffEventCtrl.TriggerEvent(OneOffEventType.MiniGamePuzzleShowDesUI, false);
        GameViewController.Instance.ShowMiniGamePuzzleUI();
        play.StepUntil(static () => KvUIMgr.Instance!.GetTopShowView() is CommonSystemFlowUI { CurrentButtonLockState: false });
        Assert.Equal(0, puzzle.GetRewardClaimedCount());
        play.Key(Key.Escape);
        // The count goes up when the claim window appears, not when it is tapped: it is 1 at the
        // first window and 2 at the second, which opens only after the first is claimed.
        foreach (var opened in new[] { 1, 2 })
        {
            play.StepUntil(() => KvUIMgr.Instance!.GetTopShowView() is ClaimUI { CurrentButtonLockState: false } && !play.World.Input.IsLocked);
            Assert.Equal(opened, puzzle.GetRewardClaimedCount());
            play.Tap("ClaimUI/Claim");
        }
        // Leaves time for a third claim window, which must not come.
        play.Step(4);
        Assert.IsType<MiniGamePuzzleUI>(KvUIMgr.Instance!.GetTopShowView());
    }

    [Fact]
    public void A_player_who_leaves_a_won_bingo_card_still_gets_its_coins()
    {
        using var play = Preview.Open("MiniGameBingoUI");
        play.Step(1.2);
        // Draws balls until the card is won. Each tap waits for the previous draw to finish, so
        // the loop stops right after the winning ball, while its celebration is still to come.
        while (!Logic.MiniGameBingoCtrl.isBingo())
        {
            play.StepUntil(() => !play.World.Input.IsLocked);
            play.Tap("Bottom/Button");
        }
        play.Step(.5);
        play.Key(Key.Escape);
        play.Step(1);
        // With isAddTemp: false the count leaves out temporary items, so it must match Coins
        // without their help once the player has left.
        Assert.Equal(Coins, Logic.PlayerPropertyCtrl.GetItemCount(ItemConst.GoldID, isAddTemp: false));
    }

    [Fact]
    public void Escape_does_not_skip_the_fish_of_the_last_bingo_card()
    {
        using var play = Preview.Open("MiniGameBingoUI last card");
        play.Step(1.2);
        while (!Logic.MiniGameBingoCtrl.isBingo())
        {
            play.StepUntil(() => !play.World.Input.IsLocked);
            play.Tap("Bottom/Button");
        }
        // Escape comes 0.3 s after the winning draw, before the reward window is open. The test
        // passes only if that window still appears.
        play.Step(.3);
        play.Key(Key.Escape);
        play.StepUntil(static () => KvUIMgr.Instance!.GetTopShowView() is MiniGameBingoRewardUI);
    }

    [Fact]
    public void The_next_bingo_card_is_there_when_the_prize_of_the_last_one_is_shown()
    {
        using var play = Preview.Open("MiniGameBingoUI");
        var bingo = Logic.MiniGameBingoCtrl;
        play.Step(1.2);
        while (!bingo.isBingo())
        {
            play.StepUntil(() => !play.World.Input.IsLocked);
            play.Tap("Bottom/Button");
        }
        play.StepUntil(static () => KvUIMgr.Instance!.GetTopShowView() is MiniGameBingoRewardUI);
        // The winning card is already replaced in the controller at this point. The labels of the
        // 25 cells, numbered from 1, must therefore show the new numbers and not those of the won
        // card.
        Assert.False(bingo.isBingo());
        Assert.Equal(Enumerable.Range(1, 25).Select(i => $"{bingo.CellAt(i).num}"),
            Enumerable.Range(1, 25).Select(i => play.Find($"m_MiniGameBingo_Small{i}").Get<MiniGameBingoItem>()!.bingoNum.Value));
    }

    [Fact]
    public void An_event_that_ends_while_its_window_is_open_still_shows_its_fish_and_pays_its_coins()
    {
        using var play = Preview.Open("HomeUI");
        Logic.MiniGameSaveFishCtrl.StartNewMiniGameCycle();
        GameViewController.Instance.ShowMiniGameSaveFishUI();
        LetEventEnd();
        play.Tap(play.Find("Arrows").Children[1]);
        play.Step(1);
        KvUIMgr.Instance!.CloseImmediately(GameViewConfigEnum.MiniGameSaveFishUI);

        Logic.MiniGamePigCtrl.StartNewMiniGameCycle();
        Logic.MiniGamePigCtrl.SetCoin(200);
        GameViewController.Instance.ShowMiniGamePigUI();
        LetEventEnd();
        // Read after the event has ended, so the difference can only come from the tap that
        // follows.
        var coins = Coins;
        play.Tap("MiniGamePigUI/Page/Bottom/Button");
        Assert.Equal(coins + 200, Coins);

        // Ends the event while another program has the focus. The home screen behind the window is updated when the player comes back.
        void LetEventEnd()
        {
            play.Step(2);
            play.SetFocus(false);
            // Thirty days in seconds, more than the event lasts. They pass without focus, so the
            // window learns of the end only when the player returns.
            play.Clock.Advance(30 * 24 * 3600);
            play.SetFocus(true);
            play.Step(0.5);
        }
    }

    [Theory]
    [InlineData("MiniGameBingoUI")]
    [InlineData("MiniGameDiceUI")]
    public void Rapid_taps_after_the_last_ball_or_roll_of_the_dice_start_no_deal_and_no_video(string board)
    {
        using var play = Preview.Open(board);
        var videos = new ScriptedVideos(play);
        Logic.AdsCtrl.Init(Logic);
        play.Step(1);
        // Adds the difference to 1, so exactly one ball is left: with 5 balls it adds -4, with
        // none it adds 1. The next line does the same for the dice, so both boards share the
        // setup.
        Logic.MiniGameBingoCtrl.BD_AddBall(1 - Logic.MiniGameBingoCtrl.SaveData.bingoBallCount);
        Logic.MiniGameDiceCtrl.BD_AddDice(1 - Logic.MiniGameDiceCtrl.SaveData.diceCount);
        var button = play.Find("Bottom/Button").PointToWorld(default);
        // The condition itself taps and then steps 0.2 s, so the player hammers on the same point
        // as long as the input is locked. Eight more taps follow, in the 1.6 s after it is
        // unlocked.
        play.StepUntil(() =>
        {
            Tap();
            return !play.World.Input.IsLocked;
        });
        for (var i = 0; i < 8; i++) Tap();
        Assert.Equal((null, 0), (play.TryFind("MainGameUI"), videos.TimesShown));
        // Only the bingo board goes on to the tap after a pause, which has to start a deal. For
        // the dice the test ends here.
        if (KvUIMgr.Instance!.GetTopShowView() is not MiniGameBingoUI) return;
        // A tap after a pause is intended.
        play.Step(1);
        Tap();
        play.StepUntil(() => play.TryFind("MainGameUI") != null && !play.World.Input.IsLocked);

        void Tap()
        {
            play.Tap(button.X, button.Y);
            play.Step(.2);
        }
    }

    [Fact]
    public void The_button_for_rolls_looks_disabled_until_the_penguin_has_arrived_even_if_another_one_replaces_it()
    {
        using var play = Preview.Open("MiniGameDiceUI");
        play.Step(1.2);
        var roll = play.Find("MiniGameDiceUI/Bottom/Button");
        // The replacement is the hidden sibling with a button face, so it must be looked up before
        // the two are swapped. It was inactive when the roll locked the input and still has to
        // look disabled once it appears.
        var video = roll.Parent!.Children.First(static node => !node.Active && node.Get<ButtonFace>() != null);
        play.Tap(roll);
        play.Step(1);
        (roll.Active, video.Active) = (false, true);
        play.Step();
        Assert.Equal(WidgetState.Disabled, video.Get<ButtonFace>()!.FixedState);
        play.StepUntil(() => !play.World.Input.IsLocked, timeout: 20);
        play.Step();
        Assert.Null(video.Get<ButtonFace>()!.FixedState);
    }

    [Fact]
    public void A_button_does_not_flicker_if_its_window_is_locked_for_a_moment_after_opening()
    {
        using var play = Preview.Open("MiniGameSaveFishUI freed");
        // Checks 120 frames one by one, because a flicker may last a single frame. While the
        // button does not exist yet, the null-conditional access yields null and the check passes.
        for (var frame = 0; frame < 120; frame++, play.Step())
            Assert.Null(play.TryFind("MiniGameSaveFishUI/Bottom/Button")?.Get<ButtonFace>()!.FixedState);
    }

    [Fact]
    public void Watching_a_video_to_its_end_gives_a_player_without_dice_one_roll()
    {
        using var play = Preview.Open("MiniGameDiceUI");
        var (videos, dice) = (new ScriptedVideos(play), Logic.MiniGameDiceCtrl);
        // Keeps the sequence of a fully watched video, since ScriptEarlyExit puts another one in
        // its place. It is restored for the second attempt.
        var watched = videos.EventSequence;
        Logic.AdsCtrl.Init(Logic);
        // Adding the negative count leaves no dice. The window is then closed and opened again, so
        // that it starts with none.
        dice.BD_AddDice(-dice.SaveData.diceCount);
        KvUIMgr.Instance!.CloseImmediately(GameViewConfigEnum.MiniGameDiceUI);
        GameViewController.Instance.ShowMiniGameDiceUI();
        play.Step(2);
        var steps = dice.SaveData.stepCount;
        videos.ScriptEarlyExit();
        play.Tap("MiniGameDiceUI/Bottom/Button");
        play.Step(4);
        Assert.Equal(steps, dice.SaveData.stepCount);
        videos.EventSequence = watched;
        play.Tap("MiniGameDiceUI/Bottom/Button");
        play.Step(4);
        play.StepUntil(() => !play.World.Input.IsLocked);
        // One roll moves the penguin by one to six steps. The video broken off before must have
        // added none.
        Assert.InRange(dice.SaveData.stepCount, steps + 1, steps + 6);
    }

    [Fact]
    public void The_final_gift_of_the_ocean_pass_leads_home_where_the_earlier_gifts_can_still_be_reached()
    {
        using var play = Preview.Open("MiniGameOceanPassUI end");
        _ = new ScriptedVideos(play);
        Logic.AdsCtrl.Init(Logic);
        play.Step(1);
        play.StepUntil(static () => Logic.MiniGameOceanPassCtrl.CanGetFinalReward());
        play.StepUntil(() => !play.World.Input.IsLocked && KvUIMgr.Instance!.GetTopShowView() is { CurrentButtonLockState: false });
        var coins = Coins;
        play.Tap("Final/Button");
        // Escape falls into the animation after the tap. The fish window must still open, and the
        // 500 coins must be there by then.
        play.Step(.3);
        play.Key(Key.Escape);
        play.StepUntil(static () => KvUIMgr.Instance!.GetTopShowView() is DailyRewardFishUIController { CurrentButtonLockState: false });
        Assert.Equal(coins + 500, Coins);
        play.Tap("DailyRewardFishUI/Button");
        play.StepUntil(() => play.TryFind("HomeUI") != null && play.TryFind("MiniGameOceanPassUI") == null);
        Assert.True(Logic.MiniGameOceanPassCtrl.ShowOceanPassBtn());
    }

    [Fact]
    public void A_gift_scrolled_out_of_view_while_it_jumps_returns_to_its_normal_size()
    {
        using var play = Preview.Open("MiniGameOceanPassUI end");
        play.Step(3);
        play.Tap("MiniGameOceanPassUI/Take");
        play.Step(.1);
        var list = play.Find("MiniGameOceanPassUI/Scroll").Get<ListView>()!;
        // Both positions are worked out before the loop changes anything. From 0.25 the list goes
        // to 0.75 and back to 0.25, so the jumping gift leaves the view and returns.
        foreach (var part in new[] { 1 - list.ScrollPosition, list.ScrollPosition })
        {
            list.ScrollPosition = part;
            play.Step(1);
        }
        Assert.All(play.World.Root.FindAll<TierGift>(activeOnly: true), static gift => Assert.Equal(1, gift.Node.Scale.X));
    }

    [Theory]
    [InlineData("MiniGameDiceUI", 40206)]
    [InlineData("MiniGameBingoUI", 40209)]
    [InlineData("MiniGamePuzzleUI complete", 40205)]
    public void A_board_can_be_completed_by_tapping_and_its_fish_reaches_the_aquarium(string board, int fish)
    {
        using var play = Preview.Open(board);
        // Both supplies are filled, whichever board is open, so that neither dice nor balls run
        // out before the end.
        Logic.MiniGameDiceCtrl.BD_AddDice(60);
        Logic.MiniGameBingoCtrl.BD_AddBall(60);
        var before = Logic.AquariumController.GetTotalFishCountByFishId(fish);
        // A player without any plan: it taps the first active button of the top window as soon as
        // that window is ready, until the home screen appears. If a window is not ready, the turn
        // only waits.
        while (play.TryFind("HomeUI") == null)
        {
            if (KvUIMgr.Instance!.GetTopShowView() is { CurrentButtonLockState: false, ViewLifeState: ViewLifeState.Normal } top && !play.World.Input.IsLocked)
                play.Tap(top.Node.FindAll<NormalButtonController>(activeOnly: true)[0].Node);
            play.StepUntil(() => !play.World.Input.IsLocked, timeout: 30);
            play.Step(.4);
        }
        // After the picture is finished, the event is over.
        Assert.False(board.StartsWith("MiniGamePuzzle") && Logic.MiniGamePuzzleCtrl.CheckInActivity(activeRequired: false));
        Assert.Equal(before + 1, Logic.AquariumController.GetTotalFishCountByFishId(fish));
    }
}
