namespace Coralby.Game.Services;

public sealed class NotificationSaveData
{
    /// <summary>The player's own switch.</summary>
    public bool IsEnable = true;

    public bool HasPopupTutor;
}
