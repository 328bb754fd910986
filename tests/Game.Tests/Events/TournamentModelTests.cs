/*
 * Tests the star tournament, which runs in rounds against computer opponents, through the `Logic`
 * of a headless game. `CheckRankListActivity` opens a round, won deals add stars to it, and
 * `ClaimActivityEndReward` pays for it once its time is over, after which the next check opens the
 * following round. Time passes only through `play.Days` and `play.SetClock`, so the order of clock
 * changes, checks and wins is what each test is about. Two tests go below that level: one settles
 * a single `AIData` and one loads a handmade saved round.
 */
using Coralby.Engine;
using Coralby.Game.Config;
using Coralby.Game.Events;
using static Coralby.Game.Tests.HeadlessGame;

namespace Coralby.Game.Tests.Events;

public class TournamentModelTests
{
    static StarRankCtrl Tournament => Logic.StarRankCtrl;

    /// <summary>
    /// Announces each deal with `OnPlay` before winning it, as the tournament has to know that a
    /// deal has begun. Each win is worth three stars in these tests, so `Win(4)` gives 12.
    /// </summary>
    static void Win(int deals = 1)
    {
        for (; deals > 0; deals--)
        {
            Tournament.OnPlay();
            HeadlessGame.Win();
        }
    }

    [Theory]
    [InlineData(44, 0)]
    [InlineData(45, 1)]
    [InlineData(135, 2)]
    [InlineData(600, 7)]
    [InlineData(900, 7)]
    public void An_opponent_wins_stars_as_time_goes_by_until_they_leave(int seconds, int stars)
    {
        var begins = new DateTime(2026, 12, 24, 12, 0, 0);
        // Two stars in 180 seconds make one star in 90. Halves are rounded up: 44 seconds give
        // 0.49 and so 0 stars, 45 give 0.5 and so 1, and 135 give 1.5 and so 2. Play stops after
        // 600 seconds (6.67, so 7 stars), which is why 900 seconds give no more.
        var opponent = new AIData { config = new() { onePlayGainStarNum = 2, onePlayTakeSeconds = 180 }, expectiveActiveTime = 600 };
        opponent.StartActive(begins);
        opponent.ProcessSettlement(begins.AddSeconds(seconds), 0);
        // Settling again for the same moment must not add the same stars twice.
        opponent.ProcessSettlement(begins.AddSeconds(seconds), 1);
        // The opponent is still active at exactly 600 seconds and has left only after that.
        Assert.Equal((stars, seconds <= 600), (opponent.currentActivityTotalStarCount, opponent.isActive));
    }

    [Fact]
    public void An_opponent_without_a_configured_speed_plays_at_an_average_speed()
    {
        using var play = Begin(wins: 8);
        // The empty entry must be in place before the round starts, so that opponent 1 enters it
        // without a speed of its own.
        ConfigManager.GetStarRankAIConfigData()[0] = new(1, []);
        Tournament.StartNewActivity();
        Assert.InRange(Tournament.GetActiveOpponents().Find(static entry => entry.Opponent.id == 1).Opponent.config.onePlayTakeSeconds, 150, 360);
    }

    [Fact]
    public void When_players_have_equal_stars_the_one_who_got_them_first_ranks_higher()
    {
        using var play = Begin(wins: 8);
        var noon = new DateTime(2026, 12, 24, 12, 0, 0);
        // Each pair holds the stars and the hour at which they were reached. The player has 10
        // stars since 11:00, so comes after the opponent with 12 and the one who had 10 at 10:00,
        // but before the one who got there at 12:00. That makes third place.
        var opponents = new[] { (12, 9), (10, 10), (10, 12), (7, 9) }.Select((starsAndHour, index) => new AIData
        {
            id = index + 1, currentActivityTotalStarCount = starsAndHour.Item1,
            lastTotalStarNumUpdateTimeStamp = noon.AddHours(starsAndHour.Item2 - 12).Ticks,
        });
        var round = new StarRankRecordData
        {
            roundID = 3, activityStartTimePoint = noon.AddHours(-5), activityEndTimePoint = noon.AddHours(20), lastSettlementTimePoint = noon.AddMinutes(-1),
            allAIRankedList = [.. opponents], selfStarNum = 10, lastStarNumUpdateTimeStamp = noon.AddHours(-1).Ticks,
        };
        Assert.True(Tournament.RecoverSaveData(Json.Write(round)));
        Assert.Equal(3, Tournament.GetSelfRank());
        Assert.Equal([12, 10, 10, 10, 7], Tournament.GetUserRankData().Select(static entry => entry.score));
        Assert.False(Tournament.GetUserRankData()[2].isAI);
        // Taking 20 from 10 stars stops at 0. Without stars the player gets rank 50 and no reward,
        // and only the four opponents count as valid entries.
        Tournament.AddSelfStarNum(-20);
        Assert.Equal((0, 50, 4, 0), (Tournament.GetSelfStarNum(), Tournament.GetSelfRank(), Tournament.GetRankListValidNum(),
            Tournament.GetSelfRankReward()));
        Assert.Contains("\"activityStartTimePoint\": \"2026-12-24 07:00:00\"", Tournament.SaveContent);
    }

