namespace Coralby.Game.Framework;

/// <summary>Switches between the game's scenes. Only one scene is current at a time.</summary>
public interface ISceneManager
{
    SceneBase? CurrentScene { get; }

    /// <summary>Game seconds since the current scene was entered.</summary>
    float CurrentSceneTime { get; }

    void Initialize(IFsmManager fsmManager, params IReadOnlyCollection<SceneBase> scenes);

    /// <summary>Creates the scenes from their full class names, and enters the initial one. Does nothing if a name is wrong.</summary>
    void Initialize(IFsmManager fsmManager, IReadOnlyList<string> sceneTypeNames, string initialSceneTypeName);

    void StartScene<T>() where T : SceneBase => StartScene(typeof(T));

    void StartScene(Type sceneType);

    bool HasScene<T>() where T : SceneBase => HasScene(typeof(T));

    bool HasScene(Type sceneType);

    T? GetScene<T>() where T : SceneBase => (T?)GetScene(typeof(T));

    SceneBase? GetScene(Type sceneType);

    /// <summary>Leaves the current scene and enters another one. If both are the same, it is entered again.</summary>
    void ChangeScene<T>() where T : SceneBase => ChangeScene(typeof(T));

    /// <inheritdoc cref="ChangeScene{T}"/>
    void ChangeScene(Type sceneType);
}

/// <summary>Base class of the game's scenes: launch, loading and the game itself.</summary>
public abstract class SceneBase : FsmState<ISceneManager>
{
    public abstract KvSceneType SceneType { get; }
}

/// <inheritdoc cref="ISceneManager"/>
public sealed class SceneManager() : StateMachineModule<ISceneManager, SceneBase>("scene"), ISceneManager
{
    public override int Priority => 10;

    public SceneBase? CurrentScene => Current;

    public float CurrentSceneTime => CurrentStateTime;

    public void StartScene(Type sceneType) => Start(sceneType);

    public bool HasScene(Type sceneType) => HasState(sceneType);

    public SceneBase? GetScene(Type sceneType) => GetState(sceneType);

    public void ChangeScene(Type sceneType) => Change(sceneType);
}
