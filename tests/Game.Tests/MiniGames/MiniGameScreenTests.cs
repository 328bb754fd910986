/*
 * Plays the mini-game windows (wheel, treasure, pig, fish clash and fish rescue) in a headless
 * game and checks coins, progress and input locks afterwards. A test starts its own game, through
 * Open or directly with a named preview, and disposes it at the end. The controllers under Logic
 * and the windows in KvUIMgr are reached statically, so tests touch them only after that start.
 * Step and StepUntil run the game, while Clock.Advance jumps ahead to make an event run out.
 * Several tests close the preview's window, change the controller and show the window again, so
 * that it opens on the new state.
 */
using Coralby.Engine;
using Coralby.Game.Common;
using Coralby.Game.Config;
using Coralby.Game.Effects;
using Coralby.Game.MiniGames;
using Coralby.Game.Player;
using Coralby.Game.Screens;
using Coralby.Game.Services;
using static Coralby.Game.Tests.HeadlessGame;

namespace Coralby.Game.Tests.MiniGames;

/// <summary>Tests the boards with an impatient player, who taps twice and leaves at any moment.</summary>
public class MiniGameScreenTests
{
    /// <summary>A board: its preview, the coins that it pays for one play, how it is played, and how many seconds its animations take.</summary>
    sealed record BoardTestCase(string PreviewName, int Coins, Action<TestPlay> Play, double AnimationSeconds, Action? PrepareBoard = null);

    /// <summary>
    /// The lambdas use the running game, so Open calls PrepareBoard after launching, and Play
    /// follows once the window has had time to appear. AnimationSeconds bounds the moments at which
    /// the player leaves, so a longer animation needs a larger number here to stay covered to its
    /// end.
    /// </summary>
    static readonly Dictionary<string, BoardTestCase> boards = new()
    {
        ["wheel"] = new("TurnTableUI", 100, static play => TapTwice(play, "TurnTableUI/Page/Bottom/Button"), 9),
        ["treasure"] = new("EndlessRV_MainUI", 30, static play => TapTwice(play, "Item1/Hanger/Card/Button"), 3.5),
        ["pig"] = new("TurnTableUI", 200, static play => TapTwice(play, "MiniGamePigUI/Page/Bottom/Button"), 3, static () =>
        {
            Logic.MiniGamePigCtrl.Init(Logic);
            Logic.MiniGamePigCtrl.StartNewMiniGameCycle();
            Logic.MiniGamePigCtrl.AddCoin(200, toCache: true);
            GameViewController.Instance.ShowMiniGamePigUI(isAuto: true);
        }),
        ["shark"] = new("BigEatSmallMainUI", 100, static play => DragFishTo(play, "Enemies/Shark"), 8, static () =>
        {
            // Settles the four fights of both columns without dragging, which leaves only the
            // shark. Columns and rows count from 1, as in the node names, so the last pair is
            // Column2/Enemy1.
            foreach (var (column, row) in new[] { (1, 2), (1, 1), (2, 2), (2, 1) }) Logic.FishClashCtrl.ResolveEncounter(column, row);
            // The open window was made before these fights, so it is closed and shown again to
            // start from the new state.
            KvUIMgr.Instance!.CloseImmediately(GameViewConfigEnum.BigEatSmallMainUI);
            GameViewController.Instance.ShowFishClashGame();
        }),
    };

    /// <summary>
    /// Only the names go to the theory, which looks up the board itself. An entry added to the
    /// dictionary is therefore tested without further changes.
    /// </summary>
    public static TheoryData<string> Boards => [.. boards.Keys];

    [Theory, MemberData(nameof(Boards))]
    public void A_player_who_leaves_at_any_moment_gets_the_prize_once_and_input_is_not_left_locked(string name)
    {
        var board = boards[name];
        // Leaves at 0 s, 0.1 s, 0.2 s and so on, so that a prize paid at a certain point of the
        // animation is caught both before and after it.
        for (var moment = 0.0; moment < board.AnimationSeconds; moment += .1)
        {
            // A new game for each moment keeps the prize and locks of one attempt out of the next.
            using var play = Open(board);
            // Read after Open, so that coins changed by the preparation don't count as the prize.
            var coins = Coins;
            board.Play(play);
            play.Step(moment);
            // The second press comes without a step in between, so it arrives before the game has
            // had time to react to the first.
            play.Key(Key.Escape);
            play.Key(Key.Escape);
            // Presses the back key until all windows are closed.
            for (var i = 0; i < 40 && KvUIMgr.Instance!.GetTopShowView() != null; i++)
            {
                // At 0.5 s a round, the limit of 40 allows about 20 s. A window that refuses to
                // close then fails the assertion below instead of hanging the test.
                play.Step(.5);
                play.Key(Key.Escape);
            }
            play.Step(1);
            play.AssertInputUnlocked();
            // The description of the screen in the message shows which window is stuck, which a
            // plain null check would not.
            Assert.True(KvUIMgr.Instance!.GetTopShowView() == null, $"After {moment:0.0} s the player is held by\n{play.DescribeScreen()}");
            Assert.True(coins + board.Coins == Coins, $"After {moment:0.0} s there are {Coins - coins} coins instead of {board.Coins}.");
        }
    }

