/*
 * Builds the upper bar: chips for score, time and moves between two corner buttons, with a
 * progress bar and a box of debug text. Build leaves the texts empty and the callbacks unset; Init
 * fills them in. The chips are laid out by SpreadStatusChips, which has to run again whenever a
 * chip or corner button appears or disappears.
 */
using Coralby.Engine;
using Coralby.Game.Screens;

namespace Coralby.Game.Table;

partial class GameUITopInfo
{
    const float CornerButtonSize = 66, StatusChipWidth = 184, StatusChipHeight = 66;
    const float CornerButtonX = 330, SideMargin = 12;

    /// <summary>Distance from the upper edge of the window to the centre of the bar.</summary>
    public const float BarCenterFromTop = 59;

    EventButtonController btnSetting = null!;
    EventButtonWithRedPointController btnCollect = null!;
    Text ScoreValueText = null!, timeValueText = null!, moveValueText = null!, seedText = null!;
    Node debugInfoLayer = null!, timeChip = null!;
    Row statusChipRow = null!;
    BaseProgressBarUIController progress = null!;

    public static GameUITopInfo Build(Node parent)
    {
        var root = parent.Add("GameUITopInfoLayer").Place((0.5f, 1), (0, -BarCenterFromTop), (Screen.DesignWidth, 80));
        var bar = root.Attach<GameUITopInfo>();
        // The bar's centre rests 59 below the upper edge, so an offset of 130 takes it to 71 above
        // the edge.
        CardTableBars.AddSlideClips(root, 130);
        var row = root.Row();
        bar.statusChipRow = row.Get<Row>()!;
        bar.ScoreValueText = row.Chip(Icon.Star, StatusChipWidth, StatusChipHeight, caption: "Game_Score").Text;
        // The whole chip is kept along with its text, so that ShowTimer can hide the icon and
        // caption too.
        var time = row.Chip(Icon.Clock, StatusChipWidth, StatusChipHeight, caption: "Game_Time");
        (bar.timeChip, bar.timeValueText) = (time.Node, time.Text);
        bar.moveValueText = row.Chip(Icon.Cards, StatusChipWidth, StatusChipHeight, caption: "Game_Moves").Text;
        bar.btnSetting = root.Round(Icon.Gear, ColourRole.Secondary, CornerButtonSize, -CornerButtonX, 2);
        bar.btnCollect = root.Round<EventButtonWithRedPointController>(Icon.Brush, ColourRole.Theme, CornerButtonSize, CornerButtonX, 2);
        bar.btnCollect.redPointItem = bar.btnCollect.Node.Badge(size: 30);
        (bar.btnSetting.Node.Name, bar.btnCollect.Node.Name) = ("Setting", "Collection");
        bar.debugInfoLayer = root.Box(300, 0, -210, -880, "DebugInfo");
        bar.debugInfoLayer.Active = false;
        bar.seedText = bar.debugInfoLayer.Text("", 300, 6, size: 24, align: Alignment.Left);
        bar.progress = root.Progress(560, 14, 0, -50, ColourRole.Price);
        return bar;
    }

    /// <summary>Spreads the chips evenly over the room between the corner buttons.</summary>
    void SpreadStatusChips()
    {
        // The inner edge of a corner button is at 330 - 33 = 297. Where a button is hidden, the
        // chips may use the room up to the side margin.
        const float corner = CornerButtonX - CornerButtonSize / 2, half = Screen.DesignWidth / 2 - SideMargin;
        var (left, right) = (btnSetting.Node.Active ? -corner : -half, btnCollect.Node.Active ? corner : half);
        var chips = statusChipRow.Node.Children.Count(static chip => chip.Active);
        // The free room is split into one gap more than there are chips, to count both ends. With
        // both buttons and three chips: (594 - 552) / 4 = 10.5; without the timer: (594 - 368) /
        // 3, about 75.3. The extra gap also avoids a division by zero when no chip is active.
        statusChipRow.Spacing = (right - left - chips * StatusChipWidth) / (chips + 1);
        // If only one corner button is visible, the room is lopsided and its middle isn't at 0.
        statusChipRow.Node.X = (left + right) / 2;
    }
}
