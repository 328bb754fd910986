/*
 * Checks what timed events keep, pay or lose when their time runs out, and that a clock that is
 * wrong for a while doesn't ruin them. Each test begins a headless game, starts events through
 * their controllers or through Logic.UpdateEvents, moves the simulated clock and lets the events
 * notice the new time by another update, a won deal or a restart. Where the exact end matters, the
 * clock is moved relative to GetActivityFinishLocalTime, so the test doesn't depend on how long
 * the event lasts.
 */
using Coralby.Game.MiniGames;
using static Coralby.Game.Tests.HeadlessGame;

namespace Coralby.Game.Tests.MiniGames;

/// <summary>Tests events that end while the player isn't looking at them.</summary>
public class EventEndTests
{
    [Fact]
    public void What_is_left_of_the_pass_and_the_dice_can_be_used_for_a_day_after_their_end_and_is_then_lost()
    {
        using var play = Begin(wins: 20);
        var (pass, dice, bingo) = (Logic.MiniGameOceanPassCtrl, Logic.MiniGameDiceCtrl, Logic.MiniGameBingoCtrl);
        foreach (var game in new IMiniGameImplement[] { pass, dice, bingo }) game.StartNewMiniGameCycle();
        pass.BD_AddTempKey(pass.GetCurPassNeedKeys());
        dice.BD_AddDice(300);
        bingo.BD_AddBall(300);
        // Counted after the keys, dice and balls were added, so a later payout for any of these
        // leftovers would show up as a difference.
        var belongings = CountBelongings();
        foreach (var (game, isShown) in new (IMiniGameImplement, Func<bool>)[] { (pass, pass.ShowOceanPassBtn), (dice, dice.ShowDiceBtn) })
        {
            Logic.UpdateEvents();
            // The step is measured from the current time, so the second turn lands 23 hours after
            // the end of the dice, however far the first turn has already moved the clock.
            play.Clock.Advance((game.GetActivityFinishLocalTime() - play.Clock.Local).TotalSeconds + 23 * 3600);
            Assert.True(isShown());
        }
        play.Days(20);
        Logic.UpdateEvents();
        Assert.Equal((belongings, 0, false), (CountBelongings(), pass.GetKey().Credited, dice.ShowDiceBtn()));

        static (int, int, int) CountBelongings() => (Coins, Diamonds, Logic.AquariumController.GetTotalFishCountIncludeCache());
    }

    [Fact]
    public void Coins_in_the_piggy_bank_and_closed_boxes_of_the_puzzle_are_lost_after_their_time()
    {
        using var play = Begin(wins: 20);
        var (pig, puzzle) = (Logic.MiniGamePigCtrl, Logic.MiniGamePuzzleCtrl);
        pig.StartNewMiniGameCycle();
        // Fills the pig to its limit, but nobody breaks it, so these coins must never reach the
        // player.
        pig.AddCoin(pig.MaxCoins, toCache: true);
        puzzle.StartNewMiniGameCycle();
        puzzle.BD_AddFragment(36, toCache: true);
        var belongings = CountBelongings();
        Logic.UpdateEvents();
        play.Clock.Advance(23 * 3600);
        Logic.UpdateEvents();
        // At this point 23 hours have passed since the last update, and the boxes earned by the 36
        // fragments can still be claimed. Only the 20 days below take them away.
        Assert.True(puzzle.CheckCanClaimReward());
        play.Days(20);
        Logic.UpdateEvents();
        Assert.Equal((belongings, false), (CountBelongings(), puzzle.CheckCanClaimReward()));

        static (int, int) CountBelongings() => (Coins, Logic.AquariumController.GetTotalFishCountIncludeCache());
    }

