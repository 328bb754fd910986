namespace Coralby.Game.Home;

// Members that only previews or planned features need.
partial class NavigationBtn
{
    public void SetButtonEnable(bool isEnabled) => clickBtn.SetButtonState(isEnabled);
}
