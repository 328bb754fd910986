/*
 * Lays out children in two passes over the same list: the first measures, the second places.
 * Between them PlaceContent may resize the node and returns the content's upper left corner, from
 * which y falls downwards. Both passes must skip the same children, or the places no longer match
 * the measured size. Setters go through Set, which clears the stored hash so that the next check
 * arranges again.
 */
using System.Numerics;

namespace Coralby.Engine;

/// <summary>Arranges its children side by side.</summary>
public sealed class Row : ChildLayout
{
    public float Spacing { get; set => Set(ref field, value); }

    protected override void Arrange()
    {
        // Starting one gap below zero leaves gaps only between children: widths 10 and 20 with
        // spacing 5 give -5 + 15 + 25 = 35.
        var (total, height) = (-Spacing, 0f);
        foreach (var child in Node.Children)
        {
            if (!TakesSpace(child)) continue;
            total += child.Width + Spacing;
            height = Math.Max(height, child.Height);
        }
        var at = PlaceContent(new(Math.Max(0, total), height));
        foreach (var child in Node.Children)
        {
            if (!TakesSpace(child)) continue;
            // Alignment / 3 is 0, 1 or 2, so a lower child sits at the top, middle or bottom of
            // the row.
            PlaceChild(child, new(at.X, at.Y - (height - child.Height) * ((int)Alignment / 3) / 2));
            at.X += child.Width + Spacing;
        }
    }
}

/// <summary>Arranges its children one below the other, the first at the top.</summary>
public sealed class Column : ChildLayout
{
    public float Spacing { get; set => Set(ref field, value); }

    protected override void Arrange()
    {
        var (width, total) = (0f, -Spacing);
        foreach (var child in Node.Children)
        {
            if (!TakesSpace(child)) continue;
            width = Math.Max(width, child.Width);
            total += child.Height + Spacing;
        }
        var at = PlaceContent(new(width, Math.Max(0, total)));
        foreach (var child in Node.Children)
        {
            if (!TakesSpace(child)) continue;
            PlaceChild(child, new(at.X + (width - child.Width) * ((int)Alignment % 3) / 2, at.Y));
            at.Y -= child.Height + Spacing;
        }
    }
}

/// <summary>Arranges its children in rows from the upper left. All cells are as large as the largest child.</summary>
public sealed class Grid : ChildLayout
{
    /// <summary>Cells per row; 0 = as many as fit into the node's width.</summary>
    public int Columns { get; set => Set(ref field, value); }

    public Vector2 Spacing { get; set => Set(ref field, value); }

    protected override void Arrange()
    {
        var (count, cell) = (0, Vector2.Zero);
        foreach (var child in Node.Children)
        {
            if (!TakesSpace(child)) continue;
            count++;
            cell = Vector2.Max(cell, child.Size);
        }
        // Without children the node keeps its size, even if it should fit its content.
        if (count == 0) return;
        var columns = Columns;
        if (columns <= 0)
        {
            // The last cell needs no gap after it, so one is added: width 100, cells of 30 and
            // spacing 5 give 105.01 / 35, thus 3 columns. The 0.01 absorbs rounding errors.
            var room = Node.Width - Padding.Left - Padding.Right + Spacing.X + 0.01f;
            columns = Math.Clamp((int)(room / (cell.X + Spacing.X)), 1, count);
        }
        var step = cell + Spacing;
        // Rounds up: 7 children in 3 columns take 3 lines.
        var lines = (count + columns - 1) / columns;
        var start = PlaceContent(new(Math.Min(count, columns) * step.X - Spacing.X, lines * step.Y - Spacing.Y));
        var index = 0;
        foreach (var child in Node.Children)
        {
            if (!TakesSpace(child)) continue;
            var corner = start + new Vector2(index % columns * step.X, -(index / columns) * step.Y);
            // Centres the child in its cell; y is negative because down is negative.
            PlaceChild(child, corner + (cell - child.Size) * new Vector2(0.5f, -0.5f));
            index++;
        }
    }
}
