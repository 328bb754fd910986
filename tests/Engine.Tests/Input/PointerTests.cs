using System.Numerics;

namespace Coralby.Engine.Tests.Touches;

public class PointerTests
{
    readonly List<string> heard = [];

    TouchArea Add(TestWorld test, string name, float x, float y, float width, float height, bool drags = false, Node? parent = null)
    {
        var area = (parent ?? test.World.Root).Add(name).Place(x, y, width, height).Attach<TouchArea>();
        area.Clicked += _ => heard.Add($"{name} clicked");
        if (!drags) return area;
        area.DragBegan += _ => heard.Add($"{name} began");
        area.DragEnded += pointer => heard.Add($"{name} ended{(pointer.Cancelled ? " cancelled" : "")}");
        return area;
    }

    static void Move(TestWorld test, float x, float y) => test.World.Input.PointerMoved(test.World.Screen.ToPixels(new(x, y)));

    static void Press(TestWorld test, float x, float y)
    {
        Move(test, x, y);
        test.World.Input.PointerDown();
    }

    static void Tap(TestWorld test, float x, float y)
    {
        Press(test, x, y);
        test.World.Input.PointerUp();
        test.Step();
    }

    [Fact]
    public void Below_a_window_that_has_just_closed_drags_work_at_once_but_quick_taps_buy_nothing()
    {
        using var test = new TestWorld();
        test.World.Input.WindowOf = static node => node;
        var below = Add(test, "Below", 0, 0, 200, 200, drags: true);
        var above = Add(test, "Above", 0, 0, 200, 200);
        above.Clicked += _ => above.Node.Active = false;
        Tap(test, 0, 0);
        Slip(20);
        Assert.Equal(["Above clicked"], heard);
        Slip(40);
        Assert.Equal(["Above clicked", "Below began", "Below ended"], heard);

        heard.Clear();
        test.Step(60);
        above.Node.Active = below.IsGuarded = true;
        for (var taps = 0; taps < 8; taps++)
        {
            Tap(test, 0, 0);
            test.Step(12);
        }
        Assert.Equal(["Above clicked"], heard);
        test.Step(9);
        Tap(test, 0, 0);
        Assert.Equal(["Above clicked", "Below clicked"], heard);

        void Slip(float way)
        {
            Press(test, 0, 0);
            Move(test, 0, way);
            test.World.Input.PointerUp();
            test.Step();
        }
    }

    [Fact]
    public void Only_the_topmost_target_is_touched_whatever_its_alpha()
    {
        using var test = new TestWorld();
        Add(test, "Below", 0, 0, 200, 200);
        var cover = test.World.Root.Add("Cover").Fill();
        cover.Attach<Group>().Alpha = 0;
        var area = cover.Attach<TouchArea>();
        Tap(test, 0, 0);
        Assert.Empty(heard);

        area.TakesTouch = false;
        Tap(test, 0, 0);
        area.TakesTouch = true;
        cover.Active = false;
        Tap(test, 0, 0);
        cover.Active = true;
        var canvas = cover.Attach<Canvas>();
        canvas.TakesTouch = false;
        Tap(test, 0, 0);
        canvas.TakesTouch = true;
        canvas.Order = -1;
        Tap(test, 0, 0);
        Assert.Equal(4, heard.Count);
    }

    [Fact]
    public void What_has_shrunk_to_nothing_takes_no_touches()
    {
        using var test = new TestWorld();
        Add(test, "Below", 0, 0, 200, 200);
        Add(test, "Shrunk", 0, 0, 100, 100).Node.Scale = Vector2.Zero;
        Tap(test, 40, 40);
        Assert.Equal(["Below clicked"], heard);
    }

