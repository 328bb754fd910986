/*
 * Drives the pointer and keyboard input of a world and checks which touch area reacts, and how.
 * The helpers Move, Press and Tap take positions in screen units with the origin in the centre and
 * convert them to pixels. Input is handed to World.Input first, and its effects are compared after
 * a Step. Areas made by Add write their clicks and drags to the shared events list, which the
 * tests compare in exact order. Much of the class deals with presses that must not count: under a
 * lock, after a window closed, or after a drag.
 */
using System.Numerics;

namespace Coralby.Engine.Tests.Touches;

public class PointerTests
{
    /// <summary>
    /// xUnit creates a new instance of the class for each test and each theory row, so the list
    /// starts empty.
    /// </summary>
    readonly List<string> events = [];

    /// <summary>
    /// Drag handlers are attached only on request. A drag that starts on a plain area can therefore
    /// go to an ancestor that has them, as from Row to List.
    /// </summary>
    TouchArea Add(TestWorld fixture, string name, float x, float y, float width, float height, bool isDraggable = false, Node? parent = null)
    {
        var area = (parent ?? fixture.World.Root).Add(name).Place(x, y, width, height).Attach<TouchArea>();
        area.Clicked += _ => events.Add($"{name} clicked");
        if (!isDraggable) return area;
        area.DragBegan += _ => events.Add($"{name} began");
        area.DragEnded += pointer => events.Add($"{name} ended{(pointer.IsCancelled ? " cancelled" : "")}");
        return area;
    }

    static void Move(TestWorld fixture, float x, float y) => fixture.World.Input.MovePointer(fixture.World.Screen.ToPixels(new(x, y)));

    /// <summary>
    /// Runs no frame, so that a test can put a press, a move and a release into the same one.
    /// </summary>
    static void Press(TestWorld fixture, float x, float y)
    {
        Move(fixture, x, y);
        fixture.World.Input.PressPointer();
    }

    /// <summary>
    /// Press and release fall into one frame, and the Step after them uses up one frame of any
    /// waiting time that a test counts.
    /// </summary>
    static void Tap(TestWorld fixture, float x, float y)
    {
        Press(fixture, x, y);
        fixture.World.Input.ReleasePointer();
        fixture.Step();
    }

    [Fact]
    public void Drags_work_right_after_a_window_has_closed_but_quick_taps_buy_nothing()
    {
        using var fixture = new TestWorld();
        // Makes each node count as a window of its own, so that hiding Above is taken as a window
        // closing.
        fixture.World.Input.FindGameWindow = static node => node;
        var below = Add(fixture, "Below", 0, 0, 200, 200, isDraggable: true);
        var above = Add(fixture, "Above", 0, 0, 200, 200);
        above.Clicked += _ => above.Node.Active = false;
        Tap(fixture, 0, 0);
        // Just after the window has closed, 20 units give neither a drag nor a click on Below,
        // while 40 give a full drag even within a single frame.
        DragBy(20);
        Assert.Equal(["Above clicked"], events);
        DragBy(40);
        Assert.Equal(["Above clicked", "Below began", "Below ended"], events);

        events.Clear();
        fixture.Step(60);
        above.Node.Active = below.IgnoresAccidentalTaps = true;
        // The first tap closes Above and the other seven hit Below, 13 frames apart. They span far
        // more time than the pause that finally suffices, so each ignored tap must start the
        // waiting anew.
        for (var taps = 0; taps < 8; taps++)
        {
            Tap(fixture, 0, 0);
            fixture.Step(12);
        }
        Assert.Equal(["Above clicked"], events);
        // Together with the 12 frames at the end of the loop this makes a rest of 21 frames, after
        // which the next tap counts.
        fixture.Step(9);
        Tap(fixture, 0, 0);
        Assert.Equal(["Above clicked", "Below clicked"], events);

        void DragBy(float distance)
        {
            Press(fixture, 0, 0);
            Move(fixture, 0, distance);
            fixture.World.Input.ReleasePointer();
            fixture.Step();
        }
    }

