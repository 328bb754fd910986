namespace Coralby.Engine;

/// <summary>A finished sound: 44.1 kHz, left and right interleaved. Immutable, shared by all worlds.</summary>
public sealed record SoundClip(float[] Samples)
{
    public const int Rate = 44100;

    public double Seconds => Samples.Length / 2.0 / Rate;
}
