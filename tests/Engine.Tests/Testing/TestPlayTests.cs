namespace Coralby.Engine.Tests.Plays;

public class TestPlayTests
{
    static TouchArea Button(World world, string name, float y = 0) => world.Root.Add(name).Place(0, y, 200, 80).Attach<TouchArea>();

    [Fact]
    public void Taps_reach_what_a_player_could_touch_and_say_why_they_cannot()
    {
        var clicks = 0;
        using var play = new TestPlay(world =>
        {
            Button(world, "Play").Clicked += _ => clicks++;
            Button(world, "Hidden").Node.Active = false;
            Button(world, "Far", 5000);
        });
        play.Tap("Play");
        var cover = Button(play.World, "Cover", 30);
        play.Tap("Play");
        Assert.Equal(2, clicks);

        cover.Node.Height = 400;
        void Fails(string path, string reason) => Assert.Contains(reason, Assert.Throws<TestFailure>(() => play.Tap(path)).Message);
        Fails("Play", "TouchArea on Root/Cover lies above it");
        Fails("Hidden", "Root/Hidden is inactive");
        Fails("Far", "outside of the window");
        Fails("Nowhere", "There is no Nowhere");
        using (play.World.Input.Lock(cover)) Fails("Cover", "locked by TouchArea on Root/Cover");
    }

    [Fact]
    public void Errors_locks_and_drags_that_are_left_fail_the_test()
    {
        static void Run(Action<TestPlay> test)
        {
            using var play = new TestPlay(world => Button(world, "Card").DragEnded += _ => { });
            test(play);
        }
        void Fails(string reason, Action<TestPlay> test) => Assert.Contains(reason, Assert.Throws<TestFailure>(() => Run(test)).Message);
        Fails("oh no", play => play.World.Log.Error("oh no"));
        Fails("locked by Root", play => play.World.Input.Lock(play.World.Root));
        Fails("locked by Root", play =>
        {
            Assert.Throws<TestFailure>(() => play.Tap("Nowhere"));
            play.Step();
            play.World.Input.Lock(play.World.Root);
        });
        Fails("still being dragged", play => { play.Down("Card"); play.MoveTo(new(50, 0)); });
        Run(play => { play.Expect("oh no"); play.World.Log.Error("oh no"); });
        Assert.Throws<Xunit.Sdk.TrueException>(() => Run(play => { play.World.Input.Lock(play.World.Root); Assert.True(false); }));
    }

    [Fact]
    public void Closing_saves_and_dying_does_not()
    {
        using var play = new TestPlay(static world => world.Notices.OnSave(() => File.AppendAllText(Path.Combine(world.Setup.DataFolder, "saves"), "x")),
            at: "2026-12-24 23:59:50", zone: "Europe/Berlin");
        play.Step(20);
        Assert.Equal(new DateTime(2026, 12, 25, 0, 0, 10), play.Clock.Local, TimeSpan.FromMilliseconds(1));
        play.Kill();
        Assert.False(File.Exists(Path.Combine(play.DataFolder, "saves")));
        play.Restart();
        Assert.True(File.Exists(Path.Combine(play.DataFolder, "saves")));
        Assert.Same(play.World, World.Current);
    }
}
