using System.Numerics;

namespace Coralby.Engine;

/// <summary>Shows pages side by side, each as wide as the view. A drag or the wheel turns one page. Page numbers are 1-based.</summary>
public sealed class PageView : Component, IUpdate
{
    /// <summary>Glide speed per second, as a multiple of the remaining distance.</summary>
    const float GlideSpeed = 20;

    /// <summary>
    /// A page turns after WheelNotchesPerPage notches of the wheel, and the next one only after Pause seconds without
    /// wheel movement. Touchpads report many small fractions of notches for a single swipe.
    /// </summary>
    const float WheelNotchesPerPage = 0.5f, Pause = 0.15f;

    Action<int>? onChanged;
    bool isSettled = true, hasTurnedPage;
    float dragStart, wheelNotches;
    double lastWheelTime = double.MinValue;

    public ListView List => field ??= MakeList();

    public int Count => List.Count;

    public int PageNumber { get; private set; } = 1;

    /// <summary>Whether a drag ends on the nearest page, however far that is, instead of turning one page.</summary>
    public bool SnapsToNearest { get; set; }

    /// <summary>
    /// Shows page 1. <paramref name="preparePage"/> is called for each page that comes into view,
    /// <paramref name="onChanged"/> for each page that is turned to.
    /// </summary>
    public void Show(int count, Func<int, Component> preparePage, Action<int>? onChanged = null)
    {
        this.onChanged = onChanged;
        (PageNumber, isSettled) = (1, true);
        List.Show(count, Node.Width, index => preparePage(index + 1));
        if (count > 0) onChanged?.Invoke(1);
    }

    /// <summary>Turns to a page, either smoothly or instantly.</summary>
    public void GoTo(int pageNumber, bool isInstant = false)
    {
        pageNumber = Math.Clamp(pageNumber, 1, Math.Max(1, Count));
        var isNew = pageNumber != PageNumber;
        PageNumber = pageNumber;
        isSettled = false;
        if (isInstant) List.ScrollToRow(pageNumber - 1);
        if (isNew) onChanged?.Invoke(pageNumber);
    }

    public void Update()
    {
        var view = List.View;
        if (isSettled || view.IsDragged) return;
        var target = List.GetRowOffset(PageNumber - 1);
        var rest = target - view.Offset.X;
        isSettled = Math.Abs(rest) < 0.5f;
        view.Stop();
        view.Offset = new(isSettled ? target : view.Offset.X + rest * (1 - MathF.Exp(-GlideSpeed * World.RealFrameTime)), 0);
    }

    protected override void Created()
    {
        List.View.DragBegan += () => dragStart = List.View.Offset.X;
        List.View.Area.DragEnded += pointer => SettleOnPage(canTurnPage: !pointer.IsCancelled);
        List.View.Area.WheelTurned += pointer => HandleWheel(pointer.Delta);
    }

    void HandleWheel(Vector2 notches)
    {
        if (List.View.IsDragged) return;
        List.View.Stop();
        if (World.RealTime - lastWheelTime > Pause) hasTurnedPage = false;
        lastWheelTime = World.RealTime;
        if (hasTurnedPage) return;
        wheelNotches += Math.Abs(notches.X) > Math.Abs(notches.Y) ? notches.X : -notches.Y;
        if (Math.Abs(wheelNotches) < WheelNotchesPerPage) return;
        GoTo(PageNumber + Math.Sign(wheelNotches));
        (wheelNotches, hasTurnedPage) = (0, true);
    }

    void SettleOnPage(bool canTurnPage)
    {
        var view = List.View;
        view.Stop();
        isSettled = false;
        if (!canTurnPage) return;
        if (SnapsToNearest) GoTo((int)MathF.Ceiling(view.Offset.X / Math.Max(1, Node.Width) + 0.5f));
        else
        {
            // Only the direction of this drag counts: if drags follow each other quickly, the view has not reached the page of the previous one yet.
            var way = view.Offset.X - dragStart;
            GoTo(PageNumber + (Math.Abs(way) < 0.5f ? 0 : Math.Sign(way)));
        }
    }

    ListView MakeList()
    {
        var list = Node.GetOrAttach<ListView>();
        (list.View.Horizontal, list.View.Vertical) = (true, false);
        return list;
    }
}
