using Coralby.Game.Common;
using Coralby.Game.Config;
using Coralby.Game.Framework;
using Coralby.Game.Player;

namespace Coralby.Game.Home;

/// <summary>The products of the shop, and how often the player has taken each: some packs are available only once.</summary>
public sealed partial class ShopCtrl : BaseRecordCtrl<ShopSaveData>
{
    public const string NOADSKEY = "22006";

    readonly List<ShopItemData> offeredProducts = [];
    List<ShopItemData> products = [];

    public override string SaveContentKey => SaveModleName.IAP;

    public override void Init(GameCtrl gameController)
    {
        base.Init(gameController);
        LoadConfig();
    }

    public void LoadConfig() => products = [.. ConfigManager.GetShopData().OrderBy(static row => row.NormalShowIndex).Select(static row =>
        new ShopItemData(row))];

    /// <summary>Returns the products on offer, in display order. Each call refills and returns the same list.</summary>
    public List<ShopItemData> GetAllShopItemData()
    {
        offeredProducts.Clear();
        offeredProducts.AddRange(products.Where(IsOffered));
        return offeredProducts;
    }

    bool IsOffered(ShopItemData product)
    {
        if (product.productId == -1 || product.inShop == 0 || !CanPurchase(product)) return false;
        return product.itemType is SHOPITEMTYPE.SHOPITEM_ONCE_NORMAL or SHOPITEMTYPE.SHOPITEM_REPEAT_NORMAL;
    }

    public static string GetShopItemPercentTag(ShopItemData product) =>
        product.Bouns == "" ? "" : TextConfigManager.GetText("Shop_Bonus_Percent_Tag", product.Bouns);

    /// <summary>Gives the player the contents of a product. False if it can be taken only once and was taken before.</summary>
    public bool Grant(ShopItemData product)
    {
        if (!CanPurchase(product)) return false;
        saveData.purchasedItems[product.productId] = GetPurchaseCount(product) + 1;
        foreach (var item in product.items) gameCtrl.PlayerPropertyCtrl.AddItem(item.ID, item.Count, ItemGotSourceType.iap, isAddTemp: true);
        return true;
    }

    bool CanPurchase(ShopItemData product) => !product.IsOnce || GetPurchaseCount(product) == 0;

    int GetPurchaseCount(ShopItemData product) => saveData.purchasedItems.GetValueOrDefault(product.productId);
}

public sealed class ShopSaveData
{
    public int Version = 1;

    /// <summary>How often each product was taken, by its id.</summary>
    public Dictionary<int, int> purchasedItems = [];
}
