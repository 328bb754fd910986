namespace Coralby.Game.Framework;

/// <summary>A state of a state machine whose owner is a T.</summary>
public abstract class FsmState<T> where T : class
{
    /// <summary>Called once, when the machine is created.</summary>
    public virtual void OnInit(IFsm<T> fsm) { }

    public virtual void OnEnter(IFsm<T> fsm) { }

    /// <summary>Called in each frame while the state is the current one.</summary>
    public virtual void OnUpdate(IFsm<T> fsm, float elapseSeconds, float realElapseSeconds) { }

    /// <param name="isShutdown">Whether the state is left because the machine ends.</param>
    public virtual void OnLeave(IFsm<T> fsm, bool isShutdown) { }

    public virtual void OnDestroy(IFsm<T> fsm) { }

    protected static void ChangeState<TState>(IFsm<T> fsm) where TState : FsmState<T> => fsm.ChangeState<TState>();

    protected static void ChangeState(IFsm<T> fsm, Type stateType) => fsm.ChangeState(stateType);
}
