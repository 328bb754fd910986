namespace Coralby.Engine;

/// <summary>
/// A finished sound: 44.1 kHz, left and right interleaved. Immutable, shared by all worlds; kept in 16 bits, because the game
/// has minutes of them ready.
/// </summary>
public sealed class SoundClip(ReadOnlySpan<float> samples)
{
    public const int Rate = 44100;

    const float Loudest = short.MaxValue;

    readonly short[] packed = Pack(samples);

    /// <summary>Samples of both sides together.</summary>
    public int Length => packed.Length;

    public double Seconds => packed.Length / 2.0 / Rate;

    /// <summary>One sample, -1 to 1.</summary>
    public float this[int index] => packed[index] * (1 / Loudest);

    static short[] Pack(ReadOnlySpan<float> samples)
    {
        var packed = new short[samples.Length];
        for (var i = 0; i < packed.Length; i++) packed[i] = (short)MathF.Round(Math.Clamp(samples[i], -1, 1) * Loudest);
        return packed;
    }
}
