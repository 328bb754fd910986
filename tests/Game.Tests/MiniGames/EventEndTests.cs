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
        var belongings = CountBelongings();
        foreach (var (game, isShown) in new (IMiniGameImplement, Func<bool>)[] { (pass, pass.ShowOceanPassBtn), (dice, dice.ShowDiceBtn) })
        {
            Logic.UpdateEvents();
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
        pig.AddCoin(pig.MaxCoins, toCache: true);
        puzzle.StartNewMiniGameCycle();
        puzzle.BD_AddFragment(36, toCache: true);
        var belongings = CountBelongings();
        Logic.UpdateEvents();
        play.Clock.Advance(23 * 3600);
        Logic.UpdateEvents();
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
            play.Clock.Advance((game.GetActivityFinishLocalTime() - play.Clock.Local).TotalSeconds + secondsAfterEnd - 300);
            Logic.BeginLevel(new());
            play.Clock.Advance(300);
            Logic.MainLevelPassLevel(new(), new(), new());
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
        cup.CheckRankListActivity();
        var (coins, prize) = (Coins, cup.GetSelfRankReward());
        Assert.Equal(1, cup.CurrentRoundID);
        Logic.UpdateEvents();
        Assert.Equal((2, 0, coins + prize, true), (cup.CurrentRoundID, cup.GetSelfStarNum(), Coins, prize > 0));
    }

    [Theory]
    [InlineData(300)]
    [InlineData(5000)]
    public void Mini_games_that_began_while_the_clock_was_ahead_continue_when_it_is_corrected(int daysAhead)
    {
        using var play = Begin(wins: 20);
        play.Days(daysAhead);
        Logic.UpdateEvents();
        play.Days(-daysAhead);
        Logic.UpdateEvents();
        foreach (var end in new[] { Logic.MiniGamePigCtrl.GetActivityFinishLocalTime(), Logic.MiniGameSaveFishCtrl.GetActivityFinishLocalTime(),
            Logic.FishClashCtrl.EndTime })
            Assert.InRange((end - play.Clock.Local).TotalDays, .9, 12);
    }

    /// <summary>Older versions saved all times after January 2038 as the last one that fits into 32 bits, so such events were over at once.</summary>
    [Theory]
    [InlineData("2026-12-21 12:00:00")]
    [InlineData("2039-03-07 12:00:00")]
    public void Events_that_an_older_version_started_after_January_2038_are_not_lost(string startTime)
    {
        using var play = Begin(wins: 20, startTime: startTime);
        var (nets, week) = (Logic.MiniGameSaveFishCtrl, Logic.WeeklyChallengeCtrl);
        nets.RecoverSaveData($$"""{"miniGameState":{{(int)MiniGameState.HasFinished}},"startTime":{{int.MaxValue}},"endTime":{{int.MaxValue}}}""");
        week.RecoverSaveData($$"""{"installUtcTime":{{int.MaxValue}},"installWeekMondayLocalTime":{{int.MaxValue}},"activityCycleId":1}""");
        Logic.UpdateEvents();
        Assert.InRange((nets.GetActivityFinishLocalTime() - play.Clock.Local).TotalDays, 10, 11);
        week.OnLoadingBarFinished();
        var cycle = week.CalculateActivityCycleId();
        play.Days(6);
        Assert.Equal(cycle, week.CalculateActivityCycleId());
        play.Days(1);
        Assert.Equal(cycle + 1, week.CalculateActivityCycleId());
    }
}
