using System.Numerics;
using Coralby.Engine;

namespace Coralby.Game.Framework;

/// <summary>Where a new instance goes: on the screen, turned by so many degrees, below a parent.</summary>
public sealed record PlacementParams(Vector2 Position, float Rotation = 0, Node? Parent = null)
{
    internal void Apply(Node node)
    {
        node.MoveTo(Parent ?? node.World.Root);
        node.WorldPosition = Position;
        node.Rotation = Rotation;
    }
}
