using Coralby.Engine;
using Coralby.Game.Config;
using Coralby.Game.Effects;
using Coralby.Game.Framework;
using Coralby.Game.Player;
using Coralby.Game.Services;
using Coralby.Game.Table;

namespace Coralby.Game.Screens;

// Opens windows: everything from the request until a window is open.
partial class KvUIMgr
{
    /// <summary>Maximum time that a window waits for its pictures, in seconds. After that, it opens without the missing ones.</summary>
    const float PaintTimeout = .3f;

    /// <summary>Maximum time to wait for a window's background, in seconds. Without a background, the windows below would shine through.</summary>
    const float BackgroundPaintTimeout = 1.5f;

    /// <summary>Opens a window, or brings it back to the top if it is already open. In that case, only the card table takes the new data.</summary>
    public void Show(GameViewConfigEnum viewId, object? data = null)
    {
        if (viewId is not (GameViewConfigEnum.LevelSummaryUI or GameViewConfigEnum.DailyCompleteUI)) AnimationSpeedCtrl.Instance.ResetAnimationScale(onlyHideTip: false);
        GameCtrl.Instance?.SetFocusType(FocusLoseType.NoneAndInGame);
        if (KvUIMgrConfig.GetUIMgrData(viewId) is not { } windowSettings)
        {
            Debugger.LogDWarning($"There is no window {viewId}; nothing opens.");
            return;
        }
        // A closing window can't come back, because its closing has already had effects. A new instance opens instead.
        var open = GetTargetUICtrl(viewId);
        if (open != null) CloseAllAbove(open);
        if (windowSettings.ViewType == ViewType.Guide) ShowGuide(data);
        else if (open == null) InsertActiveViewNotPlayAnimation(windowSettings, data);
        else
        {
            if (GetWindows(windowSettings.ViewType) is { } list && list.Remove(open)) list.Add(open);
            ReactiveView(open);
            if (viewId == GameViewConfigEnum.MainGameUI) GiveNewData(open, data);
        }
    }

    void CloseAllAbove(UIWindowBase open)
    {
        var type = GetViewType(open);
        if (type >= ViewType.Confirm) return;
        CloseAllViewByAnimationByList(confirmTipViews, open);
        if (type >= ViewType.SecondPopupView) return;
        CloseAllViewByAnimationByList(secondPopupViews, open);
        if (type >= ViewType.SecondStandStillView) return;
        CloseAllViewByAnimationByList(secondStandStillViews, open);
        if (type <= ViewType.FirstPopupView) CloseAllViewByAnimationByList(firstPopupViews, open);
    }

    static void GiveNewData(UIWindowBase open, object? data)
    {
        // The window may still be waiting to open, so its state is restored afterwards.
        var state = open.ViewLifeState;
        open.ViewLifeState = ViewLifeState.Init;
        open.TryRun(() => open.InitExternalData(data));
        open.TryRun(open.UIInit);
        open.ViewLifeState = state;
    }

    void InsertActiveViewNotPlayAnimation(KvUIBaseData windowSettings, object? data)
    {
        if (windowSettings.Address.Length == 0) return;
        if (windowSettings.ViewType != ViewType.NavigationView) FlyItemMgr.Instance.HurryFlights();
        // Nothing can be touched while the window loads. The pool always calls back, so the lock always ends.
        var hold = Input.Lock(this);
        World.Pool.Take(windowSettings.Name, taken =>
        {
            hold.Dispose();
            if (taken.Failed) return;
            if (!IsEnabled || taken.Node.Get<UIWindowBase>() is not { } window)
            {
                Debugger.LogDError($"The template of {windowSettings.Name} has no window on it; nothing opens.");
                taken.Node.Destroy();
                return;
            }
            if (GetViewCallBack(window, windowSettings, data)) OpenWhenPainted(window);
        });
    }

