/*
 * Shows a grid of sweet kinds for each upgrade line and pays coins for kinds the player has
 * discovered. Build creates the cells once, each with a fixed kind; InitExternalData hands them
 * the controller, and Refresh reads the claim state from it. A tap on a cell either previews the
 * coins or claims them through the controller, then opens the claim window and refreshes that cell
 * alone.
 */
using Coralby.Engine;
using Coralby.Game.Art;
using Coralby.Game.Common;
using Coralby.Game.Player;
using Coralby.Game.Screens;

namespace Coralby.Game.MiniGames;

/// <param name="ShowClaimUIWithOpenChest">Shows the coins for a new kind of sweet.</param>
public sealed record MiniGameMergeRewardUIData(MiniGameMergeCtrl playCtrl, Action<CommonRewardItemData> ShowClaimUIWithOpenChest);

/// <summary>Lists all kinds of sweets. The first of each kind brings coins.</summary>
public sealed class MiniGameMergeRewardUI : UIWindowBase<MiniGameMergeRewardUIData>
{
    const int CellsPerRow = 5;
    const float Width = 680, CellSize = 112;

    /// <summary>
    /// Filled by Build with a cell per line and level, and kept so that new data only needs a
    /// refresh.
    /// </summary>
    readonly List<MiniGameMergeRewardCellItem> cells = [];

    public static MiniGameMergeRewardUI Build(Node parent) =>
        UiKit.BuildPopup<MiniGameMergeRewardUI>(parent, Width, 1130, "Merge_title", static (ui, body) =>
    {
        var column = body.Column(12);
        for (var line = 1; line <= MiniGameMergeCtrl.LINE_COUNT; line++)
        {
            column.Heading($"MergeSweety_Page_UpgradeLineName_{line}", 560, size: 32);
            var grid = column.Grid(CellsPerRow, 8);
            for (var level = 1; level <= MiniGameMergeCtrl.LEVEL_MAX; level++) ui.cells.Add(MiniGameMergeRewardCellItem.Build(grid, new(line, level),
                CellSize));
        }
    }, ColourRole.Bonus);

    protected override void InitExternalData(MiniGameMergeRewardUIData data)
    {
        foreach (var cell in cells) cell.Refresh(data);
    }
}

/// <summary>Cell for a kind of sweet: a shadow until the player has had one, then the sweet with a gift.</summary>
public sealed class MiniGameMergeRewardCellItem : Component
{
    public required MiniGameMergeCellContent content { get; init; }
    public required Image icon { get; init; }
    public required RewardChest rewardBox { get; init; }
    public required Node rewardBoxGray { get; init; }
    public required Text nameText { get; init; }
    public required EventButtonController clickBtn { get; init; }

    public static MiniGameMergeRewardCellItem Build(Node parent, MiniGameMergeCellContent content, float size)
    {
        var panel = parent.RaisedPanel(size, size + 18);
        var icon = panel.Box(72, 72, -8, 10, "Icon").Attach(new Image { TakesTouch = false });
        const float chestSize = 46, x = 36, y = 44;
        // The grey chest and the real one share a place and a size; Refresh shows one or the
        // other.
        var gray = panel.Picture(UiKit.GetIconPicture(Icon.Chest, ColourRole.Secondary.GetColour(), WidgetState.Disabled), chestSize, chestSize, x,
            y).Node;
        var box = RewardChest.Build(panel);
        box.Node.Position = new(x, y);
        // Scales the chest by its own width so that it matches the grey picture: one 92 wide would
        // get a scale of .5.
        box.Node.Scale = new(chestSize / box.Node.Width);
        return panel.Attach(new MiniGameMergeRewardCellItem
        {
            content = content, icon = icon, rewardBox = box, rewardBoxGray = gray,
            nameText = panel.Text("", size - 14, y: -48, size: 21), clickBtn = panel.MakeTappable(),
        });
    }

    public void Refresh(MiniGameMergeRewardUIData data)
    {
        var (line, level, ctrl) = (content.lineId, content.level, data.playCtrl);
        var state = ctrl.GetUnlockCellClaimState(content);
        // Shadow and painting need different keys, since GetOrAdd hands back the stored picture
        // for a key it knows.
        icon.Picture = ctrl.CheckIfUnlocked(content)
            ? PictureLibrary.GetOrAdd($"minimerge_line{line}_level{level}", Sweets.CreatePainting(line, level))
            : PictureLibrary.GetOrAdd($"minimerge_line{line}_level{level}_gray", Sweets.Unknown(line, level));
        nameText.SetText("MergeSweety_Page_popup_merge_level", level);
        rewardBoxGray.Active = state == RewardClaimState.Lock;
        // Counts on Lock being lower than the other states in the order of the enum.
        rewardBox.Node.Active = state > RewardClaimState.Lock;
        if (rewardBox.Node.Active) rewardBox.Node.Animator.Play(state == RewardClaimState.Unlock ? "Unlocked" : "Opened");
        // The handler keeps the state read by this Refresh. After a claim the cell has to be
        // refreshed again, which installs a handler with the new state.
        clickBtn.Init(() =>
        {
            // A locked kind only previews its coins. Otherwise the controller decides: if the
            // claim returns 0, no window opens and the cell stays as it is.
            if (state == RewardClaimState.Lock)
                GlobalRewardsTip.Instance?.ShowRewards(Node.WorldPosition, [new(ItemConst.GoldID, ctrl.Config.GetUpgradeLineReward(content))], null, 0);
            else if (ctrl.ClaimUnlockCellReward(content) is > 0 and var coins)
            {
                data.ShowClaimUIWithOpenChest(new(ItemConst.GoldID, coins));
                Refresh(data);
            }
        });
    }
}
