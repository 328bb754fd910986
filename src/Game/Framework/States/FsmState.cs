namespace Coralby.Game.Framework;

/// <summary>One state of a machine that belongs to a T.</summary>
public abstract class FsmState<T> where T : class
{
    /// <summary>Once, when the machine is made.</summary>
    public virtual void OnInit(Fsm<T> fsm) { }

    public virtual void OnEnter(Fsm<T> fsm) { }

    /// <summary>Each frame while the state is the current one.</summary>
    public virtual void OnUpdate(Fsm<T> fsm, float elapseSeconds, float realElapseSeconds) { }

    /// <param name="isShutdown">The machine ends.</param>
    public virtual void OnLeave(Fsm<T> fsm, bool isShutdown) { }

    public virtual void OnDestroy(Fsm<T> fsm) { }

    protected static void ChangeState<TState>(Fsm<T> fsm) where TState : FsmState<T> => fsm.ChangeState<TState>();
}
