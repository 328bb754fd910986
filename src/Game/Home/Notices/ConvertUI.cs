using Coralby.Engine;
using Coralby.Game.Art;
using Coralby.Game.Art.Sea;
using Coralby.Game.Player;
using Coralby.Game.Screens;

namespace Coralby.Game.Home;

/// <param name="ConvertFromCount">How many shuffles the player had; the game no longer uses them.</param>
/// <param name="ConvertToCount">How many coins the player gets for them.</param>
/// <param name="FlyCoinAction">Makes a number of coins fly from a node, then calls back. If null, nothing is exchanged.</param>
public sealed record ConvertUIData(int ConvertFromCount, int ConvertToCount, Action? AddCoinAction = null, Action? ConvertAllShuffleAction = null,
    Action<Node, int, Action?>? FlyCoinAction = null);

/// <summary>Exchanges left-over shuffles for coins, however the window is closed.</summary>
public sealed class ConvertUI : UIWindowBase<ConvertUIData>
{
    NormalButtonTextController okBtn = null!;
    Text convertFromCount = null!, convertToCount = null!;
    Node flyCoinTrans = null!;

    public static ConvertUI Build(Node parent) =>
        UiKit.BuildPicturePopup<ConvertUI>(parent, "Convert_title", "Convert_text", WaterArt.View(WaterPalette.Deep, UiKit.PopupPictureWidth, 360),
            840, static (ui, popup) =>
    {
        const float away = 172;
        popup.PictureArea.Bubble(228, -away, 18);
        popup.PictureArea.Picture(PictureLibrary.GetOrAdd("shuffle thing", WidgetArt.Round(128, Palette.Coral, Icon.Shuffle)), x: -away, y: 30);
        popup.PictureArea.Bubble(228, away, 18, Palette.Gold);
        ui.flyCoinTrans = popup.PictureArea.Icon(Icon.LargeCoinHeap, 150, away, 34).Node;
        popup.PictureArea.Box(0, 0, 0, 18, "Way").StartFloating().Icon(Icon.Next, 92, colourBehind: ColourRole.Price);
        ui.convertFromCount = popup.PictureArea.Title("", 220, x: -away, y: -118, size: 54, colourBehind: Palette.Coral);
        ui.convertToCount = popup.PictureArea.Amount("", 220, away, -118, 54);
        ui.okBtn = popup.Footer.Button("Message_OK_Button", ColourRole.Main, 380, 112, y: 22);
    });

    public override void BeforeClose()
    {
        base.BeforeClose();
        if (Data.FlyCoinAction == null) return;
        Data.AddCoinAction?.Invoke();
        Data.ConvertAllShuffleAction?.Invoke();
        Data.FlyCoinAction(flyCoinTrans, Data.ConvertToCount, null);
    }

    protected override void InitExternalData(ConvertUIData data)
    {
        convertFromCount.Value = ItemHelper.GetItemCountWithX(data.ConvertFromCount);
        convertToCount.Value = ItemHelper.GetItemCountWithPlus(data.ConvertToCount);
        okBtn.Init(CloseView);
    }
}
