using System.Numerics;

namespace Coralby.Engine;

/// <summary>
/// Handles the pointer, the keyboard and the touch locks of one world. The host may
/// report input at any time. It is handled in the next step, in the order of its arrival.
/// </summary>
public sealed partial class Input
{
    enum EventKind { PointerMoved, PointerDown, PointerUp, WheelTurned, KeyDown, KeyUp, TextTyped, CompositionChanged, Interrupted }

    readonly record struct InputEvent(EventKind Kind, Vector2 Point = default, int KeyOrCursorIndex = 0, bool IsRepeat = false, string Text = "");

    readonly World world;
    readonly List<InputEvent> newEvents = [], currentEvents = [];

    /// <summary>Whether anything that a touch would stop, such as a list after a flick, has moved since the last step.</summary>
    bool isContentScrolling;

    internal Input(World world)
    {
        this.world = world;
        Keys = new(world);
        // Called before the game's own listeners, which can then rely on all cards being back in their places.
        world.Lifecycle.OnPause(int.MinValue, paused => CancelInput(paused, dropsQueuedEvents: true));
        world.Lifecycle.OnFocus(int.MinValue, focused =>
        {
            if (focused) HandleFocusRegained();
            else CancelInput(true, dropsQueuedEvents: false);
        });
    }

    /// <summary>The <see cref="World.RealTime"/> of the player's last input.</summary>
    internal double LastInputTime { get; private set; }

    /// <summary>Moves the pointer to a point of the program window, in pixels.</summary>
    public void MovePointer(Vector2 pixelPosition)
    {
        LastInputTime = world.RealTime;
        if (newEvents.Count > 0 && newEvents[^1].Kind == EventKind.PointerMoved) newEvents[^1] = new(EventKind.PointerMoved, pixelPosition);
        else newEvents.Add(new(EventKind.PointerMoved, pixelPosition));
    }

    /// <summary>Presses the main mouse button or the first finger.</summary>
    public void PressPointer() => Add(new(EventKind.PointerDown));

    public void ReleasePointer() => Add(new(EventKind.PointerUp));

    /// <summary>In notches; up and right are positive.</summary>
    public void TurnWheel(float dx, float dy) => Add(new(EventKind.WheelTurned, new(dx, dy)));

    public void PressKey(Key key, bool isRepeat = false) => Add(new(EventKind.KeyDown, KeyOrCursorIndex: (int)key, IsRepeat: isRepeat));

    public void ReleaseKey(Key key) => Add(new(EventKind.KeyUp, KeyOrCursorIndex: (int)key));

    /// <summary>Adds finished text, typed or pasted.</summary>
    public void TypeText(string text) => Add(new(EventKind.TextTyped, Text: text));

    /// <summary>Sets the text that an input method is still composing; empty when it is done.</summary>
    public void SetCompositionText(string text, int cursor) => Add(new(EventKind.CompositionChanged, KeyOrCursorIndex: cursor, Text: text));

    public Keys Keys { get; }

    /// <summary>Position in the program window, in pixels.</summary>
    public Vector2 PointerPosition { get; private set; } = new(-1);

    public Vector2 PointerWorldPosition => world.Screen.ToWorld(PointerPosition);

    /// <summary>Whether the main mouse button, a finger or a key went down in this frame.</summary>
    public bool AnyPressBegan { get; private set; }

    /// <summary>Whether the wheel has turned in this frame.</summary>
    public bool HasWheelTurned { get; private set; }

    /// <summary>The <see cref="World.RealTime"/> at which the pointer was last pressed.</summary>
    public double LastPressTime { get; private set; } = double.MinValue;

    /// <summary>
    /// The selected text field, or null. The host only reports text while a field is selected, and shows the input method next to it.
    /// </summary>
    public InputField? FocusedField { get; internal set; }

    internal void Step()
    {
        AnyPressBegan = HasWheelTurned = false;
        currentEvents.AddRange(newEvents);
        newEvents.Clear();
        var before = press;
        // Not a foreach: a handler may pause the game, which clears the list.
        for (var i = 0; i < currentEvents.Count; i++)
        {
            if (isContentScrolling && currentEvents[i].Kind == EventKind.PointerUp && press != null && press != before)
            {
                // Even the shortest tap must stop content that is moving, so its release waits for the next step.
                newEvents.InsertRange(0, currentEvents[i..]);
                break;
            }
            HandleEvent(currentEvents[i]);
        }
        isContentScrolling = false;
        currentEvents.Clear();
        if (press != null) CancelPressIfCovered();
    }

    void HandleEvent(in InputEvent inputEvent)
    {
        switch (inputEvent.Kind)
        {
            case EventKind.PointerMoved:
                PointerPosition = inputEvent.Point;
                HandlePressMove();
                break;
            case EventKind.PointerDown:
                AnyPressBegan = true;
                var pause = world.RealTime - LastPressTime;
                LastPressTime = world.RealTime;
                BeginPress(pause);
                break;
            case EventKind.PointerUp:
                EndPress();
                break;
            case EventKind.WheelTurned:
                HasWheelTurned = true;
                if (!IsLocked) FindWheelArea(inputEvent.Point)?.Raise(TouchEvent.WheelTurned,
                    new(PointerPosition, PointerWorldPosition, inputEvent.Point, false));
                break;
            case EventKind.KeyDown:
                AnyPressBegan |= !inputEvent.IsRepeat;
                var key = (Key)inputEvent.KeyOrCursorIndex;
                // While a text field is selected, Escape only deselects it.
                if (FocusedField != null && key == Key.Escape) FocusedField.Deselect();
                else if (FocusedField != null && key < Key.F1) FocusedField.Press(key);
                else if (!inputEvent.IsRepeat) Keys.Press(key);
                break;
            case EventKind.KeyUp:
                Keys.Release((Key)inputEvent.KeyOrCursorIndex);
                break;
            case EventKind.TextTyped:
                FocusedField?.Type(inputEvent.Text);
                break;
            case EventKind.CompositionChanged:
                FocusedField?.SetCompositionText(inputEvent.Text, inputEvent.KeyOrCursorIndex);
                break;
            case EventKind.Interrupted:
                CancelPress();
                Keys.ReleaseAll();
                break;
        }
    }

    void Add(in InputEvent inputEvent)
    {
        LastInputTime = world.RealTime;
        if (!world.Lifecycle.IsPaused) newEvents.Add(inputEvent);
    }

    void HandleFocusRegained()
    {
        // Some systems report the click before the focus.
        focusRegainedTime = world.RealTime;
        focusRegainedFrameNumber = world.FrameNumber;
        wasFocusRegainedByClick = press != null;
        if (press?.Area is { IgnoresAccidentalTaps: true }) CancelPress();
    }

    void CancelInput(bool shouldCancel, bool dropsQueuedEvents)
    {
        if (!shouldCancel) return;
        CancelPress();
        Keys.ReleaseAll();
        if (dropsQueuedEvents)
        {
            newEvents.Clear();
            currentEvents.Clear();
        }
        // If a press is still queued, its release may never arrive.
        else newEvents.Add(new(EventKind.Interrupted));
    }
}
