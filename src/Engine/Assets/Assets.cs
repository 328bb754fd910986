using System.Security.Cryptography;
using System.Text;

namespace Coralby.Engine;

/// <summary>The catalogue of templates and other assets, which builds or loads them by name. Every request calls back exactly once.</summary>
public sealed class Assets(World world)
{
    readonly Dictionary<string, Func<Node, Component>> templates = [];
    readonly Dictionary<string, Func<object?>> makers = [];
    readonly Dictionary<string, object> loaded = [];
    readonly HashSet<string> failing = [];

    /// <summary>For tests: the number of frames by which callbacks are delayed.</summary>
    public int Delay { get; set; }

    /// <summary>Adds a template: a function that builds a node tree below the given parent.</summary>
    public void Add(string name, Func<Node, Component> template) => templates[name] = template;

    /// <summary>Adds anything else: a text, a table, a curve. It is made once, and kept until it is released.</summary>
    public void Add(string name, Func<object?> make) => makers[name] = make;

    /// <summary>Returns the 32 hex digits that stand for an asset's name in settings and saved files.</summary>
    public static string KeyOf(string name) => Convert.ToHexStringLower(MD5.HashData(Encoding.UTF8.GetBytes(name)));

    public bool HasTemplate(string name) => templates.ContainsKey(name);

    public Func<Node, Component>? GetTemplate(string name) => failing.Contains(name) ? null : templates.GetValueOrDefault(name);

    /// <summary>Whether an asset is loaded. Templates don't count.</summary>
    public bool Has(string name) => loaded.ContainsKey(name);

    /// <summary>For tests: lets every request for a name fail.</summary>
    public void Fail(string name) => failing.Add(name);

    /// <summary>
    /// Calls back with the asset, which may be a template, or with null if it can't be had. After a failure, the next request tries again.
    /// </summary>
    public void Load<T>(string name, Action<T?> answer) where T : class => CallBack(() =>
    {
        var found = Find(name);
        if (found is not (null or T)) world.Log.Error($"\"{name}\" is a {found.GetType().Name}, not a {typeof(T).Name}.");
        answer(found as T);
    }, name);

    /// <summary>Calls back with a new instance that belongs to no pool, or with null if it can't be built.</summary>
    public void Make(string name, Node parent, Action<Node?> answer) => CallBack(() => answer(Make(name, parent)), name);

    /// <summary>Forgets a thing that was loaded; it is made again at its next use.</summary>
    public void Release(object thing)
    {
        foreach (var (name, known) in loaded)
            if (known == thing) loaded.Remove(name);
    }

    /// <summary>Builds a new instance. Returns null if there is no such template or it throws.</summary>
    internal Node? Make(string name, Node parent)
    {
        if (GetTemplate(name) is not { } template)
        {
            world.Log.Error($"There is no template \"{name}\"; nothing appears in its place.");
            return null;
        }
        var before = parent.Children.Count;
        return world.Build(() =>
        {
            try
            {
                return template(parent).Node;
            }
            catch (Exception error)
            {
                world.Log.Error($"Template \"{name}\" failed", error);
                // Destroyed right now, before the components of the half-built nodes are enabled.
                for (var i = parent.Children.Count - 1; i >= before; i--) parent.Children[i].DestroyNow();
                return null;
            }
        });
    }

    /// <summary>Runs a callback now, or later if a test has set <see cref="Delay"/>.</summary>
    internal void CallBack(Action answer, string name)
    {
        if (Delay == 0) answer();
        else world.Routines.Run(Timers.AfterFrames(Delay, answer), $"delayed callback for {name}");
    }

    object? Find(string name)
    {
        if (loaded.TryGetValue(name, out var known)) return known;
        if (GetTemplate(name) is { } template) return template;
        if (failing.Contains(name) || !makers.TryGetValue(name, out var make))
        {
            world.Log.Error($"There is nothing called \"{name}\" in the catalogue.");
            return null;
        }
        try
        {
            if (make() is { } made) return loaded[name] = made;
            world.Log.Error($"\"{name}\" could not be loaded.");
        }
        catch (Exception error)
        {
            world.Log.Error($"\"{name}\" could not be loaded", error);
        }
        return null;
    }
}
