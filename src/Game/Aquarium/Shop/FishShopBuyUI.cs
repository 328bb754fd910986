/*
 * Fills the popup for one fish from its data object and passes the player's choice back through
 * that object's callbacks. InitExternalData sets the counters, texts, picture and both buttons.
 * Buy leaves the purchase to onBuyClick and looks only at whether it was refused.
 */
using Coralby.Engine;
using Coralby.Game.Common;
using Coralby.Game.Screens;

namespace Coralby.Game.Aquarium;

/// <summary>The popup of one fish in the shop: the fish, large and swimming, and its price.</summary>
public sealed partial class FishShopBuyUI : UIWindowBase<FishShopBuyUIData>
{
    BentImage? fish;

    public override void AfterOpen()
    {
        base.AfterOpen();
        Data.afterShoeCheckGuide();
        LockButtonsFor(Input.LockAfterOpening);
    }

    public override void OnReveal()
    {
        base.OnReveal();
        RefreshCounters();
    }

    protected override void InitExternalData(FishShopBuyUIData data)
    {
        var item = data.fishData;
        var row = item.config;
        var isRare = row.FishType == 2;
        // A fish waiting in the bag is placed instead of bought, so this flag switches button
        // text, icon and label together; the price is then not shown.
        var isStored = item.storedNum > 0;
        flyCoinBar.Init(data.onClickCoinBar, null);
        flyDiamondBar.Init(data.onClickCoinBar, null);
        flyCoinBar.ShowCoinBar(!isRare, withAni: false);
        flyDiamondBar.ShowDiamondBar(isRare, withAni: false);
        RefreshCounters();
        fishName.SetText(row.NameKey);
        fishDescription.SetText(row.DescKey);
        newTag.Active = data.getIsNew(row.ID);
        // Filling the popup again would otherwise leave the previous fish in the container beside
        // the new one.
        fish?.Node.Destroy();
        fish = fishContainer.BigFish(row.ID, 500, 420);

        buyBtn.buttonInfoLabel!.SetText(isStored ? "FishStore_detail_place_btn" : "FishStore_fish_detailPage_btn_buy");
        var currency = isRare ? Icon.Diamond : Icon.Coin;
        priceIcon.Picture = UiKit.GetIconPicture(isStored ? Icon.FishTank : currency, ColourRole.Main.GetColour());
        if (isStored) priceText.SetText("FishStore_fish_stored", item.storedNum);
        else priceText.PlainText = $"{data.price}";
        buyBtn.Init(Buy);
        cancelBtn.Init(() =>
        {
            data.onCancelClick();
            CloseView();
        });
    }

    void RefreshCounters()
    {
        flyCoinBar.RefreshCount(true);
        flyDiamondBar.RefreshCount(true);
    }

    /// <summary>Buys or places the fish. If that is refused, the popup stays as it is.</summary>
    void Buy()
    {
        // Locked before the callback runs, so that a second tap can't buy again meanwhile. After a
        // success this method leaves the buttons locked.
        LockAllButton();
        if (!Data.onBuyClick(Data.fishData)) UnLockAllButton();
    }
}
