using System.Numerics;
using Coralby.Engine;

namespace Coralby.Game.Screens;

partial class CircleScrollViewBase
{
    /// <summary>Refills one cell, if it is visible.</summary>
    public void UpdateCell(int index)
    {
        if (CellAt(index) is { } cell) m_FuncCallBackFunc(cell, index);
    }

    public void SetCanScroll(bool canScroll) => List.View.IsOn = canScroll;

    /// <summary>Scrolls a horizontal list so that a point is at the left edge.</summary>
    public void ScrollTo(Vector2 point) => List.View.Offset = new(point.X, 0);
}
