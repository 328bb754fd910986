/*
 * Answers queries from ObserverMap, which throws after Shutdown.
 */
namespace Coralby.Game.Framework;

partial class EventManager
{
    /// <summary>
    /// Unsubscribe removes a name together with its last observer, so no empty lists are counted.
    /// </summary>
    public int EventCount => ObserverMap.Count;

    public int EventObserverCount(string eventName) => ObserverMap.TryGetValue(eventName, out var observers) ? observers.Count : 0;

    public bool Check(string eventName, IEventObserver observer) => ObserverMap.TryGetValue(eventName, out var observers)
        && observers.Contains(observer);
}
