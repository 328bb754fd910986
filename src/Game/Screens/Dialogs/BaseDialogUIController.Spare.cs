namespace Coralby.Game.Screens;

// Members that only previews or planned features need.
partial class BaseDialogUIController
{
    public void SetButtonState(bool isEnabled) => closeButtonCtrl.SetButtonState(isEnabled);
}
