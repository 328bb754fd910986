using System.Numerics;

namespace Coralby.Engine;

// Follows a press from its beginning to its end, which is reported exactly once.
public sealed partial class Input
{
    /// <summary>How far a pressed pointer moves before it drags, in design units.</summary>
    public const float DragThreshold = 10;

    /// <summary>
    /// How far a press may stray from its start and still count as a tap, in design
    /// units, even if something else has been dragged a little. Hands tremble.
    /// </summary>
    public const float TapReach = 25;

    /// <summary>
    /// Seconds after the game has come to the front in which a click doesn't count where it would cost
    /// something. It may have been meant only to bring the game back, and some people double-click for that.
    /// </summary>
    const double GuardAfterReturn = .3;

    /// <summary>
    /// Frames after the game has come to the front in which the click that did so arrives. On
    /// desktops where the pointer alone brings it to the front, clicks come later, and count.
    /// </summary>
    const int ReturnClickFrames = 6;

    /// <summary>
    /// Seconds between the clicks of a double click. Many players double-click where one click would do, and the
    /// first one may open or close a window under the pointer. The second one isn't meant for what is there then.
    /// </summary>
    public const double DoubleClick = .55;

    /// <summary>Seconds. Players who tap on one place faster than this don't look at what appears there, and must not pay for it.</summary>
    public const double ReactionTime = .3;

    sealed class Press
    {
        public required Visual Hit;
        public TouchArea? Area, Dragging;

        /// <summary>
        /// The area in another window that was hit by the second half of a double click.
        /// It only gets the press if the pointer then moves further than in a click.
        /// </summary>
        public TouchArea? Spared;

        public Vector2 Start, Last;
        public bool IsOutside, IsCatch;

        /// <summary>
        /// Whether another area is being dragged than the one that was pressed. Within <see cref="TapReach"/> that may still become a tap.
        /// </summary>
        public bool DragsOther => Dragging != null && Area != null && Area != Dragging;
    }

    // The visuals that took touches when the press began. Only others, which appear later, can cover the pressed one.
    readonly HashSet<Visual> known = [];
    Press? press;
    double returnedAt = double.MinValue;
    long returnedInFrame;
    bool isBackByClick;
    /// <summary>The last press that reached an area. It may be the first half of a double click.</summary>
    (object? Window, Vector2 Place, double At) firstClick = (null, default, double.MinValue);

    /// <summary>Returns the window to which a node belongs. If this isn't set, all nodes belong to the same one.</summary>
    public Func<Node, object?>? WindowOf { get; set; }

    /// <summary>Whether the pointer is held down on something.</summary>
    public bool IsPressed => press != null;

    /// <summary>What is being dragged, if anything is.</summary>
    public TouchArea? Dragging => press?.Dragging;

    /// <summary>The visual that a touch at this place of the window would reach.</summary>
    public Visual? Topmost(Vector2 pixels)
    {
        var point = world.Screen.ToWorld(pixels);
        var layers = world.DrawOrder.Build();
        for (var i = layers.Count - 1; i >= 0; i--)
            if (layers[i].TakesTouch && IsAt(layers[i], point)) return layers[i].Visual;
        return null;
    }

    /// <summary>The topmost node with a tag at this place of the window, whatever else lies above it.</summary>
    public Node? Topmost(Vector2 pixels, string tag)
    {
        var point = world.Screen.ToWorld(pixels);
        var layers = world.DrawOrder.Build();
        for (var i = layers.Count - 1; i >= 0; i--)
        {
            if (!IsAt(layers[i], point)) continue;
            for (var node = layers[i].Visual.Node; node != null; node = node.Parent)
                if (node.Tag == tag) return node;
        }
        return null;
    }

    /// <summary>Ends a press or drag that needs this node, before the node is switched off or destroyed.</summary>
    internal void CancelPressOn(Node node)
    {
        if (press == null) return;
        if ((press.Dragging ?? press.Hit).Node.IsWithin(node)) CancelPress();
        else if (press.DragsOther && press.Area!.Node.IsWithin(node)) CancelClick(press);
    }

    internal void CancelPressOn(Component component)
    {
        if (press == null) return;
        if (press.Dragging != null ? press.Dragging == component : press.Hit == component || press.Area == component) CancelPress();
        else if (press.DragsOther && press.Area == component) CancelClick(press);
    }

