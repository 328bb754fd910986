/*
 * Tests the rules and payouts of the mini-games directly on their controllers, without their
 * screens. A test begins a headless game, wins deals and moves the clock to bring an event into a
 * certain state, then claims its reward and compares coins, fish and counters. Restart followed by
 * Load shows whether that state was saved. The longest test keeps its own account of coins, fish
 * and the content of the pig through a thousand days and compares it with the game after each
 * action.
 */
using Coralby.Engine;
using Coralby.Game.Aquarium;
using Coralby.Game.Config;
using Coralby.Game.MiniGames;
using Coralby.Game.Player;
using Coralby.Game.Solitaire;
using Coralby.Game.Tests.Config;
using static Coralby.Game.Tests.HeadlessGame;

namespace Coralby.Game.Tests.MiniGames;

public class MiniGameModelTests
{
    /// <summary>
    /// Like the properties below, it reads Logic at each use, so a test that restarts the game
    /// doesn't go on with a controller it got before.
    /// </summary>
    static MiniGamePigCtrl Pig => Logic.MiniGamePigCtrl;

    static MiniGameSaveFishCtrl FishRescue => Logic.MiniGameSaveFishCtrl;

    static FishClashCtrl FishClash => Logic.FishClashCtrl;

    static MiniGamePuzzleCtrl Puzzle => Logic.MiniGamePuzzleCtrl;

    static TurnTableCtrl Wheel => Logic.luckWheelCtrl;

    static EndlessRVCtrl EndlessTreasure => Logic.endlessRVCtrl;

    static AquariumController AquariumController => Logic.AquariumController;

    [Fact]
    public void An_impossible_saved_date_does_not_block_the_wheel()
    {
        using var play = Begin();
        // The largest 64-bit number lies far beyond the last date a DateTime can hold, so
        // converting it without a check would throw.
        Wheel.RecoverSaveData($$"""{"LastTimeStamp":{{long.MaxValue}}}""");
        Assert.True(Wheel.GetRetainTimes() > 0);
    }

    [Fact]
    public void Five_wins_a_day_fill_the_pig_and_breaking_it_pays_only_what_was_won()
    {
        using var play = Begin(wins: 6);
        Assert.True(Pig.CheckWillEnterActivity() && Pig.StartNewMiniGameCycle());
        // A pig that has just been started is empty, so breaking it pays nothing.
        Assert.Equal((0, 0), (Pig.AddReward(), Pig.GetCoinCount(withCache: true)));
        for (var day = 0; day < 3; day++)
        {
            Pig.TryFinishActivity();
            Win(5);
            // Three steps of .99 days make 2.97 days, so the fifteen wins have to fill the pig
            // before three full days are over.
            play.Days(.99);
        }
        Logic.PlayerInfoCtrl.ProcessExpForLevelUp(isOnlyCheckLevelUp: false);
        // The star cup is over. Its reward is paid before the coins are counted.
        Logic.UpdateEvents();
        var before = Coins;
        Assert.True(Pig.CleanCoinCache() && Pig.isFull());
        // The second call must return 0, because the first has emptied the pig. The restart below
        // shows that both the payment and the empty pig were saved.
        Assert.Equal((Pig.MaxCoins, 0), (Pig.AddReward(), Pig.AddReward()));
        play.Restart();
        play.Load();
        Assert.Equal((before + Pig.MaxCoins, 0), (Coins, Pig.GetCoinCount(withCache: true)));
    }

    [Fact]
    public void Three_wins_a_day_are_enough_to_free_all_fish_even_if_the_fish_are_claimed_late()
    {
        using var play = Begin(wins: 12);
        Assert.True(FishRescue.CheckWillEnterActivity() && FishRescue.StartNewMiniGameCycle());
        for (var day = 0; day < 7; day++)
        {
            for (var win = 0; win < 3; win++)
            {
                Win();
                FishRescue.TryFinishActivity();
                // Waits far beyond the end of the event whenever a fish is ready, so the claim
                // below is as late as the test name says. The event must still go on with the next
                // fish afterwards.
                if (FishRescue.GetMiniGameState() == MiniGameState.WaitForClaim) play.Days(30);
                if (FishRescue.CheckCanClaim(withCache: true)) Assert.True(FishRescue.ClaimCurReward());
            }
            play.Days(1);
        }
        // The seven days allow 21 wins, and they must have freed all five fish by now. A finished
        // rescue isn't offered again.
        Assert.Equal((MiniGameState.HasFinished, 5, false),
            (FishRescue.GetMiniGameState(), FishRescue.GetSavedFishCount(), FishRescue.CheckWillEnterActivity()));
        foreach (var fish in FeatureConfigMgr.GetValueListByKey<int>(FeatureConfigEnum.MiniGameSaveFish_RewardFishIds))
            Assert.True(AquariumController.IsHaveFish(fish));
    }

