using System.Numerics;

namespace Coralby.Engine;

/// <summary>A ring-shaped wave that spreads over an <see cref="OffscreenLayer"/>. Code has to advance it by setting <see cref="Time"/>.</summary>
public sealed class Ripple
{
    /// <summary>Centre of the ring, as a fraction of the program window: (0, 0) is the lower left corner.</summary>
    public Vector2 Start { get; set; } = new(0.5f);

    /// <summary>Seconds since it began.</summary>
    public float Time { get; set; }

    /// <summary>Duration of one oscillation, in seconds.</summary>
    public float Period { get; set; } = 0.2f;

    /// <summary>How fast the ring spreads, in window heights per second.</summary>
    public float Speed { get; set; } = 0.2f;

    /// <summary>Seconds for which each point of the water oscillates.</summary>
    public float Duration { get; set; } = 0.2f;

    /// <summary>How fast the wave weakens on its way outwards.</summary>
    public float Attenuation { get; set; } = 7;

    /// <summary>How far the wave shifts the picture at its centre, in window heights.</summary>
    public float Strength { get; set; } = 0.01f;
}
