namespace Coralby.Engine;

/// <summary>
/// One playback of a clip. The game sets the volume and the flags, and the mixer's thread reads them; neither ever waits for the other.
/// </summary>
sealed class Playback(Task<SoundClip> clip, float level, Playback.PlaybackGroup group)
{
    /// <summary>Maximum change of the volume per sample: from 0 to 1 in 8 ms. A sudden change would click.</summary>
    const float MaxGainStep = 1 / (0.008f * SoundClip.Rate);

    volatile float volume = 1;
    volatile bool loops, isPaused, isStopped, hasEnded;

    // Only used by the thread that calls MixInto or SkipAudioFrames.
    int position;
    float gain = -1;

    /// <summary>All playbacks of one world, which are paused together.</summary>
    public sealed class PlaybackGroup
    {
        volatile bool isPaused;

        public bool IsPaused { get => isPaused; set => isPaused = value; }
    }

    public Task<SoundClip> Clip => clip;
    public float Volume { set => volume = value; }
    public bool Loops { set => loops = value; }
    public bool IsPaused { set => isPaused = value; }
    public bool HasEnded => hasEnded || isStopped;

    public void Stop() => isStopped = true;

    /// <summary>Adds the next samples to the mix. Returns false if there are no more to come.</summary>
    public bool MixInto(Span<float> mix)
    {
        if (hasEnded || isStopped && gain <= 0) return false;
        if (!clip.IsCompleted) return true;

        var samples = clip.Result;
        var isHalting = isStopped || isPaused || group.IsPaused;
        var target = isHalting ? 0 : volume * level;
        if (gain < 0)
        {
            // Clips begin at sample value 0, so a start needs no fade-in.
            if (isHalting) return true;
            gain = target;
        }
        for (var n = 0; n < mix.Length; n += 2, position += 2)
        {
            if (gain < target) gain = Math.Min(target, gain + MaxGainStep);
            else if (gain > target) gain = Math.Max(target, gain - MaxGainStep);
            if (isHalting && gain == 0) return !isStopped;
            if (position >= samples.Length)
            {
                position = 0;
                if (!loops || samples.Length == 0)
                {
                    hasEnded = true;
                    return false;
                }
            }
            mix[n] += samples[position] * gain;
            mix[n + 1] += samples[position + 1] * gain;
        }
        return true;
    }

    /// <summary>Advances the playback without making a sound.</summary>
    /// <param name="waitForSoundClip">Whether to wait for a clip that is still being made, so that a run is exactly repeatable.</param>
    public void SkipAudioFrames(int frames, bool waitForSoundClip)
    {
        if (HasEnded || isPaused || group.IsPaused) return;
        position += frames * 2;
        if (!waitForSoundClip && !clip.IsCompleted) return;
        var length = clip.Result.Length;
        if (position < length) return;
        if (loops && length > 0) position %= length;
        else hasEnded = true;
    }
}