    [Fact]
    public void The_rescue_of_the_fish_goes_on_with_the_next_win_after_a_clock_that_was_ahead_has_ended_it()
    {
        using var play = Begin(wins: 12);
        FishRescue.StartNewMiniGameCycle();
        Win();
        play.Days(30);
        Logic.UpdateEvents();
        Assert.False(FishRescue.CheckInActivity(activeRequired: false));
        play.Days(-30);
        Win();
        // The pair of scissors won before the clock went wrong is still there, and the second win
        // adds another.
        Assert.Equal((true, 2), (FishRescue.CheckInActivity(activeRequired: false), FishRescue.GetScissorCount(withCache: true)));
    }

    [Fact]
    public void A_fish_freed_by_the_last_deal_can_be_claimed_after_the_event()
    {
        using var play = Begin(wins: 12);
        FishRescue.StartNewMiniGameCycle();
        // Two wins bring the two pairs of scissors that the first fish needs.
        Win(2);
        play.Days(30);
        Logic.UpdateEvents();
        Assert.True(FishRescue.ClaimCurReward());
    }

    [Fact]
    public void No_more_scissors_are_won_than_needed_and_no_fish_is_freed_without_them()
    {
        using var play = Begin(wins: 12);
        FishRescue.StartNewMiniGameCycle();
        // Only two of the five wins bring scissors, because the first fish needs no more. The
        // claim uses both, so the next one fails and changes neither the scissors nor the number
        // of fish.
        Win(5);
        Assert.Equal(2, FishRescue.GetScissorCount(withCache: true));
        Assert.True(FishRescue.ClaimCurReward());
        // Has to come before the failing claim, which logs this error.
        play.ExpectError("The fish isn't free yet");
        Assert.Equal((false, 1, 0), (FishRescue.ClaimCurReward(), FishRescue.GetSavedFishCount(), FishRescue.GetScissorCount(withCache: true)));
    }

    [Theory]
    [InlineData(1, true)]
    [InlineData(2, false)]
    public void The_rescue_opens_once_more_on_a_new_day_unless_its_fish_can_be_freed(int wins, bool opens)
    {
        using var play = Begin(wins: 12);
        FishRescue.StartNewMiniGameCycle();
        // One win leaves the player a pair of scissors short of the first fish, while two are
        // enough to free it.
        Win(wins);
        FishRescue.OnEnterNewDay();
        Assert.Equal(opens, FishRescue.CheckNeedPopUpToday());
    }

    [Fact]
    public void Clash_rounds_are_harder_from_the_tenth_on()
    {
        ConfigTestWorld.Run(static () =>
        {
            var rounds = ConfigManager.GetFishClashConfig();
            Assert.True(rounds.Count >= 100);
            // With the best order of meals, each round can be won.
            Assert.All(rounds, static round => Assert.True(FishClashSolver.FindBestFinalStrength(round) >= round.last_array));
            // Compares two truth values, so it checks both directions: taking fish greedily has to
            // win each round before FirstHardRound and has to fail in each round from there on.
            Assert.All(rounds, static round =>
                Assert.Equal(round.ID < FishClashSolver.FirstHardRound, FishClashSolver.FindGreedyFinalStrength(round) >= round.last_array));
            // A player who eats at random wins the first round more often than not, and later ones hardly ever.
            Assert.True(GetRandomWinRate(rounds[0]) > .5, $"{GetRandomWinRate(rounds[0])}");
            // Index 9 is the tenth round.
            Assert.True(GetRandomWinRate(rounds[9]) < .2, $"{GetRandomWinRate(rounds[9])}");
        });

        static double GetRandomWinRate(FishClashConfig round)
        {
            // One generator with a fixed seed serves all 2000 games. The games differ from each
            // other, but the rate is the same in each run.
            var random = new RandomGenerator(7);
            return Enumerable.Range(0, 2000).Count(_ => Random(round, random) >= round.last_array) / 2000.0;
        }

        // Plays a round by eating random fish in one column after the other and returns the final
        // strength. A fish adds its value and can be eaten only if it isn't larger, while a bubble
        // can be taken at any time and multiplies the strength. With strength 9 and fish of 9 and
        // 3, each order gives 21. With a fish of 9 and a bubble of 2, the fish first gives 36 and
        // the bubble first only 27, which is why random play loses.
        static float Random(FishClashConfig round, RandomGenerator random)
        {
            float strength = round.hero_initial;
            foreach (var column in round.Columns)
            {
                // Works on a copy, because the same round is played 2000 times and must keep its
                // fish.
                var left = column.ToList();
                // Looks for edible items again after each meal, since a stronger fish can eat
                // more. What is still too large in the end is left behind.
                while (left.Where(item => item.IsBubble || item.Value <= strength).ToList() is { Count: > 0 } can)
                {
                    var next = random.Pick(can);
                    left.Remove(next);
                    strength = next.IsBubble ? strength * next.Value : strength + next.Value;
                }
            }
            return strength;
        }
    }

