using Coralby.Economy;
using Coralby.Engine;
using Coralby.Game.Events;
using Coralby.Game.Player;
using Xunit.Abstractions;
using static Coralby.Game.Tests.HeadlessGame;

namespace Coralby.Game.Tests.Events;

/// <summary>
/// Plays like real players, who are away for days, change their clock and fly to another time zone. Their weekly challenges, cups and
/// hunts must go on all the same.
/// </summary>
public class SixtyDaysOfPlayTests(ITestOutputHelper output)
{
    const int Days = 60, DealMinutes = 5;

    static readonly DateTime firstDay = new(2026, 12, 23);

    sealed class PrizeHistory
    {
        public readonly List<(int Day, int Round, int Rank, int Coins, int BestOpponentStars)> CupResults = [];
        public readonly List<(int Day, int Week)> Chests = [], Fish = [];
        public readonly List<(int Day, int Coins)> HuntRewards = [];

        public bool HasWonIn(int week) =>
            CupResults.Exists(cup => cup.Day / 7 == week) || Chests.Exists(chest => chest.Day / 7 == week)
            || HuntRewards.Exists(hunt => hunt.Day / 7 == week);
    }

    [Theory]
    [InlineData(2, new[] { 20 })]
    [InlineData(10, new[] { 8, 13, 21 })]
    [InlineData(30, new[] { 7, 12, 17, 21 })]
    public void Everybody_wins_something_each_week_and_nothing_twice(int dealsPerDay, int[] sessionStartHours)
    {
        var dataFolder = Directory.CreateTempSubdirectory("coralby-days-").FullName;
        var history = new PrizeHistory();
        // After 27 days the player flies from Berlin to Los Angeles, where the clocks are nine hours behind.
        PlayDays(history, dataFolder, "Europe/Berlin", 0, 27, dealsPerDay, sessionStartHours, wins: 8);
        PlayDays(history, dataFolder, "America/Los_Angeles", 27, Days, dealsPerDay, sessionStartHours, wins: 0);
        Directory.Delete(dataFolder, recursive: true);

        output.WriteLine($"{dealsPerDay} deals a day: {history.CupResults.Count} cups, "
            + $"place {history.CupResults.Average(cup => cup.Rank):0.0} "
            + $"({history.CupResults.Min(cup => cup.Rank)} to {history.CupResults.Max(cup => cup.Rank)}), "
            + $"{history.CupResults.Sum(cup => cup.Coins)} coins, "
            + $"best opponent {history.CupResults.Average(cup => cup.BestOpponentStars):0} stars; "
            + $"{history.Chests.Count} chests and {history.Fish.Count} fish of {Days / 7 + 1} weeks; "
            + $"{history.HuntRewards.Count} gifts of the hunt with {history.HuntRewards.Sum(hunt => hunt.Coins)} coins");
        output.WriteLine(string.Join(' ', history.CupResults.Select(cup => $"{cup.Day}:{cup.Rank}({cup.BestOpponentStars})")));
        for (var week = 0; week < Days / 7; week++) Assert.True(history.HasWonIn(week), $"week {week}");
        Assert.Distinct(history.CupResults.Select(cup => cup.Round));
        Assert.Distinct(history.Chests.Select(chest => chest.Week));
        Assert.Distinct(history.Fish.Select(fish => fish.Week));
        // No round of the star cup gets stuck.
        Assert.True(history.CupResults.Zip(history.CupResults.Skip(1)).All(pair => pair.Second.Day - pair.First.Day <= 8));
        Assert.True(history.CupResults[^1].Day >= Days - 5);
    }

    static void PlayDays(PrizeHistory history, string dataFolder, string timeZone, int from, int to, int dealsPerDay, int[] sessionStartHours,
        int wins)
    {
        using var play = Begin(wins, startTime: $"{firstDay.AddDays(from):yyyy-MM-dd} 06:00:00", timeZone: timeZone, dataFolder: dataFolder);
        for (var day = from; day < to; day++)
        {
            // The player is away for four days in a row, and on every eleventh day.
            if (day is >= 12 and < 16 || day % 11 == 5) continue;
            for (var session = 0; session < sessionStartHours.Length; session++)
            {
                // One whole session is played with a clock that is a year ahead, and another with a clock that is three days behind.
                var clock = firstDay.AddDays(day).AddHours(sessionStartHours[session]);
                if (session == 0 && day == 20) clock = clock.AddYears(1);
                if (session == 0 && day == 41) clock = clock.AddDays(-3);
                play.SetClock($"{clock:yyyy-MM-dd HH:mm:ss}");
                for (var deal = dealsPerDay * session / sessionStartHours.Length;
                    deal < dealsPerDay * (session + 1) / sessionStartHours.Length; deal++)
                {
                    VisitHomeScreen(history, day);
                    // Wins a deal of the weekly challenge, or a main level if none is left. Missed days are opened by watching a video.
                    GameSimulation.Win(GameSimulation.FindUnfinishedDay(static () => true));
                    play.Clock.Advance(DealMinutes * 60);
                }
                VisitHomeScreen(history, day);
            }
        }
        play.World.Quit();
    }

    /// <summary>Claims all rewards that the home screen and the weekly challenge offer.</summary>
    static void VisitHomeScreen(PrizeHistory history, int day)
    {
        var (cup, week, hunt) = (Logic.StarRankCtrl, Logic.WeeklyChallengeCtrl, Logic.collectMissionCtrl);
        if (hunt.HasRewardToShow())
            history.HuntRewards.Add((day,
                hunt.GetCurrentTargetReward(forView: true).Where(static reward => reward.ID == ItemConst.GoldID).Sum(static reward => reward.Count)));
        hunt.OnCollectMissionAniFinishedInHome();
        hunt.TryStartMission();

        cup.CheckRankListActivity();
        var (rank, bestOpponentStars) = (cup.GetSelfRank(),
            cup.GetUserRankData().Where(static entry => entry.isAI).Select(static entry => entry.score).DefaultIfEmpty().Max());
        if (cup.ClaimActivityEndReward() is > 0 and var coins) history.CupResults.Add((day, cup.CurrentRoundID, rank, coins, bestOpponentStars));
        cup.CheckRankListActivity();

        week.EnterWeeklyChallenge();
        week.ClearLevelPassCacheData();
        // With a clock that is behind, the player stays in the week that has already begun.
        var weekNumber = Json.Read<WeeklyChallengeSaveData>(week.SaveContent)!.activityCycleId;
        if (week.ClaimSmallReward()) history.Chests.Add((day, weekNumber));
        if (week.ClaimFinalFishReward()) history.Fish.Add((day, weekNumber));
    }
}
