using System.Security.Cryptography;
using System.Text;

namespace Coralby.Engine;

/// <summary>The catalogue: names of templates and other things, and how to make them. Every request is answered exactly once.</summary>
public sealed class Assets(World world)
{
    readonly Dictionary<string, Func<Node, Component>> templates = [];
    readonly Dictionary<string, Func<object?>> makers = [];
    readonly Dictionary<string, object> loaded = [];
    readonly HashSet<string> failing = [];

    /// <summary>For tests: how many frames later answers come.</summary>
    public int Delay { get; set; }

    /// <summary>A template: a function that builds a node tree below the given parent.</summary>
    public void Add(string name, Func<Node, Component> template) => templates[name] = template;

    /// <summary>Anything else: a text, a table, a curve. Made once and kept until released.</summary>
    public void Add(string name, Func<object?> make) => makers[name] = make;

    /// <summary>The 32 hex digits under which a thing is known in settings and saved files.</summary>
    public static string KeyOf(string name) => Convert.ToHexStringLower(MD5.HashData(Encoding.UTF8.GetBytes(name)));

    public bool HasTemplate(string name) => templates.ContainsKey(name);

    public Func<Node, Component>? GetTemplate(string name) => failing.Contains(name) ? null : templates.GetValueOrDefault(name);

    /// <summary>Whether a thing is loaded and waits to be used.</summary>
    public bool Has(string name) => loaded.ContainsKey(name);

    /// <summary>For tests: lets every request for a name fail.</summary>
    public void Fail(string name) => failing.Add(name);

    /// <summary>Answers with the thing, which may be a template, or with nothing when it cannot be had. A failure is not remembered.</summary>
    public void Load<T>(string name, Action<T?> answer) where T : class => Answer(() =>
    {
        var found = Find(name);
        if (found is not (null or T)) world.Log.Error($"\"{name}\" is no {typeof(T).Name}, but a {found.GetType().Name}.");
        answer(found as T);
    }, name);

    /// <summary>Answers with a new instance that no pool knows, or with nothing.</summary>
    public void Make(string name, Node parent, Action<Node?> answer) => Answer(() => answer(Make(name, parent)), name);

    /// <summary>Forgets a thing that was loaded; it is made again at its next use.</summary>
    public void Release(object thing)
    {
        foreach (var (name, known) in loaded)
            if (known == thing) loaded.Remove(name);
    }

    /// <summary>Builds a new instance, or gives nothing when there is no such template or it throws.</summary>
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
                // At once, so that nothing half-built comes to life.
                for (var i = parent.Children.Count - 1; i >= before; i--) parent.Children[i].DestroyNow();
                return null;
            }
        });
    }

    /// <summary>Runs an answer now, or later when a test asks for it.</summary>
    internal void Answer(Action answer, string name)
    {
        if (Delay == 0) answer();
        else world.Routines.Run(Timers.AfterFrames(Delay, answer), $"late answer for {name}");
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
