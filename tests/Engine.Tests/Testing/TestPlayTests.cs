/*
 * Checks the test driver itself: which taps it refuses, what left undone makes a test fail when
 * its TestPlay is disposed, and when a game's save callback runs. The tests build small scenes in
 * the callback given to TestPlay and drive them by node name. Refusals are recognised by pieces of
 * the TestFailure message, so rewording a message can break them.
 */
namespace Coralby.Engine.Tests.Plays;

public class TestPlayTests
{
    static TouchArea AddTouchArea(World world, string name, float y = 0) => world.Root.Add(name).Place(0, y, 200, 80).Attach<TouchArea>();

    [Fact]
    public void A_tap_reaches_only_what_a_player_could_touch_and_otherwise_fails_with_a_reason()
    {
        var clicks = 0;
        using var play = new TestPlay(world =>
        {
            AddTouchArea(world, "Play").Clicked += _ => clicks++;
            AddTouchArea(world, "Hidden").Node.Active = false;
            AddTouchArea(world, "Far", 5000);
        });
        play.Tap("Play");
        // The cover spans y from -10 to 70 and hides the middle of Play, which spans -40 to 40.
        // The tap must still find the free strip below it, until a height of 400 hides that too.
        var cover = AddTouchArea(play.World, "Cover", 30);
        play.Tap("Play");
        Assert.Equal(2, clicks);

        cover.Node.Height = 400;
        void AssertFails(string path, string reason) => Assert.Contains(reason, Assert.Throws<TestFailure>(() => play.Tap(path)).Message);
        AssertFails("Play", "TouchArea on Root/Cover lies above it");
        AssertFails("Hidden", "Root/Hidden is inactive");
        AssertFails("Far", "outside of the window");
        AssertFails("Nowhere", "There is no Nowhere");
        // The lock has to be released here, since a lock still held at the end would make
        // disposing the play fail.
        using (play.World.Input.Lock(cover)) AssertFails("Cover", "locked by TouchArea on Root/Cover");
    }

    [Fact]
    public void A_test_fails_if_it_leaves_an_error_or_locked_input_or_an_unfinished_drag()
    {
        static void RunTest(Action<TestPlay> test)
        {
            using var play = new TestPlay(world => AddTouchArea(world, "Card").DragEnded += _ => { });
            test(play);
        }
        void AssertFails(string reason, Action<TestPlay> test) => Assert.Contains(reason, Assert.Throws<TestFailure>(() => RunTest(test)).Message);
        AssertFails("oh no", play => play.World.Log.Error("oh no"));
        AssertFails("locked by Root", play => play.World.Input.Lock(play.World.Root));
        // A failure that the test has caught must not keep the lock left behind later from being
        // reported.
        AssertFails("locked by Root", play =>
        {
            Assert.Throws<TestFailure>(() => play.Tap("Nowhere"));
            play.Step();
            play.World.Input.Lock(play.World.Root);
        });
        AssertFails("still being dragged", play => { play.PointerDown("Card"); play.MovePointerTo(new(50, 0)); });
        RunTest(play => { play.ExpectError("oh no"); play.World.Log.Error("oh no"); });
        // A failed assertion must come through as itself. An exception thrown by Dispose would
        // replace it and hide the real cause.
        Assert.Throws<Xunit.Sdk.TrueException>(() => RunTest(play => { play.World.Input.Lock(play.World.Root); Assert.True(false); }));
    }

    [Fact]
    public void Closing_the_game_saves_it_and_killing_it_does_not()
    {
        using var play = new TestPlay(static world =>
            world.Lifecycle.OnSave(() => File.AppendAllText(Path.Combine(world.Setup.DataFolder, "saves"), "x")),
            startTime: "2026-12-24 23:59:50", timeZone: "Europe/Berlin");
        // Ten seconds reach midnight and ten more give 00:00:10 on the next day.
        play.Step(20);
        Assert.Equal(new DateTime(2026, 12, 25, 0, 0, 10), play.Clock.Local, TimeSpan.FromMilliseconds(1));
        play.Kill();
        Assert.False(File.Exists(Path.Combine(play.DataFolder, "saves")));
        play.Restart();
        Assert.True(File.Exists(Path.Combine(play.DataFolder, "saves")));
        Assert.Same(play.World, World.Current);
    }
}
