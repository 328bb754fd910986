using Coralby.Engine;

namespace Coralby.Game.Framework;

public enum KvSceneType { LAUNCH = 1, LOADING, MAIN }

/// <summary>Switches from the launch, which creates the game's logic, to the game itself.</summary>
public sealed class SceneSwitcher : HostSingleton<SceneSwitcher>, IUpdate
{
    /// <summary>The engine's scene in which the game plays.</summary>
    public const string Main = "Main";

    bool hasGameLaunched;

    public KvSceneType Current { get; private set; } = KvSceneType.LAUNCH;

    /// <summary>Switches to a scene. LOADING needs no work: its screen is already shown during the launch.</summary>
    public void Change(KvSceneType scene)
    {
        Current = scene;
        if (scene == KvSceneType.MAIN) EnterMainScene();
    }

    public void Update()
    {
        if (Current == KvSceneType.LAUNCH) LaunchGameWhenReady();
    }

    /// <summary>Creates the game's logic and starts the second stage of loading, once per run.</summary>
    public void LaunchGameWhenReady()
    {
        var start = World.GetService<StartUp>();
        if (hasGameLaunched || !start.IsReady) return;
        // Set first: a launch that fails must not be repeated in each frame.
        hasGameLaunched = true;
        var presenter = start.Presenter!;
        GameMain.Event.Broadcast(MessageEventName.PROGRESS_CHANGED, 21);
        presenter.CleanLevelCompleteRandomAdsIds();
        if (presenter.IsControllerNull()) presenter.CreateGameCtrl();
        GameMain.Event.Broadcast(MessageEventName.PROGRESS_CHANGED, 50);
        presenter.FinishEnterScene(KvSceneType.LOADING);
    }

    /// <summary>Opens the home screen, or a new player's first deal.</summary>
    public static void EnterMainScene()
    {
        var presenter = World.Current.GetService<StartUp>().Presenter!;
        presenter.CleanLevelCompleteRandomAdsIds();
        if (World.Current.SceneName == Main)
        {
            presenter.FinishEnterScene(KvSceneType.MAIN);
            return;
        }
        World.Current.EnterScene(Main);
        TimeUtil.WaitForFrames(1, () => presenter.FinishEnterScene(KvSceneType.MAIN));
    }
}
