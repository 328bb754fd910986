namespace Coralby.Game.Framework;

/// <summary>Procedures run beside the scenes.</summary>
public interface IProcedureManager
{
    ProcedureBase? CurrentProcedure { get; }

    /// <summary>Game seconds since the current procedure was entered.</summary>
    float CurrentProcedureTime { get; }

    void Initialize(IFsmManager fsmManager, params IReadOnlyCollection<ProcedureBase> procedures);

    /// <summary>Creates the procedures from the full names of their classes and enters one. If a name is wrong, there are none.</summary>
    void Initialize(IFsmManager fsmManager, IReadOnlyList<string> procedureTypeNames, string initialProcedureTypeName);

    void StartProcedure<T>() where T : ProcedureBase => StartProcedure(typeof(T));

    void StartProcedure(Type procedureType);

    bool HasProcedure<T>() where T : ProcedureBase => HasProcedure(typeof(T));

    bool HasProcedure(Type procedureType);

    T? GetProcedure<T>() where T : ProcedureBase => (T?)GetProcedure(typeof(T));

    ProcedureBase? GetProcedure(Type procedureType);
}

/// <summary>All of the game's flow lies in the scenes, so the procedures are empty.</summary>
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
