using Coralby.Engine;

namespace Coralby.Game.Framework;

/// <summary>The moments at which things are made ahead of their use.</summary>
public enum PreloadType { None, InLoading, InGame, Home }

/// <summary>One thing to be there ahead of its use: instances of a template, a <see cref="Picture"/> or a <see cref="SoundClip"/>.</summary>
public sealed record GamePreloadInfo(string Name, int Count = 1, Type? ObjectType = null);

/// <summary>What is made at one of the moments.</summary>
public sealed class PreloadStep(PreloadType type, IReadOnlyList<GamePreloadInfo> preloadList, Action? callback = null)
{
    float templates, pictures;

    public PreloadType Type { get; } = type;

    public IReadOnlyList<GamePreloadInfo> PreloadList { get; } = preloadList;

    /// <summary>0 to 1. What cannot be had counts as done.</summary>
    public float GetProgress() =>
        IsFinished ? 1 : (templates * Of(null).Count() + pictures * Of(typeof(Picture)).Count()) / Math.Max(1, PreloadList.Count);

    public bool IsFinished { get; private set; }

    internal IEnumerator<Wait> Run()
    {
        var world = World.Current;
        // Made on other threads meanwhile. Nothing waits for sounds: a late one only starts a little late.
        var painting = RoutineStarter.StartRoutine(Pictures.Preload([.. Of(typeof(Picture)).Select(item => item.Name).Where(Pictures.Has)], part => pictures = part));
        _ = world.Sounds.Library.Prepare(Of(typeof(SoundClip)).Select(item => item.Name).Where(world.Sounds.Library.Has));
        var known = Of(null).Where(item => world.Assets.HasTemplate(item.Name)).Select(item => (item.Name, item.Count)).ToArray();
        // Whoever is playing already must not feel it.
        yield return Wait.For(world.Pool.Preload(known, part => templates = part, perFrame: Type == PreloadType.InLoading ? 4 : 1));
        yield return Wait.For(painting);
        IsFinished = true;
        callback?.Invoke();
    }

    IEnumerable<GamePreloadInfo> Of(Type? type) => PreloadList.Where(item => item.ObjectType == type);
}
