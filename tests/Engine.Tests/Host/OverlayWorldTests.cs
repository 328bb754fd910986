/*
 * Checks the hand-over between a game and an overlay world, such as a video, shown on top of it.
 * ShowOverlayWorld makes the clip the FrontWorld, and from then on stepping the game's fixture
 * advances the clip instead. Once the clip has quit, the callback runs, the game resumes and
 * FrontWorld is the game again. Pausing, saving and taps are checked around these two changes,
 * where an event could reach the wrong world or come in the wrong order.
 */
namespace Coralby.Engine.Tests.Host;

public class OverlayWorldTests
{
    [Fact]
    public void A_covered_world_is_paused_until_the_one_above_it_has_quit()
    {
        using var fixture = new TestWorld();
        using var clip = new TestWorld();
        var notices = new List<string>();
        fixture.World.Lifecycle.OnPause(0, paused => notices.Add($"game {paused}"));
        clip.World.Lifecycle.OnPause(0, paused => notices.Add($"clip {paused}"));
        var ended = 0;
        fixture.Step();
        fixture.World.ShowOverlayWorld(clip.World, () => ended++);
        Assert.Same(clip.World, fixture.World.FrontWorld);
        fixture.Step(10);
        Assert.Equal((1, 10), (fixture.World.FrameNumber, clip.World.FrameNumber));

        // Pausing goes through the game's Lifecycle, yet it must stop the clip in front: five more
        // steps leave its frame number at 10.
        fixture.World.Lifecycle.SendPauseState(true);
        fixture.Step(5);
        Assert.Equal(10, clip.World.FrameNumber);
        fixture.World.Lifecycle.SendPauseState(false);

        clip.World.Quit();
        fixture.Step(3);
        // Three steps follow the Quit, so a count of 1 also shows that the callback isn't repeated
        // in later frames.
        Assert.Equal(1, ended);
        Assert.Same(fixture.World, fixture.World.FrontWorld);
        Assert.Equal(["game True", "clip True", "clip False", "clip True", "game False"], notices);
    }

    [Fact]
    public void A_game_is_saved_when_its_window_is_minimised_right_after_a_video_starts()
    {
        using var fixture = new TestWorld();
        using var clip = new TestWorld();
        var saved = 0;
        fixture.World.Lifecycle.OnSave(() => saved++);
        fixture.World.ShowOverlayWorld(clip.World, () => { });
        fixture.World.Lifecycle.SendPauseState(true);
        // The save has to happen although no frame has run since the overlay was shown, because a
        // minimised game might not get another one.
        Assert.Equal(1, saved);
        fixture.World.Lifecycle.SendPauseState(false);
        Assert.True(fixture.World.Lifecycle.IsPaused);
    }

    [Theory]
    [InlineData(false), InlineData(true)]
    public void Quitting_the_game_delivers_the_result_of_a_video_before_saving(bool hasVideoJustEnded)
    {
        using var fixture = new TestWorld();
        using var clip = new TestWorld();
        var heard = new List<string>();
        fixture.World.Lifecycle.OnSave(() => heard.Add("saved"));
        fixture.World.ShowOverlayWorld(clip.World, () => heard.Add("ended"));
        fixture.Step(2);
        heard.Clear();
        // With true the clip ends a frame before the game does. With false it is still running
        // when the game quits, and its callback must come all the same, so that what it changes
        // can be saved.
        if (hasVideoJustEnded) clip.World.Quit();
        fixture.Step();
        fixture.World.Quit();
        Assert.Equal("ended", heard[0]);
        Assert.Contains("saved", heard);
    }

    [Fact]
    public void A_double_click_that_closes_a_video_does_not_reach_the_game_below()
    {
        var clicks = 0;
        using var clip = new TestWorld();
        clip.World.Root.Add("Leave").Place(0, 0, 200, 80).Attach<Button>().OnClick(clip.World.Quit);
        // Both buttons sit in the centre, so the second tap of a double click would land on Play
        // if the game took touches as soon as the clip was gone.
        using var play = new TestPlay(world => world.Root.Add("Play").Place(0, 0, 200, 80).Attach<Button>().OnClick(() => clicks++));
        play.World.ShowOverlayWorld(clip.World, () => { });
        play.Step(.1);
        play.Tap(0, 0);
        play.Step(.4);
        Assert.Same(play.World, play.World.FrontWorld);
        play.Tap(0, 0);
        Assert.Equal(0, clicks);
        // The swallowed tap doesn't block the button for long: .2 seconds later the same tap
        // counts.
        play.Step(.2);
        play.Tap(0, 0);
        Assert.Equal(1, clicks);
    }
}
