using Coralby.Engine;

namespace Coralby.Game.Framework;

/// <summary>The component that carries the event bus. It stays for the whole run.</summary>
public sealed class GameMain : Component
{
    /// <summary>The event bus, created at its first use.</summary>
    public static EventComponent Event => World.Current.FindService<EventComponent>() ?? Create().Node.GetOrAttach<EventComponent>();

    public static GameMain Create()
    {
        var entry = World.Current.Root.Find(nameof(GameMain)) ?? World.Current.Root.Add(nameof(GameMain));
        entry.SurvivesSceneChange = true;
        return entry.GetOrAttach<GameMain>();
    }
}
