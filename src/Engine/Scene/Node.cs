using System.Numerics;

namespace Coralby.Engine;

/// <summary>What to preserve when a node gets another parent.</summary>
public enum PlacementToKeep
{
    /// <summary>Place, rotation and size in the world.</summary>
    World,

    /// <summary>Position, rotation and scale in the parent.</summary>
    Local,

    /// <summary>Keeps nothing: the node gets position 0, rotation 0 and scale 1.</summary>
    None,
}

/// <summary>An element of the tree, with a name, a rectangle, children in drawing order, and components for its behaviour.</summary>
public sealed partial class Node
{
    readonly List<Node> children = [];
    readonly List<Component> components = [];
    bool active = true;

    internal Node(World world, string name)
    {
        World = world;
        Name = name;
        Id = world.NextNodeId();
    }

    public World World { get; }

    public string Name { get; set; }

    /// <summary>Marks nodes of a kind, so that code can find the topmost one under a point.</summary>
    public string Tag { get; set; } = "";

    /// <summary>Unique in its world, and never reused.</summary>
    public int Id { get; }

    public Node? Parent { get; private set; }

    public IReadOnlyList<Node> Children => children;

    public IReadOnlyList<Component> Components => components;

    /// <summary>Whether the node stays when another scene is entered.</summary>
    public bool SurvivesSceneChange { get; set; }

    /// <summary>Whether the node and its descendants are hidden and take no touches. They stay active and go on running.</summary>
    public bool Invisible
    {
        get;
        set
        {
            if (field == value) return;
            if (value) World.Input.CancelPressOn(this);
            field = value;
            World.MarkChanged();
        }
    }

    /// <summary>Whether touches on the node and its descendants are swallowed without any effect.</summary>
    public bool BlocksTouches
    {
        get;
        set
        {
            if (field == value) return;
            field = value;
            if (value) World.Input.CancelPressOn(this);
        }
    }

    /// <summary>Whether endless motion (clips, particles, plants) is stopped on the node and its descendants. Everything else goes on.</summary>
    public bool IsMotionStopped
    {
        get;
        set
        {
            field = value;
            World.WasMotionEverStopped |= value;
        }
    }

    /// <summary>Whether endless motion is stopped on this node or an ancestor.</summary>
    public bool IsMotionStoppedInTree
    {
        get
        {
            for (var node = this; node != null; node = node.Parent)
                if (node.IsMotionStopped) return true;
            return false;
        }
    }

    internal OwnedActivities OwnedActivities { get; } = new();

    internal bool IsDestroyed { get; private set; }

    internal bool WillBeDestroyed { get; private set; }

    /// <summary>Whether the node itself is switched on. See also <see cref="ActiveInTree"/>.</summary>
    public bool Active
    {
        get => active;
        set
        {
            if (active == value || IsDestroyed) return;
            if (!value) World.Input.CancelPressOn(this);
            active = value;
            World.MarkChanged();
            RefreshActive();
        }
    }

    /// <summary>Whether this node and all its ancestors are active.</summary>
    public bool ActiveInTree { get; private set; }

    /// <summary>Place among its siblings: later ones are drawn above. An index past the end means last.</summary>
    public int Index
    {
        get => Parent?.children.IndexOf(this) ?? 0;
        set
        {
            if (Parent == null) return;
            var siblings = Parent.children;
            siblings.Remove(this);
            siblings.Insert(Math.Clamp(value, 0, siblings.Count), this);
            World.MarkChanged();
        }
    }

    public void MoveToFront() => Index = int.MaxValue;

    public void MoveToBack() => Index = 0;

    public Node Add(string name)
    {
        var child = new Node(World, name) { Parent = this };
        children.Add(child);
        child.ActiveInTree = ActiveInTree;
        World.MarkChanged();
        return child;
    }

    /// <summary>Adds a component. Outside of a template function, its Created and Enabled are called before this method returns.</summary>
    public T Attach<T>() where T : Component, new() => Attach(new T());

    public T Attach<T>(T component) where T : Component
    {
        if (IsDestroyed) throw new InvalidOperationException($"{Path} was destroyed; {typeof(T).Name} cannot be attached.");
        component.AttachTo(this);
        components.Add(component);
        World.MarkChanged();
        World.InitializeOrQueue(component);
        return component;
    }

    public T? Get<T>() where T : class
    {
        foreach (var component in components)
            if (component is T found) return found;
        return null;
    }

    public T GetOrAttach<T>() where T : Component, new() => Get<T>() ?? Attach<T>();

