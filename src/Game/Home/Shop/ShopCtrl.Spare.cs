namespace Coralby.Game.Home;

// What the game itself doesn't call.
partial class ShopCtrl
{
    /// <summary>The product of the piggy bank.</summary>
    public ShopItemData? GetMiniGameIAPPigItem() => all.Find(static product => product.inShop == 0);
}
