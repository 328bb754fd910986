/*
 * Builds a popup with an example score in its picture area, above a button that closes it. Build
 * creates the score item while the popup is put together; InitExternalData later fills it in, so
 * it relies on the field that Build's callback has set.
 */
using Coralby.Engine;
using Coralby.Game.Art.Sea;
using Coralby.Game.Screens;

namespace Coralby.Game.Home;

public sealed record ScoreDescUIData(int Score);

/// <summary>Explains what the score consists of.</summary>
public sealed class ScoreDescUI : UIWindowBase<ScoreDescUIData>
{
    ScoreItemInHome scoreItem = null!;

    public static ScoreDescUI Build(Node parent) =>
        UiKit.BuildPicturePopup<ScoreDescUI>(parent, "ScoreDesc_title", "ScoreDesc_text",
            WaterArt.View(WaterPalette.Lagoon, UiKit.PopupPictureWidth, 450), 930, static (ui, popup) =>
    {
        popup.PictureArea.Rays(640, y: 10).CoversWindow = false;
        ui.scoreItem = ScoreItemInHome.Build(popup.PictureArea);
        popup.PictureArea.Glints(500, 340, maxSize: 40, rate: 5);
        popup.Footer.Button("Message_OK_Button", ColourRole.Main, 380, 112, y: 22).Init(ui.CloseView);
    });

    protected override void InitExternalData(ScoreDescUIData data)
    {
        // Without data a tap on this score does nothing.
        scoreItem.Init(null);
        scoreItem.SetScore(data.Score);
    }
}
