namespace Coralby.Engine;

// The life of nodes and components.
public sealed partial class World
{
    readonly CallList<IFrame> frames = new();
    readonly CallList<ILateFrame> lateFrames = new();
    readonly CallList<IFixedStep> fixedSteps = new();
    readonly List<Component> uncreated = [], unstarted = [];
    readonly List<Node> leavingNodes = [];
    readonly List<Component> leavingComponents = [];
    int building;

    /// <summary>Whether <see cref="Node.IsStill"/> was ever set. If not, no node has to be checked for it.</summary>
    internal bool HasStillNodes { get; set; }

    /// <summary>"Launch" or "Main".</summary>
    public string SceneName { get; private set; } = "";

    /// <summary>Enters another scene. Nodes that are not persistent are destroyed at the end of this frame.</summary>
    public void EnterScene(string name)
    {
        SceneName = name;
        foreach (var node in Root.Children.ToArray())
            if (!node.Persistent) node.Destroy();
    }

    /// <summary>
    /// Runs a template function. Created and Enabled of the components that it attaches are
    /// called when the outermost template has returned, so that all fields are set by then.
    /// </summary>
    public T Build<T>(Func<T> template)
    {
        building++;
        try
        {
            return template();
        }
        finally
        {
            if (--building == 0) CreateNew();
        }
    }

    public T? First<T>() where T : class => Root.Find<T>();

    internal void CreateOrQueue(Component component)
    {
        if (building > 0)
        {
            uncreated.Add(component);
            return;
        }
        component.Create();
        component.Ready();
    }

    void CreateNew()
    {
        // Components that are attached by these callbacks are created inside Attach, so the list does not grow.
        var ready = uncreated.ToArray();
        uncreated.Clear();
        foreach (var component in ready) component.Create();
        foreach (var component in ready) component.Ready();
    }

    internal void Register(Component component)
    {
        if (component is IFrame frame) frames.Add(frame);
        if (component is ILateFrame lateFrame) lateFrames.Add(lateFrame);
        if (component is IFixedStep fixedStep) fixedSteps.Add(fixedStep);
    }

    internal void Unregister(Component component)
    {
        if (component is IFrame frame) frames.Remove(frame);
        if (component is ILateFrame lateFrame) lateFrames.Remove(lateFrame);
        if (component is IFixedStep fixedStep) fixedSteps.Remove(fixedStep);
    }

    internal void AwaitStart(Component component) => unstarted.Add(component);

    internal void DestroyLater(Node node) => leavingNodes.Add(node);

    internal void DestroyLater(Component component) => leavingComponents.Add(component);

    void StartNew()
    {
        for (var i = 0; i < unstarted.Count; i++)
            if (unstarted[i].IsEnabled) unstarted[i].Start();
        unstarted.Clear();
    }

    void CallFrames() => frames.Call(this, static component => component.Frame());

    void CallLateFrames() => lateFrames.Call(this, static component => component.LateFrame());

    void RemoveLeaving()
    {
        for (var i = 0; i < leavingComponents.Count; i++) leavingComponents[i].DestroyNow();
        leavingComponents.Clear();
        for (var i = 0; i < leavingNodes.Count; i++) leavingNodes[i].DestroyNow();
        leavingNodes.Clear();
    }

    /// <summary>All components that have a certain callback, the oldest first. Components may be added and removed while it is called.</summary>
    sealed class CallList<T> where T : class
    {
        readonly List<T?> list = [];
        bool hasHoles;

        public int Count => list.Count;

        public void Add(T item) => list.Add(item);

        public void Remove(T item)
        {
            var index = list.IndexOf(item);
            if (index < 0) return;
            list[index] = null;
            hasHoles = true;
        }

        public void Call(World world, Action<T> call)
        {
            var count = list.Count;
            for (var i = 0; i < count; i++)
            {
                if (list[i] is not { } item) continue;
                var component = (Component)(object)item;
                if (!component.IsEnabled) continue;
                component.Start();
                try { call(item); }
                catch (Exception error) { world.Log.Error($"{component}.{typeof(T).Name[1..]}", error); }
            }
            if (!hasHoles) return;
            list.RemoveAll(static item => item == null);
            hasHoles = false;
        }
    }
}
