using System.Numerics;

namespace Coralby.Engine;

/// <summary>One ring of water that spreads over an <see cref="OffscreenLayer"/>. Code has to move it by setting <see cref="Time"/>.</summary>
public sealed class Ripple
{
    /// <summary>Where it began, as a fraction of the program window: (0, 0) is the lower left corner.</summary>
    public Vector2 Start { get; set; } = new(0.5f);

    /// <summary>Seconds since it began.</summary>
    public float Time { get; set; }

    /// <summary>Seconds of one swing.</summary>
    public float Period { get; set; } = 0.2f;

    /// <summary>How fast it spreads, in window heights per second.</summary>
    public float Speed { get; set; } = 0.2f;

    /// <summary>Seconds for which the water swings at one place.</summary>
    public float Duration { get; set; } = 0.2f;

    /// <summary>How fast it grows weaker on its way.</summary>
    public float Attenuation { get; set; } = 7;

    /// <summary>How far it moves the picture at its start, in window heights.</summary>
    public float Strength { get; set; } = 0.01f;
}
