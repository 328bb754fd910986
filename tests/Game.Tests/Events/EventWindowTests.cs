/*
 * Plays the event windows in a simulated game and checks the coins, progress texts and open
 * windows that result. Each test begins with Open, which starts a world at a fixed time and shows
 * a named preview. The test then moves time on with Step or StepUntil and acts through taps, keys
 * or direct calls to the controllers. Logic and Coins are static, so they are read only after Open
 * has started the game. Tests that earn a gift call WaitForGift and then TakeGift, and step on
 * before they compare coins.
 */
using Coralby.Engine;
using Coralby.Game.Config;
using Coralby.Game.Debug;
using Coralby.Game.Effects;
using Coralby.Game.Events;
using Coralby.Game.Framework;
using Coralby.Game.Home;
using Coralby.Game.Screens;
using Coralby.Game.Services;
using Coralby.Game.Table;
using Coralby.Game.Tests.Services;
using static Coralby.Game.Tests.HeadlessGame;

namespace Coralby.Game.Tests.Events;

/// <summary>Tests the windows of the weekly challenge and of the star cup with an impatient player.</summary>
public class EventWindowTests
{
    /// <summary>
    /// Looked up through Logic at each use, so it follows the game that the current test has
    /// started instead of keeping a controller from an earlier one.
    /// </summary>
    static WeeklyChallengeCtrl WeeklyChallenge => Logic.WeeklyChallengeCtrl;

    /// <summary>
    /// The default start is a Thursday, at noon. Days of the week are numbered from Monday as 0, so
    /// GetDayData(3) is today, Tuesday (1) has been missed and Friday (4) is still ahead. Many
    /// expected values below rest on this date.
    /// </summary>
    static TestPlay Open(string preview, string startTime = "2026-12-24 12:00:00") => new(world =>
    {
        world.Sounds.Library = Game.Sounds.SoundCatalogue.Library;
        PreviewCatalogue.Open(world, preview);
    }, startTime);

    /// <summary>
    /// The name of the window class must also be a member of GameViewConfigEnum, otherwise
    /// Enum.Parse throws. The exclamation marks check nothing at run time: a null result passes the
    /// cast and fails only where the caller uses it.
    /// </summary>
    static T Window<T>() where T : UIWindowBase => (T)KvUIMgr.Instance!.GetTargetUICtrl(Enum.Parse<GameViewConfigEnum>(typeof(T).Name))!;

    /// <summary>
    /// A claim button that merely exists isn't enough. It must have grown to nearly full size and
    /// the input lock must be gone, so that the next tap meets a window that is ready for it.
    /// </summary>
    static void WaitForGift(TestPlay play) =>
        play.StepUntil(() => play.TryFind("ClaimUI/Claim") is { } claim && claim.Scale.X > .99f && !play.World.Input.IsLocked);

    /// <summary>
    /// Call WaitForGift first, because the tap needs the claim button. This returns right after the
    /// tap without waiting for the payment, so callers step on before they read Coins.
    /// </summary>
    static void TakeGift(TestPlay play)
    {
        play.Step(.3);
        play.Tap("ClaimUI/Claim");
    }

    /// <summary>
    /// A single win lifts the week from 2/4 to 3/4. The page is closed and shown again so that it
    /// opens with the new medal still to present: after .1 seconds it must still read 2/4, and 3/4
    /// once the gift is there.
    /// </summary>
    [Fact]
    public void The_medal_that_completes_a_day_opens_the_chest_and_quick_taps_claim_it_only_once()
    {
        using var play = Open("WeeklyChallengeUI");
        play.Step(2);
        var day = WeeklyChallenge.GetDailyChallengeDayData(WeeklyChallenge.GetDayData(3)!);
        WeeklyChallenge.OnLevelPass(WeeklyChallenge.GetWeeklyChallengeDayLevelData(day));
        KvUIMgr.Instance!.Close(Window<WeeklyChallengeUI>());
        play.Step(1);
        // Read after the win, so that the 500 coins checked at the end can only come from the
        // gift.
        var before = Coins;
        GameViewController.Instance.ShowWeeklyChallengeUI();
        play.Step(.1);
        Assert.Equal("2/4", play.Find("WeeklyChallengeUI/Progress").Find<Text>()!.PlainText);
        play.Step(.7);
        // Escape is pressed .8 seconds after the page was shown. The gift must appear all the
        // same.
        play.Key(Key.Escape);
        WaitForGift(play);
        Assert.Equal("3/4", play.Find("WeeklyChallengeUI/Progress").Find<Text>()!.PlainText);
        var button = play.Find("ClaimUI/Claim");
        // Up to five taps, .05 seconds apart, go to a point on the screen and not to the button
        // itself. The loop ends early once the button is gone or blocks touches. Two payments
        // would make 1000 instead of 500.
        for (var tap = 0; tap < 5 && button.Exists() && !button.BlocksTouches; tap++)
        {
            play.Tap(0, button.WorldPosition.Y);
            play.Step(.05);
        }
        play.Step(5);
        Assert.Equal((before + 500, false), (Coins, WeeklyChallenge.CanClaimSmallReward()));
        play.AssertInputUnlocked();
    }

