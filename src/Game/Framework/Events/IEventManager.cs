namespace Coralby.Game.Framework;

/// <summary>Sends each event at once to all observers of its name, in the order in which the observers subscribed.</summary>
public interface IEventManager
{
    /// <summary>The number of event names with at least one observer.</summary>
    int EventCount { get; }

    int EventObserverCount(string eventName);

    bool Check(string eventName, IEventObserver observer);

    void Subscribe(IEventObserver observer);

    void Unsubscribe(IEventObserver observer);

    void Unsubscribe(string eventName, IEventObserver observer);

    void Broadcast(EventData e);
}