    /// <summary>
    /// Lets the event run out half a second after the drag to the shark. The win must still lead to
    /// the reward window, pay 100 coins and move on to round 2.
    /// </summary>
    [Fact]
    public void A_shark_beaten_in_the_last_second_still_pays()
    {
        using var play = Open(boards["shark"]);
        var coins = Coins;
        boards["shark"].Play(play);
        play.Step(.5);
        play.Clock.Advance(2 * 24 * 3600);
        // Checks whether the time of the round is over, as an open home screen would.
        Logic.FishClashCtrl.IsEnabled();
        // A tap on a locked button would be lost, so this waits for the reward window and for its
        // button to be unlocked.
        play.StepUntil(static () => KvUIMgr.Instance!.GetTopShowView() is BigEatSmallRewardUI { CurrentButtonLockState: false }, timeout: 15);
        play.Tap("BigEatSmallRewardUI/Button");
        play.Step(1);
        Assert.Equal((coins + 100, 2), (Coins, Logic.FishClashCtrl.CurRoundId));
    }

    [Fact]
    public void The_background_of_the_fish_clash_grows_with_the_window()
    {
        using var play = new TestPlay(static world => GameLauncher.Start(world, new() { PreviewName = "BigEatSmallMainUI" }));
        play.World.Screen.Resize(540, 1400);
        play.Step(.1);
        var background = play.Find("Bgs");
        // The drawn height is the child's height times the scale of its parent. It may exceed the
        // screen without limit but may fall short by no more than 0.1, which leaves room for
        // rounding.
        Assert.InRange(background.Children[0].Height * background.Scale.Y, play.World.Screen.Size.Y - .1f, float.MaxValue);
    }

    [Fact]
    public void A_full_pig_shows_no_more_coins_than_it_pays()
    {
        using var play = Open(boards["pig"]);
        KvUIMgr.Instance!.CloseImmediately(GameViewConfigEnum.MiniGamePigUI);
        var pig = Logic.MiniGamePigCtrl;
        pig.SetCoin(pig.MaxCoins);
        // The pig is already full, so adding these 40 cached coins to the saved ones would show a
        // number above 500. The window must stop at 500/500.
        pig.AddCoin(40, toCache: true);
        GameViewController.Instance.ShowMiniGamePigUI(isAuto: true, isMax: true);
        play.Step(1);
        Assert.Contains("500/500", play.World.Root.FindAll<Text>(activeOnly: true).Select(static text => text.Value));
    }

    [Fact]
    public void A_freed_fish_counts_exactly_once_no_matter_when_the_player_leaves()
    {
        for (var moment = 0.0; moment < 4; moment += .1)
        {
            // Only the preview name matters here. The coins, the play action and the seconds are
            // unused, because this test calls Open for its start-up steps alone.
            using var play = Open(new("MiniGameSaveFishUI freed", 0, static _ => { }, 0));
            play.Step(moment);
            play.Key(Key.Escape);
            play.Step(3);
            // Depending on the moment, the back key may or may not have closed the window. If it
            // is still there, the player taps its button twice, which must not count the fish
            // again.
            if (KvUIMgr.Instance!.GetTargetUICtrl(GameViewConfigEnum.MiniGameSaveFishUI) != null) TapTwice(play, "MiniGameSaveFishUI/Page/Bottom/Button");
            play.Step(1);
            play.AssertInputUnlocked();
            // The rescue and the aquarium keep separate counts, so both are checked. The
            // aquarium's count includes fish still in its cache.
            Assert.Equal((1, 1), (Logic.MiniGameSaveFishCtrl.GetSavedFishCount(), Logic.AquariumController.GetTotalFishCountIncludeCache()));
        }
    }

