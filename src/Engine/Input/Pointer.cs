using System.Numerics;

namespace Coralby.Engine;

/// <summary>What a handler learns about the pointer. The position is in pixels of the window, as <see cref="Node.FromWindow"/> takes it.</summary>
public readonly record struct Pointer(Vector2 Position, Vector2 World, Vector2 Delta, bool Cancelled)
{
    /// <summary>Where the pointer is, in a node's own space.</summary>
    public Vector2 In(Node node) => node.FromWorld(World);
}
