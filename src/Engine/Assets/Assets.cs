using System.Security.Cryptography;
using System.Text;

namespace Coralby.Engine;

/// <summary>Builds nodes from templates, and loads other assets by name. Every request calls back exactly once.</summary>
public sealed class Assets(World world)
{
    readonly Dictionary<string, Func<Node, Component>> nodeTemplates = [];
    readonly Dictionary<string, Func<object?>> factories = [];
    readonly Dictionary<string, object> loadedAssets = [];
    readonly HashSet<string> failingAssetNames = [];

    /// <summary>For tests: the number of frames by which callbacks are delayed.</summary>
    public int CallbackDelayFrames { get; set; }

    /// <summary>Adds a template: a function that builds a node tree below the given parent.</summary>
    public void Add(string name, Func<Node, Component> template) => nodeTemplates[name] = template;

    /// <summary>Adds an asset other than a template, such as a text. It is created at its first use, and kept until it is released.</summary>
    public void Add(string name, Func<object?> factory) => factories[name] = factory;

    /// <summary>Returns the 32 hex digits that stand for an asset's name in settings and saved files.</summary>
    public static string HashName(string name) => Convert.ToHexStringLower(MD5.HashData(Encoding.UTF8.GetBytes(name)));

    public bool HasTemplate(string name) => nodeTemplates.ContainsKey(name);

    public Func<Node, Component>? GetTemplate(string name) => failingAssetNames.Contains(name) ? null : nodeTemplates.GetValueOrDefault(name);

    /// <summary>Whether an asset is loaded. Templates don't count.</summary>
    public bool Has(string name) => loadedAssets.ContainsKey(name);

    /// <summary>For tests: makes every request for a name fail.</summary>
    public void MakeLoadingFail(string name) => failingAssetNames.Add(name);

    /// <summary>
    /// Calls back with the asset, which may be a template, or with null if it can't be loaded. After a failure, the next request tries again.
    /// </summary>
    public void Load<T>(string name, Action<T?> callback) where T : class => InvokeCallback(() =>
    {
        var found = Find(name);
        if (found is not (null or T)) world.Log.Error($"\"{name}\" is a {found.GetType().Name}, not a {typeof(T).Name}.");
        callback(found as T);
    }, name);

    /// <summary>Calls back with a new instance that belongs to no pool, or with null if it can't be built.</summary>
    public void Instantiate(string name, Node parent, Action<Node?> callback) => InvokeCallback(() => callback(Instantiate(name, parent)), name);

    /// <summary>Forgets a loaded asset; it is made again at its next use.</summary>
    public void Release(object asset)
    {
        foreach (var (name, known) in loadedAssets)
            if (known == asset) loadedAssets.Remove(name);
    }

    /// <summary>Builds a new instance. Returns null if there is no such template or it throws.</summary>
    internal Node? Instantiate(string name, Node parent)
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

    /// <summary>Runs a callback now, or later if a test has set <see cref="CallbackDelayFrames"/>.</summary>
    internal void InvokeCallback(Action callback, string name)
    {
        if (CallbackDelayFrames == 0) callback();
        else world.Routines.Run(Timers.RunAfterFrames(CallbackDelayFrames, callback), $"delayed callback for {name}");
    }

    object? Find(string name)
    {
        if (loadedAssets.TryGetValue(name, out var known)) return known;
        if (GetTemplate(name) is { } template) return template;
        if (failingAssetNames.Contains(name) || !factories.TryGetValue(name, out var make))
        {
            world.Log.Error($"There is nothing called \"{name}\" in the catalogue.");
            return null;
        }
        try
        {
            if (make() is { } made) return loadedAssets[name] = made;
            world.Log.Error($"\"{name}\" could not be loaded.");
        }
        catch (Exception error)
        {
            world.Log.Error($"\"{name}\" could not be loaded", error);
        }
        return null;
    }
}
