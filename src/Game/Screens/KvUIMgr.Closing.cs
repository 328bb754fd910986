using Coralby.Engine;
using Coralby.Game.Config;
using Coralby.Game.Services;

namespace Coralby.Game.Screens;

// Closes windows: everything from the request until the next window opens.
partial class KvUIMgr
{
    /// <summary>Whether a window is closing that others have to wait for. The screen that the next one replaces doesn't count.</summary>
    bool IsAnyWindowClosing
    {
        get
        {
            foreach (var list in windowLists)
                if (list.Exists(static window => window.IsClosing)) return true;
            return windowView is { IsClosing: true };
        }
    }

    /// <summary>Closes a window with its animation. The callback runs when it has closed, or at once if it isn't open.</summary>
    public void Close(GameViewConfigEnum viewId, Action? finishClose = null) => Close(GetTargetUICtrl(viewId), finishClose);

    /// <inheritdoc cref="Close(GameViewConfigEnum, Action?)"/>
    public void Close(UIWindowBase? window, Action? finishClose = null)
    {
        if (window is not { IsActive: true } || !window.Exists())
        {
            finishClose?.Invoke();
            return;
        }
        GlobalRewardsTip.Instance?.ShowTip(false, false);
        CloseActiveViewNoPlayAnimation(window);
        CloseViewPlayAnimation(window, () =>
        {
            if (finishClose != null) window.TryRun(finishClose);
            RefreshActive();
            if (GetViewType(window) == ViewType.Confirm) RefreshUIData(GetTopShowView());
        });
    }

    /// <summary>Closes a window without its animation.</summary>
    public void CloseImmediately(GameViewConfigEnum viewId)
    {
        if (GetTargetUICtrl(viewId) is not { } window) return;
        CloseActiveViewNoPlayAnimation(window);
        window.ViewLifeState = ViewLifeState.Die;
        window.EndCloseAnimation();
        TryCleanClosedView();
        TryCacheClosedView(window);
        RefreshActive();
        RefreshTryShow();
    }

    /// <summary>Marks a window as closing. From now on it takes no touches.</summary>
    void CloseActiveViewNoPlayAnimation(UIWindowBase window)
    {
        if (!window.IsActive) return;
        window.ViewLifeState = ViewLifeState.ReadyOut;
        GameLogController.ShowUI(window.GetViewId(), isShow: false);
        CommonTipMgr.Instance?.HideTip(CommonTipHideType.CloseView);
        window.TryRun(window.BeforeClose);
        window.TryRun(window.LockAllButton);
        window.Node.BlocksTouches = true;
        UnregisterCounterBars(window);
    }

    /// <summary>Plays the closing animation of a window that is marked as closing, then removes it.</summary>
    void CloseViewPlayAnimation(UIWindowBase window, Action? then = null)
    {
        if (window.ViewLifeState != ViewLifeState.ReadyOut) return;
        window.ViewLifeState = ViewLifeState.PlayOutAnimation;
        RefreshAllCanvas();
        window.StartCloseAnimation(() =>
        {
            // The window manager may have been destroyed in the meantime.
            if (!IsEnabled) return;
            window.ViewLifeState = ViewLifeState.Die;
            TryCleanClosedView();
            then?.Invoke();
            RefreshTryShow();
            // Comes last, so that a callback that reopens the window gets another instance.
            TryCacheClosedView(window);
        });
    }

    /// <summary>Closes all windows of a layer but one. They leave the layer at once, and finish their animations on their own.</summary>
    void CloseAllViewByAnimationByList(List<UIWindowBase> list, UIWindowBase? windowToKeep)
    {
        var closing = list.FindAll(window => window != windowToKeep);
        closing.Reverse();
        foreach (var window in closing)
        {
            CloseActiveViewNoPlayAnimation(window);
            CloseViewPlayAnimation(window);
            list.Remove(window);
        }
    }

