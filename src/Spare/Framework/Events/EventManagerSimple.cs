/*
 * Wraps a name, body and type in an EventData for the inherited Broadcast; the extension method
 * sends the animation event as the body, under the message as its name and with an empty type.
 */
using Coralby.Engine;

namespace Coralby.Game.Framework;

/// <summary>A second event bus, for the frame events of animations.</summary>
public sealed class EventManagerSimple : EventManager
{
    public static EventManagerSimple Instance => World.Current.GetService<EventManagerSimple>();

    public void Broadcast(string eventName, object? eventBody = null, string eventType = "") => Broadcast(new EventData(eventName, eventBody, eventType));
}

public static class AnimationFrameEventExtensions
{
    public static void SendFrameMessageSimple(this AnimationFrameEvent animation, string strMessage) =>
        EventManagerSimple.Instance.Broadcast(strMessage, animation);
}
