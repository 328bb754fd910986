using Coralby.Engine;
using Coralby.Game.Config;

namespace Coralby.Game.Home;

/// <summary>The templates of the home screen's subsystem.</summary>
public static class HomeTemplates
{
    public static void AddTo(Assets assets)
    {
        assets.Add(nameof(LoadingWindowUI), LoadingWindowUI.Build);
        assets.Add(nameof(SettingUI), SettingUI.Build);
        assets.Add(nameof(GameViewConfigEnum.LocalizationSelectUI), SettingLocalizationSelectUI.Build);
    }
}
