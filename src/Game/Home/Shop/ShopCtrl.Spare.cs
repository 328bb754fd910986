namespace Coralby.Game.Home;

// Members that only previews or planned features need.
partial class ShopCtrl
{
    /// <summary>Returns the product of the piggy bank.</summary>
    public ShopItemData? GetMiniGameIAPPigItem() => products.Find(static product => product.inShop == 0);
}
