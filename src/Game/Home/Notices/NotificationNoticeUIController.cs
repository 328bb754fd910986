/*
 * Shows a popup whose button runs the caller's callback and then closes the window. Build creates
 * the button, and InitExternalData binds it to the data.
 */
using Coralby.Engine;
using Coralby.Game.Art.Sea;
using Coralby.Game.Screens;

namespace Coralby.Game.Home;

/// <summary>
/// Without a callback the button just closes the window.
/// </summary>
public sealed record NotificationNoticeUIData(Action? ClickSureCallBack);

/// <summary>Asks for permission to send reminders.</summary>
public sealed class NotificationNoticeUIController : UIWindowBase<NotificationNoticeUIData>
{
    NormalButtonTextController buttonCtrl = null!;

    public static NotificationNoticeUIController Build(Node parent) =>
        UiKit.BuildPicturePopup<NotificationNoticeUIController>(parent, "NotificationNotice_Title", "NotificationNotice_text",
            WaterArt.View(WaterPalette.Lagoon, UiKit.PopupPictureWidth, 420), 920, static (ui, popup) =>
    {
        popup.PictureArea.AddBellIllustration();
        ui.buttonCtrl = popup.Footer.Button("NotificationNotice_Button", ColourRole.Main, 380, 112, y: 22);
    });

    protected override void InitExternalData(NotificationNoticeUIData data) => buttonCtrl.Init(() =>
    {
        // The callback runs only from this button, so closing the window in another way grants
        // nothing.
        data.ClickSureCallBack?.Invoke();
        CloseView();
    });
}
