namespace Coralby.Game.Table;

partial class GameItemButtonController
{
    /// <summary>Shows only the icon: in a lesson the booster costs nothing.</summary>
    public void RefreshItemShowInfoOnGuide() => costBagItem.Active = costCoinItem.Active = false;
}
