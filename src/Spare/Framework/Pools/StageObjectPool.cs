using Coralby.Engine;

namespace Coralby.Game.Framework;

/// <summary>
/// A pool for instances of templates, such as combos and particles. Callers pass the template or its path. The instance that has been idle for
/// longest is reused first, and at most 250 are kept.
/// </summary>
public static class StageObjectPool
{
    const int MAX = 250;

    sealed class State
    {
        public readonly NodePool Pool = new(World.Current, "PoolRoot", takesOldestFirst: true, MAX);
        public readonly Dictionary<Func<Node, Component>, string> TemplateNames = [];

        public State() => World.Current.Lifecycle.OnLowMemory(ClearUnUsed);
    }

    static State Current => World.Current.GetService<State>();

    /// <summary>Returns an active instance as a child of the root, or null if it can't be created.</summary>
    public static Node? GetObj(string path)
    {
        var instance = path == "" ? null : Current.Pool.Take(path);
        instance?.SetParent(World.Current.Root);
        return instance;
    }

    public static Node? GetObj(Func<Node, Component>? template) => template == null ? null : GetObj(GetTemplateName(template));

    /// <summary>Returns an instance to the pool, or destroys it if it comes from elsewhere.</summary>
    public static void Recycle(Node? instance, bool isDetory = false)
    {
        if (!instance.Exists()) return;
        if (isDetory || !Current.Pool.IsFromPool(instance)) instance.Destroy();
        else Current.Pool.Return(instance);
    }

    /// <summary>Returns the template with this path; null if there is none.</summary>
    public static Func<Node, Component>? GetTemplate(string path) => World.Current.Assets.GetTemplate(path);

    /// <summary>Makes sure that there is an idle instance of a template.</summary>
    public static void LoadTemplate(string path)
    {
        if (path == "" || Current.Pool.CountIdleNodes(path) > 0) return;
        if (GetTemplate(path) == null) Debugger.LogDError($"There is no template \"{path}\" to preload.");
        else Recycle(GetObj(path));
    }

    public static void PreloadStageObjects(IEnumerable<string> paths)
    {
        foreach (var path in paths) LoadTemplate(path);
    }

    /// <summary>Creates idle instances ahead of their use, during the next frames.</summary>
    public static void PreloadStageObjAsync(string path, int count) => RoutineStarter.StartRoutine(Current.Pool.Preload([(path, count)]));

    /// <summary>Destroys the idle instances of templates that have no instance in use.</summary>
    public static void ClearUnUsed() => Current.Pool.ClearUnused();

    public static void DestroyAll() => Current.Pool.Clear();

    static string GetTemplateName(Func<Node, Component> template)
    {
        if (Current.TemplateNames.TryGetValue(template, out var name)) return name;
        name = $"{template.Method.DeclaringType?.Name}.{template.Method.Name} {Current.TemplateNames.Count}";
        World.Current.Assets.Add(name, template);
        return Current.TemplateNames[template] = name;
    }
}
