namespace Coralby.Game.Framework;

/// <summary>Manages the procedures, a second set of states that runs alongside the scenes.</summary>
public interface IProcedureManager
{
    ProcedureBase? CurrentProcedure { get; }

    /// <summary>Game seconds since the current procedure was entered.</summary>
    float CurrentProcedureTime { get; }

    void Initialize(IFsmManager fsmManager, params IReadOnlyCollection<ProcedureBase> procedures);

    /// <summary>Creates the procedures from their full class names, and enters the initial one. Does nothing if a name is wrong.</summary>
    void Initialize(IFsmManager fsmManager, IReadOnlyList<string> procedureTypeNames, string initialProcedureTypeName);

    void StartProcedure<T>() where T : ProcedureBase => StartProcedure(typeof(T));

    void StartProcedure(Type procedureType);

    bool HasProcedure<T>() where T : ProcedureBase => HasProcedure(typeof(T));

    bool HasProcedure(Type procedureType);

    T? GetProcedure<T>() where T : ProcedureBase => (T?)GetProcedure(typeof(T));

    ProcedureBase? GetProcedure(Type procedureType);
}

/// <summary>The scenes control the game's flow, so the procedures are empty.</summary>
public abstract class ProcedureBase : FsmState<IProcedureManager>;

public sealed class ProcedureLaunch : ProcedureBase;

public sealed class ProcedureLoading : ProcedureBase;

public sealed class ProcedureMain : ProcedureBase;

/// <inheritdoc cref="IProcedureManager"/>
public sealed class ProcedureManager() : StateMachineModule<IProcedureManager, ProcedureBase>("procedure"), IProcedureManager
{
    public override int Priority => -10;

    public ProcedureBase? CurrentProcedure => Current;

    public float CurrentProcedureTime => CurrentStateTime;

    public void StartProcedure(Type procedureType) => Start(procedureType);

    public bool HasProcedure(Type procedureType) => HasState(procedureType);

    public ProcedureBase? GetProcedure(Type procedureType) => GetState(procedureType);
}
