/*
 * Checks how a world behaves while another one covers it: which of them advances, which is paused,
 * and what happens once the upper one quits. The tests step and notify only the lower world and
 * expect it to pass frames, pauses and taps on to the one in front. When the clip quits, the
 * callback given to Cover runs and the lower world becomes Front again. The last test uses
 * TestPlay, which adds taps and steps measured in seconds.
 */
namespace Coralby.Engine.Tests.Host;

public class CoveredWorldTests
{
    [Fact]
    public void A_covered_world_stands_still_until_the_other_has_quit()
    {
        using var test = new TestWorld();
        using var clip = new TestWorld();
        var notices = new List<string>();
        test.World.Notices.OnPause(0, paused => notices.Add($"game {paused}"));
        clip.World.Notices.OnPause(0, paused => notices.Add($"clip {paused}"));
        var ended = 0;
        test.Step();
        test.World.Cover(clip.World, () => ended++);
        Assert.Same(clip.World, test.World.Front);
        test.Step(10);
        // The game keeps the single frame it ran before Cover, while all ten later steps go to the
        // clip.
        Assert.Equal((1, 10), (test.World.FrameNumber, clip.World.FrameNumber));

        test.World.Notices.SendPause(true);
        test.Step(5);
        Assert.Equal(10, clip.World.FrameNumber);
        test.World.Notices.SendPause(false);

        clip.World.Quit();
        test.Step(3);
        Assert.Equal(1, ended);
        Assert.Same(test.World, test.World.Front);
        // Covering pauses the game first. The window's pause and return then reach only the clip,
        // and its Quit sends it a last True before the game resumes.
        Assert.Equal(["game True", "clip True", "clip False", "clip True", "game False"], notices);
    }

    [Fact]
    public void A_game_that_was_just_covered_saves_when_its_window_is_minimised()
    {
        using var test = new TestWorld();
        using var clip = new TestWorld();
        var saved = 0;
        test.World.Notices.OnSave(() => saved++);
        test.World.Cover(clip.World, () => { });
        test.World.Notices.SendPause(true);
        Assert.Equal(1, saved);
        test.World.Notices.SendPause(false);
        // The window is back, but the clip still covers the game, so both reasons for a pause have
        // to be gone before IsPaused turns false.
        Assert.True(test.World.Notices.IsPaused);
    }

    [Theory]
    [InlineData(false), InlineData(true)]
    public void The_result_of_a_video_arrives_before_the_last_save(bool hasJustEnded)
    {
        using var test = new TestWorld();
        using var clip = new TestWorld();
        var heard = new List<string>();
        test.World.Notices.OnSave(() => heard.Add("saved"));
        test.World.Cover(clip.World, () => heard.Add("ended"));
        test.Step(2);
        // Entries from the covering itself are dropped, so that heard[0] is the first thing that
        // happens around the end of the clip or the game.
        heard.Clear();
        if (hasJustEnded) clip.World.Quit();
        test.Step();
        test.World.Quit();
        Assert.Equal("ended", heard[0]);
        Assert.Contains("saved", heard);
    }

    [Fact]
    public void A_double_click_that_ends_a_clip_touches_nothing_below_it()
    {
        var clicks = 0;
        using var clip = new TestWorld();
        clip.World.Root.Add("Leave").Place(0, 0, 200, 80).Attach<Button>().OnClick(clip.World.Quit);
        using var play = new TestPlay(world => world.Root.Add("Play").Place(0, 0, 200, 80).Attach<Button>().OnClick(() => clicks++));
        play.World.Cover(clip.World, () => { });
        play.Step(.1);
        play.Tap(0, 0);
        // Leave and Play lie on the same spot. A tap .4 seconds after the clip was left is still
        // swallowed, and one made .2 seconds later counts.
        play.Step(.4);
        Assert.Same(play.World, play.World.Front);
        play.Tap(0, 0);
        Assert.Equal(0, clicks);
        play.Step(.2);
        play.Tap(0, 0);
        Assert.Equal(1, clicks);
    }
}
