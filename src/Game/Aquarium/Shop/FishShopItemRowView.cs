/*
 * Lays out one list row of fixed cells and fills it with a chunk of fish. The shop's list reuses
 * rows, so SetData sets each cell's visibility again.
 */
using Coralby.Engine;
using Coralby.Game.Screens;

namespace Coralby.Game.Aquarium;

/// <summary>A row of three fish in the shop.</summary>
public sealed class FishShopItemRowView : Component
{
    public const int ROW_COUNT = 3;

    const float CellWidth = 240;

    public required FishShopItemCellView[] Cells { get; init; }

    public static FishShopItemRowView Build(Node parent)
    {
        var row = parent.Box(738, 310, name: "Row");
        // The range gives -1, 0 and 1, so the cells are centred at -240, 0 and 240.
        return row.Attach(new FishShopItemRowView { Cells = [.. Enumerable.Range(-1, ROW_COUNT).Select(i =>
            FishShopItemCellView.Build(row, i * CellWidth))] });
    }

    public void SetData(IReadOnlyList<FishShopItemData> items, FishShopItemDelegates delegates)
    {
        for (var i = 0; i < ROW_COUNT; i++)
        {
            Cells[i].Node.Active = i < items.Count;
            if (i < items.Count) Cells[i].SetData(items[i], delegates);
        }
    }

    /// <summary>Highlights the new fish of the row. Returns whether there are any.</summary>
    public bool HighlightNewFish()
    {
        var isNew = false;
        // The |= has no short circuit, so later cells are still highlighted after one was new.
        // Hidden cells are skipped, as they may hold an earlier row's fish.
        foreach (var cell in Cells) isNew |= cell.Node.Active && cell.HighlightIfNew();
        return isNew;
    }
}
