namespace Coralby.Engine;

/// <summary>Pointer, keys and locks of one world.</summary>
public sealed class Input(World world)
{
    internal void Step()
    {
        _ = world;
    }
}
