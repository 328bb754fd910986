using System.Collections.Concurrent;

namespace Coralby.Engine;

/// <summary>Mixes the sounds of all worlds on the device's thread, so that a slow frame never interrupts them.</summary>
public sealed class Mixer
{
    readonly ConcurrentQueue<Playback> arriving = new();
    readonly List<Playback> sounding = new(64);
    readonly Limiter limiter = new();

    public Mixer(ISoundDevice device) => device.Start(Mix);

    internal void Add(Playback sound) => arriving.Enqueue(sound);

    void Mix(Span<float> mix)
    {
        while (arriving.TryDequeue(out var sound)) sounding.Add(sound);
        mix.Clear();
        for (var i = sounding.Count - 1; i >= 0; i--)
            if (!sounding[i].AddTo(mix)) sounding.RemoveAt(i);
        limiter.Process(mix);
    }
}
