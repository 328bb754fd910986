namespace Coralby.Engine;

/// <summary>
/// A finished sound: 44.1 kHz, left and right interleaved. Immutable, and shared by all worlds.
/// Stored with 16 bits per sample to save memory.
/// </summary>
public sealed class SoundClip(ReadOnlySpan<float> samples)
{
    public const int Rate = 44100;

    const float MaxAmplitude = short.MaxValue;

    readonly short[] packedSamples = PackSamples(samples);

    /// <summary>Number of samples, left and right together.</summary>
    public int Length => packedSamples.Length;

    public double TotalSeconds => packedSamples.Length / 2.0 / Rate;

    /// <summary>One sample, -1 to 1.</summary>
    public float this[int index] => packedSamples[index] * (1 / MaxAmplitude);

    static short[] PackSamples(ReadOnlySpan<float> samples)
    {
        var packed = new short[samples.Length];
        for (var i = 0; i < packed.Length; i++) packed[i] = (short)MathF.Round(Math.Clamp(samples[i], -1, 1) * MaxAmplitude);
        return packed;
    }
}