    [Fact]
    public void A_click_goes_upwards_to_the_nearest_handler_and_never_follows_a_drag()
    {
        using var test = new TestWorld();
        var list = Add(test, "List", 0, 0, 400, 400, drags: true);
        var row = Add(test, "Row", 0, 0, 400, 100, parent: list.Node);
        row.Up += pointer => heard.Add($"Row up{(pointer.Cancelled ? " cancelled" : "")}");
        row.Node.Add("Icon").Place(0, 0, 50, 50).Attach<TouchArea>();
        Tap(test, 0, 0);
        Press(test, 0, 0);
        Move(test, 0, 9);
        test.Step();
        Move(test, 0, 30);
        test.Step();
        Move(test, 0, 0);
        test.World.Input.PointerUp();
        test.Step();
        Assert.Equal(["Row up", "Row clicked", "Row up cancelled", "List began", "List ended"], heard);
    }

    [Fact]
    public void A_fast_drag_lags_only_by_the_threshold_and_ends_outside_of_the_window()
    {
        using var test = new TestWorld();
        var card = Add(test, "Card", 0, 0, 100, 100, drags: true);
        var moved = Vector2.Zero;
        card.Dragged += pointer => moved += pointer.Delta;
        Press(test, 0, 0);
        Move(test, 5000, 0);
        test.World.Input.PointerUp();
        test.Step();
        Assert.Equal(["Card began", "Card ended"], heard);
        Assert.Equal(5000 - Engine.Input.DragThreshold, moved.X, 0.1f);
    }

    public static TheoryData<string, Action<World, TouchArea>> Losses => new()
    {
        { "focus", (world, _) => world.Notices.SendFocus(false) },
        { "pause", (world, _) => { world.Notices.SendPause(true); world.Notices.SendPause(false); } },
        { "lock", (world, _) => world.Input.Lock(world.Root).Dispose() },
        { "cover", (world, _) => world.Root.Add("Window").Fill().Attach<TouchArea>() },
        { "touch off", (_, card) => card.TakesTouch = false },
        { "off", (_, card) => card.IsOn = false },
        { "parent inactive", (_, card) => card.Node.Parent!.Active = false },
        { "parked", (_, card) => card.Node.Parent!.Parked = true },
        { "destroyed", (_, card) => card.Node.Destroy() },
        { "destroyed at once", (_, card) => card.Node.DestroyNow() },
        { "component destroyed", (_, card) => card.Destroy() },
    };

    [Theory]
    [MemberData(nameof(Losses), DisableDiscoveryEnumeration = true)]
    public void A_cancelled_drag_ends_once_while_its_touch_area_is_still_enabled(string cause, Action<World, TouchArea> lose)
    {
        using var test = new TestWorld();
        var card = Add(test, "Card", 0, 0, 100, 100, drags: true, parent: test.World.Root.Add("Table"));
        card.DragEnded += _ => Assert.True(card is { IsEnabled: true, TakesTouch: true }, cause);
        Press(test, 0, 0);
        Move(test, 50, 0);
        test.Step();
        lose(test.World, card);
        test.Step();
        Move(test, 60, 0);
        test.World.Input.PointerUp();
        test.Step();
        Assert.Equal(["Card began", "Card ended cancelled"], heard);
        Assert.Null(test.World.Input.Dragging);
    }

    [Fact]
    public void A_press_under_a_lock_or_on_a_closing_window_gives_no_click()
    {
        using var test = new TestWorld();
        var window = Add(test, "Window", 0, 0, 100, 100);
        var hold = test.World.Input.Lock(test.World.Root);
        Press(test, 0, 0);
        test.Step();
        hold.Dispose();
        test.World.Input.PointerUp();
        test.Step();
        Assert.Empty(heard);

        // Two taps within one frame, the first of which closes the window.
        window.Clicked += _ => window.Node.Destroy();
        Add(test, "Behind", 0, 0, 100, 100).Node.ToBack();
        Press(test, 0, 0);
        test.World.Input.PointerUp();
        Tap(test, 0, 0);
        Assert.Equal(["Window clicked"], heard);
    }