    /// <summary>
    /// Tuesday is tapped three times. The first video is left early, so nothing opens. The second
    /// is watched to its reward, which opens the deals and sets hasPlayedRv. The third tap opens
    /// them without a video, so TimesShown stays at 2. Friday stays shut until its date begins.
    /// </summary>
    [Fact]
    public void A_missed_day_opens_only_after_a_watched_video_and_the_next_day_at_midnight()
    {
        using var play = Open("WeeklyChallengeUI");
        var videos = new ScriptedVideos(play);
        Logic.AdsCtrl.Init(Logic);
        play.Step(2);
        videos.ScriptEarlyExit();
        Tap("Tuesday");
        Assert.Null(play.TryFind("WeeklyChallengeDetailsUI"));
        // The reward event comes before the video is hidden. This is the sequence that counts as
        // watched, in contrast to the early exit scripted above.
        videos.EventSequence = [AdEvent.Displayed, AdEvent.RewardReceived, AdEvent.Hidden];
        Tap("Tuesday");
        Assert.NotNull(play.TryFind("WeeklyChallengeDetailsUI"));
        Assert.True(WeeklyChallenge.GetDayData(1)!.hasPlayedRv);
        play.Key(Key.Escape);
        play.Step(1);
        Tap("Tuesday");
        Assert.Equal((2, true), (videos.TimesShown, play.TryFind("WeeklyChallengeDetailsUI") != null));
        play.Key(Key.Escape);
        play.Step(1);
        Tap("Friday");
        Assert.Null(play.TryFind("WeeklyChallengeDetailsUI"));
        play.SetClock("2026-12-25 00:00:05");
        Tap("Friday");
        Assert.NotNull(play.TryFind("WeeklyChallengeDetailsUI"));

        // Finds a day by the name shown in its first state view, and throws if there is none. The
        // second afterwards gives a video or a window time to finish before the caller checks.
        void Tap(string name)
        {
            play.Tap(play.Find("WeeklyChallengeUI/Days").Children.First(day =>
                day.Get<WeeklyChallengeDayItem>()!.DayStateViews[0].Name.PlainText == name));
            play.Step(1);
        }
    }

    /// <summary>
    /// The details must be open right after the short press, while the button is still scaled. A
    /// second later the scale must equal its first value exactly, so an animation that stops just
    /// short of it fails here.
    /// </summary>
    [Fact]
    public void A_clicked_day_springs_back_while_its_deals_open()
    {
        using var play = Open("WeeklyChallengeUI");
        play.Step(2);
        var day = play.Find("WeeklyChallengeUI/Days").Children.First(static day =>
            day.Get<WeeklyChallengeDayItem>()!.DayStateViews[0].Name.PlainText == "Thursday");
        var scaled = day.Get<BaseButtonAnimPlayer>()!.scalePoint!;
        var before = scaled.Scale.X;
        play.Press(day, .1);
        Assert.NotNull(play.TryFind("WeeklyChallengeDetailsUI"));
        Assert.NotEqual(before, scaled.Scale.X);
        play.Step(1);
        Assert.Equal(before, scaled.Scale.X);
    }

    /// <summary>
    /// The deal belongs to Thursday in both cases, only the clock differs. At 23:59:00 the two
    /// waits of three seconds end at 23:59:06, still on the same day. At 00:00:05 Thursday is
    /// already a past day, so its next deal costs a video.
    /// </summary>
    [Theory]
    [InlineData("2026-12-24 23:59:00", false)]
    [InlineData("2026-12-25 00:00:05", true)]
    public void The_next_deal_of_the_days_challenge_is_free_until_midnight_and_needs_a_video_afterwards(string time, bool needsVideo)
    {
        using var play = Open("WeeklyChallengeUI");
        var videos = new ScriptedVideos(play);
        Logic.AdsCtrl.Init(Logic);
        videos.ScriptEarlyExit();
        play.Step(2);
        // The page is closed before the count and the clock change and is shown again afterwards,
        // so that its icons are chosen from the new values.
        KvUIMgr.Instance!.Close(Window<WeeklyChallengeUI>());
        var day = WeeklyChallenge.GetDayData(3)!;
        // Starting from zero, the win below leaves one finished deal of three, so there is still a
        // next deal whose icon can be checked.
        day.finishedLevelCount = 0;
        var deal = WeeklyChallenge.GetDailyChallengeDayData(day);
        play.SetClock(time);
        WeeklyChallenge.OnLevelPass(WeeklyChallenge.GetWeeklyChallengeDayLevelData(deal));
        GameViewController.Instance.ShowWeeklyChallengeUI();
        play.Step(3);
        var shell = play.Find("WeeklyChallengeUI/Days").FindAll<WeeklyChallengeDayItem>().Single(static item =>
            item.DayStateViews[0].Name.PlainText == "Thursday");
        Assert.Equal((!needsVideo, needsVideo), (shell.playIcon.Active, shell.videoIcon.Active));
        play.Tap(shell.Node);
        play.Step(3);
        // The scripted video is left early. When one is needed it is therefore shown once and the
        // details stay closed. When none is needed the details open at once.
        Assert.Equal((needsVideo, !needsVideo), (videos.TimesShown == 1, play.TryFind("WeeklyChallengeDetailsUI") != null));
    }

