using System.Numerics;
using System.Runtime.CompilerServices;
using Coralby.Engine;

namespace Coralby.Game.Sounds;

/// <summary>Builds one sound clip. Times are in seconds, pitches in hertz, pan goes from -1 (left) to 1 (right).</summary>
sealed class SoundBuilder(double seconds, int seed, bool loops = false)
{
    public const int Rate = SoundClip.Rate;

    // Each clip is rendered only once, before the JIT compiler would optimise these loops by itself.
    const MethodImplOptions Optimised = MethodImplOptions.AggressiveOptimization;

    readonly Random random = new(seed);
    readonly int length = (int)(seconds * Rate);
    readonly float[] leftSamples = new float[(int)(seconds * Rate)], rightSamples = new float[(int)(seconds * Rate)];

    /// <summary>0-based index of the sound's variation.</summary>
    public int VariationIndex { get; init; }

    public double RandomFraction() => random.NextDouble();
    public double RandomBetween(double low, double high) => low + (high - low) * random.NextDouble();

    /// <summary>Varies a value at random by up to the given share, so that the variations of a sound differ.</summary>
    public double Vary(double value, double share) => value * (1 + share * RandomBetween(-1, 1));

    /// <summary>Adds a struck note. Its short fade-in avoids clicks, however hard the attack.</summary>
    /// <param name="decayFactor">Factor for the time in which the instrument's notes decay.</param>
    public void AddNote(Instrument instrument, double startTime, double hz, double level, double pan = 0, double decayFactor = 1)
    {
        if (instrument.DetuneCents == 0) { AddTone(instrument, startTime, hz, level, pan, decayFactor); return; }
        var detune = Math.Pow(2, instrument.DetuneCents / 2400);
        AddTone(instrument, startTime, hz / detune, level * .7, Math.Max(-1, pan - .7), decayFactor);
        AddTone(instrument, startTime, hz * detune, level * .7, Math.Min(1, pan + .7), decayFactor);
    }

    [MethodImpl(Optimised)]
    void AddTone(Instrument instrument, double startTime, double hz, double level, double pan, double decayFactor)
    {
        Vector4 turn = default, swing = default, height = instrument.Amplitudes * (float)level;
        var shorter = decayFactor * Math.Pow(SoundCatalogue.ToHertz(0) / hz, .45);
        var longest = 0.0;
        for (var i = 0; i < 4; i++)
        {
            var mode = hz * instrument.FrequencyRatios[i];
            if (mode is 0 or > 7500) { height[i] = 0; continue; }
            var time = instrument.DecaySeconds[i] * shorter;
            var decay = Math.Pow(10, -3 / (time * Rate));
            turn[i] = (float)(decay * Math.Cos(Math.Tau * mode / Rate));
            swing[i] = (float)(decay * Math.Sin(Math.Tau * mode / Rate));
            longest = Math.Max(longest, time);
        }
        var (toLeft, toRight) = GetPanLevels(pan);
        var attack = (int)(instrument.AttackSeconds * Rate);
        Vector4 real = height, imaginary = default;
        var count = attack + (int)(longest * 1.1 * Rate);
        for (int n = 0, to = GetSampleIndex(startTime); n < count && WrapIndex(ref to); n++, to++)
        {
            var value = imaginary.X + imaginary.Y + imaginary.Z + imaginary.W;
            if (n < attack) value *= .5f - .5f * MathF.Cos(MathF.PI * n / attack);
            leftSamples[to] += value * toLeft;
            rightSamples[to] += value * toRight;
            (real, imaginary) = (real * turn - imaginary * swing, real * swing + imaginary * turn);
        }
    }

    /// <summary>Adds a bubble: one round note whose pitch rises by the given share, or falls if that is negative.</summary>
    public void AddBubble(double startTime, double hz, double duration, double level, double pan = 0, double relativePitchRise = .5)
    {
        var (toLeft, toRight) = GetPanLevels(pan);
        var count = (int)(duration * Rate);
        var phase = 0.0;
        for (int n = 0, to = GetSampleIndex(startTime); n < count && WrapIndex(ref to); n++, to++)
        {
            var t = (double)n / count;
            phase += Math.Tau * hz * (1 + relativePitchRise * t) / Rate;
            var envelope = Math.Min(1, n / 90.0) * (1 - t) * Math.Exp(-3.5 * t);
            var value = (float)(level * envelope * Math.Sin(phase));
            leftSamples[to] += value * toLeft;
            rightSamples[to] += value * toRight;
        }
    }

