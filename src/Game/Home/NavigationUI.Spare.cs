namespace Coralby.Game.Home;

// Unused by the game itself.
partial class NavigationUI
{
    public bool CheckIsCommonBubbleTipShow(NavigationBtnType tab) => bubbles[(int)tab].CheckIsShow;
}
