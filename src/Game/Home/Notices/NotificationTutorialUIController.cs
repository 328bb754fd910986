/*
 * Shows a popup whose button runs the caller's action and which closes when focus returns after
 * that. The flag clickSure links the two steps: the button sets it, and CloseOnReturn reads and
 * clears it.
 */
using Coralby.Engine;
using Coralby.Game.Art.Sea;
using Coralby.Game.Screens;

namespace Coralby.Game.Home;

/// <param name="ClickSureCallBack">Opens the device's settings.</param>
/// <param name="CloseCallback">Runs once before the window closes.</param>
public sealed record NotificationTutorialUIData(Action? ClickSureCallBack, Action? CloseCallback = null);

/// <summary>Shows where to allow reminders on a device. The window closes by itself when the player comes back from there.</summary>
public sealed class NotificationTutorialUIController : UIWindowBase<NotificationTutorialUIData>
{
    NormalButtonTextController buttonCtrl = null!;
    /// <summary>
    /// True from a press of the button until focus next returns.
    /// </summary>
    bool clickSure;

    public static NotificationTutorialUIController Build(Node parent) =>
        UiKit.BuildPicturePopup<NotificationTutorialUIController>(parent, "NotificationTutorial_Title",
            "NotificationTutorial_text", WaterArt.View(WaterPalette.Glass, UiKit.PopupPictureWidth, 420), 920, static (ui, popup) =>
    {
        popup.PictureArea.AddToggleIllustration();
        ui.buttonCtrl = popup.Footer.Button("NotificationTutorial_Button", ColourRole.Main, 380, 112, y: 22);
    });

    public override void BeforeClose()
    {
        base.BeforeClose();
        // Called from BeforeClose, so it doesn't depend on the button having been pressed.
        Data.CloseCallback?.Invoke();
    }

    protected override void Created() => this.ListenToFocus(CloseOnReturn);

    protected override void InitExternalData(NotificationTutorialUIData data)
    {
        clickSure = false;
        buttonCtrl.Init(() =>
        {
            // Without an action the player is sent nowhere, so a later return of focus must not
            // close the window.
            if (data.ClickSureCallBack == null) return;
            // Set before the call, so that a focus change during the action already counts.
            clickSure = true;
            data.ClickSureCallBack();
        });
    }

    void CloseOnReturn(bool hasFocus)
    {
        // Focus gained without an earlier press leaves the window open.
        if (!hasFocus || !clickSure) return;
        clickSure = false;
        CloseView();
    }
}