    /// <summary>Closes the window that a new one replaces, then opens the new one.</summary>
    void CloseAllViewByShow(UIWindowBase newWindow)
    {
        var type = GetViewType(newWindow);
        if (FindReplacedWindow(newWindow) is not { } replaced)
        {
            PlayUIShowAnimation(newWindow);
            return;
        }
        if (type == ViewType.Window) CloseAllViewByAnimationByList(firstPopupViews, replaced);
        if (type <= ViewType.NavigationView) CloseAllViewByAnimationByList(secondStandStillViews, replaced);
        if (type <= ViewType.SecondStandStillView) CloseAllViewByAnimationByList(secondPopupViews, replaced);
        if (type is ViewType.Window or ViewType.FirstPopupView or ViewType.SecondPopupView) CloseAllViewByAnimationByList(confirmTipViews, replaced);
        CloseActiveViewNoPlayAnimation(replaced);
        if (type == ViewType.FirstPopupView && GetViewType(replaced) == type) Run(ShowWaterBetweenPages(replaced, newWindow));
        if (replaced.ViewLifeState == ViewLifeState.ReadyOut) CloseViewPlayAnimation(replaced, ShowNewWindow);
        else ShowNewWindow();

        void ShowNewWindow()
        {
            // The new window may have been closed while it waited.
            if (newWindow.ViewLifeState == ViewLifeState.ReadyIn) PlayUIShowAnimation(newWindow);
            else RefreshActive();
        }
    }

    /// <summary>
    /// While one page closes and the next one opens, shows the water of the next one behind both. Otherwise, the home screen would flash up.
    /// </summary>
    IEnumerator<Wait> ShowWaterBetweenPages(UIWindowBase oldPage, UIWindowBase newPage)
    {
        if (UiKit.CopyEmptyPage(newPage, layerRoots[ViewType.FirstPopupView]) is not { } water) yield break;
        water.Attach(new Canvas { Order = oldPage.GetBaseCanvas() - 1 });
        while (newPage.ViewLifeState is ViewLifeState.ReadyIn or ViewLifeState.PlayInAnimation) yield return Wait.Frame;
        water.Destroy();
    }

    UIWindowBase? FindReplacedWindow(UIWindowBase newWindow)
    {
        var type = GetViewType(newWindow);
        if (type == ViewType.Window) return lastWindowView;
        return FindTopmost(confirmTipViews)
            ?? (type <= ViewType.SecondPopupView ? FindTopmost(secondPopupViews) : null)
            ?? (type <= ViewType.NavigationView ? FindTopmost(secondStandStillViews) : null)
            ?? (type == ViewType.FirstPopupView ? FindTopmost(firstPopupViews) : null);

        UIWindowBase? FindTopmost(List<UIWindowBase> list) => list.FindLast(window => window != newWindow && window.IsActive);
    }

    void TryCleanClosedView()
    {
        foreach (var list in windowLists) list.RemoveAll(static window => window.ViewLifeState == ViewLifeState.Die || !window.Exists());
        if (windowView is { ViewLifeState: ViewLifeState.Die }) windowView = null;
        if (lastWindowView is { ViewLifeState: ViewLifeState.Die }) lastWindowView = null;
    }

    /// <summary>Notifies the top window that it is on top, unless it has already been notified.</summary>
    void RefreshActive()
    {
        if ((GetTopShowView() ?? windowView) is { IsTop: false, IsActive: true } top) ReactiveView(top);
    }

    /// <summary>Opens the topmost waiting window, unless another one is still closing.</summary>
    void RefreshTryShow()
    {
        if (IsAnyWindowClosing) return;
        if (GetAllView().FirstOrDefault(static window => window.ViewLifeState == ViewLifeState.ReadyIn) is { } next) PlayUIShowAnimation(next);
        else RefreshActive();
        RefreshAllCanvas();
    }

    /// <summary>Calls the last hooks of a closed window, then gives it back to the pool or destroys it.</summary>
    void TryCacheClosedView(UIWindowBase window)
    {
        window.TryRun(window.UnLockAllButton);
        window.TryRun(window.AfterClose);
        if (!window.Exists()) return;
        if (window.KvUiMgrData is { IsRecycleOnClose: true })
        {
            window.TryRun(window.OnRecycle);
            World.Pool.Return(window.Node);
            return;
        }
        // Destroy takes effect at the end of the frame, but everything that the window has hidden must already be visible in this frame.
        window.Node.Active = false;
        window.Node.Destroy();
    }
}
