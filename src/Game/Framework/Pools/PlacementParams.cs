using System.Numerics;
using Coralby.Engine;

namespace Coralby.Game.Framework;

/// <summary>The placement of a new instance: its position in the world, its rotation in degrees and its parent, which is the root if null.</summary>
public sealed record PlacementParams(Vector2 Position, float Rotation = 0, Node? Parent = null)
{
    internal void Apply(Node node)
    {
        node.SetParent(Parent ?? node.World.Root);
        node.WorldPosition = Position;
        node.Rotation = Rotation;
    }
}
