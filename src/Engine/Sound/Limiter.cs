/*
 * Delays the mix by 132 frames (3 ms) in a ring buffer, and works out the gain from the undelayed
 * input. Left and right share one gain, which keeps their balance. Buffer and gain carry over from
 * call to call, so blocks must come in order.
 */
namespace Coralby.Engine;

/// <summary>Turns the whole mix down before a peak arrives, so that many sounds at once never clip.</summary>
sealed class Limiter
{
    const float Ceiling = 0.794f; // -2 dBFS
    const int LookAhead = (int)(0.003 * SoundClip.Rate);
    const float Release = 1 / (0.08f * SoundClip.Rate);

    readonly float[] lookAheadBuffer = new float[LookAhead * 2];
    int position, holdTime;
    float gain = 1, targetGain = 1, slope;

    public void Process(Span<float> mix)
    {
        for (var n = 0; n < mix.Length; n += 2)
        {
            var (left, right) = (mix[n], mix[n + 1]);
            var peak = Math.Max(Math.Abs(left), Math.Abs(right));
            if (peak > Ceiling)
            {
                holdTime = LookAhead;
                if (Ceiling / peak < targetGain)
                {
                    targetGain = Ceiling / peak;
                    // A peak of 1.588 needs gain 0.5: from 1, that is -0.0038 per frame. The
                    // minimum keeps a steeper ramp that an earlier peak still needs.
                    slope = Math.Min(slope, (targetGain - gain) / LookAhead);
                }
            }

            // Recovery waits until the ramp is done and the hold has run out.
            if (gain > targetGain) gain = Math.Max(targetGain, gain + slope);
            else if (holdTime == 0)
            {
                (targetGain, slope) = (1, 0);
                gain += (1 - gain) * Release;
            }
            if (holdTime > 0) holdTime--;

            // Read before the slot is overwritten: it holds the frame from 132 frames ago.
            mix[n] = lookAheadBuffer[position] * gain;
            mix[n + 1] = lookAheadBuffer[position + 1] * gain;
            (lookAheadBuffer[position], lookAheadBuffer[position + 1]) = (left, right);
            position = (position + 2) % lookAheadBuffer.Length;
        }
    }
}