    [Fact]
    public void The_click_that_brings_the_game_to_the_front_counts_except_on_buttons_that_spend_something()
    {
        using var test = new TestWorld();
        Add(test, "Card", -100, 0, 100, 100);
        Add(test, "Buy", 100, 0, 100, 100).IsGuarded = true;
        var notices = test.World.Notices;
        notices.SendFocus(false);
        notices.SendFocus(true);
        Tap(test, -100, 0);
        Tap(test, 100, 0);
        test.Step(20);
        // Some systems report the focus after the press.
        notices.SendFocus(false);
        Press(test, 100, 0);
        test.Step();
        notices.SendFocus(true);
        test.World.Input.PointerUp();
        test.Step(20);
        Assert.Equal(["Card clicked"], heard);
        Tap(test, 100, 0);
        Assert.Equal(["Card clicked", "Buy clicked"], heard);
        // On desktops where the focus follows the pointer, the game is in front before the click.
        notices.SendFocus(false);
        notices.SendFocus(true);
        test.Step(9);
        Tap(test, 100, 0);
        Assert.Equal(["Card clicked", "Buy clicked", "Buy clicked"], heard);
    }

    [Fact]
    public void A_drag_does_not_begin_when_the_end_of_the_press_locks_the_input()
    {
        using var test = new TestWorld();
        var list = Add(test, "List", 0, 0, 400, 400, drags: true);
        Add(test, "Row", 0, 0, 400, 100, parent: list.Node).Up += _ => test.World.Input.Lock(test.World.Root);
        Press(test, 0, 0);
        Move(test, 0, 100);
        test.Step();
        Assert.Empty(heard);
    }

    [Fact]
    public void A_lock_that_cancels_a_press_and_so_hides_its_own_owner_does_not_stay()
    {
        using var test = new TestWorld();
        var window = Add(test, "Window", 0, 0, 100, 100);
        window.Up += _ => window.Node.Active = false;
        Press(test, 0, 0);
        test.Step();
        test.World.Input.Lock(window);
        Assert.False(test.World.Input.IsLocked);
    }

    [Fact]
    public void Locks_are_counted_and_die_with_their_owners()
    {
        using var test = new TestWorld();
        var input = test.World.Input;
        var window = test.World.Root.Add("Window");
        var owner = window.Attach<Group>();
        input.Lock(owner);
        var second = input.Lock(window);
        window.Destroy();
        Assert.Equal(2, input.Locks.Count);
        test.Step();
        Assert.False(input.IsLocked);

        var early = input.Lock(test.World.Root);
        input.ReleaseLocks();
        input.Lock(test.World.Root);
        early.Dispose();
        second.Dispose();
        Assert.True(input.IsLocked);
    }

    [Fact]
    public void Each_key_press_is_reported_once_even_while_input_is_locked()
    {
        using var test = new TestWorld();
        var input = test.World.Input;
        var keys = new List<int>();
        input.Keys.Down += key => keys.Add((int)key);
        input.Lock(test.World.Root);
        input.KeyDown(Key.H);
        input.KeyDown(Key.H, isRepeat: true);
        input.KeyDown(Key.Escape);
        test.Step();
        Assert.True(input.AnyDown);
        test.Step();
        Assert.False(input.AnyDown);
        // The game doesn't notice when keys are released while another window has the focus.
        test.World.Notices.SendFocus(false);
        test.World.Notices.SendFocus(true);
        input.KeyDown(Key.Escape);
        test.Step();
        Assert.Equal([104, 27, 27], keys);
    }

    [Fact]
    public void A_tagged_node_is_found_under_whatever_lies_above()
    {
        using var test = new TestWorld();
        var fish = Add(test, "Fish", 0, 0, 50, 50).Node;
        fish.Tag = "fish";
        Add(test, "Glass", 0, 0, 400, 400);
        var input = test.World.Input;
        Assert.Same(fish, input.Topmost(test.World.Screen.ToPixels(new(20, 20)), "fish"));
        Assert.Null(input.Topmost(test.World.Screen.ToPixels(new(40, 40)), "fish"));
    }
}
