using Coralby.Game.Config;
using Coralby.Game.Effects;
using Coralby.Game.Player;

namespace Coralby.Game.Screens;

// What the game itself doesn't call.
partial class KvUIMgr
{
    /// <summary>Every window but the navigation bar makes room for the banner, or takes it back.</summary>
    public void RefreshBannerState()
    {
        foreach (var window in GetAllView().Where(static window => TypeOf(window) != ViewType.NavigationView).ToArray())
            window.Guard(window.RefreshBannerState);
    }

    /// <inheritdoc cref="GetLatestFlyCoinBar"/>
    public FlyItemBarBase? GetLatestFlyStarBar() => LatestBarOf(ItemConst.Star);

    public UIWindowBase? GetWindowView() => windowView;

    public bool GetViewIsTop(GameViewConfigEnum viewId)
    {
        foreach (var list in popups)
            if (list.FindLast(window => window.GetViewId() == viewId) is { } found) return found.IsTop;
        return windowView != null && windowView.GetViewId() == viewId && windowView.IsTop;
    }
}
