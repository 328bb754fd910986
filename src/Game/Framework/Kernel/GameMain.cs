using Coralby.Engine;

namespace Coralby.Game.Framework;

/// <summary>The root of the framework. Everyone reaches its parts here.</summary>
public sealed class GameMain : Component
{
    /// <summary>The event bus. It is there from its first use on, also before the rest has started.</summary>
    public static EventComponent Event => GameEntry.GetComponent<EventComponent>() ?? Create().Add<EventComponent>();

    public static BaseComponent Base => Started<BaseComponent>();

    public static FsmComponent Fsm => Started<FsmComponent>();

    public static ProcedureComponent Procedure => Started<ProcedureComponent>();

    public static SceneComponent Scene => Started<SceneComponent>();

    /// <summary>The game-entry object, which stays for the whole run.</summary>
    public static GameMain Create()
    {
        var entry = World.Current.Root.Find(nameof(GameMain)) ?? World.Current.Root.Add(nameof(GameMain));
        entry.Persistent = true;
        return entry.GetOrAttach<GameMain>();
    }

    /// <summary>
    /// Starts the framework with the components that the node already has. The last part enters the launch scene, which may use all the others.
    /// </summary>
    public void Init()
    {
        Add<BaseComponent>();
        _ = Event;
        Add<FsmComponent>();
        Add<ProcedureComponent>();
        Add<SceneComponent>();
    }

    T Add<T>() where T : TesselComponent, new()
    {
        var component = Node.GetOrAttach<T>();
        component.Init();
        return component;
    }

    static T Started<T>() where T : TesselComponent =>
        GameEntry.GetComponent<T>() ?? throw new TesselException($"{typeof(T).Name} is there only after GameMain.Init.");
}
