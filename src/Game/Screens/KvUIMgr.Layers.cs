using Coralby.Engine;
using Coralby.Game.Config;
using Coralby.Game.Effects;
using Coralby.Game.Framework;
using Coralby.Game.Player;

namespace Coralby.Game.Screens;

// Manages the z-order of windows, and everything that depends on it: the backdrop, the navigation bar, the back key and the counters.
partial class KvUIMgr
{
    const int GuideOrderOffset = 103, TipsOrderOffset = 113, UpperWindowOrderOffset = 200;

    readonly List<FlyItemBarBase> counterBars = [];

    /// <summary>Gives all canvases new sorting orders, from the lowest layer up.</summary>
    public void RefreshAllCanvas()
    {
        var order = 1;
        if (lastWindowView is { IsClosing: true }) SetSortingOrder(lastWindowView, ref order, 0, 1);
        if (windowView != null) SetSortingOrder(windowView, ref order, 0, 0);
        order++;
        SetSortingOrder(firstPopupViews, ref order);
        order++;
        SetSortingOrder(navigationViews, ref order);
        order++;
        // Leaves room for secondPopupViews, although they get their orders only after secondStandStillViews.
        foreach (var window in secondPopupViews) order += 1 + window.GetOwnLayer() + 10;
        order += UpperWindowOrderOffset;
        SetSortingOrder(secondStandStillViews, ref order);
        SetSortingOrder(secondPopupViews, ref order);
        SetSortingOrder(confirmTipViews, ref order);
        order++;
        foreach (var window in confirmTipViews)
            if (window.GetViewId() == GameViewConfigEnum.WaitDialogUI) SetSortingOrder(window, ref order, 11, 10);
        confirmCanvas.Order = order + 1;
        foreach (var bar in counterBars) bar.SetCanvasOrder();
        flyItemCanvas.Order = order + 2;
        guideUI?.SetCanvasLayer(order + GuideOrderOffset);
        CommonTipMgr.Instance?.SetCanvasSortingOrder(order + TipsOrderOffset);
        RefreshMaskLayer();
    }

    /// <summary>Handles the back key: passes it on to the topmost window, which ignores it during a lesson.</summary>
    public void AndroidBackEvent()
    {
        var target = confirmTipViews.LastOrDefault() ?? secondPopupViews.LastOrDefault() ?? secondStandStillViews.LastOrDefault()
            ?? navigationViews.SkipLast(1).LastOrDefault() ?? firstPopupViews.LastOrDefault() ?? windowView ?? lastWindowView;
        if (target is { IsActive: true }) target.TryRun(target.AndroidBack);
    }

    /// <summary>Enlarges the tank behind all windows, or restores its size.</summary>
    public void ScaleCommonBg(bool isBig) => CommonBgRoot.Instance?.ScaleCommonBg(isBig);

    public void LockNavigationViewsButton()
    {
        foreach (var window in navigationViews) window.TryRun(window.LockAllButton);
    }

    public void UnlockNavigationViewsButton()
    {
        foreach (var window in navigationViews) window.TryRun(window.UnLockAllButton);
    }

    /// <summary>Returns the counter of the newest open window that has one; null if there is none.</summary>
    public FlyItemBarBase? GetLatestFlyCoinBar() => FindLatestCounterBar(ItemConst.GoldID);

    /// <inheritdoc cref="GetLatestFlyCoinBar"/>
    public FlyItemBarBase? GetLatestFlyDiamondBar() => FindLatestCounterBar(ItemConst.Diamond);

    /// <inheritdoc cref="GetLatestFlyCoinBar"/>
    public FlyItemBarBase? GetLatestFlyExpBar() => FindLatestCounterBar(ItemConst.Exp);

    static void SetSortingOrder(List<UIWindowBase> windows, ref int order)
    {
        foreach (var window in windows) SetSortingOrder(window, ref order, 1, 10);
    }

    static void SetSortingOrder(UIWindowBase window, ref int order, int gapBelow, int gapAbove)
    {
        window.SetCanvasOrder(order + gapBelow);
        order = window.GetMostLayer() + gapAbove;
    }

    /// <summary>
    /// Puts the backdrop below the topmost window that needs it and isn't closing. While one such window replaces another, the backdrop stays where
    /// it is.
    /// </summary>
    void RefreshMaskLayer()
    {
        UIWindowBase? top = null, shown = null;
        var isPending = false;
        foreach (var window in GetAllView())
        {
            if (window == windowView || window.KvUiMgrData is not { WithBlackMask: true }) continue;
            var state = window.ViewLifeState;
            if (state is >= ViewLifeState.PlayInAnimation and <= ViewLifeState.PlayOutAnimation) top ??= window;
            if (state is ViewLifeState.PlayInAnimation or ViewLifeState.Normal) shown ??= window;
            isPending |= state is ViewLifeState.Init or ViewLifeState.ReadyIn;
        }
        if ((isPending ? top : shown ?? top) is { } anchor) maskUICtrl.PutBelow(anchor);
        if (shown != null) maskUICtrl.SetMaskState(MaskType.Normal);
        else if (!isPending) maskUICtrl.SetMaskState(MaskType.None);
    }

    /// <summary>Shows or hides the navigation bar, as the top window requires.</summary>
    void RefreshCleanThemeState()
    {
        var visible = GetTopShowView()?.KvUiMgrData!.NavigationVisible ?? IsNavigationVisible.NotDeal;
        if (visible == IsNavigationVisible.NotDeal) return;
        foreach (var window in navigationViews)
            if (window.IsActive) window.SetCleanThemeState(visible == IsNavigationVisible.Hide ? CleanThemeState.CleanTheme : CleanThemeState.NotCleanTheme);
    }

    void RegisterCounterBars(UIWindowBase window)
    {
        var windowSettings = window.KvUiMgrData!;
        if (!windowSettings.HasFlyCoinBar && !windowSettings.HasFlyDiamondBar && !windowSettings.HasFlyExpBar) return;
        foreach (var bar in Enumerable.Reverse(window.Node.FindAll<FlyItemBarBase>()))
        {
            var isWanted = bar.ItemId switch
            {
                ItemConst.GoldID => windowSettings.HasFlyCoinBar,
                ItemConst.Diamond => windowSettings.HasFlyDiamondBar,
                ItemConst.Exp or ItemConst.Star => windowSettings.HasFlyExpBar,
                _ => false,
            };
            if (!isWanted) continue;
            if (bar.ItemId is ItemConst.GoldID or ItemConst.Diamond
                && counterBars.Exists(other => other.windowBase == window && other.ItemId == bar.ItemId))
                Debugger.LogDError($"there are more than one {(bar.ItemId == ItemConst.GoldID ? "coin" : "Diamond")} bar in this windowview");
            bar.SetWindowBase(window);
            counterBars.Add(bar);
        }
    }

    void UnregisterCounterBars(UIWindowBase window) => counterBars.RemoveAll(bar => bar.windowBase == window || !bar.Exists());

    FlyItemBarBase? FindLatestCounterBar(int itemId) => counterBars.FindLast(bar => bar.ItemId == itemId && bar.Exists());
}
