namespace Coralby.Engine;

/// <summary>A short note that the desktop shows at its time.</summary>
/// <param name="Picture">A file to show beside it, or nothing.</param>
public sealed record Reminder(int Id, string Title, string Text, DateTime Utc, string? Picture = null);

/// <summary>The desktop's notifications. They also come while no step runs, and only as long as the program does.</summary>
public interface IReminders
{
    /// <summary>Whether this desktop shows them.</summary>
    bool IsAvailable { get; }

    /// <summary>The player has clicked on one; from any thread.</summary>
    event Action? Clicked;

    void Schedule(Reminder reminder);

    /// <summary>Forgets those to come, and takes away those that are still seen.</summary>
    void CancelAll();
}
