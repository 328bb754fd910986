namespace Coralby.Game.Screens;

// The game doesn't use these members.
partial class BaseDialogUIController
{
    public void SetButtonState(bool isEnabled) => closeButtonCtrl.SetButtonState(isEnabled);
}
