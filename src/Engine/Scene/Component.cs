namespace Coralby.Engine;

/// <summary>Lets a component run code once per frame. Older components are called first.</summary>
public interface IUpdate
{
    void Update();
}

/// <summary>Lets a component run code in each frame after animations, routines and layout.</summary>
public interface ILateUpdate
{
    void LateUpdate();
}

/// <summary>Lets a component run code every 0.02 s of game time.</summary>
public interface IFixedUpdate
{
    void FixedUpdate();
}

/// <summary>Adds behaviour to a node. Callbacks run in this order: Created, Enabled, Started, frame callbacks, Disabled, Destroyed.</summary>
public abstract class Component
{
    bool isCreated, isInitialized, isEnabled, isStarted;

    public Node Node { get; private set; } = null!;

    public World World => Node.World;

    protected Input Input => World.Input;

    internal OwnedActivities OwnedActivities { get; } = new();

    internal bool IsDestroyed { get; private set; }

    /// <summary>A number that changes whenever the component looks different.</summary>
    internal int Version { get; set; }

    /// <summary>Whether the component itself is switched on. See also <see cref="IsEnabled"/>.</summary>
    public bool IsOn
    {
        get;
        set
        {
            if (field == value) return;
            if (!value) Node?.World.Input.CancelPressOn(this);
            field = value;
            Node?.World.MarkChanged();
            RefreshEnabled();
        }
    } = true;

    /// <summary>Whether the component is switched on, and its node and all ancestors are active.</summary>
    public bool IsEnabled => isEnabled;

    /// <summary>Called once, when the template is complete, on inactive nodes too.</summary>
    protected virtual void Created() { }

    protected virtual void Enabled() { }

    /// <summary>Called once, before the component's first frame.</summary>
    protected virtual void Started() { }

    protected virtual void Disabled() { }

    protected virtual void Destroyed() { }

    /// <summary>Restores the initial state. Called when an instance returns to its pool.</summary>
    public virtual void Reset() { }

    /// <summary>Saves the values that <see cref="Reset"/> restores. Called once all of the template is created.</summary>
    private protected virtual void SaveInitialValues() { }

    /// <summary>
    /// Runs a routine that ends when the component's node is deactivated or destroyed. It runs synchronously up to its first wait.
    /// </summary>
    public Routine Run(IEnumerator<Wait> steps, string name = "") => World.Routines.Run(steps, this, name);

    /// <summary>
    /// Calls back after a number of seconds in game time, unless the node is deactivated or destroyed before that. 0 calls back immediately.
    /// </summary>
    public Routine RunAfter(float seconds, Action action) => Run(Timers.RunAfter(seconds, action));

    /// <summary>Calls back after a number of frames; 0 calls back immediately.</summary>
    public Routine RunAfterFrames(int frames, Action action) => Run(Timers.RunAfterFrames(frames, action));

    /// <summary>Calls back repeatedly, the first time after one interval.</summary>
    public Routine RunEvery(float seconds, Action action) => Run(Timers.RunEvery(seconds, action));

    public void StopRoutines() => OwnedActivities.EndAll<Routine>();

    /// <summary>Removes only this component, at the end of the frame.</summary>
    public void Destroy() => World.DestroyLater(this);

    public void DestroyNow()
    {
        if (IsDestroyed) return;
        World.Input.CancelPressOn(this);
        TearDown();
        Node.RemoveComponent(this);
        World.MarkChanged();
    }

    internal void AttachTo(Node node)
    {
        if (Node != null) throw new InvalidOperationException($"{GetType().Name} is already attached to {Node.Path}.");
        Node = node;
    }

    internal void Create()
    {
        if (isCreated || IsDestroyed) return;
        isCreated = true;
        World.Register(this);
        try { Created(); }
        catch (Exception error) { World.Log.Error($"{this}.Created", error); }
    }

    /// <summary>Enables the component. Called once all components of the template are created, since one may have set up another.</summary>
    internal void Initialize()
    {
        if (isInitialized || IsDestroyed) return;
        isInitialized = true;
        SaveInitialValues();
        RefreshEnabled();
    }

    internal void RefreshEnabled()
    {
        if (!isInitialized || IsDestroyed) return;
        var now = IsOn && Node.ActiveInTree;
        // Routines belong to the node: the component's own switch does not end them.
        if (!Node.ActiveInTree) OwnedActivities.EndAll();
        if (now == isEnabled) return;
        isEnabled = now;
        if (now && !isStarted) World.QueueForStart(this);
        if (!now) OwnedActivities.EndAll<TouchLock>();
        try
        {
            if (now) Enabled();
            else Disabled();
        }
        catch (Exception error) { World.Log.Error($"{this}.{(now ? nameof(Enabled) : nameof(Disabled))}", error); }
    }

    internal void Start()
    {
        if (isStarted || IsDestroyed) return;
        isStarted = true;
        try { Started(); }
        catch (Exception error) { World.Log.Error($"{this}.Started", error); }
    }

    internal void TearDown()
    {
        if (IsDestroyed) return;
        if (isEnabled)
        {
            isEnabled = false;
            try { Disabled(); }
            catch (Exception error) { World.Log.Error($"{this}.Disabled", error); }
        }
        OwnedActivities.EndAll();
        IsDestroyed = true;
        if (!isCreated) return;
        World.Unregister(this);
        try { Destroyed(); }
        catch (Exception error) { World.Log.Error($"{this}.Destroyed", error); }
    }

    public override string ToString() => $"{GetType().Name} on {Node?.Path}";
}
