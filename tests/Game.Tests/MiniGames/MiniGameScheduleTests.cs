/*
 * Checks when mini-games start and end, how they take turns, and that their prizes are paid
 * exactly once, by calling the controllers under Logic without opening a window. A test starts
 * with Begin, moves the clock with play.Days or play.Clock, and calls Logic.UpdateEvents or wins a
 * deal so that the schedule reacts to the new time. Restart is followed by Load, which brings the
 * game back from its saved state, so whatever is asserted afterwards must have been saved. The
 * last test combines all of this and keeps its own account of the player's belongings.
 */
using Coralby.Economy;
using Coralby.Engine;
using Coralby.Game.Config;
using Coralby.Game.MiniGames;
using Coralby.Game.Player;
using static Coralby.Game.Tests.HeadlessGame;

namespace Coralby.Game.Tests.MiniGames;

public class MiniGameScheduleTests
{
    /// <summary>
    /// This property and the next three ask Logic on each use instead of keeping a reference, so
    /// code that runs after Restart and Load gets the controller that Logic holds by then.
    /// </summary>
    static MiniGamePuzzleCtrl Puzzle => Logic.MiniGamePuzzleCtrl;

    static MiniGameDiceCtrl Dice => Logic.MiniGameDiceCtrl;

    static MiniGameBingoCtrl Bingo => Logic.MiniGameBingoCtrl;

    static MiniGameOceanPassCtrl OceanPass => Logic.MiniGameOceanPassCtrl;

    /// <summary>
    /// Processes the experience right after the win. In the test of a thousand days both steps fall
    /// between the same two counts, so whatever a new level pays is part of the expected amount.
    /// </summary>
    static void WinAndLevelUp()
    {
        GameSimulation.Win();
        Logic.PlayerInfoCtrl.ProcessExpForLevelUp(isOnlyCheckLevelUp: false);
    }

    /// <summary>
    /// The games follow each other as Puzzle, Dice, Bingo and then Puzzle again. Without the dice,
    /// the turn passes from Puzzle straight to Bingo. If all three are disabled, each turn yields
    /// None.
    /// </summary>
    [Theory]
    [InlineData("", "Puzzle Dice Bingo Puzzle")]
    [InlineData("MiniGameDice_DisableTemporary", "Puzzle Bingo Puzzle Bingo")]
    [InlineData("MiniGamePuzzle_DisableTemporary MiniGameDice_DisableTemporary MiniGameBingo_DisableTemporary", "None None None None")]
    public void Mini_games_take_turns_and_disabled_ones_are_skipped(string disabledGames, string expectedGames)
    {
        using var play = Begin(wins: 20);
        // Turns the names into settings with the value "1". Removing empty entries matters for the
        // first row: an empty string then gives no settings at all instead of one with an empty
        // key.
        FeatureConfigMgr.RewriteValueByOtaConfig(disabledGames.Split(' ', StringSplitOptions.RemoveEmptyEntries)
            .ToDictionary(static key => key, static key => new FeatureConfig(key, "1")));
        var seen = new List<MiniGameOneByOneType>();
        for (var turn = 0; turn < 4; turn++)
        {
            // Repeated updates on the same day must not pass the turn on.
            for (var visit = 0; visit < 3; visit++) Logic.UpdateEvents();
            seen.Add(Logic.MiniGameOneByOneCtrl.GetCurMiniGameType());
            // At most one of the three may run at a time. Zero is allowed for the row in which all
            // are disabled.
            Assert.InRange(new[] { Puzzle.CheckInActivity(true), Dice.CheckInActivity(), Bingo.CheckInActivity() }
                .Count(static isRunning => isRunning), 0, 1);
            // Ten days are enough for the current game to end. The update runs twice, so that
            // ending one game and starting the next may take separate calls.
            play.Days(10);
            Logic.UpdateEvents();
            Logic.UpdateEvents();
        }
        Assert.Equal(expectedGames, string.Join(' ', seen));
    }

    [Fact]
    public void All_mini_games_continue_after_the_clock_was_a_year_ahead()
    {
        using var play = Begin(wins: 20);
        play.Days(365);
        // Lets events start and save dates that lie a year ahead. The result is not needed. These
        // 12 days and the 365 before them add up to the 377 that are taken back below.
        FindRunningGames(dayCount: 12);
        play.Days(-377);
        var seen = FindRunningGames(dayCount: 30);
        Assert.Equal(["Bingo", "Dice", "Pass", "Puzzle"], seen);

        // Wins one deal a day and collects the names of the games found running. The sorted set
        // drops repeats and fixes the order, so the result does not depend on which game came
        // first.
        SortedSet<string> FindRunningGames(int dayCount)
        {
            var running = new SortedSet<string>();
            for (var day = 0; day < dayCount; day++)
            {
                Win();
                foreach (var (name, isOn) in new[] { ("Puzzle", Puzzle.CheckInActivity(true)), ("Dice", Dice.CheckInActivity()),
                    ("Bingo", Bingo.CheckInActivity()), ("Pass", OceanPass.CheckInActivity()) })
                    if (isOn) running.Add(name);
                play.Days(1);
            }
            return running;
        }
    }

