namespace Coralby.Game.Framework;

/// <summary>Switches between the scenes. Available as <c>GameMain.Scene</c>.</summary>
public sealed class SceneComponent : TesselComponent
{
    ISceneManager m_SceneManager = null!;

    /// <summary>Full names of the scene classes. Can be changed before <see cref="Init"/>.</summary>
    public List<string> m_AvailableSceneTypeNames = [typeof(LaunchScene).FullName!, typeof(LoadingScene).FullName!, typeof(MainScene).FullName!];

    /// <summary>The scene that is entered first.</summary>
    public string m_EntranceSceneTypeName = typeof(LaunchScene).FullName!;

    public SceneBase? CurrentScene => m_SceneManager.CurrentScene;

    public float CurrentSceneTime => m_SceneManager.CurrentSceneTime;

    public bool HasScene<T>() where T : SceneBase => m_SceneManager.HasScene<T>();

    public bool HasScene(Type sceneType) => m_SceneManager.HasScene(sceneType);

    public T? GetScene<T>() where T : SceneBase => m_SceneManager.GetScene<T>();

    public SceneBase? GetScene(Type sceneType) => m_SceneManager.GetScene(sceneType);

    public void ChangeScene<T>() where T : SceneBase => m_SceneManager.ChangeScene<T>();

    public void ChangeScene(Type sceneType) => m_SceneManager.ChangeScene(sceneType);

    /// <summary>Enters the first scene.</summary>
    public override void Init()
    {
        base.Init();
        m_SceneManager = TesselEntry.GetModule<ISceneManager>();
        m_SceneManager.Initialize(TesselEntry.GetModule<IFsmManager>(), m_AvailableSceneTypeNames, m_EntranceSceneTypeName);
    }
}
