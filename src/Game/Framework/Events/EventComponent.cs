using Coralby.Engine;

namespace Coralby.Game.Framework;

/// <summary>The event bus as everyone uses it: <see cref="GameMain.Event"/>.</summary>
public sealed class EventComponent : Component
{
    EventManager m_EventManager = null!;

    public int EventCount => m_EventManager.EventCount;

    protected override void Created()
    {
        World.SetService(this);
        m_EventManager = World.Service<EventManager>();
    }

    protected override void Destroyed() => m_EventManager.Shutdown();

    public int EventObserverCount(string eventName) => m_EventManager.EventObserverCount(eventName);

    public bool Check(string eventName, IEventObserver observer) => m_EventManager.Check(eventName, observer);

    public void RegisterObserver(IEventObserver observer) => m_EventManager.Subscribe(observer);

    public void RemoveObserver(IEventObserver observer) => m_EventManager.Unsubscribe(observer);

    public void RemoveObserver(string eventName, IEventObserver observer) => m_EventManager.Unsubscribe(eventName, observer);

    public void Broadcast(string eventName, object? eventBody = null, string eventType = "") =>
        m_EventManager.Broadcast(new(eventName, eventBody, eventType));
}