    /// <summary>
    /// Both wrong times are later than the corrected one, by 31 days and by 8 hours. Events begun
    /// under the wrong time then seem to start in the future and must run all the same.
    /// </summary>
    [Theory]
    [InlineData("2027-01-24 12:00:00")]
    [InlineData("2026-12-24 20:00:00")]
    public void Mini_games_continue_when_the_clock_is_corrected(string wrongTime)
    {
        using var play = Begin(wins: 20, startTime: wrongTime);
        Logic.UpdateEvents();
        play.SetClock("2026-12-24 12:00:00");
        Win();
        Assert.Equal((true, true, true),
            (OceanPass.CheckInActivity(), Puzzle.CheckInActivity(true), Logic.collectMissionCtrl.CheckInMission(false, true)));
    }

    /// <summary>From 19 January 2038 on, seconds need more than 32 bits.</summary>
    [Theory]
    [InlineData("2038-01-16 12:00:00")]
    [InlineData("2039-03-05 12:00:00")]
    public void Days_and_events_still_begin_after_January_2038(string startTime)
    {
        // The first start date crosses 19 January within the seven days, the second lies wholly
        // beyond it.
        using var play = Begin(wins: 20, level: 5, startTime: startTime);
        var (hunts, weeks, seen) = (new List<DateTime>(), new SortedSet<int>(), new SortedSet<string>());
        for (var day = 1; day <= 7; day++)
        {
            Logic.UpdateEvents();
            Assert.Equal(day, Logic.AppService.PlayDay);
            hunts.Add(Logic.collectMissionCtrl.GetEndLocalTime());
            weeks.Add(Logic.WeeklyChallengeCtrl.CalculateActivityCycleId());
            // An event needs to run on only one of the seven days to be noted, since they need not
            // all run at once.
            foreach (var (name, isOn) in new[] { ("nets", Logic.MiniGameSaveFishCtrl.CheckInActivity(activeRequired: false)),
                ("pass", OceanPass.CheckInActivity()),
                ("pig", Logic.MiniGamePigCtrl.CheckInActivity(activeRequired: false)), ("clash", Logic.FishClashCtrl.IsEnabled()),
                ("treasure", Logic.endlessRVCtrl.IsOpenActive() == 1) })
                if (isOn) seen.Add(name);
            Win(3);
            play.Days(1);
            // Restarting each day sends the dates through the saved game as well, not just through
            // memory.
            play.Restart();
            play.Load();
        }
        // The clock now stands seven days after the start. For day 1 this gives today minus 6
        // days, the morning after the first day, so each hunt must end at four o'clock on the
        // following morning.
        Assert.Equal(Enumerable.Range(1, 7).Select(day => play.Clock.Today.AddDays(day - 7).AddHours(4)), hunts);
        Assert.Equal(["clash", "nets", "pass", "pig", "treasure"], seen);
        // Both start dates are Saturdays, so the seven days reach into a second week and must
        // yield two cycle numbers.
        Assert.Equal([1, 2], weeks);
    }

    [Fact]
    public void Five_wins_a_day_complete_the_picture_and_bring_its_fish()
    {
        using var play = Begin(wins: 20);
        Logic.UpdateEvents();
        // Read while the puzzle is running, to be compared after its last box is claimed.
        var fish = Puzzle.GetCurEasyConfig()!.config.FishRewardId;
        var order = Puzzle.SaveData.fragmentIdOrderList;
        // Sorted, the list must be exactly 1 to 36, so no piece is missing or comes twice. The
        // first piece must also belong to the key area.
        Assert.Equal(Enumerable.Range(1, 36), order.Order());
        Assert.Contains(order[0], Puzzle.GetCurEasyConfig()!.keyAreaIds);
        // Allows nine days with up to 45 wins, but stops as soon as the puzzle is over.
        for (var day = 0; day < 9 && Puzzle.CheckInActivity(true); day++)
        {
            for (var win = 0; win < 5; win++) WinAndLevelUp();
            Logic.UpdateEvents();
            play.Days(1);
        }
        Assert.Equal(36, Puzzle.GetFragmentCount(addCache: true));
        for (var box = 0; box < 3; box++) Assert.True(Puzzle.ClaimCurReward());
        Assert.True(Logic.AquariumController.IsHaveFish(fish));
        Assert.Equal(1, Puzzle.GetFinishedPuzzleCount());
        // The error has to be announced before the call that logs it. A fourth claim must fail,
        // since the puzzle has three boxes.
        play.ExpectError("The puzzle's box");
        Assert.False(Puzzle.ClaimCurReward());
    }

