using System.Numerics;
using SkiaSharp;

namespace Coralby.Engine;

/// <summary>
/// An invisible rectangle that takes touches. What touches a visual below its node comes here too,
/// when nothing in between handles that kind of event.
/// </summary>
public sealed class TouchArea : Visual
{
    public TouchArea() => Touch = true;

    /// <summary>Pressed here.</summary>
    public event Action<Pointer>? Down;

    /// <summary>The press has ended, wherever the pointer is. Cancelled when it became a drag of something else or was taken away.</summary>
    public event Action<Pointer>? Up;

    /// <summary>Released on the area on which it was pressed, without a drag. Follows <see cref="Up"/>.</summary>
    public event Action<Pointer>? Clicked;

    /// <summary>The pressed pointer has left the area, or the press was taken away.</summary>
    public event Action<Pointer>? Left;

    /// <summary>The pressed pointer has come back.</summary>
    public event Action<Pointer>? Entered;

    /// <summary>The pressed pointer has moved far enough. Its position is where the drag began.</summary>
    public event Action<Pointer>? DragBegan;

    public event Action<Pointer>? Dragged;

    /// <summary>Exactly once for each drag that began, after <see cref="Up"/>.</summary>
    public event Action<Pointer>? DragEnded;

    /// <summary>The wheel turned over this area; the delta is in notches, up and right being positive.</summary>
    public event Action<Pointer>? Wheel;

    /// <summary>Takes presses even while touches are locked, as long as that lock only shields something that is shown.</summary>
    public bool CutsIn { get; set; }

    /// <summary>A tap spends something or gives it up: the click that only brings the game back to the front doesn't count here, nor do hasty ones that began in another window.</summary>
    public bool Costs { get; set; }

    /// <summary>A tap counts where it began, though a trembling hand slips over the edge.</summary>
    public bool ForgivesSlips { get; set; }

    /// <summary>How far it reaches below its node, where a button's lip is drawn.</summary>
    public float Lip { get; set; }

    /// <summary>How much of a way can be dragged here; all of it unless this is set.</summary>
    public Func<Vector2, float>? Measure { get; set; }

    /// <summary>Lets an area leave a drag or a turn of the wheel in some direction to the areas above it in the tree.</summary>
    public Func<Vector2, bool>? TakesDrag { get; set; }

    public override SKRect? Reach => SKRect.Empty;

    public override void Draw(in Surface surface) { }

    /// <summary>A pressed area reaches a little further: what shrinks under the finger must not lose it.</summary>
    public override bool IsHit(Vector2 worldPoint) => Node.Contains(worldPoint, IsPressed ? .06f : 0, Lip);

    internal bool IsPressed { get; set; }

    internal float LengthOf(Vector2 way) => Measure?.Invoke(way) ?? way.Length();

    internal bool Handles(Touching what) => IsEnabled && Touch && what switch
    {
        Touching.Down => Down != null || Up != null || Clicked != null,
        Touching.DragBegan => DragBegan != null || Dragged != null || DragEnded != null,
        _ => HandlersOf(what) != null,
    };

    internal void Tell(Touching what, in Pointer pointer)
    {
        if (this.Exists()) World.Tell(HandlersOf(what), pointer, this, what.ToString());
    }

    Action<Pointer>? HandlersOf(Touching what) => what switch
    {
        Touching.Down => Down,
        Touching.Up => Up,
        Touching.Clicked => Clicked,
        Touching.Left => Left,
        Touching.Entered => Entered,
        Touching.DragBegan => DragBegan,
        Touching.Dragged => Dragged,
        Touching.DragEnded => DragEnded,
        _ => Wheel,
    };
}

enum Touching { Down, Up, Clicked, Left, Entered, DragBegan, Dragged, DragEnded, Wheel }
