using System.Numerics;
using SkiaSharp;

namespace Coralby.Engine;

/// <summary>
/// An invisible rectangle that takes touches. It also gets the touches of visuals on
/// descendants of its node, unless something in between handles that kind of event.
/// </summary>
public sealed class TouchArea : Visual
{
    public TouchArea() => TakesTouch = true;

    /// <summary>The pointer was pressed on the area.</summary>
    public event Action<Pointer>? Down;

    /// <summary>The press has ended, wherever the pointer is. It is cancelled if it was interrupted or became a drag of another area.</summary>
    public event Action<Pointer>? Up;

    /// <summary>The press was released on the area on which it began, without a drag. Follows <see cref="Up"/>.</summary>
    public event Action<Pointer>? Clicked;

    /// <summary>The pressed pointer has left the area, or the press was interrupted.</summary>
    public event Action<Pointer>? Left;

    /// <summary>The pressed pointer has come back to the area.</summary>
    public event Action<Pointer>? Entered;

    /// <summary>The pressed pointer has moved far enough for a drag. Its position is where the drag began.</summary>
    public event Action<Pointer>? DragBegan;

    public event Action<Pointer>? Dragged;

    /// <summary>Raised exactly once for each drag that began, after <see cref="Up"/>.</summary>
    public event Action<Pointer>? DragEnded;

    /// <summary>The wheel turned over this area; the delta is in notches, up and right being positive.</summary>
    public event Action<Pointer>? WheelTurned;

    /// <summary>
    /// For areas where a tap spends or gives up something. A click that only brings the game back
    /// to the front doesn't count here, nor does a hasty click that follows one in another window.
    /// </summary>
    public bool IgnoresAccidentalTaps { get; set; }

    /// <summary>Whether a tap still counts if a trembling hand slips over the edge.</summary>
    public bool AcceptsReleaseJustOutside { get; set; }

    /// <summary>How far the area extends below its node, in units, to include the lower edge of a button.</summary>
    public float MarginBelow { get; set; }

    /// <summary>Returns how much of a movement counts as a drag here. Null: all of it.</summary>
    public Func<Vector2, float>? MeasureDragLength { get; set; }

    /// <summary>
    /// Returns whether the area takes a drag or a turn of the wheel in a direction.
    /// If not, an area on an ancestor may take it. Null: the area takes all.
    /// </summary>
    public Func<Vector2, bool>? TakesDrag { get; set; }

    public override SKRect? DrawnArea => SKRect.Empty;

    public override void Draw(in DrawingContext context) { }

    /// <summary>A pressed area reaches a little further, so that a button that shrinks under the finger doesn't lose it.</summary>
    public override bool IsHit(Vector2 worldPoint) => Node.Contains(worldPoint, IsPressed ? .06f : 0, MarginBelow);

    internal bool IsPressed { get; set; }

    internal float GetDragLength(Vector2 movement) => MeasureDragLength?.Invoke(movement) ?? movement.Length();

    internal bool CanHandle(TouchEvent touchEvent)
    {
        if (!IsEnabled || !TakesTouch) return false;
        return touchEvent switch
        {
            TouchEvent.Down => Down != null || Up != null || Clicked != null,
            TouchEvent.DragBegan => DragBegan != null || Dragged != null || DragEnded != null,
            _ => GetHandlers(touchEvent) != null,
        };
    }

    internal void Raise(TouchEvent touchEvent, in Pointer pointer)
    {
        if (this.Exists()) World.Raise(GetHandlers(touchEvent), pointer, this, touchEvent.ToString());
    }

    Action<Pointer>? GetHandlers(TouchEvent touchEvent) => touchEvent switch
    {
        TouchEvent.Down => Down,
        TouchEvent.Up => Up,
        TouchEvent.Clicked => Clicked,
        TouchEvent.Left => Left,
        TouchEvent.Entered => Entered,
        TouchEvent.DragBegan => DragBegan,
        TouchEvent.Dragged => Dragged,
        TouchEvent.DragEnded => DragEnded,
        _ => WheelTurned,
    };
}

enum TouchEvent { Down, Up, Clicked, Left, Entered, DragBegan, Dragged, DragEnded, WheelTurned }
