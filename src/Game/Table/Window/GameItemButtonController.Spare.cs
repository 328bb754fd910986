namespace Coralby.Game.Table;

// What the game itself doesn't call.
partial class GameItemButtonController
{
    /// <summary>In a lesson the booster costs nothing: only its sign is seen.</summary>
    public void RefreshItemShowInfoOnGuide() => costBagItem.Active = costCoinItem.Active = false;
}
