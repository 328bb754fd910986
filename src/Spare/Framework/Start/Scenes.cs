using Coralby.Engine;

namespace Coralby.Game.Framework;

// The game's own scenes as states of the scene manager.

/// <summary>Waits for everything that the game needs, then creates its controllers and continues with the loading bar.</summary>
public sealed class LaunchScene : SceneBase
{
    public override KvSceneType SceneType => KvSceneType.LAUNCH;

    public override void OnUpdate(IFsm<ISceneManager> fsm, float elapseSeconds, float realElapseSeconds) =>
        SceneSwitcher.Instance.LaunchGameWhenReady();
}

/// <summary>A scene without any behaviour: the loading screen belongs to the launch scene.</summary>
public sealed class LoadingScene : SceneBase
{
    public override KvSceneType SceneType => KvSceneType.LOADING;
}

/// <summary>The game itself: home, or a new player's first deal.</summary>
public sealed class MainScene : SceneBase
{
    public override KvSceneType SceneType => KvSceneType.MAIN;

    public override void OnEnter(IFsm<ISceneManager> fsm) => SceneSwitcher.EnterMainScene();
}
