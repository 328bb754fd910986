using System.Numerics;
using Coralby.Engine;
using Coralby.Game.Art.Sea;

namespace Coralby.Game.Aquarium;

/// <summary>One depth of a tank: the room in which its fish swim, and the two ways between which theirs lie.</summary>
sealed class LayerCurveEditor(Node layer, int depth)
{
    // Above the sand, and the deeper the higher: those behind the decorations pass over them. Below the counters; large ones below the hunt's bar, too.
    static readonly float[] Lowest = [555, 565, 600, 615], BelowSurface = [320, 285, 230, 175];

    public Node Layer => layer;

    public int Depth => depth;

    public TrigonometricLineCurves minCurve { get; } = new() { A = .08f, F = .45f, tan = -.10f };

    public TrigonometricLineCurves maxCurve { get; } = new() { A = .32f, F = 1.05f, tan = .10f };

    /// <summary>The lower left corner, seen from the middle of the layer's foot.</summary>
    public Vector2 LB => new(-layer.Width / 2, Lowest[depth]);

    /// <summary>The upper right corner.</summary>
    public Vector2 RT => new(layer.Width / 2, layer.Height - BelowSurface[depth]);

    /// <summary>In a wide window the sea is wide, and so are the ways through it.</summary>
    public float RecalXRange() => minCurve.xRange = maxCurve.xRange = layer.Width / FishBehaviour.Unit;

    /// <summary>How many times as wide the sea is as the game itself.</summary>
    public float Breadth => Math.Max(1, layer.Width / Tank.Width);
}
