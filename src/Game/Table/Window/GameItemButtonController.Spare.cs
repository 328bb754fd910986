namespace Coralby.Game.Table;

// Members that only previews or planned features need.
partial class GameItemButtonController
{
    /// <summary>Shows only the icon: in a lesson the booster costs nothing.</summary>
    public void RefreshItemShowInfoOnGuide() => costBagItem.Active = costCoinItem.Active = false;
}
