using Coralby.Engine;
using Coralby.Game.Art;
using Coralby.Game.Screens;

namespace Coralby.Game.Table;

partial class GameUITopInfo
{
    const float CornerSize = 66, ChipWidth = 184, Middle = 59;

    EventButtonController btnSetting = null!, btnCollect = null!;
    Text scoreValueText = null!, timeValueText = null!, moveValueText = null!, timeLabel = null!;
    BaseProgressBarUIController progress = null!;

    public static GameUITopInfo Build(Node parent)
    {
        var root = parent.Add("GameUITopInfoLayer").Place((0.5f, 1), (0, -Middle), (Screen.DesignWidth, 80));
        var bar = root.Attach<GameUITopInfo>();
        TableWidgets.AddSlide(root, 130);
        var row = root.Add("Values").Fill();
        var layout = row.Attach<Row>();
        (layout.Spacing, layout.Align) = (9, Align.Middle);
        (_, bar.scoreValueText) = TableWidgets.AddChip(row, "star", "Game_Score", ChipWidth);
        (bar.timeLabel, bar.timeValueText) = TableWidgets.AddChip(row, "clock", "Game_Time", ChipWidth);
        (_, bar.moveValueText) = TableWidgets.AddChip(row, "cards", "Game_Moves", ChipWidth);
        bar.btnSetting = TableWidgets.AddRound<EventButtonController>(root, "Setting", Palette.Sky, "gear", CornerSize);
        bar.btnSetting.Node.Place((0, 0.5f), (45, 2), (CornerSize, CornerSize));
        bar.btnCollect = TableWidgets.AddRound<EventButtonController>(root, "Collection", Palette.Lagoon, "brush", CornerSize);
        bar.btnCollect.Node.Place((1, 0.5f), (-45, 2), (CornerSize, CornerSize));

        var groove = root.Add("Progress").Place((0.5f, 0), (0, -10), (560, 14));
        TableWidgets.AddPicture(groove, Pictures.Of("table groove", Ui.Groove(80, 14)));
        bar.progress = groove.Attach<BaseProgressBarUIController>();
        bar.progress.progressBar = TableWidgets.AddPicture(groove.Add("Filling").Fill(), Pictures.Of("table filling", Ui.Filling(560, 14, Palette.Gold)));
        return bar;
    }
}
