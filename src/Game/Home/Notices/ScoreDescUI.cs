using Coralby.Engine;
using Coralby.Game.Art.Sea;
using Coralby.Game.Screens;

namespace Coralby.Game.Home;

public sealed record ScoreDescUIData(int Score);

/// <summary>Says what the score is made of.</summary>
public sealed class ScoreDescUI : UIWindowBase<ScoreDescUIData>
{
    ScoreItemInHome scoreItem = null!;

    public static ScoreDescUI Build(Node parent) =>
        Kit.PicturePopup<ScoreDescUI>(parent, "ScoreDesc_title", "ScoreDesc_text", WaterArt.View(Water.Lagoon, Kit.PopupPictureWidth, 450), 930,
            static (ui, popup) =>
    {
        popup.View.Rays(640, y: 10).CoversWindow = false;
        ui.scoreItem = ScoreItemInHome.Build(popup.View);
        popup.View.Glints(500, 340, maxSize: 40, rate: 5);
        popup.Footer.Button("Message_OK_Button", Role.Main, 380, 112, y: 22).Init(ui.CloseView);
    });

    protected override void InitExternalData(ScoreDescUIData data)
    {
        scoreItem.Init(null);
        scoreItem.SetScore(data.Score);
    }
}
