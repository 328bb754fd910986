using System.Diagnostics.CodeAnalysis;
using System.Runtime.CompilerServices;

namespace Coralby.Engine;

/// <summary>Result of taking an instance from a pool.</summary>
public readonly record struct PoolTakeResult(Node? Node)
{
    [MemberNotNullWhen(false, nameof(Node))]
    public bool Failed => Node == null;
}

/// <summary>Reuses instances of templates. Idle ones are inactive.</summary>
public sealed class NodePool
{
    readonly World world;
    readonly bool takesOldestFirst;
    readonly int maxIdleNodeCount;
    readonly Dictionary<string, List<Node>> idleNodes = [];

    /// <summary>All instances of this pool. One that is destroyed while it is in use is dropped by the garbage collector.</summary>
    readonly ConditionalWeakTable<Node, Instance> instances = [];

    readonly List<Node> idleByAge = [];
    Node? root;

    /// <summary>
    /// Creates a pool that hands out the idle instance that was returned last or, with <paramref name="takesOldestFirst"/>, the one that was
    /// returned first. If more than <paramref name="maxIdleNodeCount"/> are idle, those that have been idle for longest are destroyed.
    /// </summary>
    public NodePool(World world, string rootName, bool takesOldestFirst = false, int maxIdleNodeCount = int.MaxValue)
    {
        this.world = world;
        this.takesOldestFirst = takesOldestFirst;
        this.maxIdleNodeCount = maxIdleNodeCount;
        RootName = rootName;
    }

    sealed class Instance(string template)
    {
        public string TemplateName => template;

        /// <summary>Whether the instance is in the pool. Already true while it is being returned.</summary>
        public bool IsIdle { get; set; }
    }

    string RootName { get; }

    /// <summary>Parent of all idle instances, far off-screen.</summary>
    public Node Root
    {
        get
        {
            if (root.Exists()) return root;
            root = world.Root.Add(RootName).Place(10000, 10000, 0, 0);
            root.SurvivesSceneChange = root.Invisible = true;
            return root;
        }
    }

    /// <summary>
    /// Calls back once with an active instance below <see cref="Root"/>. The caller has to set its parent and
    /// position, since a reused one still has its last position. The callback may run before this method returns.
    /// </summary>
    public void Take(string name, Action<PoolTakeResult> callback) => world.Assets.InvokeCallback(() => callback(new(Take(name))), name);

    /// <summary>
    /// Takes an instance from the pool and activates it. Calls back once with its component of this type, or with null if either is missing.
    /// </summary>
    public void Take<T>(string name, Action<T?> callback) where T : class => Take(name, taken => callback(taken.Node?.Get<T>()));

    /// <summary>
    /// Returns an instance to the pool: stops its motion and routines, and resets its components. Does nothing if it is idle already.
    /// </summary>
    public void Return(Node? node)
    {
        if (!node.Exists() || node.WillBeDestroyed || !instances.TryGetValue(node, out var instance) || instance.IsIdle) return;
        // Set first, because a routine that is stopped below may call this method again.
        instance.IsIdle = true;
        node.Active = false;
        world.Animations.StopWithChildren(node);
        foreach (var component in node.FindAll<Component>())
        {
            try { component.Reset(); }
            catch (Exception error) { world.Log.Error($"{component}.Reset", error); }
        }
        node.SetParent(Root);
        GetIdleNodes(instance.TemplateName).Add(node);
        if (maxIdleNodeCount == int.MaxValue) return;
        idleByAge.Add(node);
        while (idleByAge.Count > maxIdleNodeCount) Discard(idleByAge[0]);
    }

    public bool IsFromPool(Node node) => instances.TryGetValue(node, out _);

    public int CountIdleNodes(string name) => idleNodes.TryGetValue(name, out var waiting) ? waiting.Count(static node => node.Exists()) : 0;

    /// <summary>
    /// Makes instances ahead of their use, a few per frame. Calls back with the template's name for each instance, even if it could not be built.
    /// </summary>
    public IEnumerator<Wait> Preload(IReadOnlyList<(string Name, int Count)> items, Action<string>? onItemReady = null, int nodesPerFrame = 4)
    {
        var done = 0;
        foreach (var (name, count) in items)
        {
            // All are taken before any is given back, so that each is a new one.
            var made = new Node?[count];
            for (var i = 0; i < count; i++)
            {
                made[i] = Take(name);
                // Inactive, because it has no data yet and must not run.
                if (made[i] is { } waiting) waiting.Active = false;
                if (++done % nodesPerFrame == 0) yield return Wait.Frame;
            }
            foreach (var node in made)
            {
                Return(node);
                onItemReady?.Invoke(name);
            }
        }
    }

    /// <summary>Destroys all idle instances.</summary>
    public void Clear() => Clear(static _ => true);

    /// <summary>Destroys the idle instances of all templates that have no instance in use.</summary>
    public void ClearUnused()
    {
        var used = new HashSet<string>();
        foreach (var (node, instance) in instances)
            if (node.Exists() && !instance.IsIdle) used.Add(instance.TemplateName);
        Clear(name => !used.Contains(name));
    }

    void Clear(Func<string, bool> shouldClear)
    {
        foreach (var (name, waiting) in idleNodes)
            if (shouldClear(name))
                foreach (var node in waiting.ToArray()) Discard(node);
    }

    void Discard(Node node)
    {
        idleByAge.Remove(node);
        if (instances.Remove(node, out var instance)) idleNodes[instance.TemplateName].Remove(node);
        if (node.Exists()) node.Destroy();
    }

    /// <summary>Returns an active instance, or null if it can't be built. Unlike the overload with a callback, it is never delayed.</summary>
    public Node? Take(string name)
    {
        var waiting = GetIdleNodes(name);
        while (waiting.Count > 0)
        {
            var index = takesOldestFirst ? 0 : waiting.Count - 1;
            var node = waiting[index];
            waiting.RemoveAt(index);
            if (maxIdleNodeCount < int.MaxValue) idleByAge.Remove(node);
            if (!node.Exists() || node.WillBeDestroyed || !instances.TryGetValue(node, out var instance)) continue;
            instance.IsIdle = false;
            node.Active = true;
            return node;
        }
        var made = world.Assets.Instantiate(name, Root);
        if (made != null) instances.Add(made, new(name));
        return made;
    }

    List<Node> GetIdleNodes(string name)
    {
        if (!idleNodes.TryGetValue(name, out var waiting)) idleNodes[name] = waiting = [];
        return waiting;
    }
}