    [Fact]
    public void Each_puzzle_offers_the_same_fish_and_each_ocean_pass_the_next()
    {
        using var play = Begin(wins: 20);
        var (pictures, ladders) = (new List<int>(), new List<int>());
        for (var cycle = 0; cycle < 4; cycle++)
        {
            Puzzle.StartNewMiniGameCycle();
            OceanPass.StartNewMiniGameCycle();
            // The next cycle has to follow from the saved game. The fourth pass returns to the
            // fish of the first, as there are three ladders.
            play.Restart();
            play.Load();
            pictures.Add(Puzzle.GetCurEasyConfig()!.config.FishRewardId);
            ladders.Add(OceanPass.CurPassConfig.FinalRewardId3);
        }
        Assert.Equal([40205, 40205, 40205, 40205], pictures);
        Assert.Equal([40218, 40219, 40220, 40218], ladders);
    }

    /// <summary>The pause between two ocean passes ends at four o'clock, to the second.</summary>
    [Fact]
    public void The_next_ocean_pass_begins_at_its_time()
    {
        using var play = Begin(wins: 20);
        OceanPass.StartNewMiniGameCycle();
        var morning = OceanPass.GetActivityFinishLocalTime().AddDays(1);
        foreach (var seconds in new[] { -3600, -2, 2 })
        {
            // The offset counts from the morning and not from the previous turn, because the time
            // still missing is worked out anew. The clock stands one hour before, two seconds
            // before and two seconds after four o'clock, and only the last finds a running pass.
            play.Clock.Advance((morning - play.Clock.Local).TotalSeconds + seconds);
            Logic.UpdateEvents();
            Assert.Equal(seconds > 0, OceanPass.CheckInActivity());
        }
    }

    [Fact]
    public void One_win_a_day_opens_the_first_box_of_a_puzzle_before_its_time_is_over()
    {
        using var play = Begin(wins: 20);
        Logic.UpdateEvents();
        for (var day = 0; day < 8; day++)
        {
            // The day passes before the win, so the eighth win comes eight days after the start,
            // and the puzzle must still be running then.
            play.Days(1);
            Assert.True(Puzzle.CheckInActivity(activeRequired: true));
            Logic.BeginLevel(new());
            // A piece is collected only if the deal offers one. OnLevelPass comes after it, as it
            // books what was collected during the deal.
            if (Puzzle.CheckHasFragmentOnEnterLevel()) Puzzle.AddFragmentInLevel();
            Puzzle.OnLevelPass(times: 1);
            Logic.UpdateEvents();
        }
        Assert.True(Puzzle.CheckCanClaimReward());
    }

    [Fact]
    public void A_reward_multiplier_never_gives_more_puzzle_pieces_than_the_picture_needs()
    {
        using var play = Begin(wins: 20);
        Logic.UpdateEvents();
        Puzzle.BD_AddFragment(34, toCache: false);
        Logic.BeginLevel(new());
        Puzzle.AddFragmentInLevel();
        Puzzle.OnLevelPass(times: 3);
        // One piece times three would make 37 with the 34 already placed. Only 2 reach the cache,
        // the total stops at 36, and the next deal offers no further piece.
        Assert.Equal((36, 2, false), (Puzzle.GetFragmentCount(addCache: true), Puzzle.GetFragmentCountOnlyCache(), Puzzle.CheckHasFragmentOnEnterLevel()));
    }

    [Fact]
    public void At_most_three_dice_rolls_in_a_row_bring_nothing()
    {
        using var play = Begin(wins: 20);
        Dice.StartNewMiniGameCycle();
        Dice.BD_AddDice(1000);
        var empty = 0;
        for (var roll = 0; roll < 1000; roll++)
        {
            var steps = Dice.RollDice(out var block);
            // A roll moves at least one step and never a full round, so it cannot end on the block
            // where it began.
            Assert.InRange(steps, 1, Dice.BlockCount - 1);
            // Updates the run and checks it in one go. Two empty rolls and then a prize give 1, 2
            // and 0, while a fourth empty roll in a row would give 4 and fail.
            Assert.InRange(empty = block is { RewardId: > 0 } ? 0 : empty + 1, 0, 3);
            Dice.CheckTempMove();
        }
    }