    /// <summary>
    /// Both new dates are Mondays just after midnight. The first tap on the outdated page only
    /// brings in the new week, and the second opens the details. Later the same must happen when a
    /// deal is tapped in a details window left over from the week before.
    /// </summary>
    [Fact]
    public void When_the_week_ends_while_its_page_is_open_the_new_one_begins_without_wins()
    {
        using var play = Open("WeeklyChallengeUI");
        play.Step(2);
        play.SetClock("2026-12-28 00:00:05");
        // Last Monday's deals were won. Only this open window still shows that.
        Assert.Equal(0, WeeklyChallenge.GetTodayFinishedLevelCountForView());
        TapMonday();
        Assert.Equal((0, "0/4"), (WeeklyChallenge.GetFinishedDayCountInWeek(), play.Find("WeeklyChallengeUI/Progress").Find<Text>()!.PlainText));
        TapMonday();
        Assert.NotNull(play.TryFind("WeeklyChallengeDetailsUI"));

        // Gives the running week one finished day. Without it the count would be zero before the
        // next change of week as well, and the check for 0/4 would prove nothing.
        WeeklyChallenge.BD_PassAllLevel(1);
        play.SetClock("2027-01-04 00:00:05");
        play.Tap("WeeklyChallengeDetailsUI/Deal1/Button");
        play.Step(2);
        Assert.Null(play.TryFind("WeeklyChallengeDetailsUI"));
        Assert.Equal((0, "0/4"), (WeeklyChallenge.GetFinishedDayCountInWeek(), play.Find("WeeklyChallengeUI/Progress").Find<Text>()!.PlainText));
        TapMonday();
        Assert.NotNull(play.TryFind("WeeklyChallengeDetailsUI/Deal1/Button"));

        void TapMonday()
        {
            play.Tap(play.Find("WeeklyChallengeUI/Days").Children.First(static day =>
                day.Get<WeeklyChallengeDayItem>()!.DayStateViews[0].Name.PlainText == "Monday"));
            play.Step(1);
        }
    }

    /// <summary>
    /// With four finished days and an unclaimed fish, the fish is handed over once and the page
    /// keeps its 4/4, whether the page is shown again or a deal is tapped. Without a fish to claim,
    /// the page goes straight to 0/4 of the new week.
    /// </summary>
    [Theory]
    [InlineData("WeeklyChallengeUI", false, 0, "0/4")]
    [InlineData("WeeklyChallengeUI fish", false, 1, "4/4")]
    [InlineData("WeeklyChallengeUI fish", true, 1, "4/4")]
    public void When_the_week_ends_while_its_page_is_open_its_tab_or_a_deal_claims_the_fish_or_shows_the_new_week(string preview, bool clicksDeal,
        int fishCount, string progress)
    {
        using var play = Open(preview);
        play.Step(3);
        // Read before the clock moves, so that the check asks for the fish of the week that ends.
        var fish = WeeklyChallenge.GetFinalRewardFishId();
        // Sunday still lies ahead, and the page doesn't open a future day when it is tapped. Its
        // details are therefore shown by a direct call.
        if (clicksDeal) GameViewController.Instance.ShowWeeklyChallengeDetailsUI(WeeklyChallenge.GetDayData(6)!);
        play.Step(1);
        play.SetClock("2026-12-28 00:00:05");
        if (clicksDeal) play.Tap("WeeklyChallengeDetailsUI/Deal1/Button");
        else GameViewController.Instance.ShowWeeklyChallengeUI();
        play.Step(2);
        Assert.Equal(fishCount, Logic.AquariumController.GetTotalFishCountByFishId(fish));
        Assert.Equal(progress, play.Find("WeeklyChallengeUI/Progress").Find<Text>()!.PlainText);
    }

