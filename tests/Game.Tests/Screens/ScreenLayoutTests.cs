/*
 * Checks lists and screen-fitting components against positions and sizes that can be worked out by
 * hand. Nodes are built directly under the root of a world without game windows. List tests
 * configure cell factories and sizes first, then call ShowList and scroll, drag or tap. Fitting
 * tests attach a component, then resize the window or the parent and compare the outcome. Numbers
 * of cells and reported pages start at 1.
 */
using System.Numerics;
using Coralby.Engine;
using Coralby.Game.Screens;

namespace Coralby.Game.Tests.Screens;

public sealed class ScreenLayoutTests : IDisposable
{
    readonly TestPlay play = new(static world => world.Sounds.Library = Game.Sounds.SoundCatalogue.Library);

    public void Dispose() => play.Dispose();

    /// <summary>
    /// An empty component, because the factories must return a Component and a bare node isn't one.
    /// </summary>
    sealed class Cell : Component;

    [Fact]
    public void Pages_turn_by_drag_and_arrow_one_at_a_time()
    {
        var shown = new List<int>();
        var node = play.World.Root.Add("Pages").Place(0, 0, 400, 300);
        Button AddArrow(string name, float x) => play.World.Root.Add(name).Place(x, -300, 60, 60).Attach<Button>();
        var pages = node.Attach(new CircleScrollViewPage
        {
            m_CellStageObject = parent => parent.Add("Cell").Place(0, 0, 10, 10).Attach<Cell>(),
            m_FirstArrowBtn = AddArrow("First", -100), m_EndArrowBtn = AddArrow("End", 100),
            m_ObjNavigation = play.World.Root.Add("Dots").Place(0, -400, 0, 0),
        });
        pages.Init((_, _) => { }, shown.Add);
        pages.ShowList(3);
        play.Step(0.5);
        // Arrows are hidden by scaling them to 0. On the first page there is nothing to go back
        // to, so First is 0 and End is 1.
        Assert.Equal((0, 1), (pages.m_FirstArrowBtn!.Node.Scale.X, pages.m_EndArrowBtn!.Node.Scale.X));
        // Two taps without a Step between them, then a drag to the left, ask three times to go on,
        // although just two pages remain. Pages 1, 2 and 3 must still be reported once each, the
        // first of them by ShowList.
        play.Tap("End");
        play.Tap("End");
        play.Step(1);
        play.Drag(node, new Vector2(-150, 0));
        play.Step(1);
        Assert.Equal([1, 2, 3], shown);
        Assert.Equal((1, 0), (pages.m_FirstArrowBtn.Node.Scale.X, pages.m_EndArrowBtn.Node.Scale.X));
        // The dot of the current page is opaque and the others are at 0.2. Rounding removes float
        // noise before the comparison.
        Assert.Equal([0.2f, 0.2f, 1], play.Find("Dots").FindAll<PagePointController>().Select(dot => MathF.Round(dot.point!.Alpha, 1)));
    }

    [Fact]
    public void Cells_of_a_grid_are_filled_as_they_come_into_view_and_reused()
    {
        var made = 0;
        // The view holds exactly two rows of three: 3 * 100 + 2 * 10 = 320 wide and 2 * 80 + 10 =
        // 170 high. That is why ShowList(10) fills cells 1 to 6, at once and without a Step.
        var node = play.World.Root.Add("Cells").Place(0, 0, 320, 170);
        node.Attach<ListView>();
        var cells = node.Attach(new CircleScrollViewBase
        {
            CellSize = new(100, 80), m_Row = 3, m_Spacing = 10, m_PointingEndArrow = play.World.Root.Add("More"),
            m_CellStageObject = parent =>
            {
                made++;
                return parent.Add("Cell").Place(0, 0, 10, 10).Attach<Cell>();
            },
        });
        var filled = new List<int>();
        cells.Init((_, number) => filled.Add(number));
        cells.ShowList(10);
        Assert.Equal([1, 2, 3, 4, 5, 6], filled);
        // Ten cells in rows of three need four rows: 4 * 80 + 3 * 10 = 350.
        Assert.Equal(350, cells.List.View.Content.Height);
        // Cell 5 is the middle one of the second row, so it lies one column to the right of cell 1
        // (100 + 10) and one row below it (80 + 10, negative because Y grows upwards).
        Assert.Equal(new Vector2(110, -90), GetPosition(cells.CellAt(5)!) - GetPosition(cells.CellAt(1)!));
        Assert.True(cells.m_PointingEndArrow!.Active);

        cells.List.ScrollPosition = 1;
        play.Step();
        Assert.Contains(10, filled);
        // The last row contains cell 10 alone. Its two spare cells stay in the row but are
        // inactive, so they can be reused.
        Assert.Equal([true, false, false], cells.CellAt(10)!.Node.Parent!.Children.Select(cell => cell.Active));
        Assert.False(cells.m_PointingEndArrow.Active);
        cells.ShowList(10);
        // Showing the list again with the same count must not throw the player back to the top.
        Assert.Equal(1, cells.List.ScrollPosition);
        // Jumps between both ends. Six cells are needed at the start and 12 would fill all four
        // rows, so a list that made new cells at every jump would soon exceed the range.
        for (var i = 0; i < 5; i++) cells.List.ScrollPosition = i % 2;
        Assert.InRange(made, 6, 12);

        static Vector2 GetPosition(Component cell) => cell.Node.WorldPosition;
    }

