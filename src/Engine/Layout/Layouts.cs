namespace Coralby.Engine;

/// <summary>Brings rows, columns and grids in order, once a frame.</summary>
public sealed class Layouts(World world)
{
    internal void Step()
    {
        _ = world;
    }
}
