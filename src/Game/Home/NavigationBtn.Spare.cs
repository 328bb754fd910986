namespace Coralby.Game.Home;

// The game doesn't use these members.
partial class NavigationBtn
{
    public void SetButtonEnable(bool isOn) => clickBtn.SetButtonState(isOn);
}
