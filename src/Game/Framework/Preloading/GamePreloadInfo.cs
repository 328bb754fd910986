using Coralby.Engine;

namespace Coralby.Game.Framework;

/// <summary>A template to have ready ahead of its use, and how many instances of it.</summary>
/// <param name="callBack">Called when all of them are there.</param>
public sealed class GamePreloadInfo(string name, int count = 1, Action? callBack = null)
{
    int readyCount;

    /// <summary>Something else than a template's instance: a <see cref="Picture"/>, a <see cref="SoundClip"/>, or whatever the catalogue loads.</summary>
    public GamePreloadInfo(string name, Type objectType) : this(name) => ObjectType = objectType;

    public string Name => name;

    public int Count => count;

    public Type ObjectType { get; } = typeof(Node);

    /// <summary>How many times larger than painted a picture will rest on its place.</summary>
    public float Enlarged { get; init; } = 1;

    public bool IsFinished => readyCount >= count;

    /// <summary>Counts one that is there, or that cannot be had.</summary>
    public void FinishOne()
    {
        if (++readyCount == count) callBack?.Invoke();
    }
}
