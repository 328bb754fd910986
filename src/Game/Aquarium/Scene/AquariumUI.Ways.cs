using System.Numerics;
using Coralby.Engine;
using Coralby.Game.Config;

namespace Coralby.Game.Aquarium;

// How a fish picks its way through the tank: direction, layer, height and speed; and how it avoids the others.
partial class AquariumUI
{
    float PickCrossingTime(FishConfig config, int layerIndex) =>
        World.Random.Next(config.TimeMin, config.TimeMax) / actionSpeedScaleInLayers[layerIndex] * layers[layerIndex].TankWidthFactor;

    /// <summary>Picks the curve of a fish's path. In a wide tank, fish rise and sink no more than in a narrow one.</summary>
    TrigonometricLineCurves PickCurve(LayerCurveEditor layer, FishConfig config)
    {
        if (World.Random.Next(101) < swimHorizontal && config.SwimType == 1) return new() { A = 0, tan = 0, xRange = layer.minCurve.xRange };
        var curve = TrigonometricLineCurves.GetRandomBetween(World.Random, layer.minCurve, layer.maxCurve, config.SwimType);
        curve.tan /= layer.TankWidthFactor;
        return curve;
    }

    /// <summary>A fish's path through the tank: its layer, starting height, curve and duration in seconds.</summary>
    readonly record struct TankCrossing(int LayerIndex, float Height, TrigonometricLineCurves Curve, float Time);

    /// <summary>Tries some crossings and returns the one on which the fish gets least in the way of others.</summary>
    /// <param name="fishHalfSize">Half the width and height of the fish, at the size in which it is painted.</param>
    TankCrossing PickTankCrossing(FishConfig config, Vector2 fishHalfSize, bool isToRight)
    {
        // If the first layer is too crowded, the fish tries another one.
        const int tries = 28, triesPerLayer = 14;
        const float step = .5f, acceptableCrowd = 2;
        var (best, least) = (default(TankCrossing), float.PositiveInfinity);
        var layerIndex = PickLayerIndex();
        for (var i = 1; i <= tries && least > acceptableCrowd; i++)
        {
            if (i % triesPerLayer == 0) layerIndex = PickLayerIndex();
            var layer = layers[layerIndex];
            var reach = fishHalfSize * fishScaleInLayers[layerIndex] * config.FishSceneScale / 100;
            var time = PickCrossingTime(config, layerIndex);
            var range = layer.RecalXRange();
            var curve = PickCurve(layer, config);
            var height = World.Random.Next(layer.LB.Y, layer.RT.Y);
            var crowd = 0f;
            // The whole path is moved up or down if it would end outside the area.
            var end = height + range * curve.tan * FishBehaviour.CurveScale;
            height -= Math.Max(0, end - layer.RT.Y) + Math.Min(0, end - layer.LB.Y);
            for (var t = 0f; t < time && crowd < least; t += step)
            {
                var done = t / time;
                var x = (isToRight ? done - .5f : .5f - done) * layer.LayerNode.Width;
                var place = new Vector2(x, height + curve.CalCulateY(range * done) * FishBehaviour.CurveScale);
                foreach (var other in activeSwimmers)
                    crowd += Math.Max(0, 1 - ((place - other.Fish!.PredictPosition(t)) / (reach + other.Fish.HalfSize)).LengthSquared());
            }
            if (crowd < least) (best, least) = (new(layerIndex, height, curve, time), crowd);
        }
        return best;
    }

    int PickLayerIndex()
    {
        var drawn = World.Random.Next(layersWeights.Sum());
        var layerIndex = 0;
        while (drawn >= layersWeights[layerIndex])
        {
            drawn -= layersWeights[layerIndex];
            layerIndex++;
        }
        return layerIndex;
    }

    /// <summary>Whether the next fish swims to the right. Random, unless that would make the directions too uneven.</summary>
    bool NextFishSwimsRight()
    {
        var right = activeSwimmers.Count(static fish => fish.SwamToRight);
        var left = activeSwimmers.Count - right;
        return World.Random.Next(2) == 0 ? !IsDifferenceTooLarge(right - left) : IsDifferenceTooLarge(left - right);

        bool IsDifferenceTooLarge(int difference) => (difference + 1) * 100f / (activeSwimmers.Count + 1) > maxDeltaNumBetweenLR;
    }

    /// <summary>
    /// Keeps fish from swimming through each other. They rise or sink early, if there is room. If two still come close side by side, the one behind
    /// slows down and the other speeds up; fish that meet head-on pass quickly.
    /// </summary>
    void AvoidCollisions(float seconds)
    {
        const float fastestRise = 72, slowestPace = .55f, fastestPace = 1.6f, paceChange = .45f, secondsAhead = 2;
        // Distances at which a fish gives way and at which it changes its speed; 1 = two fish touch.
        const float farSight = 2.8f, nearSight = 1.2f;
        // How much fish that meet head-on speed up, relative to a fish that is being followed.
        const float oncoming = .5f;
        foreach (var swimmer in activeSwimmers)
        {
            var fish = swimmer.Fish!;
            var place = fish.Node.Position;
            var reach = fish.HalfSize;
            var push = 0f;
            var hurry = 0f;
            foreach (var other in activeSwimmers)
            {
                if (other == swimmer) continue;
                var (offset, contactDistance) = (place - other.Fish!.Node.Position, reach + other.Fish.HalfSize);
                var isAhead = offset.X > 0 == fish.isToRight;
                var isMeeting = fish.isToRight != other.Fish.isToRight;
                // Fish that have passed each other needn't make way any more.
                push += Push(offset, contactDistance, isMeeting && isAhead ? 1 : farSight);
                // The faster fish overtakes, even if it is still behind.
                if (!isMeeting) isAhead = fish.PredictPosition(secondsAhead).X > other.Fish.PredictPosition(secondsAhead).X == fish.isToRight;
                hurry += MathF.Abs(Push(offset, contactDistance, nearSight)) * (isMeeting ? oncoming : isAhead ? 1 : -1);
            }
            // Keeps the landing place of a new fish free.
            foreach (var other in fallingSwimmers)
                if (other.Fish != null) push += 2 * Push(place - other.Fish.LandingPosition, reach + other.Fish.HalfSize, farSight);
            var layer = swimmer.Layer;
            var isAtTop = push > 0 && place.Y > layer.RT.Y;
            var isAtFoot = push < 0 && place.Y < layer.LB.Y;
            if (isAtTop || isAtFoot) push = 0;
            fish.Steer(fastestRise * Math.Clamp(push, -1, 1), Math.Clamp(1 + paceChange * hurry, slowestPace, fastestPace), seconds);
        }

        static float Push(Vector2 offset, Vector2 contactDistance, float sightRange)
        {
            var (near, level) = (1 - MathF.Abs(offset.X) / (contactDistance.X * sightRange), 1 - MathF.Abs(offset.Y) / contactDistance.Y);
            return near > 0 && level > 0 ? MathF.CopySign(MathF.Min(1, 3 * near) * MathF.Min(1, 3 * level), offset.Y) : 0;
        }
    }
}
