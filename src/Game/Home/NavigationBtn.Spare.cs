namespace Coralby.Game.Home;

// Unused by the game itself.
partial class NavigationBtn
{
    public void SetButtonEnable(bool isOn) => clickBtn.SetButtonState(isOn);
}
