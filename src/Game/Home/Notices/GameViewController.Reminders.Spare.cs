using Coralby.Game.Config;
using Coralby.Game.Home;
using Coralby.Game.Services;

namespace Coralby.Game.Screens;

// Whether the game may remind the player.
partial class GameViewController
{
    public void ShowNotificationNoticeUI()
    {
        showUIController.Show(GameViewConfigEnum.NotificationNoticeUI, new NotificationNoticeUIData(() => GetGameCtrl().SetNotificationState(true)));
        GetGameCtrl().constCtrl.MarkShowNotification();
    }

    public void ShowNotificationTutorialUI() =>
        showUIController.Show(GameViewConfigEnum.NotificationTutorialUI, new NotificationTutorialUIData(ShowNotificationSettings));

    public void ShowNotificationEnableFlowUI() =>
        showUIController.Show(GameViewConfigEnum.NotificationEnableFlowUI, new NotificationEnableFlowUIData(ShowNotificationSettings));

    /// <summary>There is no one settings page for this on a desktop, so the player is told what is missing.</summary>
    static void ShowNotificationSettings() => CommonTipMgr.Instance?.ShowTipByKey(CommonTipType.Normal,
        PlatformManager.Instance.CheckNotificationState() ? "Setting_Notifications_Tip1" : "Setting_Notifications_Tip_None");
}
