namespace Coralby.Game.Framework;

// What the game itself doesn't call.
partial class EventManager
{
    public int EventCount => Map.Count;

    public int EventObserverCount(string eventName) => Map.TryGetValue(eventName, out var observers) ? observers.Count : 0;

    public bool Check(string eventName, IEventObserver observer) => Map.TryGetValue(eventName, out var observers) && observers.Contains(observer);
}