    /// <summary>Adds noise for air, paper, sand and water, through a band-pass filter that glides from one pitch to another.</summary>
    [MethodImpl(Optimised)]
    public void AddNoise(double startTime, double attackSeconds, double decaySeconds, double from, double to, double level, double pan = 0,
        double bandwidth = 1.2)
    {
        var (toLeft, toRight) = GetPanLevels(pan);
        var count = (int)((attackSeconds + decaySeconds) * Rate);
        var up = Math.Max(1, attackSeconds * Rate);
        var band = new FrequencyFilter();
        var roof = new FrequencyFilter();
        for (int n = 0, spot = GetSampleIndex(startTime); n < count && WrapIndex(ref spot); n++, spot++)
        {
            if (n % 32 == 0)
            {
                var hz = from * Math.Pow(to / from, (double)n / count);
                band.Tune(hz, bandwidth);
                roof.Tune(Math.Min(7000, hz * 2.5), 1.4);
            }
            var envelope = n < up ? .5 - .5 * Math.Cos(Math.PI * n / up) : Math.Pow(1 - (n - up) / (count - up), 3);
            var value = (float)(level * envelope) * roof.LowPass(band.BandPass((float)random.NextDouble() * 2 - 1));
            leftSamples[spot] += value * toLeft;
            rightSamples[spot] += value * toRight;
        }
    }

    /// <summary>
    /// Adds the reverb, filters the clip, sets its loudness, trims the silent end and fades it out. For a loop, the reverb first runs through the
    /// last two seconds, so that the start already contains the echo of the end.
    /// </summary>
    [MethodImpl(Optimised)]
    public SoundClip Finish(Loudness target, double reverbLevel)
    {
        var reverb = new Reverb();
        Span<FrequencyFilter> filters = [new(), new(), new(), new()];
        for (var i = 0; i < 4; i++) filters[i].Tune(i < 2 ? 40 : 8500, 1.4);
        for (var n = loops ? -2 * Rate : 0; n < length; n++)
        {
            var from = n < 0 ? n + length : n;
            var (echoLeft, echoRight) = reverb.Next((leftSamples[from] + rightSamples[from]) * (float)reverbLevel);
            var a = filters[2].LowPass(filters[0].HighPass(leftSamples[from] + echoLeft));
            var b = filters[3].LowPass(filters[1].HighPass(rightSamples[from] + echoRight));
            if (n >= 0) (leftSamples[n], rightSamples[n]) = (a, b);
        }

        var loudness = MeasureLoudness();
        var peak = 0f;
        for (var n = 0; n < length; n++) peak = Math.Max(peak, Math.Max(Math.Abs(leftSamples[n]), Math.Abs(rightSamples[n])));
        var gain = (float)Math.Min(Math.Pow(10, ((int)target - loudness) / 20), .7 / peak);

        var end = length;
        while (!loops && end > 1 && Math.Abs(leftSamples[end - 1]) + Math.Abs(rightSamples[end - 1]) < .0006 / gain) end--;
        var fade = loops ? 0 : Math.Min(end / 4, Rate / 4);
        var samples = new float[end * 2];
        for (var n = 0; n < end; n++)
        {
            var soft = gain;
            if (n >= end - fade) soft *= .5f + .5f * MathF.Cos(MathF.PI * (n - end + fade + 1) / fade);
            samples[2 * n] = leftSamples[n] * soft;
            samples[2 * n + 1] = rightSamples[n] * soft;
        }
        return new(samples);
    }

    /// <summary>Returns the level of the loudest 0.1 s in dB, with less weight on the lows and a little more on the presence range.</summary>
    [MethodImpl(Optimised)]
    double MeasureLoudness()
    {
        const int Block = Rate / 40;
        var blocks = new double[length / Block + 5];
        float lowLeft = 0, lowRight = 0, midLeft = 0, midRight = 0;
        for (var n = 0; n < length; n++)
        {
            lowLeft += .028f * (leftSamples[n] - lowLeft);
            lowRight += .028f * (rightSamples[n] - lowRight);
            float a = leftSamples[n] - lowLeft, b = rightSamples[n] - lowRight;
            midLeft += .19f * (a - midLeft);
            midRight += .19f * (b - midRight);
            a += .4f * (a - midLeft);
            b += .4f * (b - midRight);
            blocks[n / Block + 3] += a * a + b * b;
        }
        var loudest = Enumerable.Range(0, blocks.Length - 3).Max(i => blocks[i] + blocks[i + 1] + blocks[i + 2] + blocks[i + 3]);
        return 10 * Math.Log10(loudest / (4 * Block) + 1e-12);
    }

    int GetSampleIndex(double startTime) => (int)Math.Round(startTime * Rate);

    bool WrapIndex(ref int index)
    {
        if (index < length) return true;
        if (loops) index -= length;
        return loops;
    }

    static (float Left, float Right) GetPanLevels(double pan) =>
        ((float)Math.Cos((pan + 1) * Math.PI / 4), (float)Math.Sin((pan + 1) * Math.PI / 4));
}
