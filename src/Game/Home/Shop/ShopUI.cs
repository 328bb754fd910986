/*
 * Shows the products on offer and passes purchases to the callback in ShopUIData. InitExternalData
 * sets up the header and counters, then calls Refresh, which fills the list and shows the empty
 * message if needed. A tap on a product reaches ClickPurchase, which locks the rows, buys after a
 * short delay and refreshes the list on success.
 */
using Coralby.Game.Framework;
using Coralby.Game.Screens;

namespace Coralby.Game.Home;

/// <summary>The shop window: all products on offer, on shelves.</summary>
public sealed partial class ShopUI : UIWindowBase<ShopUIData>
{
    const float PURCHASE_COLD_TIME = 1, PurchaseDelay = 0.2f, CellAppearDelay = 0.04f;

    List<ShopItemData> items = [];

    public override void AfterOpen()
    {
        base.AfterOpen();
        GameMain.Event.Broadcast(MessageEventName.AQUARIUM_SCENE_STATE_CHANGED, true);
    }

    protected override void InitExternalData(ShopUIData data)
    {
        this.GetHeader().closeButtonCtrl.Init(() =>
        {
            data.OnCloseAction?.Invoke(true);
            CloseView();
        });
        flyCoinBar.Init(null, null);
        flyDiamondBar.Init(null, null);
        Refresh();
        for (var i = 0; i < Cells.Count; i++) Cells[i].Appear(i * CellAppearDelay);
    }

    List<ShopUIItemBase> Cells => list.Node.FindAll<ShopUIItemBase>(activeOnly: true);

    void Refresh()
    {
        items = Data.getAllShopItems();
        emptyMessage.Active = items.Count == 0;
        list.Show(items.Count, i => ShopUIItemBase.GetHeight(items[i]), i =>
        {
            ShopUIItemBase cell = items[i].IsOnce ? list.TakeReusableRow(ShopUIItemOnce.Build) : list.TakeReusableRow(ShopUIItemRepeatNormal.Build);
            cell.Init(items[i], ClickPurchase);
            return cell;
        });
    }

    /// <summary>Buys a product. All products are locked for a moment, so that two quick taps buy only one.</summary>
    void ClickPurchase(ShopItemData product)
    {
        var cells = Cells;
        SetEnabled(false);
        Run(TimeUtil.WaitForSecondsRealtimeEnumerator(PURCHASE_COLD_TIME, () => SetEnabled(true), 1));
        RunAfter(PurchaseDelay, () => Data.clickPurchaseAction(product, isGiven =>
        {
            if (isGiven) Refresh();
        }));

        void SetEnabled(bool isEnabled)
        {
            // Refresh may replace rows while they are locked. The union also reaches rows that
            // were visible at the tap but are no longer active, so that they aren't reused in a
            // locked state.
            foreach (var cell in Cells.Union(cells)) cell.CanPurchase = isEnabled;
        }
    }
}
