/*
 * Checks how the game counts launches, days and seconds of play, and what its saved record keeps
 * across restarts. Start launches the game at a chosen time and reports the loading bar as
 * finished. The tests then move the clock by stepping, which is play, or by advancing it during a
 * pause, which is not.
 */
using Coralby.Engine;
using Coralby.Game.Player;
using Coralby.Game.Services;
using Coralby.Game.Tests.Player;

namespace Coralby.Game.Tests.Services;

public class AppServiceTests
{
    static AppServiceRecordData Record => GameCtrl.Instance!.AppService.GetAppServiceData();

    static TestPlay Start(string at = "2026-12-24 12:00:00")
    {
        var play = PlayerTests.Start(at);
        GameCtrl.Instance!.AppService.OnLoadingBarFinished();
        return play;
    }

    [Fact]
    public void Only_time_in_the_game_is_time_of_play()
    {
        using var play = Start();
        play.Step(60);
        play.Pause();
        play.Clock.Advance(3600);
        play.Pause(false);
        play.Step(30);
        play.Pause();
        // The return after an hour counts as a second opening on the same day. Play time is 60 +
        // 30 = 90 seconds, without the hour away.
        Assert.Equal((2, 2, 1), (Record.openCount, Record.todayOpenCount, Record.playday));
        Assert.InRange(Record.totalPlaySec, 88, 90);
        Assert.InRange(Record.totalPurePlaySec, 88, 90);
    }

    [Fact]
    public void A_day_that_begins_during_the_game_counts()
    {
        using var play = Start(at: "2026-12-24 23:59:50");
        play.Step(40);
        play.Pause();
        // Midnight comes after 10 of the 40 seconds. It counts as a new opening and a second day,
        // and about 30 seconds belong to the new day.
        Assert.Equal((2, 1, 2), (Record.playday, Record.todayOpenCount, Record.openCount));
        Assert.InRange(Record.todayPlaySec, 20, 31);
        Assert.InRange(Record.totalPlaySec, 38, 40);
    }

    [Theory]
    [InlineData("Asia/Tokyo", true)]
    [InlineData("Europe/Berlin", false)]
    public void A_player_who_travels_lives_by_the_new_clock(string zone, bool isNewDay)
    {
        using var play = Start(at: "2026-12-24 16:00:00");
        play.Pause();
        play.Clock.Zone = Zones.Find(zone);
        play.Pause(false);
        play.Step(15);
        // Read as UTC, 16:00 is 01:00 the next day in Tokyo but 17:00 the same day in Berlin. Only
        // the local count starts again, while playday stays at 1.
        Assert.Equal((isNewDay ? 1 : 2, 1), (Record.localTodayOpenCount, Record.playday));
    }

    [Fact]
    public void A_game_that_has_lost_its_preferences_gets_a_new_ID()
    {
        using var play = Start();
        play.Restart();
        foreach (var file in Directory.GetFiles(play.DataFolder, "Preferences*")) File.Delete(file);
        play.Kill();
        // The store has to finish writing before the file is read.
        play.World.Store.Finish();
        Assert.Contains("InstallId", File.ReadAllText(Path.Combine(play.DataFolder, "Preferences")));
    }

    [Fact]
    public void An_older_program_is_no_update()
    {
        using var play = Start();
        var version = Record.ver;
        // Makes the record look as if a newer program had saved it. The higher number must survive
        // the restart.
        Record.ver = version + 1;
        play.Restart();
        Assert.Equal((version + 1, false), (Record.ver, GameCtrl.Instance!.AppService.IsNewInstall));
    }
}
