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
    public void Nobody_is_held_up_for_long_between_two_deals(bool seesAllNews, double longest)
    {
        using var player = new DelayRecorder(seesAllNews ? Pace.None : new(0));
        var breaks = player.Play(days: 3, dealsPerDay: 5).ToList();
        // A window may open another one: the gift shows its fish, a new mini-game its rules.
        Assert.All(breaks, one => Assert.True(one.Seconds <= longest && one.OpenedWindows.Length <= 4, $"{one}"));
        Assert.InRange(breaks.Count(static one => one.OpenedWindows.Length > 2), 0, breaks.Count / 5);
    }

    [Theory]
    [InlineData(0, 0, 0)]
    [InlineData(3, 0, 0)]
    [InlineData(2, 6, 2)]
    [InlineData(double.PositiveInfinity, 0, 0)]
    public void Impatient_players_still_see_each_event_soon_after_its_start_and_every_daily_gift(double minPlayDelay, double maxPlayDelay, double readingTime)
    {
        const int deals = 8;
        using var player = new DelayRecorder(new(minPlayDelay, maxPlayDelay, readingTime));
        foreach (var one in player.Play(days: 2, deals))
            if (one.Deal % deals == 0) Assert.False(Root.dailyRewardCtrl.CanShowDailyReward, $"The gift of day {one.Day} was never offered.");
        foreach (var (name, latest) in new[] { ("hunt", 5), ("pig", 7), ("cup", 9), ("rare fish", 11), ("puzzle", 11), ("nets", 13), ("pass", 16) })
            Assert.InRange(player.Encounters.GetFirstWinWith(name), 1, latest);
        Assert.Empty(player.Encounters.LateEvents);
    }

    [Fact]
    public void Players_who_play_one_deal_a_day_see_short_events_before_they_end()
    {
        using var player = new DelayRecorder(Pace.None);
        var breaks = player.Play(days: 28, dealsPerDay: 1).ToList();
        // The daily gift, now and then with its fish and a new level, and one piece of other news.
        Assert.All(breaks, static one => Assert.InRange(one.OpenedWindows.Length, 1, 4));
        Assert.Contains(breaks, static one => one.OpenedWindows.Contains($"lesson {GuideEventType.EnterOceanTour}"));
        foreach (var (name, missed) in new[] { ("treasure", 0), ("clash", 1), ("nets", 0), ("rare fish", 0) })
        {
            var (runs, told) = player.Announcements.Of(name);
            Assert.True(runs > 0 && told >= runs - missed, $"{name}: {told} of {runs} runs were told");
        }
    }

    [Theory]
    [InlineData(Evening.StaysOpen)]
    [InlineData(Evening.ClosesOnResults)]
    public void Players_who_win_only_one_weekly_deal_a_day_still_see_their_new_levels(Evening evening)
    {
        using var player = new DelayRecorder(Pace.None);
        var breaks = player.Play(days: 28, dealsPerDay: 1, evening, playsWeeklyChallenge: true).ToList();
        foreach (var window in new[] { GameViewConfigEnum.PlayerLevelRewardUI, GameViewConfigEnum.WeeklyChallengeUI })
            Assert.Contains(breaks.Skip(7), one => one.OpenedWindows.Contains($"{window}"));
    }

    [Fact]
    public void A_lesson_that_has_to_wait_for_another_day_does_not_hold_back_the_gift_of_the_next_morning()
    {
        const int firstDecoration = 42001, fish = 40001;
        using var play = new TestPlay(static world => GameLauncher.Start(world, new()));
        play.GoToDeal();
        Root.PlayerInfoCtrl.BD_GotoLevel_MainLevel(1);
        var sea = Root.AquariumController;
        while (sea.GetTotalFishCountIncludeCache() < Root.OceanTourCtrl.GetOceanTourTotalNeedFishes(firstDecoration))
            sea.GetNewFish(fish, FishGotSourceType.from_dailyreward);
        sea.CleanFishCache(sea.CurrentAquariumID, -1);
        GameViewController.Instance.ShowHomeUI();
        play.StepUntil(() => play.World.First<HomeUI>() is { ViewLifeState: ViewLifeState.Normal });
        var home = play.World.First<HomeUI>()!;
        while (home.HasRoomFor(1)) home.CountInterruption();
        play.StepUntil(() => home.IsOneByOneProcessed);
    }

    [Fact]
    public void Players_who_have_opened_a_mini_game_get_no_lesson_that_leads_to_it()
    {
        using var play = new TestPlay(static world => GameLauncher.Start(world, new()));
        play.GoToDeal();
        Root.MiniGamePuzzleCtrl.StartNewMiniGameCycle();
        Root.MiniGameBingoCtrl.StartNewMiniGameCycle();
        GameViewController.Instance.ShowMiniGamePuzzleUI();
        GameViewController.Instance.ShowMiniGameBingoUI();
        foreach (var way in new[] { GuideEventType.EnterMiniGamePuzzleUI, GuideEventType.EnterMiniGameBingoUI })
            Assert.True(GuideCtrl.Instance.CheckFinishedByEventType(way), $"{way}");
    }
}
