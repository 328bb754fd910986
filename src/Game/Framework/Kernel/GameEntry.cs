/*
 * Keeps a registry of components in the current world; a component must go through
 * RegisterComponent before GetComponent can find it.
 */
using Coralby.Engine;

namespace Coralby.Game.Framework;

/// <summary>The framework's components, one of each class.</summary>
public static class GameEntry
{
    sealed class State
    {
        public readonly List<TesselComponent> s_TesselComponents = [];
    }

    static List<TesselComponent> Components => World.Current.Service<State>().s_TesselComponents;

    public static void RegisterComponent(TesselComponent component)
    {
        // Compares exact classes, so a base class and its subclass can both be registered.
        if (Components.Exists(known => known.GetType() == component.GetType()))
            TesselLog.Error($"Tessel component type '{component.GetType().FullName}' is already exist.");
        else Components.Add(component);
    }

    public static T? GetComponent<T>() where T : TesselComponent
    {
        // Matches subclasses too; the one registered earliest wins.
        foreach (var component in Components)
            if (component is T found) return found;
        return null;
    }
}