    [Fact]
    public void The_fish_rescue_opens_at_the_next_fish_and_those_before_it_have_a_tick()
    {
        using var play = new TestPlay(static world => GameLauncher.Start(world, new() { PreviewName = "MiniGameSaveFishUI" }));
        KvUIMgr.Instance!.CloseImmediately(GameViewConfigEnum.MiniGameSaveFishUI);
        // Two and then three scissors pay for the first two fish. The claim is asserted in each
        // round, because a refused one would make the page number below meaningless.
        foreach (var scissors in new[] { 2, 3 })
        {
            Logic.MiniGameSaveFishCtrl.AddScissor(scissors, toCache: false);
            Assert.True(Logic.MiniGameSaveFishCtrl.ClaimCurReward());
        }
        GameViewController.Instance.ShowMiniGameSaveFishUI();
        play.Step(2);
        var pages = play.World.Root.FindAll<CircleScrollViewPage>(activeOnly: true).Single();
        // Two fish are claimed, so the next one is the third, and page numbers count from 1.
        Assert.Equal(3, pages.Pages.PageNumber);
        // The first arrow leads back to a fish that is already rescued, whose bubble must have the
        // tick.
        play.Tap(play.Find("MiniGameSaveFishUI/Arrows").Children[0]);
        play.Step(1);
        Assert.NotNull(play.TryFind("MiniGameSaveFishUI/Page/Bubble/Tick"));
    }

    [Fact]
    public void A_player_who_returns_to_the_fish_clash_finds_their_fish_where_it_last_ate()
    {
        using var play = Open(boards["shark"]);
        play.Step(2);
        var enemies = play.Find("Enemies");
        // Converts the enemy's origin to the coordinates of Enemies, so that it can be compared
        // with the fish's own position. Column2/Enemy1 is the last fight in the shark board's
        // preparation.
        var last = enemies.PointFromNode(play.Find("Column2/Enemy1"), default);
        Assert.Equal(last, play.World.First<BigEatSmallSelfItem>()!.Node.Position);
    }

    [Fact]
    public void A_round_whose_time_runs_out_during_a_fight_ends_after_the_fight()
    {
        using var play = new TestPlay(static world => GameLauncher.Start(world, new() { PreviewName = "BigEatSmallMainUI" }));
        play.Step(6);
        var fish = play.World.First<BigEatSmallSelfItem>()!;
        DragFishTo(play, "Column1/Enemy2");
        // The fight must have begun but not ended when the clock jumps, so this pause has to stay
        // shorter than the fight.
        play.Step(.3);
        play.Clock.Advance(2 * 24 * 3600);
        // Checks whether the time of the round is over, as an open home screen would.
        Logic.FishClashCtrl.IsEnabled();
        // Samples the fish's strength every 0.05 s until the window gives way, for at most 100
        // samples or 5 s.
        var strengths = new List<float>();
        while (KvUIMgr.Instance!.GetTopShowView() is BigEatSmallMainUI && strengths.Count < 100)
        {
            play.Step(.05);
            strengths.Add(fish.value);
        }
        // The strength starts at 9 and must not drop below it, as it would if the round were reset
        // in mid-fight. The maximum of 11 to 12 proves that the meal was still counted, and 100
        // samples would mean that the window never closed.
        Assert.InRange(strengths.Min(), 9, 9);
        Assert.InRange(strengths.Max(), 11, 12);
        Assert.InRange(strengths.Count, 1, 99);
    }

    [Fact]
    public void A_player_who_thinks_ahead_beats_the_shark_of_a_late_round()
    {
        using var play = new TestPlay(static world => GameLauncher.Start(world, new() { PreviewName = "BigEatSmallMainUI later" }));
        play.ExpectError("coinBar");
        play.Step(4);
        var round = Logic.FishClashCtrl.GetConfig(0)!;
        // CurValue is read anew for each column, since the meals of the previous one have changed
        // it. The search returns indexes from 0 while the nodes count from 1, hence row + 1.
        for (var column = 1; column <= round.array_count; column++)
            foreach (var row in FindBestOrder(round.Columns[column - 1], Logic.FishClashCtrl.CurValue, []).Order)
            {
                DragFishTo(play, $"Column{column}/Enemy{row + 1}");
                play.Step(4.3);
            }
        DragFishTo(play, "Enemies/Shark");
        play.StepUntil(static () => KvUIMgr.Instance!.GetTopShowView() is BigEatSmallRewardUI { CurrentButtonLockState: false });

        // Tries each order in which the column can be eaten and returns the one that ends
        // strongest. A fish adds its value and must not be stronger than the eater, while a bubble
        // multiplies. With strength 9, a fish of 5 and a bubble of 2, fish first gives (9 + 5) * 2
        // = 28 and bubble first 9 * 2 + 5 = 23, so the fish goes first. The appended option stops
        // here, which also ends the recursion when nothing more can be eaten.
        static (float Strength, int[] Order) FindBestOrder(FishOrBubble[] column, float fishStrength, int[] eatenIndexes) =>
            Enumerable.Range(0, column.Length)
            .Where(i => !eatenIndexes.Contains(i) && (column[i].IsBubble || column[i].Value <= fishStrength))
            .Select(i => FindBestOrder(column, column[i].IsBubble ? fishStrength * column[i].Value : fishStrength + column[i].Value,
                [.. eatenIndexes, i]))
            .Append((fishStrength, eatenIndexes)).MaxBy(static option => option.Item1);
    }

