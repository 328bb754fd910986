namespace Coralby.Engine;

// Manages scenes, and the life cycle of nodes and components.
public sealed partial class World
{
    readonly CallbackList<IUpdate> updates = new();
    readonly CallbackList<ILateUpdate> lateUpdates = new();
    readonly CallbackList<IFixedUpdate> fixedUpdates = new();
    readonly List<Component> componentsToInitialize = [], componentsToStart = [];
    readonly List<Node> nodesToDestroy = [];
    readonly List<Component> componentsToDestroy = [];
    int buildNestingDepth;

    /// <summary>Whether <see cref="Node.IsMotionStopped"/> was ever set. If not, no node has to be checked for it.</summary>
    internal bool WasMotionEverStopped { get; set; }

    /// <summary>"Launch" or "Main".</summary>
    public string SceneName { get; private set; } = "";

    /// <summary>Enters another scene. Nodes without <see cref="Node.SurvivesSceneChange"/> are destroyed at the end of this frame.</summary>
    public void EnterScene(string name)
    {
        SceneName = name;
        foreach (var node in Root.Children.ToArray())
            if (!node.SurvivesSceneChange) node.Destroy();
    }

    /// <summary>
    /// Runs a template function. Created and Enabled of the components that it attaches are
    /// called when the outermost template has returned, so that all fields are set by then.
    /// </summary>
    public T Build<T>(Func<T> template)
    {
        buildNestingDepth++;
        try
        {
            return template();
        }
        finally
        {
            if (--buildNestingDepth == 0) InitializeNewComponents();
        }
    }

    public T? First<T>() where T : class => Root.Find<T>();

    internal void InitializeOrQueue(Component component)
    {
        if (buildNestingDepth > 0)
        {
            componentsToInitialize.Add(component);
            return;
        }
        component.Create();
        component.Initialize();
    }

    void InitializeNewComponents()
    {
        // Components that are attached by these callbacks are created inside Attach, so the list does not grow.
        var ready = componentsToInitialize.ToArray();
        componentsToInitialize.Clear();
        foreach (var component in ready) component.Create();
        foreach (var component in ready) component.Initialize();
    }

    internal void Register(Component component)
    {
        if (component is IUpdate update) updates.Add(update);
        if (component is ILateUpdate lateUpdate) lateUpdates.Add(lateUpdate);
        if (component is IFixedUpdate fixedUpdate) fixedUpdates.Add(fixedUpdate);
    }

    internal void Unregister(Component component)
    {
        if (component is IUpdate update) updates.Remove(update);
        if (component is ILateUpdate lateUpdate) lateUpdates.Remove(lateUpdate);
        if (component is IFixedUpdate fixedUpdate) fixedUpdates.Remove(fixedUpdate);
    }

    internal void QueueForStart(Component component) => componentsToStart.Add(component);

    internal void DestroyLater(Node node) => nodesToDestroy.Add(node);

    internal void DestroyLater(Component component) => componentsToDestroy.Add(component);

    void StartNewComponents()
    {
        for (var i = 0; i < componentsToStart.Count; i++)
            if (componentsToStart[i].IsEnabled) componentsToStart[i].Start();
        componentsToStart.Clear();
    }

    void CallUpdates() => updates.CallAll(this, static component => component.Update());

    void CallLateUpdates() => lateUpdates.CallAll(this, static component => component.LateUpdate());

    void DestroyQueuedItems()
    {
        for (var i = 0; i < componentsToDestroy.Count; i++) componentsToDestroy[i].DestroyNow();
        componentsToDestroy.Clear();
        for (var i = 0; i < nodesToDestroy.Count; i++) nodesToDestroy[i].DestroyNow();
        nodesToDestroy.Clear();
    }

    /// <summary>
    /// All components that have a certain callback, the oldest first. Components may be added and removed while the callbacks run.
    /// </summary>
    sealed class CallbackList<T> where T : class
    {
        readonly List<T?> list = [];
        bool hasRemovedItems;

        public int Count => list.Count;

        public void Add(T item) => list.Add(item);

        public void Remove(T item)
        {
            var index = list.IndexOf(item);
            if (index < 0) return;
            list[index] = null;
            hasRemovedItems = true;
        }

        public void CallAll(World world, Action<T> call)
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
            if (!hasRemovedItems) return;
            list.RemoveAll(static item => item == null);
            hasRemovedItems = false;
        }
    }
}
