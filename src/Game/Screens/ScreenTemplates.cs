using Coralby.Engine;

namespace Coralby.Game.Screens;

/// <summary>The templates of the window system's own windows and tips.</summary>
public static class ScreenTemplates
{
    public static void AddTo(Assets assets)
    {
        assets.Add(KvUIMgrConfig.MANAGER_TEMPLATE, KvUIMgr.Build);
    }
}
