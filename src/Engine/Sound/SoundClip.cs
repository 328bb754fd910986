namespace Coralby.Engine;

/// <summary>
/// A finished sound: 44.1 kHz, left and right interleaved. Immutable, shared by all worlds; kept in 16 bits, because the game
/// has minutes of them ready.
/// </summary>
public sealed class SoundClip(ReadOnlySpan<float> samples)
{
    public const int Rate = 44100;

    const float MaxAmplitude = short.MaxValue;

    readonly short[] packedSamples = PackSamples(samples);

    /// <summary>Samples of both sides together.</summary>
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
