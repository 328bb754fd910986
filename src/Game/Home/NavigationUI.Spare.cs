namespace Coralby.Game.Home;

// Members that only previews or planned features need.
partial class NavigationUI
{
    public bool CheckIsCommonBubbleTipShow(NavigationBtnType tab) => bubbles[(int)tab].CheckIsShow;
}
