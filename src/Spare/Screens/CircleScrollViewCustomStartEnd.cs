/*
 * Chooses the template and size of each line by its index. GetCellType sorts the index into first,
 * last or centre, and both GetCellSize and ReuseOrBuildCellLine follow it, so a line's size
 * matches its template. Centre lines use the base class's cells.
 */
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

    /// <summary>
    /// A lone cell would be first and last at once, so a count of 1 is passed on as 0.
    /// </summary>
    public override void ShowList(int count) => base.ShowList(count < 2 ? 0 : count);

    protected override Vector2 GetCellSize(int lineIndex) => GetCellType(lineIndex) switch
    {
        CellType.StartCell => StartCellSize,
        CellType.EndCell => EndCellSize,
        _ => CellSize,
    };

    protected override CellLine ReuseOrBuildCellLine(int index) => GetCellType(index) switch
    {
        CellType.StartCell => List.TakeReusableRow(BuildStartLine),
        CellType.EndCell => List.TakeReusableRow(BuildEndLine),
        _ => base.ReuseOrBuildCellLine(index),
    };

    /// <summary>
    /// With m_MaxCount at 5, index 0 is the start, 1 to 3 are centre and 4 is the end.
    /// </summary>
    CellType GetCellType(int index) => index == 0 ? CellType.StartCell : index == m_MaxCount - 1 ? CellType.EndCell : CellType.CenterCell;

    CellLine BuildStartLine(Node parent) => BuildCellLine(parent, m_StartCellTemplate, StartCellSize);

    CellLine BuildEndLine(Node parent) => BuildCellLine(parent, m_EndCellTemplate, EndCellSize);
}
