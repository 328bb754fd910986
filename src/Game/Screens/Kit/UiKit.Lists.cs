using System.Numerics;
using Coralby.Engine;

namespace Coralby.Game.Screens;

// Entries, and lists that hold many of them.
public static partial class UiKit
{
    /// <summary>An entry with an icon, a name and a line below it. Its right side is free for an amount, a button or a toggle.</summary>
    public static Cell Cell(this Node parent, string icon, string title, string subtitle = "", float width = 550, float height = 122, float x = 0,
        float y = 0)
    {
        var panel = parent.RaisedPanel(width, height, x, y);
        panel.Name = "Cell";
        var (left, middle) = (height * 1.15f, subtitle.Length > 0 ? height * .17f : 0);
        var room = Math.Min(width * .56f - height * .2f, width - left - 16);
        return panel.Attach(new Cell
        {
            Icon = panel.Icon(icon, height * .84f, height * .58f - width / 2),
            Title = panel.Heading(title, room, size: MathF.Round(height * .27f), x: left + (room - width) / 2, y: middle, align: Alignment.Left),
            Subtitle = panel.SmallText(subtitle, room, size: MathF.Round(height * .2f), x: left + (room - width) / 2, y: -height * .18f,
                align: Alignment.Left),
        });
    }

    /// <summary>A reward on a light background with its count at the foot.</summary>
    public static RewardCell Reward(this Node parent, float size = 150, float x = 0, float y = 0)
    {
        var panel = parent.RaisedPanel(size, size, x, y);
        panel.Name = "Reward";
        return panel.Attach(new RewardCell
        {
            Icon = panel.Icon(Game.Icon.Coin, size * .68f, 0, size * .1f),
            Count = panel.Amount("", size - 12, 0, size * -.33f, MathF.Round(size * .24f)),
        });
    }

    /// <summary>An area that scrolls. Add to its <c>Content</c>, which hangs from the upper edge.</summary>
    public static ScrollView ScrollView(this Node parent, float width, float height, float x = 0, float y = 0, bool isHorizontal = false)
    {
        var node = parent.Box(width, height, x, y, "Scroll");
        node.Attach<Mask>().Radius = 20;
        var view = node.Attach<ScrollView>();
        (view.Horizontal, view.Vertical) = (isHorizontal, !isHorizontal);
        return view;
    }

    /// <summary>Any number of rows, of which only the visible ones exist: fill it with <c>Show</c>.</summary>
    public static ListView List(this Node parent, float width, float height, float x = 0, float y = 0, float spacing = 14, bool isHorizontal = false)
    {
        var list = parent.ScrollView(width, height, x, y, isHorizontal).Node.Attach<ListView>();
        (list.Spacing, list.Padding) = (spacing, (8, 16));
        return list;
    }

    /// <summary>Any number of equal cells, several to a line. <c>Init</c> sets what fills them, <c>ShowList</c> shows them.</summary>
    public static CircleScrollViewBase Cells(this Node parent, float width, float height, int cellsPerLine, Vector2 cell, Func<Node,
        Component> template, float x = 0, float y = 0, float spacing = 14) =>
        parent.List(width, height, x, y).Node.Attach(new CircleScrollViewBase { m_CellStageObject = template, CellSize = cell, m_Row = cellsPerLine,
            m_Spacing = spacing });

    /// <summary>Pages side by side, one in view: a drag turns them. Fill it with <c>Show</c>.</summary>
    public static PageView Pages(this Node parent, float width, float height, float x = 0, float y = 0) =>
        parent.ScrollView(width, height, x, y, isHorizontal: true).Node.Attach<PageView>();
}
