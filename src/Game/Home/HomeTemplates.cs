using Coralby.Engine;

namespace Coralby.Game.Home;

/// <summary>The templates of the home screen's subsystem.</summary>
public static class HomeTemplates
{
    public static void AddTo(Assets assets)
    {
        foreach (var (name, icon) in FlyingMiniGameItems.All) assets.Add(name, parent => FlyingMiniGameItems.Build(parent, icon));
    }
}
