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

/// <summary>The way into the game for the program and for tests.</summary>
public static class Entry
{
    /// <summary>What is seen where the sea is not painted yet.</summary>
    const uint Water = 0xFF43BEDA;

    static Entry()
    {
        Pictures.AddSource(ArtBook.Find);
        SeaEffects.Add();
    }

    public static void Start(World world, StartOptions options)
    {
        using var here = world.Enter();
        // The first picture takes the painters about as long as all else that must be there before it.
        if (options.Preview == null) world.Routines.Run(Pictures.Preload(LoadingPicture.NamesFor(world.Screen)));

        // There is no game without its tables: a mistake in them ends the start here.
        _ = ConfigTables.Shipped;

        world.SetService(options);
        world.Sounds.Library = SoundBook.Library;
        world.Renderer.Background = new(Water);
        if (options.Language is { } language) world.Language = language;
        if (options.Preview is { } preview)
        {
            Previews.Open(world, preview);
            return;
        }
        Templates.AddTo(world.Assets);
        world.Service<StartUp>().Presenter ??= GameViewController.Instance;
        world.Service<StartUp>()
            .Need("tables", ConfigManager.LoadAllConfig, ConfigManager.IsLoadOver)
            .Need("curves", CommonAniCurve.CreateInstance, () => CommonAniCurve.IsLoaded)
            .Need("windows", KvUIMgr.Init, () => KvUIMgr.Instance != null);
        world.EnterScene("Launch");
        world.Build(() => LaunchLoading.Build(world.Root));
    }

    /// <summary>Saves what could not be saved when the game ended. Answers with what its player should know, or null when all is well.</summary>
    public static string? SaveRest(World world)
    {
        using var here = world.Enter();
        return world.First<SaveLoadMgr>() is { } saved && !saved.SaveRest() ? TextConfigManager.GetText(saved.Problem) : null;
    }
}
