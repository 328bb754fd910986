using System.Collections.Concurrent;

namespace Coralby.Engine;

/// <summary>Mixes the sounds of all worlds on the device's thread, so that a slow frame never interrupts them.</summary>
public sealed class Mixer
{
    readonly ConcurrentQueue<Playback> newPlaybacks = new();
    readonly List<Playback> playbacks = new(64);
    readonly AudioLimiter limiter = new();

    public Mixer(ISoundDevice device) => device.Start(Mix);

    internal void Add(Playback sound) => newPlaybacks.Enqueue(sound);

    void Mix(Span<float> mix)
    {
        while (newPlaybacks.TryDequeue(out var sound)) playbacks.Add(sound);
        mix.Clear();
        for (var i = playbacks.Count - 1; i >= 0; i--)
            if (!playbacks[i].MixInto(mix)) playbacks.RemoveAt(i);
        limiter.Process(mix);
    }
}
