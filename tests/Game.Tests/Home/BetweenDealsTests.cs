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
    [InlineData(false, 11)]
    [InlineData(true, 16)]
    public void Nobody_is_held_up_for_long_between_two_deals(bool seesAllNews, double maxSeconds)
    {
        using var player = new BreakBetweenDealsRecorder(seesAllNews ? PlayerPace.None : new(0));
        var breaks = player.Play(dayCount: 3, dealsPerDay: 5).ToList();
        // A window may open another one: the gift shows its fish, a new mini-game its rules.
        Assert.All(breaks, dealBreak => Assert.True(dealBreak.Seconds <= maxSeconds && dealBreak.OpenedWindows.Length <= 4, $"{dealBreak}"));
        Assert.InRange(breaks.Count(static dealBreak => dealBreak.OpenedWindows.Length > 2), 0, breaks.Count / 5);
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
        foreach (var dealBreak in player.Play(dayCount: 2, deals))
            if (dealBreak.DealNumber % deals == 0)
                Assert.False(Logic.dailyRewardCtrl.CanShowDailyReward, $"The gift of day {dealBreak.Day} was never offered.");
        foreach (var (name, latest) in new[] { ("hunt", 5), ("pig", 7), ("cup", 9), ("rare fish", 11), ("puzzle", 11), ("nets", 13), ("pass", 16) })
            Assert.InRange(player.Progress.GetWinCountAtEventStart(name), 1, latest);
        Assert.Empty(player.Progress.LateEventStarts);
    }

    [Fact]
    public void Players_who_play_one_deal_a_day_see_short_events_before_they_end()
    {
        using var player = new BreakBetweenDealsRecorder(PlayerPace.None);
        var breaks = player.Play(dayCount: 28, dealsPerDay: 1).ToList();
        // Each break shows at most the daily gift, its fish, a new level and one piece of other news.
        Assert.All(breaks, static dealBreak => Assert.InRange(dealBreak.OpenedWindows.Length, 1, 4));
        Assert.Contains(breaks, static dealBreak => dealBreak.OpenedWindows.Contains($"lesson {GuideEventType.EnterOceanTour}"));
        foreach (var (name, missed) in new[] { ("treasure", 0), ("clash", 1), ("nets", 0), ("rare fish", 0) })
        {
            var (runs, told) = player.Announcements.GetEventRunCounts(name);
            Assert.True(runs > 0 && told >= runs - missed, $"{name}: {told} of {runs} runs were told");
        }
    }

    [Theory]
    [InlineData(OvernightState.StaysOpen)]
    [InlineData(OvernightState.ClosesOnResults)]
    public void Players_who_win_only_one_weekly_deal_a_day_still_see_their_new_levels(OvernightState overnightState)
    {
        using var player = new BreakBetweenDealsRecorder(PlayerPace.None);
        var breaks = player.Play(dayCount: 28, dealsPerDay: 1, overnightState, playsWeeklyChallenge: true).ToList();
        Assert.Contains(breaks.Skip(7), static dealBreak => dealBreak.OpenedWindows.Contains($"{GameViewConfigEnum.PlayerLevelRewardUI}"));
    }

    [Fact]
    public void A_lesson_postponed_to_another_day_does_not_delay_the_next_mornings_gift()
    {
        const int firstDecoration = 42001, fish = 40001;
        using var play = new TestPlay(static world => GameLauncher.Start(world, new()));
        play.GoToDeal();
        Logic.PlayerInfoCtrl.BD_GotoLevel_MainLevel(1);
        var aquarium = Logic.AquariumController;
        while (aquarium.GetTotalFishCountIncludeCache() < Logic.OceanTourCtrl.GetOceanTourTotalNeedFishes(firstDecoration))
            aquarium.GetNewFish(fish, FishGotSourceType.from_dailyreward);
        aquarium.CleanFishCache(aquarium.CurrentAquariumID, -1);
        GameViewController.Instance.ShowHomeUI();
        play.StepUntil(() => play.World.First<HomeUI>() is { ViewLifeState: ViewLifeState.Normal });
        var home = play.World.First<HomeUI>()!;
        while (home.HasRoomFor(1)) home.AddPlayerInterruption();
        play.StepUntil(() => home.IsOneByOneProcessed);
    }

    [Fact]
    public void Players_who_have_opened_a_mini_game_get_no_lesson_that_leads_to_it()
    {
        using var play = new TestPlay(static world => GameLauncher.Start(world, new()));
        play.GoToDeal();
        Logic.MiniGamePuzzleCtrl.StartNewMiniGameCycle();
        Logic.MiniGameBingoCtrl.StartNewMiniGameCycle();
        GameViewController.Instance.ShowMiniGamePuzzleUI();
        GameViewController.Instance.ShowMiniGameBingoUI();
        foreach (var way in new[] { GuideEventType.EnterMiniGamePuzzleUI, GuideEventType.EnterMiniGameBingoUI })
            Assert.True(GuideCtrl.Instance.CheckFinishedByEventType(way), $"{way}");
    }
}
