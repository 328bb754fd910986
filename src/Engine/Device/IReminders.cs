namespace Coralby.Engine;

/// <summary>A notification that the desktop shows at the given time.</summary>
/// <param name="PicturePath">The path of a picture to show beside the text, or null.</param>
public sealed record Reminder(int Id, string Title, string Text, DateTime DueTimeUtc, string? PicturePath = null);

/// <summary>The desktop's notifications. They appear even while the game is paused, but only as long as the program runs.</summary>
public interface IReminders
{
    /// <summary>Whether this desktop can show notifications.</summary>
    bool IsAvailable { get; }

    /// <summary>The player has clicked on a notification. Raised on any thread.</summary>
    event Action? Clicked;

    void Schedule(Reminder reminder);

    /// <summary>Cancels all scheduled notifications, and removes those that are still shown.</summary>
    void CancelAll();
}
