using Coralby.Engine;
using Coralby.Game.Art;
using Coralby.Game.Art.Sea;
using Coralby.Game.Common;
using Coralby.Game.Config;
using Coralby.Game.Effects;
using Coralby.Game.Framework;
using Coralby.Game.Home;
using Coralby.Game.Screens;
using Coralby.Game.Sounds;

namespace Coralby.Game;

/// <summary>Starts the game, for the program and for tests.</summary>
public static class GameLauncher
{
    /// <summary>The background colour while the sea isn't painted yet.</summary>
    const uint WaterColour = 0xFF43BEDA;

    static GameLauncher()
    {
        PictureLibrary.AddPaintingSource(ArtCatalogue.Find);
        SeaEffects.Add();
    }

    public static void Start(World world, StartOptions options)
    {
        using var here = world.Enter();
        // Starts first and runs in the background: painting the loading picture takes about as long as all other work before it can be shown.
        if (options.PreviewName == null) world.Routines.Run(PictureLibrary.Preload(LoadingPicture.GetPictureNames(world.Screen)));

        // The game can't run without its tables. This throws if they have errors.
        _ = ConfigTables.Shipped;

        world.SetService(options);
        world.Sounds.Library = SoundCatalogue.Library;
        world.Renderer.Background = new(WaterColour);
        if (options.Language is { } language) world.Language = language;
        if (options.PreviewName is { } previewName)
        {
            PreviewCatalogue.Open(world, previewName);
            return;
        }
        AllNodeTemplates.AddTo(world.Assets);
        world.GetService<StartUp>().Presenter ??= GameViewController.Instance;
        world.GetService<StartUp>()
            .AddRequirement("tables", ConfigManager.LoadAllConfig, ConfigManager.IsLoadOver)
            .AddRequirement("curves", CommonAniCurve.CreateInstance, () => CommonAniCurve.IsLoaded)
            .AddRequirement("windows", KvUIMgr.Init, () => KvUIMgr.Instance != null);
        world.EnterScene("Launch");
        world.Build(() => SplashUI.Build(world.Root));
    }

    /// <summary>Retries what could not be saved when the game ended. Returns a message for the player if it fails again, or null.</summary>
    public static string? RetryFailedSaves(World world)
    {
        using var here = world.Enter();
        return world.First<SaveLoadMgr>() is { } saved && !saved.RetryFailedSaves() ? TextConfigManager.GetText(saved.SaveErrorTextKey) : null;
    }
}