    /// <summary>Opens a window once its pictures are painted. From the second opening on, they are cached.</summary>
    void OpenWhenPainted(UIWindowBase window)
    {
        var isPainted = World.Renderer.PreparePictures(window.Node);
        World.Renderer.PaintPicturesAhead(window.Node);
        if (isPainted)
        {
            OnGetStageObject(window);
            return;
        }
        // Marks the window as still loading; otherwise, another window that closes in the meantime would open it.
        window.ViewLifeState = ViewLifeState.Init;
        Run(WaitUntilPainted());

        IEnumerator<Wait> WaitUntilPainted()
        {
            var picturesDeadline = World.Time + PaintTimeout;
            using (Input.Lock(this))
                yield return Wait.Until(IsReady, BackgroundPaintTimeout);
            if (!window.Exists() || window.ViewLifeState != ViewLifeState.Init) yield break;
            window.ViewLifeState = ViewLifeState.ReadyIn;
            OnGetStageObject(window);

            bool IsReady()
            {
                if (!window.Exists() || World.Renderer.PreparePictures(window.Node)) return true;
                return World.Time >= picturesDeadline && !World.Renderer.IsBackgroundMissing;
            }
        }
    }

    /// <summary>Paints the pictures of a window that will probably open soon, by giving the data to a hidden instance.</summary>
    public void PaintPicturesAhead(GameViewConfigEnum viewId, object? data)
    {
        if (KvUIMgrConfig.GetUIMgrData(viewId) is not { } windowSettings) return;
        World.Pool.Take(windowSettings.Name, taken =>
        {
            if (taken.Failed) return;
            taken.Node.SetParent(layerRoots[windowSettings.ViewType], PlacementToKeep.None);
            taken.Node.Fill().Invisible = true;
            if (taken.Node.Get<UIWindowBase>() is { } window)
            {
                window.ResetForReuse(windowSettings);
                if (window.TryRun(() => window.InitExternalData(data)) && window.TryRun(window.UIInit))
                {
                    World.Renderer.PreparePictures(window.Node);
                    World.Renderer.PaintPicturesAhead(window.Node);
                }
            }
            taken.Node.DestroyNow();
        });
    }

    /// <summary>Fills a loaded window with its data and keeps it hidden until it opens. Returns false if it can't be shown.</summary>
    bool GetViewCallBack(UIWindowBase window, KvUIBaseData windowSettings, object? data)
    {
        if (windowSettings.ViewType != ViewType.NavigationView) PlayViewNotTop(GetTopShowView());
        var node = window.Node;
        node.Name = windowSettings.Name;
        node.SetParent(layerRoots[windowSettings.ViewType], PlacementToKeep.None);
        node.Fill();
        window.ResetForReuse(windowSettings);
        window.TryRun(window.LockAllButton);
        AddView(window);
        RegisterCounterBars(window);
        RefreshAllCanvas();
        window.ViewLifeState = ViewLifeState.Init;
        var isFilled = window.TryRun(() => window.InitExternalData(data));
        window.HideMask();
        if (!isFilled || !window.TryRun(window.UIInit))
        {
            // A window without its data is of no use.
            RemoveFailedWindow(window);
            return false;
        }
        window.TryRun(window.RefreshCanvasOrder);
        window.ViewLifeState = ViewLifeState.ReadyIn;
        window.SetStageobjectActive(false);
        return true;
    }

    void AddView(UIWindowBase window)
    {
        lastViewID = currentViewID;
        currentViewID = window.GetViewId();
        if (GetWindows(GetViewType(window)) is { } list) list.Add(window);
        else
        {
            lastWindowView = windowView;
            windowView = window;
        }
    }

    void RemoveFailedWindow(UIWindowBase window)
    {
        UnregisterCounterBars(window);
        window.ViewLifeState = ViewLifeState.Die;
        TryCleanClosedView();
        window.Node.Destroy();
        if (windowView == null && lastWindowView is { IsActive: true }) (windowView, lastWindowView) = (lastWindowView, null);
        RefreshActive();
        RefreshAllCanvas();
    }

    /// <summary>Opens a loaded window: at once, or when the window on top has been covered or closed.</summary>
    void OnGetStageObject(UIWindowBase window)
    {
        GameLogController.ShowUI(window.GetViewId(), isShow: true);
        GlobalRewardsTip.Instance?.ShowTip(false, false);
        var top = GetTopShowView(window);
        if (top == null) PlayUIShowAnimation(window);
        else if (HasNeedClose(GetViewType(window), GetViewType(top))) CloseAllViewByShow(window);
        else if (top.IsTop && window.GetViewId() != GameViewConfigEnum.NavigationUI)
            PlayViewNotTop(top, () =>
            {
                // A window that was still opening has not been notified yet.
                if (top.IsTop) top.TryRun(top.OnCover);
                PlayUIShowAnimation(window);
            });
        else if (!IsAnyWindowClosing) PlayUIShowAnimation(window);
        else window.IsWaitingToOpen = true;
    }