    [Fact]
    public void A_puzzle_whose_picture_no_longer_exists_is_replaced_by_the_next_mini_game()
    {
        using var play = Begin(wins: 30);
        Assert.True(Puzzle.StartNewMiniGameCycle());
        play.ExpectError("GetEasyConfig");
        // The changed data name a picture that has no configuration. They are still accepted, but
        // the puzzle counts as finished, so that it can't block the mini-games that follow it.
        Assert.True(Puzzle.RecoverSaveData(Puzzle.SaveContent.Replace("25001", "25061")));
        Assert.Equal((false, false, true), (Puzzle.CheckInActivity(activeRequired: false), Puzzle.CheckCanClaimReward(), Puzzle.CheckFinishedForOneByOne()));
    }

    [Fact]
    public void A_beaten_shark_pays_once_unless_the_time_runs_out_before_its_reward_is_shown()
    {
        using var play = Begin(wins: 7);
        Assert.True(FishClash.IsEnabled());
        var (coins, reward) = (Coins, FishClash.GetConfig(0)!.reward);
        // Nothing is paid before the shark is beaten.
        Assert.Equal(0, FishClash.ClaimReward());
        // A column behind the last one means that the shark has been beaten.
        FishClash.CurColumnId = FishClash.ColumnCount + 1;
        // While the reward is being shown, the round must outlast its time. The two days that pass
        // below would otherwise end it without a payment.
        FishClash.IsShowingReward = true;
        play.Days(2);
        Assert.True(FishClash.IsEnabled());
        Assert.Equal((reward, 0, coins + reward), (FishClash.ClaimReward(), FishClash.ClaimReward(), Coins));
        FishClash.IsShowingReward = false;
        // The second round is now set up, but stays closed until three more deals are won.
        Assert.Equal((2, 3, 3, false), (FishClash.CurRoundId, FishClash.NeedDeal, FishClash.UnlockDeal, FishClash.IsEnabled()));
        Win(3);
        Assert.True(FishClash.IsEnabled() && FishClash.IsNeedShowGuide);
        // A strength of 0 stands for a lost round. IsEnabled then starts the same round again with
        // its initial strength.
        FishClash.CurValue = 0;
        Assert.True(FishClash.IsEnabled());
        Assert.Equal((2, FishClash.GetConfig(0)!.hero_initial), (FishClash.CurRoundId, FishClash.CurValue));
        coins = Coins;
        // The shark is beaten again, but this time its reward isn't being shown. When the time
        // runs out, the third round follows and no coins are paid.
        FishClash.CurColumnId = FishClash.ColumnCount + 1;
        play.Days(2);
        Assert.Equal((false, 3, coins), (FishClash.IsEnabled(), FishClash.CurRoundId, Coins));
    }

