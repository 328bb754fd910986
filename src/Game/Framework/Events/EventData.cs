namespace Coralby.Game.Framework;

/// <summary>One event on its way to its observers.</summary>
public sealed class EventData(string name, object? body = null, string? type = null)
{
    public string Name { get; } = name;

    /// <summary>What the sender has to say; each event has its own kind of it.</summary>
    public object? Body { get; set; } = body;

    public string? Type { get; set; } = type;
}
