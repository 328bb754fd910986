/*
 * Builds a popup with fixed texts that takes no data. Nothing has to be filled in when it is
 * shown, so Build keeps no references to its controls and binds the button at once.
 */
using Coralby.Engine;
using Coralby.Game.Art.Sea;
using Coralby.Game.Screens;

namespace Coralby.Game.Home;

/// <summary>Tells the player that there is no internet connection.</summary>
public sealed class NoNetworkUI : UIWindowBase
{
    public static NoNetworkUI Build(Node parent) =>
        UiKit.BuildPicturePopup<NoNetworkUI>(parent, "Message_NoInternet_Title", "Message_NoInternet_Content",
            WaterArt.View(WaterPalette.Night, UiKit.PopupPictureWidth, 400), 830, static (ui, popup) =>
    {
        popup.PictureArea.Box(0, 0, -96, 14, "Fish").StartFloating().BigFish(FishCatalogue.GetByName("Dotty"), 280, 246);
        popup.PictureArea.Icon(Icon.Compass, 190, 142, -60).Node.Rotation = 12;
        popup.PictureArea.Glints(500, 300, maxSize: 34, rate: 3);
        // The button belongs to this one window, so it can be bound to CloseView during the build.
        popup.Footer.Button("Message_OK_Button", ColourRole.Main, 380, 112, y: 22).Init(ui.CloseView);
    }, ColourRole.Bonus);
}
