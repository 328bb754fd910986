using Coralby.Engine;
using Coralby.Game.Screens;

namespace Coralby.Game.Table;

partial class GameUITopInfo
{
    const float CornerButtonSize = 66, ChipWidth = 184, ChipHeight = 66;
    const float CornerButtonX = 330, Edge = 12;

    /// <summary>How far the middle of the bar lies below the upper edge of the window.</summary>
    public const float CenterFromTop = 59;

    EventButtonController btnSetting = null!;
    EventButtonWithRedPointController btnCollect = null!;
    Text ScoreValueText = null!, timeValueText = null!, moveValueText = null!, seedText = null!;
    Node debugInfoLayer = null!, timeChip = null!;
    Row row = null!;
    BaseProgressBarUIController progress = null!;

    public static GameUITopInfo Build(Node parent)
    {
        var root = parent.Add("GameUITopInfoLayer").Place((0.5f, 1), (0, -CenterFromTop), (Screen.DesignWidth, 80));
        var bar = root.Attach<GameUITopInfo>();
        TableBars.AddSlideClips(root, 130);
        var row = root.Row();
        bar.row = row.Get<Row>()!;
        bar.ScoreValueText = row.Chip(Icon.Star, ChipWidth, ChipHeight, caption: "Game_Score").Text;
        var time = row.Chip(Icon.Clock, ChipWidth, ChipHeight, caption: "Game_Time");
        (bar.timeChip, bar.timeValueText) = (time.Node, time.Text);
        bar.moveValueText = row.Chip(Icon.Cards, ChipWidth, ChipHeight, caption: "Game_Moves").Text;
        bar.btnSetting = root.Round(Icon.Gear, Role.Secondary, CornerButtonSize, -CornerButtonX, 2);
        bar.btnCollect = root.Round<EventButtonWithRedPointController>(Icon.Brush, Role.Theme, CornerButtonSize, CornerButtonX, 2);
        bar.btnCollect.redPointItem = bar.btnCollect.Node.Badge(size: 30);
        (bar.btnSetting.Node.Name, bar.btnCollect.Node.Name) = ("Setting", "Collection");
        bar.debugInfoLayer = root.Box(300, 0, -210, -880, "DebugInfo");
        bar.debugInfoLayer.Active = false;
        bar.seedText = bar.debugInfoLayer.Text("", 300, 6, size: 24, align: Alignment.Left);
        bar.progress = root.Progress(560, 14, 0, -50, Role.Price);
        return bar;
    }

    /// <summary>Spreads the chips evenly over the room between the corner buttons.</summary>
    void SpreadChips()
    {
        const float corner = CornerButtonX - CornerButtonSize / 2, half = Screen.DesignWidth / 2 - Edge;
        var (left, right) = (btnSetting.Node.Active ? -corner : -half, btnCollect.Node.Active ? corner : half);
        var chips = row.Node.Children.Count(static chip => chip.Active);
        row.Spacing = (right - left - chips * ChipWidth) / (chips + 1);
        row.Node.X = (left + right) / 2;
    }
}
