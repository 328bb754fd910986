using System.Numerics;
using System.Runtime.CompilerServices;

namespace Coralby.Game.Sounds;

/// <summary>
/// The reverb that all sounds share: a small room of four damped echoes that feed each other for half a second. It starts softly after 30 ms,
/// because an early, loud echo would make some notes swell and others thin out.
/// </summary>
sealed class Reverb
{
    static readonly Vector4 FeedbackGains = new(.685f, .627f, .587f, .557f);

    readonly DelayLine first = new(211), second = new(379);
    readonly DelayLine[] delayLines = [new(1327), new(1637), new(1871), new(2053)];
    Vector4 dampedEchoes;

    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    public (float Left, float Right) Next(float x)
    {
        x = Diffuse(second, Diffuse(first, x)) + 1e-18f;
        var heard = new Vector4(delayLines[0].OldestSample, delayLines[1].OldestSample, delayLines[2].OldestSample, delayLines[3].OldestSample);
        dampedEchoes += .45f * (heard - dampedEchoes);
        var v = dampedEchoes * FeedbackGains;
        float a = v.X + v.Y, b = v.X - v.Y, c = v.Z + v.W, d = v.Z - v.W;
        delayLines[0].Push(x + .5f * (a + c));
        delayLines[1].Push(x + .5f * (b + d));
        delayLines[2].Push(x + .5f * (a - c));
        delayLines[3].Push(x + .5f * (b - d));
        return (.5f * (heard.X - heard.Z), .5f * (heard.Y - heard.W));
    }

    static float Diffuse(DelayLine delay, float x)
    {
        var old = delay.OldestSample;
        var kept = x + .6f * old;
        delay.Push(kept);
        return old - .6f * kept;
    }

    sealed class DelayLine(int length)
    {
        readonly float[] samples = new float[length];
        int position;

        public float OldestSample => samples[position];

        public void Push(float value)
        {
            samples[position] = value;
            if (++position == samples.Length) position = 0;
        }
    }
}
