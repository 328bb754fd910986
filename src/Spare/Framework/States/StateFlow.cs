/*
 * Keeps one state machine for a derived module and passes protected calls on to it. One Initialize
 * overload takes finished state objects and only creates the machine, so Start must follow; the
 * other builds the states from class names and starts the first itself. Until then the
 * StateMachine property throws, and so do the members that read through it. Shutdown gives the
 * machine back to the manager that created it.
 */
namespace Coralby.Game.Framework;

/// <summary>A module that is always in one of its states: the base of scenes and procedures.</summary>
public abstract class StateFlow<TOwner, TState>(string kind) : TesselModule where TOwner : class where TState : FsmState<TOwner>
{
    IFsmManager? m_FsmManager;
    IFsm<TOwner>? fsm;

    IFsm<TOwner> StateMachine => fsm ?? throw new TesselException($"You must initialize {kind} first.");

    protected TState? Current => (TState?)StateMachine.CurrentState;

    protected float CurrentStateTime => StateMachine.CurrentStateTime;

    public void Initialize(IFsmManager fsmManager, params IReadOnlyCollection<TState> states)
    {
        m_FsmManager = fsmManager;
        // The cast goes through object because the compiler allows no direct one to TOwner. A
        // derived class must therefore implement TOwner, or this throws at run time.
        fsm = fsmManager.CreateFsm("", (TOwner)(object)this, states);
    }

    /// <summary>Creates the states from the full names of their classes, and enters the first state. Does nothing if a name is wrong.</summary>
    public void Initialize(IFsmManager fsmManager, IReadOnlyList<string> typeNames, string firstTypeName)
    {
        var states = new List<TState>();
        foreach (var name in typeNames)
        {
            if (Utility.Assembly.GetType(name) is not { } type)
            {
                Log.Error("Can not find {0} type '{1}'.", kind, name);
                return;
            }
            if (Utility.Assembly.Create<TState>(type) is not { } state)
            {
                Log.Error("Can not create {0} instance '{1}'.", kind, name);
                return;
            }
            states.Add(state);
        }
        // An empty list also ends here, since it can't contain the first name. No machine has been
        // created up to this point, so a failed call leaves the fields as they were.
        if (!typeNames.Contains(firstTypeName))
        {
            Log.Error("Entrance {0} is invalid.", kind);
            return;
        }
        Initialize(fsmManager, states);
        Start(Utility.Assembly.GetType(firstTypeName)!);
    }

    protected void Start(Type stateType) => StateMachine.Start(stateType);

    protected void Change(Type stateType) => StateMachine.ChangeState(stateType);

    protected bool Has(Type stateType) => StateMachine.HasState(stateType);

    protected TState? Get(Type stateType) => (TState?)StateMachine.GetState(stateType);

    public override void Update(float elapseSeconds, float realElapseSeconds) { }

    public override void Shutdown()
    {
        // The manager is set before the machine in Initialize, so it can't be null when a machine
        // exists.
        if (fsm != null) m_FsmManager!.DestroyFsm(fsm);
        fsm = null;
    }
}
