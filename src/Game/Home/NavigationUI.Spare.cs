namespace Coralby.Game.Home;

// What the game itself doesn't call.
partial class NavigationUI
{
    public bool CheckIsCommonBubbleTipShow(NavigationBtnType tab) => bubbles[(int)tab].CheckIsShow;
}
