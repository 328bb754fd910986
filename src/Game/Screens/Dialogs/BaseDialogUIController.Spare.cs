namespace Coralby.Game.Screens;

// Unused by the game itself.
partial class BaseDialogUIController
{
    public void SetButtonState(bool isOn) => closeButtonCtrl.SetButtonState(isOn);
}
