using System.Globalization;
using Coralby.Engine;

namespace Coralby.Game.Screens;

partial class ClaimUI
{
    const int MostCells = 6, CellsInRow = 3;
    const float CellSize = 172, Gap = 14;

    // The cells pop up one after the other.
    static readonly Clip[] appear = [.. Enumerable.Range(1, MostCells).Select(static count =>
    {
        var clip = new Clip(string.Create(CultureInfo.InvariantCulture, $"Appear_{count}"), 0.5f);
        for (var i = 0; i < count; i++)
        {
            var start = i * 0.04f;
            clip.On($"Cell{i}").Active((0, false), (start, true)).Scale((start, 0.3f), (start + 0.28f, 1, Ease.OutBack));
        }
        return clip;
    })];

    readonly CommonrewardItemUI[] rewardsUIItem = new CommonrewardItemUI[MostCells];
    NormalButtonController claimBtn = null!;
    Clips anim = null!;

    public static ClaimUI Build(Node parent) =>
        Kit.Celebration<ClaimUI>(parent, 640, 650, "Claim_Title_Reward", (ui, body) =>
        {
            var rewards = body.Box(0, 0, 0, 54, "Rewards");
            ui.anim = rewards.Clips;
            ui.anim.First = "";
            ui.anim.Add(appear);
            for (var i = 0; i < MostCells; i++)
            {
                var cell = rewards.Box(CellSize, CellSize, name: $"Cell{i}").Reward(CellSize);
                ui.rewardsUIItem[i] = cell.Node.Attach(new CommonrewardItemUI { icon = cell.Icon, num = cell.Count });
            }
            ui.claimBtn = body.Bottom(130).Button("Claim_button", width: 340, height: 104, y: 16);
            ui.claimBtn.Node.Name = "Claim";
        }, rim: Role.Price);

    /// <summary>Rows of three, each in the middle.</summary>
    void Arrange()
    {
        var rows = (CellCount + CellsInRow - 1) / CellsInRow;
        for (var i = 0; i < CellCount; i++)
        {
            var row = i / CellsInRow;
            var inRow = Math.Min(CellsInRow, CellCount - row * CellsInRow);
            rewardsUIItem[i].Node.Parent!.Position = new((i % CellsInRow - (inRow - 1) / 2f) * (CellSize + Gap), ((rows - 1) / 2f - row) * (CellSize + Gap));
        }
    }
}
