/*
 * Passes a tab's enabled state on to its tap controller.
 */
namespace Coralby.Game.Home;

partial class NavigationBtn
{
    public void SetButtonEnable(bool isEnabled) => clickBtn.SetButtonState(isEnabled);
}
