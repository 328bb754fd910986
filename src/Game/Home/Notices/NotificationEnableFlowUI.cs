/*
 * Shows a popup whose button runs the caller's action and leaves the window open. Created has
 * CloseOnReturn called on focus changes, which closes the window once the platform reports that
 * notifications are on. Until then it stays, and the button can be used again.
 */
using Coralby.Engine;
using Coralby.Game.Art.Sea;
using Coralby.Game.Screens;
using Coralby.Game.Services;

namespace Coralby.Game.Home;

/// <param name="ShowSettings">Opens the device's settings.</param>
public sealed record NotificationEnableFlowUIData(Action ShowSettings);

/// <summary>Explains how to allow reminders. The window closes when the player comes back and the device allows them.</summary>
public sealed class NotificationEnableFlowUI : UIWindowBase<NotificationEnableFlowUIData>
{
    NormalButtonTextController btnContinus = null!;

    public static NotificationEnableFlowUI Build(Node parent) => UiKit.BuildPicturePopup<NotificationEnableFlowUI>(parent, "NotificationEnable_title",
        "NotificationTutorial_text", WaterArt.View(WaterPalette.Deep, UiKit.PopupPictureWidth, 420), 920, static (ui, popup) =>
    {
        popup.PictureArea.AddToggleIllustration();
        ui.btnContinus = popup.Footer.Button("Common_continue", ColourRole.Main, 380, 112, y: 22);
    });

    protected override void Created() => this.ListenToFocus(CloseOnReturn);

    protected override void InitExternalData(NotificationEnableFlowUIData data) => btnContinus.Init(data.ShowSettings);

    void CloseOnReturn(bool hasFocus)
    {
        // The state is checked only when focus is gained. Whether the button was pressed doesn't
        // matter, unlike in NotificationTutorialUIController.
        if (hasFocus && PlatformManager.Instance.CheckNotificationState()) CloseView();
    }
}
