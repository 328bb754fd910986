/*
 * Keeps the components in a list that belongs to the current world: TesselComponent.Init registers
 * them, and GetComponent scans the list by class or name. Shutdown destroys the node of
 * BaseComponent, whose Destroyed method ends the modules, and empties the list before the world
 * quits or restarts.
 */
using Coralby.Engine;

namespace Coralby.Game.Framework;

/// <summary>What happens after the framework has ended.</summary>
public enum ShutdownType : byte { None, Restart, Quit }

/// <summary>The framework's components, one of each class.</summary>
public static class GameEntry
{
    sealed class State
    {
        public readonly TesselLinkedList<TesselComponent> s_TesselComponents = [];
    }

    static TesselLinkedList<TesselComponent> Components => World.Current.GetService<State>().s_TesselComponents;

    public static void RegisterComponent(TesselComponent? component)
    {
        // The first component of a class stays; a later one is reported and left out. The report
        // goes through Log, so outside a debug build nothing is written.
        if (!component.Exists()) Log.Error("Tessel component is invalid.");
        else if (GetComponent(component.GetType()) == null) Components.Add(component);
        else Log.Error("Tessel component type '{0}' is already exist.", component.GetType().FullName);
    }

    public static T? GetComponent<T>() where T : TesselComponent => (T?)GetComponent(typeof(T));

    public static TesselComponent? GetComponent(Type type)
    {
        // Classes must match exactly: asking for a base class doesn't find a component of a
        // derived one.
        foreach (var component in Components)
            if (component.GetType() == type) return component;
        return null;
    }

    /// <param name="typeName">With or without its namespace.</param>
    public static TesselComponent? GetComponent(string typeName) =>
        Components.FirstOrDefault(component => component.GetType().FullName == typeName || component.GetType().Name == typeName);

    /// <summary>Shuts down the framework, and then quits or restarts the game if requested.</summary>
    public static void Shutdown(ShutdownType shutdownType)
    {
        Log.Info("Shutdown Tessel ({0})...", shutdownType);
        GetComponent<BaseComponent>()?.Shutdown();
        Components.Clear();
        if (shutdownType == ShutdownType.Quit) World.Current.Quit();
        if (shutdownType == ShutdownType.Restart) World.Current.Restart();
    }
}
