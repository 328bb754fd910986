/*
 * Connects a module to a state machine that it gets from an IFsmManager. Derived classes expose
 * the protected members under their own names, and these forward to StateMachine, which throws
 * until Initialize has run. Initializing with state objects leaves the machine without a started
 * state, whereas initializing with type names also calls Start. After Shutdown the module counts
 * as uninitialized again.
 */
namespace Coralby.Game.Framework;

/// <summary>Base class of the scene manager and the procedure manager: a module with a state machine.</summary>
public abstract class StateMachineModule<TOwner, TState>(string stateKind) : TesselModule where TOwner : class where TState : FsmState<TOwner>
{
    IFsmManager? m_FsmManager;
    IFsm<TOwner>? fsm;

    IFsm<TOwner> StateMachine => fsm ?? throw new TesselException($"You must initialize {stateKind} first.");

    protected TState? Current => (TState?)StateMachine.CurrentState;

    protected float CurrentStateTime => StateMachine.CurrentStateTime;

    public void Initialize(IFsmManager fsmManager, params IReadOnlyCollection<TState> states)
    {
        m_FsmManager = fsmManager;
        // The machine's owner is this module itself, seen as TOwner, so the derived class has to
        // implement that interface; otherwise the cast fails here and not at compile time.
        fsm = fsmManager.CreateFsm("", (TOwner)(object)this, states);
    }

    /// <summary>Creates the states from their full class names, and enters the initial one. Does nothing if a name is wrong.</summary>
    public void Initialize(IFsmManager fsmManager, IReadOnlyList<string> stateTypeNames, string initialStateTypeName)
    {
        // States are collected first and handed over together, so one bad name means that no
        // machine is created, even if earlier names were valid.
        var states = new List<TState>();
        foreach (var name in stateTypeNames)
        {
            if (Utility.Assembly.GetType(name) is not { } type)
            {
                Log.Error("Can not find {0} type '{1}'.", stateKind, name);
                return;
            }
            if (Utility.Assembly.Create<TState>(type) is not { } state)
            {
                Log.Error("Can not create {0} instance '{1}'.", stateKind, name);
                return;
            }
            states.Add(state);
        }
        if (!stateTypeNames.Contains(initialStateTypeName))
        {
            Log.Error("Entrance {0} is invalid.", stateKind);
            return;
        }
        Initialize(fsmManager, states);
        // The lookup can't fail here: the initial name is in the list, and the loop has resolved
        // each name in it.
        Start(Utility.Assembly.GetType(initialStateTypeName)!);
    }

    protected void Start(Type stateType) => StateMachine.Start(stateType);

    protected void Change(Type stateType) => StateMachine.ChangeState(stateType);

    protected bool HasState(Type stateType) => StateMachine.HasState(stateType);

    protected TState? GetState(Type stateType) => (TState?)StateMachine.GetState(stateType);

    public override void Update(float elapseSeconds, float realElapseSeconds) { }

    public override void Shutdown()
    {
        if (fsm != null) m_FsmManager!.DestroyFsm(fsm);
        // Clearing the field makes a second Shutdown do nothing, and later state calls throw.
        fsm = null;
    }
}
