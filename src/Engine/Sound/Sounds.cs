namespace Coralby.Engine;

/// <summary>The sounds of one world. Without a mixer all is silent and sound time follows the steps.</summary>
public sealed class Sounds
{
    const int PlayedKept = 200;

    /// <summary>Seconds. If a sound is played again within this time, it is quieter: the two would add up to one loud sound.</summary>
    const double QuietRepeatTime = 0.03;

    readonly World world;
    readonly Mixer? mixer;
    readonly Playback.Group group = new();
    readonly List<Voice> playing = [];
    readonly List<Playback> starting = [], silent = [];
    readonly Dictionary<string, LastStart> lastStarts = [];
    readonly List<string> played = [];
    readonly Random random = new(1);

    record struct LastStart(double Time, int Take);

    internal Sounds(World world)
    {
        this.world = world;
        mixer = world.Setup.Mixer;
        world.Notices.OnPause(int.MinValue, paused => group.IsPaused = paused);
    }

    /// <summary>The sounds that can be played. The game sets this when it starts.</summary>
    public SoundLibrary Library { get; set; } = SoundLibrary.Empty;

    /// <summary>Whether new sounds are kept from starting. Those that are playing go on.</summary>
    public bool IsMuted { get; set; }

    /// <summary>Names of the latest sounds that started, the newest last.</summary>
    public IReadOnlyList<string> Played => played;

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

    public void GoOnAll()
    {
        foreach (var voice in playing) voice.GoOn();
    }

    internal Task<SoundClip>? ClipOf(string name) => Library.Has(name) ? Library.Get(name, 0) : null;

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
        var take = NextTake(Library.CountTakes(name), isRepeated ? last.Take : -1);
        lastStarts[name] = new(world.RealTime, take);
        if (played.Count == PlayedKept) played.RemoveAt(0);
        played.Add(name);

        var playback = new Playback(Library.Get(name, take), level, group);
        starting.Add(playback);
        if (!playing.Contains(voice)) playing.Add(voice);
        return playback;
    }

    /// <summary>Any take but the last one.</summary>
    int NextTake(int takes, int last)
    {
        if (takes < 2) return 0;
        if (last < 0) return random.Next(takes);
        return (last + 1 + random.Next(takes - 1)) % takes;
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
            foreach (var playback in silent) playback.Skip(frames, waits: !world.Renderer.PaintsAhead);
            silent.RemoveAll(static playback => playback.HasEnded);
            silent.AddRange(starting);
        }
        else
        {
            // Only now, so that a volume set right after the start holds from the first sample on.
            foreach (var playback in starting) mixer.Add(playback);
        }
        starting.Clear();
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
