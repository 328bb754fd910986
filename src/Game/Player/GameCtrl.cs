using Coralby.Engine;

namespace Coralby.Game.Player;

/// <summary>The root of the game's logic. Controllers reach one another through it.</summary>
public sealed partial class GameCtrl
{
    /// <summary>The first root of this run.</summary>
    public static GameCtrl? Instance => World.Current.HasService<GameCtrl>() ? World.Current.Service<GameCtrl>() : null;

    public void Init()
    {
        if (Instance == null) World.Current.SetService(this);
    }
}
