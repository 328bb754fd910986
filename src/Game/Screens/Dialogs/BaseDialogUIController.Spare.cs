namespace Coralby.Game.Screens;

// What the game itself doesn't call.
partial class BaseDialogUIController
{
    public void SetButtonState(bool isOn) => closeButtonCtrl.SetButtonState(isOn);
}
