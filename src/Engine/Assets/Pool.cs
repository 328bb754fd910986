using System.Diagnostics.CodeAnalysis;
using System.Runtime.CompilerServices;

namespace Coralby.Engine;

/// <summary>The answer of a pool: an instance, or nothing.</summary>
public readonly record struct Taken(Node? Node)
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

    /// <summary>All instances. One that is destroyed in its use is forgotten by itself.</summary>
    readonly ConditionalWeakTable<Node, Instance> instances = [];

    readonly List<Node> parked = [];
    Node? root;

    /// <summary>Hands out the last or the oldest idle instance first. Beyond the limit the longest idle ones are destroyed.</summary>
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

        /// <summary>Given back, or just being so.</summary>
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
    /// Answers once with an active instance that the caller places; an idle one keeps no place of its last use.
    /// The answer can come before this returns.
    /// </summary>
    public void Take(string name, Action<Taken> answer) => world.Assets.Answer(() => answer(new(Take(name))), name);

    /// <summary>Answers once with a component of an active instance, or with null if it cannot be had.</summary>
    public void Take<T>(string name, Action<T?> answer) where T : class => Take(name, taken => answer(taken.Node?.Get<T>()));

    /// <summary>Gives an instance back: its motion and routines end, its components become new. Twice does no harm.</summary>
    public void GiveBack(Node? node)
    {
        if (!node.Exists() || node.IsLeaving || !instances.TryGetValue(node, out var instance) || instance.IsIdle) return;
        // First of all: what ends now may be what was to give it back.
        instance.IsIdle = true;
        node.Active = false;
        world.Motion.StopBelow(node);
        foreach (var component in node.AllBelow<Component>())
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

    /// <summary>Makes instances ahead of their use, a few a frame, and names the template of each that waits. What fails counts as well.</summary>
    public IEnumerator<Wait> Preload(IReadOnlyList<(string Name, int Count)> items, Action<string>? ready = null, int perFrame = 4)
    {
        var done = 0;
        foreach (var (name, count) in items)
        {
            // All at once, so that each is a new one.
            var made = new Node?[count];
            for (var i = 0; i < count; i++)
            {
                made[i] = Take(name);
                // It has no data yet: nothing of it may run.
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

    /// <summary>Destroys the idle instances of templates of which none is in use.</summary>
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

    /// <summary>An active instance at once, without an answer that may be late; null if it cannot be had.</summary>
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
