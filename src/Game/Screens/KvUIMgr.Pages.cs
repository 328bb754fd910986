using Coralby.Engine;
using Coralby.Game.Effects;

namespace Coralby.Game.Screens;

// Switches between tabs: the new page slides in over the old one, which has closed but stays visible until it is covered.
partial class KvUIMgr
{
    const float PageSlideTime = .2f;

    readonly List<UIWindowBase> closedPageWindows = [];

    void KeepUntilCovered(UIWindowBase closedPage, UIWindowBase next)
    {
        foreach (var piece in closedPage.Node.FindAll<UIItemHideAnimation>()) piece.FinishNow = true;
        foreach (var piece in next.Node.FindAll<UIItemShowAnimation>()) piece.FinishNow = true;
        if (closedPage.KvUiMgrData is { IsRecycleOnClose: false }) closedPageWindows.Add(closedPage);
    }

    /// <param name="direction">1 = from the right, -1 = from the left.</param>
    void SlideIn(UIWindowBase page, int direction)
    {
        if (page.Node.Find("Page") is not { } moving) return;
        var window = World.Screen.WindowSize.X;
        var side = direction * window;
        // The water of the page reaches far beyond the window, and would be visible before the page arrives.
        var edge = moving.Attach(new Mask { OverflowMargin = new((window - moving.Width) / 2, 0) });
        // Moves the page aside now: after waiting for its pictures, it opens too late for this frame's animations, and would flash up in its final
        // place.
        moving.PositionOffset = new(side, 0);
        moving.TweenValue(side, 0, PageSlideTime, x => moving.PositionOffset = new(x, 0)).Ease(Ease.OutCubic).Then(edge.Destroy);
    }

    void RemoveClosedPages()
    {
        foreach (var page in closedPageWindows.ToArray())
            if (page.ViewLifeState == ViewLifeState.Die) Remove(page);
    }

    void Remove(UIWindowBase window)
    {
        closedPageWindows.Remove(window);
        if (!window.Exists()) return;
        // Destroy takes effect at the end of the frame, but everything that the page has hidden must already be visible in this frame.
        window.Node.Active = false;
        window.Node.Destroy();
    }
}
