namespace Coralby.Engine;

/// <summary>Arranges rows, columns and grids if anything has changed: after the routines have run, and again at the end of the frame.</summary>
public sealed class LayoutManager(World world)
{
    // With each pass, a changed size reaches one more level up the tree.
    const int MaxPasses = 12;

    readonly List<ChildLayout> layouts = [];

    internal void Add(ChildLayout layout) => layouts.Add(layout);

    internal void Remove(ChildLayout layout) => layouts.Remove(layout);

    internal void Step()
    {
        if (world.NeedsRedraw) Arrange(null);
    }

    internal void Arrange(Node? root)
    {
        for (var pass = 0; pass < MaxPasses; pass++)
        {
            var changed = false;
            for (var i = layouts.Count - 1; i >= 0; i--)
                if (root == null || layouts[i].Node.IsWithin(root)) changed |= layouts[i].ArrangeIfChanged();
            if (!changed) return;
        }
    }
}