    [Theory]
    [InlineData(30)]
    [InlineData(144)]
    [InlineData(.5)]
    public void The_wheel_stops_at_its_prize_at_any_frame_rate(double framesPerSecond)
    {
        using var play = Begin();
        var spins = Wheel.GetRetainTimes();
        for (var spin = 0; spin < spins; spin++)
        {
            Wheel.Reset();
            var field = Wheel.StartRoll();
            // Starting doesn't use up the spin yet: after the first start, the full number is
            // still left. It is taken when the wheel has stopped.
            Assert.Equal(spins - spin, Wheel.GetRetainTimes());
            var seconds = 0.0;
            for (; Wheel.GetState() != TURN_TABLE_STATE.ROTATION_STOP; seconds += 1 / framesPerSecond) Wheel.Update((float)(1 / framesPerSecond));
            // The stop is noticed only at the end of a frame, so one frame is added to the upper
            // limit. At .5 frames per second a frame lasts 2 seconds, and the limit is 9.1
            // seconds.
            Assert.InRange(seconds, 6.3, 7.1 + 1 / framesPerSecond);
            // Each of the six fields covers 60 degrees, and the wheel has to stop at least 10
            // degrees from either border. For field 2 that is between 130 and 170 degrees, and for
            // field 6, which wraps around to 0, between 10 and 50.
            Assert.InRange(Wheel.GetRotation() % 360 - field * 60 % 360, 10, 50);
        }
        Assert.Equal(0, Wheel.GetRetainTimes());
        play.Days(1);
        Assert.Equal(spins, Wheel.GetRetainTimes());
    }

    [Fact]
    public void A_spin_that_was_interrupted_by_a_restart_is_repeated_with_the_same_result()
    {
        using var play = Begin();
        var spins = Wheel.GetRetainTimes();
        var field = Wheel.StartRoll();
        // Two seconds are too short for the wheel to stop, so the restart interrupts the spin.
        Wheel.Update(2);
        play.Restart();
        play.Load();
        // The same field has to come up again, or a player could restart the game until the prize
        // is a good one.
        Assert.Equal((spins, field), (Wheel.GetRetainTimes(), Wheel.StartRoll()));
    }

    [Fact]
    public void Each_treasure_gift_can_be_claimed_once_and_its_compasses_earn_exactly_one_fish()
    {
        using var play = Begin(level: 5);
        // The result is a state: 1 while the event is open, 0 when the clock is before its start,
        // 2 when it is over and 3 in the one call that begins a new round.
        Assert.Equal(1, EndlessTreasure.IsOpenActive());
        play.Clock.Advance(-3600);
        Assert.Equal(0, EndlessTreasure.IsOpenActive());
        play.Clock.Advance(3600);
        var fish = 0;
        while (!EndlessTreasure.IsRewardAll())
        {
            var id = EndlessTreasure.GetCurItemId();
            var coins = Coins;
            var claim = EndlessTreasure.ClaimItem(id, byVideo: false)!;
            // The gift was just claimed, so a second claim of the same id returns null.
            Assert.Null(EndlessTreasure.ClaimItem(id, byVideo: false));
            var won = EndlessRVCtrl.GetRewards(claim.Row).Where(static reward => reward.Item == ItemConst.GoldID).Sum(static reward => reward.Count);
            Assert.Equal(coins + won, Coins);
            if (claim.IsFishWon) fish++;
            // A restart after each gift shows that its claim is saved at once. Otherwise the same
            // gift could be claimed again.
            play.Restart();
            play.Load();
        }
        Assert.Equal((1, true), (fish, AquariumController.IsHaveFish(EndlessTreasure.GetCurFishConfig()!.ID)));
        play.Days(2);
        Assert.Equal(2, EndlessTreasure.IsOpenActive());
        play.Days(5);
        // The items of the tuple are evaluated from left to right, so the first call begins the
        // new round and returns 3, and the second finds it open and returns 1. The gifts and the
        // compasses start from the beginning.
        Assert.Equal((3, 1, 1, 0), (EndlessTreasure.IsOpenActive(), EndlessTreasure.IsOpenActive(), EndlessTreasure.GetCurItemId(),
            EndlessTreasure.GetCurNum(out _)));
    }

    [Fact]
    public void The_treasure_event_continues_at_once_after_the_clock_was_a_year_ahead()
    {
        using var play = Begin(level: 5);
        play.Days(365);
        Assert.Equal(1, EndlessTreasure.IsOpenActive());
        // Claims the first seven gifts in a round that lies a year ahead. After the clock is set
        // back, the won deal lets the next check replace this round by a new one whose first gift
        // needs no waiting.
        for (var gift = 1; gift < 8; gift++) EndlessTreasure.ClaimItem(gift, byVideo: false);
        play.Days(-365);
        Logic.BeginLevel(new());
        Logic.MainLevelPassLevel(new(), new(), new());
        Assert.Equal((3, 1, true), (EndlessTreasure.IsOpenActive(), EndlessTreasure.GetCurItemId(), EndlessTreasure.IsItemCoolDownTimeEnd()));
    }