    /// <summary>Takes over the last click from a world that covered this one and has ended. It may be the first half of a double click.</summary>
    internal void TakeOverClick(Input above)
    {
        var later = world.RealTime - above.world.RealTime;
        firstClick = (above, above.firstClick.Place, above.firstClick.At + later);
        PressedAt = above.PressedAt + later;
    }

    internal void CancelPress()
    {
        if (press is not { } was) return;
        press = null;
        CancelClick(was);
        was.Dragging?.Raise(TouchEvent.DragEnded, At(was.Last, Vector2.Zero) with { Cancelled = true });
    }

    /// <summary>
    /// Called in each frame for a node that moves by itself, such as a list after a flick. Returns whether the pointer is
    /// pressed on the node or below it, so that it has to stop. If the press stops something fast, it doesn't count as a click.
    /// </summary>
    internal bool CatchMotion(Node node, bool isFast)
    {
        isRunning = true;
        if (press == null || !press.Hit.Node.IsWithin(node)) return false;
        press.IsCatch |= isFast;
        return true;
    }

    /// <param name="pause">Seconds since the last press, whatever it hit.</param>
    void BeginPress(double pause)
    {
        CancelPress();
        var hit = Topmost(Position);
        var area = hit == null ? null : FindArea(hit.Node, TouchEvent.Down);
        isBackByClick |= world.FrameNumber - returnedInFrame <= ReturnClickFrames;
        var isJustBack = isBackByClick && world.RealTime - returnedAt < GuardAfterReturn;
        if (IsLockedFor(area) || area is { IsGuarded: true } && isJustBack) return;
        if (Field != null && hit?.Node.IsWithin(Field.Node) != true) Field.Deselect();
        if (hit == null || IsLeaving(hit.Node)) return;
        known.Clear();
        foreach (var layer in world.DrawOrder.Build())
            if (layer.TakesTouch) known.Add(layer.Visual);
        var point = WorldPosition;
        press = new() { Hit = hit, Start = point, Last = point };
        if (area == null) return;
        var isInARow = world.RealTime - firstClick.At <= DoubleClick || area.IsGuarded && pause < ReactionTime;
        if (isInARow && Vector2.Distance(point, firstClick.Place) <= TapReach && WindowOf?.Invoke(area.Node) != firstClick.Window) press.Spared = area;
        else PressArea(press, area);
    }

    void PressArea(Press press, TouchArea area)
    {
        firstClick = (WindowOf?.Invoke(area.Node), press.Start, world.RealTime);
        press.Area = area;
        area.IsPressed = true;
        area.Raise(TouchEvent.Down, At(press.Start, Vector2.Zero));
    }

    void MovePress()
    {
        if (press is not { } now) return;
        var point = WorldPosition;
        var way = point - now.Start;
        if (now.Spared is { } spared)
        {
            if (way.Length() <= TapReach) return;
            now.Spared = null;
            PressArea(now, spared);
            if (press != now) return;
        }
        if (now.DragsOther && way.Length() > TapReach)
        {
            CancelClick(now);
            // A handler that was called when the press ended may have locked the input or closed the window.
            if (press != now) return;
        }
        if (now.Dragging == null)
        {
            var area = way.Length() < DragThreshold ? null : FindArea(now.Hit.Node, TouchEvent.DragBegan, way);
            var length = area?.LengthOf(way) ?? 0;
            if (area == null || length < DragThreshold)
            {
                FollowOutside(now, point);
                return;
            }
            // The drag begins on the threshold, however far one fast move went.
            now.Last = now.Start + way * (DragThreshold / length);
            var pointer = At(now.Last, Vector2.Zero);
            if (now.Area != area && way.Length() > TapReach) CancelClick(now);
            if (press != now || !area.Handles(TouchEvent.DragBegan)) return;
            now.Dragging = area;
            area.Raise(TouchEvent.DragBegan, pointer);
            if (press != now) return;
        }
        var delta = point - now.Last;
        now.Last = point;
        if (delta != Vector2.Zero) now.Dragging.Raise(TouchEvent.Dragged, At(point, delta));
    }

