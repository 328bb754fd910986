using Coralby.Engine;

namespace Coralby.Game.Framework;

/// <summary>The root of the framework. Everyone reaches its parts here.</summary>
public sealed class GameMain : Component
{
    /// <summary>The event bus. It is there from its first use on, also before the rest has started.</summary>
    public static EventComponent Event => GameEntry.GetComponent<EventComponent>() ?? Add<EventComponent>(Entry);

    public static BaseComponent Base => Started<BaseComponent>();

    static Node Entry => World.Current.Root.Find(nameof(GameMain)) ?? Build(World.Current.Root).Node;

    /// <summary>The template of the game-entry object.</summary>
    public static GameMain Build(Node parent)
    {
        var entry = parent.Add(nameof(GameMain));
        entry.Persistent = true;
        return entry.Attach<GameMain>();
    }

    public void Init()
    {
        Add<BaseComponent>(Node);
        _ = Event;
    }

    static T Add<T>(Node entry) where T : TesselComponent, new()
    {
        var component = entry.Attach<T>();
        component.Init();
        return component;
    }

    static T Started<T>() where T : TesselComponent =>
        GameEntry.GetComponent<T>() ?? throw new TesselException($"{typeof(T).Name} is there only after GameMain.Init.");
}
