/*
 * Tests scroll views, lists with reusable rows, and views that turn pages, mostly by dragging,
 * flicking and turning the wheel in a TestPlay. Add builds the usual list: a window 500 high with
 * rows 100 high, so about five rows show at once. Offsets grow towards the end of the content,
 * when a drag goes up or to the left. A drag loses its first 10 units before it scrolls, and one
 * notch of the wheel scrolls by 120, which explains many of the expected numbers.
 */
using System.Numerics;

namespace Coralby.Engine.Tests.Widgets;

public class ScrollTests
{
    sealed class ListRow : Component
    {
        /// <summary>
        /// The row number shown at the moment. It is set each time the row is taken, since a reused
        /// row still carries its former number.
        /// </summary>
        public int Index;

        /// <summary>
        /// Knows nothing of the row number, so a row built for one number can serve any other.
        /// </summary>
        public static ListRow Build(Node parent)
        {
            var row = parent.Add("Line").Place(0, 0, 400, 90).Attach<ListRow>();
            row.Node.Attach<Button>();
            return row;
        }
    }

    static ListView Add(World world, int rowCount, Action<int>? onClick = null, Func<int, float>? height = null)
    {
        var list = world.Root.Add("List").Place(0, 0, 400, 500).Attach<ListView>();
        list.Show(rowCount, height ?? (_ => 100), index =>
        {
            var row = list.TakeReusableRow(ListRow.Build);
            row.Index = index;
            // OnClick replaces the former action, so a reused row reports its new number and not
            // its old one too.
            row.Node.Get<Button>()!.OnClick(() => onClick?.Invoke(index));
            return row;
        });
        return list;
    }

    [Fact]
    public void A_flicked_list_keeps_scrolling_until_a_touch_stops_it_without_a_click()
    {
        var clicks = new List<int>();
        ListView list = null!;
        using var play = new TestPlay(world => list = Add(world, 1000, clicks.Add));
        play.Tap("List/2");
        // 200 units in 0.1 seconds make a speed of about 2000 units a second, enough for a flick.
        play.Drag(list.GetRow(3)!.Node, new Vector2(0, 200), seconds: 0.1);
        var atRelease = list.View.Offset.Y;
        play.Step(0.3);
        // At full speed 0.3 seconds would add some 600 units. The wide range leaves room for the
        // way the list slows down.
        Assert.InRange(list.View.Offset.Y, atRelease + 200, atRelease + 2000);
        play.Tap(0, 0);
        var caught = list.View.Offset.Y;
        play.Step(0.5);
        Assert.Equal(caught, list.View.Offset.Y, 0.01f);
        // Only the tap before the flick clicked. Neither the drag nor the tap that caught the list
        // did.
        Assert.Equal([2], clicks);
    }

    [Fact]
    public void A_tap_within_a_single_frame_also_stops_a_scrolling_list_without_a_click()
    {
        var clicks = 0;
        ListView list = null!;
        using var play = new TestPlay(world => list = Add(world, 1000, _ => clicks++));
        play.Drag(list.GetRow(3)!.Node, new Vector2(0, 200), seconds: 0.1);
        play.Step(0.3);
        // The first tap only stops the list, so there is no click yet. The second finds it at rest
        // and clicks.
        foreach (var expected in new[] { 0, 1 })
        {
            play.World.Input.MovePointer(play.World.Screen.ToPixels(default));
            // Press and release come without a step between them, so the list never sees a frame
            // in which the pointer is down.
            play.World.Input.PressPointer();
            play.World.Input.ReleasePointer();
            play.Step();
            var caught = list.View.Offset.Y;
            play.Step(0.5);
            Assert.Equal(caught, list.View.Offset.Y, 0.01f);
            Assert.Equal(expected, clicks);
        }
    }

    [Fact]
    public void A_drag_that_reports_only_its_last_position_does_not_count_as_a_flick()
    {
        ListView list = null!;
        using var play = new TestPlay(world => list = Add(world, 1000));
        play.PointerDown(list.GetRow(3)!.Node);
        play.Step(0.6);
        // The whole way is reported at once after a long rest. Taken as a movement within one
        // frame, it would be a flick of about 12000 units a second.
        play.MovePointerTo(play.World.Input.PointerWorldPosition + new Vector2(0, 200), seconds: 0);
        play.PointerUp();
        play.Step(3);
        // The drag itself scrolls by 200 - 10 = 190. A flick at that speed would go far beyond
        // 400.
        Assert.InRange(list.View.Offset.Y, 190, 400);
    }

