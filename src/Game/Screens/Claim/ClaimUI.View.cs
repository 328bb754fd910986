/*
 * Builds the claim window and arranges its cells. Build creates all six cells, the claim button
 * and one appearance clip per possible number of rewards. When data arrives, SetRewards hides the
 * cells, fills those it needs and calls Arrange; StartShowRewardAni then plays the clip for that
 * number, which makes the cells visible again. BuildWithChest adds the layer without which no
 * chest is shown.
 */
using Coralby.Engine;
using Coralby.Game.Effects;

namespace Coralby.Game.Screens;

partial class ClaimUI
{
    const int MaxCells = 6, CellsPerRow = 3;
    const float Width = 640, Height = 726, HeightWithOneRow = 600, CellSize = 172, CellGap = 14;

    // The cells pop up one after the other.
    static readonly AnimationClip[] appearClips = [.. Enumerable.Range(1, MaxCells).Select(static count =>
    {
        // Both here and in StartShowRewardAni the name comes from the count, so the two must use
        // the same method. The last of six cells starts at 0.2 and ends at 0.48, just within the
        // clip's 0.5 seconds; more cells or a longer delay need a longer clip.
        var clip = new AnimationClip(CommonAnimalName.GetRewardAppearAniNameByCount(count), 0.5f);
        for (var i = 0; i < count; i++)
        {
            var start = i * 0.04f;
            clip.AnimateNode($"Cell{i}").SetActive((0, false), (start, true)).Scale((start, 0.3f), (start + 0.28f, 1, Ease.OutBack));
        }
        return clip;
    })];

    readonly CommonrewardItemUI[] rewardsUIItem = new CommonrewardItemUI[MaxCells];
    NormalButtonController claimBtn = null!;
    AnimationPlayer anim = null!;
    Node? openChestLayer;

    public static ClaimUI Build(Node parent) => UiKit.BuildCelebration<ClaimUI>(parent, Width, Height, "Claim_Title_Reward", (ui, body) =>
    {
        var rewards = body.Box(0, 0, 0, 62, "Rewards");
        ui.anim = rewards.Animator;
        ui.anim.InitialClipName = "";
        ui.anim.Add(appearClips);
        for (var i = 0; i < MaxCells; i++)
        {
            // The node name must match the path in appearClips.
            var cell = rewards.Box(CellSize, CellSize, name: $"Cell{i}").Reward(CellSize);
            // The icon is set in the initializer because Created reads its position.
            ui.rewardsUIItem[i] = cell.Node.Attach(new CommonrewardItemUI { icon = cell.Icon, num = cell.Count });
        }
        var foot = body.Bottom(130);
        ui.claimBtn = foot.Button("Claim_button", width: 340, height: 104, y: 15);
        ui.claimBtn.Node.Name = "Claim";
    }, rimRole: ColourRole.Price);

    /// <summary>Builds the window with a place for a chest on top of its panel.</summary>
    public static ClaimUI BuildWithChest(Node parent)
    {
        var ui = Build(parent);
        ui.openChestLayer = ui.Node.Find("Panel")!.Add("Chest").Place((0.5f, 1), (0, 170), (0, 0));
        ui.openChestLayer.Scale = new(2);
        return ui;
    }

    /// <summary>Arranges the rewards in one or two centred rows. If there are few, they are larger.</summary>
    void Arrange()
    {
        // Up to three rewards share a row; more are split over two, with the odd one in the upper
        // row: 5 gives 3 columns and 2 rows. With no rewards, columns is 0, and the checks and the
        // empty loop avoid dividing by it.
        var columns = CellCount <= CellsPerRow ? CellCount : (CellCount + 1) / 2;
        var rows = columns == 0 ? 0 : (CellCount + columns - 1) / columns;
        for (var i = 0; i < CellCount; i++)
        {
            var row = i / columns;
            // A shorter last row is centred by its own length: with 5 rewards, its two cells lie
            // at -93 and 93, half of the 186 between cell centres.
            var inRow = Math.Min(columns, CellCount - row * columns);
            rewardsUIItem[i].Node.Parent!.Position = new((i % columns - (inRow - 1) / 2f) * (CellSize + CellGap),
                ((rows - 1) / 2f - row) * (CellSize + CellGap));
        }
        Node.Find("Panel")!.Height = rows == 1 ? HeightWithOneRow : Height;
        // Scales the whole group, so the clips can still scale each cell from 0.3 to 1. Two
        // rewards get 1.4, four get 1.08.
        anim.Node.Scale = new(columns switch { 1 => 1.6f, 2 when rows == 1 => 1.4f, 2 => 1.08f, _ => 1 });
    }
}
