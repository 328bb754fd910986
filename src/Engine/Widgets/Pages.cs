using System.Numerics;

namespace Coralby.Engine;

/// <summary>Pages as wide as the view, side by side. A drag or the wheel turns one page; the view then glides to rest on it. Pages count from 1.</summary>
public sealed class Pages : Component, IFrame
{
    /// <summary>How fast the view glides: per second, this many times the distance that is left.</summary>
    const float GlideSpeed = 20;

    /// <summary>
    /// Notches of the wheel that turn a page, and seconds without any after which the next
    /// page can be turned. Touchpads report many small parts of notches for a single turn.
    /// </summary>
    const float Notches = 0.5f, Pause = 0.15f;

    Action<int>? changed;
    bool isResting = true, hasTurned;
    float dragStart, wheeled;
    double wheeledAt = double.MinValue;

    public List List => field ??= MakeList();

    public int Count => List.Count;

    public int Page { get; private set; } = 1;

    /// <summary>Whether a drag leads to the page that is nearest at its end, however far that is, instead of turning one page.</summary>
    public bool ToNearest { get; set; }

    /// <summary>Shows page 1. The page function is called for each page that comes into view; changed for each page that is turned to.</summary>
    public void Show(int count, Func<int, Component> page, Action<int>? changed = null)
    {
        this.changed = changed;
        (Page, isResting) = (1, true);
        List.Show(count, Node.Width, index => page(index + 1));
        if (count > 0) changed?.Invoke(1);
    }

    /// <summary>Turns to a page, gliding or at once.</summary>
    public void GoTo(int page, bool atOnce = false)
    {
        page = Math.Clamp(page, 1, Math.Max(1, Count));
        var isNew = page != Page;
        Page = page;
        isResting = false;
        if (atOnce) List.ScrollToRow(page - 1);
        if (isNew) changed?.Invoke(page);
    }

    public void Frame()
    {
        var view = List.View;
        if (isResting || view.IsDragged) return;
        var target = List.OffsetOf(Page - 1);
        var rest = target - view.Offset.X;
        isResting = Math.Abs(rest) < 0.5f;
        view.Stop();
        view.Offset = new(isResting ? target : view.Offset.X + rest * (1 - MathF.Exp(-GlideSpeed * World.RealFrameTime)), 0);
    }

    protected override void Created()
    {
        List.View.DragBegan += () => dragStart = List.View.Offset.X;
        List.View.Area.DragEnded += pointer => Settle(isMeant: !pointer.Cancelled);
        List.View.Area.Wheel += pointer => Turn(pointer.Delta);
    }

    void Turn(Vector2 notches)
    {
        if (List.View.IsDragged) return;
        List.View.Stop();
        if (World.RealTime - wheeledAt > Pause) hasTurned = false;
        wheeledAt = World.RealTime;
        if (hasTurned) return;
        wheeled += Math.Abs(notches.X) > Math.Abs(notches.Y) ? notches.X : -notches.Y;
        if (Math.Abs(wheeled) < Notches) return;
        GoTo(Page + Math.Sign(wheeled));
        (wheeled, hasTurned) = (0, true);
    }

    void Settle(bool isMeant)
    {
        var view = List.View;
        view.Stop();
        isResting = false;
        if (!isMeant) return;
        if (ToNearest) GoTo((int)MathF.Ceiling(view.Offset.X / Math.Max(1, Node.Width) + 0.5f));
        else
        {
            // Only the direction of this drag counts: if drags follow each other quickly, the view has not reached the page of the previous one yet.
            var way = view.Offset.X - dragStart;
            GoTo(Page + (Math.Abs(way) < 0.5f ? 0 : Math.Sign(way)));
        }
    }

    List MakeList()
    {
        var list = Node.GetOrAttach<List>();
        (list.View.Horizontal, list.View.Vertical) = (true, false);
        return list;
    }
}
