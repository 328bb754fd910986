using Coralby.Game.Config;

namespace Coralby.Game.Screens;

/// <summary>Opens and closes windows for <see cref="GameViewController"/>.</summary>
public sealed partial class ShowUIController
{
    public void Show(GameViewConfigEnum viewId, object? data = null) => KvUIMgr.Instance?.Show(viewId, data);

    /// <summary>Closes a window. The callback runs when it has closed, or at once if it isn't open.</summary>
    public void Close(GameViewConfigEnum viewId, Action? finishClose = null)
    {
        if (KvUIMgr.Instance is { } manager) manager.Close(viewId, finishClose);
        else finishClose?.Invoke();
    }

    public void CloseImmediately(GameViewConfigEnum viewId) => KvUIMgr.Instance?.CloseImmediately(viewId);

    public void LockNavigationViewsButton() => KvUIMgr.Instance?.LockNavigationViewsButton();

    public void UnlockNavigationViewButton() => KvUIMgr.Instance?.UnlockNavigationViewsButton();
}
