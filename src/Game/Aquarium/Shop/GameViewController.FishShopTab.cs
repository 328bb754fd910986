/*
 * Wires the navigation bar's shop tab; the red point and fish conditions are functions, so each
 * call reads current values.
 */
using Coralby.Game.Home;

namespace Coralby.Game.Screens;

partial class GameViewController
{
    partial void FillFishShopTab(NavigationUIData data)
    {
        data.OnFishShopClicked = ClickShowFishShopUI;
        data.isFishShopTabNeedRedPoint = () => Sea.IsFishShopNavigationBarShowRedPoint() || Sea.CheckNeedStressByFishId(0);
        data.HasFish = () => Sea.GetTotalFishCountIncludeCache() > 0;
    }
}
