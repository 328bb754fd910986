using System.Numerics;

namespace Coralby.Engine;

/// <summary>
/// A scrolling list of any length, in which only the visible rows exist. Rows that leave the view are deactivated
/// and reused. The list is horizontal if its scroll view is.
/// </summary>
public sealed class ListView : Component, ILateUpdate
{
    readonly Dictionary<int, Component> shownRows = [];
    readonly Dictionary<Delegate, Stack<Component>> idleRows = [];
    readonly Dictionary<Component, Delegate> templatesByRow = [];
    readonly Stack<int> rowsToRemove = [];
    float[] rowStarts = [0];
    Func<int, Component> prepareRow = static _ => throw new InvalidOperationException("The list has no rows.");
    (Vector2 Offset, Vector2 Size) lastVisibleArea;

    public ScrollView View => field ??= Node.GetOrAttach<ScrollView>();

    public int Count { get; private set; }

    public float Spacing { get; set; }

    /// <summary>Free space before the first and after the last row.</summary>
    public (float Before, float After) Padding { get; set; }

    /// <summary>Index of the first visible row, or -1.</summary>
    public int First { get; private set; } = -1;

    /// <summary>Index of the last visible row, or -1.</summary>
    public int Last { get; private set; } = -1;

    /// <summary>0 shows the first row, 1 the very end.</summary>
    public float ScrollPosition
    {
        get => MaxOffset <= 0 ? 0 : Offset / MaxOffset;
        set => GoTo(value * MaxOffset);
    }

    /// <summary>Shows rows of equal height, beginning with the first.</summary>
    public void Show(int count, float rowHeight, Func<int, Component> prepareRow) => Show(count, _ => rowHeight, prepareRow);

    /// <summary>
    /// Shows rows, each with its own height (in a horizontal list, its own width).
    /// <paramref name="prepareRow"/> gets a row from <see cref="TakeReusableRow{T}"/> and fills it.
    /// </summary>
    public void Show(int count, Func<int, float> rowHeight, Func<int, Component> prepareRow, float scrollPosition = 0)
    {
        this.prepareRow = prepareRow;
        Count = count;
        rowStarts = new float[count + 1];
        rowStarts[0] = Padding.Before;
        for (var i = 0; i < count; i++) rowStarts[i + 1] = rowStarts[i] + rowHeight(i) + Spacing;
        var length = Math.Max(0, rowStarts[count] - (count > 0 ? Spacing : 0) + Padding.After);
        var content = View.Content;
        if (IsHorizontal) content.Width = length;
        else content.Height = length;
        Clear();
        ScrollPosition = scrollPosition;
    }

    /// <summary>Fills the visible rows again, without scrolling.</summary>
    public void Refresh()
    {
        Clear();
        UpdateVisibleRows();
    }

    /// <summary>
    /// Returns an idle row of a template, or a new one. Only call it in the function that prepares a row. The template must not capture variables.
    /// </summary>
    public T TakeReusableRow<T>(Func<Node, T> template) where T : Component
    {
        if (!idleRows.ContainsKey(template) && idleRows.Keys.Any(known => known.Method == template.Method))
            throw new InvalidOperationException($"A template of {Node.Path} captures a variable, so that its rows would never be reused.");
        var waiting = GetIdleRows(template);
        while (waiting.TryPop(out var known))
        {
            if (!known.Exists()) continue;
            known.Node.Active = true;
            return (T)known;
        }
        var made = World.Build(() => template(View.Content));
        templatesByRow[made] = template;
        return made;
    }

    /// <summary>Returns the row at an index, or null if it isn't visible.</summary>
    public Component? GetRow(int index) => shownRows.GetValueOrDefault(index);

    public T? GetRow<T>(int index) where T : Component => GetRow(index) as T;

    /// <summary>Returns the distance from the beginning of the list to a row.</summary>
    public float GetRowOffset(int index) => rowStarts[Math.Clamp(index, 0, Count)];

