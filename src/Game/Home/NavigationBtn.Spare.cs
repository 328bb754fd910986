namespace Coralby.Game.Home;

// What the game itself doesn't call.
partial class NavigationBtn
{
    public void SetButtonEnable(bool isOn) => clickBtn.SetButtonState(isOn);
}
