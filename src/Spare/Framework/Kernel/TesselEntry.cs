using Coralby.Engine;
using Coralby.Game.Common;

namespace Coralby.Game.Framework;

/// <summary>Owns the framework's modules, and creates each on first use.</summary>
public static class TesselEntry
{
    sealed class State
    {
        public readonly TesselLinkedList<TesselModule> s_TesselModules = [];
    }

    static TesselLinkedList<TesselModule> Modules => World.Current.GetService<State>().s_TesselModules;

    /// <summary>Returns the module that implements an interface: EventManager for IEventManager. This is slow, so keep the result.</summary>
    public static T GetModule<T>() where T : class
    {
        var type = typeof(T);
        if (!type.IsInterface) throw new TesselException($"You must get module by interface, but '{type.FullName}' is not.");
        // The event bus isn't one of the framework's modules: it belongs to the game.
        if (type == typeof(IEventManager)) return (T)(object)World.Current.GetService<EventManager>();
        if (type.Namespace != typeof(TesselEntry).Namespace) throw new TesselException($"You must get a Tessel module, but '{type.FullName}' is not.");
        var name = $"{type.Namespace}.{type.Name[1..]}";
        return (T)(object)GetModule(Utility.Assembly.GetType(name) ?? throw new TesselException($"Can not find Tessel module type '{name}'."));
    }

    public static TesselModule GetModule(Type moduleType)
    {
        foreach (var module in Modules)
            if (module.GetType() == moduleType) return module;
        return CreateModule(moduleType);
    }

    static TesselModule CreateModule(Type moduleType)
    {
        var made = Utility.Assembly.Create<TesselModule>(moduleType) ?? throw new TesselException($"Can not create module '{moduleType.FullName}'.");
        var next = Modules.First;
        while (next != null && next.Value.Priority >= made.Priority) next = next.Next;
        if (next == null) Modules.AddLast(made);
        else Modules.AddBefore(next, made);
        return made;
    }

    public static void Update(float elapseSeconds, float realElapseSeconds)
    {
        for (var node = Modules.First; node != null; node = node.Next) node.Value.Update(elapseSeconds, realElapseSeconds);
    }

    /// <summary>Shuts down the modules in reverse order.</summary>
    public static void Shutdown()
    {
        for (var node = Modules.Last; node != null; node = node.Previous) node.Value.Shutdown();
        Modules.Clear();
        ReferencePool.ClearAll();
        ToolMarshal.FreeCachedHGlobal();
        TesselLog.SetLogHelper(null);
    }
}
