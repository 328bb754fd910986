namespace Coralby.Game.Home;

// The game doesn't use these members.
partial class NavigationUI
{
    public bool CheckIsCommonBubbleTipShow(NavigationBtnType tab) => bubbles[(int)tab].CheckIsShow;
}
