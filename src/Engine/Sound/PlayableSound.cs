namespace Coralby.Engine;

/// <summary>A sound that code can control. A fade ends with the playback in which it began.</summary>
public sealed class PlayableSound
{
    readonly Sounds sounds;
    Playback? playback;
    float volume = 1;
    Fade? fade;

    internal PlayableSound(Sounds sounds, string name) => (this.sounds, Name) = (sounds, name);

    sealed record Fade(float StartVolume, float EndVolume, float TotalSeconds, bool IsFadeOut, Action? OnComplete)
    {
        public float ElapsedSeconds { get; set; }
    }

    public string Name { get; }

    /// <summary>Whether the sound has started and not yet ended, even if it is paused.</summary>
    public bool IsPlaying => playback is { HasEnded: false };

    /// <summary>Duration of the clip in seconds; 0 if there is none. Waits if the clip is still being made.</summary>
    public double TotalSeconds => (playback?.Clip ?? sounds.GetClip(Name))?.Result.TotalSeconds ?? 0;

    public bool IsLooping
    {
        get;
        set
        {
            field = value;
            playback?.Loops = value;
        }
    }

    /// <summary>The volume, 0 to 1. It changes smoothly, without a click. Setting it ends a fade.</summary>
    public float Volume
    {
        get => volume;
        set
        {
            fade = null;
            SetVolume(value);
        }
    }

    /// <summary>Starts the sound from the beginning, even if it is already playing.</summary>
    public void Play()
    {
        Stop();
        playback = sounds.Start(this);
        playback?.Volume = volume;
        playback?.Loops = IsLooping;
    }

    public void Stop()
    {
        playback?.Stop();
        if (fade is { IsFadeOut: true }) SetVolume(fade.StartVolume);
        fade = null;
    }

    public void Pause() => playback?.IsPaused = true;

    public void Resume() => playback?.IsPaused = false;

    /// <summary>Fades to another volume, in game time. Does nothing if the sound isn't playing.</summary>
    /// <param name="then">Called when the fade is complete, but not if anything ends it before that.</param>
    public void FadeTo(float volume, float seconds, Action? then = null) => Begin(new(this.volume, volume, seconds, false, then));

    /// <summary>Fades out in game time, then stops. The next playback has the same volume as before the fade.</summary>
    public void FadeOut(float seconds) => Begin(new(fade is { IsFadeOut: true } ? fade.StartVolume : volume, 0, seconds, true, null));

    void Begin(Fade next)
    {
        if (IsPlaying) fade = next;
    }

    /// <summary>Advances a fade. Returns false if the sound has ended and needs no more steps.</summary>
    internal bool Step(float seconds)
    {
        if (!IsPlaying)
        {
            Stop();
            return false;
        }
        if (fade is not { } current) return true;
        current.ElapsedSeconds += seconds;
        var part = current.ElapsedSeconds < current.TotalSeconds ? current.ElapsedSeconds / current.TotalSeconds : 1;
        SetVolume(current.StartVolume + (current.EndVolume - current.StartVolume) * part);
        if (part < 1) return true;
        if (current.IsFadeOut) Stop();
        else if (fade == current) fade = null;
        current.OnComplete?.Invoke();
        return IsPlaying;
    }

    void SetVolume(float value)
    {
        volume = Math.Clamp(value, 0, 1);
        playback?.Volume = volume;
    }
}
