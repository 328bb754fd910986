/*
 * Holds two fixed cells and fills them from one inner list of dataList. The list view reuses rows,
 * so SetData must reset both cells.
 */
using Coralby.Engine;
using Coralby.Game.Screens;

namespace Coralby.Game.Aquarium;

/// <summary>A row of two tanks in the list.</summary>
public sealed class AquariumListRowView : Component
{
    public required AquariumListItemCellView[] Cells { get; init; }

    public static AquariumListRowView Build(Node parent)
    {
        var row = parent.Box(738, 500, name: "Row");
        return row.Attach(new AquariumListRowView { Cells = [AquariumListItemCellView.Build(row, -180), AquariumListItemCellView.Build(row, 180)] });
    }

    public void SetData(List<AquariumListItemData> tanks, AquariumListUIData data)
    {
        for (var i = 0; i < Cells.Length; i++)
        {
            // With one tank, the cell at index 1 is hidden and keeps its old data.
            Cells[i].Node.Active = i < tanks.Count;
            if (i < tanks.Count) Cells[i].SetData(tanks[i], data);
        }
    }
}
