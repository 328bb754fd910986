using Coralby.Game.Player;

namespace Coralby.Game.MiniGames;

/// <summary>A game beside the deals that runs for a time, is fed by won deals and comes again.</summary>
public interface IMiniGameImplement : IGameEvent
{
    /// <summary>The end by the player's own clock.</summary>
    DateTime GetActivityFinishLocalTime();

    bool StartNewMiniGameCycle();

    bool FinishCurMiniGameCycle();
}
