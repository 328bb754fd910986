namespace Coralby.Engine;

/// <summary>Brings rows, columns and grids in order, once a frame.</summary>
public sealed class Layouts(World world)
{
    // Sizes travel upwards, one level a pass.
    const int MostPasses = 12;

    readonly List<Arrangement> arrangements = [];

    internal void Add(Arrangement arrangement) => arrangements.Add(arrangement);

    internal void Remove(Arrangement arrangement) => arrangements.Remove(arrangement);

    internal void Step()
    {
        if (world.PictureChanged) Settle(null);
    }

    internal void Settle(Node? below)
    {
        for (var pass = 0; pass < MostPasses; pass++)
        {
            var changed = false;
            for (var i = arrangements.Count - 1; i >= 0; i--)
                if (below == null || arrangements[i].Node.IsBelow(below)) changed |= arrangements[i].Settle();
            if (!changed) return;
        }
    }
}
