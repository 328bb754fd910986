using System.Numerics;

namespace Coralby.Engine;

// Tracks each press, and reports its end exactly once.
public sealed partial class Input
{
    /// <summary>How far a pressed pointer moves before it drags, in design units.</summary>
    public const float DragThreshold = 10;

    /// <summary>
    /// Distance, in design units, that a press may move and still count as a tap, even
    /// if it has begun to drag another area, such as a list. Hands tremble.
    /// </summary>
    public const float TapTolerance = 25;

    sealed class Press
    {
        public required Visual HitVisual;
        public TouchArea? Area, DraggedArea;

        /// <summary>
        /// The area that was hit by the second half of a double click, if the first half hit another window.
        /// It only receives the press once the pointer has moved further than <see cref="TapTolerance"/>.
        /// </summary>
        public TouchArea? AreaAwaitingDrag;

        public Vector2 Start, Last;
        public bool IsOutsideArea, HasStoppedFastScrolling;

        /// <summary>
        /// True if the dragged area isn't the pressed one. The press may still become a tap, within <see cref="TapTolerance"/>.
        /// </summary>
        public bool DragsOtherArea => DraggedArea != null && Area != null && Area != DraggedArea;
    }

    // Visuals that already took touches when the press began. They don't cancel the press if they cover its target.
    readonly HashSet<Visual> visualsAtPressStart = [];
    Press? press;
    double focusRegainedTime = double.MinValue;
    long focusRegainedFrameNumber;
    bool wasFocusRegainedByClick;
    /// <summary>The last press that reached an area. It may be the first half of a double click.</summary>
    (object? Window, Vector2 Place, double At) firstClick = (null, default, double.MinValue);

    /// <summary>
    /// The first of several quick presses in one place that had no effect, because touches were locked. Impatient players keep tapping, even if
    /// another window has opened there in the meantime. The time is that of the latest press.
    /// </summary>
    (object? Window, Vector2 Place, double At) lockedPress = (null, default, double.MinValue);

    /// <summary>Returns the window to which a node belongs. If this isn't set, all nodes belong to the same one.</summary>
    public Func<Node, object?>? FindGameWindow { get; set; }

    /// <summary>Whether the pointer is pressing a visual.</summary>
    public bool IsPressed => press != null;

    public TouchArea? DraggedArea => press?.DraggedArea;

    /// <summary>Returns the visual that a touch at this point of the program window hits, or null.</summary>
    public Visual? FindTopmost(Vector2 pixelPosition)
    {
        var point = world.Screen.ToWorld(pixelPosition);
        var layers = world.DrawOrderBuilder.Build();
        for (var i = layers.Count - 1; i >= 0; i--)
            if (layers[i].TakesTouch && IsLayerHit(layers[i], point)) return layers[i].Visual;
        return null;
    }

    /// <summary>Returns the topmost node with a tag at this point of the program window, even if others cover it, or null.</summary>
    public Node? FindTopmost(Vector2 pixelPosition, string tag)
    {
        var point = world.Screen.ToWorld(pixelPosition);
        var layers = world.DrawOrderBuilder.Build();
        for (var i = layers.Count - 1; i >= 0; i--)
        {
            if (!IsLayerHit(layers[i], point)) continue;
            for (var node = layers[i].Visual.Node; node != null; node = node.Parent)
                if (node.Tag == tag) return node;
        }
        return null;
    }

    /// <summary>Cancels a press or drag on a node or its descendants. Called when they stop taking touches.</summary>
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
    internal void TakeClickFrom(Input overlayInput)
    {
        var later = world.RealTime - overlayInput.world.RealTime;
        firstClick = (overlayInput, overlayInput.firstClick.Place, overlayInput.firstClick.At + later);
        LastPressTime = overlayInput.LastPressTime + later;
    }

    internal void CancelPress()
    {
        if (press is not { } was) return;
        press = null;
        CancelClick(was);
        was.DraggedArea?.Raise(TouchEvent.DragEnded, CreatePointer(was.Last, Vector2.Zero) with { IsCancelled = true });
    }