    [Fact]
    public void A_gift_claimed_while_the_clock_was_ahead_does_not_delay_the_next()
    {
        using var play = Begin(level: 5);
        // Called for its effect, not its result: it opens the event before the clock is moved.
        EndlessTreasure.IsOpenActive();
        play.Days(1);
        for (var gift = 1; gift < 4; gift++) EndlessTreasure.ClaimItem(gift, byVideo: false);
        play.Days(-1);
        Assert.Equal((1, false), (EndlessTreasure.IsOpenActive(), EndlessTreasure.IsItemCoolDownTimeEnd()));
        // The claim of the third gift now lies a day in the future. The fourth must still wait
        // only for its own time from now on, not for an extra day.
        play.Clock.Advance(EndlessTreasure.GetItemConfig(4)!.config.CoolDownTimer);
        Assert.True(EndlessTreasure.IsItemCoolDownTimeEnd());
    }

    /// <summary>Each day, the player wins some deals and plays on all boards. Now and then the game is restarted.</summary>
    [Fact]
    public void In_a_thousand_days_of_mini_games_with_restarts_no_coins_or_fish_are_lost_or_doubled()
    {
        using var play = Begin(wins: 12, level: 5);
        var random = new Random(5);
        // These three are the account of the test. The actions below add what they should bring,
        // and DoAndCheck compares the sums with the game, so a reward that is lost or paid twice
        // shows up right after the action that caused it.
        var (coins, fish, inPig) = (Coins, AquariumController.GetTotalFishCountIncludeCache(), 0);
        for (var day = 0; day < 1000; day++)
        {
            for (var wins = random.Next(7); wins > 0; wins--)
            {
                DoAndCheck(Home);
                DoAndCheck(WinDeal);
            }
            DoAndCheck(Home);
            DoAndCheck(BreakPig);
            DoAndCheck(RescueFish);
            DoAndCheck(Spin);
            DoAndCheck(OpenGift);
            DoAndCheck(BeatShark);
            play.Days(1);
        }

        // Runs an action, restarts the game after about one in 300 of them, and compares the
        // account with the game. The comparison follows the restart, so it also covers saving and
        // loading.
        void DoAndCheck(Action action)
        {
            action();
            if (random.Next(300) == 0)
            {
                // Lets events that are over pay out before the restart, so that Home can enter
                // these coins into the account.
                Home();
                play.Restart();
                play.Load();
            }
            // What is left in a pig whose time is over no longer belongs to the player and counts
            // as 0.
            var held = Pig.CheckInActivity(activeRequired: false) ? Pig.GetCoinCount(withCache: true) : 0;
            Assert.Equal((coins, fish, inPig), (Coins, AquariumController.GetTotalFishCountIncludeCache(), held));
        }

        // Updates the events as the home screen does and takes over the coins they pay without
        // checking the amount. Fish aren't taken over, so a fish that came from here would fail
        // the comparison.
        void Home()
        {
            // Other mini-games also pay out what is left in them when they end.
            var before = Coins;
            var pig = Pig.GetActivityFinishLocalTime();
            Logic.UpdateEvents();
            coins += Coins - before;
            // A different end time means that a new and empty pig has replaced the old one.
            if (pig != Pig.GetActivityFinishLocalTime() || !Pig.CheckInActivity(activeRequired: false)) inPig = 0;
        }

        void WinDeal()
        {
            // Counts the won deal without paying its own reward.
            Logic.PlayerInfoCtrl.OnLevelPass(SolitaireMode.Main, isDraw3: false);
            foreach (var game in new IMiniGameImplement[] { Pig, FishRescue })
            {
                game.OnLevelStart();
                game.OnLevelPass();
            }
            // Each won deal puts 40 coins into the pig until it is full. Without a running pig
            // nothing is added.
            if (Pig.CheckInActivity(activeRequired: false)) inPig = Math.Min(inPig + 40, Pig.MaxCoins);
        }

        void BreakPig()
        {
            // The pig is broken on about one day in four, so it is sometimes full and sometimes
            // lost to the end of its time.
            if (random.Next(4) > 0 || !Pig.CheckInActivity(activeRequired: false)) return;
            coins += inPig;
            Assert.Equal(inPig, Pig.AddReward());
            inPig = 0;
        }

        void RescueFish()
        {
            // Counts a fish only if the claim succeeds.
            if (FishRescue.CheckCanClaim(withCache: true) && FishRescue.ClaimCurReward()) fish++;
        }

        void Spin()
        {
            if (Wheel.GetRetainTimes() == 0) return;
            Wheel.Reset();
            var field = Wheel.StartRoll();
            // Ten seconds are longer than a spin takes, so a single update brings the wheel to a
            // stop.
            Wheel.Update(10);
            Wheel.WheelReward(field);
            // The fields are numbered from 1, but the list starts at 0.
            var prize = Wheel.GetWheelConfigs()[field - 1];
            if (prize.Reward_ItemID == ItemConst.GoldID) coins += prize.Reward_ItemNum;
        }

        void OpenGift()
        {
            // Gifts can be claimed in an open round, whether it has just begun (3) or not (1). The
            // claim returns null if there is nothing to claim now, and then the account stays as
            // it is.
            if (EndlessTreasure.IsOpenActive() is not (1 or 3)
                || EndlessTreasure.ClaimItem(EndlessTreasure.GetCurItemId(), byVideo: true) is not { } gift) return;
            if (gift.IsFishWon) fish++;
            coins += EndlessRVCtrl.GetRewards(gift.Row).Where(static reward => reward.Item == ItemConst.GoldID).Sum(static reward => reward.Count);
        }

        void BeatShark()
        {
            // Skips the meals and puts the small fish into the last column with exactly the
            // strength of the shark, which is just enough to win. The encounter one column further
            // on is the one with the shark.
            if (!FishClash.IsEnabled()) return;
            (FishClash.CurColumnId, FishClash.CurValue) = (FishClash.ColumnCount, FishClash.GetConfig(0)!.last_array);
            Assert.Equal(ClashOutcome.Won, FishClash.ResolveEncounter(FishClash.ColumnCount + 1, 1));
            coins += FishClash.ClaimReward();
        }
    }

