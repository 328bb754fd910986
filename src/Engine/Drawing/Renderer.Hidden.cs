using SkiaSharp;

namespace Coralby.Engine;

// What lies below a picture that fills the window need not be drawn.
public sealed partial class Renderer
{
    /// <summary>The topmost layer that hides all below it, or the lowest of all.</summary>
    int FirstSeen(IReadOnlyList<Layer> layers)
    {
        for (var i = layers.Count - 1; i > 0; i--)
            if (layers[i] is { Visual: Image { HidesBelow: true, CoversWindow: true, IsWhole: true } image, Alpha: >= 1 } layer
                && IsPlain(layer.Scope) && FillsWindow(image)) return i;
        return 0;
    }

    /// <summary>Has the pictures below a node count as used although it is switched off: they are seen at once when it comes back.</summary>
    public static void Keep(Node node)
    {
        foreach (var image in node.AllBelow<Image>()) image.Picture?.Keep();
    }

    static bool IsPlain(Scope? scope)
    {
        for (; scope != null; scope = scope.Outer)
            if (!scope.IsPlain) return false;
        return true;
    }

    bool FillsWindow(Image image)
    {
        const float slack = 0.5f;
        var matrix = SKMatrix.Concat(window, ToPaint(image.Node.ToWorld));
        var box = matrix.MapRect(image.Node.PaintBounds);
        var pixels = world.Screen.Pixels;
        return matrix.SkewX == 0 && box.Left <= slack && box.Top <= slack && box.Right >= pixels.X - slack && box.Bottom >= pixels.Y - slack;
    }
}