    /// <summary>
    /// The first 10 units along the axis don't scroll: 20 gives 10, 40 gives 30, and 6 or 8 give
    /// nothing. A tap that scrolled by 10 still clicks, but one that scrolled by 20 doesn't.
    /// Movement across the axis neither scrolls nor spoils the tap, even at 60 units.
    /// </summary>
    [Theory]
    [InlineData(0, 20, true, 10)]
    [InlineData(0, 40, false, 30)]
    [InlineData(24, 6, true, 0)]
    [InlineData(60, 8, true, 0)]
    [InlineData(60, 30, false, 20)]
    public void A_slightly_trembling_tap_still_clicks_and_a_list_scrolls_only_along_its_axis(float distanceAcrossAxis, float distanceAlongAxis,
        bool isTap, float scrolledDistance)
    {
        foreach (var isHorizontal in new[] { false, true })
        {
            var clicks = 0;
            ScrollView view = null!;
            using var play = new TestPlay(world =>
            {
                view = world.Root.Add("View").Place(0, 0, 400, 400).Attach<ScrollView>();
                (view.Horizontal, view.Vertical) = (isHorizontal, !isHorizontal);
                (view.Content.Width, view.Content.Height) = isHorizontal ? (2000, 400) : (400, 2000);
                // The button fills the content, so the pointer stays on it however far it moves,
                // and a missing click can only come from the scrolling.
                view.Content.Add("Row").Fill().Attach<Button>().OnClick(() => clicks++);
            });
            play.PointerDown(default(Vector2));
            play.MovePointerTo(isHorizontal ? new(-distanceAlongAxis, distanceAcrossAxis) : new(distanceAcrossAxis, distanceAlongAxis));
            play.Step(.1);
            // Read before the release, after which the view may go on moving by itself.
            Assert.Equal(scrolledDistance, isHorizontal ? view.Offset.X : view.Offset.Y, .01f);
            play.PointerUp();
            Assert.Equal(isTap ? 1 : 0, clicks);
        }
    }

    [Fact]
    public void A_row_template_that_depends_on_the_row_number_is_refused()
    {
        using var play = new TestPlay(static _ => { });
        var list = Add(play.World, 3);
        // The inner lambda captures index, so a row would be built for one number and keep it when
        // it is reused for another. Show has to throw instead of letting such rows through.
        Assert.Throws<InvalidOperationException>(() => list.Show(3, 100, index => list.TakeReusableRow(parent =>
        {
            var row = ListRow.Build(parent);
            row.Index = index;
            return row;
        })));
    }

    [Fact]
    public void A_list_pulled_beyond_its_edge_comes_back_even_if_the_focus_is_lost()
    {
        ListView list = null!;
        using var play = new TestPlay(world => list = Add(world, 20));
        play.PointerDown("List/0");
        // The pointer goes down by about 440 units, but the list may follow by 260 at most, as it
        // resists a pull beyond its edge.
        play.MovePointerTo(new(0, -240));
        Assert.InRange(list.View.Offset.Y, -260, -100);
        // The pointer is never released here. Losing the focus has to end the drag, or the list
        // would stay where it was pulled.
        play.SetFocus(false);
        play.SetFocus(true);
        play.Step(0.6);
        Assert.Equal(0, list.View.Offset.Y, 0.01f);
        Assert.False(list.View.IsMoving);
    }

    [Fact]
    public void The_wheel_also_scrolls_a_list_beside_the_pointer_but_not_a_covered_one()
    {
        ListView list = null!;
        using var play = new TestPlay(world =>
        {
            world.Root.Add("Page").Fill().Attach<TouchArea>();
            list = Add(world, 50);
            world.Root.Add("Title").Place(0, 400, 400, 100).Attach<TouchArea>();
        });
        // The title lies above the list, which ends at y = 250, and doesn't scroll itself. The
        // wheel must find the list beside it, though both have the page behind them.
        play.TurnMouseWheel("Title", -1);
        play.Step(1);
        Assert.Equal(120, list.View.Offset.Y, 1f);
        // Added last, the veil lies on top of the list, so the wheel must leave the list at 120.
        play.World.Root.Add("Veil").Fill().Attach<TouchArea>();
        play.TurnMouseWheel("Veil", -1);
        play.Step(1);
        Assert.Equal(120, list.View.Offset.Y, 1f);
    }

    [Fact]
    public void Moving_up_and_down_on_a_touchpad_scrolls_a_row_though_the_fingers_stray_sideways()
    {
        ScrollView row = null!;
        using var play = new TestPlay(world =>
        {
            row = world.Root.Add("Row").Place(0, 0, 400, 100).Attach<ScrollView>();
            (row.Horizontal, row.Vertical) = (true, false);
            row.Content.Width = 1000;
        });
        play.TurnMouseWheel("Row", -.5f);
        // The two half notches add up to 120. The sideways part would be worth 12 more or less and
        // must be ignored, as the tolerance is only 1.
        play.World.Input.TurnWheel(.1f, -.5f);
        play.Step(1);
        Assert.Equal(120, row.Offset.X, 1f);
    }

