/*
 * Plays one long scenario from shortly before midnight to a restart and checks coins, play time
 * and reported events on the way. The steps build on each other: the videos earn the coins that
 * are compared later, and the restart supplies the second set of launch events. At the end the
 * analytics file is read, one JSON object per line, and events are counted by service and name.
 */
using System.Text.Json;
using Coralby.Engine;
using Coralby.Game.Debug;
using Coralby.Game.Player;
using Coralby.Game.Screens;
using Coralby.Game.Services;
using Coralby.Game.Solitaire;
using static Coralby.Game.Tests.HeadlessGame;

namespace Coralby.Game.Tests.Services;

public class DayOfPlayTests
{
    static AppServiceRecordData Record => Logic.AppService.GetAppServiceData();

    [Fact]
    public void After_a_day_of_play_the_coins_and_the_reported_events_are_right()
    {
        // Assigned inside the callback, since the videos need the world. They are set up before
        // the game starts in it.
        ScriptedVideos videos = null!;
        using var play = new TestPlay(world =>
        {
            videos = new(world) { Revenue = 0.02 };
            GameLauncher.Start(world, new());
        }, startTime: "2026-12-24 23:50:00");
        play.GoToDeal();
        Assert.Equal((1, 1), (Record.openCount, Record.playday));
        // Kept for the check after the restart, which must report this first launch and not the
        // later one.
        var firstLaunch = Record.appLaunchtcTime;

        // A deal won with the developers' command, one video that is watched, and one that is closed early.
        BackDoorCtrl.Instance.BD_EndMainGame(1);
        GameLogController.LevelEndForLog(SolitaireMode.Main, LevelEndType.success);
        var coins = Coins;
        WatchVideo(play);
        videos.ScriptEarlyExit();
        WatchVideo(play);
        // Two videos were requested but only one was watched to its end, so 100 coins are added
        // once.
        Assert.Equal((coins + 100, 2, 1), (Coins, Logic.AdsCtrl.GetRequestRVAdCount(), Logic.AdsCtrl.GetRVAdSuccessCount()));

        // Midnight passes during the game, which is then minimised for an hour.
        play.Step(11 * 60);
        Assert.Equal((2, 2, 1), (Record.openCount, Record.playday, Record.localTodayOpenCount));
        play.Pause();
        play.Clock.Advance(3600);
        play.Pause(false);
        play.Step(1);
        Assert.Equal(coins + 100, Coins);
        play.Restart();
        play.GoToDeal();
        Assert.Equal(firstLaunch, GameLogController.LogImplement!.AppLastLaunchTime);
        // The first level may have brought a gift of its own.
        Assert.InRange(Coins, coins + 100, coins + 199);
        // The eleven minutes of play count, but the hour in the background doesn't.
        Assert.InRange(Record.totalPlaySec, 11 * 60, 12 * 60);

        // Completes the file before it is read, so that late events aren't missing.
        AnalyticsFile.Instance.Finish();
        var lines = File.ReadAllLines(Path.Combine(play.DataFolder, AnalyticsFile.Name)).Select(static line =>
            JsonDocument.Parse(line).RootElement).ToArray();
        string[] heard = [.. lines.Select(static line => $"{line.GetProperty("service").GetString()} {line.GetProperty("event").GetString()}")];
        // These may be reported only once, although the scenario spans two launches and two
        // videos.
        foreach (var once in new[] { "analytics first_open", "analytics Login_Day", "attribution Level_1_Achieved", "attribution Rv_Rewards_Count",
            "social fb_mobile_content_view" })
            Assert.Single(heard, once);
        foreach (var twice in new[] { "attribution Rv_Click_Count", "analytics Total_Ads_Revenue_001", "social Login_Count" })
            Assert.Equal(2, heard.Count(line => line == twice));
        // At each start, two services get the visitor ID. The client ID is sent to none.
        Assert.Equal(4, lines.Count(line => line.ToString().Contains(Logic.AppService.GetVisitorId())));
        Assert.DoesNotContain(lines, line => line.ToString().Contains(Logic.AppService.GetClientId()));
    }

    /// <summary>
    /// Shows a video and pays 100 coins only if it ends successfully. The short step gives the
    /// scripted video time to finish, so callers can check the coins at once.
    /// </summary>
    static void WatchVideo(TestPlay play)
    {
        GameViewController.Instance.ShowRewardVideoAd(RVAdsSourceType.home_free_coin, static status =>
        {
            if (status == RewardVideoStatus.Successful)
                Logic.PlayerPropertyCtrl.AddItem(ItemConst.GoldID, 100, ItemGotSourceType.rv_home, isAddTemp: false);
        });
        play.Step(0.2);
    }
}
