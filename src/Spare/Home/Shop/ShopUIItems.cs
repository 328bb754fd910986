using Coralby.Engine;
using Coralby.Game.Art;
using Coralby.Game.Common;
using Coralby.Game.Screens;

namespace Coralby.Game.Home;

/// <summary>A medium-sized pack in the shop. Only its picture depends on the product; the texts beside it are always the same.</summary>
public sealed class ShopUIItemMiddle : ShopUIItemBase
{
    const float Width = 718, Height = 198;

    Image icon = null!;

    public static ShopUIItemMiddle Build(Node parent)
    {
        var node = parent.Box(750, 218, name: "Middle pack");
        var shelf = node.Box(Width, Height, name: "Shelf");
        shelf.Picture(PictureLibrary.GetOrAdd("shelf", HomeArt.Niche(160, 200, Palette.Sea)), Width, Height);
        var cell = node.Attach<ShopUIItemMiddle>();
        cell.icon = shelf.Icon(Icon.Treasure, 150, -246, 16);
        shelf.Title("Shop_title", 230, x: -40, y: 42, size: 38, colourBehind: Palette.Sea, align: Alignment.Left);
        shelf.Title("Shop_item_6_desc", 230, 2, -40, -28, 26, Palette.Sea, Alignment.Left);
        cell.purchaseBtn = shelf.Button("Shop_take", ColourRole.Main, 230, 86, 210, 10);
        node.Animator.Add(Opening).InitialClipName = "";
        return cell;
    }

    protected override void Refresh(ShopItemData product)
    {
        if (product.items.Count > 0) icon.PictureName = product.AppIconName;
    }
}

/// <summary>The last row of a collapsed list, with a button that shows the rest.</summary>
public sealed class ShopUIItemMoreOffer : ShopUIItemBase
{
    NormalButtonTextController moreBtn = null!;

    public static ShopUIItemMoreOffer Build(Node parent)
    {
        var node = parent.Box(750, 144.5f, name: "More");
        var cell = node.Attach<ShopUIItemMoreOffer>();
        cell.moreBtn = cell.purchaseBtn = node.Box(400, 120, name: "Shelf").Button("", ColourRole.Secondary, 360, 96);
        node.Animator.Add(Opening).InitialClipName = "";
        return cell;
    }

    /// <param name="text">The key of its label.</param>
    /// <param name="showMore">Shows the rest of the list.</param>
    public void InitShowMoreButton(string text, Action showMore)
    {
        moreBtn.buttonInfoLabel!.SetText(text);
        moreBtn.Init(showMore);
    }

    protected override void Refresh(ShopItemData product) { }
}