    /// <summary>
    /// A smaller number is a better place, hence to &lt; from. Half a second after opening, the
    /// player's row still stands at the old place. When the input lock ends it stands at the new
    /// one, and the stored old rank has caught up, so there is no climb left to show.
    /// </summary>
    [Fact]
    public void The_climb_to_a_better_place_is_shown_once_and_the_players_row_stays_in_sight()
    {
        using var play = Open("RankListUI climb");
        var cup = Logic.StarRankCtrl;
        var (from, to) = (cup.GetOldRankForRankList(), cup.GetSelfRank());
        Assert.True(to < from);
        play.Step(.5);
        Assert.Equal("Marina", Name(from));
        play.StepUntil(() => !play.World.Input.IsLocked);
        play.Step(.2);
        Assert.Equal(("Marina", to), (Name(to), cup.GetOldRankForRankList()));
        Assert.Null(play.TryFind("RankListUI/MyRankUp"));

        // Scrolls the player's own row out of sight. The copy at the upper edge must then stand in
        // for it, and not the one at the lower edge.
        play.TurnMouseWheel("RankListUI/Scroll", -60);
        play.Step(2);
        Assert.NotNull(play.TryFind("RankListUI/MyRankUp"));
        Assert.Null(play.TryFind("RankListUI/MyRankDown"));

        // The rows are named by their index from zero, so place 1 is the row "0".
        string Name(int rank) => play.Find($"RankListUI/Scroll/{rank - 1}").Find<RankListItemCellView>()!.nameText.PlainText;
    }

    /// <summary>
    /// The home screen shows no place until BackupRankInfo has stored one. After the second win the
    /// real place is better, but the button keeps the stored place until the celebration has run.
    /// The 1 + 98 stars then bring place 1.
    /// </summary>
    [Fact]
    public void The_home_screen_shows_a_better_place_once_it_is_celebrated()
    {
        using var play = Open("HomeUI with news");
        play.GoToHome(allowsLessons: false);
        var (home, cup) = (play.World.First<HomeUI>()!, Logic.StarRankCtrl);
        cup.StartNewActivity();
        play.Clock.Advance(1800);
        var first = Win(1);
        GameMain.Event.Broadcast(MessageEventName.UI_HOME_REFRESH_EVENT_BUTTONS);
        Assert.Null(play.TryFind("HomeUI/Rank"));
        cup.BackupRankInfo();
        Assert.Equal(first, GetShownPlace());
        cup.OnThisRoundFirstPopedRankList();
        Assert.True(Win(98) < first);
        Assert.Equal(first, GetShownPlace());
        // The second call comes half a second after the first, while the celebration may still
        // run. The sound must nevertheless be played exactly once, which Assert.Single checks for
        // this one sound among those played.
        home.ContinueWithOneByOne();
        play.Step(.5);
        // As when a new fish falls into the water.
        home.ContinueWithOneByOne();
        play.Step(2);
        Assert.Equal(1, GetShownPlace());
        Assert.Single(play.PlayedSounds, nameof(SoundConfigEnum.au_StarRank_up));

        int Win(int stars)
        {
            cup.AddSelfStarNum(stars);
            return cup.ProcessSettlementAndGetStarRank();
        }

        // Broadcasts a refresh before it reads the button, so the result is what the game would
        // show now and not a text left from an earlier state.
        int GetShownPlace()
        {
            GameMain.Event.Broadcast(MessageEventName.UI_HOME_REFRESH_EVENT_BUTTONS);
            return int.Parse(play.Find("HomeUI/Rank").Find<Text>()!.PlainText);
        }
    }

    /// <summary>
    /// The first assertion matters: without it, the last one would also pass for a preview that has
    /// no climb to celebrate.
    /// </summary>
    [Fact]
    public void A_disabled_cup_no_longer_celebrates_a_better_place()
    {
        using var play = Open("RankListUI climb");
        Assert.True(GameViewController.Instance.CheckPlayRankUpAnim());
        FeatureConfigMgr.RewriteValueByOtaConfig(new Dictionary<string, FeatureConfig>
        {
            [nameof(FeatureConfigEnum.StarRank_DisableTemporary)] = new(nameof(FeatureConfigEnum.StarRank_DisableTemporary), "1"),
        });
        play.Days(3);
        Assert.False(GameViewController.Instance.CheckPlayRankUpAnim());
    }

