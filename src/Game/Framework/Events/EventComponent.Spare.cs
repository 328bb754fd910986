/*
 * Forwards to the EventManager fetched in Created; after its Shutdown the three queries throw,
 * while RemoveObserver does nothing.
 */
namespace Coralby.Game.Framework;

partial class EventComponent
{
    public int EventCount => m_EventManager.EventCount;

    public int EventObserverCount(string eventName) => m_EventManager.EventObserverCount(eventName);

    public bool Check(string eventName, IEventObserver observer) => m_EventManager.Check(eventName, observer);

    public void RemoveObserver(string eventName, IEventObserver observer) => m_EventManager.Unsubscribe(eventName, observer);
}
