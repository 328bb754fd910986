/*
 * Turns the node tree into a flat list of visuals in drawing order. Build opens a level with order
 * 0 for the root, and AddLayers descends from there, parents before children, opening another
 * level at each Canvas that is on. Alpha, scope and the other settings travel down as parameters,
 * so what a node changes reaches its descendants but not its siblings. The walk also links each
 * active scope to the one around it, by writing to the scope itself.
 */
namespace Coralby.Engine;

/// <summary>A visual with the settings that it inherits from its node and the node's ancestors.</summary>
public readonly record struct Layer(Visual Visual, float Alpha, SubtreeDrawingScope? Scope, bool TakesTouch, bool CoversWindow);

/// <summary>Builds the z-order: all visuals in drawing order. Drawing goes through them forwards, touches backwards.</summary>
public sealed class DrawOrderBuilder(World world)
{
    readonly List<CanvasZLevel> canvasZLevels = [], reusableCanvasZLevels = [];
    readonly List<Layer> layers = [];

    /// <summary>Returns all visuals that are active now, the lowest first. The list is valid until the next call.</summary>
    public IReadOnlyList<Layer> Build()
    {
        layers.Clear();
        AddLayers(world.Root, Open(0), 1, null, true, false);
        // Orders are compared across the whole tree: a canvas with order -1 inside one with order
        // 5 is drawn below both that one and the root's level.
        canvasZLevels.Sort(static (a, b) => a.Order != b.Order ? a.Order.CompareTo(b.Order) : a.CreationIndex.CompareTo(b.CreationIndex));
        foreach (var level in canvasZLevels)
        {
            layers.AddRange(level.Layers);
            level.Layers.Clear();
        }
        // Keeps the emptied levels, whose lists retain their capacity, for the next call.
        reusableCanvasZLevels.AddRange(canvasZLevels);
        canvasZLevels.Clear();
        return layers;
    }

    CanvasZLevel Open(int order)
    {
        CanvasZLevel level;
        if (reusableCanvasZLevels.Count == 0) level = new();
        else
        {
            level = reusableCanvasZLevels[^1];
            reusableCanvasZLevels.RemoveAt(reusableCanvasZLevels.Count - 1);
        }
        level.Order = order;
        // Taken before the level is added, so the root's level gets 0 and wins no tie: a canvas
        // with order 0 is drawn above it.
        level.CreationIndex = canvasZLevels.Count;
        canvasZLevels.Add(level);
        return level;
    }

    void AddLayers(Node node, CanvasZLevel level, float alpha, SubtreeDrawingScope? scope, bool takesTouch, bool coversWindow)
    {
        // Skips the whole subtree, including its inner canvases.
        if (!node.Active || node.Invisible) return;
        var components = node.Components;
        OffscreenLayer? offscreen = null;
        for (var i = 0; i < components.Count; i++)
        {
            switch (components[i])
            {
                case Canvas { IsOn: true } canvas:
                    level = Open(canvas.Order);
                    takesTouch = canvas.TakesTouch;
                    break;
                case AlphaGroup { IsOn: true } group:
                    // Multiplies along the path, also across canvases: 0.5 inside 0.5 gives 0.25.
                    alpha *= group.Alpha;
                    coversWindow |= group.CoversWindow;
                    break;
                case SubtreeDrawingScope { IsOn: true } inner:
                    inner.OuterScope = scope;
                    scope = inner;
                    if (inner is OffscreenLayer own) offscreen = own;
                    break;
            }
        }
        if (offscreen != null) alpha = offscreen.ApplyAlphaToLayer(alpha);
        // A second pass, because a Canvas, group or scope also applies to visuals that precede it
        // on the same node.
        for (var i = 0; i < components.Count; i++)
            if (components[i] is Visual { IsEnabled: true } visual)
                level.Layers.Add(new(visual, alpha, scope, takesTouch && visual.TakesTouch, coversWindow || visual.CoversWindow));
        var children = node.Children;
        for (var i = 0; i < children.Count; i++) AddLayers(children[i], level, alpha, scope, takesTouch, coversWindow);
    }

    sealed class CanvasZLevel
    {
        public readonly List<Layer> Layers = [];
        public int Order, CreationIndex;
    }
}