    /// <summary>Returns the first component of a type on this node or its descendants, depth first, or null.</summary>
    public T? Find<T>(bool activeOnly = false) where T : class
    {
        if (activeOnly && !ActiveInTree) return null;
        if (Get<T>() is { } own) return own;
        foreach (var child in children)
            if (child.Find<T>(activeOnly) is { } found) return found;
        return null;
    }

    /// <summary>Returns all components of a type on this node and its descendants, depth first.</summary>
    public List<T> FindAll<T>(bool activeOnly = false) where T : class
    {
        var found = new List<T>();
        CollectComponents(found, activeOnly);
        return found;
    }

    void CollectComponents<T>(List<T> found, bool activeOnly) where T : class
    {
        if (activeOnly && !ActiveInTree) return;
        foreach (var component in components)
            if (component is T match) found.Add(match);
        foreach (var child in children) child.CollectComponents(found, activeOnly);
    }

    /// <summary>Returns the component of a type on this node or its nearest ancestor that has one, or null.</summary>
    public T? FindInParents<T>() where T : class
    {
        for (var node = this; node != null; node = node.Parent)
            if (node.Get<T>() is { } found) return found;
        return null;
    }

    /// <summary>Returns the node at a path below this one, such as "AnimLayer/Icon", or null. Inactive nodes are found, too.</summary>
    public Node? Find(string path)
    {
        var node = this;
        foreach (var part in path.Split('/'))
        {
            node = node.children.Find(child => child.Name == part);
            if (node == null) return null;
        }
        return node;
    }

    public bool IsWithin(Node ancestor)
    {
        for (var node = this; node != null; node = node.Parent)
            if (node == ancestor) return true;
        return false;
    }

    /// <summary>For logs and failed tests: "Root/HomeUI/Play".</summary>
    public string Path => Parent == null ? Name : $"{Parent.Path}/{Name}";

    /// <summary>Moves the node to another parent, as its last child.</summary>
    public void SetParent(Node parent, PlacementToKeep placementToKeep = PlacementToKeep.Local)
    {
        if (parent.IsWithin(this)) throw new InvalidOperationException($"{Path} cannot move into itself.");
        var before = placementToKeep == PlacementToKeep.World ? WorldMatrix : default;
        Parent?.children.Remove(this);
        Parent = parent;
        parent.children.Add(this);
        InvalidatePlacement();
        if (placementToKeep == PlacementToKeep.World) SetWorldMatrix(before);
        else if (placementToKeep == PlacementToKeep.None)
        {
            Position = Vector2.Zero;
            Rotation = 0;
            Scale = Vector2.One;
        }
        RefreshActive();
    }

    /// <summary>Destroys the node and its descendants at the end of the frame. Until then, they still exist.</summary>
    public void Destroy()
    {
        if (WillBeDestroyed || IsDestroyed) return;
        WillBeDestroyed = true;
        World.DestroyLater(this);
    }

    public void DestroyNow()
    {
        if (IsDestroyed) return;
        World.Input.CancelPressOn(this);
        if (active)
        {
            active = false;
            RefreshActive();
        }
        TearDown();
        Parent?.children.Remove(this);
        Parent = null;
        World.MarkChanged();
    }

    public void DestroyChildren()
    {
        foreach (var child in children.ToArray()) child.Destroy();
    }

    void TearDown()
    {
        foreach (var child in children.ToArray()) child.TearDown();
        foreach (var component in components.ToArray()) component.TearDown();
        components.Clear();
        children.Clear();
        OwnedActivities.EndAll();
        IsDestroyed = true;
    }

    internal void RemoveComponent(Component component) => components.Remove(component);

    internal void BecomeRoot()
    {
        ActiveInTree = true;
    }

    void RefreshActive()
    {
        var now = active && (Parent?.ActiveInTree ?? ReferenceEquals(World.Root, this));
        if (now == ActiveInTree) return;
        ActiveInTree = now;
        if (!now) OwnedActivities.EndAll();
        // Copies, because a callback may attach, move or remove components and nodes.
        foreach (var component in components.ToArray()) component.RefreshEnabled();
        if (children.Count == 0) return;
        foreach (var child in children.ToArray())
            if (!child.IsDestroyed && child.Parent == this) child.RefreshActive();
    }

    public override string ToString() => Path;
}

public static class NodeAndComponentExtensions
{
    /// <summary>False for null and for anything that was destroyed.</summary>
    public static bool Exists([System.Diagnostics.CodeAnalysis.NotNullWhen(true)] this Node? node) => node is { IsDestroyed: false };

    /// <inheritdoc cref="Exists(Node?)"/>
    public static bool Exists([System.Diagnostics.CodeAnalysis.NotNullWhen(true)] this Component? component) => component is { IsDestroyed: false };
}
