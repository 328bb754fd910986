/*
 * Fetches the modules for state machines, procedures and scenes, and puts the last two into their
 * launch states. Both get their machine from GameMain.Fsm.Manager, so FsmComponent.Init has to run
 * before the other two Init methods. After that, the members only read from the modules or pass
 * calls on to them.
 */
namespace Coralby.Game.Framework;

/// <summary>The state machines: <see cref="GameMain.Fsm"/>.</summary>
public sealed class FsmComponent : TesselComponent
{
    public IFsmManager Manager { get; private set; } = null!;

    public override void Init()
    {
        base.Init();
        Manager = TesselEntry.GetModule<IFsmManager>();
    }
}

/// <summary>The procedures: <see cref="GameMain.Procedure"/>.</summary>
public sealed class ProcedureComponent : TesselComponent
{
    ProcedureManager m_ProcedureManager = null!;

    public ProcedureBase? CurrentProcedure => m_ProcedureManager.Current;

    public float CurrentProcedureTime => m_ProcedureManager.CurrentTime;

    public override void Init()
    {
        base.Init();
        // The cast is needed because IProcedureManager has no members: it serves as the owner type
        // of the machine, not as a way to control it.
        m_ProcedureManager = (ProcedureManager)TesselEntry.GetModule<IProcedureManager>();
        m_ProcedureManager.Initialize(GameMain.Fsm.Manager, new ProcedureLaunch(), new ProcedureLoading(), new ProcedureMain());
        m_ProcedureManager.Start<ProcedureLaunch>();
    }
}

/// <summary>The scenes: <see cref="GameMain.Scene"/>.</summary>
public sealed class SceneComponent : TesselComponent
{
    SceneManager m_SceneManager = null!;

    public SceneBase? CurrentScene => m_SceneManager.Current;

    public float CurrentSceneTime => m_SceneManager.CurrentTime;

    public bool HasScene<T>() where T : SceneBase => m_SceneManager.Has<T>();

    public T? GetScene<T>() where T : SceneBase => m_SceneManager.Get<T>();

    public void ChangeScene<T>() where T : SceneBase => m_SceneManager.Change<T>();

    /// <summary>Enters the launch scene.</summary>
    public override void Init()
    {
        base.Init();
        m_SceneManager = (SceneManager)TesselEntry.GetModule<ISceneManager>();
        m_SceneManager.Initialize(GameMain.Fsm.Manager, new LaunchScene(), new LoadingScene(), new MainScene());
        // Must follow Initialize, which makes the machine; without one, Start throws a
        // TesselException.
        m_SceneManager.Start<LaunchScene>();
    }
}
