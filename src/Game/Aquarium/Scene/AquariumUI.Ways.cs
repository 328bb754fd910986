using Coralby.Engine;
using Coralby.Game.Config;

namespace Coralby.Game.Aquarium;

// How a fish picks its way through the tank: direction, layer, curve and speed.
partial class AquariumUI
{
    /// <summary>The part of its layer's height at which the last fish to the left began, and the last to the right.</summary>
    readonly float[] lastStartHeights = new float[2];

    float PickCrossingTime(FishConfig config, LayerCurveEditor layer) =>
        World.Random.Next(config.TimeMin, config.TimeMax) / actionSpeedScaleInLayers[layer.LayerIndex];

    /// <summary>Picks the curve of a fish's path. In a wide tank, fish rise and sink no more than in a narrow one.</summary>
    TrigonometricLineCurves PickCurve(LayerCurveEditor layer, FishConfig config)
    {
        layer.RecalXRange();
        if (World.Random.Next(101) < swimHorizontal && config.SwimType == 1) return new() { A = 0, tan = 0, xRange = layer.minCurve.xRange };
        var curve = TrigonometricLineCurves.GetRandomBetween(World.Random, layer.minCurve, layer.maxCurve, config.SwimType);
        curve.tan /= layer.TankWidthFactor;
        return curve;
    }

    /// <summary>
    /// Picks a random height at which a path starts, such that it ends inside the layer. Steps near the golden ratio keep it away from the heights of
    /// the last few fish in the same direction, which would otherwise often swim side by side.
    /// </summary>
    float PickStartHeight(LayerCurveEditor layer, TrigonometricLineCurves curve, bool isToRight)
    {
        ref var part = ref lastStartHeights[isToRight ? 1 : 0];
        part = (part + World.Random.Next(.56f, .68f)) % 1;
        var height = float.Lerp(layer.LB.Y, layer.RT.Y, part);
        var end = height + curve.xRange * curve.tan * FishBehaviour.CurveScale;
        return height - Math.Max(0, end - layer.RT.Y) - Math.Min(0, end - layer.LB.Y);
    }

    LayerCurveEditor PickLayer()
    {
        var drawn = World.Random.Next(layersWeights.Sum());
        var layerIndex = 0;
        while (drawn >= layersWeights[layerIndex])
        {
            drawn -= layersWeights[layerIndex];
            layerIndex++;
        }
        return layers[layerIndex];
    }

    /// <summary>Whether the next fish swims to the right. Random, unless that would make the directions too uneven.</summary>
    bool NextFishSwimsRight()
    {
        var right = activeSwimmers.Count(static fish => fish.SwamToRight);
        var left = activeSwimmers.Count - right;
        return World.Random.Next(2) == 0 ? !IsDifferenceTooLarge(right - left) : IsDifferenceTooLarge(left - right);

        bool IsDifferenceTooLarge(int difference) => (difference + 1) * 100f / (activeSwimmers.Count + 1) > maxDeltaNumBetweenLR;
    }
}
