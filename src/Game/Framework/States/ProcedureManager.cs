namespace Coralby.Game.Framework;

/// <summary>The owner of the procedures' machine.</summary>
public interface IProcedureManager;

/// <summary>The procedures run beside the scenes. All of the game's flow lies in the scenes, so they are empty.</summary>
public abstract class ProcedureBase : FsmState<IProcedureManager>;

public sealed class ProcedureLaunch : ProcedureBase;

public sealed class ProcedureLoading : ProcedureBase;

public sealed class ProcedureMain : ProcedureBase;

public sealed class ProcedureManager() : StateFlow<IProcedureManager, ProcedureBase>("procedure"), IProcedureManager
{
    public override int Priority => -10;
}
