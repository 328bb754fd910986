/*
 * Builds the merge screen and the view of a single sweet. Build creates the nodes from back to
 * front and fills the fields marked null!, so it has to run before other code of the screen
 * touches them. The layers for sweets, lesson and effects have the same size and centre, so
 * GetCellPosition is valid in each of them. A MiniGameMergeCellItem shows the sweet in its Data
 * and is given new data when a merge changes it.
 */
using Coralby.Engine;
using Coralby.Game.Art;
using Coralby.Game.Player;
using Coralby.Game.Screens;

namespace Coralby.Game.MiniGames;

partial class MiniGameMergeGameUI
{
    const int CellsPerSide = MiniGameMergeCtrl.MAP_SIZE;
    const float CellSize = 88;

    EventButtonController closeBtn = null!, helpBtn = null!, rewardBtn = null!;
    EventButtonController useMergeJarBtn = null!, useSuperMergeJarBtn = null!;
    NormalButtonTextController startMainGameBtn = null!;
    BaseProgressBarUIController progressBar = null!;
    PrizeBarChest[] normalRewardChests = null!;
    Image fishIcon = null!, fishClaimedMark = null!;
    Node cellLayer = null!, effectLayer = null!, canMergeEffectTip = null!;
    EventButtonController prizeBtn = null!;

    // The layer that keeps the lesson's pair in front of the other sweets, and the hand that shows how to merge it.
    Node mergeLessonLayer = null!, guideHand = null!;
    RedPointItem rewardBtnRedPointTip = null!, jarCountBadge = null!, superJarCountBadge = null!;

    // The selected sweet and its price.
    Node saleInfoLayer = null!, coinFlyPos = null!;
    Text noSelectionText = null!, itemInfoText = null!, mergeText = null!, salePriceText = null!;
    NormalButtonTextController saleBtn = null!;

    /// <summary>
    /// The hand travels 176 units, the two cells from the left sweet of the lesson to the right
    /// one. It has faded out at 1.4 seconds, before the loop takes it back to the start, so the
    /// jump isn't seen.
    /// </summary>
    static readonly AnimationClip beckonClip = new AnimationClip("Beckon", 1.5f).Loop().Move((0, 0, 0), (.3f, 0, 0),
        (1, 2 * CellSize, 0, Ease.InOutSine), (1.5f, 2 * CellSize, 0))
        .Alpha((0, 0), (.2f, 1), (1.1f, 1), (1.4f, 0));

    public static MiniGameMergeGameUI Build(Node parent) =>
        MiniGameBoard.Build<MiniGameMergeGameUI>(parent, MiniGameTheme.Merge, static (ui, board) =>
    {
        (ui.closeBtn, ui.helpBtn) = (board.Close, board.Help);
        board.CountDown.Node.Active = false;
        var prizeBar = board.AddPrizeBar(.2f, .4f, .7f);
        ui.progressBar = prizeBar.Progress;
        ui.normalRewardChests = prizeBar.Chests;
        ui.fishIcon = prizeBar.Fish;
        ui.fishClaimedMark = prizeBar.ClaimedMark;
        ui.prizeBtn = prizeBar.PrizeBubble.MakeTappable();
        var head = prizeBar.Progress.Node.Parent!;
        head.Y += 42;
        head.MakeLessonTarget(GuideEventType.MiniGameMergeProgressBar, head.Box(670, PrizeBar.Height));

        // 7 cells of 88 make 616; the panel adds a rim of 18 on each side.
        const float side = CellsPerSide * CellSize;
        var frame = board.Body.Panel(side + 36, side + 36, 0, 68, ColourRole.Bonus);
        for (var i = 0; i < CellsPerSide * CellsPerSide; i++)
        {
            // Counts column by column, as GetEmptyPoses does: i = 9 is column 1, row 2, placed at
            // (-176, -88).
            var place = GetCellPosition(new(i / CellsPerSide, i % CellsPerSide));
            var well = frame.Box(CellSize - 6, CellSize - 6, place.X, place.Y, "Well").Attach<SolidRectangle>();
            // This gives a chequered pattern only because the side is odd. With an even number of
            // cells, each row would have a single colour.
            well.Tint = i % 2 == 0 ? new(0xFFDDEFF7) : new(0xFFCDE5F1);
            well.Radius = 16;
            well.TakesTouch = false;
        }
        // Added before the layers with the sweets, so the rim lies behind them.
        ui.canMergeEffectTip = frame.Picture(PictureLibrary.GetOrAdd("merge here", BingoArt.HighlightRim(CellSize)), x: 0).Node;
        ui.cellLayer = frame.Box(side, side, name: "Sweets");
        // Has the same box as the cell layer, because TryStartGuide and FinishMergeLesson move
        // sweets between the two and keep their local placement. A different size or place would
        // shift them.
        ui.mergeLessonLayer = frame.Box(side, side, name: "Pair");
        // The middle between the pair: (-88, 0) and (88, 0) give (0, 0). The target is three cells
        // wide, so it spans both sweets and the cell between them.
        var pair = (GetCellPosition(MiniGameMergeCtrl.guidePosLeft) + GetCellPosition(MiniGameMergeCtrl.guidePosRight)) / 2;
        ui.mergeLessonLayer.MakeLessonTarget(GuideEventType.MiniGameMergeFinishOneMerge,
            ui.mergeLessonLayer.Box(3 * CellSize, CellSize, pair.X, pair.Y));
        ui.effectLayer = frame.Box(side, side, name: "Effects");
        // Starts over the left sweet. Its y is 0 because the pair lies in the middle row, so this
        // has to change if guidePosLeft moves to another row. As a child of the lesson layer, the
        // hand disappears with it.
        ui.guideHand = ui.mergeLessonLayer.Box(0, 0, GetCellPosition(MiniGameMergeCtrl.guidePosLeft).X, 0, "Hand");
        ui.guideHand.PointingHand(.5f);
        ui.guideHand.Animator.Add(beckonClip);

        var info = board.Body.RaisedPanel(side + 36, 92, 0, -314);
        ui.noSelectionText = info.Text("MergeSweety_Page_select", 600, size: 30);
        var sale = ui.saleInfoLayer = info.Add("Sale").Fill();
        ui.itemInfoText = sale.Heading("", 330, x: -130, y: 15, size: 30, align: Alignment.Left);
        ui.mergeText = sale.SmallText("", 330, x: -130, y: -20, align: Alignment.Left);
        ui.saleBtn = sale.Button("MergeSweety_sell", ColourRole.Price, 200, 70, 205).IgnoreAccidentalTaps();
        var price = sale.Row(6, 62);
        ui.coinFlyPos = price.Icon(Icon.Coin, 42).Node;
        ui.salePriceText = price.Amount("", size: 32);

        ui.useMergeJarBtn = AddJarButton(Icon.Jar, -90, out ui.jarCountBadge);
        ui.useMergeJarBtn.Node.MakeLessonTarget(GuideEventType.MiniGameMergeUserJar);
        ui.useSuperMergeJarBtn = AddJarButton(Icon.FullJar, 90, out ui.superJarCountBadge);
        ui.startMainGameBtn = board.AddButton("MergeSweety_more");
        ui.rewardBtn = board.Footer.Round(Icon.Gift, ColourRole.Theme, 96, 288, 16);
        ui.rewardBtnRedPointTip = ui.rewardBtn.Node.Badge();

        EventButtonController AddJarButton(string icon, float x, out RedPointItem count)
        {
            var jar = board.Footer.Box(150, 150, x, 20, icon);
            jar.Bubble(150);
            jar.Icon(icon, 112, 0, 2);
            count = jar.Badge(-18, -18, 50);
            return jar.MakeTappable();
        }
    }, hasCurrencyCounters: true);

