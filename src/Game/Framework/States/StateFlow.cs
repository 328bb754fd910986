/*
 * Wraps one state machine that has the module itself as its owner. Initialize makes it through the
 * manager, then Start enters the first state and Change switches to others. Update is empty
 * because the manager already updates the machine along with the rest.
 */
namespace Coralby.Game.Framework;

/// <summary>A module that is always in one of its states: the base of scenes and procedures.</summary>
public abstract class StateFlow<TOwner, TState>(string kind) : TesselModule where TOwner : class where TState : FsmState<TOwner>
{
    IFsmManager? m_FsmManager;
    Fsm<TOwner>? fsm;

    Fsm<TOwner> Machine => fsm ?? throw new TesselException($"You must initialize {kind} first.");

    public TState? Current => (TState?)Machine.CurrentState;

    public float CurrentTime => Machine.CurrentStateTime;

    public void Initialize(IFsmManager fsmManager, params IReadOnlyCollection<TState> states)
    {
        m_FsmManager = fsmManager;
        // The compiler can't tell that this module is a TOwner, hence the detour through object; a
        // subclass that doesn't implement TOwner fails here.
        fsm = fsmManager.CreateFsm("", (TOwner)(object)this, states);
    }

    public void Start<T>() where T : TState => Machine.Start<T>();

    public void Change<T>() where T : TState => Machine.ChangeState<T>();

    public bool Has<T>() where T : TState => Machine.HasState<T>();

    public T? Get<T>() where T : TState => Machine.GetState<T>();

    public override void Update(float elapseSeconds, float realElapseSeconds) { }

    public override void Shutdown()
    {
        if (fsm != null) m_FsmManager!.DestroyFsm(fsm);
        fsm = null;
    }
}
