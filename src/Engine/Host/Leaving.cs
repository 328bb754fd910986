namespace Coralby.Engine;

/// <summary>
/// How a component hears that the player leaves or comes back. To be asked for once, when the component is created:
/// it hears whenever it works, and no more when it is gone.
/// </summary>
public static class Leaving
{
    const int Usual = 100;

    /// <summary>True: the game stands still from now on and may never go on. False: it goes on. The youngest hear first.</summary>
    /// <param name="order">Lower ones come first.</param>
    public static void HearsPause(this Component component, Action<bool> action, int order = Usual) =>
        component.Node.Attach(new Ear(component, action, component.World.Notices.Pause, order));

    /// <summary>Whether the game has the keyboard from now on. The oldest hear first.</summary>
    public static void HearsFocus(this Component component, Action<bool> action) =>
        component.Node.Attach(new Ear(component, action, component.World.Notices.Focus, Usual));

    sealed class Ear(Component owner, Action<bool> action, Notices.Listeners<bool> listeners, int order) : Component
    {
        protected override void Enabled() => listeners.Add(order, Hear);

        protected override void Disabled() => listeners.Remove(Hear);

        void Hear(bool value)
        {
            // Another listener may have ended it just now.
            if (owner.IsEnabled) action(value);
        }
    }
}
