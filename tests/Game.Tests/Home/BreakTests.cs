/*
 * Measures the breaks between deals that a HeldUp player goes through over several days. Each
 * break records its length, its day and deal, and the windows that opened. The tests set limits
 * for these records, and the last one also reads the state of the gifts and events from Root.
 */
using Coralby.Soak;
using static Coralby.Game.Tests.Games;

namespace Coralby.Game.Tests.Home;

public class BreakTests
{
    [Theory]
    [InlineData(false, 11)]
    [InlineData(true, 16)]
    public void Nobody_is_held_up_for_long_between_two_deals(bool hears, double longest)
    {
        using var player = new HeldUp(hears);
        var breaks = player.Play(days: 3, dealsPerDay: 5).ToList();
        // A window may lead to another: a gift to its fish, a new game to its rules.
        Assert.All(breaks, one => Assert.True(one.Seconds <= longest && one.Opened.Length <= 4, $"{one}"));
        // Up to a fifth of the breaks, rounded down, may open more than two windows: 3 of 15.
        Assert.InRange(breaks.Count(static one => one.Opened.Length > 2), 0, breaks.Count / 5);
    }

    [Fact]
    public void Players_who_tap_on_at_once_hear_of_events_too()
    {
        using var player = new HeldUp(hears: false);
        var breaks = player.Play(days: 4, dealsPerDay: 10).ToList();
        // The lower limit matters too, as breaks that are too short on average also fail.
        Assert.InRange(breaks.Average(static one => one.Seconds), 3, 5);
        var opened = breaks.SelectMany(static one => one.Opened).ToList();
        foreach (var view in new[] { "DailyRewardUI", "MiniGameSaveFishEnableUI", "MiniGamePuzzleEnableUI", "MiniGameOceanPassEnableUI" }) Assert.Contains(view, opened);
    }

    [Fact]
    public void News_that_waits_for_the_next_visit_comes_and_the_gift_of_the_day_on_its_day()
    {
        const int deals = 5;
        using var player = new HeldUp(hears: true);
        // The gift must be gone by the break whose number is a multiple of 5. Root shows the
        // current state, so this is checked during the play and not afterwards.
        foreach (var one in player.Play(days: 4, deals))
            if (one.Deal % deals == 0) Assert.False(Root.dailyRewardCtrl.CanShowDailyReward, $"The gift of day {one.Day} was never offered.");
        Assert.Equal((true, true, true), (Root.MiniGamePigCtrl.CheckInActivity(activeRequired: false),
            Root.MiniGamePuzzleCtrl.CheckInActivity(activeRequired: false), Root.collectMissionCtrl.CheckInMission(forView: false, endTimeSensitive: false)));
    }
}
