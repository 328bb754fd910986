namespace Coralby.Game.Framework;

/// <summary>An event that is being sent to its observers.</summary>
public sealed class EventData(string name, object? body = null, string? type = null)
{
    public string Name { get; } = name;

    /// <summary>The event's data. Its type depends on the event.</summary>
    public object? Body { get; set; } = body;

    public string? Type { get; set; } = type;
}
