namespace Coralby.Game.Framework;

/// <summary>Receives events from the event bus.</summary>
public interface IEventObserver
{
    /// <summary>The names of the events to receive; null = none.</summary>
    IReadOnlyList<string>? ListEventInterests();

    void HandleEvent(EventData e);
}
