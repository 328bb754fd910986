/*
 * Checks how an Animator plays clips: what is shown first, how a clip ends, and what its callback
 * is told. Build gives each test a Window node with an Icon child and the same six clips. Tests
 * start clips with Play, run frames at 60 a second, and read node state, events or end reasons. A
 * clip can finish, be replaced, not be found, or lose its node, and several tests change the
 * animator from inside such a callback.
 */
namespace Coralby.Engine.Tests;

public class AnimationClipTests
{
    /// <summary>
    /// These clips are shared by all the tests, so the progress of a run can't be kept in them.
    /// Rest is added first and is thereby the state a node returns to. Open lasts 18 frames, Cover
    /// and Shake 12, Close and Spin 6.
    /// </summary>
    static readonly AnimationClip
        Rest = new("Rest", 0),
        Open = new AnimationClip("Open", 0.3f).Scale((0, 0.5f), (0.3f, 1)).AnimateNode("Icon").Alpha((0, 0), (0.3f, 1)).Event(0.3f, "Opened"),
        Cover = new AnimationClip("Cover", 0.2f).AnimateNode("Icon").Alpha((0, 1), (0.2f, 0.5f)),
        Shake = new AnimationClip("Shake", 0.2f).Move((0, 0, 0), (0.1f, 20, 0), (0.2f, 0, 0)),
        Close = new AnimationClip("Close", 0.1f).SetActive((0, true), (0.1f, false)),
        Spin = new AnimationClip("Spin", 0.1f).Rotate((0, 0, Ease.Linear), (0.1f, 360, Ease.Linear)).Event(0.05f, "Round").Loop();

    /// <summary>
    /// Icon bears the name that Open and Cover look for. It gets no AlphaGroup here, although the
    /// tests read one from it after playing.
    /// </summary>
    static Node Build(World world) => world.Build(() =>
    {
        var node = world.Root.Add("Window");
        node.Add("Icon");
        node.Animator.Add(Rest, Open, Cover, Shake, Close, Spin);
        return node;
    });

    [Fact]
    public void Each_clip_that_was_played_reports_once_how_it_ended()
    {
        using var fixture = new TestWorld();
        var node = Build(fixture.World);
        var told = new List<string>();
        node.Animator.EventRaised += told.Add;
        void Play(string name) => node.Animator.Play(name, end => told.Add($"{name} {end}, now {node.Animator.CurrentClipName}"));

        Play("Open");
        fixture.Step(6);
        // Open is cut off after 6 of its 18 frames, so it reports Replaced and its event at the
        // end is not raised. The callback already sees Cover as the current clip.
        Play("Cover");
        Play("Nothing");
        fixture.Step(30);
        Play("Open");
        fixture.Step(30);
        Play("Open");
        Play("Close");
        fixture.Step(30);
        // Close has hidden the node, so this ends at once with NodeGone and leaves the current
        // clip as it was.
        Play("Open");
        node.Active = true;
        Play("Spin");
        // Twelve frames are two rounds of Spin, each raising Round at its middle. A looping clip
        // doesn't finish, so only Destroy brings its callback.
        fixture.Step(12);
        node.Destroy();
        fixture.Step(2);

        Assert.Equal(
        [
            "Open Replaced, now Cover", "Nothing ClipNotFound, now Cover", "Cover Finished, now Cover",
            "Opened", "Open Finished, now Open",
            "Open Replaced, now Close", "Close Finished, now Close", "Open NodeGone, now Close",
            "Round", "Round", "Spin NodeGone, now Spin",
        ], told);
    }

    [Fact]
    public void A_clip_shows_its_first_frame_at_once_and_a_replaced_clip_jumps_to_its_end()
    {
        using var fixture = new TestWorld();
        var node = Build(fixture.World);
        node.Place(100, 0, 50, 50);
        node.Animator.Play("Open");
        Assert.Equal((0.5f, 0), (node.Scale.X, node.Find("Icon")!.Get<AlphaGroup>()!.Alpha));
        fixture.Step(5);
        node.Animator.Play("Shake");
        // Open had run for only 5 frames. Jumping to its end keeps the window from staying half
        // open under the next clip.
        Assert.Equal((1, 1), (node.Scale.X, node.Find("Icon")!.Get<AlphaGroup>()!.Alpha));

        // A node can be placed while it shakes: neither disturbs the other.
        fixture.Step(6);
        // Six frames reach the peak of the shake, 20 to the right of 100. The shake is added to
        // Position instead of being written into it, so the node can be placed anew meanwhile.
        Assert.Equal(120, node.WorldPosition.X, 0.01);
        node.Position = new(200, 0);
        fixture.Step(10);
        Assert.Equal(200, node.WorldPosition.X, 0.01);

        node.Animator.Play("Open", from: 1);
        Assert.Equal(1, node.Scale.X);
        node.Animator.Play("Cover");
        fixture.Step(15);
        node.Animator.Play("");
        Assert.Equal(1, node.Find("Icon")!.Get<AlphaGroup>()!.Alpha);
    }

