using System.Diagnostics.CodeAnalysis;
using System.Runtime.CompilerServices;

namespace Coralby.Engine;

/// <summary>The answer of a pool: an instance, or nothing.</summary>
public readonly record struct TakenNode(Node? Node)
{
    [MemberNotNullWhen(false, nameof(Node))]
    public bool Failed => Node == null;
}

/// <summary>Instances of templates, used again and again. Idle ones wait parked and inactive.</summary>
public sealed class Pool
{
    readonly World world;
    readonly bool oldestFirst;
    readonly int limit;
    readonly Dictionary<string, List<Node>> idle = [];

    /// <summary>All instances of this pool. One that is destroyed while it is in use drops out by itself.</summary>
    readonly ConditionalWeakTable<Node, Instance> instances = [];

    readonly List<Node> parked = [];
    Node? root;

    /// <summary>
    /// Creates a pool that hands out the idle instance that was returned last, or the one that was returned
    /// first. If more than the limit are idle, those that have been idle for longest are destroyed.
    /// </summary>
    public Pool(World world, string rootName, bool oldestFirst = false, int limit = int.MaxValue)
    {
        this.world = world;
        this.oldestFirst = oldestFirst;
        this.limit = limit;
        RootName = rootName;
    }

    sealed class Instance(string template)
    {
        public string Template => template;

        /// <summary>True once the instance has been given back, and while that is happening.</summary>
        public bool IsIdle { get; set; }
    }

    string RootName { get; }

    /// <summary>Where idle instances wait, far outside of the picture.</summary>
    public Node Root
    {
        get
        {
            if (root.Exists()) return root;
            root = world.Root.Add(RootName).Place(10000, 10000, 0, 0);
            root.Persistent = root.Parked = true;
            return root;
        }
    }

    /// <summary>
    /// Calls back once with an active instance below <see cref="Root"/>. The caller has to move and place
    /// it, since a reused one still has its last position. The callback may run before this method returns.
    /// </summary>
    public void Take(string name, Action<TakenNode> answer) => world.Assets.CallBack(() => answer(new(Take(name))), name);

    /// <summary>Calls back once with a component of an active instance, or with null if it can't be had.</summary>
    public void Take<T>(string name, Action<T?> answer) where T : class => Take(name, taken => answer(taken.Node?.Get<T>()));

    /// <summary>
    /// Returns an instance to the pool: stops its motion and routines, and resets its components. Does nothing if it is idle already.
    /// </summary>
    public void GiveBack(Node? node)
    {
        if (!node.Exists() || node.IsLeaving || !instances.TryGetValue(node, out var instance) || instance.IsIdle) return;
        // Set first: a routine that ends here may call this method again.
        instance.IsIdle = true;
        node.Active = false;
        world.Motion.StopBelow(node);
        foreach (var component in node.FindAll<Component>())
        {
            try { component.Reset(); }
            catch (Exception error) { world.Log.Error($"{component}.Reset", error); }
        }
        node.MoveTo(Root);
        IdleOf(instance.Template).Add(node);
        if (limit == int.MaxValue) return;
        parked.Add(node);
        while (parked.Count > limit) Discard(parked[0]);
    }

    public bool IsFromPool(Node node) => instances.TryGetValue(node, out _);

    public int IdleCount(string name) => idle.TryGetValue(name, out var waiting) ? waiting.Count(static node => node.Exists()) : 0;

    /// <summary>
    /// Makes instances ahead of their use, a few per frame. Calls back with the template's name for each instance, even if it could not be built.
    /// </summary>
    public IEnumerator<Wait> Preload(IReadOnlyList<(string Name, int Count)> items, Action<string>? ready = null, int perFrame = 4)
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
                if (++done % perFrame == 0) yield return Wait.Frame;
            }
            foreach (var node in made)
            {
                GiveBack(node);
                ready?.Invoke(name);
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
            if (node.Exists() && !instance.IsIdle) used.Add(instance.Template);
        Clear(name => !used.Contains(name));
    }

    void Clear(Func<string, bool> test)
    {
        foreach (var (name, waiting) in idle)
            if (test(name))
                foreach (var node in waiting.ToArray()) Discard(node);
    }

    void Discard(Node node)
    {
        parked.Remove(node);
        if (instances.Remove(node, out var instance)) idle[instance.Template].Remove(node);
        if (node.Exists()) node.Destroy();
    }

    /// <summary>Returns an active instance, or null if it can't be had. Unlike the overload with a callback, it is never delayed.</summary>
    public Node? Take(string name)
    {
        var waiting = IdleOf(name);
        while (waiting.Count > 0)
        {
            var index = oldestFirst ? 0 : waiting.Count - 1;
            var node = waiting[index];
            waiting.RemoveAt(index);
            if (limit < int.MaxValue) parked.Remove(node);
            if (!node.Exists() || node.IsLeaving || !instances.TryGetValue(node, out var instance)) continue;
            instance.IsIdle = false;
            node.Active = true;
            return node;
        }
        var made = world.Assets.Make(name, Root);
        if (made != null) instances.Add(made, new(name));
        return made;
    }

    List<Node> IdleOf(string name)
    {
        if (!idle.TryGetValue(name, out var waiting)) idle[name] = waiting = [];
        return waiting;
    }
}
