using System.Numerics;
using Coralby.Engine;

namespace Coralby.Game.Screens;

// Adds lists and their entries.
public static partial class UiKit
{
    /// <summary>Adds a list entry with an icon, a title and a subtitle. Its right side is free for an amount, a button or a toggle.</summary>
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

    /// <summary>Adds a reward on a light panel, with its count at the bottom.</summary>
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

    /// <summary>Adds a scrolling area. Its items go into <c>Content</c>, which begins at the upper or the left edge.</summary>
    public static ScrollView ScrollView(this Node parent, float width, float height, float x = 0, float y = 0, bool isHorizontal = false)
    {
        var node = parent.Box(width, height, x, y, "Scroll");
        node.Attach<Mask>().Radius = 20;
        var view = node.Attach<ScrollView>();
        (view.Horizontal, view.Vertical) = (isHorizontal, !isHorizontal);
        return view;
    }

    /// <summary>Adds a list that builds only its visible rows. <c>Show</c> fills it.</summary>
    public static ListView List(this Node parent, float width, float height, float x = 0, float y = 0, float spacing = 14, bool isHorizontal = false)
    {
        var list = parent.ScrollView(width, height, x, y, isHorizontal).Node.Attach<ListView>();
        (list.Spacing, list.Padding) = (spacing, (8, 16));
        return list;
    }

    /// <summary>Adds a scrolling grid of equal cells. <c>Init</c> sets the callback that fills a cell, <c>ShowList</c> shows the cells.</summary>
    public static CircleScrollViewBase Cells(this Node parent, float width, float height, int cellsPerLine, Vector2 cell, Func<Node,
        Component> template, float x = 0, float y = 0, float spacing = 14) =>
        parent.List(width, height, x, y).Node.Attach(new CircleScrollViewBase { m_CellStageObject = template, CellSize = cell, m_Row = cellsPerLine,
            m_Spacing = spacing });

    /// <summary>Adds pages side by side, one visible at a time; a drag turns them. <c>Show</c> fills them.</summary>
    public static PageView Pages(this Node parent, float width, float height, float x = 0, float y = 0) =>
        parent.ScrollView(width, height, x, y, isHorizontal: true).Node.Attach<PageView>();
}