    [Fact]
    public void Turning_the_mouse_wheel_during_a_drag_does_not_pull_the_list_back_when_the_drag_ends()
    {
        ListView list = null!;
        using var play = new TestPlay(world => list = Add(world, 50));
        play.PointerDown(new Vector2(0, -20));
        play.MovePointerTo(new(0, 0));
        // From -20 to 200 the drag scrolls by 220 - 10 = 210. The notch must not add its 120 to
        // that, nor set off a movement that goes on after the release.
        play.TurnMouseWheel("List", -1);
        play.MovePointerTo(new(0, 200));
        // The pointer reports the same place again, so that the release isn't taken for a flick.
        play.MovePointerTo(new(0, 200));
        play.PointerUp();
        var atRelease = list.View.Offset.Y;
        play.Step(1);
        Assert.InRange(atRelease, 150, 250);
        Assert.Equal(atRelease, list.View.Offset.Y, 20f);
    }

    [Fact]
    public void A_list_at_rest_causes_no_redrawing()
    {
        ListView list = null!;
        using var play = new TestPlay(world => list = Add(world, 50));
        play.Drag(list.Node, new Vector2(13, 133.7f), seconds: 0.1);
        play.Step(5);
        // Drawing the settled list meets the need to redraw. If it is back half a second later,
        // something in the list still changes at rest, such as an offset that never quite arrives
        // at its goal.
        play.TakeScreenshot().Dispose();
        play.Step(0.5);
        Assert.False(play.World.NeedsRedraw);
    }

    [Fact]
    public void Scrolling_to_the_end_and_back_makes_no_new_row()
    {
        ListView list = null!;
        using var play = new TestPlay(world => list = Add(world, 60, height: index => index % 3 == 0 ? 288 : 144.5f));
        // Just off the start, the window covers 11 to 511 and touches three rows.
        list.ScrollPosition = 0.001f;
        play.Step();
        var made = list.View.Content.Children.Count;
        list.ScrollToRow(59, seconds: 0.5f);
        play.Step(0.6);
        Assert.Equal((1, 59), (list.ScrollPosition, list.Last));
        Assert.Equal(59, list.GetRow<ListRow>(59)!.Index);
        Assert.Null(list.GetRow(0));
        list.ScrollPosition = 0;
        Assert.Equal(0, list.First);
        // Further down the window can touch four rows: from 570 to 1070 it meets rows 2 to 5. So
        // one more row than at the start may be made, but no more.
        Assert.InRange(list.View.Content.Children.Count, made, made + 1);
        Assert.Equal(0, list.View.MaxOffset.Y - (20 * 288 + 40 * 144.5f - 500), 0.1f);
    }

    [Fact]
    public void Scrolling_to_a_row_aligns_it_with_the_view_and_calls_back_once()
    {
        var ends = 0;
        ListView list = null!;
        using var play = new TestPlay(world => list = Add(world, 100));
        // Without a duration the list jumps and calls back before ScrollToRow returns. Row 50 must
        // exist by then, or the callback adds 100 instead of 1.
        list.ScrollToRow(50, viewAnchor: 0.5f, rowAnchor: 0.5f, then: () => ends += list.GetRow(50) != null ? 1 : 100);
        // The middle of row 50 is at 5050, and half of the window is 250.
        Assert.Equal((1, 5050 - 250), (ends, list.View.Offset.Y));
        list.ScrollToRow(10, seconds: 1, ease: Ease.Linear, then: () => ends++);
        play.Step(0.3);
        // The way from 4800 to 1000 is 3800 long, so after 0.3 seconds the list is near 4800 -
        // 1140 = 3660.
        Assert.InRange(list.View.Offset.Y, 3300, 3900);
        play.Drag(list.View.Node, new Vector2(0, 50));
        // A drag that interrupts the scrolling also ends the request, so its callback still runs,
        // once.
        Assert.Equal(2, ends);
    }

    [Fact]
    public void The_last_of_several_requests_to_scroll_wins_and_each_one_calls_back_once()
    {
        var ends = new List<string>();
        ListView list = null!;
        using var play = new TestPlay(world => list = Add(world, 100));
        list.ScrollToRow(50, seconds: 1, then: () =>
        {
            ends.Add("first");
            list.ScrollToRow(0, seconds: 1, then: () => ends.Add("second"));
        });
        play.Step(0.5);
        // This request ends the first one, whose callback asks for row 0 in the middle of the
        // call. That request must give way at once, so "second" is heard and the list still goes
        // to row 20.
        list.ScrollToRow(20, seconds: 1, then: () => ends.Add("third"));
        play.Step(2);
        Assert.Equal(["first", "second", "third"], ends);
        Assert.Equal(20, list.First);
    }

