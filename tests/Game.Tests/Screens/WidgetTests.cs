/*
 * Checks small reusable controls one by one: buttons, tabs, links, a progress bar, countdowns and
 * page buttons. Most tests build the control under the root of a world without game windows, set
 * its fields, call Init or Bind, and then act through play, which finds nodes by name. Animations
 * and countdowns advance with play.Step, and countdowns measure against play.Clock, so a test sets
 * time and zone before Init.
 */
using Coralby.Engine;
using Coralby.Game.Art;
using Coralby.Game.Effects;
using Coralby.Game.Screens;
using Coralby.Game.Tests.Start;
using SkiaSharp;

namespace Coralby.Game.Tests.Screens;

public sealed class WidgetTests : IDisposable
{
    readonly TestPlay play = new(static world => world.Sounds.Library = Game.Sounds.SoundCatalogue.Library);

    public void Dispose() => play.Dispose();

    /// <summary>
    /// All nodes made here have the same place and size, so a later one covers an earlier one
    /// completely. Tests with two of them must give different names to tell them apart.
    /// </summary>
    Node Add(string name = "Widget") => play.World.Root.Add(name).Place(0, 0, 200, 100);

    [Fact]
    public void A_button_reacts_once_per_tap_and_lets_touches_through_while_it_is_disabled()
    {
        var taps = 0;
        var below = Add("Below");
        // Each receiver adds its own amount, so the sum tells who was called and how often.
        below.Attach<Button>().OnClick(() => taps += 100);
        var button = Add().Attach<EventButtonController>();
        button.Init(() => taps++);
        // A second Init replaces the first callback. One tap therefore gives 10, not 11, and plays
        // one sound.
        button.Init(() => taps += 10);
        play.Tap("Widget");
        Assert.Equal((10, 1), (taps, play.PlayedSounds.Count(name => name == "au_common_click")));
        button.SetButtonState(false);
        // The disabled button still lies on top, but the touch must pass through it: 10 + 100 =
        // 110.
        play.Tap("Below");
        Assert.Equal(110, taps);
    }

    [Fact]
    public void Ornaments_stop_moving_until_the_next_touch_but_other_animations_play_to_their_end()
    {
        var window = Add();
        window.Active = false;
        var rays = window.Rays(100).Node;
        window.Active = true;
        Assert.True(IsTurning());
        play.Step(12);
        Assert.False(IsTurning());
        // A mere movement of the pointer counts as a sign of the player and wakes the ornaments.
        play.World.Input.MovePointer(new(5, 5));
        Assert.True(IsTurning());
        play.Step(12);
        // The ornaments have come to rest again after 12 seconds without input. A clip of .5
        // seconds that is started now, on the same node, must nevertheless reach its end.
        var end = rays.Animator.Add(new AnimationClip("Flash", .5f).Scale((0, 2), (.5f, 1))).Play("Flash");
        play.Step(.6);
        Assert.True(end.HasEnded);

        // Asking takes time: each call plays half a second and compares the rotation before and
        // after. Those halves count towards the idle time too.
        bool IsTurning()
        {
            var before = rays.Rotation;
            play.Step(.5);
            return rays.Rotation != before;
        }
    }

    /// <summary>
    /// A short press counts once, and holding for 1.2 seconds gives one repetition more.
    /// </summary>
    [Theory]
    [InlineData(0.1, 1)]
    [InlineData(1.2, 2)]
    public void A_held_button_repeats_and_a_tap_counts_once(double seconds, int times)
    {
        var count = 0;
        Add().Attach<LongPressButtonController>().Init(() => count++);
        play.Press("Widget", seconds);
        Assert.Equal(times, count);
    }

    [Fact]
    public void A_held_button_does_nothing_once_the_finger_has_left_it()
    {
        var count = 0;
        Add().Attach<LongPressButtonController>().Init(() => count++);
        play.PointerDown("Widget");
        // The node is 200 by 100 around the origin, so (300, 400) is well outside. The finger
        // leaves after 0.1 seconds, before a hold could count, and neither the second of waiting
        // nor the release outside may trigger the action.
        play.MovePointerTo(new(300, 400), 0.1);
        play.Step(1);
        play.PointerUp();
        Assert.Equal(0, count);
    }

    [Fact]
    public void The_circle_around_a_held_button_disappears_and_returns_with_the_finger()
    {
        var circle = Add("Circle");
        Add().Attach(new ButtonBreathEffect { Circle = circle });
        play.PointerDown("Widget");
        Assert.True(circle.Active);
        // The finger stays down for the whole test. Leaving hides the circle, coming back to the
        // origin shows it, and the release hides it for good.
        play.MovePointerTo(new(300, 400), 0.1);
        Assert.False(circle.Active);
        play.MovePointerTo(default, 0.1);
        Assert.True(circle.Active);
        play.PointerUp();
        Assert.False(circle.Active);
    }

