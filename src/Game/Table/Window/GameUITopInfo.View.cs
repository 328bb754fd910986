using Coralby.Engine;
using Coralby.Game.Screens;

namespace Coralby.Game.Table;

partial class GameUITopInfo
{
    const float CornerSize = 66, ChipWidth = 184, ChipHeight = 66, Middle = 59;
    const int layoutIntervalLoose = 9;

    EventButtonController btnSetting = null!;
    EventButtonWithRedPointController btnCollect = null!;
    Text ScoreValueText = null!, timeValueText = null!, moveValueText = null!, timeLabel = null!, seedText = null!;
    Node debugInfoLayer = null!;
    BaseProgressBarUIController progress = null!;

    public static GameUITopInfo Build(Node parent)
    {
        var root = parent.Add("GameUITopInfoLayer").Place((0.5f, 1), (0, -Middle), (Screen.DesignWidth, 80));
        var bar = root.Attach<GameUITopInfo>();
        TableBars.AddSlide(root, 130);
        var row = root.Row(layoutIntervalLoose);
        bar.ScoreValueText = row.Chip("star", ChipWidth, ChipHeight, caption: "Game_Score").Text;
        var time = row.Chip("clock", ChipWidth, ChipHeight, caption: "Game_Time");
        (bar.timeLabel, bar.timeValueText) = (time.Caption, time.Text);
        bar.moveValueText = row.Chip("cards", ChipWidth, ChipHeight, caption: "Game_Moves").Text;
        bar.btnSetting = root.Round("gear", Role.Second, CornerSize, -330, 2);
        bar.btnCollect = root.Round<EventButtonWithRedPointController>("brush", Role.Theme, CornerSize, 330, 2);
        bar.btnCollect.redPointItem = bar.btnCollect.Node.Badge(size: 30);
        (bar.btnSetting.Node.Name, bar.btnCollect.Node.Name) = ("Setting", "Collection");
        bar.debugInfoLayer = root.Box(300, 0, -210, -880, "DebugInfo");
        bar.debugInfoLayer.Active = false;
        bar.seedText = bar.debugInfoLayer.Text("", 300, 4, size: 24, align: Align.Left);
        bar.progress = root.Progress(560, 14, 0, -50, Role.Price);
        return bar;
    }
}
