using Coralby.Engine;
using Coralby.Game.Effects;

namespace Coralby.Game.Screens;

// From tab to tab: the new page slides in over the old one, which has closed, but is seen until it is covered.
partial class KvUIMgr
{
    const float TurnTime = .2f;

    readonly List<UIWindowBase> leftPages = [];

    void LetStand(UIWindowBase left, UIWindowBase next)
    {
        foreach (var piece in left.Node.AllBelow<UIItemHideAnimation>()) piece.FinishNow = true;
        foreach (var piece in next.Node.AllBelow<UIItemShowAnimation>()) piece.FinishNow = true;
        if (left.KvUiMgrData is { IsRecycleOnClose: false }) leftPages.Add(left);
    }

    /// <param name="way">1 = from the right, -1 = from the left.</param>
    void SlideIn(UIWindowBase page, int way)
    {
        if (page.Node.Find("Page") is not { } moving) return;
        var window = World.Screen.WindowSize.X;
        var side = way * window;
        // Its water reaches far beyond the window and would be there before it.
        var edge = moving.Attach(new Mask { Beyond = new((window - moving.Width) / 2, 0) });
        // A page that had to be painted first opens too late for this frame's motion: it would flash up in its place.
        moving.Shift = new(side, 0);
        moving.Vary(side, 0, TurnTime, x => moving.Shift = new(x, 0)).Ease(Ease.OutCubic).Then(edge.Destroy);
    }

    void TakeAwayLeftPages()
    {
        foreach (var page in leftPages.ToArray())
            if (page.ViewLifeState == ViewLifeState.Die) TakeAway(page);
    }

    void TakeAway(UIWindowBase window)
    {
        leftPages.Remove(window);
        if (!window.Exists()) return;
        // At once, so that what it has hidden is there in the same frame.
        window.Node.Active = false;
        window.Node.Destroy();
    }
}