    /// <summary>
    /// Two presses of Escape in a row try to close the prize window twice. The coins may rise by
    /// the reward only once, and a later request to show the window must return false.
    /// </summary>
    [Fact]
    public void The_prize_of_the_cup_is_paid_once_however_its_window_is_closed()
    {
        using var play = Open("RankListUI");
        play.Step(2);
        var before = Coins;
        // Others have passed the player since the list opened.
        Logic.StarRankCtrl.SetStarNumBD(3);
        play.Days(3);
        play.StepUntil(() => play.TryFind("StarRankRewardUI") != null);
        play.Step(1);
        // The place is the first text in the panel that is a whole number. The list behind the
        // window must show the same number, although the player's stars were changed after it
        // opened.
        var place = play.Find("StarRankRewardUI/Panel").FindAll<Text>().First(static text => int.TryParse(text.PlainText, out _)).PlainText;
        Assert.Contains(play.Find("RankListUI/Place").FindAll<Text>(), text => text.PlainText == place);
        var coins = Logic.StarRankCtrl.GetSelfRankReward();
        // There is no home screen behind this window, so the coins have no counter to fly to.
        play.ExpectError("latest coinBar");
        play.Key(Key.Escape);
        play.Key(Key.Escape);
        play.Step(5);
        // Also asks for coins > 0, since a prize of zero would satisfy the sum without any
        // payment.
        Assert.Equal((before + coins, true), (Coins, coins > 0));
        Assert.False(GameViewController.Instance.ShowRankListEndRewardUI());
    }

    /// <summary>
    /// The place is read before three days pass and must be the same when the prize window appears,
    /// so what happens in the cup meanwhile doesn't change it.
    /// </summary>
    [Fact]
    public void The_cup_pays_for_the_place_at_the_last_visit_and_the_coin_counter_adds_the_prize_only_when_its_window_closes()
    {
        using var play = Open("HomeUI");
        play.Step(2);
        var place = Logic.StarRankCtrl.GetSelfRank();
        play.Days(3);
        Assert.True(GameViewController.Instance.ShowRankListEndRewardUI());
        Assert.Equal(place, Logic.StarRankCtrl.GetSelfRank());
        play.Step(2);
        Assert.Equal($"{Coins}", GetCoinCounterText(play));
        // Read while the prize window is open. Coins must be higher after Escape, so the payment
        // itself has to come with the closing, and the counter has to follow within four seconds.
        var before = Coins;
        play.Key(Key.Escape);
        play.Step(4);
        Assert.Equal((true, $"{Coins}"), (Coins > before, GetCoinCounterText(play)));
    }

    /// <summary>
    /// The bar fills, moves on to its next target with one item left over (1/13), and only then is
    /// the gift taken. The 120 coins must reach both the balance and the counter, while the bar
    /// stays at 1/13.
    /// </summary>
    [Fact]
    public void Found_items_fly_into_the_hunts_progress_bar_which_pays_when_it_is_full()
    {
        using var play = Open("HomeUI hunt");
        var coins = Coins;
        WaitForGift(play);
        // The next target shows at once, the payment only when the gift is taken.
        Assert.Equal((coins, "1/13"), (Coins, play.Find("HomeUI/Mission/Progress").Find<Text>()!.PlainText));
        TakeGift(play);
        // Waits until an icon of the next reward rests at full size in its place on the bar, for
        // at most five seconds.
        play.StepUntil(() => play.TryFind("HomeUI/Mission/Reward") is { } gift
            && gift.Children.Any(static child => child.Active && child.Scale.X == 1 && child.Position == default), timeout: 5);
        play.Step(3);
        Assert.Equal((coins + 120, $"{coins + 120}", "1/13"),
            (Coins, GetCoinCounterText(play), play.Find("HomeUI/Mission/Progress").Find<Text>()!.PlainText));
        play.Step(1);
        play.AssertInputUnlocked();
    }

    /// <summary>
    /// The text of the counter on the home screen, which can lag behind Coins while a payment is
    /// being shown. It needs a HomeUI in the world.
    /// </summary>
    static string GetCoinCounterText(TestPlay play) => play.World.First<HomeUI>()!.Node.Find<FlyCoinBar>()!.itemCountText.PlainText;

    /// <summary>
    /// The hunt ends at four o'clock, one second after the start. Its bar must still fill to 8/8
    /// and pay 120 coins. Only then may missionId change and the bar show 0/4 of the next hunt.
    /// </summary>
    [Fact]
    public void Items_that_fly_as_the_hunts_time_runs_out_still_arrive_in_its_bar_and_open_the_gift()
    {
        using var play = Open("HomeUI hunt", "2026-12-25 03:59:59");
        var (coins, ended) = (Coins, Logic.collectMissionCtrl.GetSaveData(forView: false).missionId);
        play.StepUntil(() => play.World.Clock.Local.Hour == 4);
        play.Step(1);
        Assert.Equal("8/8", play.Find("HomeUI/Mission/Progress").Find<Text>()!.PlainText);
        WaitForGift(play);
        TakeGift(play);
        play.StepUntil(() => Logic.collectMissionCtrl.GetSaveData(forView: false).missionId != ended);
        Assert.Equal((coins + 120, "0/4"), (Coins, play.Find("HomeUI/Mission/Progress").Find<Text>()!.PlainText));
        play.GoToHome();
    }