    [Fact]
    public void Impatient_taps_during_a_lock_buy_nothing_in_a_window_that_opens_in_the_meantime()
    {
        using var fixture = new TestWorld();
        fixture.World.Input.FindGameWindow = static node => node;
        Add(fixture, "Play", 0, 0, 200, 200);
        var hold = fixture.World.Input.Lock(fixture.World.Root);
        TapFourTimes();
        Add(fixture, "Buy", 0, 0, 200, 200).IgnoresAccidentalTaps = true;
        TapFourTimes();
        hold.Dispose();
        // This tap comes 36 idle frames after the last one under the lock and is still ignored,
        // because it continues a series that began before Buy could be seen. The next tap has the
        // same distance and counts.
        Tap(fixture, 0, 0);
        Assert.Empty(events);
        fixture.Step(36);
        // Somebody who goes on tapping wants the button.
        Tap(fixture, 0, 0);
        Assert.Equal(["Buy clicked"], events);

        void TapFourTimes()
        {
            for (var taps = 0; taps < 4; taps++)
            {
                Tap(fixture, 0, 0);
                fixture.Step(36);
            }
        }
    }

    [Fact]
    public void Only_the_topmost_target_is_touched_whatever_its_alpha()
    {
        using var fixture = new TestWorld();
        Add(fixture, "Below", 0, 0, 200, 200);
        var cover = fixture.World.Root.Add("Cover").Fill();
        cover.Attach<AlphaGroup>().Alpha = 0;
        var area = cover.Attach<TouchArea>();
        Tap(fixture, 0, 0);
        Assert.Empty(events);

        // Four obstacles are lifted in turn: the area's TakesTouch, the node's Active, the
        // canvas's TakesTouch and its Order. Each is restored before the next, so that each tap
        // proves one of them alone and gives one click on Below.
        area.TakesTouch = false;
        Tap(fixture, 0, 0);
        area.TakesTouch = true;
        cover.Active = false;
        Tap(fixture, 0, 0);
        cover.Active = true;
        var canvas = cover.Attach<Canvas>();
        canvas.TakesTouch = false;
        Tap(fixture, 0, 0);
        canvas.TakesTouch = true;
        canvas.Order = -1;
        Tap(fixture, 0, 0);
        Assert.Equal(4, events.Count);
    }

    [Fact]
    public void A_node_scaled_to_zero_receives_no_touches()
    {
        using var fixture = new TestWorld();
        Add(fixture, "Below", 0, 0, 200, 200);
        // Shrunk lies on top, and (40, 40) would be inside its unscaled size. A zero scale can't
        // be inverted to find the local point, so the node has to be passed over.
        Add(fixture, "Shrunk", 0, 0, 100, 100).Node.Scale = Vector2.Zero;
        Tap(fixture, 40, 40);
        Assert.Equal(["Below clicked"], events);
    }

    [Fact]
    public void A_click_bubbles_up_to_the_nearest_handler_and_never_follows_a_drag()
    {
        using var fixture = new TestWorld();
        var list = Add(fixture, "List", 0, 0, 400, 400, isDraggable: true);
        var row = Add(fixture, "Row", 0, 0, 400, 100, parent: list.Node);
        row.Up += pointer => events.Add($"Row up{(pointer.IsCancelled ? " cancelled" : "")}");
        // Icon has no handlers, so Up and Clicked go on to Row. List has a click handler too but
        // hears nothing, because the nearest one wins.
        row.Node.Add("Icon").Place(0, 0, 50, 50).Attach<TouchArea>();
        Tap(fixture, 0, 0);
        Press(fixture, 0, 0);
        // Moving by 9 is still a press. At 30 the drag begins: Row first gets a cancelled Up, and
        // then List takes over. Returning to the start before the release doesn't bring the click
        // back.
        Move(fixture, 0, 9);
        fixture.Step();
        Move(fixture, 0, 30);
        fixture.Step();
        Move(fixture, 0, 0);
        fixture.World.Input.ReleasePointer();
        fixture.Step();
        Assert.Equal(["Row up", "Row clicked", "Row up cancelled", "List began", "List ended"], events);
    }

    [Fact]
    public void A_fast_drag_lags_behind_only_by_the_threshold_and_can_end_outside_the_window()
    {
        using var fixture = new TestWorld();
        var card = Add(fixture, "Card", 0, 0, 100, 100, isDraggable: true);
        var moved = Vector2.Zero;
        card.Dragged += pointer => moved += pointer.Delta;
        Press(fixture, 0, 0);
        Move(fixture, 5000, 0);
        fixture.World.Input.ReleasePointer();
        fixture.Step();
        Assert.Equal(["Card began", "Card ended"], events);
        // Movement is counted from where the threshold was crossed, not from the press, so just
        // the threshold is missing. The whole drag happens within one frame and far outside the
        // card.
        Assert.Equal(5000 - Engine.Input.DragThreshold, moved.X, 0.1f);
    }

