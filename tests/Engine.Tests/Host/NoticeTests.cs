namespace Coralby.Engine.Tests.Host;

public class NoticeTests
{
    [Fact]
    public void Quitting_within_a_frame_saves_what_the_rest_of_the_frame_changes()
    {
        using var test = new TestWorld();
        var (coins, saved) = (0, 0);
        test.World.Notices.OnSave(() => saved = coins);
        test.World.Post(test.World.Quit);
        test.World.Post(() => coins = 5);
        test.Step();
        Assert.True(test.World.HasQuit);
        Assert.Equal(5, saved);
    }

    [Fact]
    public void The_end_tells_everyone_once_in_order_and_always_saves()
    {
        using var test = new TestWorld();
        var heard = new List<string>();
        var notices = test.World.Notices;
        notices.OnSave(() => heard.Add("save"));
        notices.OnPause(200, paused => heard.Add($"late {paused}"));
        notices.OnPause(100, paused => heard.Add($"early {paused}"));
        notices.OnFocus(100, focused => heard.Add($"focus {focused}"));

        notices.SendFocus(false);
        notices.SendPause(true);
        notices.SendPause(true);
        test.World.Quit();
        test.World.Quit();
        Assert.Equal(["focus False", "save", "early True", "late True", "save", "save"], heard);
    }
}