    [Fact]
    public void A_horizontal_view_leaves_vertical_drags_to_the_view_around_it()
    {
        ScrollView outer = null!, inner = null!;
        using var play = new TestPlay(world =>
        {
            outer = world.Root.Add("Outer").Place(0, 0, 400, 400).Attach<ScrollView>();
            outer.Content.Height = 1000;
            inner = outer.Content.Add("Inner").Place((0.5f, 1), (0, -100), (400, 200)).Attach<ScrollView>();
            (inner.Horizontal, inner.Vertical) = (true, false);
            inner.Content.Width = 1000;
        });
        play.PointerDown("Inner");
        // The inner view is centred at (0, 100), so this movement is 150 to the left and only 10
        // up, and belongs to the inner view.
        play.MovePointerTo(new(-150, 110));
        Assert.True(inner.Offset.X > 100 && outer.Offset.Y == 0);
        play.PointerUp();
        play.Step(2);
        var x = inner.Offset.X;
        play.PointerDown("Inner");
        // Now the movement is mostly upwards. The outer view takes the whole drag, and the inner
        // one must not move even by the 20 units sideways.
        play.MovePointerTo(play.World.Input.PointerWorldPosition + new Vector2(20, 120));
        Assert.True(inner.Offset.X == x && outer.Offset.Y > 100);
        // Holding the pointer still before the release prevents a flick, which would spoil the
        // offset read next.
        play.MovePointerTo(play.World.Input.PointerWorldPosition, 0.2);
        play.PointerUp();
        var y = outer.Offset.Y;
        play.TurnMouseWheel("Outer", -1);
        play.Step(1);
        Assert.Equal(y + 120, outer.Offset.Y, 1f);
        // A fraction of 1 is the start of the content, unlike the ScrollPosition of a list, where
        // 1 is the end.
        outer.ScrollFraction = 1;
        Assert.Equal(0, outer.Offset.Y, 0.01f);
    }

    [Fact]
    public void A_drag_turns_one_page_and_the_view_glides_to_rest_on_it()
    {
        var turned = new List<int>();
        PageView pages = null!;
        using var play = new TestPlay(world =>
        {
            pages = world.Root.Add("Pages").Place(0, 0, 600, 400).Attach<PageView>();
            pages.Show(5, _ => pages.List.TakeReusableRow(ListRow.Build), turned.Add);
        });
        play.Drag(pages.Node, new Vector2(-200, 0));
        play.Step(0.5);
        // Pages are 600 wide, so page 2 rests at an offset of 600.
        Assert.Equal((2, 600), (pages.PageNumber, pages.List.View.Offset.X));
        // A tap by a trembling hand.
        play.Drag(pages.Node, new Vector2(-20, 0));
        play.Step(0.5);
        Assert.Equal((2, 600), (pages.PageNumber, pages.List.View.Offset.X));
        pages.GoTo(1, isInstant: true);
        // The drags follow each other without a pause, while the view still glides. Each must
        // count from the page that was last turned to, which leads from 1 to 4.
        for (var i = 0; i < 3; i++) play.Drag(pages.Node, new Vector2(-150, 0), seconds: 0.05f);
        Assert.Equal(4, pages.PageNumber);
        pages.GoTo(5);
        play.Step(1);
        // There is no page after the fifth, so the view returns to 4 * 600 = 2400 and reports
        // nothing.
        play.Drag(pages.Node, new Vector2(-200, 0));
        play.Step(1);
        // The first 1 is reported by Show. The trembling tap adds no entry, as the page stayed the
        // same.
        Assert.Equal([1, 2, 1, 2, 3, 4, 5], turned);
        Assert.Equal(2400, pages.List.View.Offset.X);
    }

    [Fact]
    public void One_turn_of_the_wheel_turns_one_page_however_far_it_goes()
    {
        PageView pages = null!;
        using var play = new TestPlay(world =>
        {
            pages = world.Root.Add("Pages").Place(0, 0, 600, 400).Attach<PageView>();
            pages.Show(5, _ => pages.List.TakeReusableRow(ListRow.Build));
        });
        // Twenty small turns and four whole notches in a row each count as one turn of the wheel
        // and move by one page. The last case goes back from page 4 to 3.
        foreach (var (notches, times, page) in new[] { (-1f, 1, 2), (-0.1f, 20, 3), (-1f, 4, 4), (1f, 1, 3) })
        {
            for (var i = 0; i < times; i++) play.TurnMouseWheel("Pages", notches);
            // The pause lets the glide finish and separates the cases, so that the next notch
            // counts as a new turn.
            play.Step(0.5);
            Assert.Equal((page, (page - 1) * 600), (pages.PageNumber, pages.List.View.Offset.X));
        }
    }
}
