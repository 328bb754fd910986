using Coralby.Engine;

namespace Coralby.Game.Home;

/// <summary>Templates of the items that fly on the home screen.</summary>
public static class HomeTemplates
{
    public static void AddTo(Assets assets)
    {
        foreach (var (name, icon) in FlyingMiniGameItems.All) assets.Add(name, parent => FlyingMiniGameItems.Build(parent, icon));
    }
}
