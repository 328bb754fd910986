using System.Globalization;
using System.Numerics;
using Coralby.Engine;

namespace Coralby.Game.Screens;

/// <summary>Any number of equal cells, some of them in each line, of which only those in view exist. Cells count from 1.</summary>
public sealed class CircleScrollViewBase : Component
{
    /// <summary>Where an arrow goes, as a part of the way; and how much must be hidden for arrows to make sense.</summary>
    const float NearEdge = 0.1f, LeastHidden = 10;

    /// <summary>One line of cells.</summary>
    sealed class Line : Component
    {
        public List<Component> Cells { get; } = [];
    }

    Action<Component, int> fill = static (_, _) => { };
    int m_MaxCount = -1;

    /// <summary>Builds a cell.</summary>
    public required Func<Node, Component> CellTemplate { get; init; }

    public required Vector2 CellSize { get; init; }

    /// <summary>Cells in a line.</summary>
    public int m_Row { get; init; } = 1;

    /// <summary>Between cells and between lines.</summary>
    public float m_Spacing { get; init; }

    /// <summary>Shown while there is more in that direction.</summary>
    public Node? m_PointingFirstArrow { get; init; }

    /// <inheritdoc cref="m_PointingFirstArrow"/>
    public Node? m_PointingEndArrow { get; init; }

    public List List => field ??= Node.GetOrAttach<List>();

    /// <summary>Takes who fills a cell.</summary>
    public void Init(Action<Component, int> fill) => this.fill = fill;

    /// <summary>Shows so many cells. As long as their number stays the same, so does the place.</summary>
    public void ShowList(int count)
    {
        var part = count == m_MaxCount ? List.Part : 0;
        m_MaxCount = count;
        List.Spacing = m_Spacing;
        List.Show((count + m_Row - 1) / m_Row, _ => IsHorizontal ? CellSize.X : CellSize.Y, ShowLine, part);
        ShowArrows();
    }

    /// <summary>Fills the cells in view anew.</summary>
    public void UpdateList() => List.Refresh();

    /// <summary>The same for one cell, if it is in view.</summary>
    public void UpdateCell(int index)
    {
        if (CellAt(index) is { } cell) fill(cell, index);
    }

    /// <summary>The cell of that number, if it is in view.</summary>
    public Component? CellAt(int index) =>
        index > 0 && index <= m_MaxCount ? List.RowAt<Line>((index - 1) / m_Row)?.Cells[(index - 1) % m_Row] : null;

    public void SetCanScroll(bool canScroll) => List.View.On = canScroll;

    protected override void Created() => List.View.Moved += ShowArrows;

    bool IsHorizontal => List.View is { Horizontal: true, Vertical: false };

    Component ShowLine(int index)
    {
        var line = List.Take(MakeLine);
        for (var i = 0; i < m_Row; i++)
        {
            var (cell, number) = (line.Cells[i], index * m_Row + i);
            cell.Node.Active = number < m_MaxCount;
            if (!cell.Node.Active) continue;
            cell.Node.Name = number.ToString(CultureInfo.InvariantCulture);
            fill(cell, number + 1);
        }
        return line;
    }

    Line MakeLine(Node parent)
    {
        var across = new Vector2(IsHorizontal ? 0 : 1, IsHorizontal ? -1 : 0);
        var step = across * (CellSize + new Vector2(m_Spacing));
        var line = parent.Add("Line").Place(0, 0, CellSize.X + Math.Abs(step.X) * (m_Row - 1), CellSize.Y + Math.Abs(step.Y) * (m_Row - 1)).Attach<Line>();
        for (var i = 0; i < m_Row; i++)
        {
            var cell = CellTemplate(line.Node);
            cell.Node.Place(step.X * (i - (m_Row - 1) / 2f), step.Y * (i - (m_Row - 1) / 2f), CellSize.X, CellSize.Y);
            line.Cells.Add(cell);
        }
        return line;
    }

    void ShowArrows()
    {
        var hidden = IsHorizontal ? List.View.Range.X : List.View.Range.Y;
        if (m_PointingFirstArrow != null) m_PointingFirstArrow.Active = hidden >= LeastHidden && List.Part > NearEdge;
        if (m_PointingEndArrow != null) m_PointingEndArrow.Active = hidden >= LeastHidden && List.Part < 1 - NearEdge;
    }
}
