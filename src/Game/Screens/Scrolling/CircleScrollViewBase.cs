using System.Globalization;
using System.Numerics;
using Coralby.Engine;

namespace Coralby.Game.Screens;

public enum CircleScrollView_Direction { Horizontal, Vertical }

/// <summary>A scrolling list of equal cells, with several in each line. Only visible cells exist. Cell numbers are 1-based.</summary>
public partial class CircleScrollViewBase : Component
{
    /// <summary>Fraction of the scroll range at each end in which that end's arrow is hidden, and minimum overflow for showing arrows.</summary>
    const float EdgeTolerance = 0.1f, MinOverflowForArrows = 10;

    /// <summary>One line of cells.</summary>
    protected sealed class CellLine : Component
    {
        public List<Component> Cells { get; } = [];
    }

    Action<Component, int> m_FuncCallBackFunc = static (_, _) => { };

    public CircleScrollView_Direction m_Direction { get; init; } = CircleScrollView_Direction.Vertical;

    /// <summary>Builds a cell.</summary>
    public required Func<Node, Component> m_CellStageObject { get; init; }

    public required Vector2 CellSize { get; init; }

    /// <summary>Number of cells in a line.</summary>
    public int m_Row { get; init; } = 1;

    /// <summary>The distance between cells, and between lines.</summary>
    public float m_Spacing { get; init; }

    /// <summary>The arrow at the start of the list, shown while there is more in that direction.</summary>
    public Node? m_PointingFirstArrow { get; init; }

    /// <summary>The arrow at the end of the list, shown while there is more in that direction.</summary>
    public Node? m_PointingEndArrow { get; init; }

    public ListView List => field ??= Node.GetOrAttach<ListView>();

    /// <summary>Sets the callback that fills a cell, given its 1-based number.</summary>
    public void Init(Action<Component, int> fillCell) => m_FuncCallBackFunc = fillCell;

    /// <summary>Shows this many cells. If the number hasn't changed, the list keeps its scroll position.</summary>
    public virtual void ShowList(int count)
    {
        var part = count == m_MaxCount ? List.ScrollPosition : 0;
        m_MaxCount = count;
        List.Spacing = m_Spacing;
        List.Show((count + m_Row - 1) / m_Row, index => IsHorizontal ? GetCellSize(index).X : GetCellSize(index).Y, FillCellLine, part);
        ShowArrows();
    }

    /// <summary>Refills the visible cells.</summary>
    public void UpdateList() => List.Refresh();

    /// <summary>Returns the cell with this 1-based number; null if it isn't visible.</summary>
    public Component? CellAt(int index) =>
        index > 0 && index <= m_MaxCount ? List.GetRow<CellLine>((index - 1) / m_Row)?.Cells[(index - 1) % m_Row] : null;

    /// <summary>The number of cells in the list; -1 before it is first shown.</summary>
    protected int m_MaxCount { get; private set; } = -1;

    protected override void Created()
    {
        (List.View.Horizontal, List.View.Vertical) = (IsHorizontal, !IsHorizontal);
        List.View.Moved += ShowArrows;
    }

    protected virtual Vector2 GetCellSize(int lineIndex) => CellSize;

    protected virtual CellLine ReuseOrBuildCellLine(int index) => List.TakeReusableRow(BuildCellLine);

    protected CellLine BuildCellLine(Node parent, Func<Node, Component> template, Vector2 size)
    {
        var across = new Vector2(IsHorizontal ? 0 : 1, IsHorizontal ? -1 : 0);
        var step = across * (size + new Vector2(m_Spacing));
        var line = parent.Add("Line").Place(0, 0, size.X + Math.Abs(step.X) * (m_Row - 1),
            size.Y + Math.Abs(step.Y) * (m_Row - 1)).Attach<CellLine>();
        for (var i = 0; i < m_Row; i++)
        {
            var cell = template(line.Node);
            cell.Node.Place(step.X * (i - (m_Row - 1) / 2f), step.Y * (i - (m_Row - 1) / 2f), size.X, size.Y);
            line.Cells.Add(cell);
        }
        return line;
    }

    bool IsHorizontal => m_Direction == CircleScrollView_Direction.Horizontal;

    CellLine BuildCellLine(Node parent) => BuildCellLine(parent, m_CellStageObject, CellSize);

    Component FillCellLine(int index)
    {
        var line = ReuseOrBuildCellLine(index);
        for (var i = 0; i < m_Row; i++)
        {
            var (cell, number) = (line.Cells[i], index * m_Row + i);
            cell.Node.Active = number < m_MaxCount;
            if (!cell.Node.Active) continue;
            cell.Node.Name = number.ToString(CultureInfo.InvariantCulture);
            m_FuncCallBackFunc(cell, number + 1);
        }
        return line;
    }

    void ShowArrows()
    {
        var hidden = IsHorizontal ? List.View.MaxOffset.X : List.View.MaxOffset.Y;
        if (m_PointingFirstArrow != null) m_PointingFirstArrow.Active = hidden >= MinOverflowForArrows && List.ScrollPosition > EdgeTolerance;
        if (m_PointingEndArrow != null) m_PointingEndArrow.Active = hidden >= MinOverflowForArrows && List.ScrollPosition < 1 - EdgeTolerance;
    }
}
