/*
 * Registers itself as a world service and forwards to the EventManager, which Created must have
 * fetched before any other method is called.
 */
using Coralby.Engine;

namespace Coralby.Game.Framework;

/// <summary>The event bus. All code uses it through <see cref="GameMain.Event"/>.</summary>
public sealed partial class EventComponent : Component
{
    EventManager m_EventManager = null!;

    protected override void Created()
    {
        World.SetService(this);
        m_EventManager = World.GetService<EventManager>();
    }

    protected override void Destroyed() => m_EventManager.Shutdown();

    public void RegisterObserver(IEventObserver observer) => m_EventManager.Subscribe(observer);

    /// <summary>
    /// Asks the observer for its names again, so a name it no longer lists stays subscribed.
    /// </summary>
    public void RemoveObserver(IEventObserver observer) => m_EventManager.Unsubscribe(observer);

    public void Broadcast(string eventName, object? eventBody = null, string eventType = "") =>
        m_EventManager.Broadcast(new(eventName, eventBody, eventType));
}
