using System.Collections.Concurrent;
using SkiaSharp;

namespace Coralby.Engine;

/// <summary>Options for creating a <see cref="World"/>.</summary>
public sealed record WorldSetup
{
    /// <summary>Folder of the saved files.</summary>
    public required string DataFolder { get; init; }

    public Clock Clock { get; init; } = new();

    /// <summary>The seed for random numbers, which makes a run repeatable.</summary>
    public int? Seed { get; init; }

    /// <summary>Plays the sounds. Without one, everything is silent.</summary>
    public Mixer? Mixer { get; init; }

    public DeviceSetup Device { get; init; } = new();

    /// <summary>Receives every log entry, beginning with the first.</summary>
    public Action<LogEntry>? Log { get; init; }
}

/// <summary>Everything that lives during one run of the game. Any number of worlds can live side by side.</summary>
public sealed partial class World : IDisposable
{
    [ThreadStatic] static World? current;

    const double FixedUpdateSeconds = 0.02;

    /// <summary>
    /// A lower frame rate is enough after IdleTimeoutSeconds without input and FastMotionCooldownSeconds without fast motion.
    /// </summary>
    const double IdleTimeoutSeconds = 4, FastMotionCooldownSeconds = 1;

    readonly ConcurrentQueue<Action> postedActions = new();
    readonly Dictionary<Type, object> services = [];
    double pendingFixedUpdateSeconds;
    bool hasUndrawnChanges = true, isStepping, isQuitRequested;
    int lastNodeId;

    public World(WorldSetup setup)
    {
        Setup = setup;
        Clock = setup.Clock;
        Random = new(setup.Seed);
        if (setup.Log != null) Log.Written += setup.Log;
        using var here = Enter();
        Root = new(this, "Root");
        Root.BecomeRoot();
        Screen = new(this);
        Root.SizeBeyondAnchors = Screen.Size;
        Lifecycle = new(this);
        Routines = new(this);
        CreateSubsystems();
    }

    /// <summary>The world whose step, drawing or test is running on this thread.</summary>
    public static World Current => current ?? throw new InvalidOperationException("No world is running on this thread.");

    public static bool HasCurrent => current != null;

    public WorldSetup Setup { get; }
    public Clock Clock { get; }
    public RandomGenerator Random { get; }
    public Log Log { get; } = new();
    public Node Root { get; }
    public Screen Screen { get; }
    public Lifecycle Lifecycle { get; }
    public Routines Routines { get; }

    /// <summary>Number of steps so far, including the current one.</summary>
    public long FrameNumber { get; private set; }

    /// <summary>Game seconds since the start, scaled by <see cref="TimeScale"/>.</summary>
    public double Time { get; private set; }

    /// <summary>Real seconds since the start. Pauses don't count.</summary>
    public double RealTime { get; private set; }

    /// <summary>Duration of this frame, in game seconds.</summary>
    public float FrameTime { get; private set; }

    /// <summary>Duration of this frame, in real seconds.</summary>
    public float RealFrameTime { get; private set; }

    /// <summary>At 0, tweens, clips, particles and scaled waits stand still; frame callbacks go on.</summary>
    public float TimeScale { get; set; } = 1;

    /// <summary>Keeps the display from turning off while somebody plays.</summary>
    public bool KeepsDisplayAwake { get; set; } = true;

    /// <summary>Number of steps per second that the host aims at.</summary>
    public int FrameRate { get; set; } = 60;

    /// <summary>
    /// Frame rate that is sufficient at the moment: half of <see cref="FrameRate"/> while there is no input and nothing moves fast.
    /// </summary>
    public int NeededFrameRate => OverlayWorld == null && IdleSeconds > IdleTimeoutSeconds
        && RealTime - Renderer.LastFastMotionTime > FastMotionCooldownSeconds
        ? FrameRate / 2
        : FrameRate;

    /// <summary>Whether the game goes on while another program has the keyboard focus.</summary>
    public bool RunsInBackground { get; set; } = true;

    public bool HasQuit { get; private set; }

    public bool IsRestartRequested { get; private set; }

    /// <summary>Seconds since the player's last input.</summary>
    public double IdleSeconds => RealTime - Input.LastInputTime;

    /// <summary>Whether anything may look different since the last drawing.</summary>
    public bool NeedsRedraw => hasUndrawnChanges || OverlayWorld is { NeedsRedraw: true };

    internal bool IsEndOfFrame { get; private set; }

    /// <summary>Makes this the current world until the result is disposed.</summary>
    public WorldScope Enter()
    {
        var previousWorld = current;
        current = this;
        return new(previousWorld);
    }

    /// <summary>For tests: makes a world the current one for longer than one call. Returns the previous one.</summary>
    internal static World? SwapCurrent(World? world)
    {
        var previousWorld = current;
        current = world;
        return previousWorld;
    }

    public readonly ref struct WorldScope(World? previousWorld)
    {
        public void Dispose() => current = previousWorld;
    }

