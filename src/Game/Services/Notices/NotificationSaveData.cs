namespace Coralby.Game.Services;

public sealed class NotificationSaveData
{
    /// <summary>Whether the player wants reminders.</summary>
    public bool IsEnable = true;

    public bool HasPopupTutor;
}