    /// <summary>
    /// One second from 03:59:59.5 crosses the end of the hunt while its description is open. The
    /// new hunt is awaited only after Escape, and the bar must be back on the home screen.
    /// </summary>
    [Fact]
    public void If_a_hunt_ends_while_its_window_is_open_the_next_one_begins_when_it_closes()
    {
        using var play = Open("HomeUI with news");
        Logic.dailyRewardCtrl.ClaimToday(byRvAds: false);
        play.GoToHome();
        var hunt = Logic.collectMissionCtrl;
        var ended = hunt.GetSaveData(forView: false).missionId;
        GameViewController.Instance.ShowCollectMissionDesUI();
        play.Step(2);
        play.SetClock("2026-12-25 03:59:59.5");
        play.Step(1);
        play.Key(Key.Escape);
        play.StepUntil(() => hunt.GetSaveData(forView: false).missionId != ended);
        play.Step(3);
        Assert.NotNull(play.TryFind("HomeUI/Mission"));
    }

    /// <summary>
    /// Monday and Tuesday are finished through BD_PassAllLevel, and Thursday has one deal done.
    /// Winning deals 2 and 3 makes Thursday the third finished day, for which the gift opens.
    /// HasClaimedSmallReward is already true when the gift appears, before anyone taps it.
    /// </summary>
    [Fact]
    public void The_three_deals_of_a_day_are_played_in_order_and_lead_to_the_golden_medal()
    {
        using var play = Open("HomeUI with news");
        Logic.dailyRewardCtrl.ClaimToday(byRvAds: false);
        // Lets OnClickAutoCollect win a deal at once, so the test needs no real moves.
        BackDoorCtrl.Instance.SetIsRapidPass(true);
        WeeklyChallenge.BD_PassAllLevel(0);
        WeeklyChallenge.BD_PassAllLevel(1);
        WeeklyChallenge.GetDayData(3)!.finishedLevelCount = 1;
        Win(dealNumber: 2);
        Win(dealNumber: 3);
        OpenWeekPage();
        play.StepUntil(() => play.TryFind("ClaimUI") != null);
        Assert.Equal((3, true), (WeeklyChallenge.GetFinishedDayCountInWeek(), WeeklyChallenge.HasClaimedSmallReward));
        play.Step(2);

        void OpenWeekPage()
        {
            play.GoToHome();
            play.Tap("NavigationUI/Navigation_challenge");
        }

        // Plays one deal from the home screen to its summary. The deals must be won in order,
        // since the seed and the counts checked here follow from dealNumber.
        void Win(int dealNumber)
        {
            OpenWeekPage();
            play.StepUntil(() => play.TryFind("WeeklyChallengeUI") != null && !play.World.Input.IsLocked);
            play.Step(1);
            play.Tap(play.Find("WeeklyChallengeUI/Days").Children[^1]);
            play.StepUntil(() => play.TryFind("WeeklyChallengeDetailsUI") != null && Window<WeeklyChallengeDetailsUI>().ViewLifeState == ViewLifeState.Normal);
            play.Tap($"WeeklyChallengeDetailsUI/Deal{dealNumber}/Button");
            play.StepUntil(play.IsDealReady, timeout: 20);
            var dealt = Logic.GetDailyChallengePlayCtrl().solitaireParam;
            // The seed takes an index from zero, and only the third deal draws three cards. Deal 2
            // therefore expects (false, index 1) and deal 3 expects (true, index 2).
            Assert.Equal((dealNumber == 3, Logic.DailyChallengeCtrl.GetLevelSeed(1224, dealNumber - 1)), (dealt.isDraw3, dealt.curSeed));
            play.World.First<BaseGameUI>()!.OnClickAutoCollect();
            // The summary must be fully open with its buttons unlocked before Escape is sent,
            // otherwise the key could come too early to leave it.
            play.StepUntil(() => KvUIMgr.Instance!.GetTopShowView() is LevelSummaryUI { ViewLifeState: ViewLifeState.Normal, CurrentButtonLockState: false },
                timeout: 40);
            // While the summary is open the stored count is still one behind the count for the
            // view: (1, 2) after deal 2 and (2, 3) after deal 3. The stored one catches up before
            // the next deal is played.
            Assert.Equal((dealNumber - 1, dealNumber),
                (WeeklyChallenge.GetDayData(3)!.finishedLevelCount, WeeklyChallenge.GetTodayFinishedLevelCountForView()));
            play.Key(Key.Escape);
        }
    }

