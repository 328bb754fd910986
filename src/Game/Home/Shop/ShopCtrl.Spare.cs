namespace Coralby.Game.Home;

// The game doesn't use these members.
partial class ShopCtrl
{
    /// <summary>The product of the piggy bank.</summary>
    public ShopItemData? GetMiniGameIAPPigItem() => products.Find(static product => product.inShop == 0);
}