    [Theory]
    [InlineData(-60, 1)]
    [InlineData(60, 0)]
    public void Only_a_deal_that_is_won_before_an_event_ends_counts_for_it(int secondsAfterEnd, int countedDeals)
    {
        using var play = Begin(wins: 20);
        var (pass, dice, bingo) = (Logic.MiniGameOceanPassCtrl, Logic.MiniGameDiceCtrl, Logic.MiniGameBingoCtrl);
        foreach (var game in new IMiniGameImplement[] { pass, dice, bingo })
        {
            game.StartNewMiniGameCycle();
            // Leaves room for a deal of 300 seconds. With -60 the deal begins 360 seconds before
            // the end and is won 60 seconds before it, so it counts. With 60 it begins 240 seconds
            // before the end, but is won 60 seconds after it, so it doesn't.
            play.Clock.Advance((game.GetActivityFinishLocalTime() - play.Clock.Local).TotalSeconds + secondsAfterEnd - 300);
            Logic.BeginLevel(new());
            play.Clock.Advance(300);
            Logic.MainLevelPassLevel(new(), new(), new());
            // Each game records a won deal in a different place. For the pass, the credited and
            // the temporary keys are added up, so it doesn't matter whether the key has been
            // credited yet.
            Assert.Equal(countedDeals, game == pass ? pass.GetKey().Credited + pass.GetKey().Temp : game == dice ? dice.SaveData.finishLevelCount
                : bingo.SaveData.levelIndex);
        }
    }

    /// <summary>The home screen checks an event only in the second in which its countdown ends. The next check comes with the next deal.</summary>
    [Fact]
    public void A_mini_game_ends_in_the_exact_second_in_which_its_time_runs_out()
    {
        using var play = Begin(wins: 20);
        var (puzzle, pass, dice, bingo, nets) =
            (Logic.MiniGamePuzzleCtrl, Logic.MiniGameOceanPassCtrl, Logic.MiniGameDiceCtrl, Logic.MiniGameBingoCtrl, Logic.MiniGameSaveFishCtrl);
        foreach (var (game, isShown) in new (IMiniGameImplement, Func<bool>)[]
        {
            (puzzle, () => puzzle.CheckInActivity(activeRequired: false)), (pass, pass.ShowOceanPassBtn), (dice, dice.ShowDiceBtn), (bingo, bingo.ShowBingoBtn),
            (nets, () => nets.CheckInActivity(activeRequired: false)),
        })
        {
            game.StartNewMiniGameCycle();
            Assert.True(isShown());
            play.Clock.Advance((game.GetActivityFinishLocalTime() - play.Clock.Local).TotalSeconds + .5);
            // One update has to be enough, because the home screen wouldn't check again.
            Logic.UpdateEvents();
            Assert.False(isShown(), $"{game} still runs");
        }
    }

    [Fact]
    public void The_next_star_cup_begins_when_the_prize_of_the_last_is_claimed()
    {
        using var play = Begin(wins: 8);
        Logic.UpdateEvents();
        Win(3);
        var cup = Logic.StarRankCtrl;
        play.Days(2.5);
        // Ends the round without starting the next one: the round is still 1 below, and its prize
        // can be read. It has to be read before UpdateEvents, which claims it and resets the stars
        // to 0.
        cup.CheckRankListActivity();
        var (coins, prize) = (Coins, cup.GetSelfRankReward());
        Assert.Equal(1, cup.CurrentRoundID);
        Logic.UpdateEvents();
        // The check for a prize above 0 keeps the comparison of the coins from passing when
        // nothing was paid.
        Assert.Equal((2, 0, coins + prize, true), (cup.CurrentRoundID, cup.GetSelfStarNum(), Coins, prize > 0));
    }

    [Theory]
    [InlineData(300)]
    [InlineData(5000)]
    public void Mini_games_that_began_while_the_clock_was_ahead_continue_when_it_is_corrected(int daysAhead)
    {
        using var play = Begin(wins: 20);
        play.Days(daysAhead);
        // Events that begin here get end times that lie hundreds or thousands of days ahead once
        // the clock is set back. The win below has to bring them back to between .9 and 22 days
        // from the corrected time.
        Logic.UpdateEvents();
        play.Days(-daysAhead);
        Win();
        foreach (var end in new[] { Logic.MiniGamePigCtrl.GetActivityFinishLocalTime(), Logic.MiniGameSaveFishCtrl.GetActivityFinishLocalTime(),
            Logic.FishClashCtrl.EndTime })
            Assert.InRange((end - play.Clock.Local).TotalDays, .9, 22);
    }

