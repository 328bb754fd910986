using SkiaSharp;

namespace Coralby.Engine;

// Nothing is drawn below an opaque picture that fills the program window.
public sealed partial class Renderer
{
    /// <summary>Returns the index of the topmost layer that hides everything below it, or 0.</summary>
    int FindFirstVisible(IReadOnlyList<Layer> layers)
    {
        for (var i = layers.Count - 1; i > 0; i--)
            if (layers[i] is { Visual: Image { IsOpaque: true, CoversWindow: true, IsDrawnWholeAtFullAlpha: true } image, Alpha: >= 1 } layer
                && HasNoEffect(layer.Scope) && FillsWindow(image)) return i;
        return 0;
    }

    /// <summary>
    /// Marks the pictures of a node and its descendants as used. Called every second, it keeps them in memory
    /// while the node isn't drawn, so that they are visible at once when it comes back.
    /// </summary>
    public static void KeepPicturesInMemory(Node node)
    {
        foreach (var image in node.FindAll<Image>()) image.Picture?.MarkUsed();
    }

    static bool HasNoEffect(SubtreeDrawingScope? scope)
    {
        for (; scope != null; scope = scope.OuterScope)
            if (!scope.HasNoEffect) return false;
        return true;
    }

    bool FillsWindow(Image image)
    {
        const float slack = 0.5f;
        var matrix = SKMatrix.Concat(window, ToCanvasMatrix(image.Node.WorldMatrix));
        var box = matrix.MapRect(image.Node.BoundsYDown);
        var pixels = world.Screen.SizeInPixels;
        return matrix.SkewX == 0 && box.Left <= slack && box.Top <= slack && box.Right >= pixels.X - slack && box.Bottom >= pixels.Y - slack;
    }
}
