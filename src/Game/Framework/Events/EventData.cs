using System.Diagnostics.CodeAnalysis;

namespace Coralby.Game.Framework;

/// <summary>An event that is being sent to its observers.</summary>
public sealed class EventData(string name, object? body = null, string? type = null)
{
    public string Name { get; } = name;

    /// <summary>The event's data. <see cref="MessageEventName"/> says which type it has.</summary>
    public object? Body { get; set; } = body;

    public string? Type { get; set; } = type;

    /// <summary>Gets the event's data. If it has another type, logs an error, because the sender and the listener disagree.</summary>
    public bool TryGet<T>([NotNullWhen(true)] out T? data)
    {
        if (Body is T body)
        {
            data = body;
            return true;
        }
        Debugger.LogDError($"The event \"{Name}\" has the data \"{Body}\" instead of {typeof(T).Name}.");
        data = default;
        return false;
    }
}
