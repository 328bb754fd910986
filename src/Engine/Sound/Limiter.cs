namespace Coralby.Engine;

/// <summary>Turns the whole mix down before a peak arrives, so that many sounds at once never clip.</summary>
sealed class Limiter
{
    const float Ceiling = 0.794f; // -2 dBFS
    const int LookAhead = (int)(0.003 * SoundClip.Rate);
    const float Release = 1 / (0.08f * SoundClip.Rate);

    readonly float[] waiting = new float[LookAhead * 2];
    int spot, hold;
    float gain = 1, goal = 1, slope;

    public void Process(Span<float> mix)
    {
        for (var n = 0; n < mix.Length; n += 2)
        {
            var (left, right) = (mix[n], mix[n + 1]);
            var peak = Math.Max(Math.Abs(left), Math.Abs(right));
            if (peak > Ceiling)
            {
                hold = LookAhead;
                if (Ceiling / peak < goal)
                {
                    goal = Ceiling / peak;
                    slope = Math.Min(slope, (goal - gain) / LookAhead);
                }
            }

            if (gain > goal) gain = Math.Max(goal, gain + slope);
            else if (hold == 0)
            {
                (goal, slope) = (1, 0);
                gain += (1 - gain) * Release;
            }
            if (hold > 0) hold--;

            mix[n] = waiting[spot] * gain;
            mix[n + 1] = waiting[spot + 1] * gain;
            (waiting[spot], waiting[spot + 1]) = (left, right);
            spot = (spot + 2) % waiting.Length;
        }
    }
}
