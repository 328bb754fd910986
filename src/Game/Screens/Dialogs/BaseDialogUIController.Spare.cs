/*
 * Passes the enabled state on to the header's close button.
 */
namespace Coralby.Game.Screens;

partial class BaseDialogUIController
{
    public void SetButtonState(bool isEnabled) => closeButtonCtrl.SetButtonState(isEnabled);
}
