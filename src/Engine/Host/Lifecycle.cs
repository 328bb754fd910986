namespace Coralby.Engine;

/// <summary>
/// Notifies listeners when the program is paused, gets or loses the focus, runs short of memory
/// or ends. Listeners with a lower order are called first. Those that save data are called last.
/// </summary>
public sealed class Lifecycle(World world)
{
    readonly Listeners<int> lowMemoryListeners = new(), saveListeners = new();

    internal Listeners<bool> Pause { get; } = new(newestFirst: true);

    internal Listeners<bool> FocusListeners { get; } = new();

    public bool IsPaused { get; private set; }

    public bool HasFocus { get; private set; } = true;

    /// <summary>Adds a listener that lives as long as the world. Components use <see cref="LifecycleExtensions.ListenToPause"/>.</summary>
    public void OnPause(int order, Action<bool> action) => Pause.Add(order, action);

    /// <summary>Adds a listener that lives as long as the world. Components use <see cref="LifecycleExtensions.ListenToFocus"/>.</summary>
    public void OnFocus(int order, Action<bool> action) => FocusListeners.Add(order, action);

    public void OnLowMemory(Action action) => lowMemoryListeners.Add(0, _ => action());

    /// <summary>Adds a listener that saves data. Called when the game is paused, loses the focus or ends, after all other listeners.</summary>
    public void OnSave(Action action) => saveListeners.Add(0, _ => action());

    /// <summary>Pauses or resumes the game. A covered world stays paused until the world above it has quit.</summary>
    public void SendPauseState(bool paused)
    {
        world.OverlayWorld?.Lifecycle.SendPauseState(paused);
        SetPause(paused || world.OverlayWorld != null);
    }

    internal void SetPause(bool paused)
    {
        if (IsPaused == paused) return;
        IsPaused = paused;
        if (!paused) Clock.RefreshTimeZone();
        Send(Pause, paused, "Pause");
        if (paused) Send(saveListeners, 0, "Save");
    }

    public void SendFocusState(bool focused)
    {
        world.OverlayWorld?.Lifecycle.SendFocusState(focused);
        if (HasFocus == focused) return;
        HasFocus = focused;
        if (focused) Clock.RefreshTimeZone();
        Send(FocusListeners, focused, "Focus");
        if (!focused) Send(saveListeners, 0, "Save");
    }

    public void SendLowMemory() => Send(lowMemoryListeners, 0, "LowMemory");

    internal void SendQuit()
    {
        SendFocusState(false);
        if (IsPaused) Send(saveListeners, 0, "Save");
        else SetPause(true);
    }

    void Send<T>(Listeners<T> listeners, T value, string name)
    {
        using var here = world.Enter();
        listeners.NotifyAll(value, error => world.Log.Error($"{name} listener", error));
    }

    internal sealed class Listeners<T>(bool newestFirst = false)
    {
        readonly List<(int Order, Action<T> Action)> list = [];

        public void Add(int order, Action<T> action)
        {
            var index = list.FindIndex(other => other.Order > order || newestFirst && other.Order == order);
            list.Insert(index < 0 ? list.Count : index, (order, action));
        }

        public void Remove(Action<T> action) => list.RemoveAll(known => known.Action == action);

        public void NotifyAll(T value, Action<Exception> onError)
        {
            foreach (var (_, action) in list.ToArray())
            {
                try { action(value); }
                catch (Exception error) { onError(error); }
            }
        }
    }
}
