using System.Numerics;
using Coralby.Engine;

namespace Coralby.Game.Framework;

/// <summary>Where a new instance goes: its place in the world, its turn in degrees, its parent.</summary>
public sealed record PlacementParams(Vector2 Position, float Rotation = 0, Node? Parent = null)
{
    internal void Apply(Node node)
    {
        node.MoveTo(Parent ?? node.World.Root);
        node.WorldPosition = Position;
        node.Rotation = Rotation;
    }
}
