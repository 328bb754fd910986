using Coralby.Engine;

namespace Coralby.Game.Framework;

/// <summary>A template to preload, and the number of instances to create.</summary>
/// <param name="callBack">Called when all instances are ready.</param>
public sealed class GamePreloadInfo(string name, int count = 1, Action? callBack = null)
{
    int readyCount;

    /// <summary>Preloads something other than a template: a <see cref="Picture"/>, a <see cref="SoundClip"/>, or any other asset of the catalogue.</summary>
    public GamePreloadInfo(string name, Type objectType) : this(name) => ObjectType = objectType;

    public string Name => name;

    public int Count => count;

    public Type ObjectType { get; } = typeof(Node);

    /// <summary>The scale at which a picture will be shown; 1 = the size at which it is painted.</summary>
    public float Scale { get; init; } = 1;

    public bool IsFinished => readyCount >= count;

    /// <summary>Counts one instance as done: it is ready, or can't be created.</summary>
    public void FinishOne()
    {
        if (++readyCount == count) callBack?.Invoke();
    }
}