    /// <summary>Whether a new window closes the one on top. If not, both stay open.</summary>
    static bool HasNeedClose(ViewType newType, ViewType topType) => newType switch
    {
        ViewType.Window => true,
        ViewType.FirstPopupView => topType is not (ViewType.Window or ViewType.SecondStandStillView),
        ViewType.NavigationView or ViewType.SecondPopupView => topType is ViewType.SecondPopupView or ViewType.Confirm,
        ViewType.Confirm => topType == ViewType.Confirm,
        _ => false,
    };

    void PlayUIShowAnimation(UIWindowBase window)
    {
        if (window.ViewLifeState != ViewLifeState.ReadyIn) return;
        RefreshUIData(window);
        window.IsWaitingToOpen = false;
        window.ViewLifeState = ViewLifeState.PlayInAnimation;
        RefreshCleanThemeState();
        window.SetStageobjectActive(true);
        window.TryRun(window.RefreshBannerState);
        RefreshAllCanvas();
        CommonTipMgr.Instance?.HideTip(CommonTipHideType.OpenView);
        window.TryRun(window.BeforeOpen);
        // The window may have closed itself in BeforeOpen.
        if (window.ViewLifeState != ViewLifeState.PlayInAnimation) return;
        window.StartOpenAnimation(() =>
        {
            if (!IsEnabled) return;
            window.ViewLifeState = ViewLifeState.Normal;
            RefreshAllCanvas();
            RefreshCleanThemeState();
            // The home screen unlocks the navigation bar together with its own buttons.
            if (window.GetViewId() != GameViewConfigEnum.NavigationUI) window.TryRun(window.UnLockAllButton);
            // If the window has opened beneath another one, the other one's IsTop is now false. RefreshActive corrects that.
            if (GetAllView().Any(static other => other.IsWaitingToOpen)) RefreshTryShow();
            else RefreshActive();
        });
    }

    /// <summary>Notifies a window that it is no longer on top, and runs the callback after the window's cover animation.</summary>
    static void PlayViewNotTop(UIWindowBase? window, Action? then = null)
    {
        if (window is not { IsTop: true })
        {
            then?.Invoke();
            return;
        }
        if (window.ViewLifeState == ViewLifeState.Normal)
        {
            window.TryRun(window.OnCover);
            window.TryRun(window.LockAllButton);
        }
        window.PlayOnCoverAnimation(() =>
        {
            if (window.ViewLifeState == ViewLifeState.Normal) window.TryRun(window.UnLockAllButton);
            then?.Invoke();
        });
    }

    /// <summary>Brings an open window back to the top.</summary>
    void ReactiveView(UIWindowBase window)
    {
        if (!window.IsTop)
        {
            var type = GetViewType(window);
            if (type == ViewType.Confirm) NotifyCoveredWindows(confirmTipViews, window);
            if (type is ViewType.Confirm or ViewType.SecondPopupView) NotifyCoveredWindows(secondPopupViews, window);
            if (type is ViewType.Confirm or ViewType.SecondPopupView or ViewType.SecondStandStillView)
                NotifyCoveredWindows(secondStandStillViews, window);
            if (type is not (ViewType.Window or ViewType.NavigationView))
            {
                NotifyCoveredWindows(firstPopupViews, window);
                if (type != ViewType.FirstPopupView) NotifyCoveredWindows(navigationViews, window);
                if (windowView != null) NotifyCoveredWindows([windowView], window);
            }
            window.TryRun(window.OnReveal);
            window.TryRun(window.LockAllButton);
            window.PlayOnRevealAnimation(() =>
            {
                RefreshUIData(window);
                if (window.ViewLifeState == ViewLifeState.Normal) window.TryRun(window.UnLockAllButton);
            });
            RefreshCleanThemeState();
            RefreshAllCanvas();
        }
        if (window.GetViewId() == GameViewConfigEnum.NavigationUI) window.TryRun(window.OnReveal);
    }

    static void NotifyCoveredWindows(List<UIWindowBase> windows, UIWindowBase except)
    {
        foreach (var window in windows.ToArray().Reverse())
        {
            if (!window.IsTop || window.GetViewId() == except.GetViewId()) continue;
            window.TryRun(window.OnCover);
            window.PlayOnCoverAnimation(null);
            RefreshUIData(window);
        }
    }
}
