namespace Coralby.Game.Framework;

/// <summary>The owner of the scenes' machine.</summary>
public interface ISceneManager;

/// <summary>A large part of a run: starting, or the game itself.</summary>
public abstract class SceneBase : FsmState<ISceneManager>
{
    public abstract KvSceneType SceneType { get; }
}

public enum KvSceneType { LAUNCH = 1, LOADING, MAIN }

public sealed class SceneManager() : StateFlow<ISceneManager, SceneBase>("scene"), ISceneManager
{
    public override int Priority => 10;
}
