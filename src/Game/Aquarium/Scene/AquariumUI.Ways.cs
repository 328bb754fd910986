using System.Numerics;
using Coralby.Engine;
using Coralby.Game.Config;

namespace Coralby.Game.Aquarium;

// How a fish picks its way through the tank: to which side, how deep, how high and how fast; and how it keeps off the others.
partial class AquariumUI
{
    float CrossingTime(FishConfig config, int depth) =>
        World.Chance.Next(config.TimeMin, config.TimeMax) / actionSpeedScaleInLayers[depth] * layers[depth].Breadth;

    /// <summary>In a wide sea fish rise and sink no more than in a narrow one.</summary>
    TrigonometricLineCurves PickWay(LayerCurveEditor layer, FishConfig config)
    {
        if (World.Chance.Next(101) < swimHorizontal && config.SwimType == 1) return new() { A = 0, tan = 0, xRange = layer.minCurve.xRange };
        var curve = TrigonometricLineCurves.GetRandomBetween(World.Chance, layer.minCurve, layer.maxCurve, config.SwimType);
        curve.tan /= layer.Breadth;
        return curve;
    }

    /// <summary>Where there is most room between those that are there.</summary>
    float PickHeight(LayerCurveEditor layer)
    {
        const int tries = 5;
        var (best, room) = (0f, -1f);
        for (var i = 0; i < tries; i++)
        {
            var height = World.Chance.Next(layer.LB.Y, layer.RT.Y);
            var nearest = swimming.Select(fish => MathF.Abs(fish.Fish!.Node.Y - height)).DefaultIfEmpty(0).Min();
            if (nearest > room) (best, room) = (height, nearest);
        }
        return best;
    }

    int PickDepth()
    {
        var drawn = World.Chance.Next(layersWeights.Sum());
        var depth = 0;
        while (drawn >= layersWeights[depth]) drawn -= layersWeights[depth++];
        return depth;
    }

    /// <summary>Chance decides, unless nearly all swim that way already.</summary>
    bool PrefersRight()
    {
        var right = swimming.Count(static fish => fish.WasToRight);
        var left = swimming.Count - right;
        return World.Chance.Next(2) == 0 ? !IsTooMany(right - left) : IsTooMany(left - right);

        bool IsTooMany(int more) => (more + 1) * 100f / (swimming.Count + 1) > maxDeltaNumBetweenLR;
    }

    /// <summary>Fish that would swim through each other rise and sink in time, as long as there is room above and below.</summary>
    void MakeWay(float seconds)
    {
        const float farSighted = 2.4f, quickest = 58;
        foreach (var swimmer in swimming)
        {
            var fish = swimmer.Fish!;
            var (place, reach, push) = (fish.Node.Position, fish.Reach, 0f);
            foreach (var other in swimming)
                if (other != swimmer) push += Push(place - other.Fish!.Node.Position, reach + other.Fish.Reach);
            // A new one finds its place free.
            foreach (var other in dropping)
                if (other.Fish != null) push += 2 * Push(place - other.Fish.Landing, reach + other.Fish.Reach);
            var layer = swimmer.Layer;
            if (push > 0 && place.Y > layer.RT.Y || push < 0 && place.Y < layer.LB.Y) push = 0;
            fish.GiveWay(quickest * Math.Clamp(push, -1, 1), seconds);
        }

        static float Push(Vector2 away, Vector2 room)
        {
            var (near, level) = (1 - MathF.Abs(away.X) / (room.X * farSighted), 1 - MathF.Abs(away.Y) / room.Y);
            return near > 0 && level > 0 ? MathF.CopySign(MathF.Min(1, 3 * near) * MathF.Min(1, 3 * level), away.Y) : 0;
        }
    }
}
