using Coralby.Engine;

namespace Coralby.Game.Framework;

/// <summary>A manager component that exists once in each world. It is created at first use if there is none, and survives scene changes.</summary>
public abstract class HostSingleton<T> : Component where T : HostSingleton<T>, new()
{
    const string PARENT_NAME = "_HostSingletonRoot";

    public static T Instance
    {
        get
        {
            var world = World.Current;
            return world.FindService<T>() is { } known && known.Exists() ? known : Find(world) ?? CreateInstance(world);
        }
    }

    static Node GetOrAddParent(World world)
    {
        var parent = world.Root.Find(PARENT_NAME) ?? world.Root.Add(PARENT_NAME);
        parent.SurvivesSceneChange = true;
        return parent;
    }

    static T? Find(World world)
    {
        if (world.First<T>() is not { } found) return null;
        world.SetService(found);
        found.Node.SetParent(GetOrAddParent(world), PlacementToKeep.World);
        return found;
    }

    static T CreateInstance(World world)
    {
        var made = new T();
        // Registered before Attach, because its first callback may already ask for the instance.
        world.SetService(made);
        return GetOrAddParent(world).Add("_" + typeof(T).Name).Attach(made);
    }
}
