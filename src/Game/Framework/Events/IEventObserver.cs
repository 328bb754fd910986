namespace Coralby.Game.Framework;

/// <summary>Someone who wants to hear of events.</summary>
public interface IEventObserver
{
    /// <summary>The names of the events, or none.</summary>
    IReadOnlyList<string>? ListEventInterests();

    void HandleEvent(EventData e);
}
