using Coralby.Game.Config;
using Coralby.Game.Player;

namespace Coralby.Game.Home;

/// <summary>The kinds of products. The shop offers only the two that end in NORMAL.</summary>
public enum SHOPITEMTYPE { SHOPITEM_ONCE_AD = 1, SHOPITEM_ONCE_NORMAL, SHOPITEM_REMOVE_ADS, SHOPITEM_REPEAT_NORMAL, SHOPITEM_RESTORE }

public sealed class ShopItemData(ShopConfig row)
{
    public int productId { get; } = row.SortId;
    public string productKey { get; } = row.IAPKey;

    /// <summary>The keys of the product's name and description.</summary>
    public string productName { get; } = row.AppDisplayTitleKey;

    /// <inheritdoc cref="productName"/>
    public string productDesc { get; } = row.AppDisplayDescKey;

    public string DisplayPrice { get; } = row.DisplayPrice;

    /// <summary>The bonus in percent; empty if there is none.</summary>
    public string Bouns { get; } = row.Bouns == 0 ? "" : row.Bouns.ToString();

    /// <summary>1 marks the best offer.</summary>
    public int BestValue { get; } = row.ItemTag;

    public List<CommonRewardItemData> items { get; } = ItemHelper.ToItems(row.ItemList);
    public bool IsOnce { get; } = row.IsOnce > 0;
    public int FoldShowIndex { get; } = row.FoldShowIndex;
    public int NormalShowIndex { get; } = row.NormalShowIndex;
    public string AppIconName { get; } = row.AppIconName;

    /// <summary>1 if the shop offers the product; 0 for that of the piggy bank.</summary>
    public int inShop { get; } = row.BuyFromShop;

    public SHOPITEMTYPE itemType
    {
        get
        {
            if (productKey == ShopCtrl.NOADSKEY) return SHOPITEMTYPE.SHOPITEM_REMOVE_ADS;
            if (!IsOnce) return SHOPITEMTYPE.SHOPITEM_REPEAT_NORMAL;
            return items.Exists(static item => item.ID == ItemConst.NoAds) ? SHOPITEMTYPE.SHOPITEM_ONCE_AD : SHOPITEMTYPE.SHOPITEM_ONCE_NORMAL;
        }
    }
}
