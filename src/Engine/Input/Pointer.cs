using System.Numerics;

namespace Coralby.Engine;

/// <summary>State of the pointer, as passed to event handlers.</summary>
/// <param name="Position">In pixels of the program window, as <see cref="Node.PointFromWindow"/> takes it.</param>
/// <param name="WorldPosition">In the world, as <see cref="Node.PointFromWorld"/> takes it.</param>
/// <param name="Delta">How far a drag has moved since the last event, in the world. For the wheel, its notches.</param>
/// <param name="IsCancelled">True if the press or drag was interrupted, and must have no effect.</param>
public readonly record struct Pointer(Vector2 Position, Vector2 WorldPosition, Vector2 Delta, bool IsCancelled)
{
    /// <summary>Returns the position of the pointer in a node's own space.</summary>
    public Vector2 PositionIn(Node node) => node.PointFromWorld(WorldPosition);
}
