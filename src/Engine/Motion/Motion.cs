namespace Coralby.Engine;

/// <summary>All that moves by itself in one world: tweens, clips, particles.</summary>
public sealed class Motion(World world)
{
    internal void Step()
    {
        _ = world;
    }
}
