/*
 * Reads a bubble's state, using the tab's enum value as index.
 */
namespace Coralby.Game.Home;

partial class NavigationUI
{
    public bool CheckIsCommonBubbleTipShow(NavigationBtnType tab) => bubbles[(int)tab].CheckIsShow;
}
