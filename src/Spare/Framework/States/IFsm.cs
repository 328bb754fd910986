namespace Coralby.Game.Framework;

/// <summary>A finite state machine. Each of its states has a class of its own.</summary>
public interface IFsm<T> where T : class
{
    string Name { get; }

    /// <summary>The name, prefixed with the owner's type.</summary>
    string FullName { get; }

    T Owner { get; }

    int FsmStateCount { get; }

    bool IsRunning { get; }

    bool IsDestroyed { get; }

    FsmState<T>? CurrentState { get; }

    /// <summary>Game seconds since the current state was entered.</summary>
    float CurrentStateTime { get; }

    void Start<TState>() where TState : FsmState<T> => Start(typeof(TState));

    void Start(Type stateType);

    bool HasState<TState>() where TState : FsmState<T> => HasState(typeof(TState));

    bool HasState(Type stateType);

    TState? GetState<TState>() where TState : FsmState<T> => (TState?)GetState(typeof(TState));

    FsmState<T>? GetState(Type stateType);

    FsmState<T>[] GetAllStates();

    void GetAllStates(List<FsmState<T>> results);

    bool HasData(string name);

    TData? GetData<TData>(string name) where TData : Variable => (TData?)GetData(name);

    Variable? GetData(string name);

    void SetData(string name, Variable data);

    bool RemoveData(string name);

    /// <summary>Changing to the current state leaves it and enters it again.</summary>
    void ChangeState<TState>() where TState : FsmState<T> => ChangeState(typeof(TState));

    /// <inheritdoc cref="ChangeState{TState}"/>
    void ChangeState(Type stateType);
}
