using System.Numerics;

namespace Coralby.Engine;

/// <summary>
/// Pointer, keys and locks of one world. The host may report input at any time. It is handled in the next step, in the order in which it came.
/// </summary>
public sealed partial class Input
{
    enum Kind { Moved, Down, Up, Wheel, KeyDown, KeyUp, Typed, Composed, Lost }

    readonly record struct InputEvent(Kind Kind, Vector2 Point = default, int Number = 0, bool Flag = false, string Text = "");

    readonly World world;
    readonly List<InputEvent> newEvents = [], currentEvents = [];

    /// <summary>Whether something has moved since the last step that a touch would stop, such as a list after a flick.</summary>
    bool hasCatchableMotion;

    internal Input(World world)
    {
        this.world = world;
        Keys = new(world);
        // Called before all listeners of the game, so that cards are back in their places and nothing is held when these run.
        world.Lifecycle.OnPause(int.MinValue, paused => CancelInput(paused, clearQueue: true));
        world.Lifecycle.OnFocus(int.MinValue, focused =>
        {
            if (focused) ComeBack();
            else CancelInput(true, clearQueue: false);
        });
    }

    /// <summary>When the player last did something, as <see cref="World.RealTime"/>.</summary>
    internal double LastInputTime { get; private set; }

    /// <summary>The pointer moved to a place in the window, in pixels.</summary>
    public void PointerMoved(Vector2 pixels)
    {
        LastInputTime = world.RealTime;
        if (newEvents.Count > 0 && newEvents[^1].Kind == Kind.Moved) newEvents[^1] = new(Kind.Moved, pixels);
        else newEvents.Add(new(Kind.Moved, pixels));
    }

    /// <summary>The main mouse button or the first finger.</summary>
    public void PointerDown() => Add(new(Kind.Down));

    public void PointerUp() => Add(new(Kind.Up));

    /// <summary>In notches; up and right are positive.</summary>
    public void Wheel(float dx, float dy) => Add(new(Kind.Wheel, new(dx, dy)));

    public void KeyDown(Key key, bool isRepeat = false) => Add(new(Kind.KeyDown, Number: (int)key, Flag: isRepeat));

    public void KeyUp(Key key) => Add(new(Kind.KeyUp, Number: (int)key));

    /// <summary>Finished text, also a pasted one.</summary>
    public void TextTyped(string text) => Add(new(Kind.Typed, Text: text));

    /// <summary>Text that an input method is still composing; empty when it is done.</summary>
    public void TextComposed(string text, int cursor) => Add(new(Kind.Composed, Number: cursor, Text: text));

    public Keys Keys { get; }

    /// <summary>The pointer in pixels of the window.</summary>
    public Vector2 Position { get; private set; } = new(-1);

    /// <summary>The pointer in the world.</summary>
    public Vector2 WorldPosition => world.Screen.ToWorld(Position);

    /// <summary>Whether the main mouse button, a finger or a key went down in this frame.</summary>
    public bool AnyPressBegan { get; private set; }

    /// <summary>Whether the wheel has turned in this frame.</summary>
    public bool HasWheelTurned { get; private set; }

    /// <summary>When the pointer was pressed last, in the world's real time.</summary>
    public double LastPressTime { get; private set; } = double.MinValue;

    /// <summary>
    /// The field that is being typed in, or null. The host only reports text while there is one, and shows an input method beside it.
    /// </summary>
    public InputField? Field { get; internal set; }

    internal void Step()
    {
        AnyPressBegan = HasWheelTurned = false;
        currentEvents.AddRange(newEvents);
        newEvents.Clear();
        var before = press;
        // Not a foreach: a handler may pause the game, which clears the list.
        for (var i = 0; i < currentEvents.Count; i++)
        {
            if (hasCatchableMotion && currentEvents[i].Kind == Kind.Up && press != null && press != before)
            {
                // Even the shortest tap must stop what is moving, so its release waits for the next step.
                newEvents.InsertRange(0, currentEvents[i..]);
                break;
            }
            HandleEvent(currentEvents[i]);
        }
        hasCatchableMotion = false;
        currentEvents.Clear();
        if (press != null) CancelIfCovered();
    }

    void HandleEvent(in InputEvent inputEvent)
    {
        switch (inputEvent.Kind)
        {
            case Kind.Moved:
                Position = inputEvent.Point;
                MovePress();
                break;
            case Kind.Down:
                AnyPressBegan = true;
                var pause = world.RealTime - LastPressTime;
                LastPressTime = world.RealTime;
                BeginPress(pause);
                break;
            case Kind.Up:
                EndPress();
                break;
            case Kind.Wheel:
                HasWheelTurned = true;
                if (!IsLocked) FindWheelArea(inputEvent.Point)?.Raise(TouchEvent.Wheel, new(Position, WorldPosition, inputEvent.Point, false));
                break;
            case Kind.KeyDown:
                AnyPressBegan |= !inputEvent.Flag;
                var key = (Key)inputEvent.Number;
                // Escape leaves the field before it closes anything.
                if (Field != null && key == Key.Escape) Field.Deselect();
                else if (Field != null && key < Key.F1) Field.Press(key);
                else if (!inputEvent.Flag) Keys.Press(key);
                break;
            case Kind.KeyUp:
                Keys.Release((Key)inputEvent.Number);
                break;
            case Kind.Typed:
                Field?.Type(inputEvent.Text);
                break;
            case Kind.Composed:
                Field?.SetComposedText(inputEvent.Text, inputEvent.Number);
                break;
            case Kind.Lost:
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

    void ComeBack()
    {
        // Some systems report the click before the focus.
        focusReturnTime = world.RealTime;
        focusReturnFrame = world.FrameNumber;
        hasFocusReturnedByClick = press != null;
        if (press?.Area is { IgnoresHastyTaps: true }) CancelPress();
    }

    void CancelInput(bool isInterrupted, bool clearQueue)
    {
        if (!isInterrupted) return;
        CancelPress();
        Keys.ReleaseAll();
        if (clearQueue)
        {
            newEvents.Clear();
            currentEvents.Clear();
        }
        // A press that still waits in the queue may never see its release.
        else newEvents.Add(new(Kind.Lost));
    }
}
