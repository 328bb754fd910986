using System.Numerics;

namespace Coralby.Engine;

// Finds what the mouse wheel scrolls.
public sealed partial class Input
{
    /// <summary>
    /// Returns the scrollable area under the pointer. If there is none, for example over a title, returns the largest one that isn't covered.
    /// </summary>
    TouchArea? FindWheelArea(Vector2 notches)
    {
        if (FindTopmost(PointerPosition) is { } hit && FindTouchArea(hit.Node, TouchEvent.WheelTurned, notches) is { } under) return under;
        TouchArea? largest = null;
        var size = 0f;
        var layers = world.DrawOrderBuilder.Build();
        for (var i = layers.Count - 1; i >= 0; i--)
        {
            if (!layers[i].TakesTouch) continue;
            if (layers[i].Visual is TouchArea area && area.CanHandle(TouchEvent.WheelTurned)
                && FindTouchArea(area.Node, TouchEvent.WheelTurned, notches) == area)
            {
                var own = area.Node.Size.X * area.Node.Size.Y;
                if (own > size)
                {
                    largest = area;
                    size = own;
                }
            }
            if (CoversScreen(layers[i])) break;
        }
        return largest;
    }

    bool CoversScreen(in Layer layer)
    {
        var edge = world.Screen.Size / 2 - Vector2.One;
        return IsLayerHit(layer, edge) && IsLayerHit(layer, -edge) && IsLayerHit(layer, edge with { X = -edge.X })
            && IsLayerHit(layer, edge with { Y = -edge.Y });
    }
}