    /// <summary>
    /// Scrolls a point of a row to a point of the view, as far as the edges allow. Both anchors are fractions, where 0 is the beginning
    /// and 1 the end. <paramref name="then"/> is called exactly once. The row exists by then, unless the movement was stopped.
    /// </summary>
    public void ScrollToRow(int index, float viewAnchor = 0, float rowAnchor = 0, float seconds = 0, Ease? ease = null, Action? then = null)
    {
        index = Math.Clamp(index, 0, Math.Max(0, Count - 1));
        var length = Count == 0 ? 0 : rowStarts[index + 1] - rowStarts[index] - Spacing;
        var offset = GetRowOffset(index) + length * rowAnchor - ViewLength * viewAnchor;
        View.GlideTo(IsHorizontal ? new(offset, 0) : new(0, offset), seconds, ease, () =>
        {
            UpdateVisibleRows();
            then?.Invoke();
        });
    }

    public void LateUpdate()
    {
        if (lastVisibleArea != (View.Offset, Node.Size)) UpdateVisibleRows();
    }

    protected override void Created() => View.Moved += UpdateVisibleRows;

    bool IsHorizontal => View is { Horizontal: true, Vertical: false };

    float ViewLength => IsHorizontal ? Node.Width : Node.Height;

    float Offset => IsHorizontal ? View.Offset.X : View.Offset.Y;

    float MaxOffset => IsHorizontal ? View.MaxOffset.X : View.MaxOffset.Y;

    void GoTo(float offset)
    {
        View.Stop();
        View.Offset = IsHorizontal ? new(offset, 0) : new(0, offset);
        UpdateVisibleRows();
    }

    void UpdateVisibleRows()
    {
        lastVisibleArea = (View.Offset, Node.Size);
        var low = Math.Clamp(Offset, 0, Math.Max(0, MaxOffset));
        First = Count == 0 ? -1 : Math.Clamp(FindRowIndex(low), 0, Count - 1);
        Last = Count == 0 ? -1 : Math.Clamp(FindRowIndex(low + ViewLength - 0.01f), First, Count - 1);
        foreach (var index in shownRows.Keys)
            if (index < First || index > Last) rowsToRemove.Push(index);
        RemoveRows();
        for (var i = First; i <= Last && i >= 0; i++)
        {
            if (shownRows.TryGetValue(i, out var known) && known.Exists()) continue;
            var made = prepareRow(i);
            shownRows[i] = made;
            made.Node.Name = i.ToString(System.Globalization.CultureInfo.InvariantCulture);
            Place(made.Node, i);
        }
    }

    void Place(Node node, int index)
    {
        var content = View.Content;
        var (low, high) = content.Bounds;
        if (IsHorizontal) ChildLayout.PlaceChild(node, new(low.X + rowStarts[index], (low.Y + high.Y + node.Height) / 2));
        else ChildLayout.PlaceChild(node, new((low.X + high.X - node.Width) / 2, high.Y - rowStarts[index]));
    }

    int FindRowIndex(float offset)
    {
        var found = Array.BinarySearch(rowStarts, offset);
        return found >= 0 ? found : ~found - 1;
    }

    void Clear()
    {
        foreach (var index in shownRows.Keys) rowsToRemove.Push(index);
        RemoveRows();
    }

    // A loop over a stack, because deactivating a row may lead to the removal of others.
    void RemoveRows()
    {
        while (rowsToRemove.TryPop(out var index))
        {
            if (!shownRows.Remove(index, out var gone) || !gone.Exists()) continue;
            gone.Node.Active = false;
            if (templatesByRow.TryGetValue(gone, out var template)) GetIdleRows(template).Push(gone);
        }
    }

    Stack<Component> GetIdleRows(Delegate template)
    {
        if (!idleRows.TryGetValue(template, out var waiting)) idleRows[template] = waiting = new();
        return waiting;
    }
}
