namespace Coralby.Engine;

/// <summary>The sounds of one world. Without a mixer, they are silent and advance with the world's steps.</summary>
public sealed class Sounds
{
    const int MaxRememberedSounds = 200;

    /// <summary>Seconds. If a sound is played again within this time, it is quieter: the two would add up to one loud sound.</summary>
    const double RepeatDampingWindowSeconds = 0.03;

    readonly World world;
    readonly Mixer? mixer;
    readonly Playback.PlaybackGroup group = new();
    readonly List<PlayableSound> playing = [];
    readonly List<Playback> startingPlaybacks = [], silentPlaybacks = [];
    readonly Dictionary<string, LastSoundStart> lastSoundStarts = [];
    readonly List<string> playedSoundNames = [];
    readonly Random random = new(1);

    record struct LastSoundStart(double Time, int VariationIndex);

    internal Sounds(World world)
    {
        this.world = world;
        mixer = world.Setup.Mixer;
        world.Lifecycle.OnPause(int.MinValue, paused => group.IsPaused = paused);
    }

    /// <summary>The sounds that can be played. The game sets this when it starts.</summary>
    public SoundLibrary Library { get; set; } = SoundLibrary.Empty;

    /// <summary>Whether new sounds are blocked. Those that are already playing go on.</summary>
    public bool IsMuted { get; set; }

    /// <summary>Names of the latest sounds that started, the newest last.</summary>
    public IReadOnlyList<string> PlayedSoundNames => playedSoundNames;

    /// <summary>Starts a sound. If there is none with this name, logs an error and returns a sound that never plays.</summary>
    public PlayableSound Play(string name, bool loop = false)
    {
        var sound = CreateSound(name);
        sound.IsLooping = loop;
        sound.Play();
        return sound;
    }

    /// <summary>Creates a sound that has not started yet.</summary>
    public PlayableSound CreateSound(string name) => new(this, name);

    public void StopAll()
    {
        foreach (var sound in playing) sound.Stop();
    }

    /// <summary>Pauses all sounds that are playing. Those that start later are heard.</summary>
    public void PauseAll()
    {
        foreach (var sound in playing) sound.Pause();
    }

    public void ResumeAll()
    {
        foreach (var sound in playing) sound.Resume();
    }

    internal Task<SoundClip>? GetClip(string name) => Library.Has(name) ? Library.GetClip(name, 0) : null;

    internal Playback? Start(PlayableSound sound)
    {
        var name = sound.Name;
        if (IsMuted) return null;
        if (!Library.Has(name))
        {
            world.Log.Error($"There is no sound \"{name}\"; nothing is heard.");
            return null;
        }
        var isRepeated = lastSoundStarts.TryGetValue(name, out var last);
        var level = isRepeated && world.RealTime - last.Time < RepeatDampingWindowSeconds ? 0.5f : 1;
        var variationIndex = PickVariationIndex(Library.GetVariationCount(name), isRepeated ? last.VariationIndex : -1);
        lastSoundStarts[name] = new(world.RealTime, variationIndex);
        if (playedSoundNames.Count == MaxRememberedSounds) playedSoundNames.RemoveAt(0);
        playedSoundNames.Add(name);

        var playback = new Playback(Library.GetClip(name, variationIndex), level, group);
        startingPlaybacks.Add(playback);
        if (!playing.Contains(sound)) playing.Add(sound);
        return playback;
    }

    /// <summary>Picks any variation but the last one.</summary>
    int PickVariationIndex(int variationCount, int lastVariationIndex)
    {
        if (variationCount < 2) return 0;
        if (lastVariationIndex < 0) return random.Next(variationCount);
        return (lastVariationIndex + 1 + random.Next(variationCount - 1)) % variationCount;
    }

    internal void Step()
    {
        while (Library.TryGetFailure(out var failure)) world.Log.Error($"Sound \"{failure.Name}\" could not be made; nothing is heard.", failure.Error);
        for (var i = playing.Count - 1; i >= 0; i--)
            if (!Step(playing[i])) playing.RemoveAt(i);

        if (mixer == null)
        {
            var frames = (int)Math.Round(world.RealFrameTime * SoundClip.Rate);
            // As with pictures, the game doesn't wait until a sound is generated, but tests do.
            foreach (var playback in silentPlaybacks) playback.SkipAudioFrames(frames, waitForSoundClip: !world.Renderer.PaintsOnWorkerThreads);
            silentPlaybacks.RemoveAll(static playback => playback.HasEnded);
            silentPlaybacks.AddRange(startingPlaybacks);
        }
        else
        {
            // Added only now, so that a volume set right after the start applies from the first sample on.
            foreach (var playback in startingPlaybacks) mixer.Add(playback);
        }
        startingPlaybacks.Clear();
    }

    bool Step(PlayableSound sound)
    {
        try
        {
            return sound.Step(world.FrameTime);
        }
        catch (Exception error)
        {
            world.Log.Error($"End of a fade of {sound.Name}", error);
            return sound.IsPlaying;
        }
    }
}