    /// <summary>
    /// The final call asks for the reward of box 5 directly and must be refused, because the tap on
    /// the map has already paid it. The button at the foot leads through a won deal back to the
    /// map, now with six finished dives.
    /// </summary>
    [Fact]
    public void A_box_on_the_dive_map_pays_once_and_a_won_deal_completes_the_next_dive()
    {
        using var play = Open("BetMapUI");
        play.Step(1.5);
        var before = Coins;
        play.Tap("BetMapUI/Map/Box");
        WaitForGift(play);
        TakeGift(play);
        play.Step(4);
        Assert.Equal(before + 100, Coins);
        play.Tap("BetMapUI/Foot/Button");
        play.Step(2);
        Assert.Equal((6, true), (Logic.betProgressCtrl.SaveData.finishedLevelCount, Window<BetMapUI>().ViewLifeState == ViewLifeState.Normal));
        Assert.False(Logic.betProgressCtrl.ClaimMapReward(5));
    }

    /// <summary>
    /// With 15 dives and 13 of them finished, the next one has index 13. It must lie between the
    /// foot and the head of the window, with a margin of 140 above the foot and 150 below the head.
    /// </summary>
    [Fact]
    public void A_long_dive_map_opens_scrolled_to_the_next_dive()
    {
        using var play = Open("BetMapUI");
        FeatureConfigMgr.RewriteValueByOtaConfig(new Dictionary<string, FeatureConfig>
        {
            [nameof(FeatureConfigEnum.Bet_LevelCountPerEvent)] = new(nameof(FeatureConfigEnum.Bet_LevelCountPerEvent), "15"),
        });
        // The map on screen was opened under the old settings, so it is closed and a new one is
        // shown after the length and the progress have changed.
        KvUIMgr.Instance!.Close(Window<BetMapUI>());
        play.Step(1);
        Logic.betProgressCtrl.BD_SetFinishedLevelCount(13);
        GameViewController.Instance.ShowBetMapUI(static () => { });
        play.Step(2);
        var next = play.Find("BetMapUI/Map").FindAll<BetMapLevelItem>()[13].Node.WorldPosition.Y;
        Assert.InRange(next, play.Find("BetMapUI/Foot").PointToWorld(new(0, 140)).Y, play.Find("BetMapUI/Head").WorldPosition.Y - 150);
    }

    /// <summary>
    /// The claim button must exist and be unlocked before it is tapped. After 200 coins have been
    /// paid, no reward may be left to claim, even when cached stars are included.
    /// </summary>
    [Fact]
    public void A_full_star_chest_comes_to_the_middle_and_pays_what_it_shows()
    {
        using var play = Open("HomeUI star chest");
        var before = Coins;
        play.StepUntil(() => play.TryFind("StarRewardCycleUI/Button") is { } claim && !Window<StarRewardCycleUI>().CurrentButtonLockState);
        play.Tap("StarRewardCycleUI/Button");
        WaitForGift(play);
        TakeGift(play);
        play.Step(4);
        Assert.Equal((before + 200, false), (Coins, Logic.StarChestCtrl.CanClaimCurrentReward(includeCache: true)));
        play.AssertInputUnlocked();
    }

    /// <summary>
    /// Checked on both sides of the limit: at 3.5 seconds the number 12 is visible, and at 4.5
    /// seconds the bubble's body is inactive. The node itself is kept, so it can be read after the
    /// tip has gone.
    /// </summary>
    [Fact]
    public void A_tap_on_a_fish_that_needs_more_stars_shows_for_four_seconds_how_many()
    {
        using var play = Open("StarRewardCycleUI fish with its tip");
        play.Step(2);
        play.Tap("StarRewardCycleUI/Reward/Fish");
        var bubble = GlobalRewardsTip.Instance!.Node;
        play.Step(3.5);
        Assert.Contains(bubble.FindAll<Text>(), static text => text is { IsEnabled: true, PlainText: "12" });
        play.Step(1);
        Assert.False(bubble.Find("Body")!.Active);
    }

    /// <summary>
    /// The win for 30 November is recorded while the calendar is already open. One second after the
    /// tap to that month, its display count must include the win.
    /// </summary>
    [Fact]
    public void Crowns_of_an_earlier_month_are_shown_at_once()
    {
        using var play = Open("DailyChallengeUI");
        var days = Logic.DailyChallengeCtrl;
        var last = days.GetDayData(2026, 11, 30);
        last.enterLevel = DailyChallengeEnterLevel.LevelOne;
        days.OnLevelPass(last);
        play.Step(4);
        play.Tap(play.Find("DailyChallengeUI/Month").Find<EventButtonController>()!.Node);
        play.Step(1);
        Assert.Equal((1, "November 2026"), (last.GetDisplayFinishedLevelCount(), play.Find("DailyChallengeUI/Month").Find<Text>()!.PlainText));
    }

