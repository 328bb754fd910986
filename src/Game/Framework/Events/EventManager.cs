using Coralby.Engine;

namespace Coralby.Game.Framework;

/// <inheritdoc cref="IEventManager"/>
public partial class EventManager : IEventManager
{
    Dictionary<string, List<IEventObserver>>? m_observerMap = [];

    Dictionary<string, List<IEventObserver>> ObserverMap => m_observerMap ?? throw new TesselException("You must initialize event first.");

    public void Subscribe(IEventObserver observer)
    {
        foreach (var name in observer.ListEventInterests() ?? [])
        {
            if (!ObserverMap.TryGetValue(name, out var observers)) ObserverMap[name] = observers = [];
            if (!observers.Contains(observer)) observers.Add(observer);
        }
    }

    public void Unsubscribe(IEventObserver observer)
    {
        foreach (var name in observer.ListEventInterests() ?? []) Unsubscribe(name, observer);
    }

    public void Unsubscribe(string eventName, IEventObserver observer)
    {
        if (m_observerMap?.TryGetValue(eventName, out var observers) != true) return;
        observers!.Remove(observer);
        if (observers.Count == 0) m_observerMap.Remove(eventName);
    }

    /// <summary>Calls all observers, even if one throws. Changes to the list of observers take effect with the next event.</summary>
    public void Broadcast(EventData e)
    {
        if (m_observerMap?.TryGetValue(e.Name, out var observers) != true) return;
        foreach (var observer in observers!.ToArray())
        {
            try { observer.HandleEvent(e); }
            catch (Exception error) { World.Current.Log.Error($"{observer.GetType().Name} failed on the event \"{e.Name}\"", error); }
        }
    }

    /// <summary>Removes all observers for good: later events reach nobody, and subscribing throws.</summary>
    public void Shutdown() => m_observerMap = null;
}
