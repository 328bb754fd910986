using Coralby.Engine;
using Coralby.Game.Art;
using Coralby.Game.Common;
using Coralby.Game.Player;
using Coralby.Game.Screens;

namespace Coralby.Game.Home;

/// <summary>A product on its shelf.</summary>
public abstract class ShopUIItemBase : Component
{
    // Shows the shelf, which Appear has hidden.
    protected static AnimationClip Opening { get; } = new AnimationClip("Open", .26f).AnimateNode("Shelf").SetActive((0, true)).Scale((0, .82f),
        (.26f, 1, Ease.OutBack));

    public NormalButtonTextController purchaseBtn { get; set; } = null!;

    public ShopItemData? itemData { get; private set; }

    public bool CanPurchase { set => purchaseBtn.clickButton.Enabled = value; }

    public static float GetHeight(ShopItemData product) => product.IsOnce ? 288 : 144.5f;

    public void Init(ShopItemData product, Action<ShopItemData> purchase)
    {
        itemData = product;
        purchaseBtn.Init(() => purchase(product));
        purchaseBtn.buttonInfoLabel!.SetText(product.DisplayPrice);
        // The cell may have left the list while it was still appearing.
        Node.Animator.Reset();
        Refresh(product);
    }

    /// <summary>Lets the shelf appear after a delay in seconds.</summary>
    public void Appear(float delay)
    {
        Node.Find("Shelf")!.Active = false;
        RunAfter(delay, () => Node.Animator.Play("Open"));
    }

    protected abstract void Refresh(ShopItemData product);
}

/// <summary>A pack that can be bought only once. It stands on a large shelf that shows all its contents.</summary>
public sealed partial class ShopUIItemOnce : ShopUIItemBase
{
    protected override void Refresh(ShopItemData product)
    {
        var isBestOffer = product.BestValue == 1;
        nameText.SetText(product.productName);
        nameText.Style = TextStyle.Outlined(WidgetArt.GetOutlineColour(isBestOffer ? Palette.Violet : Palette.Sea));
        icon.PictureName = product.AppIconName;
        background.Picture = GetShelfPicture(isBestOffer);
        bestOfferRays.Active = crown.Active = isBestOffer;
        bonusTag.Active = !isBestOffer && product.Bouns != "";
        bonusText.Value = ShopCtrl.GetShopItemPercentTag(product);
        items.RefreshItems(product.items);
    }
}

/// <summary>A product that can be bought repeatedly. It stands on a lower shelf than a pack.</summary>
public sealed partial class ShopUIItemRepeatNormal : ShopUIItemBase
{
    protected override void Refresh(ShopItemData product)
    {
        icon.PictureName = product.AppIconName;
        countText.Value = product.items is [var first, ..] ? $"{first.Count}" : "";
        bonusTag.Active = product.Bouns != "";
        bonusText.Value = ShopCtrl.GetShopItemPercentTag(product);
    }
}

/// <summary>Shows the contents of a pack side by side.</summary>
public sealed partial class ProductUIItemCollect : Component
{
    /// <summary>The item of each slot.</summary>
    static readonly int[] shownItems = [ItemConst.GoldID, ItemConst.Diamond, ItemConst.MagicStick];

    public void RefreshItems(List<CommonRewardItemData> items)
    {
        var isFirst = true;
        for (var i = 0; i < slots.Count; i++)
        {
            var count = items.FindAll(item => item.ID == shownItems[i]).Sum(static item => item.Count);
            (slots[i].Node.Active, slots[i].Plus.Active) = (count > 0, !isFirst);
            isFirst &= count == 0;
            slots[i].Count.Value = $"{count}";
        }
    }
}