    [Fact]
    public void The_small_fish_turns_towards_a_finger_beside_it_but_not_towards_one_on_it()
    {
        using var play = new TestPlay(static world => GameLauncher.Start(world, new() { PreviewName = "BigEatSmallMainUI" }));
        // The guiding hand appears only after some idle time, and the test needs it visible to see
        // the touch hide it.
        play.Step(9);
        var (fish, hand) = (play.Find("Self/Fish"), play.Find("ScrollView/Guide"));
        Assert.True(hand.Active);
        play.PointerDown(fish.PointToWorld(new(-20, -60)));
        play.Step(.2);
        Assert.Equal((0, false), (fish.Rotation, hand.Active));
        // The fish has not turned yet, so its local point (0, 300) lies straight along its y axis,
        // well away from it. The rotation is checked without a step, so it has to change with the
        // pointer's move itself.
        play.MovePointerTo(fish.PointToWorld(new(0, 300)));
        Assert.InRange(fish.Rotation, 45, 90);
        play.PointerUp();
    }

    [Fact]
    public void After_the_last_gift_of_the_treasure_no_other_one_is_shown()
    {
        using var play = new TestPlay(static world => GameLauncher.Start(world, new() { PreviewName = "EndlessRV_MainUI waiting" }));
        KvUIMgr.Instance!.CloseImmediately(GameViewConfigEnum.EndlessRV_MainUI);
        // The number of gifts doubles as the last id, since ids count from 1. The loop below
        // relies on each claim moving the current id on by one.
        var (treasure, last) = (Logic.endlessRVCtrl, ConfigManager.GetEndlessRVItemConfig().Count);
        while (treasure.GetCurItemId() < last) treasure.ClaimItem(treasure.GetCurItemId(), byVideo: false);
        // The video callback reports success at once, so the last gift can be claimed whether or
        // not it needs a video.
        KvUIMgr.Instance.Show(GameViewConfigEnum.EndlessRV_MainUI, new EndlessRV_MainUIData
        {
            treasureCtrl = treasure, onOpened = static () => { }, onGiftTapped = static () => { }, onTimeUp = static () => { },
            showFish = static _ => { },
            showRewardVideoAd = static (_, onStatus) => onStatus(RewardVideoStatus.Successful),
        });
        play.Step(1);
        TapTwice(play, "Item1/Hanger/Card/Button");
        play.Step(4);
        Assert.Equal((true, 0), (treasure.IsRewardAll(), play.World.Root.FindAll<EndlessRV_ItemUI>(activeOnly: true).Count));
    }

    [Fact]
    public void Rapid_taps_that_continue_after_the_last_gift_start_no_video()
    {
        using var play = new TestPlay(static world => GameLauncher.Start(world, new() { PreviewName = "EndlessRV_MainUI" }));
        play.ExpectError("coinBar");
        KvUIMgr.Instance!.CloseImmediately(GameViewConfigEnum.EndlessRV_MainUI);
        // The callback below only counts the videos and reports no result, so a started one stays
        // unfinished.
        var (treasure, films) = (Logic.endlessRVCtrl, 0);
        KvUIMgr.Instance.Show(GameViewConfigEnum.EndlessRV_MainUI, new EndlessRV_MainUIData
        {
            treasureCtrl = treasure, onOpened = static () => { }, onGiftTapped = static () => { }, onTimeUp = static () => { },
            showFish = static _ => { }, showRewardVideoAd = (_, _) => films++,
        });
        play.Step(1);
        // The place is taken once, like a finger that stays put, so later taps hit whatever card
        // has moved there.
        var place = play.Find("Item1/Hanger/Card/Button").PointToWorld(default);
        // Claims free gifts until the current one needs a video and its unlocked card shows the
        // video button. From then on a tap could start a video.
        while (!treasure.GetItemConfig(treasure.GetCurItemId())!.config.IsRVLevel || !play.World.Root.FindAll<EndlessRV_ItemUI>()
            .Exists(card => card is { IsLocked: false, rvBtn.Node.ActiveInTree: true })) Tap();
        // Four more taps 0.2 s apart cover 0.8 s without starting a video. The single tap after a
        // pause of 0.2 + 0.6 = 0.8 s does start one, so it is the quiet that counts, not the time
        // since the card appeared.
        for (var i = 0; i < 4; i++) Tap();
        Assert.Equal(0, films);
        play.Step(.6);
        Tap();
        Assert.Equal(1, films);

        void Tap()
        {
            play.Tap(place.X, place.Y);
            play.Step(.2);
        }
    }

