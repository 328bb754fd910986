/*
 * Checks how a node's clips play, replace one another, end and report. The clips are static and
 * shared by the tests, while Build gives each test its own node in a fresh TestWorld. A Step is
 * one frame of 1/60 s, so the 0.3 s of Open take 18 steps. Callbacks and events write into one
 * list, which shows their order as well as their number.
 */
namespace Coralby.Engine.Tests;

public class ClipTests
{
    /// <summary>
    /// Key times are in seconds. Tracks written after On("Icon") act on that child, those before it
    /// on the node itself: Open scales the window but fades the icon.
    /// </summary>
    static readonly Clip
        Rest = new("Rest", 0),
        Open = new Clip("Open", 0.3f).Scale((0, 0.5f), (0.3f, 1)).On("Icon").Alpha((0, 0), (0.3f, 1)).Event(0.3f, "Opened"),
        Cover = new Clip("Cover", 0.2f).On("Icon").Alpha((0, 1), (0.2f, 0.5f)),
        Shake = new Clip("Shake", 0.2f).Move((0, 0, 0), (0.1f, 20, 0), (0.2f, 0, 0)),
        Close = new Clip("Close", 0.1f).Active((0, true), (0.1f, false)),
        Spin = new Clip("Spin", 0.1f).Turn((0, 0, Ease.Linear), (0.1f, 360, Ease.Linear)).Event(0.05f, "Round").Loop();

    static Node Build(World world) => world.Build(() =>
    {
        var node = world.Root.Add("Window");
        node.Add("Icon");
        // Rest is added first, which makes it the state the node returns to when it is shown
        // again.
        node.Clips.Add(Rest, Open, Cover, Shake, Close, Spin);
        return node;
    });

    [Fact]
    public void Each_clip_that_was_played_reports_once_how_it_ended()
    {
        using var test = new TestWorld();
        var node = Build(test.World);
        var told = new List<string>();
        node.Clips.Raised += told.Add;
        void Play(string name) => node.Clips.Play(name, end => told.Add($"{name} {end}, now {node.Clips.State}"));

        Play("Open");
        test.Step(6);
        // Open is cut short after 0.1 s. It jumps to its end without raising "Opened", and its
        // callback already sees Cover as the state.
        Play("Cover");
        Play("Nothing");
        test.Step(30);
        Play("Open");
        test.Step(30);
        Play("Open");
        Play("Close");
        test.Step(30);
        // Close has hidden the node by now, so Open ends as Gone and the state stays Close.
        Play("Open");
        node.Active = true;
        Play("Spin");
        // Twelve steps are 0.2 s, two rounds of Spin, which raise "Round" at 0.05 s and 0.15 s.
        test.Step(12);
        node.Destroy();
        test.Step(2);

        Assert.Equal(
        [
            "Open Replaced, now Cover", "Nothing Missing, now Cover", "Cover Finished, now Cover",
            "Opened", "Open Finished, now Open",
            "Open Replaced, now Close", "Close Finished, now Close", "Open Gone, now Close",
            "Round", "Round", "Spin Gone, now Spin",
        ], told);
    }

    [Fact]
    public void A_clip_shows_its_first_frame_at_once_and_a_replaced_clip_jumps_to_its_end()
    {
        using var test = new TestWorld();
        var node = Build(test.World);
        node.Place(100, 0, 50, 50);
        node.Clips.Play("Open");
        Assert.Equal((0.5f, 0), (node.Scale.X, node.Find("Icon")!.Get<Group>()!.Alpha));
        test.Step(5);
        node.Clips.Play("Shake");
        Assert.Equal((1, 1), (node.Scale.X, node.Find("Icon")!.Get<Group>()!.Alpha));

        // A node can be placed while it shakes: neither disturbs the other.
        test.Step(6);
        // Shake adds its offset to the node's position: 100 + 20 at the middle key.
        Assert.Equal(120, node.WorldPosition.X, 0.01);
        node.Position = new(200, 0);
        test.Step(10);
        Assert.Equal(200, node.WorldPosition.X, 0.01);

        node.Clips.Play("Open", from: 1);
        Assert.Equal(1, node.Scale.X);
        node.Clips.Play("Cover");
        // Fifteen steps outlast the 0.2 s of Cover and leave the icon at 0.5, so the alpha of 1
        // checked below comes from the next Play.
        test.Step(15);
        node.Clips.Play("");
        Assert.Equal(1, node.Find("Icon")!.Get<Group>()!.Alpha);
    }

    [Fact]
    public void A_clip_runs_back_to_its_first_picture()
    {
        using var test = new TestWorld();
        var node = Build(test.World);
        node.Clips.Speed = -1;
        var run = node.Clips.Play("Open", from: 1);
        Assert.Equal(1, node.Scale.X);
        // Nine steps are half of Open. A straight line would give 0.75; the range leaves room for
        // easing.
        test.Step(9);
        Assert.InRange(node.Scale.X, 0.6f, 0.95f);
        test.Step(12);
        Assert.Equal((true, ClipEnd.Finished, 0.5f), (run.HasEnded, run.End, node.Scale.X));
    }

    [Fact]
    public void A_listener_that_throws_does_not_keep_events_from_the_others()
    {
        using var test = new TestWorld { ExpectErrors = true };
        var node = Build(test.World);
        var told = new List<string>();
        node.Clips.Raised += _ => throw new InvalidOperationException();
        node.Clips.Raised += told.Add;
        node.Clips.Play("Open");
        test.Step(20);
        Assert.Equal(["Opened"], told);
        Assert.Contains("Root/Window", Assert.Single(test.Errors).Text);
    }

    [Fact]
    public void A_node_shown_again_starts_in_its_first_state_unless_it_keeps_its_own()
    {
        using var test = new TestWorld();
        var node = Build(test.World);
        foreach (var (keeps, state) in new[] { (false, "Rest"), (true, "Cover") })
        {
            node.Clips.KeepState = keeps;
            node.Clips.Play("Cover");
            test.Step(20);
            node.Active = false;
            node.Active = true;
            Assert.Equal(state, node.Clips.State);
        }
    }

    [Fact]
    public void A_clip_that_hides_its_own_node_runs_no_further_and_leaves_the_next_one_alone()
    {
        using var test = new TestWorld();
        var node = Build(test.World);
        // The key at 0.05 s would show the node again, but hiding it at 0 stops the clip before
        // that.
        node.Clips.Add(new Clip("Blink", 0.1f).Active((0, false), (0.05f, true)));
        node.Clips.Play("Blink");
        test.Step(10);
        Assert.False(node.Active);

        node.Active = true;
        var ends = new List<string>();
        node.Clips.Play("Close", end =>
        {
            // Close has just hidden the node. Without this line Open would end as Gone instead of
            // playing.
            node.Active = true;
            node.Clips.Play("Open", end => ends.Add($"Open {end}"));
            ends.Add($"Close {end}");
        });
        test.Step(10);
        Assert.Equal(["Close Finished"], ends);
        test.Step(20);
        Assert.Equal(["Close Finished", "Open Finished"], ends);

        // A replaced clip jumps to its end. Here that hides the node and so ends the new clip, whose callback resets the clips.
        node.Clips.Play("Close");
        node.Clips.Play("Open", _ => node.Clips.Reset());
        Assert.Equal(("", false), (node.Clips.State, node.Active));
    }
}
