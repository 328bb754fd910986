/*
 * Checks how the game counts launches, days and seconds of play, and what it keeps across
 * restarts. Start opens a game at a given time and reports the end of loading; the tests then
 * step, pause or restart it and compare Record. Pausing stands for going to the background, and
 * the manual clock can move on meanwhile.
 */
using Coralby.Engine;
using Coralby.Game.Player;
using Coralby.Game.Services;
using Coralby.Game.Tests.Player;

namespace Coralby.Game.Tests.Services;

public class UsageStatisticsTests
{
    /// <summary>
    /// Looked up anew at each use, so that after a restart it belongs to the current GameCtrl.
    /// </summary>
    static AppServiceRecordData Record => GameCtrl.Instance!.AppService.GetAppServiceData();

    static TestPlay Start(string startTime = "2026-12-24 12:00:00")
    {
        var play = PlayerTests.Start(startTime);
        GameCtrl.Instance!.AppService.OnLoadingBarFinished();
        return play;
    }

    [Fact]
    public void Time_in_the_background_does_not_count_as_playing_time()
    {
        using var play = Start();
        play.Step(60);
        play.Pause();
        play.Clock.Advance(3600);
        play.Pause(false);
        play.Step(30);
        play.Pause();
        Assert.Equal((2, 2, 1), (Record.openCount, Record.todayOpenCount, Record.playday));
        // 60 and 30 seconds of play make 90, and the hour in the background must not be added. The
        // range leaves room for up to 2 lost seconds.
        Assert.InRange(Record.totalPlaySec, 88, 90);
        Assert.InRange(Record.totalPurePlaySec, 88, 90);
    }

    [Fact]
    public void A_day_that_begins_while_the_game_runs_counts_as_a_day_of_play()
    {
        using var play = Start(startTime: "2026-12-24 23:59:50");
        play.Step(40);
        play.Pause();
        // Ten seconds fall before midnight and thirty after. The new day adds one to playday and
        // openCount, while todayOpenCount starts again at 1.
        Assert.Equal((2, 1, 2), (Record.playday, Record.todayOpenCount, Record.openCount));
        Assert.InRange(Record.todayPlaySec, 20, 31);
        Assert.InRange(Record.totalPlaySec, 38, 40);
    }

    [Theory]
    [InlineData("Asia/Tokyo", true)]
    [InlineData("Europe/Berlin", false)]
    public void The_players_day_follows_the_time_zone_that_they_travel_to(string timeZone, bool isNewDay)
    {
        using var play = Start(startTime: "2026-12-24 16:00:00");
        play.Pause();
        play.Clock.TimeZone = TimeZones.Find(timeZone);
        play.Pause(false);
        play.Step(15);
        // 16:00 UTC is 01:00 of the next day in Tokyo but 17:00 of the same day in Berlin. Only
        // the local count starts again; playday stays 1 in both.
        Assert.Equal((isNewDay ? 1 : 2, 1), (Record.localTodayOpenCount, Record.playday));
    }

    [Fact]
    public void A_game_that_has_lost_its_preferences_gets_a_new_ID()
    {
        using var play = Start();
        play.Restart();
        // The pattern also covers files whose names merely begin with Preferences, so none of them
        // can bring the old ID back.
        foreach (var file in Directory.GetFiles(play.DataFolder, "Preferences*")) File.Delete(file);
        play.Kill();
        play.World.Storage.Finish();
        Assert.Contains("InstallId", File.ReadAllText(Path.Combine(play.DataFolder, "Preferences")));
    }

    [Fact]
    public void Starting_an_older_version_does_not_count_as_an_update()
    {
        using var play = Start();
        var version = Record.ver;
        // A stored version one above the running one makes this program the older one. It must
        // neither lower the number nor count as a new install.
        Record.ver = version + 1;
        play.Restart();
        Assert.Equal((version + 1, false), (Record.ver, GameCtrl.Instance!.AppService.IsNewInstall));
    }
}
