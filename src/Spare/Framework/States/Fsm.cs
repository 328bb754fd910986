/*
 * Runs a state machine that finds its states by their class and holds named data for them. Create
 * takes an instance from the reference pool and initializes the states, but none is current until
 * Start. Start and ChangeState both end in Enter, and Update passes each frame to the current
 * state. Shutdown releases the machine to the pool, and Clear ends the states and empties the
 * fields.
 */
namespace Coralby.Game.Framework;

/// <inheritdoc cref="IFsm{T}"/>
public sealed class Fsm<T> : FsmBase, IFsm<T>, IReference where T : class
{
    readonly Dictionary<Type, FsmState<T>> m_States = [];
    readonly Dictionary<string, Variable> m_Datas = [];

    public T Owner { get; private set; } = null!;

    public FsmState<T>? CurrentState { get; private set; }

    public override Type OwnerType => typeof(T);

    public override int FsmStateCount => m_States.Count;

    public override bool IsRunning => CurrentState != null;

    public override string? CurrentStateName => CurrentState?.GetType().FullName;

    public static Fsm<T> Create(string name, T owner, IReadOnlyCollection<FsmState<T>> states)
    {
        if (states.Count == 0) throw new TesselException("FSM states is invalid.");
        var fsm = ReferencePool.Acquire<Fsm<T>>();
        fsm.Name = name;
        fsm.Owner = owner;
        fsm.IsDestroyed = false;
        foreach (var state in states)
        {
            // The key is the state's runtime class, so two instances of one class can't be in the
            // same machine.
            if (!fsm.m_States.TryAdd(state.GetType(), state))
                throw new TesselException($"FSM '{fsm.FullName}' state '{state.GetType().FullName}' is already exist.");
            state.OnInit(fsm);
        }
        return fsm;
    }

    public void Start(Type stateType)
    {
        if (IsRunning) throw new TesselException("FSM is running, can not start again.");
        Enter(GetState(stateType) ?? throw new TesselException($"FSM '{FullName}' can not start state '{stateType.FullName}' which is not exist."));
    }

    public void ChangeState(Type stateType)
    {
        if (CurrentState == null) throw new TesselException("Current state is invalid.");
        var next = GetState(stateType) ?? throw new TesselException($"FSM '{FullName}' can not change state to '{stateType.FullName}' which is not exist.");
        // The old state is still the current one during OnLeave. The target was looked up before,
        // so an unknown type throws without leaving it.
        CurrentState.OnLeave(this, false);
        Enter(next);
    }

    public bool HasState(Type stateType) => GetState(stateType) != null;

    /// <summary>
    /// Finds exact classes only: a base class of a registered state gives null, while a type that
    /// isn't a state of this owner type throws.
    /// </summary>
    public FsmState<T>? GetState(Type stateType) => stateType.IsAssignableTo(typeof(FsmState<T>))
        ? m_States.GetValueOrDefault(stateType)
        : throw new TesselException($"State type '{stateType.FullName}' is invalid.");

    public FsmState<T>[] GetAllStates() => [.. m_States.Values];

    public void GetAllStates(List<FsmState<T>> results)
    {
        results.Clear();
        results.AddRange(m_States.Values);
    }

    public bool HasData(string name) => m_Datas.ContainsKey(ValidateDataName(name));

    public Variable? GetData(string name) => m_Datas.GetValueOrDefault(ValidateDataName(name));

    public void SetData(string name, Variable data)
    {
        // The machine owns its data and releases a value when it is replaced. Setting the same
        // instance again must not release it, as it stays in use.
        if (GetData(name) is { } last && last != data) ReferencePool.Release(last);
        m_Datas[name] = data;
    }

    public bool RemoveData(string name)
    {
        if (!m_Datas.Remove(ValidateDataName(name), out var data)) return false;
        ReferencePool.Release(data);
        return true;
    }

    public override void Update(float elapseSeconds, float realElapseSeconds)
    {
        if (CurrentState == null) return;
        // Added before the state's update, so the first update after entering sees that frame's
        // time, such as 0.02, and not 0.
        CurrentStateTime += elapseSeconds;
        CurrentState.OnUpdate(this, elapseSeconds, realElapseSeconds);
    }

    public override void Shutdown() => ReferencePool.Release(this);

    void IReference.Clear()
    {
        // States are left and destroyed first, while the owner, the name and the data are still
        // there for them to use.
        CurrentState?.OnLeave(this, true);
        foreach (var state in m_States.Values) state.OnDestroy(this);
        foreach (var data in m_Datas.Values) ReferencePool.Release(data);
        m_States.Clear();
        m_Datas.Clear();
        Name = "";
        Owner = null!;
        CurrentState = null;
        CurrentStateTime = 0;
        IsDestroyed = true;
    }

    void Enter(FsmState<T> state)
    {
        // Both are set before OnEnter, so a state may already change to another one from there.
        CurrentStateTime = 0;
        CurrentState = state;
        state.OnEnter(this);
    }

    static string ValidateDataName(string dataName) => dataName != "" ? dataName : throw new TesselException("Data name is invalid.");
}
