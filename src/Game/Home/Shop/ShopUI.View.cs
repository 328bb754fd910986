/*
 * Builds the shop page with counters on top, the product list below and a message that
 * ShopUI.Refresh shows only if there are no products.
 */
using Coralby.Engine;
using Coralby.Game.Effects;
using Coralby.Game.Screens;

namespace Coralby.Game.Home;

partial class ShopUI
{
    ListView list = null!;
    FlyCoinBar flyCoinBar = null!;
    FlyDiamondBar flyDiamondBar = null!;
    Node emptyMessage = null!;

    public static ShopUI Build(Node parent) => UiKit.BuildPage<ShopUI>(parent, "Shop_title", static (ui, body) =>
    {
        var top = body.Top(64, "Counters");
        ui.flyCoinBar = top.CoinBar(-118, 10, 220, withPlusButton: false);
        ui.flyDiamondBar = top.DiamondBar(124, 10, 200, withPlusButton: false);
        ui.list = body.List(750, 1000);
        // The top inset equals the height of the counter bar, so the rows start below it.
        ui.list.Node.Fill(top: 64);
        (ui.list.Spacing, ui.list.Padding) = (0, (8, 30));
        ui.emptyMessage = body.Box(600, 400, 0, 40, "Nothing");
        ui.emptyMessage.Bubble(400, y: 70);
        ui.emptyMessage.Icon(Icon.Gift, 230, 0, 70).Node.StartFloating();
        ui.emptyMessage.Title("Shop_empty", 560, 3, 0, -210, 36, Art.Palette.Sea);
    });
}
