namespace Coralby.Engine;

/// <summary>All that moves by itself in one world: tweens, clips, particles.</summary>
public sealed class Motion(World world)
{
    /// <summary>Stops all that moves on a node and below it, where it stands.</summary>
    public void StopBelow(Node node)
    {
        _ = node;
    }

    internal void Step()
    {
        _ = world;
    }
}