    [Fact]
    public void Each_bingo_ball_and_card_pays_once_however_often_the_player_draws()
    {
        using var play = Begin(wins: 20);
        Bingo.StartNewMiniGameCycle();
        Bingo.BD_AddBall(500);
        var (coins, fish, cards) = (Coins, Bingo.GetFishID(), 0);
        for (var draw = 0; draw < 200; draw++)
        {
            // NextBall returns null when nothing can be drawn. The loop goes on regardless, so
            // draws after the end of the event are covered too and must pay nothing.
            if (Bingo.NextBall() is not { } ball) continue;
            Assert.InRange(ball.ballNum, 1, 75);
            // The number must be in the list of drawn balls exactly once, so no ball is drawn
            // twice on a card.
            Assert.Single(Bingo.SaveData.bingoBallList, ball.ballNum);
            coins += ball.coin + ball.finalCoin;
            if (!ball.nextMap) continue;
            cards++;
            // A won card blocks further draws until FixBingoState is called, and a restart must
            // not lift that block.
            Assert.Null(Bingo.NextBall());
            play.Restart();
            play.Load();
            Assert.Null(Bingo.NextBall());
            Bingo.FixBingoState();
        }
        Assert.Equal((4, coins, 1, false), (cards, Coins, Logic.AquariumController.GetTotalFishCountByFishId(fish), Bingo.CheckInActivity()));
        Bingo.TryFinishedCurBingo();
        Assert.True(Bingo.NeedShowEndUI());
    }

    [Fact]
    public void When_keys_unlock_several_pass_tiers_the_player_sees_the_last_one_unlock()
    {
        using var play = Begin(wins: 20);
        OceanPass.StartNewMiniGameCycle();
        OceanPass.BD_AddTempKey(6);
        // Six keys would pay for three tiers, 1 + 2 + 2, with one left over. Only two are unlocked
        // here, so the third can still be unlocked before the player's eyes, which is why its
        // progress reads "0/2".
        OceanPass.FixUnlockReward();
        // The tiers cost 1, 2, 2 and 2 keys.
        Assert.Equal((2, true, "0/2"), (OceanPass.CurPassRewardIndex, OceanPass.CanEnterNextReward(), OceanPass.GetCurRewardProgressStr()));
        OceanPass.CleanTempKey();
        // The third tier takes two more keys, so one of the six remains.
        OceanPass.UnlockNextReward();
        Assert.Equal((3, (1, 0, 1)), (OceanPass.CurPassRewardIndex, OceanPass.GetKey()));
        var tiers = OceanPass.CurPassConfig.RewardIds;
        // For the free and the video reward alike, the first claim succeeds, a second one for the
        // same tier fails, and the fourth tier is still locked.
        foreach (var claim in new Func<int, bool>[] { OceanPass.ClaimFreeReward, OceanPass.ClaimRvReward })
            Assert.Equal((true, false, false), (claim(tiers[0]), claim(tiers[0]), claim(tiers[3])));
    }

