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
    public const float TapTolerance = 25;

    /// <summary>
    /// Seconds after the game has come to the front in which a click doesn't count where it would cost
    /// something. It may have been meant only to bring the game back, and some people double-click for that.
    /// </summary>
    const double FocusReturnGuardTime = .3;

    /// <summary>
    /// Frames after the game has come to the front in which the click that did so arrives. On
    /// desktops where the pointer alone brings it to the front, clicks come later, and count.
    /// </summary>
    const int FocusReturnClickFrames = 6;

    /// <summary>
    /// Seconds between the clicks of a double click. Many players double-click where one click would do, and the
    /// first one may open or close a window under the pointer. The second one isn't meant for what is there then.
    /// </summary>
    public const double DoubleClickTime = .55;

    /// <summary>Seconds. Players who tap on one place faster than this don't look at what appears there, and must not pay for it.</summary>
    public const double ReactionTime = .3;

    sealed class Press
    {
        public required Visual HitVisual;
        public TouchArea? Area, DraggedArea;

        /// <summary>
        /// The area in another window that was hit by the second half of a double click.
        /// It only gets the press if the pointer then moves further than in a click.
        /// </summary>
        public TouchArea? PendingArea;

        public Vector2 Start, Last;
        public bool IsOutside, HasCaughtMotion;

        /// <summary>
        /// True if the dragged area isn't the pressed one. The press may still become a tap, within <see cref="TapTolerance"/>.
        /// </summary>
        public bool DragsOtherArea => DraggedArea != null && Area != null && Area != DraggedArea;
    }

    // The visuals that took touches when the press began. Only others, which appear later, can cover the pressed one.
    readonly HashSet<Visual> visualsAtPressStart = [];
    Press? press;
    double focusReturnTime = double.MinValue;
    long focusReturnFrame;
    bool hasFocusReturnedByClick;
    /// <summary>The last press that reached an area. It may be the first half of a double click.</summary>
    (object? Window, Vector2 Place, double At) firstClick = (null, default, double.MinValue);

    /// <summary>Returns the window to which a node belongs. If this isn't set, all nodes belong to the same one.</summary>
    public Func<Node, object?>? FindWindow { get; set; }

    /// <summary>Whether the pointer is held down on something.</summary>
    public bool IsPressed => press != null;

    public TouchArea? DraggedArea => press?.DraggedArea;

    /// <summary>The visual that a touch at this place of the window would reach.</summary>
    public Visual? FindTopmost(Vector2 pixels)
    {
        var point = world.Screen.ToWorld(pixels);
        var layers = world.DrawOrder.Build();
        for (var i = layers.Count - 1; i >= 0; i--)
            if (layers[i].TakesTouch && IsLayerHit(layers[i], point)) return layers[i].Visual;
        return null;
    }

    /// <summary>The topmost node with a tag at this place of the window, whatever else lies above it.</summary>
    public Node? FindTopmost(Vector2 pixels, string tag)
    {
        var point = world.Screen.ToWorld(pixels);
        var layers = world.DrawOrder.Build();
        for (var i = layers.Count - 1; i >= 0; i--)
        {
            if (!IsLayerHit(layers[i], point)) continue;
            for (var node = layers[i].Visual.Node; node != null; node = node.Parent)
                if (node.Tag == tag) return node;
        }
        return null;
    }

    /// <summary>Ends a press or drag that needs this node, before the node is switched off or destroyed.</summary>
    internal void CancelPressOn(Node node)
    {
        if (press == null) return;
        if ((press.DraggedArea ?? press.HitVisual).Node.IsWithin(node)) CancelPress();
        else if (press.DragsOtherArea && press.Area!.Node.IsWithin(node)) CancelClick(press);
    }

    internal void CancelPressOn(Component component)
    {
        if (press == null) return;
        if (press.DraggedArea != null ? press.DraggedArea == component : press.HitVisual == component || press.Area == component) CancelPress();
        else if (press.DragsOtherArea && press.Area == component) CancelClick(press);
    }

    /// <summary>Takes over the last click from a world that covered this one and has ended. It may be the first half of a double click.</summary>
    internal void TakeClickFrom(Input above)
    {
        var later = world.RealTime - above.world.RealTime;
        firstClick = (above, above.firstClick.Place, above.firstClick.At + later);
        LastPressTime = above.LastPressTime + later;
    }

    internal void CancelPress()
    {
        if (press is not { } was) return;
        press = null;
        CancelClick(was);
        was.DraggedArea?.Raise(TouchEvent.DragEnded, At(was.Last, Vector2.Zero) with { Cancelled = true });
    }

    /// <summary>
    /// Called in each frame for a node that moves by itself, such as a list after a flick. Returns whether the pointer is
    /// pressed on the node or below it, so that it has to stop. If the press stops something fast, it doesn't count as a click.
    /// </summary>
    internal bool CatchMotion(Node node, bool isFast)
    {
        hasCatchableMotion = true;
        if (press == null || !press.HitVisual.Node.IsWithin(node)) return false;
        press.HasCaughtMotion |= isFast;
        return true;
    }

    /// <param name="pause">Seconds since the last press, whatever it hit.</param>
    void BeginPress(double pause)
    {
        CancelPress();
        var hit = FindTopmost(Position);
        var area = hit == null ? null : FindTouchArea(hit.Node, TouchEvent.Down);
        hasFocusReturnedByClick |= world.FrameNumber - focusReturnFrame <= FocusReturnClickFrames;
        var isJustBack = hasFocusReturnedByClick && world.RealTime - focusReturnTime < FocusReturnGuardTime;
        if (IsLockedFor(area) || area is { IgnoresHastyTaps: true } && isJustBack) return;
        if (Field != null && hit?.Node.IsWithin(Field.Node) != true) Field.Deselect();
        if (hit == null || WillBeDestroyed(hit.Node)) return;
        visualsAtPressStart.Clear();
        foreach (var layer in world.DrawOrder.Build())
            if (layer.TakesTouch) visualsAtPressStart.Add(layer.Visual);
        var point = WorldPosition;
        press = new() { HitVisual = hit, Start = point, Last = point };
        if (area == null) return;
        var isInARow = world.RealTime - firstClick.At <= DoubleClickTime || area.IgnoresHastyTaps && pause < ReactionTime;
        if (isInARow && Vector2.Distance(point, firstClick.Place) <= TapTolerance && FindWindow?.Invoke(area.Node) != firstClick.Window)
            press.PendingArea = area;
        else PressArea(press, area);
    }

    void PressArea(Press press, TouchArea area)
    {
        firstClick = (FindWindow?.Invoke(area.Node), press.Start, world.RealTime);
        press.Area = area;
        area.IsPressed = true;
        area.Raise(TouchEvent.Down, At(press.Start, Vector2.Zero));
    }

    void MovePress()
    {
        if (press is not { } now) return;
        var point = WorldPosition;
        var way = point - now.Start;
        if (now.PendingArea is { } spared)
        {
            if (way.Length() <= TapTolerance) return;
            now.PendingArea = null;
            PressArea(now, spared);
            if (press != now) return;
        }
        if (now.DragsOtherArea && way.Length() > TapTolerance)
        {
            CancelClick(now);
            // A handler that was called when the press ended may have locked the input or closed the window.
            if (press != now) return;
        }
        if (now.DraggedArea == null)
        {
            var area = way.Length() < DragThreshold ? null : FindTouchArea(now.HitVisual.Node, TouchEvent.DragBegan, way);
            var length = area?.GetDragLength(way) ?? 0;
            if (area == null || length < DragThreshold)
            {
                UpdateIsOutside(now, point);
                return;
            }
            // The drag begins on the threshold, however far one fast move went.
            now.Last = now.Start + way * (DragThreshold / length);
            var pointer = At(now.Last, Vector2.Zero);
            if (now.Area != area && way.Length() > TapTolerance) CancelClick(now);
            if (press != now || !area.Handles(TouchEvent.DragBegan)) return;
            now.DraggedArea = area;
            area.Raise(TouchEvent.DragBegan, pointer);
            if (press != now) return;
        }
        var delta = point - now.Last;
        now.Last = point;
        if (delta != Vector2.Zero) now.DraggedArea.Raise(TouchEvent.Dragged, At(point, delta));
    }

    void EndPress()
    {
        if (press is not { } was) return;
        press = null;
        var pointer = At(WorldPosition, Vector2.Zero);
        var area = was.Area;
        if (was.DraggedArea != null)
        {
            if (!was.DragsOtherArea)
            {
                area?.IsPressed = false;
                area?.Raise(TouchEvent.Up, pointer);
            }
            was.DraggedArea.Raise(TouchEvent.DragEnded, pointer with { Cancelled = was.DragsOtherArea });
            if (!was.DragsOtherArea) return;
        }
        if (area == null) return;
        var isClick = !was.HasCaughtMotion && (IsTopmost(area, Position) || IsForgivenSlip(area, was.Start));
        area.Raise(TouchEvent.Up, pointer);
        area.IsPressed = false;
        if (isClick && !IsLockedFor(area) && area.Handles(TouchEvent.Down)) area.Raise(TouchEvent.Clicked, pointer);
    }

    bool IsTopmost(TouchArea area, Vector2 pixels) => FindTopmost(pixels) is { } hit && !WillBeDestroyed(hit.Node)
        && FindTouchArea(hit.Node, TouchEvent.Down) == area;

    /// <summary>Whether a trembling hand has slipped a little over the edge of an area on which it pressed.</summary>
    bool IsForgivenSlip(TouchArea area, Vector2 start) =>
        area.ForgivesSlips && Vector2.Distance(WorldPosition, start) <= TapTolerance && IsTopmost(area, world.Screen.ToPixels(start));

    void CancelClick(Press press)
    {
        if (press.Area is not { } area) return;
        var pointer = At(press.Last, Vector2.Zero) with { Cancelled = true };
        press.Area = null;
        area.IsPressed = false;
        if (!press.IsOutside) area.Raise(TouchEvent.Left, pointer);
        area.Raise(TouchEvent.Up, pointer);
    }

    void UpdateIsOutside(Press now, Vector2 point)
    {
        now.Last = point;
        var isOutside = now.Area?.IsHit(point) == false && !now.HitVisual.IsHit(point);
        if (isOutside == now.IsOutside) return;
        now.IsOutside = isOutside;
        now.Area?.Raise(isOutside ? TouchEvent.Left : TouchEvent.Entered, At(point, Vector2.Zero));
    }

    // Cancels the press if something new covers all of its target. A coin that flies past or a small hint doesn't make the player drop a card.
    void CancelIfCovered()
    {
        var target = press!.DraggedArea ?? press.HitVisual;
        var layers = world.DrawOrder.Build();
        for (var i = layers.Count - 1; i >= 0; i--)
        {
            var layer = layers[i];
            if (layer.Visual == target) return;
            if (!layer.TakesTouch || visualsAtPressStart.Contains(layer.Visual) || layer.Visual.Node.IsWithin(target.Node)
                || !Covers(layer, target.Node)) continue;
            CancelPress();
            return;
        }
        // The target can't be touched any more.
        CancelPress();
    }

    bool Covers(in Layer layer, Node target)
    {
        var edge = world.Screen.Size / 2;
        foreach (var corner in target.GetWorldCorners())
            if (!IsLayerHit(layer, Vector2.Clamp(corner, -edge, edge))) return false;
        return true;
    }

    Pointer At(Vector2 point, Vector2 delta) => new(world.Screen.ToPixels(point), point, delta, false);

    static TouchArea? FindTouchArea(Node from, TouchEvent touchEvent, Vector2 way = default)
    {
        for (var node = from; node != null; node = node.Parent)
            if (node.BlocksTouches) return null;
        for (var node = from; node != null; node = node.Parent)
        {
            var components = node.Components;
            for (var i = 0; i < components.Count; i++)
            {
                if (components[i] is not TouchArea area || !area.Handles(touchEvent)) continue;
                if (way == default || area.TakesDrag?.Invoke(way) != false) return area;
            }
        }
        return null;
    }

    static bool IsLayerHit(in Layer layer, Vector2 point)
    {
        for (var scope = layer.Scope; scope != null; scope = scope.OuterScope)
            if (!scope.IsVisibleAt(point)) return false;
        return layer.Visual.IsHit(point);
    }

    // Whether a node is about to be destroyed. It is visible until the end of the frame, so it still swallows the touch.
    static bool WillBeDestroyed(Node node)
    {
        for (var up = node; up != null; up = up.Parent)
            if (up.WillBeDestroyed) return true;
        return false;
    }
}