    [Fact]
    public void The_next_gift_of_the_treasure_opens_only_after_its_lock_has_fallen()
    {
        using var play = Open(boards["treasure"]);
        var place = play.Find("Item1/Hanger/Card/Button").PointToWorld(default);
        play.Tap(place.X, place.Y);
        play.StepUntil(static () => KvUIMgr.Instance!.GetTopShowView() is EndlessRV_MainUI { CurrentButtonLockState: false });
        // The window accepts input again, but the next card's lock is still falling, so this tap
        // must claim nothing and the id stays at 2. After another 0.6 s the same tap moves it to
        // 3.
        play.Tap(place.X, place.Y);
        Assert.Equal(2, Logic.endlessRVCtrl.GetCurItemId());
        play.Step(.6);
        play.Tap(place.X, place.Y);
        Assert.Equal(3, Logic.endlessRVCtrl.GetCurItemId());
    }

    [Fact]
    public void A_video_that_ends_after_the_treasure_event_still_pays()
    {
        using var play = new TestPlay(static world => GameLauncher.Start(world, new() { PreviewName = "EndlessRV_MainUI" }));
        KvUIMgr.Instance!.CloseImmediately(GameViewConfigEnum.EndlessRV_MainUI);
        var treasure = Logic.endlessRVCtrl;
        while (treasure.GetItemConfig(treasure.GetCurItemId())!.config is { IsRVLevel: false }) treasure.ClaimItem(treasure.GetCurItemId(), byVideo: false);
        var gift = treasure.GetCurItemId();
        // Keeps the callback of the video so that the test can end the film itself, after the
        // event is over. If no video had started, it would still be null and the call below would
        // fail.
        Action<RewardVideoStatus>? film = null;
        var endings = 0;
        KvUIMgr.Instance.Show(GameViewConfigEnum.EndlessRV_MainUI, new EndlessRV_MainUIData
        {
            treasureCtrl = treasure, onOpened = static () => { }, onGiftTapped = static () => { }, onTimeUp = () => endings++,
            showFish = static _ => { },
            showRewardVideoAd = (_, onStatus) => film = onStatus,
        });
        play.Step(1);
        TapTwice(play, "Item1/Hanger/Card/Button");
        play.Clock.Advance(30 * 24 * 3600);
        play.Step(3);
        Assert.Null(KvUIMgr.Instance.GetTopShowView());
        // The window must report the end of the event once, although it is closing while a video
        // is pending.
        Assert.Equal(1, endings);
        film!(RewardVideoStatus.Successful);
        Assert.Equal(gift + 1, treasure.GetCurItemId());
    }

    /// <summary>
    /// Starts the board's preview, prepares it and waits 0.8 s for the window to appear. The
    /// preparation needs the running game, so it can't come before the launch. The caller owns the
    /// result and must dispose it.
    /// </summary>
    static TestPlay Open(BoardTestCase board)
    {
        var play = new TestPlay(world => GameLauncher.Start(world, new() { PreviewName = board.PreviewName }));
        // There is no home screen, so the coins have no counter to fly to.
        play.ExpectError("coinBar");
        board.PrepareBoard?.Invoke();
        play.Step(.8);
        return play;
    }

    static void TapTwice(TestPlay play, string button)
    {
        // Looks up the button once, because the first tap may move or remove it. The second tap,
        // 0.05 s later, lands on the same spot whatever is there by then.
        var place = play.Find(button).PointToWorld(default);
        for (var i = 0; i < 2; i++)
        {
            play.Tap(place.X, place.Y);
            play.Step(.05);
        }
    }

    static void DragFishTo(TestPlay play, string target) => Drag(play, "Self/Fish", target);

    /// <summary>
    /// Presses, moves and releases without a step in between, so the whole drag happens within one
    /// frame. Callers must step afterwards to see its effect.
    /// </summary>
    static void Drag(TestPlay play, string start, string target)
    {
        play.PointerDown(play.Find(start).PointToWorld(default));
        play.MovePointerTo(play.Find(target).PointToWorld(default));
        play.PointerUp();
    }
}
