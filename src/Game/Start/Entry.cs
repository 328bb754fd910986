using Coralby.Engine;

namespace Coralby.Game;

/// <summary>The way into the game for the program and for tests.</summary>
public static class Entry
{
    public static void Start(World world, StartOptions options)
    {
        using var here = world.Enter();
        if (options.Preview is { } preview) Previews.Open(world, preview);
    }
}