    /// <summary>
    /// Returns whether the pointer is pressed on a moving node or its descendants, for example on a list after a flick, which then has to stop.
    /// If the movement is fast, the press doesn't count as a click. Called in each frame while the node moves.
    /// </summary>
    internal bool TryStopScrolling(Node node, bool isFastScrolling)
    {
        isContentScrolling = true;
        if (press == null || !press.HitVisual.Node.IsWithin(node)) return false;
        press.HasStoppedFastScrolling |= isFastScrolling;
        return true;
    }

    /// <param name="pause">Seconds since the last press, whatever it hit.</param>
    void BeginPress(double pause)
    {
        CancelPress();
        var hit = FindTopmost(PointerPosition);
        var area = hit == null ? null : FindTouchArea(hit.Node, TouchEvent.Down);
        wasFocusRegainedByClick |= world.FrameNumber - focusRegainedFrameNumber <= MaxFocusToClickFrames;
        var isJustBack = wasFocusRegainedByClick && world.RealTime - focusRegainedTime < FocusGracePeriodSeconds;
        if (IsLocked || area == null) RememberLockedPress(hit);
        if (IsLocked || area is { IgnoresAccidentalTaps: true } && isJustBack) return;
        if (FocusedField != null && hit?.Node.IsWithin(FocusedField.Node) != true) FocusedField.Deselect();
        if (hit == null || WillBeDestroyed(hit.Node)) return;
        visualsAtPressStart.Clear();
        foreach (var layer in world.DrawOrderBuilder.Build())
            if (layer.TakesTouch) visualsAtPressStart.Add(layer.Visual);
        var point = PointerWorldPosition;
        press = new() { HitVisual = hit, Start = point, Last = point };
        if (area == null) return;
        var isInARow = world.RealTime - firstClick.At <= DoubleClickSeconds || area.IgnoresAccidentalTaps && pause < PlayerReactionSeconds;
        var window = FindGameWindow?.Invoke(area.Node);
        if (isInARow && Vector2.Distance(point, firstClick.Place) <= TapTolerance && window != firstClick.Window
            || area.IgnoresAccidentalTaps && IsMeantForLastWindow(window))
            press.AreaAwaitingDrag = area;
        else BeginAreaPress(press, area);
    }

    /// <summary>
    /// Whether the player has been tapping here since before this window opened. The ignored taps don't count themselves, or a button would never react
    /// to somebody who taps on it again and again.
    /// </summary>
    bool IsMeantForLastWindow(object? window) => Continues(lockedPress) && lockedPress.Window != window;

    /// <summary>Whether the current press continues an impatient series of taps.</summary>
    bool Continues((object? Window, Vector2 Place, double At) last) =>
        world.RealTime - last.At <= MaxImpatientTapInterval && Vector2.Distance(PointerWorldPosition, last.Place) <= TapTolerance;

    void RememberLockedPress(Visual? hit)
    {
        if (Continues(lockedPress)) lockedPress.At = world.RealTime;
        else if (Continues(firstClick)) lockedPress = firstClick with { At = world.RealTime };
        else lockedPress = (hit == null ? null : FindGameWindow?.Invoke(hit.Node), PointerWorldPosition, world.RealTime);
    }

    void BeginAreaPress(Press press, TouchArea area)
    {
        firstClick = (FindGameWindow?.Invoke(area.Node), press.Start, world.RealTime);
        lockedPress = (null, default, double.MinValue);
        press.Area = area;
        area.IsPressed = true;
        area.Raise(TouchEvent.Down, CreatePointer(press.Start, Vector2.Zero));
    }

    void HandlePressMove()
    {
        if (press is not { } currentPress) return;
        var point = PointerWorldPosition;
        var movement = point - currentPress.Start;
        if (currentPress.AreaAwaitingDrag is { } spared)
        {
            if (movement.Length() <= TapTolerance) return;
            currentPress.AreaAwaitingDrag = null;
            BeginAreaPress(currentPress, spared);
            if (press != currentPress) return;
        }
        if (currentPress.DragsOtherArea && movement.Length() > TapTolerance)
        {
            CancelClick(currentPress);
            // A handler that was called when the press ended may have locked the input or closed the window.
            if (press != currentPress) return;
        }
        if (currentPress.DraggedArea == null)
        {
            var area = movement.Length() < DragThreshold ? null : FindTouchArea(currentPress.HitVisual.Node, TouchEvent.DragBegan, movement);
            var length = area?.GetDragLength(movement) ?? 0;
            if (area == null || length < DragThreshold)
            {
                RaiseEnteredOrLeft(currentPress, point);
                return;
            }
            // The drag begins at the threshold, even if a single move went far beyond it.
            currentPress.Last = currentPress.Start + movement * (DragThreshold / length);
            var pointer = CreatePointer(currentPress.Last, Vector2.Zero);
            if (currentPress.Area != area && movement.Length() > TapTolerance) CancelClick(currentPress);
            if (press != currentPress || !area.CanHandle(TouchEvent.DragBegan)) return;
            currentPress.DraggedArea = area;
            area.Raise(TouchEvent.DragBegan, pointer);
            if (press != currentPress) return;
        }
        var delta = point - currentPress.Last;
        currentPress.Last = point;
        if (delta != Vector2.Zero) currentPress.DraggedArea.Raise(TouchEvent.Dragged, CreatePointer(point, delta));
    }

