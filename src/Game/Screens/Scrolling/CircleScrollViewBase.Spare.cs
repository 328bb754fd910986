using System.Numerics;
using Coralby.Engine;

namespace Coralby.Game.Screens;

// The game doesn't use these members.
partial class CircleScrollViewBase
{
    /// <summary>Fills one cell again, if it is in view.</summary>
    public void UpdateCell(int index)
    {
        if (CellAt(index) is { } cell) m_FuncCallBackFunc(cell, index);
    }

    public void SetCanScroll(bool canScroll) => List.View.IsOn = canScroll;

    /// <summary>Brings a point of a horizontal list to the left edge.</summary>
    public void ScrollTo(Vector2 point) => List.View.Offset = new(point.X, 0);
}
