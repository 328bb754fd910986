/*
 * Gives callers access to the state machines by passing calls on to the manager module that Init
 * fetches from TesselEntry. The shorter overloads fill in the owner's type or a default name, and
 * HasFsm and the DestroyFsm overloads for a type both rest on GetFsm. Init must run first, because
 * the manager is null until then.
 */
namespace Coralby.Game.Framework;

/// <summary>The state machines: <see cref="GameMain.Fsm"/>.</summary>
public sealed class FsmComponent : TesselComponent
{
    IFsmManager m_FsmManager = null!;

    public int Count => m_FsmManager.Count;

    public override void Init()
    {
        base.Init();
        m_FsmManager = TesselEntry.GetModule<IFsmManager>();
    }

    public bool HasFsm<T>(string name = "") where T : class => HasFsm(typeof(T), name);

    public bool HasFsm(Type ownerType, string name = "") => GetFsm(ownerType, name) != null;

    public Fsm<T>? GetFsm<T>(string name = "") where T : class => (Fsm<T>?)GetFsm(typeof(T), name);

    public FsmBase? GetFsm(Type ownerType, string name = "") => m_FsmManager.GetFsm(ownerType, name);

    public FsmBase[] GetAllFsms() => m_FsmManager.GetAllFsms();

    public Fsm<T> CreateFsm<T>(T owner, params IReadOnlyCollection<FsmState<T>> states) where T : class => CreateFsm("", owner, states);

    /// <summary>Machines with the same owner type need different names.</summary>
    public Fsm<T> CreateFsm<T>(string name, T owner, params IReadOnlyCollection<FsmState<T>> states) where T : class =>
        m_FsmManager.CreateFsm(name, owner, states);

    public bool DestroyFsm<T>(string name = "") where T : class => DestroyFsm(typeof(T), name);

    /// <summary>
    /// Returns false if GetFsm finds no machine, so the manager is only asked to destroy one that
    /// exists.
    /// </summary>
    public bool DestroyFsm(Type ownerType, string name = "") => GetFsm(ownerType, name) is { } fsm && DestroyFsm(fsm);

    public bool DestroyFsm(FsmBase fsm) => m_FsmManager.DestroyFsm(fsm);
}
