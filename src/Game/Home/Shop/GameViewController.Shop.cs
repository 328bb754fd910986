using Coralby.Game.Config;
using Coralby.Game.Home;
using Coralby.Game.Player;

namespace Coralby.Game.Screens;

// Opens the shop, and grants its products. Everything in it is free.
partial class GameViewController
{
    public void ShowShopUI() => ShowShopUIWithAction(null);

    /// <param name="closeAction">Called when the player closes the shop with its close button. The argument is always true.</param>
    public void ShowShopUIWithAction(Action<bool>? closeAction) =>
        showUIController.Show(GameViewConfigEnum.ShopUI, GetShopUIData() with { OnCloseAction = closeAction });

    /// <summary>Tells the player in a tip that they lack something, and opens the free shop.</summary>
    void ShowFreeOffers(string tipKey)
    {
        CommonTipMgr.Instance?.ShowTipByKey(CommonTipType.Normal, tipKey);
        ShowShopUI();
    }

    public ShopUIData GetShopUIData() => new() { clickPurchaseAction = StartPurchase, getAllShopItems = GetAllShopItme };

    public List<ShopItemData> GetAllShopItme() => GetGameCtrl().ShopCtrl.GetAllShopItemData();

    /// <summary>Gives the player a product and shows its contents.</summary>
    public void StartPurchase(ShopItemData product, Action<bool>? done)
    {
        CommonTipMgr.Instance?.HideTip(CommonTipHideType.InterruptByOperation);
        var isGiven = GetGameCtrl().ShopCtrl.Grant(product);
        if (isGiven) ShowClaimUI(ItemGotSourceType.iap, product.items);
        done?.Invoke(isGiven);
    }
}
