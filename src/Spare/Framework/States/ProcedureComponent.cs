namespace Coralby.Game.Framework;

/// <summary>Manages the procedures, a second set of states alongside the scenes. Available as <c>GameMain.Procedure</c>.</summary>
public sealed class ProcedureComponent : TesselComponent
{
    IProcedureManager m_ProcedureManager = null!;

    /// <summary>Full names of the procedure classes. Can be changed before <see cref="Init"/>.</summary>
    public List<string> m_AvailableProcedureTypeNames =
        [typeof(ProcedureLaunch).FullName!, typeof(ProcedureLoading).FullName!, typeof(ProcedureMain).FullName!];

    /// <summary>The procedure that is entered first.</summary>
    public string m_EntranceProcedureTypeName = typeof(ProcedureLaunch).FullName!;

    public ProcedureBase? CurrentProcedure => m_ProcedureManager.CurrentProcedure;

    public float CurrentProcedureTime => m_ProcedureManager.CurrentProcedureTime;

    public bool HasProcedure<T>() where T : ProcedureBase => m_ProcedureManager.HasProcedure<T>();

    public bool HasProcedure(Type procedureType) => m_ProcedureManager.HasProcedure(procedureType);

    public T? GetProcedure<T>() where T : ProcedureBase => m_ProcedureManager.GetProcedure<T>();

    public ProcedureBase? GetProcedure(Type procedureType) => m_ProcedureManager.GetProcedure(procedureType);

    public override void Init()
    {
        base.Init();
        m_ProcedureManager = TesselEntry.GetModule<IProcedureManager>();
        m_ProcedureManager.Initialize(TesselEntry.GetModule<IFsmManager>(), m_AvailableProcedureTypeNames, m_EntranceProcedureTypeName);
    }
}
