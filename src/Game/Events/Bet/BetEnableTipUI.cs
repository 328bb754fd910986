/*
 * Shows a popup with a treasure picture and one button that closes it and runs the caller's
 * action. Build must run before InitExternalData, as it creates the button that the latter wires
 * up.
 */
using Coralby.Engine;
using Coralby.Game.Art.Sea;
using Coralby.Game.Screens;

namespace Coralby.Game.Events;

/// <param name="enterAction">Opens the map.</param>
public sealed record BetEnableTipUIData(Action enterAction);

/// <summary>Announces the dive, whose deals are played for a stake.</summary>
public sealed class BetEnableTipUI : UIWindowBase<BetEnableTipUIData>
{
    NormalButtonTextController okBtn = null!;

    public static BetEnableTipUI Build(Node parent) => UiKit.BuildPicturePopup<BetEnableTipUI>(parent, "BetMode_title", "BetMode_enable_text",
        WaterArt.View(WaterPalette.Deep, UiKit.PopupPictureWidth, 470), 926, static (ui, popup) =>
    {
        popup.PictureArea.Rays(700, y: 20).CoversWindow = false;
        popup.PictureArea.Icon(Icon.Treasure, 300, 0, -50);
        // Each pearl hangs in a floating box of its own, so the three move independently of the
        // treasure.
        foreach (var (x, y, size) in new[] { (-186f, 92f, 96f), (0, 150, 84), (186, 92, 96) })
            popup.PictureArea.Box(0, 0, x, y, "Pearl").StartFloating().Icon(Icon.Pearl, size);
        popup.PictureArea.Glints(520, 400);
        ui.okBtn = popup.Footer.Button("MiniGame_start", ColourRole.Main, 400, 116, y: 22);
    }, ColourRole.Theme);

    protected override void InitExternalData(BetEnableTipUIData data) => okBtn.Init(() =>
    {
        // The window closes before the action runs, so the map isn't opened while this popup is
        // still to be closed.
        CloseView();
        data.enterAction();
    });
}
