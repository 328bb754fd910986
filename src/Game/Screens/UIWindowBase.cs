using Coralby.Engine;
using Coralby.Game.Config;
using Coralby.Game.Framework;

namespace Coralby.Game.Screens;

/// <summary>The stages in the life of a window. Up to <see cref="Normal"/>, it counts as open.</summary>
public enum ViewLifeState { None, Init, ReadyIn, PlayInAnimation, Normal, ReadyOut, PlayOutAnimation, Recycled, Die }

/// <summary>
/// The base of every window. The window manager calls its hooks in this order: <see cref="InitExternalData"/>, <see cref="UIInit"/>, <see
/// cref="BeforeOpen"/>, <see cref="AfterOpen"/>; <see cref="OnCover"/> and <see cref="OnReveal"/> when other windows come and go above it; <see
/// cref="BeforeClose"/>, <see cref="AfterClose"/>. The window receives events from <see cref="AfterOpen"/> until it has closed.
/// </summary>
public abstract partial class UIWindowBase : Component, IEventObserver
{
    Canvas? viewRootCanvas;
    UIWindowBaseAnimation? windowAnimation;

    /// <summary>Settings shared by all windows with this id.</summary>
    public KvUIBaseData? KvUiMgrData { get; internal set; }

    public ViewLifeState ViewLifeState { get; internal set; }

    /// <summary>Whether the window is ready to open as soon as no other window is closing.</summary>
    internal bool IsWaitingToOpen { get; set; }

    /// <summary>Whether this is the top window.</summary>
    public bool IsTop { get; protected internal set; }

    /// <summary>Whether the buttons of the window are locked, and with them the back key.</summary>
    public bool CurrentButtonLockState { get; private set; }

    public bool IsActive => ViewLifeState <= ViewLifeState.Normal;

    public bool IsClosing => ViewLifeState is ViewLifeState.ReadyOut or ViewLifeState.PlayOutAnimation;

    public GameViewConfigEnum GetViewId() => KvUiMgrData?.ViewID ?? GameViewConfigEnum.None;

    /// <summary>Returns the names of the events that the window receives while it is open.</summary>
    public virtual IReadOnlyList<string>? ListEventInterests() => null;

    public virtual void HandleEvent(EventData e) { }

    /// <summary>
    /// Takes the data of the window. Must not change anything outside of the window, because it is also called for instances that never open and only
    /// serve to paint the pictures in advance.
    /// </summary>
    public virtual void InitExternalData(object? data) => IsTop = true;

    public virtual void UIInit()
    {
        IsTop = true;
        windowAnimation = Node.Find<UIWindowBaseAnimation>(activeOnly: true);
    }

    public virtual void BeforeOpen() { }

    public virtual void AfterOpen() { }

    public virtual void BeforeClose() { }

    /// <summary>Called when the window has closed, before any <see cref="OnRecycle"/>. Routines started here end with the window.</summary>
    public virtual void AfterClose() { }

    public virtual void OnRecycle() => ViewLifeState = ViewLifeState.Recycled;

    public virtual void OnCover() => IsTop = false;

    public virtual void OnReveal() => IsTop = true;

    public virtual void CloseView() => KvUIMgr.Instance?.Close(this);

    /// <summary>Called whenever the sorting order of the window has changed.</summary>
    public virtual void RefreshCanvasOrder() { }

    /// <summary>Number of sorting orders that the window reserves above its own.</summary>
    public virtual int GetOwnLayer() => KvUIMgrConfig.UI_DEFAULT_OWN_LAYER;

    public int GetMostLayer() => GetBaseCanvas() + GetOwnLayer();

    public int GetBaseCanvas() => viewRootCanvas?.Order ?? 0;

    public void SetCanvasOrder(int order)
    {
        viewRootCanvas ??= Node.GetOrAttach<Canvas>();
        viewRootCanvas.Order = order;
        RefreshCanvasOrder();
    }

    /// <summary>Makes room for the banner, if the window shows one. Does nothing while the window is hidden; called again when it opens.</summary>
    public virtual void RefreshBannerState()
    {
        if (!IsHidden && KvUiMgrData is { BannerDealState: not BannerDealState.NotDeal } windowSettings)
            Node.Fill(bottom: windowSettings.BannerDealState == BannerDealState.Show ? GetBannerSize() : 0);
    }

    public float GetBannerSize() => KvUIMgr.Instance?.BannerHeight ?? 0;

    /// <summary>Handles the back key, but only while the window is opening or open, and not during a lesson.</summary>
    public void AndroidBack()
    {
        if (ViewLifeState is ViewLifeState.PlayInAnimation or ViewLifeState.Normal && KvUIMgr.Instance is not { IsLessonRunning: true })
            DoAndroidBack();
    }

    protected virtual void DoAndroidBack()
    {
        if (!CurrentButtonLockState && KvUiMgrData?.canResponseToAndroidBack == true) CloseView();
    }

    /// <summary>Blocks all touches in the window until it is unlocked.</summary>
    public virtual void LockAllButton() => Node.BlocksTouches = CurrentButtonLockState = true;

    /// <summary>Allows touches again, unless the window is closing.</summary>
    public virtual void UnLockAllButton()
    {
        if (!IsClosing) Node.BlocksTouches = CurrentButtonLockState = false;
    }

    /// <summary>Locks the buttons for some seconds, so that the second tap of an impatient player doesn't hit what comes next.</summary>
    protected void LockButtonsFor(float seconds)
    {
        LockAllButton();
        RunAfter(seconds, UnLockAllButton);
    }

    /// <summary>Resets an instance from the pool, so that nothing is left of its last use.</summary>
    internal void ResetForReuse(KvUIBaseData windowSettings)
    {
        KvUiMgrData = windowSettings;
        ViewLifeState = ViewLifeState.None;
        cleanThemeState = CleanThemeState.NotDeal;
        hasFinishInit = isCleanThemeAfterInit = IsWaitingToOpen = false;
    }

    internal void HideMask()
    {
        if (Node.Find<CommonMask>(activeOnly: true) is { } mask) mask.Node.Active = false;
    }
}
