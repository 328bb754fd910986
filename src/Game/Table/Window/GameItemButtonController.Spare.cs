namespace Coralby.Game.Table;

// The game doesn't use these members.
partial class GameItemButtonController
{
    /// <summary>Shows only the icon: in a lesson the booster costs nothing.</summary>
    public void RefreshItemShowInfoOnGuide() => costBagItem.Active = costCoinItem.Active = false;
}