    void EndPress()
    {
        if (press is not { } was) return;
        press = null;
        var pointer = At(WorldPosition, Vector2.Zero);
        var area = was.Area;
        if (was.Dragging != null)
        {
            if (!was.DragsOther)
            {
                area?.IsPressed = false;
                area?.Raise(TouchEvent.Up, pointer);
            }
            was.Dragging.Raise(TouchEvent.DragEnded, pointer with { Cancelled = was.DragsOther });
            if (!was.DragsOther) return;
        }
        if (area == null) return;
        var isClick = !was.IsCatch && (IsTopmost(area, Position) || IsForgivenSlip(area, was.Start));
        area.Raise(TouchEvent.Up, pointer);
        area.IsPressed = false;
        if (isClick && !IsLockedFor(area) && area.Handles(TouchEvent.Down)) area.Raise(TouchEvent.Clicked, pointer);
    }

    bool IsTopmost(TouchArea area, Vector2 pixels) => Topmost(pixels) is { } hit && !IsLeaving(hit.Node) && FindArea(hit.Node, TouchEvent.Down) == area;

    /// <summary>Whether a trembling hand has slipped a little over the edge of an area on which it pressed.</summary>
    bool IsForgivenSlip(TouchArea area, Vector2 start) =>
        area.ForgivesSlips && Vector2.Distance(WorldPosition, start) <= TapReach && IsTopmost(area, world.Screen.ToPixels(start));

    void CancelClick(Press press)
    {
        if (press.Area is not { } area) return;
        var pointer = At(press.Last, Vector2.Zero) with { Cancelled = true };
        press.Area = null;
        area.IsPressed = false;
        if (!press.IsOutside) area.Raise(TouchEvent.Left, pointer);
        area.Raise(TouchEvent.Up, pointer);
    }

    void FollowOutside(Press now, Vector2 point)
    {
        now.Last = point;
        var isOutside = now.Area?.IsHit(point) == false && !now.Hit.IsHit(point);
        if (isOutside == now.IsOutside) return;
        now.IsOutside = isOutside;
        now.Area?.Raise(isOutside ? TouchEvent.Left : TouchEvent.Entered, At(point, Vector2.Zero));
    }

    // Cancels the press if something new covers all of its target. A coin that flies past or a small hint doesn't make the player drop a card.
    void CancelIfCovered()
    {
        var target = press!.Dragging ?? press.Hit;
        var layers = world.DrawOrder.Build();
        for (var i = layers.Count - 1; i >= 0; i--)
        {
            var layer = layers[i];
            if (layer.Visual == target) return;
            if (!layer.TakesTouch || known.Contains(layer.Visual) || layer.Visual.Node.IsWithin(target.Node) || !Covers(layer, target.Node)) continue;
            CancelPress();
            return;
        }
        // The target can't be touched any more.
        CancelPress();
    }

    bool Covers(in Layer layer, Node target)
    {
        var edge = world.Screen.Size / 2;
        foreach (var corner in target.WorldCorners())
            if (!IsAt(layer, Vector2.Clamp(corner, -edge, edge))) return false;
        return true;
    }

    Pointer At(Vector2 point, Vector2 delta) => new(world.Screen.ToPixels(point), point, delta, false);

    static TouchArea? FindArea(Node from, TouchEvent what, Vector2 way = default)
    {
        for (var node = from; node != null; node = node.Parent)
            if (node.BlocksTouches) return null;
        for (var node = from; node != null; node = node.Parent)
        {
            var components = node.Components;
            for (var i = 0; i < components.Count; i++)
            {
                if (components[i] is not TouchArea area || !area.Handles(what)) continue;
                if (way == default || area.TakesDrag?.Invoke(way) != false) return area;
            }
        }
        return null;
    }

    static bool IsAt(in Layer layer, Vector2 point)
    {
        for (var scope = layer.Scope; scope != null; scope = scope.Outer)
            if (!scope.Shows(point)) return false;
        return layer.Visual.IsHit(point);
    }

    // Whether a node is about to be destroyed. It is visible until the end of the frame, so it still swallows the touch.
    static bool IsLeaving(Node node)
    {
        for (var up = node; up != null; up = up.Parent)
            if (up.IsLeaving) return true;
        return false;
    }
}
