using System.Collections.Concurrent;

namespace Coralby.Engine;

/// <summary>All sounds by name. Each is made once, on a worker thread, and shared by all worlds.</summary>
/// <param name="getVariationCount">How many variations a sound has.</param>
/// <param name="makeClip">Makes one of them; called on any thread.</param>
public sealed class SoundLibrary(IEnumerable<string> names, Func<string, int> getVariationCount, Func<string, int, SoundClip> makeClip)
{
    readonly HashSet<string> names = [.. names];
    readonly ConcurrentDictionary<(string Name, int VariationIndex), Lazy<Task<SoundClip>>> soundClips = [];
    readonly ConcurrentQueue<(string Name, Exception Error)> failures = [];

    public static SoundLibrary Empty { get; } = new([], _ => 0, (_, _) => new([]));

    public bool Has(string name) => names.Contains(name);

    /// <summary>Generates sounds ahead of their first use, on half of the CPU cores, in the order given.</summary>
    public Task Preload(IEnumerable<string> soundNames)
    {
        var all = soundNames.SelectMany(name => Enumerable.Range(0, getVariationCount(name)).Select(variationIndex => (name, variationIndex)));
        var options = new ParallelOptions { MaxDegreeOfParallelism = Math.Max(1, Environment.ProcessorCount / 2) };
        return Parallel.ForEachAsync(all, options, async (clip, _) => await GetClip(clip.name, clip.variationIndex));
    }

    internal int GetVariationCount(string name) => getVariationCount(name);

    internal Task<SoundClip> GetClip(string name, int variationIndex) =>
        soundClips.GetOrAdd((name, variationIndex), key => new(() => Task.Run(() => MakeClip(key.Name, key.VariationIndex)))).Value;

    /// <summary>Gets the next sound that could not be made, each only once. Returns false if there is none.</summary>
    internal bool TryGetFailure(out (string Name, Exception Error) failure) => failures.TryDequeue(out failure);

    SoundClip MakeClip(string name, int variationIndex)
    {
        try
        {
            return makeClip(name, variationIndex);
        }
        catch (Exception error)
        {
            failures.Enqueue((name, error));
            return new([]);
        }
    }
}
