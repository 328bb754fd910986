namespace Coralby.Game.Home;

// Unused by the game itself.
partial class ShopCtrl
{
    /// <summary>The product of the piggy bank.</summary>
    public ShopItemData? GetMiniGameIAPPigItem() => all.Find(static product => product.inShop == 0);
}