    [Fact]
    public void A_clip_played_backwards_ends_at_its_first_frame()
    {
        using var fixture = new TestWorld();
        var node = Build(fixture.World);
        node.Animator.Speed = -1;
        var run = node.Animator.Play("Open", from: 1);
        Assert.Equal(1, node.Scale.X);
        fixture.Step(9);
        // Halfway through, the scale lies between its two ends. The range is wide because the
        // easing makes the exact value differ from 0.75.
        Assert.InRange(node.Scale.X, 0.6f, 0.95f);
        fixture.Step(12);
        Assert.Equal((true, AnimationEndReason.Finished, 0.5f), (run.HasEnded, run.End, node.Scale.X));
    }

    [Fact]
    public void A_listener_that_throws_does_not_keep_events_from_the_others()
    {
        using var fixture = new TestWorld { ExpectErrors = true };
        var node = Build(fixture.World);
        var told = new List<string>();
        // The throwing listener is registered first, so the second one is reached only if each is
        // called on its own. The error is logged with the node's path.
        node.Animator.EventRaised += _ => throw new InvalidOperationException();
        node.Animator.EventRaised += told.Add;
        node.Animator.Play("Open");
        fixture.Step(20);
        Assert.Equal(["Opened"], told);
        Assert.Contains("Root/Window", Assert.Single(fixture.Errors).Text);
    }

    [Fact]
    public void A_node_that_is_shown_again_returns_to_its_first_state_unless_set_to_keep_the_last_one()
    {
        using var fixture = new TestWorld();
        var node = Build(fixture.World);
        foreach (var (keeps, state) in new[] { (false, "Rest"), (true, "Cover") })
        {
            node.Animator.ResumesWhenShown = keeps;
            node.Animator.Play("Cover");
            fixture.Step(20);
            node.Active = false;
            node.Active = true;
            // By default, showing the node again starts from Rest. With ResumesWhenShown the
            // finished Cover remains the current clip.
            Assert.Equal(state, node.Animator.CurrentClipName);
        }
    }

    [Fact]
    public void A_clip_that_hides_its_own_node_stops_and_does_not_affect_the_next_clip()
    {
        using var fixture = new TestWorld();
        var node = Build(fixture.World);
        // The first key hides the node at time 0, which stops the clip, so the key at 0.05 that
        // would show it again isn't reached.
        node.Animator.Add(new AnimationClip("Blink", 0.1f).SetActive((0, false), (0.05f, true)));
        node.Animator.Play("Blink");
        fixture.Step(10);
        Assert.False(node.Active);

        node.Active = true;
        var ends = new List<string>();
        node.Animator.Play("Close", end =>
        {
            // The callback shows the node again and starts Open while Close is just ending. Close
            // must not hide the node afterwards. Ten frames cover its 6 but not the 18 of Open, so
            // Open reports only after the next Step.
            node.Active = true;
            node.Animator.Play("Open", end => ends.Add($"Open {end}"));
            ends.Add($"Close {end}");
        });
        fixture.Step(10);
        Assert.Equal(["Close Finished"], ends);
        fixture.Step(20);
        Assert.Equal(["Close Finished", "Open Finished"], ends);

        // A replaced clip jumps to its end. Here that hides the node and so ends the new clip, whose callback resets the clips.
        node.Animator.Play("Close");
        // No frame runs in between, so Reset is called while this Play is still at work. Play must
        // not make Open the current clip after that.
        node.Animator.Play("Open", _ => node.Animator.Reset());
        Assert.Equal(("", false), (node.Animator.CurrentClipName, node.Active));
    }
}
