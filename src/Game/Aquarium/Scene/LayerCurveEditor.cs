using System.Numerics;
using Coralby.Engine;
using Coralby.Game.Art.Sea;

namespace Coralby.Game.Aquarium;

/// <summary>One layer of a tank: the area in which its fish swim, and the two curves between which their paths lie.</summary>
sealed class LayerCurveEditor(Node layer, int layerIndex)
{
    // Fish in front of the decorations swim low, too; those further back pass over them. All stay below the counters, and the large ones in front
    // below the bar of the treasure hunt, too.
    static readonly float[] BottomMarginsByLayer = [470, 500, 570, 600], TopMarginsByLayer = [320, 285, 230, 175];

    public Node LayerNode => layer;

    public int LayerIndex => layerIndex;

    public TrigonometricLineCurves minCurve { get; } = new() { A = .08f, F = .45f, tan = -.10f };

    public TrigonometricLineCurves maxCurve { get; } = new() { A = .32f, F = 1.05f, tan = .10f };

    /// <summary>The lower left corner of the area in which fish may swim, relative to the middle of the layer's lower edge.</summary>
    public Vector2 LB => new(-layer.Width / 2, BottomMarginsByLayer[layerIndex]);

    /// <summary>The upper right corner of the area in which fish may swim.</summary>
    public Vector2 RT => new(layer.Width / 2, layer.Height - TopMarginsByLayer[layerIndex]);

    /// <summary>Fits the length of both curves to the tank's width.</summary>
    public void RecalXRange() => minCurve.xRange = maxCurve.xRange = layer.Width / FishBehaviour.CurveScale;

    /// <summary>The width of the tank as a multiple of its usual width; at least 1.</summary>
    public float TankWidthFactor => Math.Max(1, layer.Width / Tank.Width);
}
