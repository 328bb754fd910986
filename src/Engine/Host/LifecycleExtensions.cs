namespace Coralby.Engine;

/// <summary>
/// Notifies components when the player leaves or comes back. Register once, when the component is created: it is only notified while it is enabled.
/// </summary>
public static class LifecycleExtensions
{
    const int DefaultListenerOrder = 100;

    /// <summary>
    /// Calls back with true when the game is paused, perhaps forever, and with false when it resumes.
    /// If several components have the same order, the one that was enabled last is called first.
    /// </summary>
    /// <param name="order">Listeners with a lower order are called first.</param>
    public static void ListenToPause(this Component component, Action<bool> action, int order = DefaultListenerOrder) =>
        component.Node.Attach(new Listener(component, action, component.World.Lifecycle.Pause, order));

    /// <summary>
    /// Calls back with true when the game gets the keyboard focus, and with false when it
    /// loses it. Components are called in the order in which they were enabled.
    /// </summary>
    public static void ListenToFocus(this Component component, Action<bool> action) =>
        component.Node.Attach(new Listener(component, action, component.World.Lifecycle.FocusListeners, DefaultListenerOrder));

    sealed class Listener(Component owner, Action<bool> action, Lifecycle.Listeners<bool> listeners, int order) : Component
    {
        protected override void Enabled() => listeners.Add(order, InvokeActionIfEnabled);

        protected override void Disabled() => listeners.Remove(InvokeActionIfEnabled);

        void InvokeActionIfEnabled(bool value)
        {
            // Another listener may have just disabled or destroyed the component.
            if (owner.IsEnabled) action(value);
        }
    }
}
