using Coralby.Engine;
using Coralby.Game.Art;
using Coralby.Game.Art.Sea;
using Coralby.Game.Screens;

namespace Coralby.Game.Home;

/// <param name="CloseAction">Called with the way the window was closed. The number of stars is always 0: the window doesn't ask for it.</param>
public sealed record RateUsUIData(string RateUsUrl, Action<RateUsCloseType, int>? CloseAction = null);

/// <summary>Asks for a rating, under a picture of five stars. The game itself asks with the message dialog instead.</summary>
public sealed class RateUsUI : UIWindowBase<RateUsUIData>
{
    NormalButtonTextController rateusBtn = null!;
    RateUsCloseType closeType;

    public static RateUsUI Build(Node parent) =>
        UiKit.BuildPicturePopup<RateUsUI>(parent, "Message_RateUs_Title", "Message_RateUs_Content",
            WaterArt.View(WaterPalette.Lagoon, UiKit.PopupPictureWidth, 430), 880, static (ui, popup) =>
    {
        popup.PictureArea.Rays(640, y: 20).CoversWindow = false;
        popup.PictureArea.Box(0, 0, 0, -46, "Captain").StartFloating().BigFish(GuideArt.Captain, 300, 262);
        for (var i = -2; i <= 2; i++) popup.PictureArea.Icon(Icon.Star, 104 - Math.Abs(i) * 10, i * 104, 148 - i * i * 12).Node.Rotation = -i * 8;
        popup.PictureArea.Glints(520, 330, maxSize: 40, rate: 5);
        ui.rateusBtn = popup.Footer.Button("Message_RateUs_Rate_Button", ColourRole.Main, 380, 112, y: 22);
    });

    public override void BeforeClose()
    {
        base.BeforeClose();
        Data.CloseAction?.Invoke(closeType, 0);
    }

    protected override void InitExternalData(RateUsUIData data)
    {
        closeType = RateUsCloseType.close;
        rateusBtn.Init(() =>
        {
            closeType = RateUsCloseType.rate;
            if (data.RateUsUrl.Length > 0) World.Device.OpenUrl(data.RateUsUrl);
            CloseView();
        });
    }
}
