using Coralby.Engine;

namespace Coralby.Game.Framework;

/// <summary>
/// Instances of templates that the caller names or holds itself: score fly-ups, combos, particles. The longest idle one is used first,
/// and no more than 250 wait.
/// </summary>
public static class StageObjectPool
{
    const int MAX = 250;

    sealed class State
    {
        public readonly Pool Pool = new(World.Current, "PoolRoot", oldestFirst: true, MAX);
        public readonly Dictionary<Func<Node, Component>, string> Templates = [];

        public State() => World.Current.Notices.OnLowMemory(ClearUnUsed);
    }

    static State Here => World.Current.Service<State>();

    /// <summary>An active instance that belongs to nothing yet, or null.</summary>
    public static Node? GetObj(string path)
    {
        var instance = path == "" ? null : Here.Pool.Take(path);
        instance?.MoveTo(World.Current.Root);
        return instance;
    }

    public static Node? GetObj(Func<Node, Component>? template) => template == null ? null : GetObj(NameOf(template));

    /// <summary>Gives an instance back. One from elsewhere is destroyed.</summary>
    public static void Recycle(Node? instance, bool isDetory = false)
    {
        if (!instance.Exists()) return;
        if (isDetory || !Here.Pool.IsFromPool(instance)) instance.Destroy();
        else Here.Pool.GiveBack(instance);
    }

    /// <summary>What builds the instances of a path, or nothing.</summary>
    public static Func<Node, Component>? GetTemplate(string path) => World.Current.Assets.GetTemplate(path);

    /// <summary>Has an instance wait for the next one who asks.</summary>
    public static void LoadTemplate(string path)
    {
        if (path == "" || Here.Pool.IdleCount(path) > 0) return;
        if (GetTemplate(path) == null) Debugger.LogDError($"There is no template \"{path}\" to have ready.");
        else Recycle(GetObj(path));
    }

    public static void PreloadStageObjects(IEnumerable<string> paths)
    {
        foreach (var path in paths) LoadTemplate(path);
    }

    /// <summary>Has instances made ahead of their use, during the next frames.</summary>
    public static void PreloadStageObjAsync(string path, int count) => RoutineStarter.StartRoutine(Here.Pool.Preload([(path, count)]));

    /// <summary>Destroys the idle instances of templates of which none is in use.</summary>
    public static void ClearUnUsed() => Here.Pool.ClearUnused();

    public static void DestroyAll() => Here.Pool.Clear();

    static string NameOf(Func<Node, Component> template)
    {
        if (Here.Templates.TryGetValue(template, out var name)) return name;
        name = $"{template.Method.DeclaringType?.Name}.{template.Method.Name} {Here.Templates.Count}";
        World.Current.Assets.Add(name, template);
        return Here.Templates[template] = name;
    }
}