    /// <summary>When a computer starts, its clock may be years behind for a moment.</summary>
    [Fact]
    public void A_start_with_a_clock_that_is_behind_ends_no_event()
    {
        using var play = Begin(wins: 20, level: 5);
        Logic.UpdateEvents();
        GameSimulation.Win();
        var before = GetProgress();
        foreach (var time in new[] { "2010-01-01 00:01:00", "2026-12-24 13:00:00" })
        {
            play.SetClock(time);
            play.Restart();
            play.Load();
            Logic.UpdateEvents();
        }
        // Compared only after the second start, so neither the early date nor the jump forward
        // from it may have ended or renewed an event.
        Assert.Equal(before, GetProgress());

        // Combines end times with stars, items, fragments and coins, partly including what is
        // still in a cache. An event that was restarted and an amount that was lost would both
        // change the result. Tuples are compared by value, even as an object.
        static object GetProgress() => (Logic.StarRankCtrl.GetStarRankState(), Logic.StarRankCtrl.GetSelfStarNum(),
            Logic.collectMissionCtrl.GetEndLocalTime(), Logic.collectMissionCtrl.GetUnClaimItemCount(includeCache: true, forView: false),
            Logic.MiniGameSaveFishCtrl.GetActivityFinishLocalTime(), Logic.MiniGamePuzzleCtrl.GetFragmentCount(addCache: true),
            Logic.MiniGameOceanPassCtrl.GetActivityFinishLocalTime(), Logic.MiniGamePigCtrl.GetCoinCount(withCache: true),
            Logic.endlessRVCtrl.GetActivityFinishLocalTime());
    }

    [Fact]
    public void A_deal_won_while_the_clock_is_years_behind_ends_no_event()
    {
        using var play = Begin(wins: 20, level: 5);
        Logic.UpdateEvents();
        var before = GetEndTimes();
        play.SetClock("2010-01-01 00:01:00");
        Win();
        play.SetClock("2026-12-24 13:00:00");
        Logic.UpdateEvents();
        Assert.Equal(before, GetEndTimes());

        // Holds only end times, because the win between the two calls rightly changes the amounts.
        static DateTime[] GetEndTimes() =>
        [
            Logic.StarRankCtrl.GetEndTimePoint(), Logic.collectMissionCtrl.GetEndLocalTime(), Logic.MiniGameSaveFishCtrl.GetActivityFinishLocalTime(),
            Logic.MiniGamePuzzleCtrl.GetActivityFinishLocalTime(), Logic.MiniGameOceanPassCtrl.GetActivityFinishLocalTime(),
            Logic.MiniGamePigCtrl.GetActivityFinishLocalTime(), Logic.endlessRVCtrl.GetActivityFinishLocalTime(),
        ];
    }

    /// <summary>Older versions saved all times after January 2038 as the last one that fits into 32 bits, which is on a Tuesday.</summary>
    [Theory]
    [InlineData("2026-12-21 12:00:00")]
    [InlineData("2039-03-07 12:00:00")]
    public void Weeks_that_an_older_version_counted_from_January_2038_begin_on_Mondays(string startTime)
    {
        using var play = Begin(wins: 20, startTime: startTime);
        var week = Logic.WeeklyChallengeCtrl;
        // Both times are the last second that fits into 32 bits. Weeks counted from it without a
        // correction would begin on a Tuesday.
        week.RecoverSaveData($$"""{"installUtcTime":{{int.MaxValue}},"installWeekMondayLocalTime":{{int.MaxValue}},"activityCycleId":1}""");
        week.OnLoadingBarFinished();
        var cycle = week.CalculateActivityCycleId();
        // Both start times are Mondays at noon, one before and one after January 2038. Six days
        // later it is Sunday and still the same week, and one more day leads to the next Monday
        // and the next cycle.
        play.Days(6);
        Assert.Equal(cycle, week.CalculateActivityCycleId());
        play.Days(1);
        Assert.Equal(cycle + 1, week.CalculateActivityCycleId());
    }
}
