using Coralby.Engine;

namespace Coralby.Game.Framework;

/// <summary>The moments at which assets are preloaded.</summary>
public enum PreloadType { None, InLoading, InGame, Home }

/// <summary>The assets that are preloaded at one moment of the game.</summary>
/// <param name="callback">Called once, when all assets are ready. Never called if the list is empty.</param>
public sealed partial class PreloadStep(PreloadType type, IReadOnlyList<GamePreloadInfo> preloadList, Action? callback = null)
{
    static readonly Type[] assetTypes = [typeof(SoundClip), typeof(Picture), typeof(Node)];

    public PreloadType Type => type;

    public bool IsFinished => preloadList.All(static item => item.IsFinished);

    /// <summary>The share of items that are ready, 0 to 1.</summary>
    public float GetProgress() => preloadList.Count(static item => item.IsFinished) / (float)Math.Max(1, preloadList.Count);

    internal void Start()
    {
        var world = World.Current;
        var sounds = GetKnownItems(typeof(SoundClip), world.Sounds.Library.Has);
        var pictures = GetKnownItems(typeof(Picture), PictureLibrary.Has);
        var templates = GetKnownItems(typeof(Node), world.Assets.HasTemplate);
        // Sounds count as done at once: if one isn't ready in time, it only starts a little late.
        _ = world.Sounds.Library.Preload(sounds.Select(static item => item.Name));
        foreach (var sound in sounds) FinishOne(sound.Name);
        foreach (var alike in pictures.GroupBy(static item => item.Scale))
            RoutineStarter.StartRoutine(PictureLibrary.Preload([.. alike.Select(static item => item.Name)], FinishOne, alike.Key));
        // Creates fewer instances per frame once the player is playing, so that the game doesn't stutter.
        var perFrame = type == PreloadType.InLoading ? 4 : 1;
        RoutineStarter.StartRoutine(world.Pool.Preload([.. templates.Select(static item => (item.Name, item.Count))], FinishOne, perFrame));
        foreach (var item in preloadList)
            if (!assetTypes.Contains(item.ObjectType)) world.Assets.Load<object>(item.Name, _ => FinishOne(item.Name));
    }

    /// <summary>Returns the items of one type that exist. The others are logged and count as done.</summary>
    List<GamePreloadInfo> GetKnownItems(Type objectType, Func<string, bool> isKnown)
    {
        var items = preloadList.Where(item => item.ObjectType == objectType).ToLookup(item => isKnown(item.Name));
        foreach (var item in items[false])
        {
            Debugger.LogDWarning($"There is nothing called \"{item.Name}\" to preload.");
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
