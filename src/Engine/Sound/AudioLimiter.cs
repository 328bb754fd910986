/*
 * Delays interleaved stereo by about 3 ms in a ring buffer and scales the output by one gain for
 * both channels. Each frame is measured on entry, so the gain can ramp down while a peak waits.
 * State carries over between calls, so consecutive blocks need the same instance.
 */
namespace Coralby.Engine;

/// <summary>Lowers the volume of the whole mix before a peak arrives, so that many sounds at once never clip.</summary>
sealed class AudioLimiter
{
    const float Ceiling = 0.794f; // -2 dBFS
    const int LookAheadFrames = (int)(0.003 * SoundClip.Rate);
    const float Release = 1 / (0.08f * SoundClip.Rate);

    readonly float[] lookAheadBuffer = new float[LookAheadFrames * 2];
    int position, remainingHoldFrames;
    float gain = 1, targetGain = 1, gainStep;

    /// <summary>
    /// Works in place; an odd length would throw at the last sample.
    /// </summary>
    public void Process(Span<float> mix)
    {
        for (var n = 0; n < mix.Length; n += 2)
        {
            var (left, right) = (mix[n], mix[n + 1]);
            var peak = Math.Max(Math.Abs(left), Math.Abs(right));
            if (peak > Ceiling)
            {
                remainingHoldFrames = LookAheadFrames;
                // A peak of 1.588 gives a target of 0.5. Quieter peaks only prolong the hold.
                if (Ceiling / peak < targetGain)
                {
                    targetGain = Ceiling / peak;
                    // Steps are negative, so Min keeps the steepest ramp still needed by an
                    // earlier peak.
                    gainStep = Math.Min(gainStep, (targetGain - gain) / LookAheadFrames);
                }
            }

            if (gain > targetGain) gain = Math.Max(targetGain, gain + gainStep);
            else if (remainingHoldFrames == 0)
            {
                (targetGain, gainStep) = (1, 0);
                // Closes a fixed fraction of the remaining gap per frame, so recovery slows as it
                // nears 1.
                gain += (1 - gain) * Release;
            }
            if (remainingHoldFrames > 0) remainingHoldFrames--;

            mix[n] = lookAheadBuffer[position] * gain;
            mix[n + 1] = lookAheadBuffer[position + 1] * gain;
            (lookAheadBuffer[position], lookAheadBuffer[position + 1]) = (left, right);
            position = (position + 2) % lookAheadBuffer.Length;
        }
    }
}
