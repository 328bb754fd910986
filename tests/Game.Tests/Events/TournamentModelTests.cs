using System.Text.RegularExpressions;
using Coralby.Engine;
using Coralby.Game.Config;
using Coralby.Game.Events;
using static Coralby.Game.Tests.Games;

namespace Coralby.Game.Tests.Events;

public class TournamentModelTests
{
    static StarRankCtrl Cup => Root.StarRankCtrl;

    static void Win(int deals = 1)
    {
        for (; deals > 0; deals--)
        {
            Cup.OnPlay();
            Games.Win();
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
        var opponent = new AIData { config = new() { onePlayGainStarNum = 2, onePlayTakeSeconds = 180 }, expectiveActiveTime = 600 };
        opponent.StartActive(begins);
        opponent.ProcessSettlement(begins.AddSeconds(seconds), 0);
        opponent.ProcessSettlement(begins.AddSeconds(seconds), 1);
        Assert.Equal((stars, seconds <= 600), (opponent.currentActivityTotalStarCount, opponent.isActive));
    }

    [Fact]
    public void An_opponent_without_times_plays_as_fast_as_most()
    {
        using var play = Begin(wins: 8);
        ConfigManager.GetStarRankAIConfigData()[0] = new(1, []);
        Cup.StartNewActivity();
        Assert.InRange(Cup.GetActiveOpponents().Find(static one => one.Opponent.id == 1).Opponent.config.onePlayTakeSeconds, 150, 360);
    }

    [Fact]
    public void The_first_to_reach_a_number_of_stars_ranks_higher()
    {
        using var play = Begin(wins: 8);
        var noon = new DateTime(2026, 12, 24, 12, 0, 0);
        var opponents = new[] { (12, 9), (10, 10), (10, 12), (7, 9) }.Select((one, index) => new AIData
        {
            id = index + 1, currentActivityTotalStarCount = one.Item1, lastTotalStarNumUpdateTimeStamp = noon.AddHours(one.Item2 - 12).Ticks,
        });
        var round = new StarRankRecordData
        {
            roundID = 3, activityStartTimePoint = noon.AddHours(-5), activityEndTimePoint = noon.AddHours(20), lastSettlementTimePoint = noon.AddMinutes(-1),
            allAIRankedList = [.. opponents], selfStarNum = 10, lastStarNumUpdateTimeStamp = noon.AddHours(-1).Ticks,
        };
        Assert.True(Cup.RecoverSaveData(Json.Write(round)));
        Assert.Equal(3, Cup.GetSelfRank());
        Assert.Equal([12, 10, 10, 10, 7], Cup.GetUserRankData().Select(static place => place.score));
        Assert.False(Cup.GetUserRankData()[2].isAI);
        Cup.AddSelfStarNum(-20);
        Assert.Equal((0, 50, 4, 0), (Cup.GetSelfStarNum(), Cup.GetSelfRank(), Cup.GetRankListValidNum(), Cup.GetSelfRankReward()));
        Assert.Contains("\"activityStartTimePoint\": \"2026-12-24 07:00:00\"", Cup.SaveContent);
    }

    [Fact]
    public void A_cup_goes_on_though_its_record_lacks_the_times_at_which_opponents_began()
    {
        using var play = Begin(wins: 8);
        Cup.CheckRankListActivity();
        Win(4);
        Assert.True(Cup.RecoverSaveData(Regex.Replace(Cup.SaveContent, "\"lastActiveStartTimePoint\": \"[^\"]*\",", "")));
        play.Days(1);
        Assert.InRange(Cup.ProcessSettlementAndGetStarRank(), 1, 50);
    }

    [Fact]
    public void A_round_ends_pays_once_and_the_next_one_follows()
    {
        using var play = Begin(wins: 8);
        Assert.Equal(StarRankState.eLocked, Cup.GetStarRankState());
        Cup.CheckRankListActivity();
        Assert.Equal((StarRankState.eOpen, 1, -1), (Cup.GetStarRankState(), Cup.CurrentRoundID, Cup.ProcessSettlementAndGetStarRank()));
        play.Days(.04);
        Cup.CheckRankListActivity();
        Win(4);
        Cup.OnPlay();
        play.Restart();
        play.Load();
        Assert.Equal((12, StarRankState.eOpen), (Cup.GetSelfStarNum(), Cup.GetStarRankState()));

        // The last deal begins before the end and is won after it.
        Cup.OnPlay();
        play.Days(3);
        Assert.True(Cup.CanPopStarRankEndReward());
        var rank = Cup.GetSelfRank();
        Cup.AddSelfStarNum(300);
        Assert.Equal((1, true), (Cup.GetSelfRank(), rank > 1));
        var before = Coins;
        Assert.Equal((StarRankCtrl.GetRankReward(1), 0), (Cup.ClaimActivityEndReward(), Cup.ClaimActivityEndReward()));
        Assert.Equal(before + StarRankCtrl.GetRankReward(1), Coins);
        Cup.CheckRankListActivity();
        Assert.Equal((StarRankState.eOpen, 2, 0), (Cup.GetStarRankState(), Cup.CurrentRoundID, Cup.GetSelfStarNum()));
    }

    [Fact]
    public void Whoever_looks_in_before_the_end_or_long_after_it_finds_about_the_same_place()
    {
        int[] places = [PlaceAfter(days: 1.99, looksHourly: true), PlaceAfter(days: 1.99), PlaceAfter(days: 2.01), PlaceAfter(days: 3), PlaceAfter(days: 30)];
        Assert.InRange(places.Max() - places.Min(), 0, 6);
        Assert.InRange(places.Min(), 5, 30);

        static int PlaceAfter(double days, bool looksHourly = false)
        {
            using var play = Begin(wins: 8);
            Cup.CheckRankListActivity();
            Win(4);
            for (; looksHourly && days > .05; days -= .04)
            {
                play.Days(.04);
                Cup.ProcessSettlementAndGetStarRank();
            }
            play.Days(days);
            Cup.CheckRankListActivity();
            return Cup.GetSelfRank();
        }
    }

    [Theory]
    [InlineData(2, 7, 12)]
    [InlineData(10, 2, 5)]
    public void Two_deals_a_day_win_about_the_tenth_place_and_ten_seldom_the_first(int deals, double best, double worst)
    {
        using var play = Begin(wins: 8);
        var places = new List<int>();
        for (; places.Count < 10; play.Days(.9))
        {
            Root.OnReturnHome();
            if (Cup.TakeResult() is var (place, _)) places.Add(place);
            for (var deal = 0; deal < deals; deal++, play.Days(.1 / deals)) Win();
        }
        Assert.InRange(places.Average(), best, worst);
    }

    [Theory]
    [InlineData("2026-12-24 04:00:00")]
    [InlineData("2025-01-01 12:00:00")]
    public void A_cup_goes_on_when_the_clock_is_set_back(string to)
    {
        using var play = Begin(wins: 8);
        Cup.CheckRankListActivity();
        Win(2);
        play.SetClock(to);
        Cup.CheckRankListActivity();
        Win();
        Assert.Equal((9, StarRankState.eOpen), (Cup.GetSelfStarNum(), Cup.GetStarRankState()));
        play.Days(2.1);
        Assert.True(Cup.ClaimActivityEndReward() > 0);
        play.Days(1);
        Cup.CheckRankListActivity();
        Assert.Equal(2, Cup.CurrentRoundID);
    }
}
