/*
 * Finds or makes modules by interface and keeps them in the current world, higher Priority first.
 * Update runs through them in that order, and Shutdown in reverse.
 */
using Coralby.Engine;

namespace Coralby.Game.Framework;

/// <summary>Owns the framework's modules. Each is made when it is first asked for.</summary>
public static class TesselEntry
{
    sealed class State
    {
        public readonly List<TesselModule> s_TesselModules = [];
    }

    static readonly Dictionary<Type, Func<TesselModule>> makers = new()
    {
        [typeof(IEventManager)] = () => new EventManager(),
        [typeof(IFsmManager)] = () => new FsmManager(),
        [typeof(ISceneManager)] = () => new SceneManager(),
        [typeof(IProcedureManager)] = () => new ProcedureManager(),
    };

    static List<TesselModule> Modules => World.Current.Service<State>().s_TesselModules;

    public static T GetModule<T>() where T : class
    {
        foreach (var module in Modules)
            if (module is T known) return known;
        if (!typeof(T).IsInterface) throw new TesselException($"You must get module by interface, but '{typeof(T).FullName}' is not.");
        if (!makers.TryGetValue(typeof(T), out var make)) throw new TesselException($"You must get a Tessel module, but '{typeof(T).FullName}' is not.");
        var made = make();
        // Searched only after make(), as a constructor may itself add modules. Equal priorities
        // keep their order of creation: with 10 and 5 present, a new 7 goes to index 1 and a new 5
        // to the end.
        var index = Modules.FindIndex(module => module.Priority < made.Priority);
        Modules.Insert(index < 0 ? Modules.Count : index, made);
        return (T)(object)made;
    }

    public static void Update(float elapseSeconds, float realElapseSeconds)
    {
        var modules = Modules;
        // Loops by index because a module may ask for a new one during its update, and an
        // insertion would make a foreach throw.
        for (var i = 0; i < modules.Count; i++) modules[i].Update(elapseSeconds, realElapseSeconds);
    }

    /// <summary>Ends the modules, the last one first.</summary>
    public static void Shutdown()
    {
        for (var i = Modules.Count - 1; i >= 0; i--) Modules[i].Shutdown();
        Modules.Clear();
        // Comes last, so that references released by ending modules are dropped too.
        ReferencePool.ClearAll();
    }
}