    [Fact]
    public void A_finished_round_pays_once_and_the_next_one_follows()
    {
        using var play = Begin(wins: 8);
        // No round is open until the first check, even though the player has already won enough
        // deals.
        Assert.Equal(StarRankState.eLocked, Tournament.GetStarRankState());
        Tournament.CheckRankListActivity();
        Assert.Equal((StarRankState.eOpen, 1, -1),
            (Tournament.GetStarRankState(), Tournament.CurrentRoundID, Tournament.ProcessSettlementAndGetStarRank()));
        play.Days(.04);
        Tournament.CheckRankListActivity();
        Win(4);
        // This deal is begun but not won before the restart, so it must add nothing: the 12 stars
        // are those of the four wins.
        Tournament.OnPlay();
        play.Restart();
        play.Load();
        Assert.Equal((12, StarRankState.eOpen), (Tournament.GetSelfStarNum(), Tournament.GetStarRankState()));

        // The last deal begins before the tournament ends and is won afterwards.
        Tournament.OnPlay();
        play.Days(3);
        Assert.True(Tournament.CanPopStarRankEndReward());
        var rank = Tournament.GetSelfRank();
        // Stars that arrive after the end still count as long as the reward is unclaimed, and lift
        // the player to first place. The rank is read beforehand to prove that it really changes.
        Tournament.AddSelfStarNum(300);
        Assert.Equal((1, true), (Tournament.GetSelfRank(), rank > 1));
        var before = Coins;
        // The tuple is evaluated from left to right, so the first claim pays and the second finds
        // nothing left. The coins below confirm a single payment.
        Assert.Equal((StarRankCtrl.GetRankReward(1), 0), (Tournament.ClaimActivityEndReward(), Tournament.ClaimActivityEndReward()));
        Assert.Equal(before + StarRankCtrl.GetRankReward(1), Coins);
        Tournament.CheckRankListActivity();
        Assert.Equal((StarRankState.eOpen, 2, 0), (Tournament.GetStarRankState(), Tournament.CurrentRoundID, Tournament.GetSelfStarNum()));
    }

    [Theory]
    [InlineData(2, false, 7, 13)]
    [InlineData(2, true, 7, 13)]
    [InlineData(10, false, 2, 5)]
    [InlineData(10, true, 2, 5)]
    public void Winning_more_deals_a_day_earns_a_better_place_in_the_cup_and_looking_more_often_changes_little(int dealsPerDay, bool looksHourly,
        double bestPlace, double worstPlace)
    {
        using var play = Begin(wins: 8);
        var places = new List<int>();
        while (places.Count < 15)
        {
            // One pass of the outer loop is one day: the deals share the first .1 of it, and the
            // 20 steps of .045 below fill the other .9.
            for (var deal = 0; deal < dealsPerDay; deal++, play.Days(.1 / dealsPerDay))
            {
                Tournament.CheckRankListActivity();
                // The place is noted before `UpdateEvents` and the next win can change anything
                // about the round that has ended.
                if (Tournament.CanPopStarRankEndReward()) places.Add(Tournament.GetSelfRank());
                Logic.UpdateEvents();
                Win();
            }
            // Both variants let the same time pass and differ only in whether the opponents are
            // settled at each step, so the places must fall into the same range.
            for (var hour = 0; hour < 20; hour++, play.Days(.045))
                if (looksHourly) Tournament.ProcessSettlementAndGetStarRank();
        }
        Assert.InRange(places.Average(), bestPlace, worstPlace);
    }

    [Theory]
    [InlineData("2026-12-24 04:00:00")]
    [InlineData("2025-01-01 12:00:00")]
    public void A_cup_continues_when_the_clock_is_set_back(string to)
    {
        using var play = Begin(wins: 8);
        Tournament.CheckRankListActivity();
        Win(2);
        play.SetClock(to);
        // This check sees the earlier clock while the round is open. The round must keep its six
        // stars, and the next win brings them to nine.
        Tournament.CheckRankListActivity();
        Win();
        Assert.Equal((9, StarRankState.eOpen), (Tournament.GetSelfStarNum(), Tournament.GetStarRankState()));
        // The round must end by the new clock. If it kept its old end, the player whose clock went
        // back to 2025 would wait for more than a year.
        play.Days(2.1);
        Assert.True(Tournament.ClaimActivityEndReward() > 0);
        play.Days(1);
        Tournament.CheckRankListActivity();
        Assert.Equal(2, Tournament.CurrentRoundID);
    }

    [Theory]
    [InlineData(-.7)]
    [InlineData(-400)]
    public void A_cup_that_was_paid_ends_with_the_next_win_when_the_clock_is_set_back(double days)
    {
        using var play = Begin(wins: 8);
        Tournament.CheckRankListActivity();
        Win();
        play.Days(2.01);
        Assert.True(Tournament.ClaimActivityEndReward() > 0);
        play.Days(days);
        // The round is already paid, but by the new clock it would not be over yet. The win must
        // close it rather than add to it, and the claim a day later must pay nothing.
        Win();
        Assert.Equal(StarRankState.eEndNormal, Tournament.GetStarRankState());
        play.Days(1);
        Assert.Equal(0, Tournament.ClaimActivityEndReward());
        Tournament.CheckRankListActivity();
        Assert.Equal((StarRankState.eOpen, 2), (Tournament.GetStarRankState(), Tournament.CurrentRoundID));
    }
}
