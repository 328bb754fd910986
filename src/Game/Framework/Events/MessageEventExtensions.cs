using Coralby.Engine;

namespace Coralby.Game.Framework;

/// <summary>Subscribes components to single events by name.</summary>
public static class MessageEventExtensions
{
    /// <summary>
    /// Calls back for each event with this name and data of type T, while the node is shown. Call this method once, when the component is created.
    /// </summary>
    public static void ListenTo<T>(this Component component, string name, Action<T> action) =>
        component.Node.Attach(new Listener(name, e =>
        {
            if (e.TryGet<T>(out var body)) action(body);
        }));

    /// <summary>Calls back for each event with this name, whatever its data.</summary>
    public static void ListenTo(this Component component, string name, Action action) => component.Node.Attach(new Listener(name, _ => action()));

    sealed class Listener(string name, Action<EventData> action) : Component, IEventObserver
    {
        readonly string[] names = [name];

        public IReadOnlyList<string> ListEventInterests() => names;

        public void HandleEvent(EventData e) => action(e);

        protected override void Enabled() => GameMain.Event.RegisterObserver(this);

        protected override void Disabled() => GameMain.Event.RemoveObserver(this);
    }
}
