using Coralby.Engine;

namespace Coralby.Game.Framework;

/// <summary>Waits for all that the game needs, makes its logic and hands over to the loading bar.</summary>
public sealed class LaunchScene : SceneBase
{
    bool allConfigLoaded;

    public override KvSceneType SceneType => KvSceneType.LAUNCH;

    public override void OnUpdate(IFsm<ISceneManager> fsm, float elapseSeconds, float realElapseSeconds)
    {
        var start = World.Current.Service<StartUp>();
        if (allConfigLoaded || !start.IsReady) return;
        allConfigLoaded = true;
        OnReadyEnter(start.Presenter!);
    }

    static void OnReadyEnter(IStartPresenter presenter)
    {
        GameMain.Event.Broadcast(MessageEventName.PROGRESS_CHANGED, 21);
        presenter.CleanLevelCompleteRandomAdsIds();
        InitGameData(presenter);
    }

    /// <summary>Makes the game's logic and shows the loading screen.</summary>
    static void InitGameData(IStartPresenter presenter)
    {
        if (presenter.IsControllerNull()) presenter.CreateController();
        GameMain.Event.Broadcast(MessageEventName.PROGRESS_CHANGED, 50);
        presenter.FinishEnterScene(KvSceneType.LOADING);
    }
}

/// <summary>Has no work: the loading screen belongs to the launch scene.</summary>
public sealed class LoadingScene : SceneBase
{
    public override KvSceneType SceneType => KvSceneType.LOADING;
}

/// <summary>The game itself: home, or a new player's first deal.</summary>
public sealed class MainScene : SceneBase
{
    public const string SceneName = "Main";

    public override KvSceneType SceneType => KvSceneType.MAIN;

    public override void OnEnter(IFsm<ISceneManager> fsm)
    {
        var presenter = World.Current.Service<StartUp>().Presenter!;
        presenter.CleanLevelCompleteRandomAdsIds();
        if (World.Current.SceneName == SceneName)
        {
            presenter.FinishEnterScene(KvSceneType.MAIN);
            return;
        }
        World.Current.EnterScene(SceneName);
        TimeUtil.WaitForFrames(1, () => presenter.FinishEnterScene(KvSceneType.MAIN));
    }
}