    /// <summary>
    /// Each row names one cause that must end a running drag. The pause and lock rows undo
    /// themselves at once, so even an interruption that is over before the next frame has to
    /// cancel. The rows that change the parent need a card with a node of its own above it, which
    /// is why the test creates Table.
    /// </summary>
    public static TheoryData<string, Action<World, TouchArea>> CancellationCauses => new()
    {
        { "focus", (world, _) => world.Lifecycle.SendFocusState(false) },
        { "pause", (world, _) => { world.Lifecycle.SendPauseState(true); world.Lifecycle.SendPauseState(false); } },
        { "lock", (world, _) => world.Input.Lock(world.Root).Dispose() },
        { "cover", (world, _) => world.Root.Add("Window").Fill().Attach<TouchArea>() },
        { "touch off", (_, card) => card.TakesTouch = false },
        { "off", (_, card) => card.IsOn = false },
        { "parent inactive", (_, card) => card.Node.Parent!.Active = false },
        { "invisible", (_, card) => card.Node.Parent!.Invisible = true },
        { "destroyed", (_, card) => card.Node.Destroy() },
        { "destroyed at once", (_, card) => card.Node.DestroyNow() },
        { "component destroyed", (_, card) => card.Destroy() },
    };

    [Theory]
    [MemberData(nameof(CancellationCauses), DisableDiscoveryEnumeration = true)]
    public void A_cancelled_drag_reports_its_end_once_while_its_touch_area_is_still_enabled(string cause, Action<World, TouchArea> cancel)
    {
        using var fixture = new TestWorld();
        var card = Add(fixture, "Card", 0, 0, 100, 100, isDraggable: true, parent: fixture.World.Root.Add("Table"));
        // Handlers may still use the card, so the end has to be reported before the area is
        // switched off or destroyed, even for DestroyNow.
        card.DragEnded += _ => Assert.True(card is { IsEnabled: true, TakesTouch: true }, cause);
        Press(fixture, 0, 0);
        Move(fixture, 50, 0);
        fixture.Step();
        cancel(fixture.World, card);
        fixture.Step();
        // The pointer is still down here. Moving and releasing it must neither revive the drag nor
        // report a second end.
        Move(fixture, 60, 0);
        fixture.World.Input.ReleasePointer();
        fixture.Step();
        Assert.Equal(["Card began", "Card ended cancelled"], events);
        Assert.Null(fixture.World.Input.DraggedArea);
    }

    [Fact]
    public void A_press_causes_no_click_while_input_is_locked_or_its_window_closes()
    {
        using var fixture = new TestWorld();
        var window = Add(fixture, "Window", 0, 0, 100, 100);
        var hold = fixture.World.Input.Lock(fixture.World.Root);
        Press(fixture, 0, 0);
        fixture.Step();
        // The lock is gone before the release, but the press was made under it, so no click may
        // follow.
        hold.Dispose();
        fixture.World.Input.ReleasePointer();
        fixture.Step();
        Assert.Empty(events);

        // Two taps within one frame, the first of which closes the window.
        window.Clicked += _ => window.Node.Destroy();
        // Behind is sent to the back so that Window gets the first tap. The second tap must reach
        // neither the closing window nor what becomes visible behind it.
        Add(fixture, "Behind", 0, 0, 100, 100).Node.MoveToBack();
        Press(fixture, 0, 0);
        fixture.World.Input.ReleasePointer();
        Tap(fixture, 0, 0);
        Assert.Equal(["Window clicked"], events);
    }

    [Fact]
    public void The_click_that_brings_the_game_to_the_front_counts_except_on_buttons_that_spend_something()
    {
        using var fixture = new TestWorld();
        Add(fixture, "Card", -100, 0, 100, 100);
        Add(fixture, "Buy", 100, 0, 100, 100).IgnoresAccidentalTaps = true;
        var notices = fixture.World.Lifecycle;
        notices.SendFocusState(false);
        notices.SendFocusState(true);
        Tap(fixture, -100, 0);
        // Only one frame has passed since the focus returned, so Buy ignores the tap, whereas Card
        // took its own without delay.
        Tap(fixture, 100, 0);
        fixture.Step(20);
        // Some systems report the focus after the press.
        notices.SendFocusState(false);
        Press(fixture, 100, 0);
        fixture.Step();
        notices.SendFocusState(true);
        fixture.World.Input.ReleasePointer();
        fixture.Step(20);
        Assert.Equal(["Card clicked"], events);
        Tap(fixture, 100, 0);
        Assert.Equal(["Card clicked", "Buy clicked"], events);
        // On desktops where the focus follows the pointer, the game gets the focus before the click.
        notices.SendFocusState(false);
        notices.SendFocusState(true);
        // Nine frames after the focus came back are enough for Buy, so the protection must be
        // shorter than that.
        fixture.Step(9);
        Tap(fixture, 100, 0);
        Assert.Equal(["Card clicked", "Buy clicked", "Buy clicked"], events);
    }