    void EndPress()
    {
        if (press is not { } was) return;
        press = null;
        var pointer = CreatePointer(PointerWorldPosition, Vector2.Zero);
        var area = was.Area;
        if (was.DraggedArea != null)
        {
            if (!was.DragsOtherArea)
            {
                area?.IsPressed = false;
                area?.Raise(TouchEvent.Up, pointer);
            }
            was.DraggedArea.Raise(TouchEvent.DragEnded, pointer with { IsCancelled = was.DragsOtherArea });
            if (!was.DragsOtherArea) return;
        }
        if (area == null) return;
        var isClick = !was.HasStoppedFastScrolling && (IsTopmost(area, PointerPosition) || IsReleasedJustOutside(area, was.Start));
        area.Raise(TouchEvent.Up, pointer);
        area.IsPressed = false;
        if (isClick && !IsLocked && area.CanHandle(TouchEvent.Down)) area.Raise(TouchEvent.Clicked, pointer);
    }

    bool IsTopmost(TouchArea area, Vector2 pixelPosition) => FindTopmost(pixelPosition) is { } hit && !WillBeDestroyed(hit.Node)
        && FindTouchArea(hit.Node, TouchEvent.Down) == area;

    /// <summary>Whether the pointer was released only slightly outside of the pressed area, as by a trembling hand.</summary>
    bool IsReleasedJustOutside(TouchArea area, Vector2 start) =>
        area.AcceptsReleaseJustOutside && Vector2.Distance(PointerWorldPosition, start) <= TapTolerance
        && IsTopmost(area, world.Screen.ToPixels(start));

    void CancelClick(Press press)
    {
        if (press.Area is not { } area) return;
        var pointer = CreatePointer(press.Last, Vector2.Zero) with { IsCancelled = true };
        press.Area = null;
        area.IsPressed = false;
        if (!press.IsOutsideArea) area.Raise(TouchEvent.Left, pointer);
        area.Raise(TouchEvent.Up, pointer);
    }

    void RaiseEnteredOrLeft(Press currentPress, Vector2 point)
    {
        currentPress.Last = point;
        var isOutsideArea = currentPress.Area?.IsHit(point) == false && !currentPress.HitVisual.IsHit(point);
        if (isOutsideArea == currentPress.IsOutsideArea) return;
        currentPress.IsOutsideArea = isOutsideArea;
        currentPress.Area?.Raise(isOutsideArea ? TouchEvent.Left : TouchEvent.Entered, CreatePointer(point, Vector2.Zero));
    }

    // Cancels the press if something new covers all of its target. A coin that flies past or a small hint doesn't make the player drop a card.
    void CancelPressIfCovered()
    {
        var target = press!.DraggedArea ?? press.HitVisual;
        var layers = world.DrawOrderBuilder.Build();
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

    Pointer CreatePointer(Vector2 point, Vector2 delta) => new(world.Screen.ToPixels(point), point, delta, false);

    static TouchArea? FindTouchArea(Node from, TouchEvent touchEvent, Vector2 dragMovement = default)
    {
        for (var node = from; node != null; node = node.Parent)
            if (node.BlocksTouches) return null;
        for (var node = from; node != null; node = node.Parent)
        {
            var components = node.Components;
            for (var i = 0; i < components.Count; i++)
            {
                if (components[i] is not TouchArea area || !area.CanHandle(touchEvent)) continue;
                if (dragMovement == default || area.TakesDrag?.Invoke(dragMovement) != false) return area;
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
