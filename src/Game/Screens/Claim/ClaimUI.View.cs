using System.Globalization;
using Coralby.Engine;
using Coralby.Game.Art;
using SkiaSharp;

namespace Coralby.Game.Screens;

partial class ClaimUI
{
    const int MostCells = 6, CellsInRow = 3;
    const float CellSize = 176, Gap = 14;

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
    EventButtonController claimBtn = null!;
    Text title = null!;

    public static ClaimUI Build(Node parent)
    {
        var (window, panel) = DialogParts.Popup<ClaimUI>(parent, 640, 640);
        panel.Get<Image>()!.Picture = Pictures.Of("claim panel", Ui.Panel(400, 300, Palette.Gold, 44, 14));
        var ribbon = panel.Add("Ribbon").Place((0.5f, 1), (0, 6), (480, 96));
        ribbon.Attach<Image>().Picture = Pictures.Of("claim ribbon", Ui.Ribbon(480, 96, Palette.Coral));
        window.title = DialogParts.Label(ribbon.Add("Title").Fill(24, 0, 24, 8), 50, SKColors.White);
        window.title.Fit(50, 26);
        window.title.Look = TextLook.Outlined(Ui.Outline(Palette.Coral));

        var rewards = panel.Add("Rewards").Place((0.5f, 0.5f), (0, 46), (3 * CellSize + 2 * Gap, 2 * CellSize + Gap));
        rewards.Clips.First = "";
        rewards.Clips.Add(appear);
        for (var i = 0; i < MostCells; i++) window.rewardsUIItem[i] = AddCell(rewards, i);

        window.claimBtn = DialogParts.Button<EventButtonController>(panel, "Claim", Palette.Leaf, new(0, 98), 340, "PlayerLevelReward_ClaimBtn");
        return window;
    }

    static CommonrewardItemUI AddCell(Node parent, int index)
    {
        var place = parent.Add($"Cell{index}").Place(0, 0, CellSize, CellSize);
        var node = place.Add("Reward").Fill();
        node.Attach<Image>().Picture = Pictures.Of("row", Ui.Row(300, 110));
        var cell = node.Attach<CommonrewardItemUI>();
        cell.icon = node.Add("Icon").Place(0, 20, 108, 108).Attach<Image>();
        cell.num = DialogParts.Label(node.Add("Count").Place((0.5f, 0), (0, 34), (CellSize - 16, 44)), 38);
        return cell;
    }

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
