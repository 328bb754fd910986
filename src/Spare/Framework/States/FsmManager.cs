using Coralby.Engine;

namespace Coralby.Game.Framework;

/// <summary>Owns all state machines and updates them in each frame, the oldest first. A machine is identified by its owner's type and a name.</summary>
public interface IFsmManager
{
    int Count { get; }

    bool HasFsm<T>(string name = "") where T : class => HasFsm(typeof(T), name);

    bool HasFsm(Type ownerType, string name = "") => GetFsm(ownerType, name) != null;

    IFsm<T>? GetFsm<T>(string name = "") where T : class => (IFsm<T>?)GetFsm(typeof(T), name);

    FsmBase? GetFsm(Type ownerType, string name = "");

    FsmBase[] GetAllFsms();

    void GetAllFsms(List<FsmBase> results);

    /// <summary>Creates a state machine. Its name must be unique among those with the same owner type.</summary>
    IFsm<T> CreateFsm<T>(string name, T owner, IReadOnlyCollection<FsmState<T>> states) where T : class;

    bool DestroyFsm<T>(string name = "") where T : class => DestroyFsm(typeof(T), name);

    bool DestroyFsm(Type ownerType, string name = "") => GetFsm(ownerType, name) is { } fsm && DestroyFsm(fsm);

    bool DestroyFsm<T>(IFsm<T> fsm) where T : class => DestroyFsm((FsmBase)fsm);

    /// <summary>Returns false if it was already destroyed.</summary>
    bool DestroyFsm(FsmBase fsm);
}

/// <inheritdoc cref="IFsmManager"/>
public sealed class FsmManager : TesselModule, IFsmManager
{
    readonly List<FsmBase> m_Fsms = [], m_TempFsms = [];

    public override int Priority => 60;

    public int Count => m_Fsms.Count;

    public FsmBase? GetFsm(Type ownerType, string name = "") => m_Fsms.Find(fsm => fsm.OwnerType == ownerType && fsm.Name == name);

    public FsmBase[] GetAllFsms() => [.. m_Fsms];

    public void GetAllFsms(List<FsmBase> results)
    {
        results.Clear();
        results.AddRange(m_Fsms);
    }

    public IFsm<T> CreateFsm<T>(string name, T owner, IReadOnlyCollection<FsmState<T>> states) where T : class
    {
        if (GetFsm(typeof(T), name) is { } other) throw new TesselException($"Already exist FSM '{other.FullName}'.");
        var fsm = Fsm<T>.Create(name, owner, states);
        m_Fsms.Add(fsm);
        return fsm;
    }

    public bool DestroyFsm(FsmBase fsm)
    {
        if (!m_Fsms.Remove(fsm)) return false;
        fsm.Shutdown();
        return true;
    }

    /// <summary>Updates all state machines. An exception in one doesn't stop the others.</summary>
    public override void Update(float elapseSeconds, float realElapseSeconds)
    {
        m_TempFsms.Clear();
        m_TempFsms.AddRange(m_Fsms);
        foreach (var fsm in m_TempFsms)
        {
            if (fsm.IsDestroyed) continue;
            try { fsm.Update(elapseSeconds, realElapseSeconds); }
            catch (Exception error) { World.Current.Log.Error($"State machine {fsm.FullName}", error); }
        }
    }

    public override void Shutdown()
    {
        // Destroying a state machine may destroy others that belong to it.
        while (m_Fsms.Count > 0) DestroyFsm(m_Fsms[0]);
    }
}
