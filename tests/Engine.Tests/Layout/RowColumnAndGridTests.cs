/*
 * Checks the sizes and positions that Row, Column and Grid give to their children. Each test
 * builds a small tree, lets a Step or LayOutNow arrange it, and compares the result with sums
 * written out from sizes, spacing and padding. World positions have their origin in the centre of
 * the screen and y points up. Later changes to the tree show what triggers a new layout and what
 * leaves the children alone.
 */
using System.Numerics;

namespace Coralby.Engine.Tests.Layout;

public class RowColumnAndGridTests
{
    static Vector2 TopLeftOf(Node node) => node.GetWorldCorners()[1];

    [Fact]
    public void Rows_in_a_column_fit_their_content_and_follow_changes()
    {
        using var fixture = new TestWorld();
        var column = fixture.World.Root.Add("Column").Place((0.5f, 1), (0, 0), (300, 0), pivot: (0.5f, 1));
        column.Attach(new Column { Spacing = 10, FitsHeightToContent = true, Padding = (0, 5, 0, 20) });
        // The odd anchor, offset and pivot are there to be overruled: the column must place the
        // row correctly whatever it was given.
        var row = column.Add("Row").Place((0, 0), (7, 7), (300, 1), pivot: (1, 0));
        row.Attach(new Row { Spacing = 4, FitsHeightToContent = true, Alignment = Alignment.Left });
        var tall = row.Add("Tall").Place(0, 0, 50, 60);
        var small = row.Add("Small").Place(0, 0, 50, 20);
        var last = column.Add("Last").Place(0, 0, 100, 30);
        fixture.Step();
        Assert.Equal(20 + 60 + 10 + 30 + 5, column.Height);
        // Small follows Tall's 50 units and a gap of 4. It is centred in a row 60 high, which puts
        // it 20 below the row's top, itself 20 below the screen edge at 667.
        Assert.Equal(new Vector2(-150 + 54, 667 - 20 - 20), TopLeftOf(small));
        Assert.Equal(new Vector2(-50, 667 - 90), TopLeftOf(last));

        tall.Active = false;
        // Without a Step, the inner row has to shrink from 60 to 20 before the column can add up
        // its height.
        column.LayOutNow();
        Assert.Equal(new Vector2(-150, 667 - 20), TopLeftOf(small));
        Assert.Equal(20 + 20 + 10 + 30 + 5, column.Height);
    }

    [Fact]
    public void A_row_does_not_realign_a_moved_child_until_its_content_changes()
    {
        using var fixture = new TestWorld();
        var row = fixture.World.Root.Add("Row").Place(0, 0, 300, 100);
        row.Attach<Row>();
        var cell = row.Add("Cell").Place(0, 0, 50, 50);
        fixture.Step();
        cell.Position = new(0, 80);
        fixture.Step(3);
        Assert.Equal(80, cell.Y);
        row.Add("Next").Place(0, 0, 50, 50);
        fixture.Step();
        // Two cells of 50 without a gap are centred around 0, so the first moves to -25 and loses
        // its shift of 80.
        Assert.Equal(new Vector2(-25, 0), cell.WorldPosition);
    }

    [Fact]
    public void A_grid_wraps_its_cells_by_column_count_or_by_width()
    {
        using var fixture = new TestWorld();
        var node = fixture.World.Root.Add("Grid").Place(0, 0, 330, 0);
        var grid = node.Attach(new Grid { Spacing = new(10, 20), FitsHeightToContent = true, Alignment = Alignment.Upper });
        for (var i = 0; i < 7; i++) node.Add($"{i}").Place(0, 0, 100, 50);
        fixture.Step();
        Assert.Equal(3 * 50 + 2 * 20, node.Height);
        // Three cells and two gaps take 320 of the 330 units, so cell 6 opens the third row, 140
        // below the top at 95.
        Assert.Equal(new Vector2(-160, 95 - 140), TopLeftOf(node.Find("6")!));
        grid.Columns = 2;
        fixture.Step();
        Assert.Equal(4 * 50 + 3 * 20, node.Height);
        Assert.Equal(new Vector2(5, 130 - 70), TopLeftOf(node.Find("3")!));

        (grid.Columns, grid.Spacing) = (0, Vector2.Zero);
        // Cells without width or gaps would divide by zero when columns are counted by width. They
        // all have to end up in one row.
        foreach (var cell in node.Children) cell.Size = new(0, 50);
        fixture.Step();
        Assert.Equal(50, node.Height);
    }
}