    [Fact]
    public void In_a_thousand_days_with_restarts_at_any_moment_nothing_is_lost_or_paid_twice()
    {
        using var play = Begin(wins: 20);
        // The fixed seed repeats the same wins and restarts on each run, so a failure can be
        // reproduced.
        var random = new RandomGenerator(19);
        // These four variables are the test's own account. They grow by what the controllers
        // announce, and only the end compares them with what the player really has.
        var (coins, diamonds, fish, wands) = (Coins, Diamonds, Fish(), CountWands());
        for (var day = 0; day < 1000; day++)
        {
            for (var win = random.Next(7); win > 0; win--)
            {
                // The expected amounts include whatever deals and finished mini-games pay, so that only the prizes of running mini-games are checked.
                var (before, gems, swarm, magic) = (Coins, Diamonds, Fish(), CountWands());
                WinAndLevelUp();
                coins += Coins - before;
                diamonds += Diamonds - gems;
                fish += Fish() - swarm;
                wands += CountWands() - magic;
                RestartAtRandom();
                Play();
            }
            play.Days(1);
        }
        Assert.Equal((coins, diamonds, fish, wands), (Coins, Diamonds, Fish(), CountWands()));
        // Makes sure that many prizes were won, because the comparison above would also hold if no
        // game had ever started.
        Assert.True(fish > 30, $"{fish}");

        static int Fish() => Logic.AquariumController.GetTotalFishCountIncludeCache();
        static int CountWands() => Logic.PlayerPropertyCtrl.GetItemCount(ItemConst.MagicStick, isAddTemp: true);

        void Play()
        {
            var puzzle = Puzzle.SaveData;
            Assert.True(puzzle.gotFragmentCount >= 0 && puzzle.TotalFragmentCount <= 36 && Dice.SaveData.diceCount >= 0
                && Bingo.SaveData.bingoBallCount >= 0
                && OceanPass.GetKey().Credited >= 0);
            while (Puzzle.CheckCanClaimReward())
            {
                // The expected rewards are read before the claim, since afterwards the data would
                // be about the next box.
                ExpectRewards(Puzzle.GetCurRewardData()!);
                Puzzle.ClaimCurReward();
                RestartAtRandom();
            }
            // RollDice returns 0 when there is nothing left to roll, which ends the loop.
            while (Dice.CheckInActivity() && Dice.RollDice(out var block) > 0)
            {
                ExpectBlockReward(block);
                // A block of this kind moves the penguin on by RewardNum steps. It may land on
                // another such block, hence the loop. The block itself adds nothing to the
                // account, only the place where the move ends.
                while (Dice.GetCurBlockConfig() is { RewardId: ItemConst.MiniGameDiceMove } forward) ExpectBlockReward(Dice.MoveStep(forward.RewardNum,
                    isAddTemp: true));
                Dice.CleanTemp();
                RestartAtRandom();
            }
            for (var box = 1; box <= 3; box++) ExpectRewards(Dice.ClaimFinalReward(box));
            Bingo.CleanTemp();
            while (Bingo.CheckInActivity() && Bingo.NextBall() is { } ball)
            {
                coins += ball.coin + ball.finalCoin;
                diamonds += ball.diamond + ball.finalDiamond;
                if (ball.fishId > 0) ExpectRewards([new(ball.fishId, 1)]);
                RestartAtRandom();
                // Has to follow each ball, after a possible restart as well, because a won card
                // would otherwise allow no further draw and end the loop early.
                Bingo.FixBingoState();
            }
            OceanPass.FixUnlockReward();
            RestartAtRandom();
            OceanPass.CalcAndUnlockMostReward();
            // Tries all tiers on each visit. Locked or already claimed ones return false and add
            // nothing, so a second payment would show up as a difference at the end.
            foreach (var tier in OceanPass.GetCurPassRewardItemData().Select(static item => item.rewardConfig))
            {
                if (OceanPass.ClaimFreeReward(tier.Id)) ExpectRewards([new(tier.FreeRewardId, tier.FreeRewardNum)]);
                // A restart may fall between the two claims of one tier, so each has to be saved
                // on its own.
                RestartAtRandom();
                if (OceanPass.ClaimRvReward(tier.Id))
                    ExpectRewards([new(tier.RVRewardId1, tier.RVRewardNum1), new(tier.RVRewardId2, tier.RVRewardNum2)]);
            }
            if (OceanPass.CanGetFinalReward())
            {
                // The configuration is kept before the claim, which happens only while the list
                // below is being built. The fish's number is the claim's own return value.
                var pass = OceanPass.CurPassConfig;
                ExpectRewards([new(pass.FinalRewardId1, pass.FinalRewardNum1), new(pass.FinalRewardId2, pass.FinalRewardNum2),
                    new(OceanPass.ClaimFinalReward(), 1)]);
            }
        }

        void ExpectBlockReward(MiniGameDiceBlockConfig? block)
        {
            if (block is { RewardId: > 0 }) ExpectRewards([new(block.RewardId, block.RewardNum)]);
        }

        // Adds rewards to the expected amounts. A fish counts as one whatever its Count says, and
        // items that are none of these four kinds are ignored, as the test does not follow them.
        void ExpectRewards(IEnumerable<CommonRewardItemData> rewards)
        {
            foreach (var reward in rewards)
                if (reward.ID == ItemConst.GoldID) coins += reward.Count;
                else if (reward.ID == ItemConst.Diamond) diamonds += reward.Count;
                else if (reward.ID == ItemConst.MagicStick) wands += reward.Count;
                else if (ItemHelper.GetItemClass(reward.ID) == ItemClass.eFish) fish++;
        }

        void RestartAtRandom()
        {
            // Restarts only when the draw is 0, about once in 1500 calls. The callers place it
            // between single payments, where an unsaved claim would be lost or paid again.
            if (random.Next(1500) > 0) return;
            play.Restart();
            play.Load();
        }
    }
}
