using Coralby.Engine;

namespace Coralby.Game.Home;

/// <summary>The templates of the home screen's subsystem.</summary>
public static class HomeTemplates
{
    public static void AddTo(Assets assets)
    {
        assets.Add(nameof(LoadingWindowUI), LoadingWindowUI.Build);
        assets.Add(nameof(HomeUI), HomeUI.Build);
        assets.Add(nameof(NavigationUI), NavigationUI.Build);
        foreach (var (name, icon) in HomeFlyItem.All) assets.Add(name, parent => HomeFlyItem.Build(parent, icon));
    }
}