    /// <summary>
    /// Coins are paid and the day counts as solved, but AllFinishedLevelCount stays the same. The
    /// second case first puts a home screen behind the calendar, so that both ways back to HomeUI
    /// are covered.
    /// </summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_calendar_deal_skipped_by_developers_pays_coins_and_is_solved_but_does_not_count_as_a_win(bool isHomeBehindCalendar)
    {
        using var play = Open("DailyChallengeUI");
        if (isHomeBehindCalendar)
        {
            play.Key(Key.Escape);
            GameViewController.Instance.ShowHomeUI();
            play.GoToHome(allowsLessons: false);
            GameViewController.Instance.ShowDailyChallengeUI();
        }
        BackDoorCtrl.Instance.SetIsDCRapidPass(true);
        play.Step(4);
        var (before, wins, solved) = (Coins, Logic.AllFinishedLevelCount, Logic.DailyChallengeCtrl.GetDayData(2026, 12, 24).FinishedLevelCount());
        play.Tap("DailyChallengeUI/Day/Button");
        play.StepUntil(() => KvUIMgr.Instance!.GetTopShowView() is HomeUI);
        // The coin flight locks the input under its own name. Waiting for that lock makes the
        // following four seconds start with the flight, however long the way home took.
        play.StepUntil(() => play.World.Input.Locks.Any(static hold => hold.Owner.Contains("FxFlyGold")));
        play.Step(4);
        Assert.Equal((before + Logic.GetValueByKey<int>(FeatureConfigEnum.CommonLevel_RewardGold), wins, solved + 1),
            (Coins, Logic.AllFinishedLevelCount, Logic.DailyChallengeCtrl.GetDayData(2026, 12, 24).FinishedLevelCount()));
    }

    /// <summary>
    /// The tip must hold back for three seconds while the settings cover the home screen, and come
    /// once Escape has closed them.
    /// </summary>
    [Fact]
    public void The_dive_is_announced_when_the_player_is_back_on_the_home_screen()
    {
        using var play = Open("HomeUI dive");
        GameViewController.Instance.ShowSettingUI();
        play.Step(3);
        Assert.Null(play.TryFind("BetEnableTipUI"));
        play.Key(Key.Escape);
        play.StepUntil(() => play.TryFind("BetEnableTipUI") != null);
    }

    /// <summary>
    /// The goal brings 50 points, which is enough for the first box. Opening it pays 100 coins and
    /// leaves the points at 50, and a second claim of box 0 returns false.
    /// </summary>
    [Fact]
    public void A_daily_goal_brings_points_for_a_box_that_pays_once()
    {
        using var play = Open("DailyMissionUI");
        play.Step(1.5);
        var before = Coins;
        play.Tap("DailyMissionUI/Goals/Field/Button");
        play.Step(1);
        play.Tap("DailyMissionUI/Points/Chest");
        WaitForGift(play);
        TakeGift(play);
        play.Step(4);
        Assert.Equal((before + 100, 50, false),
            (Coins, Logic.dailyMisisonCtrl.GetDailyMissionPoint(), Logic.dailyMisisonCtrl.ClaimProgressReward(0)));
    }

    [Fact]
    public void Claiming_the_fish_of_the_week_returns_to_the_home_screen_and_adds_the_fish()
    {
        using var play = Open("HomeUI with news");
        Logic.dailyRewardCtrl.ClaimToday(byRvAds: false);
        for (var day = 0; day < WeeklyChallenge.FinalRewardCost; day++) WeeklyChallenge.BD_PassAllLevel(day);
        // The smaller gift of the week is claimed in advance, so only the fish is left to take on
        // the page.
        WeeklyChallenge.ClaimSmallReward();
        var fish = WeeklyChallenge.GetFinalRewardFishId();
        play.GoToHome();
        play.Tap("NavigationUI/Navigation_challenge");
        play.StepUntil(() => play.TryFind("WeeklyChallengeUI") != null && !play.World.Input.IsLocked);
        play.Step(1);
        play.Tap("WeeklyChallengeUI/Gifts/Fish/Button");
        // Checks that the fish window is the top one, fully open and unlocked. The tap on its
        // button would otherwise come while it is still opening.
        play.StepUntil(() => KvUIMgr.Instance!.GetTopShowView() is { ViewLifeState: ViewLifeState.Normal, CurrentButtonLockState: false } top
            && top.GetViewId() == GameViewConfigEnum.DailyRewardFishUI);
        play.Step(1);
        play.Tap("DailyRewardFishUI/Panel/Button");
        play.Step(5);
        Assert.Null(play.TryFind("WeeklyChallengeUI"));
        Assert.True(Logic.AquariumController.IsHaveFish(fish));
    }
}
