using Coralby.Engine;

namespace Coralby.Game.Aquarium;

/// <summary>The way of a fish: a wave on a slope. All lengths are in hundreds of units.</summary>
public sealed class TrigonometricLineCurves
{
    /// <summary>Height and frequency of the wave.</summary>
    public float A = .5f, F = 1.5f;

    /// <summary>The phase of the wave at the start of the way.</summary>
    public float w;

    /// <summary>The slope.</summary>
    public float tan = .23f;

    /// <summary>The horizontal length of the way.</summary>
    public float xRange = 10;

    /// <summary>Returns the height of the way after a horizontal distance.</summary>
    public float CalCulateY(float x) => A * MathF.Sin(F * x + w) + tan * x;

    /// <summary>Returns the slope of the way after a horizontal distance.</summary>
    public float GetTan(float x) => A * F * MathF.Cos(F * x + w) + tan;

    /// <summary>Returns a random way between two others.</summary>
    /// <param name="swimType">1 = about level, 2 = tends upwards, 3 = climbs steeply, in higher waves.</param>
    public static TrigonometricLineCurves GetRandomBetween(Chance chance, TrigonometricLineCurves min, TrigonometricLineCurves max, int swimType) => new()
    {
        A = chance.Next(min.A, swimType == 3 ? 2 * max.A : max.A),
        F = chance.Next(min.F, max.F),
        w = chance.Next(0, 2 * MathF.PI),
        tan = swimType switch { 3 => chance.Next(.5f, .9f), 2 => chance.Next(min.tan, 2 * max.tan), _ => chance.Next(-max.tan, max.tan) },
        xRange = min.xRange,
    };
}
