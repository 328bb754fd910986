namespace Coralby.Game.Home;

// The game doesn't use these members.
partial class NavigationBtn
{
    public void SetButtonEnable(bool isEnabled) => clickBtn.SetButtonState(isEnabled);
}
