/*
 * Closes a window through its view id, and reports false for the top view without a manager.
 */
using Coralby.Game.Config;

namespace Coralby.Game.Screens;

partial class ShowUIController
{
    public void Close(UIWindowBase window, Action? finishClose = null) => Close(window.GetViewId(), finishClose);

    public bool GetViewIsTop(GameViewConfigEnum viewId) => KvUIMgr.Instance?.GetViewIsTop(viewId) == true;
}