    [Fact]
    public void A_drag_does_not_begin_if_cancelling_the_press_locks_the_input()
    {
        using var fixture = new TestWorld();
        var list = Add(fixture, "List", 0, 0, 400, 400, isDraggable: true);
        // A move of 100 is enough for a drag, so Row's press is cancelled first, and its Up
        // handler locks the input. The lock has to be looked at again after that callback, or List
        // would begin a drag under it.
        Add(fixture, "Row", 0, 0, 400, 100, parent: list.Node).Up += _ => fixture.World.Input.Lock(fixture.World.Root);
        Press(fixture, 0, 0);
        Move(fixture, 0, 100);
        fixture.Step();
        Assert.Empty(events);
    }

    [Fact]
    public void An_input_lock_ends_if_cancelling_the_press_hides_the_owner_of_the_lock()
    {
        using var fixture = new TestWorld();
        var window = Add(fixture, "Window", 0, 0, 100, 100);
        window.Up += _ => window.Node.Active = false;
        Press(fixture, 0, 0);
        fixture.Step();
        // Lock cancels the running press, and the Up handler hides the lock's own owner. A hidden
        // owner can't hold a lock, so the input must be free when the call returns.
        fixture.World.Input.Lock(window);
        Assert.False(fixture.World.Input.IsLocked);
    }

    [Fact]
    public void Input_stays_locked_until_every_lock_is_released_or_its_owner_is_destroyed()
    {
        using var fixture = new TestWorld();
        var input = fixture.World.Input;
        var window = fixture.World.Root.Add("Window");
        var owner = window.Attach<AlphaGroup>();
        input.Lock(owner);
        var second = input.Lock(window);
        window.Destroy();
        // Destroy takes effect with the next frame, so both locks, one owned by the node and one
        // by its component, still count here.
        Assert.Equal(2, input.Locks.Count);
        fixture.Step();
        Assert.False(input.IsLocked);

        var early = input.Lock(fixture.World.Root);
        input.ReleaseLocks();
        input.Lock(fixture.World.Root);
        // Both handles are stale by now: ReleaseLocks ended early, and second went with its owner.
        // Disposing them must not open the newer lock.
        early.Dispose();
        second.Dispose();
        Assert.True(input.IsLocked);
    }

    [Fact]
    public void Each_key_press_is_reported_once_even_while_input_is_locked()
    {
        using var fixture = new TestWorld();
        var input = fixture.World.Input;
        var keys = new List<int>();
        input.Keys.Down += key => keys.Add((int)key);
        input.Lock(fixture.World.Root);
        input.PressKey(Key.H);
        input.PressKey(Key.H, isRepeat: true);
        input.PressKey(Key.Escape);
        fixture.Step();
        Assert.True(input.AnyPressBegan);
        fixture.Step();
        Assert.False(input.AnyPressBegan);
        // The game doesn't notice when keys are released while another window has the focus.
        fixture.World.Lifecycle.SendFocusState(false);
        fixture.World.Lifecycle.SendFocusState(true);
        input.PressKey(Key.Escape);
        fixture.Step();
        // H appears once as 104 because its repeat is not a new press. Escape appears twice as 27,
        // since losing the focus makes the game forget which keys were held.
        Assert.Equal([104, 27, 27], keys);
    }

    [Fact]
    public void A_tagged_node_is_found_even_if_other_nodes_cover_it()
    {
        using var fixture = new TestWorld();
        var fish = Add(fixture, "Fish", 0, 0, 50, 50).Node;
        fish.Tag = "fish";
        Add(fixture, "Glass", 0, 0, 400, 400);
        var input = fixture.World.Input;
        Assert.Same(fish, input.FindTopmost(fixture.World.Screen.ToPixels(new(20, 20)), "fish"));
        // Fish reaches 25 units from the centre, so (40, 40) lies only on Glass, which lacks the
        // tag, and the result is null.
        Assert.Null(input.FindTopmost(fixture.World.Screen.ToPixels(new(40, 40)), "fish"));
    }
}