    [Theory]
    [InlineData("WeeklyChallengeUI", "Days")]
    [InlineData("DailyRewardUI", "Body")]
    public void The_enlarged_cell_of_today_returns_to_its_enlarged_size_after_a_touch(string window, string dayContainerName)
    {
        // This local variable hides the field of the same name, so everything below plays in the
        // preview's world. The field's world is still created and is released by Dispose.
        using var play = Preview.Open(window);
        play.Step(5);
        // Nothing in the name tells today's cell from the others, so it is recognised by its
        // scale.
        var today = play.Find($"{window}/{dayContainerName}").Children.Where(static day => day.Name == "Day").MaxBy(static day => day.Scale.X)!;
        var size = today.Scale;
        // Without this check, a window with no enlarged cell would compare 1 with 1 and prove
        // nothing.
        Assert.True(size.X > 1);
        play.PointerDown(today);
        play.Step(.2);
        play.PointerUp();
        play.Step(.5);
        Assert.Equal(size, today.Scale);
    }

    [Fact]
    public void The_underline_of_a_link_is_as_long_as_its_shrunken_text()
    {
        var link = play.World.Build(() => play.World.Root.TextLink("A text that has to shrink to find room", width: 300));
        play.Step();
        // The link is allowed 300, so an underline that simply took the allotted width would fail
        // at 281.
        Assert.InRange(link.underLineImage.Width, 200, 281);
    }

    [Fact]
    public void Tabs_reused_from_a_pool_still_highlight_the_selected_tab()
    {
        play.World.Assets.Add("Tabs", static parent => parent.Tabs(["First", "Second"]));
        var tabs = play.World.Pool.Take("Tabs")!.Get<Tabs>()!;
        tabs.Node.SetParent(play.World.Root);
        play.Step();
        play.Tap("Tab2");
        // The tabs go back to the pool only 0.05 seconds after the tap, when the marker may still
        // be on its way.
        play.Step(0.05);
        play.World.Pool.Return(tabs.Node);
        Assert.Same(tabs.Node, play.World.Pool.Take("Tabs"));
        // The pool hands out the same node again with Second still selected. The marker must sit
        // exactly on that tab, not where the interrupted movement left it, and the tints must
        // agree with it.
        Assert.Equal((1, tabs.All[1].Node.Position), (tabs.SelectedIndex, tabs.SelectionMarker.Position));
        Assert.Equal([Palette.Text, SKColors.White], tabs.All.Select(tab => tab.Node.Find<Text>()!.Tint));
    }

    [Fact]
    public void A_refused_tab_leaves_the_old_one_selected()
    {
        var tabs = play.World.Build(() => play.World.Root.Tabs(["First", "Second"]));
        tabs.Bind(Refuse);
        play.Tap("Tab2");
        Assert.Equal((0, true, false), (tabs.SelectedIndex, tabs.All[0].Value, tabs.All[1].Value));

        // Binds the tabs again while the tap on the second one is still being handled, which puts
        // the selection back to the first. Whatever the tap does afterwards must not overwrite
        // this. The condition keeps other choices from binding again.
        void Refuse(int chosenTab)
        {
            if (chosenTab == 1) tabs.Bind(Refuse);
        }
    }

    [Fact]
    public void A_progress_bar_keeps_its_limits_and_vanishes_at_zero()
    {
        var bar = Add().Attach<BaseProgressBarUIController>();
        bar.progressBar = bar.Node.Add("Bar").Place(0, 0, 0, 20).Attach<Image>();
        (bar.progressType, bar.minWidth, bar.maxWidth) = (ProgressType.RectSize, 20, 300);
        var ends = 0;
        // The width is the value times 300, kept between 20 and 300: 0.01 gives 3 and is raised to
        // 20, 1.2 gives 360 and is cut to 300, 0.5 gives 150.
        foreach (var (value, width) in new[] { (0.01f, 20f), (1.2f, 300f), (0.5f, 150f) })
        {
            bar.UpdateProgress(value);
            Assert.Equal(width, bar.progressBar.Node.Width);
        }
        bar.UpdateProgress(0, withAnim: true, () => ends++);
        // Zero hides the bar and runs the callback at once, even with withAnim, so no Step is
        // needed here.
        Assert.Equal((false, 1), (bar.progressBar.Node.Active, ends));
        bar.UpdateProgress(1, withAnim: true, () => ends++);
        play.Step(0.1);
        // After 0.1 seconds the bar is under way, strictly between its limits. By 0.3 it is full
        // and has called back once more, which makes 2.
        Assert.InRange(bar.progressBar.Node.Width, 21, 299);
        play.Step(0.2);
        Assert.Equal((300, 2), (bar.progressBar.Node.Width, ends));
    }