    /// <summary>Runs one frame of this world, or of the one that covers it. Does nothing while the game is paused.</summary>
    public void Step(double seconds)
    {
        if (HasQuit) return;
        isStepping = true;
        try
        {
            if (!StepOverlayWorld(seconds) && !Lifecycle.IsPaused) StepFrame(seconds);
        }
        finally
        {
            isStepping = false;
        }
        if (isQuitRequested) Quit();
    }

    void StepFrame(double seconds)
    {
        using var here = Enter();
        FrameNumber++;
        RealFrameTime = (float)seconds;
        FrameTime = (float)(seconds * TimeScale);
        RealTime += seconds;
        Time += seconds * TimeScale;

        RunPostedActions();
        UpdateInput();
        CallFixedUpdates(seconds * TimeScale);
        StartNewComponents();
        CallUpdates();
        UpdateMotion();
        Routines.Step();
        LayOut();
        CallLateUpdates();
        IsEndOfFrame = true;
        Routines.Step(isEndOfFrame: true);
        IsEndOfFrame = false;
        LayOut();
        DestroyQueuedItems();
        UpdateSound();
    }

    /// <summary>Runs an action in the next step. Any thread may call it.</summary>
    public void Post(Action action) => postedActions.Enqueue(action);

    /// <summary>Returns the world's only instance of a type, created at its first use.</summary>
    public T GetService<T>() where T : class, new()
    {
        if (FindService<T>() is { } known) return known;
        var made = new T();
        services[typeof(T)] = made;
        return made;
    }

    /// <summary>Sets the instance that <see cref="GetService{T}"/> returns.</summary>
    public void SetService<T>(T instance) where T : class => services[typeof(T)] = instance;

    /// <summary>Returns the instance of a type, or null if there is none yet.</summary>
    public T? FindService<T>() where T : class => services.GetValueOrDefault(typeof(T)) as T;

    /// <summary>
    /// Notifies all listeners, saves everything and ends the run. If it is called during a step, the rest of the step runs first.
    /// </summary>
    public void Quit()
    {
        isQuitRequested = true;
        if (HasQuit || isStepping) return;
        QuitOverlayWorld();
        Lifecycle.SendQuit();
        HasQuit = true;
    }

    /// <summary>Quits, and asks the host to begin again with a new world.</summary>
    public void Restart()
    {
        IsRestartRequested = true;
        Quit();
    }

    public void MarkChanged() => hasUndrawnChanges = true;

    /// <summary>Draws the world over the whole canvas. Changes nothing in the world.</summary>
    /// <param name="getRetryCanvas">
    /// Returns the canvas for a second attempt, which follows after a short wait if the first one has requested new pictures. Null: the same canvas.
    /// </param>
    /// <param name="dirtyRegion">Receives the parts that have changed since it was last passed to this method.</param>
    public void Draw(SKCanvas canvas, Func<SKCanvas>? getRetryCanvas = null, DirtyRegion? dirtyRegion = null)
    {
        using var here = Enter();
        hasUndrawnChanges = false;
        canvas = Renderer.Draw(canvas, getRetryCanvas, dirtyRegion);
        OverlayWorld?.Draw(canvas);
    }

    public void Dispose()
    {
        OverlayWorld?.Dispose();
        using var here = Enter();
        foreach (var child in Root.Children.ToArray()) child.DestroyNow();
        DisposeSubsystems();
    }

    /// <summary>Calls all handlers, even if one of them throws.</summary>
    internal void Raise(Action? handlers, string name)
    {
        using var here = Enter();
        foreach (var handler in Delegate.EnumerateInvocationList(handlers))
        {
            try { handler(); }
            catch (Exception error) { Log.Error($"{name} listener {handler.Method.DeclaringType?.Name}", error); }
        }
    }

    /// <summary>Calls all handlers with a value, even if one of them throws. Sender and name are only for the log.</summary>
    internal void Raise<T>(Action<T>? handlers, in T value, object sender, string name)
    {
        foreach (var handler in Delegate.EnumerateInvocationList(handlers))
        {
            try { handler(value); }
            catch (Exception error) { Log.Error($"{sender}.{name}", error); }
        }
    }

    internal int NextNodeId() => ++lastNodeId;

    void RunPostedActions()
    {
        for (var count = postedActions.Count; count > 0 && postedActions.TryDequeue(out var action); count--)
        {
            try { action(); }
            catch (Exception error) { Log.Error("Posted action", error); }
        }
    }

    void CallFixedUpdates(double seconds)
    {
        if (fixedUpdates.Count == 0) return;
        pendingFixedUpdateSeconds += seconds;
        while (pendingFixedUpdateSeconds >= FixedUpdateSeconds)
        {
            fixedUpdates.CallAll(this, static component => component.FixedUpdate());
            pendingFixedUpdateSeconds -= FixedUpdateSeconds;
        }
    }
}
