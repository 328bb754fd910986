using System.Numerics;
using Coralby.Engine;

namespace Coralby.Game.Screens;

/// <summary>A list in a single line whose first and last cells have templates and sizes of their own. Shows nothing for fewer than two cells.</summary>
public sealed class CircleScrollViewCustomStartEnd : CircleScrollViewBase
{
    enum CellType { StartCell, CenterCell, EndCell }

    public required Func<Node, Component> m_StartCellTemplate { get; init; }
    public required Vector2 StartCellSize { get; init; }
    public required Func<Node, Component> m_EndCellTemplate { get; init; }
    public required Vector2 EndCellSize { get; init; }

    public override void ShowList(int count) => base.ShowList(count < 2 ? 0 : count);

    protected override Vector2 GetCellSize(int line) => GetCellType(line) switch
    {
        CellType.StartCell => StartCellSize,
        CellType.EndCell => EndCellSize,
        _ => CellSize,
    };

    protected override Line TakeLine(int index) => GetCellType(index) switch
    {
        CellType.StartCell => List.TakeRow(MakeStartLine),
        CellType.EndCell => List.TakeRow(MakeEndLine),
        _ => base.TakeLine(index),
    };

    CellType GetCellType(int index) => index == 0 ? CellType.StartCell : index == m_MaxCount - 1 ? CellType.EndCell : CellType.CenterCell;

    Line MakeStartLine(Node parent) => MakeLine(parent, m_StartCellTemplate, StartCellSize);

    Line MakeEndLine(Node parent) => MakeLine(parent, m_EndCellTemplate, EndCellSize);
}
