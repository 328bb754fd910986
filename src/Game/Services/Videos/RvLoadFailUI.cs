using Coralby.Engine;
using Coralby.Game.Art.Sea;
using Coralby.Game.Screens;

namespace Coralby.Game.Services;

/// <param name="okCallback">Called when the player confirms the message.</param>
public sealed record RvLoadFailUIData(Action? okCallback);

/// <summary>Tells the player that no video is available. The game never opens this window; it shows a short tip instead.</summary>
public sealed class RvLoadFailUI : UIWindowBase<RvLoadFailUIData>
{
    NormalButtonTextController okBtn = null!;

    public static RvLoadFailUI Build(Node parent) =>
        UiKit.BuildPicturePopup<RvLoadFailUI>(parent, "RV_failed_title", "RV_failed_des",
            WaterArt.View(WaterPalette.Evening, UiKit.PopupPictureWidth, 330), 780, static (ui, popup) =>
    {
        popup.PictureArea.Bubble(220);
        popup.PictureArea.Icon(Icon.NoVideo, 170);
        ui.okBtn = popup.Footer.Button("Message_OK_Button", ColourRole.Main, 360, 112, y: 22);
    });

    protected override void InitExternalData(RvLoadFailUIData data) => okBtn.Init(() =>
    {
        data.okCallback?.Invoke();
        CloseView();
    });
}
