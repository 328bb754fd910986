using Coralby.Game.Config;
using Coralby.Game.Home;
using Coralby.Game.Services;

namespace Coralby.Game.Screens;

// Opens the windows that ask for permission to send reminders.
partial class GameViewController
{
    public void ShowNotificationNoticeUI()
    {
        showUIController.Show(GameViewConfigEnum.NotificationNoticeUI, new NotificationNoticeUIData(() => GetGameCtrl().SetNotificationState(true)));
        GetGameCtrl().constCtrl.MarkNotificationShown();
    }

    public void ShowNotificationTutorialUI() =>
        showUIController.Show(GameViewConfigEnum.NotificationTutorialUI, new NotificationTutorialUIData(ShowNotificationSettings));

    public void ShowNotificationEnableFlowUI() =>
        showUIController.Show(GameViewConfigEnum.NotificationEnableFlowUI, new NotificationEnableFlowUIData(ShowNotificationSettings));

    /// <summary>Desktops have no common settings page for reminders, so a tip says what is missing.</summary>
    static void ShowNotificationSettings() => CommonTipMgr.Instance?.ShowTipByKey(CommonTipType.Normal,
        PlatformManager.Instance.CheckNotificationState() ? "Setting_Notifications_Tip1" : "Setting_Notifications_Tip_None");
}
