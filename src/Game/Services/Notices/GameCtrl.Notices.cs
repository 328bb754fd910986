using Coralby.Game.Services;

namespace Coralby.Game.Player;

// Gives access to reminders and the player's setting for them.
partial class GameCtrl
{
    public NotificationCtrl NotificationCtrl { get; } = new();

    /// <summary>Whether the player wants reminders.</summary>
    public bool NotificationState => NotificationCtrl.IsEnabled();

    /// <summary>Whether reminders will be seen: the player wants them and the desktop shows them.</summary>
    public bool GetSystemNotificationStatus() => NotificationState && PlatformManager.Instance.CheckNotificationState();

    public void SetNotificationState(bool isEnable) => NotificationCtrl.SetNoticationState(isEnable);
}
