/*
 * Gives game code access to the state machine manager by passing each call on to it. It keeps no
 * machines itself: the manager module holds them, and Init fetches it from TesselEntry. Init must
 * therefore run before the other members are used.
 */
namespace Coralby.Game.Framework;

/// <summary>Manages the state machines. Available as <c>GameMain.Fsm</c>.</summary>
public sealed class FsmComponent : TesselComponent
{
    IFsmManager m_FsmManager = null!;

    public int Count => m_FsmManager.Count;

    public override void Init()
    {
        base.Init();
        m_FsmManager = TesselEntry.GetModule<IFsmManager>();
    }

    public bool HasFsm<T>(string name = "") where T : class => m_FsmManager.HasFsm<T>(name);

    public bool HasFsm(Type ownerType, string name = "") => m_FsmManager.HasFsm(ownerType, name);

    public IFsm<T>? GetFsm<T>(string name = "") where T : class => m_FsmManager.GetFsm<T>(name);

    public FsmBase? GetFsm(Type ownerType, string name = "") => m_FsmManager.GetFsm(ownerType, name);

    public FsmBase[] GetAllFsms() => m_FsmManager.GetAllFsms();

    /// <summary>
    /// Replaces what the list contains, so a caller can reuse one list.
    /// </summary>
    public void GetAllFsms(List<FsmBase> results) => m_FsmManager.GetAllFsms(results);

    /// <summary>
    /// Uses the empty name, which must be unique too: a second unnamed machine for the same T
    /// throws until the first is destroyed.
    /// </summary>
    public IFsm<T> CreateFsm<T>(T owner, params IReadOnlyCollection<FsmState<T>> states) where T : class => CreateFsm("", owner, states);

    /// <summary>Creates a state machine. Its name must be unique among those with the same owner type.</summary>
    public IFsm<T> CreateFsm<T>(string name, T owner, params IReadOnlyCollection<FsmState<T>> states) where T : class =>
        m_FsmManager.CreateFsm(name, owner, states);

    public bool DestroyFsm<T>(string name = "") where T : class => m_FsmManager.DestroyFsm<T>(name);

    public bool DestroyFsm(Type ownerType, string name = "") => m_FsmManager.DestroyFsm(ownerType, name);

    public bool DestroyFsm<T>(IFsm<T> fsm) where T : class => m_FsmManager.DestroyFsm(fsm);

    public bool DestroyFsm(FsmBase fsm) => m_FsmManager.DestroyFsm(fsm);
}
