namespace Coralby.Game.Framework;

/// <summary>Brings events to all who asked for their names, at once and in the order in which they asked.</summary>
public interface IEventManager
{
    /// <summary>Names with at least one observer.</summary>
    int EventCount { get; }

    int EventObserverCount(string eventName);

    bool Check(string eventName, IEventObserver observer);

    void Subscribe(IEventObserver observer);

    void Unsubscribe(IEventObserver observer);

    void Unsubscribe(string eventName, IEventObserver observer);

    void Broadcast(EventData e);
}
