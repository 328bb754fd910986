/*
 * Builds a popup with one button, whose message comes from the caller. Build lays out the picture
 * and keeps the two controls that InitExternalData needs, so it must run first. The button does
 * nothing but close the window.
 */
using Coralby.Engine;
using Coralby.Game.Art.Sea;
using Coralby.Game.Screens;

namespace Coralby.Game.Home;

/// <param name="ItemDic">The gift, as counts by item id. The window neither shows nor grants it.</param>
public sealed record CompensationUIData(string strMessage, IReadOnlyDictionary<int, int> ItemDic);

/// <summary>Apologises to the player with a gift.</summary>
public sealed class CompensationUI : UIWindowBase<CompensationUIData>
{
    NormalButtonTextController claimBtn = null!;
    Text messageText = null!;

    public static CompensationUI Build(Node parent) =>
        UiKit.BuildPicturePopup<CompensationUI>(parent, "Compensation_title", "", WaterArt.View(WaterPalette.Evening, UiKit.PopupPictureWidth, 430),
            900, static (ui, popup) =>
    {
        popup.PictureArea.Rays(640, y: 10).CoversWindow = false;
        popup.PictureArea.BigFish(FishCatalogue.GetByName("Butter"), 250, 222, -128, 26);
        popup.PictureArea.Box(0, 0, 118, -62, "Gift").StartFloating().Icon(Icon.Gift, 236);
        popup.PictureArea.Glints(500, 320, maxSize: 44, rate: 5);
        // The popup is built with an empty message, so this reference is kept for the caller's
        // text.
        ui.messageText = popup.Message;
        ui.claimBtn = popup.Footer.Button("FreeCoins_take", ColourRole.Main, 380, 112, y: 22);
    });

    protected override void InitExternalData(CompensationUIData data)
    {
        messageText.Value = data.strMessage;
        // CloseView is passed as the whole click action; nothing is handed out on the way.
        claimBtn.Init(CloseView);
    }
}
