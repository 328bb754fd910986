/*
 * Flattens the node tree into one list of visuals, lowest first. Build walks the tree from the
 * root, and each node hands its alpha, scope and touch setting down to its children. A Canvas that
 * is on starts a Level, which collects the visuals from there down until a deeper Canvas starts
 * another. Sorting and joining the levels gives the result. Lists and levels are reused from call
 * to call, so calls must not overlap.
 */
namespace Coralby.Engine;

/// <summary>One visual with what it inherits from the nodes above it.</summary>
public readonly record struct Layer(Visual Visual, float Alpha, DrawingScope? Scope, bool TakesTouch, bool CoversWindow);

/// <summary>The z-order: all visuals in drawing order. Drawing goes through them forwards, touches backwards.</summary>
public sealed class DrawOrder(World world)
{
    readonly List<Level> levels = [], spareLevels = [];
    readonly List<Layer> layers = [];

    /// <summary>Returns all visuals that are active now, the lowest first. The list is valid until the next call.</summary>
    public IReadOnlyList<Layer> Build()
    {
        layers.Clear();
        AddLayers(world.Root, Open(0), 1, null, true, false);
        // Sort isn't stable, so Sequence decides ties: orders 0 (root), 5, -1 and 0, opened in
        // this order, end up as -1, root, the other 0, 5.
        levels.Sort(static (a, b) => a.Order != b.Order ? a.Order.CompareTo(b.Order) : a.Sequence.CompareTo(b.Sequence));
        foreach (var level in levels)
        {
            layers.AddRange(level.Layers);
            // Open hands out spare levels as they are, so they must be emptied here.
            level.Layers.Clear();
        }
        spareLevels.AddRange(levels);
        levels.Clear();
        return layers;
    }

    Level Open(int order)
    {
        Level level;
        if (spareLevels.Count == 0) level = new();
        else
        {
            level = spareLevels[^1];
            spareLevels.RemoveAt(spareLevels.Count - 1);
        }
        level.Order = order;
        level.Sequence = levels.Count;
        levels.Add(level);
        return level;
    }

    void AddLayers(Node node, Level level, float alpha, DrawingScope? scope, bool takesTouch, bool coversWindow)
    {
        if (!node.Active || node.Invisible) return;
        var components = node.Components;
        OffscreenLayer? offscreen = null;
        for (var i = 0; i < components.Count; i++)
        {
            switch (components[i])
            {
                case Canvas { IsOn: true } canvas:
                    level = Open(canvas.Order);
                    // Replaces the inherited value, so an inner canvas can take touches although
                    // the outer one doesn't.
                    takesTouch = canvas.TakesTouch;
                    break;
                case AlphaGroup { IsOn: true } group:
                    alpha *= group.Alpha;
                    coversWindow |= group.CoversWindow;
                    break;
                case DrawingScope { IsOn: true } inner:
                    inner.OuterScope = scope;
                    scope = inner;
                    if (inner is OffscreenLayer own) offscreen = own;
                    break;
            }
        }
        // Only after the loop, so that an AlphaGroup counts wherever it stands among the
        // components.
        if (offscreen != null) alpha = offscreen.ApplyAlpha(alpha);
        for (var i = 0; i < components.Count; i++)
            if (components[i] is Visual { IsEnabled: true } visual)
                level.Layers.Add(new(visual, alpha, scope, takesTouch && visual.TakesTouch, coversWindow || visual.CoversWindow));
        var children = node.Children;
        for (var i = 0; i < children.Count; i++) AddLayers(children[i], level, alpha, scope, takesTouch, coversWindow);
    }

    sealed class Level
    {
        public readonly List<Layer> Layers = [];
        public int Order, Sequence;
    }
}
