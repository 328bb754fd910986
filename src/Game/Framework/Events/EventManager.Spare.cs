namespace Coralby.Game.Framework;

// Unused by the game itself.
partial class EventManager
{
    public int EventCount => Map.Count;

    public int EventObserverCount(string eventName) => Map.TryGetValue(eventName, out var observers) ? observers.Count : 0;

    public bool Check(string eventName, IEventObserver observer) => Map.TryGetValue(eventName, out var observers) && observers.Contains(observer);
}
