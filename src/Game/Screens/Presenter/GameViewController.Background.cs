using Coralby.Game.Config;
using Coralby.Game.Effects;

namespace Coralby.Game.Screens;

// Shows and changes the background behind all windows.
partial class GameViewController
{
    /// <summary>Changes the background behind the cards. Returns false if the player doesn't own it.</summary>
    public bool UseBackground(BackgroundSourceConfig backgroundConfig)
    {
        if (!GetPlayerPropertyCtrl().UseBackground(backgroundConfig.Id)) return false;
        CommonBgRoot.Instance?.Show(backgroundConfig);
        return true;
    }

    void ShowBackground()
    {
        CommonBgRoot.Init();
        if (GetPlayerPropertyCtrl().GetCurBackgroundData().configData is { } background) CommonBgRoot.Instance!.Show(background);
        if (GetCurrentSelectedAquariumConfig() is { } tank) CommonBgRoot.Instance!.LoadFishScene(tank);
    }
}
