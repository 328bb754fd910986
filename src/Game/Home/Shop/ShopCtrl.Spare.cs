namespace Coralby.Game.Home;

partial class ShopCtrl
{
    /// <summary>Returns the product of the piggy bank.</summary>
    public ShopItemData? GetMiniGameIAPPigItem() => products.Find(static product => product.inShop == 0);
}
