using Coralby.Game.Config;
using Coralby.Game.Effects;
using Coralby.Game.Player;

namespace Coralby.Game.Screens;

partial class KvUIMgr
{
    /// <summary>Lets all windows except the navigation bar make room for the banner, or take the room back.</summary>
    public void RefreshBannerState()
    {
        foreach (var window in GetAllView().Where(static window => GetViewType(window) != ViewType.NavigationView).ToArray())
            window.TryRun(window.RefreshBannerState);
    }

    /// <inheritdoc cref="GetLatestFlyCoinBar"/>
    public FlyItemBarBase? GetLatestFlyStarBar() => FindLatestCounterBar(ItemConst.Star);

    public UIWindowBase? GetWindowView() => windowView;

    public bool GetViewIsTop(GameViewConfigEnum viewId)
    {
        foreach (var list in popupLists)
            if (list.FindLast(window => window.GetViewId() == viewId) is { } found) return found.IsTop;
        return windowView != null && windowView.GetViewId() == viewId && windowView.IsTop;
    }
}