    /// <summary>
    /// Puts the middle cell at the centre of the layer: (3, 3) is at (0, 0) and (0, 0) is at (-264,
    /// -264). The whole-number division hits the centre only for an odd side. GridPosAt reverses
    /// this formula, so change both together.
    /// </summary>
    static System.Numerics.Vector2 GetCellPosition(GridPos pos) => new((pos.x - CellsPerSide / 2) * CellSize, (pos.y - CellsPerSide / 2) * CellSize);
}

/// <summary>A sweet on the board, which can be tapped and dragged.</summary>
public sealed class MiniGameMergeCellItem : Component
{
    /// <summary>
    /// Each clip ends at scale 1, and "Tip" also at angle 0, so a sweet is back in its normal shape
    /// after any of them. They are played by name, so a renamed clip needs the same change where it
    /// is played.
    /// </summary>
    static readonly AnimationClip[] moves =
    [
        new AnimationClip("Select", .5f).Scale((0, 1), (.16f, 1.2f, Ease.OutQuad), (.5f, 1, Ease.OutBack)),
        new AnimationClip("Merge", .45f).Scale((0, .6f), (.18f, 1.34f, Ease.OutQuad), (.45f, 1, Ease.OutBack)),
        new AnimationClip("Tip", .7f).Rotate((0, 0), (.12f, -12), (.3f, 12), (.46f, -8), (.6f, 5), (.7f, 0)).Scale((0, 1), (.3f, 1.16f), (.7f, 1)),
        new AnimationClip("Appear", .5f).Scale((0, 0), (.35f, 1.15f, Ease.OutQuad), (.5f, 1)),
    ];

    public required Image icon { get; init; }
    public required Node selectImage { get; init; }
    public required RectUITriggerArea rectTriggerArea { get; init; }
    /// <summary>
    /// A blank placeholder until UpdateCellData sets the real sweet.
    /// </summary>
    public MiniGameMergeCellData Data { get; private set; } = new();

    public static MiniGameMergeCellItem Build(Node layer)
    {
        // Must equal CellSize of the board, which places the sweets and measures how near they are
        // for a merge.
        const float size = 88;
        var node = layer.Box(size, size, name: "Sweet");
        // Added before the face, so the glow lies behind the sweet.
        var select = node.Picture(PictureLibrary.GetOrAdd("sweet chosen", WidgetArt.Glow(size * 1.5f, new(0xFFFFE27A)))).Node;
        // The face takes no touches; the trigger area on the parent node handles them.
        var face = node.Box(size, size, name: "Face").Attach(new Image { TakesTouch = false });
        node.Animator.Add(moves).InitialClipName = "";
        return node.Attach(new MiniGameMergeCellItem { icon = face, selectImage = select, rectTriggerArea = node.Attach<RectUITriggerArea>() });
    }

    /// <summary>
    /// Pass the object that the board itself holds, not a lookalike: moves change its position in
    /// place, and hints find the sweet by comparing Data with the board's cells.
    /// </summary>
    public void UpdateCellData(MiniGameMergeCellData data)
    {
        Data = data;
        // The key contains line and level, so sweets of one kind share a picture, and a merged
        // sweet gets that of its new level.
        icon.Picture = PictureLibrary.GetOrAdd($"minimerge_line{data.cellContent.lineId}_level{data.cellContent.level}",
            Sweets.CreatePainting(data.cellContent.lineId, data.cellContent.level));
    }

    public void SetSelect(bool isSelected, bool withAnimation)
    {
        selectImage.Active = isSelected;
        if (isSelected && withAnimation) Node.Animator.Play("Select");
    }
}