    [Fact]
    public void A_list_may_have_special_first_and_last_cells()
    {
        static Func<Node, Component> CreateCellFactory(string name) => parent => parent.Add(name).Attach<Cell>();
        var node = play.World.Root.Add("Cells").Place(0, 0, 100, 200);
        var cells = node.Attach(new CircleScrollViewCustomStartEnd
        {
            m_CellStageObject = CreateCellFactory("Centre"), CellSize = new(100, 50), m_StartCellTemplate = CreateCellFactory("Start"),
            StartCellSize = new(100, 90),
            m_EndCellTemplate = CreateCellFactory("End"), EndCellSize = new(100, 70),
        });
        cells.ShowList(6);
        Assert.Equal(90 + 4 * 50 + 70, cells.List.View.Content.Height);
        // The view is 200 high and the first three cells take 90 + 50 + 50 = 190, so a fourth is
        // partly visible and must exist as well.
        Assert.Equal([90, 50, 50, 50], Enumerable.Range(1, 4).Select(number => cells.CellAt(number)!.Node.Height));
        cells.List.ScrollPosition = 1;
        // At the end, the view covers 160 to 360 of the content. The start cell ends at 90, so it
        // has been given up, while cell 6 has the height of the end cell.
        Assert.Equal((null, 70), (cells.CellAt(1), cells.CellAt(6)!.Node.Height));
        cells.ShowList(1);
        Assert.Null(cells.CellAt(1));
    }

    [Theory]
    [InlineData(750, 1334)]
    [InlineData(1600, 900)]
    [InlineData(400, 1600)]
    public void Backgrounds_cover_the_canvas_of_every_window(float width, float height)
    {
        var square = play.World.Root.Add("Square").Place(0, 0, 10, 10);
        var item = play.World.Root.Add("Item").Place(0, 0, 750, 1334);
        square.Attach<ScreenAdaptImage>();
        item.Attach<ScreenAdaptObject>();
        var panel = play.World.Root.Add("Panel").Place(0, 0, 10, 10);
        panel.Attach<SafeAdaptForScale>();
        var piece = play.World.Root.Add("Piece").Place(0, 0, 750, 1334);
        piece.Attach<ScreenBgItemAdapter>();
        // The components were attached before this call and no Step follows, so they have to
        // respond to the resize immediately.
        play.World.Screen.Resize(width, height);
        Assert.True(piece.Width * piece.Scale.X >= play.World.Screen.WindowSize.X - 0.01f);
        var canvas = play.World.Screen.Size;
        // Size times scale is compared because a component may enlarge its node by either. The
        // piece above is measured against the window's width alone, these three against both sides
        // of the canvas. The 0.01 allows for rounding.
        Assert.All(new[] { square, item, panel },
            node => Assert.True(node.Width * node.Scale.X >= canvas.X && node.Height * node.Scale.Y >= canvas.Y - 0.01f));
    }

    [Fact]
    public void A_small_image_keeps_its_relative_size_and_place_in_its_parent()
    {
        var parent = play.World.Root.Add("Parent").Place(0, 0, 400, 200);
        var thing = parent.Add("Thing").Place(100, 50, 40, 20);
        // SetAnchors must run while the parent still has its first size, as that fixes the
        // proportions: 100 of 400 is a quarter and 40 of 400 a tenth. In a parent 800 wide, this
        // gives 200 and 80.
        thing.Attach<ScreenAdaptLittleImage>().SetAnchors();
        parent.Size = new(800, 400);
        Assert.True(Vector2.Distance(new(200, 100), thing.LocalPosition) < 0.01f);
        Assert.True(Vector2.Distance(new(80, 40), thing.Size) < 0.01f);
    }
}
