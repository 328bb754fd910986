namespace Coralby.Engine;

/// <summary>The sounds of one world. Without a mixer all is silent and sound time follows the steps.</summary>
public sealed class Sounds
{
    const int MaxPlayedNames = 200;

    /// <summary>Seconds. If a sound is played again within this time, it is quieter: the two would add up to one loud sound.</summary>
    const double QuietRepeatTime = 0.03;

    readonly World world;
    readonly Mixer? mixer;
    readonly Playback.PauseGroup group = new();
    readonly List<Voice> playing = [];
    readonly List<Playback> startingPlaybacks = [], silentPlaybacks = [];
    readonly Dictionary<string, LastStart> lastStarts = [];
    readonly List<string> playedNames = [];
    readonly Random random = new(1);

    record struct LastStart(double Time, int Take);

    internal Sounds(World world)
    {
        this.world = world;
        mixer = world.Setup.Mixer;
        world.Lifecycle.OnPause(int.MinValue, paused => group.IsPaused = paused);
    }

    /// <summary>The sounds that can be played. The game sets this when it starts.</summary>
    public SoundLibrary Library { get; set; } = SoundLibrary.Empty;

    /// <summary>Whether new sounds are kept from starting. Those that are playing go on.</summary>
    public bool IsMuted { get; set; }

    /// <summary>Names of the latest sounds that started, the newest last.</summary>
    public IReadOnlyList<string> PlayedNames => playedNames;

    /// <summary>Starts a sound. If there is none with this name, logs an error and returns a voice that never plays.</summary>
    public Voice Play(string name, bool loop = false)
    {
        var voice = CreateVoice(name);
        voice.Loop = loop;
        voice.Play();
        return voice;
    }

    /// <summary>A voice that has not started yet.</summary>
    public Voice CreateVoice(string name) => new(this, name);

    public void StopAll()
    {
        foreach (var voice in playing) voice.Stop();
    }

    /// <summary>Pauses all sounds that are playing. Those that start later are heard.</summary>
    public void PauseAll()
    {
        foreach (var voice in playing) voice.Pause();
    }

    public void ResumeAll()
    {
        foreach (var voice in playing) voice.Resume();
    }

    internal Task<SoundClip>? GetClip(string name) => Library.Has(name) ? Library.Get(name, 0) : null;

    internal Playback? Start(Voice voice)
    {
        var name = voice.Name;
        if (IsMuted) return null;
        if (!Library.Has(name))
        {
            world.Log.Error($"There is no sound \"{name}\"; nothing is heard.");
            return null;
        }
        var isRepeated = lastStarts.TryGetValue(name, out var last);
        var level = isRepeated && world.RealTime - last.Time < QuietRepeatTime ? 0.5f : 1;
        var take = PickNextTake(Library.CountTakes(name), isRepeated ? last.Take : -1);
        lastStarts[name] = new(world.RealTime, take);
        if (playedNames.Count == MaxPlayedNames) playedNames.RemoveAt(0);
        playedNames.Add(name);

        var playback = new Playback(Library.Get(name, take), level, group);
        startingPlaybacks.Add(playback);
        if (!playing.Contains(voice)) playing.Add(voice);
        return playback;
    }

    /// <summary>Any take but the last one.</summary>
    int PickNextTake(int takeCount, int last)
    {
        if (takeCount < 2) return 0;
        if (last < 0) return random.Next(takeCount);
        return (last + 1 + random.Next(takeCount - 1)) % takeCount;
    }

    internal void Step()
    {
        while (Library.TryGetFailure(out var failure)) world.Log.Error($"Sound \"{failure.Name}\" could not be made; nothing is heard.", failure.Error);
        for (var i = playing.Count - 1; i >= 0; i--)
            if (!Step(playing[i])) playing.RemoveAt(i);

        if (mixer == null)
        {
            var frames = (int)Math.Round(world.RealFrameTime * SoundClip.Rate);
            // As with pictures: the game doesn't wait until a sound is made, but tests do.
            foreach (var playback in silentPlaybacks) playback.Skip(frames, waitForClip: !world.Renderer.PaintsPicturesAhead);
            silentPlaybacks.RemoveAll(static playback => playback.HasEnded);
            silentPlaybacks.AddRange(startingPlaybacks);
        }
        else
        {
            // Only now, so that a volume set right after the start holds from the first sample on.
            foreach (var playback in startingPlaybacks) mixer.Add(playback);
        }
        startingPlaybacks.Clear();
    }

    bool Step(Voice voice)
    {
        try
        {
            return voice.Step(world.FrameTime);
        }
        catch (Exception error)
        {
            world.Log.Error($"End of a fade of {voice.Name}", error);
            return voice.IsPlaying;
        }
    }
}
