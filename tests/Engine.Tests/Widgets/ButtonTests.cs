/*
 * Tests buttons, toggles and progress bars by tapping them and letting time pass in a TestPlay.
 * Widgets are made in its start callback and kept in captured variables, so that a test can change
 * them and read their state afterwards. Callbacks write to lists or counters, which show both how
 * often and in which order they ran.
 */
using System.Numerics;

namespace Coralby.Engine.Tests.Widgets;

public class ButtonTests
{
    [Fact]
    public void A_tap_at_the_edge_of_a_shrinking_button_runs_its_latest_action()
    {
        var done = new List<string>();
        Button button = null!;
        using var play = new TestPlay(world => button = world.Build(() => world.Root.Add("Play").Place(0, 0, 200, 80).Attach<Button>()));
        button.OnClick(() => done.Add("old"));
        button.OnClick(() => done.Add("new"));
        // The button ends at x = 100. At a scale of 0.92 its edge shrinks to 92, so the pointer at
        // 99 is outside of the drawn button when it is released, and the tap must count all the
        // same.
        play.PointerDown(new Vector2(99, 0));
        play.Step(0.1);
        Assert.Equal(0.92f, button.Node.Scale.X, 0.001f);
        play.PointerUp();
        play.Step(0.2);
        Assert.Equal(1, button.Node.Scale.X);
        Assert.Equal(["new"], done);
    }

    [Fact]
    public void A_disabled_button_blocks_taps_and_one_that_takes_no_touches_lets_them_through()
    {
        var done = new List<string>();
        Button above = null!;
        using var play = new TestPlay(world =>
        {
            world.Root.Add("Below").Place(0, 0, 200, 80).Attach<Button>().OnClick(() => done.Add("below"));
            above = world.Root.Add("Above").Place(0, 0, 200, 80).Attach<Button>().OnClick(() => done.Add("above"));
        });
        // Disabling stops the action but not the touch, so nothing reaches the button below. Only
        // TakesTouch = false lets it through.
        above.Enabled = false;
        play.Tap(0, 0);
        Assert.Empty(done);
        above.Area.TakesTouch = false;
        play.Tap(0, 0);
        Assert.Equal(["below"], done);
    }

    [Fact]
    public void A_toggle_reports_taps_but_not_silent_changes_and_a_double_click_counts_as_one_tap()
    {
        var heard = new List<bool>();
        Toggle toggle = null!;
        using var play = new TestPlay(world => toggle = world.Root.Add("Sound").Place(0, 0, 100, 50).Attach<Toggle>());
        toggle.Bind(true, heard.Add);
        toggle.SetWithoutNotify(false);
        play.Tap("Sound");
        play.Step(.45);
        play.Tap("Sound");
        // The first true comes from Bind, which reports its starting value, and the second from
        // the first tap, after the silent change to false. The second tap comes too soon and is
        // dropped.
        Assert.Equal([true, true], heard);
        play.Step(.1);
        // This tap counts although the dropped one was just before it, so the waiting time runs
        // from the last tap that counted.
        play.Tap("Sound");
        Assert.Equal([true, true, false], heard);
    }

    [Fact]
    public void Exactly_one_toggle_of_a_group_is_on()
    {
        var tabs = new Toggle[3];
        using var play = new TestPlay(world =>
        {
            for (var i = 0; i < 3; i++) tabs[i] = world.Root.Add($"Tab {i}").Place(i * 100, 0, 90, 50).Attach<Toggle>();
            Toggle.MakeGroup(tabs);
            tabs[0].SetWithoutNotify(true);
        });
        play.Tap("Tab 2");
        // A tap on the toggle that is on must leave it on, or the group would have none.
        play.Tap("Tab 2");
        Assert.Equal([false, false, true], tabs.Select(static tab => tab.Value));
    }

    [Fact]
    public void A_progress_bar_stays_within_its_limits_and_calls_back_at_the_end()
    {
        var ends = 0;
        ProgressBar bar = null!;
        Node part = null!;
        using var play = new TestPlay(world =>
        {
            bar = world.Root.Add("Bar").Place(0, 0, 300, 20).Attach<ProgressBar>();
            part = bar.Node.Add("Part").Place(0, 0, 0, 20);
            bar.SetIndicator(part, minWidth: 20, maxWidth: 300);
        });
        // One percent of 300 would be 3, so the minimum width of 20 applies.
        bar.Show(0.01f);
        Assert.Equal(20, part.Width);
        bar.Show(1, seconds: 0.2f, then: () => ends++);
        play.Step(0.1);
        Assert.Equal(0, ends);
        play.Step(0.15);
        Assert.Equal((1, 300), (ends, part.Width));
        // With zero seconds the callback runs before Show returns, without a step. An empty bar
        // hides its part instead of showing it at the minimum width.
        bar.Show(0, 0, () => ends++);
        Assert.False(part.Active);
        Assert.Equal(2, ends);
    }
}
