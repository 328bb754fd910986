using System.Numerics;
using System.Runtime.CompilerServices;

namespace Coralby.Game.Sounds;

/// <summary>
/// The reverb that all sounds share: a small room of four damped echoes that feed each other for half a second. It starts after 30 ms and softly,
/// because an early, loud echo would make some notes swell and others thin out.
/// </summary>
sealed class Reverb
{
    static readonly Vector4 Back = new(.685f, .627f, .587f, .557f);

    readonly Delay first = new(211), second = new(379);
    readonly Delay[] lines = [new(1327), new(1637), new(1871), new(2053)];
    Vector4 warm;

    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    public (float Left, float Right) Next(float x)
    {
        x = Diffuse(second, Diffuse(first, x)) + 1e-18f;
        var heard = new Vector4(lines[0].Oldest, lines[1].Oldest, lines[2].Oldest, lines[3].Oldest);
        warm += .45f * (heard - warm);
        var v = warm * Back;
        float a = v.X + v.Y, b = v.X - v.Y, c = v.Z + v.W, d = v.Z - v.W;
        lines[0].Push(x + .5f * (a + c));
        lines[1].Push(x + .5f * (b + d));
        lines[2].Push(x + .5f * (a - c));
        lines[3].Push(x + .5f * (b - d));
        return (.5f * (heard.X - heard.Z), .5f * (heard.Y - heard.W));
    }

    static float Diffuse(Delay delay, float x)
    {
        var old = delay.Oldest;
        var kept = x + .6f * old;
        delay.Push(kept);
        return old - .6f * kept;
    }

    sealed class Delay(int length)
    {
        readonly float[] samples = new float[length];
        int spot;

        public float Oldest => samples[spot];

        public void Push(float value)
        {
            samples[spot] = value;
            if (++spot == samples.Length) spot = 0;
        }
    }
}
