/*
 * Keeps the state machines in a list in order of creation and passes each update on to them. The
 * owner type and the name together identify a machine, so CreateFsm throws if that pair is already
 * in use.
 */
namespace Coralby.Game.Framework;

/// <summary>Owns all state machines and moves them on each frame, the oldest first.</summary>
public interface IFsmManager
{
    int Count { get; }

    bool HasFsm<T>(string name = "") where T : class;

    Fsm<T>? GetFsm<T>(string name = "") where T : class;

    Fsm<T> CreateFsm<T>(string name, T owner, IReadOnlyCollection<FsmState<T>> states) where T : class;

    bool DestroyFsm(FsmBase fsm);
}

/// <inheritdoc cref="IFsmManager"/>
public sealed class FsmManager : TesselModule, IFsmManager
{
    readonly List<FsmBase> m_Fsms = [], m_TempFsms = [];

    public override int Priority => 60;

    public int Count => m_Fsms.Count;

    public bool HasFsm<T>(string name = "") where T : class => GetFsm<T>(name) != null;

    /// <summary>
    /// The type test keeps machines of different owners apart even under the same name, as with
    /// those of the scenes and the procedures.
    /// </summary>
    public Fsm<T>? GetFsm<T>(string name = "") where T : class => m_Fsms.Find(fsm => fsm is Fsm<T> && fsm.Name == name) as Fsm<T>;

    public Fsm<T> CreateFsm<T>(string name, T owner, IReadOnlyCollection<FsmState<T>> states) where T : class
    {
        if (HasFsm<T>(name)) throw new TesselException($"Already exist FSM '{new TypeNamePair(typeof(T), name)}'.");
        var fsm = Fsm<T>.Create(name, owner, states);
        m_Fsms.Add(fsm);
        return fsm;
    }

    public bool DestroyFsm(FsmBase fsm)
    {
        // A machine that is no longer in the list gives false, so a second call doesn't shut it
        // down again.
        if (!m_Fsms.Remove(fsm)) return false;
        fsm.Shutdown();
        return true;
    }

    /// <summary>A state that throws does not keep the other machines from working.</summary>
    public override void Update(float elapseSeconds, float realElapseSeconds)
    {
        // Loops over a copy, because a state may create or destroy machines while it updates, and
        // changing a list during its own foreach throws. A machine created meanwhile waits for the
        // next update.
        m_TempFsms.Clear();
        m_TempFsms.AddRange(m_Fsms);
        foreach (var fsm in m_TempFsms)
        {
            if (fsm.IsDestroyed) continue;
            try { fsm.Update(elapseSeconds, realElapseSeconds); }
            catch (Exception error) { TesselLog.Error($"State machine {fsm.Key}", error); }
        }
    }

    public override void Shutdown()
    {
        foreach (var fsm in m_Fsms) fsm.Shutdown();
        m_Fsms.Clear();
    }
}