    [Fact]
    public void A_count_down_ends_once_and_waits_while_it_is_hidden()
    {
        var ends = 0;
        var item = Add().Attach<SimpleCountDown>();
        item.text = item.Node.Attach<Text>();
        item.Init(play.Clock.Local.AddSeconds(65), () => ends++, finishedText: "over");
        Assert.Equal("01:05", item.text.Value);
        play.Step(5);
        Assert.Equal("01:00", item.text.Value);
        item.Node.Active = false;
        // The 65 seconds run out during this wait, but a hidden countdown changes neither its text
        // nor calls back. It makes up for both, once, after it is shown again.
        play.Step(100);
        Assert.Equal((0, "01:00"), (ends, item.text.Value));
        item.Node.Active = true;
        play.Step(3);
        Assert.Equal((1, "over"), (ends, item.text.Value));
        item.Node.Active = false;
        // Init writes the text immediately, even while the node is hidden, and accepts null for
        // the callback.
        item.Init(play.Clock.Local.AddSeconds(65), null);
        Assert.Equal("01:05", item.text.Value);
    }

    [Fact]
    public void A_countdown_stays_true_when_summer_time_begins_and_when_the_player_travels()
    {
        play.Clock.TimeZone = TimeZones.Find("Europe/Berlin");
        play.SetClock("2027-03-27 22:00:00");
        var item = Add().Attach<SimpleCountDown>();
        item.text = item.Node.Attach<Text>();
        // The clocks in Berlin jump from 2:00 to 3:00 that night, so from 22:00 to 4:00 only five
        // hours pass, although the wall clock shows a difference of six.
        item.Init(new(2027, 3, 28, 4, 0, 0), null);
        Assert.Equal("05:00:00", item.text.Value);
        // The new zone changes the local time by hours, but the countdown loses just the 5 seconds
        // played. Its end is thus a fixed moment, not a local time that is read again.
        play.Clock.TimeZone = TimeZones.Find("Asia/Tokyo");
        play.Step(5);
        Assert.Equal("04:59:55", item.text.Value);
    }

    [Fact]
    public void A_countdown_of_ten_minutes_takes_no_longer_while_the_clocks_repeat_an_hour()
    {
        play.Clock.TimeZone = TimeZones.Find("Europe/Berlin");
        // 2:10 in summer time. An hour later, it is 2:10 again.
        play.Clock.StartAt(new(2027, 10, 31, 0, 10, 0));
        var item = Add().Attach<SimpleCountDown>();
        item.text = item.Node.Attach<Text>();
        // 2:20 occurs twice that night. The nearer one must be meant, which is 10 minutes away,
        // not the one after 70.
        item.Init(new(2027, 10, 31, 2, 20, 0), null);
        Assert.Equal("10:00", item.text.Value);
    }

    [Fact]
    public void A_newly_started_countdown_replaces_the_one_before()
    {
        var ends = 0;
        var item = Add().Attach<SimpleCountDown>();
        item.text = item.Node.Attach<Text>();
        // This countdown is due right away, and its callback would start another of 5 seconds that
        // adds 100. The next Init has to displace whatever is left of it, so within 20 seconds
        // only the countdown of 10 seconds ends, giving 1.
        item.Init(play.Clock.Local, () => item.Init(play.Clock.Local.AddSeconds(5), () => ends += 100));
        item.Init(play.Clock.Local.AddSeconds(10), () => ends++);
        play.Step(20);
        Assert.Equal(1, ends);
    }

    [Fact]
    public void Page_buttons_show_dots_or_a_number_and_a_callback_can_refuse_a_page()
    {
        var asked = new List<int>();
        var pages = Add().Attach<PageButtonController>();
        pages.Node.Size = new(600, 100);
        pages.lButton = pages.Node.Add("Left").Place(0, 0, 62, 62).Attach<Button>();
        pages.rButton = pages.Node.Add("Right").Place(0, 0, 62, 62).Attach<Button>();
        pages.numberLabel = pages.Node.Add("Number").Place(0, 0, 148, 40).Attach<Text>();
        pages.Init(3, 0, page =>
        {
            asked.Add(page);
            // The pages passed in count from 0. Page 1 is accepted and page 2, the last, is
            // refused, so the second tap asks but changes nothing.
            return page < 2;
        });
        play.Tap("Right");
        play.Tap("Right");
        var dots = pages.Node.FindAll<PagePointController>();
        Assert.Equal([1, 2], asked);
        Assert.Equal([0.2f, 1, 0.2f], dots.Select(dot => MathF.Round(dot.point!.Alpha, 1)));
        // currentIndex counts from 1: the middle dot is lit, which is page 1 for the callback and
        // 2 here.
        Assert.Equal(2, pages.currentIndex);
        // Seven pages are shown as a number instead of dots. Start page 6, counted from 0, reads
        // as 7, and the dots made for three pages must be switched off.
        pages.Init(7, 6, null);
        Assert.Equal("7/7", pages.numberLabel.Value);
        Assert.All(dots, dot => Assert.False(dot.Node.Active));
    }
}
