using Coralby.Engine;

namespace Coralby.Game.Aquarium;

/// <summary>The path of a fish: a wave on a slope. All lengths are in hundreds of units.</summary>
public sealed class TrigonometricLineCurves
{
    /// <summary>Height and frequency of the wave.</summary>
    public float A = .5f, F = 1.5f;

    /// <summary>The phase of the wave at the start of the path.</summary>
    public float w;

    /// <summary>Slope of the path without the wave.</summary>
    public float tan = .23f;

    /// <summary>The horizontal length of the path.</summary>
    public float xRange = 10;

    /// <summary>Returns the height of the path after a horizontal distance.</summary>
    public float CalCulateY(float x) => A * MathF.Sin(F * x + w) + tan * x;

    /// <summary>Returns the slope of the path after a horizontal distance.</summary>
    public float GetTan(float x) => A * F * MathF.Cos(F * x + w) + tan;

    /// <summary>Returns a random path between two others.</summary>
    /// <param name="swimType">1 = about level, 2 = tends upwards, 3 = climbs steeply, in higher waves.</param>
    public static TrigonometricLineCurves GetRandomBetween(RandomGenerator random, TrigonometricLineCurves min, TrigonometricLineCurves max,
        int swimType) => new()
    {
        A = random.Next(min.A, swimType == 3 ? 2 * max.A : max.A),
        F = random.Next(min.F, max.F),
        w = random.Next(0, 2 * MathF.PI),
        tan = swimType switch { 3 => random.Next(.5f, .9f), 2 => random.Next(min.tan, 2 * max.tan), _ => random.Next(-max.tan, max.tan) },
        xRange = min.xRange,
    };
}
