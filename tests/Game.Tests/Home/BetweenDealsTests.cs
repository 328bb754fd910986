/*
 * Lets simulated players play for days and checks what happens in the breaks between their deals:
 * how long these last, which windows open and when events are first seen. A
 * BreakBetweenDealsRecorder plays at a given PlayerPace and yields one record for each break. Some
 * tests judge these records, while others ask the recorder's progress and announcements, or the
 * live game behind Logic, about the result.
 */
using Coralby.Engine;
using Coralby.Game.Aquarium;
using Coralby.Game.Config;
using Coralby.Game.Home;
using Coralby.Game.Player;
using Coralby.Game.Screens;
using Coralby.Soak;
using static Coralby.Game.Tests.HeadlessGame;

namespace Coralby.Game.Tests.Home;

public class BetweenDealsTests
{
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Nobody_is_held_up_for_long_between_two_deals(bool seesAllNews)
    {
        using var player = new BreakBetweenDealsRecorder(seesAllNews ? PlayerPace.None : new(0));
        // The limit grows with the number of windows: a break without one may take 12 seconds, and
        // a break with two 24.
        Assert.All(player.Play(dayCount: 3, dealsPerDay: 5),
            static dealBreak => Assert.True(dealBreak.Seconds <= 12 + 6 * dealBreak.OpenedWindows.Length, $"{dealBreak}"));
    }

    [Theory]
    [InlineData(0, 0, 0)]
    [InlineData(3, 0, 0)]
    [InlineData(2, 6, 2)]
    [InlineData(double.PositiveInfinity, 0, 0)]
    public void Impatient_players_still_see_each_event_soon_after_its_start_and_every_daily_gift(double minDelayBeforePlay, double maxDelayBeforePlay,
        double readingTime)
    {
        const int deals = 8;
        using var player = new BreakBetweenDealsRecorder(new(minDelayBeforePlay, maxDelayBeforePlay, readingTime));
        // The condition picks one break in eight, the one whose number is a multiple of 8. The
        // gift is checked inside the loop because Logic shows only the current state of the game.
        foreach (var dealBreak in player.Play(dayCount: 2, deals))
            if (dealBreak.DealNumber % deals == 0)
                Assert.False(Logic.dailyRewardCtrl.CanShowDailyReward, $"The gift of day {dealBreak.Day} was never offered.");
        // Each number is the highest count of wins at which the event may start, so "hunt" has to
        // start between the first win and the fifth.
        foreach (var (name, latest) in new[] { ("hunt", 5), ("pig", 7), ("cup", 9), ("rare fish", 11), ("puzzle", 11), ("nets", 13), ("pass", 16) })
            Assert.InRange(player.Progress.GetWinCountAtEventStart(name), 1, latest);
        Assert.Empty(player.Progress.LateEventStarts);
    }

    [Fact]
    public void Players_who_play_one_deal_a_day_see_short_events_before_they_end()
    {
        using var player = new BreakBetweenDealsRecorder(PlayerPace.None);
        var breaks = player.Play(dayCount: 28, dealsPerDay: 1).ToList();
        Assert.Contains(breaks, static dealBreak => dealBreak.OpenedWindows.Contains($"lesson {GuideEventType.EnterOceanTour}"));
        foreach (var (name, missed) in new[] { ("treasure", 0), ("clash", 1), ("nets", 0), ("rare fish", 0) })
        {
            var (runs, told) = player.Announcements.GetEventRunCounts(name);
            // At least one run is required, as otherwise 0 of 0 would pass. For "clash" one run
            // may go untold, so of 4 runs 3 are enough.
            Assert.True(runs > 0 && told >= runs - missed, $"{name}: {told} of {runs} runs were told");
        }
    }

    [Fact]
    public void Players_who_win_only_one_weekly_deal_a_day_still_see_their_new_levels()
    {
        using var player = new BreakBetweenDealsRecorder(PlayerPace.None);
        var breaks = player.Play(dayCount: 28, dealsPerDay: 1, playsWeeklyChallenge: true).ToList();
        // With one deal a day, the first seven breaks cover the first week. A level window seen
        // only then doesn't count.
        Assert.Contains(breaks.Skip(7), static dealBreak => dealBreak.OpenedWindows.Contains($"{GameViewConfigEnum.PlayerLevelRewardUI}"));
    }
}
