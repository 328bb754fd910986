using Coralby.Economy;
using Coralby.Game.Player;
using Xunit.Abstractions;
using static Coralby.Game.Tests.HeadlessGame;

namespace Coralby.Game.Tests.Events;

/// <summary>
/// Plays like real players, who are away for days, change their clock and fly to another time zone. Their weekly challenges, cups and
/// hunts must go on all the same.
/// </summary>
public class SixtyDaysOfPlayTests(ITestOutputHelper report)
{
    const int Days = 60, DealMinutes = 5;

    static readonly DateTime firstDay = new(2026, 12, 23);

    sealed class Diary
    {
        public readonly List<(int Day, int Round, int Rank, int Coins, int Best)> Cups = [];
        public readonly List<(int Day, int Week)> Chests = [], Fish = [];
        public readonly List<(int Day, int Coins)> Hunts = [];

        public bool HasWonIn(int week) =>
            Cups.Exists(cup => cup.Day / 7 == week) || Chests.Exists(chest => chest.Day / 7 == week) || Hunts.Exists(hunt => hunt.Day / 7 == week);
    }

    [Theory]
    [InlineData(2, new[] { 20 })]
    [InlineData(10, new[] { 8, 13, 21 })]
    [InlineData(30, new[] { 7, 12, 17, 21 })]
    public void Everybody_wins_something_each_week_and_nothing_twice(int deals, int[] hours)
    {
        var folder = Directory.CreateTempSubdirectory("coralby-days-").FullName;
        var diary = new Diary();
        // After 27 days the player flies from Berlin to Los Angeles, where the clocks are nine hours behind.
        Live(diary, folder, "Europe/Berlin", 0, 27, deals, hours, wins: 8);
        Live(diary, folder, "America/Los_Angeles", 27, Days, deals, hours, wins: 0);
        Directory.Delete(folder, recursive: true);

        report.WriteLine($"{deals} deals a day: {diary.Cups.Count} cups, place {diary.Cups.Average(cup => cup.Rank):0.0} ({diary.Cups.Min(cup => cup.Rank)} to {diary.Cups.Max(cup => cup.Rank)}), "
            + $"{diary.Cups.Sum(cup => cup.Coins)} coins, best opponent {diary.Cups.Average(cup => cup.Best):0} stars; {diary.Chests.Count} chests and {diary.Fish.Count} fish of {Days / 7 + 1} weeks; "
            + $"{diary.Hunts.Count} gifts of the hunt with {diary.Hunts.Sum(hunt => hunt.Coins)} coins");
        report.WriteLine(string.Join(' ', diary.Cups.Select(cup => $"{cup.Day}:{cup.Rank}({cup.Best})")));
        for (var week = 0; week < Days / 7; week++) Assert.True(diary.HasWonIn(week), $"week {week}");
        Assert.Distinct(diary.Cups.Select(cup => cup.Round));
        Assert.Distinct(diary.Chests.Select(chest => chest.Week));
        Assert.Distinct(diary.Fish.Select(fish => fish.Week));
        // No round gets stuck.
        Assert.True(diary.Cups.Zip(diary.Cups.Skip(1)).All(pair => pair.Second.Day - pair.First.Day <= 8));
        Assert.True(diary.Cups[^1].Day >= Days - 5);
    }

    static void Live(Diary diary, string folder, string zone, int from, int to, int deals, int[] hours, int wins)
    {
        using var play = Begin(wins, startTime: $"{firstDay.AddDays(from):yyyy-MM-dd} 06:00:00", zone: zone, folder: folder);
        for (var day = from; day < to; day++)
        {
            // The player is away for four days in a row, and on every eleventh day.
            if (day is >= 12 and < 16 || day % 11 == 5) continue;
            for (var session = 0; session < hours.Length; session++)
            {
                // Once a whole session is played with a clock that is a year ahead, once with one that is days behind.
                var clock = firstDay.AddDays(day).AddHours(hours[session]);
                if (session == 0 && day == 20) clock = clock.AddYears(1);
                if (session == 0 && day == 41) clock = clock.AddDays(-3);
                play.SetClock($"{clock:yyyy-MM-dd HH:mm:ss}");
                for (var deal = deals * session / hours.Length; deal < deals * (session + 1) / hours.Length; deal++)
                {
                    ComeHome(diary, day);
                    // The deals of the weekly challenge come first, and a video opens missed days.
                    GameSimulation.Win(GameSimulation.FindUnfinishedDay(static () => true));
                    play.Clock.Advance(DealMinutes * 60);
                }
                ComeHome(diary, day);
            }
        }
        play.World.Quit();
    }

    /// <summary>Takes everything that the home screen and the weekly challenge offer.</summary>
    static void ComeHome(Diary diary, int day)
    {
        var (cup, week, hunt) = (Root.StarRankCtrl, Root.WeeklyChallengeCtrl, Root.collectMissionCtrl);
        if (hunt.HasRewardToShow())
            diary.Hunts.Add((day,
                hunt.GetCurrentTargetReward(forView: true).Where(static reward => reward.ID == ItemConst.GoldID).Sum(static reward => reward.Count)));
        hunt.OnCollectMissionAniFinishedInHome();
        hunt.TryStartMission();

        cup.CheckRankListActivity();
        var (rank, best) = (cup.GetSelfRank(),
            cup.GetUserRankData().Where(static place => place.isAI).Select(static place => place.score).DefaultIfEmpty().Max());
        if (cup.ClaimActivityEndReward() is > 0 and var coins) diary.Cups.Add((day, cup.CurrentRoundID, rank, coins, best));
        cup.CheckRankListActivity();

        week.EnterWeeklyChallenge();
        week.ClearLevelPassCacheData();
        if (week.ClaimSmallReward()) diary.Chests.Add((day, week.CalculateActivityCycleId()));
        if (week.ClaimFinalFishReward()) diary.Fish.Add((day, week.CalculateActivityCycleId()));
    }
}
