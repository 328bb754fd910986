using Coralby.Game.Config;

namespace Coralby.Game.Screens;

/// <summary>How the presenter opens and closes windows.</summary>
public sealed class ShowUIController
{
    public void Show(GameViewConfigEnum viewId, object? data = null) => KvUIMgr.Instance?.Show(viewId, data);

    /// <summary>The follow-up runs when the window has closed, or at once when it is not open.</summary>
    public void Close(GameViewConfigEnum viewId, Action? finishClose = null)
    {
        if (KvUIMgr.Instance is { } manager) manager.Close(viewId, finishClose);
        else finishClose?.Invoke();
    }

    public void Close(UIWindowBase window, Action? finishClose = null) => Close(window.GetViewId(), finishClose);

    public void CloseImmediately(GameViewConfigEnum viewId) => KvUIMgr.Instance?.CloseImmediately(viewId);

    public bool GetViewIsTop(GameViewConfigEnum viewId) => KvUIMgr.Instance?.GetViewIsTop(viewId) == true;

    public void LockNavigationViewsButton() => KvUIMgr.Instance?.LockNavigationViewsButton();

    public void UnlockNavigationViewButton() => KvUIMgr.Instance?.UnlockNavigationViewsButton();
}
