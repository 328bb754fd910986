using Coralby.Engine;

namespace Coralby.Game.Framework;

/// <summary>The moments at which things are made ahead of their use.</summary>
public enum PreloadType { None, InLoading, InGame, Home }

/// <summary>What is made at one of the moments.</summary>
/// <param name="callback">Called once, when all is there.</param>
public sealed partial class PreloadStep(PreloadType type, IReadOnlyList<GamePreloadInfo> preloadList, Action? callback = null)
{
    static readonly Type[] kinds = [typeof(SoundClip), typeof(Picture), typeof(Node)];

    public PreloadType Type => type;

    public bool IsFinished => preloadList.All(static item => item.IsFinished);

    /// <summary>0 to 1: how many of the things are there.</summary>
    public float GetProgress() => preloadList.Count(static item => item.IsFinished) / (float)Math.Max(1, preloadList.Count);

    internal void Start()
    {
        var world = World.Current;
        var sounds = Known(typeof(SoundClip), world.Sounds.Library.Has);
        var pictures = Known(typeof(Picture), Pictures.Has);
        var templates = Known(typeof(Node), world.Assets.HasTemplate);
        // Nothing waits for sounds: a late one only starts a little late.
        _ = world.Sounds.Library.Prepare(sounds.Select(static item => item.Name));
        foreach (var sound in sounds) FinishOne(sound.Name);
        foreach (var alike in pictures.GroupBy(static item => item.Enlarged))
            RoutineStarter.StartRoutine(Pictures.Preload([.. alike.Select(static item => item.Name)], FinishOne, alike.Key));
        // Players who are playing already must not feel it.
        var perFrame = type == PreloadType.InLoading ? 4 : 1;
        RoutineStarter.StartRoutine(world.Pool.Preload([.. templates.Select(static item => (item.Name, item.Count))], FinishOne, perFrame));
        foreach (var item in preloadList)
            if (!kinds.Contains(item.ObjectType)) world.Assets.Load<object>(item.Name, _ => FinishOne(item.Name));
    }

    /// <summary>The things of one kind that can be had. The others count as done.</summary>
    List<GamePreloadInfo> Known(Type objectType, Func<string, bool> isKnown)
    {
        var items = preloadList.Where(item => item.ObjectType == objectType).ToLookup(item => isKnown(item.Name));
        foreach (var item in items[false])
        {
            Debugger.LogDWarning($"There is nothing called \"{item.Name}\" to have ready.");
            for (var i = 0; i < item.Count; i++) FinishOne(item.Name);
        }
        return [.. items[true]];
    }

    void FinishOne(string name)
    {
        if (IsFinished) return;
        foreach (var item in preloadList)
            if (item.Name == name) item.FinishOne();
        if (IsFinished) callback?.Invoke();
    }
}