    [Theory]
    [InlineData(1), InlineData(-1)]
    public void Starting_the_game_on_a_wrong_date_keeps_the_progress_of_the_clash(int dayOffset)
    {
        using var play = Begin(wins: 100);
        Assert.True(FishClash.IsEnabled());
        Assert.Equal(ClashOutcome.FishEaten, FishClash.ResolveEncounter(1, 1));
        var (value, end) = (FishClash.CurValue, FishClash.EndTime);
        // The first start happens on the wrong date and the second after the clock is right again.
        // Neither may end the round or change its strength or its end.
        foreach (var step in (int[])[dayOffset, -dayOffset])
        {
            play.Days(step);
            play.Restart();
            play.Load();
        }
        Assert.Equal((1, true, value, end), (FishClash.CurRoundId, FishClash.IsEnabled(), FishClash.CurValue, FishClash.EndTime));
    }

    [Fact]
    public void The_small_fish_can_eat_only_fish_in_the_next_column_that_are_not_larger()
    {
        using var play = Begin(wins: 7);
        Assert.True(FishClash.IsEnabled());
        // The small fish has strength 9. The columns hold fish of strengths 9 and 3, then 27 and 8, then 30.
        Assert.Equal((ClashOutcome.None, ClashOutcome.None), (FishClash.ResolveEncounter(2, 1), FishClash.ResolveEncounter(0, 1)));
        // Eating the fish of strength 9 doubles the strength to 18. The second attempt finds its
        // place empty and changes nothing.
        Assert.Equal((ClashOutcome.FishEaten, ClashOutcome.None, 18f),
            (FishClash.ResolveEncounter(1, 1), FishClash.ResolveEncounter(1, 1), FishClash.CurValue));
        play.Restart();
        play.Load();
        // The restart has kept the 18. The fish of strength 8 raises it to 26, the way back to the
        // first column is closed, and the fish of strength 27 is now larger by one, so the round
        // is lost. The skipped fish of strength 3 would have made the difference.
        Assert.Equal((ClashOutcome.FishEaten, ClashOutcome.None, ClashOutcome.Lost),
            (FishClash.ResolveEncounter(2, 2), FishClash.ResolveEncounter(1, 2), FishClash.ResolveEncounter(2, 1)));
        Assert.Equal((0, 0f), (FishClash.CurColumnId, FishClash.CurValue));
        // After a loss both values are 0 until this call starts the same round again with strength
        // 9.
        Assert.True(FishClash.IsEnabled());
        Assert.Equal((1, 9f), (FishClash.CurRoundId, FishClash.CurValue));
    }
}
