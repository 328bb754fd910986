using System.Numerics;

namespace Coralby.Engine;

/// <summary>
/// Pointer, keys and locks of one world. The host may report input at any time. It is handled in the next step, in the order in which it came.
/// </summary>
public sealed partial class Input
{
    enum Kind { Moved, Down, Up, Wheel, KeyDown, KeyUp, Typed, Composed, Lost }

    readonly record struct Notice(Kind Kind, Vector2 Point = default, int Number = 0, bool Flag = false, string Text = "");

    readonly World world;
    readonly List<Notice> notices = [], handling = [];

    /// <summary>Whether something has moved since the last step that a touch would stop, such as a list after a flick.</summary>
    bool isRunning;

    internal Input(World world)
    {
        this.world = world;
        Keys = new(world);
        // Called before all listeners of the game, so that cards are back in their places and nothing is held when these run.
        world.Notices.OnPause(int.MinValue, paused => CancelInput(paused, forget: true));
        world.Notices.OnFocus(int.MinValue, focused =>
        {
            if (focused) ComeBack();
            else CancelInput(true, forget: false);
        });
    }

    /// <summary>When the player last did something, as <see cref="World.RealTime"/>.</summary>
    internal double LastInputAt { get; private set; }

    /// <summary>The pointer moved to a place in the window, in pixels.</summary>
    public void PointerMoved(Vector2 pixels)
    {
        LastInputAt = world.RealTime;
        if (notices.Count > 0 && notices[^1].Kind == Kind.Moved) notices[^1] = new(Kind.Moved, pixels);
        else notices.Add(new(Kind.Moved, pixels));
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
    public bool AnyDown { get; private set; }

    /// <summary>Whether the wheel has turned in this frame.</summary>
    public bool HasWheeled { get; private set; }

    /// <summary>When the pointer was pressed last, in the world's real time.</summary>
    public double PressedAt { get; private set; } = double.MinValue;

    /// <summary>
    /// The field that is being typed in, or null. The host only reports text while there is one, and shows an input method beside it.
    /// </summary>
    public InputField? Field { get; internal set; }

    internal void Step()
    {
        AnyDown = HasWheeled = false;
        handling.AddRange(notices);
        notices.Clear();
        var before = press;
        // Not a foreach: a handler may pause the game, which clears the list.
        for (var i = 0; i < handling.Count; i++)
        {
            if (isRunning && handling[i].Kind == Kind.Up && press != null && press != before)
            {
                // Even the shortest tap must stop what is moving, so its release waits for the next step.
                notices.InsertRange(0, handling[i..]);
                break;
            }
            Handle(handling[i]);
        }
        isRunning = false;
        handling.Clear();
        if (press != null) CancelIfCovered();
    }

    void Handle(in Notice notice)
    {
        switch (notice.Kind)
        {
            case Kind.Moved:
                Position = notice.Point;
                MovePress();
                break;
            case Kind.Down:
                AnyDown = true;
                var pause = world.RealTime - PressedAt;
                PressedAt = world.RealTime;
                BeginPress(pause);
                break;
            case Kind.Up:
                EndPress();
                break;
            case Kind.Wheel:
                HasWheeled = true;
                if (!IsLocked) FindList(notice.Point)?.Raise(TouchEvent.Wheel, new(Position, WorldPosition, notice.Point, false));
                break;
            case Kind.KeyDown:
                AnyDown |= !notice.Flag;
                var key = (Key)notice.Number;
                // Escape leaves the field before it closes anything.
                if (Field != null && key == Key.Escape) Field.Deselect();
                else if (Field != null && key < Key.F1) Field.Press(key);
                else if (!notice.Flag) Keys.Press(key);
                break;
            case Kind.KeyUp:
                Keys.Release((Key)notice.Number);
                break;
            case Kind.Typed:
                Field?.Type(notice.Text);
                break;
            case Kind.Composed:
                Field?.Compose(notice.Text, notice.Number);
                break;
            case Kind.Lost:
                CancelPress();
                Keys.ReleaseAll();
                break;
        }
    }

    void Add(in Notice notice)
    {
        LastInputAt = world.RealTime;
        if (!world.Notices.IsPaused) notices.Add(notice);
    }

    void ComeBack()
    {
        // Some systems report the click before the focus.
        returnedAt = world.RealTime;
        returnedInFrame = world.FrameNumber;
        isBackByClick = press != null;
        if (press?.Area is { IsGuarded: true }) CancelPress();
    }

    void CancelInput(bool lost, bool forget)
    {
        if (!lost) return;
        CancelPress();
        Keys.ReleaseAll();
        if (forget)
        {
            notices.Clear();
            handling.Clear();
        }
        // A press that still waits in the queue may never see its release.
        else notices.Add(new(Kind.Lost));
    }
}
